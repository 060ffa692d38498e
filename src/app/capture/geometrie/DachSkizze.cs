/*
 * Draws the gable end of a house with its roof and the measures that the form uses. Draw derives
 * eaves, ridge and slope from the house, paints walls and floor, then the hip if there is one, and
 * the roof line over them. DrawWalm, DrawKrueppelwalm and DrawNeigung add what is special to a
 * form. The picture is schematic: heights are clamped to fit, while the labels for pitch and knee
 * wall give the real values.
 */
using Avalonia;
using Avalonia.Media;
using Pelvora.Core;
using Pelvora.Model;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Capture;

/// <summary>The gable of the house: what the fields of each roof form measure.</summary>
public sealed class DachSkizze : Skizze
{
    // The house below the roof.
    private const double Left = 44;
    private const double Right = 216;
    private const double Middle = (Left + Right) / 2;
    /// <summary>
    /// y grows downwards, so the ground has a larger value than the floor above it, and heights are
    /// subtracted.
    /// </summary>
    private const double Ground = 130;
    private const double Floor = 96;

    private const double HighestRoof = 64;
    private const double Overhang = 14;
    private const double PixelsPerMetre = 28;
    private const double HighestDrempel = 22;

    /// <summary>Where dimension lines stand.</summary>
    private const double Outside = 242;

    private const double Arc = 46;

    protected override void Draw(DrawingContext context, Haus haus)
    {
        // A knee wall of 0.5 m raises the eaves by 14, to 82; one of 1 m would give 28 and is held
        // at 22.
        var eaves = Floor - Math.Clamp(haus.DachDrempelHoehe * PixelsPerMetre, 0, HighestDrempel);
        var isPult = haus.DachForm == Dachtypen.Schraegdach;
        // The low eaves of a single slope lie at the right, where the knee wall is measured.
        var (ridge, run) = isPult ? (Left, Right - Left) : (Middle, Middle - Left);
        var isHalf = haus.DachForm == Dachtypen.Krueppelwalmdach;
        // Over half the width, 86, a pitch of 35° rises about 60, while 45° would rise 86 and is
        // held at 64. The lower bound of 8 keeps a very low pitch visible as a slope. A
        // half-hipped roof has no pitch field and gets the full height.
        var rise = isHalf ? HighestRoof : Math.Clamp(Math.Tan(haus.Dachneigung * Math.PI / 180) * run, 8, HighestRoof);
        // The overhang continues the slope, so it drops in the same ratio: a rise of 60 over 86
        // gives about 10 for 14 sideways.
        var (low, top, drop) = (new Point(Right, eaves), new Point(ridge, eaves - rise), rise / run * Overhang);

        // Filled first, so that the lines drawn later lie on top. For a single slope the left wall
        // reaches up to the ridge, and the second and third corner coincide.
        Area(context, Brushes.White, null, new(Left, Ground), new(Left, isPult ? top.Y : eaves), top, low, new(Right, Ground));
        Line(context, s_line, 3, new Point(14 - Rand, Ground), new Point(Breite + Rand - 14, Ground));
        Line(context, s_line, 3, new Point(Left, Ground), new Point(Left, isPult ? top.Y : eaves));
        Line(context, s_line, 3, new Point(Right, Ground), low);
        Line(context, s_line, 3, new Point(Left, Floor), new Point(Right, Floor));
        if (haus.DachForm == Dachtypen.Walmdach)
            DrawWalm(context, top, eaves);
        else if (isHalf)
            DrawKrueppelwalm(context, top, low, haus.DachH1 / Math.Max(0.1, haus.DachH1 + haus.DachH2));

        // A single slope overhangs upwards beyond its ridge at the left; other forms begin below
        // the left eaves.
        var start = isPult ? top + new Point(-Overhang, -drop) : new Point(Left - Overhang, eaves + drop);
        Line(context, s_line, 6, start, top, low + new Point(Overhang, drop));
        // The angle is the drawn one, after clamping, so the arc meets the roof line; the label
        // gets the entered pitch.
        if (!isHalf)
            DrawNeigung(context, low, Math.Atan2(rise, run), haus.Dachneigung);
        if (haus.DachDrempelHoehe > 0)
            Mass(context, new Point(Outside, eaves), new Point(Outside, Floor), Meter(haus.DachDrempelHoehe));
    }

    /// <summary>The hip end, seen from the front.</summary>
    private static void DrawWalm(DrawingContext context, Point top, double eaves)
    {
        Area(context, s_neighbour, null, new(Left, eaves), top, new(Right, eaves));
        Line(context, s_line, 3, new Point(Left, eaves), new Point(Right, eaves));
    }

    /// <param name="share">Of the roof's height that the hip takes.</param>
    private static void DrawKrueppelwalm(DrawingContext context, Point top, Point low, double share)
    {
        // Both points lie the same share of the way from ridge to eaves, so the edge is level.
        // With H1 = 1 and H2 = 3 the share is 0.25, a quarter of the way down.
        var (right, left) = (top + (low - top) * share, top + (new Point(Left, low.Y) - top) * share);
        Area(context, s_neighbour, null, left, top, right);
        Line(context, s_line, 3, left, right);
        // The gap of 2 on either side of the edge separates the two dimension lines.
        Mass(context, new Point(Outside, top.Y), new Point(Outside, right.Y - 2), "H1");
        Mass(context, new Point(Outside, right.Y + 2), new Point(Outside, low.Y - 2), "H2");
        Text(context, "S1", (left + new Point(Left, low.Y)) / 2 + new Point(-18, -10), s_measure);
    }

    private static void DrawNeigung(DrawingContext context, Point eaves, double angle, double neigung)
    {
        var dashes = new Pen(s_measure, 2, new DashStyle([2.5, 2], 0));
        context.DrawLine(dashes, eaves, eaves - new Point(Arc + 24, 0));
        var shape = new StreamGeometry();
        // The figure has to be finished and the path closed before the geometry is drawn, hence
        // the block.
        using (var path = shape.Open())
        {
            path.BeginFigure(eaves - new Point(Arc, 0), false);
            // Starts on the level line left of the eaves and ends on the slope at the same
            // distance, so the radius fits; clockwise leads upwards from there.
            path.ArcTo(eaves - new Point(Math.Cos(angle), Math.Sin(angle)) * Arc, new Size(Arc, Arc), 0, false, SweepDirection.Clockwise);
            path.EndFigure(false);
        }

        context.DrawGeometry(null, new Pen(s_measure, 3), shape);
        Text(context, neigung.DoubleToString("0.##") + "°", eaves - new Point(Arc + 24, 14), s_measure);
    }
}
