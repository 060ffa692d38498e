using static Pelvora.Core.EnumClasses;

namespace Pelvora.Model;

/// <summary>What sits in or on the walls of drawn rooms. A house keeps one of each kind as a template, without a wall:
/// new ones begin with its values.</summary>
public abstract class Element(string table) : Record(table)
{
    public abstract Tervana_Bauteil Art { get; }

    /// <summary>How much of its wall it takes, in metres.</summary>
    public abstract decimal PlanBreite { get; }

    [Column] public Guid Wand_UUID { get; internal set => Set(ref field, value); }

    // The middle of the element, kept to the centimetre.
    [Column] public float PositionX { get; internal set => Set(ref field, MathF.Round(value, 2)); }
    [Column] public float PositionY { get; internal set => Set(ref field, MathF.Round(value, 2)); }
    [Column] public float PositionZ { get; internal set => Set(ref field, MathF.Round(value, 2)); }

    [Column] public bool IsVorlage { get; private protected set => Set(ref field, value); }

    /// <summary>The house whose template this is.</summary>
    [Column] public Guid Vorlage_Haus_UUID { get; private protected set => Set(ref field, value); }
}
