/*
 * Lays the camera view into a panel that is the whole content of the page, so that an overlay
 * controller can use that same panel for its bar.
 */
using Avalonia.Controls;
using Avalonia.Controls.Primitives;
using Pelvora.Ui;

namespace Pelvora.Photos;

/// <summary>The camera over a capture page, with room for a bar.</summary>
public sealed class FotoCaptureSceneView : ContentView
{
    public FotoCaptureSceneView(FotoCaptureView foto)
    {
        Foto = foto;
        (Focusable, FocusAdorner) = (true, null);
        ScrollViewer.SetVerticalScrollBarVisibility(this, ScrollBarVisibility.Disabled);
        BarPlace.Children.Add(foto);
        Content = BarPlace;
    }

    public FotoCaptureView Foto { get; }

    public Panel BarPlace { get; } = new();
}
