namespace Pelvora.Storage;

/// <summary>One request to a table: the columns to write and the rows it is about, by <see cref="UUID"/> or, when that is empty, by <see
/// cref="ForeignField"/> = <see cref="ForeignUUID"/>.</summary>
public sealed class dbCRUD
{
    public string TableName = "";
    public List<string> Keys = [];
    public List<string?> Values = [];
    public List<string> BlobKeys = [];
    public List<byte[]?> BlobValues = [];
    public string UUID = "";
    public string ForeignUUID = "";
    public string ForeignField = "";

    public dbCRUD()
    {
    }

    public dbCRUD(
        string pTableName,
        List<string>? pKeys,
        List<string?>? pValues,
        List<string>? pBlobKeys,
        List<byte[]?>? pBlobValues,
        string pUUIDValue,
        string pForeignField,
        string pForeignUUIDValue)
    {
        TableName = pTableName;
        Keys = pKeys ?? [];
        Values = pValues ?? [];
        BlobKeys = pBlobKeys ?? [];
        BlobValues = pBlobValues ?? [];
        UUID = pUUIDValue;
        ForeignField = pForeignField;
        ForeignUUID = pForeignUUIDValue;
    }

    /// <summary>One row of a table.</summary>
    public static dbCRUD Row(string table, Guid uuid) => new() { TableName = table, UUID = StoredValue.Format(uuid) };

    /// <summary>The rows of a table that name this parent.</summary>
    public static dbCRUD Children(string table, string foreignField, Guid parent) =>
        new() { TableName = table, ForeignField = foreignField, ForeignUUID = StoredValue.Format(parent) };
}
