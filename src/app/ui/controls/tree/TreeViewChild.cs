using Avalonia.Controls;
using Avalonia.Media;
using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>
/// A row of a tree, with the rows below it. Opening and closing it in code is silent; a tap on its arrow is reported by the row
/// and all above it.
/// </summary>
public class TreeViewChild
{
    private readonly List<TreeViewChild> m_children = [];
    private readonly TreeViewRow? m_row;
    private readonly StackPanel m_childrenPanel = new();

    public TreeViewChild()
    {
        m_row = new TreeViewRow();
        m_row.TitleClicked += () => OnClicked?.Invoke(this);
        m_row.CloseButtonClicked += CloseButtonClicked;
        RowObject = new StackPanel { Children = { m_row, m_childrenPanel } };
    }

    private protected TreeViewChild(TreeView tree)
    {
        ParentTreeView = tree;
        RowObject = m_childrenPanel;
    }

    /// <summary>The arrow of this row, or of one below it, was tapped.</summary>
    public event Action<TreeViewChild>? OnOpenedClosed;

    /// <summary>The row goes; those below it are gone already.</summary>
    public event Action<TreeViewChild>? OnDeleted;

    public event Action<TreeViewChild>? OnClicked;

    public TreeView? ParentTreeView { get; private set; }

    public TreeViewChild? Parent { get; private set; }

    public IReadOnlyList<TreeViewChild> Children => m_children;

    /// <summary>0 on the top level, -1 for a row that belongs to no tree.</summary>
    public int Level { get; private set; } = -1;

    public bool IsRoot => m_row is null;

    public bool IsClosed { get; private set; }

    /// <summary>A heading such as "Wände"; only its owner cares.</summary>
    public bool IsTitle { get; set; }

    /// <summary>A number for its owner.</summary>
    public int SortNumber { get; set; } = -1;

    /// <summary>The object that the row stands for.</summary>
    public Guid ObjectID { get; set; }

    public int ObjectTypeID { get; set; } = -1;

    public string Name { get; set; } = "";

    public Control RowObject { get; }

    public double Height => RowObject.Bounds.Height;

    public I18n_String Title
    {
        get => m_row?.Title.i18n_text ?? default;
        set => m_row?.SetTitle(value);
    }

    public bool Selected
    {
        get => m_row?.IsSelected == true;
        set => m_row?.SetSelected(value);
    }

    /// <summary>The place among its siblings on the screen. Setting it moves the row there, but not in its parent's list.</summary>
    public int TransformSibilingIndex
    {
        get => (RowObject.Parent as Panel)?.Children.IndexOf(RowObject) ?? -1;
        set => (RowObject.Parent as Panel)?.Children.Move(TransformSibilingIndex, value);
    }

    public Color TextColor
    {
        set => m_row?.SetTextColor(value);
    }

    public Color BackgroundColor
    {
        set => m_row?.SetBackgroundColor(value);
    }

    /// <summary>The name of a sign before the title, or none.</summary>
    public string? Icon
    {
        set => m_row?.SetIcon(value);
    }

    public Color IconColor
    {
        set => m_row?.SetIconColor(value);
    }

    public bool BottomLine
    {
        set => m_row?.SetBottomLine(value);
    }

    public void AddChild(TreeViewChild? row) => AddChildAtIndex(row, m_children.Count);

    public void AddChildAsFirst(TreeViewChild? row) => AddChildAtIndex(row, 0);

    public void AddChildAsLast(TreeViewChild? row) => AddChildAtIndex(row, m_children.Count);

    public void AddChildAtIndex(TreeViewChild? row, int index)
    {
        if (row is null)
            return;
        m_children.Insert(index, row);
        m_childrenPanel.Children.Insert(index, row.RowObject);
        row.Initialize(this);
        row.OnDeleted += ChildDeleted;
        row.OnOpenedClosed += ChildOpenedClosed;
        ShowArrow();
    }

    /// <param name="openChildren">All rows below, too.</param>
    public void Open(bool openChildren)
    {
        SetClosed(false);
        if (openChildren)
            m_children.ForEach(child => child.Open(true));
    }

    public void Close(bool closeChildren)
    {
        SetClosed(true);
        if (closeChildren)
            m_children.ForEach(child => child.Close(true));
    }

    public void Delete()
    {
        DeleteChildren();
        OnDeleted?.Invoke(this);
        (RowObject.Parent as Panel)?.Children.Remove(RowObject);
    }

    public void DeleteChildren()
    {
        for (var i = m_children.Count - 1; i >= 0; i--)
            m_children[i].Delete();
    }

    public void SetColor(Color color, bool setColorForChildren)
    {
        BackgroundColor = color;
        if (setColorForChildren)
            m_children.ForEach(child => child.SetColor(color, true));
    }

    /// <summary>-1 when no child has the name.</summary>
    public int GetIndexOfChild(string name) => m_children.FindIndex(child => child.Name == name);

    /// <summary>Brings the list into the order on the screen, after rows were moved there.</summary>
    public void SortChildrenList(bool sortChildren)
    {
        if (sortChildren)
            m_children.ForEach(child => child.SortChildrenList(true));
        m_children.Sort((a, b) => a.TransformSibilingIndex.CompareTo(b.TransformSibilingIndex));
    }

    private void Initialize(TreeViewChild parent)
    {
        Parent = parent;
        ParentTreeView = parent.ParentTreeView;
        Level = parent.Level + 1;
        m_row!.SetIndent(Level, ParentTreeView?.OffsetPerLevel ?? 0);
        // Rows that were put together before they came into the tree.
        m_children.ForEach(child => child.Initialize(this));
    }

    private void ChildDeleted(TreeViewChild row)
    {
        m_children.Remove(row);
        ShowArrow();
    }

    private void ChildOpenedClosed(TreeViewChild row) => OnOpenedClosed?.Invoke(row);

    private void CloseButtonClicked()
    {
        SetClosed(!IsClosed);
        OnOpenedClosed?.Invoke(this);
    }

    private void SetClosed(bool closed)
    {
        IsClosed = closed;
        m_childrenPanel.IsVisible = !closed;
        ShowArrow();
    }

    private void ShowArrow() => m_row?.ShowArrow(m_children.Count > 0, IsClosed);
}
