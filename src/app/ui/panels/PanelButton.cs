using Avalonia.Controls;
using Avalonia.Media;
using Avalonia.Media.Immutable;
using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>A picture to choose, with a line above and below while it is the chosen one.</summary>
public sealed class PanelButton : RadioButton
{
    private const double PictureSize = 48;

    public PanelButton(Panel parent, PanelButtonProperties properties)
    {
        Name = "Button" + properties.name;
        Value = properties.value;
        Classes.Add("pic");
        Content = new SpriteIcon { Sprite = properties.image?.Name, Width = PictureSize, Height = PictureSize };
        if (properties.imageColor is { } color && color != Colors.White)
            Foreground = new ImmutableSolidColorBrush(color);
        SpokenName.Set(this, properties.SpokenName ?? new I18n_String(properties.name));
        Click += (_, _) => OnPanelButtonClicked?.Invoke(this);
        parent.Children.Add(this);
    }

    public event Action<PanelButton>? OnPanelButtonClicked;

    public object Value { get; }

    protected override Type StyleKeyOverride => typeof(RadioButton);

    public void SetActive(bool active) => IsChecked = active;

    // The row decides what is chosen, not the tap.
    protected override void Toggle()
    {
    }
}
