using System.Numerics;
using Avalonia;
using Pelvora.Ui;

namespace Pelvora.Editor;

// Nothing hides what the user is busy with: the plan gives way to an open page or pad, and returns when that has gone.
public sealed partial class GrundrissView
{
    // Round a room or wall, for its lengths.
    private const double Luft = 56;

    // In milliseconds: between seeing where to draw and the finger's touch.
    private const int Reaktion = 350;

    // Those of the whole storey lie at its right and below.
    private static readonly Thickness s_luftUmHaus = new(12, 12, Luft, Luft);

    // Where the user wants the plan, where it has gone from there, and how much of it was seen then.
    private Vector3 m_platz;
    private Vector3 m_ausgewichen;
    private float m_weite;

    // When it last set off by itself, and from where.
    private (long Zeit, Vector3 Platz) m_aufbruch;

    // Since the page was opened: then only what is chosen still moves it.
    private bool m_hatNutzerBewegt;
    private (Guid Ziel, Thickness Covered, Size View) m_anlass;

    /// <summary>What lies over the edges of this view while a page is open.</summary>
    public Thickness Covered
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            ShowHinweis();
            GiveWay();
        }
    }

    /// <summary>After a step taken back the house may lie elsewhere. Where the user has moved or scaled the plan it stays, unless next to
    /// nothing of the house is left to see there.</summary>
    private void GiveWayAnew()
    {
        if ((Camera.Object.Position, Camera.OrthographicSize) == (m_ausgewichen, m_weite))
        {
            m_anlass = default;
        }
        else if (MakePicture(Transform)?.FindHaus() is { } haus && !haus.Intersects(new Rect(Bounds.Size).Deflate(Covered).Deflate(Luft)))
        {
            m_anlass = default;
            BringIntoView(haus.Inflate(Luft));
        }
    }

    private void GiveWay()
    {
        // Not under a finger that draws, nor for the moment until a pad is seen.
        if (m_manager is { Stroke: not null } or { Wandmass: not null, Richtungsfrage: null, Verdeckt: 0 })
            return;

        var wand = m_manager.Wandmass;
        var anlass = (wand?.UUID ?? m_manager.SelektiertesBauteil?.UUID ?? m_manager.SelektierterRaum?.UUID ?? default,
            m_richtung.Rand ?? (wand is null ? Covered : FindPad()), Bounds.Size);
        if (anlass == m_anlass)
            return;

        var (camera, wasCovered) = (Camera.Object, m_anlass.Covered != default);
        m_anlass = anlass;
        // The user has moved the plan: there it stays.
        if (camera.Position != m_ausgewichen)
            (m_platz, m_hatNutzerBewegt) = (camera.Position, wasCovered);
        m_hatNutzerBewegt &= m_anlass.Covered != default;
        (m_ausgewichen, m_weite) = (m_platz + FindWeg(m_anlass.Covered), Camera.OrthographicSize);
        if (camera.Position == m_ausgewichen)
            return;

        if (Environment.TickCount64 - m_aufbruch.Zeit > Reaktion)
            m_aufbruch = (Environment.TickCount64, camera.Position);
        camera.Position = m_ausgewichen;
    }

    /// <summary>A finger that comes down just after the plan has set off is meant for what lay there before: the plan returns under it, and
    /// gives way again after the stroke.</summary>
    internal void ReturnUnderFinger()
    {
        if (Environment.TickCount64 - m_aufbruch.Zeit > Reaktion || Camera.Object.Position != m_ausgewichen)
            return;

        m_anlass = default;
        Camera.Object.Position = m_ausgewichen = m_aufbruch.Platz;
    }

    private Vector3 FindWeg(Thickness covered)
    {
        var (transform, position) = (Transform, Camera.Object.Position);
        if (covered == default || MakePicture(transform) is not { } bild)
            return default;

        var (bisher, weg) = (new Avalonia.Vector(position.X - m_platz.X, m_platz.Z - position.Z) * transform.Scale, default(Avalonia.Vector));
        if (m_manager is { Wandmass: null, Richtungsfrage: null } && !m_hatNutzerBewegt && bild.FindHaus()?.Inflate(s_luftUmHaus) is { } haus)
            weg = Find(haus, FindOverhang);
        // The arrows that ask for a direction lie beside the room, not on it.
        if ((m_richtung.FindRect() ?? bild.FindTarget()?.Inflate(Luft)) is { } ziel)
            weg += Find(ziel, FindHidden);
        return new Vector3((float)(weg.X / transform.Scale), 0, (float)(-weg.Y / transform.Scale));

        Avalonia.Vector Find(Rect teil, Func<double, double, double, double, double, double> find)
        {
            teil = teil.Translate(bisher - weg);
            return new(find(teil.Left, teil.Right, covered.Left, covered.Right, Bounds.Width),
                find(teil.Top, teil.Bottom, covered.Top, covered.Bottom, Bounds.Height));
        }
    }

    /// <summary>How far the house can move out from behind one end of the view before it comes to the other, less than 0 for the beginning.</summary>
    private static double FindOverhang(double from, double to, double begin, double end, double length) =>
        end > 0 && to > length - end ? Math.Clamp(from - begin, 0, to - length + end)
        : begin > 0 && from < begin ? -Math.Clamp(length - end - to, 0, begin - from)
        : 0;

    /// <summary>How much of it is hidden behind one end of the view, less than 0 for the beginning. What is longer than the free part comes
    /// into its middle.</summary>
    private static double FindHidden(double from, double to, double begin, double end, double length) =>
        begin + end == 0 ? 0
        : to - from > length - begin - end ? (from + to - length - begin + end) / 2
        : end > 0 && to > length - end ? to - length + end
        : begin > 0 && from < begin ? from - begin
        : 0;

    private Thickness FindPad() => TopLayer.Current is { } layer && this.TranslatePoint(new Point(0, Bounds.Height), layer) is { } foot
        ? new Thickness(0, 0, 0, Math.Max(0, foot.Y - layer.Bounds.Height + m_manager.Verdeckt)) : default;
}
