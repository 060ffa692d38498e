using Pelvora.Storage;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Model;

/// <summary>One form that the roof can have. The house keeps them all,
/// so that what was entered for one is still there after trying others.</summary>
public sealed class Dach : PlacedRecord
{
    private const string Table = "Dach";

    private readonly List<Wand> m_waende = [];

    internal Dach(DbRow row)
        : base(Table) => Load(row);

    internal Dach(Guid haus, Dachtypen typ, int storey, bool active = false)
        : base(Table) => Insert(nameof(Haus_UUID), haus, () =>
        {
            (Dachtyp, Active) = (typ, active);
            Place(storey);
        });

    [Column] public Guid Haus_UUID { get; private set; }
    [Column] public Dachtypen Dachtyp { get; private set => Set(ref field, value); }

    /// <summary>This is the form that the house has; <see cref="Haus.SetRoof"/> chooses it.</summary>
    [Column] public bool Active { get; internal set => Set(ref field, value); }

    [Column] public bool Beheizt { get; set => Set(ref field, value); }

    /// <summary>Only the lower of the two attic storeys is heated.</summary>
    [Column] public bool Teilbeheizt { get; set => Set(ref field, value); }

    [Column] public bool Gedaemmt { get; set => Set(ref field, value); }
    [Column] public double U_Wert { get; set => Set(ref field, value); }

    /// <summary>A pitched roof has one above each facade side.</summary>
    public IReadOnlyList<Wand> DachWaende => m_waende;

    /// <summary>Hot water is made with the sun. Not stored here, the installation knows it.</summary>
    public bool IsPVActive
    {
        get;
        internal set
        {
            if (field == value)
                return;
            field = value;
            RaiseChanged();
        }
    }

    /// <summary>In place of those it had.</summary>
    internal void Show(IEnumerable<Wand> waende)
    {
        m_waende.Clear();
        m_waende.AddRange(waende);
    }

    protected override void SetDefaultValues() => (Active, Beheizt, Teilbeheizt, Gedaemmt) = (false, true, false, false);
}
