using System.Runtime.CompilerServices;
using Pelvora.Core;
using Pelvora.KVARONativeLib;
using Pelvora.Storage;

namespace Pelvora.Model;

/// <summary>One row of the project database. A property marked with <see cref="ColumnAttribute"/> is read with the row and written by its
/// setter: there is no save step. A record without a row keeps the empty Guid and lives in memory only.</summary>
public abstract class Record(string table)
{
    // Values that are written together.
    private dbCRUD? m_group;

    public Guid UUID { get; private set; }

    public DateTime StampCreate { get; private set; }

    /// <summary>When the row was last changed before it was loaded; that of a project by a change anywhere in it.</summary>
    public DateTime StampEdit { get; private set; }

    /// <summary>What it should have followed was refused when it was opened.</summary>
    public bool IsBehind { get; private set; }

    /// <summary>The row is being read: setters store the value and write nothing.</summary>
    protected bool IsLoading { get; private set; }

    /// <summary>The record is new: its defaults are gathered and written together.</summary>
    protected bool IsWritingDefaults { get; private set; }

    /// <summary>A change of it is one of the open project.</summary>
    private protected virtual bool IsOfProjekt => true;

    /// <summary>What this record is a part of. Its followers hear what changes here too.</summary>
    private protected virtual Record? Owner => null;

    private RecordColumns Columns => RecordColumns.Of(GetType());

    /// <summary>A stored property or a list of children has changed, with its name, here or in a part of this record.
    /// Panels and the 3D scene follow it.</summary>
    public event Action<Record, string>? Changed;

    /// <summary>Reads again when the row was last changed.</summary>
    public void LoadStampEdit() => StampEdit = Read(nameof(StampEdit))?.GetDate(nameof(StampEdit)) ?? StampEdit;

    /// <summary>Removes the row with everything below it; its owner drops the record only when this is true.</summary>
    public virtual bool Delete()
    {
        try
        {
            using var transaction = DbManager.Instance.OpenTransaction();
            DbManager.Instance.DeleteWithChildren(table, UUID);
            DbManager.Instance.StampProjekt();
            transaction.Commit();
            return true;
        }
        catch (SqliteException ex)
        {
            Logger.Instance.Log_Error($"Fehler in Delete ({table}): {ex.Message}");
            return false;
        }
    }

    /// <summary>Deletes a record of a list. False, and nothing changes, when it is not in the list or the database refuses.</summary>
    protected static bool Delete<T>(List<T> records, T record)
        where T : Record => records.Contains(record) && record.Delete() && records.Remove(record);

    /// <summary>The same, of a list whose changes others follow.</summary>
    protected bool Delete<T>(List<T> records, T record, string property)
        where T : Record
    {
        if (!Delete(records, record))
            return false;

        RaiseChanged(property);
        return true;
    }

    /// <summary>One cell of the row as it is now, in a row of its own; none when the row is gone.</summary>
    protected DbRow? Read(string column) => DbManager.Instance.LoadCell(column, table, UUID);

    /// <summary>The rows below a parent. None means that there are none, so that they may be made: a failed reading throws.</summary>
    protected static IReadOnlyList<DbRow> ReadChildren(string table, string foreignField, Guid parent) =>
        DbManager.Instance.LoadDbByForeignKey(table, foreignField, parent);

    /// <summary>A new row with all defaults and then setValues, in one transaction. Throws when it is refused.
    /// What is made without the user having changed anything is made within <see cref="MainManager.BeginInitPhase"/>.
    /// The row gets a new Guid unless one is given.</summary>
    protected void Insert(string foreignKey, Guid parent, Action? setValues = null, Guid uuid = default)
    {
        using var transaction = DbManager.Instance.OpenTransaction();
        if (MainManager.Instance.InitPhase)
            DbManager.Instance.ConfirmMissing(table);
        var parentText = foreignKey.Length > 0 ? StoredValue.Format(parent) : "";
        var given = uuid == Guid.Empty ? "" : StoredValue.Format(uuid);
        var stored = DbManager.Instance.Insert2DB(table, foreignKey, parentText, given);
        Load(new DbRow { ["UUID"] = StoredValue.Format(stored), [foreignKey] = parentText });
        StampCreate = StampEdit = DateTime.Now;
        IsWritingDefaults = true;
        try
        {
            WriteTogether(isEdit: false, () =>
            {
                SetDefaultValues();
                setValues?.Invoke();
            });
        }
        finally
        {
            IsWritingDefaults = false;
        }

        DbManager.Instance.StampProjekt();
        transaction.Commit();
    }

    /// <summary>Several values with one write to the row. Throws when it is refused; the record then holds again what the file holds.</summary>
    /// <param name="isEdit">Somebody has entered them.</param>
    protected void SetTogether(Action setValues, bool isEdit = true)
    {
        if (m_group is not null)
        {
            // Part of more that is written together.
            setValues();
            return;
        }

        try
        {
            using var transaction = DbManager.Instance.OpenTransaction();
            WriteTogether(isEdit, setValues);
            DbManager.Instance.StampProjekt();
            transaction.Commit();
        }
        catch (SqliteException)
        {
            TakeBack();
            throw;
        }
    }

    /// <summary>Values of others that a record follows when it is opened, until somebody has edited it. Where they are refused it stays as it
    /// is, and <see cref="IsBehind"/>: the next opening tries again.</summary>
    protected void TakeOver(Action setValues)
    {
        if (StampEdit != StampCreate)
            return;

        try
        {
            SetTogether(setValues, isEdit: false);
        }
        catch (SqliteException ex) when (!ex.IsDamage)
        {
            // The log has the reason.
            IsBehind = true;
        }
    }

    /// <summary>Takes over whatever a record of the same kind holds that others have not: of an element its values, not its place.</summary>
    protected void CopyValues(Record from) => Columns.Copy(from, this);

    /// <summary>Reads the row with this Guid; without one the record keeps its initial values.</summary>
    protected void Load(Guid uuid) => Load(DbManager.Instance.LoadDb(uuid, table));

    /// <summary>As <see cref="Reload"/>, and who has heard of the change hears of that.</summary>
    internal void TakeBack()
    {
        Reload();
        RaiseChanged("");
    }

    /// <summary>After a refused transaction: the record holds again what the file holds.</summary>
    internal void Reload()
    {
        if (DbManager.Instance.LoadDb(UUID, table) is { Count: > 0 } row)
            Load(row);
    }

    protected void Load(DbRow row)
    {
        IsLoading = true;
        try
        {
            UUID = row.GetGuid("UUID");
            StampCreate = row.GetDate("StampCreate") ?? default;
            StampEdit = row.GetDate("StampEdit") ?? default;
            Columns.Load(this, row);
        }
        finally
        {
            IsLoading = false;
        }
    }

    /// <summary>Assigns the values that a new record begins with, through its setters.</summary>
    protected virtual void SetDefaultValues()
    {
    }

    /// <summary>Compares, writes the property's column and holds the value. True when it was a change, which reading a row is not.
    /// Throws when the value is refused, and holds the former one; only a text stays, until there is room for it again.</summary>
    /// <param name="isChoice">A text that is chosen, not typed: it is refused like a number.</param>
    protected bool Set<T>(ref T held, T value, [CallerMemberName] string property = "", bool isChoice = false)
    {
        if (EqualityComparer<T>.Default.Equals(held, value) && !IsWritingDefaults)
            return false;
        if (!IsLoading && UUID != Guid.Empty)
            Write(Columns.ColumnOf(property), value, typeof(T) == typeof(string) && !isChoice);
        held = value;
        if (IsLoading)
            return false;

        RaiseChanged(property);
        return true;
    }

    /// <summary>A day that was chosen. At midnight it would be the day before for a reader further west.</summary>
    protected DateTime AtNoon(DateTime day) => IsLoading ? day : day.Date.AddHours(12);

    protected internal void RaiseChanged([CallerMemberName] string property = "")
    {
        // First all forget what they had worked out, then the followers ask.
        for (var record = this; record is not null; record = record.Owner)
            record.OnChanged(this, property);
        for (var record = this; record is not null; record = record.Owner)
            record.Changed?.Invoke(this, property);
    }

    /// <summary>This record or a part of it has changed, and nobody knows yet.</summary>
    private protected virtual void OnChanged(Record part, string property)
    {
    }

    private void WriteTogether(bool isEdit, Action setValues)
    {
        var group = m_group = new dbCRUD { TableName = table, UUID = StoredValue.Format(UUID) };
        try
        {
            setValues();
        }
        finally
        {
            m_group = null;
        }

        if (group.Keys.Count + group.BlobKeys.Count > 0)
            DbManager.Instance.Update(group, isEdit);
    }

    // Not generic, like what it calls: the first value of each type would have to wait for its own version of them.
    private void Write(string column, object? value, bool isText)
    {
        using var init = IsOfProjekt ? null : MainManager.Instance.BeginInitPhase();
        if (m_group is null)
        {
            if (value is byte[] bytes)
                DbManager.Instance.SaveBlob2DB(column, bytes, table, UUID, false);
            else if (isText)
                DbManager.Instance.SaveText(column, (string?)value, table, UUID);
            else
                DbManager.Instance.Save2DB(column, Text(value), table, UUID);
        }
        else if (value is byte[] bytes)
        {
            m_group.BlobKeys.Add(column);
            m_group.BlobValues.Add(bytes);
        }
        else
        {
            m_group.Keys.Add(column);
            m_group.Values.Add(Text(value));
        }
    }

    private static string? Text(object? value) => value switch
    {
        null => null,
        string text => text,
        bool yes => StoredValue.Format(yes),
        Enum choice => StoredValue.Format(Convert.ToInt32(choice)),
        int number => StoredValue.Format(number),
        float number => StoredValue.Format(number),
        double number => StoredValue.Format(number),
        decimal number => ((SerializableDecimal)number).ToDBNumberFormatString(),
        SerializableDecimal number => number.ToDBNumberFormatString(),
        Guid guid => StoredValue.Format(guid),
        SerializableGuid guid => guid.ToString(),
        DateTime date => StoredValue.Format(date),
        _ => throw new NotSupportedException($"No column can hold a {value.GetType().Name}."),
    };
}
