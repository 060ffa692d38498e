using System.Globalization;
using Pelvora.KVARONativeLib;

namespace Pelvora.Core;

/// <summary>The user's settings: read at start, missing ones created with their defaults, each written when it changes.</summary>
public sealed partial class SettingsManager
{
    private const int Desktop = 2;

    private static SettingsManager? s_instance;

    private Preferences? m_preferences;
    private bool m_created;
    private int m_displaySize = -1;
    private int m_quality = -1;
    private bool m_erfassung3D = true;
    private int m_language = -1;
    private bool m_vibration;
    private bool m_allowMobileData;
    private EnumClasses.Projektanzeige m_projektanzeigeMode = EnumClasses.Projektanzeige.Kacheln;
    private bool m_firstAppStart = true;
    private string? m_password; // none before the keyring has answered or the user has logged in or out
    private string m_username = "";
    private string m_kundennummer = "";
    private DateTime? m_lastSyncDate;
    private int m_zahlenEingabeMode = 1;
    private bool m_erfassung3DCheck;
    private bool m_dbFixRaumBool;
    private string m_klimadatenHostname = "";
    private int m_klimadatenPort = 82;

    public static SettingsManager Instance => s_instance ??= new SettingsManager();

    /// <summary>Opened with the data folder of the run; tests open their own before <see cref="InitManager"/>.</summary>
    public Preferences Preferences
    {
        get => m_preferences ??= new Preferences(AppFolders.Settings);
        set => m_preferences = value;
    }

    /// <summary>The quality that the 3D scene runs at: the stored one, or 0 while 3D capture is off.</summary>
    public int AppliedQuality { get; private set; }

    /// <summary>Size of the user interface, 0 (very small) to 4 (very large).</summary>
    public int DisplaySize
    {
        get => m_displaySize;
        set
        {
            if (Choose("DisplaySize", ref m_displaySize, value))
                ChangeDisplaySize(value);
        }
    }

    /// <summary>Graphics quality: 0 low, 1 medium, 2 high.</summary>
    public int Quality
    {
        get => m_quality;
        set
        {
            if (Choose("Quality", ref m_quality, value))
                ChangeQuality(m_erfassung3D ? value : 0);
        }
    }

    public bool Erfassung3D
    {
        get => m_erfassung3D;
        set
        {
            if (Choose("Erfassung3D", ref m_erfassung3D, value))
                ChangeQuality(value ? m_quality : 0);
        }
    }

    /// <summary>0 German, 1 English.</summary>
    public int Language
    {
        get => m_language;
        set
        {
            if (m_language != value && !Choose("Language", ref m_language, value))
                return;
            I18n.Language = value;
            OnLanguageChanged?.Invoke();
        }
    }

    public EnumClasses.Sprache Sprache => (EnumClasses.Sprache)m_language;

    public bool Vibration
    {
        get => m_vibration;
        set
        {
            if (Device.Current.CanVibrate)
                Choose("Vibration", ref m_vibration, value);
        }
    }

    public bool AllowMobileData
    {
        get => m_allowMobileData;
        set => Choose("AllowMobileData", ref m_allowMobileData, value);
    }

    public EnumClasses.Projektanzeige ProjektanzeigeMode
    {
        get => m_projektanzeigeMode;
        set
        {
            if (m_projektanzeigeMode == value)
                return;
            m_projektanzeigeMode = value;
            Write("ProjektanzeigeMode", (int)value);
        }
    }

    public bool FirstAppStart
    {
        get => m_firstAppStart;
        set => Store("FirstAppStart", ref m_firstAppStart, value);
    }

    /// <summary>The credential of the cloud account, in the system's keyring only.</summary>
    public string Password
    {
        get => m_password ?? "";
        set
        {
            m_password = value;
            _ = KeepCredentialAsync(value);
        }
    }

    public string Username
    {
        get => m_username;
        set => Write("Username", m_username = value);
    }

    public string Kundennummer
    {
        get => m_kundennummer;
        set => Write("Kundennummer", m_kundennummer = value);
    }

    /// <summary>When the projects were last uploaded; none before the first time.</summary>
    public DateTime? LastSyncDate
    {
        get => m_lastSyncDate;
        set
        {
            m_lastSyncDate = value;
            SetDateTime("LastSyncDate", value);
            Preferences.Flush();
        }
    }

    /// <summary>Number entry: 1 digit bar, 0 calculator.</summary>
    public int ZahlenEingabeMode
    {
        get => m_zahlenEingabeMode;
        set => Store("ZahlenEingabeMode", ref m_zahlenEingabeMode, value);
    }

    public bool Erfassung3DCheck
    {
        get => m_erfassung3DCheck;
        set => Store("Erfassung3DCheck", ref m_erfassung3DCheck, value);
    }

    public bool DBFixRaumBool
    {
        get => m_dbFixRaumBool;
        set => Store("DBFixRaumBool", ref m_dbFixRaumBool, value);
    }

    /// <summary>The sample project of a guided tour, for as long as it may be in the project file.</summary>
    public Guid? TutorialProjekt
    {
        get => Guid.TryParse(Preferences.GetText("TutorialProjekt"), out var uuid) ? uuid : null;
        set
        {
            if (value is { } uuid)
                Preferences.Set("TutorialProjekt", uuid.ToString());
            else
                Preferences.Remove("TutorialProjekt");
            Preferences.Flush();
        }
    }

    /// <summary>The service that the energy check asks for the climate of a period; without a host it asks none.</summary>
    public string KlimadatenHostname
    {
        get => m_klimadatenHostname;
        set => Write("Klimadaten_Hostname", m_klimadatenHostname = value);
    }

    public int KlimadatenPort
    {
        get => m_klimadatenPort;
        set => Store("Klimadaten_Port", ref m_klimadatenPort, value);
    }

    public event Action? OnLanguageChanged;

    /// <summary>What the user has chosen could not be stored, and the setting stays as it was.</summary>
    public event Action? OnRefused;

    /// <summary>The size index of all canvases changed.</summary>
    public event Action<int>? OnDisplaySizeChanged;

    /// <summary>The 3D scene follows: its level, shadows, pond and light.</summary>
    public event Action<int>? OnQualityChanged;

    /// <summary>The keyring has answered: the account is known from now on.</summary>
    public event Action? OnPasswordLoaded;

    /// <summary>Forgets the instance, so that a test begins like a new run.</summary>
    internal static void Reset() => s_instance = null;

    public static void SetBool(string key, bool value) => Instance.Preferences.Set(key, value ? 1 : 0);

    public static bool GetBool(string key) => Instance.Preferences.GetNumber(key) == 1;

    public static void SetDateTime(string key, DateTime? value) =>
        Instance.Preferences.Set(key, value?.ToString(CultureInfo.CurrentCulture) ?? "");

    public static DateTime? GetDateTime(string key) =>
        DateTime.TryParse(Instance.Preferences.GetText(key), CultureInfo.CurrentCulture, out var date) ? date : null;

    public void InitManager()
    {
        m_displaySize = Read("DisplaySize", CalculateInitialDisplaySize());
        ChangeDisplaySize(m_displaySize);
        m_quality = Read("Quality", 0);
        m_erfassung3D = Read("Erfassung3D", 1) == 1;
        ChangeQuality(m_erfassung3D ? m_quality : 0);
        m_language = Read("Language", 0);
        I18n.Language = m_language;
        m_vibration = Read("Vibration", 0) == 1;
        m_allowMobileData = Read("AllowMobileData", 0) == 1;
        m_projektanzeigeMode = (EnumClasses.Projektanzeige)Read("ProjektanzeigeMode", 1);
        m_firstAppStart = Read("FirstAppStart", 1) == 1;
        m_username = Read("Username");
        m_kundennummer = Read("Kundennummer");
        _ = Read("LastSyncDate"); // creates the entry
        m_lastSyncDate = GetDateTime("LastSyncDate");
        m_zahlenEingabeMode = Read("ZahlenEingabeMode", 1);
        m_erfassung3DCheck = Read("Erfassung3DCheck", 0) == 1;
        m_dbFixRaumBool = Read("DBFixRaumBool", 0) == 1;
        m_klimadatenHostname = Preferences.GetText("Klimadaten_Hostname") ?? "";
        m_klimadatenPort = Preferences.GetNumber("Klimadaten_Port") ?? m_klimadatenPort;
        ReadServices();
        if (m_created)
            Preferences.Flush();
        TakeOverPlainPassword();
        if (m_username.Length > 0)
            _ = LoadCredentialAsync();
    }

    public int CalculateInitialDisplaySize() => Device.Current switch
    {
        { IsDesktop: true } => Desktop,
        { ScreenDpi: >= 480 } => 0,
        { ScreenDpi: >= 320 } => 1,
        { ScreenDpi: >= 160 } => 2,
        _ => 3,
    };

    public void ChangeDisplaySize(int index) => OnDisplaySizeChanged?.Invoke(index);

    /// <summary>Applies a quality to the scene without storing it.</summary>
    public void ChangeQuality(int quality)
    {
        AppliedQuality = quality;
        OnQualityChanged?.Invoke(quality);
    }

    private int Read(string key, int standard)
    {
        if (Preferences.GetNumber(key) is { } stored)
            return stored;
        Preferences.Set(key, standard);
        m_created = true;
        return standard;
    }

    private string Read(string key)
    {
        if (Preferences.GetText(key) is { } stored)
            return stored;
        Preferences.Set(key, "");
        m_created = true;
        return "";
    }

    /// <summary>Stores what the user has chosen. True when the setting has changed.</summary>
    private bool Choose<T>(string key, ref T field, T value)
        where T : struct
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return false;
        if (!Preferences.TryStore(key, Convert.ToInt32(value, CultureInfo.InvariantCulture)))
        {
            OnRefused?.Invoke();
            return false;
        }

        field = value;
        return true;
    }

    private bool Store(string key, ref int field, int value)
    {
        if (field == value)
            return false;
        field = value;
        Write(key, value);
        return true;
    }

    private bool Store(string key, ref bool field, bool value)
    {
        if (field == value)
            return false;
        field = value;
        Write(key, value ? 1 : 0);
        return true;
    }

    private void Write(string key, int value)
    {
        Preferences.Set(key, value);
        Preferences.Flush();
    }

    private void Write(string key, string value)
    {
        Preferences.Set(key, value);
        Preferences.Flush();
    }

    // Earlier versions kept the credential among the plain settings.
    private void TakeOverPlainPassword()
    {
        if (Preferences.GetText("Password") is not { } plain)
            return;
        if (plain.Length > 0)
            Password = plain;
        Preferences.Remove("Password");
        Preferences.Flush();
    }

    private async Task LoadCredentialAsync()
    {
        var stored = await CredentialStore.Current.ReadAsync("Password");
        if (string.IsNullOrEmpty(stored) || m_password is not null)
            return;
        m_password = stored;
        OnPasswordLoaded?.Invoke();
    }

    private static async Task KeepCredentialAsync(string value)
    {
        if (!await CredentialStore.Current.WriteAsync("Password", value))
            Logger.Debug("The system keeps no secrets: the login ends with the program.");
    }
}
