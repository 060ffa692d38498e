/*
 * Brings the SQLite file to the schema the program expects. UpdateDB reads the version stored in
 * the file, runs each later step in a transaction of its own and then lets CompleteSchema create
 * late tables and indexes, even when no step was due. The steps look for existing columns first,
 * so they also cope with files that already have part of a change. FixDB is a separate repair of
 * data, remembered in the settings and not in the file. HasWholeSchema only compares names and
 * changes nothing.
 */
using Pelvora.Core;
using Pelvora.KVARONativeLib;

namespace Pelvora.Storage;

public sealed partial class DbManager
{
    /// <summary>
    /// Raise this together with a new case in RunStep: a number without a case does nothing there,
    /// yet is still recorded as done.
    /// </summary>
    private const int m_CurrentDBVersion = 6;

    /// <summary>Brings an older file to the current schema, step by step. A failed step is undone and tried again at the next start.</summary>
    public bool UpdateDB()
    {
        try
        {
            // A file at version 3 runs steps 4, 5 and 6; one at version 6 starts at 7 and runs
            // none.
            for (var step = ReadVersion() + 1; step <= m_CurrentDBVersion; step++)
            {
                // Stops at the first failure, because a later step would record its higher number
                // and the failed one would never be run again.
                if (!ExecuteDBUpdate(step))
                    return false;
            }

            return CompleteSchema();
        }
        catch (SqliteException ex)
        {
            // Catches failures of reading the version and of CompleteSchema; those of a step are
            // already handled in ExecuteDBUpdate.
            return Fail("Fehler in UpdateDB:", ex);
        }
    }

    /// <summary>Once per installation: rooms written by old versions hold "True" and "False". Their projects count as edited then.</summary>
    public bool FixDB()
    {
        if (SettingsManager.Instance.DBFixRaumBool)
            return true;

        try
        {
            using var transaction = OpenTransaction();
            // Has to run before the two updates below: it finds the projects by the very texts
            // that they replace.
            SqliteConnection.ExecuteNonQueryWithBind(
                "UPDATE Projekt SET StampEdit = ? WHERE UUID IN (SELECT Haus.Projekt_UUID FROM Raum " +
                "JOIN Geschoss ON Geschoss.UUID = Raum.Geschoss_UUID JOIN Haus ON Haus.UUID = Geschoss.Haus_UUID " +
                "WHERE Raum.Beheizt IN ('True', 'False'))", [GetDateTimeSQLite()], []);
            SqliteConnection.ExecuteNonQuery("UPDATE Raum SET Beheizt = '1' WHERE Beheizt = 'True'");
            SqliteConnection.ExecuteNonQuery("UPDATE Raum SET Beheizt = '0' WHERE Beheizt = 'False'");
            transaction.Commit();
            // Set only after the commit, so that a failed repair is tried again at the next call.
            SettingsManager.Instance.DBFixRaumBool = true;
            return true;
        }
        catch (SqliteException ex)
        {
            Logger.Instance.Log_Error("Fehler in FixDB: " + ex.Message);
            return false;
        }
    }

    /// <summary>
    /// SQLite reports 0 for a file in which no version was ever set, so such a file begins with
    /// step 1.
    /// </summary>
    private int ReadVersion() => ReadNumber(SqliteConnection, "user_version");

    private bool ExecuteDBUpdate(int step)
    {
        try
        {
            using var transaction = OpenTransaction();
            RunStep(step);
            // Inside the transaction: a crash leaves either the old version or the whole step.
            SqliteConnection.ExecuteNonQuery($"PRAGMA user_version = {step}");
            transaction.Commit();
            Logger.Instance.Log($"Update der Datenbank auf Version {step} ausgeführt!");
            return true;
        }
        catch (SqliteException ex)
        {
            return Fail($"Fehler in ExecuteDBUpdate (Nr. {step}:", ex);
        }
    }

    private void RunStep(int step)
    {
        switch (step)
        {
            case 1:
                AlterAddColumnIfIsMissing("ProjektState", "Dachfenster_Bearbeitet", "INTEGER");
                break;
            case 2:
                AlterAddColumnIfIsMissing("Projekt", "AppVersion", "INTEGER");
                break;
            case 3:
                // Existing projects read 2 here; columns added without a default read NULL in
                // existing rows.
                AlterAddColumnIfIsMissing("Projekt", "BauflaechenGroesse", "INTEGER DEFAULT 2");
                break;
            case 4:
                AlterAddColumnIfIsMissing("Heizung", "Raum_CAD_UUID", "VARCHAR(36)");
                AlterAddColumnIfIsMissing("Tuer", "Wand_CAD_UUID", "VARCHAR(36)");
                AlterAddColumnIfIsMissing("Fenster", "Wand_CAD_UUID", "VARCHAR(36)");
                AlterAddColumnIfIsMissing("Wand", "Json", "TEXT");
                AlterAddColumnIfIsMissing("Wand", "SortNum", "INTEGER");
                AlterAddColumnIfIsMissing("Tuer", "Json", "TEXT");
                AlterAddColumnIfIsMissing("Fenster", "Json", "TEXT");
                break;
            case 5:
                RebuildMedia();
                break;
            case 6:
                AddFormCapture();
                break;
        }
    }

    /// <summary>Photos once belonged to projects only; now any record can own them.</summary>
    private void RebuildMedia()
    {
        // Rebuilds only a table that has the old column and lacks the new one. Returning early
        // still lets the caller record step 5 as done.
        if (!DoesColumnExist("Media", "Projekt_UUID") || DoesColumnExist("Media", "Owner_UUID"))
        {
            Logger.Instance.Log("DBUpdate auf Version 5 nicht benötigt, neue Mediatabelle schon vorhanden");
            return;
        }

        SqliteConnection.ExecuteNonQuery("ALTER TABLE Media RENAME TO Media_temp");
        SqliteConnection.ExecuteNonQuery(RecordTable("Media",
            "Owner_UUID VARCHAR(36) NOT NULL, OwnerType INTEGER, InfoDesc VARCHAR(255), MimeType VARCHAR(255), Content BLOB"));
        // Owner_UUID refuses NULL, so a photo without a project gets an empty text instead of
        // failing the whole step. The IDs are kept because LoadFotoRows sorts by them.
        SqliteConnection.ExecuteNonQuery(
            "INSERT INTO Media(ID, UUID, Owner_UUID, OwnerType, Content, StampCreate, StampEdit, StampAdded) " +
            "SELECT ID, UUID, IFNULL(Projekt_UUID, ''), OwnerType, Content, StampCreate, StampEdit, StampAdded FROM Media_temp");
        // LoadFotoRows lists only rows with this type; without it the carried-over photos would
        // vanish from their project.
        SqliteConnection.ExecuteNonQuery("UPDATE Media SET MimeType='1'");
        SqliteConnection.ExecuteNonQuery("DROP TABLE Media_temp");
        // The old table took its index along.
        SqliteConnection.ExecuteNonQuery(TableDefinition()["media_id_idx"]);
    }

    private void AddFormCapture()
    {
        // The update belongs inside the check: it touches every project and would overwrite values
        // already chosen if the column was there before.
        if (!DoesColumnExist("Projekt", "AufnahmeTyp"))
        {
            AlterAddColumnIfIsMissing("Projekt", "AufnahmeTyp", "INTEGER");
            SqliteConnection.ExecuteNonQuery("UPDATE Projekt SET AufnahmeTyp='1'");
        }

        AlterAddColumnIfIsMissing("Heizkreis", "DiffdruckVorhanden", "BOOL");
        AlterAddColumnIfIsMissing("Heizkreis", "DiffdruckVon", "INTEGER");
        AlterAddColumnIfIsMissing("Heizkreis", "DiffdruckBis", "INTEGER");
        AlterAddColumnIfIsMissing("Heizkreis", "UeberstromventilVorhanden", "BOOL");
        AlterAddColumnIfIsMissing("Heizkreis", "UeberstromventilAnsprechpunkt", "INTEGER");
        SqliteConnection.ExecuteNonQuery(s_sondereinbau);
        SqliteConnection.ExecuteNonQuery(s_bauteilTervana);
    }

    /// <summary>
    /// SQLite refuses to add a column twice, hence the check. The table must exist: a missing one
    /// looks like a missing column, and the ALTER then throws and fails the step.
    /// </summary>
    private void AlterAddColumnIfIsMissing(string table, string column, string columnType)
    {
        if (DoesColumnExist(table, column))
        {
            Logger.Instance.Log($"Column '{column}' in Table '{table}' already Existed");
            return;
        }

        SqliteConnection.ExecuteNonQuery($"ALTER TABLE {table} ADD COLUMN {column} {columnType}");
        Logger.Instance.Log($"Added Column '{column}' to Table '{table}'");
    }

    private bool DoesColumnExist(string table, string column) =>
        SqliteConnection.ExecuteQuery($"PRAGMA table_info('{table}');").Rows.Any(row => row.GetText("name") == column);

    /// <summary>Adds the indexes without which each change and each look-up would read its whole table.</summary>
    private bool CompleteSchema()
    {
        using var transaction = OpenTransaction();
        // Older programs counted the last step as done even when a table of it could not be made.
        SqliteConnection.ExecuteNonQuery(s_sondereinbau);
        SqliteConnection.ExecuteNonQuery(s_bauteilTervana);
        // An index is recognised by its name alone, so one that exists is left as it is even if
        // its place in LookUpIndexes has changed.
        foreach (var (name, place) in LookUpIndexes())
            SqliteConnection.ExecuteNonQuery($"CREATE INDEX IF NOT EXISTS {name} ON {place}");
        transaction.Commit();
        return true;
    }

    /// <summary>
    /// True when every expected name is in the file; further tables or indexes do no harm. Columns
    /// are not compared, so this says nothing about the version steps.
    /// </summary>
    private bool HasWholeSchema()
    {
        var names = SqliteConnection.ExecuteQuery("SELECT name FROM sqlite_master").Rows.Select(row => row.GetText("name")!).ToHashSet();
        return names.IsSupersetOf(["Sondereinbau", "Bauteil_Tervana", .. TableDefinition().Keys, .. LookUpIndexes().Select(index => index.Name)]);
    }

    /// <summary>
    /// A table T with the owner column P yields ix_T_UUID on T (UUID) and ix_T_P on T (P).
    /// HeizkreisRaum gets indexes on its owners only, as its rows are stored without a Guid.
    /// CompleteSchema and HasWholeSchema both draw on this list, so the names they create and
    /// expect agree.
    /// </summary>
    private static IEnumerable<(string Name, string Place)> LookUpIndexes() =>
        from table in s_parents
        let columns = table.Table == "HeizkreisRaum" ? table.Owners : ["UUID", .. table.Owners, .. table.Others]
        from column in columns
        select ($"ix_{table.Table}_{column}", $"{table.Table} ({column})");
}
