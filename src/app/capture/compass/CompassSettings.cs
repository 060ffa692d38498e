using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Capture;

/// <summary>The pop-up "Ausrichtung" with the compass, the same with the 3D view and without.</summary>
public static class CompassSettings
{
    private static readonly I18n_String s_title = new("Ausrichtung", "Orientation");

    /// <summary>Told when the compass opens and when it has closed. The 3D view shows the house from above meanwhile.</summary>
    public static event Action<bool>? IsOpenChanged;

    /// <param name="confirmed">Gets the direction on OK, the same one too.</param>
    public static PopUp Show(Ausrichtung ausrichtung, Action<Ausrichtung> confirmed)
    {
        var state = AppGlobal.ApplicationState.Instance.GUIState3D;
        AppGlobal.ApplicationState.Instance.GUIState3D = AppGlobal.GUIState3D.Geo_Compass;
        IsOpenChanged?.Invoke(true);

        var isAOnTop = DataManager.Instance.Current_Haus is { } haus && Grundform.IstAVorn(haus.Haustyp);
        var compass = new CompassRotation { IsAOnTop = isAOnTop };
        compass.SetAusrichtung(ausrichtung);
        var popUp = PopUpManager.ShowCustomPanel(compass, PopUpManager.PopUpPosition.Center, PopUpManager.PopUpStyle.OK_Cancel,
            PopUpManager.ButtonPosition.Bottom, s_title);
        popUp.OnOkButtonClicked += () => confirmed(compass.CurrentAusrichtung);
        popUp.OnDestroyed += () =>
        {
            AppGlobal.ApplicationState.Instance.GUIState3D = state;
            IsOpenChanged?.Invoke(false);
        };
        return popUp;
    }
}
