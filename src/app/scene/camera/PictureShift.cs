using System.Numerics;
using Pelvora.Core;
using Pelvora.Engine;
using Pelvora.Ui;

namespace Pelvora.Scene;

/// <summary>Slides the picture of the main camera, so that the house stands in the middle of what no page covers.</summary>
public sealed class PictureShift
{
    // As fast as the pages slide.
    private const double Speed = 0.06;

    private TaskRun? m_run;

    /// <param name="shift">See <see cref="Camera.Shift"/>.</param>
    public void MoveTo(Vector2 shift, bool animated)
    {
        m_run?.Stop();
        if (Camera.Main is not { } camera || camera.Shift == shift)
            return;
        if (animated)
            m_run = GlobalMonobehaviour.Instance.Start("shifting the picture", cancel => Run(camera, shift, cancel));
        else
            camera.Shift = shift;
    }

    private static async Task Run(Camera camera, Vector2 target, CancellationToken cancel)
    {
        var start = camera.Shift;
        var way = SteppedValue.ByShare(0, 1, Speed);
        for (var share = 0.0; way.IsAway(share);)
        {
            share = way.Next(share);
            camera.Shift = Vector2.Lerp(start, target, (float)share);
            await FrameClock.Main.NextFixedStep(cancel);
        }

        camera.Shift = target;
    }
}
