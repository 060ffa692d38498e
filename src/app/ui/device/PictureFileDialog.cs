using Avalonia.Platform.Storage;
using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>Stands in for the camera and the album on a desktop: the user chooses picture files.</summary>
public sealed class PictureFileDialog(I18n_String title) : IPictureSource
{
    internal static FilePickerFileType Pictures => new(new I18n_String("Bilder", "Pictures").Current)
    {
        Patterns = FileDialog.InAnyCase(FilePickerFileTypes.ImageAll.Patterns!),
        MimeTypes = FilePickerFileTypes.ImageAll.MimeTypes,
        AppleUniformTypeIdentifiers = FilePickerFileTypes.ImageAll.AppleUniformTypeIdentifiers,
    };

    public Task<PictureAccess> RequestAccessAsync() => Task.FromResult(PictureAccess.Granted);

    public async Task<IReadOnlyList<PictureFile>> PickAsync(bool several) =>
        PicturesOf(await FileDialog.OpenAsync(title, Pictures, several, WellKnownFolder.Pictures));

    public static IReadOnlyList<PictureFile> PicturesOf(IEnumerable<IStorageItem> items) =>
        [.. items.OfType<IStorageFile>().Select(file => new PictureFile(file.Name, () => FileDialog.ReadAsync(file)))];
}
