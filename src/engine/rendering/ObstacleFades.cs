using System.Numerics;

namespace Pelvora.Engine;

/// How much of each obstacle a view shows. It goes to all or nothing within a moment, so that none stays half gone
/// when the camera stops.
internal sealed class ObstacleFades
{
    private const float Seconds = 0.2f;

    private readonly Dictionary<Obstacle, (float Share, int Frame)> m_shares = [];
    private float m_step;
    private int m_frame;

    /// An obstacle is on its way: another frame is needed.
    public bool IsBusy { get; private set; }

    public void Advance(float seconds)
    {
        m_step = seconds / Seconds;
        m_frame++;
        IsBusy = false;
    }

    /// The same for all that belongs to an obstacle, however often a frame asks.
    public float Share(Obstacle obstacle, Vector3 eye, Vector3 focus)
    {
        var goal = Blocks(obstacle, eye, focus) ? 0f : 1f;
        var (share, frame) = m_shares.GetValueOrDefault(obstacle, (goal, -1));
        if (frame == m_frame)
            return share;
        share += Math.Clamp(goal - share, -m_step, m_step);
        IsBusy |= share != goal;
        m_shares[obstacle] = (share, m_frame);
        return share;
    }

    /// Whether it stands around the camera, or in the cone between it and what it looks at.
    public static bool Blocks(Obstacle obstacle, Vector3 eye, Vector3 focus)
    {
        const float spared = 4, air = 3, coneRadius = 8.5f;
        var way = focus - eye;
        var distance = way.Length();
        way /= distance;
        var to = obstacle.Center - eye;
        var along = Vector3.Dot(to, way);
        if (along < -obstacle.Radius || along > distance - spared)
            return false;
        var beside = (to - way * along).Length() - obstacle.Radius;
        return beside < coneRadius * MathF.Max(along, 0) / distance || to.Length() < obstacle.Radius + air;
    }
}
