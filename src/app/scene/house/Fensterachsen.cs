using Pelvora.Core;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Scene;

/// <summary>Where the windows and doors of a wall are: over each other in all storeys, and clear of every corner.</summary>
internal static class Fensterachsen
{
    /// <summary>Wall between two windows at least; half of it to a corner.</summary>
    private const float Pier = 0.62f;
    private const float DoorWidth = 1.15f;
    private const float GardenDoorWidth = 2.3f;
    private const float WideRoom = 3.5f;

    /// <summary>Shares of a long front: two windows, the narrow hall with the door, and the living room.</summary>
    private static readonly float[] s_front = [0.228f, 0.228f, 0.173f, 0.371f];

    /// <summary>Shares of a front between two wings: a narrow window, and the door with its canopy.</summary>
    private static readonly float[] s_court = [0.4f, 0.6f];

    /// <param name="covered">The stretch that a neighbour hides.</param>
    public static List<Oeffnung> Of(HausUmriss umriss, HausSeite side, Fassade fassade, bool isGround, (float From, float To) covered)
    {
        var isEntrance = side.Seite == umriss.Eingang;
        var shares = Shares(side, fassade, isEntrance);
        var door = !isEntrance || !isGround ? -1 : side is { StartsInside: true, EndsInside: false } ? 0 : shares.Length / 2;
        var openings = new List<Oeffnung>(shares.Length);
        var start = 0f;
        for (var i = 0; i < shares.Length; i++)
        {
            var room = shares[i] * side.Length;
            var middle = start + room / 2;
            start += room;
            var width = room > WideRoom ? fassade.Fensterbreite * 1.4f : fassade.Fensterbreite;
            var isGardenDoor = i == shares.Length / 2
                && (isGround && IsGarden(umriss, side) || HasBalkon(umriss, side, fassade, isGround));
            var opening = i == door ? Around(middle, DoorWidth, 0, isDoor: true)
                : isGardenDoor ? Around(middle, MathF.Min(GardenDoorWidth, room - Pier), 0.04f)
                : Around(middle, MathF.Min(width, room - Pier), HausMass.Lintel - fassade.Fensterhoehe);
            if (covered.To <= covered.From || opening.Right < covered.From || opening.Left > covered.To)
                openings.Add(opening);
        }
        return openings;
    }

    /// <summary>Upper storeys have it over the terrace.</summary>
    public static bool HasBalkon(HausUmriss umriss, HausSeite side, Fassade fassade, bool isGround) =>
        fassade.HatBalkon && !isGround && side == umriss.Nachbarseite(NebengebaeudeTyp.Left);

    /// <summary>The way into the house, on its entrance side.</summary>
    public static Oeffnung Door(HausUmriss umriss, Fassade fassade) =>
        Of(umriss, umriss[umriss.Eingang], fassade, isGround: true, default).Find(opening => opening.IsDoor);

    /// <summary>How the windows share the wall among them. A door stands in the middle, or where the hall is.</summary>
    private static float[] Shares(HausSeite side, Fassade fassade, bool isEntrance)
    {
        var count = Math.Max(1, (int)MathF.Round(side.Length / fassade.Achsabstand));
        if (isEntrance && count == s_front.Length)
            return s_front;
        if (isEntrance && count == 1)
            return s_court;
        if (isEntrance && count % 2 == 0)
            count++;
        return [.. Enumerable.Repeat(1f / count, count)];
    }

    /// <summary>To the terrace on the left, and to the garden behind.</summary>
    private static bool IsGarden(HausUmriss umriss, HausSeite side) =>
        side.Frame.Out.X > 0.5f || side == umriss.Nachbarseite(NebengebaeudeTyp.Left);

    private static Oeffnung Around(float middle, float width, float bottom, bool isDoor = false) =>
        new(middle - width / 2, bottom, width, HausMass.Lintel - bottom, isDoor);
}
