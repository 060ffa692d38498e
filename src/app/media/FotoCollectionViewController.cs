/*
 * Lists the photos of its context as tiles and builds the list anew whenever it may have changed:
 * ShowFotos reads them through FotosOf, numbers them and hands them to the grid. Initialize fills
 * the grid first; deactivation releases it and the next activation fills it again, which also
 * drops photos deleted meanwhile in FotoViewController. A tap opens that screen or, in selection
 * mode, toggles the tile; DeleteButtonClicked then asks, and DeletePictures deletes and reports.
 */
using Avalonia.Media;
using Pelvora.Core;
using Pelvora.KVARONativeLib;
using Pelvora.Model;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Photos;

/// <summary>The photos of the open project, or those of one step of its capture. Here they are added, opened and deleted.</summary>
public sealed class FotoCollectionViewController(ProgrammKontext pKontext) : MedienListViewController(pKontext)
{
    private readonly FotoCollectionView m_collection = new();
    private List<FotoItem> m_items = [];
    /// <summary>
    /// True from deactivation to the next activation; it tells SetActive that the grid was released
    /// and has to be filled again.
    /// </summary>
    private bool m_isReleased;

    public override void Initialize(NavigationController navigationController)
    {
        base.Initialize(navigationController);
        m_viewIsFixed = true;
        m_viewIsFullscreen = true;
        m_backgroundColor = Color.FromRgb(245, 245, 245);

        m_collection.Grid.CreateCell = _ => CreateButton();
        m_collection.AddButton.Click += (_, _) => AddButtonClicked();
        m_collection.DeleteButton.Click += (_, _) => DeleteButtonClicked();
        NeueFotos.AcceptFiles(m_collection, Kontext, ShowFotos);
        ShowFotos();
    }

    public override void SetActive(bool active)
    {
        if (!active)
            m_collection.Grid.Release();
        base.SetActive(active);
        // Its first showing has the photos of Initialize already, and their pictures.
        if (active && m_isReleased)
            ShowFotos();
        else if (active)
            ShowSelectionMode();
        m_isReleased = !active;
    }

    /// <summary>For the whole project that is every photo.</summary>
    internal static IEnumerable<Media> FotosOf(ProgrammKontext kontext) =>
        Projekt?.Fotos.Where(foto => kontext == ProgrammKontext.Projekt || foto.OwnerType == kontext) ?? [];

    protected override ContentView CreateView() => m_collection;

    /// <summary>
    /// Runs on a change of mode and also at the end of ShowFotos, because newly built items have
    /// not been told the mode yet.
    /// </summary>
    protected override void ShowSelectionMode()
    {
        foreach (var item in m_items)
            item.SelectionMode = SelectionMode;
        (m_collection.AddButton.IsVisible, m_collection.DeleteButton.IsVisible) = (!SelectionMode, SelectionMode);
        SetNavigationControls(Count(m_items.Count), canEdit: true);
    }

    private FotoButton CreateButton()
    {
        var button = new FotoButton();
        button.OnFotoButtonClicked += OnFotoButtonClicked;
        return button;
    }

    private void ShowFotos()
    {
        var former = m_items.Count;
        // Copies the result of the query, so that tiles, count and selection refer to the same
        // list until the next call.
        m_items = [.. FotosOf(Kontext).Select((foto, index) => new FotoItem(foto, index + 1))];
        m_collection.Grid.Items = m_items;
        m_collection.Hint.IsVisible = m_items.Count == 0;
        ShowSelectionMode();
        // Only a list that has grown scrolls to its end: going from 3 to 4 photos does, the first
        // fill from 0 to 4 does not, nor does 4 to 3.
        if (former > 0 && former < m_items.Count)
            m_collection.Scroll.ScrollToBottom();
    }

    private void AddButtonClicked()
    {
        if (ParentNavigationController is { BlockNavigation: false })
            NeueFotos.Capture(Kontext, several: true, _ => ShowFotos());
    }

    private void OnFotoButtonClicked(Media foto) => FotoViewController.Open(ParentNavigationController, foto, Kontext);

    private void DeleteButtonClicked()
    {
        // The list is made before the question is asked, so the answer applies to exactly the
        // photos that were counted in it.
        var selected = m_items.FindAll(item => item.Selected).ConvertAll(item => item.Foto);
        if (selected.Count == 0)
        {
            MessageManager.ShowMessageBox(new I18n_String("Keine Auswahl", "No Selection"),
                new I18n_String("Sie haben keine Fotos zum Löschen ausgewählt!", "No pictures were selected!"),
                MessageBox.Type.OK).OnResultReceived += (result, _) =>
            {
                if (result == MessageBox.Result.OK)
                    SetSelectionMode(false);
            };
            return;
        }

        // The count stands within a sentence: 2 gives "2 Fotos" and "2 pictures", as only the
        // German noun keeps its capital.
        var (german, english) = (Count(selected.Count).de, Count(selected.Count).en.ToLowerInvariant());
        MessageManager.Ask(
            new I18n_String($"{german} löschen?", $"Delete {english}?"),
            new I18n_String($"Wollen Sie wirklich {german} löschen?", $"Do you really want to delete {english}?"),
            () => DeletePictures(selected));
    }

    /// <summary>What the database refuses stays, and the message tells how many are really gone.</summary>
    private void DeletePictures(List<Media> fotos)
    {
        // Counting is what deletes: the predicate calls DeleteMedia once for each photo, and a
        // missing project counts as a refusal. With 5 photos and 3 deleted the loop below runs for
        // 3 and 4, one log entry per refusal; its index does not tell which photo was refused.
        var deleted = fotos.Count(foto => Projekt?.DeleteMedia(foto) == true);
        for (var i = deleted; i < fotos.Count; i++)
            Logger.Instance.Log_Error("Fehler beim Löschen eines Fotos");

        SetSelectionMode(false);
        ShowFotos();
        MessageManager.ShowMessageBox(
            deleted == fotos.Count ? new I18n_String("Löschen erfolgreich", "Delete successful")
                : deleted > 0 ? new I18n_String("Löschen unvollständig", "Delete incomplete")
                : new I18n_String("Löschen fehlgeschlagen", "Delete failed"),
            new I18n_String($"{Count(deleted).de} gelöscht!", $"{Count(deleted).en.ToLowerInvariant()} deleted!"),
            MessageBox.Type.OK);
    }

    private static I18n_String Count(int fotos) =>
        fotos == 1 ? new I18n_String("1 Foto", "1 Picture") : new I18n_String($"{fotos} Fotos", $"{fotos} Pictures");
}
