using System.Diagnostics;
using System.Numerics;
using System.Reflection;
using Avalonia;
using Avalonia.Controls;
using Avalonia.OpenGL;
using Avalonia.OpenGL.Controls;
using Avalonia.Platform;
using Avalonia.Rendering;
using Avalonia.Threading;
using Silk.NET.OpenGL;

namespace Pelvora.Engine;

/// Shows a world through a camera. It draws only when something has changed. While it is hidden it gets ready in small
/// steps, so put it into the window early and show it later.
public sealed partial class SceneView : OpenGlControlBase, ICustomHitTest
{
    /// Without a graphics card a moving picture is simpler. So long after the last change follows a full one.
    private static readonly TimeSpan s_rest = TimeSpan.FromMilliseconds(150);

    /// A step of the preparation may take longer than this, but none begins after it.
    private static readonly TimeSpan s_preparationShare = TimeSpan.FromMilliseconds(8);

    private readonly DispatcherTimer m_restTimer;
    private readonly ObstacleFades m_fades = new();
    private GL? m_gl;
    private Renderer? m_renderer;
    private IEnumerator<bool>? m_preparation;
    private World m_world = World.Main;
    private Camera? m_camera;
    private Quality m_quality = Quality.Levels[2];
    private (int Changes, Matrix4x4 Camera, PixelSize Size) m_drawn;
    private bool m_isAttached;
    private TopLevel? m_window;
    private bool m_isShowing;
    private long m_drawnAt;
    private long m_changedAt;

    public SceneView()
    {
        m_restTimer = new DispatcherTimer(s_rest, DispatcherPriority.Background, OnRest) { IsEnabled = false };
        GuardFrames();
    }

    public World World
    {
        get => m_world;
        set
        {
            if (m_isAttached)
            {
                m_world.Changed -= OnWorldChanged;
                value.Changed += OnWorldChanged;
            }
            ShowWorld(false);
            m_world = value;
            ShowWorld(m_isAttached && IsVisible);
            RequestNextFrameRendering();
        }
    }

    /// Without one the view takes the main camera.
    public Camera? Camera
    {
        get => m_camera ?? Camera.Main;
        set
        {
            m_camera = value;
            RequestNextFrameRendering();
        }
    }

    public Quality Quality
    {
        get => m_quality;
        set
        {
            if (m_quality == value)
                return;
            m_quality = value;
            m_drawn = default;
            m_preparation = null;
            IsPrepared = false;
            RequestNextFrameRendering();
        }
    }

    /// The view cannot draw on this device, or no more. Told on the window's thread, after the frame that failed.
    public event Action<Exception>? Failed;

    /// There is OpenGL and the view has drawn with it. False until that is known.
    public bool IsAvailable { get; private set; }

    /// Something went wrong, and no picture will come.
    public bool HasFailed { get; private set; }

    /// Everything that the first picture needs has been made.
    public bool IsPrepared { get; private set; }

    /// "llvmpipe …", "Mesa …": for the log.
    public string Device => m_renderer?.Device ?? "";

    /// Frames drawn so far.
    public int FrameCount { get; private set; }

    /// A pointer's place on this control as a place on the camera's screen.
    public Vector2 ToScreen(Point point)
    {
        var size = PixelSize;
        return new Vector2((float)(point.X / Bounds.Width * size.Width), (float)((1 - point.Y / Bounds.Height) * size.Height));
    }

    /// Avalonia sees nothing drawn here, so without this the pointer falls through.
    public bool HitTest(Point point) => new Rect(Bounds.Size).Contains(point);

    private PixelSize PixelSize
    {
        get
        {
            var scale = Scaling;
            return new PixelSize(Math.Max(1, (int)(Bounds.Width * scale)), Math.Max(1, (int)(Bounds.Height * scale)));
        }
    }

    private double Scaling => TopLevel.GetTopLevel(this)?.RenderScaling ?? 1;

    protected override void OnAttachedToVisualTree(VisualTreeAttachmentEventArgs e)
    {
        base.OnAttachedToVisualTree(e);
        m_isAttached = true;
        m_world.Changed += OnWorldChanged;
        m_window = TopLevel.GetTopLevel(this);
        m_window?.ScalingChanged += OnScalingChanged;
        ShowWorld(IsVisible);
        _ = FindOutAsync();
    }

    protected override void OnDetachedFromVisualTree(VisualTreeAttachmentEventArgs e)
    {
        m_isAttached = false;
        m_world.Changed -= OnWorldChanged;
        m_window?.ScalingChanged -= OnScalingChanged;
        ShowWorld(false);
        m_restTimer.Stop();
        CancelPictures();
        base.OnDetachedFromVisualTree(e);
    }

    protected override void OnPropertyChanged(AvaloniaPropertyChangedEventArgs change)
    {
        base.OnPropertyChanged(change);
        if (change.Property != IsVisibleProperty)
            return;
        ShowWorld(m_isAttached && IsVisible);
        RequestNextFrameRendering();
    }

    protected override void OnSizeChanged(SizeChangedEventArgs e)
    {
        base.OnSizeChanged(e);
        // Whoever asks where something is seen may do so before the next frame.
        Camera?.ScreenSize = new Vector2(PixelSize.Width, PixelSize.Height);
    }

    protected override void OnOpenGlInit(GlInterface gl)
    {
        // The base class swallows what is thrown here.
        try
        {
            m_gl = GL.GetApi(gl.GetProcAddress);
            m_renderer = new Renderer(m_gl, GlVersion.Type == GlProfileType.OpenGLES, m_quality);
            m_drawn = default;
            HasFailed = false;
        }
        catch (Exception ex)
        {
            Fail(ex);
        }
    }

    protected override void OnOpenGlDeinit(GlInterface gl)
    {
        m_renderer?.Dispose();
        Forget();
    }

    /// The context is gone with all that was in it: nothing to delete. The next frame begins with OnOpenGlInit.
    protected override async void OnOpenGlLost()
    {
        Forget();
        CancelPictures();
        RequestNextFrameRendering();
        await Task.Delay(Patience);
        // With a new one, the next frame tells. It may be late: the device slept, or its screen was locked.
        if (m_isAttached && m_renderer == null && !HasFailed)
            Fail(new InvalidOperationException("The OpenGL context is lost, and there is no new one."));
    }

    protected override void OnOpenGlRender(GlInterface gl, int framebuffer)
    {
        if (m_renderer is not { } renderer)
            return;
        DrawingTurn? turn = null;
        try
        {
            // The window's context is known a moment after the first one of the view.
            if (DrawingTurn.IsNeeded(renderer.Device) && m_contexts is { } window)
                turn = new DrawingTurn(m_gl!, (IPlatformGraphicsContext)window);
            Draw(renderer, (uint)framebuffer);
            IsAvailable = true;
            m_availability.TrySetResult(true);
        }
        catch (Exception ex)
        {
            Fail(ex);
            renderer.Dispose();
        }
        finally
        {
            turn?.Dispose();
        }
    }

    private void Draw(Renderer renderer, uint framebuffer)
    {
        renderer.Quality = m_quality;
        DrawPictures(renderer);
        if (Camera is not { } camera)
            return;
        if (IsEffectivelyVisible && camera.CullingMask != 0)
            DrawFrame(renderer, camera, framebuffer);
        else if (!IsPrepared)
            PrepareSome(renderer, camera, framebuffer);
    }

    private void DrawFrame(Renderer renderer, Camera camera, uint framebuffer)
    {
        var size = PixelSize;
        camera.ScreenSize = new Vector2(size.Width, size.Height);
        var shot = camera.ToShot();
        var state = (m_world.Changes, shot.WorldToClip, size);
        var now = Stopwatch.GetTimestamp();
        // One change alone, a new colour for instance, gets its full frame at once. A view that appears or rides does not.
        var isMoving = m_fades.IsBusy || state != m_drawn
            && (state.WorldToClip != m_drawn.Camera || Stopwatch.GetElapsedTime(m_changedAt, now) < s_rest);
        if (state != m_drawn)
            m_changedAt = now;
        m_fades.Advance((float)Math.Min(0.1, Stopwatch.GetElapsedTime(m_drawnAt, now).TotalSeconds));
        (m_drawn, m_drawnAt) = (state, now);

        renderer.Draw(m_world, shot, framebuffer, camera.Viewport.ToPixels(size), isMoving, m_fades, (float)Scaling);
        FrameCount++;
        if (m_fades.IsBusy)
            RequestNextFrameRendering();
        if (isMoving && renderer.IsSoftware)
        {
            m_restTimer.Stop();
            m_restTimer.Start();
        }
    }

    private void PrepareSome(Renderer renderer, Camera camera, uint framebuffer)
    {
        if (m_preparation == null)
        {
            var rehearsal = DrawingTurn.IsNeeded(renderer.Device) ? Rehearsal.Apart(m_quality, GlVersion) : Rehearsal.Of(m_quality, m_contexts);
            m_preparation = renderer.Prepare(m_world, camera.ToShot() with { CullingMask = Picking.AllLayers }, framebuffer, rehearsal).GetEnumerator();
        }
        var start = Stopwatch.GetTimestamp();
        while (Stopwatch.GetElapsedTime(start) < s_preparationShare)
        {
            if (!m_preparation.MoveNext())
            {
                m_preparation = null;
                IsPrepared = true;
                return;
            }
            if (!m_preparation.Current)
                break;
        }
        RequestNextFrameRendering();
    }

    /// What a frame throws stops the whole window: it never draws again. The base class throws, too, where no frame can
    /// begin, and calls nothing before that could catch it.
    private void GuardFrames()
    {
        var update = typeof(OpenGlControlBase).GetField("_update", BindingFlags.Instance | BindingFlags.NonPublic)!;
        var drawFrame = (Action)update.GetValue(this)!;
        update.SetValue(this, () =>
        {
            try
            {
                drawFrame();
            }
            catch (Exception ex)
            {
                if (!HasFailed)
                    Fail(ex);
            }
        });
    }

    internal void Fail(Exception reason)
    {
        HasFailed = true;
        m_availability.TrySetResult(false);
        Forget();
        CancelPictures();
        Dispatcher.UIThread.Post(() => Failed?.Invoke(reason));
    }

    private void Forget()
    {
        m_renderer = null;
        m_preparation = null;
        IsAvailable = false;
        IsPrepared = false;
    }

    /// A world that nobody sees is not stepped.
    private void ShowWorld(bool isShown)
    {
        if (isShown == m_isShowing)
            return;
        m_isShowing = isShown;
        if (isShown)
            m_world.AddView();
        else
            m_world.RemoveView();
    }

    /// The window was moved to another display: it keeps its size in units, not in pixels.
    private void OnScalingChanged(object? sender, EventArgs e)
    {
        Camera?.ScreenSize = new Vector2(PixelSize.Width, PixelSize.Height);
        RequestNextFrameRendering();
    }

    private void OnWorldChanged()
    {
        if (IsEffectivelyVisible)
            RequestNextFrameRendering();
    }

    private void OnRest(object? sender, EventArgs e)
    {
        m_restTimer.Stop();
        RequestNextFrameRendering();
    }
}
