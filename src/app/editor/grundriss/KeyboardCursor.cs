using Avalonia;
using Avalonia.Automation;
using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Media;
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Ui;

namespace Pelvora.Editor;

/// <summary>The keyboard on the plan: arrows go from thing to thing, Enter taps on it. Each is framed, and its name spoken. With Shift the
/// arrows draw, as a finger that is lifted when the key is.</summary>
internal sealed class KeyboardCursor : Button
{
    private const string Framed = ":focus-visible";

    private readonly GrundrissView m_view;

    // In metres: things come and go, and the plan moves.
    private (double X, double Z)? m_ort;
    private bool m_isStroke;

    public KeyboardCursor(GrundrissView view)
    {
        m_view = view;
        // Only its frame is seen, and a pointer needs none.
        (Template, FocusAdorner, IsHitTestVisible) = (null, null, false);
        AutomationProperties.SetLiveSetting(this, AutomationLiveSetting.Polite);
        AutomationProperties.SetName(this, Plan);
        AutomationProperties.SetHelpText(this, new I18n_String("Mit Umschalt ziehen die Pfeile über Kacheln und Räume", "With Shift the arrows drag over tiles and rooms").Current);
        GotFocus += (_, _) => Update();
        LostFocus += (_, _) =>
        {
            EndStroke(RoomManager.Instance.CancelStroke);
            InvalidateVisual();
        };
        Click += (_, _) => Find()?.Tippe();
    }

    private static string Plan => new I18n_String("Grundriss", "Floor plan").Current;

    /// <summary>Something else may lie there now.</summary>
    public void Update()
    {
        if (!IsFocused)
            return;

        AutomationProperties.SetName(this, Find()?.Name.Current ?? Plan);
        InvalidateVisual();
    }

    /// <summary>Who has tapped somewhere goes on from there.</summary>
    public void Follow(Point point)
    {
        m_ort = m_view.ToPlan(point);
        Focus(NavigationMethod.Pointer);
        // It may have come here by the keys.
        PseudoClasses.Remove(Framed);
        InvalidateVisual();
    }

    /// <summary>Who has changed a room by keyboard goes on from there.</summary>
    public void GoOn(Raum? raum)
    {
        if (raum?.Grundriss.FindeExtremPunkteRaum() is { } platz)
            m_ort = ((double)(platz.x + platz.width / 2), (double)(platz.y - platz.height / 2));
        KeyboardFocus.Give(this);
    }

    public override void Render(DrawingContext context)
    {
        const double Abstand = 5;
        if (Classes.Contains(Framed) && Find() is { } ding)
            context.DrawRectangle(null, new Pen(PlanFarben.App, 2.5), new RoundedRect(ding.Platz.Inflate(Abstand), 8));
    }

    protected override void OnKeyDown(KeyEventArgs e)
    {
        Vector? way = e.Key switch
        {
            Key.Left => new(-1, 0),
            Key.Right => new(1, 0),
            Key.Up => new(0, -1),
            Key.Down => new(0, 1),
            _ => null,
        };
        if (e.Key == Key.Escape && m_isStroke)
        {
            EndStroke(RoomManager.Instance.CancelStroke);
            e.Handled = true;
        }

        if (way is not { } direction || e.KeyModifiers is not (KeyModifiers.None or KeyModifiers.Shift))
        {
            base.OnKeyDown(e);
            return;
        }

        e.Handled = true;
        PseudoClasses.Add(Framed);
        if (Find() is not { } here)
            return;

        // A tile has neighbours only once it is marked.
        if (e.KeyModifiers == KeyModifiers.Shift && !m_isStroke)
        {
            var (x, z) = m_view.ToPlan(here.Platz.Center);
            m_isStroke = RoomManager.Instance.BeginStroke(x, z);
        }

        if (FindNext(here, direction) is { } next)
        {
            var ort = m_view.ToPlan(next.Platz.Center);
            m_ort = ort;
            // Only what is seen can be drawn on.
            m_view.BringIntoView(next.Platz);
            if (m_isStroke)
                RoomManager.Instance.DragStroke(ort.X, ort.Z, isHorizontal: direction.X != 0);
        }

        Update();
    }

    protected override void OnKeyUp(KeyEventArgs e)
    {
        base.OnKeyUp(e);
        if (e.Key is Key.LeftShift or Key.RightShift)
            EndStroke(RoomManager.Instance.EndStroke);
    }

    private void EndStroke(Action end)
    {
        if (!m_isStroke)
            return;

        m_isStroke = false;
        end();
    }

    /// <summary>The one at the place where the keyboard is; at first the chosen room or the one in the middle.</summary>
    private PlanItem? Find()
    {
        var dinge = m_view.FindItems();
        var point = m_ort is { } ort ? m_view.ToView(ort) : new Rect(m_view.Bounds.Size).Center;
        return dinge.MinBy(ding => Point.Distance(ding.Platz.Center, point));
    }

    // What lies straight ahead goes before what lies nearer, but aside.
    private PlanItem? FindNext(PlanItem here, Vector direction) => (
        from ding in m_view.FindItems()
        let way = ding.Platz.Center - here.Platz.Center
        let ahead = way.X * direction.X + way.Y * direction.Y
        let aside = Math.Abs(way.X * direction.Y) + Math.Abs(way.Y * direction.X)
        where ahead > 1 && ahead > aside / 2
        orderby ahead + 2 * aside
        select ding).FirstOrDefault();
}
