using Avalonia;
using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Interactivity;
using Avalonia.VisualTree;

namespace Pelvora.Ui;

/// <summary>Where a press on a button changes what lies under the finger, the quick ones that follow are meant for what was there. The hand moves
/// a little meanwhile, more than within a double click of the toolkit.</summary>
public sealed class QuickPresses
{
    private const ulong LongestPauseMs = 500;
    private const double LongestSlip = 10;

    private (ulong Time, Point Place) m_last;
    private TransformedBounds? m_button;
    private bool m_isDropping;

    public QuickPresses(Interactive area) => area.AddHandler(InputElement.PointerPressedEvent, OnPressed, RoutingStrategies.Tunnel);

    /// <summary>Until somebody pauses or presses elsewhere.</summary>
    public void Drop() => m_isDropping = true;

    private void OnPressed(object? sender, PointerPressedEventArgs e)
    {
        var (time, place) = m_last;
        m_last = (e.Timestamp, e.GetPosition(null));
        m_isDropping &= e.Timestamp - time <= LongestPauseMs
            && (Point.Distance(m_last.Place, place) <= LongestSlip || m_button?.Contains(m_last.Place) == true);
        e.Handled |= m_isDropping;
        if (!m_isDropping)
            m_button = (e.Source as Visual)?.FindAncestorOfType<Button>(true)?.GetTransformedBounds();
    }
}
