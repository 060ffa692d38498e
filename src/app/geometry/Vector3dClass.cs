using System.Globalization;
using System.Numerics;
using Pelvora.Core;

namespace Pelvora.GeometryKernel;

/// <summary>A point whose coordinates are texts in millimetre steps, as the records of the CAD exchange carry it.</summary>
public sealed record Vector3dClass
{
    public readonly string x;
    public readonly string y;
    public readonly string z;

    public Vector3dClass(Vector3d v) => (x, y, z) = (Format(v.x), Format(v.y), Format(v.z));

    public Vector3dClass(Vector3 v)
        : this(v.ToDecimalVec())
    {
    }

    private static string Format(decimal value) => value.ToString("0.###", CultureInfo.InvariantCulture);
}
