using System.Numerics;

namespace Pelvora.Engine;

public sealed class BoxCollider : Collider
{
    public Vector3 Center { get; set; }
    public Vector3 Size { get; set; } = Vector3.One;

    protected override Bounds LocalBounds => Bounds.Around(Center, Size);

    protected override (float Distance, Vector3 Normal)? CastLocal(Ray ray)
    {
        if (LocalBounds.Cross(ray) is not { Enter: >= 0 } way)
            return null;
        // The side that was entered is the one the place lies nearest to, measured in half sizes.
        var place = (ray.At(way.Enter) - Center) / Vector3.Max(Size, new Vector3(1e-6f));
        var far = Vector3.Abs(place);
        var normal = far.X >= far.Y && far.X >= far.Z ? Vector3.UnitX : far.Y >= far.Z ? Vector3.UnitY : Vector3.UnitZ;
        return (way.Enter, Vector3.Dot(place, normal) < 0 ? -normal : normal);
    }
}
