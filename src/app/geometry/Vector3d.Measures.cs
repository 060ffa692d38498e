/*
 * Measures vectors and splits them into parts, in decimal arithmetic. Lengths rest on Dot, since a
 * squared length is a vector's dot product with itself, and only the root is left to Mathd.Sqrt.
 * Angles normalize both vectors first, then take the arc cosine as a double. Projection divides by
 * a squared length instead of normalizing, and ProjectOnPlane and Exclude subtract its result.
 */
namespace Pelvora.GeometryKernel;

// Lengths, products, angles and projections.
public partial struct Vector3d
{
    /// <summary>
    /// A vector of exactly this length or less counts as having no direction.
    /// </summary>
    private const decimal ShortestDirection = 0.00000999999974737875m;
    /// <summary>
    /// Rounded to five decimals, so a right angle comes out very near 90 and need not equal it.
    /// </summary>
    private const decimal DegreesPerRadian = 57.29578m;

    public readonly decimal sqrMagnitude => Dot(this, this);

    public readonly decimal magnitude => Mathd.Sqrt(sqrMagnitude);

    public readonly Vector3d normalized => Normalize(this);

    public static decimal SqrMagnitude(Vector3d a) => a.sqrMagnitude;

    public static decimal Magnitude(Vector3d a) => a.magnitude;

    public static decimal Distance(Vector3d a, Vector3d b) => Mathd.Sqrt((a - b).sqrMagnitude);

    public static decimal Dot(Vector3d lhs, Vector3d rhs) => lhs.x * rhs.x + lhs.y * rhs.y + lhs.z * rhs.z;

    public static Vector3d Cross(Vector3d lhs, Vector3d rhs) => new(
        lhs.y * rhs.z - lhs.z * rhs.y,
        lhs.z * rhs.x - lhs.x * rhs.z,
        lhs.x * rhs.y - lhs.y * rhs.x);

    /// <summary>The cross product of two plan vectors: in x and z when <paramref name="zIsY"/>, else in x and y.</summary>
    public readonly decimal Cross(Vector3d v, bool zIsY) => zIsY ? x * v.z - z * v.x : x * v.y - y * v.x;

    /// <summary>The angle in degrees.</summary>
    public static decimal Angle(Vector3d from, Vector3d to) => AngleBetween(from, to) * DegreesPerRadian;

    /// <summary>The angle in radians.</summary>
    public static decimal AngleBetween(Vector3d from, Vector3d to) =>
        (decimal)Math.Acos((double)Mathd.Clamp(Dot(from.normalized, to.normalized), -1m, 1m));

    /// <summary>Whichever of a and b lies nearer to the point.</summary>
    public static Vector3d MinDistanceVec(Vector3d refPoint, Vector3d a, Vector3d b) =>
        Distance(refPoint, a) <= Distance(refPoint, b) ? a : b;

    /// <summary>Whichever of a and b lies farther from the point.</summary>
    public static Vector3d MaxDistanceVec(Vector3d refPoint, Vector3d a, Vector3d b) =>
        Distance(refPoint, a) >= Distance(refPoint, b) ? a : b;

    /// <summary>The direction of a vector; zero for one too short to have any.</summary>
    public static Vector3d Normalize(Vector3d value)
    {
        var length = value.magnitude;
        // Dividing a zero vector would throw, as decimal has no infinity. Because zero comes back
        // instead, Angle gives about 90 degrees when one side has no direction: the dot product is
        // 0.
        return length > ShortestDirection ? value / length : zero;
    }

    public void Normalize() => this = Normalize(this);

    public static Vector3d ClampMagnitude(Vector3d vector, decimal maxLength) =>
        vector.sqrMagnitude > maxLength * maxLength ? vector.normalized * maxLength : vector;

    /// <summary>
    /// The normal must have length 1. (1, -1, 0) on (0, 1, 0) has a dot product of -1, which adds
    /// (0, 2, 0) and gives (1, 1, 0).
    /// </summary>
    public static Vector3d Reflect(Vector3d inDirection, Vector3d inNormal) =>
        -2m * Dot(inNormal, inDirection) * inNormal + inDirection;

    public static Vector3d Project(Vector3d vector, Vector3d onNormal)
    {
        // Dividing by the square lets onNormal have any length: (3, 4, 0) on (2, 0, 0) gives 6 / 4
        // of it, (3, 0, 0).
        var square = onNormal.sqrMagnitude;
        return square == 0 ? zero : onNormal * Dot(vector, onNormal) / square;
    }

    /// <summary>
    /// A zero normal removes nothing, so the vector comes back unchanged.
    /// </summary>
    public static Vector3d ProjectOnPlane(Vector3d vector, Vector3d planeNormal) => vector - Project(vector, planeNormal);

    /// <summary>
    /// The direction to remove comes first, the reverse of ProjectOnPlane's order.
    /// </summary>
    public static Vector3d Exclude(Vector3d excludeThis, Vector3d fromThat) => fromThat - Project(fromThat, excludeThis);

    public static Vector3d Scale(Vector3d a, Vector3d b) => new(a.x * b.x, a.y * b.y, a.z * b.z);

    public void Scale(Vector3d scale) => this = Scale(this, scale);

    public readonly Vector3d Abs() => new(Mathd.Abs(x), Mathd.Abs(y), Mathd.Abs(z));

    /// <summary>
    /// Works axis by axis, so the result can be neither argument: (1, 5, 0) and (3, 2, 0) give (1,
    /// 2, 0).
    /// </summary>
    public static Vector3d Min(Vector3d lhs, Vector3d rhs) =>
        new(Mathd.Min(lhs.x, rhs.x), Mathd.Min(lhs.y, rhs.y), Mathd.Min(lhs.z, rhs.z));

    public static Vector3d Max(Vector3d lhs, Vector3d rhs) =>
        new(Mathd.Max(lhs.x, rhs.x), Mathd.Max(lhs.y, rhs.y), Mathd.Max(lhs.z, rhs.z));
}
