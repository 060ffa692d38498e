/*
 * Shows an encoded picture, decoded for the room that the control has in device pixels. A change
 * of Content, growing room and entering the window all lead to Load, which calls Content on the UI
 * thread, decodes on the thread pool and comes back to the UI thread to set Source. A new load
 * cancels the one before it, and a result that comes too late is disposed instead of shown.
 * Leaving the window stops the load and frees the bitmap.
 */
using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;
using Avalonia.Media.Imaging;
using Pelvora.KVARONativeLib;
using SkiaSharp;

namespace Pelvora.Ui;

/// <summary>
/// A picture out of the database, decoded beside the work of the window and no larger than it is shown. It lives only as
/// long as that.
/// </summary>
public sealed class StoredPicture : Image
{
    public static readonly StyledProperty<Func<byte[]?>?> ContentProperty =
        AvaloniaProperty.Register<StoredPicture, Func<byte[]?>?>(nameof(Content));

    // Others wait for their turn, and those that were scrolled past meanwhile give it up.
    private static readonly SemaphoreSlim s_turns = new(2);

    /// <summary>
    /// Changed without a lock, since Load starts on the UI thread and goes on there after its
    /// await.
    /// </summary>
    private static readonly HashSet<CancellationTokenSource> s_loading = [];

    private CancellationTokenSource? m_load;
    /// <summary>
    /// The room of the last load that a change of size asked for. It outlives Release, so that a
    /// picture that comes back knows its room at once.
    /// </summary>
    private PixelSize m_room;
    private TopLevel? m_window;

    public StoredPicture()
    {
        Stretch = Stretch.UniformToFill;
        SizeChanged += (_, e) => ShowIn(e.NewSize);
    }

    /// <summary>Some picture that is shown is still on its way.</summary>
    public static bool IsAnyLoading => s_loading.Count > 0;

    /// <summary>Reads the encoded picture.</summary>
    public Func<byte[]?>? Content
    {
        get => GetValue(ContentProperty);
        set => SetValue(ContentProperty, value);
    }

    protected override Type StyleKeyOverride => typeof(Image);

    protected override void OnPropertyChanged(AvaloniaPropertyChangedEventArgs change)
    {
        base.OnPropertyChanged(change);
        if (change.Property != ContentProperty)
            return;
        // The old picture goes first, so it does not stand in for the new content while that is
        // loading.
        Release();
        Load();
    }

    protected override void OnAttachedToVisualTree(VisualTreeAttachmentEventArgs e)
    {
        base.OnAttachedToVisualTree(e);
        // The window may go to another screen, with more pixels to a unit.
        m_window = TopLevel.GetTopLevel(this);
        m_window?.ScalingChanged += OnScalingChanged;
        // After a return to the window the room may be the same as before, and then ShowIn starts
        // nothing.
        if (Source is null)
            Load();
    }

    protected override void OnDetachedFromVisualTree(VisualTreeAttachmentEventArgs e)
    {
        m_window?.ScalingChanged -= OnScalingChanged;
        Release();
        base.OnDetachedFromVisualTree(e);
    }

    /// <summary>Takes the room it is given, whatever the picture's own size.</summary>
    protected override Size MeasureOverride(Size availableSize) => default;

    protected override Size ArrangeOverride(Size finalSize) => finalSize;

    private void OnScalingChanged(object? sender, EventArgs e) => ShowIn(Bounds.Size);

    private void ShowIn(Size size)
    {
        var room = PixelSize.FromSize(size, this.ToPixels().M11);
        // Only growth in width or height loads again. After 300 x 200 pixels, 250 x 200 keeps the
        // bitmap, and 250 x 220 decodes a new one.
        if (room.Width <= m_room.Width && room.Height <= m_room.Height)
            return;
        m_room = room;
        Load();
    }

    private async void Load()
    {
        if (Content is not { } read || m_room.Width == 0 || m_room.Height == 0)
            return;

        StopLoading();
        var load = m_load = new CancellationTokenSource();
        s_loading.Add(load);
        try
        {
            // Content and Stretch are read here, on the UI thread; the pool thread gets plain
            // values.
            var (bytes, room, fills) = (read(), m_room, Stretch == Stretch.UniformToFill);
            var picture = bytes is null ? null : await Task.Run(() => DecodeInTurn(bytes, room, fills, load.Token));
            // Decoding does not look at the token once it has begun, so a cancelled load can still
            // deliver a bitmap. Nobody else holds it, so it is disposed here.
            if (load.IsCancellationRequested)
                picture?.Dispose();
            else
                Replace(picture);
        }
        catch (OperationCanceledException)
        {
            // Another picture, or none, has taken the place.
        }
        finally
        {
            // StopLoading may have taken it out already; removing it again does nothing.
            s_loading.Remove(load);
        }
    }

    private static async Task<Bitmap?> DecodeInTurn(byte[] bytes, PixelSize room, bool fills, CancellationToken cancel)
    {
        // Stands before the try: a wait that is cancelled has taken no turn and must not give one
        // back.
        await s_turns.WaitAsync(cancel);
        try
        {
            return Decode(bytes, room, fills);
        }
        finally
        {
            s_turns.Release();
        }
    }

    private static Bitmap? Decode(byte[] bytes, PixelSize room, bool fills)
    {
        try
        {
            using var codec = SKCodec.Create(new SKMemoryStream(bytes));
            var size = codec?.Info.Size ?? throw new ArgumentException("Die Daten sind kein Bild.");
            var (across, down) = (room.Width / (double)size.Width, room.Height / (double)size.Height);
            // A picture of 4000 x 3000 in a room of 400 x 400 has the shares 0.1 and 0.133. To
            // fill, it takes the larger and is decoded 534 wide; to fit, the smaller and 400 wide.
            // From a share of 1 on it keeps its own size.
            var share = fills ? Math.Max(across, down) : Math.Min(across, down);
            var stream = new MemoryStream(bytes);
            return share < 1 ? Bitmap.DecodeToWidth(stream, (int)Math.Ceiling(size.Width * share)) : new Bitmap(stream);
        }
        catch (Exception ex) when (ex is ArgumentException or InvalidOperationException or NullReferenceException)
        {
            Logger.Instance.Log_Error("Fehler in GetSpriteFromBlob: " + ex.Message);
            return null;
        }
    }

    private void Release()
    {
        StopLoading();
        Replace(null);
    }

    private void StopLoading()
    {
        if (m_load is not { } load)
            return;
        load.Cancel();
        s_loading.Remove(load);
    }

    private void Replace(Bitmap? picture)
    {
        // Source lets go of the old bitmap before that is disposed, so the control never holds a
        // dead one.
        var old = Source as Bitmap;
        Source = picture;
        old?.Dispose();
    }
}
