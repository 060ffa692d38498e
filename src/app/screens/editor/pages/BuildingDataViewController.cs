using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>The page of the building.</summary>
public sealed class BuildingDataViewController(Haus haus) : RecordViewController<Haus>(haus)
{
    public override I18n_String Title => new("Gebäude", "Building");

    protected override Haus? Find(Guid uuid) => Haus?.UUID == uuid ? Haus : null;

    protected override ContentView CreateView()
    {
        var view = new BuildingDataView();
        Bindings.BindTypologie(view.Typologie, view.Gebaeudetyp, view.Baualter, view.Baujahr);
        return view;
    }
}
