using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>The user's own address.</summary>
public sealed class AdressViewController() : ViewController(new I18n_String("Kontaktdaten", "Contact details"))
{
    private readonly ProjektdatenViewModel _ProjektViewModel = new();

    public override void Dispose(bool disposeTabBar)
    {
        _ProjektViewModel.Dispose();
        base.Dispose(disposeTabBar);
    }

    protected override ContentView CreateView()
    {
        _ProjektViewModel.Initialize(DataManager.Instance.UserAdresse);
        return new AdressView { DataContext = _ProjektViewModel };
    }
}
