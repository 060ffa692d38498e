using Pelvora.Core;

namespace Pelvora.Plan;

/// <summary>What an operation on a plan would change. New rooms and walls bring the Guid that they keep when they are stored.</summary>
public sealed record PlanAenderung
{
    /// <summary>Why the operation is refused; then nothing changes.</summary>
    public I18n_String? Grund { get; init; }

    /// <summary>The touched and new rooms with all their walls.</summary>
    public IReadOnlyList<PlanRaum> Raeume { get; init; } = [];

    /// <summary>The rooms that went into the first of <see cref="Raeume"/>.</summary>
    public IReadOnlyList<PlanRaum> Verbunden { get; init; } = [];

    /// <summary>From a new wall to the old one whose values it takes over.</summary>
    public IReadOnlyDictionary<Guid, Guid> Herkunft { get; init; } = new Dictionary<Guid, Guid>();

    /// <summary>The elements whose walls have changed, with their walls and places now.</summary>
    public IReadOnlyList<PlanElement> Elemente { get; init; } = [];

    /// <summary>The elements that have no wall any more.</summary>
    public IReadOnlyList<PlanElement> Verloren { get; init; } = [];
}
