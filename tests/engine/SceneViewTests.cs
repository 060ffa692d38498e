/*
 * Shows SceneView in windows of headless Avalonia, with TestGl playing the driver. A test calls
 * Start, DrawFrame and Lose in the order a window would, then reads IsAvailable, HasFailed, the
 * Failed event or the task of an ordered picture. Show cuts Patience to 50 ms, so that waiting for
 * a lost card to come back fits into the timeouts.
 */
using Avalonia.Controls;
using Avalonia.Headless;
using Avalonia.Headless.XUnit;
using Avalonia.Threading;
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
        // An order must fail at once here, as no frame will ever come to fulfil it; a task left
        // open would run into the timeout.
        await Assert.ThrowsAsync<InvalidOperationException>(() => view.DrawPicture(10, 10, default));
        window.Close();
    }

    [AvaloniaTheory(Timeout = 3000)]
    [InlineData("3.3 (Core Profile) Mesa 22.3.6", true, true, true)]
    [InlineData("3.0 Mesa 22.3.6", true, true, false)]
    [InlineData("3.3 (Core Profile) Mesa 22.3.6", false, true, false)]
    [InlineData("3.3 (Core Profile) Mesa 22.3.6", true, false, false)]
    public async Task IsAvailableOnceItHasDrawnAndAFailureStopsTheViewAlone(string version, bool compiles, bool hasFramebuffers, bool draws)
    {
        var (view, window) = Show();
        var failures = new List<Exception>();
        view.Failed += failures.Add;
        var gl = new TestGl(version, compiles, hasFramebuffers);
        gl.Start(view);
        Assert.False(view.IsAvailable);
        gl.DrawFrame(view);
        // The second frame shows that a view which has failed reports it once, and not again with
        // each frame.
        gl.DrawFrame(view);
        // Runs what the frames have posted to the UI thread, so that the results are there to be
        // read.
        Dispatcher.UIThread.RunJobs();

        Assert.Equal((draws, !draws), (view.IsAvailable, view.HasFailed));
        Assert.Equal(draws ? 0 : 1, failures.Count);
        if (!draws)
            await Assert.ThrowsAsync<InvalidOperationException>(() => view.DrawPicture(10, 10, default));
        window.Close();
    }

    [AvaloniaFact(Timeout = 3000)]
    public async Task APictureIsGivenUpWithTheGraphicsCardItWasOrderedFrom()
    {
        var (view, window) = Show();
        var gl = new TestGl("4.5");
        gl.Start(view);
        gl.DrawFrame(view);
        // No frame follows this order, so it is still open when the card is lost; its task has to
        // be cancelled, or whoever awaits it would hang.
        var picture = view.DrawPicture(10, 10, default);
        gl.Lose(view);
        await Assert.ThrowsAsync<TaskCanceledException>(() => picture);

        gl.Start(view);
        gl.DrawFrame(view);
        Assert.True(view.IsAvailable);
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
        // ScreenSize counts pixels of the display and not units of the window: 800 x 1.5 = 1200
        // and 600 x 1.5 = 900.
        Assert.Equal(new(1200, 900), camera.ScreenSize);
        window.Close();
    }

    [AvaloniaTheory(Timeout = 3000)]
    [InlineData(true)]
    [InlineData(false)]
    public async Task ALostGraphicsCardIsAFailureUnlessThereIsANewOneHoweverLateItsFirstFrame(bool comesBack)
    {
        var (view, window) = Show();
        var failures = new List<Exception>();
        view.Failed += failures.Add;
        var gl = new TestGl("4.5");
        gl.Start(view);
        gl.DrawFrame(view);
        gl.Lose(view);
        if (comesBack)
            gl.Start(view);
        // Five times the patience, 250 ms. A card that has started by then must stop the wait even
        // though it has drawn nothing yet; without one, the failure is reported and the frame
        // below no longer helps.
        await Task.Delay(view.Patience * 5);
        gl.DrawFrame(view);
        Dispatcher.UIThread.RunJobs();

        Assert.Equal((comesBack, comesBack ? 0 : 1), (view.IsAvailable, failures.Count));
        window.Close();
    }

    private static (SceneView View, Window Window) Show()
    {
        var world = new World();
        var view = new SceneView { Patience = TimeSpan.FromMilliseconds(50), World = world, Camera = new SceneObject("Camera", world).Add<Camera>() };
        var window = new Window { Content = view };
        window.Show();
        return (view, window);
    }
}
