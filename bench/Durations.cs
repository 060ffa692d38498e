using System.Diagnostics;

namespace Pelvora.Bench;

internal static class Durations
{
    /// <summary>Runs an action and tells how long each run took, in milliseconds; what comes after a run is not measured.</summary>
    public static List<double> Of(int times, Action action, Action? after = null)
    {
        var durations = new List<double>(times);
        for (var i = 0; i < times; i++)
        {
            var start = Stopwatch.GetTimestamp();
            action();
            durations.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            after?.Invoke();
        }

        return durations;
    }
}
