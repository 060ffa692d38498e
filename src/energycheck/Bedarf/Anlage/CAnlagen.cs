/*
 * Works out the yearly final or primary energy of a house from its heat demands. Three lists hold
 * the systems, and each needs at least one entry, because AnteileBereich writes the share of the
 * first. Energiebedarf sets the shares, sums each list through Energien, lowers the heating demand
 * by the credits of hot water and ventilation, and takes the savings of the building off the
 * result. Demands arrive in Wh and are divided by 1000; all later sums are in kWh.
 */
using Kvaro.Bedarf.Gebaeude;
using Kvaro.Data.Gebauede;
using Kvaro.Tools;

namespace Kvaro.Bedarf.Anlage;

/// <summary>The plant of a house: turns its heat demand into the energy that heating, hot water and ventilation need.</summary>
public class CAnlagen(CGebaeude gebaeude)
{
    /// <summary>
    /// Also weighs all auxiliary energy in the primary sums, whatever the system itself burns.
    /// </summary>
    private const double PrimaerfaktorStrom = 3;

    /// <summary>
    /// The order counts: entry 0 is the main heating, and of the others those with the fuel Keiner
    /// are summed as solar, the rest as additional heating.
    /// </summary>
    public List<CHeizsystem> Heizungsbereiche { get; } = [];
    public List<CHeizsystem> Warmwasserbereiche { get; } = [];
    public List<CHeizsystem> Lueftungsbereiche { get; } = [];

    /// <summary>The sun supports the hot-water store of a boiler.</summary>
    public bool Solarpuffer { get; set; }
    public CGebaeude Gebaeude { get; } = gebaeude;

    /// <summary>In kWh a year. Heizung holds the main generator, all auxiliary energy and central hot water.</summary>
    public sealed record EnergieContainer(double Gesamt, double Heizung, double ZusatzHeizung, double Solar);

    /// <summary>The sums over a list of systems in kWh.</summary>
    public readonly record struct Energiesumme(double Endenergie, double Hilfsenergie, double Gutschriften, double Primaerenergie)
    {
        public double Energie(ETypEnergiebedarf typ) => typ == ETypEnergiebedarf.Primaer ? Primaerenergie : Endenergie;
    }

    public EnergieContainer Endenergiebedarf(double wwWaermebedarf, double hzWaermebedarf, double nutzflaeche) =>
        Energiebedarf(wwWaermebedarf, hzWaermebedarf, nutzflaeche, ETypEnergiebedarf.End);

    public EnergieContainer Primaerenergiebedarf(double wwWaermebedarf, double hzWaermebedarf, double nutzflaeche) =>
        Energiebedarf(wwWaermebedarf, hzWaermebedarf, nutzflaeche, ETypEnergiebedarf.Primaer);

    /// <summary>The energy for a heat demand in Wh. It can be negative where savings and gains outweigh a small demand.</summary>
    public EnergieContainer Energiebedarf(double wwWaermebedarf, double hzWaermebedarf, double nutzflaeche, ETypEnergiebedarf typ)
    {
        // Energien multiplies by the shares, so they must be set before the first sum. Running
        // this again gives the same shares, as only the first is derived from the others.
        AnteileBereich(Warmwasserbereiche);
        AnteileBereich(Heizungsbereiche);
        AnteileBereich(Lueftungsbereiche);

        // The solar heat comes off before the demand is shared out. At 150 m² it is 11.3 * 150 =
        // 1695 kWh, so a demand of 1500 kWh goes in as -195.
        var warmwasser = Energien(
            Warmwasserbereiche, wwWaermebedarf / 1000 - (Solarpuffer ? SolarpufferWaerme(nutzflaeche) : 0), nutzflaeche);
        if (Solarpuffer)
            warmwasser = warmwasser with { Hilfsenergie = warmwasser.Hilfsenergie + SolarpufferHE(nutzflaeche) };
        // The ventilation tables that CVorgang picks have an expenditure factor of 0, so the
        // demand passed here yields no final energy, only auxiliary energy and a credit.
        var lueftung = Energien(Lueftungsbereiche, hzWaermebedarf / 1000, nutzflaeche);

        // Each part of the heating gets what the credits of the parts before it leave.
        var bedarf = hzWaermebedarf / 1000 - (warmwasser.Gutschriften + lueftung.Gutschriften);
        // A lookup answers a missing key with an empty sequence, so a house without solar or
        // additional heating gets sums of 0.
        var weitere = Heizungsbereiche.Skip(1).ToLookup(system => system.Brennstoff == EBrennstoff.Keiner);
        var solar = Energien(weitere[true], bedarf, nutzflaeche);
        var zusatz = Energien(weitere[false], bedarf - solar.Gutschriften, nutzflaeche);
        var haupt = Energien(Heizungsbereiche.Take(1), bedarf - solar.Gutschriften - zusatz.Gutschriften, nutzflaeche);
        // The total runs over the whole list with the demand before the solar and additional
        // credits. It matches the three parts as long as those credits are 0, as they are in the
        // tables that CVorgang gives these systems.
        var heizung = Energien(Heizungsbereiche, bedarf, nutzflaeche);

        var ersparnis = Ersparnis(nutzflaeche);
        var data = Gebaeude.Data;
        var warmwasserZentral = data.WaterData.Required().IsCentral;
        double gesamt, hauptheizung;
        if (typ == ETypEnergiebedarf.Primaer)
        {
            // The savings are final energy and take the factor of the main fuel: 1000 kWh count as
            // about 200 with wood and as 3000 with electricity.
            ersparnis *= Primaerenergiefaktor(Heizungsbereiche[0].Brennstoff);
            gesamt = lueftung.Primaerenergie
                + (warmwasser.Primaerenergie + heizung.Primaerenergie - ersparnis)
                + (warmwasser.Hilfsenergie + heizung.Hilfsenergie + lueftung.Hilfsenergie) * PrimaerfaktorStrom;
            hauptheizung = haupt.Primaerenergie - ersparnis
                + (haupt.Hilfsenergie + solar.Hilfsenergie + zusatz.Hilfsenergie + lueftung.Hilfsenergie) * PrimaerfaktorStrom;
            if (warmwasserZentral)
                hauptheizung += warmwasser.Primaerenergie + warmwasser.Hilfsenergie * PrimaerfaktorStrom;
        }
        else
        {
            gesamt = heizung.Endenergie - ersparnis + heizung.Hilfsenergie
                + lueftung.Endenergie + lueftung.Hilfsenergie
                + warmwasser.Endenergie + warmwasser.Hilfsenergie;
            hauptheizung = haupt.Endenergie - ersparnis
                + haupt.Hilfsenergie + lueftung.Hilfsenergie + solar.Hilfsenergie + zusatz.Hilfsenergie;
            if (warmwasserZentral)
                hauptheizung += warmwasser.Hilfsenergie + warmwasser.Endenergie;
        }

        // Solar heat is counted like a fuel in the sums above. Unless the setting is on, it leaves
        // the total here, while the Solar field of the result still reports it.
        if (!(bool)data.Config.Values["SolarEnergyShareInEnergyDemand"])
            gesamt -= solar.Energie(typ);
        return new EnergieContainer(gesamt, hauptheizung, zusatz.Energie(typ), solar.Energie(typ));
    }

    /// <summary>The first system covers what the others leave, but always a little.</summary>
    public static void AnteileBereich(IReadOnlyList<CHeizsystem> bereiche)
    {
        // Others with 0.15 and 0.1 leave 0.75 to the first. From a sum of 1 upwards the first gets
        // 0.1 and the others keep their shares.
        var andere = bereiche.Skip(1).Sum(system => system.Anteil);
        bereiche[0].Anteil = 1 - (andere >= 1 ? 0.9 : andere);
    }

    public static Energiesumme Energien(IEnumerable<CHeizsystem> bereiche, double waermebedarf, double nutzflaeche)
    {
        var summe = new Energiesumme();
        foreach (var system in bereiche)
        {
            // The share scales the area as well as the demand, so the characteristic values are
            // read at the smaller area: a share of 0.1 in 500 m² is looked up at 50 m².
            var flaeche = system.Anteil * nutzflaeche;
            var endenergie = system.Endenergie(system.Anteil * waermebedarf, flaeche);
            summe = new Energiesumme(
                summe.Endenergie + endenergie,
                summe.Hilfsenergie + system.Hilfsenergie(flaeche),
                summe.Gutschriften + system.Gutschrift(flaeche),
                summe.Primaerenergie + endenergie * Primaerenergiefaktor(system.Brennstoff));
        }

        return summe;
    }

    /// <summary>
    /// Oil, gas and coal take 1.1, and so does Keiner: solar heat is not free in the primary sums.
    /// </summary>
    public static double Primaerenergiefaktor(EBrennstoff brennstoff) => brennstoff switch
    {
        EBrennstoff.Holz => 0.2f,
        EBrennstoff.Strom => PrimaerfaktorStrom,
        _ => 1.1,
    };

    /// <summary>The heat that the sun brings into the hot-water store.</summary>
    public static double SolarpufferWaerme(double nutzflaeche) =>
        CTools.InterpoliereNachNutzflaeche(nutzflaeche, new CTools.FloatTriple(11.3f, 8, 6)) * nutzflaeche;

    /// <summary>The electricity that the solar store needs.</summary>
    public static double SolarpufferHE(double nutzflaeche) =>
        CTools.InterpoliereNachNutzflaeche(nutzflaeche, new CTools.FloatTriple(0.8f, 0.4f, 0.3f)) * nutzflaeche;

    /// <summary>
    /// Each measure saves a rate per m² from the settings times the area, and 0 if the building
    /// lacks it. The heating device is required only for the hydraulic compensation, whose rate
    /// depends on its year.
    /// </summary>
    private double Ersparnis(double nutzflaeche)
    {
        var data = Gebaeude.Data;
        var building = data.Building.Required();
        var leitungen = building.HasPipeInsulation ? data.Config.Required("PipeInsulation") * nutzflaeche : 0;
        var abgleich = building.HasHydraulicCompensation
            ? data.Config.Required(data.HeatingDevice.Required().YearOfConstruction switch
            {
                < 1978 => "HydraulicCompensationTo1977",
                < 1995 => "HydraulicCompensation1978To1994",
                _ => "HydraulicCompensationFrom1995",
            }) * nutzflaeche
            : 0;
        return leitungen + abgleich;
    }
}
