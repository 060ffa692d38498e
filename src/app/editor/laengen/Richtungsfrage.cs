using Pelvora.Model;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Editor;

/// <summary>A wall is to have another length, and either of its ends could move.</summary>
/// <param name="Laenge">The one that was typed, between the inner faces.</param>
public sealed record Richtungsfrage(RaumWand Wand, decimal Laenge)
{
    public decimal Unterschied => Laenge - Wand.LichteLaenge;

    public bool IsLaenger => Unterschied > 0;

    /// <summary>Left or lower end first.</summary>
    public IReadOnlyList<WandAusrichtung> Richtungen => Wand.IsHorizontal
        ? [WandAusrichtung.links, WandAusrichtung.rechts]
        : [WandAusrichtung.unten, WandAusrichtung.oben];
}
