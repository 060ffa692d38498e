using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>What a wall borders on, and its size.</summary>
internal sealed class GridWall : GridRow<RaumWand>
{
    public GridWall()
        : base(Spalte.Wand)
    {
        Bindings.BindAngrenzung(Add(new SelectionField()), AngrenzungFields.Wandtypen, Add(new SelectionField()));
        AddText(wand => wand.LichteLaenge.DecimalToString("0.00") + " m");
        AddText(wand => wand.ParentRaum.Raumhoehe.DoubleToString("0.00") + " m");
        AddText(wand => wand.Flaeche.DecimalToString("0.00") + " m²");
        Bindings.Add(wand => wand.UWert, (wand, uWert) => wand.UWert = uWert).In(Add(new CustomInput { MaxDigits = 2 }));
    }

    protected override void Adjust(RaumWand record) => record.CorrectAngrenzart();
}
