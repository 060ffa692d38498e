using Pelvora.Engine;
using Pelvora.GeometryKernel;

namespace Pelvora.Core;

// What is left of a list of walls when others lie in the same place.
public static partial class ExtensionMethods
{
    /// <summary>Takes the walls of allWallLines out of this list that another wall of this list repeats.
    /// The one that stays becomes an inner wall, and both remember each other's record.</summary>
    public static void removeDuplicates(this List<WallLines> tWallLines, List<WallLines> allWallLines)
    {
        foreach (var wall in allWallLines)
        {
            var twin = wall.findDeckungsgleich(tWallLines);
            if (twin == wall)
                continue;

            twin.addGUID(wall.refGuid);
            wall.addGUID(twin.refGuid);
            twin.isAussenwand = false;
            tWallLines.Remove(wall);
        }
    }

    /// <summary>Takes out the outer walls that a longer wall of the other list covers.</summary>
    public static void removeCoveredWalls(this List<WallLines> allWallLines, List<WallLines> tWallLines) =>
        allWallLines.RemoveAll(wall => wall.isAussenwand && wall.isPartOf(tWallLines));

    /// <summary>Takes out the walls that begin or end within a wall of the other list.</summary>
    public static void removePartlyCoveredWalls(this List<WallLines> allWallLines, List<WallLines> tWallLines) =>
        allWallLines.RemoveAll(wall => wall.isHoldByAny(tWallLines));

    /// <summary>The vertices of a mesh from the lowest to the highest.</summary>
    public static List<int> sortVertexIndices(this Mesh mesh) =>
        [.. Enumerable.Range(0, mesh.Vertices.Length).OrderBy(index => mesh.Vertices[index].Y)];
}
