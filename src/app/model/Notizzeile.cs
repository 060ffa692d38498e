namespace Pelvora.Model;

/// <summary>A line of the summary of a house. It is stored in columns for letters of equal width; whoever shows it in another font
/// brings them in line.</summary>
public readonly record struct Notizzeile(string Label, string Value)
{
    // As the summary writes its lines.
    private const int LabelLength = 20;
    private const int ShortestLine = 41;

    /// <summary>Null for a line without columns, such as a heading.</summary>
    public static Notizzeile? Read(string line) =>
        line.Length < ShortestLine || line[LabelLength] != ' ' || line[LabelLength - 1] != ' ' && line[LabelLength + 1] != ' '
            ? null
            : new Notizzeile(line[..LabelLength].TrimEnd(), line[LabelLength..].Trim());
}
