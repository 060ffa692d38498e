/*
 * Checks what a scene mode inherits from SceneBaseController, through the bare subclass Mode. The
 * constructor puts a scene into a test window, initializes the mode with it and then activates it,
 * so each test starts from a visible mode. Panel movement runs on TestClock and must be stepped
 * before positions are read, while layouts are counted by an override of ChangeLayout.
 */
using Avalonia;
using Avalonia.Controls;
using Avalonia.Headless.XUnit;
using Pelvora.Capture;
using Pelvora.Core;
using Pelvora.Scene;
using Pelvora.Tests.Ui;
using Pelvora.Ui;
using Xunit;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Tests.Capture;

/// <summary>What every mode has from its base.</summary>
public sealed class SceneModeTests : IDisposable
{
    private readonly Mode m_mode = new();
    private readonly TestWindow m_window;

    public SceneModeTests()
    {
        var scene = new SceneController(new SceneStage(new Panel())) { IsVisible = true };
        m_window = new TestWindow(scene);
        m_mode.Initialize(scene);
        m_mode.SetActive(true);
    }

    public void Dispose() => m_window.Dispose();

    [AvaloniaFact]
    public void BelowAnOpenPanelTheOthersMakeRoom()
    {
        var panels = m_mode.AddThreePanels();
        m_mode.ActivatePanel(1);
        TestClock.Steps(100);
        // The panels start 60 apart at -10, -70 and -130. Opening index 1, whose PanelHeight is
        // 200, pushes the third one to -275, which is 205 below the opened panel; those above stay
        // put.
        Assert.Equal([-10, -70, -275], panels.ConvertAll(m_mode.Y));

        // Index 7 lies outside the three panels, so this call has to pass without an exception and
        // without hindering the closing that follows.
        m_mode.ActivatePanel(7);
        m_mode.CloseAllPanels();
        TestClock.Steps(100);
        Assert.Equal([-10, -70, -130], panels.ConvertAll(m_mode.Y));
    }

    [AvaloniaFact]
    public void AHiddenModeLaysItselfOutOnceWhenItWasTurned()
    {
        // Two turns while hidden cancel each other, so showing the mode again needs no layout. The
        // expected 0 also means that the activation in the constructor did not call ChangeLayout.
        m_mode.SetActive(false);
        m_mode.OnOrientationChanged();
        m_mode.OnOrientationChanged();
        m_mode.SetActive(true);
        Assert.Equal(0, m_mode.Layouts);

        // A single hidden turn costs one layout and the turn while visible another, which makes 2
        // in total.
        m_mode.SetActive(false);
        m_mode.OnOrientationChanged();
        m_mode.SetActive(true);
        m_mode.OnOrientationChanged();
        Assert.Equal(2, m_mode.Layouts);
    }

    private sealed class Mode() : SceneBaseController(SceneMode.Kamera, AppGlobal.AppState.Kamera3D, new I18n_String(""), 300)
    {
        public int Layouts { get; private set; }

        public List<AnimatedPanel> AddThreePanels()
        {
            var panels = Enumerable.Range(0, 3).Select(row => (AnimatedPanel)new AnimatedContentPanel(
                Area, ProgrammKontext.None, new Border { Width = 200, Height = 150 }, new Vector(0, -10 - 60 * row), null, "P" + row,
                new I18n_String("P"), false)
            { PanelHeight = 200 }).ToList();
            panels.ForEach(AddPanel);
            return panels;
        }

        public double Y(AnimatedPanel panel) => AnchorPanel.GetAnchoredPosition(panel.FindScript<AnimatedPanelFrame>()!).Y;

        public override void ChangeLayout()
        {
            base.ChangeLayout();
            Layouts++;
        }

        public override void ResetCamera()
        {
        }

        public override void CheckObjectClick(HausTeil teil)
        {
        }

        protected override IEnumerable<CapturePage> CreatePages() => [];
    }
}
