/*
 * Replaces or shifts a single coordinate of a point and converts float vectors to decimal ones.
 * Each addTo method computes the new coordinate and hands it to the matching new…Vec method, which
 * builds the result from it and the two untouched coordinates. The vector passed in stays as it
 * was, so a caller has to use the returned value.
 */
using System.Numerics;
using Pelvora.GeometryKernel;

namespace Pelvora.Core;

/// <summary>Small helpers for points, boxes, wall lines and the place of scene objects.</summary>
public static partial class ExtensionMethods
{
    public static Vector3d newXVec(this Vector3d v, decimal c) => new(c, v.y, v.z);

    public static Vector3d newYVec(this Vector3d v, decimal c) => new(v.x, c, v.z);

    public static Vector3d newZVec(this Vector3d v, decimal c) => new(v.x, v.y, c);

    public static Vector3 newXVec(this Vector3 v, float c) => v with { X = c };

    public static Vector3 newYVec(this Vector3 v, float c) => v with { Y = c };

    public static Vector3 newZVec(this Vector3 v, float c) => v with { Z = c };

    public static Vector3d addToXAxis(this Vector3d v, decimal d) => v.newXVec(v.x + d);

    public static Vector3d addToYAxis(this Vector3d v, decimal d) => v.newYVec(v.y + d);

    public static Vector3d addToZAxis(this Vector3d v, decimal d) => v.newZVec(v.z + d);

    public static Vector3 addToXAxis(this Vector3 v, float d) => v.newXVec(v.X + d);

    public static Vector3 addToYAxis(this Vector3 v, float d) => v.newYVec(v.Y + d);

    public static Vector3 addToZAxis(this Vector3 v, float d) => v.newZVec(v.Z + d);

    public static Vector3d ToDecimalVec(this Vector3 v) => Vector3d.Vec3ToVecD(v);

    public static Vector3dClass ToVec3Class(this Vector3 v) => new(v);

    /// <summary>
    /// Builds a new list in the order of the input; an empty input gives an empty list.
    /// </summary>
    public static List<Vector3d> ToVecD(this IReadOnlyList<Vector3> vectors) => [.. vectors.Select(ToDecimalVec)];

    /// <summary>
    /// Arrays bind to this overload rather than to the list one, so they come back as arrays of the
    /// same length.
    /// </summary>
    public static Vector3d[] ToVecD(this Vector3[] vectors) => Array.ConvertAll(vectors, ToDecimalVec);
}
