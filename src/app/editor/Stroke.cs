using Pelvora.GeometryKernel;
using Pelvora.Model;
using Pelvora.Plan;

namespace Pelvora.Editor;

/// <summary>What a finger has crossed on the plan since it went down.</summary>
/// <param name="Flaechen">With the tiles that it marked; none where rooms are deleted.</param>
/// <param name="Raeume">In the order in which they were crossed: to be joined, or deleted.</param>
/// <param name="IsHorizontal">The way that it goes now.</param>
/// <param name="IsGetrennt">It also touched tiles apart from those that it marked.</param>
public sealed record Stroke(Bauflaechen? Flaechen, IReadOnlyList<Raum> Raeume, bool IsLoeschen, bool IsHorizontal = true, bool IsGetrennt = false)
{
    public IReadOnlyList<CustomRect.CRect> Kacheln => Flaechen?.Markierte ?? [];

    public bool HasKacheln => Kacheln.Count > 0;

    public bool IsEmpty => !HasKacheln && Raeume.Count == 0;
}
