using Pelvora.GeometryKernel;
using Side = Pelvora.Core.EnumClasses.WandAusrichtung;

namespace Pelvora.Plan;

/// <summary>Moves a side of a room as a whole. The area that it sweeps over changes hands:
/// rooms back to back with it give way or follow, each along the stretch that it shares.</summary>
internal sealed class Wandverschiebung(Run wall, long target)
{
    // What stays of a room behind the moved wall, in millimetres from centre line to centre line.
    private const long SmallestDepth = 800;

    private readonly long m_behind = target + Math.Sign(target - wall.Line) * SmallestDepth;
    private readonly bool m_isOutwards = Math.Sign(target - wall.Line) == wall.Outwards;

    /// <param name="refWand">The wall with the typed length; like the moved one it keeps its record.</param>
    /// <param name="typed">How that wall must come out.</param>
    public PlanAenderung Move(PlanGeschoss geschoss, PlanRaum raum, Guid refWand, Run typed)
    {
        var umbau = new Umbau(geschoss);
        var free = Region.Swept(wall, target);
        var shapes = geschoss.Raeume.OrderBy(room => room != raum).Select(room => (Room: room, Shape: room.AnalyzeRoom())).ToList();
        foreach (var (room, shape) in shapes)
        {
            var isOwn = room == raum;
            var stretches = isOwn ? [wall] : FindShared(shape.Region);
            if (stretches.Count == 0)
                continue;

            var swept = Region.Union(stretches.Select(stretch => Region.Swept(stretch, target)));
            var givesWay = isOwn != m_isOutwards;
            var region = givesWay ? shape.Region - swept : shape.Region + swept;
            if (!region.IsOneRing
                || (isOwn && !region.Runs.Contains(typed))
                || (givesWay && !stretches.TrueForAll(stretch => shape.Region.Covers(Region.Swept(stretch, m_behind)))))
            {
                return Ablehnung.Konflikt;
            }

            if (!isOwn)
                free -= swept;
            umbau.Rebuild(room, region, [.. shape.Traces.SelectMany(trace => Follow(trace with { IsFixed = isOwn && IsFixed(trace, refWand) }, stretches))]);
        }

        var isBlocked = m_isOutwards && shapes.Exists(room => !(free & room.Shape.Region).IsEmpty);
        return isBlocked ? Ablehnung.Konflikt : umbau.Finish([]);
    }

    /// <summary>The stretches along which a room stands back to back with the wall.</summary>
    private List<Run> FindShared(Region region) =>
    [
        .. region.Runs
            .Where(run => run.Line == wall.Line && run.Side.EntgegengesetzteAusrichtung(wall.Side) && run.Overlap(wall) > 0)
            .Select(run => run.Beside(wall)),
    ];

    private bool IsFixed(Trace trace, Guid refWand) => trace.Wand.UUID == refWand || trace.LeadsTo(wall);

    // What lies along a moved stretch moves with it, and from its ends new walls lead back to the old line.
    private IEnumerable<Trace> Follow(Trace trace, List<Run> stretches)
    {
        yield return trace;
        foreach (var stretch in stretches.Where(trace.LeadsTo))
        {
            yield return trace with { Run = trace.Run.Beside(stretch) with { Line = target } };
            foreach (var end in new[] { stretch.From, stretch.To })
            {
                var across = wall.IsHorizontal ? Side.links : Side.unten;
                yield return trace with { Run = new Run(across, end, Math.Min(wall.Line, target), Math.Max(wall.Line, target)) };
            }
        }
    }
}
