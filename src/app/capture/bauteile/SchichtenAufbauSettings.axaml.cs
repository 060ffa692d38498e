/*
 * Connects the inputs for U-values and insulation of roof, top ceiling, wall, floor and windows to
 * the message hub, and tells the 3D house which component to select. The constructor sets up the
 * bindings, and their callbacks let the panel concerned show its values again. Opening or closing
 * a panel runs through Mark, which keeps m_opened in order and selects its last entry; Activate
 * repeats that selection when the page comes up. SetUWertByJahrIndex takes a row of UWerte.Klassen
 * and enters it into the same inputs through Change.
 */
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Scene;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Capture;

/// <summary>U-values and insulation of what encloses the house.</summary>
public sealed partial class SchichtenAufbauSettings : CapturePage
{
    // The one opened last at the end.
    private readonly List<Schichtentyp> m_opened = [];

    public SchichtenAufbauSettings()
        : base(ProgrammKontext.Bauteile, AppGlobal.GUIState3D.Comp_Components, Hub.setBauteile_Bearbeitet, Hub.SetBauteile_Bearbeitet)
    {
        InitializeComponent();
        // The cast throws if Schichten holds a child that is not a SchichtAufbau, so nothing else
        // may be put into that panel in the XAML.
        foreach (var schicht in Schichten.Children.Cast<SchichtAufbau>())
            schicht.OnChangeStarted += (_, isOpened) => Mark(schicht.Typ, isOpened);

        AddUWert(SchichtDach, SchichtDach.inputUWert, Hub.setUWert_Dach, Hub.SetUWert_Dach);
        AddUWert(SchichtDecke, SchichtDecke.inputUWert, Hub.setUWert_ObersteGeschossDecke, Hub.SetUWert_ObersteGeschossDecke);
        AddUWert(SchichtWand, SchichtWand.inputUWert, Hub.setUWert_AussenWand, Hub.SetUWert_AussenWand);
        AddUWert(SchichtBoden, SchichtBoden.inputUWert, Hub.setUWert_KellerDecke, Hub.SetUWert_KellerDecke);
        AddUWert(SchichtFenster, SchichtFenster.inputUWert, Hub.setUWert_Fenster_Einfach, Hub.SetUWert_Fenster_Einfach);
        AddUWert(SchichtFenster, SchichtFenster.inputUWertDoppel, Hub.setUWert_Fenster_Doppel, Hub.SetUWert_Fenster_Doppel);
        AddUWert(SchichtFenster, SchichtFenster.inputUWertWaerme, Hub.setUWert_Fenster_Waermeschutz, Hub.SetUWert_Fenster_Waermeschutz);

        AddDaemmung(SchichtDach, Hub.setDaemmung_Dach_Checked, Hub.SetDaemmung_Dach_Checked, Hub.setDaemmung_Dach, Hub.SetDaemmung_Dach);
        AddDaemmung(SchichtDecke, Hub.setDaemmung_ObersteGeschossDecke_Checked, Hub.SetDaemmung_ObersteGeschossDecke_Checked,
            Hub.setDaemmung_ObersteGeschossDecke, Hub.SetDaemmung_ObersteGeschossDecke);
        AddDaemmung(SchichtWand, Hub.setDaemmung_AussenWand_Checked, Hub.SetDaemmung_AussenWand_Checked,
            Hub.setDaemmung_AussenWand, Hub.SetDaemmung_AussenWand);
        AddDaemmung(SchichtBoden, Hub.setDaemmung_KellerDecke_Checked, Hub.SetDaemmung_KellerDecke_Checked,
            Hub.setDaemmung_KellerDecke, Hub.SetDaemmung_KellerDecke);
    }

    public override void Activate()
    {
        // The component mode goes on before the selection. With no panel open, LastOrDefault
        // passes the default value of Schichtentyp, not null.
        HouseManager.Shown?.SetBauteilModus(true);
        HouseManager.Shown?.SelectBauteil(m_opened.LastOrDefault());
    }

    public override void Deactivate() => HouseManager.Shown?.SetBauteilModus(false);

    /// <summary>Takes over the usual U-values of a construction class.</summary>
    /// <param name="index">0 is the newest one.</param>
    public void SetUWertByJahrIndex(int index)
    {
        // An index below 0 or past the last class yields null and leaves the inputs as they are.
        // Index 3, for example, enters 0.8 for the roof, 0.6 for the ceiling and 1.0 for wall and
        // floor.
        if (UWerte.Klassen.ElementAtOrDefault(index) is not { } klasse)
            return;
        Change(SchichtDach, (SchichtDach.inputUWert, klasse.Dach));
        Change(SchichtDecke, (SchichtDecke.inputUWert, klasse.Geschossdecke));
        Change(SchichtWand, (SchichtWand.inputUWert, klasse.Aussenwand));
        Change(SchichtBoden, (SchichtBoden.inputUWert, klasse.Kellerdecke));
        // Glazing does not depend on the class: 5, 2.7 and 1.3 go in for any valid index. One call
        // for the three lets the panel flash once at most.
        Change(SchichtFenster, (SchichtFenster.inputUWert, UWerte.FensterEinfach),
            (SchichtFenster.inputUWertDoppel, UWerte.FensterDoppel), (SchichtFenster.inputUWertWaerme, UWerte.FensterWaerme));
    }

    private static void Change(SchichtAufbau schicht, params (CustomInput Input, double UWert)[] uWerte)
    {
        // The text is compared, not the numbers, so a panel flashes when its visible summary
        // differs afterwards. This counts what has reached TextUWert by the time ChangeValue
        // returns.
        var shown = schicht.TextUWert.Text;
        foreach (var (input, uWert) in uWerte)
            input.ChangeValue(uWert);
        if (schicht.TextUWert.Text != shown)
            schicht.Flash();
    }

    private void AddUWert(SchichtAufbau schicht, CustomInput input, MessageHandler.HandlerList<double> handlers, MessageReceiver<double> send) =>
        Bindings.Add(handlers, send).In(input).Follow(_ => schicht.ShowValues());

    private void AddDaemmung(SchichtAufbau schicht, MessageHandler.HandlerList<bool> checkedHandlers, MessageReceiver<bool> sendChecked,
        MessageHandler.HandlerList<double> handlers, MessageReceiver<double> send)
    {
        Bindings.Add(checkedHandlers, sendChecked).In(schicht.chkGedaemmt).Follow(_ => schicht.ShowValues());
        Bindings.Add(handlers, send).In(schicht.inputDicke).Follow(_ => schicht.ShowValues());
    }

    /// <summary>The house shows the component that was opened last.</summary>
    private void Mark(Schichtentyp typ, bool isOpened)
    {
        // Removing first keeps a type in the list once at most and moves a reopened one to the
        // end. Open roof, then wall, and the wall is selected; close the wall and the roof is
        // selected again.
        m_opened.Remove(typ);
        if (isOpened)
            m_opened.Add(typ);
        HouseManager.Shown?.SelectBauteil(m_opened.LastOrDefault());
    }
}
