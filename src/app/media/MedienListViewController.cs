using Avalonia;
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
    private const string Edit = "edit";
    private const string Cancel = "cancel";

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

    public override void OnCustomNavButtonClicked(NavButtonEventData eventData)
    {
        if (eventData.EventData is Edit)
            MainManager.Instance.Vibrate();
        SetSelectionMode(eventData.EventData is Edit);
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
        m_customItems = SelectionMode ? [Sign("Cancel", "ic_clear_white_48px", 20, Cancel, new I18n_String("Auswahl beenden", "End selection"))]
            : canEdit ? [Sign("Edit", "ic_create_white_48px", 24, Edit, new I18n_String("Bearbeiten", "Edit"))]
            : [];
        if (ParentNavigationController?.CurrentViewController == this)
            ParentNavigationController.RefreshNavigationItems();
    }

    private static NavigationItem_Data Sign(string name, string icon, double size, string data, I18n_String spokenName) =>
        new(NavigationItem.ItemPosition.Right, name, SVGAssetManager.Instance.GetAsset(icon), new Size(size, size), data) { SpokenName = spokenName };
}
