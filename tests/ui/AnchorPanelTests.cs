using Avalonia;
using Avalonia.Controls;
using Avalonia.Headless.XUnit;
using Pelvora.Ui;
using Xunit;

namespace Pelvora.Tests.Ui;

public class AnchorPanelTests
{
    [AvaloniaTheory]
    [InlineData("0,0", "0,0", "0,0", "10,20", "30,40", "10,240,30,40")] // lower left corner, y up
    [InlineData("1,1", "1,1", "1,1", "-10,-20", "30,40", "360,20,30,40")] // upper right corner
    [InlineData("0,0", "1,1", "0.5,0.5", "0,0", "0,0", "0,0,400,300")] // stretched over all
    [InlineData("0,0.5", "1,0.5", "0.5,0", "0,10", "-20,50", "10,90,380,50")] // as wide as the panel less 20
    [InlineData("0.5,0.5", "0.5,0.5", "0.5,0.5", "0,0", "NaN,NaN", "150,125,100,50")] // its own size, centred
    public void ChildrenStandWhereTheirNumbersSay(string min, string max, string pivot, string position, string size, string expected)
    {
        var child = new Border { Child = new Border { Width = 100, Height = 50 } };
        AnchorPanel.SetAnchorMin(child, Vector.Parse(min));
        AnchorPanel.SetAnchorMax(child, Vector.Parse(max));
        AnchorPanel.SetPivot(child, Vector.Parse(pivot));
        AnchorPanel.SetAnchoredPosition(child, Vector.Parse(position));
        AnchorPanel.SetSizeDelta(child, size == "NaN,NaN" ? new Vector(double.NaN, double.NaN) : Vector.Parse(size));
        var panel = new AnchorPanel { Children = { child } };

        panel.Measure(new Size(400, 300));
        panel.Arrange(new Rect(0, 0, 400, 300));

        Assert.Equal(Rect.Parse(expected), child.Bounds);
    }
}
