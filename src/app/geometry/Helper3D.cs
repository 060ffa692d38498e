using System.Diagnostics;
using System.Numerics;

namespace Pelvora.GeometryKernel;

/// <summary>Areas of triangle meshes, and colours to tell things apart.</summary>
public static class Helper3D
{
    /// <summary>The summed area of all triangles; tris holds three indices into verts for each.</summary>
    public static decimal getArea(IReadOnlyList<int> tris, IReadOnlyList<Vector3d> verts)
    {
        var area = 0m;
        for (var i = 0; i + 2 < tris.Count; i += 3)
        {
            var (a, b, c) = (verts[tris[i]], verts[tris[i + 1]], verts[tris[i + 2]]);
            var (d1, d2, d3) = (Vector3d.Distance(a, b), Vector3d.Distance(b, c), Vector3d.Distance(c, a));
            var product = (d1 + d2 + d3) * (d1 + d2 - d3) * (d2 + d3 - d1) * (d3 + d1 - d2);
            if (product < 0)
            {
                // Rounding on a triangle that is as thin as a needle.
                Debug.WriteLine(
                    $"Tri-Flaeche NAN/ wurde ignoriert: Area:{area}vert fuer tris[i]:{tris[i + 2]} iVal:{i + 2}");
                continue;
            }
            area += Mathd.Sqrt(product) / 4;
        }
        return area;
    }

    /// <summary>The area of one side of a mesh that holds every face twice, once for each side.</summary>
    public static decimal getAreaPlaneUpper(IReadOnlyList<int> tris, IReadOnlyList<Vector3d> verts) => getArea(tris, verts) / 2;

    /// <summary>Any opaque colour.</summary>
    public static Vector4 NewRandomColor()
    {
        var random = Random.Shared;
        return new Vector4(random.NextSingle(), random.NextSingle(), random.NextSingle(), 1f);
    }
}
