/*
 * Moves a point towards a target, either by a share of the way, by a fixed distance or by damped
 * steps. The damped overloads settle smoothing time, speed limit and step time, then share
 * SmoothDampStep. The caller keeps the velocity between steps and passes the same variable back by
 * reference.
 */
using Pelvora.Engine;

namespace Pelvora.GeometryKernel;

// Points on the way from one place to another.
public partial struct Vector3d
{
    /// <summary>
    /// Keeps the division in SmoothDampStep away from zero.
    /// </summary>
    private const decimal ShortestSmoothTime = 0.0001m;

    private static decimal LastFrame => (decimal)FrameClock.Main.FrameDuration;

    public static Vector3d Lerp(Vector3d a, Vector3d b, decimal t) => LerpUnclamped(a, b, Mathd.Clamp01(t));

    /// <summary>
    /// A t outside 0 to 1 goes beyond the ends: 1.5 lands half the way past b.
    /// </summary>
    public static Vector3d LerpUnclamped(Vector3d a, Vector3d b, decimal t) => a + (b - a) * t;

    public static Vector3d MoveTowards(Vector3d current, Vector3d target, decimal maxDistanceDelta)
    {
        var way = target - current;
        var distance = way.magnitude;
        // The test for 0 matters when maxDistanceDelta is negative, as the first test then fails
        // and the division would throw.
        return distance <= maxDistanceDelta || distance == 0 ? target : current + way / distance * maxDistanceDelta;
    }

    /// <summary>One step of a critically damped approach that never overshoots.</summary>
    public static Vector3d SmoothDamp(
        Vector3d current, Vector3d target, ref Vector3d currentVelocity, decimal smoothTime, decimal maxSpeed, decimal deltaTime)
    {
        // Raised before the clamp below, because the longest permitted gap is maxSpeed times this
        // time.
        smoothTime = Mathd.Max(ShortestSmoothTime, smoothTime);
        return SmoothDampStep(
            current, target, ClampMagnitude(current - target, maxSpeed * smoothTime), ref currentVelocity, smoothTime, deltaTime);
    }

    /// <summary>As above, for the time of the last frame.</summary>
    public static Vector3d SmoothDamp(
        Vector3d current, Vector3d target, ref Vector3d currentVelocity, decimal smoothTime, decimal maxSpeed) =>
        SmoothDamp(current, target, ref currentVelocity, smoothTime, maxSpeed, LastFrame);

    /// <summary>As above, at any speed.</summary>
    public static Vector3d SmoothDamp(Vector3d current, Vector3d target, ref Vector3d currentVelocity, decimal smoothTime) =>
        SmoothDampStep(
            current, target, current - target, ref currentVelocity, Mathd.Max(ShortestSmoothTime, smoothTime), LastFrame);

    /// <summary>
    /// The change is the gap from target to current, perhaps shortened. The step therefore heads
    /// for current - change, which is nearer than the target when the speed limit applies.
    /// </summary>
    private static Vector3d SmoothDampStep(
        Vector3d current, Vector3d target, Vector3d change, ref Vector3d currentVelocity, decimal smoothTime, decimal deltaTime)
    {
        var omega = 2m / smoothTime;
        var x = omega * deltaTime;
        // Close to e^-x for the small steps of a frame.
        var exp = 1m / (1.0m + x + 0.479999989271164m * x * x + 0.234999999403954m * x * x * x);

        // Must be computed from the old velocity, before the next line overwrites it.
        var temp = (currentVelocity + omega * change) * deltaTime;
        currentVelocity = (currentVelocity - omega * temp) * exp;
        var output = current - change + (change + temp) * exp;
        // The product turns positive once the output has passed the target. From 0 to 10 along x,
        // an output of 9 gives -10 and is kept, while 11 gives 10 and snaps to the target.
        if (Dot(target - current, output - target) <= 0)
            return output;

        // Without this the next step would start with the speed that carried the point past.
        currentVelocity = zero;
        return target;
    }
}
