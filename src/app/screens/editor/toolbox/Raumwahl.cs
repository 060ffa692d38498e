using Avalonia.Controls;
using Avalonia.Controls.Primitives;
using Avalonia.Layout;
using Avalonia.Media;
using Pelvora.Core;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>What a toggle of a <see cref="Raumwahl"/> stands for.</summary>
internal sealed record Wahl(string Icon, I18n_String Name, Enum Wert);

/// <summary>Toggles below a title. One at most is on, also together with those of other panels.</summary>
internal sealed class Raumwahl : StackPanel
{
    private readonly List<ToggleButton> m_toggles = [];

    public Raumwahl(IReadOnlyList<Wahl> wahl)
    {
        Spacing = 8;
        var cells = new AutoCellSize { ColumnCount = 2, WidthToHeight = 1.5, ItemSpacing = 8, LineSpacing = 8 };
        foreach (var item in wahl)
        {
            var toggle = new ToggleButton
            {
                Classes = { "tool" },
                Height = double.NaN,
                VerticalAlignment = VerticalAlignment.Stretch,
                Content = new StackPanel
                {
                    Children =
                    {
                        new SpriteIcon { Sprite = item.Icon, Width = 30, Height = 30 },
                        new I18nText(item.Name) { TextAlignment = TextAlignment.Center, TextWrapping = TextWrapping.Wrap },
                    },
                },
            };
            toggle.IsCheckedChanged += (_, _) => OnToggled(toggle, item);
            m_toggles.Add(toggle);
            cells.Children.Add(toggle);
        }

        Children.AddRange([Title, cells]);
    }

    /// <summary>The owner says there what is on.</summary>
    public I18nText Title { get; } = new() { Classes = { "head" } };

    /// <summary>This is on now; none when the last one was switched off.</summary>
    public event Action<Wahl?>? OnChanged;

    public void Reset() => m_toggles.ForEach(toggle => toggle.IsChecked = false);

    private void OnToggled(ToggleButton toggle, Wahl item)
    {
        if (toggle.IsChecked == true)
        {
            foreach (var other in m_toggles.Where(other => other != toggle))
                other.IsChecked = false;
            OnChanged?.Invoke(item);
        }
        else if (!m_toggles.Exists(other => other.IsChecked == true))
        {
            OnChanged?.Invoke(null);
        }
    }
}
