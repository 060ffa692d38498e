using Avalonia;
using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Input.Platform;
using Avalonia.Layout;
using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>
/// A field that a keyboard types straight into, without opening anything. Enter, Tab or leaving the field takes what was
/// typed, Escape gives it up.
/// </summary>
public abstract class TypingField<TEntry> : FieldButton
    where TEntry : class, ITypedEntry
{
    private readonly Border m_caret = new() { Classes = { "caret" }, IsVisible = false };
    private TEntry? m_entry;

    protected TypingField(string kind)
        : base(kind) =>
        Content = new StackPanel { Orientation = Orientation.Horizontal, Children = { Text, m_caret } };

    /// <summary>The label that shows the value.</summary>
    public TextBlock Text { get; } = new() { VerticalAlignment = VerticalAlignment.Center };

    protected bool IsTyping => m_entry is not null;

    /// <summary>The value as it goes to the clipboard.</summary>
    protected abstract string CopyText { get; }

    public void ShowText()
    {
        Text.Text = ValueText;
        RefreshTexts();
    }

    public void HideText() => Text.Text = "";

    /// <summary>Takes a pasted text like a typed one.</summary>
    internal abstract void Paste(string text);

    /// <param name="fromValue">Goes on from the value shown, otherwise begins empty.</param>
    protected abstract TEntry CreateEntry(bool fromValue);

    /// <summary>The user is done: the entry becomes the value, or a message tells why not.</summary>
    protected abstract void Take(TEntry entry);

    protected override void OnClick()
    {
        Commit();
        base.OnClick();
    }

    protected override void OnTextInput(TextInputEventArgs e)
    {
        base.OnTextInput(e);
        e.Handled |= Type(e.Text ?? "");
    }

    protected override void OnKeyDown(KeyEventArgs e)
    {
        var keys = Application.Current?.PlatformSettings?.HotkeyConfiguration;
        if (keys?.Paste.Exists(gesture => gesture.Matches(e)) == true)
            PasteFromClipboard();
        else if (keys?.Copy.Exists(gesture => gesture.Matches(e)) == true)
            TopLevel.GetTopLevel(this)?.Clipboard?.SetTextAsync(m_entry?.TypedText ?? CopyText);
        else if (e.Key == Key.Back)
        {
            m_entry ??= CreateEntry(fromValue: true);
            m_entry.RemoveLast();
            ShowEntry();
        }
        else if (e.Key == Key.Delete)
        {
            m_entry = CreateEntry(fromValue: false);
            ShowEntry();
        }
        else if (IsTyping && e.Key == Key.Escape)
            GiveUp();
        else if (IsTyping && e.Key == Key.Enter)
            Commit();
        else if (!IsTyping || e.Key != Key.Space)
        {
            base.OnKeyDown(e);
            return;
        }

        e.Handled = true;
    }

    protected override void OnLostFocus(FocusChangedEventArgs e)
    {
        base.OnLostFocus(e);
        Commit();
    }

    protected bool Type(string letters)
    {
        var entry = m_entry ?? CreateEntry(fromValue: false);
        var isTaken = false;
        foreach (var letter in letters)
            isTaken |= entry.Add(letter);
        if (!isTaken)
            return false;

        m_entry = entry;
        ShowEntry();
        return true;
    }

    protected void GiveUp()
    {
        m_entry = null;
        ShowCaret(false);
        ShowText();
    }

    private void Commit()
    {
        if (m_entry is not { } entry)
            return;
        GiveUp();
        Take(entry);
    }

    private void ShowEntry()
    {
        Text.Text = m_entry!.TypedText;
        ShowCaret(true);
    }

    private void ShowCaret(bool visible)
    {
        m_caret.IsVisible = visible;
        Classes.Set("typing", visible);
    }

    private async void PasteFromClipboard()
    {
        try
        {
            if (TopLevel.GetTopLevel(this)?.Clipboard is { } clipboard && await clipboard.TryGetTextAsync() is { } text)
                Paste(text);
        }
        catch (Exception ex) when (ex is InvalidOperationException or TimeoutException)
        {
            KVARONativeLib.Logger.Debug("The clipboard gave no text: " + ex.Message);
        }
    }
}
