using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>Use, climate and size of a room.</summary>
internal sealed class GridRoom : GridRow<Raum>
{
    public GridRoom()
        : base(Spalte.Raum)
    {
        AddText(raum => raum.GeschossNr.ToString());
        var nutzung = Add(new SelectionField());
        var temperatur = Add(new CustomInput { Einheit = "°C", InputType = Zahleneingabe.InputType.Integer, MaxDigits = 2 });
        var luftwechsel = Add(new CustomInput { Einheit = "1/h", Format = "0.0#", MaxDigits = 2 });
        var hoehe = Add(new CustomInput { Einheit = "m", MaxDigits = 2 });
        AddText(raum => raum.Raumflaeche.DecimalToString("0.00") + " m²");
        AddText(raum => ((double)raum.Raumflaeche * raum.Raumhoehe).DoubleToString("0.00") + " m³");
        Bindings.BindNutzung(nutzung, NutzungFields.Raumtypen, temperatur, luftwechsel, Raumschritte.Unheat);
        Bindings.Add(raum => raum.Raumhoehe, (raum, neu) => raum.Raumhoehe = neu).In(hoehe);
    }
}
