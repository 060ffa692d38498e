using Avalonia;
using Avalonia.Media;
using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>An item of its own that a screen puts into the navigation bar: a text, a picture, or a button with its effect.</summary>
public readonly record struct NavigationItem_Data
{
    private static readonly Size s_signSize = new(32, 32);

    public NavigationItem_Data(NavigationItem.ItemPosition position, string name, I18n_String text)
    {
        (Type, Position, Name, Text) = (NavigationItem.ItemType.Text, position, name, text);
    }

    /// <param name="icon">The name of a sign in the assets.</param>
    /// <param name="spokenName">The action, for those who do not see the sign.</param>
    public NavigationItem_Data(NavigationItem.ItemPosition position, string name, string icon, double size, I18n_String spokenName, Action click)
    {
        (Type, Position, Name, Click, SpokenName) = (NavigationItem.ItemType.Button, position, name, click, spokenName);
        (SVGImage, ImageSize) = (SVGAssetManager.Instance.GetAsset(icon), new Size(size, size));
    }

    public NavigationItem_Data(NavigationItem.ItemPosition position, string name, I18n_String text, Action click)
    {
        (Type, Position, Name, Text, Click) = (NavigationItem.ItemType.Button, position, name, text, click);
    }

    /// <summary>The program's sign, which stands before the title.</summary>
    public static NavigationItem_Data ProgramSign => new()
    {
        Type = NavigationItem.ItemType.Button,
        Position = NavigationItem.ItemPosition.Center,
        Name = "img",
        SVGImage = SVGAssetManager.Instance.AppNavigationBarIcon,
        ImageSize = s_signSize,
    };

    public NavigationItem.ItemType Type { get; init; }

    public NavigationItem.ItemPosition Position { get; init; }

    public string Name { get; init; }

    public I18n_String Text { get; init; }

    public IImage? Image { get; init; }

    public Geometry? SVGImage { get; init; }

    public Size ImageSize { get; init; }

    /// <summary>What a press does; not while screens change. Without it a button is only a picture.</summary>
    public Action? Click { get; init; }

    /// <summary>What a screen reader calls a button that shows only a picture: its action.</summary>
    public I18n_String SpokenName { get; init; }
}
