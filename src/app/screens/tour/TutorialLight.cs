using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;
using Avalonia.Media.Immutable;

namespace Pelvora.Screens;

/// <summary>A light shade over the window. It leaves out what is explained, in a white frame, and a tip leads from its words to it.</summary>
internal sealed class TutorialLight : Control
{
    /// <summary>Around what is explained.</summary>
    private const double Room = 8;

    private const double Radius = 14;
    private const double TipLength = 12;

    /// <summary>From the frame to the words.</summary>
    private const double Gap = 22;

    private const double RoomAtEdge = 8;

    private static readonly IBrush s_shade = new ImmutableSolidColorBrush(Color.FromArgb(0x4D, 0x14, 0x1A, 0x10));
    private static readonly IPen s_frame = new ImmutablePen(Brushes.White, 3);

    /// <summary>Where the words may stand, the best place first.</summary>
    private static readonly Vector[] s_sides = [new(1, 0), new(-1, 0), new(0, 1), new(0, -1)];

    private Geometry? m_light;
    private Geometry? m_tip;

    public TutorialLight() => IsHitTestVisible = false;

    /// <summary>Leaves these places out, of which the first is the one that is meant; none covers everything.
    /// Returns where words of that size stand beside them, whole inside the window.</summary>
    public Rect Show(IReadOnlyList<Rect> places, Size words)
    {
        (m_light, m_tip) = (null, null);
        InvalidateVisual();
        if (places.Count == 0)
            return default;

        m_light = places.Select(place => (Geometry)new RectangleGeometry(place.Inflate(Room), Radius, Radius))
            .Aggregate((one, other) => new CombinedGeometry(GeometryCombineMode.Union, one, other));
        var (frame, target) = (places.Aggregate((one, other) => one.Union(other)).Inflate(Room), places[0].Center);
        foreach (var side in s_sides)
        {
            var place = Inside(Beside(frame, target, side, words));
            if (place.Intersects(frame.Inflate(Gap - 1)))
                continue;
            m_tip = TipOf(place, target, side);
            return place;
        }

        // The frame fills the window: the words lie on its lower part.
        return Inside(Around(new Point(target.X, frame.Bottom - Gap - words.Height / 2), words));
    }

    public override void Render(DrawingContext context)
    {
        var window = new RectangleGeometry(new Rect(Bounds.Size));
        context.DrawGeometry(s_shade, null, m_light is null ? window : new CombinedGeometry(GeometryCombineMode.Exclude, window, m_light));
        if (m_light is not null)
            context.DrawGeometry(null, s_frame, m_light);
        if (m_tip is not null)
            context.DrawGeometry(Brushes.White, null, m_tip);
    }

    private static Rect Around(Point centre, Size size) => new(centre - new Point(size.Width, size.Height) / 2, size);

    private static Rect Beside(Rect frame, Point target, Vector side, Size words)
    {
        var x = side.X > 0 ? frame.Right + Gap + words.Width / 2 : side.X < 0 ? frame.Left - Gap - words.Width / 2 : target.X;
        var y = side.Y > 0 ? frame.Bottom + Gap + words.Height / 2 : side.Y < 0 ? frame.Top - Gap - words.Height / 2 : target.Y;
        return Around(new Point(x, y), words);
    }

    private static PolylineGeometry TipOf(Rect words, Point target, Vector side)
    {
        var near = new Point(Between(target.X, words.Left, words.Right), Between(target.Y, words.Top, words.Bottom));
        var foot = side.X != 0 ? near.WithX(side.X > 0 ? words.Left : words.Right) : near.WithY(side.Y > 0 ? words.Top : words.Bottom);
        var across = new Vector(side.Y, side.X) * TipLength;
        return new PolylineGeometry([foot + across, foot - side * TipLength, foot - across], isFilled: true);
    }

    // The round corners have no place for the tip.
    private static double Between(double value, double from, double to)
    {
        var free = Radius + TipLength;
        return to - from <= 2 * free ? (from + to) / 2 : Math.Clamp(value, from + free, to - free);
    }

    private Rect Inside(Rect words)
    {
        var x = Math.Max(RoomAtEdge, Math.Min(words.X, Bounds.Width - RoomAtEdge - words.Width));
        var y = Math.Max(RoomAtEdge, Math.Min(words.Y, Bounds.Height - RoomAtEdge - words.Height));
        return new Rect(new Point(Math.Round(x), Math.Round(y)), words.Size);
    }
}
