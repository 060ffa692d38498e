using Avalonia;
using Avalonia.Controls;
using Avalonia.Controls.Primitives;
using Avalonia.Headless.XUnit;
using Avalonia.LogicalTree;
using Pelvora.Capture;
using Pelvora.Core;
using Pelvora.Engine;
using Pelvora.Model;
using Pelvora.Tests.Model;
using Pelvora.Tests.Storage;
using Pelvora.Tests.Ui;
using Pelvora.Ui;
using Xunit;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Tests.Capture;

/// <summary>The pages of the mode "Geometrie", used beside their record.</summary>
public sealed class GeometriePagesTests : IDisposable
{
    private readonly TestProjekt m_project = new();
    private TestWindow? m_window;

    public GeometriePagesTests()
    {
        MainManager.Instance.ShowsHouse = false;
        m_project.Projekt.Haustyp = HouseTypes.R_House;
        DataManager.Instance.LoadHaus();
    }

    private static Haus Haus => DataManager.Instance.Current_Haus!;

    private TestWindow Window => m_window!;

    public void Dispose()
    {
        m_window?.Dispose();
        MainManager.Instance.ShowsHouse = true;
        m_project.Dispose();
    }

    [AvaloniaFact]
    public void OpeningAndLeavingAPageChangesNoValue()
    {
        Haus.Wandlaenge_A = 12.5;
        Haus.Beruehrungsflaeche_B_Checked = true;
        Haus.Beruehrungsflaeche_B = 4;
        Haus.KellerImErdreich = 33.5;
        DataManager.Instance.Current_Bauteile!.Baujahr = 1790;
        var before = TestDatabase.Dump();

        CapturePage[] pages = [new GebaeudeartSettings(), new GrundformSettings(), new DachSettings(), new KorpusKellerSettings()];
        foreach (var page in pages)
        {
            Open(page);
            page.Activate();
            page.ChangeLayout();
            page.Deactivate();
            if (page is GebaeudeartSettings)
                Assert.Equal("1790", Window.Find<SelectionField>("cboBaujahr").SelectedProperty!.ToString());
        }

        Assert.Equal(before, TestDatabase.Dump());
    }

    [AvaloniaFact]
    public void EveryNumberComesBackInTheFieldWhereItWasTyped()
    {
        foreach (var create in (Func<CapturePage>[])[() => new DachSettings(), () => new KorpusKellerSettings()])
        {
            Open(create());
            foreach (var (index, input) in Inputs().Index())
                input.ChangeValue(index + 11);
            DataManager.Instance.LoadHaus();
            Open(create());
            Assert.Equal(Inputs().Select((input, index) => (input.Name, index + 11.0)), Inputs().Select(input => (input.Name, input.Value)));
        }

        // Also those that only another roof shows.
        List<CustomInput> Inputs() => [.. Window.Find<CapturePage>().GetLogicalDescendants().OfType<CustomInput>()];
    }

    [AvaloniaFact]
    public void TheSliderOfTheGroundTellsWhenItIsHeld()
    {
        var terrain = new SliderTerrain();
        m_window = new TestWindow(new Panel { Children = { terrain } });
        var told = new List<bool>();
        terrain.OnHeld += told.Add;
        var handle = Window.PlaceOf(Window.Find<Thumb>()).Center;

        Window.Drag(handle, handle - new Point(0, 30), held: () => Assert.Equal([true], told));

        Assert.Equal([true, false], told);
        Assert.True(terrain.Slider.Value > 0);
    }

    [AvaloniaFact]
    public void ATypedSideReachesTheDiskWithTheOneThatFollowsIt()
    {
        Open(new GrundformSettings());
        var seiten = Window.All<SeitenZeile>().ToList();
        Assert.Equal(["Seite A", "Seite B", "Seite C = A", "Seite D = B"], seiten.ConvertAll(seite => seite.Laenge.title.de));

        seiten[0].Laenge.ChangeValue(12.5);
        Assert.Equal((12.5, false), (seiten[2].Laenge.Value, seiten[2].Laenge.IsInteractable));
        Assert.Equal("12.5 12.5", TestDatabase.Rows("SELECT Wandlaenge_A, Wandlaenge_C FROM Haus"));

        seiten[1].Nachbar.IsChecked = true;
        Assert.Equal((true, 7), (seiten[1].Beruehrt.IsVisible, seiten[1].Beruehrungsflaeche.Value));
        seiten[1].Beruehrungsflaeche.ChangeValue(9);
        Assert.Equal(7, seiten[1].Beruehrungsflaeche.Value);
        seiten[1].Beruehrungsflaeche.ChangeValue(4);
        Assert.Equal("1 4 1", TestDatabase.Rows("SELECT Beruehrungsflaeche_B_Checked, Beruehrungsflaeche_B, HausLage FROM Haus"));
    }

    [AvaloniaTheory]
    [InlineData(HouseTypes.T_House, "ABCDEFGH", "AFH")]
    [InlineData(HouseTypes.L_House, "ABCDEF", "BC")]
    [InlineData(HouseTypes.U_House, "ABCDEFGHJ", "ABH")]
    public void AnotherGroundPlanHasItsOwnSides(HouseTypes form, string sides, string locked)
    {
        Open(new GrundformSettings());
        Window.Click(Window.All<PanelButton>().First(button => button.Value.Equals(form)));

        var seiten = Window.All<SeitenZeile>().ToList();
        Assert.Equal(form, Haus.Haustyp);
        Assert.Equal(sides, Letters(seiten));
        Assert.Equal(locked, Letters(seiten.Where(seite => !seite.Laenge.IsInteractable)));
    }

    [AvaloniaTheory]
    [InlineData(1975, 1979, 1958)]
    [InlineData(1910, 1919, 1910)]
    [InlineData(2001, 2001, 1984)]
    public void TheYearStepsToTheNextConstructionClass(int year, int younger, int older)
    {
        Open(new GebaeudeartSettings());
        Assert.Equal(younger, StepFrom(year, "ButtonAdd"));
        Assert.Equal(older, StepFrom(year, "ButtonRemove"));
    }

    [AvaloniaFact]
    public void TheMeasuresHoldForEveryRoofThatHasThem()
    {
        Open(new DachSettings());
        Window.Find<CustomInput>("InputNeigung").ChangeValue(42);
        Window.Find<RadioButton>("chkGeschoss").IsChecked = true;
        Choose(Dachtypen.Krueppelwalmdach);
        Assert.Equal("InputH1 InputH2 InputS1 InputDrempel", Inputs());
        Choose(Dachtypen.Walmdach);
        Assert.Equal("InputNeigung InputGiebel InputDrempel", Inputs());
        Assert.Equal(42, Window.Find<CustomInput>("InputNeigung").Value);

        var heated = Window.Find<BoolSelectionField>("chkBeheizt");
        heated.IsChecked = false;
        Assert.False(Window.Find<StackPanel>("RadioGroup").IsVisible);
        heated.IsChecked = true;
        Assert.True(Window.Find<RadioButton>("chkGeschoss").IsChecked);
        Assert.True(Haus.Dach.Teilbeheizt);

        Choose(Dachtypen.Flachdach);
        Assert.Equal("", Inputs());
        Assert.False(Window.Find<StackPanel>("PanelDachBeheizt").IsVisible);
    }

    [AvaloniaFact]
    public void StoreysAreCountedAsFarAsTheyAreBuilt()
    {
        Open(new KorpusKellerSettings());
        var counter = Window.Find<CounterPanel>("CounterPanel");
        Etagen.AddEtage(10);
        Assert.Equal((11, 11), (counter.SelectedValue, Haus.Geschosse.Count));

        counter.ButtonCenter.SetValue(3, raiseEvents: true);
        Assert.Equal(3, Haus.Geschosse.Count);
        Etagen.RemoveEtage(3);
        Assert.Equal((3, 3), (counter.SelectedValue, Haus.Geschosse.Count));
    }

    private static string Letters(IEnumerable<SeitenZeile> seiten) =>
        string.Concat(seiten.Select(seite => seite.Laenge.title.de.Replace("Seite ", "")[0]));

    private string Inputs() => string.Join(' ', Window.All<CustomInput>().Select(input => input.Name));

    private void Choose(Dachtypen form)
    {
        Window.Click(Window.All<PanelButton>().First(button => button.Value.Equals(form)));
        Assert.Equal(form, Haus.Dach.Dachtyp);
    }

    private int StepFrom(int year, string button)
    {
        MessageHandler.Instance.SetHausBaujahr(Sender.GUI, year);
        Window.Click(Window.Find<Button>(button));
        return DataManager.Instance.Current_Bauteile!.Baujahr;
    }

    /// <summary>As the scene does it: the page hears the records, and they tell it all they hold.</summary>
    private void Open(CapturePage page)
    {
        m_window?.Dispose();
        m_window = new TestWindow(new ScrollViewer { Content = page }, 800, 1280);
        page.ResetPage();
        var told = Haus.SetValues(TestContext.Current.CancellationToken);
        while (!told.IsCompleted)
            FrameClock.Main.Advance(0.01);
        DataManager.Instance.Current_Bauteile!.SetValues();
        MessageHandler.Instance.SetHausGeschosse(Sender.Object, Haus.Geschosse.Count);
        Window.Settle();
    }
}
