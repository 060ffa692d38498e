namespace Pelvora.Plan;

public static class AnalyzeRoomWalls
{
    /// <summary>The shape of a room, with its walls in order.</summary>
    public static Grundriss AnalyzeRoom(this PlanRaum raum) => throw new NotImplementedException();
}
