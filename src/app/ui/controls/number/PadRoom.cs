using Avalonia;
using Avalonia.Controls;
using Avalonia.Threading;
using Avalonia.VisualTree;

namespace Pelvora.Ui;

/// <summary>While a number pad covers the foot of the window, the field that it fills is marked and stands above it.</summary>
internal sealed class PadRoom : IDisposable
{
    private const double Gap = 10;

    private readonly Control m_field;
    private readonly ScrollViewer? m_scroll;
    private readonly Control? m_content;
    private readonly Thickness m_margin;

    public PadRoom(Control field, NumberPad pad)
    {
        m_field = field;
        field.Classes.Add("typing");
        m_scroll = field.FindAncestorOfType<ScrollViewer>();
        m_content = m_scroll?.Content as Control;
        m_margin = m_content?.Margin ?? default;
        // The pad has no size before the window has laid it out.
        Dispatcher.UIThread.Post(() => Make(pad), DispatcherPriority.Loaded);
    }

    public void Dispose()
    {
        m_field.Classes.Remove("typing");
        m_content?.Margin = m_margin;
    }

    private void Make(NumberPad pad)
    {
        if (m_scroll is not { } scroll || m_content is not { } content || !m_field.Classes.Contains("typing")
            || TopLayer.Current is not { } window || pad.FindAncestorOfType<PopUpFrame>() is not { } popUp
            || m_field.TranslatePoint(new Point(0, m_field.Bounds.Height + Gap), window) is not { } foot)
            return;

        // Where it will lie, not where it is on its way up.
        var missing = foot.Y - (window.Bounds.Height - popUp.Bounds.Height);
        if (missing <= 0)
            return;
        content.Margin = m_margin + new Thickness(0, 0, 0, missing);
        scroll.UpdateLayout();
        scroll.Offset += new Vector(0, missing);
    }
}
