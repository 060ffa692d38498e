using Avalonia.Controls;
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
        Show(!isSonder && !isFussboden, Heizkoerper, Hoehe);
        Show(isPlatte, HKTyp, Laenge);
        Show(hatGlieder, Tiefe, Glieder);
        Show(isSonder, Exponent, Normtemperatur);
        Show(!isFussboden, Leistung, Entfernung, Austauschbar);
        Show(isFussboden, Boden, Belag, Aufbau, Abstand, Estrich, Durchmesser, Flaeche, Verteiler);
    }

    private void Show(bool isShown, params ReadOnlySpan<Control> fields)
    {
        foreach (var field in fields)
            Felder.Show(field, isShown);
    }
}
