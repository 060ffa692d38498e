namespace Kvaro.Data.Gebauede;

public class CHeatingData
{
    public enum SourceType
    {
        None = 0,
        Oil = 1,
        Gas = 2,
        Coal = 3,
        Wood = 4,
        Electricity = 5,
        Solar = 6,
        Wind = 7,
        Geothermal = 8,
        AtmosphericAir = 9,
        GroundWater = 10,
        GroundSoil = 11,
        WoodPellets = 12,
    }

    public enum DeviceType
    {
        Boiler = 0,
        HeatPump = 1,
    }

    public enum StateType
    {
        Solid = 0,
        Liquid = 1,
        Gaseous = 2,
        Pellets = 3,
    }

    public int YearOfConstruction { get; set; }
    public bool IsCentral { get; set; }
    public bool IsAdditional { get; set; }

    /// <summary>Measured between the two dates, in the unit of the fuel.</summary>
    public double Consumption { get; set; }
    public double FuelPrice { get; set; }
    public DateTime ConsumptionStart { get; set; }
    public DateTime ConsumptionEnd { get; set; }

    /// <summary>The consumption is a usual value, because none was recorded.</summary>
    public bool IsConsumptionAssumed { get; set; }

    public double NominalPower { get; set; }
    public bool IsCondensing { get; set; }
    public bool IsLowTemperature { get; set; }
    public bool IsConstant { get; set; }
    public bool NewBurner { get; set; }
    public SourceType Source { get; set; }

    /// <summary>Where a heat pump takes its heat from.</summary>
    public SourceType HeatSource { get; set; }

    /// <summary>The part of the heat demand that an additional generator covers.</summary>
    public double HeatingShare { get; set; }
    public DeviceType Type { get; set; }
    public StateType State { get; set; }

    /// <summary>Whole days between the two dates.</summary>
    public int ConsumptionDays => (ConsumptionEnd - ConsumptionStart).Days;

    /// <summary>An amount over more than one day; anything else cannot be scaled to a year.</summary>
    public bool HasUsableConsumption => Consumption > 0 && double.IsFinite(Consumption) && ConsumptionDays > 1;

    /// <summary>kg CO2 per kWh, 0 for a source without a factor.</summary>
    public double GetCo2Factor(Config config) => config.ValueOrZero("Co2_" + Source);

    /// <summary>kWh per unit of the fuel.</summary>
    public static double GetHeizwert(Config config, SourceType source) => config.ValueOrZero(source switch
    {
        SourceType.Electricity => "Heizwert_Strom",
        SourceType.Wood => "Heizwert_Holz",
        SourceType.Gas => "Heizwert_Erdgas",
        SourceType.WoodPellets => "Heizwert_Holzpellets",
        _ => "Heizwert_Heizoel",
    });
}
