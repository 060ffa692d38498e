using System.Numerics;
using Avalonia;

namespace Pelvora.Engine;

/// Sees from where its object stands, along its forward axis.
/// Screen points are pixels of the view, y up from its lower edge.
public sealed class Camera : Component
{
    public const string MainTag = "MainCamera";

    private float m_fieldOfView = 45;
    private float m_near = 0.4f;
    private float m_far = 2400;
    private int m_cullingMask = Picking.AllLayers;
    private bool m_isOrthographic;
    private float m_orthographicSize = 5;
    private Viewport m_viewport = Viewport.Full;
    private Vector2 m_shift;

    /// The camera that carries the main tag in the main world.
    public static Camera? Main => World.Main.FindWithTag(MainTag)?.Get<Camera>();

    /// Degrees from the lower to the upper edge.
    public float FieldOfView
    {
        get => m_fieldOfView;
        set => Set(ref m_fieldOfView, value);
    }

    public float Near
    {
        get => m_near;
        set => Set(ref m_near, value);
    }

    public float Far
    {
        get => m_far;
        set => Set(ref m_far, value);
    }

    /// A bit for each layer that it sees.
    public int CullingMask
    {
        get => m_cullingMask;
        set => Set(ref m_cullingMask, value);
    }

    public bool IsOrthographic
    {
        get => m_isOrthographic;
        set => Set(ref m_isOrthographic, value);
    }

    /// Half the height that an orthographic camera sees.
    public float OrthographicSize
    {
        get => m_orthographicSize;
        set => Set(ref m_orthographicSize, value);
    }

    /// The part of the view that it fills.
    public Viewport Viewport
    {
        get => m_viewport;
        set => Set(ref m_viewport, value);
    }

    /// Moves the whole picture without turning the camera, in halves of the viewport: (-1, 0) puts its middle on the left edge.
    public Vector2 Shift
    {
        get => m_shift;
        set => Set(ref m_shift, value);
    }

    /// Pixels of the whole view; the view that draws this camera keeps it up to date.
    public Vector2 ScreenSize { get; set; } = new(1280, 800);

    public float Aspect => ScreenSize.X * Viewport.Width / MathF.Max(1, ScreenSize.Y * Viewport.Height);

    public CameraPose Pose => new(Object.Position, Object.Rotation);

    public Matrix4x4 WorldToView => Pose.WorldToView;

    /// The one place where the left-handed space becomes OpenGL's, with depth from −1 to 1 and clockwise front faces.
    public Matrix4x4 Lens(float aspect) => Lens(aspect, Shift);

    private Matrix4x4 Lens(float aspect, Vector2 shift)
    {
        var depth = Far - Near;
        if (IsOrthographic)
        {
            var size = OrthographicSize;
            return new Matrix4x4(1 / (size * aspect), 0, 0, 0, 0, 1 / size, 0, 0, 0, 0, 2 / depth, 0, shift.X, shift.Y, -(Far + Near) / depth, 1);
        }
        var zoom = 1 / MathF.Tan(FieldOfView * MathF.PI / 360);
        return new Matrix4x4(zoom / aspect, 0, 0, 0, 0, zoom, 0, 0, shift.X, shift.Y, (Far + Near) / depth, 1, 0, 0, -2 * Far * Near / depth, 0);
    }

    /// X and y on the screen, z the depth before the camera in metres: negative behind it.
    public Vector3 WorldToScreen(Vector3 point)
    {
        var seen = Vector3.Transform(point, WorldToView);
        var clip = Vector4.Transform(seen, Lens(Aspect));
        var place = new Vector2(clip.X, clip.Y) / clip.W;
        return new Vector3(Viewport.ToScreen((place + Vector2.One) / 2, ScreenSize), seen.Z);
    }

    public Ray ScreenPointToRay(Vector2 point)
    {
        var place = Viewport.FromScreen(point, ScreenSize) * 2 - Vector2.One - Shift;
        var half = IsOrthographic ? OrthographicSize : MathF.Tan(FieldOfView * MathF.PI / 360);
        var aside = Object.Right * (place.X * half * Aspect) + Object.Up * (place.Y * half);
        return IsOrthographic
            ? new Ray(Object.Position + aside + Object.Forward * Near, Object.Forward)
            : new Ray(Object.Position, Vector3.Normalize(Object.Forward + aside));
    }

    internal Shot ToShot() => new(WorldToView * Lens(Aspect), Object.Position, CullingMask);

    /// What this camera would see from another place, in the middle of a picture of its own.
    internal Shot ToShot(CameraPose pose, double aspect) =>
        new(pose.WorldToView * Lens((float)aspect, Vector2.Zero), pose.Position, CullingMask);

    private void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        Object.World.NoteChange();
    }
}

/// A part of the screen, in shares of it from the lower left corner.
public readonly record struct Viewport(float X, float Y, float Width, float Height)
{
    public static readonly Viewport Full = new(0, 0, 1, 1);

    private Vector2 Corner => new(X, Y);
    private Vector2 Size => new(Width, Height);

    internal PixelRect ToPixels(PixelSize screen) =>
        new((int)(X * screen.Width), (int)(Y * screen.Height), Math.Max(1, (int)(Width * screen.Width)), Math.Max(1, (int)(Height * screen.Height)));

    public Vector2 ToScreen(Vector2 place, Vector2 screen) => (Corner + place * Size) * screen;

    public Vector2 FromScreen(Vector2 point, Vector2 screen) => (point / screen - Corner) / Size;
}
