namespace Pelvora.Plan;

/// <summary>All rooms of a storey as one area.</summary>
public static class Geschossumriss
{
    /// <summary>The shape of the storey. Its walls bear the Guids of room walls that they cover.</summary>
    public static Grundriss ErstelleGrundriss(this PlanGeschoss geschoss)
    {
        var raeume = geschoss.Raeume.Select(AnalyzeRoomWalls.AnalyzeRoom).ToList();
        var region = Region.Union(raeume.ConvertAll(raum => raum.Region)).Close();
        var walls = new WandBuilder().Build(region, raeume.SelectMany(raum => raum.Traces));
        return new Grundriss(region, [.. walls.Select(wand => new WandTrace(wand))], [.. raeume.SelectMany(raum => raum.OffeneWaende)]);
    }
}
