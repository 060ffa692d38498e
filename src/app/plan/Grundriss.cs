using Pelvora.GeometryKernel;

namespace Pelvora.Plan;

/// <summary>The shape of a room or storey. Its rings run with the inside on their left: counter-clockwise, round a courtyard clockwise.</summary>
public sealed record Grundriss
{
    /// <summary>One wall for each straight run, in walk order; each ring begins with its lowest wall.</summary>
    public required IReadOnlyList<PlanWand> RaumWaende { get; init; }

    /// <summary>The corners of each ring along the centre lines of its walls.</summary>
    public required IReadOnlyList<IReadOnlyList<Vector3d>> Ringe { get; init; }

    /// <summary>The corners of each ring along the outer faces of its walls.</summary>
    public required IReadOnlyList<IReadOnlyList<Vector3d>> Umriss { get; init; }

    /// <summary>The clear area between the walls.</summary>
    public required decimal Flaeche { get; init; }

    /// <summary>Whether the area has a hole, lies in several parts or touches itself at a corner. A storey may, a room must not.</summary>
    public required bool HatLoch { get; init; }

    /// <summary>The walls that close no ring.</summary>
    public IReadOnlyList<PlanWand> OffeneWaende { get; init; } = [];
}
