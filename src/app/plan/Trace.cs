namespace Pelvora.Plan;

/// <summary>Where an old wall, or a piece of it, lies after a change.</summary>
/// <param name="IsFixed">Whether the wall keeps its record in any case.</param>
internal readonly record struct Trace(PlanWand Wand, Run Run, bool IsFixed = false)
{
    public Trace(PlanWand wand)
        : this(wand, Run.Of(wand))
    {
    }

    /// <summary>Whether the wall becomes part of a new one.</summary>
    public bool LeadsTo(Run run) => Run.IsHorizontal == run.IsHorizontal && Run.Line == run.Line && Run.Overlap(run) > 0;
}
