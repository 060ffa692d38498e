/*
 * Builds one check box per item and keeps the ticked items in a list of its own beside the rows.
 * SetList comes first, since SelectProperties looks items up in it and rows are found by the same
 * index as their items. A tick by the user runs through SelectionChanged, which updates the ticked
 * items and then the locks; ticks set by code bypass it and do both themselves.
 */
using Avalonia.Automation;
using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Interactivity;
using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>A list of which several items can be ticked, and some must stay ticked.</summary>
public sealed partial class MultiPicker : UserControl
{
    private const double ButtonHeight = 50;
    private const double Margins = 20;
    private const int MaxVisibleButtons = 6;

    private readonly List<FieldProperty> m_selectedProperties = [];
    private IReadOnlyList<FieldProperty> m_properties = [];
    private int m_minSelectedButtons;
    /// <summary>
    /// While set, SelectionChanged ignores the rows' changes, so the locks are worked out once
    /// after a whole batch.
    /// </summary>
    private bool m_blockSelectionEvent;

    public MultiPicker() => InitializeComponent();

    /// <summary>The last ones ticked are locked when there are no more than this.</summary>
    public int MinSelectedButtons
    {
        get => m_minSelectedButtons;
        set
        {
            m_minSelectedButtons = value;
            LockLastOnes();
        }
    }

    /// <summary>The ticked items in the order in which they were ticked.</summary>
    public IReadOnlyList<FieldProperty> SelectedProperties => m_selectedProperties;

    public void SetList(IReadOnlyList<FieldProperty> list)
    {
        if (list.Count == 0)
            return;
        m_properties = list;
        Rows.Children.Clear();
        Rows.Children.AddRange(list.Select(CreateRow));
        // Three items give 170; from six items on the height stays 320.
        Height = Math.Min(list.Count, MaxVisibleButtons) * ButtonHeight + Margins;
    }

    /// <summary>Ticks the items that apply; those that are not in the list are left out.</summary>
    public void SelectProperties(IEnumerable<FieldProperty> properties)
    {
        // Adds to the ticks that are there; it unticks nothing.
        m_blockSelectionEvent = true;
        foreach (var property in properties)
        {
            if (m_properties.IndexOfItem(property) is not (var index and >= 0))
                continue;
            RowAt(index).IsChecked = true;
            if (!m_selectedProperties.Contains(property))
                m_selectedProperties.Add(property);
        }

        m_blockSelectionEvent = false;
        LockLastOnes();
    }

    protected override void OnLoaded(RoutedEventArgs e)
    {
        base.OnLoaded(e);
        // Locked rows are disabled and cannot take the focus, so the first free ticked row gets
        // it, or else the first free row.
        var rows = Rows.Children.OfType<CheckBox>().Where(row => row.IsEnabled).ToList();
        KeyboardFocus.Give(rows.Find(row => row.IsChecked == true) ?? rows.FirstOrDefault());
    }

    protected override void OnKeyDown(KeyEventArgs e)
    {
        base.OnKeyDown(e);
        PickerRow.MoveFocus(Rows.Children, e);
    }

    private CheckBox RowAt(int index) => (CheckBox)Rows.Children[index];

    private CheckBox CreateRow(FieldProperty item)
    {
        var content = new PickerRow(item);
        var row = new Row { Classes = { "option" }, Content = content };
        // Bound rather than copied, so the spoken name follows the text when it changes.
        row[!AutomationProperties.NameProperty] = content.Text[!TextBlock.TextProperty];
        row.IsCheckedChanged += (_, _) => SelectionChanged(row.IsChecked == true, item);
        return row;
    }

    private void SelectionChanged(bool isTicked, FieldProperty item)
    {
        if (m_blockSelectionEvent)
            return;
        // Removing first keeps an item from being listed twice; one ticked again goes to the end.
        m_selectedProperties.Remove(item);
        if (isTicked)
            m_selectedProperties.Add(item);
        LockLastOnes();
    }

    private void LockLastOnes()
    {
        // With a minimum of 1, a single ticked row is locked, while two are both free. With 0
        // nothing is ever locked, as no row is ticked when the count is 0.
        var isLocked = m_selectedProperties.Count <= m_minSelectedButtons;
        for (var i = 0; i < m_properties.Count; i++)
            RowAt(i).IsEnabled = !isLocked || RowAt(i).IsChecked != true;
    }

    // Space ticks; Enter confirms the list, as in the other pickers.
    private sealed class Row : CheckBox
    {
        protected override Type StyleKeyOverride => typeof(CheckBox);

        protected override void OnKeyDown(KeyEventArgs e)
        {
            // Enter stays unhandled here and travels on to the controls around the row.
            if (e.Key != Key.Enter)
                base.OnKeyDown(e);
        }
    }
}
