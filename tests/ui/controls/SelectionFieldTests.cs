/*
 * Tests SelectionField, which shows one value of a list and opens a RadioPicker or a ScrollPicker
 * to change it. The constructor sends both of its events into m_reported, so a test can check what
 * was reported and in which order. Tests set the list first, then the value, then open the window
 * and act by tap, key or typed text. Setting from code must stay silent; a choice by the user
 * gives a value followed by its index.
 */
using Avalonia.Controls;
using Avalonia.Headless.XUnit;
using Avalonia.Input;
using Pelvora.Core;
using Pelvora.Ui;
using Xunit;

namespace Pelvora.Tests.Ui.Controls;

public sealed class SelectionFieldTests
{
    private readonly SelectionField m_field = new() { title = new I18n_String("Brennstoff", "Fuel") };
    private readonly List<object> m_reported = [];

    public SelectionFieldTests()
    {
        // The value goes in as it is and the index as text with a # in front, so one list keeps
        // the order of the two events. Picking 4 out of 1 to 5 gives 4, "#3".
        m_field.OnPropertyChanged += property => m_reported.Add(property.value);
        m_field.OnIndexChanged += index => m_reported.Add("#" + index);
    }

    [AvaloniaFact]
    public void APickIsReportedAndPickingTheShownItemAgainToo()
    {
        m_field.SetList(Numbers(5));
        m_field.SetValue(2);
        Assert.Empty(m_reported);

        using var window = new ControlWindow(m_field);
        Pick("4");
        // The second pick changes nothing and is still reported. A tap on a row is enough here:
        // the selection closes without an OK.
        Pick("4");

        Assert.Equal([4, "#3", 4, "#3"], m_reported);
        Assert.Null(PopUpManager.ActivePopUp);

        void Pick(string text)
        {
            window.Tap(m_field);
            window.Tap(text);
        }
    }

    /// <summary>
    /// Seven items are the most for radio buttons and the eighth brings the wheel, unless the field
    /// is told not to consider the length.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(7, true, typeof(RadioPicker))]
    [InlineData(8, true, typeof(ScrollPicker))]
    [InlineData(8, false, typeof(RadioPicker))]
    public void LongListsOpenAWheel(int count, bool byLength, Type picker)
    {
        m_field.ConsiderMaxItemsForRadiopicker = byLength;
        m_field.SetList(Numbers(count));
        using var window = new ControlWindow(m_field);

        window.Tap(m_field);

        // Compares the exact type, so a control derived from the expected picker would not do.
        Assert.Contains(window.All<Control>(), control => control.GetType() == picker);
    }

    /// <summary>
    /// The number stands at the end, where a text that is too long is cut first, and cut texts
    /// would look alike. Three items test the radio buttons and eight the wheel, both in a window
    /// 400 wide.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(3, "Ventil mit Rückflussverhinderer DN")]
    [InlineData(8, "Thermostatventil mit Auslegungsproportionalbereich")]
    [InlineData(8, "Drei-Wege-Mischer, DN 11, Kvs=11,1")] // a 1 is as wide as any figure
    public void OnAPhoneTheListTellsChoicesApartThatOnlyDifferAtTheirEnd(int count, string begin)
    {
        m_field.SetList([.. Enumerable.Range(1, count).Select(number => new FieldProperty(number, new I18n_String($"{begin} {number}")))]);
        using var window = new ControlWindow(400, 700, m_field);
        window.Tap(m_field);
        Assert.Empty(window.CutTexts(window.Find<Control>(control => control is RadioPicker or ScrollPicker)));
    }

    [AvaloniaFact]
    public void AWordThatIsCutInAnySizeKeepsItsLetters()
    {
        m_field.Classes.Add("long");
        m_field.SetList([new FieldProperty(1, new I18n_String("Holzhackschnitzel"))]);
        m_field.SetValue(1);
        // At 169 no permitted size makes the word fit, so it keeps its full size of 20 and is cut.
        // At 200 a smaller size, not below 16, shows the whole word. Shrinking is thus done only
        // where it helps.
        m_field.Width = 169;
        using var window = new ControlWindow(m_field);
        var text = window.Find<ValueText>();
        Assert.Equal((20, "Holzhackschnitzel"), (text.FontSize, window.CutTexts(m_field).Single()));
        m_field.Width = 200;
        window.Settle();
        Assert.True(text.FontSize is >= 16 and < 20 && !window.CutTexts(m_field).Any(), $"{text.FontSize}");
    }

    [AvaloniaFact]
    public void AWheelIsConfirmedOrCancelled()
    {
        m_field.SetList(Numbers(500));
        using var window = new ControlWindow(m_field);

        window.Tap(m_field);
        Assert.True(window.Shows("3"));
        window.Press(PhysicalKey.ArrowDown, PhysicalKey.ArrowDown);
        window.Tap("Abbrechen");
        Assert.Empty(m_reported);

        // Two arrows lead from 1 to 3 again. Had the cancelled turn been kept, they would end at
        // 5.
        window.Tap(m_field);
        window.Press(PhysicalKey.ArrowDown, PhysicalKey.ArrowDown);
        window.Tap("OK");
        Assert.Equal([3, "#2"], m_reported);

        window.Tap(m_field);
        // Typing jumps straight to row 250 of 500, and OK takes what the wheel is turning to.
        window.Type("250");
        window.Tap("OK");
        Assert.Equal(250, m_field.SelectedProperty!.value);
    }

    [AvaloniaFact]
    public void ValuesMatchByKindAndContentAndTheLastOfEqualOnesIsShown()
    {
        var list = new List<FieldProperty>
        {
            new(1, new I18n_String("eins")),
            new(EnumClasses.PropertyPickerType.RadioPicker, new I18n_String("Liste")),
            new(1, new I18n_String("noch eins")),
            new("1", new I18n_String("Text")),
        };
        m_field.SetList(list);

        // Two items have the value 1, at index 0 and 2, and the later one wins. The text "1" is a
        // different value from the number 1.
        Assert.Equal(2, Shown(1));
        Assert.Equal(1, Shown(EnumClasses.PropertyPickerType.RadioPicker));
        Assert.Equal(3, Shown("1"));
        // The index is already 3 from the line before. What counts is that the double 1.0 is not
        // taken for the int 1, which would give 2.
        Assert.Equal(3, Shown(1.0));
        Assert.Empty(m_reported);

        int Shown(object value)
        {
            m_field.SetValue(value);
            return m_field.SelectedIndex;
        }
    }

    [AvaloniaFact]
    public void AStoredValueMissingInTheListStaysUntilAnotherIsPicked()
    {
        var list = Numbers(3);
        m_field.SetList(list);
        m_field.SetValue(17);
        using var window = new ControlWindow(m_field);

        Assert.Equal(17, m_field.SelectedProperty!.value);
        // The stored 17 is kept by the field and not written into the caller's list.
        Assert.Equal(3, list.Count);
        window.Tap(m_field);
        // While 17 is stored, the selection offers it as an extra last row. Picking it keeps it
        // and, unlike a listed item picked again, reports nothing.
        window.Tap(window.All<RadioButton>().Last());
        Assert.Equal(17, m_field.SelectedProperty.value);
        Assert.Empty(m_reported);

        window.Tap(m_field);
        window.Tap("2");
        window.Wait(0.2);
        window.Tap(m_field);
        // Once 2 is chosen, 17 is gone for good and the three listed items remain.
        Assert.Equal(3, window.All<RadioButton>().Count());
        Assert.Equal([2, "#1"], m_reported);
    }

    [AvaloniaFact]
    public void AMissingValueIsShownByItsTextNeverAsAnIdentifier()
    {
        var sold = Guid.NewGuid();
        // Gives a name for one identifier and null for anything else; null makes the field fall
        // back to its general text.
        m_field.NameMissing = value => value is Guid guid && guid == sold ? new I18n_String("Kessel 2000") : null;
        using var window = new ControlWindow(m_field);

        Assert.Equal("nach EnEV", Shown(EnumClasses.eDaemmQualitaet.doppelte_EnEV, EnumClasses.eDaemmQualitaet.nach_EnEV));
        Assert.Equal("Kessel 2000", Shown(Guid.Empty, sold));
        Assert.Equal("Nicht in der Liste", Shown(Guid.Empty, Guid.NewGuid()));

        string Shown(object listed, object stored)
        {
            // The list holds one other item, so the stored value is missing from it, and the text
            // can come only from the value itself, NameMissing or the fallback.
            m_field.SetList([new FieldProperty(listed, new I18n_String("gelistet"))]);
            m_field.SetValue(stored);
            Assert.Equal(stored, m_field.SelectedProperty!.value);
            return m_field.SelectedProperty.ToString();
        }
    }

    [AvaloniaFact]
    public void ListsAndIndexesThatDoNotFitChangeNothing()
    {
        // There is no list yet, so even index 0 must be ignored.
        m_field.SetIndex(0);
        m_field.SetList(Numbers(3));
        // An empty list and null leave the three numbers and the first item in place. Index 0 is
        // shown already, and 3 and -1 lie outside 0 to 2.
        m_field.SetList([]);
        m_field.SetList(null);
        m_field.SetIndex(0);
        m_field.SetIndex(3);
        m_field.SetIndex(-1);
        m_field.SetProperty(new FieldProperty(1));

        Assert.Empty(m_reported);
        Assert.Equal(1, m_field.SelectedProperty!.value);
    }

    [AvaloniaFact]
    public void TheKeyboardChoosesByArrowsAndLetters()
    {
        string[] fuels = ["Erdgas E", "Heizöl", "Holz", "Strom", "Strom Nacht"];
        m_field.SetList([.. fuels.Select(fuel => new FieldProperty(fuel))]);
        using var window = new ControlWindow(m_field);

        m_field.Focus();
        // The first item is shown at the start, so the arrow gives Heizöl. "ho" finds Holz, which
        // is reported when the arrow up ends the typing and goes back to Heizöl. "strom", Space
        // and "n" make one text, so Strom is passed over without a report.
        window.Press(PhysicalKey.ArrowDown);
        window.Type("ho");
        window.Press(PhysicalKey.ArrowUp);
        window.Type("strom");
        window.Press(PhysicalKey.Space);
        window.Type("n");
        window.Press(PhysicalKey.Enter);

        // Drops the index entries; the cast holds because the values are strings here.
        Assert.Equal(["Heizöl", "Holz", "Heizöl", "Strom Nacht"], m_reported.Where(entry => !((string)entry).StartsWith('#')));
    }

    [AvaloniaFact]
    public void EnterConfirmsTheWheel()
    {
        m_field.SetList(Numbers(20));
        using var window = new ControlWindow(m_field);
        m_field.ShowSelection();
        // The wheel starts at 1, two arrows lead to 3, and Enter does the work of OK.
        window.Press(PhysicalKey.ArrowDown, PhysicalKey.ArrowDown, PhysicalKey.Enter);
        Assert.Null(PopUpManager.ActivePopUp);
        Assert.Equal(3, m_field.SelectedProperty!.value);
    }

    [AvaloniaTheory]
    [InlineData(PhysicalKey.Enter, 1985)]
    [InlineData(PhysicalKey.Tab, 1985)]
    [InlineData(PhysicalKey.Escape, 1899)]
    public void ATypedTextIsOneChoice(PhysicalKey end, int value)
    {
        m_field.SetList([.. Enumerable.Range(1900, 100).Select(year => new FieldProperty(year))]);
        m_field.SetValue(1899);
        // The extra button gives Tab somewhere to go, so that the field really loses the focus.
        using var window = new ControlWindow(m_field, new Button());

        m_field.Focus();
        window.Type("1985");
        // What is typed shows at once but is reported only when Enter or Tab ends it. Escape
        // brings back 1899, which is not in the list.
        Assert.True(window.Shows("1985"));
        Assert.Empty(m_reported);
        window.Press(end);

        Assert.Equal(value, m_field.SelectedProperty!.value);
        // The list starts at 1900, so 1985 has index 85.
        Assert.Equal(value == 1985 ? [1985, "#85"] : [], m_reported);
        Assert.Null(PopUpManager.ActivePopUp);
    }

    [AvaloniaTheory]
    [InlineData(2010)]
    [InlineData(1900)] // stored, and not in the list either
    public void ATypedTextThatNoItemHasKeepsTheValue(int value)
    {
        // The years run down from 2024 to 1995, so 1964 is missing and no near year may be taken
        // in its place.
        m_field.SetList([.. Enumerable.Range(1995, 30).Reverse().Select(year => new FieldProperty(year))]);
        m_field.SetValue(value);
        using var window = new ControlWindow(m_field);

        m_field.Focus();
        window.Type("1964");
        window.Press(PhysicalKey.Enter);
        Assert.Equal(value, m_field.SelectedProperty!.value);
        Assert.Null(PopUpManager.ActivePopUp);

        // The same again in the open selection, where the keys reach the wheel instead of the
        // closed field.
        m_field.ShowSelection();
        window.Type("1964");
        window.Press(PhysicalKey.Enter);
        Assert.Equal(value, m_field.SelectedProperty.value);
        // Confirming may report the value already held, but nothing else.
        Assert.Empty(m_reported.Except([value, "#" + m_field.SelectedIndex]));
    }

    /// <summary>
    /// Two digits make one number, so "11" is not 1 pressed twice. An exact hit wins over a longer
    /// one: from 11, "1" gives 1, and from 24, "2" gives 2. No year is called 19, so 1958, which
    /// begins that way, stays.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(24, "11", 11)]
    [InlineData(24, "22", 22)]
    [InlineData(11, "1", 1)]
    [InlineData(24, "2", 2)]
    [InlineData(1958, "19", 1958)] // goes on, or is what is shown
    [InlineData(1958, "1964", 1964)]
    public void ATypedNumberIsFoundWhole(int value, string typed, int expected)
    {
        // Values up to 31 get a list from 1 to 31, larger ones the years 1900 to 1999.
        var isYear = value > 31;
        m_field.SetList([.. Enumerable.Range(isYear ? 1900 : 1, isYear ? 100 : 31).Select(number => new FieldProperty(number))]);
        m_field.SetValue(value);
        using var window = new ControlWindow(m_field);
        m_field.ShowSelection();
        window.Type(typed);
        window.Press(PhysicalKey.Enter);
        Assert.Equal(expected, m_field.SelectedProperty!.value);
    }

    /// <summary>
    /// Five choices open radio buttons. The beginning of a text is enough and case does not matter;
    /// without a match the first item stays.
    /// </summary>
    [AvaloniaTheory]
    [InlineData("680", "680 mm")]
    [InlineData("77", "280 mm")] // none begins like that
    [InlineData("winkeleck r", "Winkeleck rechts")]
    public void TypingChoosesInAShortListToo(string typed, string expected)
    {
        string[] choices = ["280 mm", "580 mm", "680 mm", "Winkeleck links", "Winkeleck rechts"];
        m_field.SetList([.. choices.Select(choice => new FieldProperty(choice))]);
        using var window = new ControlWindow(m_field);
        m_field.ShowSelection();
        foreach (var (index, word) in typed.Split(' ').Index())
        {
            // The index is the number of presses: none before the first word, one before the
            // second. Space must count as part of the text and not pick the marked row.
            window.Press(PhysicalKey.Space, index);
            window.Type(word);
        }

        Assert.Empty(m_reported);
        window.Press(PhysicalKey.Enter);
        Assert.Equal(expected, m_field.SelectedProperty!.value);
    }

    [AvaloniaFact]
    public void TextsFollowTheLanguage()
    {
        m_field.SetList([new FieldProperty(1, new I18n_String("Holz", "Wood"))]);
        using var window = new ControlWindow(m_field);

        // The window is open already, so the texts on the screen and the accessible name have to
        // change in place. Language 1 is the second text of an I18n_String.
        I18n.Language = 1;

        Assert.True(window.Shows("Wood"));
        Assert.True(window.Shows("Fuel"));
        Assert.Equal("Fuel Wood", Avalonia.Automation.AutomationProperties.GetName(m_field));
    }

    [AvaloniaFact]
    public void ALockedFieldOpensNothing()
    {
        m_field.SetList(Numbers(3));
        m_field.SetInteractable(false);
        using var window = new ControlWindow(m_field);

        window.Tap(m_field);
        // The lock holds for calls from code as well as for taps.
        m_field.ShowSelection();

        Assert.Null(PopUpManager.ActivePopUp);
    }

    /// <summary>
    /// The value is one above the index, so a picked 3 is reported with "#2".
    /// </summary>
    private static List<FieldProperty> Numbers(int count) => [.. Enumerable.Range(1, count).Select(number => new FieldProperty(number))];
}
