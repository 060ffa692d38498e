/*
 * Checks a text that slides 100 to the left, waits there and slides back, started by its toggle or
 * by force. Steps of the test clock stand for the time, so the tests can look one step before a
 * change is due.
 */
using Avalonia.Controls;
using Avalonia.Controls.Primitives;
using Avalonia.Headless.XUnit;
using Pelvora.Ui;
using Xunit;

namespace Pelvora.Tests.Ui;

public sealed class DescriptionMoveTests : IDisposable
{
    private const int SlideSteps = 10;
    private const int WaitSteps = 40;

    private readonly TextBlock m_text = new() { Text = "Wand" };
    private readonly ToggleButton m_toggle = new();
    private readonly DescriptionMove m_move;
    private readonly Window m_window;

    public DescriptionMoveTests()
    {
        m_window = new Window { Content = new AnchorPanel { Children = { m_text } } };
        m_window.Show();
        m_move = new DescriptionMove(m_text, DescriptionMove.Direction.Left, 100, m_toggle);
    }

    private double X => AnchorPanel.GetAnchoredPosition(m_text).X;

    public void Dispose() => m_window.Close();

    [AvaloniaFact]
    public void AToggleShowsItForAMoment()
    {
        m_toggle.IsChecked = true;
        TestClock.Steps(SlideSteps);
        Assert.Equal(-100, X);
        TestClock.Steps(WaitSteps - 1);
        Assert.Equal((-100, true), (X, m_move.MoveActive));
        // One more step ends the wait of 40, and the way back takes another 10.
        TestClock.Steps(1 + SlideSteps);
        Assert.Equal((0, false), (X, m_move.MoveActive));
    }

    [AvaloniaFact]
    public void OpeningHalfwayBackGoesOnFromThere()
    {
        m_move.ForceOpen();
        TestClock.Steps(SlideSteps);
        m_move.ForceClose();
        TestClock.Steps(5);
        m_move.ForceOpen();
        TestClock.Steps(1);
        // Five steps back left it at -50. The new slide spreads the remaining 50 over 10 steps,
        // hence 5 more and not 10.
        Assert.Equal(-55, X);
        m_move.CloseWithoutAnimation();
        TestClock.Steps(SlideSteps);
        Assert.Equal((0, false), (X, m_move.MoveActive));
    }
}
