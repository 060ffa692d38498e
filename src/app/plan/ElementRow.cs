namespace Pelvora.Plan;

/// <summary>Doors, windows and heating surfaces along their walls: in their order, and each as near to its place as the others let it.</summary>
internal sealed class ElementRow(IEnumerable<ElementRow.Place> places)
{
    private List<Place> m_places = [.. places];

    public PlanElement? Find(PlanElement element) => m_places.Find(place => place.Old.UUID == element.UUID)?.New;

    /// <summary>Those that stand here make way for nothing any more.</summary>
    public void Hold() => m_places = m_places.ConvertAll(place => place with { From = place.New.Mitte, To = place.New.Mitte });

    /// <summary>Adds one if there is room for all. Those that stand here make way for it as far as they must.</summary>
    public bool TryAdd(Place added)
    {
        var row = m_places.Append(added).OrderBy(place => place.Old.Mitte).ToList();
        // From the end: each leaves room for those after it. From the start, each then stands after those before it.
        for (var i = row.Count - 1; i >= 0; i--)
        {
            var place = row[i];
            var ends = row.Skip(i + 1).Where(place.Excludes).Select(next => next.To - place.DistanceTo(next));
            row[i] = place with { To = ends.Append(place.To).Min() };
        }

        for (var i = 0; i < row.Count; i++)
        {
            var place = row[i];
            var from = row.Take(i).Where(place.Excludes).Select(last => last.New.Mitte + last.DistanceTo(place)).Append(place.From).Max();
            if (from > place.To)
                return false;
            row[i] = place with { New = place.New with { Mitte = Math.Clamp(place.New.Mitte, from, place.To) } };
        }

        m_places = row;
        return true;
    }

    /// <summary>An element as it was and as it stands now.</summary>
    /// <param name="From">How far its middle can get.</param>
    /// <param name="IsAside">It takes no room from the others, and stands wherever they do.</param>
    public sealed record Place(PlanElement Old, PlanElement New, decimal From, decimal To, bool IsAside = false)
    {
        /// <summary>How far it moves.</summary>
        public decimal Way => Math.Abs(New.Mitte - Old.Mitte);

        // A door that leads only into one room now stands in the wall of both.
        private IEnumerable<Guid> Walls => Old.ParentRaumwaende.Concat(New.ParentRaumwaende).Where(wand => wand != Guid.Empty);

        public bool Excludes(Place other) =>
            !IsAside && !other.IsAside && Old.Art.Excludes(other.Old.Art) && Walls.Intersect(other.Walls).Any();

        /// <summary>From middle to middle. What overlapped before keeps its distance.</summary>
        public decimal DistanceTo(Place next) => Math.Min(
            next.Old.Mitte - Old.Mitte,
            Math.Round((Old.Breite + next.Old.Breite) / 2 - Elementplatz.Luft, 2, MidpointRounding.ToPositiveInfinity));
    }
}
