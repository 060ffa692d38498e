using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Storage;
using Pelvora.Tests.Storage;
using Xunit;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Tests.Model;

/// <summary>A project has one house for the panels and one made of rooms. Older programs kept both in one row.</summary>
public sealed class ZweiHaeuserTests : IDisposable
{
    private readonly TestProjekt m_projekt = new();

    private static DataManager Data => DataManager.Instance;

    public void Dispose() => m_projekt.Dispose();

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ARowThatHoldsBothIsPartedWhicheverIsOpenedFirst(bool roomsFirst)
    {
        const string Heizung = "SELECT UUID FROM Waermeerzeuger UNION ALL SELECT UUID FROM Heizkreis";
        var rooms = Data.LoadTervanaHaus();
        rooms.AddFloorTervana(2);
        var (unten, oben) = (rooms.AddRaum(0, 0, 2.1m, 2.1m), rooms.AddRaum(0, 0, 2.1m, 2.1m, geschoss: 2));
        unten.Wand(WandAusrichtung.links).AddTuer(1);
        var panels = Data.LoadHaus();
        panels.AddFloor();
        panels.Erdgeschoss.GeschossWaende[0].AddFenster(FensterTyp.Doppelt_Verglast);
        PutIntoOneRow(rooms, panels);
        var heizung = TestDatabase.Rows(Heizung);
        m_projekt.Restart();

        if (roomsFirst)
            Data.LoadTervanaHaus();
        panels = Data.LoadHaus();
        Assert.Single(panels.Erdgeschoss.GeschossWaende.SelectMany(wand => wand.WandFenster));
        panels.AddFloor();
        rooms = Data.LoadTervanaHaus();
        rooms.AddFloorTervana(3);

        Assert.Equal(2, TestDatabase.Count("SELECT count(*) FROM Haus"));
        Assert.Equal((1956, 3), (rooms.Baujahr, rooms.Geschosse.Count(geschoss => geschoss.Key > 0)));
        Assert.Equal([unten.UUID, oben.UUID], rooms.AlleRaeume.Keys);
        Assert.Single(rooms.AlleRaeume[unten.UUID].Tueren);
        Assert.Equal(heizung, TestDatabase.Rows(Heizung));
        Assert.Equal("1 1 1 1", TestDatabase.Rows(
            $"SELECT (SELECT count(*) FROM Waermeerzeuger WHERE Haus_UUID = '{rooms.UUID}'), " +
            $"(SELECT count(*) FROM Heizkreis WHERE Haus_UUID = '{rooms.UUID}'), " +
            "(SELECT count(*) FROM Tuer WHERE IsVorlage = 1), (SELECT count(*) FROM Fenster WHERE IsVorlage = 1)"));
    }

    [Fact]
    public void NeitherHouseTouchesTheOther()
    {
        Data.LoadTervanaHaus().AddRaum(0, 0, 2.1m, 2.1m);
        var rooms = TestDatabase.Dump();
        Data.LoadHaus().AddFloor();
        Assert.All(rooms.Split('\n').Where(row => !row.StartsWith("Projekt")), row => Assert.Contains(row, TestDatabase.Dump()));

        var both = TestDatabase.Dump();
        Assert.Single(Data.LoadTervanaHaus().Geschosse);
        Assert.Equal(2, Data.LoadHaus().Geschosse.Count);
        Assert.Equal(both, TestDatabase.Dump());
    }

    /// <summary>Also when somebody has looked at the other way before, and found nothing to enter there.</summary>
    [Theory]
    [InlineData(1964, "1958-1968", 1.4, false)]
    [InlineData(1964, "1958-1968", 1.4, true)]
    [InlineData(1880, "bis 1918", 1.7, false)]
    [InlineData(1995, "ab 1995", 0.50000006f, false)] // the year of a new house on the panels
    public void AHouseBeginsWithTheYearAndClassEnteredForTheOther(int baujahr, string baualter, float aussenwand, bool isSeenBefore)
    {
        if (isSeenBefore)
            Data.LoadTervanaHaus();
        Data.LoadHaus();
        MessageHandler.Instance.SetHausBaujahr(Sender.GUI, baujahr);
        var rooms = Data.LoadTervanaHaus();
        Assert.Equal((baujahr, baualter), (rooms.Baujahr, rooms.Current_Typologie.Baualter));
        Assert.False(Haus.IsTervanaErfasst(m_projekt.Projekt));

        Data.Current_Projekt = new Projekt();
        if (isSeenBefore)
            Data.LoadHaus();
        Data.LoadTervanaHaus().Baujahr = baujahr;
        Data.LoadHaus();
        Assert.Equal((baujahr, aussenwand), (Data.Current_Bauteile!.Baujahr, (float)Data.Current_Bauteile.UWert_AussenWand));
    }

    [Fact]
    public void ACorrectedYearFollowsUntilOneIsEnteredThere()
    {
        foreach (var (baujahr, x) in ((int, decimal)[])[(1964, 0), (1975, 2.1m)])
        {
            Data.LoadHaus();
            MessageHandler.Instance.SetHausBaujahr(Sender.GUI, baujahr);
            var rooms = Data.LoadTervanaHaus();
            Assert.Equal(baujahr, rooms.Baujahr);
            rooms.AddRaum(x, 0, x + 2.1m, 2.1m).Wand(WandAusrichtung.unten).AddHeizung(x + 1);
        }

        // Stamps count seconds, and nobody enters a year in the one in which the house is made.
        TestDatabase.Execute("UPDATE Bauteil SET StampCreate = '2020-01-01 12:00:00.+01:00'");
        Data.LoadTervanaHaus().Baujahr = 1970;
        Data.LoadHaus();
        Assert.Equal(1975, Data.Current_Bauteile!.Baujahr);

        Data.Current_Projekt = new Projekt();
        foreach (var (baujahr, aussenwand) in ((int, float)[])[(1964, 1.4f), (1975, 1.0000001f)])
        {
            Data.LoadTervanaHaus().Baujahr = baujahr;
            Data.LoadHaus();
            Assert.Equal((baujahr, aussenwand), (Data.Current_Bauteile!.Baujahr, (float)Data.Current_Bauteile.UWert_AussenWand));
        }

        // Older programs gave the 1 of a class as if it had been typed.
        TestDatabase.Execute("UPDATE Bauteil SET UWert_AussenWand = 1, UWert_KellerDecke = 1, UWert_Fenster_Einfach = 5");
        Data.LoadTervanaHaus().Baujahr = 1950;
        Data.LoadHaus();
        Assert.Equal((1.4f, 1.5000001f), ((float)Data.Current_Bauteile!.UWert_AussenWand, (float)Data.Current_Bauteile.UWert_KellerDecke));
        TestDatabase.Execute("UPDATE Bauteil SET UWert_KellerDecke = 1.5, UWert_Fenster_Einfach = 5");
        Data.LoadHaus();
        MessageHandler.Instance.SetHausBaujahr(Sender.GUI, 1964);
        Assert.Equal(1.0000001f, (float)Data.Current_Bauteile.UWert_KellerDecke);
    }

    [Fact]
    public void AYearEnteredAsANewHouseHasItStaysWhenAllUValuesAreTypedAndReachesTheOther()
    {
        var hub = MessageHandler.Instance;
        Data.LoadHaus();
        TestDatabase.Execute("UPDATE Bauteil SET StampCreate = '2020-01-01 12:00:00.+01:00'");
        hub.SetHausBaujahr(Sender.GUI, 1964);
        Data.LoadTervanaHaus();
        Data.LoadHaus();
        hub.SetHausBaujahr(Sender.GUI, 1995);
        foreach (var set in (Action<Sender, double, int>[])
            [hub.SetUWert_Dach, hub.SetUWert_ObersteGeschossDecke, hub.SetUWert_AussenWand, hub.SetUWert_KellerDecke])
            set(Sender.GUI, 0.2, 1);
        Data.LoadHaus();
        Assert.Equal((1995, 0.2), (Data.Current_Bauteile!.Baujahr, Data.Current_Bauteile.UWert_Dach));
        Assert.Equal(1995, Data.LoadTervanaHaus().Baujahr);
    }

    [Theory]
    [InlineData(HouseUse.Einfamilien, HouseSituation.Eckhaus, Typologie_GebaeudeTyp.Einfamilienhaus_Reihenhaus, "RH_E")]
    [InlineData(HouseUse.Einfamilien, HouseSituation.Reihenhaus, Typologie_GebaeudeTyp.Einfamilienhaus_Reihenhaus, "RH_E")]
    [InlineData(HouseUse.Zweifamilien, HouseSituation.Freistehend, Typologie_GebaeudeTyp.kleines_Mehrfamilienhaus, "MFH_E")]
    [InlineData(HouseUse.Mehrfamilien, HouseSituation.Reihenhaus, Typologie_GebaeudeTyp.kleines_Mehrfamilienhaus, "MFH_E")]
    public void RoomsBeginWithTheTypeOfTheOtherHouseAndFollowIt(HouseUse nutzung, HouseSituation lage, Typologie_GebaeudeTyp typ, string klasse)
    {
        var panels = Data.LoadHaus();
        MessageHandler.Instance.SetHausBaujahr(Sender.GUI, 1964);
        Assert.Equal("EFH_E", Data.LoadTervanaHaus().Typologie_Kategorie);
        (panels.HausNutzung, panels.HausLage) = (nutzung, lage);
        var rooms = Data.LoadTervanaHaus();
        Assert.Equal((1964, typ, klasse), (rooms.Baujahr, rooms.Typologie_GebaeudeTyp, rooms.Typologie_Kategorie));

        // Somebody knows better.
        TestDatabase.Execute("UPDATE Haus SET StampCreate = '2020-01-01 12:00:00.+01:00'");
        rooms.Typologie_GebaeudeTyp = Typologie_GebaeudeTyp.grosses_Mehrfamilienhaus;
        Assert.Equal(Typologie_GebaeudeTyp.grosses_Mehrfamilienhaus, Data.LoadTervanaHaus().Typologie_GebaeudeTyp);
    }

    /// <summary>Nobody has edited it, but it was made with values of its own.</summary>
    [Theory]
    [InlineData(1956)] // its own
    [InlineData(1970)]
    public void TheSampleHouseKeepsItsUValuesOnceItsRoomsWereSeen(int baujahr)
    {
        using var packaged = new TestProjekt(TestDatabase.OpenPackaged);
        Data.Current_Projekt = Data.Projekte.Single(projekt => projekt.Bezeichnung == "Demoprojekt");
        Data.LoadHaus();
        var before = UWerte();
        Data.LoadTervanaHaus().Baujahr = baujahr;
        Data.LoadHaus();
        Assert.Equal((baujahr, before), (Data.Current_Bauteile!.Baujahr, UWerte()));

        static string UWerte() => TestDatabase.Rows("SELECT UWert_Dach, UWert_ObersteGeschossDecke, UWert_AussenWand, UWert_KellerDecke FROM Bauteil");
    }

    /// <summary>What it would take over from the other one has to wait.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AHouseOpensWhileNothingCanBeWritten(bool isYearOfRooms)
    {
        Data.LoadHaus();
        var rooms = Data.LoadTervanaHaus();
        if (isYearOfRooms)
        {
            rooms.Baujahr = 1964;
        }
        else
        {
            Data.LoadHaus();
            MessageHandler.Instance.SetHausBaujahr(Sender.GUI, 1964);
        }

        var other = new SqliteDatabase(TestDatabase.Manager.SqliteConnection.DatabasePath);
        other.ExecuteNonQuery("BEGIN IMMEDIATE TRANSACTION");
        Assert.Equal(isYearOfRooms ? (1995, 1964) : (1964, 2016), Years());
        other.Close();
        Assert.Equal((1964, 1964), Years());

        static (int Panels, int Rooms) Years()
        {
            Data.LoadHaus();
            var panels = Data.Current_Bauteile!.Baujahr;
            Assert.Equal(Data.LoadTervanaHaus().Baujahr, Data.LoadTervanaHausErfassungsbogen().Baujahr);
            return (panels, Data.Current_Haus!.Baujahr);
        }
    }

    [Fact]
    public void AYearThatNobodyEnteredStaysWhereItIsAndAnEnteredOneIsKept()
    {
        Data.LoadHaus();
        MessageHandler.Instance.SetUWert_AussenWand(Sender.GUI, 0.2);
        Assert.Equal(2016, Data.LoadTervanaHaus().Baujahr);
        Data.LoadHaus();
        Assert.Equal(1995, Data.Current_Bauteile!.Baujahr);

        // Entered although it stood there: the row has been edited since.
        TestDatabase.Execute("UPDATE Haus SET StampCreate = '2020-01-01 12:00:00.+01:00'");
        MessageHandler.Instance.SetHausBaujahr(Sender.GUI, 1964);
        Assert.Equal(2016, Data.LoadTervanaHaus().Baujahr);
    }

    [Fact]
    public void AHouseOfRoomsHasAnyNumberOfCellarsAndKeepsItsGroundStorey()
    {
        var haus = Data.LoadTervanaHaus();
        Assert.Equal([1], haus.Geschosse.Keys);
        Assert.Equal((Geschosstyp.Keller, Geschosstyp.Normal), (haus.AddFloorTervana(-1).Geschosstyp, haus.AddFloorTervana(2).Geschosstyp));
        TestDatabase.Execute("UPDATE Geschoss SET IsActive = NULL, IsBeheizt = NULL");

        haus = Data.LoadTervanaHausErfassungsbogen();
        haus.RemoveFloor(1);
        haus.RemoveFloor(2);
        Assert.Equal([-1, 1], haus.Geschosse.Keys);
        Assert.Equal(1, haus.Erdgeschoss.SortNum);
        Assert.True(haus.Erdgeschoss is { Active: true, Beheizt: true });
        Assert.Equal((2016, Typologie_GebaeudeTyp.Einfamilienhaus_Freistehend), (haus.Baujahr, haus.Current_Typologie.Gebaeudetyp));
    }

    [Fact]
    public void AHouseOfRoomsAlwaysHasAGroundStorey()
    {
        Data.LoadTervanaHaus();
        TestDatabase.Execute("DELETE FROM Geschoss");
        m_projekt.Restart();
        Assert.Equal(1, Data.LoadTervanaHaus().Erdgeschoss.SortNum);
    }

    private static void PutIntoOneRow(Haus rooms, Haus panels)
    {
        foreach (var (number, geschoss) in rooms.Geschosse)
            TestDatabase.Execute($"UPDATE Raum SET Geschoss_UUID = '{panels.Geschosse[number].UUID}' WHERE Geschoss_UUID = '{geschoss.UUID}'");
        foreach (var table in (string[])["Tuer", "Fenster"])
            TestDatabase.Execute($"UPDATE {table} SET Vorlage_Haus_UUID = '{panels.UUID}' WHERE IsVorlage = 1");
        foreach (var table in (string[])["Waermeerzeuger", "Heizkreis"])
            TestDatabase.Manager.Insert2DB(table, "Haus_UUID", panels.UUID.ToString());
        panels.Baujahr = 1956;
        TestDatabase.Manager.DeleteWithChildren("Haus", rooms.UUID);
    }
}
