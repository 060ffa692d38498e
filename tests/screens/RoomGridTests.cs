using Avalonia;
using Avalonia.Automation.Peers;
using Avalonia.Controls;
using Avalonia.Controls.Primitives;
using Avalonia.Headless;
using Avalonia.Headless.XUnit;
using Avalonia.Input;
using Avalonia.VisualTree;
using Pelvora.Catalogues;
using Pelvora.Editor;
using Pelvora.Model;
using Pelvora.Screens;
using Pelvora.Tests.Model;
using Pelvora.Tests.Storage;
using Pelvora.Tests.Ui;
using Pelvora.Ui;
using Xunit;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Tests.Screens;

public sealed class RoomGridTests : IDisposable
{
    private readonly TestProjekt m_projekt = new();
    private readonly Haus m_haus = DataManager.Instance.LoadTervanaHaus();
    private readonly Raum m_raum;
    private readonly RoomListViewController m_tree;
    private readonly RoomGridViewController m_table;
    private readonly TestWindow m_window;

    public RoomGridTests()
    {
        RoomManager.Instance.Show(m_haus);
        m_raum = m_haus.AddRaum(0, 0, 4.2m, 2.1m);
        m_tree = new RoomListViewController(m_haus) { View = { Width = 320 } };
        m_table = new RoomGridViewController(m_haus, m_tree);
        m_window = new TestWindow(new DockPanel { Children = { m_tree.View, m_table.View } });
        m_table.IsOpen = true;
        m_tree.View.Tree.OpenAll();
        m_window.Settle();
    }

    private int Pumpen => m_table.View.Rows.Children.Count(row => (row.DataContext as RoomListRow)?.Record is Heizkreispumpe);

    public void Dispose()
    {
        m_table.Dispose();
        m_tree.Dispose();
        RoomManager.Instance.Show(null);
        m_window.Dispose();
        m_projekt.Dispose();
    }

    [AvaloniaFact]
    public void AFingerThatDriftsDownStillPullsTheTableSideways()
    {
        m_window.Resize(800, 400);
        var scroll = m_table.View.ScrollRect;
        var (window, place) = (TopLevel.GetTopLevel(scroll)!, m_window.PlaceOf(scroll).Center);
        var finger = window.TouchBegin(place);
        for (var way = 5; way <= 100; way += 5)
            window.TouchMove(finger, place + new Point(-way, way / 20.0));
        Assert.True(scroll.Offset.X > 80);
        window.TouchEnd(finger, place + new Point(-100, 5));
    }

    [AvaloniaFact]
    public void AWallFollowsTheHeightOfItsRoomAndItsKindItsNeighbour()
    {
        var wand = m_raum.Wand(WandAusrichtung.unten);
        Assert.Equal(["4,10 m", "2,60 m", "10,66 m²"], Texts(wand));

        Cells<CustomInput>(m_raum)[^1].ChangeValue(3);
        m_window.Settle();
        Assert.Equal(["4,10 m", "3,00 m", "12,30 m²"], Texts(wand));

        Pick(wand, 0, Bauteil_Angrenztyp.Innen);
        Assert.Equal(["Innenwand", "beheizt"], Cells<SelectionField>(wand).Select(field => field.SelectedProperty!.i18n_text.de));
        Assert.Equal((2.0, 2.0), (Cells<CustomInput>(wand)[0].Value, wand.UWert));
    }

    [AvaloniaFact]
    public void UprightAHouseWithoutRoomsBeginsWithAllFieldsInSight()
    {
        m_window.Resize(800, 1280);
        m_table.ActivateStartMode(true);
        m_window.Settle();
        var page = m_window.Find<BuildingDataView>();
        var fields = page.GetVisualDescendants().OfType<FieldButton>().Where(field => field.IsEffectivelyVisible).ToList();
        Assert.Equal(4, fields.Count);
        Assert.All(fields, field => Assert.InRange(m_window.PlaceOf(field).Right, 320, 800));
        m_haus.Baujahr = 1972;
        Assert.Equal(1972, page.Baujahr.SelectedProperty!.value);

        m_tree.SetListType(RoomListViewController.ListType.Heizkreise);
        m_window.Settle();
        Assert.NotEmpty(Cells<CustomInput>(m_haus.Waermeerzeuger));
        Assert.False(page.IsEffectivelyVisible);
    }

    [AvaloniaFact]
    public void TheClassOfAnOldHouseFitsBesideTheTree()
    {
        foreach (var klasse in TervanaDaten.GetTypologieArray(m_haus.Typologie, m_haus.Typologie_GebaeudeTyp))
        {
            m_haus.ChangeTypologie(klasse);
            m_window.Settle();
        }

        Assert.Equal(m_table.View.ScrollRect.Viewport.Width, m_table.View.Rows.Width);
    }

    [AvaloniaFact]
    public void EveryValueIsReadWholeAndTheTableScrollsSideways()
    {
        var (erster, zweiter) = (m_haus.Heizkreise.Values.First(), m_haus.AddHeizkreis());
        erster.Temperatur_ueber_Mischer = erster.Pumpe_Vorhanden = zweiter.Pumpe_Vorhanden = true;
        erster.Mischer = TervanaDaten.MISCHER_DATEN.MaxBy(mischer => mischer.Beschreibung.Length);
        erster.Pumpe!.SetData(Heizkreispumpe.PumpList.MaxBy(pumpe => pumpe.Name.Length));
        Assert.Equal(m_table.View.ScrollRect.Viewport.Width, m_table.View.Rows.Width);

        m_tree.SetListType(RoomListViewController.ListType.Heizkreise);
        m_window.Settle();
        var texts = m_table.View.Rows.GetVisualDescendants().OfType<TextBlock>().Where(text => text.IsEffectivelyVisible).ToList();
        Assert.Contains(texts, text => text.Text == erster.Pumpe.Name);
        Assert.All(texts, text => Assert.False(text.TextLayout.TextLines[0].HasCollapsed, text.Text));
        Assert.True(m_table.View.Rows.Width > m_table.View.ScrollRect.Viewport.Width);
        Assert.Equal(Cells<ValueField>(erster.Pumpe)[1].Bounds, Cells<ValueField>(zweiter.Pumpe!)[1].Bounds);

        m_tree.SetListType(RoomListViewController.ListType.Etagen);
        m_window.Settle();
        Assert.Equal(m_table.View.ScrollRect.Viewport.Width, m_table.View.Rows.Width);
    }

    [AvaloniaFact]
    public void AHalfTypedNumberIsStoredInItsOwnRowWhenThatScrollsAway()
    {
        for (var i = 1; i < 12; i++)
            m_haus.AddRaum(0, i * 2.1m, 4.2m, (i + 1) * 2.1m);
        m_window.Settle();
        m_tree.View.Tree.OpenAll();
        m_window.Settle();
        var hoehe = Cells<CustomInput>(m_raum)[^1];
        hoehe.Focus();
        m_window.Type("3,1");
        m_table.View.ScrollRect.ScrollToEnd();
        m_window.Settle();

        Assert.Equal(3.1, m_raum.Raumhoehe);
        Assert.All(m_haus.AlleRaeume.Values.Skip(1), raum => Assert.Equal(2.6, raum.Raumhoehe));
        Assert.NotSame(m_raum, ((RoomListRow?)hoehe.FindAncestorOfType<Border>()?.DataContext)?.Record);

        // Both sides scroll as far, and stand level.
        Assert.Equal(m_table.View.ScrollRect.Offset.Y, m_tree.View.ScrollRect.Offset.Y);
        Assert.Equal(m_table.View.ScrollRect.ScrollBarMaximum.Y, m_tree.View.ScrollRect.ScrollBarMaximum.Y);
        m_tree.View.ScrollRect.Offset = new Vector(0, 130);
        m_window.Settle();
        Assert.Equal(130, m_table.View.ScrollRect.Offset.Y);
    }

    [AvaloniaFact]
    public void TabLeadsThroughAllFieldsAlsoToRowsOutOfSight()
    {
        var last = m_haus.AddRaum(0, 2.1m, 4.2m, 4.2m);
        m_window.Settle();
        m_tree.View.Tree.OpenAll();
        m_window.Settle();
        Cells<SelectionField>(m_raum)[0].Focus();

        // Height; then the walls, each with three fields.
        m_window.Press(PhysicalKey.Tab);
        m_window.Type("3");
        m_window.Press(PhysicalKey.Tab, 3 * 4);
        m_window.Type("1,5");
        m_window.Press(PhysicalKey.Tab, 2);
        m_window.Type("2,8");
        m_window.Press(PhysicalKey.Tab);

        Assert.Equal((3.0, 2.8), (m_raum.Raumhoehe, last.Raumhoehe));
        Assert.Equal([0.4f, 0.4f, 2, 1.5], m_raum.RaumWaende.Values.Select(wand => wand.UWert));
    }

    [AvaloniaFact]
    public void EverySwitchTellsItsName()
    {
        m_raum.Wand(WandAusrichtung.unten).AddHeizung(2);
        m_window.Settle();
        foreach (var list in new[] { RoomListViewController.ListType.Etagen, RoomListViewController.ListType.Heizkreise })
        {
            m_tree.SetListType(list);
            m_tree.View.Tree.OpenAll();
            m_window.Settle();
            var names = m_table.View.Rows.GetVisualDescendants().OfType<ToggleButton>().Select(toggle => ControlAutomationPeer.CreatePeerForElement(toggle).GetName()).ToList();
            Assert.NotEmpty(names);
            Assert.DoesNotContain("", names);
        }
    }

    [AvaloniaFact]
    public void ARowThatWasFoldedAwayKnowsWhatHasChangedMeanwhile()
    {
        m_tree.SetListType(RoomListViewController.ListType.Heizkreise);
        m_window.Settle();
        Assert.True(HasPumpe());

        m_tree.View.Tree.CloseAll();
        m_window.Settle();
        m_haus.Waermeerzeuger.Anlagentyp = Gebaeude_Anlagentyp.Differenzdruckregler_pro_Strang;
        m_window.Settle();
        m_tree.View.Tree.OpenAll();
        m_window.Settle();
        Assert.False(HasPumpe());

        bool HasPumpe() => Cells<ToggleButton>(m_haus.Heizkreise.Values.Single()).Last().IsVisible;
    }

    [AvaloniaFact]
    public void PumpsMoveWithTheSystemTypeAndTheirRowsWithThem()
    {
        m_haus.AddHeizkreis();
        foreach (var kreis in m_haus.Heizkreise.Values)
            kreis.Pumpe_Vorhanden = true;
        m_tree.SetListType(RoomListViewController.ListType.Heizkreise);
        m_window.Settle();
        Assert.Equal(2, Pumpen);
        var before = TestDatabase.Dump();

        Pick(m_haus.Waermeerzeuger, 1, Gebaeude_Anlagentyp.Differenzdruckregler_pro_Strang);
        m_window.Press(PhysicalKey.Escape);
        Assert.Equal(before, TestDatabase.Dump());
        Assert.Equal(Gebaeude_Anlagentyp.ein_Heizkreis, Cells<SelectionField>(m_haus.Waermeerzeuger)[1].SelectedProperty!.value);

        Pick(m_haus.Waermeerzeuger, 1, Gebaeude_Anlagentyp.Differenzdruckregler_pro_Strang);
        m_window.Click(m_window.Button("Ja"));
        Assert.Equal((1, "Biral A 12 2''x170mm"), (Pumpen, m_haus.Waermeerzeuger.Pumpe!.Name));
        Assert.DoesNotContain(Cells<ToggleButton>(m_haus.Heizkreise.Values.First()), toggle => toggle.IsVisible && toggle.Content is I18nText { de: "Pumpe" });

        // A mixer of one's own keeps its value.
        var erster = m_haus.Heizkreise.Values.First();
        (erster.Temperatur_ueber_Mischer, erster.Mischer_Typ, erster.Mischer_Kvs) = (true, Tervana_MischerTyp.Benutzerdefiniert, 7.7);
        m_window.Settle();
        Assert.Equal("Benutzerdefiniert", Cells<SelectionField>(erster)[0].SelectedProperty!.i18n_text.de);
        Assert.Equal(7.7, erster.Mischer_Kvs);
    }

    private void Pick(Pelvora.Model.Record record, int field, object value) => m_window.Pick(Cells<SelectionField>(record)[field], value);

    private IEnumerable<string?> Texts(Pelvora.Model.Record record) =>
        Cells<TextBlock>(record).Where(text => text.Classes.Contains("cell")).Select(text => text.Text);

    private List<T> Cells<T>(Pelvora.Model.Record record)
        where T : Control => [.. m_table.View.Rows.Children.Single(row => (row.DataContext as RoomListRow)?.Record == record).GetVisualDescendants().OfType<T>()];
}
