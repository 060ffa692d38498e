using System.Xml;
using System.Xml.Linq;
using Pelvora.Core;
using Pelvora.KVARONativeLib;
using static Pelvora.Ui.PopUpManager;

namespace Pelvora.Ui;

/// <summary>
/// Shows web forms in a pop-up, as controls of the program: there is no browser in it, and the scripts of a page do not run.
/// The page is well-formed HTML; see <see cref="WebForm"/> for what it may hold.
/// </summary>
public static class WebView
{
    private static readonly I18n_String s_unreadable = new("Formular nicht lesbar", "Form not readable");

    private static readonly I18n_String s_unreadableText = new(
        "Das Formular lässt sich nicht öffnen. Was daran fehlt, steht im Protokoll.", "The form cannot be opened. The log tells what is wrong with it.");

    private static readonly I18n_String s_discard = new("Eingaben verwerfen?", "Discard the entries?");
    private static readonly I18n_String s_discardText = new("Das Formular ist noch nicht abgeschickt.", "The form has not been submitted yet.");

    private static PopUp? s_popUp;

    public static event Action? WebViewPageDidFinishedLoading;

    /// <summary>A field has changed: the form's id, the field's name, and the value as text.</summary>
    public static event Action<string, string, string>? WebViewOnValueChanged;

    /// <summary>A button was pressed: the form's id, the button's name, and what it is to do.</summary>
    public static event Action<string, string, string>? WebViewOnButtonClicked;

    /// <summary>Hands a web address to the system's browser. Anything else, a file or a program, is refused.</summary>
    public static bool OpenByURL(string url, bool enableJavaScript)
    {
        if (!Uri.TryCreate(url, UriKind.Absolute, out var address) || address.Scheme is not ("http" or "https"))
        {
            Logger.Instance.Log_Error("Warnung in OpenByURL: keine Webadresse");
            return false;
        }

        Links.Open(address);
        return true;
    }

    public static bool OpenByHTMLString(string html, bool enableJavaScript) => Open(() => HtmlPage.Read(html));

    public static bool OpenByHTMLFile(string folder, string file, bool enableJavaScript) =>
        Open(() => HtmlPage.ReadFile(Path.Combine(folder, file)));

    /// <summary>No script ever runs.</summary>
    public static bool CallJavaScript(string script)
    {
        Logger.Instance.Log_Error("Warnung in CallJavaScript: Formulare führen keine Skripte aus");
        return false;
    }

    /// <summary>Takes the form away without asking.</summary>
    public static void Close() => s_popUp?.ForceDelete();

    internal static void OnValueChanged(string form, string property, string value) => WebViewOnValueChanged?.Invoke(form, property, value);

    internal static void OnButtonClicked(string form, string property, string action) => WebViewOnButtonClicked?.Invoke(form, property, action);

    private static bool Open(Func<XElement> read)
    {
        // Whoever listened to the last form listens to this one now.
        Close();
        WebForm form;
        try
        {
            form = new WebForm(read());
        }
        catch (Exception ex) when (ex is IOException or UnauthorizedAccessException or XmlException or InsufficientExecutionStackException)
        {
            Logger.Instance.Log_Error("Fehler in WebView-Open: " + ex.Message);
            ShowMessageBox(s_unreadableText, s_unreadable, PopUpStyle.OK, MessageType.Error);
            return false;
        }

        var popUp = s_popUp = ShowCustomPanel(form, PopUpPosition.Center, PopUpStyle.Cancel, ButtonPosition.Bottom, form.Title);
        popUp.OnDestroyed += () => s_popUp = null;
        popUp.MayCancel = () =>
        {
            if (form.IsChanged)
                MessageManager.Ask(s_discard, s_discardText, popUp.ForceDelete);
            return !form.IsChanged;
        };
        WebViewPageDidFinishedLoading?.Invoke();
        return true;
    }
}
