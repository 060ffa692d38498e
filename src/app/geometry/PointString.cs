using System.Globalization;
using System.Text;

namespace Pelvora.GeometryKernel;

/// <summary>The outline of a room as it grows: the points, and the same as text with a line "x;z" for each.
/// An empty line in the text begins the next ring.</summary>
public sealed class PointString
{
    private readonly StringBuilder m_text = new();

    public List<Vector3d> Points { get; set; } = [];

    public string PointStr => m_text.ToString();

    /// <summary>Appends to the left operand and returns it.</summary>
    public static PointString operator +(PointString points, string str)
    {
        points.addString(str);
        return points;
    }

    /// <summary>Appends to the left operand and returns it.</summary>
    public static PointString operator +(PointString points, Vector3d vec)
    {
        points.addPoint(vec);
        return points;
    }

    public void addPoint(Vector3d vec)
    {
        m_text.Append(CultureInfo.InvariantCulture, $"{vec.x};{vec.z}\n");
        Points.Add(vec);
    }

    public void addPoint(decimal x, decimal z) => addPoint(new Vector3d(x, 0m, z));

    public void addString(string str) => m_text.Append(str);

    /// <summary>Starts a new list with these points as a closed ring; the text goes on.</summary>
    public void setPoints(IReadOnlyCollection<Vector3d> col)
    {
        Points = [];
        foreach (var point in col)
            addPoint(point);
        addPoint(col.First());
    }

    /// <summary>The values of a line; whatever is no number is 0.</summary>
    internal static decimal[] ReadValues(string line) => Array.ConvertAll(line.Split(' ', ';', '\t'), ReadValue);

    // Lines that others append may carry the decimal comma of the user's language.
    private static decimal ReadValue(string text) =>
        decimal.TryParse(text.Replace(',', '.'), NumberStyles.Float, CultureInfo.InvariantCulture, out var value) ? value : 0m;
}
