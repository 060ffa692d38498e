/*
 * Draws one picture of the scene, or hands over to HouseSheet when "houses" is among the
 * arguments. SampleScene.Run opens the window and passes it in with view and model; the callback
 * puts the view in the window, waits for OpenGL and then writes to args[0].
 */
using Avalonia;
using Avalonia.Media.Imaging;
using Pelvora.Engine;
using Pelvora.Scene;

namespace Pelvora.Bench.Scene;

/// <summary>Draws the sample scene off-screen, to look at.</summary>
internal sealed class PictureCommand : IBenchmark
{
    public string Name => "scene-picture";

    public string Summary => "FILE.png [level 0-2] [start|garden|above|high|top|pond|back|far] [selected]\n"
        + "                or " + HouseSheet.Summary;

    public void Run(string[] args)
    {
        // This is parsed for the sheet of houses too, so a level has to stand before that word:
        // FILE.png 2 houses form=R.
        var level = args.Length > 1 ? int.Parse(args[1]) : 2;
        var from = args.Length > 2 ? args[2] : "garden";
        SampleScene.Run(new PixelSize(1280, 800), level, async (window, view, house) =>
        {
            window.Content = view;
            if (!await view.Availability)
                throw new InvalidOperationException("There is no OpenGL.");
            if (args.Contains("houses"))
            {
                await HouseSheet.Draw(view, house, args[0], args);
                return;
            }

            if (args.Contains("selected"))
                Select(house);
            // The "start" and "top" poses keep the field of view the camera already has.
            if (from != "start" && from != "top")
                view.Camera!.FieldOfView = from == "pond" ? 45 : 38;
            using var picture = await view.DrawPicture(1280, 800, SampleScene.Pose(from));
            picture.Save(args[0], new PngBitmapEncoderOptions());
            Console.WriteLine($"{args[0]}: {view.Device}");
        });
    }

    /// <summary>One of each thing that is drawn over or through the others.</summary>
    private static void Select(HausModell house)
    {
        house.Show(house.Gestalt with { Ansicht = HausAnsicht.Bauteile });
        foreach (var part in house.Objekte(HausTeilArt.Dach))
            part.Get<MeshRenderer>()!.Glow = new(1, 1, 0.47f, 0.45f);
        SampleScene.AddDimension(house.Object.Parent!);
    }
}
