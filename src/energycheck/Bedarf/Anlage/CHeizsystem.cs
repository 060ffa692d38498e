namespace Kvaro.Bedarf.Anlage;

/// <summary>A heating, hot-water or ventilation system with its four stages. Areas are in m², energies in kWh per year.</summary>
public class CHeizsystem(double[] erzeuger, double[] speicherung, double[] verteilung, double[] uebergabe, EBrennstoff brennstoff)
{
    public readonly sProzessbereichsKennwerte pkErzeuger = CAnlagenKennwerte.Convert(erzeuger);
    public readonly sProzessbereichsKennwerte pkSpeicherung = CAnlagenKennwerte.Convert(speicherung);
    public readonly sProzessbereichsKennwerte pkVerteilung = CAnlagenKennwerte.Convert(verteilung);
    public readonly sProzessbereichsKennwerte pkUebergabe = CAnlagenKennwerte.Convert(uebergabe);

    /// <summary>The part of the demand that the system covers.</summary>
    public double Anteil { get; set; }
    public EBrennstoff Brennstoff { get; } = brennstoff;

    /// <summary>What the generator burns. Its own losses lie in its expenditure factor.</summary>
    public double Endenergie(double waermebedarf, double nutzflaeche) =>
        pkErzeuger.Aufwandszahl(nutzflaeche) * (
            pkUebergabe.Verluste(nutzflaeche) * nutzflaeche
            + waermebedarf
            + pkVerteilung.Verluste(nutzflaeche) * nutzflaeche
            + pkSpeicherung.Verluste(nutzflaeche) * nutzflaeche);

    public double Hilfsenergie(double nutzflaeche) =>
        pkUebergabe.Hilfsenergie(nutzflaeche) * nutzflaeche
        + pkVerteilung.Hilfsenergie(nutzflaeche) * nutzflaeche
        + pkSpeicherung.Hilfsenergie(nutzflaeche) * nutzflaeche
        + pkErzeuger.Hilfsenergie(nutzflaeche) * nutzflaeche;

    public double Gutschrift(double nutzflaeche) =>
        pkUebergabe.Gutschrift(nutzflaeche) * nutzflaeche
        + pkVerteilung.Gutschrift(nutzflaeche) * nutzflaeche
        + pkSpeicherung.Gutschrift(nutzflaeche) * nutzflaeche
        + pkErzeuger.Gutschrift(nutzflaeche) * nutzflaeche;
}
