using System.Numerics;

namespace Pelvora.Engine;

/// A line through points of its object's space, equally wide on the screen from near and far.
public sealed class LineRenderer : Component
{
    private Vector3[] m_points = [];
    private float m_pixels = 3;
    private Vector4 m_colour = Vector4.One;

    public IReadOnlyList<Vector3> Points
    {
        get => m_points;
        set
        {
            m_points = [.. value];
            Object.World.NoteChange();
        }
    }

    public float Pixels
    {
        get => m_pixels;
        set
        {
            m_pixels = value;
            Object.World.NoteChange();
        }
    }

    public Vector4 Colour
    {
        get => m_colour;
        set
        {
            m_colour = value;
            Object.World.NoteChange();
        }
    }
}
