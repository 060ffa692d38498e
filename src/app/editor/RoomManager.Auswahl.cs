using Pelvora.Model;
using Pelvora.Plan;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Editor;

// What a tap does: it chooses, places or deletes.
public sealed partial class RoomManager
{
    /// <param name="mitte">The place along the wall that was met.</param>
    public void CheckObjectClicked(Treffer treffer, decimal mitte = 0)
    {
        var werkzeug = AktuellerSceneModus == SceneMode_TGA_Apps.Raum3D ? Werkzeug.None : Werkzeug;
        if (werkzeug == Werkzeug.Loeschen)
            LoescheObjekt(treffer);
        else if (werkzeug == Werkzeug.Bauteile && AssetModus != Tervana_Bauteil.None && treffer.Wand is { } wand)
            ErzeugeElement(wand, AssetModus, mitte);
        else if (treffer.Element is { } element && werkzeug != Werkzeug.Zeichnen)
            // A second tap lets go of it.
            Select(element.Waende[0].ParentRaum, element == SelektiertesBauteil ? null : element);
        else if (treffer.Raum is { } raum)
            Select(raum);
    }

    /// <summary>Places a new element on a wall, with the values of the template. Where another one stands, that is chosen.</summary>
    /// <param name="mitte">Its middle along the wall.</param>
    /// <returns>None if it has no room there, or could not be stored.</returns>
    public Element? ErzeugeElement(RaumWand wand, Tervana_Bauteil art, decimal mitte)
    {
        var (raum, geschoss) = (wand.ParentRaum, wand.ParentRaum.Geschoss);
        if (FindVorlage(art) is not { } vorlage)
            return null;

        if (!wand.Plan.ElementKomplettAufWand(art, mitte, vorlage.PlanBreite))
        {
            var name = art == Tervana_Bauteil.Tuer ? "Door" : "Window";
            Hinweise.Show($"{art} liegt nicht komplett auf der Wand", $"{name} is not fully inside this wall", isLong: true);
            return null;
        }

        if (geschoss.Plan.FindUeberlappung(wand.Plan, art, mitte, vorlage.PlanBreite) is { } vorhanden)
        {
            Select(raum, raum.Elemente.First(element => element.UUID == vorhanden.UUID));
            return null;
        }

        Element? neu = null;
        if (!UndoManager.Instance.Run(AktionsTyp.NeuesElement, geschoss.SortNum, () => neu = AddElement(wand, art, mitte)))
            return null;

        var (was, what) = art == Tervana_Bauteil.Tuer ? ("Tür", "door") : ("Fenster", "window");
        Hinweise.Show($"{was} zum Raum {raum.Name} hinzugefügt", $"Added {what} to room {raum.Name}");
        return neu;
    }

    /// <summary>Where a new element would stand, and whether it could.</summary>
    public bool HasPlatz(RaumWand wand, Tervana_Bauteil art, decimal mitte) => FindVorlage(art) is { } vorlage
        && wand.Plan.ElementKomplettAufWand(art, mitte, vorlage.PlanBreite)
        && wand.ParentRaum.Geschoss.Plan.FindUeberlappung(wand.Plan, art, mitte, vorlage.PlanBreite) is null;

    /// <summary>What a new element of that kind begins with.</summary>
    public Element? FindVorlage(Tervana_Bauteil art) => art switch
    {
        Tervana_Bauteil.Tuer => Haus?.TUER_VORLAGE,
        Tervana_Bauteil.Fenster => Haus?.FENSTER_VORLAGE,
        _ => null,
    };

    private static Element AddElement(RaumWand wand, Tervana_Bauteil art, decimal mitte) =>
        art == Tervana_Bauteil.Tuer ? wand.AddTuer(mitte) : wand.AddFenster(mitte);
}
