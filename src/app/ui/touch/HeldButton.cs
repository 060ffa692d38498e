using Avalonia.Controls;
using Avalonia.Input;
using Pelvora.Engine;

namespace Pelvora.Ui;

/// <summary>Does something in each fixed step while a button is held, by finger, mouse, space bar or Enter.</summary>
internal sealed class HeldButton
{
    private readonly Button m_button;
    private readonly Action m_step;
    private readonly Action m_released;
    private bool m_pressing;

    public HeldButton(Button button, Action step, Action? released = null)
    {
        (m_button, m_step, m_released) = (button, step, released ?? (() => { }));
        button.PropertyChanged += (_, e) =>
        {
            if (e.Property == Button.IsPressedProperty)
                Press(button.IsPressed);
        };
        // Enter clicks a button at once and leaves it unpressed.
        button.AddHandler(InputElement.KeyDownEvent, (_, e) => OnEnter(e, true), handledEventsToo: true);
        button.AddHandler(InputElement.KeyUpEvent, (_, e) => OnEnter(e, false), handledEventsToo: true);
        button.LostFocus += (_, _) => Press(false);
        button.DetachedFromVisualTree += (_, _) => Press(false);
    }

    private void OnEnter(KeyEventArgs e, bool isDown)
    {
        if (e.Key == Key.Enter)
            Press(isDown);
    }

    private void Press(bool pressing)
    {
        if (pressing == m_pressing)
            return;
        m_pressing = pressing;
        if (pressing)
        {
            FrameClock.Main.FixedTick += OnFixedTick;
            return;
        }

        FrameClock.Main.FixedTick -= OnFixedTick;
        m_released();
    }

    // A button that vanishes under the finger is released.
    private void OnFixedTick()
    {
        if (m_button.IsEffectivelyVisible && m_button.IsEffectivelyEnabled)
            m_step();
        else
            Press(false);
    }
}
