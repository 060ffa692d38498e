using System.Diagnostics;
using System.Numerics;
using Pelvora.Engine;

namespace Pelvora.Core;

// Places are those of the world, whatever the object hangs under.
public static partial class ExtensionMethods
{
    public static void SetPositionX(this SceneObject target, float x) => target.Position = target.Position.newXVec(x);

    public static void SetPositionY(this SceneObject target, float y) => target.Position = target.Position.newYVec(y);

    public static void SetPositionZ(this SceneObject target, float z) => target.Position = target.Position.newZVec(z);

    public static void SetPositionX(this SceneObject target, decimal x) => target.SetPositionX((float)x);

    public static void SetPositionY(this SceneObject target, decimal y) => target.SetPositionY((float)y);

    public static void SetPositionZ(this SceneObject target, decimal z) => target.SetPositionZ((float)z);

    public static void AddToPositionX(this SceneObject target, float d) => target.Position = target.Position.addToXAxis(d);

    public static void AddToPositionY(this SceneObject target, float d) => target.Position = target.Position.addToYAxis(d);

    public static void AddToPositionZ(this SceneObject target, float d) => target.Position = target.Position.addToZAxis(d);

    public static float GetPositionX(this SceneObject target) => target.Position.X;

    public static float GetPositionY(this SceneObject target) => target.Position.Y;

    public static float GetPositionZ(this SceneObject target) => target.Position.Z;

    public static void ResetTransformation(this SceneObject target)
    {
        target.Position = Vector3.Zero;
        target.LocalRotation = Quaternion.Identity;
        target.LocalScale = Vector3.One;
    }

    /// <summary>Turns the object upright towards the point.</summary>
    public static void Ausrichten(this SceneObject target, Vector3 point) => target.LookAt(point);

    /// <summary>Sets the layer of the object and all below it, but for direct children with one of the names.</summary>
    public static void SetLayerRecursively(this SceneObject target, int layer, params IReadOnlyCollection<string> namesToIgnore)
    {
        target.Layer = layer;
        foreach (var child in target.Children)
        {
            if (!namesToIgnore.Contains(child.Name))
                child.SetLayerRecursively(layer);
        }
    }

    /// <summary>Shows or hides the direct children, but for those that are named like the object itself.</summary>
    public static void setChildrenActive(this SceneObject target, bool active)
    {
        foreach (var child in target.Children.Where(child => child.Name != target.Name))
            child.IsActive = active;
    }

    /// <summary>Whether the object is drawn and can be hit; everything else about it goes on.</summary>
    public static void setActiveRendererNCollider(this SceneObject? target, bool active)
    {
        if (target is null or { IsDestroyed: true })
        {
            Debug.WriteLine("setActiveRendererNCollider: the object is gone");
            return;
        }

        if (target.Get<MeshRenderer>() is { } renderer)
            renderer.Enabled = active;
        if (target.Get<Collider>() is { } collider)
            collider.Enabled = active;
    }

    /// <summary>Gives the object a plain material of its own.</summary>
    public static Material addNewMaterial(this SceneObject target)
    {
        var material = new Material { Name = target.Name + "mat" };
        if (target.Get<MeshRenderer>() is { } renderer)
            renderer.Material = material;
        return material;
    }

    public static bool hasScript(this SceneObject target, string typeName) =>
        target.Components.Any(component => component.GetType().Name == typeName);
}
