using Kvaro.Geometrie;
using Kvaro.Verbrauch;
using KvaroCalcService;
using Pelvora.Core;
using Pelvora.Engine;

namespace Pelvora.Energy;

/// <summary>Runs the energy check for a house and writes its results to the debug console.</summary>
public sealed partial class KvaroCalc(Action<string> console)
{
    /// <summary>The last message of a run that went through.</summary>
    private const string EndOfRun = "test";

    private static TaskRun? s_run;

    public KvaroCalc()
        : this(DebugConsole)
    {
    }

    internal static Action<string> DebugConsole { get; set; } = Console.WriteLine;

    /// <summary>Starts a run in the background. The run of an earlier house ends.</summary>
    public static TaskRun Start(EnergyCheckInput input)
    {
        s_run?.Stop();
        return s_run = GlobalMonobehaviour.Instance.Start("the energy check", cancellation => new KvaroCalc().Calc(input, cancellation));
    }

    public Task<EnergyCheckResult> Calc(EnergyCheckInput input, CancellationToken cancellation = default)
    {
        var settings = SettingsManager.Instance;
        var (host, port) = (settings.KlimadatenHostname, settings.KlimadatenPort);
        return Task.Run(() => Run(input, host, port, cancellation), cancellation);
    }

    private async Task<EnergyCheckResult> Run(EnergyCheckInput input, string host, int port, CancellationToken cancellation)
    {
        var data = CreateData(input);
        data.Config.Values["Klimadaten_Hostname"] = host;
        data.Config.Values["Klimadaten_Port"] = port;

        var bedarf = new Kvaro.Bedarf.Berechnung.CVorgang { Data = data }.BerechneErgebnis();
        if (bedarf is null)
            return Finish(null, [], [Reason(data.Building!.Geometrie!.Mangel)]);

        foreach (var property in typeof(EnergyContainer).GetProperties())
            console($"{property.Name}:\n{property.GetValue(bedarf)}\n");

        var verbrauch = new Kvaro.Verbrauch.Berechnung.CVorgang
        {
            Data = data,
            Ausfallmarke = Path.Combine(AppFolders.Data, "Klimazeitfaktor.fehlt"),
        };
        var anlagen = (await verbrauch.BerechneErgebnis(cancellation)).OfType<Anlage>().ToList();
        return Finish(bedarf, anlagen, Notes(anlagen));
    }

    private EnergyCheckResult Finish(EnergyContainer? bedarf, IReadOnlyList<Anlage> verbrauch, IReadOnlyList<I18n_String> hinweise)
    {
        foreach (var hinweis in hinweise)
            console(hinweis.Current);
        console(EndOfRun);
        return new EnergyCheckResult(bedarf, verbrauch, hinweise);
    }

    private static I18n_String Reason(EMangel mangel) => mangel == EMangel.Grundflaeche
        ? new("Ohne Grundfläche ist kein Energiebedarf zu berechnen.", "Without a footprint no energy demand can be calculated.")
        : new("Ohne Geschoss ist kein Energiebedarf zu berechnen.", "Without a storey no energy demand can be calculated.");

    private static List<I18n_String> Notes(List<Anlage> anlagen)
    {
        var notes = new List<I18n_String>();
        if (anlagen.Exists(anlage => anlage.IstVerbrauchAngenommen))
            notes.Add(new("Der Verbrauch ist angenommen, weil keiner erfasst ist.", "The consumption is assumed, as none is recorded."));
        if (anlagen.Exists(anlage => anlage.IstKFGeschaetzt))
            notes.Add(new("Der Klimafaktor des Zeitraums ist geschätzt.", "The climate factor of the period is estimated."));
        return notes;
    }
}
