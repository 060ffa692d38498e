using Avalonia.Controls;
using Pelvora.Core;
using Pelvora.Editor;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Screens;

// The tools beside the plan, and its storeys.
public sealed partial class RaumController
{
    private Tervana_Bauteil m_CurrentBauteilModus = Tervana_Bauteil.Fenster;

    private static bool HasRaeume => Manager.Geschoss is { Raeume.Count: > 0 };

    private void BindToolbar()
    {
        var toolbar = m_view.Toolbar;
        toolbar.OnWerkzeugChosen += SelectionToggleChanged;
        toolbar.OnBauteilChosen += BauteilModusChanged;
        toolbar.Undo.Click += (_, _) => UndoButtonClicked();
        toolbar.PanelEtage.OnSelectedValueChanged += EtagenCountChanged;
        var menu = new MenuFlyout();
        menu.Items.Add(CreateItem(new I18n_String("Etage kopieren", "Copy the storey"), CopyFloorButtonClicked));
        menu.Items.Add(CreateItem(new I18n_String("Etage löschen", "Delete the storey"), DeleteFloorButtonClicked));
        menu.Items.Add(CreateItem(new I18n_String("Alles zurücksetzen", "Reset all"), ResetButtonClicked));
        toolbar.More.Flyout = menu;
    }

    private static MenuItem CreateItem(I18n_String text, Action action)
    {
        var item = new MenuItem { Header = new I18nText(text) };
        SpokenName.Set(item, text);
        item.Click += (_, _) => action();
        return item;
    }

    private void SelectionToggleChanged(Werkzeug werkzeug)
    {
        if (werkzeug != Werkzeug.Zeichnen && !HasRaeume)
        {
            // The tool that was chosen stays: an empty storey can only be drawn on.
            Refresh();
            MessageManager.ShowToast(new I18n_String("Erstellen Sie mind. 1 Raum", "Create at least one room").Current, shortDuration: true);
            return;
        }

        if (werkzeug == Werkzeug.Loeschen || Manager.Werkzeug == Werkzeug.Bauteile)
            ClosePropertyContainer();
        Manager.AssetModus = werkzeug == Werkzeug.Bauteile ? m_CurrentBauteilModus : Tervana_Bauteil.None;
        Manager.Werkzeug = werkzeug;
        if (werkzeug == Werkzeug.Bauteile)
            ShowVorlage();
    }

    private void BauteilModusChanged(Tervana_Bauteil pBauteil)
    {
        Manager.AssetModus = m_CurrentBauteilModus = pBauteil;
        ShowVorlage();
    }

    /// <summary>What the next element begins with.</summary>
    private void ShowVorlage()
    {
        Manager.SelektiertesBauteil = null;
        if (Manager.FindVorlage(m_CurrentBauteilModus) is { } vorlage)
            OpenPage(vorlage);
    }

    private static void UndoButtonClicked()
    {
        if (UndoManager.Instance.HasUndoAktion(Manager.AktuellesGeschoss))
            UndoManager.Instance.Undo(Manager.AktuellesGeschoss);
        else
            MessageManager.ShowToast("Diese Funktion steht nur zu Änderungen am Grundriss zur Verfügung", shortDuration: false);
    }

    private void EtagenCountChanged(int pEtage)
    {
        var nachbar = pEtage > 0 ? pEtage - 1 : pEtage + 1;
        if (pEtage is not (0 or 1) && Manager.Haus?.getGeschoss(nachbar) is not { Raeume.Count: > 0 })
        {
            MessageManager.ShowToast("Erstellen Sie einen Raum bevor Sie die Etage wechseln", shortDuration: false);
            m_view.Toolbar.PanelEtage.SetValue(Manager.AktuellesGeschoss);
            return;
        }

        if (Manager.Geschoss is { Raeume.Count: > 0, GrundrissErfasst: false } geschoss)
            geschoss.GrundrissErfasst = true;
        Manager.SetEtage(pEtage);
        if (HasRaeume && m_view.Pages.IsOpen && m_isPageOfRaum)
            Show(Manager.SelektierterRaum!);
        Refresh();
    }

    private void CopyFloorButtonClicked()
    {
        var etage = Manager.AktuellesGeschoss;
        var raeume = Manager.Haus?.AlleRaeume.Values ?? [];
        if (!HasRaeume)
            ShowBox("Etage hat keinen Raum!", "Sie müssen mindestens einen Raum anlegen um die Etage kopieren zu können.");
        else if (etage == Etagen.Oberste)
            MessageManager.ShowToast(new I18n_String("Über dieser Etage gibt es keine weitere.", "There is no storey above this one.").Current, shortDuration: true);
        else if (raeume.Any(raum => raum.GeschossNr == etage + 1 && raum.Aufstellraum))
            ShowBox("Etage mit Aufstellraum!", "Der Aufstellraum befindet sich auf der nächsten Etage! Verschieben Sie den Aufstellraum " +
                "(im Bearbeiten-Modus) in ein anderes Geschoss um die Etage kopieren zu können.");
        else if (raeume.Any(raum => raum.GeschossNr > etage))
            Ask("Etage Überschreiben", "Es befinden sich Räume auf der nächsten Etage! Wollen Sie diese Überschreiben?", () => Manager.KopiereRaumHelper(true));
        else
            Manager.KopiereRaumHelper(false);
    }

    private static void DeleteFloorButtonClicked() => Ask("Etage löschen", "Wollen Sie die komplette Etage löschen?", Manager.DeleteFloor);

    private static void ResetButtonClicked() => Ask("Szene zurücksetzen", "Wollen Sie die Szene wirklich zurücksetzen?", Manager.ResetScene);

    private static void ShowBox(string title, string message) => MessageManager.ShowMessageBox(title, message, MessageBox.Type.OK);

    private static void Ask(string title, string question, Action yes) => MessageManager.Ask(new I18n_String(title), new I18n_String(question), yes);
}
