/*
 * Holds one fixed look for each class of construction years and hands it out through Of. The
 * position in s_klassen is the class number, so entries must stay in order, and one put in between
 * would shift all later classes. Of returns the shared entry itself; numbers outside the table,
 * such as -1 or 8, give the last. An entry names its wall, roof and ridge colour in the
 * constructor and sets only what differs from the defaults of the properties.
 */
using Pelvora.Engine;

namespace Pelvora.Scene;

/// <summary>How houses of the same years look, so that their age is seen at a glance. Parts without a material are left out.</summary>
internal sealed record Fassade
{
    /// <summary>
    /// These materials must stay above s_klassen: static fields are initialized in the order of the
    /// text, and the table would otherwise pick up null.
    /// </summary>
    private static readonly Material s_sandstone = HausMaterial.Of("Sandstein", BuildingTextures.Stone, 0xF2E3C6);
    private static readonly Material s_larch = HausMaterial.Of("Lärche", BuildingTextures.Boards, 0xC79A6B);
    /// <summary>
    /// Shared by several classes as door, gable and panels, so a new colour here changes all of
    /// them.
    /// </summary>
    private static readonly Material s_darkWood = HausMaterial.Of("Holz dunkel", BuildingTextures.Boards, 0x7B5840);
    /// <summary>
    /// Serves as both frame and door in two classes, which keeps the two alike.
    /// </summary>
    private static readonly Material s_brown = HausMaterial.Of("Rahmen braun", null, 0x5F4636);
    private static readonly Material s_anthracite = HausMaterial.Of("Rahmen grau", null, 0x4A5054);

    /// <summary>By class of construction years: before 1919, 1948, 1957, 1968, 1978, 1983, 1994, and later.</summary>
    private static readonly Fassade[] s_klassen =
    [
        new(HausMaterial.Of("Backstein", BuildingTextures.Brick, 0xA8A8A4), HausMaterial.Dachstein("Schiefer", 0.62f, 0.95f, 1.25f), 0x6E6A68)
        {
            // What is not named keeps its default: here the gable stays in the brick of the wall,
            // and there are no shutters or panels.
            Quader = s_sandstone,
            Band = s_sandstone,
            Tuer = s_darkWood,
            HatSprossen = true,
            Fensterbreite = 1.05f,
            Fensterhoehe = 1.65f,
            Achsabstand = 2.2f,
        },
        new(HausMaterial.Of("Rauputz", BuildingTextures.Plaster, 0xE2CB9C, 0.7f), HausMaterial.Dachstein("Ziegel", 0.86f, 0.84f, 0.80f), 0x9A5440)
        {
            Fuss = HausMaterial.Backstein,
            Sockel = HausMaterial.Backstein,
            Tuer = s_darkWood,
            HatSprossen = true,
            Fensterbreite = 1.15f,
            Fensterhoehe = 1.25f,
        },
        new(HausMaterial.Putz, HausMaterial.Dachstein("Ziegel", 0.95f, 0.93f, 0.90f), 0xB05F46)
        {
            Giebel = s_larch,
            Laeden = HausMaterial.Olive,
            Fensterbreite = 1.3f,
            Achsabstand = 2.75f,
        },
        new(HausMaterial.Of("Farbputz", BuildingTextures.Plaster, 0xEDB594), HausMaterial.Dachstein("Ziegel", 0.80f, 0.72f, 0.70f), 0x8A5040)
        {
            Band = HausMaterial.Rahmen,
            Tuer = s_darkWood,
            HatBalkon = true,
            Fensterbreite = 1.5f,
            Achsabstand = 2.7f,
        },
        new(HausMaterial.Of("Klinker", BuildingTextures.Clinker, 0x946452), HausMaterial.Dachstein("Beton", 0.55f, 0.70f, 0.80f), 0x5E4A42)
        {
            Band = HausMaterial.Rahmen,
            Rahmen = s_brown,
            Tuer = s_brown,
            Fensterbreite = 1.9f,
            Fensterhoehe = 1.25f,
            Achsabstand = 2.9f,
        },
        new(HausMaterial.Of("Putz", BuildingTextures.Plaster, 0xF7F4EC), HausMaterial.Dachstein("Beton", 0.62f, 0.66f, 0.66f), 0x664A3E)
        {
            Giebel = s_darkWood,
            Tafeln = s_darkWood,
            Rahmen = s_brown,
            Tuer = s_brown,
            Fensterbreite = 1.4f,
            Achsabstand = 2.6f,
        },
        new(HausMaterial.Of("Klinker hell", BuildingTextures.Clinker, 0xE8D3A6), HausMaterial.Dachstein("Ziegel", 1.02f, 0.92f, 0.86f), 0xB45C42)
        {
            HatSprossen = true,
            Fensterbreite = 1.25f,
            Fensterhoehe = 1.35f,
        },
        new(HausMaterial.Of("Feinputz", null, 0xF8F7F3), HausMaterial.Dachstein("Anthrazit", 0.52f, 0.98f, 1.40f), 0x5A5E61)
        {
            Sockel = HausMaterial.Of("Sockel", BuildingTextures.Stone, 0x8E9293),
            Rahmen = s_anthracite,
            Tuer = s_anthracite,
            Fensterbreite = 1.25f,
            Fensterhoehe = 2,
            Achsabstand = 2.7f,
        },
    ];

    /// <summary>
    /// Private, like the setters, so looks are made only in the table. The defaults of the
    /// properties are set before this body runs and the values in an entry's braces after it, so an
    /// entry can still replace Giebel.
    /// </summary>
    private Fassade(Material wand, Material dach, uint first)
    {
        (Wand, Giebel, Dach) = (wand, wand, dach);
        First = HausMaterial.Of("First", BuildingTextures.Stone, first, 1);
    }

    public Material Wand { get; }
    /// <summary>
    /// Same as the wall unless an entry sets it. Dachwand compares the two: if material and texture
    /// both differ, as with boards over plaster in the sixth entry, it sets the gable forward and
    /// adds a trim.
    /// </summary>
    public Material Giebel { get; private init; }
    public Material Dach { get; }
    public Material First { get; }
    /// <summary>
    /// This and the next two always have a material, unlike the nullable ones further down, where
    /// null means that the part is not built.
    /// </summary>
    public Material Sockel { get; private init; } = HausMaterial.Sockel;
    public Material Rahmen { get; private init; } = HausMaterial.Rahmen;
    public Material Tuer { get; private init; } = HausMaterial.Olive;

    public Material? Laeden { get; private init; }

    /// <summary>Stones at the corners and over the windows.</summary>
    public Material? Quader { get; private init; }

    /// <summary>A band round the house at each ceiling.</summary>
    public Material? Band { get; private init; }

    /// <summary>The lower part of the ground storey.</summary>
    public Material? Fuss { get; private init; }

    /// <summary>Between the windows of a storey.</summary>
    public Material? Tafeln { get; private init; }

    /// <summary>
    /// Off unless an entry turns it on, which only the fourth does.
    /// </summary>
    public bool HatBalkon { get; private init; }
    public bool HatSprossen { get; private init; }
    /// <summary>
    /// Must stay below Achsabstand, or neighbouring windows would overlap. The tightest entry has
    /// 1.9 at a distance of 2.9, which leaves 1 m of wall.
    /// </summary>
    public float Fensterbreite { get; private init; } = 1.2f;
    /// <summary>
    /// The third, fourth and sixth entries rely on this default, so changing it changes their
    /// houses.
    /// </summary>
    public float Fensterhoehe { get; private init; } = 1.3f;

    /// <summary>From the middle of one window to the next, as near as the wall allows.</summary>
    public float Achsabstand { get; private init; } = 2.4f;

    /// <summary>Classes that do not exist look like the latest.</summary>
    public static Fassade Of(int klasse) => s_klassen[klasse >= 0 && klasse < s_klassen.Length ? klasse : ^1];
}
