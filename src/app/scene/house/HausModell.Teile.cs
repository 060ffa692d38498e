using System.Numerics;
using Pelvora.Core;
using Pelvora.Engine;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Scene;

// Which object is what, and where things stand that lie over the picture.
public sealed partial class HausModell
{
    /// <summary>Everything with a meaning, from the lowest storey up.</summary>
    public IReadOnlyList<HausTeil> Teile => m_teile;

    /// <summary>The object itself or the nearest one above it that has a meaning; null for what is no part of the house.</summary>
    public HausTeil? TeilVon(SceneObject hit)
    {
        for (var thing = hit; thing != null; thing = thing.Parent)
        {
            if (m_teile.Find(teil => teil.Object == thing) is { } teil)
                return teil;
        }
        return null;
    }

    /// <summary>The walls of a side in every storey, or its windows; all sides without one.</summary>
    public IEnumerable<SceneObject> Objekte(HausTeilArt art, WandTypen seite = WandTypen.None) =>
        m_teile.Where(teil => teil.Art == art && (seite == WandTypen.None || teil.Seite == seite)).Select(teil => teil.Object);

    public SceneObject? Technik(TechnicTypes technik) => m_teile.Find(teil => teil.Technik == technik)?.Object;

    /// <summary>A storey with all that belongs to it: 0 is the cellar, 1 the ground storey.</summary>
    public SceneObject? Geschoss(int number) => Object.Find(number == 0 ? "Keller" : $"Geschoss_{number}");

    /// <summary>The upper edge of a side's wall in the ground storey, in the world. J, the depth of the middle of a U, has
    /// the line through its middle.</summary>
    public (Vector3 From, Vector3 To) Wandlinie(WandTypen seite)
    {
        var side = seite == WandTypen.J_Seite ? m_umriss[WandTypen.E_Seite] : m_umriss[seite];
        var (start, end) = (side.Frame.At(0, 0), side.Frame.At(side.Length, 0));
        if (seite == WandTypen.J_Seite)
        {
            start = (start + end) / 2;
            end = start with { X = m_umriss[WandTypen.A_Seite].Frame.Origin.X };
        }
        return (OnWall(start), OnWall(end));
    }

    /// <summary>The part of a side's line that a neighbour touches, or would touch, from its fixed end to the one that a
    /// finger moves.</summary>
    public (Vector3 Fixed, Vector3 Moving) Beruehrlinie(NebengebaeudeTyp typ)
    {
        var frame = m_umriss.Nachbarseite(typ).Frame;
        var (from, to) = Beruehrung(typ);
        if (BeginsAtFront(typ) != Nachbar(typ).BeginntVorn)
            (from, to) = (to, from);
        return (OnWall(frame.At(from, 0)), OnWall(frame.At(to, 0)));
    }

    /// <summary>Beside the front of a storey: the place for a sign that speaks of it. 0 is the cellar.</summary>
    public Vector3 Geschossplatz(int number)
    {
        var right = m_umriss.Seiten[0].Frame.Origin;
        return Vector3.Transform(right + new Vector3(0, HausMass.Plinth + (number - 0.5f) * Gestalt.Geschosshoehe, 0), Object.LocalToWorld);
    }

    /// <summary>The frame of a left side begins at the front of the house, that of a right one at the back.</summary>
    private static bool BeginsAtFront(NebengebaeudeTyp typ) => typ == NebengebaeudeTyp.Left;

    /// <summary>Along the frame of the touched side.</summary>
    private (float From, float To) Beruehrung(NebengebaeudeTyp typ)
    {
        var nachbar = Nachbar(typ);
        var length = m_umriss.Nachbarseite(typ).Length;
        var touched = length * Math.Clamp(nachbar.Anteil, 0.02f, 1);
        return BeginsAtFront(typ) == nachbar.BeginntVorn ? (0, touched) : (length - touched, length);
    }

    private Vector3 OnWall(Vector3 place) =>
        Vector3.Transform(place + new Vector3(0, HausMass.Plinth + Gestalt.Geschosshoehe, 0), Object.LocalToWorld);
}
