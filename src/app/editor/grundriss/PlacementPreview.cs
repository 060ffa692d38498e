/*
 * Draws the element that a click would place, where the manager grants it and not simply where the
 * mouse is. Show keeps the wall, the place along it and the transform, and asks for a new picture
 * if one of them changed. Render takes centre, width and freedom from FindPlace, and paints
 * nothing when there is no place.
 */
using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;
using Pelvora.Model;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Editor;

/// <summary>Shows under a mouse where a click would place an element. It lies over the whole plan.</summary>
internal sealed class PlacementPreview : Control
{
    private readonly RoomManager m_manager = RoomManager.Instance;
    private (RaumWand Wand, decimal Mitte)? m_platz;
    private PlanTransform m_transform;

    public PlacementPreview() => IsHitTestVisible = false;

    /// <param name="platz">A wall, and the place along it; none hides it.</param>
    public void Show((RaumWand Wand, decimal Mitte)? platz, PlanTransform transform)
    {
        if (m_platz == platz && m_transform == transform)
            return;

        (m_platz, m_transform) = (platz, transform);
        InvalidateVisual();
    }

    public override void Render(DrawingContext context)
    {
        if (m_platz is not var (wand, along) || m_manager.FindPlace(wand, m_manager.AssetModus, along) is not var (mitte, breite, isFree))
            return;

        const double Rahmen = 8;
        const double Dicke = 10;
        var centre = wand.IsHorizontal ? m_transform.ToView((double)mitte, (double)wand.PositionZ) : m_transform.ToView((double)wand.PositionX, (double)mitte);
        // Half the width on the view: 1.00 m at 70 units a metre gives 35.
        var half = (double)breite * m_transform.Scale / 2;
        var frame = isFree ? PlanFarben.App : PlanFarben.CancelLine;
        using var turned = context.PushPlace(centre, wand.IsHorizontal ? 0 : 90);
        // PushPlace has made the centre the origin and the wall the x axis, so one rectangle
        // serves both directions.
        var opening = new Rect(-half, -Dicke / 2, 2 * half, Dicke);
        context.DrawRectangle(Brushes.White, new Pen(frame, 3), new RoundedRect(opening.Inflate(Rahmen), Rahmen));
        context.DrawRectangle(null, new Pen(PlanFarben.Ink, 1.5), opening);
        if (m_manager.AssetModus == Tervana_Bauteil.Fenster)
            context.DrawLine(new Pen(PlanFarben.Glas, 2.5), new Point(-half, 0), new Point(half, 0));
    }
}
