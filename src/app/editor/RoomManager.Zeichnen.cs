using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Plan;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Editor;

// Drawing: the tiles and rooms that a stroke crosses become a room.
public sealed partial class RoomManager
{
    // Metres between the points at which a quick stroke is looked at: less than any tile that can be met.
    private const double Schritt = 0.15;

    private (double X, double Z) m_strokeEnd;
    private Bauflaechen? m_flaechen;
    private (Grundriss? Grundriss, int Kachel, Grundriss? Nachbar) m_flaechenOf;

    /// <summary>The stroke under way, and while its question is open.</summary>
    public Stroke? Stroke { get; private set => Set(ref field, value); }

    /// <summary>The tiles of the storey, while rooms can be drawn.</summary>
    public Bauflaechen? Bauflaechen
    {
        get
        {
            if (Werkzeug != Werkzeug.Zeichnen || AktuellerSceneModus != SceneMode_TGA_Apps.RaumGrundriss2D || Geschoss is not { } geschoss)
                return null;
            var (grundriss, nachbar) = (geschoss.Grundriss, Nachbargeschoss?.Grundriss);
            if (m_flaechenOf != (grundriss, Kachel, nachbar))
                (m_flaechenOf, m_flaechen) = ((grundriss, Kachel, nachbar), Bauflaechen.BauflaechenAnordnen(grundriss, Kachel, nachbar));
            return Stroke?.Flaechen ?? m_flaechen;
        }
    }

    /// <summary>A finger goes down at a place of the plan, in metres. False where there is nothing to draw on or to delete.</summary>
    public bool BeginStroke(double x, double z)
    {
        CancelStroke();
        var isLoeschen = Werkzeug == Werkzeug.Loeschen;
        if (!isLoeschen && Bauflaechen is null)
            return false;

        var stroke = new Stroke(isLoeschen ? null : Bauflaechen, [], isLoeschen);
        stroke = stroke.Flaechen?.FindWithHandle((decimal)x, (decimal)z) is { } kachel
            ? stroke with { Flaechen = stroke.Flaechen.Markiere(kachel) }
            : Cross(stroke, x, z);
        if (stroke.IsEmpty)
            return false;

        (Stroke, m_strokeEnd) = (stroke, (x, z));
        return true;
    }

    /// <param name="isHorizontal">The way that the finger goes; none while it hardly moves.</param>
    public void DragStroke(double x, double z, bool? isHorizontal)
    {
        if (Stroke is not { } stroke)
            return;

        stroke = stroke with { IsHorizontal = isHorizontal ?? stroke.IsHorizontal };
        var (wayX, wayZ) = (x - m_strokeEnd.X, z - m_strokeEnd.Z);
        var steps = Math.Ceiling(Math.Max(Math.Abs(wayX), Math.Abs(wayZ)) / Schritt);
        for (var step = 1; step <= steps; step++)
        {
            var (placeX, placeZ) = (m_strokeEnd.X + wayX * step / steps, m_strokeEnd.Z + wayZ * step / steps);
            // A finger that slides out of the plan draws nothing there: nobody would see it.
            if (IsSeen(new((decimal)placeX, (decimal)placeZ, 0, 0)))
                stroke = Cross(stroke, placeX, placeZ);
        }

        if (stroke.IsGetrennt && !Stroke.IsGetrennt)
            Hinweise.Show(new("Neue Teilstücke müssen untereinander verbunden sein!"));
        (Stroke, m_strokeEnd) = (stroke, (x, z));
    }

    /// <summary>The finger is lifted: what it crossed is joined or, after a question, deleted.</summary>
    public void EndStroke()
    {
        if (Stroke is { IsLoeschen: true } loeschen)
            LoescheObjekt(loeschen.Raeume);
        else if (Stroke is { } stroke)
            Raumunterteilung(stroke);
    }

    /// <summary>Nothing comes of the stroke. Its tiles are free again.</summary>
    public void CancelStroke() => Stroke = null;

    private Stroke Cross(Stroke stroke, double x, double z)
    {
        if (stroke.Flaechen is { } flaechen && flaechen.Find((decimal)x, (decimal)z) is { } tile)
        {
            return stroke.HasKacheln && !Raumverbindung.CheckVerbindungZuAnderenRaeumen(tile, flaechen.Markierte)
                ? stroke with { IsGetrennt = true }
                : stroke with { Flaechen = flaechen.Markiere(tile) };
        }

        return Geschoss?.FindRaum(x, z) is { } raum && !stroke.Raeume.Contains(raum) ? stroke with { Raeume = [.. stroke.Raeume, raum] } : stroke;
    }

    private void Raumunterteilung(Stroke stroke)
    {
        if (!stroke.HasKacheln && stroke.Raeume.Count < 2)
        {
            CancelStroke();
            return;
        }

        // The first room of the house stays, whichever was crossed first.
        var raeume = stroke.Raeume.OrderBy(raum => raum.RaumId).Select(raum => raum.UUID).ToList();
        var aenderung = Geschoss!.Plan.VerbindeRaeume(raeume, stroke.Kacheln);
        if (aenderung.Grund is { } grund)
        {
            CancelStroke();
            Hinweise.Show(grund);
        }
        else if (raeume.Count > 0 && Geschoss.Raeume.Values.Any(raum => raum.Elemente.Any()))
        {
            Ask("Räume verbinden", "Beim Verbinden von Räumen können Bauteile (z.B. Türen) verloren gehen. Trotzdem fortfahren?",
                () => Store(stroke.Raeume, aenderung));
        }
        else
        {
            Store(stroke.Raeume, aenderung);
        }
    }

    private void Store(IReadOnlyList<Raum> raeume, PlanAenderung aenderung)
    {
        CancelStroke();
        var names = string.Join(", ", raeume.Select(raum => raum.Name));
        var typ = raeume.Count switch
        {
            0 => AktionsTyp.NeuerRaum,
            1 => AktionsTyp.RaumVerlaengern,
            _ => AktionsTyp.RaeumeVerbinden,
        };
        var verlorene = FindVerlorene(aenderung);
        if (!Apply(typ, aenderung))
            return;

        var raum = Haus!.AlleRaeume[aenderung.Raeume[0].UUID];
        Select(raum);
        if (typ == AktionsTyp.NeuerRaum)
        {
            Hinweise.Show($"Raum {raum.Name} wurde erstellt", $"Created room {raum.Name}");
            if (Bauflaechen.IsNarrow(raum.Grundriss.FindeExtremPunkteRaum()))
                Hinweise.Show(new("Eine sehr kleine Baufläche wurde generiert!"));
        }
        else if (typ == AktionsTyp.RaeumeVerbinden)
        {
            Hinweise.Show($"Räume {names} wurden verbunden", $"Joined rooms {names}");
        }

        Hinweise.ShowVerlorene(verlorene);
    }

    private bool Apply(AktionsTyp typ, PlanAenderung aenderung) =>
        UndoManager.Instance.Run(typ, AktuellesGeschoss, () => Haus!.Apply(aenderung));

    /// <summary>The names of what a change leaves no place.</summary>
    private List<I18n_String> FindVerlorene(PlanAenderung aenderung)
    {
        var verlorene = aenderung.Verloren.Select(element => element.UUID).ToHashSet();
        return [.. Geschoss!.Raeume.Values.SelectMany(raum => raum.Elemente).Distinct().Where(element => verlorene.Contains(element.UUID)).Select(PlanText.Name)];
    }

    /// <summary>While the question is open, the plan shows what it is about.</summary>
    private void Ask(string title, string question, Action yes) =>
        MessageManager.ShowMessageBox(title, question, MessageBox.Type.YES_NO).OnResultReceived += (result, _) =>
        {
            if (result == MessageBox.Result.YES)
                yes();
            CancelStroke();
        };
}
