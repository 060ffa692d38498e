using Pelvora.GeometryKernel;

namespace Pelvora.Plan;

/// <summary>Makes one room of several rooms and marked tiles.</summary>
public static class Raumverbindung
{
    /// <summary>Joins rooms and tiles into the parent room; without a parent the tiles become a new room.</summary>
    /// <param name="kacheln">The footprints of the tiles, a wall wider than the way from one tile to the next.</param>
    public static PlanAenderung VerbindeRaeume(
        this PlanGeschoss geschoss, Guid? parentRaum, IReadOnlyCollection<Guid> childRaeume, IReadOnlyCollection<CustomRect.CRect> kacheln) =>
        throw new NotImplementedException();

    /// <summary>Whether a tile shares a stretch of wall with one of the marked tiles; a corner is no contact.</summary>
    public static bool CheckVerbindungZuAnderenRaeumen(CustomRect.CRect kachel, IEnumerable<CustomRect.CRect> markierte) =>
        throw new NotImplementedException();
}
