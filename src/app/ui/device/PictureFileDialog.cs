using Avalonia.Controls;
using Avalonia.Platform.Storage;
using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>Stands in for the camera and the album on a desktop: the user chooses picture files.</summary>
public sealed class PictureFileDialog(I18n_String title) : IPictureSource
{
    private static FilePickerFileType Pictures => new(new I18n_String("Bilder", "Pictures").Current)
    {
        Patterns = FilePickerFileTypes.ImageAll.Patterns,
        MimeTypes = FilePickerFileTypes.ImageAll.MimeTypes,
        AppleUniformTypeIdentifiers = FilePickerFileTypes.ImageAll.AppleUniformTypeIdentifiers,
    };

    public Task<PictureAccess> RequestAccessAsync() => Task.FromResult(PictureAccess.Granted);

    public async Task<IReadOnlyList<PictureFile>> PickAsync(bool several)
    {
        if (TopLevel.GetTopLevel(TopLayer.Current)?.StorageProvider is not { CanOpen: true } storage)
            return [];

        var files = await storage.OpenFilePickerAsync(new FilePickerOpenOptions
        {
            Title = title.Current,
            AllowMultiple = several,
            FileTypeFilter = [Pictures],
            SuggestedStartLocation = await storage.TryGetWellKnownFolderAsync(WellKnownFolder.Pictures),
        });
        return PicturesOf(files);
    }

    public static IReadOnlyList<PictureFile> PicturesOf(IEnumerable<IStorageItem> items) =>
        [.. items.OfType<IStorageFile>().Select(file => new PictureFile(file.Name, file.OpenReadAsync))];
}
