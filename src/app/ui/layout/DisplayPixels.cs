using Avalonia;
using Avalonia.Controls;
using Avalonia.VisualTree;

namespace Pelvora.Ui;

internal static class DisplayPixels
{
    /// <summary>From a control to the pixels of the display, which the display's scaling and the user's display size make larger or smaller.</summary>
    public static Matrix ToPixels(this Visual control) => TopLevel.GetTopLevel(control) is { } window && control.TransformToVisual(window) is { } place
        ? place * Matrix.CreateScale(window.RenderScaling, window.RenderScaling)
        : Matrix.Identity;
}
