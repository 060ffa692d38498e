using Avalonia.Platform.Storage;
using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>A person or company out of the device's address book.</summary>
public sealed record Contact(string Name, string Phone, string Mail)
{
    /// <summary>The parts of the name. Where they are not told apart, all of it stands in the last one.</summary>
    public (string Titel, string Vorname, string Nachname) Person { get; init; } = ("", "", Name);
}

/// <summary>Lets the user choose from the contacts of the device.</summary>
public interface IContactPicker
{
    /// <summary>None when the user has cancelled, an empty list when what he chose holds no contact.</summary>
    Task<IReadOnlyList<Contact>?> PickAsync();
}

/// <summary>The contacts of this device; tests and other platforms set their own.</summary>
public static class ContactPicker
{
    public static IContactPicker Current { get; set; } = new ContactFilePicker();
}

/// <summary>Desktops share no address book, but each of their programs writes contacts into vCard files.</summary>
internal sealed class ContactFilePicker : IContactPicker
{
    private static readonly FilePickerFileType s_vCard = new("vCard")
    {
        Patterns = FileDialog.InAnyCase(["*.vcf", "*.vcard"]),
        MimeTypes = ["text/vcard", "text/x-vcard"],
        AppleUniformTypeIdentifiers = ["public.vcard"],
    };

    public async Task<IReadOnlyList<Contact>?> PickAsync()
    {
        var chosen = await FileDialog.OpenAsync(new I18n_String("Kontakt auswählen (vCard)", "Choose a contact (vCard)"), s_vCard);
        if (chosen is not [var file])
            return null;

        await using var stream = await FileDialog.ReadAsync(file);
        return await Task.Run(() => VCard.Read(stream));
    }
}
