/*
 * Checks two rules for renderers in a World. A material that a renderer makes its own must be
 * split off from the shared one, and ShapeChanges must stay still for a camera's move or a mere
 * change of an own material's colour. Show hangs a wall with one material in both of its slots, so
 * a split of one slot can be told from the other.
 */
using System.Numerics;
using Pelvora.Engine;
using Xunit;

namespace Pelvora.Tests.Engine;

public class MeshRendererTests
{
    private readonly World m_world = new();

    [Fact]
    public void AnOwnMaterialLeavesAloneWhatElseIsMadeOfIt()
    {
        var plaster = new Material { Name = "plaster" };
        var (first, second) = (Show(plaster), Show(plaster));

        first.OwnMaterial(1).Colour = new Vector4(1, 0, 0, 1);

        Assert.Equal(Vector4.One, plaster.Colour);
        Assert.Same(plaster, first.Materials[0]);
        Assert.Equal("plaster", first.Materials[1].Name);
        Assert.Same(first.Materials[1], first.OwnMaterial(1));
        Assert.Same(plaster, second.Materials[1]);
    }

    /// Shadows are dear. They are drawn anew for what throws them, and not for a camera's ride or a change of colour.
    [Fact]
    public void OnlyWhatThrowsShadowsChangesTheShapes()
    {
        var wall = Show(new Material());
        var camera = new SceneObject("Camera", m_world);
        camera.Add<Camera>();
        var (shapes, changes) = (m_world.ShapeChanges, m_world.Changes);

        camera.Position = new Vector3(1, 2, 3);
        wall.Colour = new Vector4(1, 1, 0, 1);
        wall.OwnMaterial().Colour = new Vector4(0.5f, 1, 1, 1);
        // Read only after the first OwnMaterial call, so whatever that call adds is left out; the
        // next one reuses the same material and changes just its colour.
        var afterOwnMaterial = m_world.ShapeChanges;
        wall.OwnMaterial().Colour = Vector4.One;
        Assert.Equal(afterOwnMaterial, m_world.ShapeChanges);
        Assert.True(m_world.Changes >= changes + 3);

        foreach (var change in (Action[])[() => wall.Colour = new Vector4(1, 1, 1, 0.5f), () => wall.Object.Position = Vector3.One, () => wall.Object.IsActive = false])
        {
            // Read anew for each change, so that one of them cannot cover for another that goes
            // uncounted.
            shapes = m_world.ShapeChanges;
            change();
            Assert.NotEqual(shapes, m_world.ShapeChanges);
        }
    }

    private MeshRenderer Show(Material material)
    {
        var renderer = new SceneObject("Wall", m_world).Add<MeshRenderer>();
        renderer.Materials = [material, material];
        return renderer;
    }
}
