using System.Numerics;

namespace Pelvora.Engine;

public readonly record struct Ray(Vector3 Origin, Vector3 Direction)
{
    public Vector3 At(float distance) => Origin + Direction * distance;

    /// The direction keeps its length in the new space, so that distances along the ray stay the same numbers.
    public Ray Transform(Matrix4x4 matrix) => new(Vector3.Transform(Origin, matrix), Vector3.TransformNormal(Direction, matrix));

    /// Where the ray meets a triangle from its outside, in lengths of its direction.
    public float? Cross(Vector3 a, Vector3 b, Vector3 c)
    {
        var (ab, ac) = (b - a, c - a);
        var normal = Vector3.Cross(ab, ac);
        var slope = -Vector3.Dot(Direction, normal);
        if (slope <= 0)
            return null;
        var from = Origin - a;
        var aside = Vector3.Cross(from, Direction);
        var v = Vector3.Dot(ac, aside);
        var w = -Vector3.Dot(ab, aside);
        var distance = Vector3.Dot(from, normal);
        return v >= 0 && w >= 0 && v + w <= slope && distance >= 0 ? distance / slope : null;
    }
}
