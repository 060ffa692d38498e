using Avalonia.Controls;
using Avalonia.Layout;
using Avalonia.Media;
using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>Text and picture of one item in a picker.</summary>
internal sealed class PickerRow : DockPanel
{
    public PickerRow(FieldProperty item)
    {
        Text = new I18nText(item.i18n_text)
        {
            TextTrimming = TextTrimming.CharacterEllipsis,
            VerticalAlignment = VerticalAlignment.Center,
        };
        var dot = new ItemDot();
        dot.Show(item);
        Children.Add(dot);
        if (!string.IsNullOrEmpty(item.image))
        {
            var picture = new SpriteIcon { Name = "Image", Classes = { "pickerImage" }, Sprite = item.image };
            SetDock(picture, Dock.Right);
            Children.Add(picture);
        }

        Children.Add(Text);
    }

    public I18nText Text { get; }
}
