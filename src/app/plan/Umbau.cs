namespace Pelvora.Plan;

/// <summary>Gathers what becomes of the rooms of a storey; their walls and elements follow.</summary>
internal sealed class Umbau(PlanGeschoss geschoss)
{
    private readonly WallBuilder m_walls = new();
    private readonly List<PlanRaum> m_raeume = [];
    private readonly List<(Trace Trace, PlanRaum Raum)> m_traces = [];

    /// <summary>Gives a room another area.</summary>
    /// <param name="traces">What remains of the old walls.</param>
    public void Rebuild(PlanRaum raum, Region region, IReadOnlyCollection<Trace> traces)
    {
        var rebuilt = raum with { RaumWaende = m_walls.Build(region, traces) };
        m_raeume.Add(rebuilt);
        m_traces.AddRange(traces.Select(trace => (trace, rebuilt)));
    }

    /// <param name="verbunden">The rooms that went into the first one.</param>
    public PlanAenderung Finish(IReadOnlyList<PlanRaum> verbunden)
    {
        var touched = m_raeume.Concat(verbunden).Select(raum => raum.UUID).ToHashSet();
        var walls = geschoss.Raeume.ToLookup(raum => touched.Contains(raum.UUID));
        var places = new ElementPlaces(walls[true].SelectMany(raum => raum.RaumWaende), m_traces, m_raeume, walls[false].SelectMany(raum => raum.RaumWaende));

        var changed = geschoss.Elemente
            .Select(element => (Old: element, New: places.Follow(element)))
            .Where(element => element.New != element.Old)
            .ToList();
        return new PlanAenderung
        {
            Raeume = m_raeume,
            Verbunden = verbunden,
            Herkunft = m_walls.Herkunft,
            Elemente = [.. changed.Select(element => element.New).OfType<PlanElement>()],
            Verloren = [.. changed.Where(element => element.New is null).Select(element => element.Old)],
        };
    }
}
