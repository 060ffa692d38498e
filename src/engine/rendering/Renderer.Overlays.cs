using System.Numerics;
using Avalonia;
using Silk.NET.OpenGL;

namespace Pelvora.Engine;

// Lines, signs, the way into the window, and the rim of what is chosen.
internal sealed partial class Renderer
{
    private readonly Dictionary<SignPicture, uint> m_signs = new(ReferenceEqualityComparer.Instance);

    private void DrawLines(Picture picture)
    {
        Bind(PictureTarget(picture));
        m_gl.DepthMask(false);
        m_gl.Disable(EnableCap.CullFace);
        Blend(BlendingFactor.SrcAlpha);
        var shader = Use("line.vert", "line.frag");
        shader.Set("u_camera", picture.Camera);
        // A smaller moving picture is enlarged afterwards, and its lines with it.
        shader.Set("u_screen", new Vector2(picture.Area.Width, picture.Area.Height));
        foreach (var line in picture.World.Active<LineRenderer>().Where(line => IsSeen(picture, line)))
        {
            shader.Set("u_width", line.Pixels * picture.Scaling);
            shader.Set("u_colour", line.Colour);
            var place = line.Object.LocalToWorld * picture.List.ToMetres;
            for (var i = 0; i + 1 < line.Points.Count; i++)
                DrawLine(shader, Vector3.Transform(line.Points[i], place), Vector3.Transform(line.Points[i + 1], place));
        }
    }

    private void DrawLine(GlShader shader, Vector3 from, Vector3 to)
    {
        shader.Set("u_from", from);
        shader.Set("u_to", to);
        DrawCorners(6);
    }

    private void DrawSigns(Picture picture)
    {
        var signs = picture.World.Active<SignRenderer>().ToList();
        ForgetSigns(picture.World);
        if (signs.Count == 0)
            return;
        Bind(PictureTarget(picture));
        m_gl.DepthMask(false);
        m_gl.Disable(EnableCap.CullFace);
        Blend(BlendingFactor.One);
        var shader = Use("sign.vert", "sign.frag");
        shader.Set("u_camera", picture.Camera);
        foreach (var sign in signs.Where(sign => sign.Picture != null && IsSeen(picture, sign)))
        {
            shader.Set("u_place", sign.Object.LocalToWorld * picture.List.ToMetres);
            shader.Set("u_size", sign.Size);
            shader.Set("u_opacity", sign.Opacity);
            shader.SetTexture("u_picture", 0, TextureTarget.Texture2D, TextureOf(sign.Picture!));
            DrawCorners(6);
        }
    }

    private static bool IsSeen(Picture picture, Component component) => (picture.CullingMask >> component.Object.Layer & 1) != 0;

    private void ForgetSigns(World world)
    {
        if (m_signs.Count == 0)
            return;
        var used = world.Roots.SelectMany(root => root.GetAllInChildren<SignRenderer>()).Select(sign => sign.Picture).ToHashSet();
        foreach (var gone in m_signs.Keys.Where(picture => !used.Contains(picture)).ToList())
        {
            m_signs.Remove(gone, out var texture);
            m_gl.DeleteTexture(texture);
        }
    }

    private unsafe uint TextureOf(SignPicture picture)
    {
        if (m_signs.TryGetValue(picture, out var texture))
            return texture;
        texture = m_gl.GenTexture();
        m_gl.ActiveTexture(TextureUnit.Texture0);
        m_gl.BindTexture(TextureTarget.Texture2D, texture);
        m_gl.PixelStore(PixelStoreParameter.UnpackAlignment, 1);
        fixed (byte* pixels = picture.Pixels)
            m_gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)picture.Width, (uint)picture.Height, 0, PixelFormat.Rgba, PixelType.UnsignedByte, pixels);
        m_gl.GenerateMipmap(TextureTarget.Texture2D);
        m_gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)TextureMinFilter.LinearMipmapLinear);
        m_gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, (int)TextureWrapMode.ClampToEdge);
        m_gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, (int)TextureWrapMode.ClampToEdge);
        return m_signs[picture] = texture;
    }

    /// Resolving the samples and scaling do not go together in one copy, so a scaled picture with samples takes two.
    private void CopyToFramebuffer(Picture picture)
    {
        var source = PictureTarget(picture);
        if (source.Samples > 0 && (source.Width != picture.Area.Width || source.Height != picture.Area.Height))
        {
            var plain = GlTarget.Fit(ref m_plain, m_gl, source.Width, source.Height);
            Copy(source, plain.Id, new PixelRect(0, 0, plain.Width, plain.Height));
            source = plain;
        }
        Copy(source, picture.Framebuffer, picture.Area);
    }

    private void Copy(GlTarget from, uint to, PixelRect area, ClearBufferMask part = ClearBufferMask.ColorBufferBit)
    {
        m_gl.Disable(EnableCap.ScissorTest);
        m_gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, from.Id);
        m_gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, to);
        var filter = from.Width == area.Width && from.Height == area.Height ? BlitFramebufferFilter.Nearest : BlitFramebufferFilter.Linear;
        m_gl.BlitFramebuffer(0, 0, from.Width, from.Height, area.X, area.Y, area.Right, area.Bottom, part, filter);
    }

    /// The chosen objects as a flat shape, as far as they are seen. Solid ones, with their panes, come before the see-through parts are
    /// drawn and so show through them; objects that are see-through themselves come after, and are hidden by the like.
    private void DrawChosen(Picture picture, List<DrawItem> chosen, bool isSeeThrough)
    {
        var source = PictureTarget(picture);
        var mask = GlTarget.Fit(ref m_mask, m_gl, source.Width, source.Height);
        if (!isSeeThrough)
            Clear(mask, Vector4.Zero);
        Copy(source, mask.Id, new PixelRect(0, 0, mask.Width, mask.Height), ClearBufferMask.DepthBufferBit);
        Bind(mask);
        var shape = Use("surface.vert", "shape.frag");
        shape.Set("u_camera", picture.Camera);
        // Behind a pane nothing has a rim.
        m_gl.ColorMask(false, false, false, false);
        foreach (var item in picture.List.All.Where(item => item.IsSeeThrough && item.Renderer.Colour.W >= 1))
            DrawShape(shape, item);
        m_gl.ColorMask(true, true, true, true);
        // The copied depth is that of one sample somewhere in the pixel.
        m_gl.Enable(EnableCap.PolygonOffsetFill);
        m_gl.PolygonOffset(-2, -16);
        foreach (var item in chosen)
        {
            if (item.Renderer.Colour.W < 1 != isSeeThrough)
                continue;
            shape.Set("u_strength", MathF.Min(1, item.Glow.W / FullGlow));
            DrawShape(shape, item);
        }
    }

    /// Two pixels wide on a display without scaling, round the shapes of what is chosen.
    private void DrawRim(Picture picture, List<DrawItem> chosen)
    {
        Bind(picture.Framebuffer, picture.Area);
        var (min, max) = AreaOf(picture, chosen);
        Limit(picture.Area, min, max, rim: (int)MathF.Ceiling(6 * picture.Scaling));
        m_gl.Disable(EnableCap.DepthTest);
        m_gl.Disable(EnableCap.CullFace);
        Blend(BlendingFactor.SrcAlpha);
        var rim = Use("screen.vert", "rim.frag");
        rim.SetTexture("u_picture", 0, TextureTarget.Texture2D, m_mask!.Colour);
        rim.Set("u_step", new Vector2(1f / picture.Area.Width, 1f / picture.Area.Height) * picture.Scaling);
        DrawWholeScreen();
    }

    /// Where objects can be in the picture, which goes from −1 to 1. All of it when they reach behind the camera.
    private static (Vector2 Min, Vector2 Max) AreaOf(Picture picture, IEnumerable<DrawItem> items)
    {
        var (min, max) = (new Vector2(float.PositiveInfinity), new Vector2(float.NegativeInfinity));
        foreach (var corner in items.Aggregate(Bounds.Empty, (all, item) => all.With(item.Bounds)).Corners)
        {
            var clip = Vector4.Transform(corner, picture.Camera);
            if (clip.W <= 0)
                return (-Vector2.One, Vector2.One);
            var place = new Vector2(clip.X, clip.Y) / clip.W;
            (min, max) = (Vector2.Min(min, place), Vector2.Max(max, place));
        }
        return (Vector2.Clamp(min, -Vector2.One, Vector2.One), Vector2.Clamp(max, -Vector2.One, Vector2.One));
    }

    /// Draws in a part of an area alone: without a graphics card each pixel costs.
    private void Limit(PixelRect area, Vector2 min, Vector2 max, int rim)
    {
        var size = new Vector2(area.Width, area.Height);
        var (low, high) = ((min + Vector2.One) / 2 * size, (max + Vector2.One) / 2 * size);
        m_gl.Enable(EnableCap.ScissorTest);
        m_gl.Scissor(
            area.X + (int)low.X - rim, area.Y + (int)low.Y - rim,
            (uint)(high.X - low.X) + 2 * (uint)rim + 1, (uint)(high.Y - low.Y) + 2 * (uint)rim + 1);
    }

    /// From this share of glow on the rim is at its strongest.
    private const float FullGlow = 0.4f;
}
