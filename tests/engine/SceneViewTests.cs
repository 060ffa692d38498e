using Avalonia.Controls;
using Avalonia.Headless;
using Avalonia.Headless.XUnit;
using Pelvora.Engine;
using Xunit;

namespace Pelvora.Tests.Engine;

public class SceneViewTests
{
    [AvaloniaFact(Timeout = 3000)]
    public async Task SaysSoWhenThereIsNoOpenGl()
    {
        var view = new SceneView { World = new World() };
        var window = new Window { Content = view };
        window.Show();

        Assert.False(await view.Availability);
        Assert.False(view.IsAvailable);
        await Assert.ThrowsAsync<InvalidOperationException>(() => view.DrawPicture(10, 10, default));
        window.Close();
    }

    [AvaloniaFact]
    public void OnAnotherDisplayTheCameraSeesItsPixels()
    {
        var world = new World();
        var camera = new SceneObject("Camera", world).Add<Camera>();
        var window = new Window { Width = 800, Height = 600, Content = new SceneView { World = world, Camera = camera } };
        window.Show();
        Assert.Equal(new(800, 600), camera.ScreenSize);
        window.SetRenderScaling(1.5);
        Assert.Equal(new(1200, 900), camera.ScreenSize);
        window.Close();
    }
}
