using Pelvora.Core;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>The changes of every version, newest first.</summary>
public sealed class WasIstNeuViewController() : ViewController(new I18n_String("Was ist neu?", "Recent changes"))
{
    protected override ContentView CreateView() => new WasIstNeuView();
}
