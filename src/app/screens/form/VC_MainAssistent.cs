/*
 * Steers three tabs for one house. Which tab is on show and whether tiles are being selected are
 * the two pieces of state; title, navigation items and foot are derived from them. Changes of
 * state go through SetEditMode, which ends in SetAssistent, and that shows the tab, refreshes its
 * tiles and updates foot and navigation bar. The back and next buttons only move the selection of
 * the tab bar, whose event then leads into the same path.
 */
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>The capture of a house by forms: its building, its heating circuits and its rooms, each on a tab.</summary>
public sealed class VC_MainAssistent(Haus haus) : ViewController(default(I18n_String))
{
    private const double EditSignSize = 24;

    private readonly View_MainAssistent m_mainView = new();
    private Assistent m_currentAssistent = Assistent.Gebaeude;
    private bool m_editMode;

    /// <summary>
    /// Both numbers and names matter: Go steps by adding 1 or -1, and the tab bar's identifiers are
    /// parsed as the member names. Keep the tabs consecutive and the names equal to the
    /// identifiers.
    /// </summary>
    public enum Assistent
    {
        None = 0,
        Gebaeude = 1,
        Heizkreis = 2,
        Raum = 3,
    }

    public override I18n_String Title => m_currentAssistent switch
    {
        Assistent.Heizkreis => new("Heizkreise", "Heating Circuits"),
        Assistent.Raum => new("Räume", "Rooms"),
        _ => new("Gebäude", "Building"),
    };

    /// <summary>
    /// During a selection the back button gives way to the cancel sign among the custom items.
    /// </summary>
    public override NavigationBarItemType VisibleItems =>
        m_editMode ? NavigationBarItemType.Custom : NavigationBarItemType.BackButton | NavigationBarItemType.Custom;

    public override IReadOnlyList<NavigationItem_Data> CustomItems =>
    [
        NavigationItem_Data.ProgramSign,
        new(NavigationItem.ItemPosition.Center, "text", Title),
        .. Tab is null ? (NavigationItem_Data[])[] : [m_editMode
            ? new(NavigationItem.ItemPosition.Right, "cancel", "ic_clear_white_48px", EditSignSize, new("Auswahl beenden", "End selection"), ToggleEditMode)
            : new(NavigationItem.ItemPosition.Right, "edit", "ic_create_white_48px", EditSignSize, new("Auswählen", "Select"), ToggleEditMode)],
    ];

    /// <summary>The tab with tiles that is on show.</summary>
    private KachelTab? Tab => m_currentAssistent switch
    {
        Assistent.Heizkreis => m_mainView.Heizkreise,
        Assistent.Raum => m_mainView.Raeume,
        _ => null,
    };

    public override void Initialize(NavigationController navigationController)
    {
        base.Initialize(navigationController);
        m_viewIsFixed = m_viewIsFullscreen = true;
        m_NavigationBarHasShadow = false;

        m_mainView.Gebaeude.Initialize(haus);
        foreach (var tab in (KachelTab[])[m_mainView.Heizkreise, m_mainView.Raeume])
        {
            tab.Initialize(haus, navigationController);
            tab.OnTouchEditActivated += () => SetEditMode(true, m_currentAssistent);
            tab.OnUpdated += ShowFoot;
        }

        // Changing the tab ends a selection, so the new tab always starts without rings.
        m_mainView.AssistentBar.ActiveToggleChanged += typ => SetEditMode(false, Enum.Parse<Assistent>(typ));
        m_mainView.ErfassungZurueck.Click += (_, _) => Go(-1);
        m_mainView.ErfassungWeiter.Click += (_, _) => Go(1);
        m_mainView.Add.Click += (_, _) => Tab?.Add();
        m_mainView.ErfassungDelete.Click += (_, _) => DeleteSelected();
        SetAssistent(Assistent.Gebaeude);
    }

    public override void Dispose(bool disposeTabBar)
    {
        m_mainView.Gebaeude.Dispose();
        base.Dispose(disposeTabBar);
    }

    /// <summary>Behind it a form has changed what the tiles show.</summary>
    public override void SetActive(bool active)
    {
        base.SetActive(active);
        if (active)
            SetAssistent(m_currentAssistent);
    }

    /// <summary>
    /// Going back during a selection only ends it; the next time leaves the screen.
    /// </summary>
    public override void OnBackNavButtonClicked()
    {
        if (m_editMode)
            ToggleEditMode();
        else
            base.OnBackNavButtonClicked();
    }

    protected override ContentView CreateView() => m_mainView;

    private void SetAssistent(Assistent pAssistent)
    {
        m_currentAssistent = pAssistent;
        m_mainView.Gebaeude.IsVisible = pAssistent == Assistent.Gebaeude;
        m_mainView.Heizkreise.IsVisible = pAssistent == Assistent.Heizkreis;
        m_mainView.Raeume.IsVisible = pAssistent == Assistent.Raum;
        // Runs when SetEditMode has already cleared the flag, so leaving a selection refreshes the
        // tiles, while entering one leaves them as they are.
        if (!m_editMode)
            Tab?.UpdateUC();
        // Needed although UpdateUC raises OnUpdated: the building tab has no tiles and a selection
        // skips the refresh, so neither would reach ShowFoot.
        ShowFoot();
        // Only the controller on top may redraw the bar; otherwise its items would belong to a
        // screen that is not in front.
        if (ParentNavigationController is { } navigation && navigation.CurrentViewController == this)
            navigation.RefreshNavigationItems();
    }

    private void ShowFoot() => m_mainView.ShowFoot(Tab, m_currentAssistent == Assistent.Raum, m_editMode);

    private void SetEditMode(bool pEditMode, Assistent pNewAssistent)
    {
        if (pEditMode != m_editMode)
        {
            m_editMode = pEditMode;
            // Must come before SetAssistent: Tab still means the old tab here, the one whose tiles
            // have to change their rings.
            Tab?.SetEditMode(pEditMode);
        }

        SetAssistent(pNewAssistent);
    }

    private void ToggleEditMode() => SetEditMode(!m_editMode, m_currentAssistent);

    // Before the question is answered: it keeps what was selected.
    private void DeleteSelected()
    {
        Tab?.DeleteSelectedButtons();
        // Toggles rather than switches off, so it relies on being called during a selection.
        ToggleEditMode();
    }

    /// <summary>
    /// From the rooms, 3 + 1 = 4 lies past the last tab and returns to the root; from the building,
    /// 1 - 1 = 0 goes back. From the building forward, 2 selects the circuits in the tab bar.
    /// </summary>
    private void Go(int step)
    {
        var next = m_currentAssistent + step;
        // Quick clicks stop at the first or last tab; the next click leaves the forms.
        if (next is Assistent.Gebaeude or Assistent.Raum)
            m_mainView.QuickPresses.Drop();
        if (next < Assistent.Gebaeude)
            OnBackNavButtonClicked();
        else if (next > Assistent.Raum)
            ParentNavigationController?.ReturnToRoot();
        else
            m_mainView.AssistentBar.SelectedIdentifier = next.ToString();
    }
}
