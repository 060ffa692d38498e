using Avalonia.Media;

namespace Pelvora.Ui;

public static class StandardColor
{
    /// <summary>The olive of the application: bars, filled buttons, icons, rules of the reports. It stands nowhere else.</summary>
    public static Color StandardAppColor { get; } = Color.FromRgb(75, 90, 60);
}
