using Avalonia.Media;

namespace Pelvora.Scene;

/// <summary>How warm a heating surface gets, by its distance to the heat generator.</summary>
public static class ColorManager
{
    public static readonly Color HeaterBlue = Color.FromRgb(154, 204, 255);
    public static readonly Color HeaterDarkBlue = Color.FromRgb(0, 0, 139);
    public static readonly Color HeaterYellow = Color.FromRgb(255, 204, 0);
    public static readonly Color HeaterRed = Color.FromRgb(255, 101, 0);
    public static readonly Color HeaterDarkRed = Color.FromRgb(255, 50, 0);
    public static readonly Color HeaterOrange = Color.FromRgb(255, 165, 0);

    /// <param name="step">0 gives the first colour, 1 the second.</param>
    public static Color calcGradientBetween(Color color1, Color color2, double step)
    {
        var share = Math.Clamp(step, 0, 1);
        byte Mix(byte from, byte to) => (byte)Math.Round(from + (to - from) * share);
        return Color.FromArgb(Mix(color1.A, color2.A), Mix(color1.R, color2.R), Mix(color1.G, color2.G), Mix(color1.B, color2.B));
    }
}
