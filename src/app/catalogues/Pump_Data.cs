using Pelvora.Core;

namespace Pelvora.Catalogues;

/// <summary>A circulation pump of the catalogue.</summary>
public readonly record struct Pump_Data(
    string Name,
    string Hersteller,
    EnumClasses.Tervana_PumpenTyp Typ,
    EnumClasses.Tervana_Nennweite Nennweite,
    EnumClasses.Energielabel Energielabel)
{
    /// <summary>"geregelt | DN25 | A"</summary>
    public string Info =>
        $"{EnumClasses.GetDescription(Typ)} | {EnumClasses.GetDescription(Nennweite)} | {EnumClasses.GetDescription(Energielabel)}";

    /// <summary>As a screen reader says it.</summary>
    public override string ToString() => $"{Name} | {Info}";
}
