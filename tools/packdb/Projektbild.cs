using Avalonia;
using Avalonia.Controls;
using Avalonia.Interactivity;
using Avalonia.VisualTree;
using Pelvora.Core;
using Pelvora.Engine;
using Pelvora.Model;
using Pelvora.Screens;
using Pelvora.Ui;

namespace Pelvora.PackDb;

/// <summary>The picture on the tile of the sample project. It comes about as that of any other: somebody looks at the house and goes back.</summary>
internal static class Projektbild
{
    /// <summary>Starts the program on its data folder, with the sample as the only project, and ends it again.</summary>
    public static byte[] Take()
    {
        byte[]? bild = null;
        Pelvora.Program.BuildAvaloniaApp().StartWithClassicDesktopLifetime([], lifetime => lifetime.Startup += (_, _) =>
        {
            var window = lifetime.MainWindow!;
            window.Opened += (_, _) => GlobalMonobehaviour.Instance.Start(
                "taking the picture of the sample project", async cancel => bild = await Take(window, cancel), window.Close);
        });
        return bild ?? throw new InvalidOperationException("The program stored no picture of the house. Is there no OpenGL?");
    }

    private static async Task<byte[]?> Take(Window window, CancellationToken cancel)
    {
        while (GUIController.SceneController is null)
            await FrameClock.Main.NextFrame(cancel); // it gets ready behind the first screen
        var (projects, scene) = ((ProjectController)GUIController.ProjectCanvas!, GUIController.SceneController);
        var projekt = DataManager.Instance.Current_Projekt = DataManager.Instance.Projekte[0];
        await scene.Prepare();
        await projects.HideView(projekt, scene, cancel);
        while (projects.IsActive)
            await FrameClock.Main.NextFrame(cancel);

        var back = window.GetVisualDescendants().OfType<Button>().First(button => button.Name == "CloudButton");
        back.RaiseEvent(new RoutedEventArgs(Button.ClickEvent));
        while (scene.IsActive)
            await FrameClock.Main.NextFrame(cancel);
        projekt.LoadProjectIcon();
        return projekt.Bild;
    }
}
