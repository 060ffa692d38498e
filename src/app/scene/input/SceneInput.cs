using System.Numerics;
using Avalonia;
using Avalonia.Input;
using Pelvora.Engine;
using Pelvora.Ui;

namespace Pelvora.Scene;

/// <summary>The fingers on the 3D view, for components that look at them in every step.</summary>
public static class SceneInput
{
    /// <summary>A slow finger reports its way in jerks. It rests only when it has been silent for so many frames.</summary>
    private const int SilentFrames = 4;

    /// <summary>Units. Some screens report a finger on and on, also one that only trembles.</summary>
    private const float Tremor = 2;

    private static readonly List<Finger> s_fingers = [];
    private static Point? s_pointer;
    private static bool s_isFollowing;
    private static bool s_hasStepped;

    /// <summary>A finger went down.</summary>
    public static event Action? Touched;

    /// <summary>The pointer is over this place of the view, or no longer over any. A finger points while it is down.</summary>
    public static event Action<Vector2?>? Pointed;

    /// <summary>In the order in which they went down.</summary>
    public static IReadOnlyList<SceneTouch> Touches { get; private set; } = [];

    public static void Listen(SceneView view)
    {
        view.PointerPressed += (_, e) =>
        {
            Note(e);
            PixelsPerUnit = view.ToScreen(new Point(1, 0)).X;
            Pointed?.Invoke(view.ToScreen(e.GetPosition(view)));
            if (e.GetCurrentPoint(view).Properties.PointerUpdateKind is PointerUpdateKind.LeftButtonPressed)
                Press(e.Pointer.Id, view.ToScreen(e.GetPosition(view)), e.ClickCount);
        };
        view.PointerMoved += (_, e) =>
        {
            Note(e);
            Pointed?.Invoke(view.ToScreen(e.GetPosition(view)));
            // A mouse that is led slowly comes pixel by pixel.
            Move(e.Pointer.Id, view.ToScreen(e.GetPosition(view)), e.Pointer.Type == PointerType.Mouse ? 0 : Tremor);
        };
        view.PointerExited += (_, e) =>
        {
            Note(e);
            Pointed?.Invoke(null);
        };
        view.PointerReleased += (_, e) =>
        {
            if (e.InitialPressMouseButton == MouseButton.Left)
                Release(e.Pointer.Id);
        };
        // The last that is heard of a finger, whether it was lifted or taken away.
        view.PointerCaptureLost += (_, e) =>
        {
            if (e.Pointer.Type == PointerType.Touch)
                Pointed?.Invoke(null);
            Find(e.Pointer.Id)?.End(TouchPhase.Canceled);
        };
    }

    /// <summary>More than 1 where the display is scaled: a finger slips and swipes as far there, over more pixels.</summary>
    public static float PixelsPerUnit { get; private set; } = 1;

    /// <summary>Whether the pointer, last seen on the 3D view, now lies over a control.</summary>
    public static bool IsPointerOverGui => s_pointer is { } place && Helper.PointOverGui(place);

    /// <summary>A finger goes down.</summary>
    internal static void Press(int finger, Vector2 position, int tapCount = 1)
    {
        s_fingers.RemoveAll(held => held.Id == finger);
        s_fingers.Add(new Finger(finger, position, tapCount));
        Refresh();
        // Components look at the touches of a frame before the next ones come.
        Touched?.Invoke();
        if (s_isFollowing)
            return;
        s_isFollowing = true;
        FrameClock.Main.FixedTick += OnStep;
        FrameClock.Main.Frame += OnFrame;
    }

    internal static void Move(int finger, Vector2 position, float tremor = Tremor) => Find(finger)?.Move(position, tremor);

    internal static void Release(int finger) => Find(finger)?.End(TouchPhase.Ended);

    /// <summary>All steps of a frame have seen the touches as they were.</summary>
    internal static void NextFrame()
    {
        s_fingers.RemoveAll(finger => !finger.NextFrame());
        Refresh();
    }

    /// <summary>The view is left: what is still held has ended.</summary>
    internal static void Clear()
    {
        PixelsPerUnit = 1;
        s_fingers.Clear();
        Refresh();
    }

    private static void OnStep() => s_hasStepped = true;

    private static void OnFrame(double delta)
    {
        // A quick frame may have had no step: what a finger did in it waits for the next.
        if (s_hasStepped)
            NextFrame();
        s_hasStepped = false;
        if (s_fingers.Count > 0)
            return;
        s_isFollowing = false;
        FrameClock.Main.FixedTick -= OnStep;
        FrameClock.Main.Frame -= OnFrame;
    }

    private static void Note(PointerEventArgs e) => s_pointer = e.GetPosition(null);

    private static Finger? Find(int finger) => s_fingers.Find(held => held.Id == finger);

    private static void Refresh() => Touches = s_fingers.ConvertAll(finger => finger.Touch);

    /// <summary>Events come between frames; steps see each phase for one whole frame, a short tap included.</summary>
    private sealed class Finger(int id, Vector2 position, int tapCount)
    {
        private TouchPhase m_phase = TouchPhase.Began;
        private TouchPhase? m_end;
        private int m_silence = SilentFrames;

        public int Id => id;

        public SceneTouch Touch => new(id, position, m_phase, tapCount);

        public void Move(Vector2 place, float tremor)
        {
            if (Vector2.Distance(position, place) < tremor * PixelsPerUnit)
                return;
            position = place;
            m_silence = 0;
        }

        public void End(TouchPhase phase) => m_end ??= phase;

        /// <summary>False when the finger has left and all have seen it.</summary>
        public bool NextFrame()
        {
            if (m_phase is TouchPhase.Ended or TouchPhase.Canceled)
                return false;
            m_phase = m_end ?? (m_silence < SilentFrames ? TouchPhase.Moved : TouchPhase.Stationary);
            m_silence++;
            return true;
        }
    }
}
