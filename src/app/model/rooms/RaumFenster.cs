/*
 * Defines the window kind of opening: a drawn one copies width, height and U-value from the
 * house's window template, while the Guid constructor creates such a template.
 */
using Pelvora.GeometryKernel;
using Pelvora.Storage;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Model;

/// <summary>A window of a drawn room, at half the height of its wall.</summary>
public sealed class RaumFenster : Oeffnung
{
    private const string Table = "Fenster";

    internal RaumFenster(DbRow row)
        : base(Table) => Load(row);

    internal RaumFenster(RaumWand wand, decimal mitte)
        : base(Table) => Insert(wand, mitte, wand.ParentRaum.Geschoss.Haus!.FENSTER_VORLAGE!);

    internal RaumFenster(Guid haus)
        : base(Table) => InsertVorlage(haus, 1, 1, 1.5);

    public override Tervana_Bauteil Art => Tervana_Bauteil.Fenster;

    public override Bauteil_Typ Typ => Angrenztyp == Bauteil_Angrenztyp.Innen ? Bauteil_Typ.Innenfenster : Bauteil_Typ.Aussenfenster;

    /// <summary>
    /// The wall's centre is kept whatever the height, so a changed Hoehe extends the window equally
    /// up and down.
    /// </summary>
    protected override Vector3d PlaceOn(RaumWand wand, Vector3d middle) => middle;
}
