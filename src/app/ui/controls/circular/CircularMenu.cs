using Avalonia;
using Avalonia.Automation;
using Avalonia.Controls;
using Avalonia.Controls.Shapes;
using Avalonia.Layout;
using Avalonia.Media;
using Avalonia.Media.Immutable;

namespace Pelvora.Ui.Circular;

/// <summary>A round button that opens into a ring of buttons. One number, from closed to open, moves all of it.</summary>
public sealed class CircularMenu : AnchorPanel
{
    private readonly Ellipse m_outerCircle = new() { Name = "OuterCircle" };
    private readonly Button m_innerCircle = new() { Name = "InnerCircle", Padding = default };
    private readonly SpriteIcon m_icon = new();
    private readonly TextBlock m_title = new() { Classes = { "head" }, HorizontalAlignment = HorizontalAlignment.Center };
    private readonly TextBlock m_subtitle = new() { Classes = { "cap" }, HorizontalAlignment = HorizontalAlignment.Center };
    private readonly Opening m_opening;
    private CircularLayer? m_activeLayer;
    private double m_animationSpeed = 0.1;
    private double m_progress;

    public CircularMenu()
    {
        m_opening = new Opening(this);
        m_innerCircle.Content = new StackPanel { VerticalAlignment = VerticalAlignment.Center, Children = { m_icon, m_title, m_subtitle } };
        m_innerCircle.Click += (_, _) => OpenOrCloseMenu();
        Children.AddRange([m_outerCircle, m_innerCircle]);
        Refresh();
    }

    public CircleOptions OuterCircleOptions { get; } = new();

    public CircleOptions InnerCircleOptions { get; } = new() { ActiveDiameter = 250 };

    public bool MenuClosed { get; private set; } = true;

    public bool BlockGrowAndShrink { get; set; }

    /// <summary>The ring turns once while it opens or closes.</summary>
    public bool Rotation { get; set; } = true;

    /// <summary>The sign in the middle fades in and out; else it comes when the menu is open, and stays.</summary>
    public bool IconFade { get; set; } = true;

    /// <summary>The texts in the middle fade in and out; else they come when the menu is open, and go when it begins to close.</summary>
    public bool TextFade { get; set; } = true;

    /// <summary>Buttons are gone while the menu is closed; else they wait behind its middle.</summary>
    public bool HideButtonsWhenClosed { get; set; } = true;

    /// <summary>Set before the menu is shown, it is open from the start.</summary>
    public bool ActivatedOnStart { get; set; }

    /// <summary>The share of the way in one fixed step, 0.01 to 0.25.</summary>
    public double AnimationSpeed
    {
        get => m_animationSpeed;
        set => m_animationSpeed = Math.Clamp(value, 0.01, 0.25);
    }

    /// <summary>Takes the menu's layer; a second one is ignored.</summary>
    public void RegisterLayer(CircularLayer layer)
    {
        if (m_activeLayer is not null)
            return;
        m_activeLayer = layer;
        Fill(layer);
        Children.Insert(1, layer);
        layer.ResetMenuValues();
        layer.ResetButtons();
    }

    /// <summary>What the middle says.</summary>
    /// <param name="icon">The name of its sign; none for no sign.</param>
    public void SetMenuValues(string title, string subtitle, string? icon, Color iconColor)
    {
        (m_title.Text, m_subtitle.Text, m_icon.Sprite) = (title, subtitle, icon);
        Avalonia.Controls.Documents.TextElement.SetForeground(m_icon, new ImmutableSolidColorBrush(iconColor));
        AutomationProperties.SetName(m_innerCircle, title);
    }

    public void OpenMenu()
    {
        if (MenuClosed)
            OpenOrCloseMenu();
    }

    public void CloseMenu()
    {
        if (!MenuClosed)
            OpenOrCloseMenu();
    }

    /// <summary>What a tap on the middle does. While the menu moves nothing happens.</summary>
    public void OpenOrCloseMenu()
    {
        if (!BlockGrowAndShrink && !m_opening.IsRunning)
            m_opening.Initialize(MenuClosed ? 1 : 0, AnimationSpeed);
    }

    internal void Refresh()
    {
        SetCircle(m_outerCircle, OuterCircleOptions);
        SetCircle(m_innerCircle, InnerCircleOptions);
        m_outerCircle.Fill = new ImmutableSolidColorBrush(OuterCircleOptions.Color);
        m_innerCircle.Background = new ImmutableSolidColorBrush(InnerCircleOptions.Color);
        m_innerCircle.CornerRadius = new(InnerCircleOptions.DiameterAt(m_progress) / 2);
        var whenOpen = m_progress < 1 ? 0 : 1;
        m_icon.Opacity = IconFade ? m_progress : Math.Max(whenOpen, m_icon.Opacity);
        m_title.Opacity = m_subtitle.Opacity = TextFade ? m_progress : whenOpen;
        if (m_activeLayer is null)
            return;
        m_activeLayer.IsVisible = m_progress > 0 || !HideButtonsWhenClosed;
        m_activeLayer.Place(OuterCircleOptions.ActiveDiameter / 2 * m_progress, Rotation ? 360 * m_progress : 0);
    }

    protected override void OnAttachedToVisualTree(VisualTreeAttachmentEventArgs e)
    {
        base.OnAttachedToVisualTree(e);
        if (ActivatedOnStart)
            (MenuClosed, m_progress) = (false, 1);
        ActivatedOnStart = false;
        Refresh();
    }

    private void SetCircle(Control circle, CircleOptions options)
    {
        var diameter = options.DiameterAt(m_progress);
        SetSizeDelta(circle, new(diameter, diameter));
    }

    private sealed class Opening : StepChange
    {
        private readonly CircularMenu m_menu;

        public Opening(CircularMenu menu)
            : base(menu)
        {
            m_menu = menu;
            Arrived += () => menu.MenuClosed = !menu.MenuClosed;
        }

        protected override double Value
        {
            get => m_menu.m_progress;
            set
            {
                m_menu.m_progress = value;
                m_menu.Refresh();
            }
        }

        public void Initialize(double target, double step) => Begin(target, step);
    }
}
