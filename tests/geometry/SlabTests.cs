/*
 * Checks the way from an outline text to an area and to an extruded slab. A line holds one corner
 * as "x;z" and a blank line starts the next ring; what an odd number of rings encloses is filled.
 * The area is tested against known shapes, against random rectangles counted field by field, and
 * against the triangles of the finished mesh. Triangulate puts its slabs into World.Main, which
 * outlives a test, so the tests destroy them.
 */
using System.Globalization;
using System.Numerics;
using Pelvora.Engine;
using Pelvora.GeometryKernel;
using Xunit;

namespace Pelvora.Tests.GeometryKernel;

public class SlabTests
{
    /// <summary>
    /// The inner ring of the hole in a hole is filled again: 81 - 49 + 4 = 36. Where the hole
    /// touches a corner and an edge, its four corners enclose 3, which leaves 16 - 3 = 13. Ring
    /// direction, closing points, blanks and corners on a straight edge make no difference.
    /// </summary>
    [Theory]
    [InlineData("rectangle", "0;0\n4;0\n4;3\n0;3", 12)]
    [InlineData("clockwise", "0;0\n0;3\n4;3\n4;0\n0;0", 12)]
    [InlineData("hole", "0;0\n4;0\n4;3\n0;3\n\n1;1\n2;1\n2;2\n1;2", 11)]
    [InlineData("hole in a hole", "0;0\n9;0\n9;9\n0;9\n\n1;1\n8;1\n8;8\n1;8\n\n2;2\n4;2\n4;4\n2;4", 81 - 49 + 4)]
    [InlineData("two pieces", "0;0\n1;0\n1;1\n0;1\n\n\n5;5\n7;5\n7;6\n5;6", 3)]
    [InlineData("hole that touches an edge", "0;0\n4;0\n4;4\n0;4\n\n0;1\n1;1\n1;2\n0;2", 15)]
    [InlineData("hole that touches a corner and an edge", "0;0\n4;0\n4;4\n0;4\n\n0;0\n2;1\n4;2\n1;2", 13)]
    [InlineData("corners in the middle of an edge", "0;0\n1;0\n2;0\n4;0\n4;1.5\n4;3\n0;3\n0;1", 12)]
    [InlineData("windows line ends and blanks", " 0;0 \r\n4;0\r\n4;3\t\r\n0;3\r\n", 12)]
    [InlineData("decimal commas", "0;0\n4,5;0\n4,5;2\n0;2", 9)]
    [InlineData("no area", "0;0\n4;0", 0)]
    [InlineData("nothing", "", 0)]
    public void TheAreaIsWhatAnOddNumberOfRingsEncloses(string shape, string outline, double area)
    {
        Assert.Equal(area, (double)Triangulator.areaTriangulation(outline), 5);

        var slab = Triangulator.Triangulate(outline, extrude: true, shape);
        // The area function and the mesh are measured separately, so an error in just one of them
        // shows.
        Assert.Equal(area, UpwardArea(slab, -1), 4);
        slab.Destroy();
    }

    // Rectangles on a coarse grid share edges and corners all the time. Counting the odd fields gives the same area.
    [Fact]
    public void OutlinesThatTouchEverywhereKeepTheirArea()
    {
        // The fixed seed makes a failing outline come back on the next run.
        var random = new Random(3);
        for (var i = 0; i < 1000; i++)
        {
            var outline = new PointString();
            // A ring starts at 5 at most and is at most 6 long, so the highest field is 10 and 12
            // fields are enough.
            var isOdd = new bool[12, 12];
            for (var ring = 0; ring < 7; ring++)
            {
                var (x, z, width, depth) = (random.Next(6), random.Next(6), random.Next(1, 7), random.Next(1, 7));
                outline.setPoints([new(x, 0, z), new(x + width, 0, z), new(x + width, 0, z + depth), new(x, 0, z + depth)]);
                // The operator appends to outline itself, so its result can be dropped. The added
                // line break leaves a blank line, without which the next rectangle would join the
                // same ring.
                _ = outline + "\n";
                // Counts through the rectangle row by row: the remainder is the column, the
                // quotient the row. Toggling makes two rings over the same field cancel out.
                for (var field = 0; field < width * depth; field++)
                    isOdd[x + field % width, z + field / width] ^= true;
            }

            Assert.Equal(isOdd.Cast<bool>().Count(odd => odd), (double)Triangulator.areaTriangulation(outline.PointStr), 4);
        }
    }

    [Fact]
    public void TheOriginOfASlabLiesInItsPlaneAndTheMiddleOfTheOutline()
    {
        var slab = Triangulator.Triangulate("1;1\n5;1\n5;4\n1;4", extrude: true, "Boden_1");
        var mesh = slab.Get<MeshRenderer>()!.Mesh!;
        // Taken from the corners that triangles use, since vertices outside any triangle are never
        // seen but would widen the bounds.
        var used = Bounds.Of([.. mesh.Triangles.Select(corner => mesh.Vertices[corner])]);

        // The middle of 1 to 5 and 1 to 4 is (3, 2.5). The outline's second number becomes y here,
        // and the body reaches from that plane to z = -1.
        Assert.Equal(new Vector3(3, 2.5f, 0), slab.Position);
        Assert.Equal(new Bounds(new Vector3(-2, -1.5f, -1), new Vector3(2, 1.5f, 0)), used);
        Assert.NotNull(Picking.Nearest(World.Main, new Ray(new Vector3(2, 2, -9), Vector3.UnitZ)));
        slab.Destroy();
    }

    [Theory]
    [InlineData("de-DE")]
    [InlineData("en-US")]
    public void PointsReadTheSameInEveryLanguage(string culture)
    {
        // The culture belongs to the thread, so it is put back in the finally block even when an
        // assertion fails.
        var before = CultureInfo.CurrentCulture;
        CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo(culture);
        try
        {
            var outline = new PointString();
            outline.setPoints([new(0.5m, 0, 0), new(4.865m, 0, 0), new(4.865m, 0, 2), new(0.5m, 0, 2)]);

            Assert.StartsWith("0.5;0\n4.865;0\n", outline.PointStr);
            // (4.865 - 0.5) * 2 = 8.73. A decimal comma in the text or a wrongly read point would
            // change it.
            Assert.Equal(8.73, (double)Triangulator.areaTriangulation(outline.PointStr), 5);
        }
        finally
        {
            CultureInfo.CurrentCulture = before;
        }
    }

    [Fact]
    public void TheTextureRepeatsEveryMetreOrCoversTheWhole()
    {
        var box = new Bounds(new Vector3(1, 2, 0), new Vector3(5, 4, 0));

        // Weighted coordinates are the distance from the lower corner in metres: 3.5 - 1 = 2.5 and
        // 3 - 2 = 1. Unweighted ones are divided by the size, so the upper corner becomes (1, 1).
        Assert.Equal([new Vector2(2.5f, 1)], Triangulator.calcUVMapping(box, [new Vector3(3.5f, 3, 0)], weighted: true));
        Assert.Equal([Vector2.One], Triangulator.calcUVMapping(box, [box.Max], weighted: false));
    }

    // Seen from one side only, at the depth of the slab's face.
    private static double UpwardArea(SceneObject slab, float depth)
    {
        var mesh = slab.Get<MeshRenderer>()!.Mesh!;
        return mesh.Triangles.Chunk(3)
            .Select(corners => Array.ConvertAll(corners, corner => mesh.Vertices[corner]))
            .Where(corners => Array.TrueForAll(corners, corner => corner.Z == depth))
            .Sum(corners => Math.Max(0, Vector3.Cross(corners[1] - corners[0], corners[2] - corners[0]).Z) / 2.0);
    }
}
