using Avalonia.Controls;
using Avalonia.Controls.Primitives;
using Avalonia.Layout;
using Avalonia.Media;
using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>
/// A strip of tabs along the foot of a screen, one of them the current one. <see cref="SetValue"/> acts like a tap,
/// <see cref="SetValueWithoutEvent"/> only shows a tab.
/// </summary>
public sealed class TabBarController
{
    private const double BarHeight = 50;

    private readonly List<TabButton> m_buttons = [];
    private Border? m_tabBar;

    /// <summary>Another tab is the current one.</summary>
    public event Action<TabButtonProperties>? OnCurrentButtonChanged;

    public TabButton? CurrentButton { get; private set; }

    /// <summary>Taps and selections are ignored.</summary>
    public bool BlockClick { get; set; }

    /// <summary>Builds the bar at the foot of a panel; the first tab is the current one.</summary>
    public void Initialize(Panel parent, IReadOnlyList<TabButtonProperties> buttons)
    {
        var row = new UniformGrid { Rows = 1 };
        foreach (var properties in buttons)
        {
            var button = new TabButton(properties);
            button.Click += (_, _) => Clicked(button);
            m_buttons.Add(button);
            row.Children.Add(button);
        }

        m_tabBar = new Border
        {
            Background = Brushes.Black,
            Padding = new(0, 1, 0, 0),
            Height = BarHeight,
            VerticalAlignment = VerticalAlignment.Bottom,
            Child = row,
        };
        AnchorPanel.SetAnchorMin(m_tabBar, default);
        AnchorPanel.SetAnchorMax(m_tabBar, new(1, 0));
        AnchorPanel.SetPivot(m_tabBar, new(0.5, 0));
        AnchorPanel.SetSizeDelta(m_tabBar, new(0, BarHeight));
        parent.Children.Add(m_tabBar);
        if (m_buttons.Count > 0)
            Clicked(m_buttons[0]);
    }

    /// <summary>Makes the tab that stands for the value the current one. An enumeration value also matches its number.</summary>
    public void SetValue(object value)
    {
        if (Find(value) is { } button)
            Clicked(button);
    }

    public void SetValueWithoutEvent(object value)
    {
        if (Find(value) is { } button)
            Show(button);
    }

    public void SetLineColor(object value, Color activeLineColor, Color inactiveLineColor) =>
        Find(value)?.SetLineColor(activeLineColor, inactiveLineColor);

    /// <summary>Colours and shapes the tab's line, and names the tab with its status.</summary>
    public void SetStatus(object value, I18n_String name, EnumClasses.Status status) => Find(value)?.SetStatus(name, status);

    /// <summary>The next tab, and the first after the last.</summary>
    public void ActivateNextButton()
    {
        if (CurrentButton is { } current)
            Clicked(m_buttons[(m_buttons.IndexOf(current) + 1) % m_buttons.Count]);
    }

    public void SetActive(bool active) => m_tabBar?.SetCurrentValue(Avalonia.Visual.IsVisibleProperty, active);

    public void Dispose()
    {
        if (m_tabBar is { Parent: Panel parent } bar)
            parent.Children.Remove(bar);
        m_tabBar = null;
        m_buttons.Clear();
        CurrentButton = null;
    }

    private static object KeyOf(object? value) => value is Enum ? Convert.ToInt64(value) : value is int number ? (long)number : value ?? "";

    private TabButton? Find(object value) => m_buttons.Find(button => KeyOf(button.Properties.value).Equals(KeyOf(value)));

    private void Clicked(TabButton button)
    {
        if (BlockClick)
        {
            // The tap has already marked the button.
            CurrentButton?.SetCurrentValue(ToggleButton.IsCheckedProperty, true);
            return;
        }

        if (button == CurrentButton)
            return;
        Show(button);
        OnCurrentButtonChanged?.Invoke(button.Properties);
    }

    private void Show(TabButton button)
    {
        CurrentButton = button;
        button.IsChecked = true;
    }
}
