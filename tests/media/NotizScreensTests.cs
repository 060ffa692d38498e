/*
 * Checks the note screens on the sample project: typing, deleting, and the summary note with its
 * aligned columns. Tests act on the screens through m_window and compare three places, which are
 * the notes in memory, the stored project and the title. The last test leaves the screens aside
 * and calls GUIController.UpdateZusammenfassung directly, to see that generated lines are replaced
 * while a user's own lines survive.
 */
using Avalonia.Controls;
using Avalonia.Headless.XUnit;
using Avalonia.Threading;
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Photos;
using Pelvora.Tests.Cloud;
using Pelvora.Tests.Screens;
using Pelvora.Tests.Storage;
using Pelvora.Tests.Ui;
using Pelvora.Ui;
using Xunit;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Tests.Photos;

/// <summary>On the sample project, which has 5 notes.</summary>
public sealed class NotizScreensTests : IDisposable
{
    private readonly ProjectWindow m_window = new();

    /// <summary>
    /// Follows the current project, so it shows the notes in memory; ProjectWindow.Stored gives
    /// what has reached the database.
    /// </summary>
    private static IReadOnlyList<ProjectNote> Notizen => DataManager.Instance.Current_Projekt!.Notizen;

    private string Title => m_window.Navigation.CurrentViewController!.Title.Current;

    public void Dispose() => m_window.Dispose();

    [AvaloniaTheory]
    [InlineData(0, "Notiz 6", "5 Notizen", "6 Notizen")]
    [InlineData(1, "Note 6", "5 Notes", "6 Notes")]
    public void EveryLetterOfANewNoteIsStoredWhileItIsTyped(int language, string header, string before, string after)
    {
        // Comes before the first screen is pushed, so that its title and the default header of the
        // new note are made in this language.
        I18n.Language = language;
        m_window.Push(new NotizenViewController(ProgrammKontext.Projekt));
        Assert.Equal(before, Title);
        // Text_de keeps the German caption in both languages, so the expected value does not vary
        // with the case.
        Assert.Equal("Lesen", m_window.Find<ToggleBarController>("ToggleBar").ToggleItems[1].Text_de);
        m_window.Window.Click(m_window.Find<Button>("AddButton"));
        TestClock.Steps(40);
        Assert.Equal(header, Title);

        m_window.Type("Schlüssel"); // the text has the keyboard
        // Index 5 is the sixth note. It is stored with its default header although only the body
        // was typed, and nothing has been saved by hand.
        Assert.Equal((header, "Schlüssel"), (ProjectWindow.Stored.Notizen[5].Header, ProjectWindow.Stored.Notizen[5].Body));
        m_window.Fill("InputHeader", "Nachbarn");
        Assert.Equal(("Nachbarn", "Nachbarn"), (ProjectWindow.Stored.Notizen[5].Header, Title));

        m_window.Navigation.OnBackNavButtonClicked();
        TestClock.Steps(40);
        Assert.Equal(after, Title);
        // In the list the button is found by the body of the note, while its accessible name is
        // the header.
        Assert.Equal("Nachbarn", m_window.Window.Button("Schlüssel").GetValue(Avalonia.Automation.AutomationProperties.NameProperty));
    }

    [AvaloniaFact]
    public void ANoteGoesOnlyAfterAYesAndStaysWhenTheDatabaseRefuses()
    {
        m_window.Push(new NotizenViewController(ProgrammKontext.Projekt));
        m_window.Window.Click(m_window.Find<NavigationButton>("Edit"));
        // The rounds build on each other: No leaves 5, Yes leaves 4, and a Yes that the database
        // refuses leaves 4 again.
        foreach (var (answer, isRefused, left) in new[] { ("Nein", false, 5), ("Ja", false, 4), ("Ja", true, 4) })
        {
            // Created only for the last round, because it would block the successful delete before
            // it.
            if (isRefused)
                TestDatabase.Execute("CREATE TRIGGER Refuse BEFORE DELETE ON Notiz BEGIN SELECT RAISE(ABORT, 'no'); END");
            // Lets the list finish its pending work, so that the click meets a delete button of
            // the present list and not of a removed row.
            Dispatcher.UIThread.RunJobs();
            m_window.Window.Click(m_window.Window.Find<Button>("Delete"));
            Assert.Equal("Notiz löschen?", CloudWindow.Title);
            m_window.Window.Click(m_window.Window.Button(answer));
            // Memory, database and title must agree after each answer, above all after the refused
            // delete.
            Assert.Equal((left, left, $"{left} Notizen"), (Notizen.Count, ProjectWindow.Stored.Notizen.Count, Title));
        }

        Assert.Equal("Löschen fehlgeschlagen", CloudWindow.Title);
    }

    [AvaloniaFact]
    public void TheColumnsOfTheSummaryAreInLineAndStoredAsTheyWere()
    {
        // The second label starts with a tab, so an indented line has to line up with the others
        // as well.
        string[] lines = [GUIController.AddLine("Haustyp", "Einfamilienhaus"), GUIController.AddLine("\tWand A", "10,5 m"), GUIController.AddLine("Fachwerk", "nein")];
        var body = string.Concat(lines);
        var notiz = DataManager.Instance.Current_Projekt!.AddNotiz("Zusammenfassung", ProgrammKontext.Zusammenfassung, body);
        m_window.Push(new NotizEditViewController(notiz));
        m_window.Push(new NotizenLeseViewController());

        var shown = m_window.Window.All<SelectableTextBlock>().Last(text => text.Text!.StartsWith("Haustyp", StringComparison.Ordinal));
        // Each line ends with its value, so equal widths mean that the right edges of the columns
        // meet.
        var edges = shown.TextLayout.TextLines.Take(lines.Length).Select(line => line.Width).ToList();
        Assert.InRange(edges.Max() - edges.Min(), 0, 6); // a blank
        // Lining up is done for display only: reading the note must not write the padded text
        // back.
        Assert.Equal(body, ProjectWindow.Stored.Notizen[^1].Body);
    }

    /// <summary>The columns are stored as this screen shows them once somebody has typed there. No old line may pass for his own.</summary>
    [AvaloniaFact]
    public void WhatSomebodyHasWrittenIntoTheSummaryStaysBelowItWhenTheHouseHasChanged()
    {
        // The house is loaded first, since the summary is made from it and from the heating data.
        var haus = DataManager.Instance.LoadHaus();
        var anlage = DataManager.Instance.Current_Anlagentechnik!;
        anlage.AddVerbrauch();
        // Writes the summary note that Single finds on the next line; there must be exactly one
        // with this owner.
        GUIController.UpdateZusammenfassung();
        var notiz = Notizen.Single(notiz => notiz.OwnerType == ProgrammKontext.Zusammenfassung);
        // Own lines chosen to resemble generated ones: they start with labels of the summary such
        // as Baujahr or Wärmeerzeuger, or use several blanks like its columns. Taking a line for
        // generated by its label alone would delete them.
        const string Eigenes = "Der Keller\n- feucht\n\nVerbrauch 2024\nZähler   123\nVerbrauch      2021      2022      2023\n"
            + "Baujahr    1998, Brenner 2010 erneuert\nWandlängen:\nNord 10,20 m\n"
            + "Wärmeerzeuger  steht im Keller neben der Tür\nWarmwassererzeugung  im Sommer über die Solaranlage\n"
            + "Wärmeerzeuger    Kaminofen\nWärmeerzeuger    Brennwert-Kessel, 2019 getauscht";
        // Puts one own line above the generated text and the rest below it, and takes a piece out
        // of a generated line.
        notiz.Body = "Leistung  prüfen!\n" + notiz.Body.Replace("doppelte EnEV", "") + Eigenes;
        foreach (var erzeuger in Enum.GetValues<eWaermeerzeuger>())
        {
            // Stores the columns as the screen pads them, so the update has to recognise its old
            // lines in that form too.
            notiz.Body = Notizspalten.Align(notiz);
            // The remainders spread the other settings over the rounds: 23, for example, would
            // give roof 3, control 1, hot water 3 and insulation 11.
            var number = (int)erzeuger;
            haus.SetRoof((Dachtypen)(number % 5));
            (anlage.WaermeErzeuger, anlage.TemperaturAuslegung) = (erzeuger, (eTemperaturRegelung)(number % 22));
            (anlage.WaermeErzeugerWasser, anlage.DaemmQualitaet) = ((eWaermeerzeugerWarmwasser)(number % 4), (eDaemmQualitaet)(number % 12));
            GUIController.UpdateZusammenfassung();
            // The fresh summary comes first, then the line that once stood above it, then the rest
            // unchanged. As this holds in each round, no old line is left over and no own line is
            // doubled.
            Assert.Equal(GUIController.CreateNotizText() + "\nLeistung  prüfen!\n" + Eigenes, notiz.Body);
        }
    }
}
