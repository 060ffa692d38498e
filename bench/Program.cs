/*
 * Finds the commands by reflection, runs the one named by the first argument and hands it the
 * remaining ones. Every command is created at each start, even just to print the list, so each
 * needs a constructor without parameters that does not rely on anything being set up.
 */
using System.Globalization;

namespace Pelvora.Bench;

internal static class Program
{
    private static int Main(string[] args)
    {
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo("de-DE");
        var benchmarks = typeof(Program).Assembly.GetTypes()
            .Where(type => type is { IsClass: true, IsAbstract: false } && type.IsAssignableTo(typeof(IBenchmark)))
            .Select(type => (IBenchmark)Activator.CreateInstance(type, nonPublic: true)!)
            .OrderBy(benchmark => benchmark.Name, StringComparer.Ordinal)
            .ToList();

        var chosen = benchmarks.Find(benchmark => benchmark.Name == args.FirstOrDefault());
        if (chosen is null)
        {
            Console.WriteLine("usage: dotnet run -c Release --project bench -- NAME");
            foreach (var benchmark in benchmarks)
                Console.WriteLine($"  {benchmark.Name,-14}{benchmark.Summary}");
            // Asking for the list counts as success, an unknown name as an error.
            return args.Length == 0 ? 0 : 2;
        }

        chosen.Run(args[1..]);
        return 0;
    }
}
