/*
 * Plays stored photos as live cameras, one photo for each camera. Aim decodes the chosen photo,
 * and during a preview each frame of the clock passes a freshly placed crop to the callback.
 * SnapShot renders the crop of its own moment as JPEG, so StartPreview or SwitchCamera must have
 * loaded a photo before.
 */
using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;
using Avalonia.Media.Imaging;
using Pelvora.Engine;
using Pelvora.Ui;

namespace Pelvora.Bench.Gallery;

/// <summary>Two cameras that are held a little unsteadily before photos.</summary>
internal sealed class SampleCamera(IReadOnlyList<byte[]> photos) : ILiveCamera, IDisposable
{
    // Of the photo, at each side.
    private const double Margin = 0.05;

    private Bitmap? m_photo;
    private Action<IImage>? m_show;
    private int m_camera;

    public bool CameraFound => photos.Count > 0;

    public bool MultipleCamerasAvailable => photos.Count > 1;

    private CroppedBitmap Picture
    {
        get
        {
            var size = m_photo!.PixelSize;
            var (x, y) = (Margin * size.Width, Margin * size.Height);
            var time = FrameClock.Main.Time;
            // A photo 1000 wide has x = 50: the crop is 900 wide and its left edge swings between
            // 0 and 100, so it stays inside the photo. The factor 1.7 keeps the vertical sway out
            // of step with the horizontal.
            return new CroppedBitmap(m_photo, new PixelRect(
                (int)(x * (1 + Math.Sin(time))), (int)(y * (1 + Math.Sin(1.7 * time))), (int)(size.Width - 2 * x), (int)(size.Height - 2 * y)));
        }
    }

    public Task<bool> StartPreview(Action<IImage> show)
    {
        // Removes an earlier subscription, so a second start does not deliver each frame twice.
        StopPreview();
        m_show = show;
        Aim();
        FrameClock.Main.Frame += OnFrame;
        return Task.FromResult(true);
    }

    public void StopPreview()
    {
        FrameClock.Main.Frame -= OnFrame;
        m_show = null;
    }

    public void SwitchCamera()
    {
        // Wraps from the last photo to the first; the list must not be empty, as the remainder by
        // zero throws.
        m_camera = (m_camera + 1) % photos.Count;
        Aim();
    }

    public Task<byte[]?> SnapShot()
    {
        var picture = new Image { Source = Picture };
        // The image is in no window, so it has to be measured and arranged by hand before it can
        // be rendered.
        picture.Measure(Size.Infinity);
        picture.Arrange(new Rect(picture.DesiredSize));
        using var target = new RenderTargetBitmap(PixelSize.FromSize(picture.DesiredSize, 1));
        target.Render(picture);
        using var file = new MemoryStream();
        target.Save(file, new JpegBitmapEncoderOptions());
        return Task.FromResult<byte[]?>(file.ToArray());
    }

    public void Dispose() => StopPreview();

    private void Aim() => m_photo = new Bitmap(new MemoryStream(photos[m_camera]));

    private void OnFrame(double seconds) => m_show?.Invoke(Picture);
}
