using System.Numerics;

namespace Pelvora.Engine;

public enum LightKind
{
    /// Shines everywhere along the forward axis of its object, and throws the shadows.
    Sun,

    /// Shines from its object in all directions, on solid surfaces alone: light inside a house.
    Lamp,
}

public sealed class Light : Component
{
    private LightKind m_kind;
    private Vector3 m_colour = Vector3.One;
    private float m_intensity = 1;
    private float m_range = 5;

    public LightKind Kind
    {
        get => m_kind;
        set
        {
            m_kind = value;
            Object.World.NoteShapeChange();
        }
    }

    public Vector3 Colour
    {
        get => m_colour;
        set
        {
            m_colour = value;
            Object.World.NoteChange();
        }
    }

    public float Intensity
    {
        get => m_intensity;
        set
        {
            m_intensity = value;
            Object.World.NoteChange();
        }
    }

    /// How far a lamp reaches, in metres of the scene.
    public float Range
    {
        get => m_range;
        set
        {
            m_range = value;
            Object.World.NoteChange();
        }
    }
}
