/*
 * Turns a compass rose around a fixed house and keeps the direction of side A in
 * CurrentAusrichtung. Drag, tap and arrow keys end in Turn, which goes through SetAusrichtung to
 * SetText, where caption, spoken name, rose and letters are drawn from that one value. A press
 * stores the pointer and captures it, moves decide whether it is a drag, the release may pick a
 * direction, and the loss of the capture frees the control for the next press. No event is raised:
 * the owner reads CurrentAusrichtung when it needs it.
 */
using Avalonia;
using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Media;
using Pelvora.Core;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Capture;

/// <summary>Sets where side A of the house faces: the rose is dragged sideways, or a direction on it is tapped.</summary>
public sealed partial class CompassRotation : UserControl
{
    private const int Directions = 8;
    /// <summary>
    /// A full circle of 360° divided by the eight directions.
    /// </summary>
    private const double DegreesPerStep = 45;
    private const double WayPerStep = 60;
    private const double LabelRadius = 110;

    /// <summary>The house in the middle is no direction.</summary>
    private const double HouseRadius = 50;
    private const double HouseHeight = 66;
    private const double LetterBelow = 130;
    private const double LetterOnTop = 104;

    /// <summary>
    /// Indexed with the number of an Ausrichtung, so the order must match that enum: clockwise from
    /// north.
    /// </summary>
    private static readonly string[] s_english = ["North", "Northeast", "East", "Southeast", "South", "Southwest", "West", "Northwest"];

    /// <summary>
    /// The pointer that is down, null between presses. While it is set, a second finger is ignored.
    /// </summary>
    private IPointer? m_pointer;
    private Point m_pressed;
    private double m_lastPosition;
    private bool m_dragging;

    public CompassRotation()
    {
        InitializeComponent();
        TextOst.Text = new I18n_String("O", "E").Current;
        SetText();
    }

    public Ausrichtung CurrentAusrichtung { get; private set; }

    /// <summary>The plan of some houses lies with side A on top.</summary>
    public bool IsAOnTop
    {
        get;
        set
        {
            field = value;
            Canvas.SetTop(SeiteA, value ? -HouseHeight : 0);
            Canvas.SetTop(TextA, value ? LetterOnTop : LetterBelow);
            // Turned has just changed by 180°, so rose and letters must be placed again.
            SetText();
        }
    }

    private double Turned => IsAOnTop ? 180 : 0;

    private Point Centre => new(Rose.Width / 2, Rose.Height / 2);

    public static I18n_String GetAusrichtungText(Ausrichtung ausrichtung) =>
        new(GetDescription(ausrichtung), s_english[(int)ausrichtung]);

    public void SetAusrichtung(Ausrichtung ausrichtung)
    {
        CurrentAusrichtung = ausrichtung;
        SetText();
    }

    protected override void OnPointerPressed(PointerPressedEventArgs e)
    {
        base.OnPointerPressed(e);
        if (m_pointer is not null || !e.Properties.IsLeftButtonPressed)
            return;
        var place = e.GetPosition(Rose);
        (m_pointer, m_pressed, m_lastPosition, m_dragging) = (e.Pointer, place, place.X, false);
        // With the capture, moves and the release arrive here even when the pointer has left the
        // control.
        e.Pointer.Capture(this);
        e.PreventGestureRecognition();
    }

    protected override void OnPointerMoved(PointerEventArgs e)
    {
        base.OnPointerMoved(e);
        if (e.Pointer != m_pointer)
            return;
        var place = e.GetPosition(Rose);
        // Once a drag, it stays one, even when the pointer returns to where it started; the
        // release then picks nothing.
        m_dragging |= Point.Distance(place, m_pressed) > DpCanvasScaler.DragThreshold / DpCanvasScaler.ScaleFactor;
        var way = place.X - m_lastPosition;
        if (Math.Abs(way) <= WayPerStep)
            return;
        m_lastPosition = place.X;
        // To the right means one step down, which turns the rose clockwise. One move event makes
        // one step at most, however long the way was.
        Turn(-Math.Sign(way));
    }

    protected override void OnPointerReleased(PointerReleasedEventArgs e)
    {
        base.OnPointerReleased(e);
        if (e.Pointer == m_pointer && !m_dragging)
            Pick(e.GetPosition(Rose) - Centre);
        // Comes last because it leads to OnPointerCaptureLost, which clears m_pointer, and the tap
        // above still compares with it.
        e.Pointer.Capture(null);
    }

    protected override void OnPointerCaptureLost(PointerCaptureLostEventArgs e)
    {
        base.OnPointerCaptureLost(e);
        if (e.Pointer == m_pointer)
            m_pointer = null;
    }

    protected override void OnKeyDown(KeyEventArgs e)
    {
        base.OnKeyDown(e);
        if (e.Key is not (Key.Left or Key.Right))
            return;
        e.Handled = true;
        Turn(e.Key == Key.Left ? 1 : -1);
    }

    /// <summary>
    /// Adding Directions keeps the sum from going negative, as % would keep the sign: north 0 with
    /// -1 gives 7, northwest. This holds for steps down to -8, the lowest that Pick can ask for.
    /// </summary>
    private void Turn(int steps) => SetAusrichtung((Ausrichtung)(((int)CurrentAusrichtung + steps + Directions) % Directions));

    /// <summary>Takes the direction that is seen at this place.</summary>
    private void Pick(Vector fromCentre)
    {
        if (fromCentre.Length < HouseRadius)
            return;
        // X before Y measures from straight down, where side A normally lies: 0° below, 90° at the
        // right. With north set, a tap at the right gives two steps back, 0 - 2 + 8 = 6, which is
        // west.
        var angle = Math.Atan2(fromCentre.X, fromCentre.Y) * 180 / Math.PI + Turned;
        Turn(-(int)Math.Round(angle / DegreesPerStep));
    }

    private void SetText()
    {
        var text = new I18n_String("Seite A: ", "Wall A: ").Current + GetAusrichtungText(CurrentAusrichtung);
        TextAusrichtung.Text = text;
        SpokenName.Set(this, new I18n_String(text));
        ImageFront.RenderTransform = new RotateTransform(Turned - DegreesPerStep * (int)CurrentAusrichtung);
        Place(TextNord, Ausrichtung.Nord);
        Place(TextOst, Ausrichtung.Ost);
        Place(TextSued, Ausrichtung.Süd);
        Place(TextWest, Ausrichtung.West);
    }

    private void Place(TextBlock label, Ausrichtung ausrichtung)
    {
        // The same angle as in Pick: with east (2) set, north (0) lies at 90°, at the right. The
        // letters are moved, not rotated, and so stay upright. Their Width and Height must be set,
        // since an unset one is NaN.
        var angle = (((int)CurrentAusrichtung - (int)ausrichtung) * DegreesPerStep + Turned) * Math.PI / 180;
        Canvas.SetLeft(label, Centre.X + LabelRadius * Math.Sin(angle) - label.Width / 2);
        Canvas.SetTop(label, Centre.Y + LabelRadius * Math.Cos(angle) - label.Height / 2);
    }
}
