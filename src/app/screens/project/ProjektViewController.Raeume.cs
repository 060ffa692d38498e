using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Storage;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Screens;

// The way to the rooms of the project: drawn, or captured by forms.
public sealed partial class ProjektViewController
{
    private const double LeastPickerWidth = 300;

    private static readonly FieldProperty s_fein = new(1, new I18n_String("Fein (1 m)", "Detailed (1 m)"));
    private static readonly FieldProperty s_grob = new(2, new I18n_String("Grob (2 m)", "Roughly (2 m)"));

    /// <summary>Asks how the rooms are to be captured, until something has been, and goes on that way.</summary>
    public void CheckAufnahmeTyp()
    {
        if (DataManager.Instance.Current_Projekt is not { } projekt || ParentNavigationController is { BlockNavigation: true })
            return;

        // Old projects say that they were drawn although they have no rooms.
        TryRead(projekt, () =>
        {
            if (projekt.AufnahmeTyp != Projektaufnahme.None && Haus.IsTervanaErfasst(projekt))
                GoOn(projekt);
            else
                AskAufnahmeTyp(projekt);
        });
    }

    /// <summary>Asks how large the tiles are on which the rooms are drawn, unless that is known, and opens the editor.</summary>
    public void CheckBauflaechenGroesse()
    {
        if (DataManager.Instance.Current_Projekt is not { } projekt)
            return;
        if (projekt.BauflaechenGroesse != -1)
        {
            ShowRaeume();
            return;
        }

        var picker = new RadioPicker { MinWidth = LeastPickerWidth };
        picker.SetList([s_fein, s_grob]);
        picker.SelectPropertyWithoutEvent(s_grob);
        PopUpManager.ShowCustomPanel(picker, PopUpManager.PopUpPosition.Center, PopUpManager.PopUpStyle.OK_Cancel, PopUpManager.ButtonPosition.Bottom,
            new I18n_String("Detailgrad der Raumerfassung", "Acquisition level of detail")).OnOkButtonClicked += () => DetailgradPicked(picker);
    }

    public void DetailgradPicked(RadioPicker picker)
    {
        if (picker.SelectedProperty?.value is not int metres || DataManager.Instance.Current_Projekt is not { } projekt)
            return;
        // Whoever only wants to see the plan has not edited the project.
        using (MainManager.Instance.BeginInitPhase())
            projekt.BauflaechenGroesse = metres;
        ShowRaeume();
    }

    /// <summary>Opens the capture by forms on the house of the project's rooms.</summary>
    public void ShowAssistent()
    {
        if (DataManager.Instance.Current_Projekt is { } projekt)
            TryRead(projekt, () => Open(() => new VC_MainAssistent(DataManager.Instance.LoadTervanaHausErfassungsbogen())));
    }

    private void AskAufnahmeTyp(Projekt projekt)
    {
        var panel = new AufnahmePicker();
        var popUp = PopUpManager.ShowCustomPanel(panel, PopUpManager.PopUpPosition.Center, PopUpManager.PopUpStyle.Cancel, PopUpManager.ButtonPosition.Bottom,
            new I18n_String("Aufnahmemodus", "Kind of capture"));
        panel.OnPicked += aufnahme =>
        {
            popUp.ForceDelete();
            using (MainManager.Instance.BeginInitPhase())
                projekt.AufnahmeTyp = aufnahme;
            GoOn(projekt);
        };
    }

    private void GoOn(Projekt projekt)
    {
        if (projekt.AufnahmeTyp == Projektaufnahme.Erfassungsbogen)
            ShowAssistent();
        else
            CheckBauflaechenGroesse();
    }

    private static void TryRead(Projekt projekt, Action read)
    {
        try
        {
            read();
        }
        catch (SqliteException ex)
        {
            RaumController.TellNotOpened(projekt, ex);
        }
    }

    private void ShowRaeume() => Capture(GUIController.RaumController, "Projektdaten werden geladen");
}
