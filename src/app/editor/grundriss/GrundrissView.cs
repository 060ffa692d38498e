using Avalonia;
using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Media;
using Avalonia.Media.Imaging;
using Avalonia.Rendering;
using Avalonia.Threading;
using Avalonia.VisualTree;
using Pelvora.Engine;
using Pelvora.Model;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Editor;

/// <summary>The storey on show as a floor plan, seen through <see cref="RoomManager.Cam2D"/>. While the camera moves, a picture is moved
/// and scaled; a sharp one follows when it rests.</summary>
public sealed partial class GrundrissView : Decorator, ICustomHitTest
{
    private static readonly TimeSpan s_rest = TimeSpan.FromMilliseconds(150);

    // The share of the view that is drawn beyond each of its edges, so that the plan can be moved a while.
    private const double Vorrat = 0.25;

    // Round a storey, for its lengths.
    private const double RandMeter = 1;
    private const double Rand = 48;

    private readonly RoomManager m_manager = RoomManager.Instance;
    private readonly DispatcherTimer m_restTimer;
    private readonly ElementPointer m_zeiger = new();
    private readonly PlacementPreview m_vorschau = new();
    private readonly Raumhinweis m_hinweis = new();
    private readonly Laengenschilder m_laengen = new();
    private readonly KeyboardCursor m_tasten;
    private readonly HintPulse m_pulse;
    private readonly DeferredAction m_arrange;
    private readonly RichtungsWahl m_richtung = new();
    private RenderTargetBitmap? m_picture;

    // In pixels of the display, as all that concerns the picture: so each of its pixels is one of the display.
    private PlanTransform m_pictureTransform;
    private Rect m_pictureArea;
    private bool m_isStale = true;
    private bool m_needsPose;

    public GrundrissView()
    {
        m_restTimer = new DispatcherTimer(s_rest, DispatcherPriority.Background, (_, _) => Redraw()) { IsEnabled = false };
        m_arrange = new DeferredAction(Arrange, DispatcherPriority.Render);
        ClipToBounds = true;
        m_tasten = new KeyboardCursor(this);
        Child = new Panel { Children = { m_vorschau, m_zeiger, m_tasten, m_laengen, m_hinweis, m_richtung } };
        _ = new PlanGestures(this);
        m_pulse = new HintPulse(this, share => m_zeiger.Pulse = m_hinweis.Pulse = share);
    }

    /// <summary>How much of the plan the tree covers.</summary>
    public double TreeWidth
    {
        get;
        set
        {
            field = value;
            ShowHinweis();
        }
    }

    /// <summary>How much the tools cover at its upper edge.</summary>
    public double ToolsHeight
    {
        get;
        set
        {
            field = value;
            ShowHinweis();
        }
    }

    /// <summary>Nobody sees its hints then.</summary>
    public bool IsUnderTable
    {
        get;
        set
        {
            field = value;
            Pulse();
        }
    }

    /// <summary>Sentences explain the tools.</summary>
    public bool IsExplained { set => m_hinweis.IsExplained = value; }

    /// <summary>Where an empty storey invites to draw.</summary>
    public Rect? ErsteKachel => m_manager is { Geschoss.Raeume.Count: 0, Stroke: null, Bauflaechen.Freie: [var kachel] } ? Transform.ToView(kachel) : null;

    private Camera Camera => m_manager.Cam2D;

    private PlanTransform Transform => PlanTransform.Of(Camera, Bounds.Size);

    /// <summary>Also where nothing is drawn.</summary>
    public bool HitTest(Point point) => new Rect(Bounds.Size).Contains(point);

    /// <summary>The user comes to the plan, or has chosen something: its hints pulse anew.</summary>
    public void Enter()
    {
        m_pulse.Follow(null);
        Pulse();
    }

    /// <summary>What lies under a point of this control.</summary>
    public PlanHit Find(Point point) => MakePicture(Transform)?.Find(point) ?? default;

    /// <summary>The place of a point in the house, in metres.</summary>
    public (double X, double Z) ToPlan(Point point) => Transform.ToPlan(point);

    public Point ToView((double X, double Z) place) => Transform.ToView(place.X, place.Z);

    /// <summary>Whether it belongs to the length of a wall.</summary>
    internal bool IsLaenge(Visual part) => m_laengen.IsVisualAncestorOf(part);

    /// <summary>What the keyboard can reach.</summary>
    internal IReadOnlyList<PlanItem> FindItems() => MakePicture(Transform)?.FindItems() ?? [];

    /// <summary>Moves the plan just so far that this part of the view is seen.</summary>
    internal void BringIntoView(Rect part)
    {
        const double Rand = 24;
        var free = new Rect(Bounds.Size).Deflate(Rand);
        var missing = new Vector(
            Math.Max(0, part.Right - free.Right) + Math.Min(0, part.Left - free.Left),
            Math.Max(0, part.Bottom - free.Bottom) + Math.Min(0, part.Top - free.Top)) / Transform.Scale;
        Camera.Object.Position += new System.Numerics.Vector3((float)missing.X, 0, (float)-missing.Y);
    }

    /// <summary>The place along a wall that is nearest to a point, to the centimetre.</summary>
    public decimal Along(RaumWand wand, Point point)
    {
        var (x, z) = ToPlan(point);
        return Math.Round((decimal)(wand.IsHorizontal ? x : z), 2);
    }

    /// <summary>Where a click at this point would place an element; none hides it.</summary>
    internal void ShowVorschau(Point? point)
    {
        var wand = point is { } place && m_manager is { Werkzeug: Werkzeug.Bauteile, AssetModus: not Tervana_Bauteil.None } ? Find(place).Wand : null;
        m_vorschau.Show(wand is null ? null : (wand, Along(wand, point!.Value)), Transform);
    }

    public override void Render(DrawingContext context)
    {
        context.FillRectangle(Brushes.White, new Rect(Bounds.Size));
        var transform = Transform;
        if (MakePicture(transform) is not { } bild || FindArea(transform, 0) is not { Width: > 0, Height: > 0 } needed)
            return;

        if (m_isStale || m_picture is null || !FindPlace(transform).Contains(needed))
            DrawPicture(bild, transform);
        var place = FindPlace(transform);
        context.DrawImage(m_picture!, new Rect(m_pictureArea.Size), place.TransformToAABB(this.ToPixels().Invert()));
        if (place.Size != m_pictureArea.Size)
        {
            m_restTimer.Stop();
            m_restTimer.Start();
        }
    }

    protected override void OnAttachedToVisualTree(VisualTreeAttachmentEventArgs e)
    {
        base.OnAttachedToVisualTree(e);
        m_manager.Changed += Redraw;
        m_manager.Undone += GiveWayAnew;
        Camera.Object.World.Changed += OnMoved;
        m_needsPose = true;
        TakePose(Bounds.Size, default);
    }

    protected override void OnDetachedFromVisualTree(VisualTreeAttachmentEventArgs e)
    {
        m_manager.Changed -= Redraw;
        m_manager.Undone -= GiveWayAnew;
        Camera.Object.World.Changed -= OnMoved;
        m_restTimer.Stop();
        m_picture?.Dispose();
        m_picture = null;
        base.OnDetachedFromVisualTree(e);
    }

    protected override void OnPointerPressed(PointerPressedEventArgs e)
    {
        base.OnPointerPressed(e);
        if (!e.Handled)
            m_tasten.Follow(e.GetPosition(this));
    }

    protected override void OnKeyDown(KeyEventArgs e)
    {
        base.OnKeyDown(e);
        if (e.Handled || !Application.Current!.PlatformSettings!.HotkeyConfiguration.Undo.Any(key => key.Matches(e)))
            return;

        UndoManager.Instance.Undo(m_manager.AktuellesGeschoss);
        e.Handled = true;
    }

    protected override void OnSizeChanged(SizeChangedEventArgs e)
    {
        base.OnSizeChanged(e);
        TakePose(e.NewSize, e.PreviousSize);
    }

    /// <summary>Only the user moves the plan: it keeps its scale in a view of another size.</summary>
    private void TakePose(Size size, Size old)
    {
        if (size.Width == 0 || size.Height == 0)
            return;

        Camera.ScreenSize = new((float)size.Width, (float)size.Height);
        if (m_needsPose)
            m_manager.Reset2DCam();
        else if (old.Height > 0)
            Camera.OrthographicSize *= (float)(size.Height / old.Height);
        m_needsPose = false;
        Redraw();
    }

    private void Redraw()
    {
        m_restTimer.Stop();
        OnMoved();
        m_isStale = true;
        m_arrange.Request();
    }

    private void Arrange()
    {
        GiveWay();
        var transform = Transform;
        m_laengen.Show(MakePicture(transform)?.PlaceLaengen() ?? [], transform);
    }

    private void OnMoved()
    {
        m_zeiger.Ziel = m_manager.SelektiertesBauteil is { } bauteil ? MakePicture(Transform)?.FindPointer(bauteil) : null;
        var transform = Transform;
        // Until the mouse moves again.
        m_vorschau.Show(null, transform);
        ShowHinweis();
        Pulse();
        var isAsked = m_richtung.IsKeyboardFocusWithin;
        m_richtung.Update(transform);
        if (isAsked && !m_richtung.IsVisible)
            m_tasten.GoOn(m_manager.Wandmass?.ParentRaum);
        m_laengen.Move(transform);
        m_tasten.Update();
        InvalidateVisual();
    }

    private void ShowHinweis() =>
        m_hinweis.Show(ErsteKachel, m_manager.Kachel, new Thickness(TreeWidth, ToolsHeight, Covered.Right, Covered.Bottom));

    private void Pulse() => m_pulse.Follow(
        IsUnderTable ? null : m_manager.SelektiertesBauteil as Record ?? (ErsteKachel is null ? null : m_manager.Geschoss));

    private GrundrissBild? MakePicture(PlanTransform transform)
    {
        if (m_manager.Geschoss is not { } geschoss)
            return null;

        // One thing is chosen: an element, or else its room.
        var bauteil = m_manager.SelektiertesBauteil;
        var raum = bauteil is null && m_manager.SelektierterRaum is { } selektiert && selektiert.Geschoss == geschoss ? selektiert : null;
        return new GrundrissBild(m_manager, geschoss, raum, bauteil, transform);
    }

    private void DrawPicture(GrundrissBild bild, PlanTransform transform)
    {
        (m_pictureTransform, m_pictureArea, m_isStale) = (InPixels(transform), FindArea(transform, Vorrat), false);
        m_picture?.Dispose();
        m_picture = new RenderTargetBitmap(PixelSize.FromSize(m_pictureArea.Size, 1));
        using var context = m_picture.CreateDrawingContext();
        // Letters need a ground to be smooth on.
        context.FillRectangle(Brushes.White, new Rect(m_pictureArea.Size));
        using var shifted = context.PushTransform(this.ToPixels() * Matrix.CreateTranslation(-m_pictureArea.X, -m_pictureArea.Y));
        bild.Draw(context, m_manager.Nachbargeschoss);
    }

    /// <summary>Where the picture lies now.</summary>
    private Rect FindPlace(PlanTransform transform)
    {
        var (ursprung, scale) = InPixels(transform);
        var zoom = scale / m_pictureTransform.Scale;
        var corner = ursprung + (m_pictureArea.Position - m_pictureTransform.Ursprung) * zoom;
        // On whole pixels the picture stays sharp while the plan moves.
        return new Rect(new Point(Math.Round(corner.X), Math.Round(corner.Y)), m_pictureArea.Size * zoom);
    }

    private PlanTransform InPixels(PlanTransform transform)
    {
        var toPixels = this.ToPixels();
        return new PlanTransform(transform.Ursprung * toPixels, transform.Scale * toPixels.M11);
    }

    /// <summary>The part of the view, and of some more beyond its edges, where there is something to draw.</summary>
    private Rect FindArea(PlanTransform transform, double more)
    {
        // By their walls: those that enclose no room are drawn too.
        var boxes = new[] { m_manager.Geschoss, m_manager.Nachbargeschoss }.OfType<Geschoss>()
            .SelectMany(geschoss => geschoss.Raeume.Values).SelectMany(raum => raum.RaumWaende.Values)
            .Select(wand => new Rect(transform.ToView(wand.Box.BottomLeftBack), transform.ToView(wand.Box.BottomRightFront))).ToList();
        if (m_manager.Bauflaechen is { } flaechen)
            boxes.AddRange(flaechen.Freie.Concat(flaechen.Markierte).Select(transform.ToView));
        if (boxes.Count == 0)
            return default;

        // With more air, too: rounding moves the plan a little beside its picture.
        var storeys = boxes.Aggregate((all, box) => all.Union(box)).Inflate(Rand * (1 + more) + RandMeter * transform.Scale);
        var view = new Rect(Bounds.Size).Inflate(new Thickness(Bounds.Width * more, Bounds.Height * more));
        var area = storeys.Intersect(view).TransformToAABB(this.ToPixels());
        return new Rect(new Point(Math.Floor(area.X), Math.Floor(area.Y)), new Point(Math.Ceiling(area.Right), Math.Ceiling(area.Bottom)));
    }
}
