using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>A visitor of a trade fair. The stored forms bear these names.</summary>
public class MessekontaktContent : FormularContent
{
    public string? MesseName { get; set; }

    public DateTime Datum { get; set; }

    public Guid Mitarbeiter { get; set; }

    public bool IsKunde { get; set; }

    public string? Kundennummer { get; set; }

    public string? Firmenname { get; set; }

    public string? Strasse { get; set; }

    public string? Hausnummer { get; set; }

    public string? PLZ { get; set; }

    public string? Ort { get; set; }

    public string? Land { get; set; }

    public string? Firmengroesse { get; set; }

    public List<string> Branche { get; set; } = [];

    public string? Anrede { get; set; }

    public string? Titel { get; set; }

    public string? Vorname { get; set; }

    public string? Nachname { get; set; }

    public string? Telefon { get; set; }

    public string? Email { get; set; }

    public string? Position { get; set; }

    public List<string> AufmerksamDurch { get; set; } = [];

    public string? AngebotFuer { get; set; }

    public string? DemoversionFuer { get; set; }

    public string? WeiterleitenAn { get; set; }

    public DateTime KontaktierenAm { get; set; }

    public string? Bemerkung { get; set; }

    public bool DatenschutzAkzeptiert { get; set; }
}
