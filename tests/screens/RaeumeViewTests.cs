using Avalonia.Headless.XUnit;
using Pelvora.Editor;
using Pelvora.Model;
using Pelvora.Screens;
using Pelvora.Tests.Model;
using Pelvora.Tests.Ui;
using Xunit;

namespace Pelvora.Tests.Screens;

public sealed class RaeumeViewTests
{
    [AvaloniaFact]
    public void ATurnedWindowShowsTheWholeHouseAgain()
    {
        using var projekt = new TestProjekt();
        var haus = DataManager.Instance.LoadTervanaHaus();
        haus.AddRaum(0, 0, 8, 3);
        RoomManager.Instance.Show(haus);
        var view = new RaeumeView();
        using var window = new TestWindow(view);
        var camera = view.Scene.Camera.Object;
        view.Scene.Turn(30);
        var pose = camera.Position;

        // A little larger, the user's own view stays.
        window.Resize(1300, 820);
        Assert.Equal(pose, camera.Position);
        window.Resize(800, 1280);
        pose = camera.Position;
        view.Scene.ResetCam();
        Assert.Equal(camera.Position, pose);

        view.Scene.Dispose();
        RoomManager.Instance.Show(null);
    }
}
