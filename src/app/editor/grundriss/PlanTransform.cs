using System.Numerics;
using Avalonia;
using Pelvora.Engine;
using Pelvora.GeometryKernel;
using Pelvora.Plan;

namespace Pelvora.Editor;

/// <summary>Where the plan lies on its view. There y grows downwards, in the house z grows upwards.</summary>
/// <param name="Ursprung">Of the plan, on the view.</param>
/// <param name="Scale">Units of the view for a metre.</param>
internal readonly record struct PlanTransform(Point Ursprung, double Scale)
{
    /// <summary>As the camera sees it on a view of this size.</summary>
    public static PlanTransform Of(Camera camera, Size view)
    {
        var scale = view.Height / (2 * camera.OrthographicSize);
        var middle = camera.Object.Position;
        return new PlanTransform(new Point(view.Width / 2 - middle.X * scale, view.Height / 2 + middle.Z * scale), scale);
    }

    /// <summary>On a whole unit, so that walls have sharp edges.</summary>
    public Point ToView(double x, double z) => new(Math.Round(Ursprung.X + x * Scale), Math.Round(Ursprung.Y - z * Scale));

    /// <summary>For what is drawn with thin curves.</summary>
    public Point ToViewExact(Vector2 place) => new(Ursprung.X + place.X * Scale, Ursprung.Y - place.Y * Scale);

    public Point ToView(Vector3d place) => ToView((double)place.x, (double)place.z);

    /// <summary>The place of a tile between the centre lines of its walls. Its y is the upper edge.</summary>
    public Rect ToView(CustomRect.CRect kachel)
    {
        const decimal HalfWall = PlanWand.Dicke / 2;
        return new Rect(
            ToView((double)(kachel.x + HalfWall), (double)(kachel.y - HalfWall)),
            ToView((double)(kachel.x + kachel.width - HalfWall), (double)(kachel.y - kachel.height + HalfWall)));
    }

    public (double X, double Z) ToPlan(Point point) => ((point.X - Ursprung.X) / Scale, (Ursprung.Y - point.Y) / Scale);
}
