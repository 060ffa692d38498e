using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>
/// One alert. It tells its answer once, to the one who asked; the back key dismisses it, which is
/// <see cref="Result.CANCEL"/> with an empty text and never <see cref="Result.NO"/>.
/// </summary>
public sealed class MessageBox
{
    // German in both languages, like the buttons.
    public const string OK_STRING = "OK";
    public const string CANCEL_STRING = "Abbrechen";
    public const string YES_STRING = "Ja";
    public const string NO_STRING = "Nein";

    internal MessageBox(I18n_String title, I18n_String message, Type type, string customButton1, string customButton2, bool hasCancelButton)
    {
        string[] customButtons = [.. new[] { customButton1, customButton2 }.Where(text => !string.IsNullOrEmpty(text))];
        if (!Enum.IsDefined(type) || (type == Type.CUSTOM && customButtons.Length == 0))
            return;

        // An alert has the buttons of the pop-up style of the same number.
        var style = (PopUpManager.PopUpStyle)type;
        var sign = type == Type.YES_NO ? PopUpManager.MessageType.Question : PopUpManager.MessageType.Info;
        var popUp = new PopUp
        {
            HasGermanButtons = type != Type.CUSTOM,
            HasCancelButton = hasCancelButton,
            Dismissed = () => Report(Result.CANCEL, ""),
        };
        popUp.OnOkButtonClicked += () => Report(type == Type.YES_NO ? Result.YES : Result.OK, type == Type.YES_NO ? YES_STRING : OK_STRING);
        popUp.OnCancelButtonClicked += () => Report(type == Type.YES_NO ? Result.NO : Result.CANCEL, type == Type.YES_NO ? NO_STRING : CANCEL_STRING);
        popUp.OnCustomButtonClicked += (text, _) => Report(Result.CUSTOM, text);
        PopUpManager.Open(popUp, shown => shown.ShowMessageBox(message, title, style, sign, customButtons));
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

    private void Report(Result result, string text)
    {
        var handlers = OnResultReceived;
        OnResultReceived = null;
        handlers?.Invoke(result, text);
    }
}
