using static Pelvora.Core.EnumClasses;

namespace Pelvora.Model;

/// <summary>The U-values that are usual for a construction class, in W/m²K.</summary>
internal sealed record UWerte(double Dach, double Geschossdecke, double Aussenwand, double Kellerdecke)
{
    // Between a number and what the file makes of it. A typed 0.8 lies further from the usual 0.8f.
    private const double Rounding = 1e-12;
    private const int TypedDecimals = 6;

    /// <summary>The glazings are the same in every class.</summary>
    public static readonly double FensterEinfach = VonKlasse(5);
    public static readonly double FensterDoppel = 2.7f;
    public static readonly double FensterWaerme = 1.3f;

    /// <summary>From the newest class to the oldest.</summary>
    // Stored projects and other programs know them as single-precision numbers.
    public static readonly IReadOnlyList<UWerte> Klassen =
    [
        Klasse(0.3f, 0.3f, 0.5f, 0.6f),
        Klasse(0.4f, 0.3f, 0.6f, 0.6f),
        Klasse(0.5f, 0.4f, 0.8f, 0.8f),
        Klasse(0.8f, 0.6f, 1.0f, 1.0f),
        Klasse(1.4f, 0.8f, 1.4f, 1.0f),
        Klasse(1.4f, 0.8f, 1.4f, 1.5f),
        Klasse(1.4f, 0.8f, 1.7f, 1.2f),
        Klasse(2.6f, 1.0f, 1.7f, 1.2f),
    ];

    /// <summary>What the record of a house begins with, in the newest class.</summary>
    public static readonly UWerte Anfang = new(0.24, 0.24, 0.24, 0.3);

    /// <summary>One of them at least was given with a class.</summary>
    public bool HasKlasse => !All.All(IsTyped);

    private double[] All => [Dach, Geschossdecke, Aussenwand, Kellerdecke];

    public static UWerte Of(HausTypologie typologie) => Klassen[HausTypologie.b1995 - typologie];

    /// <summary>Given with a class, perhaps an earlier one of the house. Older programs stored typed values with such digits, too.</summary>
    public static bool IsVonKlasse(double uWert, Func<UWerte, double> get) =>
        !IsTyped(uWert) && Klassen.Append(Anfang).Any(klasse => Round(get(klasse)) == Round(uWert));

    /// <summary>Nobody types the digits that a single-precision number has at its end.</summary>
    public static bool IsTyped(double uWert) => Math.Abs(uWert - Round(uWert)) < Rounding;

    /// <summary>The value as a class gives it. It reads the same, and never passes for a typed one.</summary>
    public static double VonKlasse(double uWert) => IsTyped(uWert) ? MathF.BitIncrement((float)uWert) : uWert;

    private static UWerte Klasse(float dach, float geschossdecke, float aussenwand, float kellerdecke) =>
        new(VonKlasse(dach), VonKlasse(geschossdecke), VonKlasse(aussenwand), VonKlasse(kellerdecke));

    private static double Round(double uWert) => Math.Round(uWert, TypedDecimals);
}
