/*
 * Builds the house below the roof: a group for the cellar and one for each full storey up to the
 * cut. Build calls BuildKeller first and then BuildGeschoss from 1 upwards, which keeps m_teile in
 * order from the lowest storey; m_cut has to be set before BuildGeschoss, since it decides between
 * ceiling and cut. BuildGeschoss hands each shown side to BuildSeite and gives only storey 1 an
 * entrance and the heating. Covered tells the walls here and the gables of the roof where a
 * neighbour stands.
 */
using System.Numerics;
using Pelvora.Core;
using Pelvora.Engine;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Scene;

// Cellar and full storeys. Each is a group of its own, so that it can be moved or hidden alone.
public sealed partial class HausModell
{
    private const float SlabThickness = 0.22f;

    /// <summary>Windows of the cellar are built as soon as the ground leaves them free.</summary>
    private const float CellarWindowDepth = 0.7f;

    /// <summary>
    /// Numbers start at 1. isTop means the highest full storey of the house, not the highest one
    /// shown, so under a cut further down no storey has it.
    /// </summary>
    private void BuildGeschoss(int number, GeschossGestalt geschoss, bool isTop)
    {
        var storey = m_kasten.Group(Object, $"Geschoss_{number}");
        storey.LocalPosition = new Vector3(0, HausMass.Plinth + (number - 1) * Gestalt.Geschosshoehe, 0);
        // The meshes are made for the height HausMass.Storey and stretched to the real one: 3 m
        // against 2.5 m would scale by 1.2. Heights inside the group are therefore unscaled, and
        // the keys need no storey height.
        storey.LocalScale = new Vector3(1, Gestalt.Geschosshoehe / HausMass.Storey, 1);
        // Nobody sees the floor of the house through its walls.
        var isOpen = Gestalt.Ansicht == HausAnsicht.Bauteile && (isTop || Gestalt.GewaehltesBauteil == Schichtentyp.Bodenplatte);
        // In the Bauteile view the top storey is see-through whatever part is chosen, the lower
        // ones only while the Bodenplatte is. An inactive storey is so in any view.
        var opacity = !geschoss.IstAktiv || isOpen ? SeeThrough : 1;
        // Null means that heating is not shown at all, which is not the same as false for
        // unheated.
        var heating = Gestalt.ZeigtBeheizung ? geschoss.IstBeheizt : (bool?)null;
        foreach (var side in m_umriss.Seiten)
        {
            if (!IsShown(side))
                continue;
            BuildSeite(storey, side, number, isTop, heating, opacity);
        }
        if (number == 1)
        {
            BuildEingang(storey);
            BuildFeuerstaette(storey);
        }
        AddDecke(storey, number, "Bodenplatte", WandTypen.Bodenplatte, 0);
        // Without a cut m_cut is null and the comparison is true for any number. The ceiling stays
        // 1 cm under the floor of the next storey, as two faces at one height would flicker.
        if (number != m_cut)
            AddDecke(storey, number, "Geschossdecke", WandTypen.Geschossdecke, HausMass.Storey - 0.01f);
        else
            m_kasten.Place(storey, "Schnitt", ("Schnitt", Gestalt.Form, IsHeizraum), AddCut, isHit: false);
    }

    private void BuildSeite(SceneObject storey, HausSeite side, int number, bool isTop, bool? heating, float opacity)
    {
        var (isGround, klasse, form) = (number == 1, Gestalt.Baujahrklasse, Gestalt.Form);
        var covered = Covered(side);
        FensterTyp? glazing = Gestalt.Verglasung.TryGetValue(side.Seite, out var typ) ? typ : null;
        // Eaves belong only to the top storey under a pitched roof, on sides where the roof leaves
        // no gable.
        var hasEaves = isTop && m_dach.Length > 0 && Dachwand.Outline(m_dach, side).Length == 0;
        // Opacity and glow stay out of the key, because they are set on the finished object after
        // Place.
        var wallLook = (form, klasse, side.Seite, isGround, hasEaves, covered, heating, IsHeizraum);
        var wall = m_kasten.Place(storey, side.Name, wallLook, builder =>
            GeschossMesh.AddWall(builder, side, m_fassade, Openings(), isGround, hasEaves, HausMaterial.Beheizung(heating)));
        SetOpacity(Add(new HausTeil(wall, HausTeilArt.Wand, side.Seite, number)), opacity);

        if (IsHeizraum)
            return;
        // The balcony is not entered in m_teile, so TeilVon finds no part for it. Any contact with
        // a neighbour removes it.
        if (Fensterachsen.HasBalkon(m_umriss, side, m_fassade, isGround) && covered == default)
            SetOpacity(m_kasten.Place(storey, "Balkon", ("Balkon", form), builder => GeschossMesh.AddBalkon(builder, side)), opacity);

        var windowLook = ("Fenster", form, klasse, side.Seite, isGround, covered, glazing);
        // Panes and the holes in the wall both come from Openings, which keeps them in line.
        var windows = m_kasten.Place(wall, $"window_{number}_{side.Name}", windowLook, builder =>
            GeschossMesh.AddWindows(builder, side, m_fassade, Openings(), glazing));
        SetOpacity(Add(new HausTeil(windows, HausTeilArt.Fenster, side.Seite, number)), opacity);
        windows.Get<MeshRenderer>()?.Glow = side.Seite == Gestalt.GewaehlteSeite || Gestalt.GewaehltesBauteil == Schichtentyp.Fenster ? s_glow : default;

        // Nothing but the devices stands out against the walls of their room.
        List<Oeffnung> Openings() => IsHeizraum ? [] : Fensterachsen.Of(m_umriss, side, m_fassade, isGround, covered);
    }

    private void BuildEingang(SceneObject storey)
    {
        var side = m_umriss[m_umriss.Eingang];
        var fassade = m_fassade;
        var door = Fensterachsen.Door(m_umriss, fassade);
        if (!IsHeizraum)
            Place("Tuer", builder => FensterMesh.AddDoor(builder, fassade, side.Frame, door));
        Place("Treppe", builder => Eingang.AddSteps(builder, side.Frame, door));
        if (!IsCut)
            Place("Vordach", builder => Eingang.AddCanopy(builder, side.Frame, door));

        void Place(string name, Action<MeshBuilder> build) =>
            m_kasten.Place(storey, name, (name, Gestalt.Form, Gestalt.Baujahrklasse), build, isHit: false);
    }

    /// <summary>The room with the heating has its rear wall and both ends. What stands before it is away.</summary>
    private bool IsShown(HausSeite side) => !IsHeizraum
        || side.Frame.Out.X > -0.5f && Math.Max(side.Frame.Origin.X, side.Frame.At(side.Length, 0, 0).X) > m_umriss.Felder[0].Min.X + 0.1f;

    /// <summary>
    /// The devices are built in whichever view is shown and switched on only for the heating room,
    /// so Technik can find them in the others too.
    /// </summary>
    private void BuildFeuerstaette(SceneObject storey)
    {
        var back = m_umriss.Felder[0];
        var corner = new Vector3(back.Max.X - WandMesh.Thickness, 0, back.Min.Y + WandMesh.Thickness);
        // The inner face of the wall at Max.X, beginning in the rear corner: along it runs +Z, and
        // out of it, into the room, -X.
        var wall = new Frame(corner, Vector3.UnitZ, Vector3.UnitY, -Vector3.UnitX);
        foreach (var (index, part) in Feuerstaette.Build(m_kasten, storey, wall).Index())
        {
            // The position in the list is the enum value, so Feuerstaette.Build must return its
            // parts in the order of TechnicTypes.
            var technik = (TechnicTypes)index;
            Add(new HausTeil(part, HausTeilArt.Feuerstaette, Geschoss: 1) { Technik = technik });
            part.Get<MeshRenderer>()!.Glow = technik == Gestalt.GewaehlteTechnik ? s_glow : default;
        }

        // Panes that nothing is known of are see-through.
        storey.Find("Feuerstaette")!.IsActive = IsHeizraum;
    }

    /// <summary>One that is not there leaves the plinth on which the house stands.</summary>
    private void BuildKeller(GeschossGestalt geschoss)
    {
        var cellar = m_kasten.Group(Object, "Keller");
        var isFree = geschoss.IstAktiv && HausMass.Plinth + GroundDrop > CellarWindowDepth;
        var heating = Gestalt.ZeigtKellerBeheizung && geschoss.IstAktiv ? geschoss.IstBeheizt : (bool?)null;
        var depth = HausMass.Plinth + (geschoss.IstAktiv ? Gestalt.Kellerhoehe : 0.3f);
        // The depth includes the plinth, so the group starts at -Kellerhoehe, or at -0.3 without a
        // cellar, and its walls end at the plinth where storey 1 begins.
        cellar.LocalPosition = new Vector3(0, HausMass.Plinth - depth, 0);
        foreach (var side in m_umriss.Seiten)
        {
            var look = ("Keller", Gestalt.Form, Gestalt.Baujahrklasse, side.Seite, isFree, heating, depth);
            var wall = m_kasten.Place(cellar, side.Name, look, builder =>
                KellerMesh.AddWall(
                    builder, side, HausMaterial.Beheizung(heating) ?? m_fassade.Sockel, depth, isFree,
                    side.Seite == m_umriss.Eingang ? Fensterachsen.Door(m_umriss, m_fassade) : null));
            // Storey 0 keeps cellar walls from glowing when ShowBauteil lights the chosen walls.
            Add(new HausTeil(wall, HausTeilArt.Wand, side.Seite, 0));
            SetOpacity(wall, Gestalt.ZeigtKellerBeheizung && !geschoss.IstAktiv ? SeeThrough : 1);
        }
        AddDecke(cellar, 0, "Bodenplatte", WandTypen.Bodenplatte, 0);
    }

    private void AddDecke(SceneObject storey, int number, string name, WandTypen typ, float height)
    {
        var umriss = m_umriss;
        var isTiled = IsHeizraum;
        var slab = m_kasten.Place(storey, name, (name, Gestalt.Form, isTiled), builder =>
        {
            builder.In(isTiled ? HausMaterial.Fliesen : HausMaterial.Boden);
            foreach (var feld in umriss.Felder)
            {
                builder.Polygon([.. feld.Corners.Select(corner => new Vector3(corner.X, height, corner.Y))]);
                // A floor at height 0 has only its upper face. A ceiling also gets an underside,
                // with the corners reversed so that it faces down.
                if (height > 0)
                    builder.Polygon([.. feld.Corners.Reverse().Select(corner => new Vector3(corner.X, height - SlabThickness, corner.Y))]);
            }
        });
        // The slab's type goes where walls carry their side; ShowBauteil tells floor from ceiling
        // by it.
        Add(new HausTeil(slab, HausTeilArt.Decke, typ, number));
    }

    /// <summary>The tops of the walls under the cut.</summary>
    private void AddCut(MeshBuilder builder)
    {
        builder.In(HausMaterial.Schnitt);
        foreach (var side in m_umriss.Seiten.Where(IsShown))
        {
            var (from, to) = (side.StartsInside ? -WandMesh.Thickness : 0, side.Length + (side.EndsInside ? WandMesh.Thickness : 0));
            builder.Polygon(
                side.Frame.At(from, HausMass.Storey, 0), side.Frame.At(to, HausMass.Storey, 0),
                side.Frame.At(to, HausMass.Storey, -WandMesh.Thickness), side.Frame.At(from, HausMass.Storey, -WandMesh.Thickness));
        }
    }

    /// <summary>The stretch of a side against which a neighbour stands.</summary>
    private (float From, float To) Covered(HausSeite side)
    {
        if (Gestalt.SindNachbarnVerborgen)
            return default;
        foreach (var typ in (ReadOnlySpan<NebengebaeudeTyp>)[NebengebaeudeTyp.Left, NebengebaeudeTyp.Right])
        {
            if (Nachbar(typ).IstAktiv && m_umriss.Nachbarseite(typ) == side)
                return Beruehrung(typ);
        }
        // (0, 0) means free. A real contact cannot equal it, since Beruehrung takes at least 2 %
        // of the side: 0.2 m of 10 m.
        return default;
    }
}
