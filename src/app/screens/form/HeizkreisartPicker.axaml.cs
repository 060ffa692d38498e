using Avalonia.Controls;
using Avalonia.Controls.Primitives;
using Pelvora.Core;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>Asks for the kind of a new heating circuit. A tap on one answers.</summary>
public sealed partial class HeizkreisartPicker : UserControl
{
    private HeizkreisartPicker() => InitializeComponent();

    /// <param name="choose">Is told whether it is one for floor heatings. Not called when the user cancels.</param>
    public static void Open(Action<bool> choose)
    {
        var picker = new HeizkreisartPicker();
        var popUp = PopUpManager.ShowCustomPanel(picker, PopUpManager.PopUpPosition.Center, PopUpManager.PopUpStyle.Cancel,
            PopUpManager.ButtonPosition.Bottom, new I18n_String("Art des Heizkreises"));
        Listen(picker.Heizkoerper, false);
        Listen(picker.Fussbodenheizung, true);

        void Listen(ToggleButton button, bool fussbodenheizkreis) => button.Click += (_, _) =>
        {
            if (PopUpManager.ActivePopUp != popUp)
                return;
            popUp.ForceDelete();
            choose(fussbodenheizkreis);
        };
    }
}
