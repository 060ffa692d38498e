using Avalonia;
using Avalonia.Controls;
using Avalonia.Controls.Primitives;
using Pelvora.Engine;

namespace Pelvora.Ui;

/// <summary>Slides a small description out of its place and back, for example the caption beside a tool button.</summary>
public sealed class DescriptionMove
{
    private const double Speed = 0.1;
    private const double ToggleWait = 0.8;

    private readonly Control m_control;
    private readonly Vector m_startPosition;
    private readonly Vector m_openPosition;
    private readonly ControlMove m_move;
    private readonly TaskHost m_waits = new();
    private double? m_waitBeforeClose;
    private bool m_closing;

    /// <param name="toggle">Switching it on shows the description for a moment.</param>
    public DescriptionMove(Control control, Direction direction, double moveDistance, ToggleButton? toggle = null)
    {
        m_control = control;
        m_startPosition = ControlRect.GetPosition(control);
        m_openPosition = m_startPosition + direction switch
        {
            Direction.Right => new Vector(moveDistance, 0),
            Direction.Left => new Vector(-moveDistance, 0),
            Direction.Up => new Vector(0, moveDistance),
            _ => new Vector(0, -moveDistance),
        };
        m_move = new ControlMove(control) { StepPercentage = Speed };
        m_move.OnFinished += OnMoveFinished;
        if (toggle is not null)
        {
            toggle.IsCheckedChanged += (_, _) =>
            {
                if (toggle.IsChecked == true)
                    OpenAndCloseWithAnimation(ToggleWait);
            };
        }
    }

    public enum Direction
    {
        Right = 0,
        Left = 1,
        Up = 2,
        Down = 3,
    }

    /// <summary>The description was sent out and is not back in its place.</summary>
    public bool MoveActive { get; private set; }

    /// <summary>Out, a wait of some seconds, and back. Ignored while the description is on its way.</summary>
    public void OpenAndCloseWithAnimation(double wait)
    {
        if (MoveActive || !m_control.IsEffectivelyVisible)
            return;
        ForceOpen();
        m_waitBeforeClose = wait;
    }

    /// <summary>Slides out from wherever it is, and stays.</summary>
    public void ForceOpen()
    {
        if (!m_control.IsEffectivelyVisible)
            return;
        Stop();
        MoveActive = true;
        m_closing = false;
        m_move.Initialize(m_openPosition);
    }

    /// <summary>Slides back from wherever it is.</summary>
    public void ForceClose()
    {
        if (!m_control.IsEffectivelyVisible)
            return;
        Stop();
        Close();
    }

    public void OpenWithoutAnimation() => Jump(m_openPosition);

    public void CloseWithoutAnimation() => Jump(m_startPosition);

    private void Close()
    {
        m_closing = true;
        m_move.Initialize(m_startPosition);
    }

    private void Jump(Vector position)
    {
        Stop();
        MoveActive = false;
        ControlRect.SetPosition(m_control, position);
    }

    private void Stop()
    {
        m_move.Remove();
        m_waits.StopAll();
        m_waitBeforeClose = null;
    }

    private void OnMoveFinished()
    {
        if (m_closing)
        {
            MoveActive = false;
        }
        else if (m_waitBeforeClose is { } wait)
        {
            m_waits.Start("closing a description", async cancel =>
            {
                await FrameClock.Main.Delay(wait, cancel);
                Close();
            });
        }
    }
}
