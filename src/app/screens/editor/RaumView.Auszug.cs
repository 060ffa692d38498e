using Avalonia;
using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Media;
using Pelvora.Core;
using Pelvora.Ui;

namespace Pelvora.Screens;

// What is pulled out at the left: the tree of the house, then its table.
internal sealed partial class RaumView
{
    private const double RoomlistWidth = 320;

    // Beside the table the handle takes only the edge that the rows leave free.
    private const double NarrowPuller = 20;

    // The way of the keys: from the rows of the tree to the open page, then to the tree's foot. Without the tree the page comes last.
    private const int TabIndexBehindRows = 4;
    private const int LastTabIndex = int.MaxValue;

    // The share of the way in one fixed step.
    private const double SlideSpeed = 0.12;

    private readonly TranslateTransform m_pulled = new();
    private readonly TranslateTransform m_toolbarPlace = new();
    private readonly TranslateTransform m_roomlistPlace = new();
    private readonly TranslateTransform m_gridPlace = new();
    private readonly HorizontalDragMulti m_roomlistDrag;
    private readonly ControlMove m_roomlistSlide;

    /// <summary>The tree is coming into sight.</summary>
    public event Action? OnRoomlistOpened;

    /// <summary>The table is coming into sight, or has gone.</summary>
    public event Action<bool>? OnGridShown;

    private enum Stop
    {
        Closed = 0,
        Tree = 1,
        Table = 2,
    }

    /// <summary>The table lies over the plan, or will in a moment.</summary>
    public bool IsGridOpen => CurrentStop == Stop.Table;

    private static double TreeWidth => Math.Min(RoomlistWidth, GUIController.CanvasSize.Width);

    private double[] Stops => [0, TreeWidth, GUIController.CanvasSize.Width - Puller.Margin.Left - NarrowPuller];

    private Stop CurrentStop => (Stop)m_roomlistDrag.CurrentStop;

    /// <summary>Back by one stop.</summary>
    public void CloseRoomlistContainer() => m_roomlistDrag.SwitchToPreviousStop();

    /// <summary>Back from the table to the plan alone.</summary>
    public void CloseFullscreenGrid()
    {
        Puller.IsVisible = true;
        m_roomlistSlide.Finish();
        while (CurrentStop > Stop.Closed)
        {
            m_roomlistDrag.BlockDrag = false;
            CloseRoomlistContainer();
        }
    }

    /// <summary>Shows the table at once, without a way back but its own.</summary>
    public void ShowStartGrid()
    {
        while (CurrentStop < Stop.Table)
        {
            m_roomlistDrag.BlockDrag = false;
            m_roomlistDrag.SwitchToNextStop();
        }

        m_roomlistSlide.Finish();
        Puller.IsVisible = false;
    }

    private void PullerClicked()
    {
        if (CurrentStop < Stop.Table)
            m_roomlistDrag.SwitchToNextStop();
        else
            m_roomlistDrag.SwitchToPreviousStop();
    }

    private void OnRoomlistDragFinished(int stop, HorizontalDragMulti.DragDirection direction, double x)
    {
        if (stop > 0)
            OnRoomlistOpened?.Invoke();
        m_roomlistDrag.BlockDrag = true;
        m_roomlistSlide.Initialize(new Vector(x, 0));
        ShowStop();
    }

    private void OnRoomlistMoved()
    {
        var x = m_pulled.X;
        var beside = Math.Min(x, TreeWidth);
        Show(RoomlistContainer, x > 0);
        m_roomlistPlace.X = Math.Min(x - TreeWidth, 0);
        m_toolbarPlace.X = Toolbar.IsUpright ? beside : 0;
        m_gridPlace.X = x - Stops[^1];
        if (GridContainer.IsVisible != x > TreeWidth)
        {
            Show(GridContainer, x > TreeWidth);
            Descriptions.IsVisible = !GridContainer.IsVisible;
            Plan.IsUnderTable = GridContainer.IsVisible;
            OnGridShown?.Invoke(GridContainer.IsVisible);
        }

        LayFree();
    }

    // The keys go on from the handle, not from a row that is gone.
    private void Show(Control container, bool isVisible)
    {
        if (!isVisible && container.IsKeyboardFocusWithin)
            KeyboardFocus.Give(PullerButton);
        container.IsVisible = isVisible;
    }

    /// <summary>The stops lie elsewhere in another window.</summary>
    private void LayRoomlist()
    {
        m_roomlistDrag.SetStops(Stops);
        m_roomlistSlide.Finish();
        m_pulled.X = Stops[m_roomlistDrag.CurrentStop];
        OnRoomlistMoved();
        ShowStop();
    }

    /// <summary>The handle tells what comes next, and tree and table get their places.</summary>
    private void ShowStop()
    {
        var (name, icon) = CurrentStop switch
        {
            Stop.Closed => (new I18n_String("Liste herausziehen", "Pull out the list"), "file-tree-outline"),
            Stop.Tree => (new I18n_String("Tabelle herausziehen", "Pull out the table"), "table-large"),
            _ => (new I18n_String("Tabelle schließen", "Close the table"), null),
        };
        PullerIcon.IsVisible = icon is not null;
        if (icon is not null)
            PullerIcon.Data = SpriteManager.Instance.GetIcon(icon);
        PullerArrow.Data = SpriteManager.Instance.GetIcon(IsGridOpen ? "back" : "next");
        PullerButton.Classes.Set("narrow", IsGridOpen);
        SpokenName.Set(PullerButton, name);

        // Upright the tree lies below the strip of tools, the table over it.
        RoomlistContainer.Margin = GridContainer.Margin = Is3D || Toolbar.IsUpright || IsGridOpen ? default : Tools;
        // In a narrow window the table needs its half.
        RoomlistContainer.Width = IsGridOpen ? Math.Min(TreeWidth, GUIController.CanvasSize.Width / 2) : TreeWidth;
        GridContainer.Width = GUIController.CanvasSize.Width - RoomlistContainer.Width;
        LayFree();
        KeyboardNavigation.SetTabIndex(PropertyContainer, CurrentStop == Stop.Tree ? TabIndexBehindRows : LastTabIndex);
        // The keys do not reach what the table covers.
        foreach (var covered in (InputElement[])[PlanPlace, Free, Toolbar])
            KeyboardNavigation.SetTabNavigation(covered, IsGridOpen ? KeyboardNavigationMode.None : KeyboardNavigationMode.Local);
    }
}
