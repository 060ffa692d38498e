/*
 * Renders the sample house to a PNG file, with the words after the file name choosing what is
 * visible. Storeys are copied from the ground floor before the house is shown, and the view must
 * be in the window before its OpenGL availability is awaited.
 */
using Avalonia;
using Avalonia.Media.Imaging;
using Pelvora.Bench.Scene;
using Pelvora.Editor;

namespace Pelvora.Bench;

/// <summary>Draws the rooms of the sample house off-screen, to look at.</summary>
internal sealed class RoomsPictureCommand : IBenchmark
{
    public string Name => "rooms-picture";

    public string Summary => "FILE.png [decken] [transparenz] [leitungen] [storeys] [keller]";

    public void Run(string[] args) => SampleScene.Run(new PixelSize(1280, 800), 2, async (window, view) =>
    {
        var manager = RoomManager.Instance;
        var haus = SampleRooms.Open(null);
        if (args.Contains("storeys"))
            haus.Erdgeschoss.CopyRaeume(haus.AddFloorTervana(2));
        // Floor 0 is the cellar, below the ground floor that is drawn as 1.
        if (args.Contains("keller"))
            haus.Erdgeschoss.CopyRaeume(haus.AddFloorTervana(0));
        manager.Show(haus);
        // Called with false as well, so a word left out switches its feature off.
        manager.AktiviereDecken(args.Contains("decken"));
        manager.AktiviereTransparenz(args.Contains("transparenz"));
        manager.AktiviereLeitungen(args.Contains("leitungen"));
        using var scene = new RaumScene();
        (view.World, view.Camera) = (scene.World, scene.Camera);
        scene.Camera.ScreenSize = new(1280, 760);
        scene.ResetCam();
        window.Content = view;
        if (!await view.Availability)
            throw new InvalidOperationException("There is no OpenGL.");
        // The size equals the camera's ScreenSize, not the window's height of 800, so that the
        // proportions agree.
        using var picture = await view.DrawPicture(1280, 760, scene.Camera.Pose);
        picture.Save(args[0], new PngBitmapEncoderOptions());
    });
}
