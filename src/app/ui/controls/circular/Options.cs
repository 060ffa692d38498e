using Avalonia.Media;

namespace Pelvora.Ui.Circular;

/// <summary>One of the two circles of a radial menu.</summary>
public sealed class CircleOptions
{
    public double ActiveDiameter { get; set; } = 500;

    public double InactiveDiameter { get; set; } = 100;

    public Color Color { get; set; } = Colors.White;

    /// <param name="progress">0 is closed, 1 is open.</param>
    internal double DiameterAt(double progress) => InactiveDiameter + (ActiveDiameter - InactiveDiameter) * progress;
}

/// <summary>One button of a radial menu.</summary>
public sealed class ButtonOptions
{
    public string Tag { get; set; } = "";

    public Color ButtonColor { get; set; } = Color.FromRgb(220, 220, 220);

    /// <summary>The name of the sign.</summary>
    public string? Icon { get; set; }

    public double IconSize { get; set; } = 75;

    /// <summary>Reported with a tap.</summary>
    public object? BindingData { get; set; }
}
