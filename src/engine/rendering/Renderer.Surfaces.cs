using System.Numerics;
using Avalonia;
using Silk.NET.OpenGL;

namespace Pelvora.Engine;

// Everything that has a surface, from what hides most to what is seen through.
internal sealed partial class Renderer
{
    private static readonly Vector3 s_sunlight = new(2.65f, 2.36f, 1.90f);

    /// Light that a lamp of intensity 1 throws on what is next to it, where full sun is above 2.
    private const float LampUnit = 0.06f;

    private void DrawSurface(Picture picture, Surface surface)
    {
        Bind(PictureTarget(picture));
        DrawSolids(picture, surface, isMirrored: false);
    }

    private void DrawSolids(Picture picture, Surface surface, bool isMirrored)
    {
        var isFoliage = surface is Surface.Foliage or Surface.DistantFoliage;
        if (isFoliage)
        {
            m_gl.Disable(EnableCap.CullFace);
            m_gl.ColorMask(true, true, true, false);
            if (picture.Samples > 0 && !isMirrored)
                m_gl.Enable(EnableCap.SampleAlphaToCoverage);
            else if (surface == Surface.Foliage && !isMirrored)
                Blend(BlendingFactor.SrcAlpha);
        }
        var shader = UseSurface(picture, surface, isMirrored);
        IEnumerable<DrawItem> items = picture.List[surface].Where(item => !item.IsSeeThrough);
        // What stands in front spares the processor what it hides.
        if (surface == Surface.Solid)
            items = items.OrderBy(item => Vector3.DistanceSquared(picture.Eye, Vector3.Clamp(picture.Eye, item.Bounds.Min, item.Bounds.Max)));
        foreach (var item in items)
            DrawItem(picture, shader, item);
    }

    /// The program of a surface, with everything set that its objects share.
    private GlShader UseSurface(Picture picture, Surface surface, bool isMirrored = false)
    {
        var isSimple = isMirrored || !picture.IsFull;
        var (defines, samples) = surface switch
        {
            Surface.Pane => ("PANE", 1),
            Surface.Foliage => ("FOLIAGE", 1),
            Surface.MixedGround => ("MIXED,COVERED", m_quality.ShadowSamples),
            Surface.Ground => ("COVERED", m_quality.ShadowSamples),
            Surface.Distance => ("FAR", 0),
            Surface.DistantFoliage => ("FOLIAGE", 0),
            Surface.Water => (m_quality.MirrorsObjects ? "WATER,MIRROR" : "WATER", 1),
            _ => ("SOLID", m_quality.ShadowSamples),
        };
        if (isSimple)
            samples = Math.Min(samples, 1);
        if (picture.List.Sky == null)
            samples = 0;
        if (m_quality.HasRelief && !isSimple && surface is Surface.Solid or Surface.MixedGround or Surface.Ground)
            defines += ",RELIEF";
        // Leaves lie over each other many times. In the water they do as well when they are lit at their corners alone.
        if (isMirrored && surface == Surface.Foliage)
            defines += ",QUICK";

        var shader = Use("surface.vert", "surface.frag", [.. defines.Split(','), $"TAPS {samples}", isSimple && !isMirrored ? "CLEAR 0.3" : "CLEAR 0.5"]);
        SetAir(shader, picture);
        shader.Set("u_camera", picture.Camera);
        shader.Set("u_screen", picture.Screen);
        if (picture.List.Lamp is { } lamp)
        {
            shader.Set("u_lamp", new Vector4(Vector3.Transform(lamp.Object.Position, picture.List.ToMetres), lamp.Range));
            shader.Set("u_lamplight", lamp.Colour * lamp.Intensity * LampUnit);
        }
        // In place of the anisotropic filter, which software cannot afford: crisper copies, but only at rest, or they flicker.
        shader.Set("u_sharper", IsSoftware && picture.IsFull ? -0.7f : 0);
        shader.Set("u_soft", 1.1f / m_quality.ShadowSize);
        shader.SetTexture("u_colours", 0, TextureTarget.Texture2DArray, m_colours.Id);
        shader.SetTexture("u_reliefs", 1, TextureTarget.Texture2DArray, m_reliefs.Id);
        if (m_sunShadows != null && m_cover != null)
        {
            shader.Set("u_sunCamera", m_sunCamera);
            shader.Set("u_coverScale", 1 / m_shadowMetres);
            shader.SetTexture("u_shadow", 2, TextureTarget.Texture2D, m_sunShadows.Depth);
            shader.SetTexture("u_cover", 3, TextureTarget.Texture2D, m_cover.Colour);
        }
        if (surface == Surface.Water && m_mirror != null)
            shader.SetTexture("u_mirror", 4, TextureTarget.Texture2D, m_mirror.Colour);
        return shader;
    }

    private void SetAir(GlShader shader, Picture picture)
    {
        shader.Set("u_eye", picture.Eye);
        shader.Set("u_sun", picture.List.WayToSun);
        shader.Set("u_sunlight", s_sunlight * (picture.List.Sun is { } sun ? sun.Colour * sun.Intensity : Vector3.One));
        shader.Set("u_skylight", picture.List.Sky?.Skylight ?? Sky.DefaultSkylight);
        shader.Set("u_groundlight", picture.List.Sky?.Groundlight ?? Sky.DefaultGroundlight);
        shader.Set("u_haze", picture.List.Sky?.Haze ?? Sky.DefaultHaze);
    }

    private void DrawItem(Picture picture, GlShader shader, DrawItem item)
    {
        if (!IsSeen(picture, item.Renderer))
            return;
        var shown = ShareShown(picture, item);
        // Of a tree that gives way the wood goes first: between thin leaves it would stand as dark lumps.
        if (shown == 0 || shown < 1 && item.Material.Surface == Surface.Solid || !picture.View.MaySee(item.Bounds))
            return;
        shader.Set("u_shown", shown);
        shader.Set("u_colour", item.Colour);
        shader.Set("u_glow", item.Glow);
        shader.Set("u_gloss", item.Material.Gloss);
        DrawShape(shader, item);
    }

    private static float ShareShown(Picture picture, DrawItem item)
    {
        if (item.Renderer.Obstacle is not { } obstacle || picture.List.Sky is not { } sky)
            return 1;
        return picture.Fades?.Share(obstacle, picture.Viewer, sky.Focus) ?? (GivesWay(picture, item) ? 0 : 1);
    }

    private static bool GivesWay(Picture picture, DrawItem item) =>
        item.Renderer.Obstacle is { } obstacle && picture.List.Sky is { } sky && ObstacleFades.Blocks(obstacle, picture.Viewer, sky.Focus);

    /// One call a sub-mesh: 1,500 of them cost two milliseconds, and merging them gained nothing.
    private void DrawShape(GlShader shader, DrawItem item)
    {
        var buffer = BufferOf(item.Mesh);
        shader.Set("u_place", item.Place);
        shader.SetTurn("u_turn", item.Turn);
        var material = item.Material;
        var metres = material.TextureMetres ?? material.Texture?.Metres ?? 1;
        shader.Set("u_texture", new Vector3(LayerOf(material.Texture), 1 / metres, buffer.HasTexturePlaces ? 0 : 1));
        if (material.SecondTexture is { } second)
            shader.Set("u_second", new Vector2(LayerOf(second), metres / second.Metres));
        if (item.IsMirrored)
            TurnFaces();
        buffer.Draw(item.SubMesh, material.ThinsOut ? m_quality.FoliageShare : 1);
        if (item.IsMirrored)
            TurnFaces();
        DrawCalls++;
    }

    private void DrawSky(Picture picture)
    {
        Bind(PictureTarget(picture));
        m_gl.DepthMask(false);
        m_gl.Disable(EnableCap.CullFace);
        var shader = Use("sky.vert", "sky.frag");
        SetAir(shader, picture);
        Matrix4x4.Invert(picture.Camera, out var back);
        shader.Set("u_back", back);
        shader.Set("u_clouds", picture.List.Sky?.Clouds is { } clouds ? LayerOf(clouds) : -1);
        shader.SetTexture("u_colours", 0, TextureTarget.Texture2DArray, m_colours.Id);
        DrawWholeScreen();
    }

    private void DrawWater(Picture picture)
    {
        if (picture.List[Surface.Water].Count == 0)
            return;
        Bind(PictureTarget(picture));
        m_gl.DepthMask(false);
        Blend(BlendingFactor.SrcAlpha);
        var shader = UseSurface(picture, Surface.Water);
        foreach (var item in picture.List[Surface.Water])
            DrawItem(picture, shader, item);
    }

    /// From far to near, each object first as depth alone and then in colour: so only its nearest face shows, and no inner edges.
    private void DrawSeeThrough(Picture picture)
    {
        // See-through ground covers what lies below it, wherever its own middle is.
        var ground = picture.List[Surface.Ground].FirstOrDefault(item => item.IsSeeThrough)?.Bounds.Center.Y;
        var objects = picture.List.All
            .Where(item => item.IsSeeThrough && item.Colour.W > 0 && item.Material.Surface != Surface.Water)
            .GroupBy(item => item.Renderer)
            .OrderBy(parts => ground is { } level ? parts.First().Bounds.Center.Y.CompareTo(level) : 0)
            .ThenByDescending(parts => Vector3.DistanceSquared(parts.First().Bounds.Center, picture.Eye)).ToList();
        if (objects.Count == 0)
            return;
        Bind(PictureTarget(picture));
        Blend(BlendingFactor.SrcAlpha);
        var shader = UseSurface(picture, Surface.Solid);
        foreach (var parts in objects)
        {
            foreach (var isColour in (ReadOnlySpan<bool>)[false, true])
            {
                m_gl.ColorMask(isColour, isColour, isColour, isColour);
                foreach (var part in parts)
                    DrawItem(picture, shader, part);
            }
        }
    }

    /// What stands around the water, upside down and at half the size, as far as the water shows it.
    private void DrawMirror(Picture picture)
    {
        // Ripples show what lies a little beside.
        var ripples = new Vector2(0.03f);
        var water = picture.List[Surface.Water];
        var (min, max) = AreaOf(picture, water);
        (min, max) = (min - ripples, max + ripples);
        var level = water[0].Bounds.Center.Y;
        var flip = Matrix4x4.CreateScale(1, -1, 1) * Matrix4x4.CreateTranslation(0, 2 * level, 0);
        var target = GlTarget.Fit(ref m_mirror, m_gl, Math.Max(1, picture.Area.Width / 2), Math.Max(1, picture.Area.Height / 2));
        var camera = flip * picture.Camera;
        var mirrored = picture with { Camera = camera, Eye = Vector3.Transform(picture.Eye, flip), View = new Frustum(camera, min, max) };
        Clear(target, Vector4.Zero);
        // The ground lies below the water and does not show in it.
        for (var surface = Surface.Solid; surface <= Surface.Foliage; surface++)
        {
            Bind(target);
            Limit(new PixelRect(0, 0, target.Width, target.Height), min, max, rim: 2);
            TurnFaces();
            DrawSolids(mirrored, surface, isMirrored: true);
        }
    }
}
