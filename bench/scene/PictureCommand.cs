using Avalonia;
using Avalonia.Media.Imaging;
using Pelvora.Engine;

namespace Pelvora.Bench.Scene;

/// <summary>Draws the sample scene off-screen, to look at.</summary>
internal sealed class PictureCommand : IBenchmark
{
    public string Name => "scene-picture";

    public string Summary => "FILE.png [level 0-2] [start|garden|above|high|top|pond|back|far] [selected]\n"
        + "                or " + HouseSheet.Summary;

    public void Run(string[] args)
    {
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
                Select(view.World);
            if (from != "start" && from != "top")
                view.Camera!.FieldOfView = from == "pond" ? 45 : 38;
            using var picture = await view.DrawPicture(1280, 800, SampleScene.Pose(from));
            picture.Save(args[0], new PngBitmapEncoderOptions());
            Console.WriteLine($"{args[0]}: {view.Device}");
        });
    }

    /// <summary>One of each thing that is drawn over or through the others.</summary>
    private static void Select(World world)
    {
        var house = world.Find("House")!;
        house.Find("Dach vorn")!.Get<MeshRenderer>()!.Glow = new(1, 1, 0.47f, 0.45f);
        foreach (var part in house.Children.Where(part => part.Name.Contains(" OG ")))
            part.Get<MeshRenderer>()!.Colour = new(1, 1, 1, 0.35f);
        SampleScene.AddDimension(house.Parent!);
    }
}
