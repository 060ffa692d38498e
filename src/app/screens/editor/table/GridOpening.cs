using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>What a door or window borders on, and its size.</summary>
internal sealed class GridOpening : GridRow<Oeffnung>
{
    /// <param name="typen">What an inner and an outer one are called.</param>
    public GridOpening(IReadOnlyList<FieldProperty> typen)
        : base(Spalte.Oeffnung)
    {
        Bindings.BindAngrenzung(Add(new SelectionField()), typen, Add(new SelectionField()));
        Bindings.BindMasse(Add(new CustomInput { Einheit = "m", MaxDigits = 2 }), Add(new CustomInput { Einheit = "m", MaxDigits = 2 }));
        AddText(oeffnung => oeffnung.Flaeche.DoubleToString("0.00") + " m²");
        Bindings.Add(oeffnung => oeffnung.UWert, (oeffnung, uWert) => oeffnung.UWert = uWert).In(Add(new CustomInput { MaxDigits = 2 }));
    }

    protected override void Adjust(Oeffnung record) => record.CorrectAngrenzart();
}
