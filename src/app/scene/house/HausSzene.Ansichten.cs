using System.Numerics;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Scene;

// How the pages of the capture want to see the house.
public sealed partial class HausSzene
{
    private static CameraAnimation Rides => CameraAnimation.Instance;

    /// <summary>What the pages ask for. The records add the rest.</summary>
    private HausGestalt Ansicht
    {
        get;
        set
        {
            field = value;
            RefreshSoon();
        }
    } = new();

    /// <summary>Its parts are pulled apart.</summary>
    public bool bExploded
    {
        get;
        set => field = !BuildingAnimation.Instance.ExplosionDrawing(GO_Haus, value);
    }

    /// <summary>Whether the storeys or the cellar tell if they are heated, or look like their year of construction.</summary>
    public void SetPanelGeschossKellerChanged(bool on, Geschosstyp geschossTyp)
    {
        if (geschossTyp == Geschosstyp.Keller)
            Ansicht = Ansicht with { ZeigtKellerBeheizung = on };
        else if (geschossTyp == Geschosstyp.Normal)
            Ansicht = Ansicht with { ZeigtBeheizung = on };
    }

    /// <summary>The storeys that now tell whether they are heated, 0 being the cellar. So many that their signs would cover each other tell it
    /// by their colours alone.</summary>
    public IEnumerable<(int Geschoss, bool IsBeheizt)> GetBeheizung()
    {
        const int most = 9;
        if (Ansicht is { ZeigtKellerBeheizung: true, Ansicht: HausAnsicht.Ganz } && m_haus is { KellerAktiv: true, Keller: { } keller })
            yield return (0, keller.Beheizt);
        if (Ansicht is not { ZeigtBeheizung: true, Ansicht: HausAnsicht.Ganz } || m_haus.Geschosse.Count > most)
            yield break;
        foreach (var (number, geschoss) in m_haus.Geschosse)
            yield return (number, geschoss.Beheizt);
    }

    /// <summary>Beside a storey, in the world; 0 is the cellar.</summary>
    public Vector3 GetGeschossplatz(int geschoss) => m_modell.Geschossplatz(geschoss);

    /// <summary>False opens one end of the roof, so that the storeys under it can be seen.</summary>
    public void SetDachWaendeActive(bool active) => Ansicht = Ansicht with { IstDachOffen = !active };

    /// <summary>Neighbours would stand in the way of some pages.</summary>
    public void ShowNebenGebaeude(bool show) => Ansicht = Ansicht with { SindNachbarnVerborgen = !show };

    /// <summary>Lets a tap add what is not there yet, neighbours or solar panels, until it is called with nothing.</summary>
    public void OfferFreiePlaetze(HausTeilArt? art) => Ansicht = Ansicht with { FreiePlaetze = art, GezeigterPlatz = null };

    public bool HasFreiePlaetze => Ansicht.FreiePlaetze is not null;

    /// <summary>Lights up the place where a tap would add something.</summary>
    /// <param name="teil">What lies under the pointer.</param>
    public void PointAt(HausTeil? teil)
    {
        (HausTeilArt, NebengebaeudeTyp?)? platz = teil is not null && teil.Art == Ansicht.FreiePlaetze ? (teil.Art, teil.Nachbar) : null;
        if (platz != Ansicht.GezeigterPlatz)
            Ansicht = Ansicht with { GezeigterPlatz = platz };
    }

    /// <summary>The windows of a side glow, until another one is chosen or none.</summary>
    public void SelectFenster(WandTypen seite) => Ansicht = Ansicht with { GewaehlteSeite = seite, GewaehlteDachflaeche = null };

    /// <summary>Those in a face of the roof glow beside them.</summary>
    public void SelectDachfenster((int Part, int Slope)? dachflaeche) => Ansicht = Ansicht with { GewaehlteDachflaeche = dachflaeche };

    public void DeselectFenster() => SelectFenster(WandTypen.None);

    /// <summary>The top storey becomes see-through, so that the layers of the house are seen; or the house is whole again.</summary>
    public void SetBauteilModus(bool on) =>
        Ansicht = Ansicht with { Ansicht = on ? HausAnsicht.Bauteile : HausAnsicht.Ganz, GewaehltesBauteil = Schichtentyp.None };

    /// <summary>A component glows until another one is chosen, or none.</summary>
    public void SelectBauteil(Schichtentyp typ) => Ansicht = Ansicht with { GewaehltesBauteil = typ };

    /// <summary>Opens the room with the installation to the front and above, or closes the house again.</summary>
    public void ShowHeizraum(bool show) =>
        Ansicht = Ansicht with { Ansicht = show ? HausAnsicht.Heizraum : HausAnsicht.Ganz, GewaehlteTechnik = null };

    /// <summary>Rides to a device of the installation, which glows until another one is chosen; without one back into the room.</summary>
    public void SelectTechnik(TechnicTypes? technik)
    {
        Ansicht = Ansicht with { GewaehlteTechnik = technik };
        Rides.GO_Heizung = m_modell.Technik(TechnicTypes.HeatingBoiler);
        Rides.currentCamView = technik switch
        {
            TechnicTypes.HeatingBoiler => CameraAnimation.CamView.Feuerstaette,
            TechnicTypes.WarmwaterSave => CameraAnimation.CamView.Warmwasserspeicher,
            TechnicTypes.GasCounter => CameraAnimation.CamView.Gaszaehler,
            TechnicTypes.HeatPump => CameraAnimation.CamView.Pumpe_Tervana,
            _ => CameraAnimation.CamView.Anlagen_Overview,
        };
        var (target, end) = technik is { } chosen
            ? (m_modell.Technik(chosen), CameraAnimation.CamRotationType.CenterObject)
            : (Rides.GO_Heizung, CameraAnimation.CamRotationType.TechnicHeater);
        Rides.AddTarget(target, end, CameraAnimation.CamViewPortType.NoCorrection, true);
        Rides.Start();
    }

    /// <summary>The ground storey from above, with its side lengths.</summary>
    public void CameraTopDown()
    {
        if (Rides.ActivCamTopDownMode)
            return;
        Rides.ActivCamTopDownMode = true;
        Ansicht = Ansicht with { Ansicht = HausAnsicht.Grundriss };
        Rides.currentCamView = CameraAnimation.CamView.Bemassung;
        Rides.AddTarget(GO_Haus, CameraAnimation.CamRotationType.TopDown, CameraAnimation.CamViewPortType.NoCorrection, true);
        Rides.Start();
    }

    /// <summary>Back from above to the whole house.</summary>
    public void ResetCamera()
    {
        if (!Rides.ActivCamTopDownMode)
            return;
        Rides.ActivCamTopDownMode = false;
        Ansicht = Ansicht with { Ansicht = HausAnsicht.Ganz };
        Rides.Reset2StartUpView();
    }
}
