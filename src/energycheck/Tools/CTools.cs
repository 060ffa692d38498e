namespace Kvaro.Tools;

public static class CTools
{
    /// <summary>The values at 150, 500 and 2500 m² of usable area.</summary>
    public readonly record struct FloatTriple(double Val1, double Val2, double Val3);

    /// <summary>Piecewise linear between the three areas, constant outside them.</summary>
    public static double InterpoliereNachNutzflaeche(double nutzflaeche, FloatTriple values) => nutzflaeche switch
    {
        <= 150 => values.Val1,
        <= 500 => Interpoliere(nutzflaeche, 150, 500, values.Val1, values.Val2),
        < 2500 => Interpoliere(nutzflaeche, 500, 2500, values.Val2, values.Val3),
        _ => values.Val3,
    };

    /// <summary>The straight line through two points at x0; level when both have the same x.</summary>
    public static double Interpoliere(double x0, double x1, double x2, double y1, double y2) =>
        (x0 - x1) * (x1 == x2 ? 0 : (y2 - y1) / (x2 - x1)) + y1;
}
