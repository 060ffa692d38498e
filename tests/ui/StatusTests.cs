/*
 * Tests the status line at the bottom of the window, the log that a swipe along it opens, and the
 * short notices. Each case gets a fresh panel, status bar and window, and disposing the window
 * resets the program's shared instances for the next case. Movement depends on the frame clock, so
 * the tests advance it with TestClock and then look at places and texts.
 */
using System.Collections.Specialized;
using Avalonia;
using Avalonia.Controls;
using Avalonia.Headless.XUnit;
using Avalonia.Input;
using Pelvora.Core;
using Pelvora.Engine;
using Pelvora.Ui;
using Xunit;

namespace Pelvora.Tests.Ui;

public sealed class StatusTests : IDisposable
{
    private readonly Panel m_panel = new();
    private readonly Statusbar m_statusbar = new();
    private readonly TestWindow m_window;

    public StatusTests()
    {
        m_window = new TestWindow(m_panel);
        m_statusbar.SetParent(m_panel);
        // The swipes and the heights below are reckoned for exactly this size.
        m_window.Resize(1000, 800);
    }

    public void Dispose() => m_window.Dispose();

    [AvaloniaFact]
    public void TheLineKeepsItsTextWhenItMovesToAnotherPanel()
    {
        m_statusbar.Log("Werte kleiner als 0 sind nicht erlaubt!", EnumClasses.StatusType.Warning);
        var other = new Panel();
        m_panel.Children.Add(other);
        m_statusbar.SetParent(other);
        Assert.Same(other, m_window.Find<StatusLine>().Parent);
        Assert.Equal("Werte kleiner als 0 sind nicht erlaubt!", m_window.Find<TextBlock>("StatusText").Text);
        Assert.True(m_window.Find<PathIcon>("Icon").IsVisible);

        // Withdrawing a text that is not the one shown must leave the line alone.
        m_statusbar.Withdraw("Etwas Früheres");
        Assert.True(m_window.Find<PathIcon>("Icon").IsVisible);
        m_statusbar.Withdraw("Werte kleiner als 0 sind nicht erlaubt!");
        Assert.Equal(("", false), (m_window.Find<TextBlock>("StatusText").Text, m_window.Find<PathIcon>("Icon").IsVisible));

        m_statusbar.Log("Text allein", EnumClasses.StatusType.None);
        Assert.False(m_window.Find<PathIcon>("Icon").IsVisible);
    }

    [AvaloniaTheory]
    [InlineData(50, 850, false)]
    [InlineData(50, 851, true)]
    [InlineData(900, 50, false)] // to the left
    public void OnlyALongSwipeToTheRightOpensTheLog(double from, double to, bool opens)
    {
        // At a width of 1000, a way of 800 (50 to 850) is still too short and 801 is enough. The
        // height of 790 lies within the line, which reaches from 770 to 800.
        m_window.Drag(new Point(from, 790), new Point(to, 790));
        Assert.Equal((opens, opens), (PopUpManager.ActivePopUp is not null, MainManager.Instance.LockRotation));
        m_window.Press(PhysicalKey.Escape);
        Assert.Equal((true, false), (PopUpManager.ActivePopUp is null, MainManager.Instance.LockRotation));
    }

    [AvaloniaFact]
    public void HidingStartsFromWhereverTheLineIs()
    {
        m_statusbar.Hide(true);
        TestClock.Steps(5);
        m_statusbar.Hide(false);
        TestClock.Steps(3);
        // Each call turns the movement round before it has ended; the line must still arrive fully
        // at either end.
        m_statusbar.Hide(true);
        TestClock.Steps(20);
        // 800 is the window's height, so the line lies just below it; shown again, it stands 30
        // higher.
        Assert.Equal(800, m_window.PlaceOf(m_window.Find<StatusLine>()).Y);
        m_statusbar.Hide(false);
        TestClock.Steps(20);
        Assert.Equal(770, m_window.PlaceOf(m_window.Find<StatusLine>()).Y);
    }

    [AvaloniaFact]
    public void AWaitingNoticeShortensTheOneBeforeIt()
    {
        MessageManager.ShowToast("eins", false);
        MessageManager.ShowToast("zwei", true);
        Assert.Equal("eins", Notice);
        TestClock.Steps(51); // in and out again, half a second each
        Assert.Equal("zwei", Notice);
        // 25 steps to come in, then 99 during which the notice must stay; the 30 after that are
        // enough for it to leave.
        TestClock.Steps(25 + 99);
        Assert.Equal("zwei", Notice);
        TestClock.Steps(30);
        Assert.Null(Notice);
    }

    [AvaloniaFact]
    public void ANoticeThatCannotBeShownAsksForNoOther()
    {
        // The handler is static, so it is kept here and put back in the finally block, or later
        // tests would count into this one.
        var (onError, errors) = (TaskHost.OnError, 0);
        TaskHost.OnError = (_, _) => errors++;
        TopLayer.Current!.Children.CollectionChanged += Refuse;
        try
        {
            MessageManager.ShowToast("eins", true);
        }
        finally
        {
            // Must go before the second notice, which would be refused as well.
            TopLayer.Current.Children.CollectionChanged -= Refuse;
            TaskHost.OnError = onError;
        }

        Assert.Equal(0, errors);
        MessageManager.ShowToast("zwei", true);
        Assert.Equal("zwei", Notice);

        static void Refuse(object? sender, NotifyCollectionChangedEventArgs e)
        {
            if (e.Action == NotifyCollectionChangedAction.Add)
                throw new InvalidOperationException("No room for it.");
        }
    }

    /// <summary>
    /// Null when no notice is shown. Two at once make SingleOrDefault throw, so each reading also
    /// checks that notices don't overlap.
    /// </summary>
    private string? Notice => m_window.Texts("toast").SingleOrDefault();
}
