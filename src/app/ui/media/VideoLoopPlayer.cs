/*
 * Decodes the frames of an animated picture one after another and sets each as Source for as long
 * as it lasts. Entering the window and changes of VideoFile or IsVisible all go through Restart,
 * which stops the running loop, clears the frame and starts a new loop if there is something to
 * play. PlayAsync uses one codec and one pixel buffer for all frames, and Show disposes the frame
 * that is replaced.
 */
using Avalonia;
using Avalonia.Controls;
using Avalonia.Media.Imaging;
using Avalonia.Platform;
using Pelvora.Engine;
using SkiaSharp;

namespace Pelvora.Ui;

/// <summary>Plays an animated picture over and over while it is shown.</summary>
public sealed class VideoLoopPlayer : Image
{
    public static readonly StyledProperty<Uri?> VideoFileProperty = AvaloniaProperty.Register<VideoLoopPlayer, Uri?>(nameof(VideoFile));

    // Pictures that name no time for a frame, or a hardly visible one, are meant to run at this pace.
    private const int ShortestFrameMs = 20;
    private const int StandardFrameMs = 100;

    private readonly TaskHost m_playing = new();

    public Uri? VideoFile
    {
        get => GetValue(VideoFileProperty);
        set => SetValue(VideoFileProperty, value);
    }

    /// <summary>1 is the picture's own speed.</summary>
    public double PlaybackSpeed { get; set; } = 1;

    protected override Type StyleKeyOverride => typeof(Image);

    protected override void OnAttachedToVisualTree(VisualTreeAttachmentEventArgs e)
    {
        base.OnAttachedToVisualTree(e);
        Restart();
    }

    protected override void OnDetachedFromVisualTree(VisualTreeAttachmentEventArgs e)
    {
        m_playing.StopAll();
        Show(null);
        base.OnDetachedFromVisualTree(e);
    }

    protected override void OnPropertyChanged(AvaloniaPropertyChangedEventArgs change)
    {
        base.OnPropertyChanged(change);
        if (change.Property == VideoFileProperty || change.Property == IsVisibleProperty)
            Restart();
    }

    private void Restart()
    {
        // The old loop is stopped before the frame is cleared, so that it does not go on beside
        // the new one.
        m_playing.StopAll();
        Show(null);
        // A file set before the control is in a window starts nothing yet; attaching comes through
        // here again.
        if (VideoFile is { } file && IsVisible && TopLevel.GetTopLevel(this) is not null)
            m_playing.Start("playing " + file, cancel => PlayAsync(file, cancel));
    }

    private async Task PlayAsync(Uri file, CancellationToken cancel)
    {
        using var codec = SKCodec.Create(file.IsFile ? File.OpenRead(file.LocalPath) : AssetLoader.Open(file)) ?? throw new InvalidDataException("No picture that can be read.");
        var info = new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Bgra8888, SKAlphaType.Premul);
        using var pixels = new SKBitmap(info);
        var frames = codec.FrameInfo;
        for (var i = 0; ; i = (i + 1) % frames.Length)
        {
            codec.GetPixels(info, pixels.GetPixels(), new SKCodecOptions(i));
            Show(new Bitmap(PixelFormat.Bgra8888, AlphaFormat.Premul, pixels.GetPixels(), new PixelSize(info.Width, info.Height),
                new Vector(96, 96), info.RowBytes));
            // A still picture may report no frames at all. Leaving here keeps it shown, and spares
            // the index below and the division by zero in the loop's step.
            if (frames.Length < 2)
                return;
            // A frame of 0 or 10 ms lasts 100 ms, one of 20 ms stays at 20.
            var duration = frames[i].Duration < ShortestFrameMs ? StandardFrameMs : frames[i].Duration;
            // The speed is read anew for each frame, so a change counts from the next delay on:
            // 100 ms at speed 2 become 0.05 seconds.
            await FrameClock.Main.Delay(duration / 1000.0 / PlaybackSpeed, cancel);
        }
    }

    // The collector does not see how large the frames are: each goes when the next one comes.
    private void Show(Bitmap? frame)
    {
        var last = Source as Bitmap;
        Source = frame;
        last?.Dispose();
    }
}
