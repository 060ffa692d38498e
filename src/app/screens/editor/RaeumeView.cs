using Avalonia.Controls;
using Avalonia.Media;
using Avalonia.Threading;
using Pelvora.Editor;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>Lies over the 3D view while that shows the rooms: their names, and the fingers that move them.</summary>
internal sealed class RaeumeView : Panel
{
    private readonly DeferredAction m_frame;

    public RaeumeView()
    {
        // Only when all that lies over the rooms has its place, too.
        m_frame = new DeferredAction(Scene.ResetCam, DispatcherPriority.Render);
        Background = Brushes.Transparent;
        Children.Add(new RaumSchilder(Scene));
        _ = new RaumGestures(this, Scene);
    }

    public RaumScene Scene { get; } = new();

    protected override void OnSizeChanged(SizeChangedEventArgs e)
    {
        base.OnSizeChanged(e);
        Scene.ViewWidth = e.NewSize.Width;
        Scene.Camera.ScreenSize = new((float)e.NewSize.Width, (float)e.NewSize.Height);
        if (e.PreviousSize == default)
            Scene.ResetCam();
        if (e.PreviousSize == default || e.NewSize.Width > e.NewSize.Height != e.PreviousSize.Width > e.PreviousSize.Height)
            m_frame.Request();
    }
}
