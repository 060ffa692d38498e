using Avalonia.Controls;
using Avalonia.Headless.XUnit;
using Pelvora.Model;
using Pelvora.Screens;
using Pelvora.Tests.Storage;
using Pelvora.Ui;
using Xunit;

namespace Pelvora.Tests.Screens;

public sealed class FormHeizungTests : IDisposable
{
    private readonly FormWindow m_form = new();
    private readonly AssistentRaum m_raum;

    public FormHeizungTests()
    {
        m_raum = m_form.Haus.Erdgeschoss.AddRaum("Küche");
        m_form.Push(new VC_RaumAssistent(m_raum) { AddNext = () => { } });
    }

    public void Dispose() => m_form.Dispose();

    [AvaloniaFact]
    public void ARadiatorHasTheSizesOfTheCatalogue()
    {
        m_form.Click("Heizkörper");
        Assert.Equal((280, 250, 75.0), Sizes());
        m_form.Pick("Hoehe", 580);
        Assert.Equal((580, 70, 51.0), Sizes());
        m_form.Pick("Tiefe", 220);
        for (var i = 0; i < 9; i++)
            m_form.Window.Click(m_form.Find<Button>("ButtonAdd"));
        m_form.Click("Übernehmen");
        Assert.Equal(["Heizkörper 1: Guss | Leistung: 1220 W | Entfernung: Nah"], m_form.Rows);

        m_form.Click(m_form.Window.All<AssistentTableButton>().Single());
        m_form.Click("Weiterer Heizkörper");
        Assert.Equal("Heizkörper 2", m_form.Title);

        (int, int, double) Sizes() => (m_raum.Heizkoerper[0].Hoehe, m_raum.Heizkoerper[0].Tiefe, m_raum.Heizkoerper[0].Leistung);
    }

    [AvaloniaFact]
    public void ARefusedSizeTakesBackAllThatFollowsFromIt()
    {
        m_form.Click("Heizkörper");
        TestDatabase.Execute("CREATE TRIGGER voll BEFORE UPDATE ON Heizung BEGIN SELECT RAISE(ABORT, 'voll'); END");
        m_form.Pick("Hoehe", 580);
        Assert.Equal(("280 mm", "250 mm", 75.0), (Value("Hoehe"), Value("Tiefe"), m_form.Find<CustomInput>("Leistung").Value));
    }

    [AvaloniaFact]
    public void AReturnValveThatIsSetComesFromItsOwnList()
    {
        m_form.Click("Heizkörper");
        m_form.Click(m_form.Find<RadioButton>("Ruecklauf"));
        m_form.Click(m_form.Find<BoolSelectionField>("Voreinstellbar"));
        Assert.Equal("Anderer Hersteller Automatisch Danfoss",
            TestDatabase.Rows("SELECT Ruecklaufventil_Hersteller, Ruecklaufventil_Typ, Vorlaufventil_Hersteller FROM Heizung"));
    }

    [AvaloniaFact]
    public void ACircuitLeavesTheRoomWithItsRadiatorsOrNotAtAll()
    {
        m_form.Click("Heizkörper");
        m_form.Click("Übernehmen");
        m_form.Click("Fläche");
        Assert.Equal(("Fußbodenheizkreis 2", "Verteiler 1"), (Value("Heizkreis"), Value("Verteiler")));
        m_form.Click("Übernehmen");
        Assert.True(m_form.Shows("Fußbodenheizkreis 2"));

        var before = TestDatabase.Dump();
        UntickFirst();
        m_form.Click("Nein");
        Assert.Equal(before, TestDatabase.Dump());
        UntickFirst();
        m_form.Click("Ja");
        Assert.Equal((1, 1), (TestDatabase.Count("SELECT COUNT(*) FROM HeizkreisRaum"), TestDatabase.Count("SELECT COUNT(*) FROM Heizung")));
        Assert.Equal(["Fußbodenheizung 1: Aufbau: Nass | Fläche: 1,00 m²"], m_form.Rows);
    }

    private string Value(string field) => m_form.Find<SelectionField>(field).SelectedProperty!.i18n_text.Current;

    // The list has the circuits in their order.
    private void UntickFirst()
    {
        m_form.Click("Zuordnen");
        m_form.Click(m_form.Window.All<CheckBox>().First());
        m_form.Click("OK");
    }
}
