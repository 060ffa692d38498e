using Avalonia.Controls;

namespace Pelvora.Ui;

/// <summary>Lays the keys of a number pad out by a drawing: rows of key texts, a repeated one is a wide key.</summary>
public sealed class KeyPanel : Grid
{
    private readonly Dictionary<string, ZahleneingabeButton> m_keys = [];

    public KeyPanel() => ColumnSpacing = RowSpacing = 8;

    public event Action<string>? OnButtonClicked;

    public ZahleneingabeButton? Find(string key) => m_keys.GetValueOrDefault(key);

    /// <param name="drawing">One text a row, the keys parted by blanks.</param>
    /// <param name="without">A key that is left out; its neighbour to the left takes its place.</param>
    public void Arrange(string[] drawing, string? without = null)
    {
        var rows = drawing.Select(row => row.Split(' ')).ToArray();
        RowDefinitions = new RowDefinitions(string.Join(',', rows.Select(_ => "*")));
        ColumnDefinitions = new ColumnDefinitions(string.Join(',', rows[0].Select(_ => "*")));
        Children.Clear();
        for (var row = 0; row < rows.Length; row++)
        {
            ZahleneingabeButton? last = null;
            for (var column = 0; column < rows[row].Length; column++)
            {
                var key = rows[row][column];
                if (last is not null && (key == last.Value || key == without))
                    SetColumnSpan(last, GetColumnSpan(last) + 1);
                else
                    Children.Add(last = Place(key, row, column));
            }
        }
    }

    private ZahleneingabeButton Place(string text, int row, int column)
    {
        if (!m_keys.TryGetValue(text, out var key))
        {
            m_keys[text] = key = new ZahleneingabeButton(text);
            key.OnButtonClicked += value => OnButtonClicked?.Invoke(value);
        }

        SetRow(key, row);
        SetColumn(key, column);
        SetColumnSpan(key, 1);
        return key;
    }
}
