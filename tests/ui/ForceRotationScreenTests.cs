/*
 * Shows the screen that asks for the device to be turned, follows its picture through one turn and
 * hides it again. The canvas is handed over through the static GUIController.ProjectCanvas, so
 * Dispose clears it for the tests that follow.
 */
using Avalonia.Controls;
using Avalonia.Headless.XUnit;
using Avalonia.Media;
using Pelvora.Core;
using Pelvora.Ui;
using Xunit;

namespace Pelvora.Tests.Ui;

public sealed class ForceRotationScreenTests : IDisposable
{
    private readonly Canvas m_canvas = new();

    public ForceRotationScreenTests() => GUIController.ProjectCanvas = m_canvas;

    public void Dispose() => GUIController.ProjectCanvas = null;

    [AvaloniaFact]
    public void TheDeviceIsShownTurningUntilTheScreenGoes()
    {
        ForceRotationScreen.ShowScreen();
        ForceRotationScreen.ShowScreen();
        // The second call must not add another screen, since Single fails on two.
        var screen = Assert.IsType<Border>(Assert.Single(m_canvas.Children));
        var turn = Assert.IsType<RotateTransform>(((StackPanel)screen.Child!).Children[1].RenderTransform);
        Assert.True(MainManager.Instance.LockRaycast);
        // The picture jumps to 90 degrees around step 100 and is back at 0 by step 151.
        TestClock.Steps(99);
        Assert.Equal(0, turn.Angle);
        TestClock.Steps(2);
        Assert.Equal(90, turn.Angle);
        TestClock.Steps(50);
        Assert.Equal(0, turn.Angle);

        ForceRotationScreen.HideScreen();
        Assert.Empty(m_canvas.Children);
        Assert.False(MainManager.Instance.LockRaycast || ForceRotationScreen.IsActive || Pelvora.Engine.FrameClock.Main.IsBusy);
    }

    private sealed class Canvas : Panel, IGuiCanvas
    {
        public bool IsActive => true;

        public void AddGUICompontent(Control element) => Children.Add(element);
    }
}
