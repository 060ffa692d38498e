namespace Kvaro.Bedarf.Gebaeude;

/// <summary>A component of the envelope; `Keiner` stands for all of them.</summary>
public enum EHuellflaechentyp : byte
{
    Keiner = 0,
    Dach = 1,

    /// <summary>The ceiling of the top floor.</summary>
    OGD = 2,
    Wand = 3,
    Boden = 4,
}
