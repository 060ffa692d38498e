using Avalonia;
using Avalonia.Controls;
using Avalonia.Layout;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>The fields of a page in one of two drawings, by the room there is. Rows are parted by strokes, and the last field of a row takes
/// what is left of it: <c>Narrow="Name | Breite Hoehe"</c>.</summary>
public sealed class FieldGrid : AreaGrid
{
    private const int LeastColumns = 2;
    private const double WidthOfWide = 560;

    private Control[] m_fields = [];
    private bool m_isWide;

    // Where there is height left, a grid parts its rows unevenly.
    public FieldGrid() => VerticalAlignment = VerticalAlignment.Top;

    public string Narrow { get; set; } = "";

    public string Wide { get; set; } = "";

    public void Show(Control field, bool isShown) => Show(isShown, field);

    /// <summary>Shows or leaves out fields; the others close up. What is left out is not in the window: most of the time that a page takes to
    /// open goes into its fields, and many have more than any one record shows.</summary>
    public void Show(bool isShown, params ReadOnlySpan<Control> fields)
    {
        var isChanged = false;
        foreach (var field in fields)
        {
            if (isShown == Children.Contains(field))
                continue;
            isChanged = true;
            if (isShown)
                Children.Insert(m_fields.TakeWhile(other => other != field).Count(Children.Contains), field);
            else
                Children.Remove(field);
        }

        // What is left out before the first measuring is left out of the first drawing.
        if (isChanged && Areas.Length > 0)
            Draw();
    }

    protected override void OnInitialized()
    {
        base.OnInitialized();
        m_fields = [.. Children];
    }

    protected override Size MeasureOverride(Size constraint)
    {
        if (Areas.Length == 0 || m_isWide != constraint.Width >= WidthOfWide)
        {
            m_isWide = constraint.Width >= WidthOfWide;
            Draw();
        }

        return base.MeasureOverride(constraint);
    }

    private void Draw()
    {
        var shown = Children.Select(field => field.Name).ToHashSet();
        var rows = (m_isWide && Wide.Length > 0 ? Wide : Narrow).Split('|')
            .Select(row => row.Split(' ', StringSplitOptions.RemoveEmptyEntries).Where(shown.Contains).ToList())
            .Where(row => row.Count > 0).ToList();
        var columns = rows.Select(row => row.Count).Append(LeastColumns).Max();
        Areas = string.Join('\n', rows.Select(row => string.Join(' ', row.Concat(Enumerable.Repeat(row[^1], columns - row.Count)))));
    }
}
