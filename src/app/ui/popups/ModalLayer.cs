using Avalonia;
using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Interactivity;
using Avalonia.LogicalTree;
using Avalonia.Media;

namespace Pelvora.Ui;

/// <summary>Covers everything below it: takes every touch, and keeps the keyboard until it goes.</summary>
internal abstract class ModalLayer : Panel
{
    /// <summary>Darkens what lies below.</summary>
    protected static readonly IBrush Shade = new SolidColorBrush(Color.FromArgb(100, 0, 0, 0)).ToImmutable();

    private static readonly List<ModalLayer> s_open = [];

    private TopLevel? m_window;
    private IInputElement? m_focusedBelow;

    protected ModalLayer()
    {
        Background = Brushes.Transparent;
        KeyboardNavigation.SetTabNavigation(this, KeyboardNavigationMode.Cycle);
    }

    /// <summary>Has the focus while nothing inside has it.</summary>
    protected abstract Control Resting { get; }

    private bool IsTop => s_open.MaxBy(layer => layer.ZIndex)!.ZIndex is var top && s_open.Last(layer => layer.ZIndex == top) == this;

    /// <summary>Shows the layer above what the panel holds.</summary>
    public void ShowIn(Panel panel)
    {
        panel.Children.Add(this);
        TakeFocus();
    }

    protected override void OnAttachedToVisualTree(VisualTreeAttachmentEventArgs e)
    {
        base.OnAttachedToVisualTree(e);
        m_window = TopLevel.GetTopLevel(this)!;
        m_focusedBelow = m_window.FocusManager?.GetFocusedElement();
        m_window.AddHandler(GotFocusEvent, OnFocusMoved, RoutingStrategies.Bubble, handledEventsToo: true);
        s_open.Add(this);
    }

    protected override void OnDetachedFromVisualTree(VisualTreeAttachmentEventArgs e)
    {
        Release();
        base.OnDetachedFromVisualTree(e);
    }

    protected override void OnPointerPressed(PointerPressedEventArgs e)
    {
        base.OnPointerPressed(e);
        e.Handled = true;
        TakeFocus();
    }

    /// <summary>Gives the keyboard back to whoever had it.</summary>
    protected void Release()
    {
        if (m_window is null)
            return;
        m_window.RemoveHandler(GotFocusEvent, OnFocusMoved);
        m_window = null;
        s_open.Remove(this);
        foreach (var above in s_open.Where(layer => Holds(layer.m_focusedBelow)))
            above.m_focusedBelow = m_focusedBelow;
        if (IsKeyboardFocusWithin)
            KeyboardFocus.Give(m_focusedBelow);
        m_focusedBelow = null;
    }

    private void TakeFocus()
    {
        if (m_window is not null && !IsKeyboardFocusWithin && IsTop)
            KeyboardFocus.Give(Resting);
    }

    // A screen that opens below may ask for the focus; it gets it afterwards.
    private void OnFocusMoved(object? sender, RoutedEventArgs e)
    {
        if (!IsTop || e.Source is not IInputElement focused || Holds(focused))
            return;
        m_focusedBelow = focused;
        KeyboardFocus.Give(Resting);
    }

    private bool Holds(IInputElement? element) => element is ILogical control && (control == this || this.IsLogicalAncestorOf(control));
}
