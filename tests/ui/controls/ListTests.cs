/*
 * Exercises the list controls in a headless window: pickers with ticks or a single mark, the
 * ItemSelector wheel, the foldable TreeView and the growing InputAutoSize. A test fills its
 * control, hosts it in a ControlWindow, acts by tap, key, wheel or drag, and then compares the
 * state with the events it collected. Settle and Wait let layout and movement finish; where a test
 * leaves them out, the unfinished movement is what it is about. Items and Row at the end supply
 * the data, and no control is shared between tests.
 */
using Avalonia;
using Avalonia.Automation;
using Avalonia.Controls;
using Avalonia.Headless.XUnit;
using Avalonia.Input;
using Pelvora.Core;
using Pelvora.Ui;
using Xunit;
using TreeView = Pelvora.Ui.TreeView;

namespace Pelvora.Tests.Ui.Controls;

public sealed class ListTests
{
    [AvaloniaFact]
    public void TheLastTickedItemsCannotBeUnticked()
    {
        var items = Items(7);
        var picker = new MultiPicker { MinSelectedButtons = 1 };
        picker.SetList(items);
        // The same item twice and another instance of value 1 must count as one tick. Counted as
        // three, they would let the tap on "1" below untick the last item in spite of the minimum
        // of 1.
        picker.SelectProperties([items[0], items[0], new FieldProperty(1)]);
        using var window = new ControlWindow(picker);
        Assert.Equal(320, picker.Bounds.Height);

        window.Tap("1");
        Assert.Equal([1], Ticked());
        // With 2 ticked as well, 1 may go; then 2 is the last one and its tap is refused.
        window.Tap("2");
        window.Tap("1");
        window.Tap("2");
        Assert.Equal([2], Ticked());

        IEnumerable<object> Ticked() => picker.SelectedProperties.Select(item => item.value);
    }

    [AvaloniaFact]
    public void ByKeyboardSpaceTicksAndEnterConfirms()
    {
        var items = Items(3);
        var field = new MultiSelectionField { title = new I18n_String("Liste"), Properties = items };
        field.SetPropertiesWithoutEvent([items[1]]);
        using var window = new ControlWindow(field);
        field.Focus();

        window.Press(PhysicalKey.Enter);
        // The keys start at the ticked row, items[1], so one arrow down reaches items[2]. Starting
        // at the top, Space would untick items[1] instead.
        window.Press(PhysicalKey.ArrowDown, PhysicalKey.Space, PhysicalKey.Enter);

        Assert.Equal([items[1], items[2]], field.SelectedProperties);
        Assert.Null(PopUpManager.ActivePopUp);
        Assert.True(field.IsFocused);
    }

    [AvaloniaFact]
    public void EnterMarksARowAndPressesTheOkBelow()
    {
        var picker = new RadioPicker();
        picker.SetList(Items(3));
        using var window = new ControlWindow();
        var answers = 0;
        PopUpManager.ShowCustomPanel(picker, PopUpManager.PopUpPosition.Center, PopUpManager.PopUpStyle.OK_Cancel, PopUpManager.ButtonPosition.Bottom,
            new I18n_String("Liste")).OnOkButtonClicked += () => answers++;
        window.Settle();

        // One Enter has to do both: mark the row at index 1 and raise the OK of the surrounding
        // panel, exactly once.
        window.Press(PhysicalKey.ArrowDown, PhysicalKey.Enter);

        Assert.Equal((1, 1), (picker.SelectedIndex, answers));
    }

    [AvaloniaFact]
    public void AnItemSelectorReportsOnlyWhatTheUserTurnsTo()
    {
        var items = Items(4);
        var parent = new StackPanel();
        var selector = new ItemSelector(parent, items, "SelectorBauhjahr");
        var reported = new List<object>();
        selector.OnPropertyChanged += item => reported.Add(item.value);
        using var window = new ControlWindow(parent);

        // Calls from code report nothing. The new FieldProperty(4) has a value of the list but is
        // another instance, and it does not move the wheel; -1 and 4 lie just outside the indexes
        // 0 to 3.
        selector.SetPropertyWithoutEvent(items[2]);
        selector.SetProperty(items[2]);
        selector.SetProperty(new FieldProperty(4));
        selector.SetIndex(-1);
        selector.SetIndex(4);
        Assert.Equal(2, selector.Selectedindex);
        Assert.Empty(reported);

        window.Settle();
        window.Tap("4");
        // Refilling is no choice of the user: the wheel falls back to the first of the new items,
        // and the 4 tapped before stays the single report.
        selector.RefillPanel([]);
        selector.RefillPanel(Items(2));
        Assert.Equal([4], reported);
        Assert.Equal(1, selector.SelectedProperty!.value);
    }

    /// <summary>
    /// The wheel is first filled with one item or none, then with three while it is in the window.
    /// Rows for the added items must appear without anyone turning it.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(1)]
    [InlineData(0)]
    public void AWheelShowsAllRowsOfALongerListAtOnce(int before)
    {
        var panel = new StackPanel();
        var selector = new ItemSelector { FiveRows = true };
        selector.RefillPanel(Items(before));
        panel.Children.Add(selector);
        using var window = new ControlWindow(panel);

        selector.RefillPanel(Items(3));
        window.Settle();

        Assert.Equal(["1", "2", "3"], window.All<ListBoxItem>().Select(row => row.Content!.ToString()));
    }

    [AvaloniaFact]
    public void ScrollingAPagePastAWheelDoesNotTurnIt()
    {
        // The panel is three times as high as the page, so there is something to scroll.
        var panel = new StackPanel { Height = 900 };
        var selector = new ItemSelector(panel, Items(9), "SelectorBauhjahr");
        var page = new ScrollViewer { Height = 300, Content = panel };
        using var window = new ControlWindow(page);

        // An untouched wheel lets the notch through to the page, which moves by 50. After the tap
        // on "2" the next notch belongs to the wheel: index 1 becomes 2 and the page stays at 50.
        window.Wheel(window.PlaceOf(selector).Center, 1);
        Assert.Equal(0, selector.Selectedindex);
        Assert.Equal(50, page.Offset.Y);

        window.Tap("2");
        window.Wheel(window.PlaceOf(selector).Center, 1);
        Assert.Equal(2, selector.Selectedindex);
        Assert.Equal(50, page.Offset.Y);
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void AWheelThatIsHiddenOrLeftWhileItTurnsTakesTheRowAhead(bool isHidden)
    {
        var panel = new StackPanel();
        var selector = new ItemSelector(panel, Items(9), "SelectorErzeuger");
        var reported = new List<object>();
        selector.OnPropertyChanged += item => reported.Add(item.value);
        using var window = new ControlWindow(panel);

        // The drag aims two rows on, from 1 to 3. Nothing is reported while the wheel turns, so
        // hiding or removing it must finish the turn at once, or the choice would be lost.
        window.Drag(selector, -95);
        Assert.Empty(reported);
        if (isHidden)
            panel.IsVisible = false;
        else
            panel.Children.Clear();

        Assert.Equal([3], reported);
    }

    [AvaloniaFact]
    public void TheArrowOfARowIsReportedUpToTheTree()
    {
        var (tree, house, room) = (new TreeView(), Row("Haus"), Row("Bad"));
        var reported = new List<string>();
        tree.OnTreeViewHeightChanged += () => reported.Add("Baum");
        house.OnOpenedClosed += row => reported.Add("Haus: " + row.Name);
        house.AddChild(room);
        room.AddChild(Row("Wand"));
        tree.AddChild(house);
        using var window = new ControlWindow(tree);
        // Haus is level 0, Bad 1 and Wand 2, although the branch was put together before it joined
        // the tree.
        Assert.Equal(2, room.Children[0].Level);
        Assert.DoesNotContain(window.All<Button>(), button => string.IsNullOrEmpty(Avalonia.Automation.AutomationProperties.GetName(button)));

        // Passing false folds and unfolds without a report; the arrow tapped below does report.
        room.Close(false);
        room.Open(false);
        Assert.Empty(reported);

        window.Tap("Zuklappen");
        Assert.False(window.Shows("Wand"));
        // The row that was folded is handed up to its parent's event first, and the tree tells of
        // its new height after that.
        Assert.Equal(["Haus: Bad", "Baum"], reported);

        // Opening the whole tree adds a single report, not one for each row.
        tree.OpenAll();
        Assert.Equal(3, reported.Count);
        window.Settle();
        Assert.True(window.Shows("Wand"));
    }

    [AvaloniaFact]
    public void AnUnfoldedRowStaysWhereItIsAndTheKeysGoOnFromIt()
    {
        var tree = new TreeView();
        foreach (var number in Enumerable.Range(1, 30))
        {
            var room = Row($"R{number}");
            room.AddChild(Row($"Wand {number}"));
            room.Close(false);
            tree.AddChild(room);
        }

        var list = new ScrollViewer { Height = 400, Content = tree };
        using var window = new ControlWindow(list);
        list.Offset = new Vector(0, 500);
        window.Settle();

        // Picks a folded row that is visible some way down, so that there is room above it to
        // jump. Unfolding must leave the scroll offset at 500.
        window.Tap(window.All<Button>().First(button => AutomationProperties.GetName(button) == "Aufklappen" && window.PlaceOf(button).Y > 200));
        Assert.Equal(500, list.Offset.Y);
        // The focus has to stay on the tapped arrow, so that the next row down is the child just
        // revealed. Its number depends on the row that was hit, hence the check of the beginning
        // alone.
        window.Press(PhysicalKey.ArrowDown);
        Assert.StartsWith("Wand", AutomationProperties.GetName(window.All<Button>().Single(button => button.IsFocused)), StringComparison.Ordinal);
        Assert.Equal(500, list.Offset.Y);
    }

    [AvaloniaFact]
    public void ADeletedRowTakesThoseBelowItAlongAndTheArrowOfItsParent()
    {
        var (tree, house, room) = (new TreeView(), Row("Haus"), Row("Bad"));
        tree.AddChild(house);
        house.AddChild(room);
        room.AddChild(Row("Wand"));
        room.AddChildAsFirst(Row("Tür"));
        var deleted = new List<string>();
        // Listens to the two children and to Bad itself, because deleting Bad must report the rows
        // below it before its own end.
        foreach (var row in room.Children.Append(room))
            row.OnDeleted += gone => deleted.Add(gone.Name);
        using var window = new ControlWindow(tree);

        room.Delete();
        window.Settle();

        Assert.Equal(["Wand", "Tür", "Bad"], deleted);
        Assert.Empty(house.Children);
        // Haus has lost its only child, so it has nothing to fold and its arrow must go too.
        Assert.DoesNotContain(window.All<Button>(), button => Avalonia.Automation.AutomationProperties.GetName(button) == "Zuklappen");
    }

    [AvaloniaFact]
    public void MovedRowsKeepTheirPlaceInTheList()
    {
        var house = Row("Haus");
        foreach (var name in new[] { "A", "B", "C" })
            house.AddChild(Row(name));

        // Setting the place alone leaves the list as it was, with C still at index 2.
        // SortChildrenList then brings the list into the order of the places: C, A, B.
        house.Children[2].TransformSibilingIndex = 0;
        Assert.Equal(2, house.GetIndexOfChild("C"));
        house.SortChildrenList(true);

        Assert.Equal(["C", "A", "B"], house.Children.Select(row => row.Name));
    }

    [AvaloniaFact]
    public void AnInputGrowsAndShrinksWithItsText()
    {
        var input = new InputAutoSize();
        var changes = new List<double>();
        input.OnHeightChanged += changes.Add;
        using var window = new ControlWindow(input);
        Assert.Equal(150, input.Bounds.Height);

        input.Text = string.Join('\n', Enumerable.Repeat("Zeile", 10));
        window.Settle();
        input.Text = "Zeile";
        window.Settle();

        // The event gives differences, not heights: one growth of more than 50, then one shrinkage
        // by the same amount, so the sum is 0 to three decimals.
        Assert.Equal(2, changes.Count);
        Assert.True(changes[0] > 50);
        Assert.Equal(0, changes.Sum(), 3);
    }

    /// <summary>
    /// Values run from 1, one above their index, and each call makes new instances.
    /// </summary>
    private static List<FieldProperty> Items(int count) => [.. Enumerable.Range(1, count).Select(number => new FieldProperty(number))];

    /// <summary>
    /// Name and title are the same text, so a row can be looked up by name and found on the screen
    /// by what it shows.
    /// </summary>
    private static TreeViewChild Row(string name) => new() { Name = name, Title = new I18n_String(name) };
}
