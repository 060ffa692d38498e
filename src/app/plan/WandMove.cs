using Pelvora.Core;
using Side = Pelvora.Core.EnumClasses.WandAusrichtung;

namespace Pelvora.Plan;

/// <summary>Moves one side of a room to another line. The area that it sweeps over changes hands:
/// rooms back to back with it give way or follow, each along the stretch that it shares.</summary>
internal sealed class WandMove(Run moved, long target)
{
    // What must stay of a room behind the moved side, in millimetres from centre line to centre line.
    private const long SmallestDepth = 800;

    private readonly bool m_isOutwards = Math.Sign(target - moved.Line) == moved.Outwards;

    private long Behind => target + Math.Sign(target - moved.Line) * SmallestDepth;

    /// <param name="refWand">The wall with the typed length. Like those that move it keeps its record.</param>
    /// <param name="typed">How that wall must come out.</param>
    public PlanAenderung Apply(PlanGeschoss geschoss, PlanRaum raum, Guid refWand, Run typed)
    {
        var builder = new AenderungBuilder(geschoss);
        var free = Region.Swept([moved], target);
        var shapes = geschoss.Raeume.OrderBy(other => other != raum).Select(other => (Raum: other, Shape: other.AnalyzeRoom())).ToList();
        var rooms = shapes.ConvertAll(other => other.Shape.Region);
        foreach (var (other, shape) in shapes)
        {
            var isOwn = other == raum;
            var stretches = isOwn ? [moved] : FindShared(shape.Region, rooms);
            if (stretches.Count == 0)
                continue;

            var region = Reshape(shape.Region, stretches, givesWay: isOwn != m_isOutwards);
            if (region is null || (isOwn && !region.Runs.Contains(typed)))
                return Refusal.Conflict;

            if (!isOwn)
                free -= Region.Swept(stretches, target);
            builder.Rebuild(other, region, [.. shape.Traces.SelectMany(trace => Follow(trace, stretches, refWand))], shape.OffeneWaende);
        }

        // Beyond free space there may be another room, or another part of this one.
        return m_isOutwards && !IsFree(free, rooms) ? Refusal.Conflict : builder.Finish([]);
    }

    /// <summary>The stretches along which a room back to back with the moved side must give way or follow.</summary>
    private List<Run> FindShared(Region region, List<Region> rooms) =>
    [
        .. region.Runs
            // Between both there may be a corner of a third room.
            .Where(run => run.IsBackToBack(moved) && IsFree(Region.Swept([run.Beside(moved)], moved.Line), rooms))
            .Select(run => (Run: run, Stretch: FindStretch(run, region, rooms)))
            .Where(shared => !IsLeftAlone(shared.Run, isWhole: shared.Stretch == shared.Run))
            .Select(shared => shared.Stretch),
    ];

    private static bool IsFree(Region area, List<Region> rooms) => rooms.TrueForAll(room => (area & room).IsEmpty);

    // A side that moves outwards may stay before it, and one that moves inwards back to back with it. But a whole wall in line with that
    // follows: who types a slip back finds the room behind as it was.
    private bool IsLeftAlone(Run run, bool isWhole) => m_isOutwards
        ? (run.Line - target) * moved.Outwards >= 0
        : !Innenwaende.IsRoomBehind(moved, run) || (run.IsBackToBack(moved with { Line = target }) && !(isWhole && run.Line == moved.Line));

    // Measured rooms often reach a little past the next one. Up to the thickness of a wall that goes along where it can, and leaves no tooth.
    private Run FindStretch(Run run, Region region, List<Region> rooms)
    {
        var shared = run.Beside(moved);
        return shared with
        {
            From = GoesAlong(shared with { From = run.From }) ? run.From : shared.From,
            To = GoesAlong(shared with { To = run.To }) ? run.To : shared.To,
        };

        bool GoesAlong(Run longer) => longer.Length - shared.Length <= 2 * Run.HalfWall && (m_isOutwards
            ? region.Covers(Region.Swept([longer], Behind))
            : IsFree(Region.Swept([longer], target) - Region.Swept([shared], target), rooms));
    }

    /// <summary>The area of a room afterwards; none if too little would stay of it, or no proper room.</summary>
    private Region? Reshape(Region region, List<Run> stretches, bool givesWay)
    {
        if (givesWay && !region.Covers(Region.Swept(stretches, Behind)))
            return null;

        var swept = Region.Swept(stretches, target);
        var reshaped = givesWay ? region - swept : region + swept;
        return reshaped.IsOneRing ? reshaped : null;
    }

    // What lies along a moved stretch goes with it. From both ends of the stretch a new wall may lead back to the old line.
    private IEnumerable<WandTrace> Follow(WandTrace trace, List<Run> stretches, Guid refWand)
    {
        yield return trace with { IsFixed = trace.Wand.UUID == refWand };
        foreach (var stretch in stretches.Where(trace.LeadsTo))
        {
            yield return trace with { Run = trace.Run.Beside(stretch) with { Line = target }, IsFixed = trace.Run.Side == moved.Side };

            var (low, high) = (Math.Min(stretch.Line, target), Math.Max(stretch.Line, target));
            var across = moved.IsHorizontal ? Side.links : Side.unten;
            yield return trace with { Run = new Run(across, stretch.From, low, high) };
            yield return trace with { Run = new Run(across, stretch.To, low, high) };
        }
    }
}
