/*
 * Lays an overlay on the plan that offers the ends at which a wall can grow or shrink, and hands
 * the choice to the manager. Update drives it: when the manager's question has changed, Build
 * makes new arrows and a new card, and then all of them are placed by the current transform. Place
 * works out the strip gained or lost at an end; FindRect puts the arrow beside it and Render
 * paints it. A click changes nothing here itself: the overlay goes when a later Update finds no
 * question.
 */
using Avalonia;
using Avalonia.Automation;
using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Layout;
using Avalonia.Media;
using Avalonia.VisualTree;
using Pelvora.Core;
using Pelvora.Plan;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Editor;

/// <summary>Asks in the plan which end of a wall is to move: both places where its room could end, each with an arrow to press.</summary>
internal sealed class RichtungsWahl : Decorator
{
    private const double ButtonSize = 72;
    /// <summary>
    /// From the strip's outer edge to the middle of the button: 46 less half of 72 leaves 10 units
    /// between them.
    /// </summary>
    private const double Abstand = 46;
    private const double Luft = 12;

    // Meanwhile the plan can neither be moved nor changed.
    private readonly Canvas m_canvas = new() { Background = Brushes.Transparent };
    private readonly RoomManager m_manager = RoomManager.Instance;
    /// <summary>
    /// In the order of the question's directions. Each control is the panel from MakeButton, with
    /// the arrow first and its plate below.
    /// </summary>
    private readonly List<(WandAusrichtung Richtung, Control Control)> m_buttons = [];
    private readonly Border m_karte = new() { Classes = { "float" }, Padding = new Thickness(24, 8, 8, 8) };
    private Richtungsfrage? m_frage;
    /// <summary>
    /// Kept from the last Update, for Render, FindRect and a change of size, which bring no
    /// transform of their own.
    /// </summary>
    private PlanTransform m_transform;

    public RichtungsWahl()
    {
        (Child, IsVisible) = (m_canvas, false);
        // A transparent background still takes presses, which none would not. Marked as handled,
        // they don't count as unhandled further up.
        m_canvas.PointerPressed += (_, e) => e.Handled = true;
        new HardwareButton(this, BackKeyLevel.Overlay).OnHardwareBackButtonClicked += m_manager.DirectionPickerCloseClicked;
        // Hidden it had none.
        SizeChanged += (_, _) => Update(m_transform);
    }

    /// <summary>The edges of the view that the arrows leave free; none without a question.</summary>
    public Thickness? Rand => m_frage is null ? null : new Thickness(Luft, Luft, Luft, Bounds.Height - Fuss + Luft);

    /// <summary>
    /// The top of the card, 32 above the lower edge. It needs a measured card: with a view 800 high
    /// and a card of 70 it is 698, and Rand then keeps 114 free at the bottom.
    /// </summary>
    private double Fuss => Bounds.Height - m_karte.DesiredSize.Height - 32;

    private IBrush Farbe => m_frage is { IsLaenger: true } ? PlanFarben.Measure : PlanFarben.CancelLine;

    /// <summary>Follows question and camera.</summary>
    public void Update(PlanTransform transform)
    {
        m_transform = transform;
        // The same question keeps its buttons, and so the keyboard's place among them, while the
        // camera moves.
        if (m_frage != m_manager.Richtungsfrage)
            Build(m_manager.Richtungsfrage);
        if (m_frage is null)
            return;

        // Comes first, because Fuss and Rand below both reckon with the card's desired size.
        m_karte.Measure(Size.Infinity);
        Canvas.SetLeft(m_karte, (Bounds.Width - m_karte.DesiredSize.Width) / 2);
        Canvas.SetTop(m_karte, Fuss);
        var frei = new Rect(Bounds.Size).Deflate(Rand!.Value);
        foreach (var (richtung, control) in m_buttons)
        {
            // Within reach also where the room is larger than the view.
            var platz = FindRect(richtung, control);
            // With 12 to 388 free, an arrow 100 wide that belongs at 350 goes to 288. Max stands
            // outside, so in a view too small for the arrow the left edge wins, where Math.Clamp
            // would throw.
            Canvas.SetLeft(control, Math.Max(frei.Left, Math.Min(platz.Left, frei.Right - platz.Width)));
            Canvas.SetTop(control, Math.Max(frei.Top, Math.Min(platz.Top, frei.Bottom - platz.Height)));
        }

        InvalidateVisual();
    }

    /// <summary>Where the arrows would lie beside the room; none without a question.</summary>
    public Rect? FindRect() => m_frage is null
        ? null
        : m_buttons.Select(button => FindRect(button.Richtung, button.Control)).Aggregate((all, platz) => all.Union(platz));

    /// <summary>
    /// The place before it is held within the view; Update does that afterwards. It needs a
    /// question, as Place does.
    /// </summary>
    private Rect FindRect(WandAusrichtung richtung, Control control)
    {
        var (strip, outwards) = Place(richtung);
        // Half the strip's extent along the wall leads from its centre to its outer edge, then
        // comes the distance: a strip 70 wide puts the middle 81 from its centre.
        var middle = strip.Center + outwards * ((m_frage!.Wand.IsHorizontal ? strip.Width : strip.Height) / 2 + Abstand);
        control.Measure(Size.Infinity);
        // Only half the button is taken off the height, not half the panel: the button is centred
        // on the wall's room, and the plate hangs below it.
        return new Rect(middle - new Point(control.DesiredSize.Width / 2, ButtonSize / 2), control.DesiredSize);
    }

    // To the arrow that lies there.
    protected override void OnKeyDown(KeyEventArgs e)
    {
        base.OnKeyDown(e);
        WandAusrichtung? richtung = e.Key switch
        {
            Key.Left => WandAusrichtung.links,
            Key.Right => WandAusrichtung.rechts,
            Key.Up => WandAusrichtung.oben,
            Key.Down => WandAusrichtung.unten,
            _ => null,
        };
        // Another key gives null, which equals no direction; Find then returns an empty pair,
        // whose missing control fails the pattern. The pattern also relies on the arrow being the
        // panel's first child. The key counts as handled only if the arrow took the focus.
        if (m_buttons.Find(button => button.Richtung == richtung).Control is StackPanel { Children: [Button arrow, ..] })
            e.Handled = arrow.Focus(NavigationMethod.Directional);
    }

    public override void Render(DrawingContext context)
    {
        if (m_frage is not { } frage)
            return;

        var line = new Pen(Farbe, 2.5, new DashStyle([4, 3], 0));
        foreach (var richtung in frage.Richtungen)
        {
            var (strip, outwards) = Place(richtung);
            using (context.PushOpacity(0.12))
                context.FillRectangle(Farbe, strip);
            // The wall comes to stand where the room will end.
            var isFar = frage.IsLaenger == (outwards.X + outwards.Y > 0);
            // Far is the right or the lower edge on the view. Lengthening to the right dashes the
            // right edge; shortening there dashes the left one, which lies further into the room.
            if (frage.Wand.IsHorizontal)
                context.DrawLine(line, isFar ? strip.TopRight : strip.TopLeft, isFar ? strip.BottomRight : strip.BottomLeft);
            else
                context.DrawLine(line, isFar ? strip.BottomLeft : strip.TopLeft, isFar ? strip.BottomRight : strip.TopRight);
        }
    }

    /// <summary>What the room gains or loses at that end, and the way out of it.</summary>
    private (Rect Strip, Vector Outwards) Place(WandAusrichtung richtung)
    {
        var (frage, box) = (m_frage!, m_frage!.Wand.Box);
        var raum = frage.Wand.ParentRaum.Grundriss.FindeExtremPunkteRaum();
        // The difference carries a sign. If the right end less half a wall is at 4.00, then +0.50
        // gives 4.00 to 4.50, and -0.50 gives 4.00 to 3.50, a strip inside the room.
        var (half, way) = (PlanWand.Dicke / 2, frage.Unterschied);
        var (from, to) = richtung switch
        {
            WandAusrichtung.links => (box.leftX + half - way, box.leftX + half),
            WandAusrichtung.rechts => (box.rightX - half, box.rightX - half + way),
            WandAusrichtung.unten => (box.frontZ + half - way, box.frontZ + half),
            _ => (box.backZ - half, box.backZ - half + way),
        };
        // Along the wall the strip runs from one value to the other, across it over the room's
        // whole extent. The room's y is its upper edge, so its height is subtracted.
        var (a, b) = frage.Wand.IsHorizontal
            ? (m_transform.ToView((double)from, (double)raum.y), m_transform.ToView((double)to, (double)(raum.y - raum.height)))
            : (m_transform.ToView((double)raum.x, (double)from), m_transform.ToView((double)(raum.x + raum.width), (double)to));
        // Shortening swaps the corners, and so does z, which grows upwards while the view's y
        // grows downwards; Normalize puts them in order. The vector is in the view's directions,
        // hence +1 for down.
        return (new Rect(a, b).Normalize(), richtung switch
        {
            WandAusrichtung.links => new Vector(-1, 0),
            WandAusrichtung.rechts => new Vector(1, 0),
            WandAusrichtung.unten => new Vector(0, 1),
            _ => new Vector(0, -1),
        });
    }

    /// <summary>
    /// The question is stored before anything is made, because Farbe reads it for the plates and
    /// the card.
    /// </summary>
    private void Build(Richtungsfrage? frage)
    {
        (m_frage, IsVisible) = (frage, frage is not null);
        // This also frees the card, which is used again for the next question and can't be added
        // while it still has a parent.
        m_canvas.Children.Clear();
        m_buttons.Clear();
        if (frage is null)
            return;

        foreach (var richtung in frage.Richtungen)
        {
            var button = MakeButton(frage, richtung);
            m_buttons.Add((richtung, button));
            m_canvas.Children.Add(button);
        }

        m_karte.Child = MakeFrage(frage);
        // After the arrows, so that the first button found below is an arrow and not the one that
        // closes the card.
        m_canvas.Children.Add(m_karte);
        // Who typed the length on a keyboard goes on with it.
        m_buttons[0].Control.Loaded += (_, _) => KeyboardFocus.Give(m_canvas.GetVisualDescendants().OfType<Button>().First());
    }

    private StackPanel MakeButton(Richtungsfrage frage, WandAusrichtung richtung)
    {
        // Shortening, the arrow points into the room.
        var icon = (richtung, frage.IsLaenger) switch
        {
            (WandAusrichtung.links, true) or (WandAusrichtung.rechts, false) => "arrow-left",
            (WandAusrichtung.links, false) or (WandAusrichtung.rechts, true) => "arrow-right",
            (WandAusrichtung.oben, true) or (WandAusrichtung.unten, false) => "arrow-up",
            _ => "arrow-down",
        };
        var button = new Button
        {
            Classes = { "round" },
            Width = ButtonSize,
            Height = ButtonSize,
            CornerRadius = new CornerRadius(ButtonSize / 2),
            BorderBrush = Brushes.White,
            BorderThickness = new Thickness(3),
            HorizontalAlignment = HorizontalAlignment.Center,
            Background = frage.IsLaenger ? PlanFarben.App : PlanFarben.CancelLine,
            Content = new PathIcon { Data = SpriteManager.Instance.GetIcon(icon), Width = 40, Height = 40 },
        };
        // Names the end of the wall, not the way the arrow points: shortening at the left is
        // called left, though its arrow points right.
        AutomationProperties.SetName(button, (richtung switch
        {
            WandAusrichtung.links => new I18n_String("links", "left"),
            WandAusrichtung.rechts => new I18n_String("rechts", "right"),
            WandAusrichtung.oben => new I18n_String("oben", "up"),
            _ => new I18n_String("unten", "down"),
        }).Current);
        button.Click += (_, _) => m_manager.DirectionPickerDirectionClicked(richtung);
        // The sign comes from the question's kind and the number without its own, so a minus is
        // not written twice.
        var metres = new TextBlock
        {
            Text = $"{(frage.IsLaenger ? "+" : "−")} {PlanText.Laenge((double)Math.Abs(frage.Unterschied))}",
            Foreground = Farbe,
            FontSize = 18,
            FontWeight = FontWeight.SemiBold,
        };
        var plate = new Border
        {
            Background = Brushes.White,
            BorderBrush = Farbe,
            BorderThickness = new Thickness(1.5),
            CornerRadius = new CornerRadius(8),
            Padding = new Thickness(10, 3),
            HorizontalAlignment = HorizontalAlignment.Center,
            Child = metres,
        };
        return new StackPanel { Spacing = 6, Children = { button, plate } };
    }

    /// <summary>
    /// The card shows the wall's present length and the one asked for, such as 3.00 m → 3.50 m. Its
    /// button does the same as the back key.
    /// </summary>
    private StackPanel MakeFrage(Richtungsfrage frage)
    {
        var close = new Button { Classes = { "quiet" }, Padding = new Thickness(12), Content = new PathIcon { Data = SpriteManager.Instance.GetIcon("close") } };
        AutomationProperties.SetName(close, new I18n_String("Schließen", "Close").Current);
        close.Click += (_, _) => m_manager.DirectionPickerCloseClicked();
        return new StackPanel
        {
            Orientation = Orientation.Horizontal,
            Spacing = 24,
            Children =
            {
                new StackPanel
                {
                    Children =
                    {
                        new TextBlock { Classes = { "head" }, Text = frage.IsLaenger ? "In welche Richtung verlängern?" : "In welche Richtung verkürzen?" },
                        new TextBlock
                        {
                            FontSize = 18, Foreground = Farbe,
                            Text = $"{PlanText.Seite(frage.Wand)}: {PlanText.Laenge((double)frage.Wand.LichteLaenge)} → {PlanText.Laenge((double)frage.Laenge)}",
                        },
                    },
                },
                close,
            },
        };
    }
}
