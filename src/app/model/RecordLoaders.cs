using Pelvora.Storage;

namespace Pelvora.Model;

/// <summary>Builds records from the rows that <see cref="DbManager"/> reads.</summary>
public static class RecordLoaders
{
    /// <summary>Every project with its addresses and notes. Throws when they cannot be read.</summary>
    public static List<Projekt> LoadProjects(this DbManager database)
    {
        // An old file may lack addresses in every project: they are added with one write to the disk.
        using var transaction = database.OpenTransaction();
        // One query for each table instead of one for each project.
        var adressen = ByProjekt(database, "Adresse");
        var notizen = ByProjekt(database, "Notiz");
        var status = ByProjekt(database, "ProjektState");
        List<Projekt> projekte =
        [
            .. from row in database.LoadProjectRows()
               let uuid = row.GetGuid("UUID")
               select new Projekt(row, adressen[uuid], notizen[uuid], status[uuid]),
        ];
        transaction.Commit();
        return projekte;
    }

    private static ILookup<Guid, DbRow> ByProjekt(DbManager database, string table) =>
        database.SqliteConnection.ExecuteQuery("SELECT * FROM " + table).Rows.ToLookup(row => row.GetGuid("Projekt_UUID"));
}
