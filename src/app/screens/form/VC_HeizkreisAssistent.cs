using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>The form of a heating circuit.</summary>
public sealed class VC_HeizkreisAssistent(Heizkreis heizkreis)
    : FormViewController<Heizkreis>(heizkreis, new("Weiterer Heizkreis", "Another circuit"))
{
    protected override string Name => Record.Bezeichnung;

    protected override ContentView CreateView() => new FormView();
}
