/*
 * Lets the user choose a zip archive, unpacks it into the data folder and tells where it went or
 * that it was refused.
 */
using Avalonia.Platform.Storage;
using Pelvora.Core;
using Pelvora.Ui;

namespace Pelvora.Bench.Gallery.Device;

internal sealed class ZipEntry : IDeviceEntry
{
    private static readonly FilePickerFileType s_archives = new("Zip") { Patterns = ["*.zip"], MimeTypes = ["application/zip"] };

    public I18n_String Title => new("Archiv entpacken", "Unpack an archive");

    public void Open(Action<I18n_String> tell) => GlobalMonobehaviour.Instance.Start("unpacking", async _ =>
    {
        // The pattern matches exactly one file; a cancelled dialog gives none and ends here
        // without a report.
        if (await FileDialog.OpenAsync(Title, s_archives) is not [var file])
            return;

        // UnZip takes a byte array, so the whole archive is held in memory first.
        using var bytes = new MemoryStream();
        await using (var archive = await FileDialog.ReadAsync(file))
            await archive.CopyToAsync(bytes);
        // The target is named after the archive without its extension: Plan.zip gives Plan.
        var folder = UniversalPersistentDataPath.OpenFileAtPersistentDataPath(Path.GetFileNameWithoutExtension(file.Name), "Archive");
        tell(ZipFile.UnZip(folder, bytes.ToArray())
            ? new I18n_String("Entpackt in " + folder, "Unpacked into " + folder)
            : new I18n_String("Das Archiv ist beschädigt oder unzulässig.", "The archive is damaged or not allowed."));
    });
}
