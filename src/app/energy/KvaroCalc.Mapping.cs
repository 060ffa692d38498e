using Kvaro.Data.Gebauede;
using Kvaro.Geometrie;
using Pelvora.Core;
using Pelvora.Model;
using static Kvaro.Data.Gebauede.CHeatingData;

namespace Pelvora.Energy;

// Describes the house in the words of the energy check.
public sealed partial class KvaroCalc
{
    private const double UsualOilConsumption = 3000; // litres a year

    public static SourceType GetSourceType(EnumClasses.eBrennstoff brennstoff) => GetFuel(brennstoff).Source;

    public static StateType GetStateType(EnumClasses.eBrennstoff brennstoff) => GetFuel(brennstoff).State;

    /// <summary>The first year of a construction-age class 0 to 7, this year for any other.</summary>
    public static int GetYear(int baualtersklasse)
    {
        var typologie = (EnumClasses.HausTypologie)baualtersklasse;
        return Enum.IsDefined(typologie) ? Bauteil.GetBaujahrFromTypologie(typologie) : DateTime.Today.Year;
    }

    internal static CGebaeudeData CreateData(EnergyCheckInput input)
    {
        var (ground, roof) = (CreateStorey(), CreateStorey());
        var basement = input is { KellerAktiv: true, KellerBeheizt: true } ? CreateStorey() : null;
        var roofIsHeated = input is { DachActive: true, DachBeheizt: true };
        var building = new CDataBuilding
        {
            DemandToConsumptionFactor = 1,
            DemandToConsumptionFactorPrimary = 1,
            DemandToConsumptionFactorAdditional = 1,
            BasicFloorArea = input.Grundflaeche,
            HeatedFloorArea = input.Grundflaeche * input.AnzahlEtagen,
            StoreyCount = input.AnzahlEtagen,
            YearOfConstruction = input.Baujahr,
            Type = input.HausNutzung switch
            {
                EnumClasses.HouseUse.Einfamilien => 1,
                EnumClasses.HouseUse.Zweifamilien => 4,
                _ => 2,
            },
            LocationType = input.HausLage switch
            {
                EnumClasses.HouseSituation.Freistehend => 1,
                EnumClasses.HouseSituation.Eckhaus => 2,
                _ => 3,
            },
            BasementExists = input.KellerAktiv,
            BasementIsHeated = basement is not null,
            RoofAreaExists = true,
            RoofAreaIsHeated = roofIsHeated,
            VentilationHeatRecoveryYOC = 2009,
            VentilationHeatRecoveryType = roofIsHeated ? 2 : 0, // ducts in a heated attic lie inside the envelope
        };
        var data = new CGebaeudeData
        {
            BuildingOwner = input.Owner,
            BuildingAddress = new CDataAddress
            {
                PostCode = input.Owner.PostCode,
                City = input.Owner.City,
                StreetName = input.Owner.StreetName,
                StreetNumber = input.Owner.StreetNumber,
            },
            Building = building,
            BuildingStoreyRoofArea = roof,
            BuildingStoreyGround = ground,
            BuildingStoreyBasement = basement,
            UpperHeatedStorey = roofIsHeated ? roof : ground,
            LowerHeatedStorey = basement ?? ground,
            WaterData = new CHotWaterData
            {
                HasCirculation = input.Warmwassererzeugung_mit_Zirkulation,
                HasSolarSupport = input.Warmwassererzeugung_ueber_Solar,
                IsCentral = input.WaermeErzeugerWasser != EnumClasses.eWaermeerzeugerWarmwasser.Dezentral,
            },
        };
        building.Geometrie = new CGeometrie(data);
        building.UseableFloorArea = building.Geometrie.NutzflaecheEnEV();
        data.HeatingDevice = CreateHeating(input, building.UseableFloorArea);
        SetConsumption(data.HeatingDevice, input.Verbraeuche, data.Config);
        return data;
    }

    private static CStoreyData CreateStorey() =>
        new() { ConstructionWall = 1, ConstructionCeilling = 1, ConstructionFloor = 1, InsulationWindow = 2 };

    private static CHeatingData CreateHeating(EnergyCheckInput input, double useableFloorArea)
    {
        var year = Math.Max(input.WaermeErzeuger_Alter.Year, input.Baujahr);
        var source = GetSourceType(input.Brennstoff);
        return new CHeatingData
        {
            Type = DeviceType.Boiler,
            YearOfConstruction = year,
            IsCentral = input.WaermeUebergabe != EnumClasses.eWaermeUebergabe.Dezentral,
            FuelPrice = 0.48,
            NominalPower = input.Leistung_Ist == 0 ? EstimatePower(useableFloorArea, year) : input.Leistung_Ist,
            Source = source,
            State = GetStateType(input.Brennstoff),
            HeatSource = source,
        };
    }

    /// <summary>The usual power in kW of a boiler of that year.</summary>
    private static double EstimatePower(double useableFloorArea, int year) => year switch
    {
        <= 1977 => 3.5 * Math.Sqrt(useableFloorArea),
        <= 1986 => 2.2 * Math.Pow(useableFloorArea, 0.55),
        <= 1994 => Math.Pow(useableFloorArea, 0.6) + 1.2,
        _ => 0.42 * Math.Pow(useableFloorArea, 0.7),
    };

    /// <summary>Takes the first usable period; without one, the past year with the energy of a usual amount of oil.</summary>
    private static void SetConsumption(CHeatingData heating, IEnumerable<EnergyCheckInput.Verbrauchsperiode> periods, Kvaro.Config config)
    {
        foreach (var period in periods)
        {
            heating.Consumption = period.Verbrauchswert;
            heating.ConsumptionStart = period.Periode_Von;
            heating.ConsumptionEnd = period.Periode_Bis;
            if (heating.HasUsableConsumption)
                return;
        }

        var year = DateTime.Today.Year - 1;
        heating.Consumption = UsualOilConsumption * GetHeizwert(config, SourceType.Oil) / GetHeizwert(config, heating.Source);
        heating.ConsumptionStart = new DateTime(year, 1, 1);
        heating.ConsumptionEnd = new DateTime(year, 12, 31);
        heating.IsConsumptionAssumed = true;
    }

    private static (SourceType Source, StateType State) GetFuel(EnumClasses.eBrennstoff brennstoff) => brennstoff switch
    {
        EnumClasses.eBrennstoff.Heizoel => (SourceType.Oil, StateType.Liquid),
        EnumClasses.eBrennstoff.Erdgas_E or EnumClasses.eBrennstoff.Erdgas_LL
            or EnumClasses.eBrennstoff.Stadtgas or EnumClasses.eBrennstoff.FluessigGas => (SourceType.Gas, StateType.Gaseous),
        EnumClasses.eBrennstoff.Steinkohle or EnumClasses.eBrennstoff.Koks
            or EnumClasses.eBrennstoff.Braunkohle => (SourceType.Coal, StateType.Solid),
        EnumClasses.eBrennstoff.StueckHolz or EnumClasses.eBrennstoff.HolzHackschnitzel => (SourceType.Wood, StateType.Solid),
        EnumClasses.eBrennstoff.HolzPellets => (SourceType.WoodPellets, StateType.Pellets),
        EnumClasses.eBrennstoff.StromMix or EnumClasses.eBrennstoff.StromMix_Hilfsenergie
            or EnumClasses.eBrennstoff.StromMix_Nachtstrom
            or EnumClasses.eBrennstoff.StromMix_Sondertarif => (SourceType.Electricity, StateType.Solid),
        EnumClasses.eBrennstoff.KraftWaerme_Fossil or EnumClasses.eBrennstoff.KraftWaerme_Regenerativ
            or EnumClasses.eBrennstoff.Heizwerk_Fossil
            or EnumClasses.eBrennstoff.Heizwerk_Regenerativ => (SourceType.Geothermal, StateType.Solid),
        EnumClasses.eBrennstoff.Sonnen_Energie => (SourceType.Solar, StateType.Solid),
        EnumClasses.eBrennstoff.Heizungswasser => (SourceType.GroundWater, StateType.Liquid),
        _ => (SourceType.None, StateType.Solid),
    };
}
