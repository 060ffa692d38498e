/*
 * Starts an Avalonia application with the garden and a HausModell, lets the caller work with them,
 * and closes again. Run builds the scene at startup and calls the work once the window is open;
 * the caller has to put the view into the window itself. Pose gives the named camera places, and
 * AddDimension adds a measured line on request.
 */
using System.Numerics;
using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;
using Avalonia.Themes.Fluent;
using Pelvora.Engine;
using Pelvora.Scene;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Bench.Scene;

/// <summary>A window with the garden and the sample house, for pictures and measurements.</summary>
internal static class SampleScene
{
    /// <summary>A family house of two storeys.</summary>
    private static readonly HausGestalt s_house = HouseSheet.Glazed(new HausGestalt
    {
        Baujahrklasse = 2,
        Geschosse = [new(Geschosstyp.Keller), new(Geschosstyp.Normal), new(Geschosstyp.Normal)],
        Hausnummer = "12",
    }, FensterTyp.Doppelt_Verglast);

    private static readonly Vector4 s_ink = Material.Rgb(0x9A3B16);

    /// <summary>Places to look from, in metres.</summary>
    /// <param name="storeys">Higher houses are seen from further away.</param>
    public static CameraPose Pose(string name, int storeys = 1) => name switch
    {
        "project" => CameraAnimation.ScreenShotPosition(storeys),
        "start" => CameraAnimation.Instance.OverviewOf(storeys),
        "above" when storeys > 2 => Towards(new Vector3(-17, 11 + 4.2f * storeys, 17) * (1 + storeys * 0.12f), new(0, storeys * 1.6f, 0)),
        "back" when storeys > 2 => Towards(new Vector3(22, 6 + 2.5f * storeys, -18) * (0.8f + storeys * 0.12f), new(0, storeys * 1.6f, 0)),
        "above" => Towards(new(-24, 19, 24), new(-1, 2, 1)),
        "roof" => CameraPose.FromEuler(new(-35.4f, 38 + 9 * Math.Max(0, storeys - 1), -15.7f), new(35.6f, 67.5f, 13.7f)),
        "high" => Towards(new(-42, 48, 42), new(0, 0, 0)),
        "top" => CameraPose.FromEuler(new(0, 75, 0), new(90, 270, 0)),
        "sky" => Towards(new(-40, 30, 40), new(0, 32, 0)),
        "pond" => Towards(new(-18.5f, 2.2f, 12.5f), new(-6, 1.6f, 2)),
        "back" => Towards(new(22, 9, -18), new(0, 3.5f, 0)),
        "heizung" => Towards(new(-2.9f, 3.2f, 0.3f), new(3.6f, 1.3f, -2.5f)),
        "far" => Towards(new(-70, 30, 60), new(0, 2, 0)),
        _ => Towards(new(-23.5f, 5.4f, 16.5f), new(-1.6f, 3.75f, 0.4f)),
    };

    public static void Run(PixelSize size, int level, Func<Window, SceneView, Task> work) =>
        Run(size, level, (window, view, _) => work(window, view));

    /// <summary>
    /// Blocks until the window is closed, which happens when the work has finished. The level is an
    /// index into Quality.Levels, so one outside the list throws.
    /// </summary>
    public static void Run(PixelSize size, int level, Func<Window, SceneView, HausModell, Task> work)
    {
        // Without the empty list the software renderer is refused and the view stays empty.
        var builder = AppBuilder.Configure<SampleApp>().UsePlatformDetect().WithInterFont()
            .With(new X11PlatformOptions { GlxRendererBlacklist = [] });
        builder.StartWithClassicDesktopLifetime([], lifetime => lifetime.Startup += (_, _) =>
        {
            var garden = GardenScene.Build(World.Main);
            var house = new HausModell(garden.Root, s_house);
            var view = new SceneView { Camera = garden.Camera, Quality = Quality.Levels[level] };
            var window = new Window { Width = size.Width, Height = size.Height, WindowDecorations = WindowDecorations.None };
            lifetime.MainWindow = window;
            // The work waits for Opened, so the window is on screen before a view is put into it.
            // If the work throws, Close is not reached.
            window.Opened += async (_, _) =>
            {
                await work(window, view, house);
                window.Close();
            };
        });
    }

    /// <summary>A dimension line with its text, as it stands before the front.</summary>
    public static void AddDimension(SceneObject parent)
    {
        // The line runs from -5.5 to 5.5, which is 11 m. The text below is fixed, so it has to
        // change along with the end.
        const float x = -6.9f, end = 5.5f, tick = 0.25f;
        var dimension = new SceneObject("Bemassung", parent) { LocalPosition = new Vector3(x, 0.05f, 0) };
        Vector3[][] lines =
        [
            [new(0, 0, -end), new(0, 0, end)],
            [new(-tick, 0, -end), new(tick, 0, -end)],
            [new(-tick, 0, end), new(tick, 0, end)],
        ];
        foreach (var points in lines)
        {
            var line = dimension.Add<LineRenderer>();
            line.Points = points;
            line.Colour = s_ink;
        }
        var text = new SceneObject("Text", dimension) { LocalPosition = new Vector3(0, 0.5f, 0), LocalEulerAngles = new Vector3(0, 90, 0) };
        var sign = text.Add<SignRenderer>();
        // The same colour as s_ink, given here byte by byte.
        sign.Picture = SignPicture.OfText("11,00 m", Color.FromRgb(0x9A, 0x3B, 0x16), Colors.White);
        sign.Height = 0.75f;
    }

    /// <summary>
    /// Poses are written in metres, and the camera gets two units for each. Those from FromEuler
    /// and CameraAnimation do not pass through here, so their numbers are not doubled.
    /// </summary>
    private static CameraPose Towards(Vector3 eye, Vector3 target) => CameraPose.Towards(eye * 2, target * 2);

    private sealed class SampleApp : Application
    {
        /// <summary>
        /// Without a theme an Avalonia window has no template and would not show its content.
        /// </summary>
        public override void Initialize() => Styles.Add(new FluentTheme());
    }
}
