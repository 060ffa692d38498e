using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Photos;

/// <summary>The notes of the open project, or those of one step of its capture. Here they are read, added, opened and deleted.</summary>
public sealed class NotizenViewController(ProgrammKontext pKontext) : MedienListViewController(pKontext)
{
    private readonly NotizenView m_notizen = new();
    private List<NotizButton> m_notizButtons = [];
    private ViewMode m_activeMode = ViewMode.Listmode;

    public enum ViewMode
    {
        Listmode = 0,
        Readmode = 1,
    }

    public override void Initialize(NavigationController navigationController)
    {
        base.Initialize(navigationController);
        m_viewIsFixed = true;
        m_viewIsFullscreen = true;
        m_NavigationBarHasShadow = false;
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

    protected override ContentView CreateView() => m_notizen;

    protected override void ShowSelectionMode()
    {
        foreach (var button in m_notizButtons)
            button.SetSelectionMode(SelectionMode);
        m_notizen.AddButton.IsVisible = !SelectionMode;
        var count = m_notizButtons.Count;
        SetNavigationControls(count == 1 ? new I18n_String("1 Notiz", "1 Note") : new I18n_String($"{count} Notizen", $"{count} Notes"),
            canEdit: m_activeMode == ViewMode.Listmode);
    }

    private void ModusChanged(string identifier)
    {
        m_activeMode = identifier == "lesen" ? ViewMode.Readmode : ViewMode.Listmode;
        m_notizen.Liste.IsVisible = m_activeMode == ViewMode.Listmode;
        m_notizen.Lesen.SetActive(m_activeMode == ViewMode.Readmode);
        SetSelectionMode(false);
    }

    /// <summary>Rows stay with their notes, so that the one that was opened still has the keyboard.</summary>
    private void ShowNotizen()
    {
        var notizen = Projekt?.Notizen.Where(notiz => Kontext == ProgrammKontext.Projekt || notiz.OwnerType == Kontext).ToList() ?? [];
        m_notizButtons = notizen.ConvertAll(notiz => m_notizButtons.Find(button => button.Notiz == notiz) ?? CreateButton(notiz));
        var rows = m_notizen.Buttons.Children;
        rows.RemoveAll(rows.Except(m_notizButtons).ToList());
        rows.AddRange(m_notizButtons.Except(rows));
        foreach (var button in m_notizButtons)
            button.CheckText(button.Notiz!.Header, button.Notiz.Body);
        m_notizen.Lesen.Blocks.ItemsSource = notizen;
        ShowSelectionMode();
    }

    private NotizButton CreateButton(ProjectNote notiz)
    {
        var button = new NotizButton(notiz);
        button.NotizButtonClicked += NotizButtonClicked;
        button.DeleteClicked += DeleteButtonClicked;
        return button;
    }

    private void NotizButtonClicked(ProjectNote notiz) => NotizEditViewController.Open(ParentNavigationController, notiz);

    private void AddButtonClicked() => NotizEditViewController.OpenNew(ParentNavigationController, Kontext);

    private void DeleteButtonClicked(ProjectNote notiz) => NotizEditViewController.AskToDelete(notiz, () =>
    {
        NotizEditViewController.Delete(notiz);
        ShowNotizen();
    });
}
