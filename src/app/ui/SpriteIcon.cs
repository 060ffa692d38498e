/*
 * Looks the sprite up by name at each measure and each drawing, and takes its colour from the
 * inherited text foreground.
 */
using Avalonia;
using Avalonia.Controls;
using Avalonia.Controls.Documents;
using Avalonia.Media;

namespace Pelvora.Ui;

/// <summary>Shows a sprite by its name in the text colour of its place.</summary>
public sealed class SpriteIcon : Control
{
    public static readonly StyledProperty<string?> SpriteProperty = AvaloniaProperty.Register<SpriteIcon, string?>(nameof(Sprite));

    static SpriteIcon()
    {
        // The foreground belongs to TextElement, so it must be named here for a change of text
        // colour to redraw the icon.
        AffectsRender<SpriteIcon>(SpriteProperty, TextElement.ForegroundProperty);
        AffectsMeasure<SpriteIcon>(SpriteProperty);
    }

    public string? Sprite
    {
        get => GetValue(SpriteProperty);
        set => SetValue(SpriteProperty, value);
    }

    private Sprite? Picture => string.IsNullOrEmpty(Sprite) ? null : SpriteManager.Instance.GetSprite(Sprite);

    public override void Render(DrawingContext context) =>
        Picture?.Draw(context, new Rect(Bounds.Size), TextElement.GetForeground(this) ?? Brushes.Black);

    /// <summary>
    /// Each side is cut on its own: a 48 x 48 sprite in 24 x 100 asks for 24 x 48, and Draw then
    /// keeps the proportions. Without a sprite the size is zero.
    /// </summary>
    protected override Size MeasureOverride(Size availableSize) => Picture?.Size.Constrain(availableSize) ?? default;
}
