using Avalonia;
using Avalonia.Media;
using Pelvora.Model;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Editor;

// Doors and windows. Each is drawn in a wall that runs to the right, and turned into its place.
internal sealed partial class GrundrissBild
{
    // Round a chosen element.
    private const double Rahmenabstand = 8;

    /// <summary>Where a pointer to an element has its tip, and which way it points. Away from the leaf of a door.</summary>
    public (Point Spitze, Vector Richtung) FindPointer(Element element)
    {
        const double Luft = 7;
        if (element is Heizung heizung)
        {
            var (platz, inwards) = (FindRect(heizung), -Laengenschild.Outwards(heizung.Waende[0]));
            return (platz.Center + inwards * (Math.Min(platz.Width, platz.Height) / 2 + Rahmenabstand + Luft), -inwards);
        }

        var outwards = Laengenschild.Outwards(element.Waende[0]) * (element is Tuer ? 1 : -1);
        return (FindPlace(element) + outwards * (Dicke(element) / 2 + Rahmenabstand + Luft), -outwards);
    }

    private IEnumerable<Oeffnung> Oeffnungen => geschoss.Raeume.Values.SelectMany(raum => raum.Elemente).OfType<Oeffnung>().Distinct();

    private void DrawOeffnung(DrawingContext context, Oeffnung element)
    {
        var half = Math.Round((double)element.PlanBreite * transform.Scale / 2);
        var dicke = Dicke(element);
        using var turned = context.PushPlace(FindPlace(element), element.Waende[0].IsHorizontal ? 0 : 90);
        if (element == bauteil)
        {
            var frame = new Rect(-half, -dicke / 2, 2 * half, dicke).Inflate(Rahmenabstand);
            context.DrawRectangle(PlanFarben.Moss, new Pen(PlanFarben.App, 3), new RoundedRect(frame, 8));
        }

        if (element is Tuer tuer)
            DrawTuer(context, tuer, half, dicke);
        else
            DrawFenster(context, half, dicke);
    }

    // Between two rooms it leads through the walls of both, and what lies between.
    private Point FindPlace(Element element) =>
        transform.ToView(element.PositionX, element.PositionZ) + Laengenschild.Outwards(element.Waende[0]) * (Wandabstand(element) / 2);

    private double Dicke(Element element) => m_wand + (element.Waende.Count > 1 ? Wandabstand(element) : Aussen);

    private double Wandabstand(Element element) => (double)element.Wandabstand * transform.Scale;

    private static void DrawFenster(DrawingContext context, double half, double dicke)
    {
        const double Rahmen = 1.5;
        var opening = new Rect(-half, -dicke / 2, 2 * half, dicke);
        context.DrawRectangle(Brushes.White, new Pen(PlanFarben.Ink, Rahmen), opening.Deflate(Rahmen / 2));
        context.DrawLine(new Pen(PlanFarben.Glas, 2.5), new Point(-half + Rahmen, 0), new Point(half - Rahmen, 0));
    }

    private void DrawTuer(DrawingContext context, Tuer tuer, double half, double dicke)
    {
        const double Blatt = 4;
        // It hangs at -1, the left or upper end, or at 1, and opens upwards (-1) or downwards on the turned view.
        var angel = Tueranschlag.HaengtLinks(tuer) ? -1 : 1;
        var seite = tuer.Waende[0].Ausrichtung is WandAusrichtung.unten or WandAusrichtung.links ? -1 : 1;
        if (Markiert is not null)
            EndMark(context, tuer, half, dicke, seite);

        var schwelle = new Pen(PlanFarben.Innenwand, 1);
        context.FillRectangle(Brushes.White, new Rect(-half, -dicke / 2 - 0.5, 2 * half, dicke + 1));
        foreach (var y in (double[])[-dicke / 2 + 0.5, dicke / 2 - 0.5])
            context.DrawLine(schwelle, new Point(-half, y), new Point(half, y));

        // The leaf stands open at a right angle; the arc leads from its edge back to the frame.
        var (hinge, breite) = (new Point(angel * half, seite * dicke / 2), 2 * half);
        var (edge, latch) = (hinge + new Point(0, seite * breite), hinge - new Point(angel * breite, 0));
        var way = angel * seite > 0 ? SweepDirection.CounterClockwise : SweepDirection.Clockwise;
        context.DrawGeometry(PlanFarben.Schwenk, null, Bogen(hinge));
        context.DrawGeometry(null, new Pen(PlanFarben.Innenwand, 1.2), Bogen(null));
        context.FillRectangle(PlanFarben.App, new Rect(hinge, edge - new Point(angel * Blatt, 0)).Normalize());

        StreamGeometry Bogen(Point? middle)
        {
            var bogen = new StreamGeometry();
            using var pen = bogen.Open();
            pen.BeginFigure(middle ?? edge, isFilled: middle is not null);
            pen.LineTo(edge);
            pen.ArcTo(latch, new Size(breite, breite), 0, false, way);
            pen.EndFigure(isClosed: middle is not null);
            return bogen;
        }
    }

    // The line along the walls of the chosen room is open at its doors.
    private void EndMark(DrawingContext context, Tuer tuer, double half, double dicke, int seite)
    {
        const double LineWidth = 10;
        foreach (var (wand, side) in tuer.Waende.Zip((int[])[seite, -seite]))
        {
            var top = side < 0 ? -dicke / 2 - LineWidth : dicke / 2;
            if (wand.ParentRaum == Markiert)
                context.FillRectangle(Boden(Markiert), new Rect(-half - 1, top, 2 * half + 2, LineWidth));
        }
    }
}
