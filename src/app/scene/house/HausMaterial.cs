/*
 * Holds the materials that the mesh builders share, made once when the class is first used. Of
 * makes surfaces with or without a texture, Pane makes glossy ones without a texture, and
 * Dachstein tints the roof tiles. Glas and Beheizung choose among the finished materials by what
 * has been recorded. Since the instances are shared, a new colour shows wherever a material is
 * used, not only on the part it is named after.
 */
using System.Numerics;
using Pelvora.Engine;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Scene;

/// <summary>What houses are made of, whatever their year.</summary>
internal static class HausMaterial
{
    public static readonly Material Putz = Of("Putz", BuildingTextures.Plaster, 0xF6F1E4);
    /// <summary>
    /// Looks the same as Innen but is a material of its own, so either can change without the
    /// other.
    /// </summary>
    public static readonly Material Laibung = Of("Laibung", BuildingTextures.Plaster, 0xF8F5EC);
    public static readonly Material Innen = Of("innen", BuildingTextures.Plaster, 0xF8F5EC);
    public static readonly Material Boden = Of("Boden", BuildingTextures.Plaster, 0xF3E6D2);
    public static readonly Material Fliesen = Of("Fliesen", GardenTextures.Paving, 0xF6EAD6);
    public static readonly Material Sockel = Of("Sockel", BuildingTextures.Stone, 0xB4AFA2);
    /// <summary>
    /// Window sills are made of it, too.
    /// </summary>
    public static readonly Material Stufe = Of("Stufe", BuildingTextures.Stone, 0xE6DFD0);
    /// <summary>
    /// White takes nothing from the texture, so the bricks keep their own colours.
    /// </summary>
    public static readonly Material Backstein = Of("Backstein", BuildingTextures.Brick, 0xFFFFFF);
    public static readonly Material Sparren = Of("Sparren", BuildingTextures.Boards, 0xE9E0CD);
    public static readonly Material Olive = Of("Olive", BuildingTextures.Boards, 0x6B7557, 1.2f);
    /// <summary>
    /// Also covers the balcony and the casings of the heating devices, not only window frames.
    /// </summary>
    public static readonly Material Rahmen = Of("Rahmen", null, 0xF7F6F1);
    /// <summary>
    /// Door handles, the cap of the balcony's parapet and the boiler's flue use it.
    /// </summary>
    public static readonly Material Zink = Of("Zink", null, 0x9AA09C);
    public static readonly Material Kies = Of("Kies", BuildingTextures.Stone, 0xD9D4C8, 1.6f);

    public static readonly Material Ton = Of("Ton", BuildingTextures.Stone, 0xB05F46, 1);
    public static readonly Material Nachbarputz = Of("Nachbar", BuildingTextures.Plaster, 0xEDE8DC);
    public static readonly Material Solar = Pane("Solar", 0x16294A, 0.35f);

    public static readonly Material Kupfer = Of("Kupfer", null, 0xC98A5A);
    /// <summary>
    /// Colours the gas pipes as well as the meter's box.
    /// </summary>
    public static readonly Material Zaehler = Of("Zähler", null, 0xE8BE42);

    /// <summary>Light on a pane.</summary>
    public static readonly Material Glanz = Of("Glanz", null, 0xB9CBD2);

    /// <summary>The tops of walls that have been cut off.</summary>
    public static readonly Material Schnitt = Of("Schnitt", null, 0x525F3B);

    /// <summary>Heated and unheated storeys; the pattern tells them apart without colour, too.</summary>
    public static readonly Material Warm = Of("warm", BuildingTextures.Plaster, 0xFFE6BD);
    /// <summary>
    /// Hatched where Warm is plain plaster.
    /// </summary>
    public static readonly Material Kalt = Of("cold", BuildingTextures.Hatched, 0xC2D1DC);

    /// <summary>
    /// Written out because Pane takes no texture and Of sets neither surface nor gloss. It lies in
    /// the same plane as the glass beside it.
    /// </summary>
    public static readonly Material Vorhang = new()
    {
        Name = "Vorhang",
        Texture = BuildingTextures.Boards,
        TextureMetres = 0.9f,
        Colour = Material.Rgb(0xC9CBC2),
        Surface = Surface.Pane,
        Gloss = 0.28f,
    };

    /// <summary>
    /// The only pane here that lets light through: its opacity is 0.35, while the others keep 1.
    /// </summary>
    private static readonly Material s_nichtErfasst = Pane("window", 0xBFD3DA, 0, opacity: 0.35f);
    /// <summary>
    /// Glas uses the number of the FensterTyp as index, so the order must follow that enum, and a
    /// type without an entry here would throw. FensterMesh draws that number plus one strokes of
    /// light.
    /// </summary>
    private static readonly Material[] s_glas =
    [
        Pane("window einfach", 0x5E4B3E, 0.5f), Pane("window doppelt", 0x66797F, 0.62f), Pane("window Wärmeschutz", 0x26333A, 0.62f),
    ];

    /// <summary>See-through while nothing has been recorded.</summary>
    public static Material Glas(FensterTyp? glazing) => glazing is { } typ ? s_glas[(int)typ] : s_nichtErfasst;

    /// <summary>None where a wall shows what it is made of.</summary>
    public static Material? Beheizung(bool? isHeated) => isHeated switch { true => Warm, false => Kalt, _ => null };

    /// <summary>
    /// Without a texture the colour stands alone. Without metres, TextureMetres stays null. Other
    /// classes make their own materials with it, as Feuerstaette does for its displays.
    /// </summary>
    public static Material Of(string name, Texture? texture, uint rgb, float? metres = null) =>
        new() { Name = name, Texture = texture, Colour = Material.Rgb(rgb), TextureMetres = metres };

    /// <summary>
    /// Opacity becomes part of the colour, and 1 is opaque. Solar panels are made this way, too.
    /// </summary>
    private static Material Pane(string name, uint rgb, float gloss, float opacity = 1) =>
        new() { Name = name, Colour = Material.Rgb(rgb, opacity), Surface = Surface.Pane, Gloss = gloss };

    /// <summary>The tiles are of red clay: other colours are shares of it, and can be above 1.</summary>
    public static Material Dachstein(string name, float red, float green, float blue) =>
        new() { Name = "dach " + name, Texture = BuildingTextures.RoofTile, Colour = new Vector4(red, green, blue, 1) };
}
