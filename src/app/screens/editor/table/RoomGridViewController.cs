using Avalonia;
using Avalonia.Controls;
using Pelvora.Model;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Screens;

/// <summary>The drawn house as a table: beside each row of the tree the values of what it stands for.</summary>
public sealed class RoomGridViewController : IDisposable
{
    private readonly RoomListViewController m_tree;
    private readonly Haus m_haus;
    private readonly DeferredAction m_showChanges;
    private readonly RecordBindings<Haus> m_startPage = new();

    /// <param name="tree">It stands at the left of the table.</param>
    public RoomGridViewController(Haus haus, RoomListViewController tree)
    {
        (m_haus, m_tree) = (haus, tree);
        m_showChanges = new DeferredAction(ShowChanges);
        View.Rows.SetCells(1, Ui.TreeView.RowHeight);
        View.Rows.KindOf = row => ((RoomListRow)row).Kind;
        View.Rows.CreateCell = row =>
        {
            var cells = CreateRow((RoomListRow)row);
            View.Align(cells);
            return cells;
        };
        View.Shut.Click += (_, _) => OnCloseClicked?.Invoke();
        View.StartButton.Click += (_, _) => OnStartClicked?.Invoke();
        SpokenName.Set(View.Shut, new("Tabelle schließen", "Close the table"));
    }

    public RoomGridView View { get; } = new();

    public event Action? OnCloseClicked;

    /// <summary>The user wants to go on with the plan of a house that has no rooms yet.</summary>
    public event Action? OnStartClicked;

    /// <summary>It follows the tree only while it is open.</summary>
    public bool IsOpen
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            if (value)
            {
                m_haus.Changed += OnHausChanged;
                m_tree.OnTreeViewChanged += ShowRows;
                m_tree.View.ScrollRect.ScrollChanged += OnTreeScrolled;
                View.ScrollRect.ScrollChanged += OnScrolled;
                ShowRows();
                Level(m_tree.View.ScrollRect, View.ScrollRect);
            }
            else
            {
                m_haus.Changed -= OnHausChanged;
                m_tree.OnTreeViewChanged -= ShowRows;
                m_tree.View.ScrollRect.ScrollChanged -= OnTreeScrolled;
                View.ScrollRect.ScrollChanged -= OnScrolled;
                View.Rows.Items = [];
            }
        }
    }

    /// <summary>A house without rooms begins with its class and year. From here it only goes on to the plan.</summary>
    public void ActivateStartMode(bool isActive)
    {
        if (isActive && View.StartPage.Content is null)
        {
            var page = new BuildingDataView();
            m_startPage.BindTypologie(page.Typologie, page.Gebaeudetyp, page.Baualter, page.Baujahr);
            m_startPage.Show(m_haus);
            page.SetActive(true);
            View.StartPage.Content = page;
        }

        View.IsStart = isActive;
    }

    public void Dispose()
    {
        IsOpen = false;
        m_startPage.Show(null);
    }

    private static GridRow CreateRow(RoomListRow row) => row switch
    {
        { IsTitle: true } => GridTitle.Of(row.Art),
        { Art: TervanaElementType.Gebaeude } => new GridBuilding(),
        { Art: TervanaElementType.Waermeerzeuger } => new GridHeatGenerator(),
        { Art: TervanaElementType.Heizkreis } => new GridHeaterCircuit(),
        { Art: TervanaElementType.Pumpe } => new GridPump(),
        { Art: TervanaElementType.Raum } => new GridRoom(),
        { Art: TervanaElementType.Wand } => new GridWall(),
        { Art: TervanaElementType.Heizflaeche } => new GridHeating(),
        { Art: TervanaElementType.Tuer } => new GridOpening(AngrenzungFields.Tuertypen),
        { Art: TervanaElementType.Fenster } => new GridOpening(AngrenzungFields.Fenstertypen),
        _ => new GridDistributor(),
    };

    private void ShowRows()
    {
        View.HasHeizkreise = m_tree.CurrentListType == RoomListViewController.ListType.Heizkreise;
        View.Rows.Items = m_tree.Rows;
    }

    // Values depend on other records too.
    private void OnHausChanged(Record record, string property) => m_showChanges.Request();

    private void ShowChanges()
    {
        foreach (var row in View.Rows.Children.OfType<GridRow>().Where(row => row.IsVisible))
            row.ShowChanges();
    }

    private void OnTreeScrolled(object? sender, ScrollChangedEventArgs e) => Level(m_tree.View.ScrollRect, View.ScrollRect);

    private void OnScrolled(object? sender, ScrollChangedEventArgs e) => Level(View.ScrollRect, m_tree.View.ScrollRect);

    /// <summary>The rows stand level, and both sides can be scrolled as far.</summary>
    private void Level(ScrollViewer leader, ScrollViewer follower)
    {
        View.Rows.Margin = new Thickness(0, 0, 0, Math.Max(0, View.ScrollRect.Viewport.Height - m_tree.View.ScrollRect.Viewport.Height));
        m_tree.View.Tree.Margin = new Thickness(0, 0, 0, Math.Max(0, m_tree.View.ScrollRect.Viewport.Height - View.ScrollRect.Viewport.Height));
        if (follower.Offset.Y != leader.Offset.Y)
            follower.Offset = follower.Offset.WithY(leader.Offset.Y);
    }
}
