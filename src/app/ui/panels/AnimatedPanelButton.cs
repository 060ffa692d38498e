/*
 * Adds itself to the given row and hands its value to the listeners on a click; which picture
 * counts as chosen is decided outside.
 */
using Avalonia;
using Avalonia.Controls;
using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>A picture in the row of an animated panel.</summary>
public sealed class AnimatedPanelButton : Button
{
    public AnimatedPanelButton(Panel parent, string name, Sprite? icon, object value)
    {
        Name = "Button" + name;
        Classes.Add("panelPicture");
        Content = new Panel
        {
            Children =
            {
                new SpriteIcon { Sprite = icon?.Name, Margin = new Thickness(5) },
                new Outline { top = true, bottom = true, left = true, right = true },
            },
        };
        SpokenName.Set(this, new I18n_String(name));
        Click += (_, _) => OnPanelButtonClicked?.Invoke(value);
        parent.Children.Add(this);
    }

    public event Action<object>? OnPanelButtonClicked;

    /// <summary>
    /// Without this Avalonia would look for a theme of the subclass, and the button would be left
    /// without a template.
    /// </summary>
    protected override Type StyleKeyOverride => typeof(Button);
}
