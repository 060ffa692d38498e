namespace Pelvora.Capture;

/// <summary>The U-values that are usual for a construction class, in W/m²K.</summary>
// Stored projects and other programs know them as single-precision numbers.
internal sealed record UWerte(float Dach, float Geschossdecke, float Aussenwand, float Kellerdecke)
{
    public const float FensterEinfach = 5;
    public const float FensterDoppel = 2.7f;
    public const float FensterWaerme = 1.3f;

    /// <summary>From the newest class to the oldest.</summary>
    public static readonly IReadOnlyList<UWerte> Klassen =
    [
        new(0.3f, 0.3f, 0.5f, 0.6f),
        new(0.4f, 0.3f, 0.6f, 0.6f),
        new(0.5f, 0.4f, 0.8f, 0.8f),
        new(0.8f, 0.6f, 1.0f, 1.0f),
        new(1.4f, 0.8f, 1.4f, 1.0f),
        new(1.4f, 0.8f, 1.4f, 1.5f),
        new(1.4f, 0.8f, 1.7f, 1.2f),
        new(2.6f, 1.0f, 1.7f, 1.2f),
    ];
}
