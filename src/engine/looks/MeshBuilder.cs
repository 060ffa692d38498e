/*
 * Gathers vertices in parallel lists and triangle indices in one list per material, then copies
 * them into a Mesh. In must come before the shapes, since it points m_triangles at the list that
 * receives them. Polygon, Box, Tube and Lump add their corners through Vertex, which keeps the
 * vertex lists equally long. ToMesh and Materials go through the sub-meshes in the same order, so
 * ShowOn can pair them by position.
 */
using System.Numerics;

namespace Pelvora.Engine;

/// Collects triangles for a mesh. What is added lies in the material that was chosen last.
/// The outside of a face is where cross(b − a, c − a) points.
public sealed class MeshBuilder
{
    private readonly List<Vector3> m_vertices = [];
    private readonly List<Vector3> m_normals = [];
    private readonly List<Vector2> m_texturePlaces = [];
    private readonly List<Vector4> m_colours = [];
    private readonly List<float> m_weights = [];
    private readonly List<(Material Material, List<int> Triangles)> m_subMeshes = [];
    /// <summary>
    /// Belongs to no sub-mesh until In replaces it; ToMesh leaves out triangles added before that.
    /// </summary>
    private List<int> m_triangles = [];

    /// Tint of the vertices that follow.
    public Vector3 Tint { get; set; } = Vector3.One;

    /// How much of the sky each corner of a polygon sees; 1 without.
    public Func<Vector3, float>? SkyAt { get; set; }

    public int VertexCount => m_vertices.Count;

    /// One for each sub-mesh.
    public IReadOnlyList<Material> Materials => [.. m_subMeshes.Select(subMesh => subMesh.Material)];

    public MeshBuilder In(Material material)
    {
        // A material chosen again goes on filling its earlier sub-mesh.
        var index = m_subMeshes.FindIndex(subMesh => subMesh.Material == material);
        if (index < 0)
        {
            index = m_subMeshes.Count;
            m_subMeshes.Add((material, []));
        }
        m_triangles = m_subMeshes[index].Triangles;
        return this;
    }

    /// <param name="at">In metres along the face, see <see cref="Mesh.TexturePlaces"/>.</param>
    public int Vertex(Vector3 place, Vector3 normal, Vector2 at, float sky = 1, float weight = 0)
    {
        m_vertices.Add(place);
        m_normals.Add(normal);
        m_texturePlaces.Add(at);
        m_colours.Add(new Vector4(Tint, sky));
        m_weights.Add(weight);
        return m_vertices.Count - 1;
    }

    public void Triangle(int a, int b, int c) => m_triangles.AddRange([a, b, c]);

    public void Quad(int a, int b, int c, int d) => m_triangles.AddRange([a, b, c, a, c, d]);

    /// A flat, convex face.
    public void Polygon(params ReadOnlySpan<Vector3> corners)
    {
        var normal = Vector3.Zero;
        // The sum is as long as twice the face's area. Below 1e-5, or with fewer than three
        // corners, nothing is added.
        for (var i = 2; i < corners.Length; i++)
            normal += Vector3.Cross(corners[i - 1] - corners[0], corners[i] - corners[0]);
        if (normal.LengthSquared() < 1e-10f)
            return;
        normal = Vector3.Normalize(normal);
        var first = VertexCount;
        foreach (var corner in corners)
            Vertex(corner, normal, OnFace(corner, normal), SkyAt?.Invoke(corner) ?? 1);
        for (var i = 2; i < corners.Length; i++)
            Triangle(first, first + i - 1, first + i);
    }

    public void Box(Vector3 min, Vector3 max) => Box(Frame.World, min, max);

    public void Box(Frame frame, Vector3 min, Vector3 max)
    {
        Span<Vector3> corner = stackalloc Vector3[8];
        // Bits 1, 2 and 4 of i choose max along right, up and out: corner 5 is max, min, max.
        for (var i = 0; i < 8; i++)
            corner[i] = frame.At((i & 1) == 0 ? min.X : max.X, (i & 2) == 0 ? min.Y : max.Y, (i & 4) == 0 ? min.Z : max.Z);
        // The faces look outwards as long as min lies below max and the frame's Right × Up is its
        // Out.
        Polygon(corner[4], corner[5], corner[7], corner[6]);
        Polygon(corner[1], corner[0], corner[2], corner[3]);
        Polygon(corner[5], corner[1], corner[3], corner[7]);
        Polygon(corner[0], corner[4], corner[6], corner[2]);
        Polygon(corner[6], corner[7], corner[3], corner[2]);
        Polygon(corner[0], corner[1], corner[5], corner[4]);
    }

    /// A round bar through the rings: trunks, branches, pipes.
    public void Tube(int sides, float sky, params ReadOnlySpan<(Vector3 Place, float Radius)> rings)
    {
        var first = VertexCount;
        var length = 0f;
        for (var r = 0; r < rings.Length; r++)
        {
            var (place, radius) = rings[r];
            // From the ring before to the ring after, so a bend is split between both pieces; end
            // rings use their one neighbour. A single ring would leave a zero vector without
            // direction.
            var ahead = Vector3.Normalize(rings[Math.Min(r + 1, rings.Length - 1)].Place - rings[Math.Max(r - 1, 0)].Place);
            // The helper axis changes for steep bars, because the cross product with UnitY
            // vanishes on a vertical one.
            var side = Vector3.Normalize(Vector3.Cross(ahead, MathF.Abs(ahead.Y) > 0.9f ? Vector3.UnitX : Vector3.UnitY));
            var up = Vector3.Cross(ahead, side);
            if (r > 0)
                length += Vector3.Distance(place, rings[r - 1].Place);
            // One vertex more than sides: the last lies on the first but has the full way round as
            // its texture place, not 0.
            for (var i = 0; i <= sides; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / sides);
                var normal = side * cos + up * sin;
                Vertex(place + normal * radius, normal, new Vector2(i * MathF.Tau * radius / sides, length), sky);
            }
        }
        for (var r = 0; r + 1 < rings.Length; r++)
        {
            for (var i = 0; i < sides; i++)
            {
                // With 6 sides a ring has 7 vertices, so r = 1, i = 2 joins 9, 10, 17 and 16,
                // counted from first.
                var a = first + r * (sides + 1) + i;
                Quad(a, a + 1, a + sides + 2, a + sides + 1);
            }
        }
    }

    /// A lumpy ball of 20 · 4^steps triangles: stones, and the dark inside of crowns.
    public void Lump(Vector3 center, Vector3 radii, int steps, float roughness, int seed)
    {
        var (points, faces) = Ball.Of(steps);
        var first = VertexCount;
        foreach (var point in points)
        {
            // A noise value of 0.5 leaves the point on the ellipsoid; 0 gives 1 − roughness and 1
            // gives 1 + roughness.
            var bump = 1 + roughness * (Noise.Lumps(point * 2.3f + new Vector3(seed * 7.1f)) * 2 - 1);
            var place = center + point * radii * bump;
            var around = new Vector2(MathF.Atan2(point.X, point.Z), point.Y * 1.5f) * radii.X;
            // Dividing by the radii gives the normal of the smooth ellipsoid; the bumps do not
            // tilt it.
            Vertex(place, Vector3.Normalize(point / radii), around, SkyAt?.Invoke(place) ?? 1);
        }
        foreach (var (a, b, c) in faces)
            Triangle(first + a, first + b, first + c);
    }

    /// Where a corner lies on its face. It follows from the place, so neighbouring faces join without a seam.
    public static Vector2 OnFace(Vector3 corner, Vector3 normal)
    {
        // Level faces take UnitX, as UnitY × normal vanishes there. On a wall facing +Z, along is
        // +X, and the corner (3, 2, 5) lands at (3, 2).
        var along = MathF.Abs(normal.Y) > 0.99f ? Vector3.UnitX : Vector3.Normalize(Vector3.Cross(Vector3.UnitY, normal));
        return new Vector2(Vector3.Dot(corner, along), Vector3.Dot(corner, Vector3.Cross(normal, along)));
    }

    public Mesh ToMesh()
    {
        var mesh = new Mesh
        {
            Vertices = [.. m_vertices],
            Normals = [.. m_normals],
            TexturePlaces = [.. m_texturePlaces],
            Colours = [.. m_colours],
            Weights = m_weights.Exists(weight => weight != 0) ? [.. m_weights] : [],
        };
        for (var i = 0; i < m_subMeshes.Count; i++)
            mesh.SetTriangles(i, [.. m_subMeshes[i].Triangles]);
        return mesh;
    }

    /// The mesh in its materials on an object.
    public MeshRenderer ShowOn(SceneObject thing)
    {
        var renderer = thing.Add<MeshRenderer>();
        renderer.Mesh = ToMesh();
        renderer.Materials = Materials;
        return renderer;
    }
}
