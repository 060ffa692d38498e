using Kvaro.Tools;

namespace Kvaro.Bedarf.Anlage;

/// <summary>The catalogue of plant stages: heat losses, auxiliary electricity and heat credit in kWh/(m²a) and the expenditure factor, each
/// at 150, 500 and 2500 m² of usable area. Values written as single precision are meant so.</summary>
public partial class CAnlagenKennwerte
{
    /// <summary>Selects the second set of boiler values. It comes from the defaults, not from the settings of a run.</summary>
    public bool IsIWO { get; } = (bool)new Config().Values["IsIWO"];

    /// <summary>A stage that neither loses nor costs anything.</summary>
    public double[] DataNull { get; } = Tabelle(aufwandszahl: [1, 1, 1]);

    public static sProzessbereichsKennwerte Convert(double[] data) => new(
        new CTools.FloatTriple(data[0], data[1], data[2]),
        new CTools.FloatTriple(data[3], data[4], data[5]),
        new CTools.FloatTriple(data[6], data[7], data[8]),
        new CTools.FloatTriple(data[9], data[10], data[11]));

    private static double[] Tabelle(
        double[]? verluste = null, double[]? hilfsenergie = null, double[]? gutschrift = null, double[]? aufwandszahl = null)
    {
        double[] keine = [0, 0, 0];
        return [.. verluste ?? keine, .. hilfsenergie ?? keine, .. gutschrift ?? keine, .. aufwandszahl ?? keine];
    }

    private double[] Kessel(double[] hilfsenergie, double[] aufwandszahl, double[] aufwandszahlIWO) =>
        Tabelle(hilfsenergie: hilfsenergie, aufwandszahl: IsIWO ? aufwandszahlIWO : aufwandszahl);
}
