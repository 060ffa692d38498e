using Avalonia.Controls;
using Pelvora.Editor;
using Pelvora.Model;
using Pelvora.Screens;

namespace Pelvora.Bench.Gallery;

/// <summary>The drawn house as a tree, with the page of what is chosen in it, and as a table.</summary>
internal sealed class TreePage : IGalleryPage
{
    private const double TreeWidth = 320;

    public string Title => "Tree";

    public Control Create()
    {
        RoomManager.Instance.Show(SampleRooms.Open(GalleryCommand.DataFolder));
        var tree = new RoomListViewController(RoomManager.Instance.Haus!);
        var table = new RoomGridViewController(RoomManager.Instance.Haus!, tree);
        var pages = new DataPages();
        var isTable = false;
        tree.OnCloseClicked += Turn;
        table.OnCloseClicked += Turn;
        tree.Chosen += Choose;
        RoomManager.Instance.Selected += Choose;
        tree.View.Width = TreeWidth;
        DockPanel.SetDock(tree.View, Dock.Left);
        table.View.IsVisible = false;
        return new DockPanel { Children = { tree.View, pages, new Panel { Children = { new GrundrissView(), table.View } } } };

        void Choose(Record? record)
        {
            tree.Select(record);
            pages.Open(isTable ? null : record);
        }

        // The cross of the tree opens the table, that of the table closes it.
        void Turn()
        {
            isTable = !isTable;
            pages.IsVisible = false;
            table.View.IsVisible = table.IsOpen = isTable;
            tree.ShowCloseSymbol(!isTable);
        }
    }
}
