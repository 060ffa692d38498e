/*
 * Checks the project screen with its four addresses: what is typed is stored at once, looking
 * writes nothing, and layout, language, links and tab order behave as expected. Each test opens
 * its own ProjectWindow, picks an address with Choose where needed, acts by click or key and reads
 * the project back from the database through ProjectWindow.Stored. Window sizes are chosen to
 * reach the different layouts.
 */
using Avalonia.Automation;
using Avalonia.Controls;
using Avalonia.Headless.XUnit;
using Avalonia.Input;
using Avalonia.VisualTree;
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Screens;
using Pelvora.Tests.Storage;
using Pelvora.Tests.Ui;
using Pelvora.Ui;
using Xunit;

namespace Pelvora.Tests.Screens;

public class ProjektScreenTests
{
    /// <summary>
    /// Names of the text fields, in the same order as the address properties listed in the first
    /// test; both lists must change together.
    /// </summary>
    private static readonly string[] s_fields =
    [
        "Titel", "Vorname", "Nachname", "NZusatz1", "NZusatz2", "Strasse", "Hausnr", "PLZ", "Ort", "Ortsteil", "Land",
        "Telefon", "Telefon2", "Mobil", "Fax", "EMail", "Homepage",
    ];

    [AvaloniaTheory]
    [InlineData(1280, 800)]
    [InlineData(800, 1280)]
    public void EveryLetterIsStoredWhileTheFieldStillHasTheFocus(double width, double height)
    {
        using var window = new ProjectWindow(width, height);
        Choose(window, "Planer");
        // Each field gets "ä" and the last two letters of its own name: "Titel" becomes "äel",
        // "PLZ" becomes "äLZ".
        foreach (var field in s_fields)
            window.Fill(field, "ä" + field[^2..]);
        window.Fill("Kennung", "K1");
        window.Fill("Bezeichnung", "");
        // Fill with an empty text only selects the old one; Delete removes it. The focus stays in
        // the field while the project is read back.
        window.Press(PhysicalKey.Delete, RawInputModifiers.None);

        var stored = ProjectWindow.Stored;
        var planer = stored.Planer;
        Assert.Equal(s_fields.Select(field => "ä" + field[^2..]), new[]
        {
            planer.Titel, planer.Vorname, planer.Nachname, planer.Namenszusatz1, planer.Namenszusatz2, planer.Strasse, planer.Hausnr, planer.Plz,
            planer.Ort, planer.Ortsteil, planer.Land, planer.Telefon, planer.Telefon2, planer.Mobil, planer.Fax, planer.Email, planer.Homepage,
        });
        // "Susanne" belongs to the project address and shows that the planner's entries did not
        // land there.
        Assert.Equal(("", "K1", "Susanne"), (stored.Bezeichnung, stored.Kennung, stored.Projektadresse.Vorname));
    }

    [AvaloniaFact]
    public void LookingAtEveryAddressInBothLayoutsWritesNothing()
    {
        using var window = new ProjectWindow();
        // Wide, tall and wide again, so that the way back to the first layout is covered too.
        foreach (var (width, height) in new[] { (1280.0, 800.0), (800, 1280), (1280, 800) })
        {
            window.Window.Resize(width, height);
            foreach (var rolle in new[] { "Bauherr", "Planer", "Sachbearbeiter", "Projektadresse" })
            {
                Choose(window, rolle);
                // Gives a field the focus without typing, since a field that stored on focus alone
                // would be caught by the dump.
                window.Window.Click(window.Find<TextField>("Ort"));
            }
        }

        window.Navigation.CurrentViewController!.OnBackNavButtonClicked();
        Assert.Equal(window.Before, TestDatabase.Dump());
    }

    [AvaloniaFact]
    public void UndoNeverBringsTheTextOfOneAddressIntoAnother()
    {
        using var window = new ProjectWindow();
        var strasse = ProjectWindow.Stored.Sachbearbeiter.Strasse;
        window.Fill("Strasse", "Weg");
        window.Press(PhysicalKey.Z, RawInputModifiers.Control);
        Assert.NotEqual("Weg", ProjectWindow.Stored.Projektadresse.Strasse);
        // Filled a second time so that an undo step is pending when the address changes. The undo
        // below must neither take back "Weg" nor put the other street into the assessor's address.
        window.Fill("Strasse", "Weg");

        Choose(window, "Sachbearbeiter");
        window.Window.Click(window.Find<TextField>("Strasse"));
        window.Press(PhysicalKey.Z, RawInputModifiers.Control);
        Assert.Equal(("Weg", strasse), (ProjectWindow.Stored.Projektadresse.Strasse, ProjectWindow.Stored.Sachbearbeiter.Strasse));
    }

    [AvaloniaFact]
    public void TurningTheWindowKeepsWhatIsShown()
    {
        using var window = new ProjectWindow();
        Choose(window, "Bauherr");
        window.Fill("Vorname", "Änne");
        foreach (var (width, height) in new[] { (800.0, 1280.0), (1280, 800), (700, 600), (400, 700), (1280, 800) })
        {
            window.Window.Resize(width, height);
            Assert.Equal("Änne", window.Find<TextField>("Vorname").Text);
            Assert.Equal("Bauherr", window.Find<I18nText>("TextRolle").Text);
        }
    }

    [AvaloniaTheory]
    [InlineData(1280, 800)]
    [InlineData(914, 558)] // the largest display size on the same screen
    public void TheNotesCanBeReachedBelowThePhotosWithoutScrolling(double width, double height)
    {
        using var window = new ProjectWindow(width, height);
        var buttons = window.Window.All<Button>().Where(button => button.Name is "NotizEntry" or "AddNotiz");
        // Single demands that just one of the two buttons is on show. The lower bound of 1 rules
        // out a button without a place, the upper one a button below the window's edge.
        Assert.InRange(window.Window.PlaceOf(buttons.Single()).Bottom, 1, height);
    }

    [AvaloniaFact]
    public void WhereSignsStandForTheAddressesTheirNamesAreSpokenInTheLanguage()
    {
        // Set before the window is built, so that the screen comes up with the English names
        // expected below.
        I18n.Language = 1;
        using var window = new ProjectWindow(400, 700);
        Assert.Equal(["Project address", "Client", "Engineer", "Assessor"],
            window.Find<AdressTypBar>("AdressTypBar").GetVisualDescendants().OfType<RadioButton>().Select(AutomationProperties.GetName));
    }

    [AvaloniaFact]
    public void ASalutationIsStoredAsItsGermanWord()
    {
        I18n.Language = 1;
        using var window = new ProjectWindow();
        var anrede = window.Find<SelectionField>("Anrede");
        Assert.Equal("Mrs", anrede.SelectedProperty?.ToString());
        anrede.Focus();
        // Two steps down from "Mrs" reach the entry for a couple; the database must hold the
        // German word although the list shows English.
        window.Window.Press(PhysicalKey.ArrowDown, 2);
        Assert.Equal("Eheleute", ProjectWindow.Stored.Projektadresse.Anrede);
    }

    [AvaloniaFact]
    public void LinksOpenWhatStandsInTheField()
    {
        (string Field, string Button, string Text, string? Link)[] cases =
        [
            ("Homepage", "ButtonHomepage", "www.example.org/a b", "http://www.example.org/a%20b"),
            ("Homepage", "ButtonHomepage", "http://example.org", "http://example.org/"),
            ("Homepage", "ButtonHomepage", "HTTPS://example.org", "https://example.org/"),
            ("Homepage", "ButtonHomepage", "a:b:c", null),
            ("EMail", "ButtonMail", "a.b@example.org?bcc=x", null),
            ("EMail", "ButtonMail", "info@müller..de", null),
            ("EMail", "ButtonMail", "info@müller.de?bcc=x", null),
            ("EMail", "ButtonMail", " a.b@example.org ", "mailto:a.b@example.org"),
            ("EMail", "ButtonMail", "jörg@müller-heizung.de", "mailto:j%C3%B6rg@xn--mller-heizung-wob.de"),
            ("Telefon2", "ButtonTelefon2", "+49 (0)951 / 55-0", "tel:+49951550"),
        ];
        var opener = Links.Opener;
        Uri? opened = null;
        Links.Opener = link =>
        {
            opened = link;
            return Task.FromResult(true);
        };
        using var window = new ProjectWindow();
        foreach (var (field, button, text, link) in cases)
        {
            // Cleared before each click, so that a refused text is seen as null and not as the
            // link of the case before.
            opened = null;
            window.Find<TextField>(field).Text = text;
            window.Window.Click(window.Find<Button>(button));
            Assert.Equal(link, opened?.AbsoluteUri);
        }

        // The device has no mail program.
        Links.Opener = _ => Task.FromResult(false);
        // Uses the text left by the last mail case, which must be a valid address; otherwise the
        // click would not get as far as the opener.
        window.Window.Click(window.Find<Button>("ButtonMail"));
        Links.Opener = opener;
        Assert.Contains(window.Window.All<TextBlock>(), label => label.Text == "Kein E-Mail-Programm");
    }

    [AvaloniaTheory]
    [InlineData(1280, 800, "Anrede Titel NZusatz1 Vorname Nachname NZusatz2 Strasse Hausnr PLZ Ort Ortsteil Telefon Telefon2 Mobil Fax EMail Land Homepage")]
    [InlineData(800, 1280, "Anrede Titel Vorname Nachname NZusatz1 NZusatz2 Strasse Hausnr PLZ Ort Ortsteil Land Telefon Telefon2 Mobil Fax EMail Homepage")]
    public void TheTabKeyGoesThroughTheFieldsAsTheyAreRead(double width, double height, string fields)
    {
        using var window = new ProjectWindow(width, height);
        window.Window.Click(window.Find<TextField>("Kennung"));
        var names = new List<string>();
        // Stops at the button that ends the round, or after 100 steps if the focus never gets
        // there; the last assert tells the two apart.
        while (names is not [.., "ErfassungWeiter"] && names.Count < 100)
        {
            window.Window.Press(PhysicalKey.Tab);
            // Controls without a name count as "-", which is how the four address types appear in
            // the expected text.
            names.Add(window.Focused?.Name ?? "-");
        }

        // The four address types, then the address, then what can be done with it.
        Assert.StartsWith("- - - - ButtonLocation ButtonContact " + fields + " ButtonTelefon ButtonMobil ButtonMail ", string.Join(' ', names), StringComparison.Ordinal);
        Assert.Equal("ErfassungWeiter", names[^1]);
    }

    [AvaloniaFact]
    public void TheUsersOwnAddressIsStoredLikewise()
    {
        using var window = new ProjectWindow();
        DataManager.Instance.LoadUserAdresse();
        window.Push(new SettingsViewController());
        window.Window.Click(window.Find<Button>("AdresseButton"));
        // Lets the address screen finish sliding in before Fill looks for the one visible
        // "Nachname".
        TestClock.Steps(40);
        window.Fill("Nachname", "Öz");
        // Loads the address again, so that the assert sees what was stored and not the object the
        // screen has been changing.
        DataManager.Instance.LoadUserAdresse();
        Assert.Equal("Öz", DataManager.Instance.UserAdresse?.Nachname);
    }

    /// <summary>
    /// Finds the button by its German text.
    /// </summary>
    private static void Choose(ProjectWindow window, string rolle) => window.Window.Click(window.Window.Button(rolle));
}
