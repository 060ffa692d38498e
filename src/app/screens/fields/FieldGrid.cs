using Avalonia;
using Avalonia.Controls;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>The fields of a page in one of two drawings, by the room there is. Rows are parted by strokes, and the last field of a row takes
/// what is left of it: <c>Narrow="Name | Breite Hoehe"</c>.</summary>
public sealed class FieldGrid : AreaGrid
{
    private const int LeastColumns = 2;
    private const double WidthOfWide = 560;

    private readonly HashSet<string> m_hidden = [];
    private bool m_isWide;

    public string Narrow { get; set; } = "";

    public string Wide { get; set; } = "";

    public void Show(Control field, bool isShown) => Show(isShown, field);

    /// <summary>Shows or leaves out fields; the others close up.</summary>
    public void Show(bool isShown, params ReadOnlySpan<Control> fields)
    {
        var isChanged = false;
        foreach (var field in fields)
            isChanged |= isShown ? m_hidden.Remove(field.Name!) : m_hidden.Add(field.Name!);
        // What is left out before the first measuring is left out of the first drawing.
        if (isChanged && Areas.Length > 0)
            Draw();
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
        var rows = (m_isWide && Wide.Length > 0 ? Wide : Narrow).Split('|')
            .Select(row => row.Split(' ', StringSplitOptions.RemoveEmptyEntries).Where(name => !m_hidden.Contains(name)).ToList())
            .Where(row => row.Count > 0).ToList();
        var columns = rows.Select(row => row.Count).Append(LeastColumns).Max();
        Areas = string.Join('\n', rows.Select(row => string.Join(' ', row.Concat(Enumerable.Repeat(row[^1], columns - row.Count)))));
    }
}
