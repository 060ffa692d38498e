/*
 * Fixes the order in which World calls its components and what reaches it from them. Probe writes
 * down its callbacks, and the tests compare this record after steps, hiding and destruction. A
 * further test watches the change counters of the world while a shared mesh is edited.
 */
using Pelvora.Engine;
using Xunit;

namespace Pelvora.Tests.Engine;

public class ComponentTests
{
    private readonly World m_world = new();

    /// <summary>
    /// Start comes before the first fixed step and is not repeated for the frame. The disabled
    /// probe gets no second frame but is still told of its destruction.
    /// </summary>
    [Fact]
    public void AComponentWakesStartsStepsAndEnds()
    {
        var probe = new SceneObject("Thing", m_world).Add<Probe>();
        m_world.FixedStep();
        m_world.Step(0.5f);
        probe.Enabled = false;
        m_world.Step(0.5f);
        probe.Object.Destroy();
        m_world.Step(0.5f);

        Assert.Equal("wake start fixed frame0.5 destroy", probe.Calls);
    }

    /// <summary>
    /// Hiding again before the step must not lead to a second wake or a start in between.
    /// </summary>
    [Fact]
    public void WhatIsHiddenWakesWhenItIsFirstShown()
    {
        var parent = new SceneObject("Parent", m_world) { IsActive = false };
        var probe = new SceneObject("Child", parent).Add<Probe>();
        m_world.Step(1);
        Assert.Equal("", probe.Calls);

        parent.IsActive = true;
        parent.IsActive = false;
        parent.IsActive = true;
        m_world.Step(1);
        Assert.Equal("wake start frame1", probe.Calls);
    }

    /// <summary>
    /// The killer was added first, so its frame comes before the victim has started. That is why
    /// the victim's record lacks start as well as frame. The world must bear losing an object while
    /// it steps.
    /// </summary>
    [Fact]
    public void WhatDiesDuringAStepGetsNoFurtherCalls()
    {
        var killer = new SceneObject("Killer", m_world).Add<Probe>();
        var victim = new SceneObject("Victim", m_world);
        var probe = new SceneObject("Part", victim).Add<Probe>();
        killer.Framed = victim.Destroy;

        m_world.Step(1);

        Assert.Equal("wake destroy", probe.Calls);
        Assert.True(probe.IsDestroyed && probe.Object.IsDestroyed && victim.IsDestroyed);
        Assert.Equal([killer.Object], m_world.Roots);
    }

    [Fact]
    public void ChangesOfASharedMeshReachTheWorldUntilTheRendererIsGone()
    {
        var mesh = new Mesh();
        var renderer = new SceneObject("Thing", m_world).Add<MeshRenderer>();
        renderer.Mesh = mesh;

        var before = m_world.ShapeChanges;
        mesh.Vertices = [new(1, 1, 1)];
        Assert.NotEqual(before, m_world.ShapeChanges);

        renderer.Object.Destroy();
        // Read again after Destroy, so that only the later edit of the mesh is measured.
        before = m_world.Changes;
        mesh.Vertices = [];
        Assert.Equal(before, m_world.Changes);
    }

    private sealed class Probe : Component
    {
        private readonly List<string> m_calls = [];

        public string Calls => string.Join(' ', m_calls);
        public Action? Framed { get; set; }

        protected override void OnWake() => m_calls.Add("wake");
        protected override void OnStart() => m_calls.Add("start");
        protected override void OnFixedStep() => m_calls.Add("fixed");
        protected override void OnDestroy() => m_calls.Add("destroy");

        protected override void OnFrame(float delta)
        {
            // Formatted invariantly, because a culture with a decimal comma would break the
            // expected text.
            m_calls.Add(FormattableString.Invariant($"frame{delta}"));
            Framed?.Invoke();
        }
    }
}
