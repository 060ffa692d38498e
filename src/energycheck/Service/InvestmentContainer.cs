/*
 * Holds the outcome of a cost calculation as plain numbers without logic of its own, so whoever
 * fills it decides how a cost follows from area and price. Each value starts at 0, which makes a
 * measure that was left out look the same as one that costs nothing.
 */
namespace KvaroCalcService;

/// <summary>What the chosen refurbishment measures cost. Names ending in Sqm,
/// the boiler's device and change and the flat solar values hold the prices that the run used.</summary>
public class InvestmentContainer
{
    public double InsulationRoof { get; set; }
    /// <summary>
    /// A price and not a cost, so a sum over the measures must leave it and the other prices out.
    /// </summary>
    public double InsulationRoofSqm { get; set; }
    public double InsulationOutsideWall { get; set; }
    public double InsulationOutsideWallSqm { get; set; }
    public double InsulationBasement { get; set; }
    public double InsulationBasementSqm { get; set; }
    public double InsulationCeilling { get; set; }
    public double InsulationCeillingSqm { get; set; }
    public double InsulationWindowDoubleGlazed { get; set; }
    public double InsulationWindowDoubleGlazedSqm { get; set; }
    public double InsulationWindowHeatAbsorbingDoubleGlazed { get; set; }
    public double InsulationWindowHeatAbsorbingDoubleGlazedSqm { get; set; }
    public double InsulationWindowHeatAbsorbingTrippleGlazed { get; set; }
    public double InsulationWindowHeatAbsorbingTrippleGlazedSqm { get; set; }
    public double HeatingMainDevice { get; set; }
    public double HeatingCondensingBoilerDevice { get; set; }
    public double HeatingCondensingBoilerChange { get; set; }
    public double HeatingSolarSupport { get; set; }
    public double HydraulicCompensation { get; set; }
    public double HydraulicCompensationSqm { get; set; }
    public double PipeInsulation { get; set; }
    public double SolarSupportFlatFactor { get; set; }
    public double SolarSupportFlatMaxSqm { get; set; }
    public double DrinkingWaterSolarSupport { get; set; }
    /// <summary>
    /// Stored, not summed: changing one of the costs leaves this value as it is, so it has to be
    /// set again along with them.
    /// </summary>
    public double TotalInvestmentCosts { get; set; }
    public double VentilationHeatRejection { get; set; }
    public double VentilationHeatRejectionSqm { get; set; }
    public double WoodBurningStove { get; set; }
}
