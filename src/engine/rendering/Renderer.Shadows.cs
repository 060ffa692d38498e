using System.Numerics;
using Silk.NET.OpenGL;

namespace Pelvora.Engine;

// Two pictures that are kept until something moves: the depth as the sun sees it, and what covers the ground from above.
internal sealed partial class Renderer
{
    private const int CoverSize = 256;

    /// While parts slide and the processor draws, their shadows follow in every third frame.
    private const int FramesBetweenShadows = 3;

    private GlTarget? m_sunShadows, m_cover, m_coverBlur;
    private Matrix4x4 m_sunCamera;
    private float m_shadowMetres = 1;
    private (World? World, int Changes, int Hidden) m_shadowsOf;
    private int m_framesSinceShadows;

    private bool NeedsShadows(Picture picture)
    {
        if (picture.List.Sky == null)
            return false;
        // Without a graphics card the shadow of what gives way goes when the camera stands still again.
        var wanted = (picture.World, picture.World.ShapeChanges, picture.IsFull ? HiddenObstacles(picture) : m_shadowsOf.Hidden);
        // The first frame of a movement gets its own: another house may just have appeared, or the garden moved under it.
        m_framesSinceShadows = picture.IsFull ? FramesBetweenShadows : m_framesSinceShadows + 1;
        if (m_sunShadows != null && (m_shadowsOf == wanted || m_framesSinceShadows < FramesBetweenShadows))
            return false;
        m_shadowsOf = (picture.World, picture.World.ShapeChanges, HiddenObstacles(picture));
        if (!picture.IsFull)
            m_framesSinceShadows = 0;
        return true;
    }

    private void MakeShadowTargets()
    {
        m_sunShadows = new GlTarget(m_gl, m_quality.ShadowSize, m_quality.ShadowSize, 0, hasColour: false, hasDepth: true);
        m_cover = new GlTarget(m_gl, CoverSize, CoverSize, 0, hasColour: true, hasDepth: true);
        m_coverBlur = new GlTarget(m_gl, CoverSize, CoverSize, 0, hasColour: true, hasDepth: false);
    }

    /// One number for all that gives way to the camera: it throws no shadow either.
    private static int HiddenObstacles(Picture picture)
    {
        var hidden = 0;
        foreach (var item in picture.List[Surface.Foliage])
        {
            if (GivesWay(picture, item))
                hidden = HashCode.Combine(hidden, item.Renderer.Obstacle);
        }
        return hidden;
    }

    private void DrawSunShadows(Picture picture)
    {
        var list = picture.List;
        m_shadowMetres = list.Sky!.ShadowMetres;
        var sun = list.WayToSun;
        m_sunCamera = Matrix4x4.CreateLookToLeftHanded(sun * m_shadowMetres, -sun, Vector3.UnitY) * Flat(m_shadowMetres, 1, 2 * m_shadowMetres);
        Bind(m_sunShadows!);
        m_gl.Clear(ClearBufferMask.DepthBufferBit);
        m_gl.Enable(EnableCap.PolygonOffsetFill);
        m_gl.PolygonOffset(1.5f, 2);
        DrawCasters(picture, m_sunCamera);
    }

    private void DrawCover(Picture picture)
    {
        Clear(m_cover!, Vector4.Zero);
        var above = Matrix4x4.CreateLookToLeftHanded(new Vector3(0, m_shadowMetres, 0), -Vector3.UnitY, Vector3.UnitZ);
        DrawCasters(picture, above * Flat(m_shadowMetres, 1, 2 * m_shadowMetres));

        var blur = Use("screen.vert", "blur.frag");
        Blur(blur, m_cover!, m_coverBlur!, Vector2.UnitX);
        Blur(blur, m_coverBlur!, m_cover!, Vector2.UnitY);
    }

    private void Blur(GlShader blur, GlTarget from, GlTarget to, Vector2 way)
    {
        Bind(to);
        m_gl.Disable(EnableCap.DepthTest);
        m_gl.Disable(EnableCap.CullFace);
        blur.SetTexture("u_picture", 0, TextureTarget.Texture2D, from.Colour);
        blur.Set("u_step", way / CoverSize);
        DrawWholeScreen();
    }

    /// A camera without perspective.
    private static Matrix4x4 Flat(float metres, float near, float far) =>
        new(2 / metres, 0, 0, 0, 0, 2 / metres, 0, 0, 0, 0, 2 / (far - near), 0, 0, 0, -(far + near) / (far - near), 1);

    private void DrawCasters(Picture picture, Matrix4x4 camera)
    {
        foreach (var surface in (ReadOnlySpan<Surface>)[Surface.Solid, Surface.Foliage])
        {
            var shader = Use("surface.vert", "depth.frag", surface == Surface.Foliage ? "FOLIAGE" : "SOLID");
            shader.Set("u_camera", camera);
            shader.SetTexture("u_colours", 0, TextureTarget.Texture2DArray, m_colours.Id);
            if (surface == Surface.Foliage)
                m_gl.Disable(EnableCap.CullFace);
            foreach (var item in picture.List[surface])
            {
                if (item.Renderer.CastsShadow && !item.IsSeeThrough && !GivesWay(picture, item))
                    DrawShape(shader, item);
            }
        }
    }

    private void ForgetShadows()
    {
        foreach (var target in (ReadOnlySpan<GlTarget?>)[m_sunShadows, m_cover, m_coverBlur])
            target?.Dispose();
        (m_sunShadows, m_cover, m_coverBlur) = (null, null, null);
    }
}
