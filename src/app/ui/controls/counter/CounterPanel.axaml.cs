using Avalonia;
using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Interactivity;
using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>
/// Picks a whole number by steps or out of the list of all. <see cref="SetValue"/> only shows one; whatever the user does is
/// reported when it changes the value.
/// </summary>
public sealed partial class CounterPanel : UserControl
{
    private int m_selectedValue;
    private bool m_isReady;

    public CounterPanel()
    {
        InitializeComponent();
        ButtonCenter.OnPropertyChanged += property => Take(property);
        ButtonRemove.Click += (_, _) => Step(-1);
        ButtonAdd.Click += (_, _) => Step(1);
        AddHandler(KeyDownEvent, OnStepKey, RoutingStrategies.Tunnel);
    }

    /// <summary>The user has picked another number.</summary>
    public event Action<int>? OnSelectedValueChanged;

    /// <summary>What is counted: the name for screen readers and the title of the list.</summary>
    public I18n_String title
    {
        get => ButtonCenter.title;
        set
        {
            ButtonCenter.title = value;
            SpokenName.Set(ButtonRemove, new I18n_String($"{value.de} Weniger".Trim(), $"{value.en} Less".Trim()));
            SpokenName.Set(ButtonAdd, new I18n_String($"{value.de} Mehr".Trim(), $"{value.en} More".Trim()));
        }
    }

    public string de
    {
        get => title.de;
        set => title = title with { de = value };
    }

    public string en
    {
        get => title.en;
        set => title = title with { en = value };
    }

    /// <summary>One above the other, the way up on top.</summary>
    public bool IsUpright
    {
        get;
        set
        {
            field = value;
            Frame.Classes.Set("upright", value);
            DockPanel.SetDock(ButtonAdd, value ? Dock.Top : Dock.Right);
            DockPanel.SetDock(ButtonRemove, value ? Dock.Bottom : Dock.Left);
            ButtonAdd.CornerRadius = value ? new CornerRadius(9, 9, 0, 0) : new CornerRadius(0, 9, 9, 0);
            ButtonRemove.CornerRadius = value ? new CornerRadius(0, 0, 9, 9) : new CornerRadius(9, 0, 0, 9);
        }
    }

    /// <summary>The owner gives the items, with <see cref="SetCustomValues"/>.</summary>
    public bool UseCustomValues { get; set; }

    public int MinValue { get; set; } = 1;

    public int MaxValue { get; set; } = 10;

    public int StartValue { get; set; } = 1;

    public int SelectedValue
    {
        get
        {
            Prepare();
            return m_selectedValue;
        }
    }

    /// <summary>Items with whole numbers as values and texts of their own, such as the names of storeys.</summary>
    public void SetCustomValues(IReadOnlyList<FieldProperty>? items)
    {
        if (items is null)
            return;
        Prepare();
        ButtonCenter.SetList(items);
        if ((items.LastOrDefault(item => item.value.Equals(StartValue)) ?? items.FirstOrDefault()) is { } start)
            ButtonCenter.SetProperty(start);
    }

    /// <summary>Shows a value; nobody is told. One that no item has changes nothing.</summary>
    public void SetValue(int value)
    {
        Prepare();
        if (value == m_selectedValue || Find(value) is not { } item)
            return;
        m_selectedValue = value;
        ButtonCenter.SetPropertyWithoutEvent(item);
    }

    public void ShowSelection()
    {
        Prepare();
        ButtonCenter.ShowSelection();
    }

    protected override void OnInitialized()
    {
        base.OnInitialized();
        title = title;
        Prepare();
    }

    // The bounds are known only after the owner has set them: on first use, at the latest when the panel is shown.
    private void Prepare()
    {
        if (m_isReady)
            return;
        m_isReady = true;
        m_selectedValue = Math.Clamp(StartValue, MinValue, Math.Max(MinValue, MaxValue));
        if (UseCustomValues)
            return;
        var numbers = Enumerable.Range(MinValue, Math.Max(0, MaxValue - MinValue + 1));
        ButtonCenter.SetList([.. numbers.Select(number => new FieldProperty(number))]);
        ButtonCenter.SetValue(m_selectedValue);
    }

    private FieldProperty? Find(int value) => ButtonCenter.Properties?.FirstOrDefault(item => item.value.Equals(value));

    private void Step(int step)
    {
        ButtonCenter.Commit();
        var value = SelectedValue + step;
        if (value >= MinValue && value <= MaxValue && Find(value) is { } item)
            ButtonCenter.SetProperty(item);
    }

    private void Take(FieldProperty item)
    {
        if (item.value is not int value || value == m_selectedValue)
            return;
        m_selectedValue = value;
        OnSelectedValueChanged?.Invoke(value);
    }

    // Up counts up, although the next number stands further down in the list.
    private void OnStepKey(object? sender, KeyEventArgs e)
    {
        var step = e.Key switch { Key.Up or Key.Add or Key.OemPlus => 1, Key.Down or Key.Subtract or Key.OemMinus => -1, _ => 0 };
        if (step == 0)
            return;
        Step(step);
        e.Handled = true;
    }
}
