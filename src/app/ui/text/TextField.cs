using Avalonia;
using Avalonia.Automation;
using Avalonia.Controls;
using Avalonia.Controls.Metadata;
using Avalonia.Controls.Primitives;
using Avalonia.Input;
using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>A text box whose caption follows the language of the user interface. It is marked while its text waits to be stored, and leaving
/// it tries again: whoever writes the text into a record has nothing to do for that.</summary>
[PseudoClasses(Refused)]
public class TextField : TextBox
{
    private const string Refused = ":refused";

    private static readonly I18n_String s_notStored = new(" – ungespeichert", " – not stored");

    private I18n_String m_title = new("");
    private bool m_isRefused;
    private ScrollViewer? m_scroll;
    private Point m_pressed;
    private bool m_isHeld;
    private bool m_isCursorDragged;

    public TextField() => ContextFlyout = new TextMenu(this);

    /// <summary>The user has left the field, with this text in it.</summary>
    public event Action<string>? OnEndEdit;

    public I18n_String title
    {
        get => m_title;
        set
        {
            m_title = value;
            RefreshTitle();
        }
    }

    /// <summary>The German caption, for XAML.</summary>
    public string de
    {
        get => m_title.de;
        set => title = m_title with { de = value };
    }

    /// <summary>The English caption, for XAML.</summary>
    public string en
    {
        get => m_title.en;
        set => title = m_title with { en = value };
    }

    protected override Type StyleKeyOverride => typeof(TextBox);

    /// <summary>Whoever listened to <see cref="OnEndEdit"/> hears nothing more.</summary>
    public void ResetEventSubscriptions() => OnEndEdit = null;

    protected override void OnAttachedToVisualTree(VisualTreeAttachmentEventArgs e)
    {
        base.OnAttachedToVisualTree(e);
        I18n.Changed += RefreshTitle;
        RefusedTexts.Instance.Changed += RefreshMark;
        RefreshMark();
    }

    protected override void OnDetachedFromVisualTree(VisualTreeAttachmentEventArgs e)
    {
        I18n.Changed -= RefreshTitle;
        RefusedTexts.Instance.Changed -= RefreshMark;
        base.OnDetachedFromVisualTree(e);
    }

    protected override void OnPropertyChanged(AvaloniaPropertyChangedEventArgs change)
    {
        base.OnPropertyChanged(change);
        if (change.Property == TextProperty)
            RefreshMark();
    }

    protected override void OnApplyTemplate(TemplateAppliedEventArgs e)
    {
        base.OnApplyTemplate(e);
        m_scroll = e.NameScope.Find<ScrollViewer>("PART_ScrollViewer");
    }

    protected override void OnPointerPressed(PointerPressedEventArgs e)
    {
        (m_pressed, m_isHeld, m_isCursorDragged) = (e.GetPosition(this), false, false);
        base.OnPointerPressed(e);
    }

    /// <summary>A finger drags the cursor only where it types already, and when it sets out along the line; otherwise it scrolls, however fast.
    /// A long press has marked a word, and dragging on marks more.</summary>
    protected override void OnPointerMoved(PointerEventArgs e)
    {
        var way = e.GetPosition(this) - m_pressed;
        if (e.Pointer.Type != PointerType.Mouse && !m_isCursorDragged)
        {
            // A pen is also heard while it only hovers.
            if (!e.Properties.IsLeftButtonPressed || !(IsFocused || m_isHeld) || Math.Abs(way.X) <= Math.Max(Math.Abs(way.Y), FingerPress.ScrollStart))
                return;
            m_isCursorDragged = true;
            Focus();
        }

        base.OnPointerMoved(e);
    }

    protected override void OnHolding(HoldingRoutedEventArgs e)
    {
        m_isHeld = true;
        base.OnHolding(e);
    }

    protected override void OnLostFocus(FocusChangedEventArgs e)
    {
        base.OnLostFocus(e);
        if (!AcceptsReturn)
            m_scroll?.ScrollToHome(); // a long text is known by its beginning
        RefusedTexts.Instance.TryAgain();
        OnEndEdit?.Invoke(Text ?? "");
    }

    private void RefreshMark()
    {
        m_isRefused = RefusedTexts.Instance.Contains(Text);
        PseudoClasses.Set(Refused, m_isRefused);
        RefreshTitle();
    }

    private void RefreshTitle()
    {
        PlaceholderText = m_title.Current + (m_isRefused ? s_notStored.Current : "");
        AutomationProperties.SetName(this, PlaceholderText);
    }
}
