/*
 * Holds three decimal coordinates and converts them to and from the float vectors of
 * System.Numerics. Operators and conversions return new values, while the setters, the indexer and
 * Set change the variable they are called on. Equality and hashing compare exact coordinates, and
 * EqualsOffset is the tolerant test beside them. Conversions to float round, so a value that goes
 * there and back may differ from the one that started.
 */
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Pelvora.GeometryKernel;

/// <summary>A point or direction of the floor plan in metres, exact to the last typed digit.
/// y is the height; the plan lies in x (right) and z (forward).</summary>
public partial struct Vector3d : IEquatable<Vector3d>
{
    /// <summary>
    /// Closeness does not carry over: points at 0, 0.06 and 0.12 along x match their neighbours,
    /// but the first does not match the last.
    /// </summary>
    private const decimal SamePlaceDistance = 0.1m;

    /// <summary>
    /// Writable in place, so a vector used as a variable can change its hash code.
    /// </summary>
    public decimal x;
    public decimal y;
    public decimal z;

    // Whole-number arguments fit decimal and float alike: decimal is meant.
    [OverloadResolutionPriority(1)]
    public Vector3d(decimal x, decimal y, decimal z)
    {
        this.x = x;
        this.y = y;
        this.z = z;
    }

    /// <summary>
    /// The cast rounds to about seven significant digits, so 0.1f becomes 0.1. It throws on NaN,
    /// infinity and values beyond the range of decimal.
    /// </summary>
    public Vector3d(float x, float y, float z)
        : this((decimal)x, (decimal)y, (decimal)z)
    {
    }

    public Vector3d(decimal x, decimal y)
        : this(x, y, 0.0m)
    {
    }

    public Vector3d(decimal all)
        : this(all, all, all)
    {
    }

    /// <summary>
    /// Builds a new value at each call, so changing a copy cannot alter the constant for others.
    /// </summary>
    public static Vector3d zero => new(0.0m, 0.0m, 0.0m);
    public static Vector3d one => new(1m, 1m, 1m);
    public static Vector3d forward => new(0.0m, 0.0m, 1m);
    public static Vector3d fwd => forward;
    public static Vector3d back => new(0.0m, 0.0m, -1m);
    public static Vector3d up => new(0.0m, 1m, 0.0m);
    public static Vector3d down => new(0.0m, -1m, 0.0m);
    public static Vector3d right => new(1m, 0.0m, 0.0m);
    public static Vector3d left => new(-1m, 0.0m, 0.0m);

    /// <summary>
    /// Counts 0 for x, 1 for y and 2 for z; other indexes throw on reading and writing alike.
    /// </summary>
    public decimal this[int index]
    {
        readonly get => index switch
        {
            0 => x,
            1 => y,
            2 => z,
            _ => throw InvalidIndex(),
        };
        set
        {
            switch (index)
            {
                case 0: x = value; break;
                case 1: y = value; break;
                case 2: z = value; break;
                default: throw InvalidIndex();
            }
        }
    }

    public static Vector3d operator +(Vector3d a, Vector3d b) => new(a.x + b.x, a.y + b.y, a.z + b.z);

    public static Vector3d operator -(Vector3d a, Vector3d b) => new(a.x - b.x, a.y - b.y, a.z - b.z);

    public static Vector3d operator -(Vector3d a) => new(-a.x, -a.y, -a.z);

    public static Vector3d operator *(Vector3d a, decimal d) => new(a.x * d, a.y * d, a.z * d);

    public static Vector3d operator *(decimal d, Vector3d a) => a * d;

    /// <summary>The dot product.</summary>
    public static decimal operator *(Vector3d v, Vector3d w) => Dot(v, w);

    /// <summary>
    /// A divisor of 0 throws, unlike float division, so callers test for it first, as Normalize and
    /// Project do.
    /// </summary>
    public static Vector3d operator /(Vector3d a, decimal d) => new(a.x / d, a.y / d, a.z / d);

    public static bool operator ==(Vector3d lhs, Vector3d rhs) => lhs.Equals(rhs);

    public static bool operator !=(Vector3d lhs, Vector3d rhs) => !lhs.Equals(rhs);

    public static Vector3 VecDToVec3(Vector3d val) => val.ToVector3();

    /// <summary>
    /// Floats do not convert to decimal implicitly, so this picks the float constructor with its
    /// rounding.
    /// </summary>
    public static Vector3d Vec3ToVecD(Vector3 val) => new(val.X, val.Y, val.Z);

    /// <summary>The plan point (x, z) at height 0.</summary>
    public static Vector3d FromVector2(Vector2 v2) => new((decimal)v2.X, 0m, (decimal)v2.Y);

    public void Set(decimal new_x, decimal new_y, decimal new_z) => this = new Vector3d(new_x, new_y, new_z);

    public void Set(Vector3d ve) => this = ve;

    public readonly bool Equals(Vector3d other) => x == other.x && y == other.y && z == other.z;

    public override readonly bool Equals(object? other) => other is Vector3d vector && Equals(vector);

    /// <summary>
    /// Decimals of equal value hash alike whatever their trailing zeros, so 1.0 and 1.00 agree here
    /// as they do in Equals.
    /// </summary>
    public override readonly int GetHashCode() => HashCode.Combine(x, y, z);

    /// <summary>Whether both points lie less than 0.1 m apart.</summary>
    public readonly bool EqualsOffset(Vector3d other) => Distance(this, other) < SamePlaceDistance;

    public readonly Vector3 ToVector3() => new((float)x, (float)y, (float)z);

    public readonly Vector3dClass ToVec3Class() => new(this);

    /// <summary>The plan point (x, z).</summary>
    public readonly Vector2 ToVector2() => new((float)x, (float)z);

    /// <summary>
    /// Puts the plan's z where a flat x and y test expects it, as ScaleMesh.Contains needs for its
    /// footprint. Swapping twice restores the vector.
    /// </summary>
    public readonly Vector3d ReturnSwapedYZVec() => new(x, z, y);

    /// <summary>
    /// Keeps four significant digits, so 1234.5678 shows as 1235; the text is for reading, not for
    /// restoring the value.
    /// </summary>
    public override readonly string ToString() =>
        string.Format(CultureInfo.CurrentCulture, "({0:G04}, {1:G04}, {2:G04})", x, y, z);

    public readonly string ToString(string format)
    {
        var culture = CultureInfo.CurrentCulture;
        return $"({x.ToString(format, culture)}, {y.ToString(format, culture)}, {z.ToString(format, culture)})";
    }

    /// <summary>
    /// Plain G keeps the digits of a decimal, trailing zeros included, so 1.50 keeps both decimals.
    /// </summary>
    public readonly string ToShortesString() => string.Format(CultureInfo.CurrentCulture, "{0:G},{1:G},{2:G}", x, y, z);

    /// <summary>
    /// Returns the exception instead of throwing it, so the getter's switch expression and the
    /// setter's statement can both throw it themselves.
    /// </summary>
    private static IndexOutOfRangeException InvalidIndex() => new("Invalid Vector3d index!");
}
