using System.Numerics;
using Pelvora.Engine;
using Xunit;

namespace Pelvora.Tests.Engine;

public class ObstacleTests
{
    private static readonly Vector3 s_focus = new(0, 3.5f, 0);

    [Theory]
    [InlineData(-12, 0, true)] // in the way
    [InlineData(-12, 14, false)] // beside the view
    [InlineData(12, 0, false)] // behind the house
    [InlineData(-32, 0, true)] // around the camera
    [InlineData(-45, 0, false)] // behind the camera
    public void GivesWayBetweenTheCameraAndTheHouse(float x, float z, bool isGone)
    {
        var tree = new Obstacle(new Vector3(x, 5, z), 2.5f);

        Assert.Equal(isGone, ObstacleFades.Blocks(tree, new Vector3(-30, 4, 0), s_focus));
    }

    [Fact]
    public void NeverStaysHalfGone()
    {
        var tree = new Obstacle(new Vector3(-12, 5, 0), 2.5f);
        var fades = new ObstacleFades();
        Assert.Equal(1, fades.Share(tree, new Vector3(0, 4, -30), s_focus));

        // The camera jumps before the tree and stands still there.
        var shares = new List<float>();
        do
        {
            fades.Advance(0.05f);
            shares.Add(fades.Share(tree, new Vector3(-30, 4, 0), s_focus));
            // Its trunk and its leaves ask one after the other.
            Assert.Equal(shares[^1], fades.Share(tree, new Vector3(-30, 4, 0), s_focus));
        }
        while (fades.IsBusy);

        Assert.Equal([0.75f, 0.5f, 0.25f, 0], shares);
    }
}
