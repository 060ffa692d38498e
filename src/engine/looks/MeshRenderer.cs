using System.Numerics;

namespace Pelvora.Engine;

/// Makes an object visible: its mesh in the given materials.
public sealed class MeshRenderer : Component
{
    private readonly HashSet<Material> m_ownMaterials = [];
    private Mesh? m_mesh;
    private Material[] m_materials = [];
    private Vector4 m_colour = Vector4.One;
    private Vector4 m_glow;

    public Mesh? Mesh
    {
        get => m_mesh;
        set
        {
            if (m_mesh == value)
                return;
            Unsubscribe();
            m_mesh = value;
            Subscribe();
            OnMeshChanged();
        }
    }

    /// One for each sub-mesh; further sub-meshes take the last.
    public IReadOnlyList<Material> Materials
    {
        get => m_materials;
        set
        {
            Unsubscribe();
            m_materials = [.. value];
            Subscribe();
            OnMeshChanged();
        }
    }

    public Material? Material
    {
        get => m_materials.FirstOrDefault();
        set => Materials = value == null ? [] : [value];
    }

    /// Multiplies the materials' colours for this object alone; below an opacity of 1 the object is see-through.
    public Vector4 Colour
    {
        get => m_colour;
        set
        {
            if (m_colour == value)
                return;
            var isOtherKind = m_colour.W < 1 != value.W < 1;
            m_colour = value;
            OnMaterialChanged(isOtherKind);
        }
    }

    /// Laid over the finished colour by the share in its last value. While that is above 0 the object has a rim.
    public Vector4 Glow
    {
        get => m_glow;
        set
        {
            if (m_glow == value)
                return;
            m_glow = value;
            Object.World.NoteChange();
        }
    }

    public bool CastsShadow { get; set; } = true;

    /// Set for what should vanish while it blocks the view.
    public Obstacle? Obstacle { get; set; }

    /// In the world.
    public Bounds Bounds => (m_mesh?.Bounds ?? Bounds.Empty).Transform(Object.LocalToWorld);

    /// The material of a sub-mesh for this object alone: copied when it is first asked for, so that changing it
    /// leaves alone what else is made of it.
    public Material OwnMaterial(int subMesh = 0)
    {
        if (!m_ownMaterials.Contains(m_materials[subMesh]))
        {
            var own = m_materials[subMesh].Clone();
            m_ownMaterials.Add(own);
            Materials = [.. m_materials[..subMesh], own, .. m_materials[(subMesh + 1)..]];
        }
        return m_materials[subMesh];
    }

    private protected override void OnRemoved() => Unsubscribe();

    private void Subscribe()
    {
        if (IsDestroyed)
            return;
        if (m_mesh != null)
            m_mesh.Changed += OnMeshChanged;
        foreach (var material in m_materials)
            material.Changed += OnMaterialChanged;
    }

    private void Unsubscribe()
    {
        if (m_mesh != null)
            m_mesh.Changed -= OnMeshChanged;
        foreach (var material in m_materials)
            material.Changed -= OnMaterialChanged;
    }

    private void OnMeshChanged() => Object.World.NoteShapeChange();

    private void OnMaterialChanged(bool isOtherKind)
    {
        if (isOtherKind)
            Object.World.NoteShapeChange();
        else
            Object.World.NoteChange();
    }
}
