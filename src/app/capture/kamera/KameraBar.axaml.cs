using Avalonia.Controls;
using Pelvora.Core;
using Pelvora.Ui;
using static Pelvora.Capture.KameraViewController;

namespace Pelvora.Capture;

/// <summary>The three ways to look at the captured house.</summary>
public sealed partial class KameraBar : Border
{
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

    private void Add(KameraViewMode mode, string icon, I18n_String name)
    {
        var button = new RadioButton { Name = "Button" + mode, Tag = mode, Content = new PathIcon { Data = SpriteManager.Instance.GetIcon(icon), Width = 32, Height = 32 } };
        SpokenName.Set(button, name);
        button.Click += (_, _) => OnValueChanged?.Invoke(mode);
        Buttons.Children.Add(button);
    }
}
