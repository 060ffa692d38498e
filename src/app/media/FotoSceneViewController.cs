using Pelvora.Core;
using Pelvora.Model;

namespace Pelvora.Photos;

/// <summary>Shows the photo of a capture page.</summary>
public sealed class FotoSceneViewController : SceneOverlayController
{
    private readonly Media m_image;

    public FotoSceneViewController(FotoSceneView view, Media image)
        : base(view, view.BarPlace)
    {
        m_image = image;
        view.Show(image);
    }

    /// <summary>The user wants the photo deleted, and it leaves the screen.</summary>
    public event Action<Media>? OnDeleteClicked;

    public override I18n_String RightCaption { get; } = new("Foto löschen", "Delete picture");

    public override bool ViewIsFullscreen => true;

    protected override void OnRightNavButtonClicked() => FotoViewController.AskToDelete(() =>
    {
        FadeOut();
        OnDeleteClicked?.Invoke(m_image);
    });
}
