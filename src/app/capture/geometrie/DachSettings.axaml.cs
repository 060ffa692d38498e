/*
 * Lets the user choose a roof form and enter its measures, each bound to its pair in the message
 * hub. A form that arrives through its binding runs SetDachPanel, which keeps it for the icon and
 * shows the fields that this form needs. Activate and Deactivate bracket the visit: they switch
 * roof camera, walls in the roof and free places for PV modules there and back.
 */
using Pelvora.Core;
using Pelvora.Scene;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Capture;

/// <summary>The form of the roof with the measures that it needs, and how far it is heated.</summary>
public sealed partial class DachSettings : CapturePage
{
    /// <summary>
    /// Has a value from the start, so Icon can be asked before a form has arrived.
    /// </summary>
    private Dachtypen m_dachform = Dachtypen.Satteldach;

    public DachSettings()
        : base(ProgrammKontext.Dach, AppGlobal.GUIState3D.Geo_Roof, Hub.setDach_Bearbeitet, Hub.SetDach_Bearbeitet)
    {
        InitializeComponent();
        // The order of the pictures in the panel.
        Dachtypen[] forms =
            [Dachtypen.Satteldach, Dachtypen.Walmdach, Dachtypen.Krueppelwalmdach, Dachtypen.Schraegdach, Dachtypen.Flachdach];
        DachformPanel.Initialize([.. forms.Select(form => Picture(IconOf(form), form, GetDescription(form)))]);

        Bindings.Add(Hub.setDachform, Hub.SetDachform).In(DachformPanel).Report(Chosen).Follow(SetDachPanel);
        Bindings.Add(Hub.setDachneigung, Hub.SetDachneigung).In(InputNeigung);
        Bindings.Add(Hub.setDachGiebel, Hub.SetDachGiebel).In(InputGiebel);
        Bindings.Add(Hub.setDachH1, Hub.SetDachH1).In(InputH1);
        Bindings.Add(Hub.setDachH2, Hub.SetDachH2).In(InputH2);
        Bindings.Add(Hub.setDachS1, Hub.SetDachS1).In(InputS1);
        Bindings.Add(Hub.setDachDrempelHoehe, Hub.SetDachDrempelHoehe).In(InputDrempel);
        // How far the roof is heated matters once it is heated at all, so the choice between the
        // two extents is hidden otherwise.
        Bindings.Add(Hub.setDachBeheizt, Hub.SetDachBeheizt).In(chkBeheizt).Follow(isHeated => RadioGroup.IsVisible = isHeated);
        // Two buttons share one bool: chkKomplett stands for true, chkGeschoss for false.
        Bindings.Add(Hub.setDachBeheiztKomplett, Hub.SetDachBeheiztKomplett).In(chkKomplett, true).In(chkGeschoss, false);
    }

    public override string Icon => IconOf(m_dachform);

    public override void ResetPage()
    {
        base.ResetPage();
        // The sketch reads the measures from the house, not from the inputs, so it needs the
        // current one whenever the page is reset.
        Skizze.Haus = Haus;
    }

    public override void Activate()
    {
        CameraAnimation.Instance.StartRoofCam();
        HouseManager.Shown?.SetDachWaendeActive(false);
        HouseManager.Shown?.OfferFreiePlaetze(HausTeilArt.PVModul);
        HouseManager.Shown?.Glow(2, HausTeilArt.Dach);
    }

    public override void Deactivate()
    {
        // Undoes what Activate has set; a new switch there needs its counterpart here.
        HouseManager.Shown?.SetDachWaendeActive(true);
        HouseManager.Shown?.OfferFreiePlaetze(null);
        CameraAnimation.Instance.Reset2StartUpView();
    }

    public override void ChangeLayout() => CameraAnimation.Instance.StartRoofCam();

    private static string IconOf(Dachtypen form) => form switch
    {
        Dachtypen.Flachdach => "flachdach",
        Dachtypen.Krueppelwalmdach => "krueppelwalmdach",
        Dachtypen.Walmdach => "walmdach",
        Dachtypen.Schraegdach => "pultdach",
        _ => "satteldach",
    };

    private static I18n_String Chosen(Dachtypen form) => form switch
    {
        Dachtypen.Flachdach => new("Flachdach ausgewählt", "Flat roof selected"),
        Dachtypen.Krueppelwalmdach => new("Krüppelwalmdach ausgewählt", "Half-hipped roof selected"),
        Dachtypen.Walmdach => new("Walmdach ausgewählt", "Hipped roof selected"),
        Dachtypen.Schraegdach => new("Schrägdach ausgewählt", "Mono-pitched roof selected"),
        _ => new("Satteldach ausgewählt", "Gabled roof selected"),
    };

    /// <summary>Every form shows the measures that it has. They are the same values for all forms.</summary>
    private void SetDachPanel(Dachtypen form)
    {
        // Must come before ShowIcon, since Icon is derived from this field.
        m_dachform = form;
        TextDachtyp.Text = GetDescription(form);
        ShowIcon();
        var (isFlat, isHalf) = (form == Dachtypen.Flachdach, form == Dachtypen.Krueppelwalmdach);
        // A flat roof keeps none of these fields. A half-hipped one is described by H1, H2 and S1
        // in place of the pitch, a hipped one by pitch and InputGiebel, and the other two by the
        // pitch. Knee wall and heating belong to all but the flat roof. Fields are hidden, not
        // cleared, so a value is still there when the form changes back.
        Skizze.IsVisible = InputDrempel.IsVisible = PanelDachBeheizt.IsVisible = !isFlat;
        InputNeigung.IsVisible = !isFlat && !isHalf;
        InputGiebel.IsVisible = form == Dachtypen.Walmdach;
        InputH1.IsVisible = InputH2.IsVisible = InputS1.IsVisible = isHalf;
    }
}
