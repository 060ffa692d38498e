/*
 * Plays an OpenGL driver for SceneView without a graphics card. The constructor lays down answers
 * by function name and wraps them in a GlInterface; Start, DrawFrame and Lose then call the view's
 * non-public handlers by reflection. A name without an entry gets a function that returns 0.
 */
using System.Reflection;
using System.Runtime.InteropServices;
using Avalonia.OpenGL;
using Pelvora.Engine;

namespace Pelvora.Tests.Engine;

/// <summary>A driver that draws nothing, and can refuse what a poor one refuses.</summary>
public sealed class TestGl
{
    private const int Version = 0x1F02;
    private const int FramebufferComplete = 0x8CD5;
    private const int MaxSamples = 0x8D57;
    private const int Samples = 2;

    /// <summary>
    /// Held in fields because a native function pointer does not keep its delegate alive; once
    /// collected, a call from the view would crash the process.
    /// </summary>
    private readonly Dictionary<string, Function> m_functions;
    private readonly Function m_nothing = (_, _, _, _) => 0;
    /// <summary>
    /// Set when more than 2 samples are asked for and not reset, so from then on the framebuffer
    /// counts as incomplete.
    /// </summary>
    private bool m_isOverrun;

    public TestGl(string version, bool compiles = true, bool hasFramebuffers = true)
    {
        var (versionText, otherText) = (Marshal.StringToHGlobalAnsi(version), Marshal.StringToHGlobalAnsi("")); // drivers keep theirs, too
        // Serves shaders and programs alike, as both queries take the place for the result as
        // their third argument.
        Function compile = (_, _, status, _) =>
        {
            Marshal.WriteInt32(status, compiles ? 1 : 0);
            return 0;
        };
        m_functions = new()
        {
            ["glGetString"] = (name, _, _, _) => (int)name == Version ? versionText : otherText,
            ["glGetShaderiv"] = compile,
            ["glGetProgramiv"] = compile,
            ["glGetIntegerv"] = (name, value, _, _) =>
            {
                Marshal.WriteInt32(value, (int)name == MaxSamples ? Samples : 0);
                return 0;
            },
            ["glRenderbufferStorageMultisample"] = (_, samples, _, _) =>
            {
                m_isOverrun |= (int)samples > Samples;
                return 0;
            },
            ["glCheckFramebufferStatus"] = (_, _, _, _) => hasFramebuffers && !m_isOverrun ? FramebufferComplete : 0,
        };
        Interface = new GlInterface(new GlVersion(GlProfileType.OpenGL, 3, 3),
            name => Marshal.GetFunctionPointerForDelegate(m_functions.GetValueOrDefault(name, m_nothing)));
    }

    /// <summary>
    /// One shape for all functions, whatever their real number of arguments; an answer may read
    /// only those the real one has.
    /// </summary>
    private delegate nint Function(nint a, nint b, nint c, nint d);

    private GlInterface Interface { get; }

    /// <summary>What the window does when it has found the driver.</summary>
    public void Start(SceneView view) => Call(view, "OnOpenGlInit", Interface);

    public void DrawFrame(SceneView view) => Call(view, "OnOpenGlRender", Interface, 0);

    public void Lose(SceneView view) => Call(view, "OnOpenGlLost");

    /// <summary>
    /// Handlers are named as text, so renaming one in SceneView shows only when a test runs. What
    /// they throw arrives wrapped in a TargetInvocationException.
    /// </summary>
    private static void Call(SceneView view, string name, params object[] arguments) =>
        typeof(SceneView).GetMethod(name, BindingFlags.Instance | BindingFlags.NonPublic)!.Invoke(view, arguments);
}
