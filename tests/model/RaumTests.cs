using System.Text.RegularExpressions;
using Pelvora.KVARONativeLib;
using Pelvora.Model;
using Pelvora.Plan;
using Pelvora.Storage;
using Pelvora.Tests.Storage;
using Xunit;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Tests.Model;

public sealed partial class RaumTests : IDisposable
{
    private readonly TestProjekt m_projekt = new();

    private static Haus Haus => DataManager.Instance.Current_Haus!;

    public RaumTests() => DataManager.Instance.LoadTervanaHaus();

    public void Dispose() => m_projekt.Dispose();

    [Fact]
    public void ARoomOnOneTileIsStoredWithItsUsualValues()
    {
        var raum = Haus.AddRaum(0, 0, 2.1m, 2.1m);

        Assert.Equal("R1 1 20 0.5 0 2.6 4 0 1", Rows(
            "SELECT Name, GeschossNr, Temperatur, Luftwechselrate, Nutzungsart, Raumhoehe, Raumflaeche, Aufstellraum, Beheizt FROM Raum"));
        Assert.Equal("0 4 2 0.4|1 2 2 0.4|2 3 2 0.4|3 1 2 0.4",
            Rows("SELECT SortNum, Ausrichtung, Wandlaenge, round(U_Wert, 6) FROM Wand WHERE Raum_UUID <> '' ORDER BY SortNum"));
        Assert.Equal(("R2", 2), (Haus.AddRaum(2.1m, 0, 4.2m, 2.1m).Name, Haus.Erdgeschoss.Raeume.Count));
        Assert.Equal(4, raum.Grundriss.Flaeche);
    }

    [Fact]
    public void OpeningChangesNothing()
    {
        var raum = Haus.AddRaum(0, 0, 2.1m, 2.1m);
        Haus.AddRaum(2.1m, 0, 4.2m, 2.1m);
        raum.Wand(WandAusrichtung.rechts).AddTuer(1);
        raum.Wand(WandAusrichtung.unten).AddFenster(1).Breite = 1.2;
        TestDatabase.Execute("UPDATE Projekt SET StampEdit = 'never'");
        var before = TestDatabase.Dump();

        m_projekt.Restart();
        DataManager.Instance.LoadTervanaHaus();

        Assert.Equal(before, TestDatabase.Dump());
        raum = Haus.AlleRaeume[raum.UUID];
        Assert.Equal([WandAusrichtung.unten, WandAusrichtung.rechts, WandAusrichtung.oben, WandAusrichtung.links],
            raum.RaumWaende.Values.Select(wand => wand.Ausrichtung));
        Assert.Equal((1, 1.2), (raum.Tueren.Count, raum.Fenster.Values.Single().Breite));
    }

    [Fact]
    public void ARoomKnowsWhatLiesOverAndUnderIt()
    {
        var unten = Haus.AddRaum(0, 0, 4.2m, 2.1m);
        Assert.Equal((Bauteil_Angrenzart.Aussenluft, Bauteil_Angrenzart.Erdreich), (unten.GetAngrenzartDecke(), unten.GetAngrenzartBoden()));

        Haus.AddFloorTervana(2);
        var (oben, daneben) = (Haus.AddRaum(2.1m, 0, 4.2m, 2.1m, geschoss: 2), Haus.AddRaum(4.2m, 0, 6.3m, 2.1m, geschoss: 2));
        oben.Beheizt = false;
        Assert.Equal(Bauteil_Angrenzart.unbeheizt, unten.GetAngrenzartDecke());
        Assert.Equal((Bauteil_Angrenzart.beheizt, Bauteil_Angrenzart.Aussenluft), (oben.GetAngrenzartBoden(), daneben.GetAngrenzartBoden()));
    }

    [Fact]
    public void AWallTakenToAnotherSideIsStoredThereAndDrawnThere()
    {
        var wand = Haus.AddRaum(0, 0, 2.1m, 2.1m).Wand(WandAusrichtung.links);
        wand.ChangeAusrichtung(WandAusrichtung.rechts);
        Assert.Equal("2 Wand_rechts_" + wand.UUID, Rows($"SELECT Ausrichtung, Name FROM Wand WHERE UUID = '{wand.UUID}'"));

        var lines = wand.GetWallLines();
        Assert.Equal((wand.UUID, WandAusrichtung.rechts, true), (lines.refGuid, lines.Ausrichtung, lines.isAussenwand));
    }

    [Fact]
    public void WhatSitsBetweenTwoRoomsBelongsToBoth()
    {
        var (links, rechts) = (Haus.AddRaum(0, 0, 2.1m, 2.1m), Haus.AddRaum(2.1m, 0, 4.2m, 2.1m));
        var tuer = links.Wand(WandAusrichtung.rechts).AddTuer(1);
        var fenster = links.Wand(WandAusrichtung.unten).AddFenster(1);

        Assert.Equal([links.Wand(WandAusrichtung.rechts), rechts.Wand(WandAusrichtung.links)], tuer.Waende);
        Assert.Same(tuer, rechts.Tueren[tuer.UUID]);
        Assert.Equal((0, 1), (rechts.Fenster.Count, Assert.Single(fenster.Waende).Elemente.Count()));

        Reopen();
        Assert.Equal(2, Haus.AlleRaeume[rechts.UUID].Tueren[tuer.UUID].Waende.Count);
        Assert.True(Haus.AlleRaeume[rechts.UUID].Delete());
        Assert.Empty(Haus.AlleRaeume[links.UUID].Tueren);
        Assert.Equal("0 1", Rows("SELECT (SELECT count(*) FROM Tuer WHERE IsVorlage IS NULL), count(*) FROM Raum"));
    }

    [Fact]
    public void ADoorStandsOnTheFloorWhateverItsHeight()
    {
        var tuer = Haus.AddRaum(0, 0, 2.1m, 2.1m).Wand(WandAusrichtung.oben).AddTuer(0.9m);
        Assert.Equal((0.9f, 1.4f, 2.1f), (tuer.PositionX, tuer.PositionY, tuer.PositionZ));
        tuer.Hoehe = 2.2;
        Assert.Equal("1.5", Rows("SELECT PositionY FROM Tuer WHERE IsVorlage IS NULL"));
        Reopen();
        tuer = Haus.AlleRaeume.Values.Single().Tueren.Values.Single();
        tuer.Hoehe = 2;
        Assert.Equal(1.4f, tuer.PositionY);
    }

    [Fact]
    public void AStepIsTakenBackWholeAndWhatWasEnteredSinceStays()
    {
        var (links, mitte, rechts) = (Haus.AddRaum(0, 0, 2.1m, 2.1m), Haus.AddRaum(2.1m, 0, 4.2m, 2.1m), Haus.AddRaum(4.2m, 0, 6.3m, 2.1m));
        links.Wand(WandAusrichtung.rechts).AddTuer(1);
        mitte.Wand(WandAusrichtung.rechts).AddTuer(1);
        rechts.Wand(WandAusrichtung.oben).AddFenster(5);
        rechts.Name = "Bad";
        var stored = WithoutStamps();
        var before = Haus.TakeSnapshot(1);

        Haus.Apply(Haus.Erdgeschoss.Plan.VerbindeRaeume([links.UUID, mitte.UUID, rechts.UUID], []));
        Assert.Equal("1 4 0 1", Rows("SELECT (SELECT count(*) FROM Raum), (SELECT count(*) FROM Wand), " +
            "(SELECT count(*) FROM Tuer WHERE IsVorlage IS NULL), (SELECT count(*) FROM Fenster WHERE IsVorlage IS NULL)"));
        Assert.Single(Haus.AlleRaeume.Values.Single().Fenster);

        var after = Haus.TakeSnapshot(1);
        Haus.AlleRaeume[links.UUID].Temperatur = 23;
        Haus.Restore(1, before.Without(after), after.Without(before));
        Assert.Equal((3, 23), (Haus.AlleRaeume.Count, Haus.AlleRaeume[links.UUID].Temperatur));
        Haus.AlleRaeume[links.UUID].Temperatur = 20;
        Assert.Equal(stored, WithoutStamps());
        Assert.Equal([1, 2, 1], Haus.AlleRaeume.Values.Select(raum => raum.Tueren.Count));
    }

    [Fact]
    public void ARefusedStepLeavesFileAndMemoryAsTheyWere()
    {
        var raum = Haus.AddRaum(0, 0, 2.1m, 2.1m);
        raum.Wand(WandAusrichtung.rechts).AddFenster(1);
        var before = TestDatabase.Dump();
        TestDatabase.Execute("CREATE TRIGGER voll BEFORE UPDATE ON Fenster BEGIN SELECT RAISE(ABORT, 'voll'); END");

        var breiter = Haus.Erdgeschoss.Plan.RaumVerlaengernVerkuerzen(raum.Wand(WandAusrichtung.oben).UUID, 3, WandAusrichtung.rechts);
        Assert.Throws<SqliteException>(() => Haus.Apply(breiter));

        Assert.Equal(before, TestDatabase.Dump());
        raum = Haus.AlleRaeume[raum.UUID];
        Assert.Equal((4, 1), (raum.Grundriss.Flaeche, raum.Wand(WandAusrichtung.rechts).Elemente.Count()));
        TestDatabase.Execute("DROP TRIGGER voll");
        Haus.Apply(breiter);
        Assert.Equal((6, 3.1f), (raum.Raumflaeche, raum.Fenster.Values.Single().PositionX));
    }

    [Fact]
    public void WhatThePlanDecidesIsWhatIsStored()
    {
        var random = new Random(5);
        for (var i = 0; i < 9; i++)
        {
            foreach (var wand in Haus.AddRaum(i % 3 * 3, i / 3 * 3, i % 3 * 3 + 3, i / 3 * 3 + 3).RaumWaende.Values)
                wand.AddFenster(wand.IsHorizontal ? wand.PositionX : wand.PositionZ);
        }

        for (var step = 0; step < 40; step++)
        {
            var plan = Haus.Erdgeschoss.Plan;
            var wand = random.GetItems([.. plan.Raeume.SelectMany(raum => raum.RaumWaende)], 1)[0];
            var ende = wand.Box.isHorizontal ? WandAusrichtung.rechts : WandAusrichtung.oben;
            Haus.Apply(step % 10 == 9
                ? plan.VerbindeRaeume([.. random.GetItems([.. plan.Raeume.Select(raum => raum.UUID)], 2).Distinct()], [])
                : plan.RaumVerlaengernVerkuerzen(wand.UUID, wand.Laenge + random.Next(-8, 9) * 0.1m, ende));
        }

        var shown = Describe();
        Reopen();
        Assert.Equal(shown, Describe());
        Assert.InRange(Haus.AlleRaeume.Count, 5, 8);
        Assert.Equal(0, TestDatabase.Count("SELECT count(*) FROM Wand WHERE Raum_UUID <> '' AND Raum_UUID NOT IN (SELECT UUID FROM Raum)"));

        static string Describe()
        {
            var plan = Haus.Erdgeschoss.Plan;
            return string.Join('\n',
            [
                .. plan.Raeume.SelectMany(raum => raum.RaumWaende.Select(wand => $"{raum.UUID} {wand.UUID} {wand.Ausrichtung} {wand.SortNum} " +
                    $"{wand.Box.leftX:0.####} {wand.Box.rightX:0.####} {wand.Box.frontZ:0.####} {wand.Box.backZ:0.####}")),
                .. plan.Elemente.OrderBy(element => element.UUID).Select(element => $"{element.UUID} {element.Mitte} {string.Join(' ', element.ParentRaumwaende)}"),
            ]);
        }
    }

    [Fact]
    public void ACopiedStoreyHasRoomsOfItsOwn()
    {
        var (links, rechts) = (Haus.AddRaum(0, 0, 2.1m, 2.1m), Haus.AddRaum(2.1m, 0, 4.2m, 2.1m));
        links.Wand(WandAusrichtung.rechts).AddTuer(1);
        links.Wand(WandAusrichtung.unten).AddFenster(1);
        rechts.Wand(WandAusrichtung.unten).AddFenster(3);
        (rechts.Nutzungsart, rechts.Temperatur, rechts.Aufstellraum) = (RaumNutzungsArt.Kueche, 22, true);
        TestDatabase.Manager.Insert2DB("Heizung", "Wand_UUID", rechts.Wand(WandAusrichtung.oben).UUID.ToString());
        TestDatabase.Manager.InsertObject(
            new dbCRUD { TableName = "HeizkreisRaum", Keys = ["Heizkreis_UUID", "Raum_UUID"], Values = ["1", rechts.UUID.ToString()] }, false);

        Haus.Erdgeschoss.CopyRaeume(Haus.AddFloorTervana(2));

        Assert.Equal("4 16 2 4", Rows("SELECT (SELECT count(*) FROM Raum), (SELECT count(*) FROM Wand), " +
            "(SELECT count(*) FROM Tuer WHERE IsVorlage IS NULL), (SELECT count(*) FROM Fenster WHERE IsVorlage IS NULL)"));
        Raum[] oben = [.. Haus.Geschosse[2].Raeume.Values];
        Assert.Equal("1 1", Rows($"SELECT (SELECT count(*) FROM Heizung WHERE Wand_UUID = '{oben[1].Wand(WandAusrichtung.oben).UUID}'), " +
            $"(SELECT count(*) FROM HeizkreisRaum WHERE Heizkreis_UUID = '1' AND Raum_UUID = '{oben[1].UUID}')"));
        Assert.Equal([("R3", 20, false), ("R4", 22, false)], oben.Select(raum => (raum.Name, raum.Temperatur, raum.Aufstellraum)));
        Assert.Equal(oben, oben[0].Tueren.Values.Single().Waende.Select(wand => wand.ParentRaum));
        Assert.True(rechts.Aufstellraum);
    }

    [Fact]
    public void ARoomStandsOnItsStoreyWhateverNumberItsRowNames()
    {
        Haus.AddFloorTervana(2);
        var raum = Haus.AddRaum(0, 0, 2.1m, 2.1m, geschoss: 2);
        TestDatabase.Execute("UPDATE Raum SET GeschossNr = 1"); // the storeys were numbered anew

        Reopen();
        Haus.Apply(Haus.Geschosse[2].Plan.RaumVerlaengernVerkuerzen(raum.Wand(WandAusrichtung.oben).UUID, 3, WandAusrichtung.rechts));

        Assert.Equal(6, Haus.Geschosse[2].Raeume[raum.UUID].Raumflaeche);
        Assert.Equal(3.2m, Haus.AlleRaeume[raum.UUID].Wand(WandAusrichtung.oben).BottomLeftOuterPointStorey.y);
    }

    [Fact]
    public void ARoomWithoutAllItsWallsIsKeptAndNamedInTheLog()
    {
        var (offen, schief) = (Haus.AddRaum(0, 0, 2.1m, 2.1m), Haus.AddRaum(2.1m, 0, 4.2m, 2.1m));
        TestDatabase.Execute($"DELETE FROM Wand WHERE UUID = '{offen.Wand(WandAusrichtung.oben).UUID}'");
        TestDatabase.Execute($"UPDATE Wand SET Ausrichtung = 'x' WHERE UUID = '{schief.Wand(WandAusrichtung.links).UUID}'");

        Reopen();

        Assert.NotNull(Haus.AlleRaeume[schief.UUID].Wand(WandAusrichtung.links));
        Assert.Equal([3, 4], Haus.AlleRaeume.Values.Select(raum => raum.RaumWaende.Count));
        var log = Logger.Instance.GetLog();
        Assert.Contains(offen.UUID.ToString(), log);
        Assert.Contains(schief.UUID.ToString(), log);
    }

    private void Reopen()
    {
        m_projekt.Restart();
        DataManager.Instance.LoadTervanaHaus();
    }

    private static string WithoutStamps() => StampEdit().Replace(TestDatabase.Dump(), "");

    private static string Rows(string query) => TestDatabase.Rows(query);

    [GeneratedRegex("StampEdit=[^;]*;")]
    private static partial Regex StampEdit();
}
