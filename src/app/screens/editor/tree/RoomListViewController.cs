using Avalonia.Controls;
using Avalonia.Threading;
using Avalonia.VisualTree;
using Pelvora.Core;
using Pelvora.Editor;
using Pelvora.Model;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>The drawn house as a tree, by storeys or by heating circuits. It follows every change of the house.</summary>
public sealed class RoomListViewController : IDisposable
{
    private readonly Haus m_haus;
    private readonly DeferredAction m_refresh;
    private IReadOnlyList<TreeViewChild> m_shownRows = [];
    private Guid m_chosen;
    private Guid m_raum;
    private RoomListRow? m_chosenRow;
    private bool m_isScrollDue;

    public RoomListViewController(Haus haus)
    {
        m_haus = haus;
        m_refresh = new DeferredAction(Refresh);
        SpokenName.Set(View.FoldAll, new("Alles auf- oder zuklappen", "Expand or collapse all"));
        SpokenName.Set(View.Shut, new("Schließen", "Close"));
        SpokenName.Set(View.Delete, new("Löschen", "Delete"));
        SpokenName.Set(View.AddHeizkreis, new("Heizkreis", "Heating circuit"));
        SpokenName.Set(View.AddVerteiler, new("Verteiler", "Manifold"));
        View.Tree.OnTreeViewHeightChanged += ReportRows;
        View.Tree.EffectiveViewportChanged += (_, e) =>
        {
            if (m_isScrollDue && e.EffectiveViewport.Height > 0)
                Dispatcher.UIThread.Post(ScrollToChosen);
        };
        // An upright page takes a part of it away.
        View.ScrollRect.SizeChanged += (_, _) => ScrollToChosen();
        View.Floors.IsCheckedChanged += (_, _) => SetListType(View.Floors.IsChecked == true ? ListType.Etagen : ListType.Heizkreise);
        View.FoldAll.Click += (_, _) => FoldAll();
        View.Shut.Click += (_, _) => OnCloseClicked?.Invoke();
        View.Delete.Click += (_, _) => Loeschfrage.Show(m_chosenRow!.Record!);
        View.AddHeizkreis.Click += (_, _) => Add(() => m_haus.AddHeizkreis());
        View.AddVerteiler.Click += (_, _) => Add(() => Verteilerkreis!.CreateVerteiler());
        m_haus.Changed += OnHausChanged;
        Refresh();
    }

    /// <summary>By what the house is listed.</summary>
    public enum ListType
    {
        Etagen = 0,
        Heizkreise = 1,
    }

    public RoomListView View { get; } = new();

    public ListType CurrentListType { get; private set; }

    /// <summary>All rows that no folded one hides, from top to bottom.</summary>
    public IReadOnlyList<RoomListRow> Rows => [.. View.Tree.Rows.Cast<RoomListRow>()];

    /// <summary>What takes the keys in the chosen row; none while it is out of sight.</summary>
    public Button? ChosenButton => m_chosenRow is null || !View.IsEffectivelyVisible ? null
        : View.Tree.GetVisualDescendants().OfType<Button>().FirstOrDefault(button => button.Focusable && button.DataContext == m_chosenRow);

    /// <summary>The user has pressed the row of a record: it is to be chosen.</summary>
    public event Action<Record>? Chosen;

    /// <summary>There are other rows now, or the user has folded or unfolded some.</summary>
    public event Action? OnTreeViewChanged;

    public event Action? OnCloseClicked;

    /// <summary>The room whose row was pressed, or one below it: a door belongs to two.</summary>
    public Raum? ChosenRaum => RaumRowOf(m_chosenRow)?.Record as Raum;

    /// <summary>Where a new manifold would be: only circuits of floor heatings have any.</summary>
    private Heizkreis? Verteilerkreis => m_chosenRow?.Record switch
    {
        Heizkreis { Fussbodenheizkreis: true } kreis => kreis,
        Verteiler verteiler => verteiler.Heizkreis,
        _ => null,
    };

    /// <summary>Marks what was chosen, with its room, and brings it into sight. What has no row here is marked as soon as it has one. None:
    /// only the room keeps its colour.</summary>
    public void Select(Record? record)
    {
        m_chosen = record?.UUID ?? Guid.Empty;
        m_raum = record switch
        {
            Raum => m_chosen,
            RaumWand wand => wand.ParentRaum.UUID,
            Element { Waende: [var wand, ..] } => wand.ParentRaum.UUID,
            _ => m_raum,
        };
        Mark();
        ShowChosen();
    }

    public void SetListType(ListType listType)
    {
        if (listType == CurrentListType)
            return;

        CurrentListType = listType;
        View.Floors.IsChecked = listType == ListType.Etagen;
        View.Circuits.IsChecked = listType == ListType.Heizkreise;
        // All rows are folded anew: nothing is marked, and so nothing deleted, until something is chosen again.
        Select(null);
        View.Tree.Clear();
        Refresh();
        // A circuit supplies rooms on all storeys.
        if (listType == ListType.Heizkreise)
            RoomManager.Instance.KomplettesHausSichtbar3D = true;
    }

    /// <summary>Beside the table there is nothing to close: it has a cross of its own.</summary>
    public void ShowCloseSymbol(bool isVisible) => View.Shut.IsVisible = isVisible;

    public void Dispose() => m_haus.Changed -= OnHausChanged;

    private void ShowChosen()
    {
        for (var parent = m_chosenRow?.Parent; parent is not null; parent = parent.Parent)
            parent.Open(false);
        ReportRows();
        ScrollToChosen();
    }

    // A tree that is not pulled out scrolls when it is.
    private void ScrollToChosen()
    {
        m_isScrollDue = !View.IsEffectivelyVisible;
        if (!m_isScrollDue && m_chosenRow is { } row)
            View.Tree.ScrollTo(row);
    }

    private void FoldAll()
    {
        if (View.Tree.Children[0].IsClosed)
            View.Tree.OpenAll();
        else
            View.Tree.CloseAll();
    }

    private void OnHausChanged(Record record, string property) => m_refresh.Request();

    /// <summary>Compares the tree with the house.</summary>
    internal void Refresh()
    {
        var zeile = CurrentListType == ListType.Etagen ? Baumzeile.Etagen(m_haus) : Baumzeile.Heizkreise(m_haus);
        if (View.Tree.Children.Count == 0)
            View.Tree.AddChild(CreateRow(zeile));
        ((RoomListRow)View.Tree.Children[0]).Show(zeile, CreateRow);
        var wasShown = m_chosenRow is not null;
        Mark();
        if (!wasShown)
            ShowChosen();
        ReportRows();
    }

    private RoomListRow CreateRow(Baumzeile zeile)
    {
        var row = new RoomListRow(zeile);
        row.OnClicked += _ => Press(row);
        return row;
    }

    private void Press(RoomListRow row)
    {
        if (row.Record is not { } record)
        {
            row.Toggle();
            return;
        }

        // A room that two circuits supply has two rows.
        m_chosenRow = row;
        Chosen?.Invoke(record);
    }

    private void Mark()
    {
        if (m_chosenRow?.ObjectID != m_chosen || !Find(View.Tree.Children).Contains(m_chosenRow))
            m_chosenRow = Find(View.Tree.Children).FirstOrDefault(row => row.ObjectID == m_chosen);
        m_raum = RaumRowOf(m_chosenRow)?.ObjectID ?? m_raum;
        ((RoomListRow)View.Tree.Children[0]).Mark(m_chosenRow, m_raum);
        View.Delete.IsEnabled = Loeschfrage.IsPossible(m_chosenRow?.Record);
        View.Add.IsVisible = CurrentListType == ListType.Heizkreise;
        View.AddVerteiler.IsEnabled = Verteilerkreis is not null;
    }

    private void Add(Func<Record> create)
    {
        Record? added = null;
        if (!UndoManager.Instance.TryStore(() => added = create()))
            return;
        Refresh();
        if (Find(View.Tree.Children).FirstOrDefault(row => row.Record == added) is { } row)
            View.Tree.ScrollTo(row);
    }

    private void ReportRows()
    {
        if (m_shownRows == View.Tree.Rows)
            return;
        m_shownRows = View.Tree.Rows;
        OnTreeViewChanged?.Invoke();
    }

    private static RoomListRow? RaumRowOf(TreeViewChild? row)
    {
        while (row is RoomListRow { Art: not EnumClasses.TervanaElementType.Raum })
            row = row.Parent;
        return row as RoomListRow;
    }

    private static IEnumerable<RoomListRow> Find(IEnumerable<TreeViewChild> rows) =>
        rows.Cast<RoomListRow>().SelectMany(row => Find(row.Children).Prepend(row));
}
