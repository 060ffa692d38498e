using Pelvora.GeometryKernel;
using Pelvora.Plan;
using static Pelvora.Core.EnumClasses;
using Side = Pelvora.Core.EnumClasses.WandAusrichtung;

namespace Pelvora.Tests.Plan;

/// <summary>Small plans. A tile is 2 m wide inside, and from one to the next it is 2.1 m.</summary>
internal static class TestPlan
{
    public const decimal Pitch = 2.1m;

    /// <summary>A room of one tile, by column and row of the grid; the first tile has its lower left corner at (0, 0).</summary>
    public static PlanRaum TileRoom(int id, int column, int row) => Room(id, column * Pitch, row * Pitch, Pitch, Pitch);

    /// <summary>Eight rooms of one tile round a free ninth one.</summary>
    public static PlanRaum[] RoundATile() => [.. Enumerable.Range(0, 9).Where(i => i != 4).Select(i => TileRoom(i, i % 3, i / 3))];

    /// <summary>A rectangular room between the centre lines of its walls.</summary>
    public static PlanRaum Room(int id, decimal x, decimal z, decimal width, decimal depth) =>
        RoomOf(id, (x, z), (x + width, z), (x + width, z + depth), (x, z + depth));

    /// <summary>A room with these corners between centre lines, given counter-clockwise.</summary>
    public static PlanRaum RoomOf(int id, params (decimal X, decimal Z)[] corners) => new(
        Guid.NewGuid(), id, 1, [.. corners.Select((corner, i) => Wall(corner, corners[(i + 1) % corners.Length]))]);

    public static PlanWand Wall((decimal X, decimal Z) from, (decimal X, decimal Z) to)
    {
        var (dx, dz) = (to.X - from.X, to.Z - from.Z);
        var side = dx > 0 ? Side.unten : dx < 0 ? Side.oben : dz > 0 ? Side.rechts : Side.links;
        var centre = new Vector3d((from.X + to.X) / 2, 1.7m, (from.Z + to.Z) / 2);
        return new PlanWand(Guid.NewGuid(), side, -1, new DecimalBox(centre, new Vector3d(Math.Abs(dx) + 0.1m, 2.6m, Math.Abs(dz) + 0.1m)));
    }

    public static PlanGeschoss Storey(params PlanRaum[] rooms) => new(1, rooms, []);

    /// <summary>The box of a tile, half a wall larger on each side.</summary>
    public static CustomRect.CRect Tile(int column, int row) =>
        new(column * Pitch - 0.05m, (row + 1) * Pitch + 0.05m, Pitch + 0.1m, Pitch + 0.1m);

    /// <summary>In the middle of its wall. A door may lead through a second one.</summary>
    public static PlanElement Element(Tervana_Bauteil kind, PlanWand wand, PlanWand? behind = null, decimal width = 1m)
    {
        var middle = wand.Box.isHorizontal ? wand.Box.Center.x : wand.Box.Center.z;
        return new PlanElement(Guid.NewGuid(), kind, [wand.UUID, behind?.UUID ?? Guid.Empty], middle, width);
    }

    public static PlanWand At(this PlanRaum room, Side side) => room.RaumWaende.First(wand => wand.Ausrichtung == side);

    /// <summary>The lengths of all walls in walk order.</summary>
    public static IEnumerable<decimal> Lengths(this PlanRaum room) =>
        room.RaumWaende.OrderBy(wand => wand.SortNum).Select(wand => wand.Laenge);
}
