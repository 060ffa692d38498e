using static Pelvora.Core.EnumClasses;

namespace Pelvora.Model;

// The roof, and what it means for the two storeys below it.
public sealed partial class Haus
{
    private readonly List<Dach> m_daecher = [];

    /// <summary>The roof that the house has; every open house has one.</summary>
    public Dach Dach { get; private set; } = null!;

    /// <summary>One for each form, with what was entered for it.</summary>
    public IReadOnlyList<Dach> Daecher => m_daecher;

    public void SetRoof(Dachtypen typ)
    {
        var chosen = m_daecher.First(dach => dach.Dachtyp == typ);
        if (chosen == Dach)
            return;

        Change(() =>
        {
            DachForm = typ;
            foreach (var dach in m_daecher)
                dach.Active = dach == chosen;
            UpdateDachgeschosse(chosen);
        });
        DataManager.Instance.LetztesDach = Dach = chosen;
        RaiseChanged(nameof(Dach));
    }

    private void Add(Dach dach)
    {
        m_daecher.Add(dach);
        dach.Changed += OnDachChanged;
    }

    private void OnDachChanged(Record dach, string property)
    {
        if (dach == Dach && property is nameof(Dach.Beheizt) or nameof(Dach.Teilbeheizt))
            UpdateDachgeschosse(Dach);
    }

    /// <summary>A flat roof has no attic. In a partly heated one only the lower storey is warm.</summary>
    private void UpdateDachgeschosse(Dach dach)
    {
        foreach (var (index, geschoss) in m_dachgeschosse.Index())
        {
            geschoss.Active = dach.Dachtyp != Dachtypen.Flachdach;
            geschoss.Beheizt = dach.Beheizt && (index == 0 || !dach.Teilbeheizt);
        }
    }

    /// <summary>What is entered for the roof holds for every form, so that it still holds after another is chosen.</summary>
    private void ForDaecher(Action<Dach> change) => Change(() => m_daecher.ForEach(change));
}
