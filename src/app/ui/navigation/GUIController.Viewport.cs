using Pelvora.Engine;

namespace Pelvora.Ui;

public static partial class GUIController
{
    private static readonly ViewPortAnimation s_viewPortAnimation = new();

    /// <summary>Gives the 3D camera another share of the window's width.</summary>
    /// <param name="speed">Share of the way in each fixed step, when animated.</param>
    public static void SetCameraViewport(float width, bool animated, float speed = 1)
    {
        if (animated)
            s_viewPortAnimation.Initialize(width, speed);
        else if (Camera.Main is { } camera)
            camera.Viewport = camera.Viewport with { Width = width };
    }
}
