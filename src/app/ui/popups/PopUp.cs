using Avalonia.Controls;
using Pelvora.Core;
using static Pelvora.Ui.PopUpManager;

namespace Pelvora.Ui;

/// <summary>One open pop-up. It reports the button that closed it, once, and then takes itself and its content away.</summary>
public sealed class PopUp
{
    private static readonly I18n_String s_ok = new("OK");
    private static readonly I18n_String s_cancel = new("Abbrechen", "Cancel");
    private static readonly I18n_String s_yes = new("Ja", "Yes");
    private static readonly I18n_String s_no = new("Nein", "No");

    private PopUpFrame? m_frame;
    private PopUpOverlay? m_overlay;
    private IDisposable? m_sceneLock;
    private PopUpStyle m_popUpStyle;
    private bool m_isClosed;

    internal PopUp()
    {
    }

    /// <summary>Everything the pop-up shows.</summary>
    public Control? Overlay => m_overlay;

    /// <summary>Stands beside the title: what the pop-up is about.</summary>
    public I18n_String Caption
    {
        set => m_frame?.Caption.i18n_text = value;
    }

    /// <summary>Asked when the user presses OK. Without its consent the pop-up stays open, and the entries in it can be mended.</summary>
    public Func<bool>? MayClose { get; set; }

    /// <summary>Asked when the user gives up. Without its consent the pop-up stays open.</summary>
    public Func<bool>? MayCancel { get; set; }

    /// <summary>What the back key reports here in place of its usual answer.</summary>
    internal Action? Dismissed { get; init; }

    /// <summary>The buttons of the styles are German in both languages.</summary>
    internal bool HasGermanButtons { get; init; }

    /// <summary>Beside buttons of its own there is one to give up.</summary>
    internal bool HasCancelButton { get; init; }

    public event Action? OnOkButtonClicked;

    public event Action? OnCancelButtonClicked;

    /// <summary>The button's text and its place in the row.</summary>
    public event Action<string, int>? OnCustomButtonClicked;

    public event Action? OnDestroyed;

    public void ShowCustomPanel(Control content, PopUpPosition position, PopUpStyle style, ButtonPosition buttonPosition,
        I18n_String title, IReadOnlyList<string> buttons, bool fadeOverlay) =>
        Show(new PopUpFrame(content, title, buttonPosition), position, style, buttons, fadeOverlay);

    public void ShowMessageBox(I18n_String message, I18n_String title, PopUpStyle style, MessageType type, IReadOnlyList<string> buttons)
    {
        Show(new PopUpFrame(message, title, type), PopUpPosition.Center, style, buttons, fadeOverlay: true);
        MainManager.Instance.Vibrate();
    }

    public void OkClicked()
    {
        if (!m_isClosed && MayClose?.Invoke() != false)
            Close(() => OnOkButtonClicked?.Invoke());
    }

    public void CancelClicked()
    {
        if (!m_isClosed && MayCancel?.Invoke() != false)
            Close(() => OnCancelButtonClicked?.Invoke());
    }

    public void CustomButtonClicked(string text, int position) => Close(() => OnCustomButtonClicked?.Invoke(text, position));

    /// <summary>Takes the pop-up away without an answer.</summary>
    public void ForceDelete() => Close(null);

    private void Show(PopUpFrame frame, PopUpPosition position, PopUpStyle style, IReadOnlyList<string> buttons, bool fadeOverlay)
    {
        (m_frame, m_popUpStyle) = (frame, style);
        if (TopLayer.Current is not { } layer)
        {
            // No window: nobody could ever answer.
            ForceDelete();
            return;
        }

        foreach (var (text, isCancel, click) in ButtonsOf(style, buttons))
            frame.AddButton(HasGermanButtons ? new I18n_String(text.de) : text, isCancel, click);
        m_overlay = new PopUpOverlay(frame, position, fadeOverlay) { Confirm = Confirm, Dismiss = Dismiss };
        if (fadeOverlay)
            m_sceneLock = MainManager.Instance.LockScene();
        m_overlay.ShowIn(layer);
    }

    private IEnumerable<(I18n_String Text, bool IsCancel, Action Click)> ButtonsOf(PopUpStyle style, IReadOnlyList<string> texts)
    {
        if (style is PopUpStyle.OK or PopUpStyle.OK_Cancel or PopUpStyle.Yes_No)
            yield return (style == PopUpStyle.Yes_No ? s_yes : s_ok, false, OkClicked);
        if (style is PopUpStyle.Cancel or PopUpStyle.OK_Cancel or PopUpStyle.Yes_No)
            yield return (style == PopUpStyle.Yes_No ? s_no : s_cancel, true, CancelClicked);
        if (style != PopUpStyle.Custom)
            yield break;
        for (var i = 0; i < texts.Count; i++)
        {
            var (text, position) = (texts[i], i);
            yield return (new I18n_String(text), false, () => CustomButtonClicked(text, position));
        }

        if (HasCancelButton)
            yield return (s_cancel, true, CancelClicked);
    }

    // Enter.
    private void Confirm()
    {
        if (m_popUpStyle is PopUpStyle.OK or PopUpStyle.OK_Cancel or PopUpStyle.Yes_No)
            OkClicked();
    }

    // The back key: a message that only wants to be read is read; a question is never answered with yes.
    private void Dismiss()
    {
        if (Dismissed is { } dismissed)
            Close(dismissed);
        else if (m_popUpStyle == PopUpStyle.OK)
            OkClicked();
        else if (m_popUpStyle != PopUpStyle.Custom)
            CancelClicked();
    }

    private void Close(Action? report)
    {
        if (m_isClosed)
            return;
        m_isClosed = true;
        m_sceneLock?.Dispose();
        try
        {
            report?.Invoke();
        }
        finally
        {
            try
            {
                OnDestroyed?.Invoke();
            }
            finally
            {
                m_overlay?.Close(atOnce: report is null);
            }
        }
    }
}
