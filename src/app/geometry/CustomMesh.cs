/*
 * Builds the unit box and the unit floor square as scene objects. Both methods work out vertices,
 * normals, texture places and triangles, pass the mesh to Show for an object that draws it, and
 * then add the collider. The box is put together from the static tables, which depend on each
 * other's order.
 */
using System.Numerics;
using Pelvora.Engine;

namespace Pelvora.GeometryKernel;

/// <summary>The shapes from which the floor plan is made, one metre in size and centred on their origin.</summary>
public static class CustomMesh
{
    /// <summary>
    /// Side i owns entries 4 * i to 4 * i + 3 of s_cornersOfSides, so a change of order here must
    /// be made there too.
    /// </summary>
    private static readonly Vector3[] s_sides =
        [-Vector3.UnitY, -Vector3.UnitX, Vector3.UnitZ, -Vector3.UnitZ, Vector3.UnitX, Vector3.UnitY];

    /// <summary>
    /// Corners 0 to 3 go round the bottom, and 4 to 7 lie above them in the same order.
    /// </summary>
    private static readonly Vector3[] s_corners =
    [
        new(-0.5f, -0.5f, 0.5f), new(0.5f, -0.5f, 0.5f), new(0.5f, -0.5f, -0.5f), new(-0.5f, -0.5f, -0.5f),
        new(-0.5f, 0.5f, 0.5f), new(0.5f, 0.5f, 0.5f), new(0.5f, 0.5f, -0.5f), new(-0.5f, 0.5f, -0.5f),
    ];

    // The corners of each side, in the order of the sides above.
    private static readonly int[] s_cornersOfSides =
        [0, 1, 2, 3, 7, 4, 0, 3, 4, 5, 1, 0, 6, 7, 3, 2, 5, 6, 2, 1, 7, 6, 5, 4];

    /// <summary>
    /// One place for each of a side's four corners, in their order; every side shows the whole
    /// texture.
    /// </summary>
    private static readonly Vector2[] s_texturePlaces = [Vector2.One, Vector2.UnitY, Vector2.Zero, Vector2.UnitX];

    /// <summary>A box; sides share no vertices.</summary>
    public static SceneObject ErstelleCube(Material? material, string name, World? world = null)
    {
        // Four vertices per side, 24 in all, let sides that meet at a corner keep their own
        // normals. Side 1 gets the indices 7, 5, 4 and 7, 6, 5; in this order the cross product of
        // a triangle's edges points out of the box.
        var mesh = new Mesh
        {
            Name = name,
            Vertices = Array.ConvertAll(s_cornersOfSides, corner => s_corners[corner]),
            Normals = [.. s_sides.SelectMany(side => Enumerable.Repeat(side, 4))],
            TexturePlaces = [.. s_sides.SelectMany(_ => s_texturePlaces)],
            Triangles = [.. Enumerable.Range(0, s_sides.Length).SelectMany(
                side => new[] { 3, 1, 0, 3, 2, 1 }, (side, corner) => 4 * side + corner)],
        };
        var cube = Show(mesh, material, name, world);
        cube.Add<MeshCollider>();
        return cube;
    }

    /// <summary>A square on the floor, seen from above.</summary>
    public static SceneObject ErstellePlane(Material? material, string name, World? world = null)
    {
        var mesh = new Mesh
        {
            Name = name,
            Vertices = [new(-0.5f, 0, -0.5f), new(0.5f, 0, -0.5f), new(-0.5f, 0, 0.5f), new(0.5f, 0, 0.5f)],
            Normals = [Vector3.UnitY, Vector3.UnitY, Vector3.UnitY, Vector3.UnitY],
            TexturePlaces = [Vector2.Zero, Vector2.UnitX, Vector2.UnitY, Vector2.One],
            Triangles = [2, 1, 0, 2, 3, 1],
        };
        // The square has no thickness, so the size taken from its bounds is (1, 0, 1).
        var plane = Show(mesh, material, name, world);
        plane.Add<BoxCollider>().Size = mesh.Bounds.Size;
        return plane;
    }

    internal static SceneObject Show(Mesh mesh, Material? material, string name, World? world)
    {
        var shown = new SceneObject(name, world);
        var renderer = shown.Add<MeshRenderer>();
        renderer.Mesh = mesh;
        renderer.Material = material;
        return shown;
    }
}
