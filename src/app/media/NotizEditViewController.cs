using Avalonia.Media;
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Photos;

/// <summary>Edits one note of the open project.</summary>
public sealed class NotizEditViewController(ProjectNote notiz) : ViewController
{
    private readonly NotizEditView m_edit = new();

    /// <summary>The user wants the note deleted. Whoever has opened the screen does it.</summary>
    public event Action<ProjectNote>? OnDeleteClicked;

    /// <summary>It leads back to the notes, however many there are.</summary>
    public override I18n_String LeftCaption =>
        m_leftCaption.de?.Contains("Notiz", StringComparison.Ordinal) == true ? new I18n_String("Notizen", "Notes") : m_leftCaption;

    /// <summary>Opens the screen, and deletes from the open project what the user deletes there.</summary>
    public static void Open(NavigationController? navigation, ProjectNote notiz) => navigation?.Open(() => Create(notiz));

    /// <summary>Adds a note to the open project and opens it.</summary>
    public static void OpenNew(NavigationController? navigation, ProgrammKontext kontext)
    {
        if (DataManager.Instance.Current_Projekt is not { } projekt)
            return;
        var number = projekt.Notizen.Count + 1;
        var header = kontext == ProgrammKontext.Projekt ? new I18n_String($"Notiz {number}", $"Note {number}").Current : GetDescription(kontext);
        navigation?.Open(() => Create(projekt.AddNotiz(header, kontext)));
    }

    // German in both languages.
    public static void AskToDelete(ProjectNote notiz, Action delete) => MessageManager.Ask(
        new I18n_String("Notiz löschen?"), new I18n_String($"Wollen Sie die Notiz \"{notiz.Header}\" wirklich löschen?"), delete);

    public static void Delete(ProjectNote notiz)
    {
        if (DataManager.Instance.Current_Projekt?.DeleteNotiz(notiz) != true)
            MessageManager.ShowMessageBox(new I18n_String("Löschen fehlgeschlagen", "Delete failed"),
                new I18n_String("Die Notiz ist noch da.", "The note is still there."), MessageBox.Type.OK);
    }

    public override void Initialize(NavigationController navigationController)
    {
        base.Initialize(navigationController);
        m_title = new I18n_String(notiz.Header);
        m_visibleItems = NavigationBarItemType.BackButton | NavigationBarItemType.RightButton | NavigationBarItemType.Title;
        m_rightImage = SpriteManager.Instance.GetSprite("trash");
        m_rightCaption = new I18n_String("Notiz löschen", "Delete note");
        m_viewIsFixed = true;
        m_backgroundColor = Color.FromRgb(245, 245, 245);
        m_edit.Fields.Show(notiz);
        notiz.OnHeaderChanged += ChangeBezeichnung;
    }

    public override void Dispose(bool disposeTabBar)
    {
        notiz.OnHeaderChanged -= ChangeBezeichnung;
        base.Dispose(disposeTabBar);
    }

    public override void SetActive(bool active)
    {
        base.SetActive(active);
        if (active)
            m_edit.Fields.Begin();
    }

    public override void OnRightNavButtonClicked() => AskToDelete(notiz, () =>
    {
        OnDeleteClicked?.Invoke(notiz);
        ParentNavigationController?.Pop(NavigationController.NavAnimation.LeftToRight);
    });

    protected override ContentView CreateView() => m_edit;

    private static NotizEditViewController Create(ProjectNote notiz)
    {
        var screen = new NotizEditViewController(notiz);
        screen.OnDeleteClicked += Delete;
        return screen;
    }

    private void ChangeBezeichnung(string header)
    {
        m_title = new I18n_String(header);
        ParentNavigationController?.SetNavigationTitle(m_title);
    }
}
