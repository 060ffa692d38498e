using Pelvora.GeometryKernel;

namespace Pelvora.Plan;

/// <summary>A storey for CAD programs.</summary>
/// <param name="Waende">The wall lines, each kept with the wall whose Guid stands for it. Walls that are missing here keep none.</param>
/// <param name="Aussenwaende">The walls to the open air; all others stand between heated rooms.</param>
/// <param name="Oeffnungen">The doors and windows that lie in a wall line.</param>
/// <param name="Heizungen">From each heating surface to its room.</param>
public sealed record CadGeschoss(
    IReadOnlyDictionary<Guid, Wall> Waende,
    IReadOnlySet<Guid> Aussenwaende,
    IReadOnlyList<CadOeffnung> Oeffnungen,
    IReadOnlyDictionary<Guid, Guid> Heizungen);

/// <summary>A door or window, the wall line it lies in, and its outline.</summary>
public sealed record CadOeffnung(Guid UUID, Guid Wand_CAD_UUID, Data3D Umriss);
