using Pelvora.Model;
using Pelvora.Storage;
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
}
