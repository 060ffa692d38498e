using Avalonia.Automation;
using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Layout;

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
    internal void Paste(string text)
    {
        var entry = Begin(fromValue: false);
        if (entry.Paste(text))
            Show(entry);
    }

    protected internal override void Commit()
    {
        if (m_entry is not { } entry)
            return;
        GiveUp();
        Take(entry);
    }

    /// <param name="fromValue">Goes on from the value shown, otherwise begins empty.</param>
    protected abstract TEntry CreateEntry(bool fromValue);

    /// <summary>Another letter has been typed, or the typing has ended.</summary>
    protected virtual void OnTyped(TEntry? entry)
    {
    }

    /// <summary>The user is done: the entry becomes the value, or a message tells why not.</summary>
    protected abstract void Take(TEntry entry);

    protected override void OnTextInput(TextInputEventArgs e)
    {
        base.OnTextInput(e);
        e.Handled |= Type(e.Text ?? "");
    }

    protected override void OnKeyDown(KeyEventArgs e)
    {
        if (e.Key == Key.Back)
        {
            var entry = m_entry ?? Begin(fromValue: true);
            entry.RemoveLast();
            Show(entry);
        }
        else if (e.Key == Key.Delete)
            Show(Begin(fromValue: false));
        else if (IsTyping && e.Key == Key.Escape)
            GiveUp();
        else if (IsTyping && e.Key == Key.Enter)
            Commit();
        else if (!(IsTyping && e.Key == Key.Space) && !ClipboardText.Handle(this, e, m_entry?.TypedText ?? CopyText, Paste))
        {
            base.OnKeyDown(e);
            return;
        }

        e.Handled = true;
    }

    /// <summary>Ends the typing and shows the value.</summary>
    protected void GiveUp()
    {
        var wasTyping = IsTyping;
        m_entry = null;
        ShowCaret(false);
        ShowText();
        if (wasTyping)
            OnTyped(null);
    }

    private bool Type(string letters)
    {
        var entry = m_entry ?? Begin(fromValue: false);
        var isTaken = false;
        foreach (var letter in letters)
            isTaken |= entry.Add(letter);
        if (isTaken)
            Show(entry);
        return isTaken;
    }

    private TEntry Begin(bool fromValue)
    {
        var entry = CreateEntry(fromValue);
        entry.Refused += message => FieldMessage.Show(this, message);
        return entry;
    }

    private void Show(TEntry entry)
    {
        m_entry = entry;
        Text.Text = entry.TypedText;
        AutomationProperties.SetName(this, (title.Current + " " + entry.TypedText).Trim());
        ShowCaret(true);
        OnTyped(entry);
    }

    private void ShowCaret(bool visible)
    {
        m_caret.IsVisible = visible;
        Classes.Set("typing", visible);
    }
}
