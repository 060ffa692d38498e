/*
 * Gives the cells of the typology array fixed names: eleven regions by five building types make 55
 * properties. Each passes its two codes to Tabelle, which indexes the array behind Typologien. The
 * first access to any of them reads both typology files and builds all tables, unless
 * CreateTypologieDaten or a lookup has already done so; after that a property only indexes. The
 * codes are fixed at compile time, so the Enum.IsDefined check of GetTypologieArray has no part
 * here. A new region or type needs a member in RegionCode or TypCode and a property here.
 */
namespace Pelvora.Catalogues;

// The tables of the typology by name, for code that always means the same one.
public static partial class TervanaDaten
{
    /// <summary>
    /// Both codes are 0, so this is cell [0, 0]. If reading fails, the Lazy keeps the exception and
    /// every property here throws it again.
    /// </summary>
    public static IReadOnlyList<Typologie_Data> TYPO_DEU_EFH => Tabelle(RegionCode.DEU, TypCode.EFH);
    public static IReadOnlyList<Typologie_Data> TYPO_DEU_RH => Tabelle(RegionCode.DEU, TypCode.RH);
    public static IReadOnlyList<Typologie_Data> TYPO_DEU_MFH => Tabelle(RegionCode.DEU, TypCode.MFH);
    public static IReadOnlyList<Typologie_Data> TYPO_DEU_GMH => Tabelle(RegionCode.DEU, TypCode.GMH);
    public static IReadOnlyList<Typologie_Data> TYPO_DEU_SONST => Tabelle(RegionCode.DEU, TypCode.SONST);

    /// <summary>
    /// Region 1. The list is the same object that GetTypologieArray returns for this pair, not a
    /// copy, so all callers share it.
    /// </summary>
    public static IReadOnlyList<Typologie_Data> TYPO_AUS_EFH => Tabelle(RegionCode.AUS, TypCode.EFH);
    public static IReadOnlyList<Typologie_Data> TYPO_AUS_RH => Tabelle(RegionCode.AUS, TypCode.RH);
    public static IReadOnlyList<Typologie_Data> TYPO_AUS_MFH => Tabelle(RegionCode.AUS, TypCode.MFH);
    public static IReadOnlyList<Typologie_Data> TYPO_AUS_GMH => Tabelle(RegionCode.AUS, TypCode.GMH);
    public static IReadOnlyList<Typologie_Data> TYPO_AUS_SONST => Tabelle(RegionCode.AUS, TypCode.SONST);

    /// <summary>
    /// Region 2. The classes stand in the order of typologie.txt, which the lookup by year relies
    /// on when it reverses the list to prefer the later row.
    /// </summary>
    public static IReadOnlyList<Typologie_Data> TYPO_BAY_EFH => Tabelle(RegionCode.BAY, TypCode.EFH);
    public static IReadOnlyList<Typologie_Data> TYPO_BAY_RH => Tabelle(RegionCode.BAY, TypCode.RH);
    public static IReadOnlyList<Typologie_Data> TYPO_BAY_MFH => Tabelle(RegionCode.BAY, TypCode.MFH);
    public static IReadOnlyList<Typologie_Data> TYPO_BAY_GMH => Tabelle(RegionCode.BAY, TypCode.GMH);
    public static IReadOnlyList<Typologie_Data> TYPO_BAY_SONST => Tabelle(RegionCode.BAY, TypCode.SONST);

    /// <summary>
    /// Region 3. A row that names several regions adds a record of its own to each of their tables,
    /// so equal classes may appear under different regions.
    /// </summary>
    public static IReadOnlyList<Typologie_Data> TYPO_BRE_EFH => Tabelle(RegionCode.BRE, TypCode.EFH);
    public static IReadOnlyList<Typologie_Data> TYPO_BRE_RH => Tabelle(RegionCode.BRE, TypCode.RH);
    public static IReadOnlyList<Typologie_Data> TYPO_BRE_MFH => Tabelle(RegionCode.BRE, TypCode.MFH);
    public static IReadOnlyList<Typologie_Data> TYPO_BRE_GMH => Tabelle(RegionCode.BRE, TypCode.GMH);
    public static IReadOnlyList<Typologie_Data> TYPO_BRE_SONST => Tabelle(RegionCode.BRE, TypCode.SONST);

    public static IReadOnlyList<Typologie_Data> TYPO_HAM_EFH => Tabelle(RegionCode.HAM, TypCode.EFH);
    public static IReadOnlyList<Typologie_Data> TYPO_HAM_RH => Tabelle(RegionCode.HAM, TypCode.RH);
    public static IReadOnlyList<Typologie_Data> TYPO_HAM_MFH => Tabelle(RegionCode.HAM, TypCode.MFH);
    public static IReadOnlyList<Typologie_Data> TYPO_HAM_GMH => Tabelle(RegionCode.HAM, TypCode.GMH);
    public static IReadOnlyList<Typologie_Data> TYPO_HAM_SONST => Tabelle(RegionCode.HAM, TypCode.SONST);

    /// <summary>
    /// Region 5. An open end of a class was replaced by the current year when its record was made,
    /// and stays at that year while the program runs.
    /// </summary>
    public static IReadOnlyList<Typologie_Data> TYPO_HES_EFH => Tabelle(RegionCode.HES, TypCode.EFH);
    public static IReadOnlyList<Typologie_Data> TYPO_HES_RH => Tabelle(RegionCode.HES, TypCode.RH);
    public static IReadOnlyList<Typologie_Data> TYPO_HES_MFH => Tabelle(RegionCode.HES, TypCode.MFH);
    public static IReadOnlyList<Typologie_Data> TYPO_HES_GMH => Tabelle(RegionCode.HES, TypCode.GMH);
    public static IReadOnlyList<Typologie_Data> TYPO_HES_SONST => Tabelle(RegionCode.HES, TypCode.SONST);

    /// <summary>
    /// Region 6. InnenwandTypen is not empty in these tables: a class without recorded inner walls
    /// gets the two general names, while its InnenwandWerte may be empty.
    /// </summary>
    public static IReadOnlyList<Typologie_Data> TYPO_MNZ_EFH => Tabelle(RegionCode.MNZ, TypCode.EFH);
    public static IReadOnlyList<Typologie_Data> TYPO_MNZ_RH => Tabelle(RegionCode.MNZ, TypCode.RH);
    public static IReadOnlyList<Typologie_Data> TYPO_MNZ_MFH => Tabelle(RegionCode.MNZ, TypCode.MFH);
    public static IReadOnlyList<Typologie_Data> TYPO_MNZ_GMH => Tabelle(RegionCode.MNZ, TypCode.GMH);
    public static IReadOnlyList<Typologie_Data> TYPO_MNZ_SONST => Tabelle(RegionCode.MNZ, TypCode.SONST);

    public static IReadOnlyList<Typologie_Data> TYPO_NSA_EFH => Tabelle(RegionCode.NSA, TypCode.EFH);
    public static IReadOnlyList<Typologie_Data> TYPO_NSA_RH => Tabelle(RegionCode.NSA, TypCode.RH);
    public static IReadOnlyList<Typologie_Data> TYPO_NSA_MFH => Tabelle(RegionCode.NSA, TypCode.MFH);
    public static IReadOnlyList<Typologie_Data> TYPO_NSA_GMH => Tabelle(RegionCode.NSA, TypCode.GMH);
    public static IReadOnlyList<Typologie_Data> TYPO_NSA_SONST => Tabelle(RegionCode.NSA, TypCode.SONST);

    /// <summary>
    /// Region 8, after NSA with 7. The number comes from the position in RegionCode and is also
    /// cast to Tervana_Typologie, so the order of that enum matters and the order of these
    /// properties does not.
    /// </summary>
    public static IReadOnlyList<Typologie_Data> TYPO_NRW_EFH => Tabelle(RegionCode.NRW, TypCode.EFH);
    public static IReadOnlyList<Typologie_Data> TYPO_NRW_RH => Tabelle(RegionCode.NRW, TypCode.RH);
    public static IReadOnlyList<Typologie_Data> TYPO_NRW_MFH => Tabelle(RegionCode.NRW, TypCode.MFH);
    public static IReadOnlyList<Typologie_Data> TYPO_NRW_GMH => Tabelle(RegionCode.NRW, TypCode.GMH);
    public static IReadOnlyList<Typologie_Data> TYPO_NRW_SONST => Tabelle(RegionCode.NRW, TypCode.SONST);

    /// <summary>
    /// Region 9. An unknown region or type code in any row stops the reading of all tables, not
    /// just of the one it was meant for.
    /// </summary>
    public static IReadOnlyList<Typologie_Data> TYPO_SXN_EFH => Tabelle(RegionCode.SXN, TypCode.EFH);
    public static IReadOnlyList<Typologie_Data> TYPO_SXN_RH => Tabelle(RegionCode.SXN, TypCode.RH);
    public static IReadOnlyList<Typologie_Data> TYPO_SXN_MFH => Tabelle(RegionCode.SXN, TypCode.MFH);
    public static IReadOnlyList<Typologie_Data> TYPO_SXN_GMH => Tabelle(RegionCode.SXN, TypCode.GMH);
    public static IReadOnlyList<Typologie_Data> TYPO_SXN_SONST => Tabelle(RegionCode.SXN, TypCode.SONST);

    /// <summary>
    /// Region 10, the last; with SONST as type 4 the block ends at cell [10, 4] of the 11 by 5
    /// array.
    /// </summary>
    public static IReadOnlyList<Typologie_Data> TYPO_SHO_EFH => Tabelle(RegionCode.SHO, TypCode.EFH);
    public static IReadOnlyList<Typologie_Data> TYPO_SHO_RH => Tabelle(RegionCode.SHO, TypCode.RH);
    public static IReadOnlyList<Typologie_Data> TYPO_SHO_MFH => Tabelle(RegionCode.SHO, TypCode.MFH);
    public static IReadOnlyList<Typologie_Data> TYPO_SHO_GMH => Tabelle(RegionCode.SHO, TypCode.GMH);
    public static IReadOnlyList<Typologie_Data> TYPO_SHO_SONST => Tabelle(RegionCode.SHO, TypCode.SONST);
}
