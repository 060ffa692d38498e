using Avalonia.Controls.Primitives;
using Pelvora.Model;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Screens;

/// <summary>The heat generator, and how it supplies the circuits.</summary>
internal sealed class GridHeatGenerator : GridRow<Waermeerzeuger>
{
    public GridHeatGenerator()
        : base(Spalte.Waermeerzeuger)
    {
        var quelle = AddNamed(new SelectionField());
        var anlagentyp = AddNamed(new SelectionField());
        var temperatur = AddNamed(new CustomInput { Einheit = "°C", InputType = Zahleneingabe.InputType.Integer });
        var pumpe = AddNamed(new ToggleButton());
        quelle.SetList(WaermeerzeugerFields.Quellen);
        anlagentyp.SetList(WaermeerzeugerFields.Anlagentypen);
        Bindings.AddQuelle().In(quelle);
        Bindings.AddAnlagentyp(jeHeizkreis: true, _ => HeatGeneratorDataViewController.Frage).In(anlagentyp);
        Bindings.Add(erzeuger => (double)erzeuger.MaxKesseltemperatur, (erzeuger, grad) => erzeuger.MaxKesseltemperatur = (int)grad).In(temperatur);
        Bindings.AddPumpe().In(pumpe);
        Bindings.Add(erzeuger => erzeuger.Anlagentyp == Gebaeude_Anlagentyp.Differenzdruckregler_pro_Strang).Follow(isOn => pumpe.IsVisible = isOn);
    }
}
