using System.Numerics;
using Avalonia;
using Pelvora.Ui;

namespace Pelvora.Editor;

// Nothing hides what the user is busy with: the plan gives way to an open page or pad, and returns when that has gone.
public sealed partial class GrundrissView
{
    // Round a room or wall, for its lengths.
    private const double Luft = 56;

    // Where the user wants the plan, and where it has gone from there.
    private Vector3 m_platz;
    private Vector3 m_ausgewichen;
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
            GiveWay();
        }
    }

    private void GiveWay()
    {
        // Not under a finger that draws, nor for the moment until a pad is seen.
        if (m_manager is { Strich: not null } or { Wandmass: not null, Richtungsfrage: null, Verdeckt: 0 })
            return;

        var wand = m_manager.Wandmass;
        var anlass = (wand?.UUID ?? m_manager.SelektiertesBauteil?.UUID ?? m_manager.SelektierterRaum?.UUID ?? default,
            m_richtung.Rand ?? (wand is null ? Covered : FindPad()), Bounds.Size);
        if (anlass == m_anlass)
            return;

        m_anlass = anlass;
        var camera = Camera.Object;
        // The user has moved the plan: there it stays.
        if (camera.Position != m_ausgewichen)
            m_platz = camera.Position;
        m_ausgewichen = m_platz + FindWeg(m_anlass.Covered);
        if (camera.Position != m_ausgewichen)
            camera.Position = m_ausgewichen;
    }

    private Vector3 FindWeg(Thickness covered)
    {
        var (lage, position) = (Lage, Camera.Object.Position);
        // The arrows that ask for a direction lie beside the room, not on it.
        if (covered == default || (m_richtung.FindPlatz() ?? MakeBild(lage)?.FindZiel()?.Inflate(Luft)) is not { } ziel)
            return default;

        ziel = ziel.Translate(new Avalonia.Vector(position.X - m_platz.X, m_platz.Z - position.Z) * lage.Massstab);
        return new Vector3(
            (float)(FindVerdeckt(ziel.Left, ziel.Right, covered.Left, covered.Right, Bounds.Width) / lage.Massstab), 0,
            (float)(-FindVerdeckt(ziel.Top, ziel.Bottom, covered.Top, covered.Bottom, Bounds.Height) / lage.Massstab));
    }

    /// <summary>How much of it is hidden behind one end of the view, less than 0 for the beginning. What is longer than the free part comes
    /// into its middle.</summary>
    private static double FindVerdeckt(double from, double to, double begin, double end, double length) =>
        begin + end == 0 ? 0
        : to - from > length - begin - end ? (from + to - length - begin + end) / 2
        : end > 0 && to > length - end ? to - length + end
        : begin > 0 && from < begin ? from - begin
        : 0;

    private Thickness FindPad() => TopLayer.Current is { } layer && this.TranslatePoint(new Point(0, Bounds.Height), layer) is { } foot
        ? new Thickness(0, 0, 0, Math.Max(0, foot.Y - layer.Bounds.Height + m_manager.Verdeckt)) : default;
}
