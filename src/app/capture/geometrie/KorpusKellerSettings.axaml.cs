/*
 * Binds the inputs for storeys, room heights and the cellar to the messages of the hub; the
 * constructor alone sets up how values travel between page and house. Opening the page also
 * changes the scene: Activate switches the heating display on and starts the camera, and
 * Deactivate switches that display off again.
 */
using Pelvora.Core;
using Pelvora.Scene;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Capture;

/// <summary>Number and height of the storeys, and the cellar.</summary>
public sealed partial class KorpusKellerSettings : CapturePage
{
    public KorpusKellerSettings()
        : base(ProgrammKontext.KorpusKeller, AppGlobal.GUIState3D.Geo_Floor,
            Hub.setKorpus_Keller_Bearbeitet, Hub.SetKorpus_Keller_Bearbeitet)
    {
        InitializeComponent();
        // The counter writes through Etagen.Set, whereas the inputs below hand their value to a
        // setter of the hub.
        Bindings.Add(Hub.setHausGeschosse, (_, count, _) => Etagen.Set(count)).In(CounterPanel);
        Bindings.Add(Hub.setKorpusLichteRaum, Hub.SetKorpusLichteRaum).In(inputLichteRaum);
        // Follow ties the panel's visibility to this value, so it hides when the cellar is
        // switched off.
        Bindings.Add(Hub.setKellerAktiv, Hub.SetKellerAktiv).In(chkMitKeller).Follow(isThere => KellerSettingsPanel.IsVisible = isThere);
        Bindings.Add(Hub.setKellerBeheizt, Hub.SetKellerBeheizt).In(chkKellerBeheizt);
        Bindings.Add(Hub.setKellerLichteRaum, Hub.SetKellerLichteRaum).In(inputLichteKeller);
        Bindings.Add(Hub.setKellerImErdreich, Hub.SetKellerImErdreich).In(inputErdreich);
    }

    public override void ResetPage()
    {
        base.ResetPage();
        Skizze.Haus = Haus;
    }

    public override void Activate()
    {
        ShowBeheizung(true);
        CameraAnimation.Instance.StartGeometrieCam();
        HouseManager.Shown?.Glow(1, HausTeilArt.Wand);
    }

    public override void Deactivate() => ShowBeheizung(false);

    public override void ChangeLayout() => CameraAnimation.Instance.StartGeometrieCam();

    /// <summary>The storeys and the cellar tell whether they are heated.</summary>
    private static void ShowBeheizung(bool on)
    {
        // With no house shown, both calls are skipped.
        HouseManager.Shown?.SetPanelGeschossKellerChanged(on, Geschosstyp.Normal);
        HouseManager.Shown?.SetPanelGeschossKellerChanged(on, Geschosstyp.Keller);
    }
}
