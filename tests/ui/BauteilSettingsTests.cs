/*
 * Clicks through a tab panel built on three page controls and checks that one page is visible at a
 * time under its title, and that the event reports a change of page, not a click.
 */
using Avalonia.Controls;
using Avalonia.Headless.XUnit;
using Pelvora.Ui;
using Xunit;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Tests.Ui;

public sealed class BauteilSettingsTests
{
    [AvaloniaFact]
    public void ATabShowsItsPageAndTellsItsKindOnce()
    {
        var (tuer, fenster, heizung) = (new Border(), new Border(), new Border());
        var panel = new BauteilSettings(tuer, fenster, heizung);
        using var window = new TestWindow(panel, 400, 400);
        var told = new List<Tervana_Bauteil>();
        panel.OnRaumelementClickedClicked += told.Add;
        Assert.Equal(("Tür", true, false, false), Shown());

        var tab = window.All<PanelButton>().ElementAt(1);
        window.Click(tab);
        // This tab is open already, so told must still hold a single entry.
        window.Click(tab);
        Assert.Equal(("Fenster", false, true, false), Shown());
        Assert.Equal([Tervana_Bauteil.Fenster], told);

        (string?, bool, bool, bool) Shown() =>
            (window.Find<TextBlock>("Title").Text, tuer.IsVisible, fenster.IsVisible, heizung.IsVisible);
    }
}
