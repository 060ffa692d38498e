using System.Numerics;

namespace Pelvora.Engine;

/// A ball, in metres of the sky's object, that gives way while it stands between the camera and the middle of the scene
/// or around the camera. The renderers of one thing share one.
public sealed record Obstacle(Vector3 Center, float Radius);
