using Kvaro.Bedarf.Gebaeude;
using Kvaro.Data.Gebauede;

namespace Kvaro.UWerte;

/// <summary>The U-values that are usual for a year of construction, lowered by added insulation, and the values of the windows.</summary>
public class CUWerte
{
    private static readonly TAltersklasse[] s_altersklassen =
    [
        new(0, 1918), new(1919, 1948), new(1949, 1957), new(1958, 1968),
        new(1968, 1978), new(1979, 1983), new(1984, 1994), new(1995, 2100),
    ];

    private static readonly TTypologie[] s_typologie =
    [
        // roof, top ceiling, outer wall and floor, each solid and timber
        .. Klasse(1, 2.1, 2.6, 2.1, 1.0, 1.7, 2.0, 1.2, 1.0),
        .. Klasse(2, 2.1, 1.4, 2.1, 0.8, 1.7, 2.0, 1.2, 0.8),
        .. Klasse(3, 2.1, 1.4, 2.1, 0.8, 1.4, 1.4, 1.5, 0.8),
        .. Klasse(4, 2.1, 1.4, 2.1, 0.8, 1.4, 1.4, 1.0, 0.8),
        .. Klasse(5, 0.6, 0.8, 0.6, 0.6, 1.0, 0.6, 1.0, 0.6),
        .. Klasse(6, 0.5, 0.5, 0.5, 0.4, 0.8, 0.5, 0.8, 0.6),
        .. Klasse(7, 0.4, 0.4, 0.4, 0.3, 0.6, 0.4, 0.6, 0.4),
        .. Klasse(8, 0.3, 0.3, 0.3, 0.3, 0.5, 0.4, 0.6, 0.4),
    ];

    public int Baujahr { get; set; }
    public IReadOnlyList<TTypologie> Typologie => s_typologie;
    public IReadOnlyList<TAltersklasse> AltersklassenGeb => s_altersklassen;

    /// <summary>Thermal conductivity of added insulation in W/(mK).</summary>
    public double LambdaDaemmung => 0.04;

    /// <summary>The construction-age class of the building, 1 to 8. Only the last years decide: two classes begin with 1968.</summary>
    public int AltersklasseGeb()
    {
        var index = Array.FindIndex(s_altersklassen, klasse => Baujahr <= klasse.Bis);
        return index < 0 ? s_altersklassen.Length : index + 1;
    }

    /// <summary>The usual U-value, 0 without a construction.</summary>
    public double UWert(EHuellflaechentyp typ, EBauweise bauweise)
    {
        var alter = AltersklasseGeb();
        return Array.Find(s_typologie, zeile => zeile.Alter == alter && zeile.Typ == typ && zeile.Bauweise == bauweise).UWert;
    }

    /// <summary>The usual U-value with the layers of added insulation.</summary>
    public double UWert(EHuellflaechentyp typ, EBauweise bauweise, IEnumerable<CInsulationData> gedaemmt)
    {
        var ohneDaemmung = UWert(typ, bauweise);
        if (ohneDaemmung == 0)
            return 0;

        var widerstand = 0.0;
        foreach (var schicht in gedaemmt.Where(schicht => schicht.Type >= 1))
            widerstand += (schicht.Thickness > 0 ? schicht.Thickness : Daemmstaerke(typ) * Staerkefaktor(schicht.Type)) / LambdaDaemmung;
        return 1 / (1 / ohneDaemmung + widerstand);
    }

    /// <summary>The usual thickness of added insulation in metres.</summary>
    public double Daemmstaerke(EHuellflaechentyp typ) => typ switch
    {
        EHuellflaechentyp.Dach or EHuellflaechentyp.OGD => 0.2,
        EHuellflaechentyp.Wand => 0.14,
        EHuellflaechentyp.Boden => 0.1,
        _ => 0,
    };

    /// <summary>What a component loses compared with one in the open air.</summary>
    public double TempKorrFaktor(EHuellflaechentyp typ) => typ switch
    {
        EHuellflaechentyp.OGD => 0.8f,
        EHuellflaechentyp.Boden => 0.65f,
        _ => 1.0,
    };

    public double UWertFenster(EFenstertyp typ) => typ switch
    {
        EFenstertyp.Doppel => 2.5,
        EFenstertyp.Iso => 1.4f,
        EFenstertyp.IsoTrippel => 0.9f,
        _ => 5.2f,
    };

    /// <summary>The part of the sun's energy that the glazing lets through.</summary>
    public double gWert(EFenstertyp typ) => typ switch
    {
        EFenstertyp.Einfach => 0.87f,
        EFenstertyp.Doppel => 0.65f,
        EFenstertyp.IsoTrippel => 0.5,
        _ => 0.6f,
    };

    // 0.27 is given with these digits; it is not the single-precision value.
    public double FaktorEffektiveKollektorFlaeche(EFenstertyp typ) => gWert(typ) * 0.2700000035762784 * 0.85f;

    private static double Staerkefaktor(int art) => art switch
    {
        1 => 0.5,
        3 => 1.33,
        _ => 1,
    };

    private static IEnumerable<TTypologie> Klasse(int alter, params double[] uWerte) => uWerte.Select((uWert, i) =>
        new TTypologie(alter, (EHuellflaechentyp)(i / 2 + 1), i % 2 == 0 ? EBauweise.massiv : EBauweise.Holz, uWert));
}
