using System.Numerics;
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
        ground.LocalPosition = new Vector3(0, -GroundDrop, 0);
        Briefkasten.Build(m_kasten, ground, Gestalt.Nutzung).ForEach(box => Add(new HausTeil(box, HausTeilArt.Briefkasten)));
        BuildNachbar(NebengebaeudeTyp.Left, storeys);
        BuildNachbar(NebengebaeudeTyp.Right, storeys);
    }

    private NachbarGestalt Nachbar(NebengebaeudeTyp typ) => typ == NebengebaeudeTyp.Left ? Gestalt.NachbarLinks : Gestalt.NachbarRechts;

    private void BuildNachbar(NebengebaeudeTyp typ, int storeys)
    {
        if (Gestalt.SindNachbarnVerborgen || typ == NebengebaeudeTyp.Right && Gestalt.IstDachOffen)
            return;
        var nachbar = Nachbar(typ);
        var side = m_umriss.Nachbarseite(typ);
        var (from, to) = Beruehrung(typ);
        var house = m_kasten.Group(Object, typ == NebengebaeudeTyp.Left ? "NebenGebäude_Links" : "NebenGebäude_Rechts");
        foreach (var part in Nebengebaeude.Build(m_kasten, house, typ, side, from, to, IsCut ? 1 : storeys, IsCut))
        {
            SetOpacity(part, nachbar.IstAktiv ? 1 : Faint);
            Add(new HausTeil(part, HausTeilArt.Nachbar, side.Seite) { Nachbar = typ });
        }
    }
}
