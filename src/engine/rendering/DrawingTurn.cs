using System.Runtime.InteropServices;
using Avalonia.Platform;
using Silk.NET.OpenGL;

namespace Pelvora.Engine;

/// Keeps the window from being composed while a view draws. llvmpipe, which draws where there is no graphics card, goes
/// through the unfinished pictures of all contexts on an X connection without a lock: two threads that draw there crash it.
internal sealed partial class DrawingTurn : IDisposable
{
    private const string Library = "libGL.so.1";

    private readonly GL m_gl;
    private readonly IDisposable m_hold;

    public DrawingTurn(GL gl, IPlatformGraphicsContext composition)
    {
        m_gl = gl;
        var (display, drawable, context) = (glXGetCurrentDisplay(), glXGetCurrentDrawable(), glXGetCurrentContext());
        // The toolkit locks a context for as long as it is current. That lock is all that is wanted here.
        m_hold = composition.EnsureCurrent();
        _ = glXMakeCurrent(display, drawable, context);
    }

    public static bool IsNeeded(string device) => OperatingSystem.IsLinux() && device.Contains("llvmpipe");

    public void Dispose()
    {
        // Leaves nothing unfinished behind.
        m_gl.Flush();
        m_hold.Dispose();
    }

    [LibraryImport(Library)]
    private static partial nint glXGetCurrentDisplay();

    [LibraryImport(Library)]
    private static partial nint glXGetCurrentDrawable();

    [LibraryImport(Library)]
    private static partial nint glXGetCurrentContext();

    [LibraryImport(Library)]
    private static partial int glXMakeCurrent(nint display, nint drawable, nint context);
}
