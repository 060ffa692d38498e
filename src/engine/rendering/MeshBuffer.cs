/*
 * Copies a mesh into a vertex buffer and an index buffer, and draws its sub-meshes from them. The
 * constructor joins the triangles of all sub-meshes into one list and remembers where each begins,
 * packs the vertices, uploads both and describes the layout to OpenGL. Draw then needs only the
 * vertex array and a range of that list. A mesh with normals shares its vertices between
 * triangles; one without gets three vertices for each triangle.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Pelvora.Engine;

/// A mesh on the graphics card. Its sub-meshes follow each other in one list of corners.
internal sealed unsafe class MeshBuffer : IDisposable
{
    private readonly GL m_gl;
    private readonly uint m_array, m_vertices, m_corners;
    private readonly (int First, int Count)[] m_subMeshes;

    public MeshBuffer(GL gl, Mesh mesh)
    {
        m_gl = gl;
        Changes = mesh.Changes;
        HasTexturePlaces = mesh.TexturePlaces.Length > 0;

        m_subMeshes = new (int, int)[mesh.SubMeshCount];
        var corners = new List<int>();
        for (var i = 0; i < m_subMeshes.Length; i++)
        {
            var triangles = mesh.GetTriangles(i);
            // Counted in corners, not triangles: sub-meshes of 2 and 5 triangles give (0, 6) and
            // (6, 15).
            m_subMeshes[i] = (corners.Count, triangles.Length);
            corners.AddRange(triangles);
        }
        // Has to come before the upload of the corners, because PackFlat rewrites them.
        var vertices = mesh.Normals.Length > 0 ? Pack(mesh) : PackFlat(mesh, corners);

        m_array = gl.GenVertexArray();
        gl.BindVertexArray(m_array);
        m_vertices = gl.GenBuffer();
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, m_vertices);
        gl.BufferData<Vertex>(BufferTargetARB.ArrayBuffer, vertices, BufferUsageARB.StaticDraw);
        m_corners = gl.GenBuffer();
        // The vertex array remembers this binding, so Draw need not bind the corners again.
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, m_corners);
        gl.BufferData<int>(BufferTargetARB.ElementArrayBuffer, CollectionsMarshal.AsSpan(corners), BufferUsageARB.StaticDraw);
        // The offsets follow the fields of Vertex: 12 bytes of place, 4 of normal, 8 of texture
        // place, 4 of colour and 4 of weight, 32 in all. A change there has to be repeated here.
        Attribute(0, 3, VertexAttribPointerType.Float, false, 0);
        Attribute(1, 4, VertexAttribPointerType.Byte, true, 12);
        Attribute(2, 2, VertexAttribPointerType.Float, false, 16);
        Attribute(3, 4, VertexAttribPointerType.UnsignedByte, true, 24);
        Attribute(4, 1, VertexAttribPointerType.Float, false, 28);
        gl.BindVertexArray(0);
    }

    /// The mesh's count when it was copied.
    public int Changes { get; }
    public bool HasTexturePlaces { get; }

    /// <param name="share">Of the triangles, from the first on.</param>
    public void Draw(int subMesh, float share = 1)
    {
        var (first, count) = m_subMeshes[subMesh];
        // Rounds down to whole triangles: 30 corners with a share of 0.25 are 2.5 triangles, so 2
        // are drawn, which is 6 corners.
        count = (int)(count / 3 * share) * 3;
        m_gl.BindVertexArray(m_array);
        // With an index buffer bound, the pointer is an offset in bytes.
        m_gl.DrawElements(PrimitiveType.Triangles, (uint)count, DrawElementsType.UnsignedInt, (void*)(first * sizeof(int)));
    }

    public void Dispose()
    {
        m_gl.DeleteVertexArray(m_array);
        m_gl.DeleteBuffer(m_vertices);
        m_gl.DeleteBuffer(m_corners);
    }

    private static Vertex[] Pack(Mesh mesh)
    {
        var vertices = new Vertex[mesh.Vertices.Length];
        for (var i = 0; i < vertices.Length; i++)
            vertices[i] = Vertex.Of(mesh, i, mesh.Normals[i]);
        return vertices;
    }

    /// Without normals of its own each triangle is flat, so it needs corners of its own.
    private static Vertex[] PackFlat(Mesh mesh, List<int> corners)
    {
        var vertices = new Vertex[corners.Count];
        for (var i = 0; i < vertices.Length; i += 3)
        {
            var (a, b, c) = (mesh.Vertices[corners[i]], mesh.Vertices[corners[i + 1]], mesh.Vertices[corners[i + 2]]);
            var normal = Vector3.Cross(b - a, c - a);
            // A triangle without area has no direction, and normalizing zero would give NaN.
            normal = normal == Vector3.Zero ? Vector3.UnitY : Vector3.Normalize(normal);
            for (var k = i; k < i + 3; k++)
            {
                vertices[k] = Vertex.Of(mesh, corners[k], normal);
                // Each corner now points to its own vertex. Order and number stay the same, so the
                // ranges of the sub-meshes still hold.
                corners[k] = k;
            }
        }
        return vertices;
    }

    private void Attribute(uint index, int size, VertexAttribPointerType type, bool isNormalized, int offset)
    {
        m_gl.EnableVertexAttribArray(index);
        m_gl.VertexAttribPointer(index, size, type, isNormalized, (uint)sizeof(Vertex), (void*)offset);
    }

    /// <summary>
    /// Its memory goes to the graphics card as it is, so the order of the fields matters.
    /// </summary>
    [StructLayout(LayoutKind.Sequential)]
    private struct Vertex
    {
        public Vector3 Place;
        public uint Normal;
        public Vector2 At;
        public uint Colour;
        public float Weight;

        public static Vertex Of(Mesh mesh, int i, Vector3 normal) => new()
        {
            Place = mesh.Vertices[i],
            Normal = (byte)(sbyte)(normal.X * 127) | (uint)(byte)(sbyte)(normal.Y * 127) << 8 | (uint)(byte)(sbyte)(normal.Z * 127) << 16,
            At = mesh.TexturePlaces.Length > 0 ? mesh.TexturePlaces[i] : default,
            Colour = mesh.Colours.Length > 0 ? Pack(mesh.Colours[i]) : uint.MaxValue,
            Weight = mesh.Weights.Length > 0 ? mesh.Weights[i] : 0,
        };

        private static uint Pack(Vector4 colour)
        {
            // Clamped so that no channel spills into the next; the half rounds to the nearest
            // step: 0.5 becomes 128, and 1 becomes 255.5, cut to 255.
            var bytes = Vector4.Clamp(colour, Vector4.Zero, Vector4.One) * 255 + new Vector4(0.5f);
            return (uint)bytes.X | (uint)bytes.Y << 8 | (uint)bytes.Z << 16 | (uint)bytes.W << 24;
        }
    }
}
