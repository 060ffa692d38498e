/*
 * Builds the toggle for one ToggleItem, with an optional sign before the text, and keeps the item
 * beside it so that an owner can tell which entry a toggle stands for.
 */
using Avalonia.Automation;
using Avalonia.Controls;
using Avalonia.Controls.Documents;
using Avalonia.Controls.Primitives;
using Avalonia.Layout;
using Avalonia.Media.Immutable;

namespace Pelvora.Ui;

/// <summary>One entry of a drop-down.</summary>
public sealed class ToggleDropdownButton
{
    internal ToggleDropdownButton(ToggleItem item, string? group, double height)
    {
        Item = item;
        var text = new I18nText(item.Text) { VerticalAlignment = VerticalAlignment.Center };
        var content = new StackPanel { Orientation = Orientation.Horizontal, Spacing = 10, Children = { text } };
        if (item.Icon is { } icon)
        {
            var sign = new SpriteIcon { Sprite = icon, Width = 28, Height = 28 };
            TextElement.SetForeground(sign, new ImmutableSolidColorBrush(item.IconColor));
            content.Children.Insert(0, sign);
        }

        // Without a group each entry switches on its own; radio buttons that share a group name
        // allow only one.
        Toggle = group is null ? new CheckBox() : new RadioButton { GroupName = group };
        Toggle.Classes.Add("option");
        Toggle.Height = height;
        Toggle.Content = content;
        // A binding, not a copy: the spoken name follows the text whenever that changes.
        Toggle[!AutomationProperties.NameProperty] = text[!TextBlock.TextProperty];
    }

    public ToggleItem Item { get; }

    public ToggleButton Toggle { get; }
}
