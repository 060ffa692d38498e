using Avalonia;
using Avalonia.Input;
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>The user's own address.</summary>
public sealed class AdressViewController() : ViewController(s_title)
{
    private static readonly I18n_String s_title = new("Kontaktdaten", "Contact details");

    private readonly ProjektdatenViewModel _ProjektViewModel = new();

    /// <summary>Lets the user enter it half-way through something else.</summary>
    /// <param name="goOn">Called on OK. The back key ends the other thing, too; what was entered stays.</param>
    public static void ShowPopUp(Action goOn)
    {
        const double Width = 724; // whole units for each of three columns
        var viewModel = new ProjektdatenViewModel();
        viewModel.Initialize(DataManager.Instance.UserAdresse);
        var felder = new Adressdaten { DataContext = viewModel, Width = Width, Margin = new Thickness(20, 8, 20, 20) };
        felder.KeyDown += (_, e) => e.Handled |= e.Key == Key.Enter; // ends a field, not the address
        var popUp = PopUpManager.Open(new PopUp { Dismissed = () => { } }, shown => shown.ShowCustomPanel(
            felder, PopUpManager.PopUpPosition.Center, PopUpManager.PopUpStyle.OK, PopUpManager.ButtonPosition.Bottom, s_title,
            [], fadeOverlay: true));
        popUp.OnOkButtonClicked += goOn;
        popUp.OnDestroyed += viewModel.Dispose;
    }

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
