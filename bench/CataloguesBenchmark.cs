using System.Diagnostics;
using Pelvora.Catalogues;
using Pelvora.Core;

namespace Pelvora.Bench;

/// <summary>The first use of each catalogue, then look-ups with everything read.
/// The first uses share what they compile: name one ("catalogues typology") to see it alone.</summary>
internal sealed class CataloguesBenchmark : IBenchmark
{
    public string Name => "catalogues";

    public string Summary => "first use of the catalogues, look-ups and filters";

    public void Run(string[] args)
    {
        (string Name, Func<int> Use)[] catalogues =
        [
            ("valves", () => TervanaDaten.Ventil_HK_Hersteller.Count),
            ("radiators", () => TervanaDaten.PLATTE_HEIZUNGEN.Count),
            ("mixers", () => TervanaDaten.MISCHER_DATEN.Count),
            ("typology", () => TervanaDaten.TYPO_DEU_EFH.Count),
            ("pumps", () => PumpenKatalog.PumpList.Count),
        ];
        // The time zones take as long to read as a catalogue. The program has long done so when it needs the first one.
        _ = DateTime.Now;
        foreach (var (name, use) in catalogues.Where(catalogue => args.Length == 0 || args.Contains(catalogue.Name)))
            First(name, use);

        Mean("filter pumps", () => PumpenKatalog.Filter("Wilo-TOP-S", nennweite: EnumClasses.Tervana_Nennweite.DN30).Count());
        Mean("find a panel radiator", () => TervanaDaten.FindPlatte(12, 900, 3000)!.Value.Id);
        Mean("find an age class", () => TervanaDaten.GetTypologie_Data(
            EnumClasses.Tervana_Typologie.Sachsen, EnumClasses.Typologie_GebaeudeTyp.Einfamilienhaus_Freistehend, "a200").BaujahrBis);
    }

    private static void First(string what, Func<int> use)
    {
        var start = Stopwatch.GetTimestamp();
        use();
        Console.WriteLine($"{what,-24}{Stopwatch.GetElapsedTime(start).TotalMilliseconds,8:0.00} ms");
    }

    private static void Mean(string what, Func<int> use)
    {
        const int rounds = 2000;
        var start = Stopwatch.GetTimestamp();
        for (var i = 0; i < rounds; i++)
            use();
        Console.WriteLine($"{what,-24}{Stopwatch.GetElapsedTime(start).TotalMicroseconds / rounds,8:0.00} µs");
    }
}
