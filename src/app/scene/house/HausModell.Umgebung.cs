/*
 * Places what surrounds the house and keeps it in step with the height of the lawn. Build calls
 * BuildUmgebung after the storeys and the roof and before ShowBauteil. It lowers the lawn, hangs
 * gravel and letter boxes in a group lowered by the same GroundDrop, then builds the neighbours
 * and the house number. The neighbours have to be in m_teile before the last step, which reads
 * their bounds to keep the garden free there.
 */
using System.Numerics;
using Avalonia.Media;
using Pelvora.Core;
using Pelvora.Engine;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Scene;

// What stands around the house and goes with it: the height of the ground, neighbours, letter box and house number.
public sealed partial class HausModell
{
    /// <summary>So far the lawn lies below its place, in metres.</summary>
    private float GroundDrop => Gestalt.Geschosse.Any(geschoss => geschoss is { Typ: Geschosstyp.Keller, IstAktiv: true })
        ? Math.Clamp(Gestalt.KellerUeberErde, 0, 1) * HausMass.Cellar : 0;

    private void BuildUmgebung(int storeys)
    {
        GardenScene.Lower(Object.Parent!, GroundDrop);
        var ground = m_kasten.Group(Object, "Vorplatz");
        // The house itself stays at its height; only this group follows the lawn. With
        // KellerUeberErde at 0.5 both sink by half of HausMass.Cellar.
        ground.LocalPosition = new Vector3(0, -GroundDrop, 0);
        m_kasten.Place(ground, "Traufstreifen", ("Traufstreifen", Gestalt.Form, Gestalt.Baujahrklasse), AddGravel, isHit: false);
        Briefkasten.Build(m_kasten, ground, Gestalt.Nutzung).ForEach(box => Add(new HausTeil(box, HausTeilArt.Briefkasten)));
        BuildNachbar(NebengebaeudeTyp.Left, storeys);
        BuildNachbar(NebengebaeudeTyp.Right, storeys);
        BuildHausnummer(storeys);
        // Only the ground storey of an active neighbour counts. A place that is merely offered
        // clears nothing.
        GardenScene.KeepFree(Object.Parent!, [.. m_teile
            .Where(teil => teil is { Art: HausTeilArt.Nachbar, Geschoss: 1 } && Nachbar(teil.Nachbar!.Value).IstAktiv)
            .Select(teil => teil.Object.Get<MeshRenderer>()!.Mesh!.Bounds)]);
    }

    /// <summary>Round the house, and slabs from a door in a corner to the garden path.</summary>
    private void AddGravel(MeshBuilder builder)
    {
        const float width = 0.4f, pathStart = -4.9f, pathWidth = 0.8f;
        builder.In(GardenMaterials.Gravel);
        foreach (var (min, max) in m_umriss.Felder)
            builder.Box(new(min.X - width, -0.3f, min.Y - width), new(max.X + width, 0.021f, max.Y + width));
        var side = m_umriss[m_umriss.Eingang];
        var door = Fensterachsen.Door(m_umriss, m_fassade);
        // The path runs from the entrance side to X = -4.9 and is left out at 1 m or less: a side
        // at -3 gets 1.9 m of slabs, one at -4 none.
        var length = side.Frame.Origin.X - pathStart;
        var middle = door.Left + door.Width / 2;
        if (length > 1)
            builder.In(GardenMaterials.Slabs).Box(side.Frame, new(middle - pathWidth, -0.2f, 0), new(middle + pathWidth, 0.05f, length));
    }

    /// <summary>Beside the door, or at the corner nearest to the street: there above the windows, unless the eaves would hide it.</summary>
    private void BuildHausnummer(int storeys)
    {
        if (Gestalt.Hausnummer.Length == 0 || IsHeizraum)
            return;
        const float height = 0.36f;
        var side = m_umriss[m_umriss.Hausnummer];
        var (along, up) = m_umriss.Hausnummer == m_umriss.Eingang
            ? (Fensterachsen.Door(m_umriss, m_fassade).Left - 0.3f, 1.75f)
            : (side.Length - 0.5f, storeys > 1 ? (HausMass.Lintel + HausMass.Storey) / 2 : 1.75f);
        // The builder is empty, as Place is only needed for the named object. A sign kept from an
        // earlier build already has its renderer and returns early, but only after its position
        // and rotation are set, so it still moves with the house.
        var sign = m_kasten.Place(Object, "Hausnummer", ("Hausnummer", Gestalt.Hausnummer), _ => { });
        sign.LocalPosition = side.Frame.At(along, HausMass.Plinth + up, 0.05f);
        sign.LocalRotation = Turns.Towards(-side.Frame.Out);
        if (sign.Get<SignRenderer>() != null)
            return;
        var number = sign.Add<SignRenderer>();
        number.Picture = SignPicture.OfText(Gestalt.Hausnummer, Colors.White, Color.FromRgb(0x1F, 0x3A, 0x6B));
        number.Height = height;
    }

    private NachbarGestalt Nachbar(NebengebaeudeTyp typ) => typ == NebengebaeudeTyp.Left ? Gestalt.NachbarLinks : Gestalt.NachbarRechts;

    private void BuildNachbar(NebengebaeudeTyp typ, int storeys)
    {
        if (Gestalt.SindNachbarnVerborgen || typ == NebengebaeudeTyp.Right && Gestalt.IstDachOffen)
            return;
        var nachbar = Nachbar(typ);
        if (!HasPlatz(HausTeilArt.Nachbar, nachbar.IstAktiv))
            return;
        var side = m_umriss.Nachbarseite(typ);
        var (from, to) = Beruehrung(typ);
        var house = m_kasten.Group(Object, typ == NebengebaeudeTyp.Left ? "NebenGebäude_Links" : "NebenGebäude_Rechts");
        var storey = 1;
        // A cut house or a place that is only offered gets a single storey without a roof.
        var isWhole = nachbar.IstAktiv && !IsCut;
        foreach (var part in Nebengebaeude.Build(m_kasten, house, typ, side, from, to, isWhole ? storeys : 1, hasRoof: isWhole))
        {
            // A finger on the lawn turns the view there, too.
            part.Tag = nachbar.IstAktiv ? "" : GardenScene.TerrainTag;
            // Parts are numbered from 1 in the order in which they are built, and BuildUmgebung
            // relies on the first being the ground storey. An offered place stays at opacity 0
            // until it is pointed at.
            ShowPlatz(new HausTeil(part, HausTeilArt.Nachbar, side.Seite, storey++) { Nachbar = typ }, nachbar.IstAktiv);
        }
    }
}
