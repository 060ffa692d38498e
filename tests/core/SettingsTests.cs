/*
 * Checks how the settings are loaded, defaulted, stored and refused, each time against a
 * settings.json in a folder of the test's own. Start stands for a program start: it resets the
 * shared SettingsManager and loads it again from that file, so whatever a test sees after a second
 * Start has come from storage and not from memory. Device.Current and CredentialStore.Current are
 * static, so tests swap in Tablet or Keyring and Dispose puts the former ones back.
 */
using System.Text.Json.Nodes;
using Pelvora.Core;
using Xunit;

namespace Pelvora.Tests.Core;

public sealed class SettingsTests : IDisposable
{
    private readonly TestFolder m_folder = new();
    /// <summary>
    /// Both are read before a test can replace them, so Dispose restores what was there before.
    /// </summary>
    private readonly IDevice m_device = Device.Current;
    private readonly ICredentialStore m_keyring = CredentialStore.Current;

    public void Dispose()
    {
        Device.Current = m_device;
        CredentialStore.Current = m_keyring;
        SettingsManager.Reset();
        I18n.Language = 0;
        m_folder.Dispose();
    }

    [Fact]
    public void TheFirstStartWritesEveryDefault()
    {
        Start();
        var stored = JsonNode.Parse(File.ReadAllText(m_folder.File("settings.json")))!.AsObject();
        // The keys are sorted ordinally, so the comparison depends on neither the order in the
        // file nor the culture. An entry with nothing after its equals sign is stored as empty
        // text or null.
        Assert.Equal(
            "AllowMobileData=0 Cloud_Host= DBFixRaumBool=0 DisplaySize=2 Erfassung3D=1 Erfassung3DCheck=0 FirstAppStart=1 Geocoding_Host= "
            + "Heizlast_Seite= Kundennummer= Language=0 LastSyncDate= Nimbrolink_Anleitung= ProjektanzeigeMode=1 Quality=0 Support_Email= Support_Hotline= "
            + "Username= Vibration=0 ZahlenEingabeMode=1",
            string.Join(' ', stored.OrderBy(entry => entry.Key, StringComparer.Ordinal).Select(entry => $"{entry.Key}={entry.Value}")));
    }

    /// <summary>
    /// The bounds belong to the denser class: 480 dpi still gives size 0 and 479 gives 1, 160 gives
    /// 2 and 159 gives 3. The folder is empty at that point, so no stored size can hide the
    /// default.
    /// </summary>
    [Theory]
    [InlineData(480, 0)]
    [InlineData(479, 1)]
    [InlineData(320, 1)]
    [InlineData(160, 2)]
    [InlineData(159, 3)]
    public void ADenseScreenBeginsWithTheSmallerSteps(double dpi, int size)
    {
        Device.Current = new Tablet { ScreenDpi = dpi };
        Assert.Equal(size, Start().DisplaySize);
    }

    [Fact]
    public void SettingsSurviveARestart()
    {
        var settings = Start();
        settings.DisplaySize = 4;
        settings.Language = 1;
        settings.Username = "anna@example.org";
        settings.LastSyncDate = new DateTime(2026, 5, 14, 17, 3, 41);
        settings.FirstAppStart = false;

        settings = Start();
        Assert.Equal(
            (4, 1, "anna@example.org", false),
            (settings.DisplaySize, settings.Language, settings.Username, settings.FirstAppStart));
        Assert.Equal(new DateTime(2026, 5, 14, 17, 3, 41), settings.LastSyncDate);
        // Clearing the date has to be stored as well; otherwise the next start would bring back
        // the old one.
        settings.LastSyncDate = null;
        Assert.Null(Start().LastSyncDate);
    }

    [Fact]
    public void AChoiceThatCannotBeStoredChangesNothing()
    {
        var settings = Start();
        var refused = 0;
        settings.OnRefused += () => refused++;
        // A directory with the name of the file that is written first makes storing fail.
        var inTheWay = Directory.CreateDirectory(m_folder.File("settings.json.new"));
        (settings.Quality, settings.Erfassung3D, settings.ProjektanzeigeMode) = (2, false, EnumClasses.Projektanzeige.Liste);
        // Three values are set but only two refusals are counted: quality and 3D capture fall back
        // to their old values, while the display mode keeps its new one in memory.
        Assert.Equal((0, 0, true, 2), (settings.Quality, settings.AppliedQuality, settings.Erfassung3D, refused));
        Assert.Equal(EnumClasses.Projektanzeige.Liste, settings.ProjektanzeigeMode); // a way to look at them, until the program ends

        // Nor does it come along with the next one.
        inTheWay.Delete();
        // Storing works again here. The restart shows the new size beside the old quality, so the
        // refused values were not waiting to be written, and the count stays at 2.
        settings.DisplaySize = 4;
        settings = Start();
        Assert.Equal((4, 0, true, 2), (settings.DisplaySize, settings.Quality, settings.Erfassung3D, refused));
    }

    [Fact]
    public void WithoutThe3DCaptureTheSceneRunsAtTheLowestQuality()
    {
        var settings = Start();
        settings.Quality = 2;
        settings.Erfassung3D = false;
        settings = Start();
        // Quality keeps the stored choice, 2, while AppliedQuality is 0 as long as the 3D capture
        // is off. Switching it on again makes the choice count without setting it anew.
        Assert.Equal((2, 0), (settings.Quality, settings.AppliedQuality));

        settings.Quality = 1;
        Assert.Equal(0, settings.AppliedQuality);
        settings.Erfassung3D = true;
        Assert.Equal(1, settings.AppliedQuality);
    }

    [Fact]
    public async Task TheCredentialIsInTheKeyringAndNowhereElse()
    {
        var keyring = new Keyring();
        CredentialStore.Current = keyring;
        // A password lying in the settings file is moved at the start: it is returned, written to
        // the keyring and removed from the file. The second start can therefore only get it from
        // the keyring.
        File.WriteAllText(m_folder.File("settings.json"), """{ "Username": "anna", "Password": "geheim" }""");

        Assert.Equal("geheim", Start().Password);
        Assert.Equal("geheim", await keyring.ReadAsync("Password"));
        Assert.DoesNotContain("geheim", File.ReadAllText(m_folder.File("settings.json")));
        Assert.Equal("geheim", Start().Password);
    }

    /// <summary>
    /// One text is cut off, one has a key twice, and one is valid JSON but no object. In each case
    /// the content is kept unchanged under another name.
    /// </summary>
    [Theory]
    [InlineData("{ \"Quality\": 2, ")]
    [InlineData("{ \"Quality\": 2, \"Quality\": 1 }")]
    [InlineData("[2]")]
    public void ABrokenSettingsFileGivesTheDefaultsAndIsKept(string content)
    {
        File.WriteAllText(m_folder.File("settings.json"), content);
        Assert.Equal(0, Start().Quality);
        Assert.Equal(content, File.ReadAllText(m_folder.File("settings.json.unreadable")));
    }

    /// <summary>
    /// The order matters: Reset drops what the last start held in memory, and the preferences must
    /// point to the test's file before InitManager loads from it.
    /// </summary>
    private SettingsManager Start()
    {
        SettingsManager.Reset();
        SettingsManager.Instance.Preferences = new Preferences(m_folder.File("settings.json"));
        SettingsManager.Instance.InitManager();
        return SettingsManager.Instance;
    }

    private sealed class Keyring : ICredentialStore
    {
        private readonly Dictionary<string, string> m_secrets = [];

        /// <summary>
        /// A key that was never written gives null, not an exception.
        /// </summary>
        public Task<string?> ReadAsync(string key) => Task.FromResult(m_secrets.GetValueOrDefault(key));

        public Task<bool> WriteAsync(string key, string value)
        {
            m_secrets[key] = value;
            return Task.FromResult(true);
        }
    }

    /// <summary>
    /// A device that is no desktop, with a screen density each test case can choose.
    /// </summary>
    private sealed class Tablet : IDevice
    {
        public bool IsDesktop => false;
        public double ScreenDpi { get; init; }
        public int SystemMemoryMb => 4096;
        public string Model => "";
        public string Name => "";
        public string OperatingSystem => "";
        public string Processor => "";
        public string UniqueIdentifier => "DEV1";
        public bool CanVibrate => true;
        public void Vibrate()
        {
        }
    }
}
