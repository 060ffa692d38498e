/*
 * Holds the tables of ventilation devices, with auxiliary electricity and a credit, and of their
 * ducts, with losses. None has an expenditure factor, so a system with such a generator has a
 * final energy of 0 and acts through its auxiliary energy and its credit.
 */
namespace Kvaro.Bedarf.Anlage;

// Ventilation with heat recovery, and its ducts in the cellar, in the roof space or inside the heated envelope.
public partial class CAnlagenKennwerte
{
    /// <summary>
    /// At 150 m² the credit is 16.7 * 150 = 2505 kWh a year, which CAnlagen takes off the heating
    /// demand.
    /// </summary>
    public double[] DataLueft8051WaermeRueck { get; } = Tabelle(hilfsenergie: [5.3, 5.3, 5.3], gutschrift: [16.7, 16.7, 16.7]);
    public double[] DataLueft8052WaermeRueck { get; } = Tabelle(hilfsenergie: [3.2, 3.2, 3.2], gutschrift: [15.3, 15.3, 15.3]);
    public double[] DataLueft8053WaermeRueck { get; } = Tabelle(hilfsenergie: [2.2, 2.2, 2.2], gutschrift: [13.5, 13.5, 13.5]);
    public double[] DataLueft80331WaermeRueckVerteilungKeller { get; } = Tabelle(verluste: [1.5, 0.7, 0.7]);
    public double[] DataLueft80332WaermeRueckVerteilungKeller { get; } = Tabelle(verluste: [1.2, 0.6, 0.6]);
    public double[] DataLueft80333WaermeRueckVerteilungKeller { get; } = Tabelle(verluste: [1, 0.5, 0.5]);
    public double[] DataLueft80321WaermeRueckVerteilungDach { get; } = Tabelle(verluste: [5.2, 2.5, 2.5]);
    public double[] DataLueft80322WaermeRueckVerteilungDach { get; } = Tabelle(verluste: [4.3, 2.1, 2.1]);
    public double[] DataLueft80323WaermeRueckVerteilungDach { get; } = Tabelle(verluste: [3.5, 1.7, 1.7]);
    public double[] DataLueft8031WaermeRueckVerteilungHuelle { get; } = Tabelle();
}
