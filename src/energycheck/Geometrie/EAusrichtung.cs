namespace Kvaro.Geometrie;

/// <summary>Where a part of the envelope faces; `Keine` stands for the whole building.</summary>
public enum EAusrichtung : byte
{
    Keine = 0,
    Nord = 1,
    Ost = 3,
    Sued = 5,
    West = 7,
}
