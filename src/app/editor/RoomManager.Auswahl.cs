using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Plan;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Editor;

// What a tap does: it chooses, places or deletes.
public sealed partial class RoomManager
{
    /// <param name="mitte">The place along the wall that was met.</param>
    public void CheckObjectClicked(PlanHit hit, decimal mitte = 0)
    {
        var is3D = AktuellerSceneModus == SceneMode_TGA_Apps.Raum3D;
        var werkzeug = is3D ? Werkzeug.None : Werkzeug;
        if (werkzeug == Werkzeug.Loeschen)
            LoescheObjekt(hit);
        else if (werkzeug == Werkzeug.Bauteile && AssetModus != Tervana_Bauteil.None && hit.Wand is { } wand)
            ErzeugeElement(wand, AssetModus, mitte);
        else if (hit.Element is { } element && werkzeug != Werkzeug.Zeichnen)
            // On the plan a second tap lets go of it.
            Select(element.Waende[0].ParentRaum, element == SelektiertesBauteil && !is3D ? null : element);
        else if (hit.Waermeerzeuger is { } erzeuger && werkzeug != Werkzeug.Zeichnen)
            Select(hit.Raum, erzeuger);
        else if (hit.Raum is { } raum)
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

        SelektierterRaum = raum;
        if (!wand.Plan.ElementKomplettAufWand(art, mitte, vorlage.PlanBreite))
        {
            var (de, en) = art == Tervana_Bauteil.Tuer ? ("Tür", "Door") : ("Fenster", "Window");
            Hinweise.Show($"{de} liegt nicht komplett auf der Wand", $"{en} is not fully inside this wall", isLong: true);
            return null;
        }

        if (geschoss.Plan.StehtVorQuerwand(wand.Plan, art, mitte, vorlage.PlanBreite))
        {
            Hinweise.Show("Hier trifft dahinter eine Wand auf diese. Bitte daneben setzen.", "Behind here a wall meets this one. Please place it beside.", isLong: true);
            return null;
        }

        var platz = wand.Plan.FindPlace(art, mitte, vorlage.PlanBreite);
        if (geschoss.Plan.FindOverlap(wand.Plan, art, platz.Mitte, platz.Breite) is { } vorhanden)
        {
            Select(raum, raum.Elemente.First(element => element.UUID == vorhanden.UUID));
            return null;
        }

        Element? neu = null;
        if (!UndoManager.Instance.Run(AktionsTyp.NeuesElement, geschoss.SortNum, () => neu = AddElement(wand, art, platz.Mitte)))
            return null;

        Hinweise.Show(art switch
        {
            Tervana_Bauteil.Tuer => new I18n_String($"Tür zum Raum {raum.Name} hinzugefügt", $"Added door to room {raum.Name}"),
            Tervana_Bauteil.Fenster => new I18n_String($"Fenster zum Raum {raum.Name} hinzugefügt", $"Added window to room {raum.Name}"),
            _ => new I18n_String($"Heizfläche zum Raum {raum.Name} hinzugefügt", $"Added heating surface to room {raum.Name}"),
        });
        return neu;
    }

    /// <summary>Where a new element would stand, how wide it would be, and whether it has room there.</summary>
    internal (decimal Mitte, decimal Breite, bool IsFree)? FindPlace(RaumWand wand, Tervana_Bauteil art, decimal mitte)
    {
        if (FindVorlage(art) is not { } vorlage)
            return null;

        var (plan, platz) = (wand.ParentRaum.Geschoss.Plan, wand.Plan.FindPlace(art, mitte, vorlage.PlanBreite));
        return (platz.Mitte, platz.Breite, wand.Plan.ElementKomplettAufWand(art, platz.Mitte, platz.Breite)
            && !plan.StehtVorQuerwand(wand.Plan, art, platz.Mitte, platz.Breite)
            && plan.FindOverlap(wand.Plan, art, platz.Mitte, platz.Breite) is null);
    }

    /// <summary>What a new element of that kind begins with.</summary>
    public Element? FindVorlage(Tervana_Bauteil art) => art switch
    {
        Tervana_Bauteil.Tuer => Haus?.TUER_VORLAGE,
        Tervana_Bauteil.Fenster => Haus?.FENSTER_VORLAGE,
        Tervana_Bauteil.Heizung => Haus.FUSSBODEN_VORLAGE_ACTIVE ? Haus?.FUSSBODENHEIZUNG_VORLAGE : Haus?.HEIZKOERPER_VORLAGE,
        _ => null,
    };

    private static Element AddElement(RaumWand wand, Tervana_Bauteil art, decimal mitte, bool isAutomatik = false)
    {
        if (art != Tervana_Bauteil.Heizung)
            return art == Tervana_Bauteil.Tuer ? wand.AddTuer(mitte) : wand.AddFenster(mitte);

        var heizung = wand.AddHeizung(mitte, isAutomatik);
        wand.ParentRaum.Beheizt = true;
        return heizung;
    }
}
