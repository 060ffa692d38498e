using Avalonia;
using Avalonia.Controls;

namespace Pelvora.Ui;

/// <summary>
/// Lies over both sides of the program and holds what belongs to neither: pop-ups, the guided tour, the loading indicator, toasts.
/// So a change of sides leaves them where they are.
/// </summary>
public sealed class TopLayer : Panel
{
    // In one layer the higher index lies above.
    internal const int Locked = -1;
    internal const int PopUps = 0;
    internal const int Tour = 1;
    internal const int Loading = 2;
    internal const int Toasts = 3;

    static TopLayer()
    {
        KeyboardFocus.Watch();
        FingerPress.Watch();
    }

    /// <summary>That of the open window.</summary>
    public static TopLayer? Current { get; private set; }

    protected override void OnAttachedToVisualTree(VisualTreeAttachmentEventArgs e)
    {
        base.OnAttachedToVisualTree(e);
        Current = this;
    }

    protected override void OnDetachedFromVisualTree(VisualTreeAttachmentEventArgs e)
    {
        if (Current == this)
            Current = null;
        base.OnDetachedFromVisualTree(e);
    }
}
