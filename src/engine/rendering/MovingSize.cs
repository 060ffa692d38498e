namespace Pelvora.Engine;

/// How many pixels a moving picture gets where the processor draws it. They become fewer while pictures take too long, and more only
/// after the camera has stood still: during a ride the size never goes back and forth.
internal sealed class MovingSize
{
    private const float Step = 0.8f;

    /// Of the window's pixels. With less the picture would look coarse.
    private const float Least = 1 / 3f;

    /// So many pictures are looked at together: a single slow one tells nothing.
    private const int Several = 6;

    private readonly List<double> m_times = [];
    private float m_share = 1;

    /// <param name="most">However large the window is.</param>
    public float PixelsOf(float window, float most)
    {
        m_share = MathF.Max(m_share, MathF.Min(1, window * Least / most));
        return MathF.Min(window, most * m_share);
    }

    /// A moving picture is done.
    public void Note(double ms, double limit)
    {
        if (m_times.Count == Several)
            m_times.RemoveAt(0);
        m_times.Add(ms);
        if (m_times.Count < Several || Usual <= limit)
            return;
        m_share *= Step;
        m_times.Clear();
    }

    /// The camera stands still. The next ride begins with more pixels if they would not take too long.
    public void Rest(double limit)
    {
        if (m_share < 1 && m_times.Count == Several && Usual / Step < limit * 0.8)
            m_share = MathF.Min(1, m_share / Step);
        m_times.Clear();
    }

    private double Usual => m_times.Order().ElementAt(m_times.Count / 2);
}
