namespace Pelvora.Ui;

/// <summary>The invisible row that holds those of the top level.</summary>
public sealed class TreeViewRoot : TreeViewChild
{
    internal TreeViewRoot(TreeView tree) => (Name, ParentTreeView) = ("Root", tree);
}
