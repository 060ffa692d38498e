using System.Numerics;
using Pelvora.Engine;
using Pelvora.GeometryKernel;
using Pelvora.Model;

namespace Pelvora.Editor;

// The camera above the plan.
public sealed partial class RoomManager
{
    private const float Hoehe = 30;

    // In tiles from the middle to the upper edge.
    private const float Kacheln = 5;

    // Room round a storey for its dimension lines.
    private const float Rand = 2.1f;

    /// <summary>Looks straight down on the plan, without perspective. Its screen is the plan's view, in its own units.</summary>
    public Camera Cam2D { get; } = new SceneObject("Cam1", new World()).Add<Camera>();

    /// <summary>The edge of a tile in metres.</summary>
    public int Kachel => Haus is not null && DataManager.Instance.Current_Projekt?.BauflaechenGroesse == 1 ? 1 : 2;

    /// <summary>The first tile in the middle; a storey that this would cut off is shown whole, and so is the one that shines through an empty one.</summary>
    public void Reset2DCam()
    {
        var (middle, size) = (Vector2.Zero, Kacheln * Kachel);
        var corners = (Geschoss is { Raeume.Count: 0 } ? Nachbargeschoss : Geschoss)?.Grundriss.Umriss.SelectMany(Rings.Of).ToList();
        if (corners is { Count: > 0 })
        {
            var (min, max) = (corners.Aggregate(Vector2.Min) - new Vector2(Rand), corners.Aggregate(Vector2.Max) + new Vector2(Rand));
            var seen = new Vector2(size * Cam2D.Aspect, size);
            if (Vector2.Max(Vector2.Abs(min), Vector2.Abs(max)) is var reach && (reach.X > seen.X || reach.Y > seen.Y))
                (middle, size) = ((min + max) / 2, MathF.Max((max.Y - min.Y) / 2, (max.X - min.X) / 2 / Cam2D.Aspect));
        }

        Cam2D.IsOrthographic = true;
        Cam2D.OrthographicSize = size;
        (Cam2D.Object.Position, Cam2D.Object.Rotation) = (new Vector3(middle.X, Hoehe, middle.Y), Turns.FromEuler(90, 0, 0));
    }

    /// <summary>Whether no part of a tile lies beyond the edges of the view.</summary>
    private bool IsSeen(CustomRect.CRect kachel)
    {
        var (middle, half) = (Cam2D.Object.Position, Cam2D.OrthographicSize);
        return MathF.Abs((float)(kachel.x + kachel.width / 2) - middle.X) + (float)kachel.width / 2 <= half * Cam2D.Aspect
            && MathF.Abs((float)(kachel.y - kachel.height / 2) - middle.Z) + (float)kachel.height / 2 <= half;
    }
}
