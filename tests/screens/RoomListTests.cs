using Avalonia.Controls;
using Avalonia.Headless.XUnit;
using Pelvora.Editor;
using Pelvora.Model;
using Pelvora.Screens;
using Pelvora.Tests.Model;
using Pelvora.Tests.Storage;
using Pelvora.Tests.Ui;
using Xunit;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Tests.Screens;

public sealed class RoomListTests : IDisposable
{
    private readonly TestProjekt m_projekt = new();
    private readonly Haus m_haus = DataManager.Instance.LoadTervanaHaus();

    public void Dispose()
    {
        RoomManager.Instance.Show(null);
        m_projekt.Dispose();
    }

    [AvaloniaFact]
    public void AChosenWindowIsUnfoldedAndStaysSoWhenAnotherRoomIsDrawn()
    {
        var raum = m_haus.AddRaum(0, 0, 5.1m, 4.1m);
        var fenster = raum.Wand(WandAusrichtung.unten).AddFenster(1);
        using var tree = new RoomListViewController(m_haus);
        using var window = new TestWindow(tree.View, 320, 600);
        Assert.Equal(["Gebäude", "Erdgeschoss", "R1"], Titles(tree));

        tree.Select(fenster);
        string[] open = ["Gebäude", "Erdgeschoss", "R1", "Wände", "Fenster", "Fenster"];
        Assert.Equal(open, Titles(tree));

        m_haus.AddRaum(5.1m, 0, 7.1m, 4.1m).Name = "Bad";
        window.Settle();
        Assert.Equal([.. open, "Bad"], Titles(tree));
        Assert.Equal(fenster, Assert.Single(tree.Rows, row => row.Selected).Record);
    }

    [AvaloniaFact]
    public void TheOtherListDeletesNothingBeforeSomethingIsChosenInIt()
    {
        var fenster = m_haus.AddRaum(0, 0, 5.1m, 4.1m).Wand(WandAusrichtung.unten).AddFenster(1);
        using var tree = new RoomListViewController(m_haus);
        tree.Select(fenster);
        Assert.True(tree.View.Delete.IsEnabled);

        tree.SetListType(RoomListViewController.ListType.Heizkreise);
        Assert.False(tree.View.Delete.IsEnabled);
        tree.Select(fenster);
        Assert.True(tree.View.Delete.IsEnabled && tree.Rows.Single(row => row.Selected).Record == fenster);
    }

    [AvaloniaFact]
    public void StoreysStandAsInTheHouseAndARoomOfTwoCircuitsBelowBoth()
    {
        foreach (var etage in new[] { 0, 2, 3, -1 })
            m_haus.AddFloorTervana(etage);
        foreach (var etage in new[] { 2, 0, -1, 1 })
            m_haus.AddRaum(0, 0, 5.1m, 4.1m, etage).Name = "R" + etage;
        using var tree = new RoomListViewController(m_haus);
        Assert.Equal(["Gebäude", "1. Geschoss", "R2", "Erdgeschoss", "R1", "1. Keller", "R0", "2. Keller", "R-1"], Titles(tree));

        var raum = m_haus.getGeschoss(1)!.Raeume.Values.First();
        raum.Wand(WandAusrichtung.oben).AddHeizung(2);
        Haus.FUSSBODEN_VORLAGE_ACTIVE = true;
        raum.Wand(WandAusrichtung.oben).AddHeizung(2);
        m_haus.Heizkreise.Values.First().Pumpe_Vorhanden = true;
        tree.SetListType(RoomListViewController.ListType.Heizkreise);
        Assert.Equal(
            ["Gebäude", "Wärmeerzeuger", "Heizkreis 1", "Pumpe", "R-1", "R0", "R1", "R2", "Heizkreis 2", "Verteiler", "Verteiler 1", "R1"],
            Titles(tree));

        foreach (var row in tree.Rows.Where(row => row.Art == TervanaElementType.Raum))
            row.Open(true);
        Assert.Equal(["Heizkörper 1", "Fußbodenheizung 2"],
            tree.Rows.Where(row => row is { Art: TervanaElementType.Heizflaeche, IsTitle: false }).Select(row => row.Title.Current));
    }

    [AvaloniaFact]
    public void ATreeThatIsPulledOutLaterShowsWhatWasChosenMeanwhile()
    {
        for (var i = 0; i < 20; i++)
            m_haus.AddRaum(0, i * 2.1m, 4.2m, (i + 1) * 2.1m);
        using var tree = new RoomListViewController(m_haus) { View = { IsVisible = false } };
        using var window = new TestWindow(tree.View, 320, 600);
        tree.Select(m_haus.AlleRaeume.Values.Last());
        tree.View.IsVisible = true;
        window.Settle();
        Assert.True(tree.View.ScrollRect.Offset.Y > 0);
    }

    [AvaloniaFact]
    public void ADoorIsMarkedInTheRoomWhereItWasPressed()
    {
        var (links, rechts) = (m_haus.AddRaum(0, 0, 4.2m, 4.2m), m_haus.AddRaum(4.2m, 0, 8.4m, 4.2m));
        var tuer = links.Wand(WandAusrichtung.rechts).AddTuer(2);
        using var tree = new RoomListViewController(m_haus);
        using var window = new TestWindow(tree.View, 320, 1200);
        tree.View.Tree.OpenAll();
        tree.Chosen += tree.Select;
        window.Settle();

        window.Click(window.All<Button>().Last(button => Avalonia.Automation.AutomationProperties.GetName(button) == "Tür"));
        Assert.Equal((rechts, tuer), (tree.ChosenRaum, tree.Rows.Single(row => row.Selected).Record));
        Assert.Equal(rechts, tree.Rows.First(row => row.BackgroundColor is not null).Record);
    }

    [AvaloniaFact]
    public void TheLastCircuitForRadiatorsGoesOnlyWithThem()
    {
        var raum = m_haus.AddRaum(0, 0, 5.1m, 4.1m);
        raum.Wand(WandAusrichtung.oben).AddHeizung(2);
        using var tree = new RoomListViewController(m_haus);
        using var window = new TestWindow(tree.View, 320, 800);
        RoomManager.Instance.Show(m_haus);
        tree.SetListType(RoomListViewController.ListType.Heizkreise);
        var kreis = m_haus.Heizkreise.Values.First();
        tree.Select(kreis);
        Assert.False(tree.View.Delete.IsEnabled);
        m_haus.AddHeizkreis(pFussbodenheizkreis: true);
        window.Settle();

        var before = TestDatabase.Dump();
        Delete("Ja", "Nein");
        Assert.Equal(before, TestDatabase.Dump());

        Delete("Ja", "Ja");
        Assert.Empty(raum.Heizkoerper);
        Assert.Equal(["Gebäude", "Wärmeerzeuger", "Heizkreis 2", "Verteiler", "R1"], Titles(tree));

        void Delete(params string[] answers)
        {
            window.Click(tree.View.Delete);
            foreach (var answer in answers)
            {
                window.Click(window.Button(answer));
                TestClock.Steps(100);
            }
        }
    }

    [AvaloniaFact]
    public void OnlyWhatNobodyNeedsCanBeRemoved()
    {
        var (raum, keller) = (m_haus.AddRaum(0, 0, 5.1m, 4.1m), m_haus.AddRaum(5.1m, 0, 9.1m, 4.1m));
        m_haus.Waermeerzeuger.SetAufstellraum(keller);
        Haus.FUSSBODEN_VORLAGE_ACTIVE = true;
        var heizung = raum.Wand(WandAusrichtung.oben).AddHeizung(2);
        var kreis = heizung.Heizkreis!;
        kreis.Pumpe_Vorhanden = true;
        using var tree = new RoomListViewController(m_haus);
        tree.SetListType(RoomListViewController.ListType.Heizkreise);

        Assert.True(CanDelete(raum));
        Assert.False(CanDelete(keller));
        Assert.True(CanDelete(kreis));
        Assert.True(CanDelete(kreis.Pumpe!));
        Assert.False(CanDelete(m_haus.Waermeerzeuger));
        Assert.False(CanDelete(kreis.Verteiler[0]));
        var zweiter = kreis.CreateVerteiler();
        tree.Refresh();
        Assert.False(CanDelete(kreis.Verteiler[0]));
        Assert.True(CanDelete(zweiter));
        Assert.True(tree.View.AddVerteiler.IsEnabled);
        Assert.False(CanDelete(raum.Wand(WandAusrichtung.oben)) || tree.View.AddVerteiler.IsEnabled);

        bool CanDelete(Pelvora.Model.Record record)
        {
            tree.Select(record);
            return tree.View.Delete.IsEnabled;
        }
    }

    private static IEnumerable<string> Titles(RoomListViewController tree) => tree.Rows.Select(row => row.Title.Current);
}
