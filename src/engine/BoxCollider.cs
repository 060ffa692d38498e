/*
 * Casts a ray against a box in the collider's local space: Bounds.Cross gives the distance, then a
 * pass over the axes finds the side that was hit.
 */
using System.Numerics;

namespace Pelvora.Engine;

public sealed class BoxCollider : Collider
{
    public Vector3 Center { get; set; }
    public Vector3 Size { get; set; } = Vector3.One;

    protected override Bounds LocalBounds => Bounds.Around(Center, Size);

    protected override (float Distance, Vector3 Normal)? CastLocal(Ray ray)
    {
        // A ray that starts inside enters at a negative distance and so counts as no hit.
        if (LocalBounds.Cross(ray) is not { Enter: >= 0 } way)
            return null;
        // Of the sides that face it the ray is in the box once it has passed the last.
        var (last, normal) = (float.NegativeInfinity, Vector3.Zero);
        for (var axis = 0; axis < 3; axis++)
        {
            var towards = MathF.Sign(ray.Direction[axis]);
            var entered = (Center[axis] - towards * Size[axis] / 2 - ray.Origin[axis]) / ray.Direction[axis];
            // On an edge or corner the times are equal, and the earlier axis keeps the normal.
            if (towards == 0 || entered <= last)
                continue;
            (last, normal) = (entered, Vector3.Zero);
            normal[axis] = -towards;
        }
        return (way.Enter, normal);
    }
}
