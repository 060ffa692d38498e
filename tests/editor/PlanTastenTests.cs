using Avalonia.Automation;
using Avalonia.Headless.XUnit;
using Avalonia.Input;
using Pelvora.Editor;
using Pelvora.Model;
using Pelvora.Tests.Model;
using Pelvora.Tests.Ui;
using Xunit;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Tests.Editor;

public sealed class PlanTastenTests : IDisposable
{
    private readonly TestProjekt m_projekt = new();
    private readonly TestWindow m_window;
    private readonly KeyboardCursor m_zeiger;

    public PlanTastenTests()
    {
        Manager.Show(DataManager.Instance.LoadTervanaHaus());
        m_window = new TestWindow(new GrundrissView());
        m_zeiger = m_window.Find<KeyboardCursor>();
        m_window.Press(PhysicalKey.Tab);
    }

    private static RoomManager Manager => RoomManager.Instance;

    private string? Name => AutomationProperties.GetName(m_zeiger);

    public void Dispose()
    {
        m_window.Dispose();
        m_projekt.Dispose();
    }

    [AvaloniaFact]
    public void RoomsAreDrawnMeasuredAndFurnishedByKeys()
    {
        Manager.Werkzeug = Werkzeug.Zeichnen;
        Assert.Equal("Kachel, 2 × 2 m", Name);
        m_window.Press(PhysicalKey.Enter);
        m_window.Press(PhysicalKey.ArrowRight);
        m_window.Press(PhysicalKey.Enter);
        Assert.Equal("R1, R2", string.Join(", ", Manager.Haus!.AlleRaeume.Values.Select(raum => raum.Name)));

        // Lengths come after the plan.
        m_window.Press(PhysicalKey.Tab);
        m_window.Press(PhysicalKey.Enter);
        Assert.Equal("R2", Manager.Wandmass!.ParentRaum.Name);
        m_window.Press(PhysicalKey.Escape);

        (Manager.Werkzeug, Manager.AssetModus) = (Werkzeug.Bauteile, Tervana_Bauteil.Fenster);
        m_zeiger.Focus();
        m_window.Press(PhysicalKey.ArrowUp);
        Assert.Equal("C-Seite, R2", Name);
        m_window.Press(PhysicalKey.Enter);
        Assert.Single(Manager.SelektierterRaum!.Fenster);

        Manager.Werkzeug = Werkzeug.None;
        m_window.Press(PhysicalKey.ArrowDown);
        m_window.Press(PhysicalKey.ArrowLeft);
        Assert.Equal("R1", Name);
        m_window.Press(PhysicalKey.Enter);
        Assert.Equal("R1", Manager.SelektierterRaum!.Name);
        m_window.Press(PhysicalKey.Z, modifiers: RawInputModifiers.Control);
        Assert.Empty(Manager.Haus.AlleRaeume.Values.SelectMany(raum => raum.Fenster));
    }

    [AvaloniaFact]
    public void WithShiftTheArrowsDrawOverSeveralTiles()
    {
        Manager.Werkzeug = Werkzeug.Zeichnen;
        m_window.Press(PhysicalKey.ArrowRight, modifiers: RawInputModifiers.Shift);
        m_window.Press(PhysicalKey.ArrowRight, modifiers: RawInputModifiers.Shift);
        Assert.Equal(3, Manager.Stroke!.Kacheln.Count);
        // Beyond the edge of the view, too.
        m_window.Press(PhysicalKey.ArrowRight, times: 9, modifiers: RawInputModifiers.Shift);
        Assert.Equal(12, Manager.Stroke.Kacheln.Count);
        m_window.Press(PhysicalKey.Escape);
        m_window.Press(PhysicalKey.ShiftLeft);
        Assert.Empty(Manager.Haus!.AlleRaeume);

        m_window.Press(PhysicalKey.ArrowLeft, modifiers: RawInputModifiers.Shift);
        m_window.Press(PhysicalKey.ArrowUp, modifiers: RawInputModifiers.Shift);
        m_window.Press(PhysicalKey.ShiftLeft);
        Assert.Equal(6, Assert.Single(Manager.Haus.AlleRaeume.Values).RaumWaende.Count);
    }
}
