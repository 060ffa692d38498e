using System.Globalization;

namespace Kvaro;

/// <summary>The named settings of the energy check. Each value keeps the type that its readers expect.</summary>
public class Config
{
    public Dictionary<string, object> Values { get; } = new()
    {
        ["Secret"] = "",
        ["Version"] = "standard",
        ["RequireKey"] = true,
        ["Klimadaten_Hostname"] = "", // not asked until set
        ["Klimadaten_Port"] = 82,
        ["SendCustomerMail"] = false,

        // kWh per unit of the fuel
        ["Heizwert_Heizoel"] = 10.08,
        ["Heizwert_Erdgas"] = 10.47,
        ["Heizwert_Holz"] = 2100.0,
        ["Heizwert_Holzpellets"] = 4.9,
        ["Heizwert_Strom"] = 1.0,

        // kg per kWh, "Co2_" and the name of the source
        ["Co2_Oil"] = 0.302,
        ["Co2_Gas"] = 0.24,
        ["Co2_Wood"] = 0.014,
        ["Co2_WoodPellets"] = 0.045,
        ["Co2_Electricity"] = 0.605,

        ["MailTemplate"] = "templates/mail_global.tmpl",
        ["MailTemplateAdmin"] = "templates/mail_admin.tmpl",
        ["MailTemplateUser"] = "templates/mail_user.tmpl",
        ["MailSubject"] = "Anfrage aus dem Online-Vantalisk",
        ["MailSubjectUser"] = "Ihre Kontaktanfrage \uFFFDber den Online-Vantalisk", // the damaged letter belongs to the given text
        ["MailTo"] = "",
        ["MailFrom"] = "",
        ["MailFromName"] = "Brasselwick Software GmbH",
        ["MailAsHtml"] = true,
        ["MailSmtp"] = "",
        ["MailSmtpPort"] = 25,
        ["MailSmtpUser"] = "",
        ["MailSmtpPass"] = "",

        ["PreisHeizoel"] = 59.66,
        ["PreisErdgas"] = 5.59,
        ["PreisErdgasgrund"] = 180.37,

        ["LeistungBrennwertkessel"] = 17, // kW, the smallest new boiler
        ["HydraulicCompensationTo1977"] = 2.0, // kWh saved per m² of usable area
        ["HydraulicCompensation1978To1994"] = 5.0,
        ["HydraulicCompensationFrom1995"] = 10.0,
        ["PipeInsulation"] = 5.0,
        ["SolarEnergyShareInEnergyDemand"] = true,
        ["IsIWO"] = false,

        ["PriceInsulationRoofQm"] = 185.0,
        ["PriceInsulationOutsideWallQm"] = 100.0,
        ["PriceInsulationBasementQm"] = 20.0,
        ["PriceInsulationCeillingQm"] = 30.0,
        ["PriceInsulationWindowDoubleGlazedQm"] = 275.0,
        ["PriceInsulationWindowHeatAbsorbingDoubleGlazedQm"] = 290.0,
        ["PriceInsulationWindowHeatAbsorbingTrippleGlazedQm"] = 350.0,
        ["PriceHeatingCondensingBoiler"] = 6200.0,
        ["PriceHeatingCondensingBoilerToOil"] = 4200.0,
        ["PriceNewHeatingGas"] = 5500.0,
        ["PriceNewHeatingGasSwitch"] = 6500.0,
        ["PriceNewHeatingWoodPellets"] = 10200.0,
        ["PriceNewHeatingWoodPelletsSwitch"] = 6500.0,
        ["PriceNewHeatingHeatpipeSoil"] = 10200.0,
        ["PriceNewHeatingHeatpipeSoilSwitch"] = 6500.0,
        ["PriceNewHeatingHeatpipeWater"] = 10200.0,
        ["PriceNewHeatingHeatpipeWaterSwitch"] = 6500.0,
        ["PriceNewHeatingHeatpipeAir"] = 10200.0,
        ["PriceNewHeatingHeatpipeAirSwitch"] = 6500.0,
        ["PriceHeatingSolarSupport"] = 12000.0,
        ["PriceDrinkingWaterSolarSupport"] = 7000.0,
        ["SolarSupportFlatMaxQm"] = 120.0,
        ["SolarSupportFlatFactor"] = 0.9,
        ["PriceVentilationHeatRejectionQm"] = 50.0,
        ["PriceWoodBurningStove"] = 2800.0,
        ["PriceHydraulicCompensationQm"] = 3.33,
        ["PricePipeInsulation"] = 500.0,

        ["Debug"] = false,
        ["LogEnabled"] = false,
        ["LogLevel"] = 0,
        ["LogMethod"] = "file",
        ["LogFile"] = "logfiles/log.txt",
        ["LogFileError"] = "logfiles/log_error.txt",
    };

    /// <summary>A value that the calculation cannot do without: missing or of another type, it throws.</summary>
    public double Required(string key) => (double)Values[key];

    /// <summary>A value that counts as 0 when missing; whole numbers and numeric texts are taken too.</summary>
    public double ValueOrZero(string key) => Convert.ToDouble(Values.GetValueOrDefault(key), CultureInfo.InvariantCulture);
}
