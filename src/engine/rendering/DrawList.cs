using System.Numerics;

namespace Pelvora.Engine;

/// One sub-mesh of an object, placed in metres of the scene. Colours are read when it is drawn: they change more often.
internal sealed record DrawItem(
    MeshRenderer Renderer, Mesh Mesh, int SubMesh, Material Material, Matrix4x4 Place, Matrix4x4 Turn, Bounds Bounds)
{
    public Vector4 Colour => Renderer.Colour * Material.Colour;
    public Vector4 Glow => Renderer.Glow.W > 0 ? Renderer.Glow : Material.Glow;
    public bool IsSeeThrough => Renderer.Colour.W * Material.Colour.W < 0.999f;
    public bool IsMirrored { get; } = Place.GetDeterminant() < 0;
}

/// Everything that a world shows, sorted by surface. Made anew when something moved, appeared or vanished.
internal sealed class DrawList
{
    /// For materials without a texture.
    public static readonly Texture Plain = new("Plain", 1, () => [.. Enumerable.Repeat(new Texel(Vector3.One), Texture.Size * Texture.Size)]);

    private static readonly Vector3 s_defaultSun = Vector3.Normalize(new Vector3(-0.66f, 0.66f, 0.30f));

    private readonly List<DrawItem>[] m_items = [.. Enum.GetValues<Surface>().Select(_ => new List<DrawItem>())];

    public DrawList(World world)
    {
        Sky = world.Active<Sky>().FirstOrDefault();
        ToWorld = Sky?.Object.LocalToWorld ?? Matrix4x4.Identity;
        ToMetres = Sky?.Object.WorldToLocal ?? Matrix4x4.Identity;
        foreach (var light in world.Active<Light>())
        {
            if (light.Kind == LightKind.Sun)
                Sun ??= light;
            else
                Lamp ??= light;
        }
        foreach (var renderer in world.Active<MeshRenderer>())
            Add(renderer);

        // Materials after each other change fewest settings.
        foreach (var items in m_items)
            items.Sort((a, b) => (a.Material.Texture?.Name, a.Mesh.Name).CompareTo((b.Material.Texture?.Name, b.Mesh.Name)));
    }

    public Sky? Sky { get; }

    public Light? Sun { get; }
    public Light? Lamp { get; }

    public Vector3 WayToSun => Sun == null ? s_defaultSun : -Vector3.Normalize(Vector3.TransformNormal(Sun.Object.Forward, ToMetres));

    public Matrix4x4 ToWorld { get; }
    public Matrix4x4 ToMetres { get; }

    public IReadOnlyList<DrawItem> this[Surface surface] => m_items[(int)surface];

    public IEnumerable<Texture> Textures => All
        .SelectMany(item => (Texture?[])[item.Material.Texture, item.Material.SecondTexture])
        .Append(Sky?.Clouds).Append(Plain).OfType<Texture>().Distinct();

    public IEnumerable<DrawItem> All => m_items.SelectMany(items => items);

    private void Add(MeshRenderer renderer)
    {
        if (renderer.Mesh is not { } mesh || renderer.Materials.Count == 0)
            return;
        var place = renderer.Object.LocalToWorld * ToMetres;
        // Normals of a slope turn the other way when it is stretched.
        if (!Matrix4x4.Invert(place with { M41 = 0, M42 = 0, M43 = 0 }, out var back))
            return;
        var bounds = mesh.Bounds.Transform(place);
        for (var i = 0; i < mesh.SubMeshCount; i++)
        {
            var material = renderer.Materials[Math.Min(i, renderer.Materials.Count - 1)];
            m_items[(int)material.Surface].Add(new DrawItem(
                renderer, mesh, i, material, place, Matrix4x4.Transpose(back), bounds));
        }
    }
}
