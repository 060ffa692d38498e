/*
 * Measures a large house in the 3D scene: turning it, showing changes to it, and the memory left
 * after many changes. Run moves a single fence post first and uses that time as a baseline, which
 * the local Compare subtracts from the time of each kind of house change. Measure times from a
 * change to the next picture, by the clock and by processor time. ChangeOften runs twice, with
 * memory read after each round. The variants are copies of s_large, which itself stays unchanged.
 */
using System.Diagnostics;
using System.Numerics;
using Avalonia;
using Pelvora.Engine;
using Pelvora.Scene;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Bench.Scene;

/// <summary>What a large house costs: to turn round it, and until a change of it is on the screen.</summary>
internal sealed class HouseBenchmark : IBenchmark
{
    private const int Repetitions = 12;
    private const int Changes = 200;

    /// <summary>Long enough for the full picture that follows a change.</summary>
    private static readonly TimeSpan s_stillness = TimeSpan.FromSeconds(1);

    /// <summary>
    /// Storeys(5) puts a cellar before the five storeys, so the array has six entries.
    /// </summary>
    private static readonly HausGestalt s_large = HouseSheet.Glazed(new HausGestalt
    {
        Form = HouseTypes.T_House,
        Baujahrklasse = 2,
        Geschosse = Storeys(5),
        Hausnummer = "12",
    }, FensterTyp.Doppelt_Verglast);

    public string Name => "house";

    public string Summary => "[level 0-2]: a T house of five storeys, turned and changed at 1280×800";

    public void Run(string[] args)
    {
        // The level comes first and must be a number whenever there are arguments; the word turn
        // can therefore only follow it.
        var level = args.Length > 0 ? int.Parse(args[0]) : 2;
        SampleScene.Run(new PixelSize(1280, 800), level, async (window, view, house) =>
        {
            window.Content = view;
            if (!await view.Availability)
                throw new InvalidOperationException("There is no OpenGL.");
            house.Show(s_large);
            SceneBenchmark.AddFence(view.World.Find("PelvoraApp")!);
            // Waits for the picture of the new house and fence, so that building them does not
            // count towards the turn.
            await ViewMeasures.Drawn(view);
            await ViewMeasures.Turn(view);
            if (args.Contains("turn"))
                return;

            var post = view.World.Find("PelvoraApp")!.Find("Zaun/Latte")!;
            // Up for even i and down for odd, so after twelve changes the post is back at its
            // height.
            var moved = await Measure(view, i => post.LocalPosition += new Vector3(0, i % 2 == 0 ? 0.1f : -0.1f, 0));
            Console.WriteLine($"a single part moved: on screen after {moved.Clock:0} ms, {moved.Processor:0} ms of processor");
            await Compare("a storey added or removed", i => s_large with { Geschosse = Storeys(i % 2 == 0 ? 6 : 5) });
            await Compare("another roof", i => s_large with { Dach = (Dachtypen)(i % 5) });
            await Compare("another facade", i => s_large with { Baujahrklasse = i % 8 });
            await Compare("another ground plan", i => s_large with { Form = (HouseTypes)(i % 4) });

            // The first round fills whatever is created once and then kept, so the second shows
            // what further changes add.
            await ChangeOften(view, house);
            var before = ViewMeasures.Memory;
            await ChangeOften(view, house);
            Console.WriteLine($"{Changes} changes: from {before}\n to {ViewMeasures.Memory}");

            async Task Compare(string what, Func<int, HausGestalt> change)
            {
                // A difference can come out small or even negative, since both figures are medians
                // of separate runs.
                var shown = await Measure(view, i => house.Show(change(i)));
                Console.WriteLine($"{what}: {shown.Clock - moved.Clock:0} ms later than that, "
                    + $"{shown.Processor - moved.Processor:0} ms more of processor");
            }
        });
    }

    private static GeschossGestalt[] Storeys(int count) =>
        [new(Geschosstyp.Keller), .. Enumerable.Repeat(new GeschossGestalt(Geschosstyp.Normal), count)];

    /// <summary>Until the next picture, the middle of several. On a busy machine the processor's time tells more than the clock.</summary>
    private static async Task<(double Clock, double Processor)> Measure(SceneView view, Action<int> change)
    {
        var times = new List<(double Clock, double Processor)>();
        for (var i = 0; i < Repetitions; i++)
        {
            await Task.Delay(s_stillness);
            // Processor time is that of the whole process over all its threads, so it can exceed
            // the time on the clock.
            var (watch, busy) = (Stopwatch.StartNew(), Environment.CpuUsage.TotalTime);
            change(i);
            await ViewMeasures.Drawn(view);
            times.Add((watch.Elapsed.TotalMilliseconds, (Environment.CpuUsage.TotalTime - busy).TotalMilliseconds));
        }

        // Clock and processor times are sorted separately, so the two medians may stem from
        // different runs. Of twelve values, the seventh smallest is taken.
        return (times.Select(time => time.Clock).Order().ElementAt(Repetitions / 2),
            times.Select(time => time.Processor).Order().ElementAt(Repetitions / 2));
    }

    private static async Task ChangeOften(SceneView view, HausModell house)
    {
        // The remainders by 4, 5, 8 and 6 repeat together after 120 steps, so 200 changes show 120
        // different houses, with one to six storeys above the cellar.
        for (var i = 0; i < Changes; i++)
        {
            house.Show(s_large with
            {
                Form = (HouseTypes)(i % 4),
                Dach = (Dachtypen)(i % 5),
                Baujahrklasse = i % 8,
                Geschosse = Storeys(1 + i % 6),
            });
            // Waiting at every fifth change gives 40 waits; the changes between follow one another
            // without waiting for a picture.
            if (i % 5 == 0)
                await ViewMeasures.Drawn(view);
        }

        // Ends on the same house each time and collects garbage, so that the memory readings of
        // both rounds can be compared.
        house.Show(s_large);
        await ViewMeasures.Drawn(view);
        GC.Collect();
    }
}
