/*
 * Holds the heating and hot water values of a house as one database record, together with its list
 * of consumption periods. Open is the way in: it loads the first row found for the house, or
 * inserts a new one when there is none. Both routes first run the parameterless constructor, which
 * ties hub messages to the properties, so the bindings exist before any value is loaded or
 * inserted. After that a value entered on a panel reaches its property through the binding, and
 * the property's setter passes it to Set. The periods are records of their own, added and deleted
 * through this class.
 */
using Pelvora.Core;
using Pelvora.Storage;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Model;

/// <summary>Heating, hot water and consumption of a parametric house. Panels change the values through the hub.</summary>
public sealed class Anlagentechnik : HubRecord
{
    private const string Table = "Anlagentechnik";

    /// <summary>
    /// Order matters: the last entry is the model for the next period. It starts empty for a new
    /// installation and is filled from the rows of an existing one.
    /// </summary>
    private readonly List<Verbrauch> m_verbraeuche = [];

    private Anlagentechnik(Guid pHausUUID)
        : this() => Insert(nameof(Haus_UUID), pHausUUID);

    private Anlagentechnik(DbRow pDataRow)
        : this()
    {
        Load(pDataRow);
        // Load has to come first, because the periods are looked up by the UUID of this record.
        m_verbraeuche.AddRange(
            ReadChildren("Verbrauch", nameof(Verbrauch.Anlagentechnik_UUID), UUID).Select(row => new Verbrauch(row)));
    }

    /// <summary>
    /// Both other constructors chain to this one. Getters and setters are handed over as lambdas,
    /// since the properties hold no stored values yet at this point.
    /// </summary>
    private Anlagentechnik()
        : base(Table)
    {
        var hub = MessageHandler.Instance;
        Bind(hub.setWaermeUebergabe, hub.SetWaermeUebergabe, () => WaermeUebergabe, value => WaermeUebergabe = value);
        Bind(hub.setTemperaturRegelung, hub.SetTemperaturRegelung, () => TemperaturAuslegung, value => TemperaturAuslegung = value);
        Bind(hub.setDaemmQualitaet, hub.SetDaemmQualitaet, () => DaemmQualitaet, value => DaemmQualitaet = value);
        Bind(hub.setAuslegung, hub.SetAuslegung, () => Auslegung, value => Auslegung = value);
        Bind(hub.setWaermeErzeuger, hub.SetWaermeErzeuger, () => WaermeErzeuger, value => WaermeErzeuger = value);
        Bind(hub.setBrennstoff, hub.SetBrennstoff, () => Brennstoff, value => Brennstoff = value);
        // Here Baujahr means the heat generator, not the building, which keeps its own year in
        // Haus. This pair and the next share one property, so a change through either alters what
        // both read.
        Bind(hub.setBaujahr, hub.SetBaujahr, () => WaermeErzeuger_Alter, value => WaermeErzeuger_Alter = value);
        Bind(hub.setWaermeErzeugerAlter, hub.SetWaermeErzeugerAlter, () => WaermeErzeuger_Alter, value => WaermeErzeuger_Alter = value);
        Bind(hub.setLeistung, hub.SetLeistung, () => Leistung_Ist, value => Leistung_Ist = value);
        Bind(hub.setBeheizterBereich, hub.SetBeheizterBereich, () => BeheizterBereich, value => BeheizterBereich = value);
        Bind(hub.setWarmwassererzeugung, hub.SetWarmwassererzeugung, () => WaermeErzeugerWasser, value => WaermeErzeugerWasser = value);
        Bind(hub.setBereitschaftsvolumen, hub.SetBereitschaftsvolumen,
            () => Warmwasser_TankVolumen, value => Warmwasser_TankVolumen = value);
        Bind(hub.setWarmwassererzeugungSolar, hub.SetWarmwassererzeugungSolar,
            () => Warmwassererzeugung_ueber_Solar, value => Warmwassererzeugung_ueber_Solar = value);
        Bind(hub.setWarmwassererzeugungZirkulation, hub.SetWarmwassererzeugungZirkulation,
            () => Warmwassererzeugung_mit_Zirkulation, value => Warmwassererzeugung_mit_Zirkulation = value);
    }

    /// <summary>
    /// Open and the inserting constructor use this property's name as the column name, so renaming
    /// it changes the query as well.
    /// </summary>
    [Column] public Guid Haus_UUID { get; private set; }
    [Column] public eWaermeUebergabe WaermeUebergabe { get; set => Set(ref field, value); }
    [Column("TemperaturRegelung")] public eTemperaturRegelung TemperaturAuslegung { get; set => Set(ref field, value); }
    [Column] public eDaemmQualitaet DaemmQualitaet { get; set => Set(ref field, value); }

    /// <summary>When the heat generator was built; this year until that is known.</summary>
    [Column]
    public DateTime WaermeErzeuger_Alter
    {
        // The fallback is worked out at each read and not written to the field: an unset value
        // read in 2030 gives 1 January 2030, and a year later 1 January 2031.
        get => field == default ? new DateTime(DateTime.Today.Year, 1, 1) : field;
        set => Set(ref field, AtNoon(value));
    }

    /// <summary>The pipes lie in heated rooms.</summary>
    [Column] public bool BeheizterBereich { get; set => Set(ref field, value); }

    [Column] public eAuslegung Auslegung { get; set => Set(ref field, value); }
    [Column] public eWaermeerzeugerWarmwasser WaermeErzeugerWasser { get; set => Set(ref field, value); }
    [Column] public eWaermeerzeuger WaermeErzeuger { get; set => Set(ref field, value); }
    [Column] public eBrennstoff Brennstoff { get; set => Set(ref field, value); }

    /// <summary>In kW.</summary>
    [Column] public double Leistung_Ist { get; set => Set(ref field, value); }

    [Column] public bool Warmwassererzeugung_mit_Zirkulation { get; set => Set(ref field, value); }
    [Column] public bool Warmwassererzeugung_ueber_Solar { get; set => Set(ref field, value); }

    /// <summary>In litres.</summary>
    [Column] public double Warmwasser_TankVolumen { get; set => Set(ref field, value); }

    /// <summary>
    /// This is the live list, not a copy. Adding a period while looping over it makes the loop
    /// throw.
    /// </summary>
    public IReadOnlyList<Verbrauch> Verbraeuche => m_verbraeuche;

    /// <summary>The installation of a house; with the usual values when it has none yet.</summary>
    public static Anlagentechnik Open(Guid pHausUUID) =>
        ReadChildren(Table, nameof(Haus_UUID), pHausUUID) is [var row, ..] ? new Anlagentechnik(row) : new Anlagentechnik(pHausUUID);

    /// <summary>A new period with the fuel and amount of the last one, from the day after its end.</summary>
    public Verbrauch AddVerbrauch()
    {
        // With no periods yet, the constructor receives null instead of a predecessor. The list
        // grows only after the record has been made, so an exception there leaves it unchanged.
        var verbrauch = new Verbrauch(UUID, m_verbraeuche.LastOrDefault());
        m_verbraeuche.Add(verbrauch);
        return verbrauch;
    }

    /// <summary>False, and nothing changes, when the period is not one of this house or the database refuses.</summary>
    public bool DeleteVerbrauch(Verbrauch pVerbrauch) => Delete(m_verbraeuche, pVerbrauch);

    /// <summary>
    /// TemperaturAuslegung, DaemmQualitaet and WaermeErzeugerWasser are not set here and so stay at
    /// the zero value of their enums.
    /// </summary>
    protected override void SetDefaultValues()
    {
        WaermeErzeuger = eWaermeerzeuger.Standard_Kessel;
        WaermeUebergabe = eWaermeUebergabe.Zentral;
        BeheizterBereich = true;
        Auslegung = eAuslegung.a_55_45;
        // Once this is set, the getter's fallback to the current year no longer applies.
        WaermeErzeuger_Alter = new DateTime(1987, 1, 1);
        Brennstoff = eBrennstoff.Erdgas_E;
        Leistung_Ist = 62;
        Warmwassererzeugung_mit_Zirkulation = true;
        Warmwassererzeugung_ueber_Solar = false;
        Warmwasser_TankVolumen = 0;
    }
}
