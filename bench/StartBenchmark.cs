/*
 * Measures how long the program takes to start, against a bare window started the same way. Run
 * publishes both projects, then starts the empty window and the program in turn, each as a process
 * of its own, and reads the time from the line that each prints. The last start is kept open
 * longer for the memory and idle figures. Tell sorts and prints the times, and the closing line
 * subtracts one median from the other.
 */
using System.Diagnostics;
using System.Text.RegularExpressions;

namespace Pelvora.Bench;

/// <summary>Starts the real program on a fresh data folder and measures what its user would notice.</summary>
internal sealed partial class StartBenchmark : IBenchmark
{
    /// <summary>
    /// Odd, so that index Starts / 2 is the true median: of 7 sorted times it is index 3, with
    /// three on either side.
    /// </summary>
    private const int Starts = 7;

    public string Name => "start";

    public string Summary => "time to the first screen beyond that of an empty window, memory after it, processor use in 10 idle seconds (with a display)";

    private static string Root
    {
        get
        {
            var folder = new DirectoryInfo(AppContext.BaseDirectory);
            // Climbs from the folder of the running benchmark to the one that holds the solution;
            // without one, the current directory is used.
            while (folder is not null && !File.Exists(Path.Combine(folder.FullName, "Pelvora.slnx")))
                folder = folder.Parent;
            return folder?.FullName ?? ".";
        }
    }

    public void Run(string[] args)
    {
        var (pelvora, bench) = (Publish("src/app", "Pelvora.dll"), Publish("bench", "Pelvora.Bench.dll"));
        // The starts of the program share this folder: the first finds it empty, later ones find
        // what earlier ones left.
        var folder = Directory.CreateTempSubdirectory("pelvora-bench-").FullName;
        var (times, empty) = (new List<double>(), new List<double>());
        for (var i = 0; i < Starts; i++)
        {
            // In turn: whatever else the machine does slows both.
            using (var window = Start(bench, "empty-window"))
            {
                empty.Add(FirstScreen(window));
                window.Kill();
                window.WaitForExit();
            }

            using var program = Start(pelvora, "--data", folder);
            times.Add(FirstScreen(program));
            // A Process keeps the figures it has read, so each new reading needs a Refresh first.
            program.Refresh();
            var memory = program.WorkingSet64 / 1048576; // before the 3D view gets ready behind the screen
            if (i == Starts - 1)
            {
                Thread.Sleep(3000);
                program.Refresh();
                Console.WriteLine($"memory at the first screen: {memory} MB, with the 3D view ready: {program.WorkingSet64 / 1048576} MB");
                var before = program.TotalProcessorTime;
                Thread.Sleep(10_000);
                program.Refresh();
                // Processor time over the 10 seconds slept: 0.5 s used gives 5 % of one core.
                Console.WriteLine($"idle: {(program.TotalProcessorTime - before).TotalSeconds / 10:P2} of one core");
            }

            program.Kill();
            program.WaitForExit();
        }

        Tell("first screen", times);
        Tell("an empty window", empty);
        // Relies on Tell having sorted both lists in place; before that, the middle index would be
        // just the fourth start.
        Console.WriteLine($"the first screen comes {times[Starts / 2] - empty[Starts / 2]:0} ms after an empty window would");
        Directory.Delete(folder, recursive: true);
    }

    private static void Tell(string what, List<double> times)
    {
        times.Sort();
        Console.WriteLine($"{what}: {times[Starts / 2]:0} ms at the median of {Starts} starts ({times[0]:0} to {times[^1]:0})");
    }

    /// <summary>Compiles a project ahead, as ./run does.</summary>
    internal static string Publish(string project, string program)
    {
        var folder = Path.Combine(Root, project, "bin", "start");
        using var publish = Process.Start("dotnet",
        [
            "publish", Path.Combine(Root, project), "-c", "Release", "--use-current-runtime", "--no-self-contained",
            "-p:PublishReadyToRun=true", "-o", folder, "-v", "quiet", "-nologo",
        ]);
        publish.WaitForExit();
        return publish.ExitCode == 0 ? Path.Combine(folder, program) : throw new InvalidOperationException($"{project} does not build.");
    }

    private static Process Start(params string[] arguments)
    {
        var info = new ProcessStartInfo("dotnet", arguments)
        {
            RedirectStandardOutput = true,
        };
        info.Environment["PELVORA_REPORT_START"] = "1";
        return Process.Start(info)!;
    }

    private static double FirstScreen(Process program)
    {
        // ReadLine waits for the next line and gives null once the output is closed, which ends
        // the loop and leads to the exception.
        while (program.StandardOutput.ReadLine() is { } line)
        {
            if (Report().Match(line) is { Success: true } match)
                return double.Parse(match.Groups[1].Value);
        }

        throw new InvalidOperationException("The program ended before its first screen.");
    }

    [GeneratedRegex(@"first screen after (\d+) ms")]
    private static partial Regex Report();
}
