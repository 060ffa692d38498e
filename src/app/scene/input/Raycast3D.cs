using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Avalonia.Controls;
using Pelvora.Core;
using Pelvora.Engine;
using Pelvora.KVARONativeLib;
using Pelvora.Ui;

namespace Pelvora.Scene;

/// <summary>
/// What a ray meets in the 3D scene. It meets nothing while picking is locked, or while the pointer lies over a control
/// and a control is in use.
/// </summary>
public static class Raycast3D
{
    /// <summary>Objects of this layer are never met.</summary>
    public const int IgnoreRaycastLayer = 2;

    private static readonly int s_everything = Picking.AllLayers & ~Picking.Mask(IgnoreRaycastLayer);

    public static bool Raycast(Ray ray, [NotNullWhen(true)] out Hit? hit) => Cast(ray, isNoGUIclicked(), out hit);

    /// <param name="layer">A mask with a bit for each layer that counts.</param>
    public static bool Raycast(Ray ray, [NotNullWhen(true)] out Hit? hit, float dist, int layer) =>
        Cast(ray, isNoGUIclicked(), out hit, dist, layer);

    public static bool Raycast(Ray ray, [NotNullWhen(true)] out Hit? hit, int pointerId) => Cast(ray, isNoGUIclicked(pointerId), out hit);

    /// <param name="ignoreElem">A control in use does not matter when its name contains this.</param>
    public static bool RaycastWithIgnore(Ray ray, [NotNullWhen(true)] out Hit? hit, int pointerId, string ignoreElem) =>
        Cast(ray, IsFree(pointerId, ignoreElem), out hit);

    public static bool isNoGUIclicked() => IsFree(null, null);

    public static bool isNoGUIclicked(int pointerId) => IsFree(pointerId, null);

    /// <summary>How far the object of that name is when it is seen at a point of the screen, half its height added; else 0.</summary>
    public static float RaycastDistToObject(string name, float x, float y)
    {
        if (Camera.Main is not { } camera || !Raycast(camera.ScreenPointToRay(new Vector2(x, y)), out var hit) || hit.Object.Name != name)
            return 0;
        Logger.Debug("hit");
        return hit.Distance + hit.Object.LocalScale.Y / 2;
    }

    private static bool Cast(
        Ray ray, bool isFree, [NotNullWhen(true)] out Hit? hit, float distance = float.PositiveInfinity, int? layers = null)
    {
        hit = isFree ? Picking.Nearest(World.Main, ray, distance, layers ?? s_everything) : null;
        return hit is not null;
    }

    private static bool IsFree(int? pointerId, string? ignoreElem)
    {
        if (MainManager.Instance.LockRaycast)
            return false;
        if (!SceneInput.IsPointerOverGui)
            return true;
        return TopLayer.Current is not { } layer || TopLevel.GetTopLevel(layer)?.FocusManager?.GetFocusedElement() is not Control inUse
            || inUse is IGuiCanvas or TopLevel || ignoreElem is not null && inUse.Name?.Contains(ignoreElem, StringComparison.Ordinal) == true;
    }
}
