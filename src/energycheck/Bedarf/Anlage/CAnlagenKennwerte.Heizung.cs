/*
 * Holds the tables of the heating stages, each an array of twelve numbers: losses, auxiliary
 * electricity, credit and expenditure factor, with three areas apiece and 0 for what is left out.
 * Stoves, heat pumps and pipes are built once per catalogue, while a boiler table is put together
 * at each read by Kessel, which chooses the factors by IsIWO. CVorgang picks the tables and
 * CHeizsystem calculates with them.
 */
namespace Kvaro.Bedarf.Anlage;

// Heating. Boilers: KT constant-temperature, NT low-temperature, BW condensing. Heat pumps (WP) by their source.
public partial class CAnlagenKennwerte
{
    public double[] Data0000Einzelofen { get; } = Tabelle(aufwandszahl: [1.5, 1.5, 1.5]);
    public double[] Data0000Holzpelletofen { get; } = Tabelle(hilfsenergie: [1.84, 1.65, 1.65], aufwandszahl: [1.49f, 1.45f, 1.45f]);
    /// <summary>
    /// A factor below 1 means less electricity than heat: with 0.41, 1000 kWh of heat take 410 kWh.
    /// </summary>
    public double[] Data7151WPLuft { get; } = Tabelle(aufwandszahl: [0.41, 0.41, 0.41]);
    public double[] Data7152WPLuft { get; } = Tabelle(aufwandszahl: [0.39, 0.39, 0.39]);
    public double[] Data7161WPErde { get; } = Tabelle(hilfsenergie: [1.2, 1, 0.9], aufwandszahl: [0.33, 0.33, 0.33]);
    public double[] Data7162WPErde { get; } = Tabelle(hilfsenergie: [1.2, 1, 0.9], aufwandszahl: [0.27, 0.27, 0.27]);
    public double[] Data7171WPWasser { get; } = Tabelle(hilfsenergie: [1.9, 1.7, 1.5], aufwandszahl: [0.27, 0.27, 0.27]);
    public double[] Data7172WPWasser { get; } = Tabelle(hilfsenergie: [1.9, 1.7, 1.5], aufwandszahl: [0.23, 0.23, 0.23]);
    /// <summary>
    /// Without an expenditure factor a table would make the final energy 0 as a generator. It fits
    /// the other stages, whose factor is not read.
    /// </summary>
    public double[] Data7031ZentralVerteilung { get; } = Tabelle(verluste: [75.1f, 43.5, 32.7f], hilfsenergie: [2.3, 1, 0.5]);
    public double[] Data7033ZentralVerteilung { get; } = Tabelle(verluste: [20.2f, 13.8f, 11.6f], hilfsenergie: [1.9, 0.8, 0.4]);
    public double[] Data7034ZentralVerteilung { get; } = Tabelle(verluste: [9.3f, 5.4f, 4.1f], hilfsenergie: [1.6, 0.7, 0.3]);
    public double[] Data7010ZentralHThermostat { get; } = Tabelle(verluste: [3.3f, 3.3f, 3.3f]);
    public double[] Data7020Einzel { get; } = Tabelle();

    /// <summary>
    /// The groups are auxiliary electricity, the usual factors and those used when IsIWO is set: at
    /// 150 m² this boiler has 1.47 or 1.341.
    /// </summary>
    public double[] Data7101KTKessel => Kessel([1.2, 0.5, 0.2], [1.47, 1.36, 1.28], [1.341, 1.243, 1.193]);
    public double[] Data7102KTKessel => Kessel([0.8, 0.4, 0.2], [1.34, 1.26, 1.19], [1.301, 1.206, 1.158]);
    public double[] Data7103KTKessel => Kessel([0.7, 0.4, 0.2], [1.33, 1.23, 1.16], [1.26, 1.179, 1.139]);
    public double[] Data7111NTKessel => Kessel([1.2, 0.5, 0.2], [1.24, 1.21, 1.18], [1.24, 1.197, 1.174]);
    public double[] Data7112NTKessel => Kessel([0.8, 0.4, 0.2], [1.19, 1.15, 1.13], [1.19, 1.143, 1.122]);
    public double[] Data7113NTKessel => Kessel([0.7, 0.4, 0.2], [1.14, 1.11, 1.09], [1.124, 1.099, 1.09]);
    public double[] Data7121BWKessel => Kessel([1.2, 0.5, 0.2], [1.11, 1.09, 1.07], [1.143, 1.107, 1.092]);
    public double[] Data7122BWKessel => Kessel([0.8, 0.4, 0.2], [1.09, 1.06, 1.04], [1.113, 1.078, 1.063]);
    public double[] Data7123BWKessel => Kessel([0.7, 0.4, 0.2], [1.07, 1.05, 1.04], [1.087, 1.066, 1.057]);
    public double[] Data7124BWKessel => Kessel([0.7, 0.4, 0.2], [0.99, 0.98, 0.97], [1.032, 1.013, 1.004]);
}
