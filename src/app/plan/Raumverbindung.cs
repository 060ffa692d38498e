using Pelvora.GeometryKernel;

namespace Pelvora.Plan;

/// <summary>Makes one room of several rooms and marked tiles.</summary>
public static class Raumverbindung
{
    // From centre line to centre line, in millimetres: 0.4 m over the outer faces.
    internal const long SmallestRoom = 300;

    /// <summary>Joins rooms and marked tiles into the first room; tiles alone become a new one.</summary>
    /// <param name="kacheln">The boxes of the tiles: neighbours overlap by the thickness of a wall.</param>
    public static PlanAenderung VerbindeRaeume(
        this PlanGeschoss geschoss, IReadOnlyList<Guid> raeume, IReadOnlyCollection<CustomRect.CRect> kacheln)
    {
        var joined = geschoss.Raeume
            .Where(raum => raeume.Contains(raum.UUID))
            .OrderBy(raum => raum.UUID != raeume[0])
            .ThenBy(raum => raum.RaumId)
            .ToList();
        var shapes = joined.ConvertAll(AnalyzeRoomWalls.AnalyzeRoom);
        if (shapes.Exists(shape => shape.Region.IsEmpty))
            return Refusal.NotClosed;

        var others = Region.Union([.. geschoss.Raeume.Except(joined).Select(raum => raum.AnalyzeRoom().Region)]);
        var tiles = Region.Union([.. kacheln.Select(Region.InsideOf)]) - others;
        // The wall between rooms a few centimetres apart goes into the new one, but not what another room has of it.
        var region = Region.Union([.. shapes.Select(shape => shape.Region), tiles]).Close() - others;
        if (joined.Count == 0 && Math.Min(region.Bounds.Width, region.Bounds.Height) < SmallestRoom)
            return Refusal.SmallRaum;
        if (!region.IsOneRing)
            return region.IsOnePart ? Refusal.Ring : Refusal.Apart;

        var parent = joined.FirstOrDefault() ?? new PlanRaum(Guid.NewGuid(), 0, geschoss.GeschossNr, []);
        var builder = new AenderungBuilder(geschoss);
        builder.Rebuild(
            parent, region, [.. shapes.SelectMany(shape => shape.Traces).SelectMany(wall => WhatRemains(wall, region))],
            shapes.SelectMany(shape => shape.OffeneWaende));
        return builder.Finish([.. joined.Skip(1)]);
    }

    /// <summary>Whether a tile shares a stretch of wall with one of the marked tiles; a corner is no contact.</summary>
    public static bool CheckVerbindungZuAnderenRaeumen(CustomRect.CRect kachel, IEnumerable<CustomRect.CRect> markierte) =>
        markierte.Any(markiert => Region.Union([Region.InsideOf(kachel), Region.InsideOf(markiert)]).IsOneRing);

    private static IEnumerable<WandTrace> WhatRemains(WandTrace wall, Region region) =>
        region.Runs.Where(wall.LeadsTo).Select(run => wall with { Run = wall.Run.Beside(run) });
}
