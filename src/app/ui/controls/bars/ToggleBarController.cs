using Avalonia;
using Avalonia.Controls;
using Avalonia.Controls.Primitives;
using Avalonia.Layout;
using Avalonia.Media;
using Avalonia.Media.Immutable;

namespace Pelvora.Ui;

/// <summary>
/// A bar of buttons of which one is selected; a line slides to it, and then the selection is reported.
/// <see cref="SetIdentifier"/> without animation only shows a selection.
/// </summary>
public sealed class ToggleBarController : Border
{
    private readonly string m_group = Guid.NewGuid().ToString();
    private readonly StackPanel m_fixedToggles = new();
    private readonly UniformGrid m_stretchedToggles = new();
    private readonly Border m_selectionBar = new()
    {
        Name = "SelectionBar",
        IsHitTestVisible = false,
        HorizontalAlignment = HorizontalAlignment.Left,
    };

    private readonly List<RadioButton> m_toggleButtons = [];
    private readonly Transition m_transition;
    private IReadOnlyList<ToggleItem> m_toggleItems = [];
    private int m_selectedIndex;

    public ToggleBarController()
    {
        Classes.Add("toggleBar");
        m_transition = new Transition(this);
        Child = new Panel { Children = { m_fixedToggles, m_stretchedToggles, m_selectionBar } };
        SizeChanged += (_, _) => UpdateController();
    }

    /// <summary>The identifier of the button that the user has selected, once the line has arrived there.</summary>
    public event Action<string>? ActiveToggleChanged;

    /// <summary>Side by side, otherwise one above the other.</summary>
    public bool HorizontalLayout { get; set; } = true;

    /// <summary>The buttons share the bar's length, otherwise each has the length <see cref="ToggleSize"/>.</summary>
    public bool Stretch { get; set; } = true;

    public double ToggleSize { get; set; } = 70;

    /// <summary>The thickness of the line at the selected button.</summary>
    public double SelectionBarWidth { get; set; } = 5;

    /// <summary>How much shorter the line is than the button, at each end.</summary>
    public double SelectionPadding { get; set; }

    public double DistanceFromBorder { get; set; }

    public Color SelectionBarColor { get; set; } = Colors.White;

    public bool AnimatedTransition { get; set; } = true;

    /// <summary>The share of the bar's length that the line slides in one fixed step.</summary>
    public double TransitionRatio { get; set; } = 0.04;

    /// <summary>The buttons; the first one is selected.</summary>
    public IReadOnlyList<ToggleItem> ToggleItems
    {
        get => m_toggleItems;
        set
        {
            m_toggleItems = value;
            Build();
        }
    }

    public string SelectedIdentifier
    {
        get => m_selectedIndex < m_toggleItems.Count ? m_toggleItems[m_selectedIndex].Identifier : "";
        set => SetIdentifier(value, true);
    }

    protected override Type StyleKeyOverride => typeof(Border);

    private double Length => HorizontalLayout ? Bounds.Width : Stretch ? Bounds.Height : ToggleSize * m_toggleItems.Count;

    private double Share => Stretch ? Length / Math.Max(1, m_toggleItems.Count) : ToggleSize;

    private double Target => SelectionPadding + m_selectedIndex * Share;

    /// <param name="animated">Acts like a tap. Otherwise the line jumps and nobody is told.</param>
    public void SetIdentifier(string identifier, bool animated)
    {
        var index = m_toggleItems.ToList().FindIndex(item => item.Identifier == identifier);
        if (index >= 0)
            Select(index, animated);
    }

    /// <summary>Lays the line out anew after a change of the properties.</summary>
    public void UpdateController()
    {
        m_selectionBar.IsVisible = m_toggleItems.Count > 0;
        m_selectionBar.Background = new ImmutableSolidColorBrush(SelectionBarColor);
        var (length, width) = (Math.Max(0, Share - 2 * Math.Max(0, SelectionPadding)), Math.Max(0, SelectionBarWidth));
        (m_selectionBar.Width, m_selectionBar.Height) = HorizontalLayout ? (length, width) : (width, length);
        m_selectionBar.VerticalAlignment = HorizontalLayout ? VerticalAlignment.Bottom : VerticalAlignment.Top;
        m_transition.Finish();
        PlaceBar(Target);
    }

    private void Build()
    {
        m_toggleButtons.Clear();
        m_fixedToggles.Children.Clear();
        m_stretchedToggles.Children.Clear();
        m_fixedToggles.Orientation = HorizontalLayout ? Orientation.Horizontal : Orientation.Vertical;
        (m_stretchedToggles.Rows, m_stretchedToggles.Columns) = HorizontalLayout ? (1, 0) : (0, 1);
        m_selectedIndex = 0;
        foreach (var item in m_toggleItems)
            m_toggleButtons.Add(CreateButton(item, m_toggleButtons.Count));
        (Stretch ? (Panel)m_stretchedToggles : m_fixedToggles).Children.AddRange(m_toggleButtons);
        UpdateController();
    }

    private RadioButton CreateButton(ToggleItem item, int index)
    {
        var content = new StackPanel { Orientation = Orientation.Horizontal, Spacing = 8 };
        if (item.Icon is { } icon)
            content.Children.Add(new SpriteIcon { Sprite = icon, Width = 28, Height = 28 });
        if (item.Text_de != "")
            content.Children.Add(new I18nText(item.Text) { VerticalAlignment = VerticalAlignment.Center });

        var button = new RadioButton { Classes = { "segment", "sliding" }, GroupName = m_group, IsChecked = index == 0, Content = content };
        SpokenName.Set(button, new[] { item.SpokenName, item.Text, new(item.Identifier) }.First(name => name.de != ""));
        if (!Stretch)
            button[HorizontalLayout ? WidthProperty : HeightProperty] = ToggleSize;
        button.Click += (_, _) => Select(index, true);
        return button;
    }

    private void Select(int index, bool reports)
    {
        if (reports && index == m_selectedIndex)
            return;
        m_selectedIndex = index;
        m_toggleButtons[index].IsChecked = true;
        m_transition.Remove();
        if (reports && AnimatedTransition)
        {
            m_transition.Initialize(Target, Length * TransitionRatio);
            return;
        }

        PlaceBar(Target);
        if (reports)
            Report();
    }

    private void Report() => ActiveToggleChanged?.Invoke(SelectedIdentifier);

    private void PlaceBar(double place) => m_selectionBar.Margin = HorizontalLayout
        ? new Thickness(place, 0, 0, DistanceFromBorder)
        : new Thickness(DistanceFromBorder, place, 0, 0);

    /// <summary>The line on its way to the selected button.</summary>
    private sealed class Transition : StepChange
    {
        private readonly ToggleBarController m_bar;

        public Transition(ToggleBarController bar)
            : base(bar)
        {
            m_bar = bar;
            Arrived += bar.Report;
        }

        protected override double Value
        {
            get => m_bar.HorizontalLayout ? m_bar.m_selectionBar.Margin.Left : m_bar.m_selectionBar.Margin.Top;
            set => m_bar.PlaceBar(value);
        }

        public void Initialize(double target, double step) => Begin(target, step);
    }
}
