using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>
/// One alert. It tells its answer once, to the one who asked; the back key dismisses it, which is
/// <see cref="Result.CANCEL"/> with an empty text and never <see cref="Result.NO"/>.
/// </summary>
public sealed class MessageBox
{
    // German in both languages.
    public const string OK_STRING = "OK";
    public const string CANCEL_STRING = "Abbrechen";
    public const string YES_STRING = "Ja";
    public const string NO_STRING = "Nein";

    internal MessageBox(I18n_String title, I18n_String message, Type type, string customButton1, string customButton2)
    {
        string[] texts = type switch
        {
            Type.OK => [OK_STRING],
            Type.CANCEL => [CANCEL_STRING],
            Type.OK_CANCEL => [OK_STRING, CANCEL_STRING],
            Type.YES_NO => [YES_STRING, NO_STRING],
            Type.CUSTOM => [customButton1, customButton2],
            _ => [],
        };
        var buttons = texts.Where(text => !string.IsNullOrEmpty(text)).ToArray();
        if (buttons.Length == 0)
            return;

        var sign = type == Type.YES_NO ? PopUpManager.MessageType.Question : PopUpManager.MessageType.Info;
        PopUpManager.Open(popUp =>
        {
            popUp.OnCustomButtonClicked += (text, _) => Report(ResultOf(type, text), text);
            popUp.Dismissed = () => Report(Result.CANCEL, "");
            popUp.ShowMessageBox(message, title, PopUpManager.PopUpStyle.Custom, sign, buttons);
        });
    }

    /// <summary>The answer and the text of the pressed button.</summary>
    public event Action<Result, string>? OnResultReceived;

    public enum Type
    {
        OK = 0,
        CANCEL = 1,
        OK_CANCEL = 2,
        YES_NO = 3,
        CUSTOM = 4,
    }

    public enum Result
    {
        OK = 0,
        CANCEL = 1,
        YES = 2,
        NO = 3,
        CUSTOM = 4,
    }

    private static Result ResultOf(Type type, string text) => type == Type.CUSTOM ? Result.CUSTOM : text switch
    {
        OK_STRING => Result.OK,
        CANCEL_STRING => Result.CANCEL,
        YES_STRING => Result.YES,
        _ => Result.NO,
    };

    private void Report(Result result, string text)
    {
        var handlers = OnResultReceived;
        OnResultReceived = null;
        handlers?.Invoke(result, text);
    }
}
