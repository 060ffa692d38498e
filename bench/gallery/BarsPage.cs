/*
 * Shows the bars, lists and trees of the user interface on one page filled with sample entries.
 * Create puts three columns, made by Bars, Lists and Tree, into a wrapping panel that scrolls, and
 * then sets up a tab bar on the page around it. Tab and Item are short forms that fill in what the
 * sample tabs and toggle items have in common.
 */
using Avalonia.Controls;
using Avalonia.Media;
using Pelvora.Core;
using Pelvora.Ui;
using TreeView = Pelvora.Ui.TreeView;

namespace Pelvora.Bench.Gallery;

/// <summary>Bars, lists and trees.</summary>
internal sealed class BarsPage : IGalleryPage
{
    /// <summary>
    /// The line colours of the sample tabs: green, yellow, and transparent for the last tab, which
    /// thus shows none.
    /// </summary>
    private static readonly Color Full = Color.FromRgb(25, 210, 25);
    private static readonly Color Part = Color.FromRgb(255, 255, 100);
    private static readonly Color Light = Color.FromRgb(220, 220, 220);

    public string Title => "Leisten und Listen";

    public Control Create()
    {
        var page = new Panel();
        page.Children.Add(new ScrollViewer
        {
            Content = new WrapPanel
            {
                ItemSpacing = 24,
                LineSpacing = 24,
                Margin = new(24, 24, 24, 74),
                Children = { Bars(), Lists(), Tree() },
            },
        });

        // The tab bar is given the page itself, not the scrolling content, so it is no part of
        // what scrolls.
        var tabs = new TabBarController();
        tabs.Initialize(page,
        [
            Tab("Geometrie", "home-outline", Full),
            Tab("Bauteile", "wall", Part),
            Tab("Anlagen", "radiator", Part),
            Tab("Ergebnis", "clipboard-text-outline", Colors.Transparent),
        ]);
        return page;
    }

    private static TabButtonProperties Tab(string name, string image, Color line) =>
        new(name, name, image, StandardColor.StandardAppColor, Light, line, line);

    /// <summary>
    /// The raised ZIndex draws this column over its neighbours, so that whatever reaches out of it
    /// is not covered by the lists or the tree.
    /// </summary>
    private static StackPanel Bars() => new()
    {
        Width = 420,
        Spacing = 24,
        ZIndex = 1,
        Children =
        {
            new ToggleBarController { ToggleItems = [Item("Gebäude"), Item("Heizkreise"), Item("Räume")] },
            new ToggleBarController
            {
                HorizontalLayout = false,
                Stretch = false,
                Width = 200,
                HorizontalAlignment = Avalonia.Layout.HorizontalAlignment.Left,
                ToggleItems = [Item("Gebäude", "home-outline"), Item("Räume", "wall")],
            },
            new ToggleDropdown
            {
                Width = 60,
                Height = 60,
                Icon = "eye-outline",
                title = new I18n_String("Sichtbarkeit", "Visibility"),
                TipPosition = ToggleDropdown.Position.Right,
                TogglePanelAnchor = ToggleDropdown.Anchor.Top,
                ToggleItems = [Item("Wände", "wall"), Item("Fenster"), Item("Heizung", "radiator")],
            },
        },
    };

    private static StackPanel Lists()
    {
        // ToList matters: the lazy query would make new FieldProperty objects at each pass, and
        // those selected below would not be the ones in the list.
        var items = Enumerable.Range(1, 9)
            .Select(number => new FieldProperty(number, new I18n_String("Heizkreis " + number, "Circuit " + number))).ToList();
        var picker = new MultiPicker { MinSelectedButtons = 1 };
        picker.SetList(items);
        // Selects the first of the nine entries, which meets the minimum of one selected button.
        picker.SelectProperties(items.Take(1));
        var column = new StackPanel { Width = 300, Spacing = 24, Children = { picker } };
        string[] years = ["bis 1918", "1919 - 1948", "1949 - 1957", "1958 - 1968"];
        // This and the next object are given the column and then discarded, so this method does
        // not add them to it itself. They are made before the text box is added.
        _ = new ItemSelector(column, [.. years.Select(text => new FieldProperty(text))], "SelectorBauhjahr");
        _ = new CustomListButton(column, Guid.NewGuid(), new I18n_String("Heizkreis Bad", "Bathroom circuit"));
        column.Children.Add(new InputAutoSize { PlaceholderText = "Bemerkung", Text = "Wächst mit dem Text." });
        return column;
    }

    /// <summary>
    /// Builds three levels: 2 storeys with 2 rooms each and one radiator per room, 10 rows
    /// together. "Bad" is selected under both storeys, so two rows are selected at once.
    /// </summary>
    private static TreeView Tree()
    {
        var tree = new TreeView { Width = 300 };
        foreach (var storey in new[] { "Erdgeschoss", "Obergeschoss" })
        {
            var row = new TreeViewChild { Title = new I18n_String(storey), Icon = "home-outline", BottomLine = true };
            tree.AddChild(row);
            foreach (var name in new[] { "Küche", "Bad" })
            {
                var room = new TreeViewChild { Title = new I18n_String(name), BottomLine = true, Selected = name == "Bad" };
                row.AddChild(room);
                room.AddChild(new TreeViewChild { Title = new I18n_String("Heizkörper"), Icon = "radiator", BottomLine = true });
            }
        }

        return tree;
    }

    /// <summary>
    /// One text serves as German, English and identifier, so two items of one bar need different
    /// texts to be told apart.
    /// </summary>
    private static ToggleItem Item(string text, string? icon = null) =>
        new() { Text_de = text, Text_en = text, Identifier = text, Icon = icon };
}
