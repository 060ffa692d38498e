/*
 * Keeps four triples of values for one plant stage and interpolates the wanted one at the given
 * usable area, for CHeizsystem to calculate with.
 */
using Kvaro.Tools;

namespace Kvaro.Bedarf.Anlage;

/// <summary>The characteristic values of one plant stage for any usable area.</summary>
public readonly record struct sProzessbereichsKennwerte(
    CTools.FloatTriple ftVerluste,
    CTools.FloatTriple ftHilfsenergie,
    CTools.FloatTriple ftGutschrift,
    CTools.FloatTriple ftAufwandszahl)
{
    public double Verluste(double nutzflaeche) => CTools.InterpoliereNachNutzflaeche(nutzflaeche, ftVerluste);

    public double Hilfsenergie(double nutzflaeche) => CTools.InterpoliereNachNutzflaeche(nutzflaeche, ftHilfsenergie);

    public double Gutschrift(double nutzflaeche) => CTools.InterpoliereNachNutzflaeche(nutzflaeche, ftGutschrift);

    /// <summary>
    /// A plain factor on heat, whereas the other three are per m² and still need the area.
    /// </summary>
    public double Aufwandszahl(double nutzflaeche) => CTools.InterpoliereNachNutzflaeche(nutzflaeche, ftAufwandszahl);
}
