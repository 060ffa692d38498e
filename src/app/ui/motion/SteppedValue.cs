namespace Pelvora.Ui;

/// <summary>A number on its way to a target in equal steps.</summary>
internal readonly record struct SteppedValue(double Target, double Step)
{
    // A step sum such as 20 × 0.05 must not need a 21st step because of rounding.
    private const double Slack = 1.0001;

    /// <summary>The share of the way from <paramref name="current"/> that each step covers.</summary>
    public static SteppedValue ByShare(double current, double target, double share) =>
        new(target, Math.Abs(target - current) * share);

    public bool IsAway(double current) => Step > 0 && Math.Abs(Target - current) > Step * Slack;

    public double Next(double current) => IsAway(current) ? current + Math.Sign(Target - current) * Step : current;
}
