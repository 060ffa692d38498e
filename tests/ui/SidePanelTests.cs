/*
 * Tests SidePanel, which slides in from the side, shows one page per Kontext and reports page
 * changes. Create builds a panel in m_area; ActivateContent and HidePanel start a slide, and
 * TestClock moves it on. Only one panel may slide open at a time, a state the panels share, so
 * several tests check that it is released again. The panel under test writes "+page" and "-page"
 * into m_events.
 */
using Avalonia;
using Avalonia.Controls;
using Avalonia.Headless;
using Avalonia.Headless.XUnit;
using Avalonia.Input;
using Avalonia.LogicalTree;
using Avalonia.Media;
using Pelvora.Core;
using Pelvora.Ui;
using Xunit;
using Kontext = Pelvora.Core.EnumClasses.ProgrammKontext;
using Status = Pelvora.Core.EnumClasses.Status;

namespace Pelvora.Tests.Ui;

public sealed class SidePanelTests : IDisposable
{
    /// <summary>
    /// Clock steps for a whole slide: after 16 the panel does not yet count as opened, after 17 it
    /// does.
    /// </summary>
    private const int SlideSteps = 17;

    private readonly AnchorPanel m_area = new();
    private readonly Window m_window;
    private readonly SidePanel m_panel;
    private readonly List<string> m_events = [];

    public SidePanelTests()
    {
        // The size lives in GUIController, outside the window, so it is set before the panels are
        // built and reset in Dispose.
        GUIController.Resize(new Size(1000, 700));
        m_window = new Window { Content = m_area, Width = 1000, Height = 700 };
        m_window.Show();
        m_panel = Create(Kontext.GebaeudeArt, Kontext.Dach, Kontext.Fenster);
        m_panel.OnPanelActivated += kontext => m_events.Add("+" + kontext);
        m_panel.OnPanelDeactivated += kontext => m_events.Add("-" + kontext);
    }

    /// <summary>
    /// How far the panel is pushed out: 320, its full width, when closed and 0 when open.
    /// </summary>
    private double Offset => AnchorPanel.GetAnchoredPosition(m_panel).X;

    public void Dispose()
    {
        m_window.Close();
        GUIController.Resize(default);
    }

    [AvaloniaFact]
    public void OpensSwitchesAndClosesWithItsPages()
    {
        Assert.Equal(320, Offset);
        m_panel.ActivateContent(Kontext.Dach);
        TestClock.Steps(SlideSteps - 1);
        Assert.False(m_panel.Opened);
        TestClock.Steps(1);
        Assert.Equal((true, 0), (m_panel.Opened, Offset));

        // Choosing the page that is already shown neither closes the panel nor reports anything. A
        // change of page reports the old one first, then the new one.
        m_panel.ActivateContent(Kontext.Dach);
        m_panel.ActivateContent(Kontext.Fenster);
        m_panel.HidePanel(true);
        TestClock.Steps(SlideSteps);
        Assert.Equal(["+Dach", "-Dach", "+Fenster", "-Fenster"], m_events);
        Assert.Equal((false, 320, Kontext.None), (m_panel.Opened, Offset, m_panel.ActiveProgrammKontextTyp));
    }

    [AvaloniaFact]
    public void OnlyOnePanelSlidesOpenAtATime()
    {
        var other = Create(Kontext.Heizung);
        m_panel.ActivateContent(Kontext.Dach);
        // Asked for while the first panel is still sliding. The request is dropped, not kept for
        // later: the other panel has no active page afterwards.
        other.ActivateContent(Kontext.Heizung);
        TestClock.Steps(SlideSteps);
        Assert.Equal((true, false, Kontext.None), (m_panel.Opened, other.Opened, other.ActiveProgrammKontextTyp));
    }

    /// <summary>
    /// Each case stops the slide after 3 of its 17 steps in another way. If one of them left the
    /// panel marked as sliding, the other panel could never open.
    /// </summary>
    [AvaloniaTheory]
    [InlineData("hidden")]
    [InlineData("removed")]
    [InlineData("fullscreen")]
    [InlineData("resized")]
    [InlineData("closed")]
    public void AnInterruptedOpeningKeepsNoOtherPanelShut(string interruption)
    {
        var other = Create(Kontext.Heizung);
        m_panel.ActivateContent(Kontext.Dach);
        TestClock.Steps(3);
        switch (interruption)
        {
            case "hidden": m_panel.IsVisible = false; break;
            case "removed": m_area.Children.Remove(m_panel); break;
            case "fullscreen": m_panel.SetFullscreenMode(true); break;
            case "resized": m_panel.OnOrientationChanged(); break;
            case "closed": m_panel.HidePanel(false); break;
        }

        TestClock.Steps(1);
        other.ActivateContent(Kontext.Heizung);
        TestClock.Steps(SlideSteps);
        Assert.True(other.Opened);
        // Only HidePanel calls the opening off. In the other cases the panel counts as opened
        // although the slide was cut short.
        Assert.Equal(interruption != "closed", m_panel.Opened);
    }

    [AvaloniaFact]
    public void APageChosenWhileThePanelClosesOpensItAgain()
    {
        m_panel.ActivateContent(Kontext.Dach);
        TestClock.Steps(SlideSteps);
        m_panel.HidePanel(true);
        TestClock.Steps(5);
        // The panel is 5 steps into closing. The new page turns it round, and a full slide later
        // it is open at offset 0.
        m_panel.ActivateContent(Kontext.Fenster);
        TestClock.Steps(SlideSteps);
        Assert.Equal((true, 0, Kontext.Fenster), (m_panel.Opened, Offset, m_panel.ActiveProgrammKontextTyp));
        // Dach was reported as left when the closing began, so the new page adds only its own "+".
        Assert.Equal(["+Dach", "-Dach", "+Fenster"], m_events);
    }

    [AvaloniaFact]
    public void TheBackKeyClosesAnOpenPanelOnly()
    {
        var below = 0;
        // Listens for the back key at the level of the screen and counts the presses that the
        // panel lets through.
        new HardwareButton(m_area, BackKeyLevel.Screen).OnHardwareBackButtonClicked += () => below++;
        m_panel.ActivateContent(Kontext.Dach);
        TestClock.Steps(SlideSteps);
        m_window.KeyPressQwerty(PhysicalKey.Escape, RawInputModifiers.None);
        m_window.KeyReleaseQwerty(PhysicalKey.Escape, RawInputModifiers.None);
        TestClock.Steps(SlideSteps);
        // The first press belongs to the open panel, so the screen must not hear it. Once the
        // panel is closed, the next press goes to the screen.
        Assert.Equal((false, 0), (m_panel.Opened, below));
        m_window.KeyPressQwerty(PhysicalKey.Escape, RawInputModifiers.None);
        Assert.Equal(1, below);
    }

    [AvaloniaFact]
    public void TheKeyboardGoesBackToTheButtonOfTheClosedPage()
    {
        m_panel.ActivateContent(Kontext.Dach);
        TestClock.Steps(SlideSteps);
        var button = m_panel.GetLogicalDescendants().OfType<SidePanelButton>().First(page => page.ProgrammKontextTyp == Kontext.Dach);
        // Puts the focus inside the page that is about to vanish; without a new place the keyboard
        // user would lose it.
        m_panel.ContentPanel.GetLogicalDescendants().OfType<Button>().First().Focus();
        m_panel.HidePanel(true);
        TestClock.Steps(SlideSteps);
        Assert.True(button.IsFocused);
    }

    [AvaloniaFact]
    public void FullscreenShowsTheFirstPageAndCannotBeClosed()
    {
        m_panel.SetFullscreenMode(true);
        m_window.UpdateLayout();
        // Has no effect in full screen: the panel stays open with the first page that was added,
        // although no page was chosen.
        m_panel.HidePanel(true);
        Assert.Equal((true, Kontext.GebaeudeArt), (m_panel.Opened, m_panel.ActiveProgrammKontextTyp));
        // Full width, but 50 of the 700 in height stay free at the bottom.
        Assert.Equal(new Rect(0, 0, 1000, 650), m_panel.Bounds);
        m_panel.SetFullscreenMode(false);
        Assert.Equal((false, 320), (m_panel.Opened, Offset));
        // Going into full screen and back shows and hides a page without reporting it.
        Assert.Empty(m_events);
    }

    /// <summary>
    /// Kritisch on one page decides the total, even beside a None. Without it, a single None among
    /// complete pages lowers the total to Teilweise.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(Status.Vollständig, Status.Vollständig, Status.Vollständig, Status.Vollständig)]
    [InlineData(Status.Vollständig, Status.None, Status.Vollständig, Status.Teilweise)]
    [InlineData(Status.None, Status.Vollständig, Status.Kritisch, Status.Kritisch)]
    public void TheTotalIsAsGoodAsTheWorstPage(Status first, Status second, Status third, Status total)
    {
        m_panel.SetStatus(first, Kontext.GebaeudeArt);
        m_panel.SetStatus(second, Kontext.Dach);
        m_panel.SetStatus(third, Kontext.Fenster);
        Assert.Equal(total, m_panel.CheckTotalStatus());
    }

    /// <summary>
    /// Of the four calls only the first is reported: the second repeats the status, the third sets
    /// None, and the fourth names a page this panel does not have.
    /// </summary>
    [AvaloniaFact]
    public void OnlyAStatusThatCountsIsReported()
    {
        var changes = 0;
        m_panel.OnStatusChanged += () => changes++;
        m_panel.SetStatus(Status.Kritisch, Kontext.Dach);
        m_panel.SetStatus(Status.Kritisch, Kontext.Dach);
        m_panel.SetStatus(Status.None, Kontext.Dach);
        m_panel.SetStatus(Status.Kritisch, Kontext.Heizung);
        Assert.Equal(1, changes);
    }

    [AvaloniaFact]
    public void APictureWithoutTintIsSeenOnItsWhiteButton()
    {
        var pictures = new ButtonPanel();
        // A white picture would vanish on a white button, so White is replaced by the standard
        // colour, while Green is kept.
        pictures.Initialize([new("Satteldach", null, Colors.White, 4), new("Enev", null, Colors.Green, 0)]);
        m_area.Children.Add(pictures);
        m_window.UpdateLayout();
        Assert.Equal([StandardColor.StandardAppColor, Colors.Green],
            pictures.Children.OfType<PanelButton>().Select(button => ((ISolidColorBrush)button.Foreground!).Color));
    }

    /// <summary>
    /// The constructor of SidePanel puts the panel into m_area, so nothing is added here. The order
    /// of the pages matters, since full screen shows the first.
    /// </summary>
    private SidePanel Create(params Kontext[] pages)
    {
        var panel = new SidePanel(m_area, 320, "Test");
        foreach (var kontext in pages)
            panel.AddSidePanelContent(new SidePanelContent(kontext, null, null, new Border(), true, new I18n_String("Seite"), "Test"));
        return panel;
    }
}
