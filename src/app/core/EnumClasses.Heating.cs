/*
 * Fixes the numbers under which the choices about a building's heating are kept, from heat
 * generator and fuel to pipes, radiators, valves and floor coverings. There is no logic here, and
 * the enums do not refer to one another, so a number has to be cast back to the enum it came from.
 * As the numbers are written out, moving a line changes nothing; a new member takes the next free
 * number of its enum. Where there is no None, 0 is a real choice, and an unset field reads as
 * that.
 */
namespace Pelvora.Core;

public static partial class EnumClasses
{
    public enum eWaermeUebergabe
    {
        Zentral = 0,
        Fussboden = 1,
        Dezentral = 2,
    }

    /// <summary>
    /// Two runs: 0 to 8 carry no year, 9 to 21 start with ESC_1994. A test for the older run can
    /// compare with 9 as long as new members without a year are not added behind 21.
    /// </summary>
    public enum eTemperaturRegelung
    {
        Thermostatventil_Auslegungsproportionalbereich_2K = 0,
        Thermostatventil_Auslegungsproportionalbereich_1K = 1,
        elektronische_Regeleinrichtung = 2,
        elektronische_Regeleinrichtung_Optimierungsfunktion = 3,
        Einzelraumregelung_Zweipunktregler_2K_Schaltdifferenz = 4,
        Einzelraumregelung_Zweipunktregler_05K_Schaltdifferenz = 5,
        Einzelraumregelung = 6,
        ohne_Einzelraumregelung_mit_zentraler_Vorregelung = 7,
        ohne_Einzelraumregelung_ohne_zentrale_Vorregelung = 8,
        /// <summary>
        /// 9 to 12 cross two questions: 9, plus 1 for haeufig, plus 2 for mit_Tempvorregelung.
        /// Example: haeufig with Tempvorregelung is 9 + 1 + 2 = 12.
        /// </summary>
        ESC_1994_Handventile_gering_ohne_Tempvorregelung = 9,
        ESC_1994_Handventile_haeufig_ohne_Tempvorregelung = 10,
        ESC_1994_Handventile_gering_mit_Tempvorregelung = 11,
        ESC_1994_Handventile_haeufig_mit_Tempvorregelung = 12,
        ESC_1994_Thermostatventile_ohne_Tempvorregelung = 13,
        ESC_1994_Thermostatventile_mit_Tempvorregelung = 14,
        ESC_1994_Raumthermostat_ohne_Tempvorregelung = 15,
        ESC_1994_2Punkt_Einzelraum_mit_Tempvorregelung = 16,
        ESC_1994_stetige_Einzelraum_mit_Tempvorregelung = 17,
        /// <summary>
        /// 18 to 21 are crossed the same way: 18, plus 1 for Innenwandbereich, plus 2 for
        /// mit_Einzelraum, so 21 has both.
        /// </summary>
        ESC_1994_ohne_Einzelraum_Aussenwandbereich = 18,
        ESC_1994_ohne_Einzelraum_Innenwandbereich = 19,
        ESC_1994_mit_Einzelraum_Aussenwandbereich = 20,
        ESC_1994_mit_Einzelraum_Innenwandbereich = 21,
    }

    /// <summary>Design temperatures of supply and return in °C.</summary>
    public enum eAuslegung
    {
        /// <summary>
        /// The prefix is needed because a C# name cannot begin with a digit: a_90_70 is 90 °C
        /// supply and 70 °C return.
        /// </summary>
        a_90_70 = 0,
        a_70_55 = 1,
        a_55_45 = 2,
        a_35_28 = 3,
    }

    /// <summary>
    /// The numbers run in blocks by period and kind, but the blocks are not in order of age, so
    /// neither a period nor a kind of heating can be told by one comparison. Tests have to name the
    /// members they mean.
    /// </summary>
    public enum eWaermeerzeuger
    {
        Standard_Kessel = 0,
        NT_Kessel = 1,
        NT_Kombi_Kessel = 2,
        NT_Kombi_Kessel_Ohne_Kleinspeicher = 3,
        Brennwert_Kessel = 4,
        Brennwert_Kombi_Kessel = 5,
        Brennwert_Kombi_Kessel_Ohne_Kleinspeicher = 6,
        Biomasse_Waermerzeuger = 7,
        Solewasser_Waermepumpe = 8,
        Wasser_Wasser_Waermepumpe = 9,
        Luft_Wasser_Waermepumpe = 10,
        Nah_oder_Fernwaerme = 11,
        Elektrischer_Heizstab = 12,
        /// <summary>
        /// 13 to 22 all cover 1987 to 1994. The leading e keeps the name from starting with a
        /// digit.
        /// </summary>
        e1987_1994_Brennwert_Kessel = 13,
        e1987_1994_NT_Geblaesekessel_Brennertausch = 14,
        e1987_1994_NT_Geblaesekessel = 15,
        e1987_1994_NT_Gas_Spezial_Heizkessel = 16,
        e1987_1994_Geblaesekessel_Brennertausch = 17,
        e1987_1994_Geblaesekessel = 18,
        e1987_1994_Gas_Spezial_Heizkessel = 19,
        e1987_1994_Feststoffkessel = 20,
        e1987_1994_Umlaufwasserheizer = 21,
        ESC_1987_1994_Vorratswasserheizer = 22,
        vor_1987_Brennwertkessel = 23,
        vor_1987_NT_Geblaesekessel_Brennertausch = 24,
        vor_1987_NT_Geblaesekessel = 25,
        /// <summary>
        /// 26 to 30 interrupt the vor_1987 members, which are 23 to 25 and 31 to 32; a range from
        /// 23 to 32 therefore mixes both periods.
        /// </summary>
        e1978_1986_Geblaesekessel_Brennertausch = 26,
        e1978_1986_Geblaesekessel = 27,
        e1978_1986_Gas_Spezial_Heizkessel = 28,
        e1978_1986_Feststoffkessel = 29,
        e1978_1986_Umstell_Wechselbrandkessel = 30,
        vor_1987_Umlaufwasserheizer = 31,
        ESC_vor_1987_Vorratswasserheizer = 32,
        e1979_1994_Sole_Wasser_Waermepumpe = 33,
        e1979_1994_Wasser_Wasser_Waermepumpe = 34,
        bis_1994_Luft_Wasser_Waermepumpe = 35,
        bis_1994_Abluft_Wasser_Waermepumpe = 36,
        bis_1994_Nah_Fern_Kompaktstation = 37,
        ESC_bis_1994_Nah_Fern_Einelrohre_gut = 38,
        ESC_bis_1994_Nah_Fern_Einzelrohre_maessig = 39,
        ESC_bis_1994_Elektrokessel = 40,
        ESC_bis_1994_Elektrozentralheizung = 41,
        vor_1978_Geblaesekessel_Brennertausch = 42,
        vor_1978_Geblaesekessel = 43,
        vor_1978_Gas_Spezial_Heizkessel = 44,
        vor_1978_Feststoffkessel = 45,
        vor_1978_Umstell_Wechselbrrandkessel = 46,
        bis_1978_Sole_Wasser_Waermepumpe = 47,
        bis_1978_Wasser_Wasser_Waermepumpe = 48,
        /// <summary>
        /// 49 to 53 carry no year, like 0 to 12, so the members without a period lie in two
        /// separate ranges.
        /// </summary>
        Elektro_Direktheizung = 49,
        Elektro_Speicherheizung = 50,
        Einzeloefen = 51,
        Kacheloefen = 52,
        Kaminofen = 53,
        bis_1994_el_Direktheizung = 54,
        bis_1994_el_Speicher_dezentr_Aufl = 55,
        ESC_bis_1994_el_Direkt_Konvektor = 56,
        ESC_bis_1994_el_Direkt_Fussboden = 57,
        ESC_bis_1994_el_Fussbodenheizung = 58,
        ESC_bis_1994_el_Speicher_zentr_Aufl_o_Restw = 59,
        ESC_bis_1994_el_Speicher_zentr_Aufl_m_Restw = 60,
        ESC_bis_1994_Holz_Einzelofen = 61,
        e1985_1994_Oel_Einzelofen = 62,
        e1985_1994_Gas_Einzelofen_Schornstein = 63,
        e1985_1994_Gas_Einzelofen_Aussenwand = 64,
        bis_1994_Kohle_Einzelofen = 65,
        bis_1994_Kachelofen = 66,
        bis_1984_Oel_Einzelofen = 67,
        bis_1984_Gas_Einzelofen_Schornstein = 68,
        bis_1984_Gas_Einzelofen_Aussenwand = 69,
    }

    public enum eWaermeerzeugerWarmwasser
    {
        Zentral_UberHeizung = 0,
        Zentral_DirektBeheizterSpeicher = 1,
        Wohnungszentral = 2,
        Dezentral = 3,
    }

    /// <summary>
    /// Besides fuels this lists electricity by tariff, heat from networks, sun and heating water,
    /// so a value need not be something that is burnt.
    /// </summary>
    public enum eBrennstoff
    {
        Heizoel = 0,
        Erdgas_E = 1,
        Erdgas_LL = 2,
        Stadtgas = 3,
        FluessigGas = 4,
        Steinkohle = 5,
        Koks = 6,
        Braunkohle = 7,
        StueckHolz = 8,
        HolzHackschnitzel = 9,
        HolzPellets = 10,
        StromMix = 11,
        StromMix_Hilfsenergie = 12,
        StromMix_Nachtstrom = 13,
        StromMix_Sondertarif = 14,
        KraftWaerme_Fossil = 15,
        KraftWaerme_Regenerativ = 16,
        Heizwerk_Fossil = 17,
        Heizwerk_Regenerativ = 18,
        Sonnen_Energie = 19,
        Heizungswasser = 20,
    }

    /// <summary>Insulation of the heating pipes.</summary>
    public enum eDaemmQualitaet
    {
        /// <summary>
        /// The order is no ranking from end to end: 0 to 3 fall from double to moderate insulation,
        /// 4 to 8 are uninsulated, and 9 to 11 grow again, from a third of the pipe diameter to all
        /// of it.
        /// </summary>
        doppelte_EnEV = 0,
        nach_EnEV = 1,
        halbe_EnEV = 2,
        maessig_Altbau = 3,
        /// <summary>
        /// In 4 to 7 the upper bound of one range is the lower bound of the next; at 18, 35 or 64
        /// the names leave open which one applies.
        /// </summary>
        ungedaemmt_0_18 = 4,
        ungedaemmt_18_35 = 5,
        ungedaemmt_35_64 = 6,
        ungedaemmt_64_108 = 7,
        ungedaemmt = 8,
        Rohrdurchmesser_1_3 = 9,
        Rohrdurchmesser_2_3 = 10,
        Rohrdurchmesser = 11,
    }

    /// <summary>
    /// Much coarser than eWaermeerzeuger and numbered differently: 1 is district heat here but
    /// NT_Kessel there, where district heat is 11.
    /// </summary>
    public enum Waermequelle
    {
        Heizkessel = 0,
        Nah_Fernwaerme = 1,
    }

    public enum Gebaeude_Anlagentyp
    {
        ein_Heizkreis = 0,
        druckloser_Verteiler_mehrere_Straenge = 1,
        Differenzdruckregler_pro_Strang = 2,
    }

    public enum Radiatortyp
    {
        Guss = 0,
        Platte = 1,
        Stahl = 2,
        Roehrenradiator = 3,
        Sonderbauform = 4,
        Fussbodenheizung = 5,
    }

    public enum HeizkoerperDistanceToPump
    {
        nah = 0,
        mittel = 1,
        weit = 2,
    }

    /// <summary>Temperatures of supply, return and room in °C at which a radiator is rated.</summary>
    public enum HeizkoerperNormtemperatur
    {
        /// <summary>
        /// 1 and 2 match the supply and return of eAuslegung, but 0 is 75/65 here and 90/70 there,
        /// so a cast between the two goes wrong at 0.
        /// </summary>
        _75_65_20 = 0,
        _70_55_20 = 1,
        _55_45_20 = 2,
    }

    public enum VentilGroesse
    {
        DN_10_3_8 = 0,
        DN_15_1_2 = 1,
        DN_20_3_4 = 2,
        /// <summary>
        /// The one member without a nominal size; code that derives a diameter from the value has
        /// to treat it separately.
        /// </summary>
        Ventileinsatz = 3,
    }

    public enum VentilBauform
    {
        keine_Angaben = 0,
        Eck = 1,
        Durchgang = 2,
        Axial = 3,
        Winkeleck_links = 4,
        Winkeleck_rechts = 5,
    }

    public enum Tervana_MischerTyp
    {
        None = 0,
        Drei_Wege = 1,
        Vier_Wege = 2,
        Benutzerdefiniert = 3,
    }

    /// <summary>Special fitting of a circuit; WMZ is a heat meter.</summary>
    public enum Tervana_SondereinbauTyp
    {
        ohne_WMZ = 0,
        mit_WMZ = 1,
        ausserhalb_Hauptstrang = 2,
    }

    /// <summary>
    /// These are no bit flags: geregelt | einstellbar is 0 | 1 = 1, which is einstellbar alone.
    /// Both together is the separate value 2.
    /// </summary>
    public enum Tervana_PumpenTyp
    {
        geregelt = 0,
        einstellbar = 1,
        geregelt_einstellbar = 2,
    }

    /// <summary>
    /// The number is a position, not the width: DN25 is 3. The sizes ascend, so comparing two
    /// values compares their widths, with None below them all.
    /// </summary>
    public enum Tervana_Nennweite
    {
        None = 0,
        DN15 = 1,
        DN20 = 2,
        DN25 = 3,
        DN30 = 4,
        DN32 = 5,
        DN33 = 6,
        DN35 = 7,
        DN36 = 8,
        DN40 = 9,
        DN45 = 10,
        DN50 = 11,
        DN65 = 12,
        DN80 = 13,
        DN100 = 14,
    }

    /// <summary>
    /// Best class first: the smaller number is the better label, so A (3) &lt; B (4). An unset
    /// field reads as A_PPP, the best one.
    /// </summary>
    public enum Energielabel
    {
        A_PPP = 0,
        A_PP = 1,
        A_P = 2,
        A = 3,
        B = 4,
        C = 5,
        D = 6,
        E = 7,
        F = 8,
        G = 9,
    }

    public enum Tervana_Fussbodenaufbau
    {
        nass = 0,
        trocken = 1,
    }

    public enum Tervana_Bodenbelag
    {
        Fliesen = 0,
        Laminat = 1,
        PVC = 2,
        /// <summary>
        /// Carpet is split by thickness, so a test for carpet has to cover 3 to 5.
        /// </summary>
        Teppich_5mm = 3,
        Teppich_8mm = 4,
        Teppich_12mm = 5,
        Linoleum = 6,
        Stabparkett = 7,
        Mosaikparkett = 8,
        Fertigparkett = 9,
        Marmor = 10,
        Kork = 11,
    }

    public enum TechnicTypes
    {
        HeatingBoiler = 0,
        WarmwaterSave = 1,
        GasCounter = 2,
        HeatPump = 3,
    }
}
