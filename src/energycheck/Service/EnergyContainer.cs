namespace KvaroCalcService;

/// <summary>One demand calculation: energies in kWh/(m²a), CO2 in kg/(m²a), volumes in units of the fuel a year, areas in m².
/// Names ending in ByConsumption are corrected by the ratio of calculated demand to measured consumption.</summary>
public class EnergyContainer
{
    // The energy check writes the properties out in this order.
    public double UseableFloorArea { get; set; }

    public double UltimateEnergyDemand { get; set; }
    public double UltimateEnergyDemandByConsumption { get; set; }
    public double UltimateEnergyDemandHeating { get; set; }
    public double UltimateEnergyDemandHeatingByConsumption { get; set; }
    public double Co2EquivalentHeating { get; set; }
    public double Co2EquivalentHeatingByConsumption { get; set; }
    public double UltimateEnergyVolumeHeating { get; set; }
    public double UltimateEnergyVolumeHeatingByConsumption { get; set; }

    public double UltimateEnergyDemandSolarHeating { get; set; }
    public double UltimateEnergyDemandSolarHeatingByMainConsumption { get; set; }

    public double UltimateEnergyDemandAdditionalHeating { get; set; }
    public double UltimateEnergyDemandAdditionalHeatingByConsumption { get; set; }
    public double UltimateEnergyDemandAdditionalHeatingByMainConsumption { get; set; }
    public double Co2EquivalentAdditionalHeating { get; set; }
    public double Co2EquivalentAdditionalHeatingByConsumption { get; set; }
    public double Co2EquivalentAdditionalHeatingByMainConsumption { get; set; }
    public double UltimateEnergyVolumeAdditionalHeating { get; set; }
    public double UltimateEnergyVolumeAdditionalHeatingByConsumption { get; set; }
    public double UltimateEnergyVolumeAdditionalHeatingByMainConsumption { get; set; }

    public double PrimaryEnergyDemand { get; set; }

    public double ConsumptionFactor { get; set; }
    public double PrimaryConsumptionFactor { get; set; }
    public double AdditionalConsumptionFactor { get; set; }

    /// <summary>Percent above the draft demand of the input, 0 without one.</summary>
    public double DemandEnhancement { get; set; }

    public double ExteriorWallArea { get; set; }
    public double RoofArea { get; set; }
    public double TopFloorCeilingArea { get; set; }
    public double BottomFloorCeilingArea { get; set; }
    public double WindowArea { get; set; }

    /// <summary>Null unless the input asks for investment costs.</summary>
    public InvestmentContainer? KvaroInvestmentCosts { get; set; }

    /// <summary>Heat demands of the building in Wh per year.</summary>
    public double BuildingHeatingDemand { get; set; }
    public double BuildingHotWaterDemand { get; set; }
}
