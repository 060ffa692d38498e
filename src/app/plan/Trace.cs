namespace Pelvora.Plan;

/// <summary>Where a wall, or a piece of it, would lie after a change.</summary>
/// <param name="IsFixed">Whether the wall keeps its record in any case.</param>
internal readonly record struct Trace(PlanWand Wand, Run Run, bool IsFixed = false)
{
    public Trace(PlanWand wand)
        : this(wand, Run.Of(wand))
    {
    }

    /// <summary>Whether the wall becomes part of a new one.</summary>
    public bool LeadsTo(Run run) => Run.Side == run.Side && Run.Line == run.Line && Run.Overlap(run) > 0;
}
