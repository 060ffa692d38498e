using System.Numerics;

namespace Pelvora.Engine;

/// What a surface looks like apart from its shape.
public sealed class Material
{
    private Vector4 m_colour = Vector4.One;

    public string Name { get; set; } = "";

    public event Action? Changed;

    /// Red, green, blue and opacity, 0 to 1.
    public Vector4 Colour
    {
        get => m_colour;
        set
        {
            if (m_colour == value)
                return;
            m_colour = value;
            Changed?.Invoke();
        }
    }
}
