using System.Net.Mail;
using System.Xml.Linq;
using Avalonia.Controls;
using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>One field of a web form: the control that shows it, and its value as the text that the form reports.</summary>
internal sealed class WebField
{
    private static readonly I18n_String s_missing = new("Bitte ausfüllen!", "Please fill in!");
    private static readonly I18n_String s_noAddress = new("Das ist keine E-Mail-Adresse!", "This is not an e-mail address!");

    private readonly XElement m_input;
    private readonly Func<string> m_read;
    private readonly string m_first;
    private readonly string m_empty;
    private string m_reported;

    /// <param name="empty">The value of a field that is not filled in. The form need not tell it.</param>
    public WebField(XElement input, Control? control, Func<string> read, string empty = "")
    {
        (m_input, Control, m_read) = (input, control, read);
        m_first = read();
        m_empty = m_reported = empty;
        control?.IsEnabled = !input.Has("disabled") && !input.Has("readonly");
    }

    /// <summary>None for a hidden field.</summary>
    public Control? Control { get; }

    public string FormKey => m_input.FormKey();

    public bool IsChanged => m_read() != m_first;

    /// <summary>Why the form cannot be submitted like this.</summary>
    public I18n_String? Problem => Control switch
    {
        not { IsEnabled: true } => null,
        DateField { IsRefused: true } => DateEntry.NoDate,
        _ when m_read() == m_empty => m_input.Has("required") ? s_missing : null,
        TextField address when m_input.Get("type") == "email" && !MailAddress.TryCreate(address.Text, out _) => s_noAddress,
        _ => null,
    };

    /// <summary>Tells the value to whoever listens to the form, unless they know it.</summary>
    public void Report()
    {
        var value = m_read();
        if (value == m_reported)
            return;
        m_reported = value;
        WebView.OnValueChanged(FormKey, m_input.Get("name"), value);
    }
}
