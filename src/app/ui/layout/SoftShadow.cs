/*
 * Draws the shadows set on a Border through a composition visual of its own. A change of the
 * property, of the size or of the visual tree leads to Update, which gets a picture from
 * ShadowPicture.Of, fits the visual around the border and sends the picture to its Painter. The
 * Painter keeps it and draws it at the visual's current size. Pictures are shared between borders,
 * so a longer border stretches the edges instead of rendering a new one.
 */
using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;
using Avalonia.Media.Imaging;
using Avalonia.Rendering.Composition;

namespace Pelvora.Ui;

/// <summary>
/// The shadow of a border, drawn from a picture of its corners and edges. It looks like <see cref="Border.BoxShadow"/>,
/// which blurs anew in every frame: without a graphics card ten cards then take half a second.
/// </summary>
public sealed class SoftShadow
{
    public static readonly AttachedProperty<BoxShadows> ShadowsProperty =
        AvaloniaProperty.RegisterAttached<SoftShadow, Border, BoxShadows>("Shadows");

    private static readonly AttachedProperty<CompositionCustomVisual?> s_visualProperty =
        AvaloniaProperty.RegisterAttached<SoftShadow, Border, CompositionCustomVisual?>("Visual");

    static SoftShadow() => ShadowsProperty.Changed.AddClassHandler<Border>((border, change) =>
    {
        // Going from one shadow to another must not hook the handlers a second time, so they are
        // added only when there was none before.
        if (change.GetOldValue<BoxShadows>().Count == 0)
        {
            border.AttachedToVisualTree += Update;
            border.DetachedFromVisualTree += Remove;
            border.SizeChanged += Update;
        }

        Update(border, EventArgs.Empty);
    });

    private SoftShadow()
    {
    }

    public static BoxShadows GetShadows(Border border) => border.GetValue(ShadowsProperty);

    public static void SetShadows(Border border, BoxShadows value) => border.SetValue(ShadowsProperty, value);

    private static void Update(object? sender, EventArgs e)
    {
        var border = (Border)sender!;
        // Before layout or outside a window there is nothing to draw on. Attaching or a new size
        // calls this again.
        if (border.Bounds.Width < 1 || border.Bounds.Height < 1 || ElementComposition.GetElementVisual(border) is not { } own)
            return;

        var visual = border.GetValue(s_visualProperty);
        if (visual is null)
        {
            visual = own.Compositor.CreateCustomVisual(new Painter());
            border.SetValue(s_visualProperty, visual);
            ElementComposition.SetElementChildVisual(border, visual);
        }

        var picture = ShadowPicture.Of(GetShadows(border), border.CornerRadius, border.Bounds.Size);
        // The picture holds the shadow on all sides. With a reach of 10, a border of 200 by 100
        // gets a visual of 220 by 120 that starts 10 to the left and above.
        visual.Offset = new Vector3D(-picture.Reach, -picture.Reach, 0);
        visual.Size = new Vector(border.Bounds.Width + 2 * picture.Reach, border.Bounds.Height + 2 * picture.Reach);
        visual.SendHandlerMessage(picture);
    }

    private static void Remove(object? sender, VisualTreeAttachmentEventArgs e)
    {
        var border = (Border)sender!;
        // The visual belongs to the compositor that made it, so it is dropped here, and Update
        // makes a new one on the next attach.
        ElementComposition.SetElementChildVisual(border, null);
        border.SetValue(s_visualProperty, null);
    }

    private sealed class Painter : CompositionCustomVisualHandler
    {
        private ShadowPicture? m_picture;

        public override void OnMessage(object message)
        {
            m_picture = (ShadowPicture)message;
            Invalidate();
        }

        /// <summary>
        /// Draws nothing until the first message has brought a picture.
        /// </summary>
        public override void OnRender(ImmediateDrawingContext context) => m_picture?.Draw(context, EffectiveSize);
    }
}

/// <summary>A shadow around a small border, whose edges can be stretched to any length.</summary>
internal sealed class ShadowPicture
{
    /// <summary>
    /// Entries stay for the life of the program. The size in the key is the shortened one from Of,
    /// not that of the real border.
    /// </summary>
    private static readonly Dictionary<(BoxShadows, CornerRadius, Size), ShadowPicture> s_pictures = [];

    private readonly RenderTargetBitmap m_bitmap;
    private readonly double m_corner;

    private ShadowPicture(BoxShadows shadows, CornerRadius radius, Size border, double reach, double corner)
    {
        (Reach, m_corner) = (reach, corner);
        var model = new Border { BoxShadow = shadows, CornerRadius = radius, Margin = new Thickness(reach) };
        var size = border.Inflate(new Thickness(reach));
        model.Measure(size);
        var stage = new Panel { Children = { model }, Width = size.Width, Height = size.Height };
        stage.Measure(size);
        stage.Arrange(new Rect(size));
        // Rounded up, so a picture of a short border is never smaller than the visual and Slices
        // leaves it whole.
        m_bitmap = new RenderTargetBitmap(new PixelSize((int)Math.Ceiling(size.Width), (int)Math.Ceiling(size.Height)));
        m_bitmap.Render(stage);
    }

    /// <summary>How far the shadow stands out.</summary>
    public double Reach { get; }

    public static ShadowPicture Of(BoxShadows shadows, CornerRadius radius, Size border)
    {
        var reach = 0.0;
        // The widest shadow decides. Blur 8, no spread and an offset of 2 downwards reach 10; a
        // negative spread adds nothing.
        foreach (var shadow in shadows)
            reach = Math.Max(reach, Math.Ceiling(shadow.Blur + Math.Max(0, shadow.Spread) + Math.Max(Math.Abs(shadow.OffsetX), Math.Abs(shadow.OffsetY))));

        // Beyond the corner an edge looks the same everywhere: longer borders share one picture.
        var corner = Math.Ceiling(Math.Max(Math.Max(radius.TopLeft, radius.TopRight), Math.Max(radius.BottomLeft, radius.BottomRight))) + 2 * reach;
        // A corner counts from the outer end of the shadow: radius 6 and reach 10 make 6 + 20 =
        // 26. The border then needs 2 * 16 + 3 = 35, and the picture is 55 wide, two corners and
        // three units between them.
        var longest = 2 * (corner - reach) + 3;
        var size = new Size(Math.Min(border.Width, longest), Math.Min(border.Height, longest));
        if (!s_pictures.TryGetValue((shadows, radius, size), out var picture))
            s_pictures[(shadows, radius, size)] = picture = new ShadowPicture(shadows, radius, size, reach, corner);
        return picture;
    }

    public void Draw(ImmediateDrawingContext context, Vector size)
    {
        // A border of 200 with that picture has a visual of 220: the corners go to 0 and 194, and
        // the unit at 27 fills the 168 between them.
        foreach (var column in Slices(m_bitmap.Size.Width, size.X))
        {
            foreach (var row in Slices(m_bitmap.Size.Height, size.Y))
            {
                // The border itself hides the middle.
                if (!column.IsStretched || !row.IsStretched)
                    context.DrawBitmap(m_bitmap, new Rect(column.Source, row.Source, column.Length, row.Length),
                        new Rect(column.Place, row.Place, column.Room, row.Room));
            }
        }
    }

    // Both corners as they are, and between them one unit from the middle, stretched.
    private Slice[] Slices(double picture, double length) => picture >= length
        ? [new Slice(0, picture, 0, picture)]
        :
        [
            new Slice(0, m_corner, 0, m_corner),
            new Slice(m_corner + 1, 1, m_corner, length - 2 * m_corner),
            new Slice(picture - m_corner, m_corner, length - m_corner, m_corner),
        ];

    private readonly record struct Slice(double Source, double Length, double Place, double Room)
    {
        /// <summary>
        /// False for corners and for a picture used whole, which keep their length. A middle piece
        /// has more than its one unit to fill, as the picture has three there and the visual is
        /// longer still.
        /// </summary>
        public bool IsStretched => Room > Length;
    }
}
