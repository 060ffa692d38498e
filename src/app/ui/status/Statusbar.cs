using Avalonia.Controls;
using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>The one line in which the building capture tells what has just happened. A swipe to the right opens the log.</summary>
public sealed class Statusbar
{
    private const double SlideSpeed = 0.1;

    private StatusLine? m_statusbar;

    internal Statusbar()
    {
    }

    public static Statusbar Instance { get; } = new();

    /// <summary>Shows the line along the lower edge of the panel; it is taken away from the last one.</summary>
    public void SetParent(Panel parent)
    {
        m_statusbar ??= new StatusLine();
        (m_statusbar.Parent as Panel)?.Children.Remove(m_statusbar);
        parent.Children.Add(m_statusbar);
    }

    /// <param name="text">In the language of the user interface.</param>
    public void Log(string text, EnumClasses.StatusType type) => m_statusbar?.Show(text, type);

    /// <summary>Takes away a warning that is no longer true. What has been said since stays.</summary>
    public void Withdraw(string text) => m_statusbar?.Withdraw(text);

    /// <summary>Slides the line down out of view, or back.</summary>
    public void Hide(bool hide) => m_statusbar?.Slide(hide, SlideSpeed);
}
