/*
 * Holds the materials for the garden's meshes, each made once and shared by whatever names it. A
 * mesh builder takes one through In, as Crown does for its cores and leaves, so a change here
 * shows on all that is built with it. Textures are shared too: one stone serves gravel, rock and
 * both barks, told apart by colour and metres.
 */
using Pelvora.Engine;

namespace Pelvora.Scene;

internal static class GardenMaterials
{
    public static readonly Material Lawn = new() { Name = "Lawn", Surface = Surface.Ground, Texture = GardenTextures.Grass };
    public static readonly Material Meadow = new() { Name = "Meadow", Surface = Surface.Distance, Texture = GardenTextures.Grass };
    public static readonly Material Shore = new()
    {
        Name = "Shore",
        Surface = Surface.MixedGround,
        Texture = GardenTextures.Grass,
        SecondTexture = GardenTextures.Soil,
    };

    public static readonly Material Slabs = new() { Name = "Slabs", Surface = Surface.Ground, Texture = GardenTextures.Paving };
    public static readonly Material Lane = Of("Lane", GardenTextures.Soil, 0xFFFAF0, Surface.Ground);
    public static readonly Material Gravel = Of("Gravel", BuildingTextures.Stone, 0xE4DED0, Surface.Ground, metres: 0.5f);
    /// <summary>
    /// The sky takes the same texture for its clouds, so a change to its relief or cover touches
    /// both.
    /// </summary>
    public static readonly Material Water = new() { Name = "Water", Surface = Surface.Water, Texture = GardenTextures.Clouds };
    public static readonly Material Rock = Of("Rock", BuildingTextures.Stone, 0xC9C4B6);

    /// Reeds and lilies; the vertices bring the colour.
    public static readonly Material Blades = new() { Name = "Blades", Surface = Surface.Foliage };
    public static readonly Material Blossoms = new() { Name = "Blossoms", Surface = Surface.Foliage, Texture = GardenTextures.Crown };
    /// <summary>
    /// Thinning relies on Crown.ShowLeaves, which lets the lumps take turns card by card.
    /// </summary>
    public static readonly Material Leaves = new()
    {
        Name = "Leaves",
        Surface = Surface.Foliage,
        Texture = GardenTextures.Leaves,
        ThinsOut = true,
    };

    public static readonly Material Woods = new() { Name = "Woods", Surface = Surface.DistantFoliage, Texture = GardenTextures.Crown };
    /// <summary>
    /// The texture is plain grey, so the green comes from this colour alone.
    /// </summary>
    public static readonly Material Hedge = Of("Hedge", GardenTextures.Hedge, 0x9DB06E);
    /// <summary>
    /// Sets no colour over the grey hedge texture; Crown.ShowCore brings it as the builder's tint.
    /// </summary>
    public static readonly Material CrownCore = new() { Name = "CrownCore", Texture = GardenTextures.Hedge, TextureMetres = 3 };
    public static readonly Material Bark = Of("Bark", BuildingTextures.Stone, 0x8A7560, metres: 0.8f);
    public static readonly Material BirchBark = Of("BirchBark", BuildingTextures.Stone, 0xF4F0E6, metres: 0.5f);
    public static readonly Material Wood = Of("Wood", BuildingTextures.Boards, 0xC8A27A, metres: 1);
    public static readonly Material Cloth = new() { Name = "Cloth", Colour = Material.Rgb(0xF3EEDF) };

    /// <summary>
    /// Without metres, as for Rock and Hedge, TextureMetres is set to null.
    /// </summary>
    private static Material Of(string name, Texture texture, uint rgb, Surface surface = Surface.Solid, float? metres = null) =>
        new() { Name = name, Texture = texture, Colour = Material.Rgb(rgb), Surface = surface, TextureMetres = metres };
}
