using Pelvora.Core;
using Pelvora.GeometryKernel;
using Pelvora.Plan;

namespace Pelvora.Bench;

/// <summary>What a user waits for after each change of a large storey.</summary>
internal sealed class PlanBenchmark : IBenchmark
{
    private const int Columns = 8;
    private const int Rows = 5;
    private const int Runs = 1000;
    private const decimal Pitch = 2.1m;

    public string Name => "plan";

    public string Summary => "a typed wall length (1 ms) and an outline with free rectangles (15 ms), 40 rooms";

    public void Run(string[] args)
    {
        var storey = new PlanGeschoss(1, [], []);
        for (var i = 0; i < Columns * Rows; i++)
        {
            // Every second row is shifted by half a room, so that walls share only stretches.
            var (x, z) = (i % Columns * Pitch + i / Columns % 2 * Pitch / 2, i / Columns * Pitch);
            var tile = new CustomRect.CRect(x - 0.05m, z + Pitch + 0.05m, Pitch + 0.1m, Pitch + 0.1m);
            storey = storey with { Raeume = [.. storey.Raeume, .. storey.VerbindeRaeume([], [tile]).Raeume] };
        }
        storey = storey with { Elemente = [.. storey.Raeume.SelectMany(room => room.RaumWaende).Select(WindowIn)] };

        var wall = storey.Raeume[Columns * 2 + 3].RaumWaende[1].UUID;
        Measure("a typed length", () => storey.RaumVerlaengernVerkuerzen(wall, 2.5m, EnumClasses.WandAusrichtung.oben));
        Measure("outline and free rectangles", () => storey.ErstelleGrundriss().ExpandGrundriss(2m));
    }

    private static PlanElement WindowIn(PlanWand wand)
    {
        var middle = wand.Box.isHorizontal ? wand.Box.Center.x : wand.Box.Center.z;
        return new PlanElement(Guid.NewGuid(), EnumClasses.Tervana_Bauteil.Fenster, [wand.UUID, Guid.Empty], middle, 1m);
    }

    private static void Measure(string what, Action action)
    {
        // The first runs only let the compiler see what is worth its while.
        var first = Durations.Of(Runs, action)[0];
        var times = Durations.Of(Runs, action);
        times.Sort();
        Console.WriteLine(
            $"{what}: first {first:0} ms, then median {times[Runs / 2]:0.000} ms, 99 % under {times[Runs * 99 / 100]:0.000} ms");
    }
}
