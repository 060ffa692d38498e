using System.Numerics;
using Avalonia.OpenGL;
using Avalonia.OpenGL.Egl;
using Silk.NET.OpenGL;

namespace Pelvora.Engine;

/// Makes every program once in a context of its own on another thread. The driver keeps what it has made, so that the
/// window's thread gets it in a moment later on.
internal static class Rehearsal
{
    private static readonly Dictionary<Quality, Task> s_rehearsals = [];
    private static volatile bool s_isEnding;

    // A driver that compiles while the process takes it apart would crash the program as it ends.
    static Rehearsal() => AppDomain.CurrentDomain.ProcessExit += (_, _) =>
    {
        s_isEnding = true;
        foreach (IAsyncResult rehearsal in s_rehearsals.Values)
            rehearsal.AsyncWaitHandle.WaitOne();
    };

    /// Once for each quality; the driver's memory outlives the views.
    public static Task Of(Quality quality, IOpenGlTextureSharingRenderInterfaceContextFeature? contexts)
    {
        if (s_rehearsals.TryGetValue(quality, out var rehearsal))
            return rehearsal;
        if (contexts is not { CanCreateSharedContext: true } || contexts.CreateSharedContext() is not { } context)
            return Task.CompletedTask;
        return Start(quality, () => context);
    }

    /// For a driver that cannot draw beside the window: on an X connection of its own.
    public static Task Apart(Quality quality, GlVersion version) =>
        s_rehearsals.TryGetValue(quality, out var rehearsal) ? rehearsal : Start(quality, () => Connect(version));

    /// A small world with one of everything that can be drawn.
    public static (World World, Shot Shot) MakeStage()
    {
        var world = new World();
        new SceneObject("Sky", world).Add<Sky>().Clouds = DrawList.Plain;
        var camera = new SceneObject("Camera", world) { LocalPosition = new Vector3(0, 0, -3) }.Add<Camera>();
        var mesh = new Mesh { Vertices = [new(-1, -1, 0), new(-1, 1, 0), new(1, 0, 0)], Triangles = [0, 1, 2] };
        foreach (var surface in Enum.GetValues<Surface>())
            Show(new Material { Surface = surface, SecondTexture = DrawList.Plain });
        Show(new Material { Colour = new Vector4(1, 1, 1, 0.5f) }).Glow = Vector4.One;
        new SceneObject("Line", world).Add<LineRenderer>().Points = [Vector3.Zero, Vector3.UnitY];
        new SceneObject("Sign", world).Add<SignRenderer>().Picture = new SignPicture(1, 1, new byte[4]);
        return (world, camera.ToShot());

        MeshRenderer Show(Material material)
        {
            var renderer = new SceneObject("Thing", world).Add<MeshRenderer>();
            (renderer.Mesh, renderer.Material) = (mesh, material);
            return renderer;
        }
    }

    // What goes wrong here costs only time: the view makes its programs itself, and reports what it cannot make.
    private static Task Start(Quality quality, Func<IGlContext> makeContext) =>
        s_rehearsals[quality] = Task.Factory.StartNew(() => Run(makeContext(), quality), TaskCreationOptions.LongRunning);

    private static EglContext Connect(GlVersion version)
    {
        const int X11 = 0x31D5;
        var display = new EglDisplay(new EglDisplayCreationOptions { PlatformType = X11, GlVersions = [version] });
        return display.CreateContext(new EglContextOptions { DisposeCallback = display.Dispose });
    }

    private static void Run(IGlContext context, Quality quality)
    {
        using (context)
        using (context.MakeCurrent())
        {
            var gl = GL.GetApi(context.GlInterface.GetProcAddress);
            using var renderer = new Renderer(gl, context.Version.Type == GlProfileType.OpenGLES, quality);
            using var target = new GlTarget(gl, 64, 40, 0, hasColour: true, hasDepth: false);
            foreach (var _ in renderer.Rehearse(target.Id))
            {
                gl.Finish();
                if (s_isEnding)
                    return;
            }
        }
    }
}
