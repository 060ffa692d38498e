using Pelvora.Core;
using Pelvora.Model;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Capture;

/// <summary>How a captured house is described, on the summary and in its note. German in both languages.</summary>
public static class SummaryTexts
{
    /// <summary>The sides with a length of their own; an outline drawn by hand has none.</summary>
    public static IEnumerable<WandTypen> SidesOf(Projekt projekt) =>
        projekt.Haustyp == HouseTypes.Benutzerdefiniert ? [] : Grundform.Seiten(projekt.Haustyp);

    public static string Number(double value, string unit) => value.DoubleToString("0.##") + unit;

    public static string YesNo(bool value) => value ? "ja" : "nein";

    public static string HeatedPart(Dach dach) => !dach.Beheizt ? "nein" : dach.Teilbeheizt ? "Geschoss" : "Komplett";
}
