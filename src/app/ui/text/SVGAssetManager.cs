using Avalonia.Media;

namespace Pelvora.Ui;

/// <summary>The vector icons by name, whatever the letter case.</summary>
public sealed class SVGAssetManager
{
    public static SVGAssetManager Instance { get; } = new();

    /// <summary>The sign of the program in the middle of the navigation bar.</summary>
    public Geometry? AppNavigationBarIcon => GetAsset("Navbar_PelvoraApp");

    /// <summary>None, with a line in the log, when there is no icon of that name.</summary>
    public Geometry? GetAsset(string pName) => SpriteManager.Instance.GetSprite(pName)?.Geometry;
}
