using Avalonia;
using Avalonia.Media;
using Pelvora.Model;

namespace Pelvora.Editor;

/// <summary>The name of a room and its area or heat load, as far as there is room for them.</summary>
/// <param name="Zeichen">Where that of the heat generator stands; none in other rooms.</param>
internal sealed record Raumstempel(Point Mitte, FormattedText Name, FormattedText? Wert, Rect? Zeichen)
{
    private const double Zeilenabstand = 22;

    // To the walls, at both sides together.
    private const double Luft = 16;

    private const double KleinstesZeichen = 20;

    // How far a stamp moves for signs, the shortest way first.
    private static readonly Vector[] s_wege =
    [
        .. from x in Enumerable.Range(-6, 13)
           from y in Enumerable.Range(-6, 13)
           orderby x * x + y * y
           select new Vector(4 * x, 4 * y),
    ];

    public Rect Platz
    {
        get
        {
            var size = new Size(Math.Max(Name.Width, Wert?.Width ?? 0) + Luft, Wert is null ? Zeilenabstand : 2 * Zeilenabstand);
            return new Rect(Mitte - new Point(size.Width / 2, size.Height / 2), size);
        }
    }

    /// <summary>The lines as they are read.</summary>
    public IEnumerable<Rect> Zeilen => FindZeilen().Select(zeile =>
        new Rect(zeile.Mitte - new Point(zeile.Text.Width / 2, zeile.Text.Height / 2), new Size(zeile.Text.Width, zeile.Text.Height)));

    /// <summary>None where not even the name fits.</summary>
    /// <param name="zeichen">That of the heat generator, if it stands in this room. Where it would hide the name, it goes below it.</param>
    public static Raumstempel? Place(Raum raum, PlanTransform transform, bool isFaded, Rect? zeichen)
    {
        if (Stempelplatz.Find(raum.Grundriss) is not { } platz)
            return null;

        var (breite, hoehe) = (platz.Breite * transform.Scale - Luft, 2 * platz.Abstand * transform.Scale - Luft);
        var name = PlanText.Of(raum.Name, 18, isFaded ? PlanFarben.InkSoft : PlanFarben.Ink);
        if (name.Width > breite || name.Height > hoehe)
            return null;

        var text = raum is { HeizlastStamp: true, RaumHeizlast: { } heizlast } ? $"{heizlast:0} W" : $"{raum.Raumflaeche:0.00} m²";
        var wert = PlanText.Of(text, 16, PlanFarben.InkSoft, FontWeight.Medium);
        var middle = transform.ToView(platz.Mitte.X, platz.Mitte.Y);
        var stempel = new Raumstempel(middle, name, wert.Width <= breite && 2 * Zeilenabstand <= hoehe ? wert : null, zeichen);
        if (zeichen is not { } sign || !sign.Intersects(stempel.Platz))
            return stempel;

        // Rather a smaller sign than a name that moves up to its radiator.
        if (FindRest(stempel) < KleinstesZeichen)
            stempel = stempel with { Wert = null };
        var rest = FindRest(stempel);
        var size = Math.Clamp(rest, KleinstesZeichen, sign.Height);
        // In a tiny room both share what is missing.
        stempel = stempel with { Mitte = middle.WithY(Math.Round(middle.Y - Math.Max(0, size - rest) / 2)) };
        return stempel with { Zeichen = new Rect(middle.X - size / 2, stempel.Platz.Bottom, size, size) };

        // From the last line to the wall.
        double FindRest(Raumstempel above) => Math.Round((hoehe + Luft / 2 - above.Platz.Height) / 2);
    }

    /// <summary>Leaves the signs of heating surfaces to be seen. Where there is no room beside them for both lines, the name stands alone, and
    /// where it has none either, it hides as little of them as it can.</summary>
    /// <param name="waende">Of its room.</param>
    public Raumstempel GiveWay(IReadOnlyList<Rect> signs, IReadOnlyList<Rect> waende)
    {
        var name = this with { Wert = null };
        return Hidden(this, signs) == 0 ? this
            : Move(this).FirstOrDefault(moved => Hidden(moved, signs) == 0) ?? Move(name).MinBy(moved => Hidden(moved, signs)) ?? name;

        IEnumerable<Raumstempel> Move(Raumstempel stempel) =>
            s_wege.Select(weg => stempel with { Mitte = stempel.Mitte + weg }).Where(moved => Hidden(moved, waende) == 0);

        static double Hidden(Raumstempel stempel, IReadOnlyList<Rect> taken) =>
            stempel.Zeilen.Sum(zeile => taken.Sum(rect => zeile.Intersect(rect) is var part ? part.Width * part.Height : 0));
    }

    public void Draw(DrawingContext context)
    {
        foreach (var (text, mitte) in FindZeilen())
            context.DrawCentred(text, mitte);
    }

    private IEnumerable<(FormattedText Text, Point Mitte)> FindZeilen()
    {
        var half = new Point(0, Wert is null ? 0 : Zeilenabstand / 2);
        yield return (Name, Mitte - half);
        if (Wert is not null)
            yield return (Wert, Mitte + half);
    }
}
