using System.Numerics;
using Pelvora.Engine;

namespace Pelvora.Editor;

/// <summary>Lets the arrows on new pipes flow for a while: they shine one after the other. Then they stand still.</summary>
internal sealed class FlowAnimation : Component
{
    /// <summary>Of so many arrows in a row one shines.</summary>
    public const int Phasen = 4;

    private const float Dauer = 3;

    // Arrows in a second.
    private const float Tempo = 6;

    private int m_phase;
    private Vector3 m_farbe;
    private float m_zeit;

    /// <param name="phase">Which of the arrows in a row are these.</param>
    /// <param name="farbe">That of the pipe, in which they vanish.</param>
    public void Begin(int phase, Vector3 farbe)
    {
        (m_phase, m_farbe, m_zeit, IsMoving) = (phase, farbe, 0, true);
        Show();
    }

    protected override void OnFrame(float delta)
    {
        m_zeit = MathF.Min(m_zeit + delta, Dauer);
        Show();
        IsMoving = m_zeit < Dauer;
    }

    private void Show()
    {
        var abstand = MathF.Abs(MathF.IEEERemainder(m_zeit * Tempo - m_phase, Phasen));
        Object.Get<MeshRenderer>()?.Colour = new Vector4(Vector3.Lerp(Vector3.One, m_farbe, MathF.Min(abstand, 1)), 1);
    }
}
