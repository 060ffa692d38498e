/*
 * Holds the data page of one record above an empty root, and hides itself while there is none.
 * Open makes the page, returns to the root and pushes it; a record selected in that page comes
 * back to Open.
 */
using Avalonia.Controls;
using Pelvora.Editor;
using Pelvora.Model;
using Pelvora.Screens;
using Pelvora.Ui;

namespace Pelvora.Bench.Gallery;

/// <summary>The place of the data pages: beside the plan, upright below it.</summary>
internal sealed class DataPages : ContainerController
{
    private const double HeightBelow = 560;

    public DataPages()
    {
        IsVisible = false;
        GUIController.OnSizeChanged += Lay;
        Lay();
        Initialize();
        NavigationController.Push(new ViewController(), NavigationController.NavAnimation.None);
    }

    public void Open(Record? record)
    {
        var page = record is null ? null : DataViews.Create(record);
        IsVisible = page is not null;
        if (page is null)
            return;

        // Gives null for a record that is no Element, so an earlier selection does not linger.
        RoomManager.Instance.SelektiertesBauteil = record as Element;
        page.OnClosed += () => IsVisible = false;
        page.OnSelected += Open;
        NavigationController.ReturnToRoot();
        page.Initialize(NavigationController);
        NavigationController.Push(page, NavigationController.NavAnimation.None);
    }

    /// <summary>
    /// NaN leaves a side to the layout: landscape fixes the width at 360, upright the height at
    /// 560.
    /// </summary>
    private void Lay()
    {
        (Width, Height) = GUIController.IsLandscape ? (360, double.NaN) : (double.NaN, HeightBelow);
        DockPanel.SetDock(this, GUIController.IsLandscape ? Dock.Right : Dock.Bottom);
    }
}
