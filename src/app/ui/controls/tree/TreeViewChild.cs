using Avalonia.Media;
using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>
/// A row of a tree, with the rows below it. It is plain data: only a row in sight has a control. Opening and closing it in code is
/// silent; a tap on its arrow is reported by the row and all above it.
/// </summary>
public class TreeViewChild
{
    private readonly List<TreeViewChild> m_children = [];

    // The order on the screen. The list follows when it is sorted.
    private readonly List<TreeViewChild> m_shown = [];

    /// <summary>The arrow of this row, or of one below it, was tapped.</summary>
    public event Action<TreeViewChild>? OnOpenedClosed;

    /// <summary>The row goes; those below it are gone already.</summary>
    public event Action<TreeViewChild>? OnDeleted;

    public event Action<TreeViewChild>? OnClicked;

    /// <summary>For the control that shows the row now.</summary>
    internal event Action? LookChanged;

    public TreeView? ParentTreeView { get; private protected set; }

    public TreeViewChild? Parent { get; private set; }

    public IReadOnlyList<TreeViewChild> Children => m_children;

    /// <summary>0 on the top level, -1 for a row that belongs to no tree.</summary>
    public int Level { get; private set; } = -1;

    public bool IsRoot => this is TreeViewRoot;

    public bool IsClosed { get; private set; }

    /// <summary>A heading such as "Wände"; only its owner cares.</summary>
    public bool IsTitle { get; set; }

    /// <summary>A number for its owner.</summary>
    public int SortNumber { get; set; } = -1;

    /// <summary>The object that the row stands for.</summary>
    public Guid ObjectID { get; set; }

    public int ObjectTypeID { get; set; } = -1;

    public string Name { get; set; } = "";

    public I18n_String Title { get; set => Set(ref field, value); }

    public bool Selected { get; set => Set(ref field, value); }

    /// <summary>None for the colour of the theme.</summary>
    public Color? TextColor { get; set => Set(ref field, value); }

    public Color? BackgroundColor { get; set => Set(ref field, value); }

    /// <summary>The name of a sign before the title, or none.</summary>
    public string? Icon { get; set => Set(ref field, value); }

    public Color? IconColor { get; set => Set(ref field, value); }

    public bool BottomLine { get; set => Set(ref field, value); }

    /// <summary>The place among its siblings on the screen. Setting it moves the row there, but not in its parent's list.</summary>
    public int TransformSibilingIndex
    {
        get => Parent?.m_shown.IndexOf(this) ?? -1;
        set
        {
            if (Parent?.m_shown is not { } siblings)
                return;
            siblings.Remove(this);
            siblings.Insert(value, this);
            ParentTreeView?.Invalidate();
        }
    }

    public void AddChild(TreeViewChild? row) => AddChildAtIndex(row, m_children.Count);

    public void AddChildAsFirst(TreeViewChild? row) => AddChildAtIndex(row, 0);

    public void AddChildAsLast(TreeViewChild? row) => AddChildAtIndex(row, m_children.Count);

    public void AddChildAtIndex(TreeViewChild? row, int index)
    {
        if (row is null)
            return;
        m_children.Insert(index, row);
        m_shown.Insert(index, row);
        row.Initialize(this);
        ShowChange();
    }

    /// <summary>Gives the row these children, in this order. Those it had and keeps stay as they are; the others are deleted.</summary>
    public void SetChildren(IReadOnlyList<TreeViewChild> rows)
    {
        if (m_shown.SequenceEqual(rows))
            return;
        foreach (var gone in m_children.Except(rows).ToList())
            gone.Delete();
        foreach (var added in rows.Except(m_children))
            added.Initialize(this);
        foreach (var order in new[] { m_children, m_shown })
        {
            order.Clear();
            order.AddRange(rows);
        }

        ShowChange();
    }

    /// <param name="openChildren">All rows below, too.</param>
    public void Open(bool openChildren) => SetClosed(false, openChildren);

    /// <param name="closeChildren">All rows below, too.</param>
    public void Close(bool closeChildren) => SetClosed(true, closeChildren);

    public void Delete()
    {
        DeleteChildren();
        OnDeleted?.Invoke(this);
        if (Parent is not { } parent)
            return;
        parent.m_children.Remove(this);
        parent.m_shown.Remove(this);
        parent.ShowChange();
    }

    public void DeleteChildren()
    {
        for (var i = m_children.Count - 1; i >= 0; i--)
            m_children[i].Delete();
    }

    public void SetColor(Color? color, bool setColorForChildren)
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
        m_children.Clear();
        m_children.AddRange(m_shown);
    }

    internal void Click() => OnClicked?.Invoke(this);

    internal void Toggle()
    {
        SetClosed(!IsClosed, false);
        for (var row = this; row is not null; row = row.Parent)
            row.OnOpenedClosed?.Invoke(this);
    }

    /// <summary>All rows below this one that no closed row hides, from top to bottom.</summary>
    internal void CollectOpen(List<TreeViewChild> rows)
    {
        if (IsClosed)
            return;
        foreach (var child in m_shown)
        {
            rows.Add(child);
            child.CollectOpen(rows);
        }
    }

    private void Initialize(TreeViewChild parent)
    {
        Parent = parent;
        ParentTreeView = parent.ParentTreeView;
        Level = parent.Level + 1;
        // Rows that were put together before they came into the tree.
        m_children.ForEach(child => child.Initialize(this));
    }

    private void SetClosed(bool closed, bool withChildren)
    {
        if (withChildren)
            m_children.ForEach(child => child.SetClosed(closed, true));
        if (IsClosed == closed)
            return;
        IsClosed = closed;
        ShowChange();
    }

    private void ShowChange()
    {
        LookChanged?.Invoke();
        ParentTreeView?.Invalidate();
    }

    private protected void Set<T>(ref T held, T value)
    {
        if (EqualityComparer<T>.Default.Equals(held, value))
            return;
        held = value;
        LookChanged?.Invoke();
    }
}
