using Avalonia;
using Avalonia.Controls;
using Avalonia.Controls.Presenters;
using Avalonia.Controls.Primitives;

namespace Pelvora.Ui;

/// <summary>
/// A section that shows its full height or only its title row; a tap on the title unfolds and folds it.
/// Beware of the names: collapsed means unfolded here, closed means only the title.
/// </summary>
public class CollapsiblePanel : Expander
{
    public static readonly StyledProperty<double> CollapsedHeightProperty =
        AvaloniaProperty.Register<CollapsiblePanel, double>(nameof(CollapsedHeight), 160);

    public static readonly StyledProperty<double> ClosedHeightProperty =
        AvaloniaProperty.Register<CollapsiblePanel, double>(nameof(ClosedHeight), 40);

    private const double MoveSpeed = 0.06;

    private readonly HeightChange m_change;
    private readonly PanelMove m_move;
    private ContentPresenter? m_content;
    private bool m_atOnce;

    public CollapsiblePanel()
    {
        IsExpanded = true;
        m_move = new PanelMove(this);
        m_change = new HeightChange(this);
        m_change.OnChangeFinished += HeightChangeFinished;
        HeightChangeFinished();
    }

    /// <summary>A tap on the title started a change; true when the section unfolds.</summary>
    public event Action<CollapsiblePanel, bool>? OnChangeStarted;

    /// <summary>The section has reached its new height.</summary>
    public event Action<CollapsiblePanel>? OnChangeFinished;

    /// <summary>The full height; NaN is as high as the content needs.</summary>
    public double CollapsedHeight
    {
        get => GetValue(CollapsedHeightProperty);
        set => SetValue(CollapsedHeightProperty, value);
    }

    /// <summary>The height of the title row.</summary>
    public double ClosedHeight
    {
        get => GetValue(ClosedHeightProperty);
        set => SetValue(ClosedHeightProperty, value);
    }

    /// <summary>The share of the way in one fixed step.</summary>
    public double AnimationSpeed { get; set; } = 0.05;

    /// <summary>The owner keeps the title from reacting, for example while the section is empty.</summary>
    public bool BlockCollapse { get; set; }

    public double CurrentHeight => IsVisible ? ControlRect.GetHeight(this) : 0;

    /// <summary>Set while sections below move.</summary>
    internal bool BlockAnimation { get; set; }

    /// <summary>Where the panel is seen, also while it slides.</summary>
    internal double ShownTop => Bounds.Top - ControlRect.GetPosition(this).Y;

    private double FullHeight =>
        double.IsNaN(CollapsedHeight) ? ClosedHeight + (m_content?.DesiredSize.Height ?? 0) : CollapsedHeight;

    /// <summary>Sets both states at once.</summary>
    public void SetPanel(bool visible, bool collapsed)
    {
        m_change.Finish();
        IsVisible = visible;
        m_atOnce = true;
        IsExpanded = collapsed;
        m_atOnce = false;
        HeightChangeFinished();
    }

    public void TitleClicked()
    {
        if (!BlockCollapse && !BlockAnimation && !m_change.IsRunning)
            IsExpanded = !IsExpanded;
    }

    /// <summary>Slides from there to the place that the stack has given to the panel.</summary>
    internal void SlideFrom(double top)
    {
        var way = Bounds.Top - top;
        m_move.Remove();
        ControlRect.SetPosition(this, new Vector(0, way));
        if (way != 0)
            m_move.Initialize(0, way * MoveSpeed);
    }

    protected override void OnApplyTemplate(TemplateAppliedEventArgs e)
    {
        base.OnApplyTemplate(e);
        m_content = e.NameScope.Get<ContentPresenter>("PART_ContentPresenter");
        var title = e.NameScope.Get<SectionTitle>("PART_Title");
        title.Click += (_, click) =>
        {
            if (click.Source == title) // not a button in it
                TitleClicked();
        };
        ShowContent(IsExpanded);
    }

    protected override void OnPropertyChanged(AvaloniaPropertyChangedEventArgs change)
    {
        base.OnPropertyChanged(change);
        if (change.Property == IsExpandedProperty && m_change is not null && !m_atOnce)
            StartChange();
        else if (change.Property == CollapsedHeightProperty || change.Property == ClosedHeightProperty)
            HeightChangeFinished();
    }

    private void StartChange()
    {
        Height = CurrentHeight;
        OnChangeStarted?.Invoke(this, IsExpanded);
        ShowContent(true);
        UpdateLayout();
        m_change.Initialize(IsExpanded ? FullHeight : ClosedHeight, AnimationSpeed);
    }

    // Folded away, it is nothing for the keyboard or a screen reader either.
    private void ShowContent(bool show)
    {
        if (m_content is not null)
            m_content.IsVisible = show;
    }

    private void HeightChangeFinished()
    {
        if (m_change is null or { IsRunning: true })
            return;
        Height = IsExpanded ? CollapsedHeight : ClosedHeight;
        ShowContent(IsExpanded);
        OnChangeFinished?.Invoke(this);
    }
}
