using Avalonia.Controls;
using Avalonia.Controls.Primitives;
using Avalonia.Headless.XUnit;
using Avalonia.Input;
using Pelvora.Catalogues;
using Pelvora.Screens;
using Pelvora.Tests.Storage;
using Pelvora.Tests.Ui;
using Pelvora.Ui;
using Xunit;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Tests.Screens;

public sealed class FormTabsTests : IDisposable
{
    private readonly FormWindow m_form = new();

    public void Dispose() => m_form.Dispose();

    [AvaloniaFact]
    public void ANewRoomIsNamedCountedAndOpened()
    {
        Show("Räume");
        m_form.Click("Raum hinzufügen");
        Assert.Equal("Raum 1", m_form.Title);
        Assert.Equal("Raum 1 20 0.5 1 1", TestDatabase.Rows("SELECT Name, Temperatur, Luftwechselrate, Beheizt, GeschossNr FROM Raum"));
        Assert.Equal(1, TestDatabase.Count("SELECT COUNT(*) FROM HeizkreisRaum"));

        m_form.Click("Weiterer Raum");
        m_form.Click("Übernehmen");
        Assert.Equal(["Raum 1", "Raum 2"], m_form.Tiles);
    }

    [AvaloniaFact]
    public void OnAPhoneEveryWordIsWholeAndEveryButtonCanBePressed()
    {
        m_form.Haus.Erdgeschoss.AddRaum("Arbeitszimmer");
        m_form.Window.Resize(400, 700);
        foreach (var tab in (string[])["Räume", "Heizkreise", "Gebäude"])
        {
            Show(tab);
            Assert.Empty(m_form.Window.OutOfReach());
            Assert.Empty(m_form.Window.CutTexts(m_form.Window.All<View_MainAssistent>().Single()));
        }
    }

    [AvaloniaFact]
    public void ATypeOfSystemThatIsRefusedWithItsPumpIsNotShown()
    {
        m_form.Heizkreis.Pumpe_Vorhanden = true;
        TestDatabase.Execute("CREATE TRIGGER voll BEFORE INSERT ON Heizkreispumpe BEGIN SELECT RAISE(ABORT, 'voll'); END");
        m_form.Click(m_form.Find<RadioButton>("Differenzdruckregler"));
        m_form.Click("Ja");
        Assert.True(m_form.Find<RadioButton>("EinHeizkreis").IsChecked);
        Assert.True(m_form.Heizkreis.Pumpe_Vorhanden);
    }

    [AvaloniaFact]
    public void WhatAnAddButtonMakesIsStoredWholeOrNotAtAll()
    {
        TestDatabase.Execute("CREATE TRIGGER voll BEFORE INSERT ON HeizkreisRaum BEGIN SELECT RAISE(ABORT, 'voll'); END");
        TestDatabase.Execute("CREATE TRIGGER voll2 BEFORE INSERT ON Verteiler BEGIN SELECT RAISE(ABORT, 'voll'); END");
        var before = TestDatabase.Dump();
        Show("Räume");
        m_form.Click("Raum hinzufügen");
        Assert.Empty(m_form.Tiles);
        Show("Heizkreise");
        m_form.Click("Heizkreis hinzufügen");
        m_form.Click("Fußbodenheizung");

        Assert.Equal(["Heizkreis 1"], m_form.Tiles);
        Assert.Equal(("Heizkreise", before), (m_form.Title, TestDatabase.Dump()));
    }

    [AvaloniaFact]
    public void ADoubleClickAddsOne()
    {
        Show("Räume");
        var button = m_form.Window.Button("Raum hinzufügen");
        m_form.Window.Click(button);
        m_form.Window.Click(button);
        m_form.Arrive();
        Assert.Single(m_form.Haus.Erdgeschoss.AssistentRaeume);
    }

    [AvaloniaFact]
    public void QuickClicksOnTheFootStopAtTheLastAndAtTheFirstTab()
    {
        foreach (var (button, tab) in new[] { ("ErfassungWeiter", "Räume"), ("ErfassungZurueck", "Gebäude") })
        {
            var place = m_form.Window.PlaceOf(m_form.Find<Button>(button)).Center;
            for (var click = 0; click < 4; click++)
            {
                // As a hand does: the tab comes while the button is held.
                m_form.Window.Drag(place, place, () => TestClock.Steps(5));
                TestClock.Steps(5);
            }

            TestClock.Steps(20);

            Assert.Equal(tab, m_form.Title);
        }
    }

    [AvaloniaFact]
    public void OneMoreCircuitAsksForItsKindFirst()
    {
        m_form.Haus.Heizkreise.Values.First().Pumpe_Vorhanden = true;
        Show("Heizkreise");
        m_form.Click(m_form.Tile("Heizkreis 1"));
        m_form.Click("Weiterer Heizkreis");
        Assert.Equal("Heizkreise", m_form.Title);
        m_form.Click("Abbrechen");
        Assert.Equal(["Heizkreis 1"], m_form.Tiles);

        m_form.Click("Heizkreis hinzufügen");
        m_form.Click("Fußbodenheizung");
        Assert.Equal("Fußbodenheizkreis 2", m_form.Title);
        Assert.Equal("Verteiler 1", Assert.Single(m_form.Haus.Heizkreise.Values.Last().Verteiler).Bezeichnung);
    }

    [AvaloniaFact]
    public void ALongPressBeginsToChooseAndOnlyTheRingChooses()
    {
        AddRaeume(3);
        m_form.Hold(m_form.Tile("Raum 2"));
        Assert.Equal("Räume", m_form.Title);
        Assert.DoesNotContain(m_form.Window.All<Button>(), button => button.Name == "ErfassungWeiter");

        m_form.Click(m_form.Tile("Raum 1"));
        Assert.Equal("Raum 1", m_form.Title);
        m_form.Back();
        Choose("Raum 1", "Raum 3");
        m_form.Click("Löschen");
        Assert.DoesNotContain(m_form.Window.All<ToggleButton>(), ring => ring.Name == "Ring");
        m_form.Click("Ja");
        Assert.Equal(["Raum 2"], m_form.Tiles);
        Assert.Equal(1, TestDatabase.Count("SELECT COUNT(*) FROM Raum"));
    }

    [AvaloniaFact]
    public void TilesAreChosenAndOpenedByKeyboard()
    {
        AddRaeume(20);
        m_form.Hold(m_form.Tile("Raum 1"));
        m_form.Tile("Raum 1").Focus();
        m_form.Window.Press(PhysicalKey.ArrowRight);
        m_form.Window.Press(PhysicalKey.Space);
        m_form.Window.Press(PhysicalKey.End);
        m_form.Window.Press(PhysicalKey.Space);
        m_form.Click("Löschen");
        m_form.Click("Ja");
        Assert.Equal(18, m_form.Haus.Erdgeschoss.AssistentRaeume.Count);
        Assert.DoesNotContain(m_form.Haus.Erdgeschoss.AssistentRaeume, raum => raum.Name is "Raum 2" or "Raum 20");

        m_form.Tile("Raum 19").Focus();
        m_form.Window.Press(PhysicalKey.Enter);
        m_form.Arrive();
        Assert.Equal("Raum 19", m_form.Title);
    }

    [AvaloniaFact]
    public void EscapeEndsChoosingAndThenLeaves()
    {
        AddRaeume(1);
        m_form.Hold(m_form.Tile("Raum 1"));
        m_form.Back();
        Assert.Equal("Räume", m_form.Title);
        Assert.True(m_form.Find<Button>("ErfassungWeiter").IsVisible);
        m_form.Back();
        Assert.Equal("", m_form.Title);
    }

    [AvaloniaFact]
    public void ADeletedRoomLeavesNothingBehind()
    {
        AddRaeume(1);
        var raum = m_form.Haus.Erdgeschoss.AssistentRaeume[0];
        raum.CreateBauteil();
        var heizung = raum.AddHeizung(false);
        m_form.Hold(m_form.Tile("Raum 1"));
        Choose("Raum 1");
        m_form.Click("Löschen");
        m_form.Click("Ja");

        Assert.DoesNotContain(raum.UUID.ToString(), TestDatabase.Dump());
        Assert.DoesNotContain(heizung, m_form.Heizkreis.Heizungen);
    }

    /// <summary>The surfaces of the first go to the second; those of the second have nowhere to go.</summary>
    [AvaloniaFact]
    public void TheLastCircuitOfAKindAsksOnceMore()
    {
        var zweiter = m_form.Haus.AddHeizkreis();
        var raum = m_form.Haus.Erdgeschoss.AddRaum("Bad");
        raum.AddHeizung(false);
        raum.AddHeizung(false).SetHeizkreis(zweiter);
        Show("Heizkreise");
        m_form.Hold(m_form.Tile("Heizkreis 1"));
        Choose("Heizkreis 1", "Heizkreis 2");
        m_form.Click("Löschen");
        m_form.Click("Ja");
        Assert.True(m_form.Shows("Heizkreis entfernen"));
        m_form.Click("Nein");

        Assert.Equal(["Heizkreis 2"], m_form.Tiles);
        Assert.Equal(2, zweiter.Heizungen.Count);
    }

    [AvaloniaFact]
    public void TilesSayWhatIsRecorded()
    {
        var raum = m_form.Haus.Erdgeschoss.AddRaum("Bad");
        (raum.Nutzungsart, raum.Raumflaeche) = (RaumNutzungsArt.Bad_Dusche_Umkleide, 12.5m);
        Show("Räume");
        Assert.Equal(("24 °C", "12,5 m²"), (m_form.Tile("Bad").UpperRight, m_form.Tile("Bad").LowerRight));
        m_form.Heizkreis.Vorlauftemperatur = 55;
        Show("Heizkreise");
        Assert.Equal(("0 m", ""), (m_form.Tile("Heizkreis 1").UpperRight, m_form.Tile("Heizkreis 1").LowerRight));
    }

    [AvaloniaFact]
    public void PumpsGoWithTheSystemTypeIfTheUserAgrees()
    {
        m_form.Haus.AddHeizkreis().Pumpe_Vorhanden = m_form.Heizkreis.Pumpe_Vorhanden = true;
        var before = TestDatabase.Dump();
        m_form.Click(m_form.Find<RadioButton>("Differenzdruckregler"));
        m_form.Click("Nein");
        Assert.Equal((true, before), (m_form.Find<RadioButton>("EinHeizkreis").IsChecked, TestDatabase.Dump()));

        m_form.Click(m_form.Find<RadioButton>("Differenzdruckregler"));
        m_form.Click("Ja");
        Assert.Equal("Biral A 12 2''x170mm", TestDatabase.Rows("SELECT Name FROM Heizkreispumpe"));
        m_form.Click(m_form.Find<RadioButton>("MehrereStraenge"));
        m_form.Click("Ja");
        Assert.Equal(0, TestDatabase.Count("SELECT COUNT(*) FROM Heizkreispumpe"));
    }

    [AvaloniaTheory]
    [InlineData(2012, "MFH_I", "M8-HB")]
    [InlineData(1964, "MFH_E", "M68")]
    [InlineData(1880, "MFH_B", "M18")] // older than any year in the lists
    public void AnotherTypeOrRegionKeepsTheYearAndHasItsClass(int baujahr, string mehrfamilienhaus, string inBayern)
    {
        m_form.Haus.Baujahr = baujahr;
        m_form.Pick("Gebaeudetyp", Typologie_GebaeudeTyp.kleines_Mehrfamilienhaus);
        Assert.Equal((mehrfamilienhaus, baujahr), (m_form.Haus.Typologie_Kategorie, m_form.Haus.Baujahr));
        m_form.Pick("Typologie", Tervana_Typologie.Bayern);
        Assert.Equal((inBayern, baujahr), (m_form.Haus.Typologie_Kategorie, m_form.Haus.Baujahr));

        m_form.Pick("Baualter", TervanaDaten.TYPO_BAY_MFH[1]);
        Assert.Equal(1919, m_form.Haus.Baujahr);
    }

    [AvaloniaFact]
    public void AnEnteredYearThatNoClassHoldsStaysInEachOfTheNearest()
    {
        m_form.Haus.Baujahr = 1985;
        m_form.Pick("Gebaeudetyp", Typologie_GebaeudeTyp.grosses_Mehrfamilienhaus);
        foreach (var (kategorie, baujahr) in (ReadOnlySpan<(string, int)>)[("HH_F", 1985), ("GMH_F", 1985), ("GMH_E", 1958)])
        {
            m_form.Pick("Baualter", TervanaDaten.TYPO_DEU_GMH.Single(klasse => klasse.Kategorie == kategorie));
            Assert.Equal((kategorie, baujahr), (m_form.Haus.Typologie_Kategorie, m_form.Haus.Baujahr));
        }
    }

    [AvaloniaFact]
    public void AHouseWithoutAYearOfItsOwnTakesOneOfTheNewestClass()
    {
        m_form.Pick("Gebaeudetyp", Typologie_GebaeudeTyp.grosses_Mehrfamilienhaus);
        Assert.Equal(("HH_F", 1969), (m_form.Haus.Typologie_Kategorie, m_form.Haus.Baujahr));
    }

    [AvaloniaFact]
    public void AHouseWithoutAClassIsGivenOne()
    {
        m_form.Pick("Typologie", Tervana_Typologie.Bayern);
        m_form.Haus.Typologie_Kategorie = "unbekannt";
        var (region, klasse, baujahr) = (Field("Typologie"), Field("Baualter"), Field("Baujahr"));
        Assert.Equal(("Bayern", "Nicht gewählt", false), (region.SelectedProperty!.i18n_text.de, klasse.SelectedProperty!.i18n_text.de, baujahr.IsInteractable));
        m_form.Pick("Baualter", klasse.Properties![0].value);
        Assert.Equal((Tervana_Typologie.Bayern, true), (m_form.Haus.Current_Typologie.Typologie, baujahr.IsInteractable));

        SelectionField Field(string name) => m_form.Find<SelectionField>(name);
    }

    private void Show(string tab)
    {
        m_form.Click(m_form.Window.All<RadioButton>().Single(button => button.Classes.Contains("segment") && SpokenName(button) == tab));
        Assert.Equal(tab, m_form.Title);
    }

    private void AddRaeume(int count)
    {
        for (var i = 1; i <= count; i++)
            m_form.Haus.Erdgeschoss.AddRaum("Raum " + i);
        Show("Räume");
    }

    private void Choose(params string[] titles)
    {
        foreach (var title in titles)
            m_form.Click(m_form.Window.All<ToggleButton>().Single(ring => ring.Name == "Ring" && SpokenName(ring) == title + " auswählen"));
    }

    private static string? SpokenName(Control control) => Avalonia.Automation.AutomationProperties.GetName(control);
}
