/*
 * Makes sample offers, orders and appointment letters for the report commands. The Create methods
 * put the same firm, customer, fitter and items together in different ways, and their parameters
 * set how long a document gets, so that page breaks can be looked at. Logo and signature are drawn
 * in code by Draw, so no picture files are needed.
 */
using Pelvora.Reports;
using Pelvora.Reports.Melvaren_App_PDF;
using SkiaSharp;

namespace Pelvora.Bench.Reports;

/// <summary>Letters of a firm.</summary>
internal static class Beispielbriefe
{
    private static readonly IAddress s_firma = new()
    {
        Salutation = "Kramer Heizungsbau",
        Firstname = "Thomas",
        Lastname = "Kramer",
        Street = "Industriestraße",
        StreetNumber = "4",
        Postcode = "96052",
        City = "Bamberg",
        Phone1 = "0951 5550170",
    };

    private static readonly IAddress s_kunde = new()
    {
        ShortName = "K-1184",
        CustomerID = "K-1184",
        Firstname = "Susanne",
        Lastname = "Brandt",
        Street = "Obere Königstraße",
        StreetNumber = "18 a",
        Postcode = "96052",
        City = "Bamberg",
        Phone1 = "0951 5550142",
    };

    private static readonly IAddress s_monteur = new() { Firstname = "Jonas", Lastname = "Weber" };

    /// <summary>
    /// The order matters: CreateAuftrag takes the pump at 0 and the working hours at 4, and
    /// CreateAngebot goes round the list by index modulo 6. One round comes to 2073.15, amount
    /// times price; 20 items are three rounds and the first two again.
    /// </summary>
    private static readonly IItem[] s_items =
    [
        Item(1, "Stk", "10214", "Umwälzpumpe, geregelt, DN 25", 384.95),
        Item(9, "Stk", "20117", "Thermostatventil DN 15, voreinstellbar", 42.55),
        Item(9, "Stk", "20131", "Thermostatkopf", 18.95),
        Item(1, "Stk", "20540", "Plattenheizkörper Typ 22, 600 × 1000 mm, mit Konsolen", 268.45),
        Item(6.5, "Std", "90001", "Arbeitszeit Monteur", 62.5),
        Item(1, "psch", "90010", "Hydraulischer Abgleich mit Protokoll", 460),
    ];

    /// <param name="items">More than there are begin again with the first.</param>
    public static Angebot CreateAngebot(int items = 6) => new(
        s_kunde, s_kunde, s_firma, Logo(), [.. Enumerable.Range(0, items).Select(index => s_items[index % s_items.Length])],
        new IZusatzData { ShowListPrice = true, MwSt = 19 });

    /// <summary>Little that is easily checked by hand.</summary>
    public static Angebot CreateKleinesAngebot() =>
        new(Warenkorb: [Item(1, "Stk", "1", "Dichtung", 10.25)], Zusatz: new IZusatzData { ShowListPrice = true, MwSt = 10 });

    /// <summary>
    /// The number of lines goes into both the order text and the work report, so 90 makes two texts
    /// of 90 lines each, while the items stay at two.
    /// </summary>
    public static Auftrag CreateAuftrag(int lines = 2) => new(
        s_kunde, s_firma, s_monteur, Logo(), Signature(), Signature(), new ITermin { StartDate = new DateTime(2026, 6, 8, 8, 0, 0) },
        [s_items[0], s_items[4]], new IZusatzData
        {
            Arbeitsauftrag = Repeat("Heizkörper im Schlafzimmer wird nicht warm.", lines),
            Arbeitsbericht = Repeat("Pumpe ohne Förderung, gegen geregelte Pumpe getauscht.", lines),
            Arbeitsbericht_Ort = "Bamberg",
            Arbeitsbericht_Datum = "08.06.2026",
            ShowListPrice = true,
            MwSt = 19,
        });

    public static Terminvereinbarung CreateTermin() =>
        new(s_monteur, s_firma, Logo(), new ITermin { StartDate = new DateTime(2026, 6, 8, 14, 30, 0) });

    private static IItem Item(double amount, string unit, string number, string text, double price) =>
        new() { Amount = amount, Unit = unit, ArticleNumber = number, InfoDesc = text, UnitPrice = price };

    /// <summary>
    /// Joined without a break at the end: 2 gives two lines with one break between them, 0 an empty
    /// text.
    /// </summary>
    private static string Repeat(string text, int lines) => string.Join('\n', Enumerable.Repeat(text, lines));

    private static IMedia Logo() => Draw(256, 90, (canvas, paint) => canvas.DrawRoundRect(0, 0, 256, 90, 20, 20, paint));

    /// <summary>
    /// Draw hands over a paint that fills; without the switch to a stroke the open curve would
    /// become a solid shape.
    /// </summary>
    private static IMedia Signature() => Draw(400, 100, (canvas, paint) =>
    {
        (paint.IsStroke, paint.StrokeWidth) = (true, 4);
        // The control points at -40 and 140 lie outside the height of 100 but merely pull at the
        // curve; the line itself stays within the picture.
        using var path = SKPath.ParseSvgPathData("M20 80 C50 -40 60 140 90 60 S120 20 150 70 S200 40 380 50");
        canvas.DrawPath(path, paint);
    });

    // On no ground, as drawn signatures and many logos are.
    private static IMedia Draw(int width, int height, Action<SKCanvas, SKPaint> draw)
    {
        using var picture = new SKBitmap(width, height);
        using (var canvas = new SKCanvas(picture))
        using (var paint = new SKPaint { Color = new SKColor(0x1A, 0x3A, 0x70), IsAntialias = true })
        {
            canvas.Clear(SKColors.Transparent);
            draw(canvas, paint);
        }

        // PNG keeps the transparent ground, which JPEG could not.
        using var data = picture.Encode(SKEncodedImageFormat.Png, 100);
        return new IMedia { Tex2D = data.ToArray() };
    }
}
