/*
 * Shows the toolbox screen beside the panels RaumtypSettings and RaumSettings, all at the same
 * width. The toolbox is a view controller and needs a container with navigation around it, while
 * the other two are placed in the row directly.
 */
using Avalonia.Controls;
using Avalonia.Layout;
using Pelvora.Screens;
using Pelvora.Ui;

namespace Pelvora.Bench.Gallery;

/// <summary>Panels for a choice of room types and elements that no screen opens.</summary>
internal sealed class ToolboxPage : IGalleryPage
{
    private const double PanelWidth = 320;

    public string Title => "Toolbox";

    public Control Create()
    {
        var container = new ContainerController { Width = PanelWidth };
        container.Initialize();
        var toolbox = new ToolboxViewController();
        // The toolbox gets the container's navigation controller before it is pushed onto it.
        toolbox.Initialize(container.NavigationController);
        container.NavigationController.Push(toolbox, NavigationController.NavAnimation.None);
        return new StackPanel
        {
            Orientation = Orientation.Horizontal,
            Spacing = 24,
            Children = { container, new RaumtypSettings { Margin = new(12), Width = PanelWidth }, new RaumSettings { Margin = new(12), Width = PanelWidth } },
        };
    }
}
