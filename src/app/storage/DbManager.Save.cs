using Pelvora.Core;
using Pelvora.KVARONativeLib;

namespace Pelvora.Storage;

// The write of one property: its column, the row's edit stamp and that of the open project, on the disk when the call returns. Nothing is
// written while a record loads itself (pInitDBValues). A refused write is an exception.
public sealed partial class DbManager
{
    /// <summary>The project that a change counts for: the open one, or none while one is being loaded.</summary>
    private Guid ProjektInArbeit => MainManager.Instance.InitPhase ? Guid.Empty : EditedProject();

    public void Save2DB(string pField, string? pValue, string pTableName, Guid pUUID, bool pInitDBValues)
    {
        if (!pInitDBValues)
            Save2DB(pField, pValue, pTableName, pUUID);
    }

    public void Save2DB(string pField, bool pValue, string pTableName, Guid pUUID, bool pInitDBValues) =>
        Save2DB(pField, StoredValue.Format(pValue), pTableName, pUUID, pInitDBValues);

    /// <summary>Also for enumerations, by their number.</summary>
    public void Save2DB(string pField, int pValue, string pTableName, Guid pUUID, bool pInitDBValues) =>
        Save2DB(pField, StoredValue.Format(pValue), pTableName, pUUID, pInitDBValues);

    public void Save2DB(string pField, float pValue, string pTableName, Guid pUUID, bool pInitDBValues) =>
        Save2DB(pField, StoredValue.Format(pValue), pTableName, pUUID, pInitDBValues);

    public void Save2DB(string pField, double pValue, string pTableName, Guid pUUID, bool pInitDBValues) =>
        Save2DB(pField, StoredValue.Format(pValue), pTableName, pUUID, pInitDBValues);

    public void Save2DB(string pField, Guid pValue, string pTableName, Guid pUUID, bool pInitDBValues) =>
        Save2DB(pField, StoredValue.Format(pValue), pTableName, pUUID, pInitDBValues);

    public void Save2DB(string pField, DateTime? pValue, string pTableName, Guid pUUID, bool pInitDBValues) =>
        Save2DB(pField, pValue is { } date ? GetDateTimeSQLite(date) : "", pTableName, pUUID, pInitDBValues);

    public void Save2DB(string pField, byte[]? pValue, string pTableName, Guid pUUID, bool pInitDBValues) =>
        SaveBlob2DB(pField, pValue, pTableName, pUUID, pInitDBValues);

    public void Save2DB(string pField, SerializableDecimal pValue, string pTableName, Guid pUUID, bool pInitDBValues) =>
        Save2DB(pField, pValue.ToDBNumberFormatString(), pTableName, pUUID, pInitDBValues);

    public void Save2DB(string pField, SerializableGuid pValue, string pTableName, Guid pUUID, bool pInitDBValues) =>
        Save2DB(pField, pValue.ToString(), pTableName, pUUID, pInitDBValues);

    public void Save2DB(string pField, string? pValue, string pTableName, Guid pUUID) =>
        Save(TextRequest(pField, pValue, pTableName, pUUID), "Save2DB", ProjektInArbeit);

    /// <summary>What somebody may be typing. While the disk is full or the file locked it is no exception: <see cref="RefusedTexts"/> keeps
    /// the text and tries again. Within a transaction it is one, since the whole group is undone.</summary>
    public void SaveText(string pField, string? pValue, string pTableName, Guid pUUID)
    {
        var projekt = ProjektInArbeit;
        var isAlone = m_transactionCounter == 0;
        try
        {
            Save2DB(pField, pValue, pTableName, pUUID);
        }
        catch (SqliteException ex) when (isAlone && ex.IsPassing)
        {
            RefusedTexts.Instance.Add(pUUID, pField, pValue ?? "", ex.IsLocked, SaveAgain);
        }

        bool SaveAgain()
        {
            try
            {
                // Another project may be open by then.
                Save(TextRequest(pField, pValue, pTableName, pUUID), "Save2DB", projekt);
                return true;
            }
            catch (SqliteException)
            {
                return false; // is in the log
            }
        }
    }

    public void SaveBlob2DB(string pField, byte[]? blob, string pTableName, Guid pUUID, bool pInitDBValues)
    {
        if (!pInitDBValues)
            Save(BlobRequest(pField, blob, pTableName, pUUID), "SaveBlob2DB", ProjektInArbeit);
    }

    /// <summary>Leaves the edit stamps of the row and of the project alone.</summary>
    public void Save2DBWithoutEdit(string pField, string? pValue, string pTableName, Guid pUUID, bool pInitDBValues)
    {
        if (!pInitDBValues)
            Update(TextRequest(pField, pValue, pTableName, pUUID), false, "Save2DBWithoutEdit");
    }

    /// <summary>Leaves the edit stamps of the row and of the project alone.</summary>
    public void SaveBlob2DBWithoutEdit(string pField, byte[]? blob, string pTableName, Guid pUUID, bool pInitDBValues)
    {
        if (!pInitDBValues)
            Update(BlobRequest(pField, blob, pTableName, pUUID), false, "SaveBlob2DBWithoutEdit");
    }

    /// <summary>Something in a project has been edited. Within a transaction it may still be taken back.</summary>
    public event Action? ProjektEdited;

    /// <summary>The open project counts as edited now, unless it is just being loaded.</summary>
    public void StampProjekt() => StampProjekt(ProjektInArbeit);

    public void StampProjekt(Guid pProjektUUID)
    {
        if (pProjektUUID == Guid.Empty)
            return;

        Save2DBWithoutEdit("StampEdit", GetDateTimeSQLite(), "Projekt", pProjektUUID, false);
        ProjektEdited?.Invoke();
    }

    private static dbCRUD TextRequest(string column, string? value, string table, Guid uuid) =>
        new() { TableName = table, UUID = StoredValue.Format(uuid), Keys = [column], Values = [value] };

    private static dbCRUD BlobRequest(string column, byte[]? value, string table, Guid uuid) =>
        new() { TableName = table, UUID = StoredValue.Format(uuid), BlobKeys = [column], BlobValues = [value] };

    private void Save(dbCRUD request, string operation, Guid projekt)
    {
        // Both rows with one write to the disk. That of a project bears the stamp which loading leaves alone.
        using var transaction = m_transactionCounter == 0 ? OpenTransaction() : null;
        Update(request, request.TableName != "Projekt" || !MainManager.Instance.InitPhase, operation);
        StampProjekt(projekt);
        transaction?.Commit();
    }

    private void Update(dbCRUD request, bool isEdit, string operation)
    {
        try
        {
            Update(request, isEdit);
        }
        catch (SqliteException)
        {
            Logger.Instance.Log_Error($"Warnung - {request.TableName}-{operation}: Der Datensatz konnte nicht upgedated werden!");
            throw;
        }
    }
}
