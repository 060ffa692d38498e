using Avalonia;
using Avalonia.Controls;
using Pelvora.Core;
using Pelvora.Ui;
using static Pelvora.Capture.KameraViewController;

namespace Pelvora.Capture;

/// <summary>The three ways to look at the captured house.</summary>
public sealed partial class KameraBar : Border
{
    // On a narrower window the bar stands below the buttons of the modes, not beside them.
    private const double WidthBesideModes = 690;
    private const double Gap = 12;
    private const double BelowModes = 84;

    public KameraBar()
    {
        InitializeComponent();
        Add(KameraViewMode.Summary, "summary", new("Übersicht", "Overview"));
        Add(KameraViewMode.FreeRide, "cam", new("Freie Fahrt", "Free ride"));
        Add(KameraViewMode.Presentation, "preview", new("Präsentation", "Presentation"));
    }

    /// <summary>The user wants this mode, perhaps the one that is on once more.</summary>
    public event Action<KameraViewMode>? OnValueChanged;

    public void SetValue(KameraViewMode mode)
    {
        foreach (var button in Buttons.Children.OfType<RadioButton>())
            button.IsChecked = Equals(button.Tag, mode);
    }

    /// <summary>Finds its place in an area of this width.</summary>
    public void Place(double width) => Margin = new Thickness(Gap, width < WidthBesideModes ? BelowModes : Gap, 0, 0);

    private void Add(KameraViewMode mode, string icon, I18n_String name)
    {
        var button = new RadioButton { Name = "Button" + mode, Tag = mode, Content = new PathIcon { Data = SpriteManager.Instance.GetIcon(icon), Width = 32, Height = 32 } };
        SpokenName.Set(button, name);
        button.Click += (_, _) => OnValueChanged?.Invoke(mode);
        Buttons.Children.Add(button);
    }
}
