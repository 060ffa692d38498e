using Clipper2Lib;
using Pelvora.Core;
using Pelvora.GeometryKernel;
using Pelvora.Plan;
using Side = Pelvora.Core.EnumClasses.WandAusrichtung;

namespace Pelvora.Tests.Plan;

/// <summary>Draws a random storey, gives walls random lengths, draws on and looks after each step whether the plan is still sound.
/// Whatever can be checked is worked out from the boxes of the walls, not with the code on trial.</summary>
public sealed class PlanTrial
{
    private const int GridSize = 6;
    private const int TypedLengths = 12;
    private const decimal Pitch = 2.1m;
    private const decimal Tolerance = 0.001m;

    // Over the outer faces of its walls.
    private const decimal SmallestTile = 0.4m;

    // In millimetres.
    private const int WallThickness = 100;

    // Places in a wall are kept to the centimetre.
    private const decimal Rounding = 0.005m + Tolerance;

    private readonly Random m_random;
    private readonly List<string> m_faults = [];
    private PlanGeschoss m_storey = new(1, [], []);

    // The lengths of every other storey are as measured: they differ by a few centimetres.
    private readonly int m_reach;

    private PlanTrial(int seed) => (m_random, m_reach) = (new Random(seed), seed % 2 == 0 ? 400 : 2000);

    public int Accepted { get; private set; }

    public int Lost { get; private set; }

    public IReadOnlyList<string> Faults => m_faults;

    public static PlanTrial Run(int seed)
    {
        var trial = new PlanTrial(seed);
        trial.DrawRooms(trial.m_random.Next(2, 13));
        trial.PlaceElements();
        trial.CheckStorey("as drawn");
        for (var i = 0; i < TypedLengths && trial.m_faults.Count == 0; i++)
        {
            if (trial.m_storey.Raeume.Count > 2 && trial.m_random.Next(12) == 0)
                trial.DeleteRoom();
            if (trial.m_random.Next(6) == 0)
                trial.DrawOn($"seed {seed}, before length {i}");
            if (trial.m_random.Next(6) == 0)
                trial.DrawStroke($"seed {seed}, before length {i}");
            trial.TypeLength($"seed {seed}, length {i}");
        }
        return trial;
    }

    private void DrawRooms(int count)
    {
        var free = Enumerable.Range(0, GridSize * GridSize).ToHashSet();
        for (var attempt = 0; attempt < 4 * count && m_storey.Raeume.Count < count; attempt++)
        {
            var cells = new List<int> { free.ElementAt(m_random.Next(free.Count)) };
            for (var size = m_random.Next(1, 5); cells.Count < size;)
            {
                var around = cells.SelectMany(Around).Where(cell => free.Contains(cell) && !cells.Contains(cell)).ToList();
                if (around.Count == 0)
                    break;
                cells.Add(around[m_random.Next(around.Count)]);
            }

            var change = m_storey.VerbindeRaeume([], cells.ConvertAll(TileAt));
            if (change.Grund is not null)
                m_faults.Add($"a room of {cells.Count} tiles is refused: {change.Grund}");
            free.ExceptWith(cells);
            Apply(change);
        }
    }

    private static IEnumerable<int> Around(int cell)
    {
        var (x, z) = (cell % GridSize, cell / GridSize);
        if (x > 0) yield return cell - 1;
        if (x < GridSize - 1) yield return cell + 1;
        if (z > 0) yield return cell - GridSize;
        if (z < GridSize - 1) yield return cell + GridSize;
    }

    private static CustomRect.CRect TileAt(int cell) =>
        new(cell % GridSize * Pitch - 0.05m, (cell / GridSize + 1) * Pitch + 0.05m, Pitch + 0.1m, Pitch + 0.1m);

    private void PlaceElements()
    {
        var walls = m_storey.Raeume.SelectMany(room => room.RaumWaende).ToList();
        var elements = new List<PlanElement>();
        foreach (var wall in walls)
        {
            var kind = (EnumClasses.Tervana_Bauteil)m_random.Next(4);
            var width = m_random.Next(6, 16) / 10m;
            if (kind is EnumClasses.Tervana_Bauteil.None || width > wall.Laenge)
                continue;

            var (from, to) = Clear(wall);
            var middle = from + width / 2 + (to - from - width) * m_random.Next(101) / 100m;
            var element = new PlanElement(Guid.NewGuid(), kind, [wall.UUID, Guid.Empty], middle, width);
            var behind = walls.Find(other => AreBackToBack(wall, other) && Holds(other, element));
            var isThrough = behind is not null && kind is not EnumClasses.Tervana_Bauteil.Heizung;
            elements.Add(isThrough ? element with { ParentRaumwaende = [wall.UUID, behind!.UUID] } : element);
        }
        m_storey = m_storey with { Elemente = elements };
    }

    private void DeleteRoom()
    {
        var room = m_storey.Raeume[m_random.Next(m_storey.Raeume.Count)];
        var walls = room.RaumWaende.Select(wall => wall.UUID).ToHashSet();
        m_storey = m_storey with
        {
            Raeume = [.. m_storey.Raeume.Where(other => other != room)],
            Elemente = [.. m_storey.Elemente.Where(element => !element.ParentRaumwaende.Any(walls.Contains))],
        };
    }

    // A further room, or more of up to two others, where there is a free tile.
    private void DrawOn(string step)
    {
        var free = m_storey.ErstelleGrundriss().ExpandGrundriss(2m);
        var place = free[m_random.Next(free.Count)];
        var (width, height) = (Math.Min(Pitch, place.width), Math.Min(Pitch, place.height));
        var tile = new CustomRect.CRect(place.x - 0.05m, place.y + 0.05m, width + 0.1m, height + 0.1m);
        var rooms = m_storey.Raeume.OrderBy(_ => m_random.Next()).Take(m_random.Next(3)).Select(room => room.UUID).ToList();

        Apply(m_storey.VerbindeRaeume(rooms, [tile]));
        CheckStorey($"{step}: a tile at {place} for {rooms.Count} rooms");
    }

    // A finger goes along the tiles for a while.
    private void DrawStroke(string step)
    {
        var flaechen = Bauflaechen.BauflaechenAnordnen(m_storey.ErstelleGrundriss(), m_random.Next(1, 3));
        var (isHorizontal, count) = (m_random.Next(2) == 0, m_random.Next(1, 9));
        CustomRect.CRect? tile = flaechen.Freie[m_random.Next(flaechen.Freie.Count)];
        for (var i = 0; i < count && tile is { } next; i++)
        {
            flaechen = flaechen.Markiere(next);
            tile = isHorizontal
                ? flaechen.Find(next.x + next.width, next.y - next.height / 2)
                : flaechen.Find(next.x + next.width / 2, next.y - next.height);
        }

        step = $"{step}: a stroke over {flaechen.Markierte.Count} tiles from {flaechen.Markierte[0]}";
        var change = m_storey.VerbindeRaeume([], flaechen.Markierte);
        // What is too narrow for a room can make one of two others larger.
        if (change.Grund is not null && flaechen.Markierte.All(marked => Math.Min(marked.width, marked.height) >= SmallestTile))
            m_faults.Add($"{step} is refused: {change.Grund}");
        Apply(change);
        CheckStorey(step);
    }

    private void TypeLength(string step)
    {
        var room = m_storey.Raeume[m_random.Next(m_storey.Raeume.Count)];
        var wall = room.RaumWaende[m_random.Next(room.RaumWaende.Count)];
        var before = TapeAlong(wall, room);
        var length = before + m_random.Next(-m_reach, m_reach + 1) / 1000m;
        Side[] ends = wall.Box.isHorizontal ? [Side.links, Side.rechts] : [Side.oben, Side.unten];
        var end = ends[m_random.Next(2)];
        step = $"{step}: {wall.Ausrichtung} of R{room.RaumId} from {before} to {length} at {end}";

        var change = m_storey.RaumVerlaengernVerkuerzen(wall.UUID, room.AnalyzeRoom().ToWandlaenge(wall.UUID, length), end);
        if (change.Grund is not null)
            return;

        Accepted++;
        Lost += change.Verloren.Count;
        Apply(change);
        room = m_storey.Raeume.First(other => other.UUID == room.UUID);
        if (room.RaumWaende.FirstOrDefault(other => other.UUID == wall.UUID) is not { } typed)
            m_faults.Add($"{step}: the wall is gone");
        else if (TapeAlong(typed, room) != length || room.AnalyzeRoom().FindLichteLaenge(typed) != length)
            m_faults.Add($"{step}: the wall has another length");
        CheckStorey(step);
    }

    private void Apply(PlanAenderung change)
    {
        var nextId = m_storey.Raeume.Select(room => room.RaumId).DefaultIfEmpty().Max() + 1;
        var rooms = change.Raeume
            .Select(room => Store(room.RaumId > 0 ? room : room with { RaumId = nextId }))
            .ToDictionary(room => room.UUID);
        var elements = change.Elemente.ToDictionary(element => element.UUID);
        m_storey = m_storey with
        {
            Raeume =
            [
                .. m_storey.Raeume.Except(change.Verbunden).Select(room => rooms.Remove(room.UUID, out var changed) ? changed : room),
                .. rooms.Values,
            ],
            Elemente =
            [
                .. m_storey.Elemente.Except(change.Verloren).Select(element => elements.GetValueOrDefault(element.UUID, element)),
            ],
        };
    }

    // Centres are stored to the millimetre, so that boxes of an odd length end beside their corners.
    private static PlanRaum Store(PlanRaum room) => room with
    {
        RaumWaende = [.. room.RaumWaende.Select(wall => wall with { Box = wall.Box with { Center = Round(wall.Box.Center) } })],
    };

    private static Vector3d Round(Vector3d place) => new(RoundUp(place.x), place.y, RoundUp(place.z));

    private static decimal RoundUp(decimal metres) => Math.Round(metres, 3, MidpointRounding.AwayFromZero);

    private void CheckStorey(string step)
    {
        var areas = new Paths64();
        foreach (var room in m_storey.Raeume)
        {
            if (FollowWalls(room) is { } ring)
                areas.Add(ring);
            else
                m_faults.Add($"{step}: the walls of R{room.RaumId} are no ring");
        }
        var rooms = Clipper.Union(areas, FillRule.NonZero);
        if (areas.Sum(Clipper.Area) != Clipper.Area(rooms))
            m_faults.Add($"{step}: rooms overlap");

        var walls = m_storey.Raeume.SelectMany(room => room.RaumWaende).ToDictionary(wall => wall.UUID);
        foreach (var element in m_storey.Elemente)
        {
            var ids = element.ParentRaumwaende.Where(id => id != Guid.Empty).ToList();
            var held = ids.Select(walls.GetValueOrDefault).OfType<PlanWand>().Where(wall => Holds(wall, element)).ToList();
            if (held.Count == 0 || held.Count < ids.Count || (held.Count == 2 && !AreBackToBack(held[0], held[1])))
                m_faults.Add($"{step}: a {element.Art} is off its wall");
        }
        CheckFreeArea(step, rooms);
        CheckInnerWalls(step);
    }

    private void CheckInnerWalls(string step)
    {
        var found = Innenwaende.FindNachbarwaende(m_storey.Raeume.Select(room => room.AnalyzeRoom()));
        foreach (var (room, wall) in m_storey.Raeume.SelectMany(room => room.RaumWaende.Select(wall => (room, wall))))
        {
            var behind = m_storey.Raeume.Where(other => other != room).SelectMany(other => other.RaumWaende)
                .Where(other => AreBackToBack(wall, other) && Shared(wall, other) > PlanWand.Dicke + Tolerance).Select(other => other.UUID).ToHashSet();
            if (!behind.IsSubsetOf(found[wall.UUID]))
                m_faults.Add($"{step}: a wall of R{room.RaumId} between rooms is an outer one");
        }
    }

    // From corner to corner.
    private static decimal Shared(PlanWand a, PlanWand b)
    {
        var (one, other) = (Clear(a), Clear(b));
        return Math.Min(one.To, other.To) - Math.Max(one.From, other.From) + PlanWand.Dicke;
    }

    private void CheckFreeArea(string step, Paths64 rooms)
    {
        var rects = m_storey.ErstelleGrundriss().ExpandGrundriss(2m);
        var free = new Paths64(rects.Select(rect =>
            new Rect64(Steps(rect.x), Steps(rect.y - rect.height), Steps(rect.x + rect.width), Steps(rect.y)).AsPath()));
        var covered = Clipper.Union(free, FillRule.NonZero);
        if (Clipper.Area(covered) != free.Sum(Clipper.Area) || Clipper.Area(Clipper.Intersect(covered, rooms, FillRule.NonZero)) != 0)
            m_faults.Add($"{step}: free rectangles overlap");

        // A millimetre all round the storey, where a new wall would still be back to back with the old ones.
        var rim = Clipper.Difference(Around(WallThickness + 1), Around(WallThickness), FillRule.NonZero);
        foreach (var left in Clipper.Difference(rim, covered, FillRule.NonZero))
        {
            // Around a corner two short stretches hang together. Each is as much longer at its ends as it lies before the wall.
            var bounds = Clipper.GetBounds(left);
            if (Math.Min(Clipper.Area(left), Math.Max(bounds.Width, bounds.Height)) > 502 + 2 * WallThickness)
                m_faults.Add($"{step}: no free area beside a stretch of {Clipper.Area(left)} mm");
        }

        Paths64 Around(int distance) => Clipper.InflatePaths(rooms, distance, JoinType.Miter, EndType.Polygon);
    }

    // Each wall must begin where the one before ends, and no corner may come twice.
    private static Path64? FollowWalls(PlanRaum room)
    {
        var walls = room.RaumWaende.OrderBy(wall => wall.SortNum).ToList();
        var ring = new Path64();
        for (var i = 0; i < walls.Count; i++)
        {
            var (wall, next) = (walls[i], walls[(i + 1) % walls.Count]);
            var (x, z) = wall.Box.isHorizontal ? (next.Box.Center.x, wall.Box.Center.z) : (wall.Box.Center.x, next.Box.Center.z);
            var corner = new Point64(Steps(x), Steps(z));
            if (wall.Box.isHorizontal == next.Box.isHorizontal || wall.SortNum != i || ring.Contains(corner)
                || !IsSame(End(wall, atEnd: true), wall.Box.isHorizontal ? x : z)
                || !IsSame(End(next, atEnd: false), next.Box.isHorizontal ? x : z))
            {
                return null;
            }
            ring.Add(corner);
        }
        return ring.Count >= 4 && Clipper.IsPositive(ring) ? ring : null;
    }

    private static decimal End(PlanWand wall, bool atEnd)
    {
        var (from, to) = Clear(wall);
        return atEnd == wall.Ausrichtung is Side.unten or Side.rechts ? to + 0.05m : from - 0.05m;
    }

    // Between the inner faces of the walls that it meets.
    private static decimal TapeAlong(PlanWand wall, PlanRaum room)
    {
        var walls = room.RaumWaende.OrderBy(other => other.SortNum).ToList();
        var i = walls.IndexOf(wall);
        return Math.Abs(InnerFace(walls[(i + 1) % walls.Count]) - InnerFace(walls[(i + walls.Count - 1) % walls.Count]));
    }

    private static decimal InnerFace(PlanWand wall) => wall.Ausrichtung switch
    {
        Side.links => wall.Box.rightX,
        Side.rechts => wall.Box.leftX,
        Side.unten => wall.Box.backZ,
        _ => wall.Box.frontZ,
    };

    private static bool IsSame(decimal a, decimal b) => Math.Abs(a - b) < Tolerance;

    private static bool AreBackToBack(PlanWand a, PlanWand b) =>
        a.Ausrichtung.EntgegengesetzteAusrichtung(b.Ausrichtung)
        && Math.Abs(a.Box.isHorizontal ? a.Box.Center.z - b.Box.Center.z : a.Box.Center.x - b.Box.Center.x) <= WallThickness / 1000m;

    private static bool Holds(PlanWand wall, PlanElement element)
    {
        var (from, to) = Clear(wall);
        return element.Art is EnumClasses.Tervana_Bauteil.Heizung && element.Breite > to - from
            ? IsSame(element.Mitte, (from + to) / 2)
            : element.Mitte - element.Breite / 2 > from - Rounding && element.Mitte + element.Breite / 2 < to + Rounding;
    }

    private static (decimal From, decimal To) Clear(PlanWand wall) => wall.Box.isHorizontal
        ? (wall.Box.leftX + 0.1m, wall.Box.rightX - 0.1m)
        : (wall.Box.frontZ + 0.1m, wall.Box.backZ - 0.1m);

    private static long Steps(decimal metres) => decimal.ToInt64(metres * 1000m);
}
