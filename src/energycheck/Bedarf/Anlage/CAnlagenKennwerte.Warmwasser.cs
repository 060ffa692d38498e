/*
 * Holds the tables of the hot-water stages in the layout that Tabelle gives them: generators with
 * an expenditure factor, a small electric store, and pipes with losses and a credit. CVorgang
 * joins a generator, a store and a distribution table into one CHeizsystem, and CAnlagen takes the
 * resulting credit off the heating demand. Boiler tables are put together at each read, the others
 * once per catalogue.
 */
namespace Kvaro.Bedarf.Anlage;

// Hot water, with the same kinds of boilers and heat pumps as for heating.
public partial class CAnlagenKennwerte
{
    public double[] Data6171Therme { get; } = Tabelle(hilfsenergie: [0.2, 0.2, 0.2], aufwandszahl: [1.32, 1.32, 1.32]);
    /// <summary>
    /// Has the same values as Data6171Therme, so the choice by year between the two does not change
    /// the result.
    /// </summary>
    public double[] Data6172Therme { get; } = Tabelle(hilfsenergie: [0.2, 0.2, 0.2], aufwandszahl: [1.32, 1.32, 1.32]);
    public double[] Data6180Therme { get; } = Tabelle(hilfsenergie: [0.2, 0.2, 0.2], aufwandszahl: [1.28, 1.28, 1.28]);
    /// <summary>
    /// The factor 1 turns heat into the same amount of electricity. The losses of the store are not
    /// in it; they come from Data6070ElektroKleinspeicher, which CVorgang sets beside it.
    /// </summary>
    public double[] Data6190ElektroKleinspeicher { get; } = Tabelle(aufwandszahl: [1, 1, 1]);
    public double[] Data6211GasDurchlauf { get; } = Tabelle(aufwandszahl: [1.19f, 1.19f, 1.19f]);
    public double[] Data6212GasDurchlauf { get; } = Tabelle(aufwandszahl: [1.16f, 1.16f, 1.16f]);
    public double[] Data6220Solar { get; } = Tabelle(hilfsenergie: [0.8, 0.4, 0.3]);
    public double[] Data6111WPLuft { get; } = Tabelle(aufwandszahl: [0.37, 0.37, 0.37]);
    public double[] Data6112WPLuft { get; } = Tabelle(aufwandszahl: [0.34, 0.34, 0.34]);
    public double[] Data6121WPErde { get; } = Tabelle(hilfsenergie: [0.3, 0.3, 0.2], aufwandszahl: [0.32, 0.32, 0.32]);
    public double[] Data6122WPErde { get; } = Tabelle(hilfsenergie: [0.3, 0.3, 0.2], aufwandszahl: [0.27, 0.27, 0.27]);
    public double[] Data6131WPWasser { get; } = Tabelle(hilfsenergie: [0.5, 0.4, 0.4], aufwandszahl: [0.26, 0.26, 0.26]);
    public double[] Data6132WPWasser { get; } = Tabelle(hilfsenergie: [0.5, 0.4, 0.4], aufwandszahl: [0.23, 0.23, 0.23]);
    /// <summary>
    /// A storage stage with losses only: at 150 m² it adds 1.5 * 150 = 225 kWh to what the
    /// generator must deliver.
    /// </summary>
    public double[] Data6070ElektroKleinspeicher { get; } = Tabelle(verluste: [1.5, 1.5, 1.5]);
    /// <summary>
    /// Circulation costs pump electricity and much more heat: at 150 m² 68.6 kWh/m² are lost,
    /// against 17 in Data6021VerteilungWWZentral, and 12.4 of them count as a credit for the
    /// heating.
    /// </summary>
    public double[] Data6011VerteilungWWZentralZirkulation { get; } =
        Tabelle(verluste: [68.6f, 47.4f, 38.9f], hilfsenergie: [1.4f, 0.8f, 0.6f], gutschrift: [12.4f, 14.6f, 15.9f]);
    public double[] Data6013VerteilungWWZentralZirkulation { get; } =
        Tabelle(verluste: [27.3f, 22.6f, 21], hilfsenergie: [1.4f, 0.8f, 0.6f], gutschrift: [8.2f, 9.3f, 9.9f]);
    public double[] Data6014VerteilungWWZentralZirkulation { get; } =
        Tabelle(verluste: [11.6f, 7.6f, 6.6f], hilfsenergie: [1.4f, 0.8f, 0.6f], gutschrift: [8.2f, 9.3f, 9.9f]);
    public double[] Data6021VerteilungWWZentral { get; } = Tabelle(verluste: [17, 10.4f, 8.1f], gutschrift: [3.5, 3.5, 3.5]);
    public double[] Data6023VerteilungWWZentral { get; } = Tabelle(verluste: [12.6f, 8.8f, 7.4f], gutschrift: [3.7f, 3.7f, 3.7f]);
    public double[] Data6024VerteilungWWZentral { get; } = Tabelle(verluste: [5.4f, 3.4f, 2.8f], gutschrift: [1, 1, 1]);
    /// <summary>
    /// Single stoves for heating get this table or the next as their distribution too, through
    /// DezentraleVerteilung in CVorgang.
    /// </summary>
    public double[] Data6031VerteilungWWDezentral { get; } = Tabelle(verluste: [3.8f, 3.8f, 3.8f], gutschrift: [2, 2, 2]);
    public double[] Data6032VerteilungWWDezentral { get; } = Tabelle(verluste: [1.5, 1.5, 1.5], gutschrift: [0.7f, 0.7f, 0.7f]);

    public double[] Data6081KTKessel => Kessel([0.1, 0.1, 0.1], [2.05, 1.64, 1.33], [1.628, 1.277, 1.208]);
    public double[] Data6082KTKessel => Kessel([0.2, 0.1, 0.1], [1.9, 1.57, 1.31], [1.59, 1.247, 1.181]);
    public double[] Data6083KTKessel => Kessel([0.2, 0.1, 0.1], [1.71, 1.46, 1.26], [1.499, 1.212, 1.155]);
    public double[] Data6091NTKessel => Kessel([0.1, 0.1, 0.1], [1.3, 1.23, 1.18], [1.263, 1.18, 1.161]);
    public double[] Data6092NTKessel => Kessel([0.2, 0.1, 0.1], [1.31, 1.23, 1.17], [1.235, 1.153, 1.135]);
    public double[] Data6093NTKessel => Kessel([0.2, 0.1, 0.1], [1.19, 1.15, 1.12], [1.156, 1.111, 1.098]);
    public double[] Data6101BWKessel => Kessel([0.1, 0.1, 0.1], [1.24, 1.17, 1.13], [1.204, 1.126, 1.11]);
    public double[] Data6102BWKessel => Kessel([0.2, 0.1, 0.1], [1.25, 1.17, 1.12], [1.178, 1.102, 1.086]);
    public double[] Data6103BWKessel => Kessel([0.2, 0.1, 0.1], [1.15, 1.12, 1.09], [1.122, 1.057, 1.069]);
    /// <summary>
    /// With IsIWO set this equals Data6103BWKessel; only the usual factors differ.
    /// </summary>
    public double[] Data6104BWKessel => Kessel([0.2, 0.1, 0.1], [1.13, 1.1, 1.07], [1.122, 1.057, 1.069]);
}
