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
        DataManager.Instance.LoadHaus();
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
}
