using Pelvora.GeometryKernel;

namespace Pelvora.Plan;

/// <summary>A pipe from corner to corner, away from the heat generator. Each stretch follows one axis.</summary>
/// <param name="GeschossNr">None for one that leads from storey to storey.</param>
public sealed record Leitung(int? GeschossNr, IReadOnlyList<Vector3d> Punkte)
{
    public decimal Laenge => Punkte.Zip(Punkte.Skip(1), Abstand).Sum();

    /// <summary>The way along the axes, as pipes lie.</summary>
    internal static decimal Abstand(Vector3d von, Vector3d bis) => Math.Abs(bis.x - von.x) + Math.Abs(bis.y - von.y) + Math.Abs(bis.z - von.z);
}
