using Pelvora.Model;
using Pelvora.Plan;
using Pelvora.Storage;
using Pelvora.Tests.Storage;
using Xunit;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Tests.Model;

/// <summary>Heat generator, circuits, pumps, manifolds and fittings.</summary>
public sealed class HeizkreisTests : IDisposable
{
    private readonly TestProjekt m_projekt = new();

    public HeizkreisTests() => DataManager.Instance.LoadTervanaHaus();

    private static Haus Haus => DataManager.Instance.Current_Haus!;

    public void Dispose() => m_projekt.Dispose();

    [Fact]
    public void NewRowsHoldOnlyWhatDiffersFromAnEmptyCell()
    {
        var kreis = Haus.Heizkreise.Values.Single();
        kreis.Pumpe_Vorhanden = true;
        kreis.CreateSondereinbau();

        Assert.Equal($"  {DateTime.Today.Year} 85 85 1", TestDatabase.Rows("SELECT Hersteller, Typ, Baujahr, MaxKesseltemperatur, MaxVorlauftemperatur, " +
            "coalesce(Waermequelle, Brennwert, MaxRuecklauftemperatur, Anlagentyp) IS NULL FROM Waermeerzeuger"));
        Assert.Equal("Heizkreis 1 1", TestDatabase.Rows("SELECT Bezeichnung, coalesce(Vorlauftemperatur, Mischer_Typ, Fussbodenheizkreis) IS NULL FROM Heizkreis"));
        Assert.Equal("Biral A 12 2''x170mm Biral 5 3 1", TestDatabase.Rows(
            "SELECT Name, Hersteller, Nennweite, Energielabel, coalesce(Typ, Austauschbar, Waermeerzeuger_UUID) IS NULL FROM Heizkreispumpe"));
        Assert.Equal("Schmutzfänger DN 15 5 1", TestDatabase.Rows("SELECT Beschreibung, Kvs, Typ IS NULL FROM Sondereinbau"));
        Assert.Equal("Ohne WMZ | Kvs: 5,00", kreis.Sondereinbauten[0].Info);

        Reopen();
        kreis = Haus.Heizkreise.Values.Single();
        Assert.Equal(Heizkreispumpe.PumpList[0], kreis.Pumpe!.PumpData);
        kreis.Pumpe_Vorhanden = false;
        Assert.Equal(0, TestDatabase.Count("SELECT count(*) FROM Heizkreispumpe"));
    }

    [Fact]
    public void ADeletedCircuitLeavesNothingBehindAndARefusedOneStaysWhole()
    {
        var (alt, neu) = (Haus.Heizkreise.Values.Single(), Haus.AddHeizkreis());
        var raum = Haus.AddRaum(0, 0, 5.1m, 2.6m);
        foreach (var wand in raum.RaumWaende.Values.Take(3))
            wand.AddHeizung(1);
        alt.Pumpe_Vorhanden = true;
        alt.CreateSondereinbau();
        var before = TestDatabase.Dump();
        TestDatabase.Execute("CREATE TRIGGER fest BEFORE DELETE ON Sondereinbau BEGIN SELECT RAISE(ABORT, 'fest'); END");

        Assert.False(alt.Delete());
        Assert.Equal(before, TestDatabase.Dump());
        Assert.Equal((3, 1, 1, 2), (alt.Heizungen.Count, alt.Raeume.Count, alt.Sondereinbauten.Count, Haus.Heizkreise.Count));
        Assert.Equal((true, 0, 0), (alt.Pumpe_Vorhanden, neu.Heizungen.Count, neu.Raeume.Count));

        TestDatabase.Execute("DROP TRIGGER fest");
        Assert.True(alt.Delete());
        Assert.DoesNotContain(alt.UUID.ToString(), TestDatabase.Dump());
        Assert.Equal((3, raum, neu), (neu.Heizungen.Count, neu.Raeume.Single(), raum.Heizkreise.Single()));
    }

    [Fact]
    public void TheLastFloorCircuitGoesWithItsSurfaces()
    {
        var raum = Haus.AddRaum(0, 0, 5.1m, 2.6m);
        Haus.Heizkreise.Values.First().RemoveRaum(raum);
        Haus.FUSSBODEN_VORLAGE_ACTIVE = true;
        var kreis = raum.Wand(WandAusrichtung.unten).AddHeizung(1).Heizkreis!;

        Assert.True(kreis.Delete(pRemoveHeizungen: true));
        Assert.Empty(raum.Heizkoerper);
        Assert.Equal(Haus.Heizkreise.Values.Single(), raum.Heizkreise.Single());
        Assert.DoesNotContain(kreis.UUID.ToString(), TestDatabase.Dump());
    }

    [Fact]
    public void ARoomLeavesACircuitWithItsSurfacesOrNotAtAll()
    {
        var (alt, neu) = (Haus.Heizkreise.Values.Single(), Haus.AddHeizkreis());
        var raum = Haus.AddRaum(0, 0, 5.1m, 2.6m);
        raum.Wand(WandAusrichtung.unten).AddHeizung(1);
        var before = TestDatabase.Dump();
        TestDatabase.Execute("CREATE TRIGGER fest BEFORE DELETE ON HeizkreisRaum BEGIN SELECT RAISE(ABORT, 'fest'); END");

        Assert.Throws<SqliteException>(() => raum.SetHeizkreise([neu]));
        Assert.Equal(before, TestDatabase.Dump());
        Assert.Equal((alt, 1), (raum.Heizkreise.Single(), alt.Heizungen.Count));

        TestDatabase.Execute("DROP TRIGGER fest");
        raum.SetHeizkreise([neu]);
        Assert.Equal((neu, 0), (raum.Heizkreise.Single(), raum.Heizkoerper.Count));
    }

    [Fact]
    public void AFloorHeatingBeginsAtAManifoldOfItsCircuit()
    {
        Haus.FUSSBODEN_VORLAGE_ACTIVE = true;
        var heizung = Haus.AddRaum(0, 0, 5.1m, 2.6m).Wand(WandAusrichtung.unten).AddHeizung(1);
        var (a, b) = (heizung.Heizkreis!, Haus.AddHeizkreis(pFussbodenheizkreis: true));
        b.CreateVerteiler();
        b.CreateVerteiler();

        heizung.SetHeizkreis(b);
        Assert.StartsWith("Anschl.: 0", a.Verteiler[0].Info);
        Assert.StartsWith("Anschl.: 1", b.Verteiler[0].Info);
        b.RemoveVerteiler(b.Verteiler[0]);
        Assert.Equal(("Verteiler 2", 1), (heizung.Verteiler!.Bezeichnung, b.Verteiler.Count));
        b.RemoveAllVerteiler();
        Assert.Equal((null, Guid.Empty), (heizung.Verteiler, heizung.Verteiler_UUID));
    }

    [Theory]
    [InlineData(WandAusrichtung.links)]
    [InlineData(WandAusrichtung.rechts)]
    public void TheGeneratorStandsHalfTheShorterSideWallInFrontOfTheLowerOne(WandAusrichtung kurz)
    {
        // A rectangle with a corner cut out above, so that one side wall is shorter.
        var raum = Haus.AddRaum(0, 0, 4, 3.6m);
        var anbau = kurz == WandAusrichtung.rechts ? Haus.AddRaum(0, 3.6m, 2, 4.1m) : Haus.AddRaum(2, 3.6m, 4, 4.1m);
        Haus.Apply(Haus.Erdgeschoss.Plan.VerbindeRaeume([raum.UUID, anbau.UUID], []));
        Assert.Equal([3.5m, 4m], raum.RaumWaende.Values.Where(wand => !wand.IsHorizontal).Select(wand => wand.Laenge).Where(laenge => laenge > 1).Order());
        Haus.Waermeerzeuger.SetAufstellraum(raum);
        Check();
        Reopen();
        Check();

        static void Check()
        {
            var place = Haus.Waermeerzeuger.Position!.Value;
            Assert.Equal((2, 1.2m, 1.75m), (place.x, place.y, place.z));
        }
    }

    [Fact]
    public void RoomsCapturedByFormsHaveTheSameHeating()
    {
        DataManager.Instance.LoadTervanaHausErfassungsbogen();
        Haus.AddHeizkreis();
        var raum = Haus.Erdgeschoss.AddRaum();
        Assert.Equal(["Heizkreis 1"], raum.Heizkreise.Select(kreis => kreis.Bezeichnung));
        var heizkoerper = raum.AddHeizung(pFussbodenheizung: false);
        raum.AddHeizung(pFussbodenheizung: true);
        Assert.Equal("Guss | Leistung: 75 W | Entfernung: Nah", heizkoerper.Info);

        m_projekt.Restart();
        DataManager.Instance.LoadTervanaHausErfassungsbogen();
        raum = Haus.Erdgeschoss.AssistentRaeume.Single();
        Assert.Equal(["Heizkörper 1", "Fußbodenheizung 1"], raum.Heizkoerper.Select(heizung => heizung.Bezeichnung));
        Assert.Equal(["Heizkreis 1", "Fußbodenheizkreis 3"], raum.Heizkreise.Select(kreis => kreis.Bezeichnung));
        Assert.Equal("Verteiler 1", raum.Heizkoerper[1].Verteiler!.Bezeichnung);
        Assert.True(raum.RemoveHeizung(raum.Heizkoerper[0]));
        Assert.Equal([0, 0, 1], Haus.Heizkreise.Values.Select(kreis => kreis.Heizungen.Count));
    }

    private void Reopen()
    {
        m_projekt.Restart();
        DataManager.Instance.LoadTervanaHaus();
    }
}
