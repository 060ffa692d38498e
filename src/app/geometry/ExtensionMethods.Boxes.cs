using System.Numerics;
using Pelvora.Engine;

namespace Pelvora.Core;

// The corners of boxes: left is the smaller x, front the smaller z.
public static partial class ExtensionMethods
{
    public static Vector3 TopLeftFront(this Bounds box) => new(box.Min.X, box.Max.Y, box.Min.Z);

    public static Vector3 TopRightFront(this Bounds box) => new(box.Max.X, box.Max.Y, box.Min.Z);

    public static Vector3 BottomRightFront(this Bounds box) => new(box.Max.X, box.Min.Y, box.Min.Z);

    public static Vector3 BottomLeftFront(this Bounds box) => box.Min;

    public static Vector3 BottomLeftBack(this Bounds box) => new(box.Min.X, box.Min.Y, box.Max.Z);

    public static Vector3 BottomRightBack(this Bounds box) => new(box.Max.X, box.Min.Y, box.Max.Z);

    public static Vector3 TopLeftBack(this Bounds box) => new(box.Min.X, box.Max.Y, box.Max.Z);

    public static Vector3 TopRightBack(this Bounds box) => box.Max;

    /// <summary>Whether two boxes overlap or touch, the second one grown by the offset on every side.</summary>
    public static bool Intersects(this Bounds b1, Bounds b2, float offset = 0f)
    {
        var grown = new Bounds(b2.Min - new Vector3(offset), b2.Max + new Vector3(offset));
        return Vector3.Min(b1.Min, grown.Max) == b1.Min && Vector3.Max(b1.Max, grown.Min) == b1.Max;
    }

    /// <summary>Whether the camera sees any part of the box round the drawn object, hidden behind others or not.</summary>
    public static bool IsVisibleFrom(this MeshRenderer renderer, Camera camera)
    {
        var box = renderer.Bounds;
        if (box.IsEmpty)
            return false;

        var toClip = camera.WorldToView * camera.Lens(camera.Aspect);
        Vector3[] corners =
        [
            box.TopLeftFront(), box.TopRightFront(), box.BottomRightFront(), box.BottomLeftFront(),
            box.TopLeftBack(), box.TopRightBack(), box.BottomRightBack(), box.BottomLeftBack(),
        ];
        var seen = Array.ConvertAll(corners, corner => Vector4.Transform(corner, toClip));
        return !Array.TrueForAll(seen, c => c.X < -c.W)
            && !Array.TrueForAll(seen, c => c.X > c.W)
            && !Array.TrueForAll(seen, c => c.Y < -c.W)
            && !Array.TrueForAll(seen, c => c.Y > c.W)
            && !Array.TrueForAll(seen, c => c.Z < -c.W)
            && !Array.TrueForAll(seen, c => c.Z > c.W);
    }
}
