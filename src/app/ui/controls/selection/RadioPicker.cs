using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Interactivity;
using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>A short list of items, one of them marked. A tap marks a row and reports it, also the marked one.</summary>
public sealed class RadioPicker : StackPanel
{
    public const double ButtonHeight = 46;

    private readonly string m_group = Guid.NewGuid().ToString();
    private readonly TypeAhead m_typeAhead = new();
    private IReadOnlyList<FieldProperty> m_dataList = [];

    public new event Action? OnPropertyChanged;

    public int SelectedIndex { get; private set; } = -1;

    public FieldProperty? SelectedProperty => SelectedIndex < 0 ? null : m_dataList[SelectedIndex];

    /// <summary>Shows a list with its first item marked. An empty one changes nothing.</summary>
    public void SetList(IReadOnlyList<FieldProperty> list)
    {
        if (list.Count == 0)
            return;
        m_dataList = list;
        Children.Clear();
        Children.AddRange(list.Select(CreateRow));
        Height = list.Count * ButtonHeight;
        Mark(0);
    }

    public void SelectIndex(int index)
    {
        if (index < 0 || index >= m_dataList.Count)
            return;
        Mark(index);
        PropertyChanged();
    }

    public void SelectProperty(FieldProperty property) => SelectIndex(m_dataList.IndexOfItem(property));

    /// <summary>Marks an item; nobody is told.</summary>
    public void SelectPropertyWithoutEvent(FieldProperty property)
    {
        if (m_dataList.IndexOfItem(property) is var index and >= 0)
            Mark(index);
    }

    public new void PropertyChanged() => OnPropertyChanged?.Invoke();

    protected override void OnLoaded(RoutedEventArgs e)
    {
        base.OnLoaded(e);
        if (SelectedIndex >= 0)
            KeyboardFocus.Give(Children[SelectedIndex]);
    }

    protected override void OnKeyDown(KeyEventArgs e)
    {
        base.OnKeyDown(e);
        PickerRow.MoveFocus(Children, e);
    }

    // Letters lead to a row, as the arrow keys do.
    protected override void OnTextInput(TextInputEventArgs e)
    {
        base.OnTextInput(e);
        if (string.IsNullOrWhiteSpace(e.Text))
            return;
        var focused = Children.IndexOf(Children.First(row => row.IsFocused));
        var index = m_typeAhead.Find(e.Text, m_dataList, focused);
        Children[index >= 0 ? index : m_typeAhead.Before].Focus(NavigationMethod.Directional);
        e.Handled = true;
    }

    private RadioButton CreateRow(FieldProperty item, int index)
    {
        var row = new Row { Classes = { "option" }, GroupName = m_group, Content = new PickerRow(item) };
        row[!Avalonia.Automation.AutomationProperties.NameProperty] = ((PickerRow)row.Content).Text[!TextBlock.TextProperty];
        row.Click += (_, _) => SelectIndex(index);
        return row;
    }

    private void Mark(int index)
    {
        SelectedIndex = index;
        ((RadioButton)Children[index]).IsChecked = true;
    }

    // Enter marks the row and then, where there is one, presses the OK below the list.
    private sealed class Row : RadioButton
    {
        protected override Type StyleKeyOverride => typeof(RadioButton);

        protected override void OnKeyDown(KeyEventArgs e)
        {
            if (e.Key == Key.Enter)
                OnClick();
            else if (e.Key == Key.Space && ((RadioPicker)Parent!).m_typeAhead.IsTyping)
                e.Handled = true; // between two words
            else
                base.OnKeyDown(e);
        }
    }
}
