using System.Numerics;
using Avalonia;
using Pelvora.Engine;

namespace Pelvora.Editor;

/// <summary>Fingers and mouse on the rooms in 3D: a drag moves the view, a tap chooses.</summary>
public sealed class RaumGesten(SceneView view, RaumScene scene) : Gesten(view)
{
    protected override Camera Camera => scene.Camera;

    protected override Vector2 ToScreen(Point point) => view.ToScreen(point);

    protected override void Tap(Point point) => RoomManager.Instance.CheckObjectClicked(scene.Find(ToScreen(point)));
}
