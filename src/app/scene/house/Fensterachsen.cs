using static Pelvora.Core.EnumClasses;

namespace Pelvora.Scene;

/// <summary>Where the windows and doors of a wall are: over each other in all storeys, and clear of every corner.</summary>
internal static class Fensterachsen
{
    /// <summary>From the edge of a window to that of the next, or to a corner twice as much.</summary>
    private const float Pier = 0.62f;
    private const float DoorWidth = 1.15f;

    /// <param name="covered">The stretch that a neighbour hides.</param>
    public static List<Oeffnung> Of(HausUmriss umriss, HausSeite side, Fassade fassade, bool isGround, (float From, float To) covered)
    {
        var isEntrance = side.Seite == umriss.Eingang;
        var count = Math.Max(1, (int)MathF.Round(side.Length / fassade.Achsabstand));
        if (isEntrance && count % 2 == 0)
            count++;
        var axis = side.Length / count;
        var openings = new List<Oeffnung>(count);
        for (var i = 0; i < count; i++)
        {
            var middle = (i + 0.5f) * axis;
            var opening = isGround && isEntrance && i == DoorAxis(side, count) ? Around(middle, DoorWidth, 0, isDoor: true)
                : isGround && i == count / 2 && IsGarden(umriss, side) ? Around(middle, MathF.Min(2.3f, axis - Pier), 0.04f)
                : Around(middle, MathF.Min(fassade.Fensterbreite, axis - Pier), HausMass.Lintel - fassade.Fensterhoehe);
            if (covered.To <= covered.From || opening.Right < covered.From || opening.Left > covered.To)
                openings.Add(opening);
        }
        return openings;
    }

    /// <summary>The way into the house, on its entrance side.</summary>
    public static Oeffnung Door(HausUmriss umriss, Fassade fassade) =>
        Of(umriss, umriss[umriss.Eingang], fassade, isGround: true, default).Find(opening => opening.IsDoor);

    /// <summary>In an inner corner the door is next to the corner, where the path leads.</summary>
    private static int DoorAxis(HausSeite side, int count) => side is { StartsInside: true, EndsInside: false } ? 0 : count / 2;

    /// <summary>To the terrace on the left, and to the garden behind.</summary>
    private static bool IsGarden(HausUmriss umriss, HausSeite side) =>
        side.Frame.Out.X > 0.5f || side == umriss.Nachbarseite(NebengebaeudeTyp.Left);

    private static Oeffnung Around(float middle, float width, float bottom, bool isDoor = false) =>
        new(middle - width / 2, bottom, width, HausMass.Lintel - bottom, isDoor);
}
