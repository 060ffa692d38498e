using Kvaro.Data.Gebauede;

namespace Kvaro.Geometrie;

/// <summary>The standard house behind every area and volume of the energy check: storeys on one rectangular footprint, a 45° gable roof
/// whose ridge runs from east to west, and a cellar that counts only when it is heated.</summary>
public class CGeometrie
{
    // The single-precision values belong to the method; results agree to the last digit only with them.
    private const double GeschossHoehe = 2.7f;
    private const double GeschossHoeheKeller = 2.5;
    private const double HoeheFlachdach = 0.2f;
    private const double Deckenstaerke = 0.2f;
    private const double NutzflaecheJeVolumen = 0.32f;
    private const double LuftanteilVolumen = 0.76;
    private const double FensterJeNutzflaeche = 0.125;
    private const double FensterJeDachflaeche = 0.05f;

    public CGeometrie(CGebaeudeData data)
    {
        var building = data.Building.Required();
        Data = data;
        HatFlachdach = !building.RoofAreaExists;
        HatBeheiztesDach = building.RoofAreaIsHeated;
        HatBeheiztenKeller = building.BasementIsHeated;
        Grundflaeche = building.BasicFloorArea;
        Geschosse = building.StoreyCount;
        Anbau = building.LocationType switch
        {
            2 => EAnbau.endhaus,
            3 => EAnbau.mittelhaus,
            _ => EAnbau.freistehend,
        };
    }

    public CGebaeudeData Data { get; }
    public double Grundflaeche { get; }

    /// <summary>Full storeys above ground.</summary>
    public int Geschosse { get; }
    public EAnbau Anbau { get; }
    public bool HatFlachdach { get; }
    public bool HatBeheiztesDach { get; }
    public bool HatBeheiztenKeller { get; }

    public EMangel Mangel =>
        !(Grundflaeche > 0 && double.IsFinite(Grundflaeche)) ? EMangel.Grundflaeche
        : Geschosse < 1 ? EMangel.Geschosse
        : EMangel.Keiner;

    /// <summary>The length of the north and south facades. A detached house is wider than deep, an attached one deeper than wide.</summary>
    public double LaengeA => Math.Sqrt(Grundflaeche * (Anbau == EAnbau.freistehend ? 4.0 / 3 : 0.75));

    /// <summary>The depth of the house: the length of its gable sides in the east and west.</summary>
    public double LaengeB => Math.Sqrt(Grundflaeche * (Anbau == EAnbau.freistehend ? 0.75 : 4.0 / 3));

    private bool HatBeheiztenGiebel => !HatFlachdach && HatBeheiztesDach;
    private bool WestIstFrei => Anbau != EAnbau.mittelhaus;
    private bool OstIstFrei => Anbau == EAnbau.freistehend;

    public double VolumenBeheizt() =>
        DachvolumenBeheizt() + KorpusVolumen() + KellerVolumenBeheizt() + Grundflaeche * -Deckenstaerke;

    public double LuftVolumenBeheizt() => VolumenBeheizt() * LuftanteilVolumen;

    public double NutzflaecheEnEV() => VolumenBeheizt() * NutzflaecheJeVolumen;

    public double HuellflaecheBoden() => Grundflaeche;

    public double NettoHuellflaecheBoden() => HuellflaecheBoden();

    public double HuellflaecheOGD() => BreiteOGD() * LaengeA;

    public double NettoHuellflaecheOGD() => HuellflaecheOGD();

    public double Huellflaeche() =>
        HuellflaecheBoden() + (HuellflaecheDach(EAusrichtung.Keine) + HuellflaecheOGD() + HuellflaecheAW(EAusrichtung.Keine));

    /// <summary>Envelope over volume, 0 for a house without a volume.</summary>
    public double A_V() => VolumenBeheizt() is > 0 and var volumen ? Huellflaeche() / volumen : 0;

    /// <summary>The facade windows, spread over the directions as the outer walls are.</summary>
    public double FensterflaecheAW(EAusrichtung ausrichtung)
    {
        var fenster = NutzflaecheEnEV() * FensterJeNutzflaeche;
        if (ausrichtung == EAusrichtung.Keine)
            return fenster;

        var wand = HuellflaecheAW(EAusrichtung.Keine);
        return wand > 0 ? fenster * HuellflaecheAW(ausrichtung) / wand : 0;
    }

    public double FensterflaecheDach(EAusrichtung ausrichtung) =>
        HatBeheiztenGiebel ? HuellflaecheDach(ausrichtung) * FensterJeDachflaeche : 0;

    public double NettoFensterflaeche(EAusrichtung ausrichtung = EAusrichtung.Keine) =>
        FensterflaecheAW(ausrichtung) + FensterflaecheDach(ausrichtung);

    public double NettoHuellflaecheDach(EAusrichtung ausrichtung = EAusrichtung.Keine) =>
        HuellflaecheDach(ausrichtung) - FensterflaecheDach(ausrichtung);

    /// <summary>Outer wall without its windows, which would outgrow the walls of a very large footprint.</summary>
    public double NettoHuellflaecheAW(EAusrichtung ausrichtung = EAusrichtung.Keine) =>
        Math.Max(0, HuellflaecheAW(ausrichtung) - FensterflaecheAW(ausrichtung));

    private double KorpusHoehe() => Geschosse * GeschossHoehe + Deckenstaerke;

    private double KorpusVolumen() => Grundflaeche * KorpusHoehe();

    private double KellerVolumenBeheizt() => HatBeheiztenKeller ? GeschossHoeheKeller * Grundflaeche : 0;

    private double DachvolumenBeheizt() => HatBeheiztesDach
        ? (GeschossHoehe + Deckenstaerke) * (Math.Max(0, LaengeB + BreiteOGD() - Deckenstaerke) * 0.5) * LaengeA
        : 0;

    private double DachHoehe() => HatFlachdach ? HoeheFlachdach : LaengeB * 0.5;

    private double LaengeOrtgang() => HatFlachdach ? 0 : Math.Sqrt(CMath.SQR(LaengeB * 0.5) + CMath.SQR(DachHoehe()));

    /// <summary>The slope of the roof up to the ceiling of the heated attic.</summary>
    private double LaengeOrtgangBeheizt() => HatBeheiztenGiebel ? LaengeOrtgang() * (GeschossHoehe / DachHoehe()) : 0;

    /// <summary>The ceiling over a heated attic lies one storey up in the roof. A small house has no room for it there.</summary>
    private double BreiteOGD() => HatBeheiztenGiebel
        ? Math.Max(0, LaengeB * (GeschossHoehe / (LaengeB * -0.5) + 1) - 0.1f)
        : LaengeB;

    private double HuellflaecheGiebel(EAusrichtung ausrichtung)
    {
        if (!HatBeheiztenGiebel)
            return 0;

        var giebel = GeschossHoehe * (LaengeB + BreiteOGD()) * 0.5;
        return ausrichtung switch
        {
            EAusrichtung.Keine => giebel + giebel, // both count, whatever the attachment
            EAusrichtung.West when WestIstFrei => giebel,
            EAusrichtung.Ost when OstIstFrei => giebel,
            _ => 0,
        };
    }

    private double HuellflaecheAW(EAusrichtung ausrichtung) =>
        (HatBeheiztenKeller ? Waende(GeschossHoeheKeller, ausrichtung) : 0)
        + Waende(KorpusHoehe(), ausrichtung)
        + HuellflaecheGiebel(ausrichtung);

    private double Waende(double hoehe, EAusrichtung ausrichtung) => ausrichtung switch
    {
        EAusrichtung.Nord or EAusrichtung.Sued => hoehe * LaengeA,
        EAusrichtung.West => WestIstFrei ? hoehe * LaengeB : 0,
        EAusrichtung.Ost => OstIstFrei ? hoehe * LaengeB : 0,
        EAusrichtung.Keine => Waende(hoehe, EAusrichtung.Ost) + (hoehe * LaengeA + hoehe * LaengeA) + Waende(hoehe, EAusrichtung.West),
        _ => 0,
    };

    private double HuellflaecheDach(EAusrichtung ausrichtung)
    {
        if (HatFlachdach)
        {
            return ausrichtung switch
            {
                EAusrichtung.Nord or EAusrichtung.Sued => HoeheFlachdach * LaengeA,
                EAusrichtung.Ost or EAusrichtung.West => HoeheFlachdach * LaengeB,
                _ => 2 * HoeheFlachdach * (LaengeA + LaengeB),
            };
        }

        // Over an unheated attic the top ceiling is the envelope, not the roof.
        return ausrichtung switch
        {
            EAusrichtung.Nord or EAusrichtung.Sued => LaengeOrtgangBeheizt() * LaengeA,
            EAusrichtung.Ost or EAusrichtung.West => 0,
            _ => 2 * LaengeOrtgangBeheizt() * LaengeA,
        };
    }
}
