using System.Diagnostics;
using System.Text.RegularExpressions;

namespace Pelvora.Bench;

/// <summary>Starts the real program on a fresh data folder and measures what its user would notice.</summary>
internal sealed partial class StartBenchmark : IBenchmark
{
    private const int Starts = 5;

    public string Name => "start";

    public string Summary => "time to the first screen, memory after it, processor use in 10 idle seconds (after ./run, with a display)";

    private static string Program
    {
        get
        {
            var folder = new DirectoryInfo(AppContext.BaseDirectory);
            while (folder is not null && !File.Exists(Path.Combine(folder.FullName, "Pelvora.slnx")))
                folder = folder.Parent;
            return Path.Combine(folder?.FullName ?? ".", "src/app/bin/run/Pelvora.dll");
        }
    }

    public void Run(string[] args)
    {
        var folder = Directory.CreateTempSubdirectory("pelvora-bench-").FullName;
        var times = new List<double>();
        for (var i = 0; i < Starts; i++)
        {
            using var program = Start(folder);
            times.Add(FirstScreen(program));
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
                Console.WriteLine($"idle: {(program.TotalProcessorTime - before).TotalSeconds / 10:P2} of one core");
            }

            program.Kill();
            program.WaitForExit();
        }

        times.Sort();
        Console.WriteLine($"first screen: {times[Starts / 2]:0} ms at the median of {Starts} starts ({times[0]:0} to {times[^1]:0})");
        Directory.Delete(folder, recursive: true);
    }

    private static Process Start(string folder)
    {
        var info = new ProcessStartInfo("dotnet", [Program, "--data", folder])
        {
            RedirectStandardOutput = true,
        };
        info.Environment["PELVORA_REPORT_START"] = "1";
        return Process.Start(info)!;
    }

    private static double FirstScreen(Process program)
    {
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
