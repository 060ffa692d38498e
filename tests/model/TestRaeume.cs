using Pelvora.Core;
using Pelvora.GeometryKernel;
using Pelvora.Model;
using Pelvora.Plan;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Tests.Model;

/// <summary>Rectangular rooms, drawn as the editor would.</summary>
internal static class TestRaeume
{
    private const decimal Wandmitte = 1.7m;

    /// <summary>Between these centre lines, with the lower wall first and then round to the left one.</summary>
    public static PlanRaum Rechteck(decimal links, decimal unten, decimal rechts, decimal oben, int geschoss = 1, Guid? uuid = null) =>
        new(uuid ?? Guid.NewGuid(), 0, geschoss,
        [
            Wand(WandAusrichtung.unten, 0, (links + rechts) / 2, unten, rechts - links, 0),
            Wand(WandAusrichtung.rechts, 1, rechts, (unten + oben) / 2, 0, oben - unten),
            Wand(WandAusrichtung.oben, 2, (links + rechts) / 2, oben, rechts - links, 0),
            Wand(WandAusrichtung.links, 3, links, (unten + oben) / 2, 0, oben - unten),
        ]);

    public static Raum AddRaum(this Haus haus, decimal links, decimal unten, decimal rechts, decimal oben, int geschoss = 1)
    {
        var raum = Rechteck(links, unten, rechts, oben, geschoss);
        haus.Apply(new PlanAenderung { Raeume = [raum] });
        return haus.AlleRaeume[raum.UUID];
    }

    public static RaumWand Wand(this Raum raum, WandAusrichtung seite) => raum.RaumWaende.Values.Single(wand => wand.Ausrichtung == seite);

    private static PlanWand Wand(WandAusrichtung seite, int sortNum, decimal x, decimal z, decimal breite, decimal tiefe) => new(
        Guid.NewGuid(), seite, sortNum, new DecimalBox(
            new Vector3d(x, Wandmitte, z), new Vector3d(breite + PlanWand.Dicke, PlanWand.Hoehe, tiefe + PlanWand.Dicke)));
}
