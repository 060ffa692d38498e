/*
 * Drives a NavigationController inside a ContainerController through a headless window, from
 * pushes, pops and slides to the bar, the back key and the keyboard focus. The Push helper creates
 * a TestScreen, initializes it with the controller, pushes it and lays out the window. A slide
 * moves on when a test calls TestClock.Steps, so its beginning, middle and end can be checked
 * apart. m_shown collects the titles that OnViewChanged reports, and TestScreen counts layouts and
 * remembers its disposal.
 */
using System.Reflection;
using Avalonia;
using Avalonia.Controls;
using Avalonia.Headless.XUnit;
using Avalonia.Input;
using Avalonia.Interactivity;
using Avalonia.Media;
using Pelvora.Core;
using Pelvora.Engine;
using Pelvora.Ui;
using Xunit;
using static Pelvora.Ui.NavigationController;

namespace Pelvora.Tests.Ui;

public sealed class NavigationTests : IDisposable
{
    private const int StepsOfASlide = 25;

    private readonly ContainerController m_container = new();
    private readonly TestWindow m_window;
    private readonly List<string> m_shown = [];

    public NavigationTests()
    {
        m_container.Initialize();
        m_window = new TestWindow(m_container);
        // Subscribed before a test pushes anything, so the root screen is recorded as well.
        m_container.NavigationController.OnViewChanged += screen => m_shown.Add(screen.Title.de);
    }

    private NavigationController Navigation => m_container.NavigationController;

    public void Dispose() => m_window.Dispose();

    [AvaloniaFact]
    public void APushedScreenNamesTheWayBackAndComesWhenItsSlideEnds()
    {
        var start = Push("Projekte");
        var project = Push("Projekt", NavAnimation.RightToLeft);

        Assert.Equal("Projekte", project.LeftCaption.de);
        Assert.True(m_window.Button("Projekte").IsVisible); // the bar changes at once
        // During a push the old screen stays the current one until the slide ends, although the
        // bar already belongs to the new one, which still waits beyond the right edge at 1280.
        Assert.Equal((start, true), (Navigation.CurrentViewController, Navigation.BlockNavigation));
        Assert.Equal(1280, m_window.PlaceOf(project.View!).X);

        // While a slide runs, a further push is refused and its screen disposed of at once, and
        // neither Pop nor the back key does anything. None of them is made up for later, as
        // m_shown proves below.
        Assert.True(Push("too early", NavAnimation.RightToLeft).IsDisposed);
        Navigation.Pop(NavAnimation.None);
        m_window.Press(PhysicalKey.Escape);
        TestClock.Steps(StepsOfASlide);

        Assert.Equal((project, false), (Navigation.CurrentViewController, Navigation.BlockNavigation));
        Assert.Equal(["Projekte", "Projekt"], m_shown);
        Assert.Equal(0, m_window.PlaceOf(project.View!).X);
        Assert.False(start.View!.IsVisible);
    }

    [AvaloniaFact]
    public void APopUncoversTheScreenBelowAtOnceAndEndsThePoppedOneAfterItsSlide()
    {
        var start = Push("Projekte");
        var project = Push("Projekt");

        m_window.Click(m_window.Button("Projekte"));
        Assert.True(start.View!.IsVisible);
        // A pop works the other way round from a push: the screen below is current at once, and
        // the popped one lives on until its slide is over.
        Assert.Equal((start, false), (Navigation.CurrentViewController, project.IsDisposed));

        TestClock.Steps(StepsOfASlide);
        Assert.True(project.IsDisposed);
        Assert.Equal(["Projekte", "Projekt", "Projekte"], m_shown);
        Navigation.Pop(NavAnimation.LeftToRight);
        Assert.Equal((start, false), (Navigation.CurrentViewController, Navigation.BlockNavigation)); // the root stays
    }

    [AvaloniaTheory]
    [InlineData(NavAnimation.TopToBottom, NavAnimation.BottomToTop, false)] // no such slides
    [InlineData(NavAnimation.RightToLeft, NavAnimation.LeftToRight, true)] // nobody would see them
    public void ATransitionThatCannotRunEndsAtOnce(NavAnimation push, NavAnimation pop, bool isHidden)
    {
        var start = Push("Projekte");
        // An inactive container shows nothing, so the push ends within the call, without a step of
        // the clock. The same holds for a direction that has no slide.
        m_container.SetActive(!isHidden);
        var project = Push("Projekt", push);
        Assert.Equal((project, false), (Navigation.CurrentViewController, Navigation.BlockNavigation));
        Navigation.Pop(pop);
        Assert.Equal((start, false, true), (Navigation.CurrentViewController, Navigation.BlockNavigation, project.IsDisposed));
    }

    [AvaloniaFact]
    public void ASlideEndsWhenItsContainerIsHiddenOnTheWay()
    {
        Push("Projekte");
        var project = Push("Projekt", NavAnimation.RightToLeft);
        TestClock.Steps(3);
        m_container.SetActive(false);
        // One step is enough to notice the hidden container and finish the push, long before the
        // 25 steps are over.
        TestClock.Steps(1);
        Assert.Equal((project, false), (Navigation.CurrentViewController, Navigation.BlockNavigation));
    }

    [AvaloniaFact]
    public void TheWayToTheRootEndsEveryScreenAboveIt()
    {
        var start = Push("Projekte");
        // The last of the three is still sliding in, so the return also has to end a push that is
        // under way.
        TestScreen[] others = [Push("Projekt"), Push("Adresse"), Push("Notiz", NavAnimation.RightToLeft)];
        m_shown.Clear();

        Navigation.ReturnToRoot();

        Assert.Equal(start, Navigation.CurrentViewController);
        Assert.All(others, screen => Assert.True(screen.IsDisposed));
        // Just the last entry is checked, so the order in which the others are reported on the way
        // down stays open.
        Assert.Equal("Projekte", m_shown[^1]);
        Assert.True(start.View!.IsVisible);
        Assert.False(Navigation.BlockNavigation);
    }

    [AvaloniaFact]
    public async Task WhatAScreenDoesEndsWithItAndStartsNoMore()
    {
        Push("Projekte");
        var (project, arrived, released) = (Push("Projekt"), false, 0);
        var run = project.Running.Start("looking something up", async cancel =>
        {
            await FrameClock.Main.Delay(1, cancel);
            arrived = true;
        }, () => released++);

        // The pop disposes of the screen within the 100 steps, which cancels the wait before
        // arrived is set. Completion still ends without an exception.
        Navigation.Pop(NavAnimation.LeftToRight);
        TestClock.Steps(100);
        await run.Completion;
        // A host whose screen is gone does not run the work but does call the release action, so
        // whatever was taken for it is given back. That makes two releases for two starts.
        project.Running.Start("something late", _ => Task.FromResult(arrived = true), () => released++);
        Assert.Equal((false, 2), (arrived, released));
    }

    [AvaloniaFact]
    public void AHiddenScreenLaysItselfOutOnceWhenItIsShownHoweverManyTurnsItMissed()
    {
        var start = Push("Projekte");
        var project = Push("Projekt");
        for (var turn = 0; turn < 2; turn++)
            m_container.RegisterOrientationChange();
        // Turning lays out the visible screen each time and leaves the covered one alone. The push
        // itself does not count as a layout.
        Assert.Equal((0, 2), (start.Layouts, project.Layouts));
        Navigation.Pop(NavAnimation.None);
        Assert.Equal(1, start.Layouts);
    }

    [AvaloniaFact]
    public void FiveHundredScreensLeaveNothingBehind()
    {
        Push("Projekte");
        var views = new List<WeakReference>();
        for (var i = 0; i < 500; i++)
        {
            views.Add(PushAndPop());
            TestClock.Steps(10);
        }

        // Disposed views are kept for SecondsAfterDispose. With 10 steps between two rounds, a few
        // recent ones are still there, next to the root.
        Assert.InRange(m_container.MainView.ViewCount, 2, 20); // they stay a little longer
        // The clock makes 50 steps a second; the extra one carries it past the end of the last
        // wait.
        TestClock.Steps((int)(ContentView.SecondsAfterDispose * 50) + 1);
        Assert.Equal(1, m_container.MainView.ViewCount);

        m_window.Press(PhysicalKey.Tab); // lets the window lay itself out once more
        for (var i = 0; i < 3; i++)
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, true);
        // A handful may still be held elsewhere, so up to five are tolerated; a leak for each
        // screen would leave hundreds.
        Assert.InRange(views.Count(view => view.IsAlive), 0, 5);

        // A function of its own keeps the screen and its view out of the locals of the test, which
        // could otherwise hold them through the collection.
        WeakReference PushAndPop()
        {
            var screen = Push("Projekt");
            Navigation.Pop(NavAnimation.None);
            return new WeakReference(screen.View);
        }
    }

    [AvaloniaTheory]
    [InlineData(false, true, false, 300, "0,50,1280,750")] // filled down to the lower edge
    [InlineData(false, true, false, 1200, "0,50,1280,750")] // scrolls
    [InlineData(true, false, false, 300, "0,0,1280,800")]
    [InlineData(true, true, false, 300, "0,50,1280,750")]
    public void AScreenFillsTheRoomItsBarLeaves(bool fullscreen, bool hasBar, bool isFixed, double height, string place)
    {
        var screen = new TestScreen("Projekt", fullscreen, hasBar, isFixed);
        screen.Initialize(Navigation);
        // Initialize has created the view already, so its height can be set before the push.
        screen.View!.ChangeSize(new Size(0, height));
        Navigation.Push(screen, NavAnimation.None);
        m_window.Press(PhysicalKey.Tab);

        Assert.Equal(Rect.Parse(place), m_window.PlaceOf(screen.View));
        var room = Rect.Parse(place).Height;
        // Content of 300 is stretched to the room of 750, while 1200 keeps its height and scrolls
        // in a viewport of 750. A fullscreen view still gives up the 50 of its bar if it has one.
        Assert.Equal((Math.Max(room, height), room), (screen.View.ScrollRect!.Extent.Height, screen.View.ScrollRect.Viewport.Height));
    }

    [AvaloniaFact]
    public void AScreenStandsStillWhenItsCoastingGetsSlow()
    {
        var screen = Push("Projekte");
        // At 2000 the content is higher than the room, so there is something to scroll.
        screen.View!.ChangeSize(new Size(0, 2000));
        m_window.Settle();
        var inside = m_window.Button("Projekte öffnen");
        // Raised on the button inside, the events have to bubble up to the view that scrolls.
        inside.RaiseEvent(InertiaStarts(new Vector(0, 90)));
        var last = new ScrollGestureEventArgs(1, default);
        inside.RaiseEvent(last);
        // A scroll without any distance, following the start of the inertia, must make the view
        // ask for the end of the gesture.
        Assert.True(last.ShouldEndScrollGesture);

        // Only the gesture recognizer can make one.
        static RoutedEventArgs InertiaStarts(Vector speed) => (RoutedEventArgs)Activator.CreateInstance(
            typeof(ScrollGestureInertiaStartingEventArgs), BindingFlags.Instance | BindingFlags.NonPublic, null, [1, speed], null)!;
    }

    [AvaloniaFact]
    public void TheBarShowsWhatTheScreenAsksForAndEachItemHasItsEffect()
    {
        var clicked = "";
        var screen = new TestScreen("Projekte");
        screen.Initialize(Navigation);
        screen.Show(NavigationBarItemType.Custom,
            new NavigationItem_Data(NavigationItem.ItemPosition.Left, "settings", "ic_settings", 32, new I18n_String("Einstellungen", "Settings"), () => clicked = "settings"),
            NavigationItem_Data.ProgramSign,
            new NavigationItem_Data(NavigationItem.ItemPosition.Center, "title", new I18n_String("Meine Projekte", "My projects")),
            new NavigationItem_Data(NavigationItem.ItemPosition.Right, "edit", new I18n_String("Bearbeiten", "Edit"), () => clicked = "edit"));
        Navigation.Push(screen, NavAnimation.None);
        m_window.Press(PhysicalKey.Tab);

        var (sign, title) = (m_window.PlaceOf(m_window.Find<PathIcon>("img")), m_window.PlaceOf(m_window.Find<NavigationText>("title")));
        // The sign and the title stand 10 apart and share one centre, 640 being half the window
        // width.
        Assert.Equal(10, title.X - sign.Right);
        Assert.InRange((sign.X + title.Right) / 2, 639, 641); // centred as a pair
        m_window.Click(m_window.Find<NavigationButton>("settings"));
        Assert.Equal("settings", clicked);
        m_window.Click(m_window.Button("Bearbeiten"));
        Assert.Equal("edit", clicked);

        // Not while another screen comes.
        Push("Projekt", NavAnimation.RightToLeft);
        // Show just stores the items, and the refresh brings them into the bar. The old screen is
        // still the current one during the slide, so its item appears, but a click on it has no
        // effect.
        screen.Show(NavigationBarItemType.Custom, new NavigationItem_Data(NavigationItem.ItemPosition.Left, "late", new I18n_String("Spät"), () => clicked = "late"));
        Navigation.RefreshNavigationItems();
        m_window.Click(m_window.Button("Spät"));
        Assert.Equal("edit", clicked);
        TestClock.Steps(StepsOfASlide);
        Navigation.Pop(NavAnimation.None);

        screen.Show(NavigationBarItemType.Title);
        Navigation.RefreshNavigationItems();
        // Find throws when nothing matches, which is how the missing button is recognised.
        Assert.Throws<InvalidOperationException>(() => m_window.Find<NavigationButton>("settings"));
    }

    [AvaloniaFact]
    public void OneBackPressDoesOneThingInTheHighestPlaceThatListens()
    {
        Push("Projekte");
        Push("Projekt");
        var heard = new List<string>();
        var panel = new Border();
        // Overlay comes before Panel, and both come before the navigation itself, though the panel
        // is added to the container last.
        var overlay = new NavigationBar(BackKeyLevel.Overlay);
        m_container.AddGUICompontent(overlay);
        m_container.AddGUICompontent(panel);
        overlay.OnBackButtonClicked += () => heard.Add("overlay");
        var panelKey = new HardwareButton(panel, BackKeyLevel.Panel);
        panelKey.OnHardwareBackButtonClicked += () => heard.Add("panel");

        m_window.Press(PhysicalKey.Escape);
        overlay.IsVisible = false;
        m_window.Press(PhysicalKey.Escape);
        // This flag is static and would silence the back key in other tests too, so it is taken
        // back before anything is asserted.
        HardwareButton.BlockButtonClick = true; // the camera is open
        m_window.Press(PhysicalKey.Escape);
        HardwareButton.BlockButtonClick = false;
        Assert.Equal(["overlay", "panel"], heard);
        // None of the presses so far has reached the navigation, or a slide would be running now.
        Assert.False(Navigation.BlockNavigation);

        panelKey.IsEnabled = false;
        m_window.Press(PhysicalKey.Escape);
        Assert.Equal(2, heard.Count);
        // With the overlay hidden and the panel key disabled, the press falls through to the
        // navigation and starts a pop.
        Assert.True(Navigation.BlockNavigation); // now the screen goes
    }

    [AvaloniaFact]
    public void TheKeyboardReachesTheBarFirstAndThenTheScreen()
    {
        Push("Projekte");
        Push("Projekt");
        m_window.Press(PhysicalKey.Tab);
        Assert.True(m_window.Button("Projekte").IsFocused);
        m_window.Press(PhysicalKey.Tab);
        Assert.True(m_window.Button("Projekt öffnen").IsFocused);
    }

    [AvaloniaFact]
    public void AScreenThatIsUncoveredHasTheKeyboardWhereItWas()
    {
        Push("Projekte");
        var button = m_window.Button("Projekte öffnen");
        button.Focus();
        Push("Projekt", NavAnimation.RightToLeft);
        TestClock.Steps(StepsOfASlide);
        // A covered screen must not keep the focus, or keys would still reach its button.
        Assert.False(button.IsFocused);
        m_window.Press(PhysicalKey.Escape);
        // No step of the clock is needed here, because a pop uncovers the screen below at once.
        Assert.True(button.IsFocused);
    }

    [AvaloniaTheory]
    [InlineData(29, 50)]
    [InlineData(30, 30)]
    [InlineData(51, 50)]
    public void ABarHeightOutsideItsRangeIsIgnored(int height, int expected) =>
        Assert.Equal(expected, new ContainerController { NavigationBarHeight = height }.NavigationBarHeight);

    /// <summary>
    /// Returns the screen even if the controller refused it, so a test can ask for its IsDisposed.
    /// The clock is not moved, so an animated push is left at the beginning of its slide.
    /// </summary>
    private TestScreen Push(string title, NavAnimation animation = NavAnimation.None)
    {
        var screen = new TestScreen(title);
        screen.Initialize(Navigation);
        Navigation.Push(screen, animation);
        m_window.Resize(1280, 800);
        return screen;
    }

    /// <summary>
    /// Sets the protected fields of ViewController from its constructor and makes visible what the
    /// tests ask about.
    /// </summary>
    private sealed class TestScreen : ViewController
    {
        public TestScreen(string title, bool fullscreen = false, bool hasBar = true, bool isFixed = false)
        {
            m_title = new I18n_String(title);
            m_visibleItems = NavigationBarItemType.BackButton | NavigationBarItemType.Title;
            (m_viewIsFullscreen, m_viewHasNavigationBar, m_viewIsFixed) = (fullscreen, hasBar, isFixed);
            m_backgroundColor = Colors.Beige;
        }

        public int Layouts { get; private set; }

        public bool IsDisposed { get; private set; }

        public TaskHost Running => Tasks;

        /// <summary>
        /// Replaces the custom items as well, so a call without any clears the earlier ones. The
        /// bar follows on a push or on RefreshNavigationItems.
        /// </summary>
        public void Show(NavigationBarItemType items, params NavigationItem_Data[] customItems)
        {
            m_visibleItems = items;
            m_customItems = [.. customItems];
        }

        public override void ChangeLayout()
        {
            base.ChangeLayout();
            Layouts++;
        }

        public override void Dispose(bool disposeTabBar)
        {
            base.Dispose(disposeTabBar);
            IsDisposed = true;
        }

        /// <summary>
        /// The caption adds a word to the title, so that a search for the button in the screen does
        /// not meet the back button, which bears the bare title.
        /// </summary>
        protected override ContentView CreateView() =>
            new() { Content = new StackPanel { Children = { new Button { Content = m_title.de + " öffnen" } } } };
    }
}
