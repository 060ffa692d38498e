using System.Runtime.CompilerServices;
using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Interactivity;

namespace Pelvora.Ui;

/// <summary>What lies above what: one press of the back key does one thing, in the highest place that listens.</summary>
public enum BackKeyLevel
{
    Screen,
    Panel,
    Overlay,
    PopUp,
    Tour,
}

/// <summary>
/// Hears the back key (Escape) for a control, as long as the control is shown. Each press goes to one of them only: to
/// the highest level, and there to the one shown last.
/// </summary>
public sealed class HardwareButton
{
    private readonly Control m_owner;
    private BackKeyRouter? m_router;

    public HardwareButton(Control owner, BackKeyLevel level)
    {
        (m_owner, Level) = (owner, level);
        owner.AttachedToVisualTree += (_, _) => Listen();
        owner.DetachedFromVisualTree += (_, _) => Dismiss();
        Listen();
    }

    /// <summary>While the device's camera or photo album is open, the key belongs to it.</summary>
    public static bool BlockButtonClick { get; set; }

    public BackKeyLevel Level { get; }

    /// <summary>Lets the key through to what lies below, for example while a panel is closed.</summary>
    public bool IsEnabled { get; set; } = true;

    internal bool IsListening => IsEnabled && m_owner.IsEffectivelyVisible;

    public event Action? OnHardwareBackButtonClicked;

    internal void Click() => OnHardwareBackButtonClicked?.Invoke();

    internal void Dismiss()
    {
        m_router?.Remove(this);
        m_router = null;
    }

    private void Listen()
    {
        if (m_router is null && TopLevel.GetTopLevel(m_owner) is { } window)
            (m_router = BackKeyRouter.Of(window)).Add(this);
    }
}

/// <summary>The back key of one window.</summary>
internal sealed class BackKeyRouter
{
    private static readonly ConditionalWeakTable<TopLevel, BackKeyRouter> s_routers = [];

    private readonly List<HardwareButton> m_buttons = [];
    private bool m_isDown;

    private BackKeyRouter(TopLevel window)
    {
        window.AddHandler(InputElement.KeyDownEvent, OnKeyDown, RoutingStrategies.Bubble);
        window.AddHandler(InputElement.KeyUpEvent, OnKeyUp, RoutingStrategies.Tunnel);
        if (window is WindowBase desktopWindow)
            desktopWindow.Deactivated += (_, _) => m_isDown = false;
    }

    public static BackKeyRouter Of(TopLevel window) => s_routers.GetValue(window, static window => new BackKeyRouter(window));

    public void Add(HardwareButton button) => m_buttons.Add(button);

    public void Remove(HardwareButton button) => m_buttons.Remove(button);

    private void OnKeyDown(object? sender, KeyEventArgs e)
    {
        if (e.Key != Key.Escape || e.Handled)
            return;
        e.Handled = true;

        // A held key repeats; only its first report is a press.
        if (m_isDown)
            return;
        m_isDown = true;
        if (!HardwareButton.BlockButtonClick && !LoadingScreen.IsActive)
            Top()?.Click();
    }

    private void OnKeyUp(object? sender, KeyEventArgs e)
    {
        if (e.Key == Key.Escape)
            m_isDown = false;
    }

    private HardwareButton? Top()
    {
        HardwareButton? top = null;
        foreach (var button in m_buttons)
        {
            if (button.IsListening && (top is null || button.Level >= top.Level))
                top = button;
        }

        return top;
    }
}
