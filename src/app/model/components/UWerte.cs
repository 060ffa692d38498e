using static Pelvora.Core.EnumClasses;

namespace Pelvora.Model;

/// <summary>The U-values that are usual for a construction class, in W/m²K.</summary>
internal sealed record UWerte(double Dach, double Geschossdecke, double Aussenwand, double Kellerdecke)
{
    public const float FensterEinfach = 5;
    public const float FensterDoppel = 2.7f;
    public const float FensterWaerme = 1.3f;

    // Between a number and what the file makes of it. A typed 0.8 lies further from the usual 0.8f.
    private const double Rounding = 1e-12;
    private const int TypedDecimals = 6;

    /// <summary>From the newest class to the oldest.</summary>
    // Stored projects and other programs know them as single-precision numbers.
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

    /// <summary>What the record of a house begins with, in the newest class.</summary>
    public static readonly UWerte Anfang = new(0.24, 0.24, 0.24, 0.3);

    public static readonly UWerte None = new(double.NaN, double.NaN, double.NaN, double.NaN);

    /// <summary>One of them at least was given with a class.</summary>
    public bool HasKlasse => !All.All(IsTyped);

    private double[] All => [Dach, Geschossdecke, Aussenwand, Kellerdecke];

    public static UWerte Of(HausTypologie typologie) => Klassen[HausTypologie.b1995 - typologie];

    public static bool IsSame(double one, double other) => Math.Abs(one - other) < Rounding;

    /// <summary>Not given with a class: nobody types the digits that a single-precision number has at its end. Some usual values have
    /// none.</summary>
    public static bool IsTyped(double uWert) => IsSame(uWert, Math.Round(uWert, TypedDecimals));

    /// <summary>Given with a class, perhaps an earlier one of the house. Older programs stored typed values with such digits, too.</summary>
    public static bool IsVonKlasse(double uWert, Func<UWerte, double> get) =>
        !IsTyped(uWert) && Klassen.Append(Anfang).Any(klasse => Math.Round(get(klasse), TypedDecimals) == Math.Round(uWert, TypedDecimals));

    /// <summary>A usual value for another class, where it would otherwise pass for a typed one. It reads the same.</summary>
    public static double Keep(double uWert) => IsTyped(uWert) ? MathF.BitIncrement((float)uWert) : uWert;

    /// <summary>With the others where it has none.</summary>
    public UWerte Or(UWerte others) => new(
        Or(Dach, others.Dach), Or(Geschossdecke, others.Geschossdecke), Or(Aussenwand, others.Aussenwand), Or(Kellerdecke, others.Kellerdecke));

    public bool IsSame(UWerte other) => All.Zip(other.All, IsSame).All(isSame => isSame);

    private static double Or(double one, double other) => double.IsNaN(one) ? other : one;
}
