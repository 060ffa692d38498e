/*
 * Lays short sentences beside the controls they explain and moves them in and out together. Add
 * ties a label to its control, Show and Hide switch the labels over, and Refresh decides which of
 * them take part in the layout. ArrangeOverride then places these one after another, clear of
 * explained controls and of each other. IsActive, kept in the back button, is the state they
 * share, and it has to change before the labels do.
 */
using Avalonia;
using Avalonia.Animation;
using Avalonia.Controls;
using Avalonia.Media;
using Pelvora.Core;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>A sentence beside each control that needs one. They slide out together, and back.</summary>
internal sealed class Erklaerungen : Panel
{
    private const double Weg = 16;
    private const double Luft = 6;
    private const double FadeSeconds = 0.2;

    /// <summary>
    /// Order counts: an earlier entry gets its place first, and later ones move down out of its
    /// way.
    /// </summary>
    private readonly List<Erklaerung> m_erklaerungen = [];
    private readonly HardwareButton m_back;

    public Erklaerungen()
    {
        IsHitTestVisible = false;
        m_back = new HardwareButton(this, BackKeyLevel.Panel) { IsEnabled = false };
        m_back.OnHardwareBackButtonClicked += () => Hide(pAnimated: true);
    }

    public bool IsActive
    {
        get => m_back.IsEnabled;
        private set
        {
            m_back.IsEnabled = value;
            // Raised at each assignment, even of the same value, and before Show or Hide touches a
            // label.
            OnActiveChanged?.Invoke(value);
        }
    }

    /// <summary>What lies over the view at its edges. No sentence covers it.</summary>
    public Thickness Covered { private get; set; }

    /// <summary>Finds what else no sentence may cover.</summary>
    public Func<Rect?>? FindKeptFree { private get; set; }

    public event Action<bool>? OnActiveChanged;

    /// <param name="abstand">Between the control and its sentence.</param>
    public void Add(Control ziel, DescriptionMove.Direction seite, double abstand, string de, string en)
    {
        var label = new Border
        {
            Classes = { "explanation" },
            Child = new I18nText(new I18n_String(de, en)) { TextWrapping = TextWrapping.Wrap },
            Opacity = 0,
            Transitions = [new DoubleTransition { Property = OpacityProperty, Duration = TimeSpan.FromSeconds(FadeSeconds) }],
        };
        // A screen reader finds no sentence that has faded away. One that comes begins at 0 too.
        label.PropertyChanged += (_, e) =>
        {
            if (e.Property == OpacityProperty && label.Opacity == 0 && !IsActive)
                label.IsVisible = false;
        };
        var move = new DescriptionMove(label, seite, Weg);
        m_erklaerungen.Add(new Erklaerung(ziel, seite, abstand, label, move));
        Children.Add(label);
        if (IsActive)
        {
            label.Opacity = 1;
            move.OpenWithoutAnimation();
        }
    }

    /// <summary>Others follow, which are then shown or hidden like these.</summary>
    public void Clear()
    {
        m_erklaerungen.Clear();
        Children.Clear();
    }

    public void Show(bool pAnimated)
    {
        // Comes first, or Refresh would leave labels at opacity 0 invisible.
        IsActive = true;
        Refresh();
        foreach (var erklaerung in m_erklaerungen)
        {
            erklaerung.Label.Opacity = 1;
            if (pAnimated)
                erklaerung.Move.ForceOpen();
            else
                erklaerung.Move.OpenWithoutAnimation();
        }
    }

    public void Hide(bool pAnimated)
    {
        // Comes first, so that the handler from Add takes a label out once its opacity has reached
        // 0.
        IsActive = false;
        foreach (var erklaerung in m_erklaerungen)
        {
            erklaerung.Label.Opacity = 0;
            if (pAnimated)
                erklaerung.Move.ForceClose();
            else
                erklaerung.Move.CloseWithoutAnimation();
        }
    }

    /// <summary>The controls have moved, or others are on show.</summary>
    public void Refresh()
    {
        // After Hide a label at opacity 0.4, say, stays visible until it has faded; one whose
        // control is hidden goes at once.
        foreach (var (ziel, _, _, label, _) in m_erklaerungen)
            label.IsVisible = ziel.IsEffectivelyVisible && (IsActive || label.Opacity > 0);
        InvalidateArrange();
    }

    protected override Size ArrangeOverride(Size finalSize)
    {
        // None covers another, nor a control that is explained.
        var shown = m_erklaerungen.Where(erklaerung => erklaerung.Label.IsVisible).ToList();
        var placed = shown.ConvertAll(erklaerung => PlaceOf(erklaerung.Ziel));
        if (FindKeptFree?.Invoke() is { } keptFree)
            placed.Add(keptFree);
        var free = new Rect(finalSize).Deflate(Covered + new Thickness(Luft));
        foreach (var (ziel, seite, distance, label, _) in shown)
        {
            var (target, size) = (PlaceOf(ziel), label.DesiredSize);
            // A target ending at X 100 with its centre at Y 50, a distance of 8 and a label of 80
            // by 20 give, to the right, the point 108, 40.
            var place = seite switch
            {
                DescriptionMove.Direction.Right => new Point(target.Right + distance, target.Center.Y - size.Height / 2),
                DescriptionMove.Direction.Left => new Point(target.X - distance - size.Width, target.Center.Y - size.Height / 2),
                DescriptionMove.Direction.Up => new Point(target.Center.X - size.Width / 2, target.Y - distance - size.Height),
                _ => new Point(target.Center.X - size.Width / 2, target.Bottom + distance),
            };
            // Only X is pushed into the free area. The inner Max keeps the upper limit from
            // falling below the lower one, where Clamp would throw.
            var rect = new Rect(new Point(Math.Clamp(place.X, free.X, Math.Max(free.X, free.Right - size.Width)), place.Y), size);
            // Each round goes below the rectangle it hit, so Y only grows and the search ends:
            // hitting one whose bottom is 60 leads to Y 66. Find gives an empty Rect when nothing
            // is hit, which the width test turns away.
            while (placed.Find(rect.Intersects) is { Width: > 0 } other)
                rect = rect.WithY(other.Bottom + Luft);
            // Without room it waits outside.
            if (!free.Contains(rect))
                rect = rect.WithX(-2 * size.Width);
            // Later sentences avoid the final place, not the one 16 short of it where the label is
            // arranged.
            placed.Add(rect);
            // It slides the last stretch.
            label.Arrange(rect.Translate(seite switch
            {
                DescriptionMove.Direction.Right => new Vector(-Weg, 0),
                DescriptionMove.Direction.Left => new Vector(Weg, 0),
                DescriptionMove.Direction.Up => new Vector(0, Weg),
                _ => new Vector(0, -Weg),
            }));
        }

        return finalSize;
    }

    /// <summary>
    /// In coordinates of this panel; where no translation is possible, the origin is taken.
    /// </summary>
    private Rect PlaceOf(Control ziel) => new(ziel.TranslatePoint(default, this) ?? default, ziel.Bounds.Size);

    private sealed record Erklaerung(Control Ziel, DescriptionMove.Direction Seite, double Abstand, Border Label, DescriptionMove Move);
}
