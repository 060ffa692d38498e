using Pelvora.Core;

namespace Pelvora.Plan;

/// <summary>A door, window or heating surface.</summary>
/// <param name="ParentRaumwaende">The wall it sits in, and that of the room behind it; an empty Guid where there is none.</param>
/// <param name="Mitte">Its middle along the wall: x on upper and lower walls, z on left and right ones.</param>
public sealed record PlanElement(
    Guid UUID, EnumClasses.Tervana_Bauteil Art, IReadOnlyList<Guid> ParentRaumwaende, decimal Mitte, decimal Breite);
