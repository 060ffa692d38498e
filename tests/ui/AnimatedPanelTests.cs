using Avalonia;
using Avalonia.Controls;
using Avalonia.Headless.XUnit;
using Pelvora.Core;
using Pelvora.Ui;
using Xunit;
using Kontext = Pelvora.Core.EnumClasses.ProgrammKontext;

namespace Pelvora.Tests.Ui;

public sealed class AnimatedPanelTests : IDisposable
{
    private const int SlideSteps = 17;
    private const int MinimalSteps = 10;

    private readonly AnchorPanel m_area = new();
    private readonly Window m_window;
    private readonly AnimatedButtonPanel m_panel;
    private readonly AnimatedContentPanel m_other;

    public AnimatedPanelTests()
    {
        m_window = new Window { Content = m_area, Width = 1000, Height = 700 };
        m_window.Show();
        PanelButtonProperties[] choices = [new("A", null, null, 1), new("B", null, null, 2), new("C", null, null, 3)];
        m_panel = new AnimatedButtonPanel(m_area, Kontext.Zusammenfassung, choices, new Vector(0, -100), "Extras", new I18n_String("Extras"), false);
        m_other = new AnimatedContentPanel(m_area, Kontext.Dach, new Border { Width = 200, Height = 150 }, new Vector(0, -300), null, "Dach",
            new I18n_String("Dach"), true);
    }

    public void Dispose() => m_window.Close();

    [AvaloniaFact]
    public void OpensToItsWidthAndClosesToItsTab()
    {
        Assert.Equal(950, Left(m_panel));
        m_panel.SelectButtonClicked();
        m_other.SelectButtonClicked();
        TestClock.Steps(SlideSteps);
        Assert.Equal((780, 950, true, false), (Left(m_panel), Left(m_other), m_panel.Opened, m_other.Opened));
        m_panel.SelectButtonClicked();
        TestClock.Steps(SlideSteps);
        Assert.Equal((950, false), (Left(m_panel), m_panel.Opened));
    }

    [AvaloniaTheory]
    [InlineData(true, 780)]
    [InlineData(false, 950)]
    public void HidingWithTheOtherControlsKeepsItOpenOrClosed(bool open, double left)
    {
        if (open)
            m_panel.ShowPanel(false);
        m_panel.ActivateMinimal();
        TestClock.Steps(MinimalSteps);
        Assert.Equal(1000, Left(m_panel));
        m_panel.DeactivateMinimal();
        TestClock.Steps(MinimalSteps);
        Assert.Equal((left, open), (Left(m_panel), m_panel.Opened));
    }

    [AvaloniaFact]
    public void AnOpeningCutShortByHidingLeavesTheOthersFree()
    {
        m_panel.ShowPanel(true);
        TestClock.Steps(3);
        m_panel.ActivateMinimal();
        m_other.ShowPanel(true);
        TestClock.Steps(SlideSteps);
        Assert.True(m_panel.Opened && m_other.Opened);
    }

    [AvaloniaFact]
    public void AMoveEndsAtItsFirstTarget()
    {
        m_panel.MovePanel(-200);
        TestClock.Steps(2);
        m_panel.MovePanel(-500);
        TestClock.Steps(30);
        m_window.UpdateLayout();
        Assert.Equal(200, m_area.Children.OfType<AnimatedPanelFrame>().First(frame => frame.Name == "PanelExtras").Bounds.Top);
    }

    [AvaloniaFact]
    public void OnlyAnotherValueIsReported()
    {
        var values = new List<object>();
        m_panel.OnValueChanged += (_, value) => values.Add(value);
        m_panel.SetValue(2);
        m_panel.SetValue(2);
        m_panel.SetValue(7);
        Assert.Equal([2], values);
    }

    private double Left(AnimatedPanel panel)
    {
        m_window.UpdateLayout();
        var name = panel == m_panel ? "PanelExtras" : "PanelDach";
        return m_area.Children.OfType<AnimatedPanelFrame>().First(frame => frame.Name == name).Bounds.Left;
    }
}
