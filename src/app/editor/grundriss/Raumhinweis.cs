using Avalonia;
using Avalonia.Controls;
using Avalonia.Layout;
using Avalonia.Media;
using Pelvora.Core;
using Pelvora.Engine;
using Pelvora.Ui;

namespace Pelvora.Editor;

/// <summary>Invites to draw the first room of a storey: a hand on its first tile, and a card that says how.</summary>
internal sealed class Raumhinweis : Decorator
{
    private const double Scheibe = 50;
    private const double Wachstum = 30;
    private const double Puls = 1.2;

    // Down to here reaches the switch between 2D and 3D, with some air.
    private const double Oben = 74;

    private readonly I18nText m_mass = new() { FontSize = 18, TextWrapping = TextWrapping.Wrap };
    private readonly Border m_karte;
    private Rect? m_kachel;
    private Thickness m_covered;

    public Raumhinweis()
    {
        IsHitTestVisible = false;
        m_mass.Foreground = PlanFarben.InkSoft;
        var title = new TextBlock
        {
            Classes = { "head" },
            Text = new I18n_String("Zeichnen Sie den ersten Raum", "Draw the first room").Current,
            TextWrapping = TextWrapping.Wrap,
        };
        var hand = new PathIcon { Data = SpriteManager.Instance.GetIcon("gesture-swipe-right"), Width = 38, Height = 38, Foreground = PlanFarben.App };
        var texts = new StackPanel { Children = { title, m_mass } };
        DockPanel.SetDock(hand, Dock.Left);
        Child = m_karte = new Border
        {
            Classes = { "float" },
            HorizontalAlignment = HorizontalAlignment.Center,
            Child = new DockPanel { HorizontalSpacing = 12, Children = { hand, texts } },
        };
        IsVisible = false;
    }

    /// <summary>Sentences beside the tools say the same. In a narrow window they need the place of the card.</summary>
    public bool IsExplained
    {
        private get;
        set
        {
            field = value;
            InvalidateMeasure();
        }
    }

    /// <param name="kachel">The first tile; none hides it.</param>
    /// <param name="covered">What lies over the edges of the plan: the card keeps off it.</param>
    public void Show(Rect? kachel, int metres, Thickness covered)
    {
        if (m_covered != covered)
            InvalidateMeasure();
        m_covered = covered;
        if (m_kachel is null != kachel is null)
            Run(kachel is not null);
        (m_kachel, IsVisible) = (kachel, kachel is not null);
        m_mass.i18n_text = new I18n_String(
            $"Über die Kacheln ziehen. Jede misst {metres} × {metres} m, genaue Längen tippen Sie danach ein.",
            $"Drag over the tiles. Each measures {metres} × {metres} m, exact lengths are typed afterwards.");
        InvalidateArrange();
        InvalidateVisual();
    }

    public override void Render(DrawingContext context)
    {
        if (m_kachel is not { } kachel)
            return;

        context.DrawRectangle(PlanFarben.Moss, new Pen(PlanFarben.App, 3), new RoundedRect(kachel, 4));
        const double Weg = 20;
        for (var dot = 0; dot < 9; dot++)
        {
            using (context.PushOpacity(0.5 - dot * 0.04))
                context.DrawEllipse(PlanFarben.App, null, new Point(kachel.Right + dot * Weg, kachel.Center.Y), 4, 4);
        }

        var growth = 0.5 - 0.5 * Math.Cos(FrameClock.Main.Time / Puls * Math.Tau);
        var radius = Math.Min(Scheibe + Wachstum * growth, kachel.Width) / 2;
        using (context.PushOpacity(0.2))
            context.DrawEllipse(PlanFarben.App, null, kachel.Center, radius, radius);
        context.DrawEllipse(PlanFarben.App, new Pen(Brushes.White, 2), kachel.Center, Scheibe / 2, Scheibe / 2);
        DrawHand(context, kachel.Center);
    }

    /// <summary>The corner at the right belongs to the button that leads on: the card lies beside it, in a narrow window above.</summary>
    protected override Size MeasureOverride(Size availableSize)
    {
        const double Ecke = 110;
        const double Schmal = 600;
        const double Schmalstes = 240;
        var free = availableSize.Deflate(m_covered);
        (m_karte.Margin, m_karte.Padding) = free.Width < Schmal
            ? (new Thickness(16, 0, 16, Ecke), new Thickness(12, 14))
            : (new Thickness(Ecke, 0, Ecke, 26), new Thickness(22, 14));
        m_karte.Measure(free);
        // Beside the tree a phone has no room for it, nor with large letters.
        var hasRoom = free.Width >= Schmalstes && free.Height >= Oben + m_karte.DesiredSize.Height;
        m_karte.Opacity = !hasRoom || IsExplained && free.Width < Schmal ? 0 : 1;
        return default;
    }

    /// <summary>The card lies at the foot. A tile that it would hide there sends it up, below the switch between 2D and 3D.</summary>
    protected override Size ArrangeOverride(Size finalSize)
    {
        var (height, tile) = (m_karte.DesiredSize.Height, m_kachel ?? default);
        var free = new Rect(finalSize).Deflate(m_covered);
        var (above, foot) = (free.Y + Oben, free.Bottom - height);
        // As much of the tile as the card would hide there, and at the foot.
        var (hiddenAbove, hiddenAtFoot) = (above + height - m_karte.Margin.Bottom - tile.Top, tile.Bottom - foot);
        m_karte.Arrange(new Rect(free.X, hiddenAtFoot > Math.Max(0, hiddenAbove) ? above : foot, free.Width, height));
        return finalSize;
    }

    protected override void OnDetachedFromVisualTree(VisualTreeAttachmentEventArgs e)
    {
        Show(null, 0, default);
        base.OnDetachedFromVisualTree(e);
    }

    private static void DrawHand(DrawingContext context, Point middle)
    {
        const double Groesse = 28;
        var hand = SpriteManager.Instance.GetIcon("gesture-swipe-right");
        var scale = Groesse / Math.Max(hand.Bounds.Width, hand.Bounds.Height);
        using var placed = context.PushTransform(
            Matrix.CreateTranslation(-hand.Bounds.Center.X, -hand.Bounds.Center.Y) * Matrix.CreateScale(scale, scale) * Matrix.CreateTranslation(middle.X, middle.Y));
        context.DrawGeometry(Brushes.White, null, hand);
    }

    private void Run(bool isRunning)
    {
        if (isRunning)
            FrameClock.Main.Frame += OnFrame;
        else
            FrameClock.Main.Frame -= OnFrame;
    }

    private void OnFrame(double seconds) => InvalidateVisual();
}
