using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Photos;

/// <summary>
/// What the lists of photos and of notes share: they hold those of the open project or of one step of its capture, and the
/// bar leads into choosing what to delete, and out of it.
/// </summary>
public abstract class MedienListViewController(ProgrammKontext pKontext) : ViewController
{
    protected static Projekt? Projekt => DataManager.Instance.Current_Projekt;

    protected ProgrammKontext Kontext => pKontext;

    protected bool SelectionMode { get; private set; }

    /// <summary>Also the back key: while something is being chosen it ends that first.</summary>
    public override void OnBackNavButtonClicked()
    {
        if (SelectionMode)
            SetSelectionMode(false);
        else
            base.OnBackNavButtonClicked();
    }

    protected void SetSelectionMode(bool active)
    {
        SelectionMode = active;
        ShowSelectionMode();
    }

    /// <summary>The items and buttons follow <see cref="SelectionMode"/>.</summary>
    protected abstract void ShowSelectionMode();

    /// <param name="count">What is listed and how many, for example "3 Fotos".</param>
    protected void SetNavigationControls(I18n_String count, bool canEdit)
    {
        var step = NameOf(pKontext);
        m_title = step.de.Length == 0 ? count : new I18n_String($"{count.de} ({step.de})", $"{count.en} ({step.en})");
        m_leftCaption = new I18n_String("Projekt", "Project");
        m_visibleItems = NavigationBarItemType.Title | NavigationBarItemType.Custom;
        if (!SelectionMode)
            m_visibleItems |= NavigationBarItemType.BackButton;
        m_customItems = SelectionMode
            ? [new(NavigationItem.ItemPosition.Right, "Cancel", "ic_clear_white_48px", 28, new("Auswahl beenden", "End selection"), () => SetSelectionMode(false))]
            : canEdit ? [new(NavigationItem.ItemPosition.Right, "Edit", "ic_create_white_48px", 24, new("Bearbeiten", "Edit"), () => SetSelectionMode(true))]
            : [];
        if (ParentNavigationController?.CurrentViewController == this)
            ParentNavigationController.RefreshNavigationItems();
    }
}
