/*
 * Stores the pump of a circuit or heat generator as a row of its own, holding a copy of the
 * catalogue values. An existing pump is loaded from its row; a new one is inserted under its owner
 * and then filled through SetData, which also serves later changes of pump.
 */
using Pelvora.Catalogues;
using Pelvora.Storage;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Model;

/// <summary>The circulation pump of a heating circuit or of the heat generator.</summary>
public sealed class Heizkreispumpe : Record
{
    internal const string Table = "Heizkreispumpe";

    internal Heizkreispumpe(PumpenRecord besitzer, DbRow row)
        : base(Table)
    {
        Besitzer = besitzer;
        Load(row);
    }

    /// <summary>A new one, the first of the catalogue.</summary>
    internal Heizkreispumpe(PumpenRecord besitzer, string spalte)
        : base(Table)
    {
        Besitzer = besitzer;
        // Row and catalogue values are committed together; if SetData throws, Commit is not
        // reached.
        using var transaction = DbManager.Instance.OpenTransaction();
        // spalte names the column that takes the owner's UUID, such as Heizkreis_UUID for a
        // circuit.
        Insert(spalte, besitzer.UUID);
        SetData(PumpList[0]);
        transaction.Commit();
    }

    /// <summary>The catalogue.</summary>
    public static IReadOnlyList<Pump_Data> PumpList => PumpenKatalog.PumpList;

    public PumpenRecord Besitzer { get; }

    [Column] public Guid Heizkreis_UUID { get; private set; }
    [Column] public Guid Waermeerzeuger_UUID { get; private set; }
    /// <summary>
    /// Callers change these five only through SetData, which keeps them matching one pump.
    /// </summary>
    [Column] public string Name { get; private set => Set(ref field, value); } = "";
    [Column] public string Hersteller { get; private set => Set(ref field, value); } = "";
    [Column] public Tervana_PumpenTyp Typ { get; private set => Set(ref field, value); }
    [Column] public Tervana_Nennweite Nennweite { get; private set => Set(ref field, value); }
    [Column] public Energielabel Energielabel { get; private set => Set(ref field, value); }

    /// <summary>It can be replaced.</summary>
    [Column] public bool Austauschbar { get; set => Set(ref field, value); }

    /// <summary>
    /// Built from the stored columns without a catalogue lookup, so a pump missing there still
    /// shows its values.
    /// </summary>
    public Pump_Data PumpData => new(Name, Hersteller, Typ, Nennweite, Energielabel);

    private protected override Record Owner => Besitzer;

    /// <summary>Makes it this pump of the catalogue.</summary>
    public void SetData(Pump_Data pumpe) => SetTogether(() =>
        (Name, Hersteller, Typ, Nennweite, Energielabel) = (pumpe.Name, pumpe.Hersteller, pumpe.Typ, pumpe.Nennweite, pumpe.Energielabel));
}
