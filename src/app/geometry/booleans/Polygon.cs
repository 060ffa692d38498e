using System.Numerics;

namespace Pelvora.GeometryKernel.Booleans;

/// <summary>A flat convex piece of a surface. It keeps the plane of the triangle it was cut from:
/// that of a thin sliver's own corners would be a guess.</summary>
internal sealed record Polygon(Facet Facet, Plane Plane, Vector3[] Vertices)
{
    public Polygon(Facet facet)
        : this(facet, facet.Plane, facet.Corners)
    {
    }

    public Polygon Flip() => this with { Plane = Plane.Flipped, Vertices = [.. Vertices.Reverse()] };
}
