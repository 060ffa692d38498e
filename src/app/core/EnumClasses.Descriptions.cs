namespace Pelvora.Core;

// Display texts, in the order of the members. A value outside the list has the empty text.
public static partial class EnumClasses
{
    private static readonly I18n_String[] ProgrammKontextTexte =
    [
        new(""), new("Gebäudeart", "Building type"), new("Gebäudeform", "Building shape"), new("Dach", "Roof"),
        new("Korpus & Keller", "Corpus & cellar"), new("Fenster", "Windows"), new("Bauteile", "Components"), new("Heizung", "Heating"),
        new("Warmwasser", "Hot water"), new("Verbrauchswerte", "Consumption"), new("Zusammenfassung", "Summary"),
    ];

    private static readonly string[] HouseTypesTexte = ["Rechteckig", "T-Form", "L-Form", "U-Form"];

    private static readonly string[] HouseUseTexte = ["Einfamilienhaus", "Zweifamilienhaus", "Mehrfamilienhaus"];

    private static readonly string[] HouseSituationTexte = ["Freistehend", "Eckhaus", "Reihenhaus"];

    private static readonly string[] DachtypenTexte = ["Flachdach", "Krüppelwalmdach", "Walmdach", "Schrägdach", "Satteldach"];

    private static readonly string[] AusrichtungTexte = ["Nord", "Nordost", "Ost", "Südost", "Süd", "Südwest", "West", "Nordwest"];

    private static readonly string[] WaermeUebergabeTexte = ["Zentral", "Fussboden", "Dezentral"];

    private static readonly string[] AuslegungTexte = ["90/70°C", "70/55°C", "55/45°C", "35/28°C"];

    private static readonly string[] WaermeerzeugerWarmwasserTexte =
    [
        "zentral über Heizung", "direkt beheizter Speicher", "wohnungszentral", "dezentral",
    ];

    private static readonly string[] DaemmQualitaetTexte =
    [
        "doppelte EnEV", "nach EnEV", "halbe EnEV", "mäßig Altbau", "ungedämmt, d<18mm", "ungedämmt, 18<d<35mm", "ungedämmt, 35<d<64 mm",
        "ungedämmt, 64<d<108 mm", "ungedämmt", "1/3 Rohrdurchmesser", "2/3 Rohrdurchmesser", "gleich Rohrdurchmesser",
    ];

    private static readonly string[] RadiatortypTexte = ["Guss", "Platte", "Stahl", "Röhrenradiator", "Sonderbauform", "Fußbodenheizung"];

    private static readonly string[] HeizkoerperDistanceToPumpTexte = ["Nah", "Mittel", "Weit"];

    private static readonly string[] BauteilAngrenzartTexte = ["Außenluft", "Erdreich", "Unbeheizt", "Beheizt"];

    private static readonly string[] TervanaNennweiteTexte =
    [
        "-", "DN15", "DN20", "DN25", "DN30", "DN32", "DN33", "DN35", "DN36", "DN40", "DN45", "DN50", "DN65", "DN80", "DN100",
    ];

    private static readonly string[] EnergielabelTexte = ["A+++", "A++", "A+", "A", "B", "C", "D", "E", "F", "G"];

    private static readonly string[] WaermequelleTexte = ["Heizkessel", "Nah oder Fernwärme"];

    private static readonly string[] TervanaTypologieTexte =
    [
        "Deutschland", "Österreich", "Bayern", "Bremen", "Hamburg", "Hessen", "Mainz", "Niedersachsen", "Nordrhein-Westfalen", "Sachsen",
        "Schleswig-Holstein",
    ];

    private static readonly string[] TervanaFussbodenaufbauTexte = ["Nass", "Trocken"];

    private static readonly string[] TervanaBodenbelagTexte =
    [
        "Fliesen", "Laminat", "PVC", "Teppich (Dicke 5 mm)", "Teppich (Dicke 8 mm)", "Teppich (Dicke 12 mm)", "Linoleum",
        "Stabparkett 20 mm", "Mosaikparkett 8 mm", "Fertigparkett 15 mm", "Marmor", "Kork",
    ];

    private static readonly string[] BrennstoffTexte =
    [
        "Heizöl", "Erdgas E", "Erdgas LL", "Stadtgas", "FlüssigGas", "Steinkohle", "Koks", "Braunkohle", "Stückholz", "Holzhackschnitzel",
        "Holzpellets", "Strommix", "Strommix (Hilfsenergie)", "Strommix (Nachtstrom)", "Strommix (Sondertarif)", "Kraftwärme (Fossil)",
        "Kraftwärme (Regenerativ)", "Heizwerk (Fossil)", "Heizwerk (Regenerativ)", "Sonnenenergie", "Heizungswasser",
    ];

    // German in both languages. What is not bought by measure has none.
    private static readonly string[] BrennstoffEinheiten = ["l", "m³", "m³", "m³", "kg", "kg", "kg", "kg", "rm", "Scbm", "kg"];

    private static readonly string[] TemperaturRegelungTexte =
    [
        "Thermostatventil mit Auslegungsproportionalbereich 2 K", "Thermostatventil mit Auslegungsproportionalbereich 1 K",
        "elektronische Regeleinrichtung", "elektronische Regeleinrichtung mit Optimierungsfunktion",
        "Einzelraumregelung mit Zweipunktregler 2 K Schaltdifferenz", "Einzelraumregelung mit Zweipunktregler 0.5 K Schaltdifferenz",
        "mit Einzelraumregelung", "ohne Einzelraumregelung, mit zentraler Vorregelung",
        "ohne Einzelraumregelung, ohne zentrale Vorregelung", "ESC bis 1994 Handventile, gering, ohne Temp.vorregelung",
        "ESC bis 1994 Handventile, häufig, ohne Temp.vorregelung", "ESC bis 1994 Handventile, gering, mit Temp.vorregelung",
        "ESC bis 1994 Handventile, häufig, mit Temp.vorregelung", "ESC bis 1994 Thermostatventile, ohne Temp.vorregelung",
        "ESC bis 1994 Thermostatventile, mit Temp.vorregelung", "ESC bis 1994 Raumthermostat, ohne Temp.vorregelung",
        "ESC bis 1994 2-Punkt-Einzelraumr., mit Temp.vorregelung", "ESC bis 1994 stetige Einzelraumr., mit Temp.vorregelung",
        "ESC bis 1994 ohne Einzelraumregelung, Außenwandbereich", "ESC bis 1994 ohne Einzelraumregelung, Innenwandbereich",
        "ESC bis 1994 mit Einzelraumregelung, Außenwandbereich", "ESC bis 1994 mit Einzelraumregelung, Innenwandbereich",
    ];

    private static readonly string[] WaermeerzeugerTexte =
    [
        "Standard-Kessel", "NT-Kessel", "NT-Kombi-Kessel", "NT-Kombi-Kessel ohne Kleinspeicher", "Brennwert-Kessel",
        "Brennwert-Kombi-Kessel", "Brennwert-Kombi-Kessel ohne Kleinspeicher", "Biomasse-Wärmeerzeuger", "Sole-Wasser-Wärmepumpe",
        "Wasser-Wasser-Wärmepumpe", "Luft-Wasser-Wärmepumpe", "Nah- oder Fernwärme", "elektrischer Heizstab",
        "1987-1994 Brennwert-Kessel", "1987-1994 NT-Gebläsekessel Brennertausch", "1987-1994 NT-Gebläsekessel",
        "1987-1994 NT-Gas-Spezial-Heizkessel", "1987-1994 Gebläsekessel Brennertausch", "1987-1994 Gebläsekessel",
        "1987-1994 Gas-Spezial-Heizkessel", "1987-1994 Feststoffkessel", "1987-1994 Umlaufwasserheizer",
        "ESC 1987-1994 Vorratswasserheizer", "vor 1987 Brennwertkessel", "vor 1987 NT-Gebläsekessel Brennertausch",
        "vor 1987 NT-Gebläselkessel", "1978.1986 Gebläsekessel Brennertausch", "1978-1986 Gebläsekessel",
        "1978-1986 Gas-Spezial-Heizkessel", "1978-1986 Feststoffkessel", "1978-1986 Umstell-/Wechselbrandkessel",
        "vor 1987 Umlaufwasserheizer", "ESC vor 1987 Vorratswasserheizer", "1979-1994 Sole-Wasser-Wärmepumpe",
        "1979-1994 Wasser-Wasser-Wärmepumpe", "bis 1994 Luft-Wasser-Wärmepumpe", "bis 1994 Abluft-Wasser-Wärmepumpe",
        "bis 1994 Nah-/Fernw. Kompaktstation", "ESC bis 1994 Nah-/Fernw. Einzelrohre gut", "ESC bis 1994 Nah-/Fernw. Einzelrohre mäßig",
        "ESC bis 1994 Elektrokessel", "ESC bis 1994 Elektrozentralheizung", "vor 1978 Gebläsekessel Brennertausch",
        "vor 1978 Gebläselessel", "vor 1978 Gas-Spezial-Heizkessel", "vor 1978 Feststoffkessel", "vor 1978 Umstell-/Wechselbrandkessel",
        "bis 1978 Sole-Wasser-Wärmepumpe", "bis 1978 Wasser-Wasser-Wärmepumpe", "Elektro-Direktheizung", "Elektro-Speicherheizung",
        "Einzelöfen", "Kachelofen", "Kaminofen", "bis 1994 El.-Direktheizung", "bis 1994 El.-Speicher dezentrl.Aufl.",
        "ESC bis 1994 El.-Direkt Konvektor", "ESC bis 1994 El.-Direkt Fußboden", "ESC bis 1994 El.-Fußbodenheizung",
        "ESC bis 1994 El.-Speicher zent.Aufl.o.Restw.", "ESC bis 1994 El.-Speicher zent.Aufl.m.Restw.", "ESC bis 1994 Holz-Einzelofen",
        "1985-1994 Öl-Einzelofen", "1985-1994 Gas-Einzelofen Schornstein", "1985-1994 Gas-Einzelofen Außenwand",
        "bis 1994 Kohle-Einzelofen", "bis 1994 Kachelofen", "bis 1984 Öl-Einzelofen", "bis 1984 Gas-Einzelofen Schornstein",
        "bis 1984 Gas-Einzelofen Außenwand",
    ];

    private static readonly string[] BauteilKuerzel = ["AW", "DA", "IW", "DE", "FB", "IF", "IT", "AF", "AT", "DF"];

    private static readonly string[] BauteilNamen =
    [
        "Außenwand", "Dach", "Innenwand", "Decke", "Fußboden", "Innenfenster", "Innentür", "Außenfenster", "Außentür", "Dachfenster",
    ];

    private static readonly I18n_String[] TervanaPumpenTypTexte =
    [
        new("geregelt", "regulated"),
        new("einstellbar", "adjustable"),
        new("geregelt (einstellbar)", "regulated (adjustable)"),
    ];

    private static readonly I18n_String[] TypologieGebaeudeTypTexte =
    [
        new("Einfamilienhaus freistehend", "One-family house (freestanding)"),
        new("Einfamilien-Reihenhaus", "One-family house (terraced house)"),
        new("Kleines Mehrfamilienhaus", "Small multi-family residence"),
        new("Großes Mehrfamilienhaus", "large multi-family residence"),
        new("sonstige Gebäude", "other buildings"),
    ];

    private static readonly string[] RaumNutzungsArtTexte =
    [
        "Wohnraum", "Schlafraum", "Küche", "Bad / Dusche / Umkleideraum", "WC-Raum", "beheizter Nebenraum", "unbeheizter Nebenraum",
        "unbeheizter Vorratsraum", "Benutzerdefiniert",
    ];

    public static string GetDescription(HouseTypes value) => TextAt(HouseTypesTexte, (int)value);

    public static string GetDescription(HouseUse value) => TextAt(HouseUseTexte, (int)value);

    public static string GetDescription(HouseSituation value) => TextAt(HouseSituationTexte, (int)value);

    public static string GetDescription(Dachtypen value) => TextAt(DachtypenTexte, (int)value);

    public static string GetDescription(Ausrichtung value) => TextAt(AusrichtungTexte, (int)value);

    public static string GetDescription(eWaermeUebergabe value) => TextAt(WaermeUebergabeTexte, (int)value);

    public static string GetDescription(eAuslegung value) => TextAt(AuslegungTexte, (int)value);

    public static string GetDescription(eWaermeerzeugerWarmwasser value) => TextAt(WaermeerzeugerWarmwasserTexte, (int)value);

    public static string GetDescription(eDaemmQualitaet value) => TextAt(DaemmQualitaetTexte, (int)value);

    public static string GetDescription(Radiatortyp value) => TextAt(RadiatortypTexte, (int)value);

    public static string GetDescription(HeizkoerperDistanceToPump value) => TextAt(HeizkoerperDistanceToPumpTexte, (int)value);

    public static string GetDescription(Bauteil_Angrenzart value) => TextAt(BauteilAngrenzartTexte, (int)value);

    public static string GetDescription(Tervana_Nennweite value) => TextAt(TervanaNennweiteTexte, (int)value);

    public static string GetDescription(Energielabel value) => TextAt(EnergielabelTexte, (int)value);

    public static string GetDescription(Waermequelle value) => TextAt(WaermequelleTexte, (int)value);

    public static string GetDescription(Tervana_Typologie value) => TextAt(TervanaTypologieTexte, (int)value);

    public static string GetDescription(Tervana_Fussbodenaufbau value) => TextAt(TervanaFussbodenaufbauTexte, (int)value);

    public static string GetDescription(Tervana_Bodenbelag value) => TextAt(TervanaBodenbelagTexte, (int)value);

    public static string GetDescription(eBrennstoff value) => TextAt(BrennstoffTexte, (int)value);

    /// <summary>The unit in which a fuel is counted; empty for electricity and heat from outside.</summary>
    public static string GetEinheit(eBrennstoff value) => TextAt(BrennstoffEinheiten, (int)value);

    public static string GetDescription(eTemperaturRegelung value) => TextAt(TemperaturRegelungTexte, (int)value);

    public static string GetDescription(eWaermeerzeuger value) => TextAt(WaermeerzeugerTexte, (int)value);

    public static string GetDescription(Tervana_PumpenTyp value) => TextAt(TervanaPumpenTypTexte, (int)value).Current;

    public static string GetDescription(Typologie_GebaeudeTyp value) => NameOf(value).Current;

    public static I18n_String NameOf(Typologie_GebaeudeTyp value) => TextAt(TypologieGebaeudeTypTexte, (int)value);

    /// <summary>Where nothing else says whether the room is heated.</summary>
    public static string GetDescription(RaumNutzungsArt value) => TextAt(RaumNutzungsArtTexte, (int)value);

    public static string GetDescription(ProgrammKontext value) => NameOf(value).Current;

    /// <summary>The name of a capture step, as on its panel; the whole project has none.</summary>
    public static I18n_String NameOf(ProgrammKontext value) => TextAt(ProgrammKontextTexte, (int)value);

    /// <summary>The text of a member whose enumeration is only known at run time.</summary>
    public static string TextOf(Enum value) =>
        typeof(EnumClasses).GetMethod(nameof(GetDescription), [value.GetType()])?.Invoke(null, [value]) as string ?? "";

    public static string GetDescription(Bauteil_Typ value, bool kurz)
    {
        var kuerzel = TextAt(BauteilKuerzel, (int)value);
        return kurz || kuerzel == "" ? kuerzel : $"{kuerzel} - {BauteilNamen[(int)value]}";
    }

    private static string TextAt(string[] texts, int index) => (uint)index < texts.Length ? texts[index] : "";

    private static I18n_String TextAt(I18n_String[] texts, int index) => (uint)index < texts.Length ? texts[index] : new("");
}
