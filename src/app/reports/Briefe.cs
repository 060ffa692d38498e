using Pelvora.Reports.Melvaren_App_PDF;

namespace Pelvora.Reports;

// What is missing leaves its place in the letter empty.

/// <param name="Liegenschaft">The property that the offer is for.</param>
public sealed record Angebot(
    IAddress? Kunde = null,
    IAddress? Liegenschaft = null,
    IAddress? Firma = null,
    IMedia? Firmenlogo = null,
    IReadOnlyList<IItem>? Warenkorb = null,
    IZusatzData? Zusatz = null);

public sealed record Auftrag(
    IAddress? Kunde = null,
    IAddress? Firma = null,
    IAddress? Mitarbeiter = null,
    IMedia? Firmenlogo = null,
    IMedia? Kundenunterschrift = null,
    IMedia? Monteurunterschrift = null,
    ITermin? Termin = null,
    IReadOnlyList<IItem>? Warenkorb = null,
    IZusatzData? Zusatz = null);

/// <param name="Mitarbeiter">Who agreed the appointment.</param>
public sealed record Terminvereinbarung(
    IAddress? Mitarbeiter = null,
    IAddress? Firma = null,
    IMedia? Firmenlogo = null,
    ITermin? Termin = null);
