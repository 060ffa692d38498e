/*
 * Splits measured fuel energy into hot water and heating, scales both to a usual year, and turns
 * them through the old boiler's efficiency into useful heat, from which the fuel for two new
 * variants follows. BerechneErgebnis checks the input, gets the climate factor and runs
 * BerechneVerbrauch before Einsparberechnung, because the second reads what the first left in
 * HeizungIst. The three Anlage objects belong to the instance and are handed to the caller, so a
 * second run writes into results already given out.
 */
using Kvaro.Data.Gebauede;
using static Kvaro.Data.Gebauede.CHeatingData;

namespace Kvaro.Verbrauch.Berechnung;

/// <summary>One consumption evaluation: turns a measured period into a year of usual climate, and estimates what a new boiler would consume
/// for the same heat. Fill <see cref="Data"/>, then call <see cref="BerechneErgebnis"/>.</summary>
public partial class CVorgang
{
    /// <summary>
    /// Hours a year at full power, which turn yearly heat into a boiler size: 18000 kWh / 1800 h =
    /// 10 kW.
    /// </summary>
    private const double Vollbenutzungsstunden = 1800;
    private const double WarmwasserAnteilNeu2 = 0.4;

    public CGebaeudeData Data { get; set; } = new();

    private Anlage HeizungIst { get; } = new();
    private Anlage HeizungNeu1 { get; } = new();
    private Anlage HeizungNeu2 { get; } = new();

    /// <summary>The present installation, a new condensing boiler, and the same one with less hot water.
    /// All three are null without a usable consumption, usable area and nominal power.</summary>
    public async Task<Anlage?[]> BerechneErgebnis(CancellationToken cancellation = default)
    {
        var heating = Data.HeatingDevice.Required();
        var nutzflaeche = Data.Building.Required().UseableFloorArea;
        // The negated comparisons also turn away NaN. Area and heating value are divisors later
        // on, and Anlage.Aufwandszahl throws for a power or an area that is not positive.
        if (!heating.HasUsableConsumption || !(heating.NominalPower > 0) || !(nutzflaeche > 0) || !(Heizwert(heating.Source) > 0))
            return new Anlage?[3];

        var ort = Data.BuildingAddress.Required().PostCode;
        var faktor = await KlimazeitfaktorWWW(ort, heating.ConsumptionStart, heating.ConsumptionEnd, cancellation).ConfigureAwait(false);
        Anlage[] anlagen = [HeizungIst, HeizungNeu1, HeizungNeu2];
        foreach (var anlage in anlagen)
        {
            anlage.Nutzflaeche = nutzflaeche;
            anlage.Wetterstation = ort;
            // The service answers in percent: 95 becomes 0.95, and without a usable reply 82
            // becomes 0.82.
            anlage.KF = (faktor ?? Ersatzfaktor) / 100.0;
            anlage.IstKFGeschaetzt = faktor is null;
            anlage.IstVerbrauchAngenommen = heating.IsConsumptionAssumed;
        }

        BerechneVerbrauch(heating);
        Einsparberechnung(heating);
        return anlagen;
    }

    private void BerechneVerbrauch(CHeatingData heating)
    {
        var ist = HeizungIst;
        var heizwert = Heizwert(heating.Source);
        ist.Leistung = heating.NominalPower;
        ist.VerbrauchPrimaerGemessen = heating.Consumption;
        ist.VerbrauchPrimaerGemessenkWh = heizwert * heating.Consumption;
        // Without central hot water the whole amount counts as heating, and the climate factor
        // then applies to all of it.
        ist.VerbrauchPrimaerGemessenWWkWh = Data.WaterData.Required().IsCentral
            ? Warmwasseranteil(ist.VerbrauchPrimaerGemessenkWh, ist.Nutzflaeche)
            : 0;
        ist.VerbrauchPrimaerGemessenHzkWh = ist.VerbrauchPrimaerGemessenkWh - ist.VerbrauchPrimaerGemessenWWkWh;

        // With several wood entries the last in the list counts; generators with another source
        // add nothing here.
        if (Data.HeatingAdditional.FindLast(generator => generator.Source == SourceType.Wood) is { } ofen)
        {
            ist.VerbrauchZusatzGemessen = ofen.Consumption;
            ist.VerbrauchZusatzGemessenkWh = Heizwert(SourceType.Wood) * ofen.Consumption;
            ist.VerbrauchZusatzAnteil = ist.VerbrauchZusatzGemessenkWh / ist.VerbrauchPrimaerGemessenHzkWh;
        }

        ist.VerbrauchGemessenkWh = ist.VerbrauchPrimaerGemessenkWh + ist.VerbrauchZusatzGemessenkWh;
        ist.VerbrauchGemessenHzkWh = ist.VerbrauchPrimaerGemessenHzkWh + ist.VerbrauchZusatzGemessenkWh;
        ist.VerbrauchGemessenWWkWh = ist.VerbrauchPrimaerGemessenWWkWh;

        // The climate-time factor covers the length of the period too; hot water needs only that.
        ist.VerbrauchWarmwasser = ist.VerbrauchGemessenWWkWh * (365.0 / heating.ConsumptionDays);
        // With a KF of 0.82, 16400 kWh of measured heating become 13448 kWh a year. Scaling by the
        // days as well would count the length of the period twice.
        ist.VerbrauchHeizung = ist.KF * ist.VerbrauchGemessenHzkWh;
        ist.VerbrauchPrimaerHeizung = ist.KF * ist.VerbrauchPrimaerGemessenHzkWh;
        ist.VerbrauchZusatzHeizung = ist.KF * ist.VerbrauchZusatzGemessenkWh;
        ist.VerbrauchkWh = ist.VerbrauchHeizung + ist.VerbrauchWarmwasser;
        ist.VerbrauchPrimaerkWh = ist.VerbrauchPrimaerHeizung + ist.VerbrauchWarmwasser;
        ist.VerbrauchZusatzkWh = ist.VerbrauchZusatzHeizung;

        // Only the main generator's energy is divided by its fuel's heating value; the stove's
        // energy is converted with that of wood below.
        ist.VerbrauchLiter = ist.VerbrauchPrimaerkWh / heizwert;
        ist.VerbrauchWarmwasserLiter = ist.VerbrauchGemessenWWkWh / heizwert;
        if (ist.VerbrauchZusatzkWh > 0)
            ist.VerbrauchZusatzVol = ist.VerbrauchZusatzkWh / Heizwert(SourceType.Wood);

        ist.VerbrauchPrimaerQM = ist.VerbrauchPrimaerkWh / ist.Nutzflaeche;
        ist.VerbrauchZusatzQM = ist.VerbrauchZusatzkWh / ist.Nutzflaeche;
        ist.VerbrauchHeizungQM = ist.VerbrauchHeizung / ist.Nutzflaeche;
        ist.VerbrauchPrimaerHeizungQM = ist.VerbrauchPrimaerHeizung / ist.Nutzflaeche;
        ist.VerbrauchWarmwasserQM = ist.VerbrauchWarmwasser / ist.Nutzflaeche;
        ist.VerbrauchZusatzHeizungQM = ist.VerbrauchZusatzQM;
        ist.VerbrauchQM = ist.VerbrauchHeizungQM + ist.VerbrauchWarmwasserQM;
    }

    /// <summary>The part of the measured energy that heated water: 18 %, but at least 20 kWh/m² where that much was used at all.</summary>
    private static double Warmwasseranteil(double gemessen, double nutzflaeche)
    {
        // For 20000 kWh on 150 m² the 18 % are 3600 kWh or 24 kWh/m², which stands. On 200 m² they
        // are only 18 kWh/m², so 20 * 200 = 4000 kWh are taken. With 3000 kWh on 200 m² the
        // minimum would exceed the whole consumption, so 540 kWh remain. For a positive amount the
        // result is thus smaller than the amount, and some heating is left to divide by.
        var anteil = 0.18 * gemessen;
        return anteil / nutzflaeche < 20 && gemessen > 20 * nutzflaeche ? 20 * nutzflaeche : anteil;
    }

    /// <summary>
    /// Goes from the old boiler's fuel to useful heat and back to the new boiler's fuel. At
    /// efficiencies of 0.8 and 1.0, 20000 kWh of fuel give 16000 kWh of heat and need 16000 kWh of
    /// new fuel. The stove's share stays out of this and is carried over unchanged.
    /// </summary>
    private void Einsparberechnung(CHeatingData heating)
    {
        var ist = HeizungIst;
        var nutzungsgrad = NutzungsgradIst(heating);
        var warmwasser = nutzungsgrad * ist.VerbrauchWarmwasser;
        var heizung = nutzungsgrad * ist.VerbrauchPrimaerHeizung;

        // A new boiler is never larger than the old one.
        var leistung = Math.Min(BerechneLeistung(ist.Leistung, warmwasser + heizung), ist.Leistung);
        // The efficiency depends on the boiler's size, so the size must be settled first.
        var nutzungsgradNeu = NutzungsgradNeu(leistung);
        BerechneNeu(HeizungNeu1, warmwasser / nutzungsgradNeu);
        // Both variants share one boiler size, found with the full hot water demand; only the hot
        // water differs, here 40 % of it.
        BerechneNeu(HeizungNeu2, warmwasser * WarmwasserAnteilNeu2 / nutzungsgradNeu);

        // Relies on Nutzflaeche, which BerechneErgebnis has set on each installation. The fields
        // for the measured period are not written, since a new boiler has none.
        void BerechneNeu(Anlage neu, double verbrauchWarmwasser)
        {
            neu.Leistung = leistung;
            neu.VerbrauchZusatzHeizung = ist.VerbrauchZusatzHeizung;
            neu.VerbrauchZusatzkWh = ist.VerbrauchZusatzkWh;
            neu.VerbrauchZusatzQM = ist.VerbrauchZusatzQM;
            neu.VerbrauchZusatzHeizungQM = ist.VerbrauchZusatzHeizungQM;
            neu.VerbrauchZusatzVol = ist.VerbrauchZusatzVol;

            neu.VerbrauchWarmwasser = verbrauchWarmwasser;
            neu.VerbrauchPrimaerHeizung = heizung / nutzungsgradNeu;
            neu.VerbrauchHeizung = neu.VerbrauchPrimaerHeizung + neu.VerbrauchZusatzHeizung;
            neu.VerbrauchPrimaerkWh = neu.VerbrauchWarmwasser + neu.VerbrauchPrimaerHeizung;
            neu.VerbrauchkWh = neu.VerbrauchWarmwasser + neu.VerbrauchHeizung;

            // The new boiler is reckoned with the present fuel, so its amounts are in the same
            // unit as the old ones.
            var heizwert = Heizwert(heating.Source);
            neu.VerbrauchLiter = neu.VerbrauchPrimaerkWh / heizwert;
            neu.VerbrauchWarmwasserLiter = neu.VerbrauchWarmwasser / heizwert;

            // Without central hot water VerbrauchWarmwasser is 0, so that heating and total agree by themselves.
            neu.VerbrauchPrimaerQM = neu.VerbrauchPrimaerkWh / neu.Nutzflaeche;
            neu.VerbrauchQM = neu.VerbrauchkWh / neu.Nutzflaeche;
            neu.VerbrauchWarmwasserQM = neu.VerbrauchWarmwasser / neu.Nutzflaeche;
            neu.VerbrauchPrimaerHeizungQM = neu.VerbrauchPrimaerHeizung / neu.Nutzflaeche;
            neu.VerbrauchHeizungQM = neu.VerbrauchHeizung / neu.Nutzflaeche;
        }
    }

    private double NutzungsgradIst(CHeatingData heating)
    {
        // A boiler marked as both condensing and low-temperature counts as condensing; one with
        // neither mark counts as a standard boiler.
        var kesseltyp = heating.IsCondensing ? Anlage.EKesseltyp.ktBrennwert
            : heating.IsLowTemperature ? Anlage.EKesseltyp.ktNiedertemp
            : Anlage.EKesseltyp.ktStdGeblaesekessel;
        return 1 / Anlage.Aufwandszahl(
            kesseltyp, heating.YearOfConstruction, heating.NewBurner, HeizungIst.Leistung, HeizungIst.Nutzflaeche);
    }

    /// <summary>
    /// For a condensing boiler Aufwandszahl asks only whether the year is after 1994 and does not
    /// use the burner flag. The result can exceed 1: 15 kW and 150 m² give about 1.03.
    /// </summary>
    private double NutzungsgradNeu(double leistungNeu) =>
        1 / Anlage.Aufwandszahl(Anlage.EKesseltyp.ktBrennwert, 2007, true, leistungNeu, HeizungIst.Nutzflaeche);

    /// <summary>The size of the new boiler in kW. An old one that is at most a fifth too small keeps its size.</summary>
    private double BerechneLeistung(double leistungAlt, double nutzenergie)
    {
        // The configured size is a lower limit: 27000 kWh need 15 kW, but a setting of 18 gives
        // 18. Math.Round takes halves to the even number, so 12.5 becomes 12.
        var leistung = Math.Max(nutzenergie / Vollbenutzungsstunden, Math.Round(Data.Config.ValueOrZero("LeistungBrennwertkessel")));
        return leistung > leistungAlt && leistung <= 1.2 * leistungAlt ? leistungAlt : leistung;
    }

    private double Heizwert(SourceType source) => GetHeizwert(Data.Config, source);
}
