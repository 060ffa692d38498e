/*
 * Times three geometry operations: splitting an outline into rectangles, cutting a window out of a
 * wall and building a floor slab. Each input is prepared once and handed to Measure in a closure,
 * which warms up, takes 200 runs and prints them beside a limit. The limit is only printed; a slow
 * run does not fail.
 */
using System.Diagnostics;
using System.Globalization;
using System.Numerics;
using Pelvora.Engine;
using Pelvora.GeometryKernel;

namespace Pelvora.Bench;

/// <summary>What the floor-plan editor waits for at every step of a finger.</summary>
internal sealed class GeometryBenchmark : IBenchmark
{
    private const int Runs = 200;

    private static readonly TimeSpan s_warmUp = TimeSpan.FromSeconds(1);

    public string Name => "geometry";

    public string Summary => "outlines into rectangles, windows into walls, slabs";

    public void Run(string[] args)
    {
        var outline = JaggedOutline(corners: 40);
        Measure("dissecting an outline of 40 corners", 5,
            () => Algorithms.MinimumDissectionIntoRectanglesOfARectilinearPolygon(outline));

        var (wall, whole) = WallWithWindows(4);
        var window = Box(new Vector3(0.6f, 1, 0.4f), new Vector3(0, 0, 0));
        Measure("cutting a fifth window out of a wall", 2, () =>
        {
            // The cut leaves its result in the wall, so the mesh with four windows is put back
            // first. Otherwise each run would work on what the last one left.
            wall.Get<MeshRenderer>()!.Mesh = whole;
            Cut(wall, window);
        });

        // Twelve corners as "x;z", one to a line once the bars have become line breaks.
        var room = string.Join('\n', "0;0|0;6|2;6|2;5|4;5|4;6|7;6|7;2|5;2|5;1|3;1|3;0".Split('|'));
        // Destroying the slab is part of the measured time; it keeps the slabs of all runs from
        // piling up.
        Measure("the slab of a room with 12 corners", 1, () => Triangulator.Triangulate(room, true, "Boden").Destroy());
    }

    private static (SceneObject Wall, Mesh Mesh) WallWithWindows(int count)
    {
        var wall = Box(new Vector3(8, 2.6f, 0.2f), Vector3.Zero);
        // The windows stand at x = -3.2, -1.6, 1.6 and 3.2, which leaves the middle free for the
        // fifth. Each is 0.1 higher than the one before, and at 0.4 deep they reach through the
        // wall of 0.2.
        for (var i = 0; i < count; i++)
            Cut(wall, Box(new Vector3(0.8f, 1, 0.4f), new Vector3(i * 1.6f - 3.2f + (i > 1 ? 1.6f : 0), 0.1f * i, 0)));
        return (wall, wall.Get<MeshRenderer>()!.Mesh!);
    }

    private static SceneObject Box(Vector3 size, Vector3 place)
    {
        var box = CustomMesh.ErstelleCube(new Material(), "box", new World());
        box.LocalScale = size;
        box.Position = place;
        return box;
    }

    private static void Cut(SceneObject wall, SceneObject window) =>
        new BooleanOps { gameObjectA = wall, gameObjectB = window, operation = BooleanOps.Operation.Subtract }.Carve();

    private static void Measure(string what, double limit, Action action)
    {
        // The first runs only let the compiler see what is worth its while.
        for (var start = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(start) < s_warmUp;)
            action();

        var times = Durations.Of(Runs, action);
        times.Sort();
        Console.WriteLine($"{what,-45}{times[Runs / 2]:0.000} ms (fastest {times[0]:0.000}), "
            + $"95 % within {times[Runs * 95 / 100]:0.000} ms (limit {limit} ms)");
    }

    // A comb: every four corners make a tooth.
    private static string JaggedOutline(int corners)
    {
        var teeth = (corners - 2) / 4;
        var points = new List<(double X, double Z)> { (0, 0) };
        for (var tooth = 0; tooth < teeth; tooth++)
        {
            // The tops vary between 5 and 9 (5, 7, 9, 6, 8, then again from 5), so neighbouring
            // teeth differ in height.
            double x = 2 * tooth, top = 5 + tooth * 7 % 5;
            points.AddRange([(x, top), (x + 1, top), (x + 1, 3), (x + 2, 3)]);
        }
        points.Add((points[^1].X, 0));
        var right = points[^1].X + 5;
        // The frame repeats its first point at the end, and the empty entry becomes a blank line
        // that parts it from the comb.
        string[] frame = ["-5;-5", "-5;20", $"{right};20", $"{right};-5", "-5;-5", ""];
        return string.Join('\n', frame.Concat(points.Select(p => string.Create(CultureInfo.InvariantCulture, $"{p.X};{p.Z}"))));
    }
}
