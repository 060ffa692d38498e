using Pelvora.GeometryKernel;
using Pelvora.Model;
using Pelvora.Plan;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Tests.Model;

/// <summary>Rectangular rooms, drawn as the editor does it.</summary>
internal static class TestRaeume
{
    /// <summary>Between these centre lines. Its walls are in the order lower, right, upper, left.</summary>
    public static Raum AddRaum(this Haus haus, decimal links, decimal unten, decimal rechts, decimal oben, int geschoss = 1)
    {
        var halfWall = PlanWand.Dicke / 2;
        var box = new CustomRect.CRect(links - halfWall, oben + halfWall, rechts - links + PlanWand.Dicke, oben - unten + PlanWand.Dicke);
        var aenderung = haus.Geschosse[geschoss].Plan.VerbindeRaeume([], [box]);
        haus.Apply(aenderung);
        return haus.AlleRaeume[aenderung.Raeume[0].UUID];
    }

    public static RaumWand Wand(this Raum raum, WandAusrichtung seite) => raum.RaumWaende.Values.Single(wand => wand.Ausrichtung == seite);
}
