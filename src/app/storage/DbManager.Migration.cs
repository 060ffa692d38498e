namespace Pelvora.Storage;

public sealed partial class DbManager
{
    // What records look up rows by. Without these indexes each change would read its whole table.
    private static readonly (string Table, string[] Columns)[] s_lookups =
    [
        ("Projekt", ["UUID"]),
        ("Adresse", ["UUID", "Projekt_UUID"]),
        ("Notiz", ["UUID", "Projekt_UUID"]),
        ("Media", ["UUID", "Owner_UUID"]),
        ("Haus", ["UUID", "Projekt_UUID"]),
        ("Bauteil", ["UUID", "Haus_UUID"]),
        ("Wand", ["UUID", "Geschoss_UUID", "Raum_UUID"]),
        ("Geschoss", ["UUID", "Haus_UUID"]),
        ("Dach", ["UUID", "Haus_UUID"]),
        ("Fenster", ["UUID", "Wand_UUID", "Wand2_UUID", "Vorlage_Haus_UUID"]),
        ("Anlagentechnik", ["UUID", "Haus_UUID"]),
        ("Verbrauch", ["UUID", "Anlagentechnik_UUID"]),
        ("ProjektState", ["UUID", "Projekt_UUID"]),
        ("Raum", ["UUID", "Geschoss_UUID"]),
        ("Tuer", ["UUID", "Wand_UUID", "Wand2_UUID", "Vorlage_Haus_UUID"]),
        ("Heizung", ["UUID", "Wand_UUID", "Raum_CAD_UUID", "Heizkreis_UUID", "Verteiler_UUID", "Vorlage_Haus_UUID"]),
        ("Waermeerzeuger", ["UUID", "Haus_UUID"]),
        ("Heizkreis", ["UUID", "Haus_UUID"]),
        ("Heizkreispumpe", ["UUID", "Heizkreis_UUID", "Waermeerzeuger_UUID"]),
        ("HeizkreisRaum", ["Heizkreis_UUID", "Raum_UUID"]),
        ("Verteiler", ["UUID", "Heizkreis_UUID"]),
        ("Sondereinbau", ["UUID", "Heizkreis_UUID"]),
        ("Bauteil_Tervana", ["UUID", "Raum_UUID", "Raum2_UUID", "Parent_Bauteil_UUID"]),
    ];

    /// <summary>
    /// Brings an older file to the current schema, step by step. A failed step is undone and tried again at the next start.
    /// A file of a newer version is used as it is.
    /// </summary>
    public bool UpdateDB()
    {
        try
        {
            for (var step = ReadVersion() + 1; step <= m_CurrentDBVersion; step++)
            {
                if (!ExecuteDBUpdate(step))
                    return false;
            }

            return ReadVersion() > m_CurrentDBVersion || CreateLookupIndexes();
        }
        catch (SqliteException ex)
        {
            StorageLog.Error("Fehler in UpdateDB:" + ex.Message);
            return false;
        }
    }

    private int ReadVersion() => SqliteConnection.ExecuteQuery("PRAGMA user_version").Rows[0].GetInt("user_version");

    private bool ExecuteDBUpdate(int step)
    {
        try
        {
            using var transaction = OpenTransaction();
            RunStep(step);
            // Inside the transaction: a crash leaves either the old version or the whole step.
            SqliteConnection.ExecuteNonQuery($"PRAGMA user_version = {step}");
            transaction.Commit();
            StorageLog.Info($"Update der Datenbank auf Version {step} ausgeführt!");
            return true;
        }
        catch (SqliteException ex)
        {
            StorageLog.Error($"Fehler in ExecuteDBUpdate (Nr. {step}:{ex.Message}");
            return false;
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
        if (!DoesColumnExist("Media", "Projekt_UUID") || DoesColumnExist("Media", "Owner_UUID"))
        {
            StorageLog.Info("DBUpdate auf Version 5 nicht benötigt, neue Mediatabelle schon vorhanden");
            return;
        }

        SqliteConnection.ExecuteNonQuery("ALTER TABLE Media RENAME TO Media_temp");
        SqliteConnection.ExecuteNonQuery(RecordTable("Media",
            "Owner_UUID VARCHAR(36) NOT NULL, OwnerType INTEGER, InfoDesc VARCHAR(255), MimeType VARCHAR(255), Content BLOB"));
        SqliteConnection.ExecuteNonQuery(
            "INSERT INTO Media(ID, UUID, Owner_UUID, OwnerType, Content, StampCreate, StampEdit, StampAdded) " +
            "SELECT ID, UUID, IFNULL(Projekt_UUID, ''), OwnerType, Content, StampCreate, StampEdit, StampAdded FROM Media_temp");
        SqliteConnection.ExecuteNonQuery("UPDATE Media SET MimeType='1'");
        SqliteConnection.ExecuteNonQuery("DROP TABLE Media_temp");
        // The old table took its index along.
        SqliteConnection.ExecuteNonQuery(TableDefinition()["media_id_idx"]);
    }

    private void AddFormCapture()
    {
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

    private void AlterAddColumnIfIsMissing(string table, string column, string columnType)
    {
        if (DoesColumnExist(table, column))
        {
            StorageLog.Warning($"Column '{column}' in Table '{table}' already Existed");
            return;
        }

        SqliteConnection.ExecuteNonQuery($"ALTER TABLE {table} ADD COLUMN {column} {columnType}");
        StorageLog.Info($"Added Column '{column}' to Table '{table}'");
    }

    private bool DoesColumnExist(string table, string column) =>
        SqliteConnection.ExecuteQuery($"PRAGMA table_info('{table}');").Rows.Any(row => row.GetText("name") == column);

    private bool CreateLookupIndexes()
    {
        using var transaction = OpenTransaction();
        foreach (var (table, columns) in s_lookups)
        {
            foreach (var column in columns)
                SqliteConnection.ExecuteNonQuery($"CREATE INDEX IF NOT EXISTS ix_{table}_{column} ON {table} ({column})");
        }

        transaction.Commit();
        return true;
    }
}
