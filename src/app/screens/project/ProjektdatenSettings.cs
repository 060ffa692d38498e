using Avalonia.Controls;
using Pelvora.Engine;
using Pelvora.Model;
using Pelvora.Photos;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Screens;

/// <summary>
/// The form of a project: its name, and one of its four addresses at a time. It stands in two layouts of the same fields,
/// each made when it is first needed.
/// </summary>
public sealed partial class ProjektdatenSettings : Panel
{
    private const double LeastWidthOfLandscape = 800;

    private ProjektdatenPortraitSettings? m_PortraitSettings;
    private ProjektdatenLandscapeSettings? m_LandscapeSettings;
    private ProjektdatenViewModel? _ProjektViewModel;
    private TaskHost? m_tasks;
    private Localization? m_localization;
    private AdressRolle m_rolle = AdressRolle.All[0];
    private AdressRolle m_rolleOfPosition = AdressRolle.All[0];

    public event Action? OnErfassungWeiterClicked;

    public event Action? OnErfassungRaeumeClicked;

    public event Action? OnErfassungZurueckClicked;

    private event Action<AdressRolle>? RolleChanged;

    /// <summary>The window has room for the landscape layout when it is wider than high.</summary>
    public static bool LandscapePossible => Math.Max(GUIController.CanvasSize.Width, GUIController.CanvasSize.Height) >= LeastWidthOfLandscape;

    public static bool IsLandscape => GUIController.IsLandscape && LandscapePossible;

    /// <summary>Shows the open project, with the address of the building first.</summary>
    /// <param name="tasks">Those of the screen.</param>
    public void Initialize(ProjektdatenViewModel viewModel, TaskHost tasks)
    {
        m_tasks = tasks;
        m_localization = new Localization(tasks);
        m_localization.OnAddressAccepted += TransferAddress;
        DataContext = _ProjektViewModel = viewModel;
        AdressTypChanged(m_rolle.Identifier);
        ChangeLayout();
    }

    /// <summary>Shows the layout that fits the window.</summary>
    public void ChangeLayout()
    {
        if (IsLandscape)
            m_LandscapeSettings ??= CreateLandscape();
        else
            m_PortraitSettings ??= CreatePortrait();

        m_LandscapeSettings?.IsVisible = IsLandscape;
        m_PortraitSettings?.IsVisible = !IsLandscape;
        if (IsLandscape)
        {
            m_LandscapeSettings!.MediaPanel.ShowRecords();
            return;
        }

        Release();
        if (DataManager.Instance.Current_Projekt is { } projekt)
            m_PortraitSettings!.ShowCounts(projekt);
    }

    /// <summary>The next letters replace the name of the project.</summary>
    public void SelectName()
    {
        var name = IsLandscape ? m_LandscapeSettings!.Bezeichnung : m_PortraitSettings!.Bezeichnung;
        name.Focus();
        name.SelectAll();
    }

    /// <summary>Gives up the memory of the pictures while the form is not shown.</summary>
    public void Release() => m_LandscapeSettings?.MediaPanel.Release();

    public void AdressTypChanged(string identifier)
    {
        if (AdressRolle.Find(identifier) is not { } rolle || DataManager.Instance.Current_Projekt is not { } projekt)
            return;

        m_rolle = rolle;
        _ProjektViewModel?.Initialize(rolle.Of(projekt));
        RolleChanged?.Invoke(rolle);
    }

    private ProjektdatenPortraitSettings CreatePortrait()
    {
        var layout = new ProjektdatenPortraitSettings { Name = "Portrait" };
        Connect(layout.AdressTypBar, layout.Title, layout.Buttons);
        _ = new MediaController(ProgrammKontext.Projekt, layout.ButtonFotos, layout.ButtonNotizen);
        Children.Add(layout);
        return layout;
    }

    private ProjektdatenLandscapeSettings CreateLandscape()
    {
        var layout = new ProjektdatenLandscapeSettings { Name = "Landscape" };
        Connect(layout.AdressTypBar, layout.Title, layout.Buttons);
        Children.Add(layout);
        return layout;
    }

    private void Connect(AdressTypBar bar, AdressTitel title, ErfassungButtons buttons)
    {
        bar.ActiveToggleChanged += AdressTypChanged;
        title.ButtonLocation.Click += (_, _) => LocationButtonClicked();
        title.ButtonContact.Click += (_, _) => ContactButtonClicked();
        buttons.ErfassungWeiter.Click += (_, _) => OnErfassungWeiterClicked?.Invoke();
        buttons.ErfassungRaeume.Click += (_, _) => OnErfassungRaeumeClicked?.Invoke();
        buttons.ErfassungZurueck.Click += (_, _) => OnErfassungZurueckClicked?.Invoke();
        RolleChanged += Show;
        Show(m_rolle);

        void Show(AdressRolle rolle)
        {
            bar.SetIdentifier(rolle.Identifier);
            title.Show(rolle);
        }
    }
}
