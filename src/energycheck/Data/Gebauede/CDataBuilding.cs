using Kvaro.Geometrie;

namespace Kvaro.Data.Gebauede;

public class CDataBuilding
{
    /// <summary>The footprint of one storey in m².</summary>
    public double BasicFloorArea { get; set; }
    public double HeatedFloorArea { get; set; }
    public double UseableFloorArea { get; set; }

    /// <summary>Calculated demand over measured consumption. At 1 it is derived from the draft values below, where there are any.</summary>
    public double DemandToConsumptionFactor { get; set; }
    public double DemandToConsumptionFactorPrimary { get; set; }
    public double DemandToConsumptionFactorAdditional { get; set; }

    /// <summary>Reference values in kWh/(m²a); 0 means none.</summary>
    public double DraftConsumption { get; set; }
    public double DraftConsumptionPrimary { get; set; }
    public double DraftConsumptionAdditional { get; set; }
    public double DraftDemand { get; set; }
    public double DraftDemandPrimary { get; set; }
    public double DraftDemandAdditional { get; set; }

    /// <summary>1 single-family, 4 two-family, 2 multi-family house.</summary>
    public int Type { get; set; }

    /// <summary>1 detached, 2 end of terrace, 3 mid-terrace.</summary>
    public int LocationType { get; set; }

    /// <summary>Full storeys, without a heated cellar or attic.</summary>
    public int StoreyCount { get; set; }
    public int YearOfConstruction { get; set; }

    public bool UpperFloorExists { get; set; }
    public bool RoofAreaExists { get; set; }
    public bool RoofAreaIsHeated { get; set; }
    public bool BasementExists { get; set; }
    public bool BasementIsHeated { get; set; }

    public bool CalculateInvestmentCosts { get; set; }
    public bool HasVentilationHeatRecovery { get; set; }
    public bool HasHydraulicCompensation { get; set; }
    public bool HasPipeInsulation { get; set; }
    public int VentilationHeatRecoveryYOC { get; set; }

    /// <summary>Where the ducts run: 0 roof space, 1 cellar, 2 inside the heated envelope.</summary>
    public int VentilationHeatRecoveryType { get; set; }

    /// <summary>The record describes a planned variant instead of the house as found.</summary>
    public bool IsVariant { get; set; }
    public CGeometrie? Geometrie { get; set; }
}
