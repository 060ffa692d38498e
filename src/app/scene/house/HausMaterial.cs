using Pelvora.Engine;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Scene;

/// <summary>What houses are made of, whatever their year.</summary>
internal static class HausMaterial
{
    public static readonly Material Putz = Of("Putz", BuildingTextures.Plaster, 0xF6F1E4);
    public static readonly Material Laibung = Of("Laibung", BuildingTextures.Plaster, 0xF8F5EC);
    public static readonly Material Innen = Of("innen", BuildingTextures.Plaster, 0xF8F5EC);
    public static readonly Material Boden = Of("Boden", BuildingTextures.Plaster, 0xF3EADB);
    public static readonly Material Sockel = Of("Sockel", BuildingTextures.Stone, 0xB4AFA2);
    public static readonly Material Rahmen = Of("Rahmen", null, 0xF7F6F1);
    public static readonly Material Vorhang = new()
    {
        Name = "Vorhang",
        Texture = BuildingTextures.Boards,
        TextureMetres = 0.9f,
        Colour = Material.Rgb(0xC9CBC2),
        Surface = Surface.Pane,
        Gloss = 0.28f,
    };

    private static readonly Material s_nichtErfasst = new() { Name = "window", Colour = Material.Rgb(0xBFD3DA, 0.35f), Surface = Surface.Pane };
    private static readonly Material[] s_glas =
    [
        new() { Name = "window einfach", Colour = Material.Rgb(0x5E4B3E), Surface = Surface.Pane, Gloss = 0.5f },
        new() { Name = "window doppelt", Colour = Material.Rgb(0x66797F), Surface = Surface.Pane, Gloss = 0.62f },
        new() { Name = "window Wärmeschutz", Colour = Material.Rgb(0x26333A), Surface = Surface.Pane, Gloss = 0.62f },
    ];

    /// <summary>See-through while nothing has been recorded.</summary>
    public static Material Glas(FensterTyp? glazing) => glazing is { } typ ? s_glas[(int)typ] : s_nichtErfasst;

    private static Material Of(string name, Texture? texture, uint rgb, float? metres = null) =>
        new() { Name = name, Texture = texture, Colour = Material.Rgb(rgb), TextureMetres = metres };
}
