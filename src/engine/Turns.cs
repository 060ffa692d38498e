using System.Numerics;

namespace Pelvora.Engine;

/// Turns in degrees about z, then x, then y. Positive x looks down, positive y to the right.
public static class Turns
{
    private const float ToRadians = MathF.PI / 180;

    public static Quaternion FromEuler(Vector3 degrees) =>
        Quaternion.CreateFromYawPitchRoll(degrees.Y * ToRadians, degrees.X * ToRadians, degrees.Z * ToRadians);

    public static Quaternion FromEuler(float x, float y, float z) => FromEuler(new Vector3(x, y, z));

    public static Vector3 ToEuler(Quaternion rotation)
    {
        var right = Vector3.Transform(Vector3.UnitX, rotation);
        var up = Vector3.Transform(Vector3.UnitY, rotation);
        var ahead = Vector3.Transform(Vector3.UnitZ, rotation);
        // asin loses its accuracy near the poles, atan2 does not.
        var level = MathF.Sqrt(ahead.X * ahead.X + ahead.Z * ahead.Z);
        var x = MathF.Atan2(-ahead.Y, level);
        if (level < 1e-5f)
            return new Vector3(Degrees(x), Degrees(MathF.Atan2(-right.Z, right.X)), 0);
        return new Vector3(Degrees(x), Degrees(MathF.Atan2(ahead.X, ahead.Z)), Degrees(MathF.Atan2(right.Y, up.Y)));
    }

    /// Looking along the given way, upright.
    public static Quaternion Towards(Vector3 way)
    {
        var level = MathF.Sqrt(way.X * way.X + way.Z * way.Z);
        return Quaternion.CreateFromYawPitchRoll(MathF.Atan2(way.X, way.Z), MathF.Atan2(-way.Y, level), 0);
    }

    private static float Degrees(float radians)
    {
        var degrees = radians / ToRadians;
        // What is 0 but for rounding reads 0, not 360.
        return degrees < -1e-4f ? degrees + 360 : MathF.Max(degrees, 0);
    }
}
