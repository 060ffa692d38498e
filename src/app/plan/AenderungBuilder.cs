namespace Pelvora.Plan;

/// <summary>Gathers what becomes of the rooms of a storey; their walls and elements follow.</summary>
internal sealed class AenderungBuilder(PlanGeschoss geschoss)
{
    private readonly WandBuilder m_waende = new();
    private readonly List<PlanRaum> m_raeume = [];
    private readonly List<(WandTrace Trace, PlanRaum Raum)> m_traces = [];

    /// <summary>Gives a room another area.</summary>
    /// <param name="traces">What remains of the old walls.</param>
    public void Rebuild(PlanRaum raum, Region region, IReadOnlyCollection<WandTrace> traces)
    {
        var rebuilt = raum with { RaumWaende = m_waende.Build(region, traces) };
        m_raeume.Add(rebuilt);
        m_traces.AddRange(traces.Select(trace => (trace, rebuilt)));
    }

    /// <param name="verbunden">The rooms that went into the first one.</param>
    public PlanAenderung Finish(IReadOnlyList<PlanRaum> verbunden)
    {
        var places = new ElementPlaces(geschoss, m_raeume, verbunden, m_traces);
        var changed = geschoss.Elemente
            .Select(element => (Old: element, New: places.Follow(element)))
            .Where(element => element.New != element.Old)
            .ToList();
        return new PlanAenderung
        {
            Raeume = m_raeume,
            Verbunden = verbunden,
            Herkunft = m_waende.Herkunft,
            Elemente = [.. changed.Select(element => element.New).OfType<PlanElement>()],
            Verloren = [.. changed.Where(element => element.New is null).Select(element => element.Old)],
        };
    }
}
