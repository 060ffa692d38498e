using System.Globalization;
using System.Xml.Linq;
using Avalonia;
using Avalonia.Media;

namespace Pelvora.Ui;

/// <summary>
/// A drawn sign of one colour: an icon, or a pictogram whose faces have several strengths of that colour. A flag has its own.
/// As an image it is drawn in <see cref="Brush"/>; <see cref="SpriteIcon"/> draws it in its text colour.
/// </summary>
public sealed class Sprite : IImage
{
    private readonly IReadOnlyList<(Geometry Shape, double Strength, IBrush? Colour)> m_shapes;
    private Geometry? m_geometry;

    private Sprite(string name, Size size, IReadOnlyList<(Geometry, double, IBrush?)> shapes)
    {
        Name = name;
        Size = size;
        m_shapes = shapes;
    }

    public string Name { get; }

    public Size Size { get; }

    public IBrush Brush { get; init; } = new SolidColorBrush(StandardColor.StandardAppColor);

    /// <summary>All shapes as one, for a PathIcon.</summary>
    public Geometry Geometry => m_geometry ??= m_shapes.Count == 1
        ? m_shapes[0].Shape
        : new GeometryGroup { FillRule = FillRule.NonZero, Children = [.. m_shapes.Select(shape => shape.Shape)] };

    public Sprite In(IBrush brush) => new(Name, Size, m_shapes) { Brush = brush };

    public void Draw(DrawingContext context, Rect sourceRect, Rect destRect) => Draw(context, destRect, Brush);

    public void Draw(DrawingContext context, Rect place, IBrush brush)
    {
        var scale = Math.Min(place.Width / Size.Width, place.Height / Size.Height);
        var corner = place.Center - new Point(Size.Width, Size.Height) * (scale / 2);
        using (context.PushTransform(Matrix.CreateScale(scale, scale) * Matrix.CreateTranslation(corner.X, corner.Y)))
        {
            foreach (var (shape, strength, colour) in m_shapes)
            {
                using (context.PushOpacity(strength))
                    context.DrawGeometry(colour ?? brush, null, shape);
            }
        }
    }

    internal static Sprite Read(string name, Stream svg)
    {
        var root = XDocument.Load(svg).Root!;
        var box = root.Attribute("viewBox")!.Value.Split(' ').Select(Number).ToArray();
        var shapes = root.Elements(root.Name.Namespace + "path")
            .Select(path => (Geometry.Parse(path.Attribute("d")!.Value), Number(path.Attribute("fill-opacity")?.Value ?? "1"),
                path.Attribute("fill") is { } fill ? Avalonia.Media.Brush.Parse(fill.Value) : null))
            .ToList();
        return new Sprite(name, new Size(box[2], box[3]), shapes);
    }

    private static double Number(string text) => double.Parse(text, CultureInfo.InvariantCulture);
}
