using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;
using Pelvora.Core;
using Pelvora.Ui;

namespace Pelvora.Screens;

// What is pulled out at the left: the tree of the house.
internal sealed partial class RaumView
{
    private const double RoomlistWidth = 320;

    // The share of the way in one fixed step.
    private const double SlideSpeed = 0.12;

    private readonly TranslateTransform m_pulled = new();
    private readonly TranslateTransform m_toolbarPlace = new();
    private readonly TranslateTransform m_roomlistPlace = new();
    private readonly HorizontalDragMulti m_roomlistDrag;
    private readonly ControlMove m_roomlistSlide;

    /// <summary>The tree is coming into sight.</summary>
    public event Action? OnRoomlistOpened;

    /// <summary>How far each stop is pulled out: closed, then the tree.</summary>
    private static double[] Stops => [0, Math.Min(RoomlistWidth, GUIController.CanvasSize.Width)];

    /// <summary>Back by one stop.</summary>
    public void CloseRoomlistContainer() => m_roomlistDrag.SwitchToPreviousStop();

    private void PullerClicked()
    {
        if (m_roomlistDrag.CurrentStop < Stops.Length - 1)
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
        ShowPuller();
    }

    private void OnRoomlistMoved()
    {
        var x = m_pulled.X;
        RoomlistContainer.IsVisible = x > 0;
        m_roomlistPlace.X = Math.Min(x - RoomlistContainer.Width, 0);
        m_toolbarPlace.X = Toolbar.IsUpright ? x : 0;
        LayFree();
    }

    /// <summary>The stops lie elsewhere in another window.</summary>
    private void LayRoomlist()
    {
        m_roomlistDrag.SetStops(Stops);
        RoomlistContainer.Width = Stops[1];
        m_roomlistSlide.Finish();
        m_pulled.X = Stops[m_roomlistDrag.CurrentStop];
        OnRoomlistMoved();
        ShowPuller();
    }

    /// <summary>It tells what comes next.</summary>
    private void ShowPuller()
    {
        var isLast = m_roomlistDrag.CurrentStop == Stops.Length - 1;
        PullerIcon.Data = SpriteManager.Instance.GetIcon("file-tree-outline");
        PullerArrow.Data = SpriteManager.Instance.GetIcon(isLast ? "back" : "next");
        SpokenName.Set(PullerButton, isLast ? new I18n_String("Liste schließen", "Close the list") : new I18n_String("Liste herausziehen", "Pull out the list"));
    }
}
