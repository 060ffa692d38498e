using System.Numerics;

namespace Pelvora.Engine;

/// A flat picture in space: its middle on the object, right and up along the object's axes, read by whoever looks
/// along the object's forward axis.
public sealed class SignRenderer : Component
{
    private SignPicture? m_picture;
    private float m_height = 1;
    private float m_opacity = 1;

    public SignPicture? Picture
    {
        get => m_picture;
        set
        {
            m_picture = value;
            Object.World.NoteChange();
        }
    }

    /// In units of the object; the width follows from the picture.
    public float Height
    {
        get => m_height;
        set
        {
            m_height = value;
            Object.World.NoteChange();
        }
    }

    public float Opacity
    {
        get => m_opacity;
        set
        {
            m_opacity = value;
            Object.World.NoteChange();
        }
    }

    public Vector2 Size => m_picture == null ? Vector2.Zero : new Vector2(m_height * m_picture.Width / m_picture.Height, m_height);
}
