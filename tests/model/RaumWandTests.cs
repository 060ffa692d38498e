using Pelvora.GeometryKernel;
using Pelvora.Model;
using Xunit;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Tests.Model;

public sealed class RaumWandTests : IDisposable
{
    private readonly TestProjekt m_projekt = new();

    public void Dispose() => m_projekt.Dispose();

    [Fact]
    public void TheWayOfThePipesLeadsRoundTheRoomAtTheHeightOfItsStorey()
    {
        var haus = DataManager.Instance.LoadTervanaHaus();
        haus.AddFloorTervana(2);
        var raum = haus.AddRaum(0, 0, 4, 3, geschoss: 2);

        Vector3d[] corners = [new(-0.05m, 3.2m, -0.05m), new(4.05m, 3.2m, -0.05m), new(4.05m, 3.2m, 3.05m), new(-0.05m, 3.2m, 3.05m)];
        foreach (var (i, wand) in raum.RaumWaende.Values.Index())
        {
            Assert.Equal(corners[i], wand.BottomLeftOuterPointStorey);
            Assert.Equal(corners[(i + 1) % 4], wand.BottomRightOuterPointStorey);
        }

        var links = raum.Wand(WandAusrichtung.links);
        Assert.Equal((new Vector3d(0m, 0.4m, -0.05m), new Vector3d(0m, 0.4m, 3.05m)), (links.BottomLeftCenterPoint, links.BottomRightCenterPoint));
        Assert.Equal(0.31m, links.BaseArea);
    }

    [Fact]
    public void WhatAWallAdjoinsPresetsItsUValueOnlyWhenItIsChosen()
    {
        var wand = DataManager.Instance.LoadTervanaHaus().AddRaum(0, 0, 4, 3).Wand(WandAusrichtung.links);
        wand.Angrenztyp = Bauteil_Angrenztyp.Innen;
        Assert.Equal(2, wand.UWert);
        wand.UWert = 1.4;

        m_projekt.Restart();
        wand = DataManager.Instance.LoadTervanaHaus().AlleRaeume.Values.Single().Wand(WandAusrichtung.links);
        Assert.Equal(1.4, wand.UWert);
        wand.Angrenztyp = Bauteil_Angrenztyp.Aussen;
        Assert.Equal(0.4f, wand.UWert);
    }
}
