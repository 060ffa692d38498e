using Avalonia;
using Avalonia.Controls;
using Avalonia.Controls.Documents;
using Avalonia.Controls.Templates;
using Avalonia.Interactivity;
using Avalonia.Media;
using Avalonia.VisualTree;
using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>A wheel of items; the one in the middle is selected.</summary>
public sealed class ScrollPicker : Panel
{
    // As the theme has them.
    private const double ButtonHeight = 40;
    private const double ButtonHeightOfThree = 44;
    private const double ImageWidth = 35;
    private const double StandardFontSize = 22;
    private const int MeasuredRows = 20;

    private readonly ScrollList m_scrollList = new()
    {
        Name = "ScrollPanel",
        Classes = { "wheel" },
        Focusable = true,
    };

    private readonly TypeAhead m_typeAhead = new();
    private IReadOnlyList<FieldProperty> m_dataList = [];
    private IReadOnlyList<Visual> m_shownWith = [];
    private bool m_ignorePropertyChange;

    public ScrollPicker()
    {
        // A row that scrolls out of view is kept for others, and has no item meanwhile.
        m_scrollList.ItemTemplate = new FuncDataTemplate<FieldProperty?>((item, _) => item is null ? null : new PickerRow(item)
        {
            [TextElement.FontSizeProperty] = RowFontSize,
            Text = { TextAlignment = TextAlignment.Center },
        });
        Children.Add(m_scrollList);
        m_scrollList.OnIndexChanged += IndexChanged;
        m_scrollList.TextInput += (_, e) =>
        {
            if (string.IsNullOrWhiteSpace(e.Text))
                return;
            var index = m_typeAhead.Find(e.Text, m_dataList, SelectedIndex);
            SelectIndex(index >= 0 ? index : m_typeAhead.Before);
            if (index < 0)
                OnMissingTyped?.Invoke(m_typeAhead.Typed);
        };
        // Tab is pressed elsewhere and released here.
        m_scrollList.KeyUp += (_, _) => m_scrollList.Classes.Set("keyboard", true);
        m_scrollList.AddHandler(PointerPressedEvent, (_, _) => m_scrollList.Classes.Set("keyboard", false), RoutingStrategies.Tunnel);
    }

    /// <summary>Another item is selected.</summary>
    public new event Action? OnPropertyChanged;

    public event Action<int>? OnIndexChanged;

    /// <summary>A text was typed with which no item begins.</summary>
    public event Action<string>? OnMissingTyped;

    /// <summary>The item in the middle was tapped.</summary>
    public event Action? OnSelectedTapped
    {
        add => m_scrollList.OnSelectedTapped += value;
        remove => m_scrollList.OnSelectedTapped -= value;
    }

    /// <summary>The size of the texts, for the next list.</summary>
    public double RowFontSize { get; set; } = StandardFontSize;

    /// <summary>Digits on the keyboard tell a row's place, whatever its text.</summary>
    public bool IsNumbered { set => m_typeAhead.IsNumbered = value; }

    /// <summary>While the wheel still turns this is the row that it is turning to, and the wheel stops there.</summary>
    public int SelectedIndex => m_scrollList.SelectedIndex;

    public FieldProperty? SelectedProperty => SelectedIndex is var index and >= 0 && index < m_dataList.Count ? m_dataList[index] : null;

    public object? SelectedValue => SelectedProperty?.value;

    /// <summary>Shows a list with its first item selected. An empty one changes nothing.</summary>
    /// <param name="fiveRows">Five rows are visible, otherwise three.</param>
    public void SetList(IReadOnlyList<FieldProperty> list, bool fiveRows)
    {
        if (list.Count == 0)
            return;
        Silently(() =>
        {
            m_dataList = list;
            m_scrollList.Classes.Set("three", !fiveRows);
            m_scrollList.ItemHeight = fiveRows ? ButtonHeight : ButtonHeightOfThree;
            m_scrollList.ItemsSource = list;
            m_scrollList.SelectIndex(0);
        });
    }

    public void SelectIndex(int index) => m_scrollList.SelectIndex(index);

    public void SelectProperty(FieldProperty property) => SelectIndex(m_dataList.IndexOfItem(property));

    /// <summary>The first item with this value.</summary>
    public void SelectValue(object value)
    {
        if (m_dataList.FirstOrDefault(item => item.value.Equals(value)) is { } property)
            SelectProperty(property);
    }

    /// <summary>Turns the wheel; nobody is told.</summary>
    public void SelectIndexWithoutEvent(int index) => Silently(() => SelectIndex(index));

    /// <summary>Stops a wheel that still turns, on the row that it is turning to.</summary>
    public void Settle() => m_scrollList.Settle();

    /// <summary>What a screen reader calls the wheel.</summary>
    public void SetName(I18n_String name) => SpokenName.Set(m_scrollList, name);

    /// <summary>Lets the arrow keys turn the wheel.</summary>
    public void TakeFocus()
    {
        m_scrollList.Classes.Set("keyboard", KeyboardFocus.IsShown);
        m_scrollList.Focus();
    }

    /// <summary>The width of the widest row.</summary>
    public double GetMaxWidth() =>
        // In a long list only the texts with the most letters can be the widest: measuring takes its time.
        m_dataList.OrderByDescending(item => item.i18n_text.Current.Length).Take(MeasuredRows).Select(GetWidth).DefaultIfEmpty().Max();

    // Leaving or hiding the wheel on its way takes the row that it is turning to.
    protected override void OnAttachedToVisualTree(VisualTreeAttachmentEventArgs e)
    {
        base.OnAttachedToVisualTree(e);
        m_shownWith = [.. this.GetSelfAndVisualAncestors()];
        foreach (var visual in m_shownWith)
            visual.PropertyChanged += OnShownOrHidden;
    }

    protected override void OnDetachedFromVisualTree(VisualTreeAttachmentEventArgs e)
    {
        foreach (var visual in m_shownWith)
            visual.PropertyChanged -= OnShownOrHidden;
        Settle();
        base.OnDetachedFromVisualTree(e);
    }

    private void OnShownOrHidden(object? sender, AvaloniaPropertyChangedEventArgs e)
    {
        if (e.Property == IsVisibleProperty)
            Settle();
    }

    private double GetWidth(FieldProperty item)
    {
        var font = FontManager.Instance.StandardNormalFont;
        var text = new FormattedText(item.i18n_text.Current, System.Globalization.CultureInfo.CurrentCulture, FlowDirection.LeftToRight,
            new Typeface(font.Family, weight: FontWeight.SemiBold), RowFontSize, null);
        return text.Width + (string.IsNullOrEmpty(item.image) ? 0 : ImageWidth);
    }

    private void IndexChanged(int index)
    {
        if (m_ignorePropertyChange)
            return;
        OnPropertyChanged?.Invoke();
        OnIndexChanged?.Invoke(index);
    }

    private void Silently(Action change)
    {
        m_ignorePropertyChange = true;
        change();
        m_ignorePropertyChange = false;
    }
}
