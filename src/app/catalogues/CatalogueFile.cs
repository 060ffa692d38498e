namespace Pelvora.Catalogues;

/// <summary>Reads the tables of the catalogues. Columns are separated by "|" and named by the first line; "#" begins a comment.
/// Nothing is trimmed: blanks belong to the texts, which projects store as they stand.</summary>
internal static class CatalogueFile
{
    public static List<CatalogueRow> Read(string file)
    {
        var stream = typeof(CatalogueFile).Assembly.GetManifestResourceStream("catalogues/" + file)
            ?? throw new FileNotFoundException($"The catalogue {file} is not part of the program.", file);
        using var reader = new StreamReader(stream);
        return Read(file, reader);
    }

    public static List<CatalogueRow> Read(string file, TextReader text)
    {
        var rows = new List<CatalogueRow>();
        string[]? columns = null;
        for (var number = 1; text.ReadLine() is { } line; number++)
        {
            if (line.Length == 0 || line[0] == '#')
                continue;
            var cells = line.Split('|');
            if (columns is null)
                columns = cells;
            else if (cells.Length == columns.Length)
                rows.Add(new(file, number, columns, cells));
            else
                throw new InvalidDataException($"{file}, line {number}: {cells.Length} columns instead of {columns.Length}.");
        }

        return rows;
    }
}
