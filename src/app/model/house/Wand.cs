using Pelvora.Storage;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Model;

/// <summary>A facade side, floor or ceiling of the ground storey, or the side of a roof, with its windows.
/// The storeys above look like the ground storey and have no walls of their own.</summary>
public sealed class Wand : Record
{
    private const string Table = "Wand";

    private readonly List<Fenster> m_fenster = [];

    internal Wand(DbRow row, IEnumerable<DbRow> fenster)
        : base(Table)
    {
        Load(row);
        m_fenster.AddRange(fenster.Select(window => new Fenster(window)));
    }

    internal Wand(Guid parent, WandTypen typ, double laenge)
        : base(Table) => Insert("Geschoss_UUID", parent, () => (Wandtyp, Laenge) = (typ, (decimal)laenge));

    /// <summary>The storey, or the roof that the wall belongs to.</summary>
    [Column("Geschoss_UUID")] public Guid GeschossId { get; private set; }

    [Column("WandTyp")] public WandTypen Wandtyp { get; set => Set(ref field, value); }

    /// <summary>In metres. A wall without length could not be shown: it becomes 0.1 m longer.</summary>
    [Column("Wandlaenge")] public decimal Laenge { get; set => Set(ref field, value <= 0 ? value + 0.1m : value); } = 1;

    [Column("IsBeheizt")] public bool Beheizt { get; set => Set(ref field, value); } = true;
    [Column("IsActive")] public bool Active { get; set => Set(ref field, value); } = true;

    public IReadOnlyList<Fenster> WandFenster => m_fenster;

    /// <summary>A new group of one window with 1 m².</summary>
    public Fenster AddFenster(FensterTyp typ)
    {
        var fenster = new Fenster(UUID, typ);
        m_fenster.Add(fenster);
        RaiseChanged(nameof(WandFenster));
        return fenster;
    }

    public void RemoveFenster(Fenster fenster) => Delete(m_fenster, fenster, nameof(WandFenster));

    public void DeleteWandFensterByType(FensterTyp typ)
    {
        using var transaction = DbManager.Instance.OpenTransaction();
        foreach (var fenster in m_fenster.FindAll(fenster => fenster.FensterTyp == typ))
            RemoveFenster(fenster);
        transaction.Commit();
    }

    /// <summary>The groups of a glazing in their order.</summary>
    public IReadOnlyList<Fenster> GetFenster(FensterTyp typ) =>
        [.. m_fenster.Where(fenster => fenster.FensterTyp == typ).OrderBy(fenster => fenster.SortNum)];

    /// <summary>These become all windows of a glazing. Throws when they cannot be stored; nothing has then changed.</summary>
    public void SetFenster(FensterTyp typ, IReadOnlyList<FensterMass> masse)
    {
        var before = m_fenster.ToArray();
        try
        {
            using var transaction = DbManager.Instance.OpenTransaction();
            var gruppen = GetFenster(typ);
            foreach (var (index, mass) in masse.Index())
                (gruppen.ElementAtOrDefault(index) ?? AddFenster(typ)).Store(mass, index);
            // A refused deletion rolls back, and the commit then throws.
            foreach (var fenster in gruppen.Skip(masse.Count))
                RemoveFenster(fenster);
            transaction.Commit();
        }
        catch (SqliteException)
        {
            m_fenster.Clear();
            m_fenster.AddRange(before);
            foreach (var fenster in before)
                fenster.Reload();
            // Who follows has heard of the change already.
            RaiseChanged(nameof(WandFenster));
            throw;
        }
    }

    protected override void SetDefaultValues() => (Beheizt, Active) = (false, true);
}
