/*
 * Turns the records of a house into the plain HausGestalt that the scene is built from. Of reads
 * the house and the current project data from DataManager, and takes the rest from the view it is
 * given. Sources lists records to watch for changes, and shares with Of the walk through the
 * storeys.
 */
using Pelvora.Model;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Scene;

/// <summary>Reads from the records of a house what it looks like.</summary>
internal static class Gestalten
{
    /// <param name="ansicht">How the open page shows it.</param>
    public static HausGestalt Of(Haus haus, HausGestalt ansicht)
    {
        var data = DataManager.Instance;
        // A copy of the view: what is not set here, such as the chosen side or the storey height,
        // stays as the page gave it. Glazing comes from the ground storey alone. Windows without
        // area do not count, and the lowest FensterTyp on a side stands for all of it.
        return ansicht with
        {
            Form = haus.Haustyp,
            Geschosse = [.. Geschosse(haus).Select(geschoss => new GeschossGestalt(geschoss.Geschosstyp, geschoss.Active, geschoss.Beheizt))],
            Dach = haus.Dach.Dachtyp,
            Baujahrklasse = (int)(data.Current_Bauteile?.Typologie ?? default),
            Verglasung = haus.Erdgeschoss.GeschossWaende.SelectMany(wand => wand.WandFenster, (wand, fenster) => (wand.Wandtyp, Fenster: fenster))
                .Where(entry => entry.Fenster.Flaeche > 0).GroupBy(entry => entry.Wandtyp)
                .ToDictionary(seite => seite.Key, seite => seite.Min(entry => entry.Fenster.FensterTyp)),
            KellerUeberErde = haus.KellerAktiv ? (float)(1 - Math.Clamp(haus.KellerImErdreich / 100, 0, 1)) : 0,
            NachbarLinks = Nachbar(haus, NebengebaeudeTyp.Left),
            NachbarRechts = Nachbar(haus, NebengebaeudeTyp.Right),
            Nutzung = haus.HausNutzung,
            Hausnummer = data.Current_Projekt?.Projektadresse.Hausnr ?? "",
            HatPV = data.Current_Anlagentechnik is { Warmwassererzeugung_ueber_Solar: true },
        };
    }

    /// <summary>Every record whose change may change the picture.</summary>
    public static IEnumerable<Record> Sources(Haus haus)
    {
        var data = DataManager.Instance;
        Record?[] single = [haus, data.Current_Bauteile, data.Current_Anlagentechnik, data.Current_Projekt?.Projektadresse];
        var waende = haus.Erdgeschoss.GeschossWaende;
        // Filled at the call, with missing records left out. A window added later is in it only
        // after another call.
        return [.. single.OfType<Record>(), .. Geschosse(haus), .. waende, .. waende.SelectMany(wand => wand.WandFenster)];
    }

    /// <summary>
    /// The cellar comes first and the storeys under the roof last, the order that
    /// HausGestalt.Geschosse promises.
    /// </summary>
    private static IEnumerable<Geschoss> Geschosse(Haus haus)
    {
        if (haus.Keller is { } keller)
            yield return keller;
        foreach (var geschoss in haus.Geschosse.Values.Concat(haus.Dachgeschosse))
            yield return geschoss;
    }

    private static NachbarGestalt Nachbar(Haus haus, NebengebaeudeTyp typ)
    {
        // Which wall faces left or right depends on the form of the house.
        var seite = Grundform.Nachbarseite(haus.Haustyp, typ);
        // Touching 4 of a length of 10 gives a share of 0.4. An untouched side or a length of 0
        // gives 1, which also avoids dividing by zero.
        var (laenge, beruehrt) = (haus.GetWandlaenge(seite), haus.GetBeruehrungsflaeche(seite));
        // A file may hold a neighbour without the length that it touches.
        return new NachbarGestalt(haus.HasNachbar(typ), haus.IsBeruehrt(seite) && laenge > 0 ? (float)(beruehrt / laenge) : 1);
    }
}
