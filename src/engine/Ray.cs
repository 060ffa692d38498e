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
        var normal = Vector3.Cross(b - a, c - a);
        var slope = -Vector3.Dot(Direction, normal);
        if (slope <= 0 || Turn(a, b) > 0 || Turn(b, c) > 0 || Turn(c, a) > 0)
            return null;
        var distance = Vector3.Dot(Origin - a, normal);
        return distance >= 0 ? distance / slope : null;
    }

    // On which side of the ray an edge passes. From its other end this is the same number with the other sign, to the last
    // digit: no ray slips through between two triangles that share the edge.
    private double Turn(Vector3 from, Vector3 to)
    {
        var (fromX, fromY, fromZ) = ((double)from.X - Origin.X, (double)from.Y - Origin.Y, (double)from.Z - Origin.Z);
        var (toX, toY, toZ) = ((double)to.X - Origin.X, (double)to.Y - Origin.Y, (double)to.Z - Origin.Z);
        return Direction.X * (fromY * toZ - fromZ * toY)
            + Direction.Y * (fromZ * toX - fromX * toZ)
            + Direction.Z * (fromX * toY - fromY * toX);
    }
}
