using Avalonia;
using Avalonia.Controls;
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>A tab with a tile for each record of a kind. A tap opens the record's form, and several can be chosen to be deleted.</summary>
public abstract class KachelTab : ScrollViewer
{
    private const double Gap = 16;

    // Beside the facts in its corners a title needs half a tablet.
    private const double LeastTile = 240;

    // Those that have been in sight.
    private readonly Dictionary<Record, AssistentButton> m_tiles = [];
    private readonly TileGrid m_grid = new() { Gap = Gap, Margin = new Thickness(Gap, 14, Gap, 4) };

    private bool m_editMode;

    protected KachelTab()
    {
        Content = m_grid;
        m_grid.CreateCell = record => m_tiles[(Record)record] = CreateTile((Record)record);
        m_grid.KindOf = record => record; // a tile stands for one record only
    }

    /// <summary>What the button says that adds a record.</summary>
    public abstract I18n_String AddText { get; }

    public bool IsEmpty => m_grid.Items.Count == 0;

    protected Haus Haus { get => field ?? throw new InvalidOperationException("The tab has no house yet."); private set; }

    protected NavigationController Navigation { get => field ?? throw new InvalidOperationException("The tab has no screen yet."); private set; }

    /// <summary>In the order in which they were made.</summary>
    protected abstract IEnumerable<Record> Records { get; }

    protected override Type StyleKeyOverride => typeof(ScrollViewer);

    /// <summary>A long press on a tile wants to choose some.</summary>
    public event Action? OnTouchEditActivated;

    /// <summary>The tiles are as the records again.</summary>
    public event Action? OnUpdated;

    public void Initialize(Haus haus, NavigationController navigation) => (Haus, Navigation) = (haus, navigation);

    /// <summary>Makes a record and opens its form.</summary>
    public abstract void Add();

    /// <summary>Shows the records as they are now.</summary>
    public void UpdateUC()
    {
        List<Record> records = [.. Records];
        m_grid.Items = records;
        foreach (var gone in m_tiles.Keys.Except(records).ToList())
            m_tiles.Remove(gone);
        foreach (var (record, tile) in m_tiles)
            Show(tile, record);

        OnUpdated?.Invoke();
    }

    public void SetEditMode(bool pEditMode)
    {
        m_editMode = pEditMode;
        foreach (var tile in m_tiles.Values)
            tile.SetEditMode(pEditMode);
    }

    /// <summary>Asks, then deletes those whose ring is ticked now.</summary>
    public void DeleteSelectedButtons()
    {
        List<Record> selected = [.. m_tiles.Where(tile => tile.Value.Selected).Select(tile => tile.Key)];
        if (selected.Count == 0)
            return;
        var (title, question) = AskToDelete(selected.Count);
        MessageManager.Ask(title, question, () =>
        {
            selected.ForEach(Delete);
            UpdateUC();
        });
    }

    protected abstract void Show(AssistentButton tile, Record record);

    protected abstract void Open(Record record);

    protected abstract (I18n_String Title, I18n_String Question) AskToDelete(int count);

    protected abstract void Delete(Record record);

    protected override void OnAttachedToVisualTree(VisualTreeAttachmentEventArgs e)
    {
        base.OnAttachedToVisualTree(e);
        GUIController.OnSizeChanged += ShowGrid;
        ShowGrid();
    }

    protected override void OnDetachedFromVisualTree(VisualTreeAttachmentEventArgs e)
    {
        GUIController.OnSizeChanged -= ShowGrid;
        base.OnDetachedFromVisualTree(e);
    }

    private AssistentButton CreateTile(Record record)
    {
        var tile = new AssistentButton(record);
        tile.SetPictureSize(PictureSize);
        tile.SetEditMode(m_editMode);
        tile.OnClicked += _ => Open(record);
        tile.OnTouchHoldDetected += () => OnTouchEditActivated?.Invoke();
        Show(tile, record);
        return tile;
    }

    private static double PictureSize => GUIController.IsLandscape ? 150 : 100;

    private void ShowGrid()
    {
        var (columns, height) = GUIController.IsLandscape ? (3, 200) : GUIController.CanvasSize.Width >= 2 * LeastTile ? (2, 150) : (1, 150);
        m_grid.SetCells(columns, height);
        foreach (var tile in m_tiles.Values)
            tile.SetPictureSize(PictureSize);
    }
}
