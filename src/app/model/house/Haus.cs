using System.Runtime.CompilerServices;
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

    // By side: 1 is A, 9 is J.
    private readonly double[] m_wandlaengen = new double[(int)WandTypen.J_Seite + 1];

    private Haus(Projekt projekt)
        : base(Table)
    {
        m_projekt = projekt;
        m_bindings = CreateBindings();
    }

    [Column] public Guid Projekt_UUID { get; private set; }
    [Column] public Ausrichtung HausAusrichtung { get; set => Set(ref field, value); }
    [Column] public HouseUse HausNutzung { get; set => Set(ref field, value); }
    [Column] public HouseSituation HausLage { get; set => Set(ref field, value); }
    [Column] public bool Fachwerk { get; set => Set(ref field, value); }

    /// <summary>Of the capture by forms. The year that the panels enter is <see cref="Bauteil.Baujahr"/>.</summary>
    [Column] public int Baujahr { get; set => Set(ref field, value); }

    /// <summary>The form of the roof; <see cref="SetRoof"/> changes it.</summary>
    [Column] public Dachtypen DachForm { get; private set => Set(ref field, value); }

    [Column] public double Dachneigung { get; set => Set(ref field, value); }
    [Column] public double DachDrempelHoehe { get; set => Set(ref field, value); }
    [Column] public double DachGiebel { get; set => Set(ref field, value); }
    [Column] public double DachH1 { get; set => Set(ref field, value); }
    [Column] public double DachH2 { get; set => Set(ref field, value); }
    [Column] public double DachS1 { get; set => Set(ref field, value); }

    // How far a side touches a neighbouring building.
    [Column] public double Beruehrungsflaeche_A { get; set => Set(ref field, value); }
    [Column] public double Beruehrungsflaeche_B { get; set => Set(ref field, value); }
    [Column] public double Beruehrungsflaeche_C { get; set => Set(ref field, value); }
    [Column] public double Beruehrungsflaeche_D { get; set => Set(ref field, value); }
    [Column] public double Beruehrungsflaeche_E { get; set => Set(ref field, value); }
    [Column] public double Beruehrungsflaeche_F { get; set => Set(ref field, value); }
    [Column] public double Beruehrungsflaeche_G { get; set => Set(ref field, value); }
    [Column] public double Beruehrungsflaeche_H { get; set => Set(ref field, value); }
    [Column] public bool Beruehrungsflaeche_A_Checked { get; set => Set(ref field, value); }
    [Column] public bool Beruehrungsflaeche_B_Checked { get; set => Set(ref field, value); }
    [Column] public bool Beruehrungsflaeche_C_Checked { get; set => Set(ref field, value); }
    [Column] public bool Beruehrungsflaeche_D_Checked { get; set => Set(ref field, value); }
    [Column] public bool Beruehrungsflaeche_E_Checked { get; set => Set(ref field, value); }
    [Column] public bool Beruehrungsflaeche_F_Checked { get; set => Set(ref field, value); }
    [Column] public bool Beruehrungsflaeche_G_Checked { get; set => Set(ref field, value); }
    [Column] public bool Beruehrungsflaeche_H_Checked { get; set => Set(ref field, value); }
    [Column] public double Wandlaenge_A { get => GetWandlaenge(WandTypen.A_Seite); set => SetWandlaenge(WandTypen.A_Seite, value); }
    [Column] public double Wandlaenge_B { get => GetWandlaenge(WandTypen.B_Seite); set => SetWandlaenge(WandTypen.B_Seite, value); }
    [Column] public double Wandlaenge_C { get => GetWandlaenge(WandTypen.C_Seite); set => SetWandlaenge(WandTypen.C_Seite, value); }
    [Column] public double Wandlaenge_D { get => GetWandlaenge(WandTypen.D_Seite); set => SetWandlaenge(WandTypen.D_Seite, value); }
    [Column] public double Wandlaenge_E { get => GetWandlaenge(WandTypen.E_Seite); set => SetWandlaenge(WandTypen.E_Seite, value); }
    [Column] public double Wandlaenge_F { get => GetWandlaenge(WandTypen.F_Seite); set => SetWandlaenge(WandTypen.F_Seite, value); }
    [Column] public double Wandlaenge_G { get => GetWandlaenge(WandTypen.G_Seite); set => SetWandlaenge(WandTypen.G_Seite, value); }
    [Column] public double Wandlaenge_H { get => GetWandlaenge(WandTypen.H_Seite); set => SetWandlaenge(WandTypen.H_Seite, value); }
    [Column] public double Wandlaenge_J { get => GetWandlaenge(WandTypen.J_Seite); set => SetWandlaenge(WandTypen.J_Seite, value); }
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

    /// <summary>The outer measures of the drawn floor plan in metres, for its dimension lines and the reports. Not stored.</summary>
    public double Bemassung_Laenge { get; set; }
    public double Bemassung_Breite { get; set; }

    /// <summary>In metres; 0 for a side that the ground plan does not have.</summary>
    public double GetWandlaenge(WandTypen seite) => m_wandlaengen[(int)seite];

    /// <summary>The footprint in m²; 0 for an outline drawn room by room.</summary>
    public double GetGrundflaeche() => m_projekt.Haustyp switch
    {
        HouseTypes.R_House => Wandlaenge_A * Wandlaenge_B,
        HouseTypes.T_House => Wandlaenge_A * Wandlaenge_B + Wandlaenge_D * Wandlaenge_E,
        HouseTypes.L_House => Wandlaenge_C * Wandlaenge_D + Wandlaenge_F * Wandlaenge_A,
        HouseTypes.U_House => Wandlaenge_B * Wandlaenge_C + Wandlaenge_H * Wandlaenge_G + Wandlaenge_E * Wandlaenge_J,
        _ => 0,
    };

    protected override void SetDefaultValues()
    {
        (HausAusrichtung, HausNutzung, HausLage) = (Ausrichtung.Nord, HouseUse.Einfamilien, HouseSituation.Freistehend);
        (DachForm, Dachneigung, DachGiebel) = (Dachtypen.Satteldach, 45, 60);
        // Programs that read the file know the length as a single-precision number.
        (DachH1, DachH2, DachS1) = (1, 2, 3.3f);
        (KorpusLichteRaumHoehe, KorpusBeheizt) = (2.5, true);
        (KellerLichteRaumHoehe, KellerAktiv, KellerImErdreich) = (2.3, true, 100);
        foreach (var (index, laenge) in Grundform.Laengen(m_projekt.Haustyp).Index())
        {
            var seite = WandTypen.A_Seite + index;
            SetWandlaenge(seite, laenge, "Wandlaenge_" + Buchstabe(seite));
        }
    }

    private static char Buchstabe(WandTypen seite) => seite.ToString()[0];

    private void SetWandlaenge(WandTypen seite, double value, [CallerMemberName] string property = "")
    {
        ref var held = ref m_wandlaengen[(int)seite];
        var old = held;
        if (!Set(ref held, value, property) || GetWallByType(seite) is not { } wand)
            return;

        wand.Laenge = (decimal)value;
        ChangeNutzbareFlaecheByWandlaenge(old, seite);
    }
}
