using System.Numerics;

namespace Pelvora.Engine;

/// Where a camera stands and how it looks, without there being one.
public readonly record struct CameraPose(Vector3 Position, Quaternion Rotation)
{
    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);

    public Matrix4x4 WorldToView => Matrix4x4.CreateLookToLeftHanded(Position, Forward, Vector3.Transform(Vector3.UnitY, Rotation));

    public static CameraPose FromEuler(Vector3 position, Vector3 degrees) => new(position, Turns.FromEuler(degrees));

    public static CameraPose Towards(Vector3 position, Vector3 target) => new(position, Turns.Towards(target - position));
}
