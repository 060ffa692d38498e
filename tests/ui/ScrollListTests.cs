/*
 * Tests ScrollList as a wheel of ten items, each 40 high, which settles on a whole item and
 * reports its index. The tests move it by mouse drag, touch, tap, arrow key and SelectIndex, then
 * compare m_reported with the scroll offset, which is index * 40 at rest. After a drag the list
 * settles step by step on TestClock, but reading SelectedIndex settles it at once.
 */
using Avalonia;
using Avalonia.Controls;
using Avalonia.Headless;
using Avalonia.Headless.XUnit;
using Avalonia.Input;
using Avalonia.VisualTree;
using Pelvora.Ui;
using Xunit;

namespace Pelvora.Tests.Ui;

public class ScrollListTests
{
    private readonly ScrollList m_list = new() { Classes = { "wheel" }, ItemsSource = Enumerable.Range(0, 10).ToList() };
    private readonly List<int> m_reported = [];
    private readonly Window m_window;

    public ScrollListTests()
    {
        m_window = new Window { Content = m_list, Width = 300, Height = 200 };
        m_window.Show();
        m_window.UpdateLayout();
        // Added after the window is shown and laid out, so m_reported starts with what the test
        // itself does.
        m_list.OnIndexChanged += m_reported.Add;
    }

    /// <summary>
    /// Part of the list's visual tree, so it is found only once the window has been laid out.
    /// </summary>
    private ScrollViewer Scroll => m_list.GetVisualDescendants().OfType<ScrollViewer>().First();

    /// <summary>
    /// Offsets are divided by 40: 97 gives 2.4 and goes to 2, 100 gives 2.5 and goes to 2, 140
    /// gives 3.5 and goes to 4. Far beyond the end, the last index 9 holds.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(97, 2)]
    [InlineData(100, 2)] // halfway goes to the even neighbour
    [InlineData(140, 4)]
    [InlineData(5000, 9)]
    public void ADraggedListSettlesSlowlyOnAWholeItem(int offset, int index)
    {
        Drag(offset);
        // Nothing is reported on release, only when the list has come to rest.
        Assert.Empty(m_reported);
        TestClock.Steps(25);
        Assert.Equal([index], m_reported);
        Assert.Equal(index * 40, Scroll.Offset.Y);
    }

    [AvaloniaFact]
    public void AskingForTheItemSettlesAtOnce()
    {
        Drag(97);
        // This read is what settles the list; no clock step has passed since the drag.
        Assert.Equal(2, m_list.SelectedIndex);
        Assert.Equal(80, Scroll.Offset.Y);
        // The slow settling must not go on afterwards and report the item again.
        TestClock.Steps(50);
        Assert.Equal([2], m_reported);
    }

    [AvaloniaFact]
    public void ACoastingListThatWasAskedStaysThere()
    {
        var gesture = 0;
        // Notes the id of the gesture even if the list has handled the event, so that a later
        // event can pose as the same gesture.
        m_list.AddHandler(InputElement.ScrollGestureEvent, (_, e) => gesture = e.Id, handledEventsToo: true);
        var finger = m_window.TouchBegin(new Point(150, 150), RawInputModifiers.None);
        for (var y = 140; y >= 30; y -= 10)
            m_window.TouchMove(finger, new Point(150, y), RawInputModifiers.None);
        m_window.TouchEnd(finger, new Point(150, 30), RawInputModifiers.None);
        var index = m_list.SelectedIndex;

        // Plays the roll after the finger has left. Since the index was already read, the list
        // must ask for the gesture to end and stay where it is.
        var further = new ScrollGestureEventArgs(gesture, new Vector(0, 50));
        Scroll.Presenter!.RaiseEvent(further);
        Assert.Equal((true, index * 40), (further.ShouldEndScrollGesture, Scroll.Offset.Y));
        Assert.Equal([index], m_reported);
    }

    [AvaloniaFact]
    public void ATapAndTheArrowKeysChooseAnItem()
    {
        m_list.SelectIndex(4);
        m_window.UpdateLayout();
        // Item 4 stands in the middle, at 100. A tap 40 lower, at 140, therefore meets item 5, and
        // the arrow key goes on to 6.
        m_window.MouseDown(new Point(150, 140), MouseButton.Left);
        m_window.MouseUp(new Point(150, 140), MouseButton.Left);
        m_window.KeyPressQwerty(PhysicalKey.ArrowDown, RawInputModifiers.None);
        Assert.Equal([4, 5, 6], m_reported);
        Assert.Equal(240, Scroll.Offset.Y);
    }

    [AvaloniaFact]
    public void SelectingTheSelectedItemReportsNothing()
    {
        m_list.SelectIndex(3);
        m_list.SelectIndex(3);
        // The last index is 9, so 10 is ignored and not moved to the nearest item.
        m_list.SelectIndex(10);
        Assert.Equal([3], m_reported);
    }

    /// <summary>
    /// A positive offset drags upwards and so moves towards higher items.
    /// </summary>
    private void Drag(int offset)
    {
        m_window.MouseDown(new Point(150, 100), MouseButton.Left);
        m_window.MouseMove(new Point(150, 100 - offset));
        m_window.MouseUp(new Point(150, 100 - offset), MouseButton.Left);
    }
}
