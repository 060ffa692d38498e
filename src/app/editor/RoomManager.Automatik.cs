using Pelvora.Model;
using Pelvora.Plan;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Editor;

// Rooms that are furnished by themselves.
public sealed partial class RoomManager
{
    /// <summary>Gives a room its first window and a door to the room next door, as one step. What it has stays.</summary>
    public void AutomatischeElementlogikFuerRaum(Raum pRaum) => UndoManager.Instance.Run(AktionsTyp.NeuesElement, pRaum.GeschossNr, () =>
    {
        if (pRaum.Fenster.Count == 0)
            AddFirst(pRaum, Tervana_Bauteil.Fenster);
        if (pRaum.Tueren.Count == 0)
            AddFirst(pRaum, Tervana_Bauteil.Tuer);
    });

    /// <summary>A heating surface on the first outer wall that has room for it.</summary>
    public void AutomatischeHeizkoerperLogik(Raum neuerRaum) =>
        UndoManager.Instance.Run(AktionsTyp.NeuesElement, neuerRaum.GeschossNr, () => AddFirst(neuerRaum, Tervana_Bauteil.Heizung));

    private void AddFirst(Raum raum, Tervana_Bauteil art)
    {
        var (geschoss, plan) = (raum.Geschoss.Plan, raum.Plan);
        var plaetze = art == Tervana_Bauteil.Tuer ? geschoss.FindTuerplaetze(plan) : geschoss.FindAussenplaetze(plan);
        foreach (var (wand, mitte) in plaetze)
        {
            var raumWand = raum.RaumWaende[wand.UUID];
            if (FindPlace(raumWand, art, mitte) is not { IsFree: true } platz)
                continue;

            AddElement(raumWand, art, platz.Mitte, isAutomatik: true);
            return;
        }
    }
}
