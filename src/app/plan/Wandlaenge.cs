using Pelvora.Core;

namespace Pelvora.Plan;

/// <summary>Gives a wall a typed length.</summary>
public static class Wandlaenge
{
    /// <summary>Moves the wall at the chosen end; the rooms behind it give way or follow.</summary>
    /// <param name="richtung">Which end moves: left or right for upper and lower walls, up or down for the others.</param>
    public static PlanAenderung RaumVerlaengernVerkuerzen(
        this PlanGeschoss geschoss, Guid refWand, decimal newValue, EnumClasses.WandAusrichtung richtung) =>
        throw new NotImplementedException();
}
