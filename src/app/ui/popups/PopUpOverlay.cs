using Avalonia;
using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Interactivity;
using Pelvora.Core;
using Pelvora.Engine;
using static Pelvora.Ui.PopUpManager;

namespace Pelvora.Ui;

/// <summary>The darkened cover of a pop-up. It keeps the frame inside the window, whatever size that takes.</summary>
internal sealed class PopUpOverlay : ModalLayer
{
    private const double ClosingSeconds = 0.12;
    private const double RoomAbove = 12;

    private readonly PopUpFrame m_frame;
    private readonly PopUpPosition m_position;
    private readonly HardwareButton m_backKey;
    private double m_width;

    public PopUpOverlay(PopUpFrame frame, PopUpPosition position, bool fadeOverlay)
    {
        (m_frame, m_position) = (frame, position);
        Name = "OverlayPanel";
        ZIndex = TopLayer.PopUps;
        Classes.Add("popUp");
        if (fadeOverlay)
            Background = Shade;
        Children.Add(frame);
        m_backKey = new HardwareButton(this, BackKeyLevel.PopUp);
        m_backKey.OnHardwareBackButtonClicked += () => Dismiss!();
    }

    /// <summary>What Enter does when no control inside takes it.</summary>
    public required Action Confirm { get; init; }

    /// <summary>What the back key does.</summary>
    public required Action Dismiss { get; init; }

    // Its buttons can take the focus only once they are there.
    protected override Control Resting => IsLoaded ? m_frame.Resting : m_frame;

    public void Close(bool atOnce)
    {
        Release();
        m_backKey.IsEnabled = false;
        // Above another pop-up it takes touches until it has faded: a double tap must not answer the question below, too.
        IsHitTestVisible = ActivePopUp is not null;
        Classes.Remove("open");
        if (atOnce)
            Remove();
        else
            GlobalMonobehaviour.Instance.Start("closing a pop-up", async cancel => await FrameClock.Main.Delay(ClosingSeconds, cancel), Remove);
    }

    protected override void OnAttachedToVisualTree(VisualTreeAttachmentEventArgs e)
    {
        base.OnAttachedToVisualTree(e);
        Classes.Add("open");
    }

    protected override void OnKeyDown(KeyEventArgs e)
    {
        base.OnKeyDown(e);
        if (e.Handled || e.Key != Key.Enter)
            return;
        e.Handled = true;
        // An Enter held since before the question came answers nothing.
        if (e.Source != m_frame || m_frame.Resting == m_frame)
            Confirm();
    }

    protected override void OnLoaded(RoutedEventArgs e)
    {
        base.OnLoaded(e);
        if (m_frame.IsFocused)
            KeyboardFocus.Give(Resting);
    }

    protected override Size MeasureOverride(Size availableSize)
    {
        // At an edge it lies close; in the middle some of the shade stays to be seen.
        var height = availableSize.Height - (m_position == PopUpPosition.Center ? 2 * RoomAbove : 0);
        m_frame.Measure(new Size(double.PositiveInfinity, height));
        m_width = m_frame.WidthIn(availableSize.Width);
        m_frame.Measure(new Size(m_width, height));
        return default;
    }

    protected override Size ArrangeOverride(Size finalSize)
    {
        var height = Math.Min(m_frame.DesiredSize.Height, finalSize.Height);
        var share = m_position switch { PopUpPosition.Top => 0, PopUpPosition.Bottom => 1, _ => 0.5 };
        m_frame.Arrange(new Rect((finalSize.Width - m_width) / 2, (finalSize.Height - height) * share, m_width, height));
        return finalSize;
    }

    private void Remove()
    {
        (Parent as Panel)?.Children.Remove(this);
        m_frame.GiveBackContent();
    }
}
