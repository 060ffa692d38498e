using Avalonia;
using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Layout;
using Pelvora.Core;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>The screen of the floor-plan editor: the plan, and at its edges all that waits beside it.</summary>
internal sealed partial class RaumView : UserControl
{
    private const double StripHeight = 80;

    // With room for the switch between 2D and 3D, the way on and an element between them.
    private const double LeastFree = 200;

    // Of the switch between 2D and 3D, with its words.
    private const double LeastWidthForSigns = 160;

    // The bar of the tree, four rows and its foot.
    private const double LeastTree = 310;

    // The handle of the tree, and with it the plan's part with what is chosen.
    private const double LeastPlan = 120;

    public RaumView()
    {
        InitializeComponent();
        Raeume.BarHeight = TopBar.Height;
        PropertyContainer.Children.Add(Pages);
        Pages.OnMoved += LayFree;
        Toolbar.SizeChanged += (_, _) => LayFree();
        // Only now the controls stand where they are explained.
        Free.SizeChanged += (_, _) => Descriptions.Refresh();
        Descriptions.OnActiveChanged += isActive => Plan.IsExplained = isActive;
        Descriptions.FindKeptFree = () => Plan is { IsEffectivelyVisible: true, ErsteKachel: { } kachel } && Plan.TranslatePoint(kachel.Position, Descriptions) is { } corner
            ? new Rect(corner, kachel.Size) : null;

        (Puller.RenderTransform, Toolbar.RenderTransform) = (m_pulled, m_toolbarPlace);
        (RoomlistContainer.RenderTransform, GridContainer.RenderTransform) = (m_roomlistPlace, m_gridPlace);
        m_pulled.Changed += (_, _) => OnRoomlistMoved();
        // Behind the tools the keys come to the handle and to what it pulls out. Bar, rows and foot of the tree have 2, 3 and 5.
        foreach (var (part, index) in ((Control, int)[])[(Toolbar, 0), (Puller, 1), (PropertyContainer, LastTabIndex), (GridContainer, 6)])
        {
            KeyboardNavigation.SetTabIndex(part, index);
            KeyboardNavigation.SetTabNavigation(part, KeyboardNavigationMode.Local);
        }

        m_roomlistDrag = new HorizontalDragMulti(Puller);
        m_roomlistDrag.OnDragBegan += (_, _) => OnRoomlistOpened?.Invoke();
        m_roomlistDrag.OnDragFinished += OnRoomlistDragFinished;
        m_roomlistSlide = new ControlMove(Puller) { StepPercentage = SlideSpeed };
        m_roomlistSlide.OnFinished += () => m_roomlistDrag.BlockDrag = false;
        PullerButton.Click += (_, _) => PullerClicked();
        Lay();
    }

    /// <summary>The place of the data pages.</summary>
    public PropertyContainer Pages { get; } = new();

    /// <summary>The rooms are seen in 3D, behind this view.</summary>
    public bool Is3D
    {
        get;
        set
        {
            field = value;
            Button3D.IsChecked = value;
            Button2D.IsChecked = !value;
            PlanPlace.IsVisible = Toolbar.IsVisible = !value;
            Raeume.IsVisible = value;
            Plan.Enter();
            WeiterIcon.Data = SpriteManager.Instance.GetIcon(value ? "ic_check" : "next");
            SpokenName.Set(ErfassungWeiter, value ? new I18n_String("Fertig", "Done") : new I18n_String("Weiter zur 3D-Ansicht", "On to the 3D view"));
            TopBar.SceneModeText.i18n_text = value ? new I18n_String("Übersicht", "Summary") : new I18n_String("Bearbeiten", "Edit");
            Lay();
        }
    }

    /// <summary>What the tools take of the plan's left and upper edge.</summary>
    private Thickness Tools => Toolbar.IsUpright ? new Thickness(ToolRail.Breite, 0, 0, 0) : new Thickness(0, StripHeight, 0, 0);

    protected override void OnAttachedToVisualTree(VisualTreeAttachmentEventArgs e)
    {
        base.OnAttachedToVisualTree(e);
        GUIController.OnSizeChanged += Lay;
        Lay();
    }

    protected override void OnDetachedFromVisualTree(VisualTreeAttachmentEventArgs e)
    {
        GUIController.OnSizeChanged -= Lay;
        base.OnDetachedFromVisualTree(e);
    }

    private void Lay()
    {
        var isLandscape = GUIController.IsLandscape;
        if (Toolbar.IsUpright != isLandscape || Descriptions.Children.Count == 0)
            AddDescriptions(isLandscape);
        Toolbar.IsUpright = isLandscape;
        Toolbar.HorizontalAlignment = isLandscape ? HorizontalAlignment.Left : HorizontalAlignment.Stretch;
        Toolbar.VerticalAlignment = isLandscape ? VerticalAlignment.Stretch : VerticalAlignment.Top;
        // The plan keeps its place whatever opens beside it, unless that hides what is chosen.
        Plan.Margin = Tools;
        Pages.Lay();
        LayRoomlist();
    }

    /// <summary>What lies over the plan keeps to the part that nothing covers.</summary>
    private void LayFree()
    {
        var tools = Is3D ? default : Tools;
        var tree = Math.Min(m_pulled.X, TreeWidth);
        // The kinds of elements unfold below the strip of tools.
        var top = tools.Top > 0 ? Math.Max(tools.Top, Toolbar.Bounds.Height) : 0;
        Free.Margin = new Thickness(tools.Left + tree, top, Pages.Covered.Width, Pages.Covered.Height);
        // Between tree and page the switch between 2D and 3D has little room.
        Sign2D.IsVisible = Sign3D.IsVisible = GUIController.CanvasSize.Width - Free.Margin.Left - Free.Margin.Right >= LeastWidthForSigns;
        Raeume.TreeWidth = Plan.TreeWidth = tree;
        Plan.ToolsHeight = top - tools.Top;
        Raeume.Page = Pages.Covered;
        // In a low window what is chosen needs all that an open page leaves.
        Free.IsVisible = Pages.Covered.Height == 0 || UIPanel.Bounds.Height - top - Pages.Covered.Height >= LeastFree;
        // Above an upright page the house comes up to the switch between 2D and 3D.
        var upper = top - tools.Top + (Pages.Covered.Height > 0 && Free.IsVisible ? TypButtonPanel.Bounds.Bottom : 0);
        Plan.Covered = Pages.Covered == default ? default : new Thickness(tree, upper, Pages.Covered.Width, Pages.Covered.Height);
        // Upright the handle stays above an open page.
        Puller.Margin = new Thickness(tools.Left, top, 0, Pages.Covered.Height);
        // Upright the page lies below the tree, not behind it. A low window has no room for the tools above.
        var height = GUIController.CanvasSize.Height - TopBar.Height;
        if (!IsGridOpen)
        {
            var place = height - top - Pages.Covered.Height < LeastTree ? 0 : top;
            RoomlistContainer.Margin = new Thickness(0, place, 0, Pages.Covered.Height);
        }

        Pages.LeavesAbove = TopBar.Height + Math.Max(tree > 0 ? LeastTree : 0, top + LeastPlan);
        Descriptions.Covered = Free.Margin;
        Descriptions.Refresh();
    }

    private void AddDescriptions(bool isLandscape)
    {
        Descriptions.Clear();
        // Beside the rail there is room for the handle of the tree.
        const double BesideRail = 57;
        const double Beside = 12;
        Descriptions.Add(TypButtonPanel, DescriptionMove.Direction.Down, Beside, "2D ist der Grundriss, 3D zeigt die Räume.",
            "2D is the floor plan, 3D shows the rooms.");
        Add(Toolbar.Construction, "Zeichnen: Über Kacheln ziehen, so entsteht ein Raum.", "Draw: drag over tiles to make a room.");
        Add(Toolbar.Bauteile, "Bauteile: Auf eine Wand tippen, um Tür, Fenster oder Heizung zu setzen.",
            "Elements: tap a wall to place a door, a window or heating.");
        Add(Toolbar.Eraser, "Löschen: Antippen oder überstreichen, was weg soll.", "Delete: tap or cross out what is to go.");
        Add(Toolbar.Undo, "Rückgängig: Nimmt den letzten Schritt auf dieser Etage zurück.", "Undo: takes back the last step on this storey.");
        Add(Toolbar.PanelEtage, "Etage: Zeigt die Etage darüber oder darunter.", "Storey: shows the one above or below.");
        Descriptions.Add(PullerButton, DescriptionMove.Direction.Right, Beside, "Liste: Zeigt das ganze Haus als Baum.", "List: shows the whole house as a tree.");
        Descriptions.Add(Raeume.FilterPanel, DescriptionMove.Direction.Left, Beside, "Sichtbar: Blendet Wände, Türen und anderes ein und aus.",
            "Visible: shows and hides walls, doors and other parts.");
        Descriptions.Add(Raeume.CameraControl, DescriptionMove.Direction.Up, Beside, "Dreht und zoomt, solange Sie drücken; die Mitte stellt alles zurück.",
            "Turns and zooms while you press; the middle puts all back.");

        void Add(Control tool, string de, string en) => Descriptions.Add(
            tool, isLandscape ? DescriptionMove.Direction.Right : DescriptionMove.Direction.Down, isLandscape ? BesideRail : Beside, de, en);
    }
}
