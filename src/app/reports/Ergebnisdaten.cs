using Pelvora.Reports.Wendraxo_App_PDF;

namespace Pelvora.Reports;

/// <summary>All that a results report tells.</summary>
/// <param name="UserAdresse">Who writes the report.</param>
/// <param name="PrjAdresse">Of the building.</param>
/// <param name="Geschosse">In the order in which they are printed.</param>
public sealed partial record Ergebnisdaten(
    IAdresse UserAdresse,
    IAdresse Planer,
    IAdresse Bauherr,
    IAdresse Sachbearbeiter,
    IAdresse PrjAdresse,
    IReadOnlyList<IGeschoss> Geschosse,
    IReadOnlyList<IRaum> Raeume,
    IReadOnlyList<IProjectNote> Notizen,
    IReadOnlyList<IMedia> Fotos,
    IZusatzData Zusatz);
