/*
 * Turns keys and pasted text into a number entry held in m_typing, which is null while nothing is
 * being typed. Letters arrive through OnTextInput and Type, editing keys through OnKeyDown; the
 * first of them creates the entry with BeginTyping, and ShowTyping puts its text into the field.
 * Enter or losing the focus hands the number to ChangeValue, Escape drops it.
 */
using Avalonia;
using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Input.Platform;
using Avalonia.Interactivity;
using Pelvora.Core;

namespace Pelvora.Ui;

// With a keyboard the number is typed into the field itself, under the limits of the pads and with their messages.
public partial class CustomInput
{
    private const int PercentDigits = 3;

    private readonly Border m_caret = new() { Classes = { "caret" }, IsVisible = false };
    private NumberEntry? m_typing;

    protected override void OnTextInput(TextInputEventArgs e)
    {
        base.OnTextInput(e);
        // One event may carry several letters; it counts as handled as soon as one of them was
        // used.
        foreach (var letter in e.Text ?? "")
            e.Handled |= Type(letter);
    }

    protected override void OnKeyDown(KeyEventArgs e)
    {
        var keys = Application.Current?.PlatformSettings?.HotkeyConfiguration;
        // Without platform settings both shortcut tests fail and the key is tried below. Back
        // starts from the value shown and shortens it, Delete starts from 0.
        if (keys?.Paste.Exists(gesture => gesture.Matches(e)) == true)
            PasteFromClipboard();
        else if (keys?.Copy.Exists(gesture => gesture.Matches(e)) == true)
            TopLevel.GetTopLevel(this)!.Clipboard?.SetTextAsync(m_typing?.TypedText ?? m_value.DoubleToString("0.##"));
        else if (e.Key == Key.Back)
            (m_typing ?? BeginTyping(m_value)).RemoveLast();
        else if (e.Key == Key.Delete)
            BeginTyping(0);
        else if (m_typing is not null && e.Key == Key.Escape)
            EndTyping();
        else if (m_typing is not null && e.Key == Key.Enter)
            CommitTyping();
        else if (m_typing is null || e.Key != Key.Space)
        {
            // Enter and Escape come here only when nothing is being typed. Space does too: during
            // typing it is swallowed.
            base.OnKeyDown(e);
            return;
        }

        e.Handled = true;
        ShowTyping();
    }

    protected override void OnLostFocus(FocusChangedEventArgs e)
    {
        base.OnLostFocus(e);
        CommitTyping();
    }

    private bool Type(char letter)
    {
        switch (letter)
        {
            // A first digit starts from 0, so it replaces the value shown instead of being
            // appended to it.
            case >= '0' and <= '9':
                (m_typing ?? BeginTyping(0)).AddDigit(letter - '0');
                break;
            case ',' or '.':
                (m_typing ?? BeginTyping(0)).AddComma();
                break;
            case '-' or '−' when !AllowNegative:
                FieldMessage.Show(this, NumberText.BelowZero);
                break;
            // A minus is taken only ahead of the number: after "12" it falls through to the
            // default and stays unhandled.
            case '-' or '−' when m_typing is null or { Value: 0, HasComma: false }:
                BeginTyping(0).SetNegative();
                break;
            default:
                return false;
        }

        ShowTyping();
        return true;
    }

    private async void PasteFromClipboard()
    {
        // Nobody can await an async void method, so the expected clipboard failures have to be
        // caught here.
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

    /// <summary>A number too long for the field is refused whole: its first digits would be another number.</summary>
    internal void Paste(string text)
    {
        // All checks come before EndTyping, so a refused text leaves a number in progress
        // untouched. In a percent field "1234,5" has four digits before the comma where three are
        // allowed, and is refused.
        if (!NumberText.TryRead(text, out var keys))
            FieldMessage.Show(this, NumberText.NoNumber);
        else if (keys.StartsWith('-') && !AllowNegative)
            FieldMessage.Show(this, NumberText.BelowZero);
        else if (keys.TrimStart('-').Split(',')[0].Length > Digits)
            FieldMessage.Show(this, NumberText.TooManyDigits(Digits));
        else
        {
            // The old entry must go first, or the pasted digits would be added to it.
            EndTyping();
            foreach (var key in keys)
                Type(key);
        }
    }

    private int Digits => InputType == Zahleneingabe.InputType.Percent ? PercentDigits : MaxDigits;

    private NumberEntry BeginTyping(double value)
    {
        m_typing = new NumberEntry(InputType, Digits);
        m_typing.Refused += message => FieldMessage.Show(this, message);
        m_typing.Start(NumberText.ToDecimal(value));
        IsActive = true;
        return m_typing;
    }

    private void ShowTyping()
    {
        if (m_typing is null)
            return;
        Text.Text = m_typing.TypedText;
        m_caret.IsVisible = true;
    }

    private void CommitTyping()
    {
        if (m_typing is not { } typed)
            return;
        // EndTyping empties m_typing before the value is passed on, so a loss of focus during
        // ChangeValue finds nothing to commit a second time. It also clears IsActive, which is
        // therefore set again.
        EndTyping();
        IsActive = true;
        ChangeValue((double)typed.Value);
    }

    private void EndTyping()
    {
        m_typing = null;
        m_caret.IsVisible = false;
        IsActive = false;
        ShowText();
    }
}
