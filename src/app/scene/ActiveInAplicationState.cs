using Pelvora.Core;
using Pelvora.Engine;
using Pelvora.Model;

namespace Pelvora.Scene;

/// <summary>Shows what hangs on its object only beside one page of the capture, or from above, and only while there is a neighbour on its side.
/// Children named like the object itself stay as they are.</summary>
public sealed class ActiveInAplicationState : Component
{
    private SceneObject[] m_children = [];

    public AppGlobal.GUIState3D activeState { get; set; } = AppGlobal.GUIState3D.Geo_Base;

    /// <summary>It belongs to the neighbour on the left, not to the one on the right.</summary>
    public bool isLeftBuilding { get; set; }

    private bool IsShown =>
        (AppGlobal.ApplicationState.Instance.GUIState3D == activeState || CameraAnimation.Instance.ActivCamTopDownMode)
        && DataManager.Instance.Current_Haus?.HasNachbar(isLeftBuilding ? EnumClasses.NebengebaeudeTyp.Left : EnumClasses.NebengebaeudeTyp.Right) == true;

    protected override void OnWake() => IsMoving = true;

    protected override void OnStart() =>
        m_children = [.. Object.Children.SelectMany(WithChildren).Where(child => child.Name != Object.Name)];

    protected override void OnFrame(float delta)
    {
        var isShown = IsShown;
        Object.Get<Collider>()?.Enabled = isShown;
        foreach (var child in m_children)
            child.IsActive = isShown;
    }

    private static IEnumerable<SceneObject> WithChildren(SceneObject thing) => [thing, .. thing.Children.SelectMany(WithChildren)];
}
