using Avalonia;
using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Interactivity;
using Avalonia.VisualTree;

namespace Pelvora.Ui;

/// <summary>Where a press on a button changes what lies under the finger, the quick ones that follow are meant for what was there. The hand
/// moves a little meanwhile, but not beyond that button.</summary>
public sealed class QuickPresses
{
    private const ulong LongestPauseMs = 500;

    private ulong m_time;
    private TransformedBounds? m_button;
    private bool m_isDropping;

    public QuickPresses(Interactive area) => area.AddHandler(InputElement.PointerPressedEvent, OnPressed, RoutingStrategies.Tunnel);

    /// <summary>Until somebody pauses or presses elsewhere.</summary>
    public void Drop() => m_isDropping = true;

    private void OnPressed(object? sender, PointerPressedEventArgs e)
    {
        m_isDropping &= e.Timestamp - m_time <= LongestPauseMs && m_button?.Contains(e.GetPosition(null)) == true;
        m_time = e.Timestamp;
        e.Handled |= m_isDropping;
        if (!m_isDropping)
            m_button = (e.Source as Visual)?.FindAncestorOfType<Button>(true)?.GetTransformedBounds();
    }
}
