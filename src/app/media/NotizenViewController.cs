using Avalonia;
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Photos;

/// <summary>The notes of the open project, or those of one step of its capture. Here they are read, added, opened and deleted.</summary>
public sealed class NotizenViewController(ProgrammKontext pKontext) : ViewController
{
    private const string Edit = "edit";
    private const string Cancel = "cancel";

    private readonly NotizenView m_notizen = new();
    private List<NotizButton> m_notizButtons = [];
    private ViewMode m_activeMode = ViewMode.Listmode;
    private bool m_selectionMode;

    public enum ViewMode
    {
        Listmode = 0,
        Readmode = 1,
    }

    private static Projekt? Projekt => DataManager.Instance.Current_Projekt;

    public override void Initialize(NavigationController navigationController)
    {
        base.Initialize(navigationController);
        m_viewIsFixed = true;
        m_viewIsFullscreen = true;
        m_NavigationBarHasShadow = false;
        m_view = m_notizen;
        m_view.Initialize(navigationController, "NotizenView");
        m_notizen.ToggleBar.ActiveToggleChanged += ModusChanged;
        m_notizen.AddButton.Click += (_, _) => AddButtonClicked();
        ShowNotizen();
    }

    public override void SetActive(bool active)
    {
        if (active)
            ShowNotizen();
        base.SetActive(active);
    }

    /// <summary>Also the back key: while notes are being deleted it ends that first.</summary>
    public override void OnBackNavButtonClicked()
    {
        if (m_selectionMode)
            SetSelectionMode(false);
        else
            base.OnBackNavButtonClicked();
    }

    public override void OnCustomNavButtonClicked(NavButtonEventData eventData)
    {
        if (eventData.EventData is Edit)
            MainManager.Instance.Vibrate();
        SetSelectionMode(eventData.EventData is Edit);
    }

    private void ModusChanged(string identifier)
    {
        m_activeMode = identifier == "lesen" ? ViewMode.Readmode : ViewMode.Listmode;
        (m_notizen.Liste.IsVisible, m_notizen.Lesen.IsVisible) = (m_activeMode == ViewMode.Listmode, m_activeMode == ViewMode.Readmode);
        SetSelectionMode(false);
    }

    /// <summary>Rows stay with their notes, so that the one that was opened still has the keyboard.</summary>
    private void ShowNotizen()
    {
        var notizen = Projekt?.Notizen.Where(notiz => pKontext == ProgrammKontext.Projekt || notiz.OwnerType == pKontext).ToList() ?? [];
        m_notizButtons = notizen.ConvertAll(notiz => m_notizButtons.Find(button => button.Notiz == notiz) ?? CreateButton(notiz));
        var rows = m_notizen.Buttons.Children;
        rows.RemoveAll(rows.Except(m_notizButtons).ToList());
        rows.AddRange(m_notizButtons.Except(rows));
        foreach (var button in m_notizButtons)
            button.CheckText(button.Notiz!.Header, button.Notiz.Body);
        m_notizen.Blocks.ItemsSource = notizen;
        SetNavigationControls();
    }

    private NotizButton CreateButton(ProjectNote notiz)
    {
        var button = new NotizButton(notiz);
        button.NotizButtonClicked += NotizButtonClicked;
        button.DeleteClicked += DeleteButtonClicked;
        return button;
    }

    private void SetSelectionMode(bool active)
    {
        m_selectionMode = active;
        foreach (var button in m_notizButtons)
            button.SetSelectionMode(active);
        SetNavigationControls();
    }

    private void SetNavigationControls()
    {
        m_leftCaption = new I18n_String("Projekt", "Project");
        m_visibleItems = NavigationBarItemType.Title | NavigationBarItemType.Custom;
        if (!m_selectionMode)
            m_visibleItems |= NavigationBarItemType.BackButton;
        m_customItems = m_selectionMode ? [BarSigns.EndSelection(Cancel)] : m_activeMode == ViewMode.Listmode ? [BarSigns.Edit(Edit)] : [];
        m_notizen.AddButton.IsVisible = !m_selectionMode;

        var count = m_notizButtons.Count;
        m_title = count == 1 ? new I18n_String("1 Notiz", "1 Note") : new I18n_String($"{count} Notizen", $"{count} Notes");
        if (pKontext != ProgrammKontext.Projekt)
            m_title = new I18n_String($"{m_title.de} ({GetDescription(pKontext)})");
        if (ParentNavigationController?.CurrentViewController == this)
            ParentNavigationController.RefreshNavigationItems();
    }

    private void NotizButtonClicked(ProjectNote notiz) => NotizEditViewController.Open(ParentNavigationController, notiz);

    private void AddButtonClicked() => NotizEditViewController.OpenNew(ParentNavigationController, pKontext);

    private void DeleteButtonClicked(ProjectNote notiz) => NotizEditViewController.AskToDelete(notiz, () =>
    {
        NotizEditViewController.Delete(notiz);
        ShowNotizen();
    });
}
