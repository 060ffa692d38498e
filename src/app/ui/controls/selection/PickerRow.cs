/*
 * Lays out an item as dot, text and optional picture, and holds the arrow key handling that the
 * lists of rows share.
 */
using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Layout;
using Avalonia.Media;
using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>Text and picture of one item in a picker.</summary>
internal sealed class PickerRow : DockPanel
{
    public PickerRow(FieldProperty item)
    {
        Text = new ValueText
        {
            i18n_text = item.i18n_text,
            TextWrapping = TextWrapping.Wrap,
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

        // Added last because a DockPanel gives its last child the remaining space; earlier, the
        // text would be docked and the picture stretched.
        Children.Add(Text);
    }

    public ValueText Text { get; }

    /// <summary>The arrow keys go from row to row.</summary>
    public static void MoveFocus(IEnumerable<Control> rows, KeyEventArgs e)
    {
        var step = e.Key switch { Key.Down => 1, Key.Up => -1, _ => 0 };
        // Disabled rows are skipped, but the focused one stays in even if disabled: without it
        // there would be no place to step from.
        var open = rows.Where(row => row.IsEffectivelyEnabled || row.IsFocused).ToList();
        var focused = open.FindIndex(row => row.IsFocused);
        if (step == 0 || focused < 0)
            return;
        // Stops at the ends: Down on the last of five rows gives 5, clamped to 4.
        open[Math.Clamp(focused + step, 0, open.Count - 1)].Focus(NavigationMethod.Directional);
        e.Handled = true;
    }
}
