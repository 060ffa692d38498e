using Avalonia.Controls;

namespace Pelvora.Ui;

/// <summary>A list of rows that hold further rows.</summary>
public sealed class TreeView : UserControl
{
    private readonly TreeViewRoot m_root;

    public TreeView()
    {
        m_root = new TreeViewRoot(this);
        Content = m_root.RowObject;
        m_root.OnOpenedClosed += _ => OnTreeViewHeightChanged?.Invoke();
    }

    /// <summary>Rows were opened or closed.</summary>
    public event Action? OnTreeViewHeightChanged;

    /// <summary>How far each level is set in.</summary>
    public double OffsetPerLevel { get; set; } = 30;

    /// <summary>The rows of the top level.</summary>
    public IReadOnlyList<TreeViewChild> Children => m_root.Children;

    public void AddChild(TreeViewChild? row) => m_root.AddChild(row);

    public void OpenAll()
    {
        foreach (var row in Children)
            row.Open(true);
        OnTreeViewHeightChanged?.Invoke();
    }

    public void CloseAll()
    {
        foreach (var row in Children)
            row.Close(true);
        OnTreeViewHeightChanged?.Invoke();
    }

    public void Clear() => m_root.DeleteChildren();
}
