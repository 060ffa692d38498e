using Pelvora.Core;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>The settings, each stored the moment it is changed, and the way to login, own address, help, info and imprint.</summary>
public sealed class SettingsViewController() : ViewController(new I18n_String("Einstellungen", "Settings"))
{
    private static readonly FieldProperty[] s_displaySizes =
    [
        new(240, new I18n_String("Sehr klein", "Very small")),
        new(200, new I18n_String("Klein", "Small")),
        new(180, new I18n_String("Normal")),
        new(160, new I18n_String("Groß", "Big")),
        new(120, new I18n_String("Sehr groß", "Very big")),
    ];

    private static readonly FieldProperty[] s_qualities =
    [
        new(0, new I18n_String("Niedrig", "Low")),
        new(1, new I18n_String("Mittel", "Good")),
        new(2, new I18n_String("Hoch", "High")),
    ];

    private static readonly FieldProperty[] s_languages = [new(0, new I18n_String("Deutsch"), "flag_de")];

    private SelectionField? m_SelectQuality;

    private static SettingsManager Settings => SettingsManager.Instance;

    public override void SetActive(bool active)
    {
        base.SetActive(active);
        if (!active)
            return;
        m_SelectQuality?.SetInteractable(Settings.Erfassung3D);
        MainManager.Instance.ApplicationState.AppState = AppGlobal.AppState.SettingsGUI;
    }

    public void LoginButtonClicked() => Open(() => new LoginViewController());

    public void AdresseButtonClicked() => Open(() => new AdressViewController());

    public void HilfeButtonClicked() => Open(() => new HilfeViewController());

    public void InfoButtonClicked() => Open(() => new InfoViewController());

    public void ImpressumButtonClicked() => Open(() => new ImpressumViewController());

    // Lists and values first, handlers last: opening the screen must store nothing.
    protected override ContentView CreateView()
    {
        var view = new SettingsView();
        view.LoginButton.Click += (_, _) => LoginButtonClicked();
        view.AdresseButton.Click += (_, _) => AdresseButtonClicked();
        view.HilfeButton.Click += (_, _) => HilfeButtonClicked();
        view.InfoButton.Click += (_, _) => InfoButtonClicked();
        view.ImpressumButton.Click += (_, _) => ImpressumButtonClicked();

        view.DisplaySelection.SetList(s_displaySizes);
        m_SelectQuality = view.QualitySelection;
        m_SelectQuality.SetList(s_qualities);
        view.LanguageSelection.SetList(s_languages);
        view.VibrationRow.IsVisible = Device.Current.CanVibrate;
        ShowValues(view);

        view.ThreeDSelection.OnPropertyChanged += active => Change(() => Settings.Erfassung3D = active);
        view.DisplaySelection.OnIndexChanged += index => Change(() => Settings.DisplaySize = index);
        m_SelectQuality.OnPropertyChanged += quality => Change(() => Settings.Quality = (int)quality.value);
        view.LanguageSelection.OnPropertyChanged += language => Settings.Language = (int)language.value;
        view.MobileDataSelection.OnPropertyChanged += allowed => Change(() => Settings.AllowMobileData = allowed);
        view.VibrationSelection.OnPropertyChanged += active =>
        {
            Change(() => Settings.Vibration = active);
            MainManager.Instance.Vibrate();
        };
        return view;

        void Change(Action set)
        {
            set();
            // What could not be stored goes back.
            ShowValues(view);
        }
    }

    private static void ShowValues(SettingsView view)
    {
        view.ThreeDSelection.SetValueWithoutEvent(Settings.Erfassung3D);
        view.DisplaySelection.SetIndex(Settings.DisplaySize);
        view.QualitySelection.SetIndex(Settings.Quality);
        view.QualitySelection.SetInteractable(Settings.Erfassung3D);
        view.MobileDataSelection.SetValueWithoutEvent(Settings.AllowMobileData);
        view.VibrationSelection.SetValueWithoutEvent(Settings.Vibration);
    }
}
