using Pelvora.Model;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>The pipes at a manifold.</summary>
internal sealed class GridDistributor : GridRow<Verteiler>
{
    public GridDistributor()
        : base(Spalte.Verteiler)
    {
        AddText(verteiler => verteiler.Heizungen.Count.ToString());
        Bindings.BindRohre(Add(new SelectionField()), Add(new CustomInput { Einheit = "m", InputType = Zahleneingabe.InputType.Integer }));
    }
}
