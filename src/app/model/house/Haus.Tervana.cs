using Pelvora.Catalogues;
using Pelvora.Core;
using Pelvora.KVARONativeLib;
using Pelvora.Plan;
using Pelvora.Storage;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Model;

// A house made of rooms, drawn or captured by forms: any number of storeys and cellars, no attic, roof, facade or panels.
public sealed partial class Haus
{
    private const double TervanaRaumHoehe = 2.5;
    private const int TervanaBaujahr = 2016;

    private IReadOnlyDictionary<Guid, Raum>? m_alleRaeume;
    private bool m_isErfassungsbogen;

    /// <summary>It is made of rooms.</summary>
    public bool IsTervana { get; }

    /// <summary>What a new door begins with. A house captured by forms has none.</summary>
    public Tuer TUER_VORLAGE { get => field ?? throw new InvalidOperationException("The house is not drawn."); private set; }

    /// <summary>What a new window begins with.</summary>
    public RaumFenster FENSTER_VORLAGE { get => field ?? throw new InvalidOperationException("The house is not drawn."); private set; }

    /// <summary>The highest number that a drawn room has had since the house was opened. Rooms that a step taken back brings again keep theirs,
    /// so the next one goes on from here.</summary>
    internal int LetzteRaumId { get; set; }

    /// <summary>The drawn rooms of all storeys.</summary>
    public IReadOnlyDictionary<Guid, Raum> AlleRaeume =>
        m_alleRaeume ??= new OrderedDictionary<Guid, Raum>(m_geschosse.Values.SelectMany(geschoss => geschoss.Raeume).DistinctBy(raum => raum.Key));

    /// <summary>Something has been recorded in the house of a project's rooms, which is made when somebody first looks at them.
    /// Throws when that cannot be read.</summary>
    public static bool IsTervanaErfasst(Projekt projekt)
    {
        if (FindRow(projekt, isTervana: true) is not { } haus)
            return false;

        string[] begin = [Table, "Geschoss", "Waermeerzeuger", Heizkreis.Table, "Tuer", "Fenster", Heizung.Table];
        var rows = DbManager.Instance.ReadWithChildren(Table, [haus.GetGuid("UUID")]);
        return rows.Tables.Keys.Except(begin).Any() || rows[Heizkreis.Table].Count > 1
            || rows.Tables.Values.SelectMany(table => table).Any(IsEdited);
    }

    /// <summary>The year of construction that somebody has entered for the rooms of a project; none while a new house's own stands there.
    /// Throws when that cannot be read.</summary>
    public static int? FindTervanaBaujahr(Projekt projekt) =>
        FindRow(projekt, isTervana: true)?.GetInt(nameof(Baujahr)) is { } baujahr and not (0 or TervanaBaujahr) ? baujahr : null;

    /// <summary>The house of a project whose rooms are drawn or, in the questionnaire, captured by forms; a new one when the project has none
    /// yet. Throws when its rows cannot be read or made; nothing has then changed.</summary>
    public static Haus OpenTervana(Projekt projekt, bool erfassungsbogen)
    {
        using var init = MainManager.Instance.BeginInitPhase();
        using var transaction = DbManager.Instance.OpenTransaction(isReading: true);
        var haus = new Haus(projekt, isTervana: true) { m_isErfassungsbogen = erfassungsbogen };
        if (FindRow(projekt, isTervana: true) is { } row)
        {
            haus.Load(row);
            haus.LoadHeizung();
            haus.LoadGeschosse();
        }
        else
        {
            haus.Insert(nameof(Projekt_UUID), projekt.UUID);
            haus.LoadHeizung();
        }

        haus.AddFloorTervana(1); // an older program may have been stopped before it made one
        if (!erfassungsbogen)
        {
            foreach (var geschoss in haus.m_geschosse.Values)
                geschoss.LoadRaeume();
            haus.LetzteRaumId = haus.AlleRaeume.Values.Select(raum => raum.RaumId).DefaultIfEmpty().Max();
            haus.TUER_VORLAGE = OpenVorlage("Tuer", haus.UUID, row => new Tuer(row), () => new Tuer(haus.UUID));
            haus.FENSTER_VORLAGE = OpenVorlage("Fenster", haus.UUID, row => new RaumFenster(row), () => new RaumFenster(haus.UUID));
            haus.OpenHeizungVorlagen();
        }

        var other = FindRow(projekt, isTervana: false);
        transaction.Commit();
        if (other is not null)
            haus.BeginWith(other);
        return haus;
    }

    /// <summary>The storey with that number; a new one if there is none yet. Below 1 it is a cellar.</summary>
    public Geschoss AddFloorTervana(int pEtage)
    {
        if (getGeschoss(pEtage) is { } geschoss)
            return geschoss;

        geschoss = new Geschoss(UUID, pEtage > 0 ? Geschosstyp.Normal : Geschosstyp.Keller, pEtage, TervanaRaumHoehe, true, isDrawn: true) { Haus = this };
        m_geschosse.Add(pEtage, geschoss);
        RaiseChanged(nameof(Geschosse));
        return geschoss;
    }

    /// <summary>Stores what an operation on the plan would change, whole or not at all. One that was refused changes nothing.</summary>
    public void Apply(PlanAenderung aenderung)
    {
        if (aenderung.Raeume is [var first, ..])
            m_geschosse[first.GeschossNr].Apply(aenderung);
    }

    /// <summary>All rows of the rooms on a storey. A step is taken back by <see cref="Restore"/> with those from before and after it; of both
    /// only <see cref="RowSnapshot.Without"/> the other need be kept.</summary>
    public RowSnapshot TakeSnapshot(int pEtage) =>
        DbManager.Instance.ReadWithChildren("Raum", getGeschoss(pEtage)?.Raeume.Keys ?? []);

    /// <summary>Takes back a step on a storey. What was entered since stays. The rooms of the storey are new objects under their old Guids.</summary>
    public void Restore(int pEtage, RowSnapshot before, RowSnapshot after) => AddFloorTervana(pEtage).Restore(before, after);

    internal void ForgetRaeume() => m_alleRaeume = null;

    private static T OpenVorlage<T>(string table, Guid haus, Func<DbRow, T> load, Func<T> create) =>
        ReadChildren(table, nameof(Element.Vorlage_Haus_UUID), haus) is [var row, ..] ? load(row) : create();

    private void LoadGeschosse()
    {
        foreach (var row in ReadChildren("Geschoss", "Haus_UUID", UUID))
        {
            var geschoss = new Geschoss(row) { Haus = this };
            if (!m_geschosse.TryAdd(geschoss.SortNum, geschoss))
                Logger.Instance.Log_Error($"Fehler in Haus: Geschoss {geschoss.SortNum} ist doppelt vorhanden ({geschoss.UUID})");
        }
    }

    /// <summary>Puts the house into a class. A year of construction that belongs to another one becomes the first of this class.</summary>
    public void ChangeTypologie(TervanaDaten.Typologie_Data klasse) => SetTogether(() =>
    {
        Current_Typologie = klasse;
        if (!IsBaujahrOf(klasse, Baujahr))
            Baujahr = klasse.BaujahrVon;
    });

    /// <summary>The class holds the year. One that was entered and that no class of the same buildings holds belongs to each of the nearest.</summary>
    public static bool IsBaujahrOf(TervanaDaten.Typologie_Data klasse, int baujahr)
    {
        var abstand = baujahr is 0 or TervanaBaujahr
            ? 0
            : TervanaDaten.GetTypologie_Data(klasse.Typologie, klasse.Gebaeudetyp, baujahr).AbstandTo(baujahr);
        return klasse.AbstandTo(baujahr) == abstand;
    }

    /// <summary>Year and type of the project's other house, and their class, until somebody has entered something here. A correction
    /// follows.</summary>
    private void BeginWith(DbRow other)
    {
        var baujahr = Bauteil.FindBaujahr(other.GetGuid(nameof(UUID))) ?? Baujahr;
        var nutzung = DbManager.Instance.GetDbHausNutzung(other.GetText(nameof(HausNutzung)));
        var lage = DbManager.Instance.GetDbHausSituation(other.GetText(nameof(HausLage)));
        var typ = (nutzung, lage) switch
        {
            (HouseUse.Einfamilien, HouseSituation.Freistehend) => Typologie_GebaeudeTyp.Einfamilienhaus_Freistehend,
            (HouseUse.Einfamilien, _) => Typologie_GebaeudeTyp.Einfamilienhaus_Reihenhaus,
            _ => Typologie_GebaeudeTyp.kleines_Mehrfamilienhaus,
        };
        // Older programs made houses without a class.
        if (baujahr == 0 || (baujahr, typ) == (Baujahr, Typologie_GebaeudeTyp))
            return;

        TakeOver(() =>
        {
            Current_Typologie = TervanaDaten.GetTypologie_Data(Typologie, typ, baujahr);
            Baujahr = baujahr;
        });
    }

    private void SetTervanaDefaults()
    {
        Current_Typologie = TervanaDaten.GetTypologieArray(Tervana_Typologie.Deutschland, Typologie_GebaeudeTyp.Einfamilienhaus_Freistehend)[^1];
        Baujahr = TervanaBaujahr;
    }
}
