using Avalonia.Controls;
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
}
