using Pelvora.GeometryKernel;

namespace Pelvora.Plan;

/// <summary>A storey to which pipes may lead.</summary>
/// <param name="Heizungen">Where the pipes of each heating surface end.</param>
public sealed record Leitungsgeschoss(int GeschossNr, Grundriss Grundriss, IReadOnlyDictionary<Guid, Vector3d> Heizungen);
