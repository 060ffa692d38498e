using Avalonia.Controls;
using Pelvora.Editor;
using Pelvora.Model;
using Pelvora.Screens;

namespace Pelvora.Bench.Gallery;

/// <summary>The drawn house as a tree, with the page of what is chosen in it.</summary>
internal sealed class TreePage : IGalleryPage
{
    private const double TreeWidth = 320;

    public string Title => "Tree";

    public Control Create()
    {
        RoomManager.Instance.Show(SampleRooms.Open(GalleryCommand.DataFolder));
        var tree = new RoomListViewController(RoomManager.Instance.Haus!);
        var pages = new DataPages();
        tree.Chosen += Choose;
        RoomManager.Instance.Selected += Choose;
        tree.View.Width = TreeWidth;
        DockPanel.SetDock(tree.View, Dock.Left);
        return new DockPanel { Children = { tree.View, pages, new GrundrissView() } };

        void Choose(Record? record)
        {
            tree.Select(record);
            pages.Open(record);
        }
    }
}
