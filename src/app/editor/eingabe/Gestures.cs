using System.Numerics;
using Avalonia;
using Avalonia.Controls;
using Avalonia.Input;
using Pelvora.Engine;
using Pelvora.Ui;

namespace Pelvora.Editor;

/// <summary>Fingers and mouse on a view of the drawn house. A tap chooses, one finger draws or moves the view, two zoom it.</summary>
public abstract class Gestures
{
    // Units of the view that a finger may tremble.
    private const double Ruhe = 8;
    private const float Raste = 0.1f;

    private readonly Dictionary<int, Point> m_fingers = [];
    private Point m_start;
    private bool m_isDragged;
    private bool m_isStroke;

    // Its finger lies on a button over the view: a tap is the button's, a drag the view's.
    private IPointer? m_onButton;

    protected Gestures(Control view)
    {
        View = view;
        view.AddHandler(InputElement.PointerPressedEvent, OnPressed, handledEventsToo: true);
        view.PointerMoved += OnMoved;
        view.AddHandler(InputElement.PointerReleasedEvent, OnReleased, handledEventsToo: true);
        view.PointerCaptureLost += (_, e) => Leave(e.Pointer.Id);
        view.PointerWheelChanged += OnWheel;
        view.DetachedFromVisualTree += (_, _) => CancelAll();
        // In a turned window the finger lies somewhere else.
        view.SizeChanged += (_, _) => CancelAll();
    }

    protected Control View { get; }

    protected abstract Camera Camera { get; }

    /// <summary>The view was hidden, or something came over it, while a finger was down: that no longer means the view.</summary>
    private bool IsCovered => !View.IsEffectivelyVisible || PopUpManager.ActivePopUp is not null || LoadingScreen.IsActive;

    /// <summary>Whether there is something to move.</summary>
    protected virtual bool CanMove => RoomManager.Instance.Geschoss is { Raeume.Count: > 0 };

    protected abstract Vector2 ToScreen(Point point);

    protected abstract void Tap(Point point);

    /// <summary>Whether a drag that begins on this button over the view is meant for the view.</summary>
    protected virtual bool IsUnderDrag(Visual button) => false;

    /// <summary>A finger goes down. False where it draws nothing: then it moves the view.</summary>
    protected virtual bool BeginStroke(Point point) => false;

    protected virtual void Draw(Point point)
    {
    }

    /// <param name="isTap">The finger has not moved.</param>
    protected virtual void EndStroke(Point point, bool isTap)
    {
    }

    /// <summary>Another finger came, or the stroke was lost: nothing comes of it.</summary>
    protected virtual void CancelStroke()
    {
    }

    private void OnPressed(object? sender, PointerPressedEventArgs e)
    {
        var point = e.GetPosition(View);
        if (!e.GetCurrentPoint(View).Properties.IsLeftButtonPressed || (e.Handled && !(e.Source is Visual button && IsUnderDrag(button))))
            return;

        EndByOthers();
        // A first finger is alone, whatever became of earlier ones.
        if (e.Pointer.IsPrimary)
        {
            m_fingers.Clear();
            m_onButton = null;
        }

        m_fingers[e.Pointer.Id] = point;
        (m_start, m_isDragged) = (point, m_fingers.Count > 1);
        if (m_isDragged || !e.Handled)
            Take(e.Pointer);
        else
            m_onButton = e.Pointer;
        e.PreventGestureRecognition();
        e.Handled = true;
    }

    /// <summary>From now on the finger is the view's: who lifts it over a button has still drawn.</summary>
    private void Take(IPointer pointer)
    {
        m_onButton?.Capture(View);
        m_onButton = null;
        pointer.Capture(View);
        m_isStroke = m_fingers.Count == 1 && BeginStroke(m_start);
    }

    private void OnMoved(object? sender, PointerEventArgs e)
    {
        if (IsCovered)
            CancelAll();
        var point = e.GetPosition(View);
        if (!m_fingers.TryGetValue(e.Pointer.Id, out var last) || (!m_isDragged && Distance(point, m_start) <= Ruhe))
            return;

        m_isDragged = true;
        if (m_onButton is not null)
            Take(e.Pointer);
        m_fingers[e.Pointer.Id] = point;
        if (m_isStroke)
            Draw(point);
        else if (!CanMove)
            return;
        else if (m_fingers.Count == 1)
            KameraMovement.Drag(Camera, ToScreen(last), ToScreen(point));
        else if (m_fingers.Count == 2)
            Pinch(m_fingers.First(finger => finger.Key != e.Pointer.Id).Value, last, point);
    }

    private void OnReleased(object? sender, PointerReleasedEventArgs e)
    {
        if (IsCovered)
            CancelAll();
        if (!m_fingers.Remove(e.Pointer.Id))
            return;

        var point = e.GetPosition(View);
        if (m_isStroke)
        {
            m_isStroke = false;
            EndStroke(point, isTap: !m_isDragged);
        }
        else if (!m_isDragged && m_onButton is null)
        {
            Tap(point);
        }

        m_onButton = null;
    }

    private void OnWheel(object? sender, PointerWheelEventArgs e)
    {
        if (CanMove)
            KameraMovement.Pinch(Camera, (float)e.Delta.Y * Raste);
        e.Handled = true;
    }

    private void Pinch(Point other, Point from, Point to)
    {
        var resting = ToScreen(other);
        KameraMovement.Pinch(Camera, (resting, ToScreen(from)), (resting, ToScreen(to)));
    }

    private void Leave(int finger)
    {
        if (m_fingers.Remove(finger))
            EndByOthers();
    }

    private void CancelAll()
    {
        m_fingers.Clear();
        EndByOthers();
    }

    private void EndByOthers()
    {
        if (m_isStroke)
            CancelStroke();
        m_isStroke = false;
    }

    private static double Distance(Point a, Point b) => Vector2.Distance(new((float)a.X, (float)a.Y), new((float)b.X, (float)b.Y));
}
