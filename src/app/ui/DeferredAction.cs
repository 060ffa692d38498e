using Avalonia.Threading;

namespace Pelvora.Ui;

/// <summary>Work that follows many calls only once: one step changes many records before it is done.</summary>
public sealed class DeferredAction(Action work, DispatcherPriority priority = default)
{
    private bool m_isDue;

    public void Request()
    {
        if (m_isDue)
            return;
        m_isDue = true;
        Dispatcher.UIThread.Post(Run, priority);
    }

    private void Run()
    {
        m_isDue = false;
        work();
    }
}
