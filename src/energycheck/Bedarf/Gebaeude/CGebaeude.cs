using Kvaro.Bedarf.Anlage;
using Kvaro.Data.Gebauede;
using Kvaro.Geometrie;
using Kvaro.Klima;
using Kvaro.UWerte;

namespace Kvaro.Bedarf.Gebaeude;

/// <summary>The heat balance of a house over the heating period. Demands, losses and gains are in Wh per year.</summary>
public class CGebaeude
{
    private const double Waermebruecken = 0.05f; // W/(m²K) on every area of the envelope
    private const double WaermekapazitaetLuft = 0.34; // Wh/(m³K)
    private const double InnereGewinneJeFlaeche = 5; // W/m²
    private const double WarmwasserJeFlaeche = 12.5; // kWh/(m²a)

    public CGebaeude(CGebaeudeData data)
    {
        Data = data;
        Geometrie = data.Building.Required().Geometrie.Required();
        Anlagen = new CAnlagen(this);
    }

    public CGebaeudeData Data { get; }
    public CGeometrie Geometrie { get; }
    public CUWerte UWerte { get; } = new();
    public CKlima Klima { get; } = new();
    public CAnlagen Anlagen { get; }
    public CAnlagenKennwerte AK { get; } = new();

    public EFenstertyp Fenstertyp { get; set; }

    /// <summary>Construction and added insulation of each component, indexed by <see cref="EHuellflaechentyp"/>.</summary>
    public EBauweise[] Bauweisen { get; } = new EBauweise[5];
    public IReadOnlyList<CInsulationData>[] Gedaemmt { get; } = [[], [], [], [], []];

    public int BaujahrHeizung => Data.HeatingDevice.Required().YearOfConstruction;
    public int BaujahrGeb => Data.Building.Required().YearOfConstruction;
    public bool Zirkulation => Data.WaterData.Required().HasCirculation;
    public bool VentilationHeatRecovery => Data.Building.Required().HasVentilationHeatRecovery;

    /// <summary>W/K through one component, windows included, or through all of them.</summary>
    public double SpezifTransmissionsVerluste(EHuellflaechentyp typ)
    {
        if (typ == EHuellflaechentyp.Keiner)
        {
            return SpezifTransmissionsVerluste(EHuellflaechentyp.Dach)
                + SpezifTransmissionsVerluste(EHuellflaechentyp.OGD)
                + SpezifTransmissionsVerluste(EHuellflaechentyp.Wand)
                + SpezifTransmissionsVerluste(EHuellflaechentyp.Boden);
        }

        var (flaeche, fenster) = typ switch
        {
            EHuellflaechentyp.Dach => (Geometrie.NettoHuellflaecheDach(), Geometrie.FensterflaecheDach(EAusrichtung.Keine)),
            EHuellflaechentyp.OGD => (Geometrie.NettoHuellflaecheOGD(), 0),
            EHuellflaechentyp.Wand => (Geometrie.NettoHuellflaecheAW(), Geometrie.FensterflaecheAW(EAusrichtung.Keine)),
            EHuellflaechentyp.Boden => (Geometrie.NettoHuellflaecheBoden(), 0.0),
            _ => throw new ArgumentOutOfRangeException(nameof(typ), typ, null),
        };
        var uWert = UWerte.UWert(typ, Bauweisen[(int)typ], Gedaemmt[(int)typ]);
        return flaeche * Waermebruecken
            + UWerte.TempKorrFaktor(typ) * (flaeche * uWert)
            + (fenster * Waermebruecken + fenster * UWerte.UWertFenster(Fenstertyp));
    }

    public double TransmissionsVerluste() => SpezifTransmissionsVerluste(EHuellflaechentyp.Keiner) * 24 * Klima.Gradtage;

    /// <summary>How often an hour the air of the house is renewed.</summary>
    public double Luftwechselrate() => VentilationHeatRecovery ? 0.6 : 0.7;

    public double SpezifLueftungsVerluste() => Luftwechselrate() * Geometrie.LuftVolumenBeheizt() * WaermekapazitaetLuft;

    public double LueftungsVerluste() => SpezifLueftungsVerluste() * 24 * Klima.Gradtage;

    public double Verluste() => LueftungsVerluste() + TransmissionsVerluste();

    /// <summary>W through the windows of one direction, or of all four.</summary>
    public double SpezifSolareGewinne(EAusrichtung ausrichtung)
    {
        if (ausrichtung == EAusrichtung.Keine)
        {
            return SpezifSolareGewinne(EAusrichtung.Nord)
                + SpezifSolareGewinne(EAusrichtung.Ost)
                + SpezifSolareGewinne(EAusrichtung.Sued)
                + SpezifSolareGewinne(EAusrichtung.West);
        }

        var jeFlaeche = Klima.Strahlungsintensitaet(ausrichtung) * UWerte.FaktorEffektiveKollektorFlaeche(Fenstertyp);
        return jeFlaeche * Geometrie.FensterflaecheAW(ausrichtung) + jeFlaeche * Geometrie.FensterflaecheDach(ausrichtung);
    }

    public double SolareGewinne() => SpezifSolareGewinne(EAusrichtung.Keine) * 24 * Klima.TageHeizperiode;

    public double SpezifInnereGewinne() => Geometrie.NutzflaecheEnEV() * InnereGewinneJeFlaeche;

    public double InnereGewinne() => SpezifInnereGewinne() * 24 * Klima.TageHeizperiode;

    public double Gewinne() => SolareGewinne() + InnereGewinne();

    /// <summary>Gains over losses; the same ratio of the gains counts as usable.</summary>
    public double Ausnutzungsgrad() => Gewinne() / Verluste();

    public double NutzbareGewinne() => Ausnutzungsgrad() * Gewinne();

    public double NutzbareSolareGewinne() => Ausnutzungsgrad() * SolareGewinne();

    public double NutzbareInnereGewinne() => Ausnutzungsgrad() * InnereGewinne();

    /// <summary>Negative when the gains exceed the losses.</summary>
    public double Heizwaermebedarf() =>
        TransmissionsVerluste() + LueftungsVerluste() - NutzbareInnereGewinne() - NutzbareSolareGewinne();

    public double WarmwasserWaermebedarf() => Geometrie.NutzflaecheEnEV() * WarmwasserJeFlaeche * 1000;

    public double Waermebedarf() => Heizwaermebedarf() + WarmwasserWaermebedarf();

    /// <summary>The class 1 to 9 of a primary energy in kWh/(m²a).</summary>
    public static int BewertungDena(double primaerenergieProJahrUndQM) =>
        Klasse(primaerenergieProJahrUndQM, 80, 110, 150, 200, 250, 300, 350, 400);

    /// <summary>The class 1 to 9 of an end energy in kWh/(m²a).</summary>
    public static int BewertungDena2(double endenergieProJahrUndQM) => Klasse(
        endenergieProJahrUndQM, 80 / 1.1, 110 / 1.1, 150 / 1.1, 200 / 1.1, 250 / 1.1, 300 / 1.1, 350 / 1.1, 400 / 1.1);

    /// <summary>The class 1 to 3 of an end energy in kWh/(m²a).</summary>
    public static int Bewertung1(double endenergieProJahrUndQM) => Klasse(endenergieProJahrUndQM, 110 / (double)1.1f, 200 / (double)1.1f);

    private static int Klasse(double wert, params double[] grenzen)
    {
        var index = Array.FindIndex(grenzen, grenze => wert <= grenze);
        return index < 0 ? grenzen.Length + 1 : index + 1;
    }
}
