using System.Diagnostics;
using System.Numerics;
using System.Text.RegularExpressions;
using Avalonia;
using Silk.NET.OpenGL;

namespace Pelvora.Engine;

/// Draws a world into any framebuffer. Shadows are drawn once and kept until something moves, so a turning camera costs
/// one pass. All calls need the context that it was made in.
internal sealed partial class Renderer : IDisposable
{
    private readonly GL m_gl;
    private readonly bool m_isEs;
    private readonly int m_mostSamples;
    private readonly uint m_noArray;
    private readonly Dictionary<string, GlShader> m_shaders = [];
    private readonly Dictionary<Mesh, MeshBuffer> m_meshes = [];
    private readonly TextureArray m_colours, m_reliefs;
    private readonly MovingSize m_movingSize = new();
    private Quality m_quality;
    private GlTarget? m_picture, m_movingPicture, m_plain, m_mirror, m_mask;
    private World? m_world;
    private DrawList? m_list;
    private int m_listChanges;
    private bool m_isOutsideClockwise;

    public Renderer(GL gl, bool isEs, Quality quality)
    {
        (m_gl, m_isEs, m_quality) = (gl, isEs, quality);
        var version = gl.GetStringS(StringName.Version);
        if (!IsNewEnough(version))
            throw new NotSupportedException($"OpenGL 3.3 or OpenGL ES 3.0 is needed, not {version}.");
        m_mostSamples = gl.GetInteger(GLEnum.MaxSamples);
        m_noArray = gl.GenVertexArray();
        m_colours = new TextureArray(gl, isEs, InternalFormat.Rgba8, PixelFormat.Rgba, pixels => pixels.Colours);
        m_reliefs = new TextureArray(gl, isEs, InternalFormat.RG8, PixelFormat.RG, pixels => pixels.Reliefs);
        Device = gl.GetStringS(StringName.Renderer);
        IsSoftware = Device.Contains("llvmpipe") || Device.Contains("softpipe") || Device.Contains("SwiftShader") || Device.Contains("Basic Render");
        ApplyFilter();
    }

    public string Device { get; }

    /// There is no graphics card: the processor draws.
    public bool IsSoftware { get; }

    /// Calls of the last picture.
    public int DrawCalls { get; private set; }

    public Quality Quality
    {
        get => m_quality;
        set
        {
            if (m_quality == value)
                return;
            m_quality = value;
            ForgetShadows();
            ApplyFilter();
        }
    }

    /// The shaders need OpenGL 3.3 or OpenGL ES 3.0.
    /// <param name="version">As the driver says it: "4.6 (Core Profile) Mesa 22.3", "OpenGL ES 3.0.0 (ANGLE …)".</param>
    public static bool IsNewEnough(string version) =>
        Version.TryParse(Regex.Match(version, @"\d+\.\d+").Value, out var number)
        && number >= (version.StartsWith("OpenGL ES", StringComparison.Ordinal) ? new Version(3, 0) : new Version(3, 3));

    /// <param name="area">Pixels of the framebuffer, from its lower left corner.</param>
    /// <param name="fades">Of the view that draws; without them obstacles are there or not.</param>
    /// <param name="scaling">Of the display: how many pixels a line takes for each one of its width.</param>
    public void Draw(World world, Shot shot, uint framebuffer, PixelRect area, bool isMoving = false, ObstacleFades? fades = null, float scaling = 1)
    {
        var start = Stopwatch.GetTimestamp();
        var picture = MakePicture(world, shot, framebuffer, area, isMoving, fades) with { Scaling = scaling };
        foreach (var pass in Passes(picture))
            pass();
        if (picture.IsFull)
        {
            m_movingSize.Rest(m_quality.MovingMs);
            return;
        }
        m_movingSize.Note(Stopwatch.GetElapsedTime(start).TotalMilliseconds, m_quality.MovingMs);
    }

    public void Dispose()
    {
        ForgetShadows();
        foreach (var target in (ReadOnlySpan<GlTarget?>)[m_picture, m_movingPicture, m_plain, m_mirror, m_mask])
            target?.Dispose();
        foreach (var shader in m_shaders.Values)
            shader.Delete();
        foreach (var mesh in m_meshes.Values)
            mesh.Dispose();
        foreach (var picture in m_signs.Values)
            m_gl.DeleteTexture(picture);
        m_colours.Dispose();
        m_reliefs.Dispose();
        m_gl.DeleteVertexArray(m_noArray);
    }

    private Picture MakePicture(World world, Shot shot, uint framebuffer, PixelRect area, bool isMoving, ObstacleFades? fades)
    {
        var list = ListOf(world);
        // A graphics card draws every frame in full. Without one a moving picture is smaller and simpler.
        var isFull = !isMoving || !IsSoftware;
        var pixels = (float)area.Width * area.Height;
        var share = isFull ? 1 : MathF.Sqrt(m_movingSize.PixelsOf(pixels, m_quality.MovingPixels) / pixels);
        return new Picture(
            world, list, list.ToWorld * shot.WorldToClip, Vector3.Transform(shot.Eye, list.ToMetres), shot.CullingMask,
            Math.Max(1, (int)(area.Width * share)), Math.Max(1, (int)(area.Height * share)),
            isFull ? Math.Min(m_quality.Samples, m_mostSamples) : 0, isFull, framebuffer, area, fades);
    }

    /// The steps of one picture, each complete in itself: the first time they are taken one by one, see Prepare.
    private IEnumerable<Action> Passes(Picture picture)
    {
        DrawCalls = 0;
        if (NeedsShadows(picture))
        {
            if (m_sunShadows == null)
                yield return MakeShadowTargets;
            yield return () => DrawSunShadows(picture);
            yield return () => DrawCover(picture);
        }
        var isMirrored = m_quality.MirrorsObjects && picture.List[Surface.Water].Any(water => picture.View.MaySee(water.Bounds));
        if (isMirrored)
            yield return () => DrawMirror(picture);

        yield return () => Clear(PictureTarget(picture), new Vector4(0, 0, 0, 1));
        // Without samples leaves blend into what lies behind them, so they come last.
        var isBlended = picture.Samples == 0;
        for (var surface = Surface.Solid; surface < Surface.Water; surface++)
        {
            var kind = surface;
            if (picture.List[kind].Count > 0 && !(isBlended && kind == Surface.Foliage))
                yield return () => DrawSurface(picture, kind);
        }
        if (picture.List.Sky != null)
            yield return () => DrawSky(picture);
        if (isBlended)
            yield return () => DrawSurface(picture, Surface.Foliage);
        var chosen = picture.List.All.Where(item => item.Glow.W > 0 && IsSeen(picture, item.Renderer)).ToList();
        if (chosen.Count > 0)
            yield return () => DrawChosen(picture, chosen, isSeeThrough: false);
        yield return () => DrawWater(picture);
        yield return () => DrawSeeThrough(picture);
        if (chosen.Exists(item => item.Renderer.Colour.W < 1))
            yield return () => DrawChosen(picture, chosen, isSeeThrough: true);
        yield return () => DrawLines(picture);
        yield return () => DrawSigns(picture);
        yield return () => CopyToFramebuffer(picture);
        if (chosen.Count > 0)
            yield return () => DrawRim(picture, chosen);
    }

    private DrawList ListOf(World world)
    {
        if (m_list != null && m_world == world && m_listChanges == world.ShapeChanges)
            return m_list;
        (m_world, m_listChanges) = (world, world.ShapeChanges);
        m_list = new DrawList(world);
        // Before the first pass: sending one between two objects would take the place of those that are in use.
        var textures = m_list.Textures.ToList();
        m_colours.Reserve(textures.Count);
        m_reliefs.Reserve(textures.Count);
        textures.ForEach(texture => LayerOf(texture));
        foreach (var gone in m_meshes.Keys.Except(MeshesOf(world)).ToList())
        {
            m_meshes.Remove(gone, out var buffer);
            buffer?.Dispose();
        }
        return m_list;
    }

    /// Those of hidden objects too: they may come back.
    private static HashSet<Mesh> MeshesOf(World world) =>
        [.. world.Roots.SelectMany(root => root.GetAllInChildren<MeshRenderer>()).Select(renderer => renderer.Mesh).OfType<Mesh>()];

    private MeshBuffer BufferOf(Mesh mesh)
    {
        if (m_meshes.TryGetValue(mesh, out var buffer) && buffer.Changes == mesh.Changes)
            return buffer;
        buffer?.Dispose();
        return m_meshes[mesh] = new MeshBuffer(m_gl, mesh);
    }

    /// Both sides have the same layers.
    private int LayerOf(Texture? texture)
    {
        m_reliefs.LayerOf(texture ?? DrawList.Plain);
        return m_colours.LayerOf(texture ?? DrawList.Plain);
    }

    private void ApplyFilter()
    {
        foreach (var side in (ReadOnlySpan<TextureArray>)[m_colours, m_reliefs])
            side.SetFilter(m_quality.HasSmoothCopies, IsSoftware ? 1 : m_quality.Anisotropy);
    }

    /// Full and moving pictures take turns; making their targets anew each time would cost more than drawing.
    private GlTarget PictureTarget(Picture picture) => picture.IsFull
        ? GlTarget.Fit(ref m_picture, m_gl, picture.Width, picture.Height, picture.Samples)
        : GlTarget.Fit(ref m_movingPicture, m_gl, picture.Width, picture.Height, picture.Samples);

    private void Clear(GlTarget target, Vector4 colour)
    {
        Bind(target);
        m_gl.ClearColor(colour.X, colour.Y, colour.Z, colour.W);
        m_gl.Clear(ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit);
    }

    /// Every pass begins with this, so that none depends on what the last one left behind.
    private void Bind(GlTarget target) => Bind(target.Id, new PixelRect(0, 0, target.Width, target.Height));

    private void Bind(uint framebuffer, PixelRect area)
    {
        m_gl.BindFramebuffer(FramebufferTarget.Framebuffer, framebuffer);
        m_gl.Viewport(area.X, area.Y, (uint)area.Width, (uint)area.Height);
        m_isOutsideClockwise = false;
        TurnFaces();
        m_gl.CullFace(TriangleFace.Back);
        m_gl.DepthFunc(DepthFunction.Lequal);
        m_gl.DepthMask(true);
        m_gl.ColorMask(true, true, true, true);
        m_gl.Enable(EnableCap.DepthTest);
        m_gl.Enable(EnableCap.CullFace);
        m_gl.Disable(EnableCap.Blend);
        m_gl.Disable(EnableCap.ScissorTest);
        m_gl.Disable(EnableCap.PolygonOffsetFill);
        m_gl.Disable(EnableCap.SampleAlphaToCoverage);
    }

    /// A mirror makes insides of outsides. The left-handed space is one already: there outsides are clockwise.
    private void TurnFaces()
    {
        m_isOutsideClockwise = !m_isOutsideClockwise;
        m_gl.FrontFace(m_isOutsideClockwise ? FrontFaceDirection.CW : FrontFaceDirection.Ccw);
    }

    private void Blend(BlendingFactor source)
    {
        m_gl.Enable(EnableCap.Blend);
        // The picture's own alpha stays 1: where it does not, the window's background shines through.
        m_gl.BlendFuncSeparate(source, BlendingFactor.OneMinusSrcAlpha, BlendingFactor.Zero, BlendingFactor.One);
    }

    private GlShader Use(string vertex, string fragment, params ReadOnlySpan<string> defines)
    {
        var name = $"{vertex} {fragment} {string.Join(' ', defines)}";
        if (!m_shaders.TryGetValue(name, out var shader))
            m_shaders[name] = shader = new GlShader(m_gl, m_isEs, vertex, fragment, defines);
        shader.Use();
        return shader;
    }

    /// Corners without a buffer: the shader knows where they are.
    private void DrawCorners(uint count)
    {
        m_gl.BindVertexArray(m_noArray);
        m_gl.DrawArrays(PrimitiveType.Triangles, 0, count);
        DrawCalls++;
    }

    private void DrawWholeScreen() => DrawCorners(3);

    /// What the passes of one picture share. Lengths are metres of the scene.
    private sealed record Picture(
        World World, DrawList List, Matrix4x4 Camera, Vector3 Eye, int CullingMask, int Width, int Height, int Samples, bool IsFull,
        uint Framebuffer, PixelRect Area, ObstacleFades? Fades)
    {
        /// Where the camera stands, in a mirror's picture too: what gives way to it vanishes from both.
        public Vector3 Viewer { get; } = Eye;

        /// What is outside is not drawn.
        public Frustum View { get; init; } = new(Camera);
        public float Scaling { get; init; } = 1;
        public Vector2 Screen => new(Width, Height);
    }
}
