/*
 * Runs the slide, move, size and colour animations on one box, step by step, and checks where they
 * stand and when they report their end. The constructor shows the box in an AnchorPanel, which the
 * slides need because they work on its anchored position. TestClock.Steps drives them, m_finished
 * counts the finish events, and an idle FrameClock.Main shows that an animation has left the
 * clock.
 */
using Avalonia;
using Avalonia.Controls;
using Avalonia.Headless.XUnit;
using Avalonia.Media;
using Pelvora.Engine;
using Pelvora.Ui;
using Xunit;

namespace Pelvora.Tests.Ui;

public class ControlAnimationTests
{
    private readonly Border m_box = new() { Width = 100, Height = 50 };
    private readonly AnchorPanel m_panel;
    private readonly Window m_window;
    private int m_finished;

    public ControlAnimationTests()
    {
        m_panel = new AnchorPanel { Children = { m_box } };
        m_window = new Window { Content = m_panel };
        m_window.Show();
    }

    private Vector Position => AnchorPanel.GetAnchoredPosition(m_box);

    [AvaloniaTheory]
    [InlineData(FadeDirection.left, 0.1, 10, -100, 0)]
    [InlineData(FadeDirection.right, 0.06, 17, 100, 0)]
    [InlineData(FadeDirection.up, 5, 1, 0, 100)]
    [InlineData(FadeDirection.down, 0.001, 100, 0, -100)]
    public void ASlideArrivesExactlyAndInItsTime(FadeDirection direction, double speed, int steps, double x, double y)
    {
        // Speed is the share of the way covered per step: 0.1 takes 10 steps, and 0.06 takes 17
        // because 16 reach just 96 percent. A speed of 5 still needs one step, and 0.001 ends
        // after 100, not 1000.
        var slide = new ControlFadeIn(m_box);
        slide.OnFinished += () => m_finished++;
        slide.Initialize(direction, 100, speed);

        TestClock.Steps(steps - 1);
        Assert.Equal(0, m_finished);
        TestClock.Steps(1);
        Assert.Equal((1, new Vector(x, y)), (m_finished, Position));
        Assert.False(FrameClock.Main.IsBusy);
    }

    [AvaloniaFact]
    public void ASlideOfAHiddenControlDoesNotStart()
    {
        m_panel.IsVisible = false;
        var slide = new ControlFadeOut(m_box);
        slide.OnFinished += () => m_finished++;
        // The box itself is visible, but its parent is not. A refused start returns false, moves
        // nothing and raises no event, so a caller has to look at the result.
        Assert.False(slide.Initialize(FadeDirection.left, 100, 0.1));
        TestClock.Steps(20);
        Assert.Equal((0, default(Vector)), (m_finished, Position));
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void ASlideThatLosesItsControlCountsAsFinished(bool hidden)
    {
        var slide = new ControlFadeIn(m_box);
        slide.OnFinished += () => m_finished++;
        slide.Initialize(FadeDirection.left, 100, 0.1);
        TestClock.Steps(3);
        if (hidden)
            m_panel.IsVisible = false;
        else
            m_panel.Children.Remove(m_box);
        TestClock.Steps(1);
        // The next step notices the loss, puts the box at its target and raises the event once, so
        // whoever waits for the end is not left waiting.
        Assert.Equal((1, new Vector(-100, 0)), (m_finished, Position));
        Assert.False(FrameClock.Main.IsBusy);
    }

    [AvaloniaFact]
    public void APanelMovesByEightAndSnapsTheRest()
    {
        var move = new PanelMove(m_box);
        move.OnFinished += () => m_finished++;
        move.Initialize(-100);
        TestClock.Steps(12);
        // Twelve steps of 8 make 96; the last 4 are less than a step and are covered at once.
        Assert.Equal((0, -96), (m_finished, Position.Y));
        TestClock.Steps(1);
        Assert.Equal((1, -100), (m_finished, Position.Y));
    }

    [AvaloniaFact]
    public void ASizeGoesOnFromWhereItStandsWhenStartedAgain()
    {
        var panel = new StackPanel { Children = { new Border { Width = 100 } } };
        m_window.Content = panel;
        var box = panel.Children[0];
        var change = new WidthChange(box);
        change.OnChangeFinished += () => m_finished++;

        change.Initialize(0, 0.1);
        TestClock.Steps(5);
        Assert.Equal(50, box.Width);
        change.Initialize(100, 0.5);
        TestClock.Steps(1);
        // The second start takes the 50 reached so far as its beginning and covers half of the
        // remaining 50. The run it replaces raises no finish event.
        Assert.Equal((0, 75), (m_finished, box.Width));
        TestClock.Steps(1);
        Assert.Equal((1, 100), (m_finished, box.Width));
    }

    [AvaloniaFact]
    public void AColourFadesEvenlyToItsTarget()
    {
        m_box.Background = Brushes.White;
        var fade = new ColorTransition(m_box, Border.BackgroundProperty);
        fade.Initialize(Colors.Black);
        Assert.True(ColorTransition.AnimationActive);
        TestClock.Steps(5);
        // Halfway between 255 and 0 lies 127.5, which is rounded up to 128.
        Assert.Equal(Color.FromRgb(128, 128, 128), ((ISolidColorBrush)m_box.Background!).Color);
        TestClock.Steps(5);
        Assert.Equal(Colors.Black, ((ISolidColorBrush)m_box.Background!).Color);
        Assert.False(ColorTransition.AnimationActive);
    }
}
