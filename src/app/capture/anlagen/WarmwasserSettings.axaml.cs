/*
 * Binds the fields of the hot water page to the hub, for showing stored values and for sending
 * entries. The kind of hot water generation also decides which other fields are seen: its binding
 * passes the value on to SetVisibleControls.
 */
using Pelvora.Core;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Capture;

/// <summary>The page "Warmwasser". A field that does not apply is away; what was entered in it stays stored.</summary>
public sealed partial class WarmwasserSettings : AnlagenPage
{
    public WarmwasserSettings()
        : base(TechnicTypes.WarmwaterSave, ProgrammKontext.Warmwasser, AppGlobal.GUIState3D.Heat_HotWater, Hub.setWarmwasser_Bearbeitet, Hub.SetWarmwasser_Bearbeitet)
    {
        InitializeComponent();
        cboWarmwasser.SetList(HeizungTexte.Warmwasser);

        Bindings.Add(Hub.setWarmwassererzeugung, Hub.SetWarmwassererzeugung).In(cboWarmwasser).Follow(SetVisibleControls);
        Bindings.Add(Hub.setBereitschaftsvolumen, Hub.SetBereitschaftsvolumen).In(inputLiter);
        Bindings.Add(Hub.setWarmwassererzeugungZirkulation, Hub.SetWarmwassererzeugungZirkulation).In(chkZirkulation);
        Bindings.Add(Hub.setWarmwassererzeugungSolar, Hub.SetWarmwassererzeugungSolar).In(chkSolaranlage);
    }

    private void SetVisibleControls(eWaermeerzeugerWarmwasser erzeugung)
    {
        // Tank and solar are asked for separately, each for its own panel. Only the visibility
        // changes; nothing is sent to the hub from here.
        pnlSpeicher.IsVisible = HeizungSelection.HasTank(erzeugung);
        PanelSolaranlage.IsVisible = HeizungSelection.HasSolar(erzeugung);
    }
}
