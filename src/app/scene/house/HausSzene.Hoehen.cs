using System.Numerics;
using Pelvora.Core;
using Pelvora.Engine;
using Pelvora.Storage;

namespace Pelvora.Scene;

// Heights that a slider tries out. They are seen until a house is opened again, and stored nowhere.
public sealed partial class HausSzene
{
    /// <summary>A larger step is no drag: it only moves the place from which the next one counts.</summary>
    private const double LargestStep = 5;

    private const float Lowest = 0.5f;

    private (double Schieber, float Hoehe) m_geschoss = (2.5, HausMass.Storey);
    private (double Schieber, float Hoehe) m_keller = (0, HausMass.Cellar);

    /// <summary>Where the house stands on the camera's screen; none while there is no camera.</summary>
    public Vector2? StartFloorToScreen => Camera.Main?.WorldToScreen(GO_Haus.Position) is { } place ? new Vector2(place.X, place.Y) : null;

    /// <summary>How high the ground storey stands in the scene.</summary>
    public float StartFloorHeight => m_modell.Gestalt.Geschosshoehe * GO_Haus.LocalToWorld.M22;

    /// <summary>Makes every full storey as much higher or lower as the slider has moved, in metres.</summary>
    public void SetFloorHeight(string val) => Slide(ref m_geschoss, val);

    /// <summary>The same for the cellar, downwards.</summary>
    public void SetKellerHeight(string val) => Slide(ref m_keller, val);

    private void Slide(ref (double Schieber, float Hoehe) held, string val)
    {
        // What is no number counts as 0.
        _ = StoredValue.TryParse(val, out double value);
        var step = value - held.Schieber;
        held = (value, step > LargestStep ? held.Hoehe : Math.Max(Lowest, held.Hoehe + (float)step));
        RefreshSoon();
    }

    private HausGestalt WithHoehen(HausGestalt gestalt) => gestalt with { Geschosshoehe = m_geschoss.Hoehe, Kellerhoehe = m_keller.Hoehe };
}
