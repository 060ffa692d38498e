using Pelvora.Core;

namespace Pelvora.GeometryKernel;

/// <summary>What a wall record tells about its place on the floor plan.</summary>
public interface IWand
{
    SerializableGuid UUID { get; }

    /// <summary>On which side of its room the wall stands.</summary>
    EnumClasses.WandAusrichtung Ausrichtung { get; }

    /// <summary>The box of the wall's scene object; none while the wall is not shown.</summary>
    ScaleMesh? WallScaleMesh { get; }
}
