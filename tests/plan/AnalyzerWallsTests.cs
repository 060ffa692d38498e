using Pelvora.Plan;
using Xunit;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Tests.Plan;

public class AnalyzerWallsTests
{
    [Fact]
    public void AStoreyIsItsOutlineAndOneLineForEachInnerWall()
    {
        var (a, b) = (TestPlan.TileRoom(1, 0, 0), TestPlan.TileRoom(2, 1, 0));
        var door = TestPlan.Element(Tervana_Bauteil.Tuer, a.At(WandAusrichtung.rechts), b.At(WandAusrichtung.links));
        var window = TestPlan.Element(Tervana_Bauteil.Fenster, b.At(WandAusrichtung.unten)) with { Mitte = 3 };
        var heater = TestPlan.Element(Tervana_Bauteil.Heizung, b.At(WandAusrichtung.unten));

        var cad = new PlanGeschoss(1, [a, b], [door, window, heater]).UpdateInnerOutterWalls([new(door, 2, 0), new(window, 1.2m, 0.9m)]);

        Assert.Equal([0, 0, 0, 0, 1], cad.Waende.Values.Select(wall => wall.isInside));
        Assert.Equal(6, cad.Aussenwaende.Count);
        Assert.DoesNotContain(a.At(WandAusrichtung.rechts).UUID, cad.Aussenwaende);
        Assert.Equal(b.UUID, cad.Heizungen[heater.UUID]);

        // In the inner wall, which is the fifth line, and in the lower side of the outline.
        Assert.Equal([cad.Waende.Keys.ElementAt(4), cad.Waende.Keys.First()], cad.Oeffnungen.Select(oeffnung => oeffnung.Wand_CAD_UUID));
        Assert.Equal(
            """{"height":1.2,"data3d":[{"x":"3.5","y":"1.3","z":"-0.05"},{"x":"2.5","y":"1.3","z":"-0.05"},{"x":"2.5","y":"1.3","z":"0.05"},{"x":"3.5","y":"1.3","z":"0.05"}],"fensterPositionsHoehe":0.9}""",
            cad.Oeffnungen[1].Umriss.ToJson());
        Assert.Equal(6, cad.Oeffnungen[0].Umriss.data3d!.Count);
    }
}
