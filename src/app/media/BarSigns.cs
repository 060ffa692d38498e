using Avalonia;
using Pelvora.Core;
using Pelvora.Ui;

namespace Pelvora.Photos;

/// <summary>The two signs in the bar of a list: the way into choosing what to delete, and out of it.</summary>
internal static class BarSigns
{
    public static NavigationItem_Data Edit(string data) => Sign("Edit", "ic_create_white_48px", 24, data, new I18n_String("Bearbeiten", "Edit"));

    public static NavigationItem_Data EndSelection(string data) =>
        Sign("Cancel", "ic_clear_white_48px", 20, data, new I18n_String("Auswahl beenden", "End selection"));

    private static NavigationItem_Data Sign(string name, string icon, double size, string data, I18n_String spokenName) =>
        new(NavigationItem.ItemPosition.Right, name, SVGAssetManager.Instance.GetAsset(icon), new Size(size, size), data) { SpokenName = spokenName };
}
