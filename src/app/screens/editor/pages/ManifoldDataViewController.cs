using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>The page of a manifold.</summary>
public sealed class ManifoldDataViewController(Verteiler verteiler) : RecordViewController<Verteiler>(verteiler)
{
    public override I18n_String Title => new(Record.Bezeichnung);

    protected override Verteiler? Find(Guid uuid) =>
        Haus?.Heizkreise.Values.SelectMany(kreis => kreis.Verteiler).FirstOrDefault(verteiler => verteiler.UUID == uuid);

    protected override ContentView CreateView()
    {
        var view = new ManifoldDataView();
        Bindings.BindVerteiler(view.Bezeichnung, view.Anschluesse, view.Innendurchmesser, view.Zuleitung);
        return view;
    }
}
