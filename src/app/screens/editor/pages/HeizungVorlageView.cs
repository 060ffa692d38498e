namespace Pelvora.Screens;

/// <summary>The view of the templates of heating surfaces: of radiators, or of floor heatings.</summary>
public sealed class HeizungVorlageView : HeatingDataView
{
    public HeizungVorlageView()
    {
        Felder.Narrow = "Vorlagen | Heizkoerper | Boden | Art | HKTyp Hoehe Tiefe | Glieder Laenge | Exponent | Normtemperatur | Belag | " +
            "Abstand | Aufbau Flaeche | Estrich Durchmesser | Hinweis | Ventile";
        // Low, so that the house is seen on whose walls they are placed.
        Felder.Wide = "Vorlagen Art | Heizkoerper | Boden | HKTyp Hoehe Tiefe Glieder Laenge | Exponent Normtemperatur | " +
            "Belag Aufbau Abstand | Flaeche Estrich Durchmesser | Hinweis | Ventile";
    }
}
