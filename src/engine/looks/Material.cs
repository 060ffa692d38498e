using System.Numerics;

namespace Pelvora.Engine;

/// How light falls on a surface. The order is the order of drawing: what hides much comes first, what is wide or costly last.
public enum Surface
{
    Solid,

    /// Mirrors the sky by the material's gloss.
    Pane,

    /// Cut out by the texture's cover, seen from both sides, lit softly.
    Foliage,

    /// Ground that goes over into the second texture by the weight in its vertices.
    MixedGround,

    /// Darker beside walls and under trees.
    Ground,

    /// Too far away for shadows.
    Distance,
    DistantFoliage,

    /// Mirrors what stands around it. The last value of a vertex's colour is the depth.
    Water,
}

/// What a surface looks like apart from its shape.
public sealed class Material
{
    private Vector4 m_colour = Vector4.One;
    private Vector4 m_glow;
    private Texture? m_texture;
    private Surface m_surface;

    public string Name { get; set; } = "";

    /// Raised with true when more than the tone changed, so that the shadows change too.
    public event Action<bool>? Changed;

    /// Red, green, blue and opacity, 0 to 1. Below an opacity of 1 what lies behind shows through.
    public Vector4 Colour
    {
        get => m_colour;
        set
        {
            if (m_colour == value)
                return;
            var isOtherKind = m_colour.W < 1 != value.W < 1;
            m_colour = value;
            Changed?.Invoke(isOtherKind);
        }
    }

    /// As that of a renderer, for this material alone.
    public Vector4 Glow
    {
        get => m_glow;
        set
        {
            if (m_glow == value)
                return;
            m_glow = value;
            Changed?.Invoke(false);
        }
    }

    public Surface Surface
    {
        get => m_surface;
        set
        {
            m_surface = value;
            Changed?.Invoke(true);
        }
    }

    public Texture? Texture
    {
        get => m_texture;
        set
        {
            m_texture = value;
            Changed?.Invoke(true);
        }
    }

    /// For mixed ground.
    public Texture? SecondTexture { get; init; }

    /// The length that one repetition of the texture covers, where it differs from the texture's own.
    public float? TextureMetres { get; init; }

    /// 0 is dull, 1 a mirror. For panes.
    public float Gloss { get; init; }

    /// Lower quality levels draw only the first part of the mesh, which must be spread over the whole.
    public bool ThinsOut { get; init; }

    public Material Clone()
    {
        var clone = (Material)MemberwiseClone();
        clone.Changed = null;
        return clone;
    }

    /// "#RRGGBB" as a colour; what is already on the screen is what it names.
    public static Vector4 Rgb(uint rgb, float opacity = 1) =>
        new((rgb >> 16 & 255) / 255f, (rgb >> 8 & 255) / 255f, (rgb & 255) / 255f, opacity);
}
