using Avalonia;
using Avalonia.Controls;
using Avalonia.Layout;
using Avalonia.Media;
using Pelvora.Core;
using Pelvora.Ui;

namespace Pelvora.Editor;

/// <summary>Invites to draw the first room of a storey: a hand on its first tile, and a card that says how.</summary>
internal sealed class Raumhinweis : Decorator
{
    // Down to here reaches the switch between 2D and 3D, with some air.
    private const double Oben = 74;

    private readonly I18nText m_mass = new() { FontSize = 18, TextWrapping = TextWrapping.Wrap };
    private readonly TileHand m_hand = new();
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
        VisualChildren.Insert(0, m_hand);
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

    public double Pulse { set => m_hand.Pulse = value; }

    /// <param name="kachel">The first tile; none hides it.</param>
    /// <param name="covered">What lies over the edges of the plan: the card keeps off it.</param>
    public void Show(Rect? kachel, int metres, Thickness covered)
    {
        if (m_covered != covered)
            InvalidateMeasure();
        m_covered = covered;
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
        m_hand.Arrange(tile);
        m_karte.Arrange(new Rect(free.X, hiddenAtFoot > Math.Max(0, hiddenAbove) ? above : foot, free.Width, height));
        return finalSize;
    }
}
