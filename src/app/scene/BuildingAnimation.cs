using System.Numerics;
using Pelvora.Engine;

namespace Pelvora.Scene;

/// <summary>Pulls the parts of a thing apart, each away from the middle of what it belongs to, and puts them back exactly.</summary>
public sealed class BuildingAnimation
{
    private const int UsualFactor = 5;
    private const float Middle = 1;

    private readonly Dictionary<SceneObject, Vector3> m_places = [];

    public static BuildingAnimation Instance { get; } = new();

    /// <summary>How far a part moves, in units of the scene; 0 stands for the usual way.</summary>
    public int ExplosionFactor
    {
        get => field == 0 ? UsualFactor : field;
        set;
    }

    /// <summary>True when the thing is whole again.</summary>
    public bool ExplosionDrawing(SceneObject root, bool explode) => WalkThroughAndMoveIt(root, explode ? 1 : -1);

    /// <param name="sign">1 pulls apart, -1 puts back.</param>
    public bool WalkThroughAndMoveIt(SceneObject root, int sign)
    {
        if (sign < 0)
        {
            foreach (var (part, place) in m_places)
                part.LocalPosition = place;
            m_places.Clear();
            return true;
        }

        if (m_places.Count == 0)
            PullApart(root);
        return false;
    }

    private void PullApart(SceneObject parent)
    {
        var middle = BoundsOf(parent).Center;
        // All places are taken before anything moves.
        var ways = parent.Children.Where(part => part.IsActive).Select(part => (Part: part, Way: BoundsOf(part).Center - middle)).ToList();
        foreach (var child in parent.Children)
            PullApart(child);
        foreach (var (part, way) in ways)
        {
            m_places.Add(part, part.LocalPosition);
            // What lies in the middle, as windows in their wall, stays there.
            if (way.Length() > Middle)
                part.Position += Vector3.Normalize(way) * ExplosionFactor;
        }
    }

    private static Bounds BoundsOf(SceneObject thing) =>
        thing.GetAllInChildren<MeshRenderer>().Aggregate(Bounds.Empty, (all, part) => all.With(part.Bounds));
}
