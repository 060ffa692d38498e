using Avalonia;
using Avalonia.Controls;
using Avalonia.Dialogs;
using Avalonia.Dialogs.Internal;
using Avalonia.Platform.Storage;
using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>
/// Lets the user choose files to read. A system without a file dialog of its own shows a plain one, whose texts come from here.
/// </summary>
internal static class FileDialog
{
    private const string Texts = "StringManagedFileChooser";

    private static readonly (string Key, I18n_String Text)[] s_texts =
    [
        ("FileDialogFolder", new("Ordner", "Folder")),
        (Texts + "FileNamePlaceholder", new("Dateiname", "File name")),
        (Texts + "NameColumn", new("Name")),
        (Texts + "DateModifiedColumn", new("Geändert", "Modified")),
        (Texts + "TypeColumn", new("Typ", "Type")),
        (Texts + "SizeColumn", new("Größe", "Size")),
        (Texts + "ShowHiddenFilesText", new("Versteckte Dateien zeigen", "Show hidden files")),
        (Texts + "OkText", new("OK")),
        (Texts + "CancelText", new("Abbrechen", "Cancel")),
    ];

    // The plain dialog takes only what is chosen in its list.
    static FileDialog() => Control.LoadedEvent.AddClassHandler<ManagedFileChooser>((chooser, _) =>
    {
        if (chooser.DataContext is ManagedFileChooserViewModel dialog)
            dialog.PropertyChanged += (_, e) => ChooseTyped(dialog, e.PropertyName);
    });

    /// <summary>Linux tells "IMG_0001.JPG", as cameras name it, from "*.jpg". The plain dialog does not, and knows no brackets.</summary>
    public static IReadOnlyList<string> InAnyCase(IReadOnlyList<string> patterns)
    {
        return OperatingSystem.IsLinux() ? [.. patterns, .. patterns.Select(pattern => string.Concat(pattern.Select(Either)))] : patterns;

        static string Either(char sign) => char.IsLetter(sign) ? $"[{sign}{char.ToUpperInvariant(sign)}]" : $"{sign}";
    }

    /// <summary>Opens a chosen file. A pipe or a device, which might keep the program waiting for ever, reads as empty.</summary>
    public static Task<Stream> ReadAsync(IStorageFile file)
    {
        if (file.TryGetLocalPath() is not { } path)
            return file.OpenReadAsync();

        var target = File.ResolveLinkTarget(path, returnFinalTarget: true)?.FullName ?? path;
        return new FileInfo(target) is { Exists: true, Length: 0 } ? Task.FromResult(Stream.Null) : file.OpenReadAsync();
    }

    /// <summary>None when the user gives up.</summary>
    public static async Task<IReadOnlyList<IStorageFile>> OpenAsync(
        I18n_String title, FilePickerFileType type, bool several = false, WellKnownFolder folder = WellKnownFolder.Documents)
    {
        if (TopLevel.GetTopLevel(TopLayer.Current)?.StorageProvider is not { CanOpen: true } storage)
            return [];

        foreach (var (key, text) in s_texts)
            Application.Current!.Resources[key] = text.Current;
        return await storage.OpenFilePickerAsync(new FilePickerOpenOptions
        {
            Title = title.Current,
            AllowMultiple = several,
            FileTypeFilter = [type],
            SuggestedStartLocation = await storage.TryGetWellKnownFolderAsync(folder),
        });
    }

    /// <summary>A name or a whole path that somebody typed is chosen as soon as there is such a file.</summary>
    private static void ChooseTyped(ManagedFileChooserViewModel dialog, string? property)
    {
        if (property != nameof(dialog.FileName) || dialog.FileName is not { Length: > 0 } name)
            return;

        var file = Path.Combine(dialog.Location ?? "", name);
        if (File.Exists(file) && dialog.SelectedItems.All(item => item.Path != file))
            dialog.Navigate(Path.GetDirectoryName(file), Path.GetFileName(file));
    }
}
