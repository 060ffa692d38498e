using System.Diagnostics;
using System.Globalization;
using Pelvora.GeometryKernel;

namespace Pelvora.Bench;

/// <summary>What the floor-plan editor waits for at every step of a finger.</summary>
internal sealed class GeometryBenchmark : IBenchmark
{
    private const int Runs = 200;

    public string Name => "geometry";

    public string Summary => "outlines into rectangles";

    public void Run(string[] args)
    {
        var outline = JaggedOutline(corners: 40);
        Measure("dissecting an outline of 40 corners", 5,
            () => Algorithms.MinimumDissectionIntoRectanglesOfARectilinearPolygon(outline));
    }

    private static void Measure(string what, double limit, Action action)
    {
        // The first runs only let the compiler see what is worth its while.
        for (var i = 0; i < Runs; i++)
            action();

        var times = new double[Runs];
        for (var i = 0; i < Runs; i++)
        {
            var start = Stopwatch.GetTimestamp();
            action();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        Array.Sort(times);
        Console.WriteLine($"{what,-45}{times[Runs / 2]:0.000} ms, 95 % within {times[Runs * 95 / 100]:0.000} ms (limit {limit} ms)");
    }

    // A comb: every four corners make a tooth.
    private static string JaggedOutline(int corners)
    {
        var teeth = (corners - 2) / 4;
        var points = new List<(double X, double Z)> { (0, 0) };
        for (var tooth = 0; tooth < teeth; tooth++)
        {
            double x = 2 * tooth, top = 5 + tooth * 7 % 5;
            points.AddRange([(x, top), (x + 1, top), (x + 1, 3), (x + 2, 3)]);
        }
        points.Add((points[^1].X, 0));
        var right = points[^1].X + 5;
        string[] frame = ["-5;-5", "-5;20", $"{right};20", $"{right};-5", "-5;-5", ""];
        return string.Join('\n', frame.Concat(points.Select(p => string.Create(CultureInfo.InvariantCulture, $"{p.X};{p.Z}"))));
    }
}
