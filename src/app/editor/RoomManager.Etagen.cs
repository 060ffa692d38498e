using Pelvora.Core;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Editor;

// Storeys: changing, copying and emptying them.
public sealed partial class RoomManager
{
    private const string RaeumeOben =
        "Es befinden sich Räume auf der nächsten Etage. Daher ist es zwingend notwendig mindestens einen Raum auf dieser Etage zu zeichnen!";
    private const string RaeumeUnten =
        "Es befinden sich Räume auf der vorherigen Etage. Daher ist es zwingend notwendig mindestens einen Raum auf dieser Etage zu zeichnen!";

    /// <summary>Shows another storey, made anew if the house has none there. An empty one that is left at the end of the house goes.</summary>
    /// <param name="pForce">Also while the rooms are seen in 3D.</param>
    public void SetEtage(int pEtage, bool pForce = false)
    {
        if (Haus is not { } haus || (!pForce && (pEtage == AktuellesGeschoss || AktuellerSceneModus == SceneMode_TGA_Apps.Raum3D)))
            return;

        // Whoever only looks at a storey has not edited the project.
        using var init = MainManager.Instance.BeginInitPhase();
        var left = AktuellesGeschoss;
        var isShown = UndoManager.Instance.TryStore(() =>
        {
            haus.AddFloorTervana(pEtage);
            if (left != pEtage && haus.getGeschoss(left) is { Raeume.Count: 0 } && (left == haus.Geschosse.Keys.Min() || left == haus.Geschosse.Keys.Max()))
                haus.RemoveFloor(left);
        });
        if (isShown)
            ShowEtage(pEtage);
    }

    /// <summary>Removes all rooms of the storey, unless one further out rests on them.</summary>
    public void DeleteFloor()
    {
        if (Geschoss is not { } geschoss)
            return;

        var etage = AktuellesGeschoss;
        var others = Haus!.AlleRaeume.Values.Select(raum => raum.GeschossNr);
        if (geschoss.Raeume.Values.Any(raum => raum.Aufstellraum))
            Hinweise.ShowAufstellraum();
        else if (etage > 0 && others.Any(other => other > etage))
            Hinweise.ShowBox("Etage(n) oberhalb vorhanden", RaeumeOben);
        else if (etage <= 0 && others.Any(other => other < etage))
            Hinweise.ShowBox("Etage(n) unterhalb vorhanden", RaeumeUnten);
        else
            UndoManager.Instance.Run(AktionsTyp.RaumLoeschen, etage, () => geschoss.DeleteRaeume(geschoss.Raeume.Keys));
    }

    /// <summary>Draws the rooms of the storey once more on the one above, and shows that.</summary>
    /// <param name="ueberschreiben">The rooms that it has go first. They return when the copy is taken back.</param>
    public void KopiereRaumHelper(bool ueberschreiben)
    {
        if (Geschoss is not { Raeume.Count: > 0 } geschoss)
            return;

        var ziel = AktuellesGeschoss + 1;
        var isCopied = UndoManager.Instance.Run(AktionsTyp.NeuerRaum, ziel, () =>
        {
            var oben = Haus!.AddFloorTervana(ziel);
            if (ueberschreiben)
                oben.DeleteRaeume(oben.Raeume.Keys);
            geschoss.CopyRaeume(oben);
        });
        if (!isCopied)
            return;

        ShowEtage(ziel);
        Select(SelektierterRaum);
        Hinweise.Show("Etage wurde erfolgreich kopiert!", "Floor was copied successfully!");
    }

    /// <summary>Begins the house anew: one empty ground storey, in the file too. This is not taken back.</summary>
    public void ResetScene()
    {
        if (Haus is not { } haus)
            return;

        var isEmpty = UndoManager.Instance.TryStore(() =>
        {
            foreach (var geschoss in haus.Geschosse.Values.ToList())
            {
                geschoss.DeleteRaeume(geschoss.Raeume.Keys);
                geschoss.GrundrissErfasst = false;
                haus.RemoveFloor(geschoss.SortNum);
            }
        });
        if (!isEmpty)
            return;

        UndoManager.Instance.ClearStack();
        haus.LetzteRaumId = 0;
        ShowEtage(haus.Erdgeschoss.SortNum);
        Reset2DCam();
        Select(null);
    }

    private void ShowEtage(int etage)
    {
        CancelStroke();
        CancelLaenge();
        AktuellesGeschoss = etage;
        if (SelektierterRaum?.GeschossNr != etage)
            (SelektierterRaum, SelektiertesBauteil) = (Geschoss?.Raeume.Values.MinBy(raum => raum.RaumId), null);
        PrepareEmpty();
        Changed?.Invoke();
    }

    /// <summary>An empty storey can only be drawn on, and its first tile must be seen: there is nothing yet by which to move the plan.</summary>
    private void PrepareEmpty()
    {
        if (Geschoss is not { Raeume.Count: 0 })
            return;

        (Werkzeug, AssetModus) = (Werkzeug.Zeichnen, Tervana_Bauteil.None);
        if (Bauflaechen is { Freie: [var kachel] } && !IsSeen(kachel))
            Reset2DCam();
        Selected?.Invoke(null);
    }
}
