/*
 * Tells CAnlagen whether to report final energy or primary energy.
 */
namespace Kvaro.Bedarf.Anlage;

public enum ETypEnergiebedarf : byte
{
    End = 0,
    Primaer = 1,
}
