using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Storage;
using Pelvora.Tests.Storage;
using Xunit;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Tests.Model;

/// <summary>What the catalogues allow a heating surface to be.</summary>
public sealed class HeizungKatalogTests : IDisposable
{
    private readonly TestProjekt m_projekt = new();
    private readonly Raum m_raum;
    private readonly Heizung m_heizung;

    public HeizungKatalogTests()
    {
        DataManager.Instance.LoadTervanaHaus();
        m_raum = Haus.AddRaum(0, 0, 5.1m, 2.6m);
        m_heizung = AddHeizung(1);
    }

    private static Haus Haus => DataManager.Instance.Current_Haus!;

    public void Dispose()
    {
        I18n.Language = 0;
        m_projekt.Dispose();
    }

    [Theory]
    [InlineData(Radiatortyp.Guss, 980, 160, 12, "70 160 220", 160, 1848)]
    [InlineData(Radiatortyp.Guss, 400, 70, 1, "250", 250, 75)] // no such height: 280
    [InlineData(Radiatortyp.Guss, 880, 220, 2, "110 160", 110, 214)]
    [InlineData(Radiatortyp.Stahl, 450, 160, 10, "160 220", 160, 560)]
    [InlineData(Radiatortyp.Roehrenradiator, 190, 185, 3, "65 105 145", 65, 42)]
    public void SectionsHaveTheDepthsOfTheirHeight(Radiatortyp typ, int hoehe, int tiefe, int glieder, string offered, int expected, double leistung)
    {
        m_heizung.ChangeRadiatorTyp(typ);
        m_heizung.Anpassen(() => (m_heizung.Hoehe, m_heizung.Tiefe, m_heizung.Gliederzahl) = (hoehe, tiefe, glieder));
        Assert.Equal((offered, expected, leistung), (string.Join(' ', m_heizung.Tiefen.Select(item => item.value)), m_heizung.Tiefe, m_heizung.Leistung));
        Assert.Equal($"{m_heizung.Hoehe} {expected} {leistung}",
            TestDatabase.Rows($"SELECT Hoehe, Tiefe, CAST(Leistung AS INTEGER) FROM Heizung WHERE UUID = '{m_heizung.UUID}'"));
    }

    [Theory]
    [InlineData(22, 600, 1000, 600, 1000, 1694)]
    [InlineData(22, 600, 1100, 600, 1100, 1863.4)]
    [InlineData(21, 400, 1300, 350, 1300, 1189.5)]
    [InlineData(12, 750, 250, 750, 400, 590)]
    [InlineData(15, 444, 250, 444, 400, 75)] // no such type: nothing to choose from
    public void APanelGivesItsWattsPerMetre(int typ, int hoehe, int laenge, int expectedHoehe, int expectedLaenge, double leistung)
    {
        m_heizung.ChangeRadiatorTyp(Radiatortyp.Platte);
        m_heizung.Leistung = 75;
        m_heizung.Anpassen(() => (m_heizung.HKTyp, m_heizung.Hoehe, m_heizung.Laenge) = (typ, hoehe, laenge));
        Assert.Equal((expectedHoehe, expectedLaenge), (m_heizung.Hoehe, m_heizung.Laenge));
        Assert.Equal(leistung, m_heizung.Leistung, 0.001);
    }

    [Fact]
    public void OnlyAnotherKindLosesTheOutputOfASpecialDesign()
    {
        m_heizung.ChangeRadiatorTyp(Radiatortyp.Sonderbauform);
        Assert.Equal(0, m_heizung.Leistung);
        m_heizung.Leistung = 95.5;
        m_heizung.ChangeRadiatorTyp(Radiatortyp.Sonderbauform);
        m_heizung.Anpassen();
        Assert.Equal(95.5, m_heizung.Leistung);
    }

    [Fact]
    public void AValveIsOneThatItsMakerHas()
    {
        var (vorlauf, ruecklauf) = (m_heizung.Vorlaufventil, m_heizung.Ruecklaufventil);
        vorlauf.Anpassen(() => (vorlauf.Voreinstellbar, m_heizung.Ventileinsatz, vorlauf.Groesse) = (true, true, VentilGroesse.DN_10_3_8));
        Assert.Equal("DN 15 (1/2'')", string.Join(',', vorlauf.Anschluesse));
        Assert.Equal("Anderer Hersteller,Brötje,Danfoss,Heimeier,Kermi,Oventrop", string.Join(',', vorlauf.HerstellerListe));
        Assert.Equal((VentilGroesse.DN_15_1_2, "Danfoss", "Automatisch"), (vorlauf.Groesse, vorlauf.Hersteller, vorlauf.Typ));

        vorlauf.Anpassen(() => (vorlauf.Hersteller, vorlauf.Typ) = ("Kermi", "V1K"));
        vorlauf.Anpassen(() => m_heizung.Ventileinsatz = false);
        Assert.Equal(("Anderer Hersteller", "Automatisch"), (vorlauf.Hersteller, vorlauf.Typ));

        Assert.Equal("Danfoss", ruecklauf.Hersteller);
        ruecklauf.Anpassen(() => ruecklauf.Hersteller = "Oventrop");
        Assert.Equal("Automatisch,F(RLV)", string.Join(',', ruecklauf.Typen));
        ruecklauf.Anpassen(() => ruecklauf.Groesse = VentilGroesse.DN_10_3_8);
        Assert.Equal(("Anderer Hersteller", "Automatisch"), (ruecklauf.Hersteller, ruecklauf.Typ));
    }

    [Fact]
    public void EveryMakerOfferedHasTypesForItsConnection()
    {
        foreach (var typ in (Radiatortyp[])[Radiatortyp.Platte, Radiatortyp.Fussbodenheizung])
        {
            m_heizung.ChangeRadiatorTyp(typ);
            foreach (var einsatz in (bool[])[false, true])
            {
                m_heizung.Ventileinsatz = einsatz;
                foreach (var ventil in (Ventil[])[m_heizung.Vorlaufventil, m_heizung.Ruecklaufventil])
                {
                    foreach (var groesse in ventil.Anschluesse)
                    {
                        ventil.Groesse = (VentilGroesse)groesse.value;
                        foreach (var hersteller in ventil.HerstellerListe)
                        {
                            ventil.Hersteller = (string)hersteller.value;
                            Assert.Equal("Automatisch", ventil.Typen[0].value);
                        }
                    }
                }
            }
        }
    }

    [Fact]
    public void OnlyThePlanNamesInEnglish()
    {
        I18n.Language = 1;
        var zweite = AddHeizung(3);
        Assert.Equal(("Heater 2", "HK 2"), (zweite.Bezeichnung, zweite.Kurzbezeichnung));
        zweite.ChangeRadiatorTyp(Radiatortyp.Fussbodenheizung);
        Assert.Equal(("Circuit 2", "Fußbodenheizung 1"), (zweite.Heizkreis!.Bezeichnung, zweite.Bezeichnung));
    }

    [Fact]
    public void AFloorHeatingGetsACircuitOfItsOwnUnlessItIsAlone()
    {
        Haus.AddHeizkreis();
        var zweite = AddHeizung(3);
        Assert.True(zweite.LeavesHeizkreis(Radiatortyp.Fussbodenheizung));
        Assert.False(zweite.LeavesHeizkreis(Radiatortyp.Platte));

        zweite.ChangeRadiatorTyp(Radiatortyp.Fussbodenheizung);
        Assert.Equal(("Heizkreis 3", "Verteiler 1", "Fußbodenheizung 1"), (zweite.Heizkreis!.Bezeichnung, zweite.Verteiler!.Bezeichnung, zweite.Bezeichnung));
        Assert.Equal([zweite.Heizkreis], zweite.GetHeizkreise());
        Assert.Equal([Haus.Heizkreise.Values.First()], m_heizung.GetHeizkreise());

        Assert.False(zweite.LeavesHeizkreis(Radiatortyp.Stahl));
        zweite.ChangeRadiatorTyp(Radiatortyp.Stahl);
        Assert.Equal(("Heizkreis 3", "Heizkörper 1", Guid.Empty), (zweite.Heizkreis!.Bezeichnung, zweite.Bezeichnung, zweite.Verteiler_UUID));
        Assert.Equal((false, 0), (zweite.Heizkreis.Fussbodenheizkreis, zweite.Heizkreis.Verteiler.Count));

        zweite.SetHeizkreis(null);
        zweite.ChangeRadiatorTyp(Radiatortyp.Fussbodenheizung);
        Assert.Equal(Radiatortyp.Stahl, zweite.RadiatorTyp);
    }

    [Fact]
    public void ARefusedChangeOfKindLeavesNothingBehind()
    {
        AddHeizung(3);
        var before = TestDatabase.Dump();
        TestDatabase.Execute("CREATE TRIGGER voll BEFORE UPDATE ON Heizung BEGIN SELECT RAISE(ABORT, 'voll'); END");
        Assert.Throws<SqliteException>(() => m_heizung.ChangeRadiatorTyp(Radiatortyp.Fussbodenheizung));
        TestDatabase.Execute("DROP TRIGGER voll");
        Assert.Equal(before, TestDatabase.Dump());
        Assert.Equal((1, Radiatortyp.Guss, "Heizkörper 1"), (Haus.Heizkreise.Count, m_heizung.RadiatorTyp, m_heizung.Bezeichnung));
    }

    private Heizung AddHeizung(decimal mitte) => m_raum.Wand(WandAusrichtung.unten).AddHeizung(mitte);
}
