using System.Numerics;

namespace Pelvora.Engine;

// Where the object stands: kept relative to its parent; what it means in the world is worked out when asked for.
public sealed partial class SceneObject
{
    private Vector3 m_localPosition;
    private Quaternion m_localRotation = Quaternion.Identity;
    private Vector3 m_localScale = Vector3.One;
    private Matrix4x4 m_localToWorld;
    private Matrix4x4 m_worldToLocal;
    private bool m_isPlaced;
    private bool m_isInverted;

    public Vector3 LocalPosition
    {
        get => m_localPosition;
        set
        {
            if (m_localPosition == value)
                return;
            m_localPosition = value;
            NotePlaceChange();
        }
    }

    public Quaternion LocalRotation
    {
        get => m_localRotation;
        set
        {
            if (m_localRotation == value)
                return;
            m_localRotation = Quaternion.Normalize(value);
            NotePlaceChange();
        }
    }

    /// Degrees, turned about z, then x, then y. Read back they lie between 0 and 360.
    public Vector3 LocalEulerAngles
    {
        get => Turns.ToEuler(m_localRotation);
        set => LocalRotation = Turns.FromEuler(value);
    }

    public Vector3 LocalScale
    {
        get => m_localScale;
        set
        {
            if (m_localScale == value)
                return;
            m_localScale = value;
            NotePlaceChange();
        }
    }

    public Vector3 Position
    {
        get => LocalToWorld.Translation;
        set => LocalPosition = Parent == null ? value : Vector3.Transform(value, Parent.WorldToLocal);
    }

    public Quaternion Rotation
    {
        get => Parent == null ? m_localRotation : Quaternion.Normalize(Parent.Rotation * m_localRotation);
        set => LocalRotation = Parent == null ? value : Quaternion.Inverse(Parent.Rotation) * value;
    }

    public Vector3 EulerAngles
    {
        get => Turns.ToEuler(Rotation);
        set => Rotation = Turns.FromEuler(value);
    }

    /// The scale as seen from the world. Only near the truth where a turned child hangs under an uneven scale.
    public Vector3 LossyScale => ScaleOf(LocalToWorld, Rotation);

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);
    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);

    /// Vectors are rows: Vector3.Transform(local, LocalToWorld).
    public Matrix4x4 LocalToWorld
    {
        get
        {
            if (!m_isPlaced)
            {
                m_localToWorld = Matrix4x4.CreateScale(m_localScale) * Matrix4x4.CreateFromQuaternion(m_localRotation)
                    * Matrix4x4.CreateTranslation(m_localPosition);
                if (Parent != null)
                    m_localToWorld *= Parent.LocalToWorld;
                m_isPlaced = true;
            }
            return m_localToWorld;
        }
    }

    /// All zero while the object is scaled to nothing.
    public Matrix4x4 WorldToLocal
    {
        get
        {
            if (!m_isInverted || !m_isPlaced)
            {
                if (!Matrix4x4.Invert(LocalToWorld, out m_worldToLocal))
                    m_worldToLocal = default;
                m_isInverted = true;
            }
            return m_worldToLocal;
        }
    }

    /// Turns the object so that it looks at a point of the world.
    public void LookAt(Vector3 target)
    {
        var way = target - Position;
        if (way.LengthSquared() > 1e-12f)
            Rotation = Turns.Towards(way);
    }

    /// Carries the object round an axis through a point of the world, and turns it with the way. Degrees.
    public void TurnAround(Vector3 point, Vector3 axis, float degrees)
    {
        var turn = Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), degrees * MathF.PI / 180);
        var rotation = turn * Rotation;
        Position = point + Vector3.Transform(Position - point, turn);
        Rotation = rotation;
    }

    private void PlaceInWorld(Matrix4x4 place, Quaternion rotation)
    {
        var local = Parent == null ? place : place * Parent.WorldToLocal;
        m_localPosition = local.Translation;
        m_localRotation = Parent == null ? rotation : Quaternion.Normalize(Quaternion.Inverse(Parent.Rotation) * rotation);
        m_localScale = ScaleOf(local, m_localRotation);
        NotePlaceChange();
    }

    private static Vector3 ScaleOf(Matrix4x4 matrix, Quaternion rotation)
    {
        var straight = matrix * Matrix4x4.CreateFromQuaternion(Quaternion.Inverse(rotation));
        return new Vector3(straight.M11, straight.M22, straight.M33);
    }

    private void NotePlaceChange()
    {
        // Whoever hears of the change asks for the new place.
        ForgetPlace();
        // A camera that rides changes the picture, but no shadow.
        if (CastsLight)
            World.NoteShapeChange();
        else
            World.NoteChange();
    }

    private bool CastsLight => Get<MeshRenderer>() != null || Get<Light>() != null || m_children.Exists(child => child.CastsLight);

    // A child that has not been asked since the last change has no placed children either.
    private void ForgetPlace()
    {
        if (!m_isPlaced)
            return;
        m_isPlaced = false;
        m_isInverted = false;
        foreach (var child in m_children)
            child.ForgetPlace();
    }
}
