using Pelvora.Model;
using Pelvora.Plan;
using Pelvora.Tests.Storage;
using Xunit;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Tests.Model;

/// <summary>Heating surfaces of a drawn house.</summary>
public sealed class HeizungTests : IDisposable
{
    private readonly TestProjekt m_projekt = new();

    public HeizungTests() => DataManager.Instance.LoadTervanaHaus();

    private static Haus Haus => DataManager.Instance.Current_Haus!;

    public void Dispose() => m_projekt.Dispose();

    [Fact]
    public void AFloorHeatingBringsItsCircuitAndManifold()
    {
        var raum = Haus.AddRaum(0, 0, 5.1m, 2.6m);
        Haus.FUSSBODEN_VORLAGE_ACTIVE = true;
        raum.Wand(WandAusrichtung.unten).AddHeizung(1);
        Check();
        m_projekt.Restart();
        DataManager.Instance.LoadTervanaHaus();
        Check();

        // Also in a circuit that has lost its manifolds.
        Haus.Heizkreise.Values.Last().RemoveAllVerteiler();
        Assert.NotNull(Haus.AlleRaeume.Values.Single().Wand(WandAusrichtung.oben).AddHeizung(1).Verteiler);

        static void Check()
        {
            var heizung = Haus.AlleRaeume.Values.Single().Heizkoerper.Values.Single();
            Assert.Equal(("Fußbodenheizung 1", "FBH 1"), (heizung.Bezeichnung, heizung.Kurzbezeichnung));
            Assert.Equal(("Heizkreis 2", "Verteiler 1"), (heizung.Heizkreis!.Bezeichnung, heizung.Verteiler!.Bezeichnung));
            Assert.Equal("Aufbau: Nass | Fläche: 12,50 m²", heizung.Info);
            Assert.Equal("Anschl.: 1 | Zuleitung: 0 m | Innendurchmesser: 20 mm", heizung.Verteiler.Info);
            Assert.Equal(["Heizkreis 1", "Heizkreis 2"], heizung.Raum!.Heizkreise.Select(kreis => kreis.Bezeichnung));
        }
    }

    [Fact]
    public void ARadiatorIsLikeItsTemplateAndTouchesItsWall()
    {
        var raum = Haus.AddRaum(0, 0, 5.1m, 2.6m);
        Haus.HEIZKOERPER_VORLAGE.RadiatorTyp = Radiatortyp.Platte;
        Haus.HEIZKOERPER_VORLAGE.Laenge = 1400;
        var heizung = raum.Wand(WandAusrichtung.oben).AddHeizung(2);
        raum.Wand(WandAusrichtung.links).AddHeizung(1);

        Assert.Equal((1.4m, 2f, 2.5f), (heizung.PlanBreite, heizung.PositionX, heizung.PositionZ));
        Assert.Equal("Heizkörper 1 HK 1 1 1 1 1|Heizkörper 2 HK 2 1 1 1 1", TestDatabase.Rows(
            "SELECT Bezeichnung, Kurzbezeichnung, RadiatorTyp, Entfernung, Flaeche, Normtemperatur IS NULL FROM Heizung WHERE IsVorlage IS NULL"));

        heizung.RadiatorTyp = Radiatortyp.Fussbodenheizung;
        Assert.Equal((12.5, 0.6m), (heizung.Flaeche, heizung.PlanBreite));
        heizung.RadiatorTyp = Radiatortyp.Platte;
        Assert.Equal("1", TestDatabase.Rows($"SELECT Flaeche FROM Heizung WHERE UUID = '{heizung.UUID}'"));
    }

    [Fact]
    public void ANewOneTakesEveryValueOfItsTemplate()
    {
        string[] own =
        [
            "ID", "UUID", "StampCreate", "StampEdit", "StampAdded", "StampDeleted", "StampCloudSync", "Wand_UUID", "Raum_CAD_UUID", "Heizkreis_UUID",
            "Verteiler_UUID", "PositionX", "PositionY", "PositionZ", "IsVorlage", "Vorlage_Haus_UUID", "Bezeichnung", "Kurzbezeichnung", "Entfernung", "Flaeche",
        ];
        var values = TestDatabase.Rows("SELECT name FROM pragma_table_info('Heizung')").Split('|').Except(own).ToList();
        Assert.Contains("Ruecklaufventil_Bauform", values);
        TestDatabase.Execute($"UPDATE Heizung SET {string.Join(", ", values.Select(column => column + " = 1"))} WHERE IsVorlage = 1");
        DataManager.Instance.LoadTervanaHaus();
        Haus.AddRaum(0, 0, 5.1m, 2.6m).Wand(WandAusrichtung.oben).AddHeizung(2);

        Assert.All(values, column => Assert.Equal("1", TestDatabase.Rows($"SELECT {column} FROM Heizung WHERE IsVorlage IS NULL")));
    }

    [Fact]
    public void AFloorHeatingOfTheWholeRoomFollowsItsArea()
    {
        var (links, rechts) = (Haus.AddRaum(0, 0, 2.1m, 2.1m), Haus.AddRaum(2.1m, 0, 4.2m, 2.1m));
        Haus.FUSSBODEN_VORLAGE_ACTIVE = true;
        var (ganz, halb) = (links.Wand(WandAusrichtung.unten).AddHeizung(1).UUID, links.Wand(WandAusrichtung.oben).AddHeizung(1).UUID);
        links.Heizkoerper[halb].Flaeche = 2.5;

        var before = Haus.TakeSnapshot(1);
        Haus.Apply(Haus.Erdgeschoss.Plan.VerbindeRaeume([links.UUID, rechts.UUID], []));
        Assert.Equal((8.2, 2.5), Flaechen());

        // What was entered since stays when the step is taken back.
        var after = Haus.TakeSnapshot(1);
        links.Heizkoerper[halb].Flaeche = 3;
        Haus.Restore(1, before, after);
        Assert.Equal((4, 3), Flaechen());

        // Each room has one: together they heat the new room.
        Haus.AlleRaeume[rechts.UUID].Wand(WandAusrichtung.unten).AddHeizung(3);
        Haus.Apply(Haus.Erdgeschoss.Plan.VerbindeRaeume([links.UUID, rechts.UUID], []));
        Assert.Equal((4, 3), Flaechen());

        (double, double) Flaechen()
        {
            var heizungen = Haus.AlleRaeume[links.UUID].Heizkoerper;
            return (heizungen[ganz].Flaeche, heizungen[halb].Flaeche);
        }
    }

    [Fact]
    public void OpeningChangesNothing()
    {
        var raum = Haus.AddRaum(0, 0, 5.1m, 2.6m);
        raum.Wand(WandAusrichtung.oben).AddHeizung(2);
        Haus.FUSSBODEN_VORLAGE_ACTIVE = true;
        raum.Wand(WandAusrichtung.rechts).AddHeizung(2);
        Haus.Waermeerzeuger.SetAufstellraum(raum);
        TestDatabase.Execute("UPDATE Projekt SET StampEdit = 'never'");
        var before = TestDatabase.Dump();

        m_projekt.Restart();
        DataManager.Instance.LoadTervanaHaus();

        Assert.Equal(before, TestDatabase.Dump());
    }

    [Fact]
    public void RadiatorsFollowTheirWallAndKeepTheirCircuitOnACopiedStorey()
    {
        var raum = Haus.AddRaum(0, 0, 5.1m, 2.6m);
        raum.Wand(WandAusrichtung.unten).AddHeizung(2);
        raum.Wand(WandAusrichtung.rechts).AddHeizung(1);
        var rechts = raum.Wand(WandAusrichtung.rechts).Elemente.Single();
        Haus.Apply(Haus.Erdgeschoss.Plan.RaumVerlaengernVerkuerzen(raum.Wand(WandAusrichtung.unten).UUID, 4, WandAusrichtung.rechts));
        Assert.Equal((4, 4f, 1f), (raum.Wand(WandAusrichtung.unten).Laenge, rechts.PositionX, rechts.PositionZ));

        Haus.Erdgeschoss.CopyRaeume(Haus.AddFloorTervana(2));
        Assert.Equal((1, 4), (Haus.Heizkreise.Count, Haus.Heizkreise.Values.Single().Heizungen.Count));
        Assert.Equal(["Heizkörper 1", "Heizkörper 2"], Haus.Geschosse[2].Raeume.Values.Single().Heizkoerper.Values.Select(heizung => heizung.Bezeichnung));
    }

    [Fact]
    public void AJoinedRoomHandsOverCircuitsSurfacesAndGenerator()
    {
        var (links, rechts) = (Haus.AddRaum(0, 0, 2.1m, 2.1m), Haus.AddRaum(2.1m, 0, 4.2m, 2.1m));
        Haus.FUSSBODEN_VORLAGE_ACTIVE = true;
        rechts.Wand(WandAusrichtung.unten).AddHeizung(3);
        Haus.Waermeerzeuger.SetAufstellraum(rechts);
        var before = Haus.TakeSnapshot(1);

        Haus.Apply(Haus.Erdgeschoss.Plan.VerbindeRaeume([links.UUID, rechts.UUID], []));
        var after = Haus.TakeSnapshot(1);
        Assert.Equal((2, 1, links), (links.Heizkreise.Count, links.Heizkoerper.Count, Haus.Waermeerzeuger.Aufstellraum));
        Assert.Equal(links.UUID, Haus.Waermeerzeuger.Aufstellraum_UUID);

        Haus.Restore(1, before, after);
        rechts = Haus.AlleRaeume[rechts.UUID];
        Assert.Equal((1, rechts, rechts.UUID), (Haus.AlleRaeume[links.UUID].Heizkreise.Count, Haus.Waermeerzeuger.Aufstellraum, Haus.Waermeerzeuger.Aufstellraum_UUID));
        Assert.Equal([rechts.Heizkoerper.Values.Single()], Haus.Heizkreise.Values.Last().Verteiler[0].Heizungen);
    }

    [Fact]
    public void SurfacesOfJoinedRoomsHaveNamesOfTheirOwn()
    {
        var (links, rechts) = (Haus.AddRaum(0, 0, 4.1m, 4.1m), Haus.AddRaum(4.1m, 0, 8.2m, 4.1m));
        foreach (var raum in new[] { links, rechts })
        {
            foreach (var seite in new[] { WandAusrichtung.unten, WandAusrichtung.oben })
                raum.Wand(seite).AddHeizung(raum == links ? 2 : 6);
            // Twice the same name, but the user's.
            raum.Wand(WandAusrichtung.oben).AddHeizung(raum == links ? 1 : 7).Bezeichnung = "Typ 22";
        }

        var before = Haus.TakeSnapshot(1);
        Haus.Apply(Haus.Erdgeschoss.Plan.VerbindeRaeume([links.UUID, rechts.UUID], []));
        Assert.Equal("Heizkörper 1 HK 1|Heizkörper 2 HK 2|Typ 22 HK 3|Heizkörper 3 HK 3|Heizkörper 4 HK 4|Typ 22 HK 3", Names());
        Haus.Restore(1, before, Haus.TakeSnapshot(1));
        Assert.Equal("Heizkörper 1 HK 1|Heizkörper 2 HK 2|Typ 22 HK 3|Heizkörper 1 HK 1|Heizkörper 2 HK 2|Typ 22 HK 3", Names());

        static string Names() => TestDatabase.Rows("SELECT Bezeichnung, Kurzbezeichnung FROM Heizung WHERE IsVorlage IS NULL");
    }

    [Fact]
    public void WhatReturnsNamesNoCircuitThatHasGoneSince()
    {
        var raum = Haus.AddRaum(0, 0, 2.1m, 2.1m);
        raum.Wand(WandAusrichtung.unten).AddHeizung(1);
        var before = Haus.TakeSnapshot(1);
        Assert.True(raum.Delete());
        var after = Haus.TakeSnapshot(1);
        var neu = Haus.AddHeizkreis();
        Assert.True(Haus.Heizkreise.Values.First().Delete());

        Haus.Restore(1, before, after);
        Assert.Equal((1, 1), (neu.Raeume.Count, neu.Heizungen.Count));
        Assert.Equal("1", TestDatabase.Rows("SELECT count(DISTINCT Heizkreis_UUID) FROM (SELECT Heizkreis_UUID FROM HeizkreisRaum " +
            "UNION SELECT Heizkreis_UUID FROM Heizung WHERE IsVorlage IS NULL UNION SELECT UUID FROM Heizkreis)"));
    }

    [Theory]
    [InlineData(Radiatortyp.Guss, 1, 0, 0.4)] // no such section in the catalogue
    [InlineData(Radiatortyp.Stahl, 12, 0, 0.72)]
    [InlineData(Radiatortyp.Platte, 0, 300, 0.4)]
    [InlineData(Radiatortyp.Platte, 0, 900, 0.9)]
    [InlineData(Radiatortyp.Platte, 0, 3000, 2)]
    [InlineData(Radiatortyp.Sonderbauform, 0, 3000, 0.6)]
    public void ARadiatorIsAsWideAsItIs(Radiatortyp typ, int glieder, int laenge, double breite)
    {
        var heizung = Haus.AddRaum(0, 0, 2.1m, 2.1m).Wand(WandAusrichtung.unten).AddHeizung(1.9m);
        (heizung.RadiatorTyp, heizung.Hoehe, heizung.Tiefe, heizung.Gliederzahl, heizung.Laenge) = (typ, 600, 110, glieder, laenge);
        Assert.Equal((decimal)breite, heizung.PlanBreite);
        Assert.Equal(2.05m - heizung.PlanBreite / 2, heizung.Mitte);
    }
}
