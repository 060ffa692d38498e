/*
 * Holds the construction, added insulation, glazing and heating state of one storey zone.
 * loadInsulationData replaces the three insulation lists, calling loadInsulationObject once each
 * for wall, ceiling and floor, and leaves the other properties as they are.
 */
using System.Globalization;

namespace Kvaro.Data.Gebauede;

/// <summary>One storey zone. Constructions: 0 none, 1 solid, 2 timber.</summary>
public class CStoreyData
{
    public List<CInsulationData> InsulationWall { get; set; } = [];
    public int ConstructionWall { get; set; }
    public List<CInsulationData> InsulationCeilling { get; set; } = [];
    public int ConstructionCeilling { get; set; }
    public List<CInsulationData> InsulationFloor { get; set; } = [];
    public int ConstructionFloor { get; set; }

    /// <summary>0 none, 1 single, 2 double, 3 insulating, 4 triple insulating glazing.</summary>
    public int InsulationWindow { get; set; }
    public bool isHeated { get; set; }

    public void loadInsulationData(CData data, string storeyKey)
    {
        InsulationWall = loadInsulationObject(data, storeyKey, "OU");
        InsulationCeilling = loadInsulationObject(data, storeyKey, "CE");
        InsulationFloor = loadInsulationObject(data, storeyKey, "FL");
    }

    /// <summary>
    /// Joins three parallel arrays by index: for wall type OU the keys start with ST_{storeyKey}_OU
    /// and end in _ITY, _ITH and _IUV. The type array sets the number of layers, so the other two
    /// need at least as many entries. ToList parses at once, so a malformed number throws here and
    /// not when the list is read.
    /// </summary>
    public static List<CInsulationData> loadInsulationObject(CData data, string storeyKey, string wallType)
    {
        var key = $"ST_{storeyKey}_{wallType}";
        var types = data.GetArrayVal(key + "_ITY");
        var thicknesses = data.GetArrayVal(key + "_ITH");
        var uValues = data.GetArrayVal(key + "_IUV");
        return types.Select((type, i) => new CInsulationData
        {
            Type = short.Parse(type, NumberStyles.Integer, CultureInfo.InvariantCulture),
            Thickness = double.Parse(thicknesses[i], NumberStyles.Float, CultureInfo.InvariantCulture),
            UValue = double.Parse(uValues[i], NumberStyles.Float, CultureInfo.InvariantCulture),
        }).ToList();
    }
}
