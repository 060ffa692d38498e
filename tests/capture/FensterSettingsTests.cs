using Avalonia.Controls;
using Avalonia.Headless.XUnit;
using Avalonia.Input;
using Avalonia.VisualTree;
using Pelvora.Capture;
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Tests.Model;
using Pelvora.Tests.Storage;
using Pelvora.Tests.Ui;
using Pelvora.Ui;
using Xunit;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Tests.Capture;

/// <summary>The page "Fenster" and its list of single windows, used beside the house. Side A is 9 m long and 2.4 m high.</summary>
public sealed class FensterSettingsTests : IDisposable
{
    private readonly TestProjekt m_project = new();
    private readonly FensterSettings m_page = new();
    private readonly TestWindow m_window;

    public FensterSettingsTests()
    {
        MainManager.Instance.ShowsHouse = false;
        m_project.Projekt.Haustyp = HouseTypes.R_House;
        var haus = DataManager.Instance.LoadHaus();
        (haus.Wandlaenge_A, haus.KorpusLichteRaumHoehe) = (9, 2.4);
        m_window = new TestWindow(new ScrollViewer { Content = m_page }, 800, 1280);
        m_page.ResetPage();
        m_page.Activate();
        m_window.Settle();
    }

    private static Haus Haus => DataManager.Instance.Current_Haus!;

    /// <summary>Order, count, width and height as they are stored.</summary>
    private static string Stored => TestDatabase.Rows("SELECT SortNum, Anzahl, Breite, Laenge FROM Fenster WHERE Wand_UUID != '' ORDER BY FensterTyp, SortNum");

    private string Message
    {
        get
        {
            m_window.Settle();
            return string.Join(' ', PopUpManager.ActivePopUp?.Overlay?.GetVisualDescendants().OfType<TextBlock>().Select(text => text.Text) ?? []);
        }
    }

    private FensterSettingsRow Einfach => m_window.All<FensterSettingsRow>().First();

    private FensterSettingsRow Doppel => m_window.All<FensterSettingsRow>().ElementAt(1);

    public void Dispose()
    {
        m_window.Dispose();
        m_project.Dispose();
    }

    [AvaloniaFact]
    public void AnAreaWithThreeDecimalsIsNoThousandOfSquareMetres()
    {
        Switch(Einfach);
        Einfach.inputFlaeche.Focus();
        m_window.Type("1.476");
        m_window.Press(PhysicalKey.Enter);

        Assert.Equal("0 1 1 1.47", Stored);
    }

    [AvaloniaFact]
    public void AnAreaFitsAsLongAsItsWallIsNotFull()
    {
        Switch(Einfach);
        Assert.Equal("0 1 1 1", Stored);
        Einfach.inputFlaeche.ChangeValue(2.1);
        Einfach.inputFlaeche.ChangeValue(21.6);
        Assert.Equal("0 1 1 21.6", Stored);

        Einfach.inputFlaeche.ChangeValue(22.85);
        Assert.Contains("um 1,25 m² größer", Message);
        PopUpManager.ActivePopUp!.OkClicked();
        Assert.Equal(21.6, Einfach.inputFlaeche.Value);

        Switch(Doppel);
        Assert.Contains("nicht ausreichend Wandfläche", Message);
        PopUpManager.ActivePopUp!.OkClicked();
        Assert.Equal((false, "0 1 1 21.6"), (Doppel.chkEdit.IsChecked, Stored));

        Switch(Einfach);
        Assert.Equal("", Stored);
    }

    [AvaloniaFact]
    public void SingleWindowsAreStoredInTheirOrderAndOverwrittenOnlyAfterAQuestion()
    {
        Switch(Einfach);
        OpenList();
        Lines[0].InputAnzahl.SetValue(2, raiseEvents: true);
        Lines[0].InputBreite.ChangeValue(1.2);
        Lines[0].InputLaenge.ChangeValue(1.5);
        m_window.Click(m_window.Find<Button>("ButtonAdd"));
        Assert.Equal("4,60 m²", m_window.Find<TextBlock>("TextResult").Text);
        Assert.Equal("0 1 1 1", Stored);
        PopUpManager.ActivePopUp!.OkClicked();
        Assert.Equal("0 2 1.2 1.5|1 1 1 1", Stored);

        Einfach.inputFlaeche.ChangeValue(7);
        PopUpManager.ActivePopUp!.CancelClicked();
        Assert.Equal((4.6, "0 2 1.2 1.5|1 1 1 1"), (Math.Round(Einfach.inputFlaeche.Value, 6), Stored));
        Einfach.inputFlaeche.ChangeValue(7);
        PopUpManager.ActivePopUp!.OkClicked();
        Assert.Equal((7, "0 1 1 7"), (Einfach.inputFlaeche.Value, Stored));
    }

    [AvaloniaFact]
    public void TheListTakesNothingLargerThanTheWall()
    {
        Switch(Einfach);
        OpenList();
        Lines[0].InputBreite.ChangeValue(10.5);
        Assert.Contains("um 1,5 m größer als Wandbreite", Message);
        PopUpManager.ActivePopUp!.OkClicked();
        Lines[0].InputLaenge.ChangeValue(3);
        Assert.Contains("um 0,6 m größer als Wandhöhe", Message);
        PopUpManager.ActivePopUp!.OkClicked();
        Assert.Equal(new FensterMass(1, 1, 1), Lines[0].Mass);

        Lines[0].InputBreite.ChangeValue(9);
        Lines[0].InputLaenge.ChangeValue(2.4);
        TestClock.Steps(40); // the message fades over the list
        m_window.Click(m_window.Find<Button>("ButtonAdd"));
        var list = PopUpManager.ActivePopUp!;
        list.OkClicked();
        Assert.Contains("größer als die zur Verfügung stehende", Message);
        PopUpManager.ActivePopUp!.OkClicked();
        Assert.Equal((list, 2, "0 1 1 1"), (PopUpManager.ActivePopUp, Lines.Count, Stored));
        list.CancelClicked();
        Assert.Equal("0 1 1 1", Stored);
    }

    [AvaloniaFact]
    public void TheTotalFollowsEveryDigit()
    {
        Switch(Einfach);
        OpenList();
        string? Total() => m_window.Find<TextBlock>("TextResult").Text;
        Lines[0].InputBreite.Focus();
        m_window.Type("12");
        Assert.Equal("12,00 m²", Total());
        m_window.Press(PhysicalKey.Escape);
        Assert.Equal("1,00 m²", Total());

        m_window.Click(Lines[0].InputLaenge);
        m_window.Type("2,5");
        Assert.Equal("2,50 m²", Total());
        PopUpManager.ActivePopUp!.CancelClicked();
        Assert.Equal(("1,00 m²", new FensterMass(1, 1, 1)), (Total(), Lines[0].Mass));
    }

    [AvaloniaFact]
    public void OddOrderNumbersLoseNoWindow()
    {
        var wand = Haus.GetWallByType(WandTypen.A_Seite)!;
        foreach (var (sortNum, breite) in ((int, double)[])[(0, 1.1), (3, 1.2), (3, 1.3), (7, 1.4)])
        {
            var fenster = wand.AddFenster(FensterTyp.Einfach_Verglast);
            (fenster.SortNum, fenster.Breite) = (sortNum, breite);
        }

        m_page.Activate();
        OpenList();
        m_window.Click(Lines[1].ButtonEdit);
        PopUpManager.ActivePopUp!.OkClicked();
        Assert.Equal("0 1 1.1 1|1 1 1.3 1|2 1 1.4 1", Stored);
    }

    [AvaloniaFact]
    public void ANeighbourIsMentionedOnceAndKeepsNobodyFromEnteringWindows()
    {
        Haus.SetNachbar(NebengebaeudeTyp.Left, true);
        var next = m_window.Find<Button>("ButtonNext");
        m_window.Click(next);
        Assert.Contains("grenzt ein Anbau", Message);
        PopUpManager.ActivePopUp!.OkClicked();
        Assert.Equal("0,00 m²", m_window.Find<TextBlock>("TextWandflaeche").Text);
        Switch(Einfach);
        Assert.Equal("0 1 1 1", Stored);

        for (var i = 0; i < 4; i++)
            m_window.Click(next);
        Assert.Null(PopUpManager.ActivePopUp);
        Assert.Equal(("Seite B", true), (m_window.Find<I18nText>("TextSeite").Text, m_window.Find<Border>("PanelAnbau").IsVisible));
    }

    private List<AdvancedWindowSettingsRow> Lines => [.. m_window.All<AdvancedWindowSettingsRow>()];

    private void Switch(FensterSettingsRow row)
    {
        m_window.Click(row.chkEdit);
        m_window.Settle();
    }

    private void OpenList()
    {
        m_window.Click(Einfach.ButtonErweitert);
        m_window.Settle();
    }
}
