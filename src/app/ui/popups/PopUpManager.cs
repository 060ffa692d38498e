using Avalonia.Controls;
using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>Opens every pop-up and knows those that are open: a stack, of which the newest answers.</summary>
public static partial class PopUpManager
{
    private static readonly List<PopUp> s_open = [];

    public enum PopUpPosition
    {
        Top = 0,
        Center = 1,
        Bottom = 2,
    }

    public enum PopUpStyle
    {
        OK = 0,
        Cancel = 1,
        OK_Cancel = 2,
        Yes_No = 3,
        Custom = 4,
    }

    public enum MessageType
    {
        None = 0,
        Info = 1,
        Question = 2,
        Warning = 3,
        Error = 4,
        Success = 5,
    }

    public enum ButtonPosition
    {
        Bottom = 0,
        Top = 1,
    }

    /// <summary>The topmost open pop-up.</summary>
    public static PopUp? ActivePopUp => s_open.LastOrDefault();

    /// <summary>
    /// Opens a pop-up around a panel. Its width and height are those of the panel, as far as the window has room; a panel
    /// without them takes what it needs.
    /// </summary>
    /// <param name="fadeOverlay">Darkens what lies below and keeps taps from the 3D scene.</param>
    public static PopUp ShowCustomPanel(Control content, PopUpPosition position, PopUpStyle style, ButtonPosition buttonPosition,
        I18n_String title, bool fadeOverlay = true) =>
        Open(new PopUp(), popUp => popUp.ShowCustomPanel(content, position, style, buttonPosition, title, [], fadeOverlay));

    public static PopUp ShowMessageBox(I18n_String message, I18n_String title, PopUpStyle style, MessageType type) =>
        Open(new PopUp(), popUp => popUp.ShowMessageBox(message, title, style, type, []));

    public static PopUp ShowMessageBox(string message, string title, PopUpStyle style, MessageType type) =>
        ShowMessageBox(new I18n_String(message), new I18n_String(title), style, type);

    /// <summary>A message box with one button for each text.</summary>
    public static PopUp ShowMessageBox(string message, string title, MessageType type, IReadOnlyList<string> buttons) =>
        Open(new PopUp(), popUp => popUp.ShowMessageBox(new I18n_String(message), new I18n_String(title), PopUpStyle.Custom, type, buttons));

    // It is known before it is shown: what it shows may already ask for it.
    internal static PopUp Open(PopUp popUp, Action<PopUp> show)
    {
        popUp.OnDestroyed += () => s_open.Remove(popUp);
        s_open.Add(popUp);
        show(popUp);
        return popUp;
    }
}
