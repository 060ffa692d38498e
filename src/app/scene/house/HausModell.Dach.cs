/*
 * Builds the roof as a group standing on the highest full storey, so heights inside it count from
 * the top of the walls. Build calls BuildDach only when the house is not cut, after setting
 * m_umriss, m_fassade and m_dach. A flat roof takes a path of its own; a pitched one gets slopes
 * and edges from one DachMesh, then gables, the view into the open end, chimney, panels and
 * windows. What has a meaning is entered in m_teile, where ShowBauteil later sets the glow and
 * opacity of the roof.
 */
using System.Numerics;
using Pelvora.Core;
using Pelvora.Engine;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Scene;

// The roof, what closes the house under it, and what stands or lies on it.
public sealed partial class HausModell
{
    private void BuildDach(int storeys)
    {
        var top = HausMass.Plinth + storeys * Gestalt.Geschosshoehe;
        var group = m_kasten.Group(Object, "Dach");
        group.LocalPosition = new Vector3(0, top, 0);
        var roof = m_kasten.Group(group, Gestalt.Dach.ToString());
        // Roof_body has no entry of its own, so TeilVon climbs from it to this one.
        m_teile.Add(new HausTeil(roof, HausTeilArt.Sonstiges));
        // m_dach is empty for a flat roof, and the chimney reads its first element, so the steps
        // further down need a pitched roof.
        if (Gestalt.Dach == Dachtypen.Flachdach)
        {
            BuildFlachdach(roof);
            return;
        }

        var (form, klasse, typ, fassade) = (Gestalt.Form, Gestalt.Baujahrklasse, Gestalt.Dach, m_fassade);
        var teile = m_dach;
        var mesh = new DachMesh(teile);
        // A hip has no gable to open.
        var open = Gestalt.IstDachOffen && Dachwand.Outline(teile, OpenEnd).Length > 0 ? OpenEnd : null;
        foreach (var (part, slope) in mesh.Slopes)
        {
            var thing = m_kasten.Place(roof, $"Dachflaeche_{part}{slope}", ("Dachfläche", form, klasse, typ, part, slope), builder =>
                mesh.AddSlope(builder, fassade.Dach, part, slope));
            Add(new HausTeil(thing, HausTeilArt.Dach));
        }
        var edges = m_kasten.Place(roof, "Dachrand", ("Dachrand", form, klasse, typ), builder => mesh.AddEdges(builder, fassade.First));
        Add(new HausTeil(edges, HausTeilArt.Dach));
        m_kasten.Place(roof, "Fallrohre", ("Fallrohre", form, typ, storeys), builder => AddPipes(builder, mesh, top), isHit: false);
        BuildDachwaende(roof, teile, open);
        if (open != null)
            BuildDachgeschosse(roof, teile, open);
        BuildSchornstein(roof, teile);
        BuildAufDach(roof, new Dachplatz(teile));
    }

    /// <summary>The top ceiling is seen through the roof that lies over it.</summary>
    private float Dachdeckung => Gestalt.GewaehltesBauteil == Schichtentyp.Geschossdecke ? SeeThrough : 1;

    /// <summary>The end that a roof page sees into: the gable of what stands before the house, or the right one.</summary>
    private HausSeite OpenEnd => m_umriss.Felder.Count > 1 ? m_umriss.Seiten[0] : m_umriss.Nachbarseite(NebengebaeudeTyp.Right);

    /// <summary>
    /// A side with an empty outline has no gable. The open side is left out so that what
    /// BuildDachgeschosse puts behind it can be seen.
    /// </summary>
    private void BuildDachwaende(SceneObject roof, Dachteil[] teile, HausSeite? open)
    {
        var (form, klasse, typ, fassade) = (Gestalt.Form, Gestalt.Baujahrklasse, Gestalt.Dach, m_fassade);
        foreach (var side in m_umriss.Seiten)
        {
            var outline = Dachwand.Outline(teile, side);
            if (outline.Length == 0 || side == open)
                continue;
            // Covered gives (0, 0) for a side that nothing touches. A neighbour on any stretch of
            // it, however short, takes all gable windows away.
            var windows = Covered(side) == default ? Dachwand.Windows(side, outline) : [];
            var wall = m_kasten.Place(roof, side.Name, ("Dachwand", form, klasse, typ, side.Seite, windows.Count), builder =>
                Dachwand.Add(builder, side, outline, fassade, windows));
            Add(new HausTeil(wall, HausTeilArt.Dach, side.Seite));
            if (windows.Count == 0)
                continue;
            // For a side without an entry TryGetValue leaves the zero value of the enum; null
            // keeps "not given" apart from a real glazing.
            FensterTyp? glazing = Gestalt.Verglasung.TryGetValue(side.Seite, out var given) ? given : null;
            m_kasten.Place(wall, "Giebelfenster", ("Giebelfenster", form, klasse, typ, side.Seite, glazing), builder =>
                GeschossMesh.AddWindows(builder, side, fassade, windows, glazing));
        }
    }

    /// <summary>The storeys under the roof, as far as they are heated.</summary>
    private void BuildDachgeschosse(SceneObject roof, Dachteil[] teile, HausSeite open)
    {
        var attics = Gestalt.Geschosse.Where(geschoss => geschoss.Typ == Geschosstyp.Dachgeschoss).ToList();
        // The first attic in Geschosse is taken as the lower one. A missing one counts as
        // unheated: a single heated attic gives (true, false).
        var (lower, upper) = (attics.Count > 0 && attics[0].IstBeheizt, attics.Count > 1 && attics[1].IstBeheizt);
        m_kasten.Place(roof, "Roof_body", ("Dachgeschosse", Gestalt.Form, Gestalt.Dach, lower, upper), builder =>
        {
            // Where the walls beside the open one end.
            foreach (var corner in Dachwand.Outline(teile, open))
            {
                // What passes is a corner above the floor that lies exactly at one end of the
                // wall. The ridge in the middle of a gable is skipped, the high end of a one-sided
                // slope is kept.
                if (corner.Y == 0 || corner.X != 0 && corner.X != open.Length)
                    continue;
                var left = corner.X == 0 ? 0 : open.Length - WandMesh.Thickness;
                builder.In(HausMaterial.Innen).Box(open.Frame, new(left, 0, -0.02f), new(left + WandMesh.Thickness, corner.Y, 0));
            }
            const float depth = 0.4f;
            // The faces stand 0.4 m behind the gable, so their outline is cut at that depth from
            // the planes of the only roof part, or of the second where there are several.
            var outline = Dachwand.Outline(open, teile[teile.Length == 1 ? 0 : 1].Ebenen, depth).ToList();
            // Max and Min throw on an empty sequence.
            if (outline.Count == 0)
                return;
            // The ceiling between the attics lies at 55 % of the height: with a peak of 4 m the
            // lower face reaches from 0 to 2.2 m and the upper one from there to 4.
            var middle = outline.Max(corner => corner.Y) * 0.55f;
            var high = new Ebene(0, 1, -middle).Clip(outline);
            AddFace(upper, high);
            AddFace(lower, new Ebene(0, -1, middle).Clip(outline));
            var (from, to) = (high.Min(corner => corner.X), high.Max(corner => corner.X));
            // The slab is as wide as the upper face and stands 2 cm in front of both, which covers
            // the seam between them.
            builder.In(HausMaterial.Schnitt)
                .Box(open.Frame, new(from, middle - 0.08f, -depth - 0.1f), new(to, middle + 0.08f, -depth + 0.02f));

            void AddFace(bool isHeated, List<Vector2> corners) => builder.In(isHeated ? HausMaterial.Warm : HausMaterial.Kalt)
                .Polygon([.. corners.Select(corner => open.Frame.At(corner.X, corner.Y, -depth))]);
        });
    }

    /// <summary>Gravel behind a low wall.</summary>
    private void BuildFlachdach(SceneObject roof)
    {
        const float edge = 0.38f;
        var (umriss, fassade) = (m_umriss, m_fassade);
        var thing = m_kasten.Place(roof, "Dachflaeche_00", ("Flachdach", Gestalt.Form, Gestalt.Baujahrklasse), builder =>
        {
            builder.In(HausMaterial.Kies);
            foreach (var feld in umriss.Felder)
                builder.Polygon([.. feld.Corners.Select(corner => new Vector3(corner.X, 0.14f, corner.Y))]);
            foreach (var side in umriss.Seiten)
            {
                WandMesh.Build(builder, fassade.Wand, side.Frame, GeschossMesh.Rectangle(side.Length, edge), []);
                // Where a side starts or ends inside, the coping runs on by the wall's thickness
                // to close the corner; elsewhere it juts out 5 cm. A side of 6 m with two outer
                // corners gets -0.05 to 6.05.
                var from = side.StartsInside ? -WandMesh.Thickness : -0.05f;
                var to = side.Length + (side.EndsInside ? WandMesh.Thickness : 0.05f);
                builder.In(HausMaterial.Zink).Box(side.Frame, new(from, edge, -WandMesh.Thickness - 0.04f), new(to, edge + 0.05f, 0.05f));
            }
        });
        Add(new HausTeil(thing, HausTeilArt.Dach));
        var back = umriss.Felder[0];
        // Two rows of four. i / 4 is an integer division that picks the row: panel 5 is the second
        // in row 1, at Min.X + 3.1 and Z = 0.65. Each panel rises 0.45 m for every metre along X.
        BuildPV(roof, [.. Enumerable.Range(0, 8).Select(i => new Frame(
            new Vector3(back.Min.X + 1.2f + i / 4 * 1.9f, 0.3f, 1.6f + i % 4 * 0.95f - 1.9f), Vector3.UnitZ,
            Vector3.Normalize(new Vector3(1, 0.45f, 0)), Vector3.Normalize(new Vector3(-0.45f, 1, 0))))]);
    }

    private static void AddPipes(MeshBuilder builder, DachMesh mesh, float top)
    {
        const float pipe = 0.045f;
        builder.In(HausMaterial.Zink);
        foreach (var (gutter, wall) in mesh.Pipes())
        {
            // Y counts from the roof group, so -top is the zero level of the house. The pipe goes
            // on below it by HausMass.Cellar, the most that GroundDrop can reach, and so meets the
            // lawn at any drop.
            builder.Tube(6, 0.9f, (gutter, pipe), (gutter - new Vector3(0, 0.12f, 0), pipe), (wall, pipe),
                (wall with { Y = -top - HausMass.Cellar }, pipe));
        }
    }

    private void BuildSchornstein(SceneObject roof, Dachteil[] teile) =>
        Add(new HausTeil(m_kasten.Place(roof, "Schornstein", ("Schornstein", Gestalt.Form, Gestalt.Dach), builder =>
        {
            var feld = teile[0].Feld;
            var ridge = new Vector2((feld.Min.X + feld.Max.X) / 2, -2);
            var foot = ridge + new Vector2(0.7f, 0);
            // The higher of two rules wins, 1 m over the roof at the foot or 0.85 m over it at the
            // ridge: roof heights of 3 and 3.5 m give 4.35.
            var high = MathF.Max(teile[0].At(foot) + 1, teile[0].At(ridge) + 0.85f);
            // From the ceiling up: an open roof shows all of it.
            builder.In(HausMaterial.Backstein).Box(new(foot.X - 0.35f, 0, foot.Y - 0.48f), new(foot.X + 0.35f, high, foot.Y + 0.48f));
            builder.In(HausMaterial.Stufe)
                .Box(new(foot.X - 0.43f, high, foot.Y - 0.56f), new(foot.X + 0.43f, high + 0.09f, foot.Y + 0.56f));
            builder.In(HausMaterial.Ton);
            // The pots begin inside the 9 cm cap, so that no gap shows under them.
            foreach (var z in (ReadOnlySpan<float>)[-0.23f, 0.23f])
                builder.Tube(10, 1, (new(foot.X, high + 0.05f, foot.Y + z), 0.12f), (new(foot.X, high + 0.35f, foot.Y + z), 0.11f));
        }), HausTeilArt.Schornstein));

    private void BuildAufDach(SceneObject roof, Dachplatz places)
    {
        const float width = 0.9f, height = 1.2f, frame = 0.09f;
        BuildPV(roof, places.Panels(PVBreite, PVHoehe));
        if (Gestalt.Dach == Dachtypen.Schraegdach)
            return;
        var number = 0;
        foreach (var (dachflaeche, place) in places.Windows(width, height).Take(MostDachfenster))
        {
            var thing = m_kasten.Place(roof, $"Dachfenster_{number}", ("Dachfenster", place), builder =>
            {
                builder.In(HausMaterial.Zink).Box(place, new(0, 0, -0.04f), new(width, height, 0.06f));
                builder.In(HausMaterial.Glas(FensterTyp.Doppelt_Verglast))
                    .Box(place, new(frame, frame, 0), new(width - frame, height - frame, 0.07f));
            });
            Add(new HausTeil(thing, HausTeilArt.Dachfenster) { Dachflaeche = dachflaeche });
            // The choice is not part of the key. Set out here, the glow follows it on each build,
            // and ShowBauteil leaves the glow of roof windows alone.
            thing.Get<MeshRenderer>()!.Glow = dachflaeche == Gestalt.GewaehlteDachflaeche ? s_glow : default;
            number++;
        }
    }

    private const int MostDachfenster = 5;
    /// <summary>
    /// The flat roof repeats this width as a literal 0.95 in the step between its panels, so the
    /// two have to change together.
    /// </summary>
    private const float PVBreite = 0.95f;
    private const float PVHoehe = 1.5f;

    private void BuildPV(SceneObject roof, List<Frame> places)
    {
        if (!HasPlatz(HausTeilArt.PVModul, Gestalt.HatPV))
            return;
        var group = m_kasten.Group(roof, "PV");
        for (var i = 0; i < places.Count; i++)
        {
            var place = places[i];
            var panel = m_kasten.Place(group, $"PV_{i}", ("PV", place), builder =>
            {
                builder.In(HausMaterial.Zink).Box(place, new(0.02f, 0.02f, 0.02f), new(PVBreite - 0.02f, PVHoehe - 0.02f, 0.07f));
                builder.In(HausMaterial.Solar).Box(place, new(0.04f, 0.04f, 0.03f), new(PVBreite - 0.04f, PVHoehe - 0.04f, 0.075f));
            });
            // ShowBauteil does not touch the opacity of panels, so that of the roof is handed over
            // here.
            ShowPlatz(new HausTeil(panel, HausTeilArt.PVModul), Gestalt.HatPV, Dachdeckung);
        }
    }
}
