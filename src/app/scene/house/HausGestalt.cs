using Pelvora.Core;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Scene;

/// <summary>Everything that decides how the house looks, as plain data.</summary>
public sealed record HausGestalt
{
    /// <summary>An outline drawn by hand is shown like a U.</summary>
    public HouseTypes Form { get; init; } = HouseTypes.R_House;

    /// <summary>From the lowest to the highest: the cellar if there is one, full storeys, then those under the roof.</summary>
    public IReadOnlyList<GeschossGestalt> Geschosse { get; init; } = [new(Geschosstyp.Normal)];

    public Dachtypen Dach { get; init; } = Dachtypen.Satteldach;

    /// <summary>0, built before 1919, to 7, built since 1995.</summary>
    public int Baujahrklasse { get; init; } = 7;

    /// <summary>Sides on which nothing has been recorded are missing: their panes are see-through.</summary>
    public IReadOnlyDictionary<WandTypen, FensterTyp> Verglasung { get; init; } = new Dictionary<WandTypen, FensterTyp>();

    /// <summary>Share of the cellar that stands out of the ground, 0 to 1.</summary>
    public float KellerUeberErde { get; init; }

    public NachbarGestalt NachbarLinks { get; init; } = new();
    public NachbarGestalt NachbarRechts { get; init; } = new();

    /// <summary>Decides the letter box.</summary>
    public HouseUse Nutzung { get; init; } = HouseUse.Einfamilien;

    public string Hausnummer { get; init; } = "";

    public bool HatPV { get; init; }

    /// <summary>From floor to floor, in metres.</summary>
    public float Geschosshoehe { get; init; } = HausMass.Storey;

    public float Kellerhoehe { get; init; } = HausMass.Cellar;

    // What follows is how a page of the capture shows the house.
    public HausAnsicht Ansicht { get; init; } = HausAnsicht.Ganz;

    /// <summary>The storey that <see cref="HausAnsicht.Grundriss"/> shows; 1 is the ground storey.</summary>
    public int GezeigtesGeschoss { get; init; } = 1;

    /// <summary>Its windows glow.</summary>
    public WandTypen GewaehlteSeite { get; init; } = WandTypen.None;

    /// <summary>The face of the roof whose windows glow.</summary>
    public (int Part, int Slope)? GewaehlteDachflaeche { get; init; }

    /// <summary>The component that glows.</summary>
    public Schichtentyp GewaehltesBauteil { get; init; }

    /// <summary>The device in the <see cref="HausAnsicht.Heizraum"/> that glows.</summary>
    public TechnicTypes? GewaehlteTechnik { get; init; }

    /// <summary>The storeys tell whether they are heated, in place of their year of construction.</summary>
    public bool ZeigtBeheizung { get; init; }

    /// <summary>The same for the cellar.</summary>
    public bool ZeigtKellerBeheizung { get; init; }

    /// <summary>One gable is taken away, so that the storeys under the roof can be seen.</summary>
    public bool IstDachOffen { get; init; }

    /// <summary>Neighbours would stand in the way of what a page is about.</summary>
    public bool SindNachbarnVerborgen { get; init; }

    /// <summary>What a page lets the user add with a tap, neighbours or solar panels. Their places are found, but not seen.</summary>
    public HausTeilArt? FreiePlaetze { get; init; }

    /// <summary>The place that lights up under the pointer; each neighbour has one of its own.</summary>
    public (HausTeilArt Art, NebengebaeudeTyp? Nachbar)? GezeigterPlatz { get; init; }
}

public readonly record struct GeschossGestalt(Geschosstyp Typ, bool IstAktiv = true, bool IstBeheizt = true);

/// <summary>A building next door.</summary>
/// <param name="Anteil">Share of the house's side that it touches, 0 to 1.</param>
/// <param name="BeginntVorn">The touching stretch begins at the front end of the side, not at the back.</param>
public readonly record struct NachbarGestalt(bool IstAktiv = false, float Anteil = 1, bool BeginntVorn = false)
{
    public NachbarGestalt() : this(false)
    {
    }
}

public enum HausAnsicht
{
    Ganz,

    /// <summary>One storey from above: what lies over it is gone, the tops of its walls are dark.</summary>
    Grundriss,

    /// <summary>The room with the heating is open to the front and above.</summary>
    Heizraum,

    /// <summary>The uppermost full storey is see-through.</summary>
    Bauteile,
}
