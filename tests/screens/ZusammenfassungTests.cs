using Pelvora.Model;
using Pelvora.Tests.Model;
using Pelvora.Tests.Storage;
using Pelvora.Ui;
using Xunit;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Tests.Screens;

public sealed class ZusammenfassungTests : IDisposable
{
    private readonly TestProjekt m_project = new();

    public void Dispose() => m_project.Dispose();

    [Fact]
    public void TheNoteTellsAllThatWasCaptured()
    {
        m_project.Projekt.Haustyp = HouseTypes.R_House;
        var haus = DataManager.Instance.LoadHaus();
        (haus.Wandlaenge_A, haus.Wandlaenge_B, haus.KellerImErdreich) = (10.5, 8, 33.5);
        haus.SetRoof(Dachtypen.Walmdach);
        var verbrauch = DataManager.Instance.Current_Anlagentechnik!.AddVerbrauch();
        (verbrauch.Brennstoff, verbrauch.Verbrauchswert) = (eBrennstoff.HolzHackschnitzel, 12.5);
        (verbrauch.Periode_Von, verbrauch.Periode_Bis) = (new DateTime(2024, 1, 1), new DateTime(2024, 12, 31));

        Assert.Equal("""
            Das Gebäude
            ----------------------------------------------
            Baujahr                              1995
            Haustyp                   Einfamilienhaus
            Gebäudetyp                    Freistehend
            Vollgeschosse                           1
            Grundrissform                  Rechteckig
            Fachwerk                             nein
            Himmelsrichtung                      Nord

            Die Abmessungen
            ----------------------------------------------
            Wandlängen:
            	Wand A                            10,5 m
            	Wand B                               8 m
            	Wand C                            10,5 m
            	Wand D                               8 m
            lichte Raumhöhe                     2,5 m

            Der Keller
            ----------------------------------------------
            Unterkellert                           ja
            Beheizt                              nein
            Kellerhöhe                          2,3 m
            im Erdreich                         33,5%

            Das Dach
            ----------------------------------------------
            Dachform                         Walmdach
            Beheizt                          Komplett
            Dachneigung                           45°
            Giebel                               60 m
            Drempelhöhe                           0 m

            Die Anlagentechnik
            ----------------------------------------------
            Wärmeabgabe über                  Zentral
            Temperaturregelung   Thermostatventil mit Auslegungsproportionalbereich 2 K
            Dämmqualität                doppelte EnEV
            Auslegungstemperatur              55/45°C
            Leistung                            62 kW
            Wärmeerzeuger             Standard-Kessel
            Brennstoff                       Erdgas E
            Baujahr                              1987
            beheizter Bereich                      ja

            Warmwassererzeugung  zentral über Heizung
            Bereitschaftsvolumen                  0 l
            mit Zirkulation                        ja
            mit Solaranlage                      nein

            Verbrauch 1
            	Brennstoff             Holzhackschnitzel
            	Periode             01.01.2024 - 31.12.2024
            	Verbrauch                      12,5 Scbm

            """, GUIController.CreateNotizText());
    }

    /// <summary>What does not apply to a house is left out.</summary>
    [Fact]
    public void LinesThatDoNotApplyAreMissing()
    {
        m_project.Projekt.Haustyp = HouseTypes.Benutzerdefiniert;
        var haus = DataManager.Instance.LoadHaus();
        haus.KellerAktiv = false;
        haus.SetRoof(Dachtypen.Flachdach);
        var anlage = DataManager.Instance.Current_Anlagentechnik!;
        (anlage.WaermeUebergabe, anlage.WaermeErzeugerWasser) = (eWaermeUebergabe.Dezentral, eWaermeerzeugerWarmwasser.Dezentral);
        var labels = GUIController.CreateNotizText().Split('\n').Select(line => line.Length > 20 ? line[..20].Trim() : line).ToList();

        Assert.DoesNotContain("Wand A", labels);
        Assert.Equal(["Unterkellert", ""], labels[(labels.IndexOf("Der Keller") + 2)..].Take(2));
        Assert.Equal(["Dachform", ""], labels[(labels.IndexOf("Das Dach") + 2)..].Take(2));
        Assert.DoesNotContain("Leistung", labels);
        Assert.Equal(["Warmwassererzeugung", ""], labels.TakeLast(2));
    }

    [Fact]
    public void ReturningTwiceLeavesOneNoteAndNoTrace()
    {
        DataManager.Instance.LoadHaus().AddFloor();
        MakeOlder();
        DataManager.Instance.Current_Haus!.KellerAktiv = false;
        TestDatabase.Execute("UPDATE Projekt SET StampEdit = '2020-01-01 00:00:00.+00:00'");
        GUIController.UpdateZusammenfassung();
        DataManager.Instance.Current_Haus!.Fachwerk = true;
        TestDatabase.Execute("UPDATE Projekt SET StampEdit = '2020-01-01 00:00:00.+00:00'");
        GUIController.UpdateZusammenfassung();
        m_project.Restart();

        var notiz = Assert.Single(m_project.Projekt.Notizen);
        Assert.Equal(("Zusammenfassung", ProgrammKontext.Zusammenfassung), (notiz.Header, notiz.OwnerType));
        Assert.Contains(GUIController.AddLine("Fachwerk", "ja"), notiz.Body);
        Assert.Equal(2020, m_project.Projekt.StampEdit.Year);
    }

    /// <summary>Nobody has entered the house that a new project begins with.</summary>
    [Theory]
    [InlineData("nothing", false)]
    [InlineData("year entered with the rooms", false)]
    [InlineData("side")]
    [InlineData("roof")]
    [InlineData("power")]
    [InlineData("window")]
    [InlineData("consumption")]
    [InlineData("consumption without a time")]
    [InlineData("U-value")]
    [InlineData("storey")]
    public void TheNoteBeginsWithTheFirstEntryAlsoAfterARestart(string entry, bool isNote = true)
    {
        // Whatever is stored after its row was made would make that older by a second now and then.
        TestDatabase.Execute("CREATE TRIGGER Spaeter AFTER UPDATE OF StampEdit ON Dach BEGIN SELECT RAISE(ABORT, 'edited'); END");
        DataManager.Instance.LoadHaus();
        TestDatabase.Execute("DROP TRIGGER Spaeter");
        MakeOlder();
        var haus = DataManager.Instance.LoadHaus();
        switch (entry)
        {
            case "year entered with the rooms":
                DataManager.Instance.LoadTervanaHaus().Baujahr = 1964;
                DataManager.Instance.LoadHaus();
                break;
            case "side":
                haus.Wandlaenge_C = 12;
                break;
            case "roof":
                haus.SetRoof(Dachtypen.Walmdach);
                break;
            case "power":
                DataManager.Instance.Current_Anlagentechnik!.Leistung_Ist = 24;
                break;
            case "window":
                haus.Erdgeschoss.GeschossWaende[0].AddFenster(FensterTyp.Doppelt_Verglast);
                break;
            case "consumption":
                DataManager.Instance.Current_Anlagentechnik!.AddVerbrauch();
                break;
            case "consumption without a time":
                DataManager.Instance.Current_Anlagentechnik!.AddVerbrauch();
                TestDatabase.Execute("UPDATE Verbrauch SET StampEdit = NULL");
                break;
            case "U-value":
                DataManager.Instance.Current_Bauteile!.UWert_Dach = 0.2;
                break;
            case "storey":
                haus.AddFloor();
                break;
        }

        m_project.Restart();
        DataManager.Instance.LoadHaus();
        GUIController.UpdateZusammenfassung();
        Assert.Equal(isNote ? 1 : 0, m_project.Projekt.Notizen.Count);
    }

    /// <summary>The program was closed or stopped in the capture, or the year entered elsewhere. Whoever reads the note next asks first.</summary>
    [Theory]
    [InlineData("power", "Leistung", "33 kW")]
    [InlineData("year entered with the rooms", "Baujahr", "1964")]
    [InlineData("consumption deleted", "", "")]
    [InlineData("power after the clock was ahead", "Leistung", "33 kW")]
    public void TheNoteFollowsAHouseWhoseCaptureHadNoWayBack(string change, string label, string value)
    {
        DataManager.Instance.LoadHaus();
        DataManager.Instance.Current_Anlagentechnik!.AddVerbrauch();
        GUIController.UpdateZusammenfassung();
        MakeOlder();
        var anlage = (DataManager.Instance.LoadHaus(), DataManager.Instance.Current_Anlagentechnik!).Item2;
        if (change.StartsWith("power", StringComparison.Ordinal))
            anlage.Leistung_Ist = 33;
        else if (change == "consumption deleted")
            anlage.DeleteVerbrauch(anlage.Verbraeuche[0]);
        else
            DataManager.Instance.LoadTervanaHaus().Baujahr = 1964;
        if (change.EndsWith("ahead", StringComparison.Ordinal))
            TestDatabase.Execute("UPDATE Notiz SET StampEdit = '2999-01-01 12:00:00.+00:00'");
        m_project.Restart();

        GUIController.RefreshZusammenfassung(m_project.Projekt);
        var notiz = Assert.Single(m_project.Projekt.Notizen);
        Assert.Equal(change != "consumption deleted", notiz.Body.Contains("Verbrauch 1"));
        Assert.Contains(label.Length > 0 ? GUIController.AddLine(label, value) : "", notiz.Body);
        Assert.Null(DataManager.Instance.Current_Haus);
    }

    [Fact]
    public void WhatSomebodyHasWrittenThereStaysUntilTheHouseChanges()
    {
        DataManager.Instance.LoadHaus();
        DataManager.Instance.Current_Anlagentechnik!.AddVerbrauch();
        GUIController.UpdateZusammenfassung();
        MakeOlder();
        m_project.Projekt.Notizen[0].Body += "Kessel tropft";
        DataManager.Instance.LoadTervanaHaus().AddRaum(0, 0, 2.1m, 2.1m);
        m_project.Restart();
        GUIController.RefreshZusammenfassung(m_project.Projekt);
        Assert.EndsWith("Kessel tropft", m_project.Projekt.Notizen[0].Body);

        Assert.True(m_project.Projekt.DeleteNotiz(m_project.Projekt.Notizen[0]));
        GUIController.RefreshZusammenfassung(m_project.Projekt);
        Assert.Empty(m_project.Projekt.Notizen);
    }

    /// <summary>Neither a look at the house, nor what the summary does not tell of the rooms, nor an entry from a day when the clock was ahead.</summary>
    [Theory]
    [InlineData("look")]
    [InlineData("type of the building entered with the rooms")]
    [InlineData("year entered with the rooms", "1964")]
    [InlineData("clock ahead")]
    public void WhatSomebodyHasWrittenThereOutlivesWhatIsNoNewsForIt(string change, string baujahr = "1995")
    {
        DataManager.Instance.LoadHaus();
        DataManager.Instance.Current_Anlagentechnik!.AddVerbrauch();
        DataManager.Instance.LoadTervanaHaus();
        DataManager.Instance.LoadHaus();
        GUIController.UpdateZusammenfassung();
        // The notes show the columns with other blanks, and store them so.
        m_project.Projekt.Notizen[0].Body = m_project.Projekt.Notizen[0].Body.Replace("  ", "   ") + "Kessel tropft";
        MakeOlder();
        TestDatabase.Execute("UPDATE Notiz SET StampEdit = '2021-01-01 12:00:00.+00:00'");
        switch (change)
        {
            case "look":
                DataManager.Instance.LoadHaus();
                GUIController.UpdateZusammenfassung();
                break;
            case "clock ahead":
                TestDatabase.Execute("UPDATE Verbrauch SET StampEdit = '2999-01-01 12:00:00.+00:00'");
                break;
            case "year entered with the rooms":
                DataManager.Instance.LoadTervanaHaus().Baujahr = 1964;
                break;
            default:
                DataManager.Instance.LoadTervanaHaus().Typologie_GebaeudeTyp = Typologie_GebaeudeTyp.kleines_Mehrfamilienhaus;
                break;
        }

        m_project.Restart();
        GUIController.RefreshZusammenfassung(m_project.Projekt);
        var body = m_project.Projekt.Notizen[0].Body;
        Assert.EndsWith("Kessel tropft", body);
        Assert.Matches("^Das Gebäude\n-+\nBaujahr +" + baujahr, body);
    }

    [Fact]
    public void AProjectWithADamagedHouseKeepsItsNoteAndCanBeOpened()
    {
        DataManager.Instance.LoadHaus();
        DataManager.Instance.Current_Anlagentechnik!.AddVerbrauch();
        GUIController.UpdateZusammenfassung();
        var body = m_project.Projekt.Notizen[0].Body;
        TestDatabase.Execute("UPDATE Geschoss SET SortNum = -5 WHERE Geschosstyp = 1");
        m_project.Restart();
        GUIController.RefreshZusammenfassung(m_project.Projekt);
        Assert.Equal(body, m_project.Projekt.Notizen[0].Body);
    }

    /// <summary>All that is stored was entered some time ago: stamps count seconds.</summary>
    private static void MakeOlder()
    {
        foreach (var table in (string[])["Projekt", "Haus", "Geschoss", "Dach", "Wand", "Bauteil", "Anlagentechnik", "Verbrauch", "Notiz"])
        {
            TestDatabase.Execute($"UPDATE {table} SET StampEdit = CASE StampEdit WHEN StampCreate THEN '2020-01-01 12:00:00.+00:00' " +
                "ELSE '2020-01-01 12:00:01.+00:00' END, StampCreate = '2020-01-01 12:00:00.+00:00'");
        }
    }
}
