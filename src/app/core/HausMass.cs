namespace Pelvora.Core;

/// <summary>The heights of the house in the 3D world, in metres. Recorded ones stand on labels and do not change them.</summary>
internal static class HausMass
{
    /// <summary>The 3D world is twice life size, as the places given for its camera are.</summary>
    public const float UnitsPerMetre = 2;

    /// <summary>From the lawn to the floor of the ground storey, while the cellar is all in the ground.</summary>
    public const float Plinth = 0.4f;
    public const float Storey = 2.75f;

    /// <summary>So far the ground sinks when all of the cellar stands out of it.</summary>
    public const float Cellar = 2.3f;

    /// <summary>Upper edge of windows and doors above the floor.</summary>
    public const float Lintel = 2.2f;
}
