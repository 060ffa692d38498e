using Avalonia.Controls;
using Avalonia.Controls.Primitives;
using Pelvora.Core;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>The view of a data page: its fields scroll, and below them the way on stays in sight.</summary>
public class DataView : ContentView
{
    private Button? m_next;
    private I18nText? m_nextText;

    protected override Type StyleKeyOverride => typeof(DataView);

    /// <summary>What the button at the foot says. None: there is no button.</summary>
    public I18n_String? NextText
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            ShowNext();
        }
    }

    /// <summary>The button closes the page, and no other follows.</summary>
    public bool IsLast { get; set; }

    public event Action? OnNextClicked;

    public bool IsNextFocused => m_next?.IsFocused == true;

    /// <summary>Who has come here with the keys goes on with them.</summary>
    public void FocusNext()
    {
        ApplyTemplate();
        KeyboardFocus.Give(m_next);
    }

    protected override void OnApplyTemplate(TemplateAppliedEventArgs e)
    {
        base.OnApplyTemplate(e);
        (m_next, m_nextText) = (e.NameScope.Get<Button>("PART_Next"), e.NameScope.Get<I18nText>("PART_NextText"));
        m_next.Click += (_, _) => OnNextClicked?.Invoke();
        ShowNext();
    }

    private void ShowNext()
    {
        if (m_next is null || m_nextText is null)
            return;
        m_next.IsVisible = NextText is not null;
        m_nextText.i18n_text = NextText ?? new I18n_String("");
    }
}
