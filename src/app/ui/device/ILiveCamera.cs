using Avalonia.Media;

namespace Pelvora.Ui;

/// <summary>A camera whose picture is seen before it is taken. It is used, and reports, on the thread of the window.</summary>
public interface ILiveCamera
{
    /// <summary>One may have been unplugged since the program started.</summary>
    bool CameraFound { get; }

    bool MultipleCamerasAvailable { get; }

    /// <param name="show">Gets each new picture until the preview is stopped.</param>
    /// <returns>False where the camera cannot be used: another program may have it.</returns>
    Task<bool> StartPreview(Action<IImage> show);

    void StopPreview();

    /// <summary>The preview goes on with the next camera.</summary>
    void SwitchCamera();

    /// <summary>The picture as a file; none when the camera gave none.</summary>
    Task<byte[]?> SnapShot();
}
