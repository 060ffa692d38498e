namespace Kvaro.Data.Gebauede;

/// <summary>All that the energy check knows of a house. What is not recorded yet is null.</summary>
public class CGebaeudeData : CData
{
    public CDataAddress? BuildingAddress { get; set; }
    public CDataOwner? BuildingOwner { get; set; }
    public CDataBuilding? Building { get; set; }

    public CStoreyData? BuildingStoreyRoofArea { get; set; }
    public CStoreyData? BuildingStoreyUpperFloor { get; set; }
    public CStoreyData? BuildingStoreyBasement { get; set; }
    public CStoreyData? BuildingStoreyGround { get; set; }

    /// <summary>The topmost and the lowest heated of the four storeys above.</summary>
    public CStoreyData? UpperHeatedStorey { get; set; }
    public CStoreyData? LowerHeatedStorey { get; set; }

    public CHeatingData? HeatingDevice { get; set; }
    public List<CHeatingData> HeatingAdditional { get; set; } = [];
    public CHotWaterData? WaterData { get; set; }

    /// <summary>The refurbishment measures to price, one bit each.</summary>
    public int Investment { get; set; }
    public double FuelPrice { get; set; }
}
