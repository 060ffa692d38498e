using Pelvora.Core;
using Pelvora.Ui;

namespace Pelvora.Screens;

public sealed class ImpressumViewController() : ViewController(new I18n_String("Impressum", "About us"))
{
    protected override ContentView CreateView() => new ImpressumView();
}
