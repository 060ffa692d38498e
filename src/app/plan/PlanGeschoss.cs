namespace Pelvora.Plan;

/// <summary>All that stands on a storey: what the operations on a plan are given, and never change.</summary>
public sealed record PlanGeschoss(int GeschossNr, IReadOnlyList<PlanRaum> Raeume, IReadOnlyList<PlanElement> Elemente)
{
    // From floor to floor.
    private const decimal Hoehe = 2.8m;

    // That of the ground storey. The walls of all storeys are stored on it.
    private const decimal Fussboden = 0.4m;

    /// <summary>The height of a floor, the storeys standing on each other.</summary>
    public static decimal FussbodenVon(int geschossNr) => Fussboden + (geschossNr - 1) * Hoehe;
}
