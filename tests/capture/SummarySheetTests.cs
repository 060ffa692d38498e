/*
 * Checks that the summary sheet lists the rows that fit the current house and heating system. The
 * test fills the sheet for a new project, changes roof, cellar, heating and consumption in the
 * shared DataManager, and fills it again. ResetContent has to follow the model changes, as the
 * second set of captions is expected after that call.
 */
using Avalonia.Controls;
using Avalonia.Headless.XUnit;
using Pelvora.Capture;
using Pelvora.Model;
using Pelvora.Tests.Model;
using Pelvora.Tests.Ui;
using Xunit;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Tests.Capture;

public sealed class SummarySheetTests : IDisposable
{
    private readonly TestProjekt m_project = new();

    public void Dispose() => m_project.Dispose();

    [AvaloniaFact]
    public void TheSummaryShowsWhatAppliesToTheHouseAsItIsNow()
    {
        var haus = DataManager.Instance.LoadHaus(); // a new project begins with a U
        var sheet = new SummarySheet();
        using var window = new TestWindow(sheet);
        sheet.ResetContent();
        Assert.Equal("Seite A,Seite B,Seite C,Seite D,Seite E,Seite F,Seite G,Seite H,Raumhöhe", Captions("PanelAbmessungen"));
        Assert.Equal("Form,Beheizt,Drempel,Neigung", Captions("PanelDach"));
        // A new project has no consumption entries, so the whole block is hidden instead of
        // standing empty.
        Assert.False(window.Find<SummaryBlock>("PanelVerbraeuche").IsVisible);

        haus.SetRoof(Dachtypen.Flachdach);
        haus.KellerAktiv = false;
        var anlage = DataManager.Instance.Current_Anlagentechnik!;
        (anlage.WaermeUebergabe, anlage.WaermeErzeugerWasser) = (eWaermeUebergabe.Dezentral, eWaermeerzeugerWarmwasser.Zentral_DirektBeheizterSpeicher);
        // Seven entries are added but six captions are expected below, so the block stops at six
        // rows.
        for (var i = 0; i < 7; i++)
            anlage.AddVerbrauch();
        sheet.ResetContent();
        Assert.Equal("Form,Unterkellert", Captions("PanelDach") + "," + Captions("PanelKeller"));
        Assert.Equal("Wärmeübergabe,Wärmeerzeuger,Brennstoff,Baujahr,Im beheizten Bereich", Captions("PanelHeizung"));
        Assert.Equal("Bereitung,Speicher,Zirkulation", Captions("PanelWarmwasser"));
        Assert.Equal(6, Captions("PanelVerbraeuche").Split(',').Length);

        // Settles the window first so that the rows are up to date, then takes the first child of
        // each row as its caption. Visibility is not looked at, so a row that does not apply must
        // be absent, not just hidden.
        string Captions(string block)
        {
            window.Settle();
            return string.Join(',', window.Find<SummaryBlock>(block).FindControl<StackPanel>("Rows")!.Children
                .Select(row => ((TextBlock)((Panel)row).Children[0]).Text));
        }
    }
}
