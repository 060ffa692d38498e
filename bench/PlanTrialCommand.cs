using System.Diagnostics;
using Pelvora.Tests.Plan;

namespace Pelvora.Bench;

/// <summary>Random storeys with random wall lengths, every other one as measured, each on its own seed, so that a fault can be looked at alone.</summary>
internal sealed class PlanTrialCommand : IBenchmark
{
    private const int Storeys = 3000;

    public string Name => "plan-trial";

    public string Summary => "tries 3,000 random storeys with twelve typed lengths each and strokes over their tiles, or only the given seed";

    public void Run(string[] args)
    {
        var start = Stopwatch.GetTimestamp();
        var seeds = args.Length > 0 ? [int.Parse(args[0])] : Enumerable.Range(0, Storeys).ToArray();
        var trials = seeds.AsParallel().AsOrdered().Select(PlanTrial.Run).ToList();
        foreach (var fault in trials.SelectMany(trial => trial.Faults))
            Console.WriteLine(fault);
        Console.WriteLine(
            $"{seeds.Length} storeys in {Stopwatch.GetElapsedTime(start).TotalSeconds:0} s: "
            + $"{trials.Sum(trial => trial.Accepted)} lengths accepted, {trials.Sum(trial => trial.Lost)} elements lost, "
            + $"{trials.Count(trial => trial.Faults.Count > 0)} storeys with faults");
    }
}
