using Avalonia;
using Avalonia.Controls;
using Avalonia.Headless;
using Avalonia.Headless.XUnit;
using Avalonia.Input;
using Avalonia.LogicalTree;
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

/// <summary>The pages of the mode "Anlagen", used beside their record.</summary>
public sealed class AnlagenPagesTests : IDisposable
{
    private readonly TestProjekt m_project = new();
    private TestWindow? m_window;

    private TestWindow Window => m_window!;

    private static Anlagentechnik Anlage => DataManager.Instance.Current_Anlagentechnik!;

    /// <summary>Heat transfer, control, generator and fuel, as they are stored.</summary>
    private static string Stored =>
        TestDatabase.Rows("SELECT WaermeUebergabe, TemperaturRegelung, WaermeErzeuger, Brennstoff FROM Anlagentechnik");

    private IEnumerable<string> Rows => Window.All<VerbrauchSettingsRow>()
        .Select(row => row.GetLogicalDescendants().OfType<TextBlock>().First(text => text.Name == "Title").Text + " " + row.Verbrauch.Menge);

    public void Dispose()
    {
        m_window?.Dispose();
        m_project.Dispose();
    }

    [AvaloniaFact]
    public void OpeningShowsWhatIsStoredAndChangesNothing()
    {
        DataManager.Instance.LoadHaus();
        TestDatabase.Execute("UPDATE Anlagentechnik SET WaermeUebergabe = 1, TemperaturRegelung = 5, Brennstoff = 19, WaermeErzeuger_Alter = '1992-07-15 10:00:00.+00:00'");
        m_project.Restart();
        DataManager.Instance.LoadHaus();
        var before = TestDatabase.Dump();
        Open(new HeizungSettings());

        Assert.Equal("Einzelraumregelung mit Zweipunktregler 0.5 K Schaltdifferenz", Shown("cboTempRegelung"));
        Assert.Equal(("Sonnen-Energie", "1992"), (Shown("cboBrennstoff"), Shown("cboBaujahr")));
        Assert.Equal(before, TestDatabase.Dump());
    }

    [AvaloniaFact]
    public void WhatDoesNotFitAnyMoreFollowsTheChoiceOfTheUser()
    {
        DataManager.Instance.LoadHaus();
        Open(new HeizungSettings());
        Choose("cboTempRegelung", eTemperaturRegelung.Thermostatventil_Auslegungsproportionalbereich_1K);
        Pick("Brennwert", "Museum"); // there is none
        Assert.Equal("0 1 0 1", Stored);
        Pick("Wärmepumpe", "ganz alt");
        Assert.Equal("0 1 33 11", Stored);
        Assert.Equal(["Strom-Mix", "Strom (Sondertarif)"], Window.Find<SelectionField>("cboBrennstoff").Properties!.Select(item => item.ToString()));

        Choose("cboWaermeUebergabe", eWaermeUebergabe.Dezentral);
        Assert.Equal("2 1 49 11", Stored);
        Assert.False(Window.Find<StackPanel>("pnlCentralElements").IsVisible);
        Choose("cboWaermeUebergabe", eWaermeUebergabe.Fussboden);
        Assert.Equal("1 2 0 0", Stored);
        Choose("cboTempRegelung", eTemperaturRegelung.elektronische_Regeleinrichtung_Optimierungsfunktion);
        Choose("cboWaermeUebergabe", eWaermeUebergabe.Fussboden); // shown already
        Assert.Equal("1 3 0 0", Stored);
    }

    [AvaloniaFact]
    public void ARefusedChoiceChangesNothingAndIsSaidUntilOneIsStored()
    {
        DataManager.Instance.LoadHaus();
        var (hub, said) = (MessageHandler.Instance, "");
        hub.ShowStatus = (text, _) => said = text;
        hub.WithdrawStatus = text => said = said == text ? "" : said;

        Open(new HeizungSettings());
        var before = Stored;
        // Only the first value that hangs on the choice finds no room.
        TestDatabase.Execute("CREATE TRIGGER voll BEFORE UPDATE OF TemperaturRegelung ON Anlagentechnik BEGIN SELECT RAISE(ABORT, 'voll'); END");
        Choose("cboWaermeUebergabe", eWaermeUebergabe.Fussboden);
        Assert.Equal((before, "Heizkörper - Zentralheizung", MessageBindings.Refused.Current), (Stored, Shown("cboWaermeUebergabe"), said));
        TestDatabase.Execute("DROP TRIGGER voll");
        Choose("cboWaermeUebergabe", eWaermeUebergabe.Fussboden);
        Assert.Equal(("1 2 0 1", ""), (Stored, said));

        // Its stored value has a line of its own.
        Open(new WarmwasserSettings());
        TestDatabase.Execute("CREATE TRIGGER voll BEFORE UPDATE ON Anlagentechnik BEGIN SELECT RAISE(ABORT, 'voll'); END");
        Window.Find<BoolSelectionField>("chkSolaranlage").SetValue(true);
        Assert.Equal(MessageBindings.Refused.Current, said);
        (hub.ShowStatus, hub.WithdrawStatus) = ((_, _) => { }, _ => { });
    }

    [AvaloniaFact]
    public void EnterChoosesAKindAndThenConfirms()
    {
        DataManager.Instance.LoadHaus();
        Open(new HeizungSettings());
        Window.Click(Window.Find<WaermeerzeugerField>());
        Assert.Empty(Window.CutFrames());
        Window.All<RadioButton>().Single(kind => Avalonia.Automation.AutomationProperties.GetName(kind) == "Wärmepumpe").Focus();
        Window.Press(PhysicalKey.Enter);
        Assert.NotNull(PopUpManager.ActivePopUp);
        Window.Press(PhysicalKey.Enter);
        Assert.Equal("0  8 11", Stored);
    }

    [AvaloniaFact]
    public void NamesThatOnlyDifferAtTheirEndAreReadWhole()
    {
        DataManager.Instance.LoadHaus();
        Open(new HeizungSettings());
        var central = Window.Find<WaermeerzeugerField>();
        foreach (var erzeuger in Enum.GetValues<eWaermeerzeuger>())
        {
            central.SetValue(erzeuger);
            Assert.Empty(Window.CutTexts(central));
        }

        central.SetValue(eWaermeerzeuger.Brennwert_Kessel);
        Window.Settle();
        Assert.Equal(82, central.Bounds.Height); // as long as the name fits

        AssertWhole("cboTempRegelung");
        MessageHandler.Instance.SetWaermeErzeuger(Sender.Model, eWaermeerzeuger.Nah_oder_Fernwaerme);
        AssertWhole("cboBrennstoff");
        Choose("cboBrennstoff", eBrennstoff.KraftWaerme_Regenerativ);
        Window.Settle();
        var (brennstoff, baujahr) = (Window.PlaceOf(Window.Find<SelectionField>("cboBrennstoff")), Window.PlaceOf(Window.Find<SelectionField>("cboBaujahr")));
        Assert.Equal((brennstoff.Top, 60, true), (baujahr.Top, baujahr.Height, brennstoff.Height > 60));
        Choose("cboWaermeUebergabe", eWaermeUebergabe.Dezentral);
        AssertWhole("cboWaermeerzeuger");
    }

    [AvaloniaFact]
    public void WhatAHotWaterSupplyDoesNotHaveIsAwayAndKeepsItsValue()
    {
        DataManager.Instance.LoadHaus();
        Open(new WarmwasserSettings());
        Window.Find<BoolSelectionField>("chkSolaranlage").SetValue(true);
        Choose("cboWarmwasser", eWaermeerzeugerWarmwasser.Zentral_DirektBeheizterSpeicher);
        Assert.Equal((true, false), (IsSeen("inputLiter"), IsSeen("chkSolaranlage")));
        Choose("cboWarmwasser", eWaermeerzeugerWarmwasser.Wohnungszentral);
        Assert.Equal((false, false), (IsSeen("inputLiter"), IsSeen("chkZirkulation")));
        Assert.True(Anlage.Warmwassererzeugung_ueber_Solar);
    }

    [AvaloniaFact]
    public void PeriodsFollowEachOtherAndOnlySixOfThemAreShown()
    {
        DataManager.Instance.LoadHaus();
        var first = Anlage.AddVerbrauch();
        (first.Brennstoff, first.Verbrauchswert, first.Periode_Bis) = (eBrennstoff.Erdgas_E, 1234.5, new DateTime(2024, 12, 31));
        Open(new VerbrauchSettings());
        var statuses = new List<Status>();
        MessageHandler.Instance.setVerbrauchswerte_Bearbeitet.Add((_, status, _) => statuses.Add(status));

        Window.Click(Window.Find<Button>("ButtonAdd"));
        Assert.Equal(["Verbrauchsperiode 1 1234,5 m³", "Verbrauchsperiode 2 1234,5 m³"], Rows);
        Assert.Equal("01.01.2025 - 02.01.2025", Anlage.Verbraeuche[1].Periode);
        for (var i = 0; i < 5; i++)
            Anlage.AddVerbrauch().Verbrauchswert = i;
        Open(new VerbrauchSettings());
        Assert.Equal((6, false), (Rows.Count(), IsSeen("ButtonAdd")));

        // The seventh moves up.
        Delete(2);
        Assert.Equal(["Verbrauchsperiode 5 3 m³", "Verbrauchsperiode 6 4 m³"], Rows.TakeLast(2));
        for (var left = 6; left > 0; left--)
            Delete(0);
        Assert.Equal(0, TestDatabase.Count("SELECT count(*) FROM Verbrauch"));
        Assert.Equal((Status.Vollständig, Status.Teilweise), (statuses[0], statuses[^1]));
    }

    [AvaloniaFact]
    public void QuickClicksDeleteOnePeriod()
    {
        DataManager.Instance.LoadHaus();
        for (var i = 0; i < 3; i++)
            Anlage.AddVerbrauch();
        Open(new VerbrauchSettings());
        var bin = Window.PlaceOf(Bin(0));
        var edge = new Point(bin.Right - 2, bin.Center.Y);
        for (var i = 0; i < 3; i++)
        {
            Window.Click(edge + new Point(i * 3, 0)); // no hand is still
            TestClock.Steps(10);
            AvaloniaHeadlessPlatform.ForceRenderTimerTick(4);
        }

        Assert.Equal(2, Anlage.Verbraeuche.Count);

        // The arrow beside the bin is meant for the period that is there now.
        Window.Click(edge + new Point(18, 0));
        Assert.True(Window.All<VerbrauchSettingsRow>().First().IsExpanded);
    }

    private void Delete(int row)
    {
        Bin(row).Focus();
        Window.Press(PhysicalKey.Enter);
        TestClock.Steps(40);
    }

    private Button Bin(int row)
    {
        var period = Window.All<VerbrauchSettingsRow>().ElementAt(row);
        period.SetPanel(visible: true, collapsed: true);
        Window.Settle();
        return period.GetVisualDescendants().OfType<Button>().First(button => button.Name == "ButtonEdit");
    }

    private void Open(CapturePage page)
    {
        m_window?.Dispose();
        m_window = new TestWindow(page, 370, 1600);
        page.ResetPage();
        Anlage.SetValues();
        m_window.Settle();
    }

    private string Shown(string field) => Window.Find<SelectionField>(field).SelectedProperty!.ToString();

    private void AssertWhole(string name)
    {
        var field = Window.Find<SelectionField>(name);
        foreach (var item in field.Properties!)
        {
            field.SetPropertyWithoutEvent(item);
            Assert.Empty(Window.CutTexts(field));
        }
    }

    private bool IsSeen(string control) => Window.Find<Control>(control).IsEffectivelyVisible;

    private void Choose(string field, object value) => Window.Find<SelectionField>(field).SetValue(value, raiseEvents: true);

    private void Pick(params string[] choices)
    {
        Window.Click(Window.Find<WaermeerzeugerField>());
        foreach (var choice in (string[])[.. choices, "OK"])
            Window.Click(Window.Button(choice));
    }
}
