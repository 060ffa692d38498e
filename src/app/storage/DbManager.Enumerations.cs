/*
 * Turns text cells of the database into enumeration values. The public readers fix the type and
 * pass their text to the generic Decode, which adds a fallback and hands both to the untyped
 * Decode, where the text is checked. That check is strict, so text it does not accept ends in the
 * fallback and not in an exception. GetDbWandAusrichtungValue alone tidies its text first, and
 * GetDBHeizkoerperNormtemperatur alone names a fallback of its own. No state is kept between
 * calls.
 */
using System.Globalization;
using Pelvora.Core;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Storage;

// Reads enumerations back: every declared value as it was written, by its number; the default for any other text.
public sealed partial class DbManager
{
    /// <summary>
    /// A null or empty cell fails the parse in Decode and comes back as the value numbered 0, just
    /// as a stored "0" does. A caller cannot tell the two apart; this holds for the other readers
    /// that pass only their text, too.
    /// </summary>
    public AdressTyp GetDbAdressTyp(string? pValue) => Decode<AdressTyp>(pValue);

    public ProgrammKontext GetDbMediaKontextTyp(string? pValue) => Decode<ProgrammKontext>(pValue);

    public Projektaufnahme GetDbProjektaufnahmeTyp(string? pValue) => Decode<Projektaufnahme>(pValue);

    public Ausrichtung GetDbAusrichtung(string? pValue) => Decode<Ausrichtung>(pValue);

    public Dachtypen GetDbDachtyp(string? pValue) => Decode<Dachtypen>(pValue);

    public HouseTypes GetDbHausTyp(string? pValue) => Decode<HouseTypes>(pValue);

    public Geschosstyp GetDbGeschosstyp(string? pValue) => Decode<Geschosstyp>(pValue);

    public HouseUse GetDbHausNutzung(string? pValue) => Decode<HouseUse>(pValue);

    public HouseSituation GetDbHausSituation(string? pValue) => Decode<HouseSituation>(pValue);

    public WandTypen GetDbWandTyp(string? pValue) => Decode<WandTypen>(pValue);

    public eBrennstoff GetDbBrennstoffTyp(string? pValue) => Decode<eBrennstoff>(pValue);

    public eWaermeerzeuger GetDbWaermeErzeugerTyp(string? pValue) => Decode<eWaermeerzeuger>(pValue);

    public eWaermeerzeugerWarmwasser GetDbWaermeErzeugerWasserTyp(string? pValue) => Decode<eWaermeerzeugerWarmwasser>(pValue);

    public eAuslegung GetDbAuslegungTyp(string? pValue) => Decode<eAuslegung>(pValue);

    public eDaemmQualitaet GetDbDaemmQualitaetTyp(string? pValue) => Decode<eDaemmQualitaet>(pValue);

    public eWaermeUebergabe GetDbWaermeUebergabeTyp(string? pValue) => Decode<eWaermeUebergabe>(pValue);

    public Status GetDbPanelStatus(string? pValue) => Decode<Status>(pValue);

    /// <summary>
    /// Migration step 2 adds Projekt.AppVersion without a default, so projects from before that
    /// step hold NULL there, which reads as the value numbered 0.
    /// </summary>
    public AppGlobal.AppVersion GetDbAppVersion(string? pValue) => Decode<AppGlobal.AppVersion>(pValue);

    public Tervana_MischerTyp GetDbTervana_MischerTyp(string? pValue) => Decode<Tervana_MischerTyp>(pValue);

    public Tervana_SondereinbauTyp GetDbTervana_SondereinbauTyp(string? pValue) => Decode<Tervana_SondereinbauTyp>(pValue);

    public Tervana_PumpenTyp GetDbTervana_PumpenTyp(string? pValue) => Decode<Tervana_PumpenTyp>(pValue);

    public Tervana_Nennweite GetDbTervana_Nennweite(string? pValue) => Decode<Tervana_Nennweite>(pValue);

    public Energielabel GetDbEnergielabel(string? pValue) => Decode<Energielabel>(pValue);

    public Waermequelle GetDBWaermequelle(string? pValue) => Decode<Waermequelle>(pValue);

    public Gebaeude_Anlagentyp GetDBGebaeude_Anlagentyp(string? pValue) => Decode<Gebaeude_Anlagentyp>(pValue);

    public Radiatortyp GetDBHeizkoerperTyp(string? pValue) => Decode<Radiatortyp>(pValue);

    /// <summary>
    /// Names its fallback because the value numbered 0 is not the one wanted here: null, "abc" or
    /// an undeclared number gives _55_45_20.
    /// </summary>
    public HeizkoerperNormtemperatur GetDBHeizkoerperNormtemperatur(string? pValue) => Decode(pValue, HeizkoerperNormtemperatur._55_45_20);

    public HeizkoerperDistanceToPump GetDBHeizkoerperDistanceToPump(string? pValue) => Decode<HeizkoerperDistanceToPump>(pValue);

    public VentilGroesse GetDBVentilGroesse(string? pValue) => Decode<VentilGroesse>(pValue);

    public VentilBauform GetDBVentilBauform(string? pValue) => Decode<VentilBauform>(pValue);

    public Bauteil_Typ GetDbBauteilTyp(string? pValue) => Decode<Bauteil_Typ>(pValue);

    public Bauteil_Angrenztyp GetDbBauteil_Angrenztyp(string? pValue) => Decode<Bauteil_Angrenztyp>(pValue);

    public Bauteil_Angrenzart GetDbBauteil_Angrenzart(string? pValue) => Decode<Bauteil_Angrenzart>(pValue);

    /// <summary>Read as a number, so that blanks, a sign and leading zeros do no harm here.</summary>
    public WandAusrichtung GetDbWandAusrichtungValue(string? pValue) =>
        int.TryParse(pValue, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number)
            ? Decode<WandAusrichtung>(StoredValue.Format(number))
            : default;

    public RaumNutzungsArt GetDbNutzungsArt(string? pValue) => Decode<RaumNutzungsArt>(pValue);

    public Tervana_Typologie GetDbTypologie(string? pValue) => Decode<Tervana_Typologie>(pValue);

    public Typologie_GebaeudeTyp GetDbTypologie_GebaeudeTyp(string? pValue) => Decode<Typologie_GebaeudeTyp>(pValue);

    public Tervana_Fussbodenaufbau GetDBTervana_Fussbodenaufbau(string? pValue) => Decode<Tervana_Fussbodenaufbau>(pValue);

    public Tervana_Bodenbelag GetDBTervana_Bodenbelag(string? pValue) => Decode<Tervana_Bodenbelag>(pValue);

    /// <summary>
    /// Migration step 5 writes '1' for the photos it carries over, and LoadFotoRows selects by that
    /// same text, so the number 1 must keep its meaning in MimeType.
    /// </summary>
    public MimeType GetDbMimeType(string? pValue) => Decode<MimeType>(pValue);

    /// <summary>For whoever knows the enumeration only at run time.</summary>
    internal static object Decode(Type type, string? text, object standard)
    {
        // Only the exact form that is written counts: no blank, sign, leading zero or name.
        var isNumber = int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var number)
            && StoredValue.Format(number) == text;
        // A failed parse leaves number at 0, so without isNumber the text "abc" could pass for a
        // declared 0 and hide the fallback. "03" parses to 3 but differs from the written form and
        // is turned away as well. IsDefined demands that the enumeration is based on int,
        // otherwise it throws; a number that is only a combination of flags counts as undeclared.
        return isNumber && Enum.IsDefined(type, number) ? Enum.ToObject(type, number) : standard;
    }

    /// <summary>
    /// The fallback travels as an object and is cast back to T, which holds because both possible
    /// results are of that type. Left out, it is the value numbered 0, whether or not T declares
    /// one.
    /// </summary>
    private static T Decode<T>(string? text, T standard = default)
        where T : struct, Enum => (T)Decode(typeof(T), text, standard);
}
