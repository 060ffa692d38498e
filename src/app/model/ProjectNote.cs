/*
 * Keeps a note as one row whose setters write straight to the database, and tells listeners of a
 * changed heading or text only once Set has accepted the value.
 */
using Pelvora.Storage;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Model;

/// <summary>A titled text on a project or on one step of its capture.</summary>
public sealed class ProjectNote : Record
{
    private const string Table = "Notiz";

    /// <summary>
    /// Insert creates the row with its parent key and gathers these three assignments into one
    /// update, so even an empty body is written.
    /// </summary>
    public ProjectNote(Guid pProjektUUID, string pHeader, string pBody, ProgrammKontext pKontext)
        : base(Table) => Insert(nameof(Projekt_UUID), pProjektUUID, () =>
        {
            Header = pHeader;
            Body = pBody;
            OwnerType = pKontext;
        });

    public ProjectNote(DbRow pDataRow)
        : base(Table) => Load(pDataRow);

    [Column] public Guid Projekt_UUID { get; private set; }
    [Column("OwnerUUID")] public Guid Owner_UUID { get; private set; }

    /// <summary>The capture step it was written in.</summary>
    [Column] public ProgrammKontext OwnerType { get; set => Set(ref field, value); }

    [Column]
    public string Header
    {
        get;
        set
        {
            // Set is false for an equal value and while a row is read, so neither raises the
            // event.
            if (Set(ref field, value))
                OnHeaderChanged?.Invoke(value);
        }
    } = "";

    [Column]
    public string Body
    {
        get;
        set
        {
            if (Set(ref field, value))
                OnBodyChanged?.Invoke(value);
        }
    } = "";

    [Column] public int Type { get; set => Set(ref field, value); }

    public event Action<string>? OnHeaderChanged;

    public event Action<string>? OnBodyChanged;
}
