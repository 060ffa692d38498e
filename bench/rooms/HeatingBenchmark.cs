/*
 * Times two things that heating costs a drawn house: placing one surface on a wall, and opening
 * the whole house. Run draws two equal projects and furnishes the second one, which works because
 * CreateProjekt leaves the project it made as the current one. It then opens both in turn through
 * Open and prints the difference of the two medians.
 */
using Pelvora.Model;

namespace Pelvora.Bench;

/// <summary>What the heating adds to a drawn house of 120 rooms: 20 circuits and 200 surfaces.</summary>
internal sealed class HeatingBenchmark : IBenchmark
{
    private const int Runs = 60;
    private const int Heizkreise = 20;
    private const int Heizungen = 200;

    public string Name => "heating";

    public string Summary => "a new radiator, and how much longer a house with heating takes to open";

    private static DataManager Data => DataManager.Instance;

    public void Run(string[] args)
    {
        using var database = new TrialDatabase();
        var ohne = RoomsBenchmark.CreateProjekt();
        var mit = RoomsBenchmark.CreateProjekt();
        var haus = Data.Current_Haus!;
        var waende = haus.AlleRaeume.Values.SelectMany(raum => raum.RaumWaende.Values.Take(2)).Take(Heizungen).ToArray();
        // Counting from 1 adds 19 circuits; the even numbers 2 to 18 make nine of them floor
        // heating.
        for (var i = 1; i < Heizkreise; i++)
            haus.AddHeizkreis(pFussbodenheizkreis: i % 2 == 0).CreateVerteiler();
        var next = 0;
        var placed = Durations.Of(Heizungen, () =>
        {
            // Must be set before AddHeizung. It is true for the indices 9, 19, 29 and so on, thus
            // for 20 of the 200 surfaces.
            Haus.FUSSBODEN_VORLAGE_ACTIVE = next % 10 == 9;
            waende[next].AddHeizung(waende[next].IsHorizontal ? waende[next].PositionX : waende[next].PositionZ);
            next++;
        });
        Console.WriteLine($"a new surface: {placed[0]:0.0} ms first, {Median(placed):0.0} ms median (limit 3 ms)");

        // In turns, so that whatever else the machine does meets both.
        var opened = (Ohne: new List<double>(), Mit: new List<double>());
        for (var i = 0; i < Runs; i++)
        {
            opened.Ohne.Add(Open(ohne));
            opened.Mit.Add(Open(mit));
        }

        var (without, with) = (Median(opened.Ohne), Median(opened.Mit));
        Console.WriteLine($"opened: {without:0.0} ms without, {with:0.0} ms with heating, {with - without:0.0} ms longer (limit 15 ms)");
    }

    /// <summary>
    /// Going through null first makes the project change even where it is already the current one;
    /// the timing covers the load alone.
    /// </summary>
    private static double Open(Projekt projekt)
    {
        (Data.Current_Projekt, Data.Current_Projekt) = (null, projekt);
        return Durations.Of(1, () => Data.LoadTervanaHaus())[0];
    }

    private static double Median(List<double> durations) => durations.Order().ElementAt(durations.Count / 2);
}
