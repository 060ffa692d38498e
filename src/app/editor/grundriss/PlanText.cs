/*
 * Makes the plan's texts and the words for its walls and elements, without any state. Of lays a
 * text out, so its width and height can be asked before DrawCentred paints it. Seite finds a
 * side's name by the wall's number, and Name adds the room's. PushPlace turns before it shifts, so
 * what follows turns about its own origin; its result must be disposed to undo this.
 */
using System.Globalization;
using Avalonia;
using Avalonia.Media;
using Pelvora.Core;
using Pelvora.Model;

namespace Pelvora.Editor;

/// <summary>Texts drawn on the plan.</summary>
internal static class PlanText
{
    public static FormattedText Of(string text, double size, IBrush colour, FontWeight weight = FontWeight.SemiBold)
    {
        var typeface = new Typeface(Ui.FontManager.Instance.StandardNormalFont.Family, FontStyle.Normal, weight);
        var formatted = new FormattedText(text, CultureInfo.CurrentCulture, FlowDirection.LeftToRight, typeface, size, colour);
        // Digits of equal width, where the font has them: a number keeps its width when its digits
        // change.
        formatted.SetFontFeatures([FontFeature.Parse("tnum")]);
        return formatted;
    }

    /// <summary>"3,50 m"</summary>
    public static string Laenge(double metres) => $"{metres:0.00} m";

    /// <summary>A is the lower wall of a room, then round to the right.</summary>
    public static char Buchstabe(RaumWand wand) => (char)('A' + wand.SortNum);

    public static I18n_String Seite(RaumWand wand) => ExtensionMethods.NameOfSeite(wand.SortNum);

    /// <summary>"A-Seite, R1"</summary>
    public static I18n_String Name(RaumWand wand)
    {
        var (de, en) = Seite(wand);
        return new($"{de}, {wand.ParentRaum.Name}", $"{en}, {wand.ParentRaum.Name}");
    }

    /// <summary>"Tür, R1"</summary>
    public static I18n_String Name(Element element) => (element, element.Waende[0].ParentRaum.Name) switch
    {
        (Tuer, var raum) => new($"Tür, {raum}", $"Door, {raum}"),
        (Heizung heizung, var raum) => new($"{heizung.Bezeichnung}, {raum}"),
        var (_, raum) => new($"Fenster, {raum}", $"Window, {raum}"),
    };

    /// <summary>
    /// The corner is rounded, not the middle: a text 41 wide about x = 100 would start at 79.5 and
    /// starts at 80.
    /// </summary>
    public static void DrawCentred(this DrawingContext context, FormattedText text, Point middle) =>
        context.DrawText(text, new Point(Math.Round(middle.X - text.Width / 2), Math.Round(middle.Y - text.Height / 2)));

    /// <summary>From now on the origin is there, turned clockwise.</summary>
    public static DrawingContext.PushedState PushPlace(this DrawingContext context, Point origin, double degrees) =>
        context.PushTransform(Matrix.CreateRotation(degrees * Math.PI / 180) * Matrix.CreateTranslation(origin.X, origin.Y));
}
