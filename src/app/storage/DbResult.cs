namespace Pelvora.Storage;

/// <summary>The answer to a query: column names and rows in SQLite's order. Without a match the row list is empty.</summary>
public sealed record DbResult(IReadOnlyList<string> Columns, IReadOnlyList<DbRow> Rows);
