using Pelvora.Storage;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Model;

/// <summary>A wall of a drawn room: a box in metres, x to the right, y up, z towards the back.
/// Where two rooms meet, each has its own wall, in the same place.</summary>
public sealed class RaumWand : Record
{
    private const string Table = "Wand";

    // Single precision, as every wall of this table has it.
    private const double UWertAussen = 0.4f;
    private const double UWertInnen = 2;

    internal RaumWand(Raum raum, DbRow row)
        : base(Table)
    {
        ParentRaum = raum;
        Load(row);
    }

    public Raum ParentRaum { get; }

    [Column] public Guid Raum_UUID { get; private set; }

    /// <summary>Its place on the way round the room.</summary>
    [Column] public int SortNum { get; internal set => Set(ref field, value); }

    [Column]
    public WandAusrichtung Ausrichtung
    {
        get;
        internal set
        {
            if (Set(ref field, value) && !IsLoading)
                Name = $"Wand_{value}_{UUID}";
        }
    }

    [Column] public string Name { get; private set => Set(ref field, value); } = "";

    /// <summary>Clear length. A wall without one could not be shown: it becomes 0.1 m longer.</summary>
    [Column("Wandlaenge")] public decimal Laenge { get; internal set => Set(ref field, value <= 0 ? value + 0.1m : value); }

    [Column] public decimal PositionX { get; internal set => Set(ref field, value); }
    [Column] public decimal PositionY { get; internal set => Set(ref field, value); }
    [Column] public decimal PositionZ { get; internal set => Set(ref field, value); }
    [Column] public decimal ScaleX { get; internal set => Set(ref field, value); }
    [Column] public decimal ScaleY { get; internal set => Set(ref field, value); }
    [Column] public decimal ScaleZ { get; internal set => Set(ref field, value); }
    [Column("U_Wert")] public double UWert { get; set => Set(ref field, value); }

    /// <summary>Choosing one presets the U-value.</summary>
    [Column]
    public Bauteil_Angrenztyp Angrenztyp
    {
        get;
        set
        {
            if (Set(ref field, value) && !IsLoading)
                UWert = value == Bauteil_Angrenztyp.Innen ? UWertInnen : UWertAussen;
        }
    }

    [Column] public Bauteil_Angrenzart Angrenzart { get; set => Set(ref field, value); }

    /// <summary>The wall line of the last export to a CAD program.</summary>
    [Column] public string? Json { get; set => Set(ref field, value); }
}
