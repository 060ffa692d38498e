/*
 * Tests the gestures that can be attached to a control: dragging between stops, long presses,
 * repeated clicks, and a ring that fills while held. Each case has its own window with one white
 * box. The detectors' events are written to m_reported as short texts, which are then compared.
 * Drags follow the pointer events alone, while everything that is held needs the frame clock,
 * which TestClock advances.
 */
using Avalonia;
using Avalonia.Controls;
using Avalonia.Headless;
using Avalonia.Headless.XUnit;
using Avalonia.Input;
using Avalonia.Media;
using Pelvora.Ui;
using Xunit;

namespace Pelvora.Tests.Ui;

public sealed class TouchTests : IDisposable
{
    private readonly Button m_box = new() { Width = 300, Height = 100, Background = Brushes.White };
    private readonly Window m_window;
    private readonly List<string> m_reported = [];

    public TouchTests()
    {
        m_window = new Window { Content = new StackPanel { Children = { m_box } }, Width = 1400, Height = 300 };
        // The box thus covers 0 to 300 across and 0 to 100 down, and a press at 150, 50 meets its
        // middle.
        m_box.HorizontalAlignment = Avalonia.Layout.HorizontalAlignment.Left;
        m_window.Show();
    }

    public void Dispose() => m_window.Close();

    /// <summary>
    /// The stops are 300 apart. A way of 200 is past the half and settles on stop 1, while 100
    /// falls back to 0. With 350 the stop is passed during the drag and reported at once, so the
    /// end has no direction left to report.
    /// </summary>
    [AvaloniaTheory]
    [InlineData("200", "end 1 Right 300")]
    [InlineData("100", "end 0 None 0")]
    [InlineData("350", "stop 1 Right", "end 1 None 300")]
    [InlineData("310 650", "stop 1 Right", "stop 2 Right", "end 2 None 600")]
    [InlineData("-100", "end 0 None 0")]
    public void ADragSettlesOnAStop(string way, params string[] reported)
    {
        var drag = new HorizontalDragMulti(m_box);
        drag.SetStops(0, 300, 600);
        drag.OnStopReached += (stop, direction) => m_reported.Add($"stop {stop} {direction}");
        drag.OnDragFinished += (stop, direction, x) => m_reported.Add($"end {stop} {direction} {x}");

        m_window.MouseDown(new Point(150, 50), MouseButton.Left);
        var x = 150;
        // The ways are measured from the press at 150: "310 650" leads to 460 and then to 800.
        foreach (var target in way.Split(' ').Select(text => 150 + int.Parse(text)))
        {
            // Moves by at most 50, as a real pointer passes the places between. The loop ends
            // before sending the target itself, so that follows separately.
            for (; x != target; x += Math.Sign(target - x) * Math.Min(50, Math.Abs(target - x)))
                m_window.MouseMove(new Point(x, 50));
            m_window.MouseMove(new Point(x, 50));
        }

        m_window.MouseUp(new Point(x, 50), MouseButton.Left);
        Assert.Equal(reported, m_reported);
    }

    [AvaloniaFact]
    public void OnlyTheFingerThatDragsEndsTheDragAndALostOneEndsItToo()
    {
        var drag = new HorizontalDragMulti(m_box);
        drag.SetStops(0, 300);
        drag.OnDragFinished += (stop, _, _) => m_reported.Add($"end {stop}");
        IPointer? pressed = null;
        // A button marks the press as handled, so the handler has to ask for handled events too.
        m_box.AddHandler(InputElement.PointerPressedEvent, (_, e) => pressed = e.Pointer, handledEventsToo: true);

        // In the first round the finger loses its capture before it is lifted, in the second it is
        // simply lifted. Either way, exactly one end may be reported.
        for (var lost = 0; lost < 2; lost++)
        {
            var (start, way) = (new Point(150, 50), new Point(200, 0));
            var finger = m_window.TouchBegin(start);
            // Kept now, because the second finger's press overwrites the variable.
            var first = pressed!;
            m_window.TouchMove(finger, start + way / 2);
            var other = m_window.TouchBegin(start + way / 2);
            m_window.TouchEnd(other, start + way / 2);
            Assert.Empty(m_reported);
            m_window.TouchMove(finger, start + way);
            if (lost == 0)
                first.Capture(null);
            m_window.TouchEnd(finger, start + way);
            Assert.Equal(["end 1"], m_reported);
            m_reported.Clear();
            // Back to stop 0 for the next round; whatever this reports is thrown away, and the box
            // returns to its place.
            drag.SwitchToPreviousStop();
            m_reported.Clear();
            ControlRect.SetPosition(m_box, default);
        }
    }

    /// <summary>
    /// 60 steps in place are a long press, 40 are too few, and a slip of 25 units spoils even 60.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(0, 60, 1)]
    [InlineData(0, 40, 0)]
    [InlineData(25, 60, 0)]
    public void ALongPressStaysInItsPlace(int slip, int steps, int holds)
    {
        var hold = new TouchHoldDetection(m_box);
        hold.OnHoldDetected += _ => m_reported.Add("hold");
        m_window.MouseDown(new Point(150, 50), MouseButton.Left);
        TestClock.Steps(20);
        m_window.MouseMove(new Point(150 + slip, 50));
        TestClock.Steps(steps - 20);
        m_window.MouseUp(new Point(150 + slip, 50), MouseButton.Left);
        // Time goes on after the release, to show that no hold is reported late.
        TestClock.Steps(60);
        Assert.Equal(holds, m_reported.Count);
    }

    [AvaloniaFact]
    public void ASecondFingerEndsALongPress()
    {
        var hold = new TouchHoldDetection(m_box);
        hold.OnHoldDetected += _ => m_reported.Add("hold");
        m_window.TouchBegin(new Point(150, 50), RawInputModifiers.None);
        TestClock.Steps(10);
        // This finger lands outside the box and must end the press all the same.
        m_window.TouchBegin(new Point(900, 200), RawInputModifiers.None);
        TestClock.Steps(60);
        Assert.Empty(m_reported);
    }

    [AvaloniaFact]
    public void AHeldButtonRepeatsUntilItIsReleasedOrGone()
    {
        var repeated = new RepeatedButtonClick(m_box);
        repeated.OnButtonPress += () => m_reported.Add("press");
        m_window.MouseDown(new Point(150, 50), MouseButton.Left);
        TestClock.Steps(10);
        // One press for each step of the clock.
        Assert.Equal(10, m_reported.Count);
        m_box.IsVisible = false;
        TestClock.Steps(10);
        Assert.Equal(10, m_reported.Count);
        // The mouse button is still down, yet nothing may keep the clock busy once the box is
        // hidden.
        Assert.False(Pelvora.Engine.FrameClock.Main.IsBusy);
    }

    [AvaloniaTheory]
    [InlineData(PhysicalKey.Space)]
    [InlineData(PhysicalKey.Enter)]
    public void AButtonIsAlsoHeldByTheKeyboard(PhysicalKey key)
    {
        new RepeatedButtonClick(m_box).OnButtonPress += () => m_reported.Add("press");
        m_box.Focus();
        for (var i = 0; i < 3; i++) // the key repeats itself
            m_window.KeyPressQwerty(key, RawInputModifiers.None);
        TestClock.Steps(10);
        m_window.KeyReleaseQwerty(key, RawInputModifiers.None);
        TestClock.Steps(10);
        // Three key presses without a release count as one hold: ten steps give ten presses, and
        // those after the release add none.
        Assert.Equal(10, m_reported.Count(entry => entry == "press"));
    }

    [AvaloniaFact]
    public void ARingIsClickedOnceWhenItIsFull()
    {
        var button = new CircleLoadButton();
        button.OnClicked += () => m_reported.Add("click");
        m_window.Content = button;
        m_window.UpdateLayout();
        button.Focus();
        m_window.KeyPressQwerty(PhysicalKey.Space, RawInputModifiers.None);
        // 34 steps don't fill the ring, 64 do. The key stays down until then, and neither holding
        // on nor releasing it may add a second click.
        TestClock.Steps(34);
        Assert.Empty(m_reported);
        TestClock.Steps(30);
        m_window.KeyReleaseQwerty(PhysicalKey.Space, RawInputModifiers.None);
        Assert.Equal(["click"], m_reported);
    }
}
