/*
 * Supplies the labels and the lists of choices for the fields on the heating, hot water and
 * consumption pages. The fixed lists are built once and shared by their users. For choices that
 * depend on other values, Items builds a list from the values and a function that names them;
 * TextOf is such a function for fuels.
 */
using Pelvora.Core;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Capture;

/// <summary>How the fields on the pages of the installation call their choices, the same in both languages.
/// Notes and summaries have shorter words of their own: <see cref="GetDescription(eBrennstoff)"/>.</summary>
internal static class HeizungTexte
{
    /// <summary>
    /// The index is the number of the fuel in eBrennstoff, counted from 0: "Erdgas E" belongs to 1.
    /// A fuel inserted into the enum needs its name at the same place here, or the names behind it
    /// shift.
    /// </summary>
    private static readonly string[] s_brennstoffe =
    [
        "Heizöl EL", "Erdgas E", "Erdgas LL", "Stadtgas", "Flüssiggas", "Steinkohle", "Koks", "Braunkohle", "Stückholz", "Holzhackschnitzel",
        "Holzpellets", "Strom-Mix", "Strom (Hilfsenergie)", "Strom (Nachtstrom)", "Strom (Sondertarif)", "Kraft-Wärme-Kopplung, fossil",
        "Kraft-Wärme-Kopplung, regenerativ", "Heizwerk, fossil", "Heizwerk, regenerativ", "Sonnen-Energie", "Heizungswasser",
    ];

    public static IReadOnlyList<FieldProperty> WaermeUebergaben { get; } =
    [
        new(eWaermeUebergabe.Zentral, new I18n_String("Heizkörper - Zentralheizung")),
        new(eWaermeUebergabe.Fussboden, new I18n_String("Fußbodenheizung - Zentralheizung")),
        new(eWaermeUebergabe.Dezentral, new I18n_String("Dezentrale Wärmeerzeugung")),
    ];

    /// <summary>
    /// Value and label stand together in an entry, so the order here only decides the order in the
    /// field, unlike in the table of fuels.
    /// </summary>
    public static IReadOnlyList<FieldProperty> DaemmQualitaeten { get; } =
    [
        new(eDaemmQualitaet.doppelte_EnEV, new I18n_String("doppelte EnEV")),
        new(eDaemmQualitaet.nach_EnEV, new I18n_String("nach EnEV")),
        new(eDaemmQualitaet.halbe_EnEV, new I18n_String("halbe EnEV")),
        new(eDaemmQualitaet.maessig_Altbau, new I18n_String("mäßig (Altbau)")),
        new(eDaemmQualitaet.ungedaemmt_0_18, new I18n_String("ungedämmt, d<18mm")),
        new(eDaemmQualitaet.ungedaemmt_18_35, new I18n_String("ungedämmt, 18<d<35mm")),
        new(eDaemmQualitaet.ungedaemmt_35_64, new I18n_String("ungedämmt, 35<d<64mm")),
        new(eDaemmQualitaet.ungedaemmt_64_108, new I18n_String("ungedämmt, 64<d<108mm")),
    ];

    public static IReadOnlyList<FieldProperty> Warmwasser { get; } =
    [
        new(eWaermeerzeugerWarmwasser.Zentral_UberHeizung, new I18n_String("zentral - über Heizung")),
        new(eWaermeerzeugerWarmwasser.Zentral_DirektBeheizterSpeicher, new I18n_String("zentral - direkt beheizter Speicher")),
        new(eWaermeerzeugerWarmwasser.Wohnungszentral, new I18n_String("wohnungszentral")),
        new(eWaermeerzeugerWarmwasser.Dezentral, new I18n_String("dezentral")),
    ];

    /// <summary>
    /// A number outside the table gives the fallback and no exception. The 21 names cover 0 to 20,
    /// so 21 or -1 ends there.
    /// </summary>
    public static string TextOf(eBrennstoff brennstoff) => s_brennstoffe.ElementAtOrDefault((int)brennstoff) ?? "";

    /// <summary>
    /// The values are read at once, so a lazy query runs here and not again with each use of the
    /// list. FieldProperty holds the value as an object; whoever reads it casts it back to T.
    /// </summary>
    public static IReadOnlyList<FieldProperty> Items<T>(IEnumerable<T> values, Func<T, string> text)
        where T : notnull => [.. values.Select(value => new FieldProperty(value, new I18n_String(text(value))))];
}
