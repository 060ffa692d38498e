using System.Numerics;
using Pelvora.Core;
using Pelvora.Model;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Scene;

// Where the lengths of the house are seen, and how far neighbours touch it.
public sealed partial class HausSzene
{
    // What a finger shows before it lets go.
    private (NebengebaeudeTyp Typ, float Scale)? m_pulled;

    /// <summary>The upper edge of a side's wall, in the world.</summary>
    public (Vector3 From, Vector3 To) GetWandlinie(WandTypen seite) => m_modell.Wandlinie(seite);

    /// <summary>The edge of the side where a neighbour stands. The stretch that it touches begins at the first end.</summary>
    public (Vector3 From, Vector3 To) GetNachbarlinie(NebengebaeudeTyp typ)
    {
        var (from, to) = GetWandlinie(Seite(typ));
        var start = m_modell.Beruehrlinie(typ).Fixed;
        return Vector3.DistanceSquared(from, start) < Vector3.DistanceSquared(to, start) ? (from, to) : (to, from);
    }

    /// <summary>The length of that side in metres.</summary>
    public double GetNachbarlaenge(NebengebaeudeTyp typ) => m_haus.GetWandlaenge(Seite(typ));

    /// <summary>The share of the side that the neighbour is shown to touch.</summary>
    public double GetBeruehrung(NebengebaeudeTyp typ) =>
        (typ == NebengebaeudeTyp.Left ? m_modell.Gestalt.NachbarLinks : m_modell.Gestalt.NachbarRechts).Anteil;

    /// <summary>Stores the touching length as a share of the side.</summary>
    public void SetBeruehrung(NebengebaeudeTyp typ, double scale)
    {
        var centimetres = Math.Round(GetNachbarlaenge(typ) * scale, 2);
        MessageHandler.Instance.Beruehrungsflaeche(Seite(typ)).Send(Sender.Object, centimetres, 1);
    }

    /// <summary>Shows a neighbour touching that share of its side until it is called without one. Nothing is stored.</summary>
    public void ShowBeruehrung(NebengebaeudeTyp typ, double? scale)
    {
        m_pulled = scale is { } share ? (typ, (float)share) : null;
        RefreshSoon();
    }

    private WandTypen Seite(NebengebaeudeTyp typ) => Grundform.Nachbarseite(m_haus.Haustyp, typ);

    private HausGestalt WithPulled(HausGestalt gestalt) => m_pulled switch
    {
        { Typ: NebengebaeudeTyp.Left, Scale: var scale } => gestalt with { NachbarLinks = gestalt.NachbarLinks with { Anteil = scale } },
        { Scale: var scale } => gestalt with { NachbarRechts = gestalt.NachbarRechts with { Anteil = scale } },
        _ => gestalt,
    };
}
