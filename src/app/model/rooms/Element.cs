using Pelvora.Core;
using Pelvora.GeometryKernel;
using Pelvora.Plan;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Model;

/// <summary>What sits in or on the walls of drawn rooms. A house keeps one of each kind as a template, without a wall:
/// new ones begin with its values.</summary>
public abstract class Element(string table) : Record(table)
{
    private readonly List<RaumWand> m_waende = [];

    public abstract Tervana_Bauteil Art { get; }

    /// <summary>How much of its wall it takes, in metres.</summary>
    public abstract decimal PlanBreite { get; }

    /// <summary>The wall it sits in, then that of the room behind it. None for a template.</summary>
    public IReadOnlyList<RaumWand> Waende => m_waende;

    /// <summary>How far apart the walls of both rooms stand, from centre line to centre line; 0 where it sits in one alone.</summary>
    public decimal Wandabstand => m_waende is [var wand, var nachbar]
        ? Math.Abs(wand.IsHorizontal ? nachbar.PositionZ - wand.PositionZ : nachbar.PositionX - wand.PositionX)
        : 0;

    /// <summary>As stored: the empty Guid where there is none.</summary>
    public virtual IReadOnlyList<Guid> ParentRaumwaende => [Wand_UUID, Guid.Empty];

    /// <summary>Its middle along the wall: x on upper and lower walls, z on left and right ones.</summary>
    public virtual decimal Mitte => (decimal)(m_waende is [{ IsHorizontal: true }, ..] ? PositionX : PositionZ);

    [Column] public Guid Wand_UUID { get; private protected set => Set(ref field, value); }

    // Kept to the centimetre.
    [Column] public float PositionX { get; private protected set => Set(ref field, MathF.Round(value, 2)); }
    [Column] public float PositionY { get; private protected set => Set(ref field, MathF.Round(value, 2)); }
    [Column] public float PositionZ { get; private protected set => Set(ref field, MathF.Round(value, 2)); }

    [Column] public bool IsVorlage { get; private protected set => Set(ref field, value); }

    /// <summary>The house whose template this is.</summary>
    [Column] public Guid Vorlage_Haus_UUID { get; private protected set => Set(ref field, value); }

    internal PlanElement Plan => new(UUID, Art, ParentRaumwaende, Mitte, PlanBreite);

    private protected override Record? Owner => m_waende.Count > 0 ? m_waende[0].ParentRaum : null;

    /// <summary>Removes it from both rooms.</summary>
    public override bool Delete()
    {
        if (!base.Delete())
            return false;

        Attach([]);
        return true;
    }

    /// <summary>Enters it in the rooms of these walls and of no others.</summary>
    internal void Attach(IReadOnlyList<RaumWand> waende)
    {
        foreach (var raum in m_waende.Select(wand => wand.ParentRaum).Except(waende.Select(wand => wand.ParentRaum)))
            raum.Remove(this);
        m_waende.Clear();
        m_waende.AddRange(waende);
        foreach (var wand in waende)
            wand.ParentRaum.Add(this);
    }

    /// <summary>Stores the walls it now sits in, and the place of its middle along them.</summary>
    internal void Move(decimal mitte) => SetTogether(() => Place(mitte));

    /// <summary>Its middle in space, given the place on the wall's centre line at half its height.</summary>
    protected abstract Vector3d PlaceOn(RaumWand wand, Vector3d middle);

    /// <summary>Stores walls and place.</summary>
    private protected virtual void Place(decimal mitte)
    {
        var wand = m_waende[0];
        var place = PlaceOn(wand, wand.IsHorizontal ? wand.Box.Center.newXVec(mitte) : wand.Box.Center.newZVec(mitte));
        Wand_UUID = wand.UUID;
        (PositionX, PositionY, PositionZ) = ((float)place.x, (float)place.y, (float)place.z);
    }
}
