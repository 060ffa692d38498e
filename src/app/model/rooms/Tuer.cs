/*
 * Defines the door kind of opening, whose middle, unlike a window's, depends on its own height.
 */
using Pelvora.Core;
using Pelvora.GeometryKernel;
using Pelvora.Storage;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Model;

/// <summary>A door. It always stands on the floor.</summary>
public sealed class Tuer : Oeffnung
{
    private const string Table = "Tuer";

    internal Tuer(DbRow row)
        : base(Table) => Load(row);

    internal Tuer(RaumWand wand, decimal mitte)
        : base(Table) => Insert(wand, mitte, wand.ParentRaum.Geschoss.Haus!.TUER_VORLAGE!);

    internal Tuer(Guid haus)
        : base(Table) => InsertVorlage(haus, 1, 2, 2);

    public override Tervana_Bauteil Art => Tervana_Bauteil.Tuer;

    public override Bauteil_Typ Typ => Angrenztyp == Bauteil_Angrenztyp.Innen ? Bauteil_Typ.Innentuer : Bauteil_Typ.Aussentuer;

    /// <summary>
    /// Half the door's height above the wall's lower edge: with that edge at 0 and Hoehe 2, y is 1.
    /// The Hoehe setter calls this again, so a resized door keeps standing there.
    /// </summary>
    protected override Vector3d PlaceOn(RaumWand wand, Vector3d middle) => middle.newYVec(wand.Box.bottomY + (decimal)Hoehe / 2);
}
