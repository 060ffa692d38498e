/*
 * Tests the text field as a user meets it: typing and leaving it, dragging a finger over a long
 * note, and the menu of the right button. The field by itself sits in a ControlWindow; the note is
 * tested inside NotizFields in a TestWindow. Scrolling is read from the ScrollViewer within the
 * field.
 */
using Avalonia;
using Avalonia.Automation;
using Avalonia.Controls;
using Avalonia.Headless;
using Avalonia.Headless.XUnit;
using Avalonia.Input;
using Avalonia.VisualTree;
using Pelvora.Photos;
using Pelvora.Tests.Ui.Controls;
using Pelvora.Ui;
using Xunit;

namespace Pelvora.Tests.Ui;

public sealed class TextFieldTests
{
    private readonly TextField m_field = new() { de = "Straße" };

    [AvaloniaFact]
    public void ALongTextShowsItsBeginningWhenItIsLeft()
    {
        // The button gives the Tab key somewhere to go, so that the field loses the focus.
        using var window = new ControlWindow(m_field, new Button());
        window.Tap(m_field);
        window.Type("Straße der Deutsch-Französischen Freundschaft 128");
        var scroll = m_field.GetVisualDescendants().OfType<ScrollViewer>().Single();
        // At least 50 proves that the text outgrew the field, without which the return to 0 would
        // show nothing.
        Assert.InRange(scroll.Offset.X, 50, 1000);
        window.Press(PhysicalKey.Tab);
        Assert.Equal(0, scroll.Offset.X);
    }

    [AvaloniaFact]
    public void AFingerScrollsTheNoteThatIsTypedAndDragsTheCursorAlongALine()
    {
        var notes = new NotizFields { Height = 400 };
        using var window = new TestWindow(notes);
        var field = window.Find<TextField>("InputBody");
        field.Text = string.Join("\n", Enumerable.Range(10, 50).Select(line => $"Zeile {line} der Notiz"));
        field.Focus();
        window.Settle();
        var scroll = field.GetVisualDescendants().OfType<ScrollViewer>().Single();
        var line = window.PlaceOf(field).TopLeft + new Point(50, 100);

        // Up to 20 of the 80 units may pass before the drag counts as scrolling.
        Assert.InRange(Drag(new Point(0, -80)), 60, 80);
        Assert.Equal(0, field.CaretIndex);

        // The finger may come back, and drift, and still drags the cursor.
        Assert.Equal(0, Drag(new Point(60, 0), new Point(2, 12), new Point(2, 40)));
        // The first way went sideways, and that decided the drag: the later 40 units downwards
        // moved the cursor and scrolled nothing.
        Assert.NotEqual(0, field.CaretIndex);

        // Each way is a place relative to the start, not to the way before, and is reached in 20
        // even moves. The result is how far the note scrolled.
        double Drag(params Point[] ways)
        {
            var (top, place) = (TopLevel.GetTopLevel(field)!, default(Point));
            var finger = top.TouchBegin(line);
            var offset = scroll.Offset.Y; // the finger has stopped a note that still coasted
            foreach (var way in ways)
            {
                for (var step = 1; step <= 20; step++)
                    top.TouchMove(finger, line + place + (way - place) * (step / 20.0));
                place = way;
            }

            // Read before the finger is lifted, so that coasting afterwards is not counted.
            var scrolled = scroll.Offset.Y - offset;
            top.TouchEnd(finger, line + place);
            window.Settle();
            return scrolled;
        }
    }

    [AvaloniaFact]
    public void TheRightButtonOffersWhatCanBeDoneWithTheText()
    {
        using var window = new ControlWindow(m_field);
        window.Tap(m_field);
        window.Type("Am Mühlhang");
        Assert.False(Offer("Kopieren").IsEffectivelyEnabled); // nothing is selected
        // Closes the menu, so that the next one is opened afresh.
        window.Press(PhysicalKey.Escape);

        m_field.SelectAll();
        // The result is not needed, but the call opens the menu and fails if the entry is missing.
        Offer("Ausschneiden");
        window.Tap("Ausschneiden");
        Assert.Equal("", m_field.Text);

        MenuItem Offer(string text)
        {
            m_field.RaiseEvent(new ContextRequestedEventArgs());
            window.Settle();
            // Both the visible label and the name given to screen readers must match, on exactly
            // one visible item.
            return window.All<MenuItem>().Single(item => item.Header is TextBlock label && label.Text == text && AutomationProperties.GetName(item) == text);
        }
    }
}
