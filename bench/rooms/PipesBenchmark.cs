/*
 * Measures heating pipes in three ways: the time to plan them, the frames they cost while the
 * rooms are turned, and the frames drawn at rest. Run fills the sample house up to 40 surfaces and
 * times a new planner on it, which needs no picture. After that it shows the same house in a 3D
 * view and lets the local Turn switch the pipes off and on through the shared RoomManager before
 * it counts frames.
 */
using Avalonia;
using Pelvora.Bench.Scene;
using Pelvora.Editor;
using Pelvora.Model;

namespace Pelvora.Bench;

/// <summary>The heating pipes of three storeys with 40 surfaces.</summary>
internal sealed class PipesBenchmark : IBenchmark
{
    private const int Etagen = 3;
    private const int Heizungen = 40;
    private const int Runs = 40;
    private const int Turns = 3;

    private static readonly TimeSpan s_ruhe = TimeSpan.FromSeconds(10);

    public string Name => "pipes";

    public string Summary => "heating pipes worked out (5 ms), and the rooms turned with and without them (85 %; needs a display)";

    public void Run(string[] args) => SampleScene.Run(new PixelSize(1280, 800), 2, async (window, view) =>
    {
        var haus = SampleRooms.Open(null);
        for (var etage = 2; etage <= Etagen; etage++)
            haus.Erdgeschoss.CopyRaeume(haus.AddFloorTervana(etage));
        // Take gets its number once, before the first surface is added here. Three storeys of the
        // sample house have fewer rooms than surfaces are wanted, so the loop below puts the rest
        // on a single wall.
        foreach (var wand in haus.AlleRaeume.Values.Select(raum => raum.RaumWaende.Values.Last()).Take(Heizungen - Count(haus)))
            wand.AddHeizung(wand.IsHorizontal ? wand.PositionX : wand.PositionZ);
        while (Count(haus) < Heizungen)
            haus.AlleRaeume.Values.First().RaumWaende.Values.First().AddHeizung(1);

        // A new one each time: it knows of no pipes yet.
        var durations = Durations.Of(Runs, () => new Leitungsplaner().Verlege(haus)).Order().ToList();
        Console.WriteLine($"{Count(haus)} surfaces: {durations[^1]:0.0} ms first, {durations[Runs / 2]:0.00} ms median (limit 5 ms)");

        var manager = RoomManager.Instance;
        manager.Show(haus);
        using var scene = new RaumScene();
        (view.World, view.Camera) = (scene.World, scene.Camera);
        scene.Camera.ScreenSize = new(1280, 800);
        scene.ResetCam();
        window.Content = view;
        if (!await view.Availability)
            throw new InvalidOperationException("There is no OpenGL.");

        // Sums suffice for the comparison: both cover the same number of turns, so their quotient
        // is that of the averages.
        var (ohne, mit) = (0.0, 0.0);
        for (var i = 0; i < Turns; i++)
        {
            ohne += await Turn(false);
            mit += await Turn(true);
        }

        Console.WriteLine($"turned with pipes: {mit / ohne:0 %} of the frames without (limit 85 %)");

        // The full picture that follows the last turn is not meant.
        await Task.Delay(TimeSpan.FromSeconds(2));
        // The view's count runs on, so the rest period is judged by the difference of two
        // readings.
        var before = view.FrameCount;
        await Task.Delay(s_ruhe);
        Console.WriteLine($"at rest: {view.FrameCount - before} frames in 10 seconds (limit 0)");

        async Task<double> Turn(bool hasLeitungen)
        {
            const int Stroemen = 4000;
            // Switching comes first and the wait after it, so that the four seconds following the
            // switch stay out of the measured turn.
            manager.AktiviereLeitungen(hasLeitungen);
            await Task.Delay(Stroemen);
            return await ViewMeasures.Turn(view);
        }
    });

    private static int Count(Haus haus) => haus.AlleRaeume.Values.Sum(raum => raum.Heizkoerper.Count);
}
