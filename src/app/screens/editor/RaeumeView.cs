using Avalonia.Controls;
using Avalonia.Media;
using Pelvora.Editor;

namespace Pelvora.Screens;

/// <summary>Lies over the 3D view while that shows the rooms: their names, and the fingers that move them.</summary>
internal sealed class RaeumeView : Panel
{
    private bool m_hasPose;

    public RaeumeView()
    {
        Background = Brushes.Transparent;
        Children.Add(new RaumSchilder(Scene));
        _ = new RaumGesten(this, Scene);
    }

    public RaumScene Scene { get; } = new();

    protected override void OnSizeChanged(SizeChangedEventArgs e)
    {
        base.OnSizeChanged(e);
        Scene.Camera.ScreenSize = new((float)e.NewSize.Width, (float)e.NewSize.Height);
        if (!m_hasPose)
            Scene.ResetCam();
        m_hasPose = true;
    }
}
