using Pelvora.Model;
using Pelvora.Plan;

namespace Pelvora.Editor;

/// <summary>How high the walls are shown: cut open above the window sills, or whole.</summary>
/// <param name="IsTragend">Another storey stands on them.</param>
internal sealed record Schnitt(float Hoehe, bool IsOffen, bool IsTragend = false)
{
    public const float Raumhoehe = (float)PlanWand.Hoehe;

    private const float Fensterbank = 0.72f;

    public static readonly Schnitt Offen = new(1.15f, true);
    public static readonly Schnitt Ganz = new(Raumhoehe, false);
    public static readonly Schnitt Tragend = new(Raumhoehe, false, true);

    /// <summary>The lower and upper edge of the hole for a door or window. In cut rooms all windows look alike.</summary>
    public (float Unten, float Oben) Loch(Element element) => element switch
    {
        Tuer tuer => (0, MathF.Min((float)tuer.Hoehe, Hoehe)),
        RaumFenster when IsOffen => (Fensterbank, Hoehe),
        RaumFenster fenster => ((Raumhoehe - (float)fenster.Hoehe) / 2, (Raumhoehe + (float)fenster.Hoehe) / 2),
        _ => (0, 0),
    };
}
