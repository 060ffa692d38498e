namespace Kvaro.Geometrie;

/// <summary>What a house lacks, so that nothing can be calculated for it.</summary>
public enum EMangel : byte
{
    Keiner = 0,
    Grundflaeche = 1,
    Geschosse = 2,
}
