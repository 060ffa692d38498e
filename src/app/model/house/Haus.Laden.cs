using Pelvora.Core;
using Pelvora.KVARONativeLib;
using Pelvora.Storage;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Model;

// How a house comes into being: from its rows, with whatever is missing made anew.
public sealed partial class Haus
{
    private const int DachgeschossCount = 2;

    /// <summary>The house of a project for the capture on the panels; a new one when the project has none yet.
    /// Throws when its rows cannot be read or made; nothing has then changed.</summary>
    public static Haus Open(Projekt projekt)
    {
        // Nobody has edited the project by looking at it.
        using var init = MainManager.Instance.BeginInitPhase();
        using var transaction = DbManager.Instance.OpenTransaction();
        var haus = new Haus(projekt, isTervana: false);
        if (FindRow(projekt, isTervana: false) is { } row)
        {
            haus.Load(row);
            haus.LoadChilds();
        }
        else
        {
            haus.Insert(nameof(Projekt_UUID), projekt.UUID);
        }

        haus.CreateMissing();
        transaction.Commit();
        return haus;
    }

    /// <summary>When somebody last entered something on the panels of a project; null while they were only looked at. Throws when that cannot
    /// be read.</summary>
    public static DateTime? FindEingabe(Projekt projekt) => FindEingaben(projekt).Max(eingabe => GetEingabe(eingabe.Row));

    /// <summary>The same of the year and type of the building that stand with its rooms.</summary>
    public static DateTime? FindTervanaEingabe(Projekt projekt) =>
        FindRow(projekt, isTervana: true) is { } haus && IsEdited(haus) ? GetEingabe(haus) : null;

    /// <summary>Whether somebody has entered more on the panels than the heating. Whoever has drawn the rooms may come for that alone.</summary>
    public static bool IsGebaeudeErfasst(Projekt projekt) => FindEingaben(projekt).Any(eingabe => eingabe.Table is not ("Anlagentechnik" or "Verbrauch"));

    private static IEnumerable<(string Table, DbRow Row)> FindEingaben(Projekt projekt)
    {
        if (FindRow(projekt, isTervana: false) is not { } haus)
            return [];

        // A new house has neither windows nor consumption.
        var tables = DbManager.Instance.ReadWithChildren(Table, [haus.GetGuid("UUID")]).Tables;
        return tables.SelectMany(table => table.Value.Where(row => table.Key is "Fenster" or "Verbrauch" || IsEdited(row)).Select(row => (table.Key, row)));
    }

    private static bool IsEdited(DbRow row) => row.GetText("StampEdit") != row.GetText("StampCreate");

    // Entered while the clock was ahead, or at a time that cannot be read: it must not count as later than all that follows.
    private static DateTime? GetEingabe(DbRow row) =>
        row.GetDate("StampEdit") is { } date && date <= DateTime.Now ? date : DateTime.MinValue;

    /// <summary>A project can have two houses, each with a row of its own.</summary>
    private static DbRow? FindRow(Projekt projekt, bool isTervana)
    {
        DbManager.Instance.SeparateRaeume(projekt.UUID);
        return DbManager.Instance.LoadHaus(projekt.UUID, hasDach: !isTervana);
    }

    private void LoadChilds()
    {
        var fenster = DbManager.Instance.LoadHausFenster(UUID).ToLookup(row => row.GetGuid("Wand_UUID"));
        var waende = DbManager.Instance.LoadHausWaende(UUID).Select(row => new Wand(row, fenster[row.GetGuid("UUID")]))
            .ToLookup(wand => wand.GeschossId);

        var geschosse = ReadChildren("Geschoss", "Haus_UUID", UUID).Select(row => new Geschoss(row));
        foreach (var geschoss in geschosse.OrderBy(geschoss => geschoss.SortNum))
        {
            geschoss.Show(waende[geschoss.UUID]);
            switch (geschoss.Geschosstyp)
            {
                case Geschosstyp.Keller:
                    Keller = geschoss;
                    break;
                case Geschosstyp.Normal:
                    if (m_geschosse.ContainsKey(geschoss.SortNum))
                        Logger.Instance.Log_Error($"Fehler in Haus: Geschoss {geschoss.SortNum} ist doppelt vorhanden ({geschoss.UUID})");
                    m_geschosse[geschoss.SortNum] = geschoss;
                    break;
                case Geschosstyp.Dachgeschoss:
                    m_dachgeschosse.Add(geschoss);
                    break;
            }
        }

        foreach (var dach in ReadChildren("Dach", "Haus_UUID", UUID).Select(row => new Dach(row)))
        {
            dach.Show(waende[dach.UUID]);
            Add(dach);
        }
    }

    /// <summary>A new house has nothing yet.</summary>
    private void CreateMissing()
    {
        if (m_geschosse.Count == 0)
            m_geschosse.Add(1, CreateGeschoss(1, KorpusBeheizt));
        if (KellerAktiv)
            Keller ??= CreateKeller();
        if (Erdgeschoss.GeschossWaende.Count == 0)
            Erdgeschoss.Show(CreateFassade());

        while (m_dachgeschosse.Count < DachgeschossCount)
            m_dachgeschosse.Add(new Geschoss(UUID, Geschosstyp.Dachgeschoss, TopNumber + 1 + m_dachgeschosse.Count, KorpusLichteRaumHoehe, true));
        NumberDachgeschosse(TopNumber);
        foreach (var typ in Enum.GetValues<Dachtypen>())
        {
            var dach = m_daecher.Find(dach => dach.Dachtyp == typ);
            if (dach is null)
                Add(dach = new Dach(UUID, typ, TopNumber + 1, active: typ == DachForm && !m_daecher.Exists(other => other.Active)));
            if (typ != Dachtypen.Flachdach && dach.DachWaende.Count == 0)
                dach.Show(CreateDachWaende(dach));
        }

        SetRoof(m_daecher.FindLast(dach => dach.Active)?.Dachtyp ?? DachForm);
        foreach (var wand in Fassade)
            wand.Laenge = (decimal)GetWandlaenge(wand.Wandtyp);
    }
}
