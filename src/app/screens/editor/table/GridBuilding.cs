using Pelvora.Model;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>The class of the building and its year of construction.</summary>
internal sealed class GridBuilding : GridRow<Haus>
{
    public GridBuilding()
        : base(Spalte.Gebaeude) =>
        Bindings.BindTypologie(AddNamed(new ValueField()), AddNamed(new ValueField()), AddNamed(new ValueField()), AddNamed(new SelectionField()));
}
