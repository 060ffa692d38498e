/*
 * Animates the dots behind a message by counting the fixed ticks of FrameClock.Main. It listens to
 * the clock only while attached to the visual tree, and SetText starts again with one dot.
 */
using Avalonia;
using Avalonia.Controls;
using Pelvora.Engine;

namespace Pelvora.Ui;

/// <summary>A message followed by one to three dots that go on while a long operation runs.</summary>
public class TextAutoProgress : TextBlock
{
    private const int StepsPerDot = 30;
    private const int MostDots = 3;

    private string m_message = "";
    private int m_dots = 1;
    private int m_steps;

    protected override Type StyleKeyOverride => typeof(TextBlock);

    public void SetText(string message)
    {
        m_message = message;
        m_dots = 1;
        Text = message + ".";
    }

    protected override void OnAttachedToVisualTree(VisualTreeAttachmentEventArgs e)
    {
        base.OnAttachedToVisualTree(e);
        FrameClock.Main.FixedTick += OnFixedTick;
    }

    protected override void OnDetachedFromVisualTree(VisualTreeAttachmentEventArgs e)
    {
        FrameClock.Main.FixedTick -= OnFixedTick;
        base.OnDetachedFromVisualTree(e);
    }

    private void OnFixedTick()
    {
        // Steps are counted even while hidden, but the text changes only on every 30th, when a
        // message is set and visible.
        if (++m_steps % StepsPerDot != 0 || m_message.Length == 0 || !IsEffectivelyVisible)
            return;
        // Goes 1, 2, 3 and back to 1, as 3 % 3 + 1 is 1.
        m_dots = m_dots % MostDots + 1;
        Text = m_message + new string('.', m_dots);
    }
}
