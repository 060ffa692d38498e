using Avalonia.Media;

namespace Pelvora.Ui.Circular;

/// <summary>The buttons of a radial menu, and what its middle says about them.</summary>
public sealed class CircularLayer : AnchorPanel
{
    private readonly List<ButtonOptions> m_options = [];

    public event Action<CircularLayer, CircularButton, object?>? OnLayerButtonClick;

    public new string Tag { get; set; } = "";

    /// <summary>What the middle usually says, with the next two.</summary>
    public string TitleText { get; set; } = "";

    public string SubtitleText { get; set; } = "";

    /// <summary>The name of the sign in the middle.</summary>
    public string? MenuIcon { get; set; }

    public Color IconColor { get; set; } = StandardColor.StandardAppColor;

    public double ButtonSize { get; set; } = 100;

    /// <summary>The button appears with the next <see cref="ResetButtons"/>.</summary>
    public void AddButtonOption(ButtonOptions option) => m_options.Add(option);

    public ButtonOptions? FindButtonOptions(string tag) => m_options.Find(option => option.Tag == tag);

    /// <summary>Lets the middle of the menu say something else for a while.</summary>
    public void SetMenuValues(string title, string subtitle, string? icon, Color iconColor) =>
        (Parent as CircularMenu)?.SetMenuValues(title, subtitle, icon, iconColor);

    public void ResetMenuValues() => SetMenuValues(TitleText, SubtitleText, MenuIcon, IconColor);

    public CircularButton? FindButton(string tag) =>
        Children.OfType<CircularButton>().FirstOrDefault(button => button.ButtonOptions.Tag == tag);

    /// <summary>Spreads the buttons evenly over the rim; the first one stands below the middle.</summary>
    public void ResetButtons()
    {
        Children.Clear();
        for (var i = 0; i < m_options.Count; i++)
        {
            var button = new CircularButton(m_options[i], 360.0 * i / m_options.Count - 90, ButtonSize);
            button.Click += (_, _) => OnLayerButtonClick?.Invoke(this, button, button.ButtonOptions.BindingData);
            Children.Add(button);
        }

        (Parent as CircularMenu)?.Refresh();
    }

    internal void Place(double radius, double turn)
    {
        foreach (var button in Children.OfType<CircularButton>())
            button.Place(radius);
        RenderTransform = new RotateTransform(turn);
    }
}
