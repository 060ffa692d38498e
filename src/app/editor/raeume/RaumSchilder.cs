using System.Numerics;
using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;
using Avalonia.Media.Immutable;
using Pelvora.Model;

namespace Pelvora.Editor;

/// <summary>The names of the rooms, the way from each heating surface to the heat generator, and its temperatures, laid over the view that
/// shows a <see cref="RaumScene"/>. They follow its camera.</summary>
public sealed class RaumSchilder : Control
{
    // Above the floor: over a radiator and its window.
    private const float Weghoehe = 1.3f;

    // Between what lies side by side.
    private const double Luft = 3;

    private static readonly IBrush s_tafel = new ImmutableSolidColorBrush(Colors.White, 0.9);
    private static readonly BoxShadows s_schatten = BoxShadows.Parse("0 1 3 0 #331E241A");

    private readonly RaumScene m_scene;

    public RaumSchilder(RaumScene scene)
    {
        m_scene = scene;
        (IsHitTestVisible, ClipToBounds) = (false, true);
    }

    public override void Render(DrawingContext context)
    {
        if (!RoomManager.Instance.BeschriftungActive || m_scene.Geschosse.LastOrDefault() is not { } oberstes)
            return;

        var (placed, kessel) = (new List<Rect>(), FindKessel(oberstes));
        foreach (var schild in (IEnumerable<Schild>)[.. FindNamen(oberstes), .. m_scene.Geschosse.Reverse().SelectMany(FindWege), .. FindTemperaturen(oberstes)])
        {
            if (ToView(schild.Ort) is { } place)
                Draw(context, placed, place, schild.Text, schild.Punkt, schild.IsAmKessel ? kessel : default);
        }
    }

    protected override void OnAttachedToVisualTree(VisualTreeAttachmentEventArgs e)
    {
        base.OnAttachedToVisualTree(e);
        m_scene.World.Changed += InvalidateVisual;
        RoomManager.Instance.Changed += InvalidateVisual;
    }

    protected override void OnDetachedFromVisualTree(VisualTreeAttachmentEventArgs e)
    {
        m_scene.World.Changed -= InvalidateVisual;
        RoomManager.Instance.Changed -= InvalidateVisual;
        base.OnDetachedFromVisualTree(e);
    }

    /// <summary>"12,34 m", cut and not rounded.</summary>
    internal static string Weg(decimal meter) => $"{Math.Truncate(meter * 100) / 100:0.##} m";

    private static IEnumerable<Schild> FindNamen(Geschoss geschoss) =>
        from raum in geschoss.Raeume.Values
        let platz = Stempelplatz.Find(raum.Grundriss)
        where platz is not null
        let heizlast = raum is { HeizlastStamp: true, RaumHeizlast: { } watt } ? $" · {watt:0} W" : ""
        select new Schild(new Vector3(platz.Mitte.X, RaumModell.FussbodenVon(geschoss), platz.Mitte.Y), raum.Name + heizlast, null, raum.Aufstellraum);

    /// <summary>None behind the camera.</summary>
    private Point? ToView(Vector3 ort)
    {
        var (place, screen) = (m_scene.Camera.WorldToScreen(ort), m_scene.Camera.ScreenSize);
        return place.Z > 0 ? new Point(place.X / screen.X * Bounds.Width, (1 - place.Y / screen.Y) * Bounds.Height) : null;
    }

    /// <summary>What the heat generator takes of the view, if it is seen.</summary>
    private Rect FindKessel(Geschoss geschoss)
    {
        if (!RoomManager.Instance.FilterHeizungActive || geschoss.Waermeerzeuger is not { Position: { } position })
            return default;

        const float Half = Heizungsbau.Kesselbreite / 2;
        var corners = (
            from x in (float[])[-Half, Half]
            from y in (float[])[0, Heizungsbau.Kesselhoehe]
            from z in (float[])[-Half, Half]
            select ToView(new Vector3((float)position.x + x, RaumModell.FussbodenVon(geschoss) + y, (float)position.z + z))).OfType<Point>().ToList();
        return corners.Count == 0
            ? default
            : new Rect(new Point(corners.Min(corner => corner.X), corners.Min(corner => corner.Y)), new Point(corners.Max(corner => corner.X), corners.Max(corner => corner.Y)));
    }

    /// <param name="kessel">The heat generator, which the name of its room leaves free.</param>
    private static void Draw(DrawingContext context, List<Rect> placed, Point middle, string text, Color? punkt, Rect kessel)
    {
        const double Durchmesser = 12;
        const double Abstand = 8;
        var isName = punkt is null;
        var (size, hoehe, rand, radius) = isName ? (18, 31, 11, 8) : (16, 28, 10, 14);
        var schrift = PlanText.Of(text, size, PlanFarben.Ink);
        var breite = schrift.Width + 2 * rand + (isName ? 0 : Durchmesser + Abstand);
        // What belongs to a thing stands above it.
        var place = new Rect(middle.X - breite / 2, middle.Y - (isName ? hoehe / 2 : hoehe), breite, hoehe);
        var plate = MoveApart(place.Intersects(kessel) ? new Rect(kessel.Right + Luft, kessel.Center.Y - hoehe / 2, breite, hoehe) : place, placed);
        placed.Add(plate);
        context.DrawRectangle(s_tafel, null, new RoundedRect(plate, radius), s_schatten);
        if (punkt is { } farbe)
            context.DrawEllipse(new ImmutableSolidColorBrush(farbe), null, new Point(plate.Left + rand + Durchmesser / 2, plate.Center.Y), Durchmesser / 2, Durchmesser / 2);
        context.DrawCentred(schrift, new Point(plate.Right - rand - schrift.Width / 2, plate.Center.Y));
    }

    /// <summary>A little lower than those that it would cover.</summary>
    private static Rect MoveApart(Rect plate, List<Rect> placed)
    {
        while (placed.Find(plate.Intersects) is { Width: > 0 } other)
            plate = plate.WithY(other.Bottom + Luft);
        return plate;
    }

    private IEnumerable<Schild> FindWege(Geschoss geschoss) =>
        from heizung in geschoss.Heizungen
        where RoomManager.Instance.FilterHeizungActive
        let weg = m_scene.Leitungen?.DistanzZumKessel.GetValueOrDefault(heizung.UUID)
        where weg > 0
        let anschluss = heizung.Anschluss.ToVector2()
        let ort = new Vector3(anschluss.X, RaumModell.FussbodenVon(geschoss) + Weghoehe, anschluss.Y)
        where !m_scene.IsUnterBoden(ort)
        select new Schild(ort, Weg(weg.Value), HeizkreisFarben.ImPlan(heizung.Heizkreis));

    /// <summary>The highest ones of supply and return, as far as they are known, where the pipes begin.</summary>
    private IEnumerable<Schild> FindTemperaturen(Geschoss geschoss)
    {
        if (!RoomManager.Instance.FilterLeitungenActive || m_scene.Leitungen is not { Leitungen.Count: > 0 }
            || geschoss.Waermeerzeuger is not { Position: { } position } erzeuger)
        {
            return [];
        }

        var ort = new Vector3((float)position.x, RaumModell.FussbodenVon(geschoss) + Weghoehe, (float)position.z);
        (int Grad, uint Farbe)[] temperaturen =
            [(erzeuger.MaxVorlauftemperatur, Leitungsbau.Vorlauf), (erzeuger.MaxRuecklauftemperatur, Leitungsbau.Ruecklauf)];
        return temperaturen.Where(temperatur => temperatur.Grad != 0).Select(temperatur => new Schild(ort, $"{temperatur.Grad} °C", Color.FromUInt32(0xFF000000 | temperatur.Farbe)));
    }

    /// <param name="Punkt">The colour of the dot before the text. The name of a room has none.</param>
    /// <param name="IsAmKessel">It names the room of the heat generator.</param>
    private readonly record struct Schild(Vector3 Ort, string Text, Color? Punkt, bool IsAmKessel = false);
}
