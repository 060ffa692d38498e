using static Pelvora.Core.EnumClasses;

namespace Pelvora.Screens;

/// <summary>The fields of a heating surface, placed or as a template.</summary>
public partial class HeatingDataView : DataView
{
    public HeatingDataView() => InitializeComponent();

    /// <summary>Leaves out what this kind does not have.</summary>
    public void ShowArt(Radiatortyp typ)
    {
        var (isPlatte, isSonder, isFussboden) =
            (typ == Radiatortyp.Platte, typ == Radiatortyp.Sonderbauform, typ == Radiatortyp.Fussbodenheizung);
        var hatGlieder = !isPlatte && !isSonder && !isFussboden;
        Felder.Show(!isSonder && !isFussboden, Heizkoerper, Hoehe);
        Felder.Show(isPlatte, HKTyp, Laenge);
        Felder.Show(hatGlieder, Tiefe, Glieder);
        Felder.Show(isSonder, Exponent, Normtemperatur);
        Felder.Show(!isFussboden, Leistung, Entfernung, Austauschbar);
        Felder.Show(isFussboden, Boden, Belag, Aufbau, Abstand, Estrich, Durchmesser, Flaeche, Verteiler);
    }
}
