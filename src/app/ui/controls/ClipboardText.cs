using Avalonia;
using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Input.Platform;

namespace Pelvora.Ui;

/// <summary>Copy and paste by the keys of the system, for controls that are no text boxes.</summary>
internal static class ClipboardText
{
    private static PlatformHotkeyConfiguration? Keys => Application.Current?.PlatformSettings?.HotkeyConfiguration;

    /// <summary>True when the key asked to copy or paste.</summary>
    /// <param name="copied">What a copy puts into the clipboard.</param>
    /// <param name="paste">Gets the text of the clipboard, if there is any.</param>
    public static bool Handle(Control control, KeyEventArgs e, string copied, Action<string> paste)
    {
        if (TopLevel.GetTopLevel(control)?.Clipboard is not { } clipboard)
            return false;
        if (Keys?.Paste.Exists(gesture => gesture.Matches(e)) == true)
            Read(clipboard, paste);
        else if (Keys?.Copy.Exists(gesture => gesture.Matches(e)) == true)
            clipboard.SetTextAsync(copied);
        else
            return false;
        return true;
    }

    private static async void Read(IClipboard clipboard, Action<string> paste)
    {
        try
        {
            if (await clipboard.TryGetTextAsync() is { } text)
                paste(text);
        }
        catch (Exception ex) when (ex is InvalidOperationException or TimeoutException)
        {
            KVARONativeLib.Logger.Debug("The clipboard gave no text: " + ex.Message);
        }
    }
}
