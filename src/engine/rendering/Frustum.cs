using System.Numerics;

namespace Pelvora.Engine;

/// The part of the space that a camera sees, or that lies behind an area of its picture.
internal readonly struct Frustum
{
    private readonly Vector4 m_left, m_right, m_low, m_high, m_near;

    public Frustum(Matrix4x4 camera) : this(camera, -Vector2.One, Vector2.One)
    {
    }

    /// <param name="min">Corner of the area, where the whole picture goes from −1 to 1.</param>
    public Frustum(Matrix4x4 camera, Vector2 min, Vector2 max)
    {
        var columns = Matrix4x4.Transpose(camera);
        var (x, y, z, w) = (columns.X, columns.Y, columns.Z, columns.W);
        (m_left, m_right) = (x - w * min.X, w * max.X - x);
        (m_low, m_high) = (y - w * min.Y, w * max.Y - y);
        m_near = z + w;
    }

    /// Certain when it says no: a box beside a corner may count as seen.
    public bool MaySee(Bounds box)
    {
        var (center, half) = (box.Center, box.Extents);
        return Reaches(m_left) && Reaches(m_right) && Reaches(m_low) && Reaches(m_high) && Reaches(m_near);

        bool Reaches(Vector4 plane) =>
            Vector3.Dot(plane.AsVector3(), center) + plane.W + Vector3.Dot(Vector3.Abs(plane.AsVector3()), half) >= 0;
    }
}
