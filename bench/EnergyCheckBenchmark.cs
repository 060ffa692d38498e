/*
 * Calculates the same house 1,000 times through the shared Durations helper and prints the first,
 * the median and the 99 % time. The input is built once, outside the measured time, and the target
 * named in the summary is not checked here.
 */
using Pelvora.Core;
using Pelvora.Energy;

namespace Pelvora.Bench;

/// <summary>One full energy check of a house, without the climate service.</summary>
internal sealed class EnergyCheckBenchmark : IBenchmark
{
    private const int Runs = 1000;

    public string Name => "energycheck";

    public string Summary => "one full energy check, to stay under 5 ms";

    public void Run(string[] args)
    {
        var input = new EnergyCheckInput
        {
            Grundflaeche = 100,
            AnzahlEtagen = 2,
            Baujahr = 1965,
            Brennstoff = EnumClasses.eBrennstoff.Erdgas_E,
            WaermeErzeuger_Alter = new DateTime(1990, 1, 1),
            Leistung_Ist = 20,
            KellerAktiv = true,
            KellerBeheizt = true,
            DachActive = true,
            DachBeheizt = true,
        };
        var calc = new KvaroCalc(_ => { });
        var times = Durations.Of(Runs, () => calc.Calc(input).GetAwaiter().GetResult());
        // Kept before sorting, which would put the fastest run in its place. Of 1,000 sorted runs,
        // index 500 is the median and index 990 the 99 % mark.
        var first = times[0];
        times.Sort();
        Console.WriteLine($"first {first:0.00} ms, median {times[Runs / 2]:0.000} ms, 99 % under {times[Runs * 99 / 100]:0.000} ms");
    }
}
