using Avalonia.VisualTree;
using Pelvora.Model;
using Pelvora.Ui;

namespace Pelvora.Photos;

/// <summary>The way from a capture page to its note and its photo, with the 3D view and without.</summary>
public static class SceneOverlays
{
    /// <summary>Makes the two buttons in the page's title open them.</summary>
    public static void Connect(SidePanelContent page)
    {
        page.OnNotizButtonClicked += NotizButtonClicked;
        page.OnFotoButtonClicked += FotoButtonClicked;
    }

    private static void NotizButtonClicked(SidePanelContent panel, object? notiz)
    {
        if (notiz is not ProjectNote note)
            return;
        var view = new NotizEditSceneView(panel.Content.FindAncestorOfType<SidePanel>());
        var overlay = new NotizEditSceneViewController(view, note);
        overlay.OnDeleteClicked += deleted =>
        {
            NotizEditViewController.Delete(deleted);
            panel.CheckNotiz();
        };
        overlay.FadeIn();
    }

    private static void FotoButtonClicked(SidePanelContent panel, object? image)
    {
        if (image is not Media photo)
            return;
        var overlay = new FotoSceneViewController(new FotoSceneView(), photo);
        overlay.OnDeleteClicked += deleted =>
        {
            FotoViewController.Delete(deleted);
            panel.CheckFoto();
        };
        overlay.FadeIn();
    }
}
