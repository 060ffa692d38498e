using Pelvora.KVARONativeLib;

namespace Pelvora.Storage;

// Reads stored texts back. Numbers, and dates that may be missing, are read straight from a DbRow.
public sealed partial class DbManager
{
    public string GetDateTimeSQLite(DateTime pDateTime) => StoredValue.Format(pDateTime);

    public string GetDateTimeSQLite() => StoredValue.Format(DateTime.Now);

    /// <summary>Files hold "1" and, from whole-row writes of older versions, "True".</summary>
    public bool GetSQLiteBoolValue(string? strValue) => strValue is "1" or "True";

    /// <summary>The local time; now for a missing or unreadable date. Stamps are read with <see cref="GetNullableDBDate"/>.</summary>
    public DateTime GetDBDate(string? pDBDateString) => GetNullableDBDate(pDBDateString) ?? DateTime.Now;

    public DateTime? GetNullableDBDate(string? pDBDateString) =>
        pDBDateString is not null && StoredValue.TryParse(pDBDateString, out DateTime date) ? date : null;

    /// <summary>The empty Guid for a missing or unreadable text.</summary>
    public Guid GetValidGuid(string? pGuid)
    {
        if (string.IsNullOrEmpty(pGuid))
            return Guid.Empty;

        if (!Guid.TryParse(pGuid, out var guid))
            Logger.Instance.Log("Unlesbare Guid in der Datenbank: leere Guid verwendet");
        return guid;
    }
}
