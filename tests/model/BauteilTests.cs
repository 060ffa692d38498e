/*
 * Checks how the U-values of a house follow its year of construction, and when a typed value or an
 * insulated component resists that. The tests act as a panel would: they load the house, send
 * values through the MessageHandler and read the result from DataManager. Restart followed by
 * LoadHaus forces the values through the database, so the decision whether a value was typed has
 * to rest on what is stored. The hub and DataManager are singletons, so a test reads the state
 * through them and not through objects of its own.
 */
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Tests.Storage;
using Xunit;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Tests.Model;

public sealed class BauteilTests : IDisposable
{
    private readonly TestProjekt m_test = new();

    private static DataManager Data => DataManager.Instance;

    private static MessageHandler Hub => MessageHandler.Instance;

    /// <summary>
    /// Gives roof, top ceiling, outer wall and cellar ceiling in this order, separated by blanks
    /// and with at most two decimals, for example "1,4 0,8 1,4 1". Tests that split the text take
    /// index 2 for the outer wall. Without loaded components it is empty.
    /// </summary>
    private static string UWerte => Data.Current_Bauteile is { } bauteile
        ? string.Join(' ', new[] { bauteile.UWert_Dach, bauteile.UWert_ObersteGeschossDecke, bauteile.UWert_AussenWand, bauteile.UWert_KellerDecke }
            .Select(uWert => uWert.DoubleToString("0.##")))
        : "";

    public void Dispose() => m_test.Dispose();

    /// <summary>
    /// The rows stand at the borders of the classes: 1918 still belongs to b1900 and 1919 begins
    /// the next one, while 1957, 1968, 1978, 1983 and 1994 are last years. A year of 0 falls into
    /// the earliest class and 2100 into the latest.
    /// </summary>
    [Theory]
    [InlineData(0, HausTypologie.b1900)]
    [InlineData(1918, HausTypologie.b1900)]
    [InlineData(1919, HausTypologie.b1919)]
    [InlineData(1957, HausTypologie.b1949)]
    [InlineData(1968, HausTypologie.b1958)]
    [InlineData(1978, HausTypologie.b1969)]
    [InlineData(1983, HausTypologie.b1979)]
    [InlineData(1994, HausTypologie.b1984)]
    [InlineData(2100, HausTypologie.b1995)]
    public void EveryYearHasItsClass(int baujahr, HausTypologie typologie) =>
        Assert.Equal(typologie, Bauteil.GetTypologieFromBaujahr(baujahr));

    [Fact]
    public void WhatPanelsSendIsStored()
    {
        Data.LoadHaus();
        Hub.SetUWert_Dach(Sender.GUI, 0.355);
        Hub.SetDaemmung_KellerDecke_Checked(Sender.GUI, true);
        Hub.SetHausBaujahr(Sender.Object, 1962);
        // A message sent as Model is not taken as an entry: the assert expects 1.4, the value that
        // 1962 brings, and not 9.
        Hub.SetUWert_AussenWand(Sender.Model, 9);
        m_test.Restart();
        Data.LoadHaus();

        var bauteile = Data.Current_Bauteile!;
        // The cast to float makes the comparison independent of the digits that 1.4 has beyond
        // single precision.
        Assert.Equal((0.355, 1.4f, true, 1962, HausTypologie.b1958),
            (bauteile.UWert_Dach, (float)bauteile.UWert_AussenWand, bauteile.isDaemmung_KellerDecke, bauteile.Baujahr, bauteile.Typologie));
    }

    /// <summary>Roof, top ceiling, outer wall and cellar ceiling of a new house, after years that were entered one after the other.</summary>
    [Theory]
    [InlineData("1964", "1,4 0,8 1,4 1")]
    [InlineData("1964 1990", "0,4 0,3 0,6 0,6")]
    [InlineData("1964 2020", "0,3 0,3 0,5 0,6")]
    [InlineData("1998", "0,3 0,3 0,5 0,6")] // the class that a new house begins in
    [InlineData("1964 1998 2020", "0,3 0,3 0,5 0,6")]
    [InlineData("1900 1964 1980", "0,5 0,4 0,8 0,8")]
    public void UValuesFollowTheClassOfTheYear(string years, string uWerte)
    {
        // A new house has the year 1995 but the values 0,24 0,24 0,24 0,3, which are not those of
        // its class. Entering 1998 therefore changes them to 0,3 0,3 0,5 0,6, although the class
        // stays the same.
        Data.LoadHaus();
        foreach (var year in years.Split(' '))
        {
            Hub.SetHausBaujahr(Sender.GUI, int.Parse(year));
            // Reloading after each year means that the next change has only the stored row to tell
            // typed values from usual ones.
            m_test.Restart();
            Data.LoadHaus();
        }

        Assert.Equal(uWerte, UWerte);
    }

    [Theory]
    [InlineData(0.8, 1984, 1979, 1969, 1958)] // the usual one of 1979
    [InlineData(0.5, 1964)] // the usual one of 1995
    [InlineData(0.5, 2003, 1964)]
    public void ATypedUValueAndAnInsulatedComponentKeepTheirs(double typed, params int[] years)
    {
        // The last year of each row lies in b1958, where the untouched roof and top ceiling end at
        // 1,4 and 0,8. The wall keeps the typed number, even when the way leads through a class
        // where that number is the usual one.
        Data.LoadHaus();
        Hub.SetUWert_AussenWand(Sender.GUI, typed);
        // Only the flag is set here, no U-value is typed. The cellar ceiling keeps the 0,3 of a
        // new house, where without insulation it would become 1.
        Hub.SetDaemmung_KellerDecke_Checked(Sender.GUI, true);
        foreach (var year in years)
        {
            Hub.SetHausBaujahr(Sender.GUI, year);
            m_test.Restart();
            Data.LoadHaus();
        }

        Assert.Equal($"1,4 0,8 {typed.DoubleToString("0.##")} 0,3", UWerte);
    }

    [Theory]
    [InlineData("2020", 0.2)]
    [InlineData("2020", 0.5)] // the usual one
    [InlineData("1964 1998 2020", 0.24)] // that of a new house
    public void ATypedUValueStaysWithinItsClass(string years, double typed)
    {
        Data.LoadHaus();
        foreach (var year in years.Split(' '))
        {
            // The value is typed anew before each year. In the last row the final step goes from
            // 1998 to 2020, which share a class, so 0,24 stays instead of becoming 0,5.
            Hub.SetUWert_AussenWand(Sender.GUI, typed);
            Hub.SetHausBaujahr(Sender.GUI, int.Parse(year));
            m_test.Restart();
            Data.LoadHaus();
        }

        Assert.Equal($"0,3 0,3 {typed.DoubleToString("0.##")} 0,6", UWerte);
    }

    [Theory]
    [InlineData(1998, 0.35, 1964)]
    [InlineData(1964, 0.3, 1970)]
    [InlineData(1995, 0.3, 2010)] // entered, although a new house has that year
    public void TypedUValuesOfARenovationStayWhenTheYearIsCorrected(int year, double kellerdecke, int corrected)
    {
        Data.LoadHaus();
        Hub.SetHausBaujahr(Sender.GUI, year);
        // An Action carries no default arguments, so the third one is passed explicitly.
        foreach (var set in (Action<Sender, double, int>[])[Hub.SetUWert_Dach, Hub.SetUWert_ObersteGeschossDecke, Hub.SetUWert_AussenWand])
            set(Sender.GUI, 0.24, 1); // what a new house begins with
        Hub.SetUWert_KellerDecke(Sender.GUI, kellerdecke);
        Hub.SetUWert_Fenster_Doppel(Sender.GUI, 1.1);
        Hub.SetHausBaujahr(Sender.GUI, corrected);
        // After the first year the values had moved to those of its class, so 0,24 counts as typed
        // although a new house begins with it. With 1998 corrected to 1964 the roof stays at 0,24
        // and does not become 1,4.
        Assert.Equal("0,24 0,24 0,24 " + kellerdecke.DoubleToString("0.##"), UWerte);
    }

    /// <summary>They stored single-precision numbers, also where such a number is exact.</summary>
    [Theory]
    [InlineData(1972, 0.8f, 0.6f, 1, 1, 1990, "0,4 0,3 0,6 0,6")]
    [InlineData(1955, 1.4f, 0.8f, 1.4f, 1.5f, 1990, "0,4 0,3 0,6 0,6")]
    [InlineData(2003, 0.3f, 0.3f, 0.5f, 0.6f, 1980, "0,5 0,4 0,8 0,8")]
    [InlineData(1972, 0.8f, 0.6f, 0.5f, 1, 1990, "0,4 0,3 0,5 0,6")] // typed
    [InlineData(1972, 0.24, 0.2, 1, 1, 1990, "0,24 0,2 0,6 0,6")] // both typed in this program, so that no value has such digits any more
    public void AHouseOfAnOlderProgramFollowsACorrectedYear(
        int year, double dach, double decke, double wand, double keller, int corrected, string uWerte)
    {
        Data.LoadHaus();
        // The SQL needs a decimal point whatever the culture, hence the invariant format. Values
        // given as float are widened, so 0.8f is written as about 0.80000001. In the row with a
        // wall of 0.5f that number differs from the usual 1 of 1972 and stays, while the other
        // three follow the corrected year.
        TestDatabase.Execute(FormattableString.Invariant($"""
            UPDATE Bauteil SET Baujahr = {year}, UWert_Dach = {dach}, UWert_ObersteGeschossDecke = {decke},
            UWert_AussenWand = {wand}, UWert_KellerDecke = {keller}, UWert_Fenster_Einfach = 5
            """));
        // The update went past the records in memory, so they have to be read again before the
        // year is sent.
        Data.LoadHaus();
        Hub.SetHausBaujahr(Sender.GUI, corrected);
        Assert.Equal(uWerte, UWerte);
    }

    [Fact]
    public void ATypedUValueStaysAlsoBesideTypedSingleGlazing()
    {
        Data.LoadHaus();
        Hub.SetHausBaujahr(Sender.GUI, 1972);
        // A single glazing of 5 also stands in the rows of older programs above, where a wall of 1
        // follows the year. Here both were typed, so the wall keeps its 1.
        Hub.SetUWert_Fenster_Einfach(Sender.GUI, 5);
        Hub.SetUWert_AussenWand(Sender.GUI, 1);
        Hub.SetHausBaujahr(Sender.GUI, 1990);
        Assert.Equal("0,4 0,3 1 0,6", UWerte);
    }

    /// <summary>The outer wall of a house, insulated after the first years and again without after the others.</summary>
    [Theory]
    [InlineData("1964", "1990", null, "1,4", "0,6")]
    [InlineData("", "1964", null, "0,24", "1,4")]
    [InlineData("", "1998", null, "0,24", "0,5")]
    [InlineData("1998", "1964 1970", null, "0,5", "1")]
    [InlineData("1964", "1990", 0.24, "0,24", "0,24")] // typed
    [InlineData("1964", "1990", 0.5, "0,5", "0,5")]
    [InlineData("1964", "1990", (double)0.28f, "0,28", "0,28")] // as older programs stored it
    [InlineData("", "", null, "0,24", "0,24")] // no class yet
    public void WithoutItsInsulationAComponentHasTheUValueOfTheClassAgain(
        string before, string meanwhile, double? typed, string insulated, string after)
    {
        // In the first row 1964 gives the wall 1,4, which its insulation holds through 1990;
        // unticked, it takes the 0,6 of 1990. A typed value stays after unticking too, and so does
        // 0,24 as long as no year was entered.
        Data.LoadHaus();
        Enter(before);
        Hub.SetDaemmung_AussenWand_Checked(Sender.GUI, true);
        if (typed is { } uWert)
            Hub.SetUWert_AussenWand(Sender.GUI, uWert);
        Enter(meanwhile);
        Assert.Equal(insulated, UWerte.Split(' ')[2]);
        var shown = 0.0;
        // Added only after the last reload, so that values told on loading do not count. If no
        // message comes, shown stays 0, which is expected exactly where the value does not change.
        Hub.setUWert_AussenWand.Add((_, value, _) => shown = value);
        Hub.SetDaemmung_AussenWand_Checked(Sender.GUI, false);
        Assert.Equal((after, after == insulated), (UWerte.Split(' ')[2], shown == 0));

        void Enter(string years)
        {
            // Empty entries are dropped, so an empty text means that no year is entered.
            foreach (var year in years.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            {
                Hub.SetHausBaujahr(Sender.GUI, int.Parse(year));
                m_test.Restart();
                Data.LoadHaus();
            }
        }
    }

    [Fact]
    public void ATypedUValueStaysOnTheWayThroughAClassWhereItIsUsual()
    {
        Data.LoadHaus();
        Hub.SetUWert_AussenWand(Sender.GUI, 1);
        // The wall value 1 is the usual one in the class of 1969, the middle step. It must not
        // lose its typed state there, or 1958 would turn it into 1,4.
        foreach (var year in (int[])[1979, 1969, 1958])
            Hub.SetHausBaujahr(Sender.GUI, year);
        Assert.Equal("1,4 0,8 1 1", UWerte);

        // The class was chosen itself, with all its values.
        Data.Current_Bauteile!.ReceiveTogether(() => Hub.SetUWert_AussenWand(Sender.GUI, 1.4f));
        // The 1.4 that came inside ReceiveTogether counts as a value of the class, so 1990
        // replaces it by 0,6, whereas the 1 typed alone above was kept.
        Hub.SetHausBaujahr(Sender.GUI, 1990);
        Assert.Equal("0,4 0,3 0,6 0,6", UWerte);
    }

    [Fact]
    public void AYearIsRefusedTogetherWithItsUValues()
    {
        Data.LoadHaus();
        // The trigger fires only when UWert_Dach is updated, so writing the year alone would
        // succeed. The test thus fails if year and U-values are not stored as one.
        TestDatabase.Execute("CREATE TRIGGER voll BEFORE UPDATE OF UWert_Dach ON Bauteil BEGIN SELECT RAISE(ABORT, 'voll'); END");
        var shown = 0;
        Hub.setHausBaujahr.Add((_, year, _) => shown = year);
        Hub.SetHausBaujahr(Sender.GUI, 1964);
        // The refused year is answered with the old one: the handler has seen 1995 last, so a
        // panel does not go on showing 1964.
        Assert.Equal((1995, 1995, "0,24 0,24 0,24 0,3"), (shown, Data.Current_Bauteile!.Baujahr, UWerte));
    }

    [Fact]
    public void AClassStoredInPlaceOfAYearIsReadAsItsYear()
    {
        Data.LoadHaus();
        TestDatabase.Execute("UPDATE Bauteil SET Baujahr = 3");
        Data.LoadHaus();
        Assert.Equal(1958, Data.Current_Bauteile!.Baujahr);
        // Reading translates the number in memory only and leaves the row as it was.
        Assert.Equal(3, TestDatabase.Count("SELECT Baujahr FROM Bauteil"));
    }

    [Fact]
    public void AnEntryMadeWhileTheStoredValuesAreShownIsWritten()
    {
        Data.LoadHaus();
        // A panel answers to the year with the U-value of that time.
        Hub.setHausBaujahr.Add((_, _, _) => Hub.SetUWert_Fenster_Doppel(Sender.GUI, 3.1));
        // SetValues tells the stored values, and the handler answers the year in the middle of it.
        // That answer comes from the GUI and has to be written like any other entry.
        Data.Current_Bauteile!.SetValues();
        m_test.Restart();
        Data.LoadHaus();
        Assert.Equal(3.1, Data.Current_Bauteile!.UWert_Fenster_Doppel);
    }

    [Fact]
    public void AHouseWithoutRowsNeverGetsThoseOfTheProjectOpenedBefore()
    {
        Data.LoadHaus();
        Hub.SetUWert_Dach(Sender.GUI, 1.4);
        Hub.SetLeistung(Sender.GUI, 18);
        Data.Current_Projekt = new Projekt();
        // No house of the new project is loaded yet, so nothing may take this 7, least of all the
        // row of the project before.
        Hub.SetUWert_Dach(Sender.GUI, 7);
        Assert.Null(Data.Current_Bauteile);
        Assert.Null(Data.Current_Anlagentechnik);

        Data.LoadHaus();
        Assert.Equal((0.24, 62), (Data.Current_Bauteile!.UWert_Dach, Data.Current_Anlagentechnik!.Leistung_Ist));
        Hub.SetUWert_Dach(Sender.GUI, 0.9);
        // One row must hold 1.4 and another 0.9. Had either later message reached the old house,
        // its 1.4 would be gone and the count would be 1.
        Assert.Equal(2, TestDatabase.Count("SELECT COUNT(*) FROM Bauteil WHERE UWert_Dach IN (1.4, 0.9)"));
    }
}
