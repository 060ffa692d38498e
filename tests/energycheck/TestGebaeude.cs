/*
 * Supplies the building on which the calculation tests run. Create fills in defaults, applies the
 * caller's change, and only then derives the geometry and the usable floor area. A change to the
 * dimensions therefore reaches both derived values.
 */
using Kvaro.Data.Gebauede;
using Kvaro.Geometrie;
using static Kvaro.Data.Gebauede.CHeatingData;

namespace Pelvora.Tests.EnergyCheck;

/// <summary>A detached house of 1965 on 100 m² with two storeys and an unheated attic, heated by a gas boiler of 1990.</summary>
internal static class TestGebaeude
{
    /// <summary>
    /// A usable area set inside the change is overwritten at the end; tests that need a certain one
    /// assign it after Create returns.
    /// </summary>
    public static CGebaeudeData Create(Action<CGebaeudeData>? change = null)
    {
        // One object serves as ground, roof, upper and lower storey, so altering it through one
        // property alters it for the others.
        var storey = new CStoreyData { ConstructionWall = 1, ConstructionCeilling = 1, ConstructionFloor = 1, InsulationWindow = 2 };
        var data = new CGebaeudeData
        {
            BuildingAddress = new CDataAddress { PostCode = "99084" },
            Building = new CDataBuilding
            {
                BasicFloorArea = 100,
                HeatedFloorArea = 200,
                StoreyCount = 2,
                LocationType = 1,
                YearOfConstruction = 1965,
                RoofAreaExists = true,
                VentilationHeatRecoveryYOC = 2009,
                DemandToConsumptionFactor = 1,
                DemandToConsumptionFactorPrimary = 1,
                DemandToConsumptionFactorAdditional = 1,
            },
            BuildingStoreyGround = storey,
            BuildingStoreyRoofArea = storey,
            UpperHeatedStorey = storey,
            LowerHeatedStorey = storey,
            HeatingDevice = new CHeatingData
            {
                YearOfConstruction = 1990,
                IsCentral = true,
                Source = SourceType.Gas,
                HeatSource = SourceType.Gas,
                NominalPower = 20,
                Consumption = 2000,
                ConsumptionStart = new DateTime(2025, 1, 1),
                ConsumptionEnd = new DateTime(2025, 12, 31),
            },
            WaterData = new CHotWaterData { IsCentral = true },
        };
        // The change may replace parts of the data but must leave Building set, since the next
        // steps write to it.
        change?.Invoke(data);
        data.Building.Geometrie = new CGeometrie(data);
        data.Building.UseableFloorArea = data.Building.Geometrie.NutzflaecheEnEV();
        return data;
    }
}
