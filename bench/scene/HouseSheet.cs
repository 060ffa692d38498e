/*
 * Draws variants of the house into one bitmap, a captioned cell for each house and pose, and saves
 * it as PNG. Draw reads its lists through Chosen, pairs forms with roofs, shows a HausGestalt for
 * each pair on the HausModell and takes its pictures through the SceneView. Look alters that
 * HausGestalt by the plain words among the arguments. The one model is changed in place, so the
 * pictures of a house have to be awaited before the next one is shown.
 */
using System.Globalization;
using Avalonia;
using Avalonia.Media;
using Avalonia.Media.Imaging;
using Pelvora.Engine;
using Pelvora.Scene;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Bench.Scene;

/// <summary>Many houses on one sheet, to go through them at a glance.</summary>
internal static class HouseSheet
{
    public const string Summary =
        "houses [form=R,T,L,U] [dach=0-4] [geschosse=1,2,5,11] [klasse=0-7] [von=project,start,above,back,heizung] [bild=640x400] [look ...]";

    /// <summary>All ground plans with all roofs; storeys and years take turns, so that every one comes up with every plan.</summary>
    public static async Task Draw(SceneView view, HausModell house, string file, string[] args)
    {
        var forms = Chosen(args, "form", "R,T,L,U").Select(form => Enum.Parse<HouseTypes>(form + "_House"));
        // Enum.Parse takes numbers as well as names, so dach=4 picks the member with the value 4.
        var roofs = Chosen(args, "dach", "4,2,1,3,0").Select(Enum.Parse<Dachtypen>);
        var storeys = Chosen(args, "geschosse", "2,1,5,2,11").Select(int.Parse).ToList();
        var classes = Chosen(args, "klasse", "0,1,2,3,4,5,6,7").Select(int.Parse).ToList();
        var poses = Chosen(args, "von", "start,above,back");
        // Chosen splits at commas, so the size is given with an x, which only here becomes the
        // comma PixelSize.Parse needs: 640x400 turns into 640,400.
        var size = PixelSize.Parse(Chosen(args, "bild", "640x400")[0].Replace('x', ','));

        var houses = forms.SelectMany(_ => roofs, (form, roof) => (Form: form, Roof: roof)).ToList();
        // Single houses show all that was asked for.
        if (houses.Count == 1)
            houses = [.. Enumerable.Repeat(houses[0], Math.Max(storeys.Count, classes.Count))];
        // The poses of a house stay side by side in one row. Three poses give 1 * 3 columns, one
        // pose gives up to 3 * 1, and four give 1 * 4, as 3 / 4 is raised to 1.
        var columns = Math.Min(houses.Count, Math.Max(1, 3 / poses.Length)) * poses.Length;
        // Rounds up, so a last row that is not full still gets its height: 20 houses in one pose
        // make (20 + 2) / 3 = 7 rows.
        var rows = (houses.Count * poses.Length + columns - 1) / columns;
        using var sheet = new RenderTargetBitmap(new PixelSize(size.Width * columns, size.Height * rows));
        // The context has to be disposed before Save, as that ends the drawing into the bitmap.
        using (var context = sheet.CreateDrawingContext())
        {
            for (var i = 0; i < houses.Count; i++)
            {
                // Both lists wrap round on their own. Chosen returns at least one entry, so
                // neither count is zero here.
                var (storey, klasse) = (storeys[i % storeys.Count], classes[i % classes.Count]);
                house.Show(Look(args, new HausGestalt
                {
                    Form = houses[i].Form,
                    Dach = houses[i].Roof,
                    Baujahrklasse = klasse,
                    Geschosse = [new(Geschosstyp.Keller), .. Enumerable.Repeat(new GeschossGestalt(Geschosstyp.Normal), storey)],
                    Hausnummer = "12",
                }));
                for (var k = 0; k < poses.Length; k++)
                {
                    // Counts pictures, not houses: with three poses, house 4 in pose 1 is place
                    // 13, which lies in column 1 of row 4.
                    var place = i * poses.Length + k;
                    var corner = new Point(place % columns * size.Width, place / columns * size.Height);
                    using var picture = await view.DrawPicture(size.Width, size.Height, SampleScene.Pose(poses[k], storey));
                    context.DrawImage(picture, new Rect(corner, size.ToSize(1)));
                    var words = new FormattedText($"{houses[i].Form.ToString()[0]} {houses[i].Roof} {storey} Kl. {klasse}",
                        CultureInfo.InvariantCulture, FlowDirection.LeftToRight, Typeface.Default, 15, Brushes.White);
                    context.FillRectangle(Brushes.Black, new Rect(corner, new Size(words.Width + 8, words.Height)));
                    context.DrawText(words, corner + new Point(4, 0));
                }
            }
        }

        sheet.Save(file, new PngBitmapEncoderOptions());
    }

    /// <summary>The states in which pages of the capture show the house.</summary>
    private static HausGestalt Look(string[] args, HausGestalt gestalt)
    {
        // The words apply in the order given, so the later one wins where two set the same
        // property: "keller" after "beheizt" leaves the cellar at 0.5, the other way round at 0.3.
        // Words without a case, such as the file name or form=R, change nothing.
        foreach (var arg in args)
        {
            gestalt = arg switch
            {
                "keller" => gestalt with { KellerUeberErde = 0.5f },
                "tief" => gestalt with { KellerUeberErde = 1 },
                "nachbarn" => gestalt with { NachbarLinks = new(true, 0.6f), NachbarRechts = new(true) },
                "beheizt" => gestalt with
                {
                    ZeigtBeheizung = true,
                    ZeigtKellerBeheizung = true,
                    KellerUeberErde = 0.3f,
                    Geschosse = [.. gestalt.Geschosse.Select((geschoss, i) => geschoss with { IstBeheizt = i % 2 == 1 })],
                },
                "grundriss" => gestalt with { Ansicht = HausAnsicht.Grundriss },
                "heizraum" => gestalt with { Ansicht = HausAnsicht.Heizraum },
                "bauteile" => gestalt with { Ansicht = HausAnsicht.Bauteile },
                "offen" => gestalt with { IstDachOffen = true },
                "pv" => gestalt with { HatPV = true },
                "mehr" => gestalt with { Nutzung = HouseUse.Mehrfamilien },
                "zwei" => gestalt with { Nutzung = HouseUse.Zweifamilien },
                "seite" => gestalt with { GewaehlteSeite = WandTypen.C_Seite },
                "einfach" => Glazed(gestalt, FensterTyp.Einfach_Verglast),
                "doppelt" => Glazed(gestalt, FensterTyp.Doppelt_Verglast),
                "schutz" => Glazed(gestalt, FensterTyp.Waermeschutz_Verglast),
                _ => gestalt,
            };
        }

        return gestalt;
    }

    /// <summary>
    /// Gives eight sides the same glazing, in a new dictionary that replaces the former one. It
    /// counts up from A_Seite, so it relies on the eight values of WandTypen following one another.
    /// </summary>
    public static HausGestalt Glazed(HausGestalt gestalt, FensterTyp typ) => gestalt with
    {
        Verglasung = Enumerable.Range((int)WandTypen.A_Seite, 8).ToDictionary(side => (WandTypen)side, _ => typ),
    };

    private static string[] Chosen(string[] args, string name, string all)
    {
        // The first match counts, and without one the default list is used. "form=R,L" gives R and
        // L.
        var given = args.FirstOrDefault(arg => arg.StartsWith(name + '=', StringComparison.Ordinal));
        return (given?[(name.Length + 1)..] ?? all).Split(',');
    }
}
