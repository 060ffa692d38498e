/*
 * A small circle in an item's colour, collapsed while there is no item or it has no colour.
 */
using Avalonia.Controls.Shapes;
using Avalonia.Layout;
using Avalonia.Media;
using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>The colour of an item, before its text.</summary>
internal sealed class ItemDot : Ellipse
{
    public ItemDot()
    {
        (Width, Height, Margin) = (14, 14, new(0, 0, 9, 0));
        VerticalAlignment = VerticalAlignment.Center;
        IsVisible = false;
    }

    public void Show(FieldProperty? item)
    {
        IsVisible = item?.Farbe is not null;
        // Sets the top byte, so the dot is opaque: 0x336699 becomes 0xFF336699.
        Fill = item?.Farbe is { } farbe ? new SolidColorBrush(Color.FromUInt32(0xFF000000 | farbe)).ToImmutable() : null;
    }
}
