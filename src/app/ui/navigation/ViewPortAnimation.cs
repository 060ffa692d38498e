using Pelvora.Core;
using Pelvora.Engine;

namespace Pelvora.Ui;

/// <summary>Narrows or widens the part of the window that the 3D camera fills.</summary>
public sealed class ViewPortAnimation
{
    private TaskRun? m_run;

    /// <summary>The main camera unless another is set.</summary>
    public Camera? Camera { get; set; }

    /// <param name="targetWidth">Share of the window, 0 to 1.</param>
    /// <param name="speed">Share of the way in each fixed step.</param>
    public void Initialize(float targetWidth, float speed)
    {
        Camera ??= Camera.Main;
        if (Camera is not { } camera)
            return;
        m_run?.Stop();
        m_run = GlobalMonobehaviour.Instance.Start("changing the camera's viewport", cancel => Run(camera, targetWidth, speed, cancel));
    }

    private static async Task Run(Camera camera, float targetWidth, float speed, CancellationToken cancel)
    {
        var way = SteppedValue.ByShare(camera.Viewport.Width, targetWidth, speed);
        while (way.IsAway(camera.Viewport.Width))
        {
            camera.Viewport = camera.Viewport with { Width = (float)way.Next(camera.Viewport.Width) };
            await FrameClock.Main.NextFixedStep(cancel);
        }

        camera.Viewport = camera.Viewport with { Width = targetWidth };
    }
}
