using System.Text.Json;
using Avalonia.Headless.XUnit;
using Avalonia.Input;
using Pelvora.Core;
using Pelvora.KVARONativeLib;
using Pelvora.Tests.Ui.Controls;
using Pelvora.Ui;
using Xunit;

namespace Pelvora.Tests.Ui.WebForms;

public sealed class WebFormTests : IDisposable
{
    private const string Page = """
        <!DOCTYPE html>
        <html><head><title>Kontakt</title></head><body>
        <form id="Besucher">
          <h2>&Uuml;ber Sie</h2>
          <label>Messe <input name="MesseName" value="Haus &amp; Energie"/></label>
          <label for="name">Nachname</label> <input id="name" name="Nachname" required="required"/>
          <label>Datum <input type="date" name="Datum" value="2026-12-31"/></label>
          <fieldset><legend>Branche</legend>
            <label><input type="checkbox" name="Branche" value="Heizung"/> Heizung</label>
            <label><input type="checkbox" name="Branche" value="Sanitär"/> Sanitär</label>
            <label><input type="checkbox" name="Branche" value="Elektro"/> Elektro</label>
          </fieldset>
          <label>Kunde <input type="checkbox" name="IsKunde"/></label>
          <button>Speichern</button>
        </form></body></html>
        """;

    private readonly TestFolder m_folder = new();
    private readonly ControlWindow m_window = new();
    private readonly OnlineFormular m_formular = new(Guid.NewGuid(), 1) { Content = new MessekontaktContent() };

    public WebFormTests()
    {
        File.WriteAllText(m_folder.File("kontakt.html"), Page);
        Bridge.Instance.Initialize(m_folder.Path, "kontakt.html");
        Bridge.Instance.RegisterVM("Besucher", m_formular);
        m_window.Settle();
    }

    private MessekontaktContent Content => (MessekontaktContent)m_formular.Content!;

    private string FormularFile => Path.Combine(AppFolders.Formulare, m_formular.UUID + ".json");

    [AvaloniaFact]
    public void ASubmittedFormIsOneFileForTheUserAloneAndNoNameIsInTheLog()
    {
        Assert.True(m_window.Shows("Über Sie"));
        Enter("Nachname", "Zwetschgenbaum");
        m_window.Tap(m_window.Find<MultiSelectionField>());
        m_window.Tap("Sanitär");
        m_window.Tap("Heizung");
        m_window.Tap("OK");
        m_window.Wait(0.2);
        m_window.Tap(m_window.Find<BoolSelectionField>());
        m_window.Tap("Speichern");

        using var json = JsonDocument.Parse(File.ReadAllText(FormularFile));
        var entries = json.RootElement;
        Assert.Equal("Zwetschgenbaum", entries.GetProperty("Nachname").GetString());
        Assert.Equal("Haus & Energie", entries.GetProperty("MesseName").GetString());
        Assert.Equal(new DateTime(2026, 12, 31), entries.GetProperty("Datum").GetDateTime());
        Assert.Equal(["Heizung", "Sanitär"], entries.GetProperty("Branche").EnumerateArray().Select(item => item.GetString()));
        Assert.True(entries.GetProperty("IsKunde").GetBoolean());
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(FormularFile));
        Assert.Null(PopUpManager.ActivePopUp);
        Assert.DoesNotContain("Zwetschgenbaum", Logger.Instance.GetLog());
    }

    [AvaloniaFact]
    public void WhatIsMissingKeepsTheFormOpen()
    {
        m_window.Tap("Speichern");

        Assert.True(m_window.Shows("Bitte ausfüllen!"));
        Assert.True(m_window.Find<TextField>(field => field.title.de == "Nachname").IsFocused);
        Assert.False(File.Exists(FormularFile));
    }

    [AvaloniaFact]
    public void ADateThatIsNoneIsNotLeftOutSilently()
    {
        Enter("Nachname", "Meier");
        m_window.Find<DateField>().Focus();
        m_window.Type("30.2.2027");

        m_window.Tap("Speichern");
        Assert.True(m_window.Shows("Das ist kein Datum!"));
        Assert.False(File.Exists(FormularFile));

        m_window.Tap("Speichern");
        Assert.True(File.Exists(FormularFile));
    }

    [AvaloniaFact]
    public void WithoutRoomTheEntriesStay()
    {
        Enter("Nachname", "Meier");
        // A folder in its place: the file cannot be written.
        Directory.CreateDirectory(FormularFile);

        m_window.Tap("Speichern");

        Assert.True(m_window.Shows("Nicht gespeichert"));
        m_window.Tap("OK");
        Assert.Equal("Meier", m_window.Find<TextField>(field => field.title.de == "Nachname").Text);
        Directory.Delete(FormularFile);
    }

    [AvaloniaFact]
    public void EntriesAreNotLostByOneKey()
    {
        Enter("Nachname", "Meier");
        m_window.Press(PhysicalKey.Escape);
        m_window.Tap("Nein");
        Assert.True(m_window.Shows("Kontakt"));

        m_window.Press(PhysicalKey.Escape);
        m_window.Tap("Ja");
        Assert.Null(PopUpManager.ActivePopUp);
        Assert.False(File.Exists(FormularFile));
    }

    [AvaloniaTheory]
    [InlineData("IsKunde", "TRUE", "True")]
    [InlineData("IsKunde", "ja", "False")]
    [InlineData("Datum", "31.12.2026", "31.12.2026 00:00:00")]
    [InlineData("Datum", "31.12.2026x", "01.01.0001 00:00:00")]
    [InlineData("Mitarbeiter", "6f1d7c1e-52c3-4f0a-9a53-0d7f3a2f9b11", "6f1d7c1e-52c3-4f0a-9a53-0d7f3a2f9b11")]
    [InlineData("Branche", """["Heizung","Sanitär"]""", "Heizung|Sanitär")]
    [InlineData("Branche", """{"Wort":1}""", "")]
    [InlineData("Branche", "[nirgends]", "")]
    [InlineData("Branche", "Heizung", "")]
    [InlineData("Branche", """[{"Wort":1}]""", "")]
    public void TextsBecomeThePropertysTypeAndNeverGoIntoTheLog(string name, string text, string expected)
    {
        Logger.Instance.DeleteLogFiles();

        Bridge.Instance.OnValueChanged("Besucher", name, text);

        var value = typeof(MessekontaktContent).GetProperty(name)!.GetValue(Content);
        Assert.Equal(expected, value is List<string> list ? string.Join('|', list) : value?.ToString());
        Assert.DoesNotContain(text.Trim('[', ']'), Logger.Instance.GetLog());
    }

    [AvaloniaTheory]
    [InlineData("Anteil", "12,5", 12.5)]
    [InlineData("Anteil", "12.5", 1.0)] // never 125
    [InlineData("Anteil", "", 0.0)]
    public void APropertyIsFoundBehindOthersThatDoNotHaveIt(string name, string text, double expected)
    {
        var vm = new Verschachtelt();
        Bridge.Instance.RegisterVM("Verschachtelt", vm);
        Bridge.Instance.RegisterVM("Verschachtelt", new Verschachtelt());

        Bridge.Instance.OnValueChanged("Verschachtelt", name, text);

        Assert.Equal(expected, vm.Zweiter.Innen.Anteil);
    }

    [AvaloniaFact]
    public void WhatTheUserChoosesIsToldAtOnceAndWhatThePageShowsWithTheButton()
    {
        var events = new List<string>();
        void OnValue(string form, string property, string value) => events.Add($"{form}.{property}={value}");
        void OnButton(string form, string property, string action) => events.Add($"{form}.{property}:{action}");
        WebView.WebViewOnValueChanged += OnValue;
        WebView.WebViewOnButtonClicked += OnButton;

        WebView.OpenByHTMLString("""
            <html><body><form id="f">
              <input type="hidden" name="Quelle" value="Stand 7"/>
              <label>Land <select name="Land"><option value="DE">Deutschland</option><option value="AT">Österreich</option></select></label>
              <label>Menge <input type="number" step="0.1" name="Menge" value="2.5"/></label>
              <fieldset><legend>Kunde?</legend>
                <label><input type="radio" name="Kunde" value="True" required="required"/> Ja, schon</label>
                <label><input type="radio" name="Kunde" value="False"/> Noch nicht</label>
              </fieldset>
              <input type="submit" name="ok" value="Absenden"/>
            </form></body></html>
            """, true);
        m_window.Settle();
        m_window.Tap("Absenden");
        m_window.Tap("Kunde?");
        m_window.Tap("Noch nicht");
        m_window.Wait(0.2);
        Assert.Equal(["f.Kunde=False"], events);
        m_window.Tap("Absenden");

        Assert.Equal(["f.Kunde=False", "f.Quelle=Stand 7", "f.Land=DE", "f.Menge=2,5", "f.ok:submit"], events);
        WebView.WebViewOnValueChanged -= OnValue;
        WebView.WebViewOnButtonClicked -= OnButton;
    }

    [AvaloniaFact]
    public void APageReadsNoOtherFileAndOnlyWebAddressesLeaveTheProgram()
    {
        var opened = new List<Uri>();
        var opener = Links.Opener;
        Links.Opener = link =>
        {
            opened.Add(link);
            return Task.FromResult(true);
        };
        try
        {
            File.WriteAllText(m_folder.File("fremd"), "Geheimnis");
            var entity = $"""<!DOCTYPE html [<!ENTITY fremd SYSTEM "{m_folder.File("fremd")}">]><html><body><p>&fremd;</p></body></html>""";
            Assert.False(WebView.OpenByHTMLString(entity, true));
            Assert.False(WebView.OpenByHTMLString("<html><p>offen</html>", true));
            Assert.False(WebView.OpenByHTMLFile(m_folder.Path, "fehlt.html", true));
            Assert.False(m_window.Shows("Geheimnis"));
            Assert.False(WebView.OpenByURL(m_folder.File("fremd"), true));
            Assert.False(WebView.OpenByURL("javascript:alert(1)", true));
            Assert.True(WebView.OpenByURL("https://www.example.org/hilfe", true));
            Assert.Equal(["https://www.example.org/hilfe"], opened.Select(link => link.AbsoluteUri));
        }
        finally
        {
            Links.Opener = opener;
        }
    }

    public void Dispose()
    {
        m_window.Dispose();
        m_folder.Dispose();
    }

    private void Enter(string caption, string text)
    {
        m_window.Tap(m_window.Find<TextField>(field => field.title.de == caption));
        m_window.Type(text);
    }

    private sealed class Verschachtelt : BaseVM
    {
        public Ast Erster { get; set; } = new();

        public Zweig Zweiter { get; set; } = new();

        public Ast Dritter { get; set; } = new();
    }

    private sealed class Ast
    {
        public Version Fassung { get; set; } = new(1, 0);
    }

    private sealed class Zweig
    {
        public Blatt Innen { get; set; } = new();
    }

    private sealed class Blatt
    {
        public double Anteil { get; set; } = 1;
    }
}
