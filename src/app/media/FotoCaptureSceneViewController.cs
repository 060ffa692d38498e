/*
 * Fades the camera in over the page, starts it, and fades out again once the camera view reports
 * that it is done.
 */
using Pelvora.Core;
using Pelvora.Ui;

namespace Pelvora.Photos;

/// <summary>Takes the picture of a capture page.</summary>
public sealed class FotoCaptureSceneViewController : SceneOverlayController
{
    private readonly FotoCaptureView m_foto;

    public FotoCaptureSceneViewController(FotoCaptureSceneView view)
        : base(view, view.BarPlace)
    {
        m_foto = view.Foto;
        m_foto.OnDone += FadeOut;
    }

    public override I18n_String RightCaption => new("");

    public override NavigationBarItemType VisibleItems => NavigationBarItemType.BackButton;

    public override bool ViewIsFullscreen => true;

    public override void FadeIn()
    {
        base.FadeIn();
        // This call makes the camera view start its preview; its counterpart there also ends the
        // wait for a picture.
        m_foto.SetActive(true);
    }

    protected override void OnRightNavButtonClicked()
    {
    }
}
