using Pelvora.Core;
using Pelvora.GeometryKernel;

namespace Pelvora.Plan;

/// <summary>A wall of a room. The box lies on the wall's centre line and reaches half a thickness beyond both of its corners.</summary>
public sealed record PlanWand(Guid UUID, EnumClasses.WandAusrichtung Ausrichtung, int SortNum, DecimalBox Box) : IWand
{
    public const decimal Dicke = 0.1m;
    public const decimal Hoehe = 2.6m;

    /// <summary>The clear length between two inner corners.</summary>
    public decimal Laenge
    {
        get
        {
            var laenge = Mathd.Max(Box.Size.x, Box.Size.z) - 2 * Dicke;
            // A step between two walls that is no higher than a wall is thick counts with its full height.
            return laenge > 0 ? laenge : laenge + Dicke;
        }
    }
}
