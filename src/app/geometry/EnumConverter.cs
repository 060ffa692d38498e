using System.Numerics;
using Pelvora.Core;

namespace Pelvora.GeometryKernel;

/// <summary>What the sides of a room and the kinds of its tiles mean as directions.</summary>
public static class EnumConverter
{
    /// <summary>Towards which neighbour a tile of this kind leans.</summary>
    public static Vector3 getOffsetVector(EnumClasses.TeilraumKategorie typ) => typ switch
    {
        EnumClasses.TeilraumKategorie.EckeObenRechts => new Vector3(-1, 0, -1),
        EnumClasses.TeilraumKategorie.EckeObenLinks => new Vector3(1, 0, -1),
        EnumClasses.TeilraumKategorie.EckeUntenRechts => new Vector3(-1, 0, 1),
        EnumClasses.TeilraumKategorie.EckeUntenLinks => new Vector3(1, 0, 1),
        EnumClasses.TeilraumKategorie.WandRechts or EnumClasses.TeilraumKategorie.LinksOffen => -Vector3.UnitX,
        EnumClasses.TeilraumKategorie.WandLinks or EnumClasses.TeilraumKategorie.RechtsOffen => Vector3.UnitX,
        EnumClasses.TeilraumKategorie.WandOben or EnumClasses.TeilraumKategorie.UntenOffen => -Vector3.UnitZ,
        EnumClasses.TeilraumKategorie.WandUnten or EnumClasses.TeilraumKategorie.ObenOffen
            or EnumClasses.TeilraumKategorie.WandRechtsLinks => Vector3.UnitZ,
        _ => Vector3.Zero,
    };

    /// <summary>The next side round the room, clockwise.</summary>
    public static EnumClasses.WandAusrichtung convertWandausrichtung2GraphRichtung(EnumClasses.WandAusrichtung value) => value switch
    {
        EnumClasses.WandAusrichtung.links => EnumClasses.WandAusrichtung.oben,
        EnumClasses.WandAusrichtung.oben => EnumClasses.WandAusrichtung.rechts,
        EnumClasses.WandAusrichtung.rechts => EnumClasses.WandAusrichtung.unten,
        EnumClasses.WandAusrichtung.unten => EnumClasses.WandAusrichtung.links,
        _ => EnumClasses.WandAusrichtung.none,
    };

    /// <summary>The opposite side.</summary>
    public static EnumClasses.WandAusrichtung invertWandausrichtung(EnumClasses.WandAusrichtung value) =>
        convertWandausrichtung2GraphRichtung(convertWandausrichtung2GraphRichtung(value));

    /// <summary>The way from the middle of the room to this side.</summary>
    public static Vector3d wandAusrichtungToVector3(EnumClasses.WandAusrichtung ausrichtung) => ausrichtung switch
    {
        EnumClasses.WandAusrichtung.links => Vector3d.left,
        EnumClasses.WandAusrichtung.rechts => Vector3d.right,
        EnumClasses.WandAusrichtung.oben => Vector3d.forward,
        EnumClasses.WandAusrichtung.unten => Vector3d.back,
        _ => Vector3d.zero,
    };
}
