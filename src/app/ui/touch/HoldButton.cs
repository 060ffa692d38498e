using Avalonia.Controls;
using Avalonia.Input;

namespace Pelvora.Ui;

/// <summary>A button that can also be held. A long press then ends without a click.</summary>
public abstract class HoldButton : Button
{
    private const double HoldSeconds = 0.7;

    private bool m_wasHeld;

    protected HoldButton() => new TouchHoldDetection(this) { PressTime = HoldSeconds }.OnHoldDetected += _ => m_wasHeld = Hold();

    protected override Type StyleKeyOverride => typeof(Button);

    /// <summary>It has been pressed for long. False: that means nothing here, and the press is a click like any other.</summary>
    protected abstract bool Hold();

    protected override void OnPointerPressed(PointerPressedEventArgs e)
    {
        m_wasHeld = false;
        base.OnPointerPressed(e);
    }

    protected override void OnClick()
    {
        if (!m_wasHeld)
            base.OnClick();
        m_wasHeld = false;
    }
}
