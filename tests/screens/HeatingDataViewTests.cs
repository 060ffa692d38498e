/*
 * Drives the data page of one radiator and checks that the fields, the model and the database
 * agree after a choice. The constructor, which xUnit runs anew for each test, opens a drawn house,
 * adds a room with a radiator on its lower wall and shows the radiator's page. The tests then act
 * through m_page and compare m_heizung, the texts on show or a dump of the database.
 */
using Avalonia.Controls;
using Avalonia.Headless.XUnit;
using Pelvora.Model;
using Pelvora.Tests.Model;
using Pelvora.Tests.Storage;
using Pelvora.Ui;
using Xunit;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Tests.Screens;

public sealed class HeatingDataViewTests : IDisposable
{
    private readonly PageWindow m_page = new();
    private readonly Raum m_raum;
    private readonly Heizung m_heizung;

    public HeatingDataViewTests()
    {
        m_raum = m_page.Haus.AddRaum(0, 0, 5.1m, 4.1m);
        m_heizung = AddHeizung(1);
        m_page.Open(m_heizung);
    }

    public void Dispose() => m_page.Dispose();

    [AvaloniaFact]
    public void TheOutputFollowsWhatIsPicked()
    {
        Assert.Equal((280, 250, 75.0), (m_heizung.Hoehe, m_heizung.Tiefe, m_heizung.Leistung));
        m_page.Pick("Hoehe", 980);
        m_page.Pick("Tiefe", 160);
        // Eleven clicks; the expected 1848 W is 12 × 154, which fits one element at the start and
        // eleven added.
        for (var i = 1; i < 12; i++)
            m_page.Window.Click(m_page.Find<Button>("ButtonAdd"));
        Assert.Equal((1848, 1848.0, false), (m_heizung.Leistung, Output.Value, Output.IsEnabled));

        m_page.Pick("Art", Radiatortyp.Platte);
        m_page.Pick("HKTyp", 22);
        m_page.Pick("Hoehe", 600);
        m_page.Pick("Laenge", 1100);
        Assert.Contains("1863,4 W", Avalonia.Automation.AutomationProperties.GetName(Output));

        // A special build has no computed output, so the field opens for entry. Opening the page
        // again builds new controls, which proves that 1234.5 comes from the radiator and not from
        // the old field.
        m_page.Pick("Art", Radiatortyp.Sonderbauform);
        m_page.Enter("Leistung", 1234.5);
        m_page.Open(m_heizung);
        Assert.Equal((1234.5, true), (Output.Value, Output.IsEnabled));
    }

    [AvaloniaFact]
    public void AnotherKindAsksBeforeItGetsACircuitOfItsOwn()
    {
        m_page.Haus.AddHeizkreis();
        AddHeizung(3);
        m_page.Window.Settle();
        // Taken after the second circuit and radiator are in, so that a "Nein" is measured against
        // them and must leave the database unchanged.
        var before = TestDatabase.Dump();
        m_page.Pick("Art", Radiatortyp.Fussbodenheizung);
        m_page.Answer("Nein");
        Assert.Equal(before, TestDatabase.Dump());
        Assert.Equal(Radiatortyp.Guss, m_page.Find<SelectionField>("Art").SelectedProperty!.value);

        m_page.Pick("Art", Radiatortyp.Fussbodenheizung);
        m_page.Answer("Ja");
        Assert.Equal(("Heizkreis 3", "Verteiler 1", "Fußbodenheizung 1"),
            (Text("Heizkreis"), Text("Verteiler"), m_page.Find<TextField>("Bezeichnung").Text));
        Assert.False(Shows("Entfernung"));
    }

    [AvaloniaFact]
    public void AValveIsEnteredOnceItIsChosen()
    {
        Assert.False(m_page.Find<BoolSelectionField>("Voreinstellbar").IsEnabled);
        m_page.Window.Click(m_page.Find<RadioButton>("Ruecklauf"));
        Assert.Equal(("Danfoss", "Anderer Hersteller", "Automatisch"),
            (m_heizung.Vorlaufventil_Hersteller, m_heizung.Ruecklaufventil_Hersteller, m_heizung.Ruecklaufventil_Typ));

        // The same field names serve both valves, and the radio button decides which one they
        // show. The flow side raises a question here that needs an OK; the return side is clicked
        // without one.
        m_page.Window.Click(m_page.Find<BoolSelectionField>("Voreinstellbar"));
        Assert.False(Shows("Ventileinsatz"));
        m_page.Window.Click(m_page.Find<RadioButton>("Vorlauf"));
        Assert.False(Shows("Anschluss"));
        m_page.Window.Click(m_page.Find<BoolSelectionField>("Voreinstellbar"));
        m_page.Answer("OK");
        m_page.Window.Click(m_page.Find<BoolSelectionField>("Ventileinsatz"));
        Assert.Equal(("DN 15 (1/2'')", "Danfoss", "Automatisch"), (Text("Anschluss"), Text("Hersteller"), m_heizung.Vorlaufventil_Typ));
    }

    [AvaloniaFact]
    public void ARefusedChoiceGivesWayToWhatIsStored()
    {
        // Set after the constructor has stored the radiator. From here SQLite aborts each update
        // of a Heizung row, so both picks must fall back to 280 mm and Guss.
        TestDatabase.Execute("CREATE TRIGGER voll BEFORE UPDATE ON Heizung BEGIN SELECT RAISE(ABORT, 'voll'); END");
        m_page.Pick("Hoehe", 980);
        m_page.Pick("Art", Radiatortyp.Platte);
        Assert.Equal((280, "280 mm", "Guss"), (m_heizung.Hoehe, Text("Hoehe"), Text("Art")));
        Assert.Contains(m_page.Window.All<TextBlock>(), label => label.Text?.StartsWith("Die Eingabe ließ sich nicht speichern") == true);
    }

    private CustomInput Output => m_page.Find<CustomInput>("Leistung");

    /// <summary>
    /// Compares control names, not label texts as m_page.Shows does, and can prove absence where
    /// Find would throw.
    /// </summary>
    private bool Shows(string field) => m_page.Window.All<Control>().Any(control => control.Name == field);

    private string? Text(string field) => m_page.Find<SelectionField>(field).SelectedProperty?.ToString();

    private Heizung AddHeizung(decimal mitte) => m_raum.Wand(WandAusrichtung.unten).AddHeizung(mitte);
}
