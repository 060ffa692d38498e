using Kvaro.Bedarf.Anlage;
using Kvaro.Bedarf.Gebaeude;
using Kvaro.Data.Gebauede;
using Kvaro.Geometrie;
using KvaroCalcService;
using static Kvaro.Data.Gebauede.CHeatingData;

namespace Kvaro.Bedarf.Berechnung;

/// <summary>One run of the demand calculation: fill <see cref="Data"/>, then call <see cref="BerechneErgebnis"/>.</summary>
public partial class CVorgang
{
    public CGebaeudeData Data { get; set; } = new();

    /// <summary>The building model of the latest run.</summary>
    public CGebaeude? Gebaeude { get; private set; }

    /// <summary>The demand, or null when the geometry of the building names something that it lacks.</summary>
    public EnergyContainer? BerechneErgebnis()
    {
        var building = Data.Building.Required();
        var heating = Data.HeatingDevice.Required();
        if (building.Geometrie.Required().Mangel != EMangel.Keiner)
            return null;

        var gebaeude = Gebaeude = ErstelleGebaeude(building);
        var zusatz = FindeZusatzheizung();
        SetzeHeizung(gebaeude, zusatz);
        SetzeWarmwasser(gebaeude);
        SetzeLueftungsanlage(gebaeude);

        var geometrie = gebaeude.Geometrie;
        var result = new EnergyContainer
        {
            UseableFloorArea = geometrie.NutzflaecheEnEV(),
            BottomFloorCeilingArea = geometrie.NettoHuellflaecheBoden(),
            TopFloorCeilingArea = geometrie.NettoHuellflaecheOGD(),
            WindowArea = geometrie.NettoFensterflaeche(),
            RoofArea = geometrie.NettoHuellflaecheDach(),
            ExteriorWallArea = geometrie.NettoHuellflaecheAW(),
            BuildingHotWaterDemand = gebaeude.WarmwasserWaermebedarf(),
            BuildingHeatingDemand = gebaeude.Heizwaermebedarf(),
        };
        var end = Energiebedarf(gebaeude, result, ETypEnergiebedarf.End);
        var primaer = Energiebedarf(gebaeude, result, ETypEnergiebedarf.Primaer);

        var area = result.UseableFloorArea;
        result.UltimateEnergyDemand = end.Gesamt / area;
        result.UltimateEnergyDemandHeating = end.Heizung / area;
        result.UltimateEnergyVolumeHeating = end.Heizung / Heizwert(heating);
        result.PrimaryEnergyDemand = primaer.Gesamt / area;
        result.Co2EquivalentHeating = primaer.Heizung / area * heating.GetCo2Factor(Data.Config);
        if (end.Solar > 0)
            result.UltimateEnergyDemandSolarHeating = end.Solar / area;
        if (end.ZusatzHeizung > 0)
        {
            var heizwert = Data.Config.Required(zusatz.Brennstoff == EBrennstoff.Gas ? "Heizwert_Erdgas" : "Heizwert_Holz");
            result.UltimateEnergyVolumeAdditionalHeating = end.ZusatzHeizung / heizwert;
            result.UltimateEnergyDemandAdditionalHeating = end.ZusatzHeizung / area;
        }

        foreach (var generator in Data.HeatingAdditional)
            result.Co2EquivalentAdditionalHeating += primaer.ZusatzHeizung / area * generator.GetCo2Factor(Data.Config);

        if (building.DraftDemand > 0)
            result.DemandEnhancement = 100 / building.DraftDemand * result.UltimateEnergyDemand - 100;
        BestimmeVerbrauchsfaktoren(building, result);
        RechneAufVerbrauchUm(result);
        result.KvaroInvestmentCosts = BerechneInvestition(building, gebaeude);
        return result;
    }

    private CGebaeude ErstelleGebaeude(CDataBuilding building)
    {
        var ground = Data.BuildingStoreyGround.Required();
        var upper = Data.UpperHeatedStorey.Required();
        var lower = Data.LowerHeatedStorey.Required();
        var roof = building.RoofAreaExists ? Data.BuildingStoreyRoofArea.Required() : upper;
        var gebaeude = new CGebaeude(Data) { Fenstertyp = (EFenstertyp)ground.InsulationWindow };
        gebaeude.UWerte.Baujahr = building.YearOfConstruction;
        Setze(EHuellflaechentyp.Dach, roof.ConstructionCeilling, roof.InsulationCeilling);
        Setze(EHuellflaechentyp.OGD, upper.ConstructionCeilling, upper.InsulationCeilling);
        Setze(EHuellflaechentyp.Wand, ground.ConstructionWall, ground.InsulationWall);
        Setze(EHuellflaechentyp.Boden, lower.ConstructionFloor, lower.InsulationFloor);
        return gebaeude;

        void Setze(EHuellflaechentyp typ, int bauweise, List<CInsulationData> gedaemmt)
        {
            gebaeude.Bauweisen[(int)typ] = (EBauweise)bauweise;
            gebaeude.Gedaemmt[(int)typ] = gedaemmt;
        }
    }

    private static CAnlagen.EnergieContainer Energiebedarf(CGebaeude gebaeude, EnergyContainer result, ETypEnergiebedarf typ)
    {
        var energie = gebaeude.Anlagen.Energiebedarf(
            result.BuildingHotWaterDemand, result.BuildingHeatingDemand, result.UseableFloorArea, typ);
        return energie with
        {
            Gesamt = Math.Max(0, energie.Gesamt),
            Heizung = Math.Max(0, energie.Heizung),
            ZusatzHeizung = Math.Max(0, energie.ZusatzHeizung),
        };
    }

    private double Heizwert(CHeatingData heating) => heating.Source switch
    {
        SourceType.Gas => Data.Config.Required("Heizwert_Erdgas"),
        SourceType.Electricity => 1.0,
        _ => Data.Config.Required("Heizwert_Heizoel"),
    };

    /// <summary>Derives the factors that the input leaves at 1 from its reference consumption, and keeps them in the input.</summary>
    private static void BestimmeVerbrauchsfaktoren(CDataBuilding building, EnergyContainer result)
    {
        result.ConsumptionFactor = building.DemandToConsumptionFactor = Faktor(
            building.DemandToConsumptionFactor, building.DraftConsumption, building.DraftDemand, result.UltimateEnergyDemand);
        result.PrimaryConsumptionFactor = building.DemandToConsumptionFactorPrimary = Faktor(
            building.DemandToConsumptionFactorPrimary,
            building.DraftConsumptionPrimary,
            building.DraftDemandPrimary,
            result.UltimateEnergyDemandHeating);
        result.AdditionalConsumptionFactor = building.DemandToConsumptionFactorAdditional = Faktor(
            building.DemandToConsumptionFactorAdditional,
            building.DraftConsumptionAdditional,
            building.DraftDemandAdditional,
            result.UltimateEnergyDemandAdditionalHeating);

        static double Faktor(double faktor, double verbrauch, double bedarf, double berechneterBedarf)
        {
            if (bedarf <= 0)
                bedarf = berechneterBedarf;

            // Without any demand there is no ratio; a factor of 0 would make every corrected value infinite.
            return faktor == 1 && verbrauch > 0 && bedarf > 0 ? bedarf / verbrauch : faktor;
        }
    }

    private static void RechneAufVerbrauchUm(EnergyContainer result)
    {
        var gesamt = 1 / result.ConsumptionFactor;
        var haupt = 1 / result.PrimaryConsumptionFactor;
        var zusatz = 1 / result.AdditionalConsumptionFactor;

        result.UltimateEnergyDemandByConsumption = result.UltimateEnergyDemand * gesamt;
        result.UltimateEnergyDemandHeatingByConsumption = result.UltimateEnergyDemandHeating * haupt;
        result.UltimateEnergyVolumeHeatingByConsumption = result.UltimateEnergyVolumeHeating * haupt;
        result.Co2EquivalentHeatingByConsumption = result.Co2EquivalentHeating * haupt;

        result.UltimateEnergyDemandSolarHeatingByMainConsumption = result.UltimateEnergyDemandSolarHeating * gesamt;

        result.UltimateEnergyVolumeAdditionalHeatingByConsumption = result.UltimateEnergyVolumeAdditionalHeating * zusatz;
        result.UltimateEnergyVolumeAdditionalHeatingByMainConsumption = result.UltimateEnergyVolumeAdditionalHeating * gesamt;
        result.UltimateEnergyDemandAdditionalHeatingByConsumption = result.UltimateEnergyDemandAdditionalHeating * zusatz;
        result.UltimateEnergyDemandAdditionalHeatingByMainConsumption = result.UltimateEnergyDemandAdditionalHeating * gesamt;
        result.Co2EquivalentAdditionalHeatingByConsumption = result.Co2EquivalentAdditionalHeating * zusatz;
        result.Co2EquivalentAdditionalHeatingByMainConsumption = result.Co2EquivalentAdditionalHeating * haupt;
    }

    private InvestmentContainer? BerechneInvestition(CDataBuilding building, CGebaeude gebaeude)
    {
        if (Data.Investment <= 0 && !building.CalculateInvestmentCosts)
            return null;

        var investment = new Investment.Investment(Data) { Gebaeude = gebaeude };
        if (building.CalculateInvestmentCosts)
            investment.CalculateAll();
        else
            investment.ParseBitVector(Data.Investment);
        investment.BerechneErgebnis();
        return investment.InvestmentContainer;
    }
}
