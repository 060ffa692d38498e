/*
 * Tests the scrolling helpers: ScrollIndicator arrows, two views paired by ScrollRectSynchronize,
 * and touch scrolling that starts on a text field. All use m_scroll, which is 295 high and with
 * its usual content of 400 can scroll by 105. Each test puts its controls into the window through
 * Show, which also lays them out; offsets are set after that, because the range of a ScrollViewer
 * comes from its layout.
 */
using Avalonia;
using Avalonia.Controls;
using Avalonia.Headless;
using Avalonia.Headless.XUnit;
using Avalonia.Input;
using Pelvora.Ui;
using Xunit;

namespace Pelvora.Tests.Ui;

public sealed class ScrollingTests : IDisposable
{
    private readonly Border m_content = new() { Height = 400 };
    private readonly ScrollViewer m_scroll;
    private readonly Window m_window = new() { Width = 300, Height = 600 };

    public ScrollingTests() => m_scroll = new ScrollViewer { Content = m_content, Height = 295 };

    public void Dispose() => m_window.Close();

    /// <summary>
    /// An arrow needs more than 5 hidden pixels on its side. A content of 300 hides just 5 and
    /// shows none; at offset 5 of 105 the upper one is still hidden, and at 105 the lower one goes.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(300, 0, false, false)]
    [InlineData(400, 0, false, true)]
    [InlineData(400, 5, false, true)]
    [InlineData(400, 50, true, true)]
    [InlineData(400, 105, true, false)]
    public void ArrowsShowWhatIsHidden(double height, double offset, bool above, bool below)
    {
        var up = new ScrollIndicator { Direction = ScrollIndicator.ScrollDirection.Up, ScrollRect = m_scroll };
        var down = new ScrollIndicator { Direction = ScrollIndicator.ScrollDirection.Down, ScrollRect = m_scroll };
        Show(new StackPanel { Children = { m_scroll, up, down } });
        // Changed while the window is up, so the arrows have to follow a content that grows or
        // shrinks.
        m_content.Height = height;
        m_window.UpdateLayout();
        m_scroll.Offset = new Vector(0, offset);
        m_window.UpdateLayout();
        Assert.Equal((above, below), (up.IsVisible, down.IsVisible));
    }

    [AvaloniaFact]
    public void PairedViewsFollowEachOther()
    {
        var other = new ScrollViewer { Content = new Border { Height = 700 }, Height = 280 };
        Show(new StackPanel { Children = { m_scroll, other } });
        using var first = new ScrollRectSynchronize(m_scroll);
        using var second = new ScrollRectSynchronize(other);
        first.SetScrollToSynchronize(other);
        second.SetScrollToSynchronize(m_scroll);

        // The views share the relative position, not the pixels. Half of 400 - 295 = 105 is 52.5,
        // and half of 700 - 280 = 420 is 210.
        m_scroll.Offset = new Vector(0, 52.5);
        m_window.UpdateLayout();
        Assert.Equal(210, other.Offset.Y);
        // The other direction: the end of one is the end of the other. Each view drives its
        // partner, so the pair must also come to rest instead of moving each other on.
        other.Offset = new Vector(0, 420);
        m_window.UpdateLayout();
        Assert.Equal(105, m_scroll.Offset.Y);
    }

    [AvaloniaFact]
    public void AFingerScrollsAFormFromATextFieldAndATapTypes()
    {
        var box = new TextBox();
        // Keeps the form at the top of the window, where the touch points below expect the text
        // field.
        m_scroll.VerticalAlignment = Avalonia.Layout.VerticalAlignment.Top;
        m_scroll.Content = new StackPanel { Children = { box, new Border { Height = 400 } } };
        Show(m_scroll);

        var finger = m_window.TouchBegin(new Point(100, 30), RawInputModifiers.None);
        m_window.TouchEnd(finger, new Point(100, 30), RawInputModifiers.None);
        Assert.True(box.IsFocused);
        // Takes the focus away again, so the last check can tell whether the drag has given it
        // back.
        ScrollableInputfield.Disable(box);
        Assert.False(box.IsFocused);

        finger = m_window.TouchBegin(new Point(100, 40), RawInputModifiers.None);
        // Moves up in steps of 5 from 35 to -35, far enough to count as scrolling and not as a
        // tap.
        for (var y = 35; y > -40; y -= 5)
            m_window.TouchMove(finger, new Point(100, y), RawInputModifiers.None);
        // Before the finger leaves: how far the form then rolls on, or back, depends on the time between the moves.
        Assert.True(m_scroll.Offset.Y > 0);
        m_window.TouchEnd(finger, new Point(100, -40), RawInputModifiers.None);
        // A touch that scrolled must not start typing when the finger leaves.
        Assert.False(box.IsFocused);
    }

    private void Show(Control content)
    {
        m_window.Content = content;
        m_window.Show();
        m_window.UpdateLayout();
    }
}
