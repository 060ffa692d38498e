/*
 * Prices the refurbishment measures chosen for one house and adds them up. The measures are flags,
 * set one by one or from a bit mask by ParseBitVector. BerechneErgebnis then copies unit prices
 * into InvestmentContainer and runs the Calc methods of the measures that count. A Calc method
 * takes its price from the configuration, scales it by an area where the price depends on one,
 * stores the amount in the container and returns it for the sum. Set the flags first, because
 * BerechneErgebnis reads them when it is called.
 */
using Kvaro.Bedarf.Gebaeude;
using Kvaro.Data.Gebauede;
using KvaroCalcService;
using static Kvaro.Data.Gebauede.CHeatingData;

namespace Kvaro.Investment;

/// <summary>What refurbishing a house costs: choose the measures, then call <see cref="BerechneErgebnis"/>.</summary>
public class Investment(CGebaeudeData data)
{
    public bool InsulationRoof { get; set; }
    public bool InsulationOutsideWall { get; set; }
    public bool InsulationBasement { get; set; }
    public bool InsulationCeilling { get; set; }
    public bool InsulationWindowDoubleGlazed { get; set; }
    public bool InsulationWindowHeatAbsorbingDoubleGlazed { get; set; }
    public bool InsulationWindowHeatAbsorbingTrippleGlazed { get; set; }
    /// <summary>
    /// Stands for a new main generator of any priced kind, not only a condensing boiler:
    /// CalcMainHeatingDevice picks the price by the source in Data.HeatingDevice.
    /// </summary>
    public bool HeatingCondensingBoiler { get; set; }
    public bool HeatingSolarSupport { get; set; }
    public bool VentilationHeatRejection { get; set; }
    public bool DrinkingWaterSolarSupport { get; set; }
    public bool WoodBurningStove { get; set; }
    public bool HydraulicCompensation { get; set; }
    public bool PipeInsulation { get; set; }

    /// <summary>No measure of its own: the new heat generator burns another fuel than the old one.</summary>
    public bool NewEnergySource { get; set; }

    /// <summary>
    /// Areas come from Gebaeude, prices and the heating device from Data. Both start from the same
    /// record but are set separately, so replace them together.
    /// </summary>
    public CGebaeude Gebaeude { get; set; } = new(data);
    public CGebaeudeData Data { get; set; } = data;
    public InvestmentContainer InvestmentContainer { get; set; } = new();

    /// <summary>Adds the measures whose bits are set.</summary>
    public void ParseBitVector(int bits)
    {
        // The |= keeps a flag that is already set, so a clear bit never removes a measure. For
        // example, 0x41 adds roof insulation and the new heat generator.
        InsulationRoof |= (bits & 0x1) != 0;
        InsulationOutsideWall |= (bits & 0x2) != 0;
        InsulationBasement |= (bits & 0x4) != 0;
        InsulationCeilling |= (bits & 0x8) != 0;
        InsulationWindowDoubleGlazed |= (bits & 0x10) != 0;
        InsulationWindowHeatAbsorbingDoubleGlazed |= (bits & 0x20) != 0;
        HeatingCondensingBoiler |= (bits & 0x40) != 0;
        HeatingSolarSupport |= (bits & 0x80) != 0;
        DrinkingWaterSolarSupport |= (bits & 0x100) != 0;
        VentilationHeatRejection |= (bits & 0x200) != 0;
        InsulationWindowHeatAbsorbingTrippleGlazed |= (bits & 0x400) != 0;
        WoodBurningStove |= (bits & 0x800) != 0;
        // The mask 0xFFF in CalculateAll ends one bit below this one, which is why the last three
        // flags stay untouched there.
        HydraulicCompensation |= (bits & 0x1000) != 0;
        PipeInsulation |= (bits & 0x2000) != 0;
        NewEnergySource |= (bits & 0x4000) != 0;
    }

    /// <summary>Adds every measure except hydraulic balancing, pipe insulation and a change of the fuel.</summary>
    public void CalculateAll() => ParseBitVector(0xFFF);

    /// <summary>The cost of all chosen measures. Of several kinds of windows only the best counts, and one kind of solar support.</summary>
    public double BerechneErgebnis()
    {
        UebernehmePreise();
        var summe = 0.0;
        if (InsulationRoof)
            summe += CalcInsulationRoof();
        if (InsulationOutsideWall)
            summe += CalcInsulationOutsideWall();
        if (InsulationBasement)
            summe += CalcInsulationBasement();
        if (InsulationCeilling)
            summe += CalcInsulationCeilling();
        summe += BerechneFenster();
        if (HeatingCondensingBoiler)
            summe += CalcMainHeatingDevice();
        // Solar support for heating wins. With both flags set, the one for drinking water is
        // neither added nor written to the container.
        if (HeatingSolarSupport)
            summe += CalcHeatingSolarSupport();
        else if (DrinkingWaterSolarSupport)
            summe += CalcDrinkingWaterSolarSupport();
        if (VentilationHeatRejection)
            summe += CalcVentilationHeatRejection();
        if (WoodBurningStove)
            summe += CalcWoodBurningStove();
        if (HydraulicCompensation)
            summe += CalcHydraulicCompensation();
        if (PipeInsulation)
            summe += CalcPipeInsulation();
        // The total is built from the returned amounts, not from the container, which can hold
        // more than was summed, such as double glazing priced beside triple glazing.
        return InvestmentContainer.TotalInvestmentCosts = summe;
    }

    /// <summary>
    /// The area excludes roof windows. Under a pitched roof with an unheated attic it is 0, and so
    /// is the cost, because there the top ceiling bounds the heated space.
    /// </summary>
    public double CalcInsulationRoof() =>
        InvestmentContainer.InsulationRoof = Preis("PriceInsulationRoofQm") * Gebaeude.Geometrie.NettoHuellflaecheDach();

    public double CalcInsulationOutsideWall() =>
        InvestmentContainer.InsulationOutsideWall = Preis("PriceInsulationOutsideWallQm") * Gebaeude.Geometrie.NettoHuellflaecheAW();

    public double CalcInsulationBasement() =>
        InvestmentContainer.InsulationBasement = Preis("PriceInsulationBasementQm") * Gebaeude.Geometrie.Grundflaeche;

    /// <summary>
    /// Takes the whole footprint, not the narrower ceiling that the geometry works out over a
    /// heated attic.
    /// </summary>
    public double CalcInsulationCeilling() =>
        InvestmentContainer.InsulationCeilling = Preis("PriceInsulationCeillingQm") * Gebaeude.Geometrie.Grundflaeche;

    /// <summary>
    /// The window area is derived, not recorded: an eighth of the usable area, plus a twentieth of
    /// the roof over a heated attic. A heated volume of 500 m³ gives about 160 m² of usable area
    /// and so 20 m² of facade windows.
    /// </summary>
    public double CalcInsulationWindowDoubleGlazed() =>
        InvestmentContainer.InsulationWindowDoubleGlazed =
            Preis("PriceInsulationWindowDoubleGlazedQm") * Gebaeude.Geometrie.NettoFensterflaeche();

    public double CalcInsulationWindowHeatAbsorbingDoubleGlazed() =>
        InvestmentContainer.InsulationWindowHeatAbsorbingDoubleGlazed =
            Preis("PriceInsulationWindowHeatAbsorbingDoubleGlazedQm") * Gebaeude.Geometrie.NettoFensterflaeche();

    public double CalcInsulationWindowHeatAbsorbingTrippleGlazed() =>
        InvestmentContainer.InsulationWindowHeatAbsorbingTrippleGlazed =
            Preis("PriceInsulationWindowHeatAbsorbingTrippleGlazedQm") * Gebaeude.Geometrie.NettoFensterflaeche();

    /// <summary>A new generator of the kind that the house has; 0 for a kind without a price.</summary>
    public double CalcMainHeatingDevice()
    {
        var heating = Data.HeatingDevice.Required();
        // The heat source matters only for electricity. An electric generator that draws on
        // GroundSoil gets PriceNewHeatingHeatpipeSoil, while oil, gas and pellets match whatever
        // the heat source is.
        var (preis, wechsel) = (heating.Source, heating.HeatSource) switch
        {
            (SourceType.Oil, _) => ("PriceHeatingCondensingBoiler", "PriceHeatingCondensingBoilerToOil"),
            (SourceType.Gas, _) => ("PriceNewHeatingGas", "PriceNewHeatingGasSwitch"),
            (SourceType.WoodPellets, _) => ("PriceNewHeatingWoodPellets", "PriceNewHeatingWoodPelletsSwitch"),
            (SourceType.Electricity, SourceType.AtmosphericAir) => ("PriceNewHeatingHeatpipeAir", "PriceNewHeatingHeatpipeAirSwitch"),
            (SourceType.Electricity, SourceType.GroundSoil) => ("PriceNewHeatingHeatpipeSoil", "PriceNewHeatingHeatpipeSoilSwitch"),
            (SourceType.Electricity, SourceType.GroundWater) => ("PriceNewHeatingHeatpipeWater", "PriceNewHeatingHeatpipeWaterSwitch"),
            _ => ("", ""),
        };
        // The surcharge for changing the fuel is added only here, so NewEnergySource costs nothing
        // unless HeatingCondensingBoiler is chosen too.
        return InvestmentContainer.HeatingMainDevice = Preis(preis) + (NewEnergySource ? Preis(wechsel) : 0);
    }

    public double CalcHeatingSolarSupport() =>
        InvestmentContainer.HeatingSolarSupport = BerechneSolar("PriceHeatingSolarSupport");

    public double CalcDrinkingWaterSolarSupport() =>
        InvestmentContainer.DrinkingWaterSolarSupport = BerechneSolar("PriceDrinkingWaterSolarSupport");

    /// <summary>
    /// Counts the full storeys only, without a heated attic or cellar: 75 m² on two storeys are
    /// priced as 150 m².
    /// </summary>
    public double CalcVentilationHeatRejection() =>
        InvestmentContainer.VentilationHeatRejection =
            Preis("PriceVentilationHeatRejectionQm") * Gebaeude.Geometrie.Grundflaeche * Gebaeude.Geometrie.Geschosse;

    public double CalcWoodBurningStove() => InvestmentContainer.WoodBurningStove = Preis("PriceWoodBurningStove");

    /// <summary>
    /// Uses the heated floor area recorded for the building, not one derived from the geometry, and
    /// throws when there is no building record.
    /// </summary>
    public double CalcHydraulicCompensation() =>
        InvestmentContainer.HydraulicCompensation =
            Preis("PriceHydraulicCompensationQm") * Gebaeude.Data.Building.Required().HeatedFloorArea;

    public double CalcPipeInsulation() => InvestmentContainer.PipeInsulation = Preis("PricePipeInsulation");

    /// <summary>
    /// Copies the unit prices and the solar limits into the container whether or not their measure
    /// is chosen, so that a reader of the result sees them beside the amounts.
    /// </summary>
    private void UebernehmePreise()
    {
        var config = Data.Config;
        var result = InvestmentContainer;
        result.SolarSupportFlatMaxSqm = config.Required("SolarSupportFlatMaxQm");
        result.SolarSupportFlatFactor = config.Required("SolarSupportFlatFactor");
        result.HeatingCondensingBoilerChange = config.Required("PriceHeatingCondensingBoilerToOil");
        result.HeatingCondensingBoilerDevice = config.Required("PriceHeatingCondensingBoiler");
        result.InsulationBasementSqm = config.Required("PriceInsulationBasementQm");
        result.InsulationCeillingSqm = config.Required("PriceInsulationCeillingQm");
        result.InsulationOutsideWallSqm = config.Required("PriceInsulationOutsideWallQm");
        result.InsulationRoofSqm = config.Required("PriceInsulationRoofQm");
        result.InsulationWindowDoubleGlazedSqm = config.Required("PriceInsulationWindowDoubleGlazedQm");
        result.InsulationWindowHeatAbsorbingDoubleGlazedSqm = config.Required("PriceInsulationWindowHeatAbsorbingDoubleGlazedQm");
        result.InsulationWindowHeatAbsorbingTrippleGlazedSqm = config.Required("PriceInsulationWindowHeatAbsorbingTrippleGlazedQm");
        result.VentilationHeatRejectionSqm = config.Required("PriceVentilationHeatRejectionQm");
        result.HydraulicCompensationSqm = config.Required("PriceHydraulicCompensationQm");
        // This is the same property that CalcPipeInsulation writes, from the same key. The sum
        // counts the price only when the measure is chosen.
        result.PipeInsulation = config.Required("PricePipeInsulation");
    }

    // Every chosen kind is priced for comparison, but a house gets its windows once.
    private double BerechneFenster()
    {
        // The Calc methods also write to the container, so both double glazings must run before
        // the early return for triple glazing, or their amounts would be missing from the
        // comparison.
        var doppel = InsulationWindowDoubleGlazed ? CalcInsulationWindowDoubleGlazed() : 0;
        var iso = InsulationWindowHeatAbsorbingDoubleGlazed ? CalcInsulationWindowHeatAbsorbingDoubleGlazed() : 0;
        if (InsulationWindowHeatAbsorbingTrippleGlazed)
            return CalcInsulationWindowHeatAbsorbingTrippleGlazed();
        // Heat-absorbing glazing goes before plain double glazing; with neither chosen, doppel is
        // 0.
        return InsulationWindowHeatAbsorbingDoubleGlazed ? iso : doppel;
    }

    /// <summary>A flat price up to a certain usable area, then a reduced share of it for each further m².</summary>
    private double BerechneSolar(string key)
    {
        var pauschale = Data.Config.Required(key);
        var grenze = Data.Config.Required("SolarSupportFlatMaxQm");
        var nutzflaeche = Gebaeude.Geometrie.NutzflaecheEnEV();
        // With a flat price of 5000, a limit of 100 m² and a factor of 0.5, a usable area of 140
        // m² costs 5000 + 5000 / 100 * 0.5 * 40 = 6000. At exactly the limit the flat price still
        // holds. The limit must be above 0, because it divides the price.
        return nutzflaeche > grenze
            ? pauschale + pauschale / grenze * Preis("SolarSupportFlatFactor") * (nutzflaeche - grenze)
            : pauschale;
    }

    /// <summary>
    /// A price that is not configured counts as 0, so its measure adds nothing to the sum instead
    /// of stopping the calculation.
    /// </summary>
    private double Preis(string key) => Data.Config.ValueOrZero(key);
}
