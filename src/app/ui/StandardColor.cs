using Avalonia.Media;

namespace Pelvora.Ui;

public static class StandardColor
{
    /// <summary>The olive of the application: bars, filled buttons, icons.</summary>
    public static Color StandardAppColor { get; } = Color.FromRgb(75, 90, 60);
}
