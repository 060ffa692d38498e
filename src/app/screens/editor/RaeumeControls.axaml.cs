using System.Numerics;
using Avalonia;
using Avalonia.Controls;
using Avalonia.Controls.Primitives;
using Avalonia.Controls.Shapes;
using Avalonia.Layout;
using Avalonia.Media.Immutable;
using Pelvora.Core;
using Pelvora.Editor;
using Pelvora.Model;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>What lies over the rooms in 3D: the switches of their parts, the buttons of the camera, and the colours of the heating circuits.</summary>
internal sealed partial class RaeumeControls : Panel
{
    // Of one fixed step while a button is held.
    private const float TurnStep = 1;
    private const float ZoomStep = 0.1f;

    // Below these widths the legend, and then the camera's buttons too, make way for what lies beside them.
    private const double WidthOfOneRow = 1000;
    private const double WidthOfCamera = 560;

    private const double Rand = 24;
    private const double HeightOfCamera = 56;
    private const double HeightOfCornerButton = 88;
    private const double Corner = Rand + HeightOfCornerButton;

    private const double WidthOfPanel = 236;

    // With room for the panel beside the switch between plan and rooms, which lies in the middle.
    private const double WidthOfFilter = 740;

    // Down to here reaches the switch between plan and rooms, and so high is the open panel.
    private const double BelowMode = 62;
    private const double HeightOfFilter = 444;

    // Its head and two switches.
    private const double LeastFilter = 154;

    // A lower view, as above an upright page, has no room for the legend, nor for a house between all buttons.
    private const double HeightOfLegende = 400;

    private readonly List<(ToggleButton Toggle, Func<RoomManager, bool> Get)> m_filter = [];

    // Where there is room for it.
    private bool m_isFilterWanted = true;

    public RaeumeControls()
    {
        InitializeComponent();
        Bind(Waende, manager => manager.FilterWaendeActive, Manager.AktiviereWaende);
        Bind(Transparenz, manager => manager.FilterTransparenzActive, Manager.AktiviereTransparenz);
        Bind(Decken, manager => manager.FilterDeckenActive, Manager.AktiviereDecken);
        Bind(Tueren, manager => manager.FilterTuerenActive, Manager.AktiviereTueren);
        Bind(Fenster, manager => manager.FilterFensterActive, Manager.AktiviereFenster);
        Bind(Heizung, manager => manager.FilterHeizungActive, Manager.AktiviereHeizungen);
        Bind(Leitungen, manager => manager.FilterLeitungenActive, Manager.AktiviereLeitungen);
        Bind(Beschriftung, manager => manager.BeschriftungActive, Manager.AktiviereBeschriftung);
        FilterButton.Click += (_, _) =>
        {
            Unfold(!Filter.IsVisible);
            if (HasRoomForFilter(Bounds.Size))
                m_isFilterWanted = Filter.IsVisible;
        };

        Hold(RotateLeft, new I18n_String("Nach links drehen", "Turn left"), scene => scene.Turn(TurnStep));
        Hold(RotateRight, new I18n_String("Nach rechts drehen", "Turn right"), scene => scene.Turn(-TurnStep));
        Hold(ZoomIn, new I18n_String("Vergrößern", "Zoom in"), scene => KameraMovement.Pinch(scene.Camera, ZoomStep));
        Hold(ZoomOut, new I18n_String("Verkleinern", "Zoom out"), scene => KameraMovement.Pinch(scene.Camera, -ZoomStep));
        SpokenName.Set(Reset, new I18n_String("Ausgangslage", "Start position"));
        Reset.Click += (_, _) => Scene?.ResetCam();
    }

    /// <summary>What the buttons of the camera move.</summary>
    public RaumScene? Scene
    {
        private get;
        set
        {
            field = value;
            Cover();
        }
    }

    /// <summary>The rooms are seen behind the bar above, too.</summary>
    public double BarHeight { private get; set; }

    /// <summary>How much of the rooms the tree covers.</summary>
    public double TreeWidth
    {
        private get;
        set
        {
            field = value;
            Cover();
        }
    }

    /// <summary>How much of the right or lower edge an open page takes.</summary>
    public Size Page
    {
        private get;
        set
        {
            if (field == value)
                return;
            var way = new Vector2((float)(field.Width - value.Width), (float)(value.Height - field.Height)) / 2;
            field = value;
            Cover();
            Scene?.GiveWay(way);
        }
    }

    private static RoomManager Manager => RoomManager.Instance;

    public void Refresh()
    {
        foreach (var (toggle, get) in m_filter)
            toggle.IsChecked = get(Manager);

        var haus = Manager.Haus;
        Legende.IsVisible = Bounds.Height >= HeightOfLegende && Manager.FilterHeizungActive && haus is not null
            && haus.AlleRaeume.Values.Any(raum => raum.Heizkoerper.Count > 0);
        Rohrweg.i18n_text = haus?.Waermeerzeuger.Aufstellraum is null
            ? new("Leitungen: Aufstellraum fehlt", "Pipes: installation room missing")
            : new("Meter: Rohrweg zum Kessel", "Metres: pipe to the boiler");
        Heizkreise.Children.Clear();
        Heizkreise.Children.AddRange(haus?.Heizkreise.Values.Select(CreateRow) ?? []);
    }

    protected override void OnSizeChanged(SizeChangedEventArgs e)
    {
        base.OnSizeChanged(e);
        var width = e.NewSize.Width;
        if (e.PreviousSize.Width == 0 || HasRoomForFilter(e.NewSize) != HasRoomForFilter(e.PreviousSize))
            Unfold(HasRoomForFilter(e.NewSize) && m_isFilterWanted);
        if (e.NewSize.Height < HeightOfLegende != e.PreviousSize.Height < HeightOfLegende)
            Refresh();
        var camera = width < WidthOfCamera ? Corner : Rand;
        FilterPanel.Width = Math.Clamp(width - 24, 0, WidthOfPanel);
        // Opened in a low window it scrolls above the buttons, in a very low one over them.
        var (top, buttons) = (TopOfFilter(width), width < WidthOfCamera ? camera + HeightOfCamera + Rand / 2 : Corner);
        FilterPanel.Margin = new Thickness(12, top, 12, e.NewSize.Height - top - buttons < LeastFilter ? 12 : buttons);
        CameraControl.Margin = new Thickness(0, 0, 0, camera);
        Legende.Margin = new Thickness(Rand, 0, 0, width < WidthOfOneRow ? camera + HeightOfCamera + Rand / 2 : Rand);
        Cover();
    }

    private static StackPanel CreateRow(Heizkreis heizkreis)
    {
        var text = heizkreis.Bezeichnung;
        return new StackPanel
        {
            Orientation = Orientation.Horizontal,
            Spacing = 10,
            Children =
            {
                new Ellipse { Width = 14, Height = 14, Fill = new ImmutableSolidColorBrush(HeizkreisFarben.ImPlan(heizkreis)) },
                new I18nText(heizkreis.Fussbodenheizkreis ? new I18n_String($"{text} (Fußboden)", $"{text} (floor)") : new I18n_String(text)) { FontSize = 16 },
            },
        };
    }

    private static double TopOfFilter(double width) => width < WidthOfFilter ? BelowMode + 12 : 12;

    private static bool HasRoomForFilter(Size size) => size.Width >= WidthOfCamera && size.Height >= TopOfFilter(size.Width) + HeightOfFilter;

    private void Unfold(bool isOpen)
    {
        Filter.IsVisible = isOpen;
        FilterArrow.Data = SpriteManager.Instance.GetIcon(isOpen ? "chevron-up" : "chevron-down");
        Cover();
    }

    // Upright the house stands between the open switches and the buttons of the camera, else beside the switches.
    private void Cover()
    {
        if (Scene is not { } scene)
            return;

        var (isOpen, isUpright) = (Filter.IsVisible, !GUIController.IsLandscape);
        // Above a page there is no room below the switches.
        var isBelow = isOpen && isUpright && Page.Height == 0;
        // In a low view it stands behind these rather than small above them.
        var buttons = isUpright || Bounds.Height >= HeightOfLegende ? CameraControl.Margin.Bottom + HeightOfCamera : 0;
        scene.Covered = new Thickness(TreeWidth, BarHeight + (isBelow ? FilterPanel.Margin.Top + HeightOfFilter : BelowMode),
            Page.Width, (isUpright ? Page.Height : 0) + buttons);
        scene.CoveredCorner = isOpen && !isBelow ? WidthOfPanel + Rand : 0;
    }

    private void Bind(ToggleButton toggle, Func<RoomManager, bool> get, Action<bool> set)
    {
        m_filter.Add((toggle, get));
        toggle.Click += (_, _) => set(toggle.IsChecked == true);
    }

    private void Hold(Button button, I18n_String name, Action<RaumScene> step)
    {
        SpokenName.Set(button, name);
        new RepeatedButtonClick(button).OnButtonPress += () =>
        {
            if (Scene is { } scene)
                step(scene);
        };
    }
}
