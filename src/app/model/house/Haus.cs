using Pelvora.Catalogues;
using Pelvora.Storage;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Model;

/// <summary>The building of a project: what is entered on the panels, with its storeys, roofs and facade areas.
/// Whatever shows it follows <see cref="Record.Changed"/>.</summary>
public sealed partial class Haus : Record
{
    private const string Table = "Haus";

    private readonly Projekt m_projekt;

    private Haus(Projekt projekt, bool isTervana)
        : base(Table)
    {
        m_projekt = projekt;
        IsTervana = isTervana;
        m_bindings = CreateBindings();
        Changed += (_, _) => Array.ForEach(m_bindings, group => group.TellChanges());
    }

    /// <summary>The shape of the ground plan; <see cref="SetHouse"/> changes it.</summary>
    public HouseTypes Haustyp => m_projekt.Haustyp;

    [Column] public Guid Projekt_UUID { get; private set; }
    [Column] public Ausrichtung HausAusrichtung { get; set => Set(ref field, value); }
    [Column] public HouseUse HausNutzung { get; set => Set(ref field, value); }
    [Column] public bool Fachwerk { get; set => Set(ref field, value); }

    /// <summary>Of drawn rooms and the capture by forms. The year that the panels enter is <see cref="Bauteil.Baujahr"/>.</summary>
    [Column] public int Baujahr { get; set => Set(ref field, value); }

    /// <summary>The form of the roof; <see cref="SetRoof"/> changes it.</summary>
    [Column] public Dachtypen DachForm { get; private set => Set(ref field, value); }

    [Column] public double Dachneigung { get; set => Set(ref field, value); }
    [Column] public double DachDrempelHoehe { get; set => Set(ref field, value); }
    [Column] public double DachGiebel { get; set => Set(ref field, value); }
    [Column] public double DachH1 { get; set => Set(ref field, value); }
    [Column] public double DachH2 { get; set => Set(ref field, value); }
    [Column] public double DachS1 { get; set => Set(ref field, value); }

    [Column] public Tervana_Typologie Typologie { get; set => Set(ref field, value); }
    [Column] public Typologie_GebaeudeTyp Typologie_GebaeudeTyp { get; set => Set(ref field, value); }
    [Column] public string? Typologie_Kategorie { get; set => Set(ref field, value); }

    /// <summary>The class of the building typology that the house belongs to; an empty record before one is chosen.</summary>
    public TervanaDaten.Typologie_Data Current_Typologie
    {
        get => TervanaDaten.GetTypologie_Data(Typologie, Typologie_GebaeudeTyp, Typologie_Kategorie ?? "");
        set
        {
            using var transaction = DbManager.Instance.OpenTransaction();
            (Typologie, Typologie_GebaeudeTyp, Typologie_Kategorie) = (value.Typologie, value.Gebaeudetyp, value.Kategorie);
            transaction.Commit();
        }
    }

    /// <summary>The footprint in m²; 0 for an outline drawn room by room.</summary>
    public double GetGrundflaeche() => Haustyp switch
    {
        HouseTypes.R_House => Wandlaenge_A * Wandlaenge_B,
        HouseTypes.T_House => Wandlaenge_A * Wandlaenge_B + Wandlaenge_D * Wandlaenge_E,
        HouseTypes.L_House => Wandlaenge_C * Wandlaenge_D + Wandlaenge_F * Wandlaenge_A,
        HouseTypes.U_House => Wandlaenge_B * Wandlaenge_C + Wandlaenge_H * Wandlaenge_G + Wandlaenge_E * Wandlaenge_J,
        _ => 0,
    };

    protected override void SetDefaultValues()
    {
        if (IsTervana)
        {
            SetTervanaDefaults();
            return;
        }

        (HausAusrichtung, HausNutzung, HausLage) = (Ausrichtung.Nord, HouseUse.Einfamilien, HouseSituation.Freistehend);
        (DachForm, Dachneigung, DachGiebel) = (Dachtypen.Satteldach, 45, 60);
        // Programs that read the file know the length as a single-precision number.
        (DachH1, DachH2, DachS1) = (1, 2, 3.3f);
        (KorpusLichteRaumHoehe, KorpusBeheizt) = (2.5, true);
        (KellerLichteRaumHoehe, KellerAktiv, KellerImErdreich) = (2.3, true, 100);
        foreach (var (index, laenge) in Grundform.Laengen(Haustyp).Index())
            Store(WandTypen.A_Seite + index, laenge);
    }

    /// <summary>What is stored whole or not at all. After a refusal the records hold what the file holds.</summary>
    private void Change(Action change)
    {
        try
        {
            using var transaction = DbManager.Instance.OpenTransaction();
            change();
            transaction.Commit();
        }
        catch (SqliteException)
        {
            IEnumerable<Geschoss?> geschosse = [Keller, .. m_geschosse.Values, .. m_dachgeschosse];
            IEnumerable<Record> records =
            [
                m_projekt, this, .. m_daecher, .. geschosse.OfType<Geschoss>(),
                .. m_geschosse.Values.SelectMany(geschoss => geschoss.GeschossWaende),
            ];
            foreach (var record in records)
                record.Reload();
            // Who follows has heard of the change already.
            RaiseChanged("");
            throw;
        }
    }
}
