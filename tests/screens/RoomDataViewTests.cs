using Avalonia.Controls;
using Avalonia.Controls.Presenters;
using Avalonia.Controls.Primitives;
using Avalonia.Headless.XUnit;
using Avalonia.VisualTree;
using Pelvora.Editor;
using Pelvora.Model;
using Pelvora.Screens;
using Pelvora.Tests.Model;
using Pelvora.Tests.Storage;
using Pelvora.Ui;
using Xunit;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Tests.Screens;

public sealed class RoomDataViewTests : IDisposable
{
    private readonly PageWindow m_page = new();
    private readonly Guid m_uuid;

    public RoomDataViewTests()
    {
        m_uuid = m_page.Haus.AddRaum(0, 0, 5.1m, 4.1m).UUID;
        m_page.Open(Raum);
    }

    private Raum Raum => m_page.Haus.AlleRaeume[m_uuid];

    public void Dispose() => m_page.Dispose();

    [AvaloniaFact]
    public void OpeningStoresNothingAndTheUseDecidesWhatIsFree()
    {
        var before = TestDatabase.Dump();
        m_page.Open(Raum);
        Assert.Equal(before, TestDatabase.Dump());

        m_page.Pick("Nutzung", RaumNutzungsArt.Kueche);
        Assert.Equal((20.0, 1.0, false), (Number("Temperatur"), Number("Luftwechsel"), m_page.Find<CustomInput>("Temperatur").IsEnabled));
        m_page.Pick("Nutzung", RaumNutzungsArt.benutzerdefiniert);
        m_page.Enter("Temperatur", 21.7);
        m_page.Enter("Raumhoehe", 3);

        Assert.Equal((21.0, 60.0, 21, true), (Number("Temperatur"), Number("Volumen"), Raum.Temperatur, Raum.Beheizt));
        Assert.False(m_page.Shows("Temperatur, Luftwechsel und Beheizung folgen der Nutzung."));
    }

    [AvaloniaFact]
    public void OnlyTheLongestUseIsSmallerAndOnTwoLines()
    {
        var nutzung = m_page.Find<SelectionField>("Nutzung");
        m_page.Pick("Nutzung", RaumNutzungsArt.Bad_Dusche_Umkleide);
        Assert.Empty(m_page.Window.CutTexts(nutzung));
        m_page.Window.Resize(800, 1200);
        var (name, use) = (m_page.Window.PlaceOf(m_page.Find<TextField>("Bezeichnung")), m_page.Window.PlaceOf(nutzung));
        Assert.Equal((true, use.Top), (name.Right < use.Left, name.Top));
        m_page.Pick("Nutzung", RaumNutzungsArt.Kueche);
        Assert.Equal((20, 60), (nutzung.GetVisualDescendants().OfType<ValueText>().Single().FontSize, nutzung.Bounds.Height));
    }

    [AvaloniaFact]
    public void ARoomBecomesUnheatedWithoutItsHeatingSurfacesOrNotAtAll()
    {
        Raum.Wand(WandAusrichtung.unten).AddHeizung(1);
        Raum.Wand(WandAusrichtung.oben).AddHeizung(1);
        var before = TestDatabase.Dump();

        m_page.Pick("Nutzung", RaumNutzungsArt.unbeheizter_Nebenraum);
        m_page.Answer("Nein");
        Assert.Equal(before, TestDatabase.Dump());
        Assert.Equal(RaumNutzungsArt.Wohnraum, m_page.Find<SelectionField>("Nutzung").SelectedProperty!.value);

        m_page.Pick("Nutzung", RaumNutzungsArt.unbeheizter_Nebenraum);
        m_page.Answer("Ja");
        Assert.Equal((0, false, 10), (Raum.Heizkoerper.Count, Raum.Beheizt, Raum.Temperatur));

        UndoManager.Instance.Undo(1);
        m_page.Window.Settle();
        Assert.Equal((2, RaumNutzungsArt.Wohnraum, true), (Raum.Heizkoerper.Count, Raum.Nutzungsart, Raum.Beheizt));
        Assert.Equal(RaumNutzungsArt.Wohnraum, m_page.Find<SelectionField>("Nutzung").SelectedProperty!.value);
        m_page.Find<TextField>("Bezeichnung").Text = "Diele";
        Assert.Equal("Diele", Raum.Name);
    }

    [AvaloniaFact]
    public void CircuitsLeaveWithTheirHeatingSurfaces()
    {
        var heizung = Raum.Wand(WandAusrichtung.unten).AddHeizung(1);
        var zweiter = m_page.Haus.AddHeizkreis();
        m_page.Window.Settle();

        m_page.Window.Click(m_page.Find<Button>("Heizkreise"));
        foreach (var row in m_page.Window.All<CheckBox>().Reverse().ToList())
            m_page.Window.Click(row);
        m_page.Answer("OK");
        m_page.Answer("Ja");

        Assert.Equal([zweiter], Raum.Heizkreise);
        Assert.Equal("Heizkreis 2", ((TextBlock)m_page.Find<Button>("Heizkreise").Content!).Text);
        Assert.Empty(Raum.Heizkoerper);
        UndoManager.Instance.Undo(1);
        Assert.Equal([heizung.UUID], Raum.Heizkoerper.Keys);
        Assert.Contains("Heizkreis 1", Raum.Heizkreise.Select(kreis => kreis.Bezeichnung));
    }

    [AvaloniaFact]
    public void ARefusedEntryGivesWayToWhatIsStored()
    {
        var before = TestDatabase.Dump();
        TestDatabase.Execute("CREATE TRIGGER voll BEFORE UPDATE OF Name, Raumhoehe, Luftwechselrate ON Raum BEGIN SELECT RAISE(ABORT, 'voll'); END");
        m_page.Enter("Raumhoehe", 3);
        m_page.Pick("Nutzung", RaumNutzungsArt.Kueche);
        m_page.Find<TextField>("Bezeichnung").Focus();
        m_page.Find<TextField>("Bezeichnung").SelectAll();
        m_page.Window.Type("Bad");

        var bezeichnung = m_page.Find<TextField>("Bezeichnung");
        Assert.Equal(("R1", "R1"), (bezeichnung.Text, bezeichnung.GetVisualDescendants().OfType<TextPresenter>().Single().Text));
        Assert.Equal((2.6, RaumNutzungsArt.Wohnraum), (Number("Raumhoehe"), m_page.Find<SelectionField>("Nutzung").SelectedProperty!.value));
        TestDatabase.Execute("DROP TRIGGER voll");
        Assert.Equal(before, TestDatabase.Dump());
        Assert.Contains(m_page.Window.All<TextBlock>(), label => label.Text?.StartsWith("Die Eingabe ließ sich nicht speichern") == true);
    }

    [AvaloniaFact]
    public void TheFootLeadsThroughTheRoomAndTheGeneratorMovesIn()
    {
        Assert.True(m_page.Shows("Fertig"));
        var tuer = Raum.Wand(WandAusrichtung.links).AddTuer(1);
        m_page.Window.Settle();
        m_page.Window.Click(m_page.Window.Button("Weiter: Tür"));
        Assert.Same(tuer, m_page.Selected);

        m_page.Window.Click(m_page.Find<ToggleButton>("Aufstellraum"));
        Assert.Same(Raum, m_page.Haus.Waermeerzeuger.Aufstellraum);
        Assert.False(m_page.Find<ToggleButton>("Aufstellraum").IsEnabled);
    }

    [AvaloniaTheory]
    [InlineData(false)]
    [InlineData(true)] // from a room that is deleted afterwards
    public void TheGeneratorLeavesTheRoomAgain(bool cameFromElsewhere)
    {
        if (cameFromElsewhere)
            m_page.Haus.Waermeerzeuger.SetAufstellraum(m_page.Haus.AddRaum(5.1m, 0, 7.1m, 4.1m));
        var aufstellraum = m_page.Find<ToggleButton>("Aufstellraum");
        m_page.Window.Click(aufstellraum);
        if (cameFromElsewhere)
            m_page.Haus.Geschosse[1].DeleteRaeume([.. m_page.Haus.AlleRaeume.Keys.Where(uuid => uuid != m_uuid)]);

        UndoManager.Instance.Undo(1);
        m_page.Window.Settle();
        Assert.Null(m_page.Haus.Waermeerzeuger.Aufstellraum);
        Assert.Equal((false, true), (aufstellraum.IsChecked, aufstellraum.IsEnabled));
    }

    [AvaloniaFact]
    public void ARoomWithoutHeatingSurfacesSaysHowToPlaceOne()
    {
        m_page.Window.Click(m_page.Find<ValueField>("Heizflaechen"));
        m_page.Window.Run();
        var hinweis = m_page.Find<I18nText>("Hinweis");
        Assert.Contains("„Bauteile“", hinweis.Text);
        Raum.Wand(WandAusrichtung.unten).AddHeizung(1);
        m_page.Window.Settle();
        Assert.False(hinweis.IsVisible);
    }

    [AvaloniaFact]
    public void ThePageOfADeletedRoomCloses()
    {
        m_page.Haus.AddRaum(5.1m, 0, 7.1m, 4.1m);
        RoomManager.Instance.LoescheRaumById([m_uuid]);
        m_page.Window.Settle();
        Assert.Equal(1, m_page.Closed);
    }

    private double Number(string field) => m_page.Find<CustomInput>(field).Value;
}
