namespace Pelvora.Plan;

/// <summary>A door or window with its heights.</summary>
/// <param name="Bruestung">From the floor to its lower edge.</param>
public sealed record PlanOeffnung(PlanElement Element, decimal Hoehe, decimal Bruestung);
