using System.Numerics;

namespace Pelvora.Engine;

/// What a camera sees at one moment, so that a picture can be drawn from a place where no camera stands.
internal readonly record struct Shot(Matrix4x4 WorldToClip, Vector3 Eye, int CullingMask);
