using Pelvora.Core;
using Pelvora.Storage;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Model;

/// <summary>U-values, insulation and year of construction of a parametric house. Panels change them through the hub.</summary>
public sealed class Bauteil : HubRecord
{
    private const string Table = "Bauteil";
    private const int StandardBaujahr = 1995;

    // The year that stands for each class, which is also the first of the class; the oldest has no first year.
    private static readonly int[] s_baujahre = [1900, 1919, 1949, 1958, 1969, 1979, 1984, 1995];

    private Bauteil(Guid pHausUUID)
        : this() => Insert(nameof(Haus_UUID), pHausUUID);

    private Bauteil(DbRow pDataRow)
        : this() => Load(pDataRow);

    private Bauteil()
        : base(Table)
    {
        var hub = MessageHandler.Instance;
        Bind(hub.setUWert_Dach, hub.SetUWert_Dach, () => UWert_Dach, value => UWert_Dach = value);
        BindDaemmung(hub.setDaemmung_Dach_Checked, hub.SetDaemmung_Dach_Checked,
            () => isDaemmung_Dach, value => isDaemmung_Dach = value,
            werte => werte.Dach, value => UWert_Dach = value);
        Bind(hub.setDaemmung_Dach, hub.SetDaemmung_Dach, () => Daemmung_Dach, value => Daemmung_Dach = value);
        Bind(hub.setUWert_ObersteGeschossDecke, hub.SetUWert_ObersteGeschossDecke,
            () => UWert_ObersteGeschossDecke, value => UWert_ObersteGeschossDecke = value);
        BindDaemmung(hub.setDaemmung_ObersteGeschossDecke_Checked, hub.SetDaemmung_ObersteGeschossDecke_Checked,
            () => isDaemmung_ObersteGeschossDecke, value => isDaemmung_ObersteGeschossDecke = value,
            werte => werte.Geschossdecke, value => UWert_ObersteGeschossDecke = value);
        Bind(hub.setDaemmung_ObersteGeschossDecke, hub.SetDaemmung_ObersteGeschossDecke,
            () => Daemmung_ObersteGeschossDecke, value => Daemmung_ObersteGeschossDecke = value);
        Bind(hub.setUWert_AussenWand, hub.SetUWert_AussenWand, () => UWert_AussenWand, value => UWert_AussenWand = value);
        BindDaemmung(hub.setDaemmung_AussenWand_Checked, hub.SetDaemmung_AussenWand_Checked,
            () => isDaemmung_AussenWand, value => isDaemmung_AussenWand = value,
            werte => werte.Aussenwand, value => UWert_AussenWand = value);
        Bind(hub.setDaemmung_AussenWand, hub.SetDaemmung_AussenWand, () => Daemmung_AussenWand, value => Daemmung_AussenWand = value);
        Bind(hub.setUWert_KellerDecke, hub.SetUWert_KellerDecke, () => UWert_KellerDecke, value => UWert_KellerDecke = value);
        BindDaemmung(hub.setDaemmung_KellerDecke_Checked, hub.SetDaemmung_KellerDecke_Checked,
            () => isDaemmung_KellerDecke, value => isDaemmung_KellerDecke = value,
            werte => werte.Kellerdecke, value => UWert_KellerDecke = value);
        Bind(hub.setDaemmung_KellerDecke, hub.SetDaemmung_KellerDecke, () => Daemmung_KellerDecke, value => Daemmung_KellerDecke = value);
        // Exactly 5 is left to the rows of older programs, and to new ones until a year is entered.
        Bind(hub.setUWert_Fenster_Einfach, hub.SetUWert_Fenster_Einfach,
            () => UWert_Fenster_Einfach, value => UWert_Fenster_Einfach = value == 5 && IsBaujahrErfasst ? UWerte.FensterEinfach : value);
        Bind(hub.setUWert_Fenster_Doppel, hub.SetUWert_Fenster_Doppel, () => UWert_Fenster_Doppel, value => UWert_Fenster_Doppel = value);
        Bind(hub.setUWert_Fenster_Waermeschutz, hub.SetUWert_Fenster_Waermeschutz,
            () => UWert_Fenster_Waermeschutz, value => UWert_Fenster_Waermeschutz = value);
        Bind(hub.setHausBaujahr, hub.SetHausBaujahr, () => Baujahr, ChangeBaujahr);
    }

    [Column] public Guid Haus_UUID { get; private set; }
    [Column] public double UWert_Dach { get; set => Set(ref field, value); }
    [Column] public double UWert_ObersteGeschossDecke { get; set => Set(ref field, value); }
    [Column] public double UWert_AussenWand { get; set => Set(ref field, value); }
    [Column] public double UWert_KellerDecke { get; set => Set(ref field, value); }
    [Column] public double UWert_Fenster_Einfach { get; set => Set(ref field, value); }
    [Column] public double UWert_Fenster_Doppel { get; set => Set(ref field, value); }
    [Column] public double UWert_Fenster_Waermeschutz { get; set => Set(ref field, value); }

    /// <summary>Thickness, as the layer panel gives it; it counts while the surface is marked as insulated.</summary>
    [Column] public double Daemmung_Dach { get; set => Set(ref field, value); }
    [Column] public double Daemmung_ObersteGeschossDecke { get; set => Set(ref field, value); }
    [Column] public double Daemmung_AussenWand { get; set => Set(ref field, value); }
    [Column] public double Daemmung_KellerDecke { get; set => Set(ref field, value); }
    [Column] public bool isDaemmung_Dach { get; set => Set(ref field, value); }
    [Column] public bool isDaemmung_ObersteGeschossDecke { get; set => Set(ref field, value); }
    [Column] public bool isDaemmung_AussenWand { get; set => Set(ref field, value); }
    [Column] public bool isDaemmung_KellerDecke { get; set => Set(ref field, value); }

    // Old files hold the number of the class instead of a year.
    [Column]
    public int Baujahr
    {
        get;
        set => Set(ref field, IsLoading && value >= 0 && value < s_baujahre.Length ? s_baujahre[value] : value);
    }

    public HausTypologie Typologie => GetTypologieFromBaujahr(Baujahr);

    private UWerte Held
    {
        get => new(UWert_Dach, UWert_ObersteGeschossDecke, UWert_AussenWand, UWert_KellerDecke);
        set => (UWert_Dach, UWert_ObersteGeschossDecke, UWert_AussenWand, UWert_KellerDecke) = value;
    }

    /// <summary>Somebody has entered the year, or chosen its class.</summary>
    // Single glazing still tells it once all other U-values are typed.
    private bool IsBaujahrErfasst => Baujahr != StandardBaujahr || Held.HasKlasse || !UWerte.IsTyped(UWert_Fenster_Einfach);

    /// <summary>The components of a house; with the usual values when it has none yet.</summary>
    public static Bauteil Open(Guid pHausUUID) =>
        ReadChildren(Table, nameof(Haus_UUID), pHausUUID) is [var row, ..] ? new Bauteil(row) : new Bauteil(pHausUUID);

    /// <summary>The year of construction that somebody has entered for a house; none while a new house's own stands there.</summary>
    internal static int? FindBaujahr(Guid pHausUUID) =>
        ReadChildren(Table, nameof(Haus_UUID), pHausUUID) is [var row, ..] && new Bauteil(row) is { IsBaujahrErfasst: true } bauteile
            ? bauteile.Baujahr
            : null;

    public static HausTypologie GetTypologieFromBaujahr(int pBaujahr) =>
        (HausTypologie)Math.Max(0, Array.FindLastIndex(s_baujahre, first => first <= pBaujahr));

    public static int GetBaujahrFromTypologie(HausTypologie pTypologie) =>
        Enum.IsDefined(pTypologie) ? s_baujahre[(int)pTypologie] : s_baujahre[^1];

    /// <summary>The year of the project's other house, until somebody has entered something here. A correction follows.</summary>
    internal void BeginWith(int baujahr)
    {
        if (Baujahr != baujahr || !IsBaujahrErfasst)
            TakeOver(() => ChangeBaujahr(baujahr));
    }

    protected override void SetDefaultValues()
    {
        Held = UWerte.Anfang;
        UWert_Fenster_Einfach = 5;
        UWert_Fenster_Doppel = 2.7;
        UWert_Fenster_Waermeschutz = 1.3;
        Daemmung_Dach = Daemmung_ObersteGeschossDecke = Daemmung_AussenWand = Daemmung_KellerDecke = 4;
        Baujahr = StandardBaujahr;
    }

    /// <summary>The year as it is entered. With the first one, and in another construction class, the components get its usual U-values;
    /// one that was insulated or given a U-value of its own keeps that.</summary>
    private void ChangeBaujahr(int baujahr)
    {
        var (isErstes, klasse) = (!IsBaujahrErfasst, GetTypologieFromBaujahr(baujahr));
        if (klasse == Typologie && !isErstes)
        {
            Baujahr = baujahr;
            return;
        }

        // Older programs gave some U-values of a class as if they had been typed. Single glazing was one of them, and tells their rows.
        var alt = !isErstes && UWert_Fenster_Einfach == 5 ? UWerte.Of(Typologie) : null;
        SetTogether(() =>
        {
            Baujahr = baujahr;
            UWert_Dach = Follow(UWert_Dach, isDaemmung_Dach, werte => werte.Dach);
            UWert_ObersteGeschossDecke = Follow(UWert_ObersteGeschossDecke, isDaemmung_ObersteGeschossDecke, werte => werte.Geschossdecke);
            UWert_AussenWand = Follow(UWert_AussenWand, isDaemmung_AussenWand, werte => werte.Aussenwand);
            UWert_KellerDecke = Follow(UWert_KellerDecke, isDaemmung_KellerDecke, werte => werte.Kellerdecke);
            // No class changes it: its last digits tell that a year was entered.
            UWert_Fenster_Einfach = UWerte.VonKlasse(UWert_Fenster_Einfach);
        });

        double Follow(double uWert, bool isGedaemmt, Func<UWerte, double> get)
        {
            var isAlt = alt is not null && UWerte.VonKlasse(uWert) == get(alt);
            if (!UWerte.IsVonKlasse(uWert, get) && !isAlt && !(isErstes && uWert == get(UWerte.Anfang)))
                return uWert;
            return isGedaemmt ? UWerte.VonKlasse(uWert) : get(UWerte.Of(klasse));
        }
    }

    /// <summary>Without its insulation a component has the usual U-value of the house's class again, unless its own was typed.</summary>
    private void BindDaemmung(MessageHandler.HandlerList<bool> handlers, MessageReceiver<bool> send, Func<bool> get, Action<bool> set,
        Func<UWerte, double> getUWert, Action<double> setUWert) => Bind(handlers, send, get, value => SetTogether(() =>
        {
            if (get() && !value && UWerte.IsVonKlasse(getUWert(Held), getUWert))
                setUWert(getUWert(UWerte.Of(Typologie)));
            set(value);
        }));
}
