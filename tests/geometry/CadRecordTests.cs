/*
 * Checks the JSON text of a wall record and the rounding of its points to three decimals.
 */
using System.Numerics;
using Pelvora.GeometryKernel;
using Xunit;

namespace Pelvora.Tests.GeometryKernel;

public class CadRecordTests
{
    [Fact]
    public void TheDesktopProgramsFindTheFieldsWhereTheyExpectThem()
    {
        // One point comes from decimals and one from floats, and isInside is left unset. The text
        // must still show 5.0m as "5", -4.8f as "-4.8" and isInside as 0.
        var wall = new Wall
        {
            height = 2.6,
            data3d = [new Vector3dClass(new Vector3d(0, 0, 5.0m)), new Vector3dClass(new Vector3(4, 0, -4.8f))],
            sortNum = 2,
            ausrichtung = 3,
        };

        Assert.Equal(
            """{"height":2.6,"data3d":[{"x":"0","y":"0","z":"5"},{"x":"4","y":"0","z":"-4.8"}],"sortNum":2,"isInside":0,"ausrichtung":3}""",
            wall.ToJson());
    }

    [Fact]
    public void PointsAreEqualToTheMillimetre()
    {
        // 1.23456 rounds up to "1.235" and 1.0001 drops to "1".
        var point = new Vector3dClass(new Vector3d(1.0001m, 0.25m, 1.23456m));

        Assert.Equal(("1", "0.25", "1.235"), (point.x, point.y, point.z));
        Assert.Equal(new Vector3dClass(new Vector3d(1, 0.25m, 1.235m)), point);
    }
}
