using System.Globalization;
using Kvaro.Geometrie;

namespace Kvaro.Klima;

/// <summary>The climate of the site. A new object holds values for the whole country.</summary>
public class CKlima
{
    /// <summary>Where a climate file is looked for, below the program's folder; none comes with it. One site a line, columns separated by tabs.</summary>
    public const string Klimadatei = "App_Data/KlimaOIB.TXT";

    private const int Spaltenzahl = 11;

    public string PLZ { get; set; } = "";
    public string Ort { get; set; } = "Deutschland";

    /// <summary>Degree days and length in days of the heating period.</summary>
    public double Gradtage { get; set; } = 2900;
    public double TageHeizperiode { get; set; } = 185;

    /// <summary>Mean radiation over the heating period in W/m².</summary>
    public double SolarSued { get; set; } = 270;
    public double SolarOstWest { get; set; } = 155;
    public double SolarNord { get; set; } = 100;
    public double SolarHorizontal { get; set; } = 225;

    public double Strahlungsintensitaet(EAusrichtung ausrichtung) => ausrichtung switch
    {
        EAusrichtung.Keine => SolarHorizontal,
        EAusrichtung.Nord => SolarNord,
        EAusrichtung.Ost or EAusrichtung.West => SolarOstWest,
        EAusrichtung.Sued => SolarSued,
        _ => 0,
    };

    /// <summary>Takes the values of the postcode from the climate file; false when it holds no such site.</summary>
    public bool LadeKlimaDaten(string plz)
    {
        PLZ = plz;
        using var datei = new StreamReader(Path.Combine(AppContext.BaseDirectory, Klimadatei));
        return LadeKlimaDaten(plz, datei);
    }

    /// <summary>The first line that begins with the postcode counts, so the first digits alone find a site of the region.</summary>
    public bool LadeKlimaDaten(string plz, TextReader datei)
    {
        PLZ = plz;
        if (plz.Length == 0)
            return false;

        for (var nummer = 1; datei.ReadLine() is { } zeile; nummer++)
        {
            if (!zeile.StartsWith(plz, StringComparison.Ordinal))
                continue;

            try
            {
                GetDataFromLine(zeile);
                return true;
            }
            catch (FormatException ex)
            {
                throw new FormatException($"Climate data, line {nummer}: {ex.Message}", ex);
            }
        }

        return false;
    }

    /// <summary>Takes all values of the line, or none when it is broken.</summary>
    public void GetDataFromLine(string line)
    {
        var spalten = line.Split('\t', Spaltenzahl);
        if (spalten.Length < Spaltenzahl)
            throw new FormatException($"{spalten.Length} columns instead of {Spaltenzahl}.");

        // The heating days may have a mark of one character before them.
        if (spalten[4].Length > 1 && !char.IsAsciiDigit(spalten[4][0]))
            spalten[4] = spalten[4][1..];

        var (gradtage, tage) = (Zahl(spalten, 4), Zahl(spalten, 5));
        var (sued, ostWest, nord, horizontal) = (Zahl(spalten, 8), Zahl(spalten, 9), Zahl(spalten, 10), Zahl(spalten, 11));
        Ort = spalten[1];
        (Gradtage, TageHeizperiode) = (gradtage, tage);
        (SolarSued, SolarOstWest, SolarNord, SolarHorizontal) = (sued, ostWest, nord, horizontal);
    }

    // Files come with a point or a comma, whatever the language of the machine.
    private static double Zahl(string[] spalten, int spalte)
    {
        var text = spalten[spalte - 1];
        var istZahl = double.TryParse(text.Replace(',', '.'), NumberStyles.Float, CultureInfo.InvariantCulture, out var zahl);
        if (istZahl && double.IsFinite(zahl))
            return zahl;
        throw new FormatException($"\"{text}\" in column {spalte} is not a number.");
    }
}
