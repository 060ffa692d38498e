/*
 * Draws the data of the building onto a page that Draw has already begun, mostly from the figures
 * in the project's IZusatzData. Bars open the groups, and DrawFigures sets the lines under them in
 * four fixed columns. The block of norm values is optional, holds fixed texts and moves the rest
 * down.
 */
using Pelvora.Core;
using Pelvora.Reports.Wendraxo_App_PDF;

namespace Pelvora.Reports;

// The page on the building.
public sealed partial class SimplePDF
{
    /// <summary>
    /// Times the number of storeys this gives the printed height: 3 storeys are 8.1 m.
    /// </summary>
    private const double Geschosshoehe = 2.7;

    private void DrawGebaeudedaten_Vorgaben(IZusatzData pZusatz, bool mitNormDaten)
    {
        DrawText(MarginLeft, GetYPosInLine(5), "Gebäudedaten", 14, true);
        if (mitNormDaten)
        {
            DrawSingleRectangle(7, "Normvorgaben", "Gebäude");
            DrawSingleRectangle(9, "Temperaturen");
            DrawFigures(10, "Außentemperatur:", "-10 °C", "Jahresmittel Außentemperatur: ", "8 °C");
            DrawFigures(11, "Außentemperaturkorrektur:", "0 K");
            DrawFigures(12, "Norm-Außentemperatur:", "-10 °C", "Innentemperatur gemäß", "Norm");
        }

        var (breite, laenge, geschosse) = (pZusatz.Bemassung_Breite, pZusatz.Bemassung_Laenge, pZusatz.AnzahlGeschosse);
        var row = mitNormDaten ? 16 : 9;
        DrawSingleRectangle(row, "Freie Eingaben", "Gebäude");
        DrawSingleRectangle(row + 2, "Bauteile");
        DrawFigures(row + 3, "Gebäudetyp: " + EnumClasses.NameOf(pZusatz.Typologie_GebaeudeTyp).de, "", "Baujahr: ", pZusatz.Baujahr.ToString(s_german));
        DrawFigures(row + 4, "Typologie: " + pZusatz.Baualter);
        DrawSingleRectangle(row + 6, "Geometrie");
        DrawFigures(row + 7, "Breite:", Rounded(breite) + " m", "Geschosszahl: ", geschosse.ToString(s_german));
        DrawFigures(row + 8, "Länge:", Rounded(laenge) + " m", "Gebäudehöhe:", Number(geschosse * Geschosshoehe) + " m");
        DrawFigures(row + 9, "Grundfläche (Gesamt):", Math.Round(pZusatz.Grundflaeche, 2).ToString("0.##", s_german) + " m²");
        DrawFigures(row + 10, "berührter Umfang:", Math.Round(pZusatz.Umfang, 2).ToString("0.##", s_german) + " m");
    }

    private void DrawFigures(int row, string label, string value = "", string rightLabel = "", string rightValue = "")
    {
        var y = GetYPosInLine(row);
        DrawText(MarginLeft, y, label);
        DrawText(Middle - 60, y, value);
        DrawText(Middle, y, rightLabel);
        DrawText(RightEdge - 60, y, rightValue);
        DrawRule(y - 5);
    }

    /// <summary>
    /// Math.Round takes an exact half to the even digit, so a heat load of 2.5 with no decimals
    /// gives 2.
    /// </summary>
    private static string Rounded(double number, int decimals = 2) => Number(Math.Round(number, decimals));
}
