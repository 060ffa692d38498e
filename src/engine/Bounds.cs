/*
 * Keeps an axis-aligned box as an immutable value, so each operation returns a new one. Of and
 * Transform start from Empty and grow it with With; since its limits are inverted infinities, the
 * first point becomes both corners. Cross meets a ray with the box, which BoxCollider uses for its
 * casts.
 */
using System.Numerics;

namespace Pelvora.Engine;

/// A box along the axes.
public readonly record struct Bounds(Vector3 Min, Vector3 Max)
{
    /// Holds nothing; joined with something it becomes that.
    public static readonly Bounds Empty = new(new Vector3(float.PositiveInfinity), new Vector3(float.NegativeInfinity));

    /// <summary>
    /// One axis is enough, because Empty is inverted on all three and With fills them together.
    /// </summary>
    public bool IsEmpty => Min.X > Max.X;
    public Vector3 Center => (Min + Max) / 2;
    public Vector3 Size => IsEmpty ? Vector3.Zero : Max - Min;
    public Vector3 Extents => Size / 2;

    public IEnumerable<Vector3> Corners
    {
        get
        {
            // The bits of i choose the side on x, y and z: 5 is binary 101 and gives Max.X, Min.Y,
            // Max.Z.
            for (var i = 0; i < 8; i++)
                yield return new Vector3((i & 1) == 0 ? Min.X : Max.X, (i & 2) == 0 ? Min.Y : Max.Y, (i & 4) == 0 ? Min.Z : Max.Z);
        }
    }

    public static Bounds Around(Vector3 center, Vector3 size) => new(center - size / 2, center + size / 2);

    public static Bounds Of(ReadOnlySpan<Vector3> points)
    {
        var bounds = Empty;
        foreach (var point in points)
            bounds = bounds.With(point);
        return bounds;
    }

    public Bounds With(Vector3 point) => new(Vector3.Min(Min, point), Vector3.Max(Max, point));

    public Bounds With(Bounds other) => new(Vector3.Min(Min, other.Min), Vector3.Max(Max, other.Max));

    public bool Contains(Vector3 point) => Vector3.Clamp(point, Min, Max) == point;

    /// The box along the axes around this one after a turn.
    public Bounds Transform(Matrix4x4 matrix)
    {
        // Infinite corners multiplied by zeros in the matrix would give NaN.
        if (IsEmpty)
            return this;
        // The result can be larger than the turned box: a square of side 2 turned by 45° gets a
        // box of side 2.83.
        return Corners.Aggregate(Empty, (bounds, corner) => bounds.With(Vector3.Transform(corner, matrix)));
    }

    /// Where the ray enters the box and where it leaves, in lengths of its direction; null when it passes by.
    public (float Enter, float Leave)? Cross(Ray ray)
    {
        float enter = float.NegativeInfinity, leave = float.PositiveInfinity;
        for (var axis = 0; axis < 3; axis++)
        {
            var (from, way) = (ray.Origin[axis], ray.Direction[axis]);
            // A ray parallel to these two sides never crosses them, and dividing by 0 could give
            // NaN; it only has to start between them.
            if (way == 0)
            {
                if (from < Min[axis] || from > Max[axis])
                    return null;
                continue;
            }
            // Against a negative direction the far side comes first, hence Min and Max below: from
            // 3 with direction -2, the sides -1 and 1 give 2 and 1.
            var (a, b) = ((Min[axis] - from) / way, (Max[axis] - from) / way);
            enter = MathF.Max(enter, MathF.Min(a, b));
            leave = MathF.Min(leave, MathF.Max(a, b));
        }
        // The ray is inside only while it is between all three pairs of sides. A start inside the
        // box gives a negative enter.
        return enter <= leave && leave >= 0 ? (enter, leave) : null;
    }
}
