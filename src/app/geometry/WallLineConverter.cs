namespace Pelvora.GeometryKernel;

/// <summary>From wall records to wall lines, and from those to the records of the CAD exchange.</summary>
public static class WallLineConverter
{
    // The desktop programs take every wall as this high.
    private const double WallHeight = 2.6;

    /// <summary>With isAussen they are the outline of the storey, which belongs to no record.</summary>
    public static List<WallLines> createWallLineList(IEnumerable<IWand> roomWallsList, bool isAussen) =>
    [
        .. roomWallsList.Select(wall =>
        {
            var lines = new WallLines(wall.Ausrichtung)
            {
                refGuid = isAussen ? Guid.Empty : wall.UUID,
                SortNum = wall.SortNum,
                isAussenwand = isAussen,
            };
            lines.SetLines(wall.Box);
            return lines;
        }),
    ];

    public static Wall WallLines2WallData(WallLines wls) => new()
    {
        height = WallHeight,
        data3d =
        [
            wls.MainLine1.Start.ToVec3Class(), wls.MainLine1.Ende.ToVec3Class(),
            wls.MainLine2.Start.ToVec3Class(), wls.MainLine2.Ende.ToVec3Class(),
        ],
        sortNum = wls.SortNum,
        isInside = wls.isAussenwand ? 0 : 1,
        ausrichtung = (int)wls.Ausrichtung,
    };

    public static List<Wall> WallLines2WallsData(IEnumerable<WallLines> wls) => [.. wls.Select(WallLines2WallData)];
}
