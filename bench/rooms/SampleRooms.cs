using Pelvora.Core;
using Pelvora.GeometryKernel;
using Pelvora.Model;
using Pelvora.Plan;
using static Pelvora.Core.EnumClasses;
using static Pelvora.Core.EnumClasses.RaumNutzungsArt;

namespace Pelvora.Bench;

/// <summary>Drawn houses: one of six rooms to look at, and one of three large storeys to measure.</summary>
internal static class SampleRooms
{
    private const decimal Tiefe = 8.3m;

    /// <summary>Opens the drawn house of the first project in a data folder, or that of the pictures in a folder of its own.</summary>
    public static Haus Open(string? folder)
    {
        OpenProjekt(folder);
        var haus = DataManager.Instance.LoadTervanaHaus();
        if (folder is null)
            DrawBrandt(haus);
        return haus;
    }

    /// <summary>The first project in a data folder, or a new one in a folder of its own.</summary>
    public static void OpenProjekt(string? folder)
    {
        AppFolders.Use(folder ?? Directory.CreateTempSubdirectory("pelvora-rooms").FullName);
        TrialDatabase.Open();

        var data = DataManager.Instance;
        data.Current_Projekt = folder is null ? new Projekt() : data.Projekte[0];
    }

    /// <summary>The ground storey that the pictures of the floor plan show.</summary>
    public static void DrawBrandt(Haus haus)
    {
        var kueche = Add(haus, "Küche", Kueche, [(0, 0), (3.6m, 3.8m)]);
        var bad = Add(haus, "Bad", Bad_Dusche_Umkleide, [(3.6m, 0), (7, 2.6m)]);
        var schlafen = Add(haus, "Schlafzimmer", Schlafraum, [(7, 0), (10.4m, 4.3m)]);
        var wohnen = Add(haus, "Wohnzimmer", Wohnraum, [(0, 3.8m), (5.2m, 8.3m)]);
        var diele = Add(haus, "Diele", beheizter_Nebenraum, [(3.6m, 2.6m), (7, 3.8m), (5.2m, 3.8m), (7, 8.3m)]);
        var arbeiten = Add(haus, "Arbeitszimmer", Wohnraum, [(7, 4.3m), (10.4m, 8.3m)]);

        AddFenster(kueche, WandAusrichtung.oben, 1.9m, 1.4);
        AddFenster(kueche, WandAusrichtung.links, 1.9m, 1);
        AddFenster(bad, WandAusrichtung.oben, 5.3m, 0.9);
        AddFenster(schlafen, WandAusrichtung.oben, 8.7m, 1.6);
        AddFenster(schlafen, WandAusrichtung.rechts, 2.2m, 1.2);
        AddFenster(arbeiten, WandAusrichtung.rechts, 6.3m, 1.4);
        AddFenster(arbeiten, WandAusrichtung.unten, 8.7m, 1.2);
        AddFenster(wohnen, WandAusrichtung.links, 6.05m, 1.8);
        AddFenster(wohnen, WandAusrichtung.unten, 1.4m, 1.4);
        AddFenster(wohnen, WandAusrichtung.unten, 3.8m, 1.4);

        haus.HEIZKOERPER_VORLAGE.RadiatorTyp = Radiatortyp.Platte;
        AddHeizkoerper(kueche, WandAusrichtung.oben, 1.9m, 1200);
        AddHeizkoerper(schlafen, WandAusrichtung.oben, 8.7m, 1400);
        AddHeizkoerper(wohnen, WandAusrichtung.unten, 1.4m, 1000);
        AddHeizkoerper(wohnen, WandAusrichtung.unten, 3.8m, 1000);
        AddHeizkoerper(arbeiten, WandAusrichtung.rechts, 6.3m, 1200);
        AddHeizkoerper(diele, WandAusrichtung.links, 6.75m, 800);
        Haus.FUSSBODEN_VORLAGE_ACTIVE = true;
        Wand(bad, WandAusrichtung.rechts, 0.9m).AddHeizung(Along(WandAusrichtung.rechts, 0.9m));
        Haus.FUSSBODEN_VORLAGE_ACTIVE = false;
        haus.Waermeerzeuger.SetAufstellraum(diele);

        AddTuer(diele, WandAusrichtung.unten, 6.1m, 1);
        AddTuer(wohnen, WandAusrichtung.rechts, 4.75m, 0.9);
        AddTuer(kueche, WandAusrichtung.rechts, 3.2m, 0.8);
        AddTuer(bad, WandAusrichtung.unten, 6.35m, 0.8);
        AddTuer(schlafen, WandAusrichtung.links, 3.5m, 0.9);
        AddTuer(arbeiten, WandAusrichtung.links, 5.1m, 0.9);
    }

    /// <summary>40 rooms with 240 walls and 120 windows: L-shaped ones of three tiles, two by two.</summary>
    public static void DrawLarge(Haus haus, int etage)
    {
        const decimal Kachel = 2.1m;
        haus.AddFloorTervana(etage);
        for (var i = 0; i < 20; i++)
        {
            var (x, y) = (i % 5 * 3 * Kachel, i / 5 * 2 * Kachel);
            Raum[] raeume =
            [
                Add(haus, null, (RaumNutzungsArt)(i % 9), Shift([(0, 0), (2, 1), (0, 1), (1, 2)]), etage),
                Add(haus, null, (RaumNutzungsArt)((i + 3) % 9), Shift([(2, 0), (3, 2), (1, 1), (2, 2)]), etage),
            ];
            foreach (var wand in raeume.SelectMany(raum => raum.RaumWaende.Values.Take(3)))
                wand.AddFenster(wand.IsHorizontal ? wand.PositionX : wand.PositionZ).Breite = 0.8;

            (decimal, decimal)[] Shift((int X, int Y)[] corners) => [.. corners.Select(c => (x + c.X * Kachel, y + c.Y * Kachel))];
        }
    }

    // One or two rectangles between centre lines: the upper left and the lower right corner of each, y downwards as in a drawing.
    private static Raum Add(Haus haus, string? name, RaumNutzungsArt nutzung, (decimal X, decimal Y)[] corners, int etage = 1)
    {
        var halfWall = PlanWand.Dicke / 2;
        var boxes = corners.Chunk(2).Select(box => new CustomRect.CRect(
            box[0].X - halfWall, Tiefe - box[0].Y + halfWall, box[1].X - box[0].X + PlanWand.Dicke, box[1].Y - box[0].Y + PlanWand.Dicke));
        var aenderung = haus.Geschosse[etage].Plan.VerbindeRaeume([], [.. boxes]);
        haus.Apply(aenderung);
        var raum = haus.AlleRaeume[aenderung.Raeume[0].UUID];
        raum.Nutzungsart = nutzung;
        raum.Name = name ?? raum.Name;
        return raum;
    }

    private static void AddFenster(Raum raum, WandAusrichtung seite, decimal mitte, double breite) =>
        Wand(raum, seite, mitte).AddFenster(Along(seite, mitte)).Breite = breite;

    private static void AddTuer(Raum raum, WandAusrichtung seite, decimal mitte, double breite) =>
        Wand(raum, seite, mitte).AddTuer(Along(seite, mitte)).Breite = breite;

    private static void AddHeizkoerper(Raum raum, WandAusrichtung seite, decimal mitte, int laenge) =>
        Wand(raum, seite, mitte).AddHeizung(Along(seite, mitte)).Laenge = laenge;

    // A room with corners has several walls on a side.
    private static RaumWand Wand(Raum raum, WandAusrichtung seite, decimal mitte) => raum.RaumWaende.Values.First(wand =>
        wand.Ausrichtung == seite && Math.Abs((wand.IsHorizontal ? wand.PositionX : wand.PositionZ) - Along(seite, mitte)) < wand.Laenge / 2);

    private static decimal Along(WandAusrichtung seite, decimal mitte) =>
        seite is WandAusrichtung.oben or WandAusrichtung.unten ? mitte : Tiefe - mitte;
}
