namespace Pelvora.Plan;

/// <summary>A room as its walls; their order does not matter.</summary>
/// <param name="RaumId">The number that a user sees; 0 until a new room is stored.</param>
public sealed record PlanRaum(Guid UUID, int RaumId, int GeschossNr, IReadOnlyList<PlanWand> RaumWaende);
