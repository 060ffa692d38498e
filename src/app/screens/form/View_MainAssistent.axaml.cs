using Avalonia;
using Avalonia.Controls;
using Pelvora.Core;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>Three tabs, and the buttons that lead from one to the next.</summary>
public sealed partial class View_MainAssistent : ContentView
{
    /// <summary>On a narrower window the button that adds something stands above the other two.</summary>
    private const double WidthOfOneRow = 700;

    private static readonly I18n_String s_next = new("Weiter", "Next");
    private static readonly I18n_String s_done = new("Fertig", "Done");

    public View_MainAssistent()
    {
        InitializeComponent();
        QuickPresses = new QuickPresses(this);
        SizeChanged += (_, size) => PlaceFoot(size.NewSize.Width);
        AssistentBar.ToggleItems =
        [
            new() { Text_de = "Gebäude", Text_en = "Building", Identifier = nameof(VC_MainAssistent.Assistent.Gebaeude) },
            new() { Text_de = "Heizkreise", Text_en = "Heating Circuits", Identifier = nameof(VC_MainAssistent.Assistent.Heizkreis) },
            new() { Text_de = "Räume", Text_en = "Rooms", Identifier = nameof(VC_MainAssistent.Assistent.Raum) },
        ];
    }

    public QuickPresses QuickPresses { get; }

    /// <summary>The buttons of a tab. What is to be done next stands out: without a tile that is making the first one.</summary>
    /// <param name="tab">None for the building, which has no tiles.</param>
    public void ShowFoot(KachelTab? tab, bool isLast, bool editMode)
    {
        Foot.IsVisible = !editMode;
        ErfassungDelete.IsVisible = editMode;
        Add.IsVisible = tab is not null;
        AddText.i18n_text = tab?.AddText ?? default;
        var isEmpty = tab is { IsEmpty: true };
        SetClass(Add, isEmpty ? "primary" : "quiet");
        SetClass(ErfassungWeiter, isEmpty ? "second" : "primary");
        WeiterText.i18n_text = isLast ? s_done : s_next;
        WeiterSign.Data = SpriteManager.Instance.GetIcon(isLast ? "check" : "chevron-right");
    }

    private void PlaceFoot(double width)
    {
        var isNarrow = width < WidthOfOneRow;
        Foot.ColumnDefinitions = new ColumnDefinitions(isNarrow ? "*,*" : "180,*,280");
        Place(Add, isNarrow ? 0 : 1, 0);
        Grid.SetColumnSpan(Add, isNarrow ? 2 : 1);
        Add.Margin = new Thickness(0, 0, 0, isNarrow ? Foot.ColumnSpacing : 0);
        Place(ErfassungZurueck, 0, isNarrow ? 1 : 0);
        Place(ErfassungWeiter, isNarrow ? 1 : 2, isNarrow ? 1 : 0);
    }

    private static void Place(Button button, int column, int row)
    {
        Grid.SetColumn(button, column);
        Grid.SetRow(button, row);
    }

    private static void SetClass(Button button, string name)
    {
        foreach (var other in (string[])["primary", "second", "quiet"])
            button.Classes.Set(other, other == name);
    }
}
