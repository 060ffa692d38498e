using System.Numerics;
using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;
using Avalonia.Media.Immutable;

namespace Pelvora.Editor;

/// <summary>The names of the rooms, laid over the view that shows a <see cref="RaumScene"/>. They follow its camera.</summary>
public sealed class RaumSchilder : Control
{
    private const double Innenrand = 11;
    private const double Hoehe = 31;
    private const double Luft = 3;

    private static readonly IBrush s_tafel = new ImmutableSolidColorBrush(Colors.White, 0.9);
    private static readonly BoxShadows s_schatten = BoxShadows.Parse("0 1 3 0 #331E241A");

    private readonly RaumScene m_scene;

    public RaumSchilder(RaumScene scene)
    {
        m_scene = scene;
        (IsHitTestVisible, ClipToBounds) = (false, true);
    }

    public override void Render(DrawingContext context)
    {
        if (!RoomManager.Instance.BeschriftungActive || m_scene.Geschosse.LastOrDefault() is not { } oberstes)
            return;

        var placed = new List<Rect>();
        foreach (var raum in oberstes.Raeume.Values)
        {
            if (Stempelplatz.Find(raum.Grundriss) is not { } platz)
                continue;
            var place = m_scene.Camera.WorldToScreen(new Vector3(platz.Mitte.X, RaumModell.FussbodenVon(oberstes), platz.Mitte.Y));
            if (place.Z <= 0)
                continue;

            var screen = m_scene.Camera.ScreenSize;
            var middle = new Point(place.X / screen.X * Bounds.Width, (1 - place.Y / screen.Y) * Bounds.Height);
            var name = PlanText.Of(raum.Name, 18, PlanFarben.Ink);
            var plate = MoveApart(new Rect(middle.X - name.Width / 2 - Innenrand, middle.Y - Hoehe / 2, name.Width + 2 * Innenrand, Hoehe), placed);
            placed.Add(plate);
            context.DrawRectangle(s_tafel, null, new RoundedRect(plate, 8), s_schatten);
            context.DrawCentred(name, plate.Center);
        }
    }

    protected override void OnAttachedToVisualTree(VisualTreeAttachmentEventArgs e)
    {
        base.OnAttachedToVisualTree(e);
        m_scene.World.Changed += InvalidateVisual;
        RoomManager.Instance.Changed += InvalidateVisual;
    }

    protected override void OnDetachedFromVisualTree(VisualTreeAttachmentEventArgs e)
    {
        m_scene.World.Changed -= InvalidateVisual;
        RoomManager.Instance.Changed -= InvalidateVisual;
        base.OnDetachedFromVisualTree(e);
    }

    /// <summary>A little lower than those that it would cover.</summary>
    private static Rect MoveApart(Rect plate, List<Rect> placed)
    {
        while (placed.Find(plate.Intersects) is { Width: > 0 } other)
            plate = plate.WithY(other.Bottom + Luft);
        return plate;
    }
}
