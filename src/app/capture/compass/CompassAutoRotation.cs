using Avalonia.Controls;
using Avalonia.Media;
using Pelvora.Engine;

namespace Pelvora.Capture;

/// <summary>Keeps a control turned with the heading of the 3D view. It costs nothing while the view stands still.</summary>
public sealed class CompassAutoRotation
{
    private readonly RotateTransform m_turn = new();

    public CompassAutoRotation(Control rect)
    {
        rect.RenderTransform = m_turn;
        rect.AttachedToVisualTree += (_, _) =>
        {
            World.Main.Changed += Turn;
            Turn();
        };
        rect.DetachedFromVisualTree += (_, _) => World.Main.Changed -= Turn;
    }

    private void Turn()
    {
        if (Camera.Main?.Object is not { } camera)
            return;
        // What lies further up in the picture, also seen from above. Upwards is +x, to which the overview of a house looks.
        var up = camera.Forward + camera.Up;
        m_turn.Angle = 90 - Math.Atan2(up.X, up.Z) * 180 / Math.PI;
    }
}
