using System.Numerics;

namespace Pelvora.Engine;

/// Corners and the triangles between them. A face's outside is where cross(b − a, c − a) points.
/// Each sub-mesh is drawn with the material of the same number.
public sealed class Mesh
{
    private readonly List<int[]> m_subMeshes = [];
    private Vector3[] m_vertices = [];
    private Vector3[] m_normals = [];
    private Vector2[] m_texturePlaces = [];
    private Vector4[] m_colours = [];
    private float[] m_weights = [];
    private Bounds? m_bounds;

    public string Name { get; set; } = "";

    /// Counts every change, so that a renderer knows when its copy is old.
    public int Changes { get; private set; }

    public event Action? Changed;

    /// The arrays are the mesh's own: whoever changes them in place sets them again.
    public Vector3[] Vertices
    {
        get => m_vertices;
        set => Set(ref m_vertices, value);
    }

    /// As many as there are vertices, or none: then each face is drawn flat.
    public Vector3[] Normals
    {
        get => m_normals;
        set => Set(ref m_normals, value);
    }

    /// Where each vertex lies on its face, in metres; the material says how many of them a texture covers.
    /// None: they follow from the vertices, so that neighbouring faces join without a seam.
    public Vector2[] TexturePlaces
    {
        get => m_texturePlaces;
        set => Set(ref m_texturePlaces, value);
    }

    /// Red, green, blue, and how much of the sky's light reaches the place. None: all 1.
    public Vector4[] Colours
    {
        get => m_colours;
        set => Set(ref m_colours, value);
    }

    /// How much of the material's second texture shows at each vertex. None: nothing of it.
    public float[] Weights
    {
        get => m_weights;
        set => Set(ref m_weights, value);
    }

    public int SubMeshCount => m_subMeshes.Count;

    public Bounds Bounds => m_bounds ??= Bounds.Of(m_vertices);

    /// The triangles of all sub-meshes; set, they become the only one.
    public int[] Triangles
    {
        get => m_subMeshes.Count == 1 ? m_subMeshes[0] : [.. m_subMeshes.SelectMany(triangles => triangles)];
        set
        {
            m_subMeshes.Clear();
            SetTriangles(0, value);
        }
    }

    public int[] GetTriangles(int subMesh) => m_subMeshes[subMesh];

    public void SetTriangles(int subMesh, int[] triangles)
    {
        if (triangles.Length % 3 != 0)
            throw new ArgumentException("Three corners make a triangle.", nameof(triangles));
        while (m_subMeshes.Count <= subMesh)
            m_subMeshes.Add([]);
        m_subMeshes[subMesh] = triangles;
        NoteChange();
    }

    public void Clear()
    {
        m_subMeshes.Clear();
        (m_vertices, m_normals, m_texturePlaces, m_colours, m_weights) = ([], [], [], [], []);
        NoteChange();
    }

    /// Each vertex gets the mean direction of its faces, large ones counting more.
    public void RecalculateNormals()
    {
        var normals = new Vector3[m_vertices.Length];
        foreach (var t in m_subMeshes)
        {
            for (var i = 0; i < t.Length; i += 3)
            {
                var normal = Vector3.Cross(m_vertices[t[i + 1]] - m_vertices[t[i]], m_vertices[t[i + 2]] - m_vertices[t[i]]);
                normals[t[i]] += normal;
                normals[t[i + 1]] += normal;
                normals[t[i + 2]] += normal;
            }
        }
        for (var i = 0; i < normals.Length; i++)
            normals[i] = normals[i] == Vector3.Zero ? Vector3.UnitY : Vector3.Normalize(normals[i]);
        Normals = normals;
    }

    private void Set<T>(ref T[] field, T[] value)
    {
        field = value;
        NoteChange();
    }

    private void NoteChange()
    {
        m_bounds = null;
        Changes++;
        Changed?.Invoke();
    }
}
