using Avalonia;
using Avalonia.Input;
using Avalonia.Interactivity;

namespace Pelvora.Ui;

/// <summary>Where a press changes what lies under the finger, the quick ones that follow are meant for what was there. The hand moves a little
/// meanwhile, more than within a double click of the toolkit.</summary>
public sealed class QuickPresses
{
    private const ulong LongestPauseMs = 500;
    private const double WidthOfFinger = 40;

    private (ulong Time, Point Place) m_last;
    private bool m_isDropping;

    public QuickPresses(Interactive area) => area.AddHandler(InputElement.PointerPressedEvent, OnPressed, RoutingStrategies.Tunnel);

    /// <summary>Until somebody pauses or presses elsewhere.</summary>
    public void Drop() => m_isDropping = true;

    private void OnPressed(object? sender, PointerPressedEventArgs e)
    {
        var (time, place) = m_last;
        m_last = (e.Timestamp, e.GetPosition(null));
        m_isDropping &= e.Timestamp - time <= LongestPauseMs && Point.Distance(m_last.Place, place) <= WidthOfFinger;
        e.Handled |= m_isDropping;
    }
}
