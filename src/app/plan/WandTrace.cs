namespace Pelvora.Plan;

/// <summary>Where an old wall, or a piece of it, lies after a change.</summary>
/// <param name="IsFixed">Whether the wall keeps its record in any case.</param>
internal readonly record struct WandTrace(PlanWand Wand, Run Run, bool IsFixed = false)
{
    public WandTrace(PlanWand wand)
        : this(wand, Run.Of(wand))
    {
    }

    /// <summary>Whether it becomes part of the wall on this run.</summary>
    public bool LeadsTo(Run run) => Run.IsHorizontal == run.IsHorizontal && Run.Line == run.Line && Run.Overlap(run) > 0;
}
