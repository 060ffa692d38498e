/*
 * Holds the materials that SampleHouse and SampleWall build with, as static instances shared by
 * all meshes that use them. Changing one therefore changes several parts at once: Ridge covers the
 * ridge tiles, the edge of the eaves and the chimney pots, and Reveal also the inner faces of
 * walls.
 */
using Pelvora.Engine;
using Pelvora.Scene;

namespace Pelvora.Bench.Scene;

internal static class SampleMaterials
{
    public static readonly Material Plaster = Of(BuildingTextures.Plaster, 0xF6F1E4);
    public static readonly Material Reveal = Of(BuildingTextures.Plaster, 0xF8F5EC);
    public static readonly Material Base = Of(BuildingTextures.Stone, 0xB4AFA2);
    public static readonly Material Step = Of(BuildingTextures.Stone, 0xE6DFD0);
    public static readonly Material Larch = Of(BuildingTextures.Boards, 0xC79A6B);
    public static readonly Material Rafter = Of(BuildingTextures.Boards, 0xE9E0CD);
    public static readonly Material Olive = Of(BuildingTextures.Boards, 0x6B7557, 1.2f);
    public static readonly Material Clay = Of(BuildingTextures.RoofTile, 0xF2EEE6);
    public static readonly Material Ridge = Of(BuildingTextures.Stone, 0xB05F46, 1);
    public static readonly Material Brick = Of(BuildingTextures.Brick, 0xFFFFFF);
    public static readonly Material White = Of(null, 0xF7F6F1);
    public static readonly Material Zinc = Of(null, 0x9AA09C);
    /// <summary>
    /// Set up without Of, which sets neither Surface nor Gloss. BuildPane places this beside
    /// Curtain in one plane.
    /// </summary>
    public static readonly Material Glass = new() { Colour = Material.Rgb(0x33434B), Surface = Surface.Pane, Gloss = 0.62f };
    public static readonly Material Curtain = new()
    {
        Texture = BuildingTextures.Boards,
        TextureMetres = 0.9f,
        Colour = Material.Rgb(0xC9CBC2),
        Surface = Surface.Pane,
        Gloss = 0.28f,
    };

    /// <summary>
    /// The colour is written as 0xRRGGBB. Without a texture or a size, the property is set to null.
    /// </summary>
    private static Material Of(Texture? texture, uint rgb, float? metres = null) =>
        new() { Texture = texture, Colour = Material.Rgb(rgb), TextureMetres = metres };
}
