using Avalonia;
using Avalonia.Controls;
using Avalonia.Input;

namespace Pelvora.Ui;

/// <summary>
/// Places its children by a drawing of their names: one line a row, columns of equal width, and a name written twice side
/// by side takes both places. The Tab key goes through them as they are read.
/// </summary>
/// <example><code>
/// PLZ    Ort    Ort
/// EMail  EMail  Fax
/// </code></example>
public class AreaGrid : Grid
{
    public static readonly StyledProperty<string> AreasProperty = AvaloniaProperty.Register<AreaGrid, string>(nameof(Areas), "");

    public AreaGrid() => KeyboardNavigation.SetTabNavigation(this, KeyboardNavigationMode.Local);

    /// <summary>Rows share the height that is left, up to this one each. Otherwise they are as high as their fields.</summary>
    public double MostRowHeight { get; set; } = double.NaN;

    public string Areas
    {
        get => GetValue(AreasProperty);
        set => SetValue(AreasProperty, value);
    }

    protected override void OnInitialized()
    {
        base.OnInitialized();
        PlaceChildren();
    }

    protected override void OnPropertyChanged(AvaloniaPropertyChangedEventArgs change)
    {
        base.OnPropertyChanged(change);
        if (change.Property == AreasProperty && IsInitialized)
            PlaceChildren();
    }

    private void PlaceChildren()
    {
        var rows = Areas.Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)
            .Select(row => row.Split(' ', StringSplitOptions.RemoveEmptyEntries)).ToArray();
        var columns = rows.Select(row => row.Length).DefaultIfEmpty().Max();
        RowDefinitions = [.. rows.Select(_ => double.IsNaN(MostRowHeight)
            ? new RowDefinition(GridLength.Auto)
            : new RowDefinition(GridLength.Star) { MaxHeight = MostRowHeight })];
        ColumnDefinitions = new ColumnDefinitions(string.Join(',', Enumerable.Repeat("*", columns)));
        foreach (var child in Children)
        {
            var row = Array.FindIndex(rows, names => names.Contains(child.Name));
            child.IsVisible = row >= 0;
            // The grid looks for the rows of hidden children too, and where they stood there may be none any more.
            var (place, column, span) = row < 0 ? (0, 0, 1)
                : (row, Array.IndexOf(rows[row], child.Name), rows[row].Count(name => name == child.Name));
            SetRow(child, place);
            SetColumn(child, column);
            SetColumnSpan(child, span);
            child.TabIndex = place * columns + column;
        }
    }
}
