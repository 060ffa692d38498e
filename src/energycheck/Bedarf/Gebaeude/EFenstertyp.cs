namespace Kvaro.Bedarf.Gebaeude;

public enum EFenstertyp : byte
{
    Keiner = 0,
    Einfach = 1,
    Doppel = 2,
    Iso = 3,
    IsoTrippel = 4,
}
