/*
 * Turns fingers and mouse on the plan into strokes, taps and a preview, and passes them to the
 * RoomManager. The base class decides what a movement is: it calls BeginStroke, then Draw for the
 * moves, then EndStroke or CancelStroke. Where BeginStroke answers false, it moves the camera or
 * calls Tap instead.
 */
using System.Numerics;
using Avalonia;
using Avalonia.Input;
using Pelvora.Engine;

namespace Pelvora.Editor;

/// <summary>Fingers and mouse on the plan: they draw, choose, place and delete.</summary>
internal sealed class PlanGestures : Gestures
{
    private readonly GrundrissView m_view;
    /// <summary>
    /// Made anew by each BeginStroke, before the base class can call Draw, so Draw may rely on it.
    /// </summary>
    private InputManager? m_richtung;

    public PlanGestures(GrundrissView view)
        : base(view)
    {
        m_view = view;
        view.PointerMoved += (_, e) => view.ShowVorschau(e.Pointer.Type == PointerType.Mouse ? e.GetPosition(view) : null);
        view.PointerExited += (_, _) => view.ShowVorschau(null);
    }

    protected override Camera Camera => Manager.Cam2D;

    private static RoomManager Manager => RoomManager.Instance;

    /// <summary>
    /// Points of the view count y downwards, the screen upwards: in a view 600 high, y 100 becomes
    /// 500.
    /// </summary>
    protected override Vector2 ToScreen(Point point) => new((float)point.X, (float)(View.Bounds.Height - point.Y));

    protected override void Tap(Point point)
    {
        var hit = m_view.Find(point);
        Manager.CheckObjectClicked(hit, hit.Wand is { } wand ? m_view.Along(wand, point) : 0);
    }

    protected override bool IsUnderDrag(Visual button) => m_view.IsLaenge(button);

    protected override bool BeginStroke(Point point)
    {
        m_view.ReturnUnderFinger();
        var (x, z) = m_view.ToPlan(point);
        m_richtung = new InputManager(ToScreen(point));
        return Manager.BeginStroke(x, z);
    }

    protected override void Draw(Point point)
    {
        var (x, z) = m_view.ToPlan(point);
        // Null while the finger is less than 9 from the last answer. A step of 10 right and 4 up
        // rises by 0.37 of its length, less than half, so it is horizontal: true.
        Manager.DragStroke(x, z, m_richtung!.CheckInputDirection(ToScreen(point)) switch
        {
            InputManager.InputDirection.None => null,
            InputManager.InputDirection.Left or InputManager.InputDirection.Right => true,
            _ => false,
        });
    }

    protected override void EndStroke(Point point, bool isTap)
    {
        // Who taps on a room chooses it, or means what sits in its walls.
        if (isTap && Manager.Stroke is { HasKacheln: false })
        {
            Manager.CancelStroke();
            Tap(point);
        }
        else
        {
            Manager.EndStroke();
        }
    }

    protected override void CancelStroke() => Manager.CancelStroke();
}
