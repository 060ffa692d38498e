/*
 * Shows one button of a radial menu and keeps the angle at which it stands. CircularLayer creates
 * it and calls Place with a growing or shrinking radius while the menu moves, so that the button
 * travels along a straight line from the middle to the rim, before any turning of the layer.
 */
using Avalonia.Automation;
using Avalonia.Controls;
using Avalonia.Media;
using Avalonia.Media.Immutable;

namespace Pelvora.Ui.Circular;

/// <summary>A round button on the rim of a radial menu.</summary>
public sealed class CircularButton : Button
{
    private readonly double m_angle;

    /// <param name="angle">In degrees, from the right and counter-clockwise.</param>
    internal CircularButton(ButtonOptions options, double angle, double size)
    {
        ButtonOptions = options;
        m_angle = angle * Math.PI / 180;
        // Half the size as radius makes the square a circle.
        CornerRadius = new(size / 2);
        Padding = default;
        Content = new SpriteIcon { Sprite = options.Icon, Width = options.IconSize, Height = options.IconSize };
        AnchorPanel.SetSizeDelta(this, new(size, size));
        AutomationProperties.SetName(this, options.Tag);
        // Reads ButtonOptions, so it has to follow their assignment.
        SetInteractable(true);
    }

    public ButtonOptions ButtonOptions { get; }

    protected override Type StyleKeyOverride => typeof(Button);

    public void SetInteractable(bool interactable)
    {
        IsEnabled = interactable;
        Background = new ImmutableSolidColorBrush(interactable ? ButtonOptions.ButtonColor : Colors.Gray);
    }

    /// <summary>
    /// Vertical values count upwards: at -90 degrees a radius of 200 gives (0, -200), straight
    /// below the middle, and a radius of 0 gives the middle itself.
    /// </summary>
    internal void Place(double radius) =>
        AnchorPanel.SetAnchoredPosition(this, new(radius * Math.Cos(m_angle), radius * Math.Sin(m_angle)));
}
