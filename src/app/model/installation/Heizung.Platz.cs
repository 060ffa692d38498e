using Pelvora.Catalogues;
using Pelvora.Core;
using Pelvora.GeometryKernel;
using Pelvora.Plan;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Model;

// How a heating surface stands at its wall.
public sealed partial class Heizung
{
    /// <summary>From the wall into the room, in metres; all radiators are drawn alike.</summary>
    public const decimal Bautiefe = 0.1m;

    private const decimal Bauhoehe = 0.62m;
    private const decimal Bodenabstand = 0.1m;
    private const decimal Mindestbreite = 0.4m;
    private const decimal Standardbreite = 0.6m;

    /// <summary>In metres. Of a special design nobody knows it.</summary>
    public decimal Baulaenge => RadiatorTyp switch
    {
        Radiatortyp.Fussbodenheizung or Radiatortyp.Sonderbauform => Standardbreite,
        Radiatortyp.Platte => Laenge / 1000m,
        _ => Gliederzahl * (decimal)(TervanaDaten.FindGlied(RadiatorTyp, Hoehe, Tiefe)?.Laenge ?? 0),
    };

    /// <summary>As wide as it is, as far as its wall allows.</summary>
    public override decimal PlanBreite =>
        Math.Min(Math.Max(Baulaenge, Mindestbreite), Waende.Count > 0 ? Waende[0].Laenge : decimal.MaxValue);

    /// <summary>A radiator that has become wider moves away from the end of its wall; its stored place remains.</summary>
    public override decimal Mitte
    {
        get
        {
            if (Waende is not [var wand, ..])
                return base.Mitte;

            var (middle, reach) = (wand.IsHorizontal ? wand.PositionX : wand.PositionZ, (wand.Laenge - PlanBreite) / 2);
            return Math.Clamp(base.Mitte, middle - reach, middle + reach);
        }
    }

    /// <summary>Where its pipes end, the storeys standing on each other. Those of a floor heating stay on the floor.</summary>
    public Vector3d Anschluss
    {
        get
        {
            var (wand, boden) = (Waende[0], PlanGeschoss.FussbodenVon(Waende[0].ParentRaum.GeschossNr));
            var place = new Vector3d((decimal)PositionX, IsFussbodenheizung ? boden : boden + Bodenabstand + Bauhoehe / 2, (decimal)PositionZ);
            return wand.IsHorizontal ? place.newXVec(Mitte) : place.newZVec(Mitte);
        }
    }

    /// <summary>It touches the face of the wall that its room sees.</summary>
    protected override Vector3d PlaceOn(RaumWand wand, Vector3d middle)
    {
        var abstand = (wand.IsHorizontal ? wand.ScaleZ : wand.ScaleX) / 2 + Bautiefe / 2;
        var place = middle.newYVec(wand.Box.bottomY + Bodenabstand + Bauhoehe / 2);
        return wand.Ausrichtung switch
        {
            WandAusrichtung.oben => place.newZVec(place.z - abstand),
            WandAusrichtung.unten => place.newZVec(place.z + abstand),
            WandAusrichtung.links => place.newXVec(place.x + abstand),
            WandAusrichtung.rechts => place.newXVec(place.x - abstand),
            _ => place,
        };
    }
}
