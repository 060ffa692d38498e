using Pelvora.Core;

namespace Pelvora.GeometryKernel;

/// <summary>What a wall tells about its place on the floor plan.</summary>
public interface IWand
{
    Guid UUID { get; }

    /// <summary>On which side of its room the wall stands.</summary>
    EnumClasses.WandAusrichtung Ausrichtung { get; }

    /// <summary>The order of the wall in its room.</summary>
    int SortNum { get; }

    DecimalBox Box { get; }
}
