/*
 * Sets out the columns of the editor's tables, one fixed list for each kind of row, with titles in
 * two languages and starting widths. Spaltenbreiten takes such a list, starts from each Breite and
 * gives the width left over to the column marked IsWeit. It addresses columns by index, so the
 * order within a list matters.
 */
using Pelvora.Core;

namespace Pelvora.Screens;

/// <summary>A column of the table.</summary>
/// <param name="Breite">At least; longer values make it wider.</param>
/// <param name="IsZahl">Numbers stand at its right edge.</param>
/// <param name="IsWeit">It takes what the table has to spare.</param>
internal readonly record struct Spalte(string De, string En, double Breite, bool IsZahl = false, bool IsWeit = false)
{
    /// <summary>
    /// These widths add up to 710, so with a Platz of 800 the type column grows from 250 to 340.
    /// </summary>
    public static IReadOnlyList<Spalte> Gebaeude { get; } =
    [
        new("Region", "Region", 150),
        new("Typ", "Type", 250, IsWeit: true),
        new("Baualter", "Age", 180),
        new("Baujahr", "Year", 130),
    ];

    public static IReadOnlyList<Spalte> Waermeerzeuger { get; } =
    [
        new("Quelle", "Source", 252),
        new("Anlage", "System", 400, IsWeit: true),
        new("Kessel", "Boiler", 146, true),
        new("Pumpe", "Pump", 138),
    ];

    /// <summary>
    /// Two columns have the same title, so only the index tells them apart.
    /// </summary>
    public static IReadOnlyList<Spalte> Heizkreis { get; } =
    [
        new("Längster Strang", "Longest branch", 190, true),
        new("Vorlauf", "Supply", 138),
        new("Vorlauftemperatur", "Supply temperature", 90, true),
        new("Mischer", "Mixer", 142),
        new("Mischer", "Mixer", 228, IsWeit: true),
        new("Pumpe", "Pump", 138),
    ];

    public static IReadOnlyList<Spalte> Pumpe { get; } =
    [
        new("Modell", "Model", 206, IsWeit: true),
        new("Hersteller", "Maker", 130),
        new("Typ", "Type", 110),
        new("Weite", "Size", 110),
        new("Label", "Label", 90),
        new("Austauschbar", "Replaceable", 184),
    ];

    public static IReadOnlyList<Spalte> Raum { get; } =
    [
        new("Etage", "Storey", 58),
        new("Raumtyp", "Use", 312, IsWeit: true),
        new("Temperatur", "Temperature", 102, true),
        new("Luftwechsel", "Air change", 118, true),
        new("Raumhöhe", "Room height", 112, true),
        new("Fläche", "Area", 116, true),
        new("Volumen", "Volume", 118, true),
    ];

    public static IReadOnlyList<Spalte> Wand { get; } = MitAngrenzung("Länge", "Length");

    /// <summary>Of doors and windows.</summary>
    public static IReadOnlyList<Spalte> Oeffnung { get; } = MitAngrenzung("Breite", "Width");

    /// <summary>
    /// The output is a number and also the wide column, so its values stand at the right edge of
    /// the stretched width.
    /// </summary>
    public static IReadOnlyList<Spalte> Heizflaeche { get; } =
    [
        new("Art", "Kind", 190),
        new("Leistung", "Output", 150, true, IsWeit: true),
        new("Entfernung", "Distance", 160),
        new("Heizkreis", "Circuit", 220),
        new("Austauschbar", "Replaceable", 216),
    ];

    /// <summary>
    /// No column is wide here, so Spread returns the widths as they are, at first 570 in sum,
    /// however large Platz is.
    /// </summary>
    public static IReadOnlyList<Spalte> Verteiler { get; } =
    [
        new("Anschlüsse", "Connections", 190, true),
        new("Innendurchmesser", "Inner diameter", 220),
        new("Zuleitung", "Supply pipe", 160, true),
    ];

    public I18n_String Titel => new(De, En);

    /// <summary>
    /// Spread adds the whole remainder to each column marked IsWeit, so a second one here would
    /// make the row wider than Platz.
    /// </summary>
    private static IReadOnlyList<Spalte> MitAngrenzung(string de, string en) =>
    [
        new("Typ", "Type", 212),
        new("Angrenzung", "Adjacent to", 190, IsWeit: true),
        new(de, en, 132, true),
        new("Höhe", "Height", 132, true),
        new("Fläche", "Area", 130, true),
        new("U-Wert", "U-value", 140, true),
    ];
}
