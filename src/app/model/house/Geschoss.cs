using Pelvora.Storage;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Model;

/// <summary>A storey: the cellar (number 0), a normal one (from 1 upwards) or one of the two in the attic, above the normal ones.</summary>
public sealed partial class Geschoss : PlacedRecord
{
    private const string Table = "Geschoss";

    private readonly List<Wand> m_waende = [];

    internal Geschoss(DbRow row)
        : base(Table) => Load(row);

    internal Geschoss(Guid haus, Geschosstyp typ, int sortNum, double lichteRaumHoehe, bool beheizt, bool isDrawn = false)
        : base(Table) => Insert(nameof(Haus_UUID), haus, () =>
        {
            (Geschosstyp, SortNum, LichteRaumHoehe, Beheizt, Active) = (typ, sortNum, lichteRaumHoehe, beheizt, true);
            if (!isDrawn)
                Place(sortNum);
        });

    [Column] public Guid Haus_UUID { get; private set; }
    [Column] public Geschosstyp Geschosstyp { get; private set => Set(ref field, value); }
    [Column] public int SortNum { get; internal set => Set(ref field, value); }

    /// <summary>The building has this storey; its walls follow.</summary>
    [Column("IsActive", Standard = true)]
    public bool Active
    {
        get;
        set
        {
            if (Set(ref field, value))
                ForWaende(wand => wand.Active = value);
        }
    }

    /// <summary>Its walls follow while the building has the storey.</summary>
    [Column("IsBeheizt", Standard = true)]
    public bool Beheizt
    {
        get;
        set
        {
            if (Set(ref field, value) && Active)
                ForWaende(wand => wand.Beheizt = value);
        }
    }

    [Column("LichteRaumhoehe")] public double LichteRaumHoehe { get; set => Set(ref field, value); }

    /// <summary>The floor plan of this storey has been drawn.</summary>
    [Column] public bool GrundrissErfasst { get; set => Set(ref field, value); }

    /// <summary>Only the ground storey has walls of its own.</summary>
    public IReadOnlyList<Wand> GeschossWaende => m_waende;

    /// <summary>The normal storey of the open house with that number.</summary>
    public static Geschoss? ByGeschossNr(int id) => DataManager.Instance.Current_Haus?.getGeschoss(id);

    /// <summary>In place of those it had.</summary>
    internal void Show(IEnumerable<Wand> waende)
    {
        m_waende.Clear();
        m_waende.AddRange(waende);
    }

    private void ForWaende(Action<Wand> change)
    {
        if (m_waende.Count == 0)
            return;

        using var transaction = DbManager.Instance.OpenTransaction();
        m_waende.ForEach(change);
        transaction.Commit();
    }
}
