using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;
using Avalonia.Media.Imaging;
using Pelvora.KVARONativeLib;
using Pelvora.Model;

namespace Pelvora.Screens;

/// <summary>The picture of a project, decoded beside the work of the window and no larger than it is shown. It lives only as long as that.</summary>
public sealed class ProjektBild : Image
{
    public static readonly StyledProperty<Projekt?> ProjektProperty = AvaloniaProperty.Register<ProjektBild, Projekt?>(nameof(Projekt));

    // Others wait for their turn, and those that were scrolled past meanwhile give it up.
    private static readonly SemaphoreSlim s_turns = new(2);

    private CancellationTokenSource? m_load;
    private int m_pixelWidth;

    public ProjektBild()
    {
        Stretch = Stretch.UniformToFill;
        SizeChanged += (_, e) => ShowIn(e.NewSize);
    }

    public Projekt? Projekt
    {
        get => GetValue(ProjektProperty);
        set => SetValue(ProjektProperty, value);
    }

    protected override Type StyleKeyOverride => typeof(Image);

    protected override void OnPropertyChanged(AvaloniaPropertyChangedEventArgs change)
    {
        base.OnPropertyChanged(change);
        if (change.Property != ProjektProperty)
            return;
        m_load?.Cancel();
        Replace(null);
        Load();
    }

    /// <summary>Takes the room it is given, whatever the picture's own size.</summary>
    protected override Size MeasureOverride(Size availableSize) => default;

    protected override Size ArrangeOverride(Size finalSize) => finalSize;

    private void ShowIn(Size size)
    {
        var scale = TopLevel.GetTopLevel(this) is { } window && this.TransformToVisual(window) is { } transform
            ? transform.M11 * window.RenderScaling
            : 1;
        var width = (int)Math.Ceiling(size.Width * scale);
        if (width <= m_pixelWidth)
            return;
        m_pixelWidth = width;
        Load();
    }

    private async void Load()
    {
        if (Projekt is not { } projekt || m_pixelWidth == 0)
            return;

        m_load?.Cancel();
        var load = m_load = new CancellationTokenSource();
        try
        {
            await s_turns.WaitAsync(load.Token);
            try
            {
                projekt.LoadProjectIcon();
                var bytes = projekt.Bild;
                projekt.ReleaseProjectIcon();
                var picture = bytes is null ? null : await Task.Run(() => Decode(bytes, m_pixelWidth), CancellationToken.None);
                if (load.IsCancellationRequested)
                    picture?.Dispose();
                else
                    Replace(picture);
            }
            finally
            {
                s_turns.Release();
            }
        }
        catch (OperationCanceledException)
        {
            // Another project, or none, has taken the place.
        }
    }

    private static Bitmap? Decode(byte[] bytes, int width)
    {
        try
        {
            return Bitmap.DecodeToWidth(new MemoryStream(bytes), width);
        }
        catch (Exception ex) when (ex is ArgumentException or InvalidOperationException or NullReferenceException)
        {
            Logger.Instance.Log_Error("Fehler in GetSpriteFromBlob: " + ex.Message);
            return null;
        }
    }

    private void Replace(Bitmap? picture)
    {
        var old = Source as Bitmap;
        Source = picture;
        old?.Dispose();
    }
}
