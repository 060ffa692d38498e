using Pelvora.Storage;

namespace Pelvora.Model;

/// <summary>What may have a circulation pump of its own: the heat generator or a heating circuit.</summary>
/// <param name="pumpenSpalte">The column of a pump that names its owner.</param>
public abstract class PumpenRecord(string table, string pumpenSpalte) : Record(table)
{
    public Heizkreispumpe? Pumpe { get; private set; }

    /// <summary>Switched on, it brings the first pump of the catalogue; switched off, the pump is deleted. Throws when that is refused.</summary>
    public bool Pumpe_Vorhanden
    {
        get => Pumpe is not null;
        set
        {
            if (value == Pumpe_Vorhanden)
                return;
            if (Pumpe?.Delete() is false)
                throw new SqliteException("The pump could not be deleted.");

            Pumpe = value ? new Heizkreispumpe(this, pumpenSpalte) : null;
            RaiseChanged();
        }
    }

    // Only the first one counts, if an old file has more.
    private protected void LoadPumpe() =>
        Pumpe = ReadChildren(Heizkreispumpe.Table, pumpenSpalte, UUID) is [var row, ..] ? new Heizkreispumpe(this, row) : null;
}
