/*
 * Folds and unfolds three stacked panels in a headless window and checks where the panels below
 * them end up. The constructor stacks them in one manager, and xUnit builds a new instance for
 * each test, so every test starts with all three open. Folding advances with TestClock.Steps,
 * which lets a test stop halfway and look. Tops reads the laid out places, while SeenTops also
 * counts a slide that is still on its way.
 */
using Avalonia;
using Avalonia.Automation.Peers;
using Avalonia.Controls;
using Avalonia.Headless;
using Avalonia.Headless.XUnit;
using Avalonia.Input;
using Avalonia.Layout;
using Avalonia.VisualTree;
using Pelvora.Ui;
using Xunit;

namespace Pelvora.Tests.Ui;

public sealed class CollapsiblePanelTests : IDisposable
{
    private const int FoldSteps = 20;

    private readonly CollapsiblePanel m_first = new() { Content = new Border { Height = 300 } };
    /// <summary>
    /// NaN lets the body take the height of its content: 40 for the title and 70 for the border
    /// make 110, the distance from 160 to 270. The first panel shows 120 of its 300.
    /// </summary>
    private readonly CollapsiblePanel m_second = new() { CollapsedHeight = double.NaN, Content = new Border { Height = 70 } };
    private readonly CollapsiblePanel m_last = new();
    private readonly CollapsibleManager m_manager = new();
    private readonly Window m_window;

    public CollapsiblePanelTests()
    {
        m_manager.Children.AddRange([m_first, m_second, m_last]);
        m_window = new Window { Content = new ScrollViewer { Content = m_manager }, Width = 300, Height = 600 };
        m_window.Show();
    }

    private double[] Tops
    {
        get
        {
            m_window.UpdateLayout();
            return [.. m_manager.Children.Select(panel => panel.Bounds.Top)];
        }
    }

    public void Dispose() => m_window.Close();

    [AvaloniaFact]
    public void PanelsBelowFollowAndBlockedTitlesDoNothingMeanwhile()
    {
        Assert.Equal([0, 160, 270], Tops);
        m_first.TitleClicked();
        TestClock.Steps(FoldSteps / 2);
        // Half the steps fold away half of the 120, so both panels below have moved up by 60.
        Assert.Equal([0, 100, 210], Tops);
        // The first panel is still moving the second one, so this click is dropped and not kept
        // for later: the second is still expanded when the fold is over.
        m_second.TitleClicked();
        TestClock.Steps(FoldSteps / 2);
        Assert.Equal([0, 40, 150], Tops);
        Assert.True(m_second.IsExpanded);

        m_second.TitleClicked();
        TestClock.Steps(FoldSteps);
        m_second.TitleClicked();
        TestClock.Steps(FoldSteps);
        Assert.Equal([0, 40, 150], Tops);
    }

    [AvaloniaFact]
    public void TheLastPanelBlocksNoOther()
    {
        m_last.TitleClicked();
        TestClock.Steps(2);
        // Nothing lies below the last panel, so its fold holds up no title. IsExpanded changes
        // with the click, before a step is taken.
        m_first.TitleClicked();
        Assert.False(m_first.IsExpanded);
    }

    [AvaloniaFact]
    public void APanelHiddenWhileItFoldsFreesTheOthers()
    {
        m_first.TitleClicked();
        TestClock.Steps(2);
        // The first panel leaves the stack in the middle of its fold. Its block has to go with it,
        // or the next click would be ignored and the last panel would stand at 110 instead of 40.
        m_first.SetPanel(false, true);
        m_second.TitleClicked();
        TestClock.Steps(FoldSteps);
        Assert.Equal([0, 40], Tops[1..]);
    }

    [AvaloniaFact]
    public void WhatIsFoldedAwayCannotBeReached()
    {
        m_second.TitleClicked();
        TestClock.Steps(FoldSteps);
        Assert.False(((Border)m_second.Content!).IsEffectivelyVisible);
        m_second.TitleClicked();
        // The content is visible again from the click on, before the first step, so that it can be
        // seen unfolding.
        Assert.True(((Border)m_second.Content!).IsEffectivelyVisible);
        TestClock.Steps(FoldSteps);
        Assert.Equal([0, 160, 270], Tops);
    }

    [AvaloniaFact]
    public void RestackedPanelsSlideFromWhereTheyAreSeen()
    {
        m_first.SetPanel(true, false);
        m_manager.ResetPositions(true);
        Assert.Equal([0, 160, 270], SeenTops());
        TestClock.Steps(5);
        // The second panel is on its way from 160 to 40 and has covered 36 of the 120.
        Assert.Equal([0, 124, 234], SeenTops());

        m_first.SetPanel(true, true); // changes its mind on the way
        m_manager.ResetPositions(true);
        Assert.Equal([0, 124, 234], SeenTops());
        m_manager.ResetPositions(false);
        Assert.Equal([0, 160, 270], SeenTops());

        // TranslatePoint includes render transforms, which Bounds does not, so this gives the
        // place on the screen during a slide.
        double[] SeenTops() => [.. m_manager.Children.Select(panel => Math.Round(panel.TranslatePoint(default, m_manager)!.Value.Y))];
    }

    [AvaloniaFact]
    public void ATitleOfSeveralControlsIsSpokenByItsTextsAndItsButtonDoesNotFold()
    {
        var (presses, button) = (0, new Button { Content = "Ändern", HorizontalAlignment = HorizontalAlignment.Right });
        button.Click += (_, _) => presses++;
        m_second.Header = new Panel { Children = { new TextBlock { Text = "Fenster" }, new TextBlock { Text = "12 m²" }, button } };
        m_window.UpdateLayout();
        var title = m_second.GetVisualDescendants().OfType<SectionTitle>().Single();
        var spoken = ControlAutomationPeer.CreatePeerForElement(title);
        // The spoken name joins the texts of the header, leaves out the caption of the button and
        // ends with the state.
        Assert.Equal("Fenster, 12 m², aufgeklappt", spoken.GetName());

        Click(button);
        Assert.Equal((1, true), (presses, m_second.IsExpanded));
        Click(title);
        Assert.Equal((1, false), (presses, m_second.IsExpanded));
        Assert.Equal("Fenster, 12 m², zugeklappt", spoken.GetName());

        void Click(Control control)
        {
            var place = control.TranslatePoint(new Point(5, 5), m_window)!.Value;
            m_window.MouseDown(place, MouseButton.Left);
            m_window.MouseUp(place, MouseButton.Left);
        }
    }

    [AvaloniaFact]
    public void ARemovedPanelGoesToTheEnd()
    {
        Assert.Null(m_manager.RemoveAtIndex(3));
        Assert.Same(m_first, m_manager.RemoveAtIndex(0));
        // An index past the end gives null; a valid one returns the panel and moves it behind the
        // others, still a child of the manager.
        Assert.Equal([m_second, m_last, m_first], m_manager.Children);
    }
}
