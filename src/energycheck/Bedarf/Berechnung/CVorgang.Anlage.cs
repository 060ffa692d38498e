/*
 * Translates the recorded data of a house into the systems that CAnlagen calculates with.
 * SetzeHeizung, SetzeWarmwasser and SetzeLueftungsanlage each add to a list in gebaeude.Anlagen
 * and pick their tables from the catalogue gebaeude.AK by device, fuel and year. SetzeHeizung
 * takes the additional heating in the form that FindeZusatzheizung returns. The years and the
 * circulation are read from gebaeude, so they must be set before these methods run, and a second
 * run on the same house would add the systems again.
 */
using Kvaro.Bedarf.Anlage;
using Kvaro.Bedarf.Gebaeude;
using Kvaro.Data.Gebauede;
using static Kvaro.Data.Gebauede.CHeatingData;

namespace Kvaro.Bedarf.Berechnung;

// Chooses the characteristic tables of the plant from the kind, the age and the fuel of what the house has.
public partial class CVorgang
{
    /// <summary>
    /// The fixed share of solar heating; a share entered for the solar generator does not change
    /// it.
    /// </summary>
    private const double AnteilSolar = 0.15f;

    /// <summary>
    /// Twelve zeros, so the expenditure factor is 0 as well: as a generator this makes the final
    /// energy 0, while DataNull with its factor of 1 passes the heat on unchanged.
    /// </summary>
    private static readonly double[] s_nichts = new double[12];

    /// <summary>The additional heating: its fuel, null without a stove, its share of the demand, and whether the sun heats too.</summary>
    private readonly record struct Zusatzheizung(EBrennstoff? Brennstoff, double Anteil, bool Solar);

    // The last generator that burns something gives the fuel, the last one with a share gives the share.
    private Zusatzheizung FindeZusatzheizung()
    {
        // 0.1 is the share when no generator states one. Fuel and share are kept apart: oil with
        // 0.3 followed by wood with 0 gives wood with 0.3.
        var zusatz = new Zusatzheizung(null, 0.1, false);
        foreach (var generator in Data.HeatingAdditional)
        {
            zusatz = generator.Source switch
            {
                SourceType.Oil => zusatz with { Brennstoff = EBrennstoff.Oel },
                SourceType.Gas => zusatz with { Brennstoff = EBrennstoff.Gas },
                SourceType.Coal => zusatz with { Brennstoff = EBrennstoff.Kohle },
                SourceType.Wood => zusatz with { Brennstoff = EBrennstoff.Holz },
                SourceType.Electricity => zusatz with { Brennstoff = EBrennstoff.Strom },
                SourceType.Solar => zusatz with { Solar = true },
                _ => zusatz,
            };
            if (generator.HeatingShare > 0)
                zusatz = zusatz with { Anteil = generator.HeatingShare };
        }

        return zusatz;
    }

    private void SetzeHeizung(CGebaeude gebaeude, Zusatzheizung zusatz)
    {
        var ak = gebaeude.AK;
        var heating = Data.HeatingDevice.Required();
        // Every other source, coal included, counts as oil.
        var brennstoff = heating.Source switch
        {
            SourceType.Gas => EBrennstoff.Gas,
            SourceType.Electricity => EBrennstoff.Strom,
            SourceType.Wood or SourceType.WoodPellets => EBrennstoff.Holz,
            _ => EBrennstoff.Oel,
        };
        var bereiche = gebaeude.Anlagen.Heizungsbereiche;
        if (heating.IsCentral)
        {
            // The year of the house decides here, not that of the heating, as the pipes are taken
            // to be as old as the building.
            var verteilung = NachBaujahr(
                gebaeude.BaujahrGeb, ak.Data7031ZentralVerteilung, ak.Data7033ZentralVerteilung, ak.Data7034ZentralVerteilung);
            // The main system goes in first and without a share, because AnteileBereich later
            // gives entry 0 what the others leave.
            bereiche.Add(new CHeizsystem(
                Waermeerzeuger(ak).Heizung, ak.DataNull, verteilung, ak.Data7010ZentralHThermostat, brennstoff));
        }
        else
        {
            // Without central heating the room stove is the generator, and its distribution comes
            // from the decentral hot-water tables: losses of 3.8 and a credit of 2 kWh/m² in a
            // house up to 1994, then 1.5 and 0.7.
            bereiche.Add(new CHeizsystem(ak.Data0000Einzelofen, ak.DataNull, DezentraleVerteilung(gebaeude), ak.DataNull, brennstoff));
        }

        // DataNull has the factor 1, so the energy of the solar system equals the heat it brings.
        // Keiner is the mark by which CAnlagen tells it from a stove. With both at 0.15 and 0.1,
        // the main heating covers 0.75.
        if (zusatz.Solar)
            bereiche.Add(new CHeizsystem(ak.DataNull, ak.DataNull, ak.DataNull, ak.DataNull, EBrennstoff.Keiner) { Anteil = AnteilSolar });
        if (zusatz.Brennstoff is { } ofen)
            bereiche.Add(new CHeizsystem(ak.Data0000Einzelofen, ak.DataNull, ak.DataNull, ak.DataNull, ofen) { Anteil = zusatz.Anteil });
    }

    private void SetzeWarmwasser(CGebaeude gebaeude)
    {
        var ak = gebaeude.AK;
        var heating = Data.HeatingDevice.Required();
        var water = Data.WaterData.Required();
        var art = (EWarmwasser)water.HeaterType;
        // An unlisted kind also gets a system, since AnteileBereich needs an entry in the list.
        // Its zero generator makes the final energy 0, but the credit of its pipes still counts.
        var system = art switch
        {
            EWarmwasser.Heizkessel => new CHeizsystem(
                Waermeerzeuger(ak).Warmwasser,
                ak.DataNull,
                ZentraleVerteilung(gebaeude),
                ak.DataNull,
                WarmwasserBrennstoff(heating)),
            EWarmwasser.Elektrospeicher => new CHeizsystem(
                ak.Data6190ElektroKleinspeicher,
                ak.Data6070ElektroKleinspeicher,
                DezentraleVerteilung(gebaeude),
                ak.DataNull,
                EBrennstoff.Strom),
            EWarmwasser.Gasdurchlauferhitzer => new CHeizsystem(
                gebaeude.BaujahrHeizung <= 1994 ? ak.Data6211GasDurchlauf : ak.Data6212GasDurchlauf,
                ak.DataNull,
                DezentraleVerteilung(gebaeude),
                ak.DataNull,
                EBrennstoff.Gas),
            EWarmwasser.Therme => new CHeizsystem(
                gebaeude.BaujahrHeizung <= 1994 ? ak.Data6171Therme : ak.Data6172Therme,
                ak.DataNull,
                NachBaujahr(
                    gebaeude.BaujahrGeb, ak.Data6021VerteilungWWZentral, ak.Data6023VerteilungWWZentral, ak.Data6024VerteilungWWZentral),
                ak.DataNull,
                EBrennstoff.Gas),
            _ => new CHeizsystem(s_nichts, s_nichts, DezentraleVerteilung(gebaeude), ak.DataNull, EBrennstoff.Keiner),
        };
        gebaeude.Anlagen.Warmwasserbereiche.Add(system);
        // Only hot water from the central generator can use the solar store. The flag makes
        // CAnlagen lower the heat demand and add the electricity of the store.
        gebaeude.Anlagen.Solarpuffer = art == EWarmwasser.Heizkessel && water.HasSolarSupport;
    }

    /// <summary>
    /// A heat pump runs on electricity whatever source is entered. A device that is neither heat
    /// pump nor boiler gives Keiner, in step with the zero table that Waermeerzeuger returns for
    /// its hot water.
    /// </summary>
    private static EBrennstoff WarmwasserBrennstoff(CHeatingData heating) => heating.Type switch
    {
        DeviceType.HeatPump => EBrennstoff.Strom,
        DeviceType.Boiler => heating.Source switch
        {
            SourceType.WoodPellets => EBrennstoff.Holz,
            SourceType.Gas => EBrennstoff.Gas,
            _ => EBrennstoff.Oel,
        },
        _ => EBrennstoff.Keiner,
    };

    // There is always a ventilation system, also in a house without heat recovery.
    private void SetzeLueftungsanlage(CGebaeude gebaeude)
    {
        var ak = gebaeude.AK;
        var building = Data.Building.Required();
        var baujahr = building.VentilationHeatRecoveryYOC;
        // The limits are not those of the ducts below: a system of 1985 gets the oldest device
        // table but the middle duct table, as NachBaujahr changes after 1978.
        var erzeuger = baujahr switch
        {
            < 1990 => ak.DataLueft8051WaermeRueck,
            < 1995 => ak.DataLueft8052WaermeRueck,
            _ => ak.DataLueft8053WaermeRueck,
        };
        // 0 stands for ducts in the roof space and 1 for the cellar. Any other value means inside
        // the heated envelope, where nothing is lost and the year plays no part.
        var verteilung = building.VentilationHeatRecoveryType switch
        {
            0 => NachBaujahr(
                baujahr,
                ak.DataLueft80321WaermeRueckVerteilungDach,
                ak.DataLueft80322WaermeRueckVerteilungDach,
                ak.DataLueft80323WaermeRueckVerteilungDach),
            1 => NachBaujahr(
                baujahr,
                ak.DataLueft80331WaermeRueckVerteilungKeller,
                ak.DataLueft80332WaermeRueckVerteilungKeller,
                ak.DataLueft80333WaermeRueckVerteilungKeller),
            _ => ak.DataLueft8031WaermeRueckVerteilungHuelle,
        };
        gebaeude.Anlagen.Lueftungsbereiche.Add(new CHeizsystem(erzeuger, ak.DataNull, verteilung, ak.DataNull, EBrennstoff.Strom));
    }

    /// <summary>The tables of the central heat generator for heating and for hot water.</summary>
    private (double[] Heizung, double[] Warmwasser) Waermeerzeuger(CAnlagenKennwerte ak)
    {
        var heating = Data.HeatingDevice.Required();
        // The pellet case must stay above the general boiler case, which would otherwise take it.
        // Its hot water has the factor 1. An unknown combination passes the heating demand on
        // unchanged and gives no final energy for hot water.
        return (heating.Type, heating.Source, heating.HeatSource) switch
        {
            (DeviceType.Boiler, SourceType.WoodPellets, _) => (ak.Data0000Holzpelletofen, ak.DataNull),
            (DeviceType.Boiler, _, _) => Kessel(ak, heating),
            (DeviceType.HeatPump, _, SourceType.AtmosphericAir) => (ak.Data7152WPLuft, ak.Data6112WPLuft),
            (DeviceType.HeatPump, _, SourceType.GroundSoil) => (ak.Data7162WPErde, ak.Data6122WPErde),
            (DeviceType.HeatPump, _, SourceType.GroundWater) => (ak.Data7172WPWasser, ak.Data6132WPWasser),
            _ => (ak.DataNull, s_nichts),
        };
    }

    /// <summary>A new burner makes a boiler as good as a new one, and a planned condensing boiler is new.</summary>
    private (double[] Heizung, double[] Warmwasser) Kessel(CAnlagenKennwerte ak, CHeatingData heating)
    {
        // The largest year meets the first limit of each switch below: a low-temperature boiler of
        // 1985 with a new burner gets Data7113NTKessel instead of Data7111NTKessel.
        var istNeu = heating.NewBurner || (heating.IsCondensing && Data.Building.Required().IsVariant);
        var baujahr = istNeu ? int.MaxValue : heating.YearOfConstruction;
        // Condensing is asked first, so it wins if both flags are set. A boiler with neither flag
        // is treated as constant-temperature.
        if (heating.IsCondensing)
        {
            return baujahr switch
            {
                >= 1999 => (ak.Data7124BWKessel, ak.Data6104BWKessel),
                >= 1995 => (ak.Data7123BWKessel, ak.Data6103BWKessel),
                >= 1987 => (ak.Data7122BWKessel, ak.Data6102BWKessel),
                _ => (ak.Data7121BWKessel, ak.Data6101BWKessel),
            };
        }

        if (heating.IsLowTemperature)
        {
            return baujahr switch
            {
                >= 1995 => (ak.Data7113NTKessel, ak.Data6093NTKessel),
                >= 1987 => (ak.Data7112NTKessel, ak.Data6092NTKessel),
                _ => (ak.Data7111NTKessel, ak.Data6091NTKessel),
            };
        }

        return baujahr switch
        {
            >= 1995 => (ak.Data7103KTKessel, ak.Data6083KTKessel),
            >= 1987 => (ak.Data7102KTKessel, ak.Data6082KTKessel),
            _ => (ak.Data7101KTKessel, ak.Data6081KTKessel),
        };
    }

    /// <summary>The pipes of the hot water: in an old house by its age, in a newer one by that of the heat generator.</summary>
    private static double[] ZentraleVerteilung(CGebaeude gebaeude)
    {
        var ak = gebaeude.AK;
        var zirkulation = gebaeude.Zirkulation;
        // A house of 1970 keeps the oldest pipes even with a heating of 2005, while one of 1985
        // with that heating gets the newest table.
        if (gebaeude.BaujahrGeb <= 1978)
            return zirkulation ? ak.Data6011VerteilungWWZentralZirkulation : ak.Data6021VerteilungWWZentral;
        if (gebaeude.BaujahrHeizung <= 1994)
            return zirkulation ? ak.Data6013VerteilungWWZentralZirkulation : ak.Data6023VerteilungWWZentral;
        return zirkulation ? ak.Data6014VerteilungWWZentralZirkulation : ak.Data6024VerteilungWWZentral;
    }

    /// <summary>
    /// Only the year of the house counts, with 1994 still in the older group.
    /// </summary>
    private static double[] DezentraleVerteilung(CGebaeude gebaeude) =>
        gebaeude.BaujahrGeb <= 1994 ? gebaeude.AK.Data6031VerteilungWWDezentral : gebaeude.AK.Data6032VerteilungWWDezentral;

    /// <summary>
    /// The limits are inclusive: 1978 gives the first table, 1979 and 1994 the second, 1995 the
    /// third. The caller decides whose year it is, that of the house or of the ventilation.
    /// </summary>
    private static double[] NachBaujahr(int baujahr, double[] bis1978, double[] bis1994, double[] ab1995) => baujahr switch
    {
        <= 1978 => bis1978,
        <= 1994 => bis1994,
        _ => ab1995,
    };
}
