using Pelvora.GeometryKernel;

namespace Pelvora.Plan;

/// <summary>The outline of a storey and the free area round it.</summary>
public static class Geschossumriss
{
    /// <summary>The shape of all rooms of a storey together. Its walls bear the Guids of room walls that they cover.</summary>
    public static Grundriss ErstelleGrundriss(this PlanGeschoss geschoss)
    {
        var raeume = geschoss.Raeume.Select(AnalyzeRoomWalls.AnalyzeRoom).ToList();
        var region = Region.Union(raeume.Select(raum => raum.Region));
        var walls = new WallBuilder().Build(region, raeume.SelectMany(raum => raum.Traces));
        return new Grundriss(region, [.. walls.Select(wand => new Trace(wand))], [.. raeume.SelectMany(raum => raum.OffeneWaende)]);
    }

    /// <summary>Free rectangles round a storey and in its courtyards, from centre line to centre line.</summary>
    /// <param name="kachel">The edge of a tile, 1 or 2 m.</param>
    public static IReadOnlyList<CustomRect.CRect> ExpandGrundriss(this Grundriss grundriss, decimal kachel) => throw new NotImplementedException();
}
