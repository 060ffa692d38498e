using Pelvora.Plan;
using Xunit;
using static Pelvora.GeometryKernel.CustomRect;

namespace Pelvora.Tests.Plan;

public sealed class QuicksortTests
{
    private static readonly CRect[] s_kacheln = [.. new[] { (1, 2), (1, -1), (-1, 5), (0, 3), (1, 4), (2, 0) }.Select(At)];

    [Fact]
    public void TilesFollowRowByRow()
    {
        Assert.Equal([(0, 3), (-1, 5), (1, -1), (1, 2), (1, 4), (2, 0)], Quicksort.SortXThenZ(s_kacheln).Select(PlaceOf));
        Assert.Equal([(0, 3), (-1, 5), (1, 4), (1, 2), (1, -1), (2, 0)], Quicksort.SortXThenZReverse(s_kacheln).Select(PlaceOf));
        Assert.Equal([(2, 0), (1, -1), (1, 2), (0, 3), (1, 4), (-1, 5)], Quicksort.SortZThenX(s_kacheln).Select(PlaceOf));
    }

    private static CRect At((int X, int Z) middle) => new(middle.X - 0.5m, middle.Z + 0.5m, 1, 1);

    private static (int X, int Z) PlaceOf(CRect kachel) => ((int)(kachel.x + 0.5m), (int)(kachel.y - 0.5m));
}
