using Avalonia;
using Avalonia.Media;
using Avalonia.Media.Imaging;
using Pelvora.Model;

namespace Pelvora.Editor;

/// <summary>The ground storey as the list of projects shows it: drawn beside the window, without what is chosen or being drawn.</summary>
internal static class Projektbild
{
    // For the lengths of the whole storey, in metres and beyond them in pixels.
    private const double Massabstand = 0.95;
    private const double Rand = 40;

    // Pixels for a metre: a single room does not fill the picture.
    private const double Largest = 70;

    /// <summary>None while nothing is drawn there.</summary>
    public static Bitmap? Draw(Haus haus)
    {
        var geschoss = haus.Erdgeschoss;
        var corners = geschoss.Grundriss.Umriss.SelectMany(Rings.Of).ToList();
        if (corners.Count == 0)
            return null;

        var (left, right) = (corners.Min(corner => corner.X), corners.Max(corner => corner.X) + Massabstand);
        var (lower, upper) = (corners.Min(corner => corner.Y) - Massabstand, corners.Max(corner => corner.Y));
        var size = new Size(Projekt.ProjectIconWidth, Projekt.ProjectIconHeight);
        var scale = Math.Min(Largest, Math.Min((size.Width - 2 * Rand) / (right - left), (size.Height - 2 * Rand) / (upper - lower)));
        var transform = new PlanTransform(new Point(size.Width / 2 - (left + right) / 2 * scale, size.Height / 2 + (lower + upper) / 2 * scale), scale);

        var picture = new RenderTargetBitmap(PixelSize.FromSize(size, 1));
        using var context = picture.CreateDrawingContext();
        context.FillRectangle(Brushes.White, new Rect(size));
        new GrundrissBild(RoomManager.Instance, geschoss, null, null, transform) { Werkzeug = Werkzeug.None }.Draw(context, null);
        return picture;
    }
}
