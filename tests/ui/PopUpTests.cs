/*
 * Tests the pop-ups of PopUpManager and MessageManager and the loading screen as a user meets
 * them, with clicks and keys in a TestWindow. A button that fills the window lies below them, and
 * what it and the pop-ups report goes into m_heard in order. Pop-ups and loading screens also lock
 * the scene through MainManager, and the lock has to hold until the last of them is gone. Closing
 * takes time on TestClock, so tests that depend on the end of a fade advance it by steps.
 */
using Avalonia;
using Avalonia.Controls;
using Avalonia.Headless.XUnit;
using Avalonia.Input;
using Pelvora.Core;
using Pelvora.Ui;
using Xunit;
using static Pelvora.Ui.PopUpManager;

namespace Pelvora.Tests.Ui;

public sealed class PopUpTests : IDisposable
{
    /// <summary>
    /// Stretched over the whole window, so a click beside a pop-up would reach it if nothing were
    /// in the way.
    /// </summary>
    private readonly Button m_below = new() { Content = "below", HorizontalAlignment = Avalonia.Layout.HorizontalAlignment.Stretch, VerticalAlignment = Avalonia.Layout.VerticalAlignment.Stretch };
    private readonly TestWindow m_window;
    private readonly List<string> m_heard = [];

    public PopUpTests()
    {
        m_window = new TestWindow(m_below);
        m_below.Click += (_, _) => m_heard.Add("below");
    }

    private static bool IsSceneLocked => MainManager.Instance.LockRaycast;

    public void Dispose() => m_window.Dispose();

    [AvaloniaTheory]
    [InlineData(MessageBox.Type.OK, "OK", "OK OK")]
    [InlineData(MessageBox.Type.CANCEL, "Abbrechen", "CANCEL Abbrechen")]
    [InlineData(MessageBox.Type.OK_CANCEL, "Abbrechen", "CANCEL Abbrechen")]
    [InlineData(MessageBox.Type.YES_NO, "Ja", "YES Ja")]
    [InlineData(MessageBox.Type.YES_NO, "Nein", "NO Nein")]
    [InlineData(MessageBox.Type.YES_NO, null, "CANCEL ")] // dismissed: the caller can tell it from a no
    [InlineData(MessageBox.Type.OK, null, "CANCEL ")]
    [InlineData(MessageBox.Type.CUSTOM, "Aus Album auswählen", "CUSTOM Aus Album auswählen")]
    [InlineData(MessageBox.Type.CUSTOM, null, "CANCEL ")]
    public void AnAlertTellsItsAnswerOnce(MessageBox.Type type, string? button, string expected)
    {
        I18n.Language = 1; // its buttons stay German
        // A second question waits underneath. If one key press or click answered both, "other"
        // would appear in m_heard.
        var other = MessageManager.ShowMessageBox("Andere", "Frage", MessageBox.Type.YES_NO);
        other.OnResultReceived += (_, _) => m_heard.Add("other");
        MessageManager.ShowMessageBox("Foto", "Woher?", type, "Mit Kamera aufnehmen", "Aus Album auswählen")
            .OnResultReceived += (result, text) => m_heard.Add(result + " " + text);

        if (button is null)
        {
            m_window.Press(PhysicalKey.Escape);
        }
        else
        {
            var pressed = m_window.Button(button);
            m_window.Click(pressed);
            // The second click hits a button whose pop-up has already been answered. It must
            // neither report again nor reach the question below.
            m_window.Click(pressed);
        }

        Assert.Equal([expected], m_heard);
        Assert.NotNull(ActivePopUp); // the other question still stands
    }

    [AvaloniaFact]
    public void EachBackPressClosesTheTopmostPopUpOnly()
    {
        foreach (var name in new[] { "first", "second", "third" })
            ShowMessageBox("Text", name, PopUpStyle.OK_Cancel, MessageType.None).OnCancelButtonClicked += () => m_heard.Add(name);
        // Read after the loop, when the pop-up named "third" is on top, so this is the one that
        // has to give way.
        var second = ActivePopUp;

        // A key held down repeats, but it counts as one press and closes one pop-up.
        m_window.Hold(PhysicalKey.Escape, repeats: 5);
        Assert.Equal(["third"], m_heard);
        Assert.NotEqual(second, ActivePopUp);

        // While the loading screen is up, the back key must not get through to the pop-ups under
        // it.
        using (LoadingScreen.Show("Lade Projektdaten"))
            m_window.Press(PhysicalKey.Escape, 3);
        Assert.Equal(["third"], m_heard);

        // Five presses for the two that are left; the surplus ones do nothing.
        m_window.Press(PhysicalKey.Escape, 5);
        Assert.Equal(["third", "second", "first"], m_heard);
        Assert.Null(ActivePopUp);
    }

    [AvaloniaTheory]
    [InlineData(PopUpStyle.OK, "ok")]
    [InlineData(PopUpStyle.Cancel, "cancel")]
    [InlineData(PopUpStyle.Yes_No, "cancel")]
    [InlineData(PopUpStyle.Custom, "")] // must be answered
    public void TheBackKeyAnswersAsFarAsItMay(PopUpStyle style, string expected)
    {
        var popUp = ShowMessageBox("Text", "Titel", style, MessageType.None);
        popUp.OnOkButtonClicked += () => m_heard.Add("ok");
        popUp.OnCancelButtonClicked += () => m_heard.Add("cancel");
        m_window.Press(PhysicalKey.Escape);
        Assert.Equal(expected, string.Join(" ", m_heard));
        // An empty expectation stands for the style that ignores the key: nothing is heard and the
        // pop-up is still the active one.
        Assert.Equal(expected.Length == 0, ActivePopUp == popUp);
    }

    [AvaloniaFact]
    public void TheSceneIsFreeAgainWhenItsLastLockIsGone()
    {
        var log = ShowMessageBox("Text", "Log", PopUpStyle.OK, MessageType.None);
        var question = ShowMessageBox("Text", "Frage", PopUpStyle.Yes_No, MessageType.Question);
        using (LoadingScreen.Show())
        {
            // One of three locks goes. The question and the loading screen still hold the scene.
            log.OkClicked();
            Assert.True(IsSceneLocked);
        }

        Assert.True(IsSceneLocked); // the question is still open
        // The exception reaches the caller, but the pop-up must have closed and given up its lock
        // all the same, or the scene would stay locked for good.
        question.OnOkButtonClicked += () => throw new InvalidOperationException("a handler that fails");
        Assert.Throws<InvalidOperationException>(question.OkClicked);
        Assert.False(IsSceneLocked);
        Assert.Null(ActivePopUp);

        var last = ShowMessageBox("Text", "Frage", PopUpStyle.Yes_No, MessageType.Question);
        // The same for ForceDelete, which reports through OnDestroyed and no answer event.
        last.OnDestroyed += () => throw new InvalidOperationException("another one");
        Assert.Throws<InvalidOperationException>(last.ForceDelete);
        Assert.False(IsSceneLocked);
        // Enough steps for the fades to end. After that no frame may be left in the window, not
        // even those of the pop-ups whose handlers failed.
        TestClock.Steps(10);
        Assert.Empty(m_window.All<PopUpFrame>());
    }

    [AvaloniaFact]
    public void WhatLiesBelowCannotBeUsedAndGetsTheKeyboardBack()
    {
        // Gives the pop-up a focus to remember, which it has to restore when it closes.
        m_below.Focus();
        var popUp = ShowMessageBox("Text", "Titel", PopUpStyle.OK_Cancel, MessageType.None);
        m_window.Click(new Point(5, 5));
        m_below.Focus(); // as a screen does that opens below
        // More presses than the pop-up has buttons, so the focus would leave it if Tab did not go
        // round inside.
        m_window.Press(PhysicalKey.Tab, 7);
        Assert.False(m_below.IsFocused);
        popUp.CancelClicked();
        Assert.True(m_below.IsFocused);

        using (LoadingScreen.Show("Lade Projektdaten"))
        {
            // Click, Tab and Enter are the ways to press the button below; under a loading screen
            // none of them may work.
            m_window.Click(new Point(5, 5));
            m_window.Press(PhysicalKey.Tab);
            m_window.Press(PhysicalKey.Enter);
        }

        Assert.Empty(m_heard);
        // Heard only if the loading screen, too, has given the focus back to the button.
        m_window.Press(PhysicalKey.Enter);
        Assert.Equal(["below"], m_heard);
    }

    /// <summary>
    /// Enter presses the button that has the focus at the start. With two choices that is the one
    /// that declines, unless the content holds the focus itself; then Enter confirms.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(PopUpStyle.OK, false, "ok")]
    [InlineData(PopUpStyle.OK_Cancel, false, "cancel")]
    [InlineData(PopUpStyle.Yes_No, false, "cancel")]
    [InlineData(PopUpStyle.OK_Cancel, true, "ok")] // after an entry it confirms
    public void EnterPressedAtOnceChangesNothing(PopUpStyle style, bool hasEntry, string expected)
    {
        var entry = new Border { Width = 300, Height = 50, Focusable = hasEntry };
        // Focus can only be taken once the entry is in the window, hence the handler here and the
        // call of Settle before the key is pressed.
        if (hasEntry)
            entry.Loaded += (_, _) => entry.Focus();
        var popUp = ShowCustomPanel(entry, PopUpPosition.Center, style, ButtonPosition.Bottom, new I18n_String("Titel"));
        popUp.OnOkButtonClicked += () => m_heard.Add("ok");
        popUp.OnCancelButtonClicked += () => m_heard.Add("cancel");
        m_window.Settle();
        m_window.Press(PhysicalKey.Enter);
        Assert.Equal([expected], m_heard);
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void APopUpShowsWhereTheKeysAreIfAKeyHasOpenedIt(bool isKey)
    {
        m_below.Click += (_, _) => ShowMessageBox("Text", "Frage", PopUpStyle.Yes_No, MessageType.Question);
        m_below.Focus();
        if (isKey)
            m_window.Press(PhysicalKey.Enter);
        else
            m_window.Click(m_below);
        var (yes, no) = (m_window.Button("Ja"), m_window.Button("Nein"));
        // The declining button has the focus in both cases, but the focus mark appears only if a
        // key opened the pop-up.
        Assert.Equal((true, isKey), (no.IsFocused, no.Classes.Contains(":focus-visible")));

        // There are no other stops.
        m_window.Press(PhysicalKey.Tab);
        Assert.True(yes.IsFocused);
        m_window.Press(PhysicalKey.Tab);
        Assert.True(no.IsFocused);
    }

    [AvaloniaFact]
    public void APopUpThatMayNotCloseStaysOpenAndTellsNothing()
    {
        // Show captures mayClose itself, not its value, so the change further down also applies to
        // the pop-up that is already open.
        var (entries, mayClose) = (new Border { Width = 301, Height = 50 }, false);
        var popUp = Show();
        m_window.Click(m_window.Button("OK"));
        m_window.Press(PhysicalKey.Enter);
        // Neither the click nor Enter may report an answer while MayClose returns false.
        Assert.Equal(("", popUp), (string.Join(" ", m_heard), ActivePopUp));

        mayClose = true;
        m_window.Click(m_window.Button("OK"));
        Assert.Equal(["ok"], m_heard);

        // The same content again, while the first pop-up still fades and when it is gone.
        Show();
        // The old frame is still fading, so the new one is the last. The same control must already
        // have moved into it.
        Assert.Equal((true, 302), (entries.IsEffectivelyVisible, m_window.PlaceOf(m_window.All<PopUpFrame>().Last()).Width));
        // Now the first pop-up ends its fade. It must not take the content away from the second
        // one.
        TestClock.Steps(10);
        Assert.True(entries.IsEffectivelyVisible);
        ActivePopUp!.CancelClicked();
        TestClock.Steps(10);
        // The pop-up hands the content back with its own width and without a parent, so it can be
        // shown again.
        Assert.Equal((301, null), (entries.Width, entries.Parent));

        PopUp Show()
        {
            var shown = ShowCustomPanel(entries, PopUpPosition.Center, PopUpStyle.OK_Cancel, ButtonPosition.Bottom, new I18n_String("Fenster"));
            shown.MayClose = () => mayClose;
            shown.OnOkButtonClicked += () => m_heard.Add("ok");
            m_window.Settle();
            return shown;
        }
    }

    /// <summary>
    /// The text decides between 400 and 600, but the window less 60 comes first: 640 gives 580, and
    /// 400 gives 340 even for a short text. The parameter letters counts words.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(3, 1280, 400)]
    [InlineData(500, 1280, 600)]
    [InlineData(500, 640, 580)]
    [InlineData(500, 400, 340)]
    [InlineData(3, 400, 340)] // never wider than the window less 60
    public void AMessageIsAsWideAsItsTextBetweenLimits(int letters, double window, double expected)
    {
        m_window.Resize(1920, 1080);
        ShowMessageBox(string.Join(' ', Enumerable.Repeat("wort", letters)), "Titel", PopUpStyle.OK, MessageType.Info);
        // Made smaller only after the message is up, so the frame has to follow the window rather
        // than keep the width it was opened with.
        m_window.Resize(window, 700);

        var frame = m_window.PlaceOf(m_window.Find<PopUpFrame>());
        Assert.Equal((expected, (window - expected) / 2), (frame.Width, frame.X));
        Assert.InRange(frame.Y, 0, 700 - frame.Height);
        Assert.InRange(m_window.PlaceOf(m_window.Button("OK")).Bottom, 0, 700);
    }

    [AvaloniaFact]
    public void LongButtonTextsAreSmallerWhileTheWindowIsNarrow()
    {
        MessageManager.ShowMessageBox("Foto", "Woher?", MessageBox.Type.CUSTOM, "Mit Kamera aufnehmen", "Aus Album auswählen");
        m_window.Resize(285, 500); // a phone at the largest display size
        var text = (TextBlock)m_window.Button("Mit Kamera aufnehmen").Content!;
        // The text must fit into its block without being cut. The lower bound of 100 rules out an
        // empty text or one shrunk to nothing.
        Assert.InRange(text.TextLayout.WidthIncludingTrailingWhitespace, 100, text.Bounds.Width);
        m_window.Resize(1280, 800);
        Assert.Equal(22, text.FontSize);
    }

    /// <summary>
    /// The left edge is half of what 1280 leaves: (1280 - 600) / 2 = 340. An odd 301 becomes 302
    /// and stands at 489, where 301 would stand at 489.5. A panel of 2000 is held to the full 1280.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(PopUpPosition.Center, ButtonPosition.Bottom, 301, 200, "489,", 302)]
    [InlineData(PopUpPosition.Bottom, ButtonPosition.Top, 600, 250, "340,", 600)]
    [InlineData(PopUpPosition.Top, ButtonPosition.Top, 2000, 2000, "0,", 1280)]
    public void APanelKeepsItsSizeAsFarAsThereIsRoom(PopUpPosition position, ButtonPosition buttons, double width, double height, string left, double expected)
    {
        var panel = new Border { Width = width, Height = height };
        ShowCustomPanel(panel, position, PopUpStyle.OK, buttons, new I18n_String("Titel"));
        m_window.Press(PhysicalKey.Tab);

        var frame = m_window.PlaceOf(m_window.Find<PopUpFrame>());
        Assert.Equal((left, expected), (frame.X + ",", frame.Width));
        // The panel keeps even a height of 2000, while the frame around it and its OK button have
        // to stay within 800.
        Assert.Equal(height, panel.Bounds.Height); // what is too high scrolls
        Assert.InRange(frame.Height, 0, 800);
        Assert.InRange(m_window.PlaceOf(m_window.Button("OK")).Bottom, 0, 800);
    }

    [AvaloniaFact]
    public void OneLoadingIndicatorIsUpAtATime()
    {
        var first = LoadingScreen.Show("Lade Projektdaten");
        LoadingScreen.Show("zweite").Dispose(); // a task inside another leaves the outer one's in place
        Assert.True(LoadingScreen.IsActive);
        // Still the first text: the second call has neither replaced it nor, when disposed, ended
        // it.
        Assert.Equal("Lade Projektdaten.", m_window.Find<TextAutoProgress>().Text);
        first.Dispose();
        Assert.Equal((false, false), (LoadingScreen.IsActive, IsSceneLocked));

        LoadingScreen.Show("dritte");
        // Disposed for the second time. It must not end the third loading screen, which belongs to
        // another caller.
        first.Dispose(); // late, and not its own
        Assert.True(LoadingScreen.IsActive);
    }
}
