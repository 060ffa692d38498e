/*
 * Passes changes of a mesh, its materials and the object's own colour on to the world. The setters
 * for mesh and materials detach OnShapeChanged from the old ones, store the new, attach it again
 * and report the change. Destroy ends the listening through OnRemoved.
 */
using System.Numerics;

namespace Pelvora.Engine;

/// Makes an object visible: its mesh in the given materials.
public sealed class MeshRenderer : Component
{
    private Mesh? m_mesh;
    private Material[] m_materials = [];
    private Vector4 m_colour = Vector4.One;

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
            OnShapeChanged();
        }
    }

    /// One for each sub-mesh; further sub-meshes take the last.
    public IReadOnlyList<Material> Materials
    {
        get => m_materials;
        set
        {
            Unsubscribe();
            // A copy, so that Unsubscribe later meets the same materials as Subscribe did, even if
            // the caller's list has changed since.
            m_materials = [.. value];
            Subscribe();
            OnShapeChanged();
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
            // Only crossing an opacity of 1 counts as a shape change: going from 1 to 0.5 does,
            // from 0.5 to 0.3 is a plain change.
            var castsOtherwise = m_colour.W < 1 != value.W < 1;
            m_colour = value;
            if (castsOtherwise)
                OnShapeChanged();
            else
                Object.World.NoteChange();
        }
    }

    /// In the world.
    public Bounds Bounds => (m_mesh?.Bounds ?? Bounds.Empty).Transform(Object.LocalToWorld);

    private protected override void OnRemoved() => Unsubscribe();

    private void Subscribe()
    {
        // Destroy calls OnRemoved only once, so a handler attached after it could outlast the
        // component and let a shared mesh or material keep it in memory.
        if (IsDestroyed)
            return;
        if (m_mesh != null)
            m_mesh.Changed += OnShapeChanged;
        foreach (var material in m_materials)
            material.Changed += OnShapeChanged;
    }

    private void Unsubscribe()
    {
        if (m_mesh != null)
            m_mesh.Changed -= OnShapeChanged;
        foreach (var material in m_materials)
            material.Changed -= OnShapeChanged;
    }

    private void OnShapeChanged() => Object.World.NoteShapeChange();
}
