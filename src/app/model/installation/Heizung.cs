using Pelvora.Core;
using Pelvora.Storage;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Model;

/// <summary>A heating surface: a radiator, or the floor heating of a room. It stands at a wall of a drawn room, or belongs to one that was
/// captured by forms. A drawn house keeps one of each as a template.</summary>
public sealed partial class Heizung : Element
{
    internal const string Table = "Heizung";

    // Files hold the area of a room with three decimals, and fields show two.
    private const double GleicheFlaeche = 0.005;

    private AssistentRaum? m_assistentRaum;

    internal Heizung(DbRow row, AssistentRaum? raum = null)
        : base(Table)
    {
        m_assistentRaum = raum;
        Load(row);
    }

    public override Tervana_Bauteil Art => Tervana_Bauteil.Heizung;

    public bool IsFussbodenheizung => RadiatorTyp == Radiatortyp.Fussbodenheizung;

    /// <summary>The room captured by forms to which it belongs.</summary>
    [Column] public Guid Raum_CAD_UUID { get; private set => Set(ref field, value); }

    [Column] public Guid Heizkreis_UUID { get; private set => Set(ref field, value); }
    [Column] public Guid Verteiler_UUID { get; private set => Set(ref field, value); }
    [Column] public string Bezeichnung { get; set => Set(ref field, value); } = "";
    [Column] public string Kurzbezeichnung { get; set => Set(ref field, value); } = "";

    /// <summary>Choosing one sets the heated area, at a wall of a drawn room.</summary>
    [Column]
    public Radiatortyp RadiatorTyp
    {
        get;
        set
        {
            if (Set(ref field, value) && Waende.Count > 0)
                Flaeche = FindFlaeche();
        }
    }

    /// <summary>The type of a panel radiator: 10, 11, 12, 21, 22 or 33.</summary>
    [Column] public int HKTyp { get; set => Set(ref field, value); }

    [Column] public double Exponent { get; set => Set(ref field, value); }
    [Column] public HeizkoerperNormtemperatur Normtemperatur { get; set => Set(ref field, value); }

    /// <summary>In mm, as <see cref="Laenge"/> and <see cref="Tiefe"/>.</summary>
    [Column] public int Hoehe { get; set => Set(ref field, value); }
    [Column] public int Laenge { get; set => Set(ref field, value); }
    [Column] public int Tiefe { get; set => Set(ref field, value); }

    /// <summary>The number of its sections.</summary>
    [Column] public int Gliederzahl { get; set => Set(ref field, value); }

    [Column] public Tervana_Fussbodenaufbau Fussbodenaufbau { get; set => Set(ref field, value); }

    /// <summary>Over the pipes, in mm.</summary>
    [Column] public int Estrichueberdeckung { get; set => Set(ref field, value); }

    /// <summary>Of the pipes, in mm.</summary>
    [Column] public double Innendurchmesser { get; set => Set(ref field, value); }

    [Column] public Tervana_Bodenbelag Bodenbelag { get; set => Set(ref field, value); }

    /// <summary>From pipe to pipe, in cm.</summary>
    [Column] public double Verlegeabstand { get; set => Set(ref field, value); }

    /// <summary>The heated area in m².</summary>
    [Column] public double Flaeche { get; set => Set(ref field, value); }

    /// <summary>It is a floor heating, and its area is that of the room.</summary>
    internal bool HeiztGanzenRaum => IsFussbodenheizung && Math.Abs(Flaeche - FindFlaeche()) < GleicheFlaeche;

    /// <summary>In W.</summary>
    [Column] public double Leistung { get; set => Set(ref field, value); }

    /// <summary>How far it is from the pump.</summary>
    [Column] public HeizkoerperDistanceToPump Entfernung { get; set => Set(ref field, value); }

    /// <summary>It can be replaced.</summary>
    [Column] public bool Austauschbar { get; set => Set(ref field, value); }

    [Column] public bool Ventileinsatz { get; set => Set(ref field, value); }
    [Column] public bool Vorlaufventil_Voreinstellbar { get; set => Set(ref field, value); }
    [Column] public VentilGroesse Vorlaufventil_Groesse { get; set => Set(ref field, value); }
    [Column] public string Vorlaufventil_Hersteller { get; set => Set(ref field, value); } = "";
    [Column] public string Vorlaufventil_Typ { get; set => Set(ref field, value); } = "";
    [Column] public VentilBauform Vorlaufventil_Bauform { get; set => Set(ref field, value); }
    [Column] public bool Ruecklaufventil_Voreinstellbar { get; set => Set(ref field, value); }
    [Column] public VentilGroesse Ruecklaufventil_Groesse { get; set => Set(ref field, value); }
    [Column] public string Ruecklaufventil_Hersteller { get; set => Set(ref field, value); } = "";
    [Column] public string Ruecklaufventil_Typ { get; set => Set(ref field, value); } = "";
    [Column] public VentilBauform Ruecklaufventil_Bauform { get; set => Set(ref field, value); }

    /// <summary>The drawn room it stands in, or the one captured by forms. None for a template.</summary>
    public RaumRecord? Raum => m_assistentRaum ?? (RaumRecord?)Waende.FirstOrDefault()?.ParentRaum;

    /// <summary>None also when an old file names one that is gone.</summary>
    public Heizkreis? Heizkreis => Raum?.Haus?.Heizkreise.GetValueOrDefault(Heizkreis_UUID);

    public Ventil Vorlaufventil => field ??= new(this, isRuecklauf: false);

    public Ventil Ruecklaufventil => field ??= new(this, isRuecklauf: true);

    /// <summary>Only floor heatings have one.</summary>
    public Verteiler? Verteiler => IsFussbodenheizung ? Heizkreis?.Verteiler.FirstOrDefault(verteiler => verteiler.UUID == Verteiler_UUID) : null;

    /// <summary>"Aufbau: Nass | Fläche: 12,50 m²" or "Platte | Leistung: 1234,5 W | Entfernung: Mittel"</summary>
    public string Info => IsFussbodenheizung
        ? $"Aufbau: {GetDescription(Fussbodenaufbau)} | Fläche: {Flaeche.DoubleToString("0.00")} m²"
        : $"{GetDescription(RadiatorTyp)} | Leistung: {Leistung.DoubleToString("0.##")} W | Entfernung: {GetDescription(Entfernung)}";

    private protected override Record? Owner => Raum;

    /// <summary>Moves it to another circuit, and a floor heating to the first manifold there. None: it belongs to no circuit.
    /// Throws when that is refused; nothing has then changed.</summary>
    public void SetHeizkreis(Heizkreis? pHeizkreis) => SetTogether(() => Join(pHeizkreis));

    /// <summary>Lets a floor heating begin at this manifold, or at none.</summary>
    public void SetVerteiler(Verteiler? pVerteiler) => Verteiler_UUID = pVerteiler?.UUID ?? Guid.Empty;

    /// <summary>As <see cref="SetHeizkreis"/>; the circuit then supplies its room too.</summary>
    internal void MoveTo(Heizkreis? heizkreis)
    {
        SetHeizkreis(heizkreis);
        if (Raum is { } raum)
            heizkreis?.AddRaum(raum);
    }

    /// <summary>Brought back by a step that was taken back, it may name a circuit or manifold that has gone since, or a circuit that has
    /// changed its kind.</summary>
    internal void ReturnToHeizkreis()
    {
        if (Heizkreis_UUID != Guid.Empty && Heizkreis?.Fussbodenheizkreis != IsFussbodenheizung)
            MoveTo(Raum!.Haus!.Heizkreise.Values.FirstOrDefault(kreis => kreis.Fussbodenheizkreis == IsFussbodenheizung)
                ?? Raum.FindHeizkreis(IsFussbodenheizung));
        else if (Verteiler_UUID != Guid.Empty && Verteiler is null)
            SetVerteiler(IsFussbodenheizung ? Heizkreis?.Verteiler.FirstOrDefault() : null);
    }

    /// <summary>After its row went with others.</summary>
    internal void Leave()
    {
        Attach([]);
        m_assistentRaum?.Forget(this);
        m_assistentRaum = null;
    }

    private void Join(Heizkreis? heizkreis)
    {
        Heizkreis_UUID = heizkreis?.UUID ?? Guid.Empty;
        SetVerteiler(IsFussbodenheizung ? Verteiler ?? heizkreis?.Verteiler.FirstOrDefault() : null);
    }

    private double FindFlaeche() => IsFussbodenheizung && Raum is { } raum ? (double)raum.Raumflaeche : 1;
}
