namespace Pelvora.Plan;

/// <summary>Gathers what becomes of the rooms of a storey; their walls and elements follow.</summary>
internal sealed class AenderungBuilder(PlanGeschoss geschoss)
{
    private readonly WandBuilder m_waende = new();
    private readonly List<PlanRaum> m_raeume = [];
    private readonly List<(WandTrace Trace, PlanRaum Raum)> m_traces = [];

    /// <summary>Gives a room another area.</summary>
    /// <param name="traces">What remains of the old walls.</param>
    /// <param name="offeneWaende">Old walls that enclose nothing: they stay as they are.</param>
    public void Rebuild(PlanRaum raum, Region region, IReadOnlyCollection<WandTrace> traces, IEnumerable<PlanWand> offeneWaende)
    {
        var waende = m_waende.Build(region, traces);
        var offene = offeneWaende.Select((wand, i) => wand with { SortNum = waende.Count + i }).ToList();
        var rebuilt = raum with { RaumWaende = [.. waende, .. offene] };
        m_raeume.Add(rebuilt);
        m_traces.AddRange(traces.Concat(offene.Select(wand => new WandTrace(wand))).Select(trace => (trace, rebuilt)));
    }

    /// <param name="verbunden">The rooms that went into the first one.</param>
    public PlanAenderung Finish(IReadOnlyList<PlanRaum> verbunden)
    {
        var places = new ElementPlaces(geschoss, m_raeume, verbunden, m_traces);
        var changed = places.Follow().Where(element => element.New != element.Old).ToList();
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
