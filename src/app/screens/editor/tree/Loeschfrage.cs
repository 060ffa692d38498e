/*
 * Decides which records of the tree can be deleted, and asks the user before doing it.
 * RoomListViewController enables its delete button by IsPossible and calls Show on a click; the
 * deletion runs only from the callback of the question. Rooms, doors, windows and heaters go
 * through RoomManager, while pumps, manifolds and circuits are changed inside UndoManager.TryStore
 * and get the longer question of AskForGood.
 */
using Pelvora.Core;
using Pelvora.Editor;
using Pelvora.Model;
using Pelvora.Storage;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>What can be removed from the tree of the house, and the questions before that.</summary>
internal static class Loeschfrage
{
    /// <summary>The room of the heat generator stays, and so does what others still need.</summary>
    public static bool IsPossible(Record? record) => record switch
    {
        Raum raum => !raum.Aufstellraum,
        Heizkreis kreis => kreis.Haus.Heizkreise.Count > 1,
        Verteiler verteiler => verteiler.Heizkreis.Verteiler.Count > 1 && verteiler.Heizungen.Count == 0,
        Element or Heizkreispumpe => true,
        _ => false,
    };

    /// <summary>
    /// Does not check IsPossible itself, so the caller has to. A record that matches no case brings
    /// up no question and nothing happens.
    /// </summary>
    public static void Show(Record record)
    {
        switch (record)
        {
            // Rooms are deleted by a list of UUIDs, here with one entry; the elements below are
            // passed as records.
            case Raum raum:
                MessageManager.Ask(new("Raum löschen", "Delete room"),
                    new("Wollen Sie den Raum wirklich löschen?", "Do you really want to delete the room?"),
                    () => RoomManager.Instance.LoescheRaumById([raum.UUID]));
                break;
            case Tuer tuer:
                MessageManager.Ask(new("Tür löschen", "Delete door"),
                    new("Wollen Sie die Tür wirklich löschen?", "Do you really want to delete the door?"),
                    () => RoomManager.Instance.LoescheElement(tuer));
                break;
            case RaumFenster fenster:
                MessageManager.Ask(new("Fenster löschen", "Delete window"),
                    new("Wollen Sie das Fenster wirklich löschen?", "Do you really want to delete the windows?"),
                    () => RoomManager.Instance.LoescheElement(fenster));
                break;
            case Heizung heizung:
                MessageManager.Ask(new("Heizkörper löschen", "Delete Heating"),
                    new("Wollen Sie den Heizkörper wirklich löschen?", "Do you really want to delete the heating?"),
                    () => RoomManager.Instance.LoescheElement(heizung));
                break;
            // The pump is removed through its owner, by clearing the flag there, not by a call on
            // the pump.
            case Heizkreispumpe pumpe:
                AskForGood(new("Pumpe entfernen", "Delete pump"),
                    new("Wollen Sie die Pumpe wirklich entfernen?", "Do you really want to delete the pump?"),
                    () => UndoManager.Instance.TryStore(() => pumpe.Besitzer.Pumpe_Vorhanden = false));
                break;
            case Verteiler verteiler:
                AskForGood(new("Verteiler entfernen", "Delete distributor"),
                    new("Wollen Sie den Verteiler wirklich entfernen?", "Do you really want to delete the distributor?"),
                    () => UndoManager.Instance.TryStore(() => verteiler.Heizkreis.RemoveVerteiler(verteiler)));
                break;
            // Two steps: after a yes, HeizkreisFrage.Ask follows, and only its callback starts the
            // deletion, with the answer on whether the heaters go too.
            case Heizkreis kreis:
                AskForGood(HeizkreisFrage.Title,
                    new("Wollen Sie den Heizkreis wirklich entfernen?", "Do you really want to delete the heater circuit?"),
                    () => HeizkreisFrage.Ask(kreis, mitHeizungen => Delete(kreis, mitHeizungen)));
                break;
        }
    }

    /// <summary>"Rückgängig" knows only the plan: it would take back an older step.</summary>
    private static void AskForGood(I18n_String title, I18n_String question, Action yes) => MessageManager.Ask(
        title, new($"{question.de} Das lässt sich nicht rückgängig machen.", $"{question.en} This cannot be undone."), yes);

    /// <summary>
    /// Runs as one TryStore step, whichever way mitHeizungen was answered.
    /// </summary>
    private static void Delete(Heizkreis kreis, bool mitHeizungen) => UndoManager.Instance.TryStore(() =>
    {
        // Delete reports failure by returning false. The exception turns that into a failed step,
        // which TryStore would otherwise take for a normal end.
        if (!kreis.Delete(mitHeizungen))
            throw new SqliteException("The circuit could not be deleted.");
    });
}
