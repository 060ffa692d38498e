using System.Numerics;
using Avalonia;
using Avalonia.Controls;
using Pelvora.Engine;

namespace Pelvora.Editor;

/// <summary>Fingers and mouse on the rooms in 3D: a drag moves the view, a tap chooses.</summary>
/// <param name="view">Shows the scene, or lies over what shows it.</param>
public sealed class RaumGestures(Control view, RaumScene scene) : Gestures(view)
{
    protected override Camera Camera => scene.Camera;

    // Also while the current storey is empty.
    protected override bool CanMove => scene.Geschosse.Count > 0;

    protected override Vector2 ToScreen(Point point) =>
        new Vector2((float)(point.X / View.Bounds.Width), (float)(1 - point.Y / View.Bounds.Height)) * Camera.ScreenSize;

    protected override void Tap(Point point) => RoomManager.Instance.CheckObjectClicked(scene.Find(ToScreen(point)));
}
