using System.Numerics;

namespace Pelvora.Engine;

/// A place with three directions, to build along: right along a wall, up, and out of it.
public readonly record struct Frame(Vector3 Origin, Vector3 Right, Vector3 Up, Vector3 Out)
{
    public static readonly Frame World = new(Vector3.Zero, Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ);

    public Vector3 At(float right, float up, float @out = 0) => Origin + Right * right + Up * up + Out * @out;
}
