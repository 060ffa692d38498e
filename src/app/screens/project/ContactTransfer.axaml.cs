using Avalonia.Automation;
using Avalonia.Controls;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>Shows a contact, of which the user ticks what he wants to take over.</summary>
internal sealed partial class ContactTransfer : StackPanel
{
    private Contact? m_contact;

    public ContactTransfer() => InitializeComponent();

    /// <summary>What the contact has is ticked; the rest is not offered.</summary>
    public void SetContact(Contact contact)
    {
        m_contact = contact;
        Show(chkName, TextName, contact.Name);
        Show(chkTelefon, TextTelefon, contact.Phone);
        Show(chkMail, TextMail, contact.Mail);
    }

    /// <summary>The ticked values under "Name", "Phone" and "Mail".</summary>
    public IReadOnlyDictionary<string, string> GetSelectedValues()
    {
        var selected = new Dictionary<string, string>();
        if (m_contact is not { } contact)
            return selected;

        foreach (var (box, key, value) in new[] { (chkName, "Name", contact.Name), (chkTelefon, "Phone", contact.Phone), (chkMail, "Mail", contact.Mail) })
        {
            if (box.IsChecked == true)
                selected[key] = value;
        }

        return selected;
    }

    private static void Show(CheckBox box, TextBlock text, string value)
    {
        text.Text = value;
        box.IsVisible = value.Length > 0;
        box.IsChecked = box.IsVisible;
        AutomationProperties.SetName(box, value);
    }
}
