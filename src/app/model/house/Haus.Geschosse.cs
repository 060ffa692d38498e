using Pelvora.Storage;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Model;

// Cellar, normal storeys and attic.
public sealed partial class Haus
{
    private readonly SortedDictionary<int, Geschoss> m_geschosse = [];
    private readonly List<Geschoss> m_dachgeschosse = [];

    [Column]
    public double KorpusLichteRaumHoehe
    {
        get;
        set
        {
            if (SetWithStoreys(value != field, () => Set(ref field, value), () =>
            {
                foreach (var geschoss in m_geschosse.Values)
                    geschoss.LichteRaumHoehe = value;
            }))
            {
                CheckNutzbareFlaeche();
            }
        }
    }

    [Column] public bool KorpusBeheizt { get; set => Set(ref field, value); }

    [Column]
    public double KellerLichteRaumHoehe
    {
        get;
        set => SetWithStoreys(value != field, () => Set(ref field, value), () => Keller?.LichteRaumHoehe = value);
    }

    [Column]
    public bool KellerBeheizt
    {
        get;
        set => SetWithStoreys(value != field, () => Set(ref field, value), () => Keller?.Beheizt = value);
    }

    /// <summary>The house has a cellar. One that is given up keeps what was entered for it.</summary>
    [Column]
    public bool KellerAktiv
    {
        get;
        set
        {
            var keller = Keller;
            SetWithStoreys(value != field, () => Set(ref field, value), () =>
            {
                if (value)
                    keller ??= CreateKeller();
                keller?.Active = value;
            });
            Keller = keller;
        }
    }

    /// <summary>The normal storeys by their number, the ground storey being 1. A house made of rooms has its cellars here too, from 0 down.</summary>
    public IReadOnlyDictionary<int, Geschoss> Geschosse => m_geschosse;

    public Geschoss Erdgeschoss => m_geschosse.Values.First(geschoss => geschoss.SortNum > 0);

    /// <summary>None in a house that never had one.</summary>
    public Geschoss? Keller { get; private set; }

    /// <summary>The two storeys below the roof, the lower one first.</summary>
    public IReadOnlyList<Geschoss> Dachgeschosse => m_dachgeschosse;

    private int TopNumber => m_geschosse.Keys.LastOrDefault();

    /// <summary>A further storey on top, like the one that was the highest.</summary>
    public void AddFloor()
    {
        Geschoss? geschoss = null;
        Change(() =>
        {
            geschoss = CreateGeschoss(TopNumber + 1, m_geschosse[TopNumber].Beheizt);
            LiftDach(TopNumber + 1);
        });
        m_geschosse.Add(TopNumber + 1, geschoss!);
        CheckNutzbareFlaeche();
        RaiseChanged(nameof(Geschosse));
    }

    /// <summary>The highest storey, unless it is the only one.</summary>
    public void RemoveLastFloor() => RemoveFloor(TopNumber);

    /// <summary>Removes a storey with all that is in it. The ground storey stays.</summary>
    public void RemoveFloor(int pEtage)
    {
        if (pEtage == Erdgeschoss.SortNum || !m_geschosse.TryGetValue(pEtage, out var geschoss))
            return;

        Change(() =>
        {
            DbManager.Instance.DeleteWithChildren("Geschoss", geschoss.UUID);
            LiftDach(m_geschosse.Keys.Last(number => number != pEtage));
            DbManager.Instance.StampProjekt();
        });
        m_geschosse.Remove(pEtage);
        ForgetRaeume();
        if (!IsTervana)
            CheckNutzbareFlaeche();
        RaiseChanged(nameof(Geschosse));
    }

    /// <summary>The ground storey's wall on that side.</summary>
    public Wand? GetWallByType(WandTypen pWallType) =>
        m_geschosse.Count == 0 ? null : Erdgeschoss.GeschossWaende.FirstOrDefault(wand => wand.Wandtyp == pWallType);

    /// <summary>The normal storey with that number.</summary>
    public Geschoss? getGeschoss(int id) => m_geschosse.GetValueOrDefault(id);

    /// <summary>A value that storeys take over: it is stored with theirs or not at all. False when nothing has changed for them.</summary>
    private bool SetWithStoreys(bool isNew, Action set, Action takeOver)
    {
        if (IsLoading || m_geschosse.Count == 0)
        {
            set();
            return false;
        }

        if (isNew)
            Change(set + takeOver);
        return isNew;
    }

    private Geschoss CreateGeschoss(int number, bool beheizt) => new(UUID, Geschosstyp.Normal, number, KorpusLichteRaumHoehe, beheizt);

    private Geschoss CreateKeller() => new(UUID, Geschosstyp.Keller, 0, KellerLichteRaumHoehe, KellerBeheizt);

    /// <summary>Roof and attic stand on another storey.</summary>
    private void LiftDach(int below)
    {
        NumberDachgeschosse(below);
        m_dachgeschosse.ForEach(geschoss => geschoss.Lift(geschoss.SortNum));
        m_daecher.ForEach(dach => dach.Lift(below + 1));
    }

    private void NumberDachgeschosse(int below)
    {
        foreach (var (index, geschoss) in m_dachgeschosse.Index())
            geschoss.SortNum = below + 1 + index;
    }
}
