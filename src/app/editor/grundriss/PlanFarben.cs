using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;
using Avalonia.Media.Immutable;

namespace Pelvora.Editor;

/// <summary>The colours of the plan, but for those of the floors.</summary>
internal static class PlanFarben
{
    public static readonly IBrush Innenwand = Parse("#6C7663");
    public static readonly IBrush Glas = Parse("#3F7FA6");

    /// <summary>Over the way of an open door.</summary>
    public static readonly IBrush Schwenk = new ImmutableSolidColorBrush(Colors.White, 0.6);

    public static IBrush Ink => Find("Ink");
    public static IBrush InkSoft => Find("InkSoft");
    public static IBrush App => Find("App");
    public static IBrush Moss => Find("Moss");
    public static IBrush Measure => Find("Measure");
    public static IBrush CancelLine => Find("CancelLine");

    /// <summary>So much of a colour as is left of what steps back behind the chosen room.</summary>
    public static Color Fade(Color colour)
    {
        const double Share = 0.45;
        byte Mix(byte value) => (byte)(value * Share + 255 * (1 - Share));
        return Color.FromRgb(Mix(colour.R), Mix(colour.G), Mix(colour.B));
    }

    private static IBrush Parse(string colour) => new ImmutableSolidColorBrush(Color.Parse(colour));

    private static IBrush Find(string name) => (IBrush)Application.Current!.FindResource(name)!;
}
