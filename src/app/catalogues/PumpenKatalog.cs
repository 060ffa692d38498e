using Pelvora.Core;

namespace Pelvora.Catalogues;

/// <summary>The circulation pumps of all makers, read on first use.</summary>
public static class PumpenKatalog
{
    private static readonly Lazy<IReadOnlyList<Pump_Data>> Pumpen = new(() =>
        CatalogueFile.Read("pumpen.txt").ConvertAll(row => new Pump_Data(
            $"{row.Text("Hersteller")} {row.Text("Modell")}",
            row.Text("Hersteller"),
            row.Enum<EnumClasses.Tervana_PumpenTyp>("Typ"),
            row.Enum<EnumClasses.Tervana_Nennweite>("Nennweite"),
            row.Enum<EnumClasses.Energielabel>("Energielabel"))));

    public static IReadOnlyList<Pump_Data> PumpList => Pumpen.Value;

    /// <summary>The pumps that match every filter set. Without any filter there are none: nobody picks from the whole list.</summary>
    public static IEnumerable<Pump_Data> Filter(
        string? hersteller = null,
        EnumClasses.Tervana_PumpenTyp? typ = null,
        EnumClasses.Tervana_Nennweite? nennweite = null,
        EnumClasses.Energielabel? energielabel = null) =>
        (hersteller, typ, nennweite, energielabel) is (null, null, null, null)
            ? []
            : PumpList.Where(pumpe =>
                (hersteller is null || pumpe.Hersteller == hersteller)
                && (typ is null || pumpe.Typ == typ)
                && (nennweite is null || pumpe.Nennweite == nennweite)
                && (energielabel is null || pumpe.Energielabel == energielabel));
}
