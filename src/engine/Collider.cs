using System.Numerics;

namespace Pelvora.Engine;

/// A shape that rays can hit.
public abstract class Collider : Component
{
    /// In the world.
    public Bounds Bounds => LocalBounds.Transform(Object.LocalToWorld);

    protected abstract Bounds LocalBounds { get; }

    /// Where a ray of the world first meets the shape from outside.
    public Hit? Cast(Ray ray, float maxDistance = float.PositiveInfinity)
    {
        var local = ray.Transform(Object.WorldToLocal);
        if (LocalBounds.Cross(local) == null || CastLocal(local) is not { } found || found.Distance > maxDistance)
            return null;
        var normal = Vector3.TransformNormal(found.Normal, Matrix4x4.Transpose(Object.WorldToLocal));
        return new Hit(Object, this, ray.At(found.Distance), Vector3.Normalize(normal), found.Distance);
    }

    protected abstract (float Distance, Vector3 Normal)? CastLocal(Ray ray);
}

/// What a ray met, and where in the world.
public sealed record Hit(SceneObject Object, Collider Collider, Vector3 Point, Vector3 Normal, float Distance);
