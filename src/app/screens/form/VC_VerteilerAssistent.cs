/*
 * Builds the form of one Verteiler by handing its four fields to BindVerteiler in a single call.
 */
using Pelvora.Model;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>The form of a manifold of a heating circuit.</summary>
public sealed class VC_VerteilerAssistent(Verteiler verteiler)
    : FormViewController<Verteiler>(verteiler, new("Weiterer Verteiler", "Another manifold"))
{
    protected override string Name => Record.Bezeichnung;

    protected override ContentView CreateView()
    {
        var view = new View_VerteilerAssistent();
        // The fields are told apart by their position in this call, so keep their order.
        Bindings.BindVerteiler(view.Bezeichnung, view.Anschluesse, view.Innendurchmesser, view.Zuleitung);
        return view;
    }
}
