using Avalonia;
using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.VisualTree;

namespace Pelvora.Ui;

public static class Helper
{
    /// <summary>Whether a control lies at that point of the window, and not only the 3D view.</summary>
    public static bool PointOverGui(Point position) =>
        TopLayer.Current is { } layer && TopLevel.GetTopLevel(layer) is { } window
        && window.InputHitTest(position) is Visual hit && hit.FindAncestorOfType<DpCanvasScaler>() is not null;
}
