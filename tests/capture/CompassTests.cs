using Avalonia;
using Avalonia.Controls;
using Avalonia.Headless;
using Avalonia.Headless.XUnit;
using Pelvora.Capture;
using Pelvora.Tests.Ui;
using Xunit;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Tests.Capture;

public sealed class CompassTests : IDisposable
{
    private readonly CompassRotation m_compass = new();
    private readonly TestWindow m_window;

    public CompassTests() => m_window = new TestWindow(m_compass);

    private Point Centre => m_window.PlaceOf(m_window.Find<Canvas>("Rose")).Center;

    public void Dispose() => m_window.Dispose();

    /// <summary>With side A to the north the south lies above, and west at the right; the other way round where A is on top.</summary>
    [AvaloniaTheory]
    [InlineData(Ausrichtung.Nord, 100, 0, Ausrichtung.West)]
    [InlineData(Ausrichtung.Nord, -70, -70, Ausrichtung.Südost)]
    [InlineData(Ausrichtung.West, 0, -100, Ausrichtung.Ost)]
    [InlineData(Ausrichtung.West, 100, 10, Ausrichtung.Süd)]
    [InlineData(Ausrichtung.West, 10, 10, Ausrichtung.West)]
    [InlineData(Ausrichtung.Nord, 100, 0, Ausrichtung.Ost, true)]
    [InlineData(Ausrichtung.West, 0, 100, Ausrichtung.Ost, true)]
    public void ATapPicksTheDirectionThatIsSeenThere(Ausrichtung before, double x, double y, Ausrichtung after, bool isAOnTop = false)
    {
        m_compass.IsAOnTop = isAOnTop;
        m_compass.SetAusrichtung(before);
        m_window.Click(Centre + new Point(x, y));
        Assert.Equal(after, m_compass.CurrentAusrichtung);
    }

    [AvaloniaTheory]
    [InlineData(60, 0, Ausrichtung.Nord)]
    [InlineData(61, 0, Ausrichtung.Nordwest)]
    [InlineData(-61, 0, Ausrichtung.Nordost)]
    [InlineData(500, 0, Ausrichtung.Nordwest)] // one movement is one step
    [InlineData(0, 90, Ausrichtung.Nord)]
    public void DraggingSidewaysTurnsByOneStepEachSixtyUnits(double x, double y, Ausrichtung after)
    {
        m_window.Drag(Centre + new Point(0, -60), Centre + new Point(x, y - 60));
        Assert.Equal(after, m_compass.CurrentAusrichtung);
        Assert.Equal("Seite A: " + CompassRotation.GetAusrichtungText(after), m_window.Find<TextBlock>("TextAusrichtung").Text);
    }

    [AvaloniaFact]
    public void ASecondFingerTurnsNothing()
    {
        var (window, left, right) = (TopLevel.GetTopLevel(m_compass)!, Centre - new Point(100, 0), Centre + new Point(100, 0));
        var first = window.TouchBegin(left);
        var second = window.TouchBegin(right);
        window.TouchMove(first, left + new Point(20, 0));
        window.TouchEnd(second, right);
        window.TouchEnd(first, left + new Point(20, 0));
        Assert.Equal(Ausrichtung.Nord, m_compass.CurrentAusrichtung);
    }
}
