/*
 * Checks how a SceneObject reckons its place, turn and scale through its parents, and how it is
 * found again by path, name or tag. Local values count from the parent and the others from the
 * world, so a test sets one kind and reads the other. Results are compared through Near, as turns
 * bring rounding with them.
 */
using System.Numerics;
using Pelvora.Engine;
using Xunit;

namespace Pelvora.Tests.Engine;

public class SceneObjectTests
{
    private readonly World m_world = new();

    [Fact]
    public void PlacesGoThroughTurnedAndScaledParents()
    {
        var house = new SceneObject("House", m_world) { LocalPosition = new(10, 0, 0), LocalScale = new(2), LocalEulerAngles = new(0, 90, 0) };
        var roof = new SceneObject("Roof", house) { LocalPosition = new(0, 3, 1) };
        var ridge = new SceneObject("Ridge", roof) { LocalPosition = new(1, 0, 0) };

        // A quarter to the right carries forward to the right, and right to the back.
        Near.Equal(new(12, 6, 0), roof.Position);
        // Seen from the house the ridge is at (1, 3, 1): doubled to (2, 6, 2), turned to (2, 6,
        // -2), then moved by 10.
        Near.Equal(new(12, 6, -2), ridge.Position);
        Near.Equal(new(2), ridge.LossyScale);

        house.LocalEulerAngles = Vector3.Zero;
        Near.Equal(new(12, 6, 2), ridge.Position);
        ridge.Position = new(10, 0, 0);
        // The ridge now sits on the origin of the house, so the roof's own (0, 3, 1) has to be
        // taken back.
        Near.Equal(new(0, -3, -1), ridge.LocalPosition);
    }

    [Fact]
    public void TurnsGoAboutZThenXThenY()
    {
        var thing = new SceneObject("Thing", m_world) { EulerAngles = new(90, 90, 90) };

        // Right goes up by z, ahead by x and right again by y; up goes left, stays left, and ends ahead.
        Near.Equal(Vector3.UnitX, thing.Right);
        Near.Equal(Vector3.UnitZ, thing.Up);
        Near.Equal(-Vector3.UnitY, thing.Forward);
    }

    [Theory]
    [InlineData(355.8f, 114.5f, 0)]
    [InlineData(20, 200, 310)]
    [InlineData(90, 30, 0)] // straight down
    [InlineData(270, 75, 0)]
    public void EulerAnglesAreReadAsGiven(float x, float y, float z)
    {
        var thing = new SceneObject("Thing", m_world) { EulerAngles = new(x, y, z) };

        // Angles must come back between 0 and 360, so 355.8 and not -4.2. At an x of 90 or 270, y
        // and z turn about the same axis, and the whole turn has to be read as y.
        Near.Equal(new(x, y, z), thing.EulerAngles, 0.05f);
    }

    [Fact]
    public void KeepsItsPlaceInTheWorldUnderANewParent()
    {
        var parent = new SceneObject("Parent", m_world) { LocalPosition = new(5, 1, 0), LocalEulerAngles = new(30, 40, 50), LocalScale = new(0.5f) };
        var child = new SceneObject("Child", m_world) { LocalPosition = new(1, 2, 3), LocalEulerAngles = new(10, 20, 0), LocalScale = new(1, 2, 3) };

        child.SetParent(parent, keepWorld: true);

        Near.Equal(new(1, 2, 3), child.Position);
        Near.Equal(new(10, 20, 0), child.EulerAngles, 0.05f);
        Near.Equal(new(2, 4, 6), child.LocalScale);
        // The child already hangs under the parent, so this would close a ring.
        Assert.Throws<InvalidOperationException>(() => parent.SetParent(child));

        child.SetParent(null, keepWorld: false);
        // Without keepWorld the local scale stays as it is and now counts from the world.
        Near.Equal(new(2, 4, 6), child.LossyScale);
        Assert.Equal([parent, child], m_world.Roots);
    }

    [Fact]
    public void IsFoundByPathNameAndTag()
    {
        // Made first, so a search that took the first match would end at the Wall below it.
        var hidden = new SceneObject("Hidden", m_world) { IsActive = false };
        _ = new SceneObject("Wall", hidden) { Tag = "Terrain" };
        var house = new SceneObject("House", m_world);
        var floor = new SceneObject("Floor", house);
        var wall = new SceneObject("Wall", floor) { Tag = "Terrain" };

        Assert.Same(wall, house.Find("Floor/Wall"));
        // A path starts at the direct children; the Wall is one level further down.
        Assert.Null(house.Find("Wall"));
        Assert.Same(wall, m_world.Find("Wall")); // the one that is seen
        Assert.Same(wall, m_world.FindWithTag("Terrain"));
        Assert.Same(hidden, m_world.Find("Hidden"));
        Assert.Same(wall, m_world.Find("House/Floor/Wall"));
    }
}
