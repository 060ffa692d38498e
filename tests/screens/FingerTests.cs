using Avalonia;
using Avalonia.Controls;
using Avalonia.Headless;
using Avalonia.Headless.XUnit;
using Avalonia.VisualTree;
using Pelvora.Screens;
using Pelvora.Tests.Cloud;
using Pelvora.Tests.Storage;
using Pelvora.Tests.Ui;
using Pelvora.Ui;
using Xunit;

namespace Pelvora.Tests.Screens;

/// <summary>The page of the sample project, used by a finger. It has more text fields, lists and buttons than any other.</summary>
public sealed class FingerTests : IDisposable
{
    private readonly ProjectWindow m_window = new(1280, 600);

    private TopLevel TopLevel => TopLevel.GetTopLevel(Window.Find<ProjektdatenLandscapeSettings>())!;

    private TestWindow Window => m_window.Window;

    public void Dispose() => m_window.Dispose();

    [AvaloniaTheory]
    [InlineData("Strasse", 100, 0)]
    [InlineData("Anrede", 100, 0)]
    [InlineData("Nachname", 0, 60)] // the page stands at its beginning
    [InlineData("ErfassungRaeume", -60, 0)]
    public void ASwipeThatScrollsNothingPressesNothing(string control, double right, double down)
    {
        Swipe(Place(control), new Vector(right, down), 10);
        Assert.Null(PopUpManager.ActivePopUp);
        Assert.Null(m_window.Focused);
        Assert.Equal(m_window.Before, TestDatabase.Dump());
    }

    [AvaloniaTheory]
    [InlineData(false)]
    [InlineData(true)]
    public void AFastSwipeScrollsFromATextFieldAndKeepsTheFocusWhereItWas(bool isFocused)
    {
        var field = m_window.Find<TextField>("Nachname");
        if (isFocused)
            field.Focus();
        Swipe(Place("Nachname"), new Vector(0, -120), 30, () => Assert.True(field.FindAncestorOfType<ScrollViewer>()!.Offset.Y > 50));
        Assert.Equal(isFocused, field.IsFocused);
    }

    [AvaloniaFact]
    public void ATapMaySlipALittle()
    {
        Swipe(Place("Anrede"), new Vector(0, -8), 2);
        Assert.NotNull(PopUpManager.ActivePopUp);
    }

    [AvaloniaFact]
    public async Task ALongPressMarksAWordAndDraggingOnMarksMore()
    {
        var field = m_window.Find<TextField>("Strasse"); // Am Mühlhang
        var start = new Point(Window.PlaceOf(field).Left + 20, Place("Strasse").Y + 8);
        var finger = TopLevel.TouchBegin(start);
        await CloudWindow.Until(() => field.SelectedText == "Am");
        for (var way = 5; way <= 100; way += 5)
            TopLevel.TouchMove(finger, start + new Point(way, 0));
        TopLevel.TouchEnd(finger, start + new Point(100, 0));
        Assert.True(field.IsFocused);
        Assert.StartsWith("Am Mühl", field.SelectedText);
    }

    private Point Place(string control)
    {
        Window.Settle();
        AvaloniaHeadlessPlatform.ForceRenderTimerTick(4); // what lies where is known since the last frame
        return Window.PlaceOf(m_window.Find<Control>(control)).Center;
    }

    private void Swipe(Point from, Vector way, int step, Action? held = null)
    {
        var finger = TopLevel.TouchBegin(from);
        for (var done = step; done <= way.Length; done += step)
            TopLevel.TouchMove(finger, from + way * (done / way.Length));
        held?.Invoke();
        Window.Settle();
        TopLevel.TouchEnd(finger, from + way);
        Window.Settle();
    }
}
