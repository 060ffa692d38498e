namespace Kvaro.Bedarf.Anlage;

public enum EBrennstoff : byte
{
    /// <summary>Needs no fuel: a solar system.</summary>
    Keiner = 0,
    Strom = 1,
    Oel = 2,
    Gas = 3,
    Holz = 4,
    Kohle = 5,
}
