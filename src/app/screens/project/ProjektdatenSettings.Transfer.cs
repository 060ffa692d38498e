using Pelvora.Core;
using Pelvora.Ui;

namespace Pelvora.Screens;

// Addresses that come from outside: from the place where the device is, and from its contacts. Both are shown first, and
// go into the address for which they were asked when the user agrees.
public sealed partial class ProjektdatenSettings
{
    public void TransferAddress(LocalizationData data)
    {
        if (_ProjektViewModel is not { } daten)
            return;
        AdressTypChanged(m_rolleOfPosition.Identifier);
        daten.Strasse.Value = data.Strasse;
        daten.Hausnr.Value = data.Hausnr;
        daten.PLZ.Value = data.PLZ;
        daten.Ort.Value = data.Stadt;
        daten.Ortsteil.Value = data.Stadtteil;
        daten.Land.Value = data.Land;
    }

    public void LocationButtonClicked()
    {
        m_rolleOfPosition = m_rolle;
        m_localization?.GetGeographicalCoordinates();
    }

    public void ContactButtonClicked() => m_tasks?.Start("picking a contact", async cancel =>
    {
        var rolle = m_rolle;
        IReadOnlyList<Contact>? contacts;
        try
        {
            contacts = await ContactPicker.Current.PickAsync();
        }
        catch (Exception ex) when (ex is IOException or UnauthorizedAccessException)
        {
            contacts = [];
        }

        cancel.ThrowIfCancellationRequested(); // the device's own window knows nothing of the screen
        AdressTypChanged(rolle.Identifier); // nor of the address that was chosen meanwhile

        if (contacts is [var only])
            OnContactPicked(only);
        else if (contacts is [])
            MessageManager.ShowMessageBox(new I18n_String("Kein Kontakt gefunden", "No contact found"),
                new I18n_String("In dieser Datei steht kein lesbarer Kontakt.", "There is no readable contact in this file."), MessageBox.Type.OK);
        else if (contacts is not null)
            ChooseContact(contacts);
    });

    public void OnContactPicked(Contact contact)
    {
        var panel = new ContactTransfer();
        panel.SetContact(contact);
        PopUpManager.ShowCustomPanel(panel, PopUpManager.PopUpPosition.Center, PopUpManager.PopUpStyle.OK_Cancel, PopUpManager.ButtonPosition.Bottom,
            new I18n_String("Kontaktdaten übernehmen?", "Transfer contact?")).OnOkButtonClicked += () => DataAccepted(contact, panel.GetSelectedValues());
        MainManager.Instance.Vibrate();
    }

    // A whole address book was exported.
    private void ChooseContact(IReadOnlyList<Contact> contacts)
    {
        var list = new SelectionField { title = new I18n_String("Kontakt auswählen", "Choose a contact") };
        list.SetList([.. contacts.OrderBy(contact => contact.Name, StringComparer.CurrentCultureIgnoreCase)
            .Select(contact => new FieldProperty(contact, new I18n_String(contact.Name.Length > 0 ? contact.Name : contact.Mail + contact.Phone)))]);
        list.OnPropertyChanged += chosen => OnContactPicked((Contact)chosen.value);
        list.ShowSelection();
    }

    // A name is taken over whole: what was left of the former one would make a third person.
    private void DataAccepted(Contact contact, IReadOnlyDictionary<string, string> values)
    {
        if (_ProjektViewModel is not { } daten)
            return;
        if (values.ContainsKey("Name"))
            (daten.Titel.Value, daten.Vorname.Value, daten.Nachname.Value) = contact.Person;
        if (values.TryGetValue("Phone", out var phone))
            daten.Telefon.Value = phone;
        if (values.TryGetValue("Mail", out var mail))
            daten.EMail.Value = mail;
    }
}
