using Avalonia.Headless.XUnit;
using Pelvora.Screens;
using Pelvora.Tests.Ui;
using Pelvora.Ui;
using Xunit;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Tests.Screens;

public sealed class ToolboxTests
{
    [AvaloniaFact]
    public void OneThingIsChosenAtATimeAndReportedOnce()
    {
        var container = new ContainerController();
        container.Initialize();
        using var window = new TestWindow(container, 320, 1000);
        var toolbox = new ToolboxViewController();
        var reported = new List<Enum>();
        toolbox.OnNutzungsartChanged += nutzung => reported.Add(nutzung);
        toolbox.OnBauteilChanged += bauteil => reported.Add(bauteil);
        toolbox.Initialize(container.NavigationController);
        container.NavigationController.Push(toolbox, NavigationController.NavAnimation.None);

        window.Click(window.Button("Küche"));
        window.Click(window.Button("Unbeheizter Vorratsraum"));
        Assert.Equal(["Raumtyp: Unbeheizter Vorratsraum", "Bauteil: -"], Titles());
        window.Click(window.Button("Fenster"));
        Assert.Equal(["Raumtyp: -", "Bauteil: Fenster"], Titles());
        toolbox.ResetView();
        Assert.Equal(["Raumtyp: -", "Bauteil: -"], Titles());
        Assert.Equal([RaumNutzungsArt.Kueche, RaumNutzungsArt.unbeheizter_Vorratsraum, Tervana_Bauteil.Fenster], reported);

        IEnumerable<string?> Titles() => window.All<I18nText>().Where(text => text.Classes.Contains("head")).Select(text => text.Text);
    }
}
