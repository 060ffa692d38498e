/*
 * Removes rooms and wall elements as steps that can be taken back. Taps and strokes end in the
 * private overloads, which only ask; a yes calls the public methods, and these change the house
 * through the UndoManager. IsNeeded guards rooms both before the question and at the deletion
 * itself, so direct callers of LoescheRaumById are held to it too.
 */
using Pelvora.Model;
using Pelvora.Storage;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Editor;

// Removing rooms, and what sits in their walls.
public sealed partial class RoomManager
{
    /// <summary>Removes rooms of one storey. The room of the heat generator stays, and so does the last one below or above others.</summary>
    public void LoescheRaumById(IReadOnlyCollection<Guid> pIDs)
    {
        // Ids that the house does not know come back as null and are dropped by OfType; without a
        // house the list is empty.
        var raeume = pIDs.Select(id => Haus?.AlleRaeume.GetValueOrDefault(id)).OfType<Raum>().ToList();
        if (raeume.Count == 0 || IsNeeded(raeume))
            return;

        // The other rooms still go: of three picked with one Aufstellraum, two are deleted.
        if (raeume.RemoveAll(raum => raum.Aufstellraum) > 0)
            Hinweise.Show("Der Aufstellraum kann nicht gelöscht werden", "Boiler room can't be deleted");
        if (raeume.Count == 0)
            return;

        // The names are read before the deletion, since the message follows it.
        var (geschoss, names) = (raeume[0].Geschoss, string.Join(", ", raeume.Select(raum => raum.Name)));
        if (!UndoManager.Instance.Run(AktionsTyp.RaumLoeschen, geschoss.SortNum, () => geschoss.DeleteRaeume(raeume.Select(raum => raum.UUID))))
            return;

        if (raeume.Count == 1)
            Hinweise.Show($"Raum {names} wurde gelöscht", $"Deleted room {names}");
        else
            Hinweise.Show($"Räume {names} wurden gelöscht", $"Deleted rooms {names}");
    }

    /// <summary>Removes a door, window or heating surface.</summary>
    public void LoescheElement(Element element)
    {
        var raum = element.Waende[0].ParentRaum;
        UndoManager.Instance.Run(AktionsTyp.ElementLoeschen, raum.GeschossNr, () =>
        {
            // The action returns nothing, so a failed deletion leaves it as an exception.
            if (!element.Delete())
                throw new SqliteException("An element could not be deleted.");
        });
    }

    private void LoescheObjekt(PlanHit hit)
    {
        // An element wins over the room it was met with.
        if (hit.Element is { } element)
        {
            LoescheObjekt(element);
        }
        else if (hit.Raum is { } raum)
        {
            // The tapped room becomes a stroke, so that the plan shows it while the question is
            // open.
            Stroke = new Stroke(null, [raum], IsLoeschen: true);
            LoescheObjekt([raum]);
        }
    }

    /// <summary>Asks whether rooms are to go, and shows them as long.</summary>
    private void LoescheObjekt(IReadOnlyList<Raum> raeume)
    {
        // No question follows here, so its answer cannot clear the stroke.
        if (raeume.Count == 0 || IsNeeded(raeume))
        {
            CancelStroke();
            return;
        }

        var isOne = raeume.Count == 1;
        Ask(isOne ? "Raum löschen?" : "Räume löschen?",
            isOne ? "Wollen Sie den ausgewählten Raum wirklich löschen?" : "Wollen Sie die ausgewählten Räume wirklich löschen?",
            () => LoescheRaumById([.. raeume.Select(raum => raum.UUID)]));
    }

    private void LoescheObjekt(Element element)
    {
        var (title, what) = element.Art switch
        {
            Tervana_Bauteil.Tuer => ("Türe löschen?", "die Türe"),
            Tervana_Bauteil.Fenster => ("Fenster löschen?", "das Fenster"),
            _ => ("Heizung löschen?", "die Heizung"),
        };
        Ask(title, $"Wollen Sie {what} wirklich löschen?", () => LoescheElement(element));
    }

    /// <summary>A storey between the ground and one with rooms must not become empty.</summary>
    private bool IsNeeded(IReadOnlyCollection<Raum> raeume)
    {
        // Needs at least one room, or First throws.
        var geschoss = raeume.First().Geschoss;
        if (raeume.Count < geschoss.Raeume.Count)
            return false;

        var etage = geschoss.SortNum;
        // Storey 1 looks both ways, lower ones only down, higher ones only up: storey 2 is held by
        // rooms on 3, not by those on 1.
        var welche = etage switch
        {
            <= 1 when HatRaeume(etage - 1) => "drunterliegende",
            1 when HatRaeume(etage + 1) => "drüberliegende",
            > 1 when HatRaeume(etage + 1) => "darüberliegende",
            _ => null,
        };
        if (welche is not null)
            Hinweise.Show(new($"Es können nicht alle Räume gelöscht werden, wenn die {welche} Etage Räume besitzt!"), isLong: true);
        return welche is not null;

        // A storey that does not exist counts as one without rooms.
        bool HatRaeume(int other) => Haus!.getGeschoss(other) is { Raeume.Count: > 0 };
    }
}
