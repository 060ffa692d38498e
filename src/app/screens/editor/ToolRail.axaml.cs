using Avalonia;
using Avalonia.Controls;
using Avalonia.Controls.Primitives;
using Avalonia.Layout;
using Avalonia.Media;
using Pelvora.Core;
using Pelvora.Editor;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Screens;

/// <summary>The tools of the floor plan and its storeys: a rail beside the plan, or a strip above it.</summary>
internal sealed partial class ToolRail : UserControl
{
    public const double Breite = 108;

    // Of a strip that has room for tools and storeys side by side.
    private const double WidthOfOneRow = 660;

    // Of a rail that has room for all tools, the kinds of elements and the storeys.
    private const double HeightOfAll = 730;

    private readonly Dictionary<ToggleButton, Werkzeug> m_werkzeuge;
    private readonly Dictionary<RadioButton, Tervana_Bauteil> m_arten;

    public ToolRail()
    {
        InitializeComponent();
        m_werkzeuge = new() { [Construction] = Werkzeug.Zeichnen, [Bauteile] = Werkzeug.Bauteile, [Eraser] = Werkzeug.Loeschen };
        m_arten = new() { [Tuer] = Tervana_Bauteil.Tuer, [Fenster] = Tervana_Bauteil.Fenster, [Heizung] = Tervana_Bauteil.Heizung };
        foreach (var (toggle, werkzeug) in m_werkzeuge)
            toggle.Click += (_, _) => OnWerkzeugChosen?.Invoke(toggle.IsChecked == true ? werkzeug : Werkzeug.None);
        foreach (var (button, art) in m_arten)
            button.Click += (_, _) => OnBauteilChosen?.Invoke(art);
        PanelEtage.SetCustomValues([.. Etagen.Namen.Select(etage => new FieldProperty(etage.Key, new I18n_String(etage.Value)))]);
        SpokenName.Set(More, new I18n_String("Etage kopieren, löschen, alles zurücksetzen", "Copy or delete the storey, reset all"));
        Lay();
    }

    /// <summary>None: the one that was chosen was put aside.</summary>
    public event Action<Werkzeug>? OnWerkzeugChosen;

    public event Action<Tervana_Bauteil>? OnBauteilChosen;

    /// <summary>It stands beside the plan.</summary>
    public bool IsUpright
    {
        get;
        set
        {
            field = value;
            Lay();
        }
    }

    public void Show(Werkzeug werkzeug, Tervana_Bauteil bauteil)
    {
        foreach (var (toggle, other) in m_werkzeuge)
            toggle.IsChecked = other == werkzeug;
        foreach (var (button, art) in m_arten)
            button.IsChecked = art == bauteil;
        SubPanel.IsVisible = werkzeug == Werkzeug.Bauteile;
        KindIcon.Sprite = bauteil switch
        {
            Tervana_Bauteil.Tuer => "tuer",
            Tervana_Bauteil.Heizung => "heizkoerper",
            _ => "window",
        };
    }

    protected override Size MeasureOverride(Size availableSize)
    {
        var isLow = IsUpright && availableSize.Height < HeightOfAll;
        Rail.Classes.Set("low", isLow);
        EtageText.IsVisible = IsUpright && !isLow;
        if (!IsUpright)
            PlaceFloor(isBelow: availableSize.Width < WidthOfOneRow);
        return base.MeasureOverride(availableSize);
    }

    private void Lay()
    {
        Rail.Classes.Set("upright", IsUpright);
        Width = IsUpright ? Breite : double.NaN;
        Toolbar.Orientation = Floor.Orientation = Kinds.Orientation = IsUpright ? Orientation.Vertical : Orientation.Horizontal;
        PanelEtage.IsUpright = IsUpright;
        MoreIcon.RenderTransform = IsUpright ? new RotateTransform(90) : null;
        // In a strip the kinds unfold below the tools.
        (SubPanel.Parent as Panel)?.Children.Remove(SubPanel);
        if (IsUpright)
            Toolbar.Children.Insert(Toolbar.Children.IndexOf(Eraser), SubPanel);
        else
            Parts.Children.Insert(1, SubPanel);
        Grid.SetRow(SubPanel, 1);
        Grid.SetColumnSpan(SubPanel, 2);
        Parts.ColumnDefinitions = new(IsUpright ? "*" : "*,Auto");
        Parts.RowDefinitions = new(IsUpright ? "*,Auto" : "Auto,Auto,Auto");
        PlaceFloor(isBelow: IsUpright);
    }

    /// <summary>The storeys stand below the tools, or at their right.</summary>
    private void PlaceFloor(bool isBelow)
    {
        Grid.SetRow(Floor, !isBelow ? 0 : IsUpright ? 1 : 2);
        Grid.SetColumn(Floor, isBelow ? 0 : 1);
    }
}
