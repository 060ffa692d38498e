/*
 * Carries the figures of a consumption evaluation as plain values and calculates nothing itself.
 * Numbers start at 0, so a figure that was not set looks the same as a real 0.
 */
namespace KvaroCalcService;

/// <summary>The figures of a consumption evaluation, as the calculation service exchanges them.</summary>
public class ConsumptionContainer
{
    public double Consumption { get; set; }
    public double ConsumptionLitre { get; set; }
    public double ConsumptionPerSqm { get; set; }
    public double ConsumptionHeating { get; set; }
    public double ConsumptionHeatingPerSqm { get; set; }
    public double ConsumptionMain { get; set; }
    public double ConsumptionMainPerSqm { get; set; }
    public double ConsumptionAdditional { get; set; }
    public double ConsumptionAdditionalPerSqm { get; set; }
    public double ConsumptionAdditionalVol { get; set; }
    public double ConsumptionHotWater { get; set; }
    public double ConsumptionHotWaterPerSqm { get; set; }
    public double NominalPower { get; set; }
    public double UseableFloorArea { get; set; }
    /// <summary>
    /// Starts empty instead of null, so code that reads a new container needs no null check.
    /// </summary>
    public string WeatherStation { get; set; } = "";
    public double KF { get; set; }
}
