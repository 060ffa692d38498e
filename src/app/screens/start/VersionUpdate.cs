/*
 * Holds the release notes as fixed data and turns each entry into text for display.
 * VersionUpdateStorage builds its list once, when the type is first used, and each entry carries a
 * version, a date kept as plain text and the changes in order. Heading and bullet text are put
 * together anew on each read. WasIstNeuView takes the list and reverses it for the screen.
 */
namespace Pelvora.Screens;

/// <summary>What changed with one version of the program. German in both languages.</summary>
public sealed record VersionUpdate(string Version, string Datum, IReadOnlyList<string> Changes)
{
    public string Heading => $"Version {Version} - {Datum}";

    /// <summary>
    /// Gives each change a bullet in front and a line break behind, the last one included. The
    /// entry for 1.0.4 becomes "• Fehlerbehebungen\n". An entry without changes becomes a single
    /// "\n", so the result is never empty.
    /// </summary>
    public string GetChanges => string.Concat(Changes.Select(change => $"• {change}\n")) is { Length: > 0 } changes ? changes : "\n";
}

/// <summary>
/// Nothing sorts these entries, so their position here decides the order on the screen: a new
/// version goes at the end to be shown first. Two literals joined with + are one change, so 1.0.2
/// has two bullets, not three.
/// </summary>
public static class VersionUpdateStorage
{
    /// <summary>Oldest first.</summary>
    public static IReadOnlyList<VersionUpdate> Updates { get; } =
    [
        new("1.0.1", "21.04.2015",
        [
            "Verbesserter Login und Abgleich mit zusätzlichen Infos und Links auf die Support-Website",
            "Die komplette Anlagentechnik wird mit in die Zusammenfassung übernommen und kann somit in den übertragenen Notizen im Morvantik angezeigt werden",
            "Die Zurück-Schaltfläche von Android Phones und Tablets wird nun unterstützt",
            "Die 3D Grafiken wurden verfeinert",
            "Eingegebene Fensterflächen werden über die zur Verfügung stehenden Wandflächen auf Gültigkeit geprüft",
        ]),
        new("1.0.2", "23.04.2015",
        [
            "Erweiterte, farbliche Kennzeichnung der einzelnen Programmbereiche und deren Untermenüs durch " +
            "Grün = bereits eingesehen/bearbeitet, gelb = offen, rot =  Werte überprüfen z.B. wenn die eingegebene Fensterfläche, die gesamte Wandfläche überschreitet.",
            "Unterstützung von Sonderzeichen (Umlaute und ß) im Benutzerpasswort",
        ]),
        new("1.0.3", "20.05.2015",
        [
            "Überarbeitete und benutzerfreundlichere Oberfläche zur Erfassung der Daten in der 3D-Szene",
            "Die Zusammenfassungsnotiz wird nun automatisch erzeugt und aktualisiert",
            "allgemeine Fehlerbehebungen",
        ]),
        new("1.0.4", "01.06.2015", ["Fehlerbehebungen"]),
        new("1.1.0", "21.09.2015",
        [
            "Die Benutzeroberfläche wurde überarbeitet und bietet neue komfortable Funktionen",
            "Der Speicherverbrauch wurde deutlich reduziert",
            "Fotos werden nun über die native Kamera aufgenommen",
            "Das Passwort kann für die Anmeldung sichtbar gemacht werden",
        ]),
        new("1.2.0", "21.12.2015",
        [
            "Die 3D-Erfassung lässt sich in den Einstellungen deaktivieren - Daten lassen sich dann im Stile eines Erfassungsbogens erfassen",
            "Über Navigationsbuttons kann man nun zwischen den einzelnen Erfassungsteilen vor und zurück navigieren",
            "Die Erfassung der Anlagentechnik inklusive Logik wurde überarbeitet",
            "Die Benutzeroberfläche wurde an einigen Stellen überarbeitet",
            "allgemeine Fehlerbehebungen",
        ]),
        new("2.0.0", "30.05.2017",
        [
            "3D Daten können mit dem CAD synchronisiert werden",
            "Umstellung auf den neuen Nimbrolink 2 und die Projektverwaltung",
            "Fehlerbehebung",
        ]),
        new("2.0.1", "29.09.2017", ["Bugfix: Bestehende DB aktualisieren."]),
    ];
}
