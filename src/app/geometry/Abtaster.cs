using Pelvora.Engine;

namespace Pelvora.GeometryKernel;

/// <summary>Finds the corners of walls beyond which there is no floor.</summary>
public static class Abtaster
{
    private const int FloorLayer = 10;
    private const decimal ProbeHeight = 1m;
    private const float ProbeLength = 3f;

    // Just beyond half a wall.
    private const decimal ProbeDistance = 0.11m;

    /// <summary>The outer corners of a storey, from the boxes of all its room walls.</summary>
    public static List<Vector3d> GetAussenpunkte(IEnumerable<DecimalBox> walls, World? world = null) =>
    [
        .. walls.SelectMany(wall => new[] { wall.BottomRightFront, wall.BottomLeftBack })
            .Distinct()
            .Where(corner => AbtastenIstAussenPunkt(corner, world)),
    ];

    /// <summary>Whether the floor is missing on any diagonal side of the point.</summary>
    public static bool AbtastenIstAussenPunkt(Vector3d positionKontrollpunkt, World? world = null)
    {
        var (x, z) = (positionKontrollpunkt.x, positionKontrollpunkt.z);
        return !RaycastsBoden(new Vector3d(x - ProbeDistance, ProbeHeight, z + ProbeDistance), world)
            || !RaycastsBoden(new Vector3d(x + ProbeDistance, ProbeHeight, z + ProbeDistance), world)
            || !RaycastsBoden(new Vector3d(x + ProbeDistance, ProbeHeight, z - ProbeDistance), world)
            || !RaycastsBoden(new Vector3d(x - ProbeDistance, ProbeHeight, z - ProbeDistance), world);
    }

    /// <summary>Whether the floor of a room lies below the point.</summary>
    public static bool RaycastsBoden(Vector3d pos, World? world = null)
    {
        var down = new Ray(pos.ToVector3(), -System.Numerics.Vector3.UnitY);
        return Picking.All(world ?? World.Main, down, ProbeLength, Picking.Mask(FloorLayer))
            .Any(hit => hit.Object.Name.Contains("Boden") && hit.Object.Name != "Boden_Raumerfassung");
    }
}
