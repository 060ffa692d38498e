using Pelvora.Core;
using Pelvora.Storage;

namespace Pelvora.Model;

// The house of the open project.
public sealed partial class DataManager
{
    private const int StandardBaujahr = 1995;

    /// <summary>None until the capture of the open project has begun.</summary>
    public Haus? Current_Haus { get; private set; }

    public Bauteil? Current_Bauteile { get; private set; }

    public Anlagentechnik? Current_Anlagentechnik { get; private set; }

    /// <summary>The normal storeys of the house.</summary>
    public int AktuelleAnzEtagen => Current_Haus?.Geschosse.Count ?? 0;

    /// <summary>The roof chosen last.</summary>
    public Dach? LetztesDach { get; set; }

    /// <summary>The year of construction entered last.</summary>
    public int LetztesBaujahr { get; set; } = StandardBaujahr;

    /// <summary>Whether hot water was made with the sun when that was last said.</summary>
    public bool WarPVAktiv { get; set; }

    /// <summary>Forgets what was chosen last, so that it does not reach the next house.</summary>
    public void ResetVars() => (LetztesDach, LetztesBaujahr, WarPVAktiv) = (null, StandardBaujahr, false);

    /// <summary>The house can be shown again as it is. One that could not follow the project's other house is read anew.</summary>
    public bool IsOpen(Haus? haus) =>
        haus is { IsBehind: false } && haus == Current_Haus && Current_Bauteile is not { IsBehind: true };

    /// <summary>Loads the house of the open project, or makes it, with its components and installation.</summary>
    public Haus LoadHaus()
    {
        CloseHaus();
        ResetVars();
        var projekt = Current_Projekt ?? throw new InvalidOperationException("No project is open.");
        (Current_Haus, Current_Bauteile, Current_Anlagentechnik) = ReadHaus(projekt);
        Current_Haus.SetBindings();
        Current_Bauteile.SetBindings();
        Current_Anlagentechnik.SetBindings();
        return Current_Haus;
    }

    /// <summary>The same records as the file holds them now, whatever is open. They hear no panel.</summary>
    public static (Haus Haus, Bauteil Bauteile, Anlagentechnik Anlagentechnik) ReadHaus(Projekt projekt)
    {
        // Nobody has edited the project by looking at it.
        using var init = MainManager.Instance.BeginInitPhase();
        using var transaction = DbManager.Instance.OpenTransaction(isReading: true);
        var haus = Haus.Open(projekt);
        var bauteile = Bauteil.Open(haus.UUID);
        var anlagentechnik = Anlagentechnik.Open(haus.UUID);
        transaction.Commit();
        if (Haus.FindTervanaBaujahr(projekt) is { } baujahr)
            bauteile.BeginWith(baujahr);
        return (haus, bauteile, anlagentechnik);
    }

    /// <summary>Loads the drawn house of the open project, or makes it.</summary>
    public Haus LoadTervanaHaus() => LoadTervanaHaus(erfassungsbogen: false);

    /// <summary>Loads the same house for the capture by forms: with form rooms in place of drawn ones.</summary>
    public Haus LoadTervanaHausErfassungsbogen() => LoadTervanaHaus(erfassungsbogen: true);

    private Haus LoadTervanaHaus(bool erfassungsbogen)
    {
        CloseHaus();
        ResetVars();
        return Current_Haus = Haus.OpenTervana(Current_Projekt ?? throw new InvalidOperationException("No project is open."), erfassungsbogen);
    }

    /// <summary>Nobody may touch the values of the house any more.</summary>
    private void CloseHaus()
    {
        Current_Haus?.ResetBindings();
        Current_Bauteile?.ResetBindings();
        Current_Anlagentechnik?.ResetBindings();
        (Current_Haus, Current_Bauteile, Current_Anlagentechnik) = (null, null, null);
    }
}
