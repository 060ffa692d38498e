using Avalonia;
using Avalonia.Controls;
using Avalonia.Headless;
using Avalonia.Headless.XUnit;
using Avalonia.Input;
using Avalonia.VisualTree;
using Pelvora.Capture;
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Scene;
using Pelvora.Tests.Model;
using Pelvora.Tests.Storage;
using Pelvora.Tests.Ui;
using Xunit;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Tests.Capture;

/// <summary>The page "Bauteile" and the wheel of construction classes, used beside their record.</summary>
public sealed class BauteileTests : IDisposable
{
    private readonly TestProjekt m_project = new();
    private readonly SceneController m_scene = new(new SceneStage(new Panel())) { IsVisible = true };
    private readonly BauteileViewController m_mode = new();
    private readonly TestWindow m_window;

    public BauteileTests()
    {
        DataManager.Instance.LoadHaus();
        m_window = new TestWindow(m_scene);
        m_mode.Initialize(m_scene);
        Assert.Single(m_mode.BuildPages());
    }

    private static Bauteil Bauteil => DataManager.Instance.Current_Bauteile!;

    private SchichtenAufbauSettings Page => m_window.Find<SchichtenAufbauSettings>();

    public void Dispose()
    {
        m_mode.SetActive(false);
        m_window.Dispose();
        m_project.Dispose();
    }

    [AvaloniaFact]
    public void OpeningTheModeChangesNoValue()
    {
        (Bauteil.UWert_AussenWand, Bauteil.isDaemmung_AussenWand, Bauteil.Daemmung_AussenWand, Bauteil.Baujahr) = (0.31, true, 16, 1963);
        var before = TestDatabase.Rows("SELECT * FROM Bauteil");
        Enter();

        Assert.Equal(before, TestDatabase.Rows("SELECT * FROM Bauteil"));
        Assert.Equal(("0,31", "16 cm gedämmt"), (Page.SchichtWand.TextUWert.Text, Page.SchichtWand.TextDaemmung.Text));
        Assert.Equal(("0,24", "ungedämmt"), (Page.SchichtDach.TextUWert.Text, Page.SchichtDach.TextDaemmung.Text));
    }

    [AvaloniaFact]
    public void AConstructionClassFillsAllUValues()
    {
        Enter();
        var wheel = m_window.Find<PanelJahr>().SelectorBaujahr;
        wheel.SetIndex(7);
        TestClock.Steps(100);
        Assert.Equal("bis 1918", wheel.SelectedProperty!.ToString());
        Assert.Equal((1900, 2.6f, 1.0000001f, 1.7f, 1.2f),
            (Bauteil.Baujahr, Bauteil.UWert_Dach, Bauteil.UWert_ObersteGeschossDecke, Bauteil.UWert_AussenWand, Bauteil.UWert_KellerDecke));

        // A year moves the wheel, and nothing but the values that were the usual ones.
        Page.SchichtDach.inputUWert.ChangeValue(0.9);
        MessageHandler.Instance.SetHausBaujahr(Sender.GUI, 1950);
        TestClock.Steps(100);
        Assert.Equal(("1949 - 1957", 1950, 0.9, "1,40"),
            (wheel.SelectedProperty!.ToString(), Bauteil.Baujahr, Bauteil.UWert_Dach, Page.SchichtWand.TextUWert.Text));
    }

    [AvaloniaTheory]
    [InlineData("mouse")]
    [InlineData("finger")]
    [InlineData("keyboard")]
    public void TheChosenClassPressedAgainFillsItsUValuesAndKeepsTheYear(string by)
    {
        Enter();
        MessageHandler.Instance.SetHausBaujahr(Sender.GUI, 1964);
        Page.SchichtWand.inputUWert.ChangeValue(0.8);
        m_window.Settle();

        var wheel = m_window.Find<PanelJahr>().SelectorBaujahr;
        var place = m_window.PlaceOf(wheel).Center;
        switch (by)
        {
            case "mouse":
                m_window.Click(place);
                break;
            case "finger":
                m_window.Touch(place);
                break;
            case "keyboard":
                wheel.GetVisualDescendants().OfType<ListBoxItem>().First(row => row.IsSelected).Focus();
                m_window.Press(PhysicalKey.Enter);
                break;
        }

        Assert.Equal((1964, 1.4f), (Bauteil.Baujahr, (float)Bauteil.UWert_AussenWand));
    }

    [AvaloniaTheory]
    [InlineData(-60, 0)]
    [InlineData(0, -40)] // the newest class stands there: the wheel turns no further this way
    public void ASwipeThatEndsOnTheChosenClassFillsNothing(double x, double y)
    {
        Enter();
        Page.SchichtWand.inputUWert.ChangeValue(0.8);
        m_window.Settle();
        var (window, place) = (TopLevel.GetTopLevel(m_scene)!, m_window.PlaceOf(m_window.Find<PanelJahr>().SelectorBaujahr).Center);
        var finger = window.TouchBegin(place + new Point(x, y));
        window.TouchMove(finger, place + new Point(x, y) / 2);
        window.TouchMove(finger, place);
        window.TouchEnd(finger, place);
        Assert.Equal(0.8f, (float)Bauteil.UWert_AussenWand);
    }

    [AvaloniaFact]
    public void AConstructionClassIsStoredWholeOrNotAtAll()
    {
        Enter();
        var before = TestDatabase.Rows("SELECT * FROM Bauteil");
        TestDatabase.Execute("CREATE TRIGGER voll BEFORE UPDATE OF UWert_KellerDecke ON Bauteil BEGIN SELECT RAISE(ABORT, 'voll'); END");
        var wheel = m_window.Find<PanelJahr>().SelectorBaujahr;
        wheel.SetIndex(7);
        TestClock.Steps(100);
        Assert.Equal(before, TestDatabase.Rows("SELECT * FROM Bauteil"));
        Assert.Equal(("ab 1995", 1995, "0,24"), (wheel.SelectedProperty!.ToString(), Bauteil.Baujahr, Page.SchichtDach.TextUWert.Text));
    }

    [AvaloniaFact]
    public void TheThicknessIsThereWhileThePartIsInsulated()
    {
        Enter();
        var dach = Page.SchichtDach;
        Assert.False(dach.inputDicke.IsVisible);
        dach.chkGedaemmt.SetValue(true);
        dach.inputDicke.ChangeValue(16);
        Assert.Equal((true, "16 cm gedämmt", true, 16), (dach.inputDicke.IsVisible, dach.TextDaemmung.Text, Bauteil.isDaemmung_Dach, Bauteil.Daemmung_Dach));
    }

    [AvaloniaFact]
    public void EveryThicknessIsStoredWithItsPart()
    {
        Enter();
        foreach (var (index, schicht) in new[] { Page.SchichtDach, Page.SchichtDecke, Page.SchichtWand, Page.SchichtBoden }.Index())
            schicht.inputDicke.ChangeValue(index + 11);

        Assert.Equal("11 12 13 14", TestDatabase.Rows(
            "SELECT Daemmung_Dach, Daemmung_ObersteGeschossDecke, Daemmung_AussenWand, Daemmung_KellerDecke FROM Bauteil"));
    }

    private void Enter()
    {
        m_mode.ResetViewController();
        Bauteil.SetValues();
        m_mode.SetActive(true);
        m_window.Settle();
    }
}
