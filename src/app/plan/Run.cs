using Clipper2Lib;
using Pelvora.Core;
using Pelvora.GeometryKernel;
using Side = Pelvora.Core.EnumClasses.WandAusrichtung;

namespace Pelvora.Plan;

/// <summary>A straight stretch along the centre line of walls, with the side of the room that it closes.
/// All in whole millimetres: so exact are stored centres, and areas fit together without gaps.</summary>
internal readonly record struct Run(Side Side, long Line, long From, long To)
{
    public const long HalfWall = 50;

    private const decimal PerMetre = 1000m;

    public long Length => To - From;

    public bool IsHorizontal => Side is Side.oben or Side.unten;

    /// <summary>The way out of the room across the run, as 1 or −1.</summary>
    public int Outwards => Side is Side.oben or Side.rechts ? 1 : -1;

    /// <summary>The stretch between the inner corners, in metres.</summary>
    public (decimal From, decimal To) Clear => (ToMetres(From + HalfWall), ToMetres(To - HalfWall));

    public static long ToMillimetres(decimal metres) => (long)Math.Round(metres * PerMetre);

    public static decimal ToMetres(long millimetres) => millimetres / PerMetre;

    /// <summary>From centre line to centre line. Its y is the upper edge.</summary>
    public static CustomRect.CRect ToMetres(Rect64 rect) => new(ToMetres(rect.left), ToMetres(rect.bottom), ToMetres(rect.Width), ToMetres(rect.Height));

    /// <summary>The way between two corners that has the room on its left.</summary>
    public static Run Between(Point64 start, Point64 end) =>
        start.Y == end.Y
            ? new Run(start.X < end.X ? Side.unten : Side.oben, start.Y, Math.Min(start.X, end.X), Math.Max(start.X, end.X))
            : new Run(start.Y < end.Y ? Side.rechts : Side.links, start.X, Math.Min(start.Y, end.Y), Math.Max(start.Y, end.Y));

    public static Run Of(PlanWand wand) => Along(wand.Box) with { Side = wand.Ausrichtung };

    /// <summary>The centre line of a wall whose side only its room can tell: lower or left is a guess.</summary>
    public static Run Along(DecimalBox box) => box.isHorizontal
        ? Along(Side.unten, box.Center.z, box.leftX, box.rightX)
        : Along(Side.links, box.Center.x, box.frontZ, box.backZ);

    public Point64 At(long along) => IsHorizontal ? new Point64(along, Line) : new Point64(Line, along);

    /// <summary>The piece that lies beside another run.</summary>
    public Run Beside(Run other) => this with { From = Math.Max(From, other.From), To = Math.Min(To, other.To) };

    // A centre between two millimetres puts both ends there too. They are rounded apart, or a step of one millimetre would have no length.
    private static Run Along(Side side, decimal line, decimal from, decimal to) => new(
        side,
        ToMillimetres(line),
        (long)Math.Ceiling(from * PerMetre - 0.5m) + HalfWall,
        (long)Math.Floor(to * PerMetre + 0.5m) - HalfWall);

    /// <summary>How much of both lies side by side; less than 0 where they are apart.</summary>
    public long Overlap(Run other) => Beside(other).Length;

    /// <summary>Whether rooms stand back to back along both: what lies between walls that are no further apart than one is thick is wall.
    /// Measured rooms always differ by a few centimetres.</summary>
    public bool IsBackToBack(Run other) =>
        (other.Line - Line) * Outwards is >= 0 and <= 2 * HalfWall && other.Side.EntgegengesetzteAusrichtung(Side) && Overlap(other) > 0;
}
