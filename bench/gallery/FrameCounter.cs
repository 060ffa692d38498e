using System.Diagnostics;
using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;
using Avalonia.Rendering.SceneGraph;

namespace Pelvora.Bench.Gallery;

/// <summary>Laid over a whole window, it notes when a part of the window is really drawn.</summary>
internal sealed class FrameCounter : Control
{
    private readonly List<double> m_times = [];

    public FrameCounter() => IsHitTestVisible = false;

    /// <summary>In milliseconds of the stopwatch, as frames are noted.</summary>
    public static double Now => Stopwatch.GetTimestamp() * 1000.0 / Stopwatch.Frequency;

    public override void Render(DrawingContext context) => context.Custom(new Mark(new Rect(Bounds.Size), m_times));

    /// <summary>The frames since the last call, by their times.</summary>
    public IReadOnlyList<double> Take()
    {
        lock (m_times)
        {
            var times = m_times.ToArray();
            m_times.Clear();
            return times;
        }
    }

    private sealed class Mark(Rect bounds, List<double> times) : ICustomDrawOperation
    {
        public Rect Bounds => bounds;

        public void Render(ImmediateDrawingContext context)
        {
            lock (times)
                times.Add(Now);
        }

        public bool HitTest(Point p) => false;

        // Every frame counts, so no two are alike.
        public bool Equals(ICustomDrawOperation? other) => false;

        public void Dispose()
        {
        }
    }
}
