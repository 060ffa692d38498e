namespace Pelvora.Plan;

/// <summary>All that stands on a storey: what the operations on a plan are given, and never change.</summary>
public sealed record PlanGeschoss(int GeschossNr, IReadOnlyList<PlanRaum> Raeume, IReadOnlyList<PlanElement> Elemente);
