using Avalonia.Controls;
using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>
/// A small wheel inside a form. Only another item than the selected one is reported; <see cref="SetPropertyWithoutEvent"/> shows
/// one silently.
/// </summary>
public sealed class ItemSelector : Panel
{
    private const double StandardFontSize = 18;

    private readonly ScrollPicker m_picker = new();

    public ItemSelector()
    {
        Children.Add(m_picker);
        m_picker.OnIndexChanged += index =>
        {
            OnPropertyChanged?.Invoke(Properties[index]);
            OnIndexChanged?.Invoke(index);
        };
    }

    public ItemSelector(Panel parent, IReadOnlyList<FieldProperty> properties, string name, double fontSize = StandardFontSize)
        : this()
    {
        Name = name;
        RefillPanel(properties, fontSize);
        parent.Children.Add(this);
    }

    /// <summary>The user has turned to another item.</summary>
    public new event Action<FieldProperty>? OnPropertyChanged;

    public event Action<int>? OnIndexChanged;

    /// <summary>The user has tapped the selected item.</summary>
    public event Action? OnSelectedTapped
    {
        add => m_picker.OnSelectedTapped += value;
        remove => m_picker.OnSelectedTapped -= value;
    }

    public IReadOnlyList<FieldProperty> Properties { get; private set; } = [];

    /// <summary>What a screen reader calls the wheel.</summary>
    public I18n_String title
    {
        set => m_picker.SetName(value);
    }

    /// <summary>The wheel shows five rows, otherwise three.</summary>
    public bool FiveRows { get; set; }

    public int Selectedindex => m_picker.SelectedIndex;

    public FieldProperty? SelectedProperty => m_picker.SelectedProperty;

    public void SetIndex(int index) => m_picker.SelectIndex(index);

    public void SetProperty(FieldProperty property) => m_picker.SelectProperty(property);

    public void SetPropertyWithoutEvent(FieldProperty property) => m_picker.SelectIndexWithoutEvent(Properties.IndexOfItem(property));

    /// <summary>Shows other items, with the first one selected; nobody is told.</summary>
    public void RefillPanel(IReadOnlyList<FieldProperty> properties, double fontSize = StandardFontSize)
    {
        Properties = properties;
        m_picker.RowFontSize = fontSize;
        m_picker.IsVisible = properties.Count > 0;
        m_picker.SetList(properties, FiveRows);
    }
}
