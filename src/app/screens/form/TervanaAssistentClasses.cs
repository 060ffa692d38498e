/*
 * Holds a captured building as a tree of mutable objects: TempGebaeude owns circuits and rooms, a
 * circuit owns its fittings and manifolds, a room its components, radiators and floor heatings.
 * The two branches are not linked, as no heating here names its circuit. The setters check nothing
 * and adjust no neighbouring value, so whoever fills the objects keeps them consistent. The Info
 * texts are put together anew at each read and so follow the current values.
 */
using Pelvora.Catalogues;
using Pelvora.Core;
using static Pelvora.Core.EnumClasses;

// What a capture by forms holds, as plain values: nothing here is stored or shown.
namespace TervanaAssistentClasses;

public sealed class TempGebaeude
{
    /// <summary>
    /// A struct or reference without an initialiser: it holds its default until someone assigns it,
    /// while the enums below start with a usable choice.
    /// </summary>
    public TervanaDaten.Typologie_Data TypologieDaten { get; set; }
    public Tervana_Typologie Typologie { get; set; } = Tervana_Typologie.Deutschland;
    public Typologie_GebaeudeTyp Typ { get; set; } = Typologie_GebaeudeTyp.Einfamilienhaus_Freistehend;
    public string Baualter { get; set; } = "EFH_I";
    /// <summary>
    /// Taken from the clock when the object is created, so a new building starts in the current
    /// year.
    /// </summary>
    public int Baujahr { get; set; } = DateTime.Today.Year;
    public Gebaeude_Anlagentyp Anlagentyp { get; set; } = Gebaeude_Anlagentyp.ein_Heizkreis;
    public Waermequelle Erzeuger { get; set; } = Waermequelle.Heizkessel;
    public int Max_Kesseltemperatur { get; set; } = 85;
    public int Vorlauftemperatur { get; set; } = 85;
    /// <summary>
    /// Has no preset: it reads 0 until set, whereas Vorlauftemperatur starts at 85.
    /// </summary>
    public int Ruecklauftemperatur { get; set; }
    public List<TempHeizkreis> Heizkreise { get; set; } = [];
    public List<TempRaum> Raeume { get; set; } = [];
}

public sealed class TempHeizkreis
{
    public string? Bezeichnung { get; set; }
    public int Laengster_Strang { get; set; }
    /// <summary>
    /// A flag beside the number in Vorlauftemperatur. Setting one leaves the other alone, so a
    /// temperature can be present while this is false; read the flag first. The same holds for
    /// Diffdruck_Vorhanden with its two limits and for Ueberstrom_Vorhanden with its trigger point.
    /// </summary>
    public bool Vorlauftemperatur_Gewuenscht { get; set; }
    public int Vorlauftemperatur { get; set; }
    public bool Pumpe_Vorhanden { get; set; }
    public bool Pumpe_Austauschbar { get; set; }
    public bool Diffdruck_Vorhanden { get; set; }
    public int Diffdruck_Von { get; set; }
    public int Diffdruck_Bis { get; set; }
    public bool Ueberstrom_Vorhanden { get; set; }
    public int Ueberstrom_Ansprechpunkt { get; set; }
    public List<TempSondereinbau> Sondereinbauten { get; set; } = [];
    public List<TempVerteiler> Verteiler { get; set; } = [];
}

public sealed class TempSondereinbau
{
    public string Bezeichnung { get; set; } = "";
    public string Info1 { get; set; } = "";
    public string Info2 { get; set; } = "";
    public string Info3 { get; set; } = "";
    public string Info4 { get; set; } = "";

    /// <summary>
    /// Empty parts are dropped before joining, so no stray commas appear: "A", "", "B", "" gives
    /// "A, B", and four empty parts give an empty text.
    /// </summary>
    public string Info => string.Join(", ", new[] { Info1, Info2, Info3, Info4 }.Where(info => !string.IsNullOrEmpty(info)));
}

public sealed class TempVerteiler
{
    public string Bezeichnung { get; set; } = "";
    public int Anschlusszahl { get; set; }

    /// <summary>In m.</summary>
    public int Zuleitung { get; set; }
    public int Innendurchmesser { get; set; }

    /// <summary>
    /// With 6 connections, a 12 m supply pipe and a diameter of 20 it reads "Anschl.: 6 |
    /// Zuleitung: 12 m | Innendurchmesser: 20".
    /// </summary>
    public string Info => $"Anschl.: {Anschlusszahl} | Zuleitung: {Zuleitung} m | Innendurchmesser: {Innendurchmesser}";
}

public sealed class TempRaum
{
    public string? Bezeichnung { get; set; }
    public RaumNutzungsArt Nutzungsart { get; set; } = RaumNutzungsArt.Wohnraum;
    public int Temperatur { get; set; } = 20;
    public double Hoehe { get; set; } = 2.6;
    public double Grundflaeche { get; set; }
    public List<TempBauteil> Bauteile { get; set; } = [];
    public List<TempHeizung> Heizungen { get; set; } = [];
    public List<TempFussbodenheizung> Fussbodenheizungen { get; set; } = [];
}

public sealed class TempBauteil
{
    /// <summary>
    /// Indexed by the numeric value of Flaechentyp, so both lists must keep the same order and
    /// length. A text inserted here alone would shift the names of the types after it.
    /// </summary>
    private static readonly string[] s_bezeichnungen =
    [
        "AW - Außenwand", "DA - Dach", "IW - Innenwand", "DE - Decke", "FB - Fußboden",
        "IF - Innenfenster", "IT - Innentür", "AF - Außenfenster", "AT - Außentür", "DF - Dachfenster",
    ];

    /// <summary>
    /// The implicit values 0 to 9 are positions in s_bezeichnungen; add or move a member only
    /// together with its text there.
    /// </summary>
    public enum Flaechentyp
    {
        Aussenwand,
        Dach,
        Innenwand,
        Decke,
        Fussboden,
        Innenfenster,
        Innentuer,
        Aussenfenster,
        Aussentuer,
        Dachfenster,
    }

    /// <summary>
    /// Matches the preset of Typ only at the start. A later change of Typ does not rename the
    /// component; the caller has to assign GetBezeichnung of the new type.
    /// </summary>
    public string Bezeichnung { get; set; } = GetBezeichnung(Flaechentyp.Aussenwand);
    public Flaechentyp Typ { get; set; } = Flaechentyp.Aussenwand;
    public Bauteil_Angrenzart Angrenzart { get; set; } = Bauteil_Angrenzart.Aussenluft;
    public double Breite { get; set; }
    public double Hoehe { get; set; }
    public double UWert { get; set; } = 0.35f;

    /// <summary>
    /// An Angrenzart that is no declared member is left out instead of being described, and the
    /// text then begins with the separator before the width.
    /// </summary>
    public string Info => (Enum.IsDefined(Angrenzart) ? "Angrenzart: " + GetDescription(Angrenzart) : "") +
        $" | Breite: {Breite.DoubleToString("0.##")} m | Höhe: {Hoehe.DoubleToString("0.##")} m | U-Wert: {UWert.DoubleToString("0.##")} W/m²K";

    /// <summary>
    /// Gives an empty text instead of an exception for a value outside the list: Innenwand is 2 and
    /// yields "IW - Innenwand", while a cast 10 or -1 yields "".
    /// </summary>
    public static string GetBezeichnung(Flaechentyp pTyp) => s_bezeichnungen.ElementAtOrDefault((int)pTyp) ?? "";
}

public sealed class TempHeizung
{
    public TervanaDaten.Heizung_Data HeizungDaten { get; set; }
    public string? Bezeichnung { get; set; }
    public Radiatortyp Bauart { get; set; } = Radiatortyp.Guss;

    /// <summary>The size is given, not the output.</summary>
    public bool EingabeBaugroesse { get; set; } = true;
    public int Baugroesse_Hoehe { get; set; } = 400;
    public int Baugroesse_Tiefe { get; set; } = 250;
    public int Baugroesse_Laenge { get; set; } = 280;
    public int Baugroesse_Gliederzahl { get; set; } = 1;
    public int Baugroesse_HKTyp { get; set; } = 10;
    public double Baugroesse_Exponent { get; set; } = 1.3;
    public HeizkoerperNormtemperatur Baugroesse_Normtemperatur { get; set; } = HeizkoerperNormtemperatur._75_65_20;
    /// <summary>
    /// Enters Info only when EingabeBaugroesse is false; it is not recalculated from the size
    /// fields.
    /// </summary>
    public double Leistung { get; set; } = 75;
    public HeizkoerperDistanceToPump Entfernung_Pumpe { get; set; } = HeizkoerperDistanceToPump.mittel;
    public bool Ventil_Voreinstellbar { get; set; }
    public VentilGroesse Ventil_Anschluss { get; set; } = VentilGroesse.DN_10_3_8;
    public string Ventil_Hersteller { get; set; } = "Anderer Hersteller";
    public string Ventil_Typ { get; set; } = "Automatisch";
    public VentilBauform Ventil_Bauform { get; set; } = VentilBauform.Durchgang;

    /// <summary>
    /// The flag picks size or output. The presets give "Guss | 400/250/1 | Entfernung: mittel",
    /// that is height, depth and number of sections; with the flag off the middle part is
    /// "Normleistung: 75 W". Type and distance appear as enum member names, not through
    /// GetDescription.
    /// </summary>
    public string Info => $"{Bauart} | " +
        (EingabeBaugroesse ? $"{Baugroesse_Hoehe}/{Baugroesse_Tiefe}/{Baugroesse_Gliederzahl} | " : $"Normleistung: {Leistung} W | ") +
        $"Entfernung: {Entfernung_Pumpe}" + (Ventil_Voreinstellbar ? " | Voreinstellbares Thermostatventil" : "");
}

public sealed class TempFussbodenheizung
{
    public string? Bezeichnung { get; set; }
    public Tervana_Fussbodenaufbau Fussbodenaufbau { get; set; } = Tervana_Fussbodenaufbau.nass;

    /// <summary>In mm.</summary>
    public int Estrichueberdeckung { get; set; } = 45;
    public Tervana_Bodenbelag Bodenbelag { get; set; } = Tervana_Bodenbelag.Laminat;

    /// <summary>In cm.</summary>
    public double Verlegeabstand { get; set; } = 5;
    public double Flaeche { get; set; }
    public bool Ventil_Voreinstellbar { get; set; }
    public VentilGroesse Ventil_Anschluss { get; set; } = VentilGroesse.DN_15_1_2;
    public string Ventil_Hersteller { get; set; } = "Anderer Hersteller";
    public string Ventil_Typ { get; set; } = "Automatisch";
    public VentilBauform Ventil_Bauform { get; set; } = VentilBauform.Durchgang;

    /// <summary>
    /// Spacing and area are formatted in the current culture without rounding, so 7.5 reads "7,5"
    /// under a German one. The valve note is added only for a presettable valve.
    /// </summary>
    public string Info => $"{GetDescription(Fussbodenaufbau)} | Estrich: {Estrichueberdeckung} mm | Belag: {GetDescription(Bodenbelag)} | " +
        $"Abstand: {Verlegeabstand} cm | Fläche: {Flaeche} m²" + (Ventil_Voreinstellbar ? " | Voreinstellbares Thermostatventil" : "");
}
