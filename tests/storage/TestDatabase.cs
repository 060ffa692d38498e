using System.Globalization;
using Pelvora.Core;
using Pelvora.Storage;
using Xunit;

namespace Pelvora.Tests.Storage;

/// <summary>A project database in a folder of its own, removed with it. Without content it is an empty one.</summary>
public sealed class TestDatabase : IDisposable
{
    private readonly TestFolder m_folder = new();

    public TestDatabase(Func<Stream?>? packaged = null)
    {
        Manager.PackagedDatabase = packaged ?? (() => null);
        Open();
    }

    public static DbManager Manager => DbManager.Instance;

    public string Folder => m_folder.Path;

    public string FilePath => m_folder.File(AppFolders.DatabaseName);

    /// <summary>The database that comes with the program.</summary>
    public static Stream? OpenPackaged() => typeof(DbManager).Assembly.GetManifestResourceStream(AppFolders.DatabaseName);

    /// <summary>As the program does at its start.</summary>
    public void Open()
    {
        Assert.True(Manager.InitDBConnection(Folder));
        Assert.True(Manager.CreateTables());
        Assert.True(Manager.UpdateDB());
    }

    public static int Count(string query) =>
        Manager.SqliteConnection.ExecuteQuery(query).Rows[0].Single().Value is int number ? number : -1;

    /// <summary>The cells of each row, rows parted by a stroke.</summary>
    public static string Rows(string query) => string.Join('|', Manager.SqliteConnection.ExecuteQuery(query).Rows
        .Select(row => string.Join(' ', row.Select(cell => Convert.ToString(cell.Value, CultureInfo.InvariantCulture)))));

    public static void Execute(string statement) => Manager.SqliteConnection.ExecuteNonQuery(statement);

    /// <summary>Every cell of every table, to compare whole files.</summary>
    public static string Dump()
    {
        var tables = Manager.SqliteConnection.ExecuteQuery(
            "SELECT name FROM sqlite_master WHERE type = 'table' AND name NOT LIKE 'sqlite%' ORDER BY name").Rows;
        return string.Join("\n", tables.SelectMany(table => Dump(table.GetText("name")!)));
    }

    /// <summary>The index has lost its first page: a look-up finds nothing that stood there.</summary>
    public void EmptyIndex(string name) => Overwrite(name, 0, 10, 0, 0, 0, 0, 0x10);

    public void EmptyTable(string name) => Overwrite(name, 0, 13, 0, 0, 0, 0, 0x10);

    /// <summary>Damages the first page of a table or an index, and opens the file again.</summary>
    public void Overwrite(string name, byte filling, params byte[] beginning)
    {
        var page = Count($"SELECT rootpage FROM sqlite_master WHERE name = '{name}'");
        var content = new byte[Count("PRAGMA page_size")];
        Array.Fill(content, filling);
        beginning.CopyTo(content, 0);
        Manager.Close();
        using (var file = new FileStream(FilePath, FileMode.Open))
        {
            file.Position = (page - 1) * content.Length;
            file.Write(content);
        }

        Open();
    }

    public void Dispose()
    {
        Manager.EditedProject = () => Guid.Empty;
        Manager.Close();
        m_folder.Dispose();
    }

    private static IEnumerable<string> Dump(string table) =>
        Manager.SqliteConnection.ExecuteQuery($"SELECT * FROM {table} ORDER BY ID").Rows
            .Select(row => table + ": " + string.Join("; ", row.Select(cell => cell.Key + "=" + Text(cell.Value))));

    private static string? Text(object? cell) =>
        cell is byte[] bytes ? Convert.ToHexString(bytes) : Convert.ToString(cell, CultureInfo.InvariantCulture);
}
