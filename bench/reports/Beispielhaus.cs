/*
 * Makes up a house with addresses, storeys, rooms, notes and photos for the results reports.
 * Create builds the storeys first and then the rooms, which refer to their storey by its UUID.
 * CreateRaum takes the rooms in turn from a fixed table, so a house can have more rooms than the
 * table has rows. CreatePicture also serves alone, for whoever needs many different photos.
 */
using Pelvora.Reports;
using Pelvora.Reports.Wendraxo_App_PDF;
using SkiaSharp;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Bench.Reports;

/// <summary>A house for the results reports, of any size.</summary>
internal static class Beispielhaus
{
    /// <summary>
    /// Used in this order, beginning again after the ninth. One round has 117.25 m² and so fits
    /// into the ground area of 137.28 m² that Create states; more rooms per storey do not enlarge
    /// that area.
    /// </summary>
    private static readonly (string Name, RaumNutzungsArt Nutzungsart, int Temperatur, decimal Flaeche, double Luftwechsel)[] s_raeume =
    [
        ("Wohnzimmer", RaumNutzungsArt.Wohnraum, 20, 32.4m, 0.5),
        ("Küche", RaumNutzungsArt.Kueche, 20, 14.25m, 1),
        ("Schlafzimmer", RaumNutzungsArt.Schlafraum, 20, 16.8m, 0.5),
        ("Bad", RaumNutzungsArt.Bad_Dusche_Umkleide, 24, 8.6m, 0.5),
        ("Gäste-WC", RaumNutzungsArt.WC, 20, 2.4m, 0.5),
        ("Kinderzimmer Emma", RaumNutzungsArt.Schlafraum, 20, 13.5m, 0.5),
        ("Flur", RaumNutzungsArt.beheizter_Nebenraum, 15, 11.2m, 0),
        ("Vorratsraum", RaumNutzungsArt.unbeheizter_Vorratsraum, 10, 6, 0),
        ("Arbeitszimmer", RaumNutzungsArt.Wohnraum, 20, 12.1m, 0.5),
    ];

    /// <summary>
    /// The number of rooms is for each storey, so the defaults give 2 × 9 = 18. Width, length,
    /// perimeter and ground area are fixed and must be changed together: 2 × (10.4 + 13.2) = 47.2
    /// and 10.4 × 13.2 = 137.28.
    /// </summary>
    public static Ergebnisdaten Create(int geschosse = 2, int raeume = 9, int fotos = 1)
    {
        // ToList is needed, as the storeys are walked again for the rooms. A lazy query would make
        // new UUIDs the second time, and the rooms would belong to storeys that are not in the
        // house.
        var liste = Enumerable.Range(1, geschosse).Select(number => new IGeschoss { Name = "Ebene " + number, SortNum = number, UUID = Guid.NewGuid() }).ToList();
        // Drawn once and shared by all photos of the house, so a higher number of photos adds
        // entries but no new picture.
        var foto = CreatePicture(1280, 960);
        return new Ergebnisdaten(
            new IAdresse
            {
                Vorname = "Martin",
                Nachname = "Lindner",
                Strasse = "Lange Straße",
                Hausnr = "12",
                Plz = "96047",
                Ort = "Bamberg",
                Telefon = "0951 5550120",
                Mobil = "0171 5550121",
                Fax = "0951 5550122",
                Email = "info@lindner-energie.example",
            },
            new IAdresse
            {
                Anrede = "Herr",
                Vorname = "Jürgen",
                Nachname = "Hoff",
                Namenszusatz1 = "Architekturbüro Hoff",
                Strasse = "Am Kranen",
                Hausnr = "3",
                Plz = "96047",
                Ort = "Bamberg",
                Land = "Deutschland",
                Telefon = "0951 5550160",
                Email = "hoff@buero-hoff.example",
                Homepage = "www.buero-hoff.example",
            },
            CreateBauherr(),
            new IAdresse
            {
                Anrede = "Frau",
                Vorname = "Nadine",
                Nachname = "Seidel",
                Strasse = "Lange Straße",
                Hausnr = "12",
                Plz = "96047",
                Ort = "Bamberg",
                Land = "Deutschland",
                Telefon = "0951 5550120",
                Mobil = "0171 5550128",
                Fax = "0951 5550122",
                Email = "seidel@lindner-energie.example",
            },
            CreateBauherr(),
            liste,
            [.. liste.SelectMany(geschoss => Enumerable.Range(0, raeume).Select(number => CreateRaum(geschoss, number)))],
            [
                new IProjectNote
                {
                    // This note breaks its lines with \n and the next with \r\n, so that a report
                    // meets both.
                    Header = "Kellerdecke feucht, Nordseite", StampCreate = new DateTime(2026, 5, 2),
                    Body = "Dunkle Flecken auf etwa 2 m² neben dem Hausanschluss.\nVor dem Dämmen die Ursache klären.",
                },
                new IProjectNote
                {
                    Header = "Heizung", StampCreate = new DateTime(2026, 5, 14),
                    Body = "Heizkörper im Schlafzimmer wird nicht warm.\r\nThermostatventile sind nicht voreinstellbar.\r\n"
                        + "Kundin wünscht ein Angebot für den hydraulischen Abgleich.",
                },
            ],
            [.. Enumerable.Repeat(new IMedia { Image = () => foto }, fotos)],
            new IZusatzData
            {
                Bezeichnung = "EFH Familie Brandt",
                Kennung = "2026-0147",
                StampEdit = new DateTime(2026, 5, 14),
                Baujahr = 1962,
                Baualter = "1958-1968",
                Bemassung_Breite = 10.4,
                Bemassung_Laenge = 13.2,
                Umfang = 47.2m,
                Grundflaeche = 137.28m,
                AnzahlGeschosse = geschosse,
            });
    }

    /// <summary>Coloured spots: as hard to compress as a photo.</summary>
    public static byte[] CreatePicture(int width, int height, int seed = 1)
    {
        using var picture = new SKBitmap(width, height);
        using (var canvas = new SKCanvas(picture))
        using (var paint = new SKPaint())
        {
            canvas.Clear(SKColors.SteelBlue);
            // The seed makes the picture repeatable: the same size and seed give the same spots,
            // another seed gives others.
            var random = new Random(seed);
            // With radii from 2 to 29, the spots would cover 1280 × 960 about three times over, so
            // hardly any plain ground is left to compress.
            for (var spot = 0; spot < 4000; spot++)
            {
                // The random number also fills the alpha byte; WithAlpha replaces it, so that each
                // spot lets those below shine through equally.
                paint.Color = new SKColor((uint)random.Next()).WithAlpha(90);
                canvas.DrawCircle(random.Next(width), random.Next(height), random.Next(2, 30), paint);
            }
        }

        using var data = picture.Encode(SKEncodedImageFormat.Jpeg, 70);
        return data.ToArray();
    }

    /// <summary>
    /// Called twice by Create, so the same person stands in two of the five addresses.
    /// </summary>
    private static IAdresse CreateBauherr() => new()
    {
        Anrede = "Frau",
        Titel = "Dr.",
        Vorname = "Susanne",
        Nachname = "Brandt",
        Namenszusatz1 = "Praxis Brandt",
        Strasse = "Obere Königstraße",
        Hausnr = "18 a",
        Plz = "96052",
        Ort = "Bamberg",
        Ortsteil = "Gärtnerstadt",
        Land = "Deutschland",
        Telefon = "0951 5550142",
        Mobil = "0171 5550199",
        Email = "s.brandt@praxis-brandt.example",
        Homepage = "www.praxis-brandt.example",
    };

    /// <summary>
    /// RaumId begins at 0 in each storey, so a room is identified only together with its
    /// Geschoss_UUID.
    /// </summary>
    private static IRaum CreateRaum(IGeschoss geschoss, int number)
    {
        // Room 10 takes row 10 % 9 = 1, another kitchen, but keeps 10 as its RaumId.
        var (name, nutzungsart, temperatur, flaeche, luftwechsel) = s_raeume[number % s_raeume.Length];
        return new IRaum
        {
            Geschoss_UUID = geschoss.UUID,
            RaumId = number,
            Name = name,
            Nutzungsart = nutzungsart,
            Temperatur = temperatur,
            Raumflaeche = flaeche,
            Raumhoehe = 2.5,
            Luftwechselrate = luftwechsel,
        };
    }
}
