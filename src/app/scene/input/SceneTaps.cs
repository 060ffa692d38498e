using System.Numerics;

namespace Pelvora.Scene;

/// <summary>Tells one finger's press and release from a drag.</summary>
internal sealed class SceneTaps : TouchComponent
{
    /// <summary>Units that a finger may slip.</summary>
    private const float Slack = 12;

    private Vector2? m_start;

    /// <summary>Where, and with which finger.</summary>
    public event Action<SceneTouch>? Tapped;

    protected override void OnTouches(IReadOnlyList<SceneTouch> touches)
    {
        if (touches is not [var touch])
        {
            m_start = null;
            return;
        }

        if (touch.Phase == TouchPhase.Began)
            m_start = touch.Position;
        if (m_start is not { } start || touch.Phase == TouchPhase.Canceled || Vector2.Distance(start, touch.Position) > Slack * SceneInput.PixelsPerUnit)
        {
            m_start = null;
        }
        else if (touch.Phase == TouchPhase.Ended)
        {
            m_start = null;
            Tapped?.Invoke(touch);
        }
    }
}
