using Pelvora.Ui;

namespace Pelvora.Photos;

/// <summary>Takes a picture within the program: over the 3D view and the floor plan, or on a screen of the project.</summary>
public sealed class LiveCapture(ILiveCamera camera) : IPictureSource
{
    public bool HasOwnWindow => false;

    public Task<PictureAccess> RequestAccessAsync() => Task.FromResult(PictureAccess.Granted);

    public async Task<IReadOnlyList<PictureFile>> PickAsync(bool several)
    {
        var view = new FotoCaptureView(camera);
        if (GUIController.ActiveCanvas != GUIController.ProjectCanvas)
            new FotoCaptureSceneViewController(new FotoCaptureSceneView(view)).FadeIn();
        else if (MediaController.Navigation is { BlockNavigation: false } navigation)
            navigation.Open(() => new FotoCaptureViewController(view));
        else
            return [];
        return await view.Picture is { } picture ? [new PictureFile("foto.jpg", () => Task.FromResult<Stream>(new MemoryStream(picture)))] : [];
    }
}
