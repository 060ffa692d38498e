/*
 * Attaches the world's step handlers to FrameClock.Main and takes them off again. Run and Rest
 * test the same condition from opposite sides, and m_isRunning keeps the handlers from being
 * attached twice. NoteShapeChange also calls Run, for components that become active later.
 */
namespace Pelvora.Engine;

// While something in it moves and a view shows it, the clock steps a world. A still picture costs nothing.
public sealed partial class World
{
    private readonly List<Component> m_moving = [];
    private int m_views;
    private bool m_isRunning;

    private bool IsMoving => m_views > 0 && m_moving.Exists(component => component.IsActiveAndEnabled);

    internal void AddView()
    {
        m_views++;
        Run();
    }

    internal void RemoveView()
    {
        m_views--;
        Rest();
    }

    internal void AddMoving(Component component)
    {
        m_moving.Add(component);
        Run();
    }

    /// <summary>
    /// Rest is not called here; if nothing moves any more, OnFrame detaches the handlers after its
    /// next step.
    /// </summary>
    internal void RemoveMoving(Component component) => m_moving.Remove(component);

    private void Run()
    {
        if (m_isRunning || !IsMoving)
            return;
        m_isRunning = true;
        FrameClock.Main.FixedTick += FixedStep;
        FrameClock.Main.Frame += OnFrame;
    }

    private void OnFrame(double delta)
    {
        Step((float)delta);
        Rest();
    }

    private void Rest()
    {
        if (!m_isRunning || IsMoving)
            return;
        m_isRunning = false;
        FrameClock.Main.FixedTick -= FixedStep;
        FrameClock.Main.Frame -= OnFrame;
    }
}
