/*
 * Averages the frame rate over windows of at least half a second: Begin notes the frame count and
 * the time, and Update, called on each frame while active, divides the growth of the count by the
 * time passed and opens the next window. The control draws no pictures of the house itself; it
 * relies on the counter passed to the constructor.
 */
using System.Diagnostics;
using Avalonia;
using Avalonia.Controls;
using Avalonia.Layout;
using Avalonia.Media;
using Pelvora.Engine;

namespace Pelvora.Capture;

/// <summary>How many pictures of the house are drawn in a second.</summary>
internal sealed class FPS : Border
{
    private const double Slow = 10;
    private const double Fluent = 30;

    private static readonly TimeSpan s_updateInterval = TimeSpan.FromSeconds(0.5);
    private static readonly IBrush s_background = new SolidColorBrush(Color.FromArgb(175, 100, 100, 100)).ToImmutable();

    private readonly TextBlock m_text = new() { FontSize = 20, VerticalAlignment = VerticalAlignment.Center, HorizontalAlignment = HorizontalAlignment.Right };
    private readonly Func<int> m_countFrames;
    private int m_frames;
    private long m_start;

    /// <param name="countFrames">The pictures drawn so far.</param>
    public FPS(Func<int> countFrames)
    {
        m_countFrames = countFrames;
        (Background, Width, Height, Padding, Child) = (s_background, 115, 35, new Thickness(5, 0), m_text);
        (HorizontalAlignment, VerticalAlignment, Margin) = (HorizontalAlignment.Right, VerticalAlignment.Top, new Thickness(0, 110, 0, 0));
    }

    public void SetActive(bool active)
    {
        IsVisible = active;
        // Removing the handler first keeps it subscribed just once, even when SetActive(true) is
        // called twice in a row.
        FrameClock.Main.Frame -= Update;
        if (!active)
            return;
        FrameClock.Main.Frame += Update;
        // A fresh window keeps the time spent inactive out of the first rate.
        Begin();
    }

    private void Begin() => (m_frames, m_start) = (m_countFrames(), Stopwatch.GetTimestamp());

    // By the clock on the wall: that of the program falls behind when frames take long.
    private void Update(double delta)
    {
        var elapsed = Stopwatch.GetElapsedTime(m_start);
        if (elapsed < s_updateInterval)
            return;
        // 12 new pictures in 0.5 seconds give 24, shown in yellow; exactly 10 is yellow too, and
        // exactly 30 is lime.
        var rate = (m_countFrames() - m_frames) / elapsed.TotalSeconds;
        m_text.Text = $"{rate:F2} FPS";
        m_text.Foreground = rate < Slow ? Brushes.Red : rate < Fluent ? Brushes.Yellow : Brushes.Lime;
        Begin();
    }
}
