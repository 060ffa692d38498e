namespace Kvaro.Bedarf.Gebaeude;

public enum EBauweise : byte
{
    Keine = 0,
    massiv = 1,
    Holz = 2,
}
