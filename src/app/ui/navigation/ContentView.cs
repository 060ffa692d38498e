using Avalonia;
using Avalonia.Automation;
using Avalonia.Automation.Peers;
using Avalonia.Controls;
using Avalonia.Controls.Primitives;
using Avalonia.Input;
using Pelvora.Core;
using Pelvora.Engine;

namespace Pelvora.Ui;

/// <summary>
/// The base of every screen's view: derive from it in XAML. It fills the place it is given and scrolls when its content
/// is higher, unless its screen is fixed. Hidden until its controller shows it.
/// </summary>
public class ContentView : UserControl, IDisposable
{
    /// <summary>A view outlives its screen by this much, so that nothing still on its way to it goes astray.</summary>
    public const double SecondsAfterDispose = 3;

    private IInputElement? m_focused;
    private bool m_isDisposed;

    public ContentView()
    {
        IsVisible = false;
        IsHitTestVisible = false;
        AutomationProperties.SetControlTypeOverride(this, AutomationControlType.Pane);
    }

    /// <summary>Scrolls the content; none before the view is shown for the first time.</summary>
    public ScrollViewer? ScrollRect { get; private set; }

    protected override Type StyleKeyOverride => typeof(ContentView);

    /// <summary>Raised by <see cref="ChangeSize"/>.</summary>
    public new event Action<ContentView>? OnSizeChanged;

    /// <summary>Hands the view to the container of its screen.</summary>
    public void Initialize(NavigationController navigationController, string name)
    {
        Name ??= name;
        navigationController.AddGUICompontent(this);
    }

    /// <summary>Hands the view to the 3D scene or the room editor.</summary>
    public void Initialize(IGuiCanvas owner, string name)
    {
        Name ??= name;
        owner.AddGUICompontent(this);
    }

    /// <summary>Shows or hides the view. It can be used only while it is active.</summary>
    public virtual void SetActive(bool active)
    {
        if (m_isDisposed)
            return;
        if (!active && IsKeyboardFocusWithin)
            m_focused = TopLevel.GetTopLevel(this)?.FocusManager?.GetFocusedElement();

        Opacity = 1;
        IsVisible = active;
        IsHitTestVisible = active;
        if (!active)
            return;
        KeyboardFocus.Give(m_focused);
        m_focused = null;
    }

    /// <summary>Shows or hides the view and leaves its use as it is: a screen that slides in is seen before it can be used.</summary>
    public virtual void SetVisible(bool visible)
    {
        if (m_isDisposed)
            return;
        Opacity = visible ? 1 : 0;
        IsVisible |= visible;
    }

    /// <summary>The view enters from the right.</summary>
    public ViewFadeIn FadeIn()
    {
        var slide = new ViewFadeIn(this);
        slide.Initialize(FadeDirection.left);
        return slide;
    }

    /// <summary>The view leaves to the right.</summary>
    public ViewFadeOut FadeOut()
    {
        var slide = new ViewFadeOut(this);
        slide.Initialize(FadeDirection.right);
        return slide;
    }

    /// <summary>Gives the content a height of its own; what is higher than the place for it scrolls.</summary>
    public void ChangeSize(Size size)
    {
        if (Content is not Control content)
            return;
        content.MinHeight = size.Height;
        OnSizeChanged?.Invoke(this);
    }

    /// <summary>Hides the view at once and removes it a little later.</summary>
    public void Dispose()
    {
        if (m_isDisposed)
            return;
        SetActive(false);
        m_isDisposed = true;
        GlobalMonobehaviour.Instance.Start("removing the view " + Name, async cancel =>
        {
            await FrameClock.Main.Delay(SecondsAfterDispose, cancel);
            (Parent as Panel)?.Children.Remove(this);
        });
        GC.SuppressFinalize(this);
    }

    protected override void OnApplyTemplate(TemplateAppliedEventArgs e)
    {
        base.OnApplyTemplate(e);
        ScrollRect = e.NameScope.Get<ScrollViewer>("PART_ScrollRect");
        _ = new ScrollVelocityLimiter(ScrollRect);
    }
}
