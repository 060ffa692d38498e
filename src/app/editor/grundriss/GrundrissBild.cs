using Avalonia;
using Avalonia.Media;
using Avalonia.Media.Immutable;
using Pelvora.Core;
using Pelvora.GeometryKernel;
using Pelvora.Model;
using Pelvora.Plan;

namespace Pelvora.Editor;

/// <summary>Draws a storey as a floor plan: floors, walls, what sits in them, names and lengths.</summary>
/// <param name="manager">Knows what is being drawn.</param>
/// <param name="selektiert">The chosen room.</param>
/// <param name="bauteil">The chosen door, window or heating surface.</param>
internal sealed partial class GrundrissBild(RoomManager manager, Geschoss geschoss, Raum? selektiert, Element? bauteil, PlanTransform transform)
{
    private const double Wanddicke = 0.1;
    private const double ThinnestWall = 5;

    // How much wider an outer wall is.
    private const double Aussen = 4;

    private readonly double m_wand = Math.Max(Wanddicke * transform.Scale, ThinnestWall);

    /// <summary>None for a picture that is to be kept.</summary>
    public Werkzeug Werkzeug { get; init; } = manager.Werkzeug;

    private Bauflaechen? Flaechen => Werkzeug == Werkzeug.Zeichnen ? manager.Bauflaechen : null;

    // Who places elements looks at all rooms alike.
    private Raum? Markiert => Werkzeug == Werkzeug.Bauteile ? null : selektiert;

    /// <param name="nachbar">The storey whose walls shine through.</param>
    public void Draw(DrawingContext context, Geschoss? nachbar)
    {
        if (nachbar is not null)
            DrawNachbar(context, nachbar);
        // While a length is typed there is nothing to draw on.
        if (manager.Wandmass is null && Flaechen is { } flaechen)
            DrawKacheln(context, flaechen);
        // Over a wall they would look like windows.
        DrawHandles(context, verdeckte: false);
        // Where walls of two rooms stand apart, it shows between them.
        context.DrawGeometry(PlanFarben.Innenwand, null, Form(geschoss.Grundriss));
        foreach (var raum in geschoss.Raeume.Values)
            DrawBoden(context, raum);
        foreach (var raum in geschoss.Raeume.Values)
            DrawSchlange(context, raum);
        if (Markiert is not null)
            DrawSelektiert(context, Markiert);
        if (manager.Stroke is { IsLoeschen: false, Raeume.Count: > 1 } verbinden)
            DrawVerbinden(context, verbinden);
        DrawFreieWaende(context);
        DrawWaende(context);
        // The chosen one with its frame lies over the others.
        foreach (var element in Oeffnungen.OrderBy(element => element == bauteil))
            DrawOeffnung(context, element);
        DrawHeizungen(context);
        foreach (var raum in geschoss.Raeume.Values)
            FindStempel(raum)?.Draw(context);
        DrawHandles(context, verdeckte: true);
        if (manager.Stroke is { } stroke)
            DrawStroke(context, stroke);
        else if (manager.Wandmass is null)
            DrawGesamtmass(context);
    }

    private Raumstempel? FindStempel(Raum raum)
    {
        // Lines have air above and below them, but none at their sides.
        var luft = new Thickness(5, 2);
        var stempel = Raumstempel.Place(raum, transform, isFaded: Markiert is not null && Markiert != raum, raum.Aufstellraum ? Kessel : null);
        // The sign of the heat generator has its place by the name.
        return stempel is null or { Zeichen: not null } || !raum.Beheizt
            ? stempel
            : stempel.GiveWay(
                [.. raum.Heizkoerper.Values.Select(heizung => FindRect(heizung).Inflate(luft))],
                [.. raum.RaumWaende.Values.Select(wand => FindRect(wand).Inflate(luft))]);
    }

    private static StreamGeometry Polygon(IEnumerable<IEnumerable<Point>> rings)
    {
        var polygon = new StreamGeometry();
        using var pen = polygon.Open();
        foreach (var ring in rings.Select(ring => ring.ToList()))
        {
            pen.BeginFigure(ring[0], isFilled: true);
            foreach (var corner in ring.Skip(1))
                pen.LineTo(corner);
            pen.EndFigure(isClosed: true);
        }

        return polygon;
    }

    private StreamGeometry Form(Grundriss grundriss) => Polygon(grundriss.Ringe.Select(ring => ring.Select(transform.ToView)));

    private void DrawNachbar(DrawingContext context, Geschoss nachbar)
    {
        const double Rest = 0.08;
        using var faint = context.PushOpacity(Rest);
        foreach (var raum in nachbar.Raeume.Values)
            context.DrawGeometry(null, new Pen(PlanFarben.Ink, m_wand), Form(raum.Grundriss));
    }

    private void DrawBoden(DrawingContext context, Raum raum) => context.DrawGeometry(Boden(raum), null, Form(raum.Grundriss));

    // The chosen room keeps its colour, the others step back.
    private ImmutableSolidColorBrush Boden(Raum raum)
    {
        var colour = RaumFarben.ImPlan(raum);
        return new ImmutableSolidColorBrush(Markiert is null || Markiert == raum ? colour : PlanFarben.Fade(colour));
    }

    private void DrawSelektiert(DrawingContext context, Raum raum)
    {
        const double LineWidth = 3.5;
        const double Luft = 4;
        var inset = Wanddicke / 2 + (Luft + LineWidth / 2) / transform.Scale;
        var rings = raum.Grundriss.Ringe.Select(ring => Rings.Grow(ring, -(float)inset).Select(corner => transform.ToView(corner.X, corner.Y)));
        context.DrawGeometry(null, new Pen(PlanFarben.App, LineWidth, lineJoin: PenLineJoin.Miter), Polygon(rings));
        if ((manager.Wandmass ?? manager.SelektierteWand) is { } wand && wand.ParentRaum == raum)
            DrawWandmass(context, wand, (inset - Wanddicke / 2) * transform.Scale);
    }

    /// <summary>Over the line along the wall that is chosen or being measured.</summary>
    private void DrawWandmass(DrawingContext context, RaumWand wand, double inset)
    {
        const double LineWidth = 4.5;
        var (half, inwards) = ((double)wand.Laenge * transform.Scale / 2 - inset, -Laengenschild.Outwards(wand));
        var middle = transform.ToView(wand.Box.Center) + inwards * (Wanddicke / 2 * transform.Scale + inset);
        var along = wand.IsHorizontal ? new Vector(half, 0) : new Vector(0, half);
        context.DrawLine(new Pen(PlanFarben.Measure, LineWidth), middle - along, middle + along);
    }

    private void DrawWaende(DrawingContext context)
    {
        var innen = new Pen(PlanFarben.Innenwand, m_wand, lineCap: PenLineCap.Square, lineJoin: PenLineJoin.Miter);
        foreach (var grundriss in geschoss.Raeume.Values.Select(raum => raum.Grundriss))
        {
            context.DrawGeometry(null, innen, Form(grundriss));
            foreach (var wand in grundriss.OffeneWaende)
                DrawLine(context, innen, wand.Box);
        }

        // Over them, so that inner walls end at the outer ones.
        context.DrawGeometry(null, new Pen(PlanFarben.Ink, m_wand + Aussen, lineJoin: PenLineJoin.Miter), Form(geschoss.Grundriss));
    }

    private void DrawLine(DrawingContext context, IPen pen, DecimalBox box)
    {
        var end = PlanWand.Dicke / 2;
        if (box.isHorizontal)
            context.DrawLine(pen, transform.ToView(box.Center.newXVec(box.leftX + end)), transform.ToView(box.Center.newXVec(box.rightX - end)));
        else
            context.DrawLine(pen, transform.ToView(box.Center.newZVec(box.frontZ + end)), transform.ToView(box.Center.newZVec(box.backZ - end)));
    }
}
