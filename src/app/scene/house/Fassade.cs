using Pelvora.Engine;

namespace Pelvora.Scene;

/// <summary>How houses of the same years look, so that their age is seen at a glance. Parts without a material are left out.</summary>
internal sealed record Fassade
{
    private static readonly Material s_sandstone = HausMaterial.Of("Sandstein", BuildingTextures.Stone, 0xF2E3C6);
    private static readonly Material s_larch = HausMaterial.Of("Lärche", BuildingTextures.Boards, 0xC79A6B);
    private static readonly Material s_darkWood = HausMaterial.Of("Holz dunkel", BuildingTextures.Boards, 0x7B5840);
    private static readonly Material s_brown = HausMaterial.Of("Rahmen braun", null, 0x5F4636);
    private static readonly Material s_anthracite = HausMaterial.Of("Rahmen grau", null, 0x4A5054);

    public required Material Wand { get; init; }
    public Material Sockel { get; init; } = HausMaterial.Sockel;
    public required Material Giebel { get; init; }
    public required Material Dach { get; init; }
    public required Material First { get; init; }
    public Material Rahmen { get; init; } = HausMaterial.Rahmen;
    public Material Tuer { get; init; } = HausMaterial.Olive;

    public Material? Laeden { get; init; }

    /// <summary>Stones at the corners and over the windows.</summary>
    public Material? Quader { get; init; }

    /// <summary>A band round the house at each ceiling.</summary>
    public Material? Band { get; init; }

    /// <summary>The lower part of the ground storey.</summary>
    public Material? Fuss { get; init; }

    /// <summary>Between the windows of a storey.</summary>
    public Material? Tafeln { get; init; }

    public bool HatBalkon { get; init; }
    public bool HatSprossen { get; init; }
    public float Fensterbreite { get; init; } = 1.2f;
    public float Fensterhoehe { get; init; } = 1.3f;

    /// <summary>From the middle of one window to the next, as near as the wall allows.</summary>
    public float Achsabstand { get; init; } = 2.4f;

    /// <summary>By class of construction years: before 1919, 1948, 1957, 1968, 1978, 1983, 1994, and later.</summary>
    private static readonly Fassade[] s_klassen =
    [
        new()
        {
            Wand = HausMaterial.Of("Backstein", BuildingTextures.Brick, 0xA8A8A4), Giebel = HausMaterial.Of("Backstein", BuildingTextures.Brick, 0xA8A8A4),
            Dach = HausMaterial.Dachstein("Schiefer", 0.62f, 0.95f, 1.25f), First = HausMaterial.Of("First", BuildingTextures.Stone, 0x6E6A68, 1),
            Quader = s_sandstone, Band = s_sandstone, Tuer = s_darkWood, HatSprossen = true,
            Fensterbreite = 1.05f, Fensterhoehe = 1.65f, Achsabstand = 2.2f,
        },
        new()
        {
            Wand = HausMaterial.Of("Rauputz", BuildingTextures.Plaster, 0xE2CB9C, 0.7f), Giebel = HausMaterial.Of("Rauputz", BuildingTextures.Plaster, 0xE2CB9C, 0.7f),
            Dach = HausMaterial.Dachstein("Ziegel", 0.86f, 0.84f, 0.80f), First = HausMaterial.Of("First", BuildingTextures.Stone, 0x9A5440, 1),
            Fuss = HausMaterial.Backstein, Sockel = HausMaterial.Backstein, HatSprossen = true, Tuer = s_darkWood,
            Fensterbreite = 1.15f, Fensterhoehe = 1.25f,
        },
        new()
        {
            Wand = HausMaterial.Putz, Giebel = s_larch, Dach = HausMaterial.Dachstein("Ziegel", 0.95f, 0.93f, 0.90f),
            First = HausMaterial.Of("First", BuildingTextures.Stone, 0xB05F46, 1), Laeden = HausMaterial.Olive,
            Fensterbreite = 1.3f, Achsabstand = 2.75f,
        },
        new()
        {
            Wand = HausMaterial.Of("Farbputz", BuildingTextures.Plaster, 0xEDB594), Giebel = HausMaterial.Of("Farbputz", BuildingTextures.Plaster, 0xEDB594),
            Dach = HausMaterial.Dachstein("Ziegel", 0.80f, 0.72f, 0.70f), First = HausMaterial.Of("First", BuildingTextures.Stone, 0x8A5040, 1),
            Band = HausMaterial.Rahmen, HatBalkon = true, Fensterbreite = 1.5f, Fensterhoehe = 1.3f, Achsabstand = 2.7f, Tuer = s_darkWood,
        },
        new()
        {
            Wand = HausMaterial.Of("Klinker", BuildingTextures.Clinker, 0x946452), Giebel = HausMaterial.Of("Klinker", BuildingTextures.Clinker, 0x946452),
            Dach = HausMaterial.Dachstein("Betonstein", 0.55f, 0.70f, 0.80f), First = HausMaterial.Of("First", BuildingTextures.Stone, 0x5E4A42, 1),
            Rahmen = s_brown, Tuer = s_brown, Band = HausMaterial.Rahmen, Fensterbreite = 1.9f, Fensterhoehe = 1.25f, Achsabstand = 2.9f,
        },
        new()
        {
            Wand = HausMaterial.Of("Putz", BuildingTextures.Plaster, 0xF7F4EC), Giebel = s_darkWood,
            Dach = HausMaterial.Dachstein("Betonstein", 0.62f, 0.66f, 0.66f), First = HausMaterial.Of("First", BuildingTextures.Stone, 0x664A3E, 1),
            Rahmen = s_brown, Tuer = s_brown, Tafeln = s_darkWood, Fensterbreite = 1.4f, Fensterhoehe = 1.3f, Achsabstand = 2.6f,
        },
        new()
        {
            Wand = HausMaterial.Of("Klinker hell", BuildingTextures.Clinker, 0xE8D3A6), Giebel = HausMaterial.Of("Klinker hell", BuildingTextures.Clinker, 0xE8D3A6),
            Dach = HausMaterial.Dachstein("Ziegel", 1.02f, 0.92f, 0.86f), First = HausMaterial.Of("First", BuildingTextures.Stone, 0xB45C42, 1),
            HatSprossen = true, Fensterbreite = 1.25f, Fensterhoehe = 1.35f,
        },
        new()
        {
            Wand = HausMaterial.Of("Feinputz", BuildingTextures.Plaster, 0xFFFFFF, 6), Giebel = HausMaterial.Of("Feinputz", BuildingTextures.Plaster, 0xFFFFFF, 6),
            Sockel = HausMaterial.Of("Sockel", BuildingTextures.Stone, 0x8E9293), Dach = HausMaterial.Dachstein("Anthrazit", 0.52f, 0.98f, 1.40f),
            First = HausMaterial.Of("First", BuildingTextures.Stone, 0x5A5E61, 1), Rahmen = s_anthracite, Tuer = s_anthracite,
            Fensterbreite = 1.25f, Fensterhoehe = 2.0f, Achsabstand = 2.7f,
        },
    ];

    /// <summary>Classes that do not exist look like the latest.</summary>
    public static Fassade Of(int klasse) => s_klassen[klasse >= 0 && klasse < s_klassen.Length ? klasse : ^1];
}
