using Avalonia;
using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Media;
using Avalonia.Media.Imaging;
using Avalonia.Media.Immutable;
using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>A picture, or a white sheet, with the lines that are drawn on it.</summary>
internal sealed class DrawingSheet : Control
{
    private const double LineWidth = 5;
    private const double RimWidth = 9;

    // What the pop-up needs around the sheet.
    private const double RoomAcross = 48;
    private const double RoomDown = PopUpFrame.HeightBesideContent + 96;

    private static readonly PixelSize s_whiteSheet = new(1280, 640);

    // Ink with a white rim is seen on every photo.
    private static readonly ImmutablePen s_ink = CreatePen(Color.FromRgb(30, 36, 26), LineWidth);
    private static readonly ImmutablePen s_rim = CreatePen(Colors.White, RimWidth);

    private readonly Bitmap? m_picture;
    private readonly PixelSize m_size;

    // In pixels of the picture.
    private readonly List<List<Point>> m_lines = [];
    private IPointer? m_pen;

    public DrawingSheet(Bitmap? picture)
    {
        (m_picture, m_size) = (picture, picture?.PixelSize ?? s_whiteSheet);
        ClipToBounds = true;
        Focusable = true;
        Cursor = new Cursor(StandardCursorType.Cross);
        SpokenName.Set(this, new I18n_String("Zeichenfläche", "Drawing area"));
        Loaded += (_, _) => Focus();
    }

    private double Scale => Bounds.Width / m_size.Width;

    /// <summary>Takes the last line away, also while it is being drawn.</summary>
    public void Undo()
    {
        m_pen = null;
        if (m_lines.Count > 0)
            m_lines.RemoveAt(m_lines.Count - 1);
        InvalidateVisual();
    }

    public byte[] ToPng(bool withLines)
    {
        using var target = new RenderTargetBitmap(m_size);
        using (var context = target.CreateDrawingContext())
            Draw(context, withLines ? m_lines : []);
        using var png = new MemoryStream();
        target.Save(png, new PngBitmapEncoderOptions());
        return png.ToArray();
    }

    public override void Render(DrawingContext context)
    {
        using (context.PushTransform(Matrix.CreateScale(Scale, Scale)))
            Draw(context, m_lines);
    }

    protected override Size MeasureOverride(Size availableSize)
    {
        var window = GUIController.CanvasSize;
        var share = Math.Min((window.Width - RoomAcross) / m_size.Width, (window.Height - RoomDown) / m_size.Height);
        return m_size.ToSize(1) * Math.Max(share, 0);
    }

    protected override void OnPointerPressed(PointerPressedEventArgs e)
    {
        base.OnPointerPressed(e);
        // The palm beside the pen draws nothing, not even when it lies there first.
        if (m_pen?.Type == PointerType.Touch && e.Pointer.Type == PointerType.Pen)
            Undo();
        if (m_pen is not null || !e.GetCurrentPoint(this).Properties.IsLeftButtonPressed)
            return;
        m_pen = e.Pointer;
        e.Pointer.Capture(this);
        e.PreventGestureRecognition();
        e.Handled = true;
        m_lines.Add([]);
        Add(e.GetPosition(this));
        // A mere tap makes a dot.
        Add(e.GetPosition(this));
    }

    protected override void OnPointerMoved(PointerEventArgs e)
    {
        base.OnPointerMoved(e);
        if (e.Pointer != m_pen)
            return;
        foreach (var point in e.GetIntermediatePoints(this))
            Add(point.Position);
    }

    protected override void OnPointerReleased(PointerReleasedEventArgs e)
    {
        base.OnPointerReleased(e);
        if (e.Pointer == m_pen)
            m_pen = null;
    }

    protected override void OnPointerCaptureLost(PointerCaptureLostEventArgs e)
    {
        base.OnPointerCaptureLost(e);
        if (e.Pointer != m_pen)
            return;
        // The device takes a finger back when it was a palm.
        if (e.Pointer.Type == PointerType.Touch)
            Undo();
        m_pen = null;
    }

    private static ImmutablePen CreatePen(Color colour, double width) =>
        new(new ImmutableSolidColorBrush(colour), width, lineCap: PenLineCap.Round, lineJoin: PenLineJoin.Round);

    private void Add(Point place)
    {
        m_lines[^1].Add(place / Scale);
        InvalidateVisual();
    }

    private void Draw(DrawingContext context, List<List<Point>> lines)
    {
        var sheet = new Rect(m_size.ToSize(1));
        context.FillRectangle(Brushes.White, sheet);
        if (m_picture is not null)
            context.DrawImage(m_picture, sheet);
        PolylineGeometry[] shapes = [.. lines.Select(line => new PolylineGeometry(line, isFilled: false))];
        foreach (var pen in new[] { s_rim, s_ink })
        {
            foreach (var shape in shapes)
                context.DrawGeometry(null, pen, shape);
        }
    }
}
