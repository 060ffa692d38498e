/*
 * Lists the regions and building types by which a typology is chosen. Countries, federal states
 * and the city of Mainz stand side by side, so a region's number tells nothing about its extent.
 */
namespace Pelvora.Core;

public static partial class EnumClasses
{
    /// <summary>Region whose building typology applies.</summary>
    public enum Tervana_Typologie
    {
        Deutschland = 0,
        Oesterreich = 1,
        Bayern = 2,
        Bremen = 3,
        Hamburg = 4,
        Hessen = 5,
        Mainz = 6,
        Niedersachsen = 7,
        Nordrhein_Westfalen = 8,
        Sachsen = 9,
        Schleswig_Holstein = 10,
    }

    public enum Typologie_GebaeudeTyp
    {
        Einfamilienhaus_Freistehend = 0,
        Einfamilienhaus_Reihenhaus = 1,
        kleines_Mehrfamilienhaus = 2,
        grosses_Mehrfamilienhaus = 3,
        sonstige_Gebaeude = 4,
    }
}
