using Pelvora.Core;
using Pelvora.GeometryKernel;

namespace Pelvora.Plan;

/// <summary>Sets a wall on each straight run round an area. Old walls keep their record where they can:
/// of several that become one the longest, and of several pieces of one the longest.</summary>
internal sealed class WandBuilder
{
    // The middle of every wall, whatever its storey.
    private const decimal MiddleHeight = 1.7m;

    private static readonly DecimalBox s_newBox = new(new Vector3d(0m, MiddleHeight, 0m), new Vector3d(0m, PlanWand.Hoehe, 0m));

    private readonly Dictionary<Guid, Guid> m_herkunft = [];

    /// <summary>From a new wall to the old one that it was cut from.</summary>
    public IReadOnlyDictionary<Guid, Guid> Herkunft => m_herkunft;

    public IReadOnlyList<PlanWand> Build(Region region, IEnumerable<WandTrace> traces)
    {
        var runs = region.Runs.ToList();
        var claims = (
            from trace in traces
            from i in Enumerable.Range(0, runs.Count)
            where trace.LeadsTo(runs[i])
            orderby trace.IsFixed descending, Run.Of(trace.Wand).Length descending, trace.Run.Overlap(runs[i]) descending
            select (trace.Wand, Run: i)).ToList();

        var owners = new PlanWand?[runs.Count];
        var kept = new HashSet<Guid>();
        foreach (var (wand, run) in claims)
        {
            if (owners[run] is null && wand.Ausrichtung == runs[run].Side && kept.Add(wand.UUID))
                owners[run] = wand;
        }
        return [.. runs.Select((run, i) => owners[i] is { } owner
            ? owner with { SortNum = i, Box = Place(run, owner.Box) }
            : CutFrom(claims.Find(claim => claim.Run == i).Wand, run, i))];
    }

    private PlanWand CutFrom(PlanWand? old, Run run, int sortNum)
    {
        var wand = new PlanWand(Guid.NewGuid(), run.Side, sortNum, Place(run, old?.Box ?? s_newBox));
        if (old is not null)
            m_herkunft.Add(wand.UUID, old.UUID);
        return wand;
    }

    // The height comes from the old box. One that is in place already stays: its centre may be rounded.
    private static DecimalBox Place(Run run, DecimalBox old)
    {
        var (line, middle) = (Run.ToMetres(run.Line), Run.ToMetres(run.From + run.To) / 2);
        var length = Run.ToMetres(run.Length) + PlanWand.Dicke;
        var box = run.IsHorizontal
            ? new DecimalBox(new Vector3d(middle, old.Center.y, line), new Vector3d(length, old.Size.y, PlanWand.Dicke))
            : new DecimalBox(new Vector3d(line, old.Center.y, middle), new Vector3d(PlanWand.Dicke, old.Size.y, length));
        return box.Size == old.Size && box.CompareBoundsCenter(old) ? old : box;
    }
}
