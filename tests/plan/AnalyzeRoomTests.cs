using Pelvora.Core;
using Pelvora.GeometryKernel;
using Pelvora.Plan;
using Xunit;
using Side = Pelvora.Core.EnumClasses.WandAusrichtung;

namespace Pelvora.Tests.Plan;

public class AnalyzeRoomTests
{
    private static readonly PlanRaum s_lShape = TestPlan.RoomOf(1, (0, 0), (4.2m, 0), (4.2m, 2.1m), (2.1m, 2.1m), (2.1m, 4.2m), (0, 4.2m));

    [Fact]
    public void WallsAreNumberedRoundTheRoomFromTheLowestOne()
    {
        var unsorted = s_lShape.RaumWaende.Reverse().Select(wand => wand with { Ausrichtung = Side.none });

        var grundriss = (s_lShape with { RaumWaende = [.. unsorted] }).AnalyzeRoom();

        Assert.Equal(
            [Side.unten, Side.rechts, Side.oben, Side.rechts, Side.oben, Side.links],
            grundriss.RaumWaende.Select(wand => wand.Ausrichtung));
        Assert.Equal(s_lShape.RaumWaende.Select(wand => wand.UUID), grundriss.RaumWaende.Select(wand => wand.UUID));
        Assert.Equal([4.1m, 2m, 2m, 2m, 2m, 4.1m], grundriss.RaumWaende.Select(wand => wand.Laenge));
        Assert.Equal((12.40m, 14.08m), (grundriss.Flaeche, grundriss.Grundflaeche));
        Assert.False(grundriss.HatLoch);
    }

    [Fact]
    public void TheOutlineFollowsTheOuterFacesWithTrueCorners() => Assert.Equal(
        [(-0.05m, -0.05m), (4.25m, -0.05m), (4.25m, 2.15m), (2.15m, 2.15m), (2.15m, 4.25m), (-0.05m, 4.25m)],
        s_lShape.AnalyzeRoom().Umriss.Single().Select(corner => (corner.x, corner.z)));

    [Fact]
    public void TheExtremesReachOverTheOuterFaces() => Assert.Equal(
        new CustomRect.CRect(-0.05m, 4.25m, 4.3m, 4.3m),
        s_lShape.AnalyzeRoom().FindeExtremPunkteRaum());

    // Stored rooms: an upper side of two pieces, a box that ends a millimetre early, a step of 3 cm.
    [Fact]
    public void PiecesAndRoundedEndsCloseARoom()
    {
        var raum = TestPlan.RoomOf(1, (0, 0), (4, 0), (4, 3), (2, 3), (1.5m, 3), (1.5m, 3.03m), (0, 3.03m));
        var waende = raum.RaumWaende.ToList();
        waende[1] = waende[1] with { Box = new DecimalBox(waende[1].Box.Center, waende[1].Box.Size - new Vector3d(0, 0, 0.002m)) };
        raum = raum with { RaumWaende = waende };

        var grundriss = raum.AnalyzeRoom();

        Assert.Equal(raum.RaumWaende.Select(wand => wand.UUID), grundriss.RaumWaende.Select(wand => wand.UUID));
        Assert.Equal(
            [(0, 0), (4, 0), (4, 3), (1.5m, 3), (1.5m, 3.03m), (0, 3.03m)],
            grundriss.Ringe.Single().Select(corner => (corner.x, corner.z)));
        Assert.Equal(0.03m, grundriss.RaumWaende[4].Laenge);
    }

    // Files from elsewhere may hold one. The middle of its wall is stored to the millimetre.
    [Theory]
    [InlineData(3.001, 3.001)]
    [InlineData(3.001, 3.000)]
    [InlineData(2.999, 2.999)]
    [InlineData(2.999, 3.000)]
    [InlineData(2.999, 2.9995)]
    public void AStepOfAMillimetreClosesARoomToo(double upper, double middle)
    {
        var raum = TestPlan.RoomOf(1, (0, 0), (4, 0), (4, 3), (2, 3), (2, (decimal)upper), (0, (decimal)upper));
        var step = raum.RaumWaende[3];
        raum = raum with
        {
            RaumWaende = [.. raum.RaumWaende.Select(wand => wand == step ? step with { Box = step.Box with { Center = step.Box.Center.newZVec((decimal)middle) } } : wand)],
        };

        var grundriss = raum.AnalyzeRoom();
        Assert.Equal(raum.RaumWaende.Select(wand => wand.UUID), grundriss.RaumWaende.Select(wand => wand.UUID));
        Assert.Equal((decimal)upper, grundriss.Ringe.Single()[4].z);
    }

    [Fact]
    public void WallsThatDoNotCloseAreReported()
    {
        var raum = TestPlan.TileRoom(1, 0, 0);
        raum = raum with { RaumWaende = [.. raum.RaumWaende.Skip(1)] };

        var grundriss = raum.AnalyzeRoom();

        Assert.Equal(raum.RaumWaende, grundriss.OffeneWaende);
        Assert.Empty(grundriss.RaumWaende);
        Assert.Equal((0m, false), (grundriss.Flaeche, grundriss.HatLoch));
    }

    [Fact]
    public void ACourtyardIsAHole()
    {
        var around = TestPlan.Room(1, 0, 0, 6, 6);
        var inside = TestPlan.Room(1, 2, 2, 2, 2);

        var grundriss = (around with { RaumWaende = [.. around.RaumWaende, .. inside.RaumWaende] }).AnalyzeRoom();

        Assert.True(grundriss.HatLoch);
        Assert.Equal((5.9m * 5.9m) - (2.1m * 2.1m), grundriss.Flaeche);
        Assert.Equal([0, 1, 2, 3, 4, 5, 6, 7], grundriss.RaumWaende.Select(wand => wand.SortNum));
        Assert.Equal(Side.oben, grundriss.RaumWaende[4].Ausrichtung);
    }
}
