using Pelvora.Engine;

namespace Pelvora.GeometryKernel;

/// <summary>Cuts b out of a as soon as its object starts, and takes b out of the scene.</summary>
public sealed class BoolOp : Component
{
    public SceneObject? a { get; set; }

    public SceneObject? b { get; set; }

    protected override void OnStart()
    {
        new BooleanOps { gameObjectA = a, gameObjectB = b }.Carve();
        b?.Destroy();
    }
}
