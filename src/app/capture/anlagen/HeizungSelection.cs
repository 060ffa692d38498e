/*
 * Answers which choices of a heating installation go together, from fixed tables built once when
 * the class is first used. Fuel groups come first and are shared by two tables, one of central
 * generators with their kind and age, one of generators for single rooms. A fuel lookup tries the
 * central table, then the other, and ends with an empty list. Temperature controls are cut by
 * position out of their enum. Static fields are initialized from top to bottom, so a group has to
 * stand above whatever is composed from it.
 */
using static Pelvora.Core.EnumClasses;
using static Pelvora.Core.EnumClasses.eBrennstoff;
using static Pelvora.Core.EnumClasses.eWaermeerzeuger;

namespace Pelvora.Capture;

/// <summary>What fits together in an installation: generators and their fuels, heat transfers and their controls.</summary>
public static class HeizungSelection
{
    private static readonly eBrennstoff[] s_oel = [Heizoel];
    private static readonly eBrennstoff[] s_gas = [Erdgas_E, Erdgas_LL, Stadtgas, FluessigGas];
    /// <summary>
    /// Spreading copies the elements: one oil and four gases make five fuels, in that order.
    /// </summary>
    private static readonly eBrennstoff[] s_oelUndGas = [.. s_oel, .. s_gas];
    private static readonly eBrennstoff[] s_kohle = [Steinkohle, Koks, Braunkohle];
    private static readonly eBrennstoff[] s_holz = [StueckHolz, HolzHackschnitzel, HolzPellets];
    private static readonly eBrennstoff[] s_fest = [.. s_kohle, .. s_holz];
    /// <summary>
    /// Eleven fuels: the five of oil and gas, then three coals and three woods.
    /// </summary>
    private static readonly eBrennstoff[] s_oelGasUndFest = [.. s_oelUndGas, .. s_fest];
    /// <summary>
    /// Wood without HolzHackschnitzel, so s_holz cannot stand in for it.
    /// </summary>
    private static readonly eBrennstoff[] s_biomasse = [StueckHolz, HolzPellets];
    /// <summary>
    /// Ten fuels, 5 + 3 + 2. It takes its wood from s_biomasse, not from s_fest, which leaves
    /// HolzHackschnitzel out for stoves.
    /// </summary>
    private static readonly eBrennstoff[] s_ofen = [.. s_oelUndGas, .. s_kohle, .. s_biomasse];
    private static readonly eBrennstoff[] s_waermepumpe = [StromMix, StromMix_Sondertarif];
    /// <summary>
    /// The two tariffs of the heat pumps and StromMix_Nachtstrom besides.
    /// </summary>
    private static readonly eBrennstoff[] s_elektro = [StromMix, StromMix_Sondertarif, StromMix_Nachtstrom];
    private static readonly eBrennstoff[] s_fernwaerme = [KraftWaerme_Fossil, KraftWaerme_Regenerativ, Heizwerk_Fossil, Heizwerk_Regenerativ];

    /// <summary>
    /// One row for each generator. The lookup by generator stops at the first match, so a second
    /// row for the same one would never be found by it, yet would appear in the list by kind and
    /// age. That list keeps the order of the rows. Fuels are set row by row and do not follow from
    /// the kind: Niedertemperatur has rows with oil and gas and others with gas only.
    /// </summary>
    private static readonly WaermeErzeuger[] s_zentral =
    [
        new(Standard_Kessel, Typ.Standard, Alter.EnEV, s_oelGasUndFest),
        new(NT_Kessel, Typ.Niedertemperatur, Alter.EnEV, s_oelUndGas),
        new(NT_Kombi_Kessel, Typ.Niedertemperatur, Alter.EnEV, s_oelUndGas),
        new(NT_Kombi_Kessel_Ohne_Kleinspeicher, Typ.Niedertemperatur, Alter.EnEV, s_oelUndGas),
        new(Brennwert_Kessel, Typ.Brennwert, Alter.EnEV, s_oelUndGas),
        new(Brennwert_Kombi_Kessel, Typ.Brennwert, Alter.EnEV, s_oelUndGas),
        new(Brennwert_Kombi_Kessel_Ohne_Kleinspeicher, Typ.Brennwert, Alter.EnEV, s_oelUndGas),
        new(Biomasse_Waermerzeuger, Typ.Biomasse, Alter.EnEV, s_biomasse),
        new(Solewasser_Waermepumpe, Typ.Waermepumpe, Alter.EnEV, s_waermepumpe),
        new(Wasser_Wasser_Waermepumpe, Typ.Waermepumpe, Alter.EnEV, s_waermepumpe),
        new(Luft_Wasser_Waermepumpe, Typ.Waermepumpe, Alter.EnEV, s_waermepumpe),
        new(Nah_oder_Fernwaerme, Typ.Fernwaerme, Alter.EnEV, s_fernwaerme),
        new(Elektrischer_Heizstab, Typ.Elektro, Alter.EnEV, s_elektro),
        new(e1987_1994_Brennwert_Kessel, Typ.Brennwert, Alter.alt, s_oelUndGas),
        new(e1987_1994_NT_Geblaesekessel_Brennertausch, Typ.Niedertemperatur, Alter.alt, s_oelUndGas),
        new(e1987_1994_NT_Geblaesekessel, Typ.Niedertemperatur, Alter.alt, s_oelUndGas),
        new(e1987_1994_NT_Gas_Spezial_Heizkessel, Typ.Niedertemperatur, Alter.alt, s_gas),
        new(e1987_1994_Geblaesekessel_Brennertausch, Typ.Standard, Alter.alt, s_oelGasUndFest),
        new(e1987_1994_Geblaesekessel, Typ.Standard, Alter.alt, s_oelGasUndFest),
        new(e1987_1994_Gas_Spezial_Heizkessel, Typ.Standard, Alter.alt, s_gas),
        new(e1987_1994_Feststoffkessel, Typ.Standard, Alter.alt, s_fest),
        new(e1987_1994_Umlaufwasserheizer, Typ.Niedertemperatur, Alter.alt, s_gas),
        new(ESC_1987_1994_Vorratswasserheizer, Typ.Niedertemperatur, Alter.alt, s_gas),
        new(vor_1987_Brennwertkessel, Typ.Brennwert, Alter.ganz_alt, s_oelUndGas),
        new(vor_1987_NT_Geblaesekessel_Brennertausch, Typ.Niedertemperatur, Alter.ganz_alt, s_oelUndGas),
        new(vor_1987_NT_Geblaesekessel, Typ.Niedertemperatur, Alter.ganz_alt, s_oelUndGas),
        new(e1978_1986_Geblaesekessel_Brennertausch, Typ.Standard, Alter.ganz_alt, s_oelGasUndFest),
        new(e1978_1986_Geblaesekessel, Typ.Standard, Alter.ganz_alt, s_oelGasUndFest),
        new(e1978_1986_Gas_Spezial_Heizkessel, Typ.Standard, Alter.ganz_alt, s_gas),
        new(e1978_1986_Feststoffkessel, Typ.Standard, Alter.ganz_alt, s_oelGasUndFest),
        new(e1978_1986_Umstell_Wechselbrandkessel, Typ.Standard, Alter.ganz_alt, s_oelGasUndFest),
        new(vor_1987_Umlaufwasserheizer, Typ.Niedertemperatur, Alter.ganz_alt, s_gas),
        new(ESC_vor_1987_Vorratswasserheizer, Typ.Niedertemperatur, Alter.ganz_alt, s_gas),
        new(e1979_1994_Sole_Wasser_Waermepumpe, Typ.Waermepumpe, Alter.ganz_alt, s_waermepumpe),
        new(e1979_1994_Wasser_Wasser_Waermepumpe, Typ.Waermepumpe, Alter.ganz_alt, s_waermepumpe),
        new(bis_1994_Luft_Wasser_Waermepumpe, Typ.Waermepumpe, Alter.ganz_alt, s_waermepumpe),
        new(bis_1994_Abluft_Wasser_Waermepumpe, Typ.Waermepumpe, Alter.ganz_alt, s_waermepumpe),
        new(bis_1994_Nah_Fern_Kompaktstation, Typ.Fernwaerme, Alter.ganz_alt, s_fernwaerme),
        new(ESC_bis_1994_Nah_Fern_Einelrohre_gut, Typ.Fernwaerme, Alter.ganz_alt, s_fernwaerme),
        new(ESC_bis_1994_Nah_Fern_Einzelrohre_maessig, Typ.Fernwaerme, Alter.ganz_alt, s_fernwaerme),
        new(ESC_bis_1994_Elektrokessel, Typ.Elektro, Alter.ganz_alt, s_elektro),
        new(ESC_bis_1994_Elektrozentralheizung, Typ.Elektro, Alter.ganz_alt, s_elektro),
        new(vor_1978_Geblaesekessel_Brennertausch, Typ.Standard, Alter.Museum, s_oelGasUndFest),
        new(vor_1978_Geblaesekessel, Typ.Standard, Alter.Museum, s_oelGasUndFest),
        new(vor_1978_Gas_Spezial_Heizkessel, Typ.Standard, Alter.Museum, s_gas),
        new(vor_1978_Feststoffkessel, Typ.Standard, Alter.Museum, s_fest),
        new(vor_1978_Umstell_Wechselbrrandkessel, Typ.Standard, Alter.Museum, s_oelGasUndFest),
        new(bis_1978_Sole_Wasser_Waermepumpe, Typ.Waermepumpe, Alter.Museum, s_waermepumpe),
        new(bis_1978_Wasser_Wasser_Waermepumpe, Typ.Waermepumpe, Alter.Museum, s_waermepumpe),
    ];

    /// <summary>
    /// The keys are also what Dezentral returns, so a new entry appears there at once. No key has a
    /// row in s_zentral; if one had, GetBrennstoffe would take the fuels of the central row. An
    /// entry repeated here would silently replace the earlier one, because the indexer assigns.
    /// </summary>
    private static readonly Dictionary<eWaermeerzeuger, eBrennstoff[]> s_dezentral = new()
    {
        [Elektro_Direktheizung] = s_elektro,
        [Elektro_Speicherheizung] = s_elektro,
        [Einzeloefen] = s_ofen,
        [Kacheloefen] = s_ofen,
        [Kaminofen] = s_ofen,
        [bis_1994_el_Direktheizung] = s_elektro,
        [bis_1994_el_Speicher_dezentr_Aufl] = s_elektro,
        [ESC_bis_1994_el_Direkt_Konvektor] = s_elektro,
        [ESC_bis_1994_el_Direkt_Fussboden] = s_elektro,
        [ESC_bis_1994_el_Fussbodenheizung] = s_elektro,
        [ESC_bis_1994_el_Speicher_zentr_Aufl_o_Restw] = s_elektro,
        [ESC_bis_1994_el_Speicher_zentr_Aufl_m_Restw] = s_elektro,
        [ESC_bis_1994_Holz_Einzelofen] = s_holz,
        [e1985_1994_Oel_Einzelofen] = s_oel,
        [e1985_1994_Gas_Einzelofen_Schornstein] = s_gas,
        [e1985_1994_Gas_Einzelofen_Aussenwand] = s_gas,
        [bis_1994_Kohle_Einzelofen] = s_kohle,
        [bis_1994_Kachelofen] = s_ofen,
        [bis_1984_Oel_Einzelofen] = s_oel,
        [bis_1984_Gas_Einzelofen_Schornstein] = s_gas,
        [bis_1984_Gas_Einzelofen_Aussenwand] = s_gas,
    };

    /// <summary>
    /// Enum.GetValues sorts by numeric value, not by declaration. The slices below count positions
    /// in this array, so a value inserted or renumbered in the enum shifts what they contain.
    /// </summary>
    private static readonly eTemperaturRegelung[] s_regelungen = Enum.GetValues<eTemperaturRegelung>();
    /// <summary>
    /// The end of a range is exclusive: positions 0 to 3 and 9 to 17, thirteen controls. With fewer
    /// than 18 values in the enum the slice would throw, and the whole class would fail to
    /// initialize.
    /// </summary>
    private static readonly eTemperaturRegelung[] s_heizkoerper = [.. s_regelungen[..4], .. s_regelungen[9..18]];
    /// <summary>
    /// Positions 2 to 5, then everything from 18 on, so values added at the end of the enum land
    /// here. Positions 2 and 3 belong to both lists, 6 to 8 to neither.
    /// </summary>
    private static readonly eTemperaturRegelung[] s_fussboden = [.. s_regelungen[2..6], .. s_regelungen[18..]];

    /// <summary>
    /// Together with Alter it selects rows of s_zentral; decentral generators have no kind.
    /// </summary>
    public enum Typ
    {
        Brennwert = 0,
        Niedertemperatur = 1,
        /// <summary>
        /// The one kind with rows in all four ages.
        /// </summary>
        Standard = 2,
        Waermepumpe = 3,
        Fernwaerme = 4,
        /// <summary>
        /// Has a single row, under EnEV; with any other age the result is empty.
        /// </summary>
        Biomasse = 5,
        Elektro = 6,
    }

    /// <summary>
    /// The age class is assigned by hand in each row and not computed from the years in a
    /// generator's name.
    /// </summary>
    public enum Alter
    {
        EnEV = 0,
        alt = 1,
        /// <summary>
        /// Holds more than the generators from before 1987: the heat pumps, district heating and
        /// electric generators named up to 1994 are here too, so alt has none of these kinds.
        /// </summary>
        ganz_alt = 2,
        /// <summary>
        /// Only Standard and Waermepumpe have rows this old.
        /// </summary>
        Museum = 3,
    }

    /// <summary>The generators of single rooms.</summary>
    public static IReadOnlyCollection<eWaermeerzeuger> Dezentral => s_dezentral.Keys;

    /// <summary>The central generators of a kind and age; for some pairs there is none.</summary>
    public static IEnumerable<WaermeErzeuger> GetWaermeerzeuger(Typ typ, Alter alter) =>
        s_zentral.Where(erzeuger => erzeuger.Typ == typ && erzeuger.Alter == alter);

    /// <summary>None for a decentral one.</summary>
    public static WaermeErzeuger? GetWaermeerzeugerByErzeuger(eWaermeerzeuger erzeuger) =>
        Array.Find(s_zentral, row => row.Erzeuger == erzeuger);

    /// <summary>
    /// Kaminofen, for example, has no central row, so the null leads on to s_dezentral and the ten
    /// fuels of s_ofen. A generator in neither table gives an empty list, not null. The result is
    /// the shared array itself, not a copy.
    /// </summary>
    public static IReadOnlyList<eBrennstoff> GetBrennstoffe(eWaermeerzeuger erzeuger) =>
        GetWaermeerzeugerByErzeuger(erzeuger)?.Brennstoffe ?? s_dezentral.GetValueOrDefault(erzeuger, []);

    /// <summary>
    /// Every transfer other than Fussboden gets the radiator list, including any value added to the
    /// enum later.
    /// </summary>
    public static IReadOnlyList<eTemperaturRegelung> GetTemperaturRegelungen(eWaermeUebergabe uebergabe) =>
        uebergabe == eWaermeUebergabe.Fussboden ? s_fussboden : s_heizkoerper;

    /// <summary>A tank with a circulation.</summary>
    public static bool HasTank(eWaermeerzeugerWarmwasser erzeugung) =>
        erzeugung is eWaermeerzeugerWarmwasser.Zentral_UberHeizung or eWaermeerzeugerWarmwasser.Zentral_DirektBeheizterSpeicher;

    /// <summary>
    /// Narrower than HasTank: Zentral_DirektBeheizterSpeicher has a tank but gives false here.
    /// </summary>
    public static bool HasSolar(eWaermeerzeugerWarmwasser erzeugung) => erzeugung == eWaermeerzeugerWarmwasser.Zentral_UberHeizung;

    /// <summary>A central heat generator.</summary>
    public sealed record WaermeErzeuger(eWaermeerzeuger Erzeuger, Typ Typ, Alter Alter, IReadOnlyList<eBrennstoff> Brennstoffe);
}
