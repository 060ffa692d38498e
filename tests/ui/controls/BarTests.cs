/*
 * Taps toggle bars, tab bars and drop-downs in a ControlWindow and checks what they report and
 * when. Animations run on TestClock, so a test can stop in the middle of a slide and look at the
 * state there. Handlers write to m_reported, and the order of its entries is part of what is
 * checked.
 */
using Avalonia.Controls;
using Avalonia.Headless.XUnit;
using Avalonia.Media;
using Pelvora.Core;
using Pelvora.Ui;
using Xunit;

namespace Pelvora.Tests.Ui.Controls;

public sealed class BarTests
{
    /// <summary>
    /// xUnit creates a new instance of the class for a test case, so the list starts empty.
    /// </summary>
    private readonly List<object?> m_reported = [];

    [AvaloniaFact]
    public void TheLineOfAToggleBarSlidesBeforeTheSelectionIsReported()
    {
        // Four items share a width of 400, so the line has its places at 0, 100, 200 and 300.
        var bar = new ToggleBarController { Width = 400, ToggleItems = [.. "ABCD".Select(Item)] };
        bar.ActiveToggleChanged += m_reported.Add;
        using var window = new ControlWindow(bar);
        var line = window.Find<Border>(control => control.Name == "SelectionBar");

        window.Tap("C");
        TestClock.Steps(12);
        // After 12 steps the line has covered 96 percent of the way to C, 192 of 200; the 13th
        // step ends the slide, and not until then is C reported.
        Assert.Equal(192, line.Margin.Left, 3);
        Assert.Empty(m_reported);
        TestClock.Steps(1);
        Assert.Equal(200, line.Margin.Left);
        Assert.Equal(["C"], m_reported);

        // Another selection on the way ends the slide; only the last one counts, and a silent one not at all.
        window.Tap("A");
        TestClock.Steps(3);
        // The slide to A is still under way here, so A is dropped and D is the next entry.
        window.Tap("D");
        TestClock.Steps(60);
        window.Tap("B");
        // Selecting silently must also cancel the pending report of B, otherwise B would turn up
        // after the 60 steps.
        bar.SetIdentifier("A", false);
        TestClock.Steps(60);
        Assert.Equal(["C", "D"], m_reported);
        Assert.Equal("A", bar.SelectedIdentifier);
        Assert.Equal(0, line.Margin.Left);
    }

    [AvaloniaFact]
    public void ATabBarReportsOnlyAnotherTab()
    {
        var parent = new Panel { Height = 100 };
        using var window = new ControlWindow(parent);
        var bar = new TabBarController();
        // Attached before Initialize, so that a report made during the set-up counts too.
        bar.OnCurrentButtonChanged += tab => m_reported.Add(tab.value);
        EnumClasses.ProgrammKontext[] pages =
            [EnumClasses.ProgrammKontext.Projekt, EnumClasses.ProgrammKontext.Dach, EnumClasses.ProgrammKontext.Fenster];
        bar.Initialize(parent, [.. pages.Select(Tab)]);
        window.Settle();

        window.Tap("Projekt");
        window.Tap("Dach");
        // The tabs hold enum values, yet a plain int has to find its tab as well.
        bar.SetValue((int)EnumClasses.ProgrammKontext.Fenster);
        bar.ActivateNextButton();
        bar.SetValue("keiner");
        bar.SetValueWithoutEvent(EnumClasses.ProgrammKontext.Dach);
        bar.BlockClick = true;
        window.Tap("Fenster");

        // Projekt is 0, Dach 3 and Fenster 5. Initialize and the tap on Projekt give one 0 between
        // them, and the last 0 comes from ActivateNextButton, which goes from the last tab round
        // to the first. The unknown value, the silent one and the blocked tap add nothing.
        Assert.Equal([0, 3, 5, 0], m_reported.Select(value => (int)value!));
        Assert.Equal("Dach", bar.CurrentButton!.Properties.name);
        Assert.True(bar.CurrentButton.IsActive);

        static TabButtonProperties Tab(EnumClasses.ProgrammKontext value) =>
            new(value.ToString(), value, "circle", Colors.Black, Colors.White, Colors.Red, Colors.Green);
    }

    [AvaloniaTheory]
    [InlineData(ToggleDropdown.Position.Bottom)]
    [InlineData(ToggleDropdown.Position.Right)]
    public void ADropDownUnfoldsInTwoStepsAndIgnoresTapsMeanwhile(ToggleDropdown.Position position)
    {
        var dropdown = new ToggleDropdown
        {
            Width = 60,
            Height = 60,
            title = new I18n_String("Mehr"),
            TipPosition = position,
            ToggleItems = [.. "ABC".Select(Item)],
        };
        using var window = new ControlWindow(dropdown);

        window.Tap("Mehr");
        TestClock.Steps(3);
        // Three steps in, the panel is still unfolding; if either call took effect now, the panel
        // would not be at its full size below.
        dropdown.OpenClosePanel();
        dropdown.ForceClose(false);
        window.Wait(1);
        Assert.Equal(new Avalonia.Size(220, 210), window.Find<Border>(control => control.Classes.Contains("dropdownPanel")).Bounds.Size);
        window.Tap("B");
        Assert.True(dropdown.ToggleButtons[1].Toggle.IsChecked);

        window.Tap("Mehr");
        window.Wait(1);
        Assert.False(window.Shows("B"));
    }

    [AvaloniaFact]
    public void CaptionsFollowTheLanguageWhereTheyHaveEnglish()
    {
        using var window = new ControlWindow(new ToggleBarController
        {
            Height = 50,
            Stretch = true,
            ToggleItems = [new() { Text_de = "Räume", Text_en = "Rooms" }, new() { Text_de = "Kennung" }],
        });

        // The language changes while the bar is on screen, so captions must update in place;
        // Kennung has no English text and keeps its German one.
        I18n.Language = 1;
        Assert.True(window.Shows("Rooms") && window.Shows("Kennung"));
        I18n.Language = 0;
        Assert.True(window.Shows("Räume") && window.Shows("Kennung"));
    }

    /// <summary>
    /// Caption and identifier are the same letter, so the text given to Tap is also the value to
    /// expect in a report.
    /// </summary>
    private static ToggleItem Item(char letter) =>
        new() { Text_de = letter.ToString(), Text_en = letter.ToString(), Identifier = letter.ToString() };
}
