using Avalonia.Controls.Primitives;
using Pelvora.Model;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Screens;

/// <summary>How a heating circuit gets its warmth.</summary>
internal sealed class GridHeaterCircuit : GridRow<Heizkreis>
{
    public GridHeaterCircuit()
        : base(Spalte.Heizkreis)
    {
        var strang = AddNamed(new CustomInput { Einheit = "m", InputType = Zahleneingabe.InputType.Integer });
        var vorlaufGewuenscht = AddNamed(new ToggleButton());
        var vorlauf = Add(new CustomInput { Einheit = "°C", InputType = Zahleneingabe.InputType.Integer });
        var ueberMischer = AddNamed(new ToggleButton());
        var mischer = Add(new SelectionField());
        var pumpe = AddNamed(new ToggleButton());
        Bindings.BindVorlauf(strang, vorlaufGewuenscht, vorlauf, (kreis, isOn) => kreis.Vorlauftemperatur_Gewuenscht = isOn);
        Bindings.Add(kreis => kreis.Vorlauftemperatur_Gewuenscht).Follow(isOn => vorlauf.IsVisible = isOn);
        Bindings.BindMischer(ueberMischer, mischer);
        Bindings.Add(kreis => kreis.Temperatur_ueber_Mischer).Follow(isOn => mischer.IsVisible = isOn);
        Bindings.AddPumpe().In(pumpe);
        // With a regulator in every branch only the heat generator is given a pump.
        Bindings.Add(kreis => kreis.Haus.Waermeerzeuger.Anlagentyp != Gebaeude_Anlagentyp.Differenzdruckregler_pro_Strang)
            .Follow(isFree => pumpe.IsVisible = isFree);
    }
}
