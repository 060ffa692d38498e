/*
 * Opens and closes a CircularMenu by tapping its middle and its buttons, and checks where the
 * buttons land and what they report. A layer gets its title and buttons first and is then
 * registered with the menu, which goes into a ControlWindow; from there TestClock moves the
 * flight.
 */
using Avalonia;
using Avalonia.Headless.XUnit;
using Pelvora.Ui;
using Pelvora.Ui.Circular;
using Xunit;

namespace Pelvora.Tests.Ui.Controls;

public sealed class CircularMenuTests
{
    [AvaloniaFact]
    public void AMenuMayBeOpenFromTheStartAndSaySomethingElseForAWhile()
    {
        var layer = new CircularLayer { TitleText = "Raum" };
        layer.AddButtonOption(new ButtonOptions { Tag = "Tür", BindingData = 7 });
        var menu = new CircularMenu { ActivatedOnStart = true, Width = 700, Height = 700 };
        menu.RegisterLayer(layer);
        using var window = new ControlWindow(menu);
        Assert.False(menu.MenuClosed);
        Assert.Equal(7, layer.FindButtonOptions("Tür")!.BindingData);
        Assert.Null(layer.FindButtonOptions("Fenster"));

        // The menu now answers to the text Bad instead of Raum, until ResetMenuValues brings the
        // title back.
        layer.SetMenuValues("Bad", "24 °C", null, Avalonia.Media.Colors.Red);
        window.Tap("Bad");
        window.Wait(1);
        Assert.True(menu.MenuClosed);
        Assert.False(layer.IsVisible);
        layer.ResetMenuValues();
        window.Tap("Raum");
        window.Wait(1);
        Assert.False(menu.MenuClosed);
    }

    [AvaloniaFact]
    public void ButtonsFlyToTheRimAndReportTheirData()
    {
        var layer = new CircularLayer { TitleText = "Raum" };
        foreach (var tag in new[] { "unten", "rechts", "oben", "links" })
            layer.AddButtonOption(new ButtonOptions { Tag = tag, BindingData = tag });
        var reported = new List<object?>();
        layer.OnLayerButtonClick += (_, _, data) => reported.Add(data);
        var menu = new CircularMenu { Width = 700, Height = 700 };
        menu.RegisterLayer(layer);
        // A second, empty layer must not disturb the places or reports of the first.
        menu.RegisterLayer(new CircularLayer());
        using var window = new ControlWindow(menu);

        window.Tap("Raum");
        TestClock.Steps(9);
        // The flight takes ten steps. A call during the ninth must neither turn it round nor count
        // as open: MenuClosed stays true until the tenth.
        menu.OpenOrCloseMenu();
        Assert.True(menu.MenuClosed);
        TestClock.Steps(1);
        window.Settle();
        Assert.False(menu.MenuClosed);
        // The first button goes to the bottom and the others follow counter-clockwise, 250 from
        // the centre, with y pointing up.
        Assert.Equal([new(0, -250), new(250, 0), new(0, 250), new(-250, 0)], layer.Children.Select(Place));

        window.Tap("oben");
        // Closing again right after the tap must not report the button a second time.
        menu.CloseMenu();
        window.Wait(1);
        Assert.True(menu.MenuClosed);
        Assert.Equal(["oben"], reported);

        static Vector Place(Avalonia.Controls.Control button)
        {
            var place = AnchorPanel.GetAnchoredPosition(button);
            // Rounding absorbs tiny fractions, and adding 0.0 turns a negative zero into a plain
            // one.
            return new Vector(Math.Round(place.X) + 0.0, Math.Round(place.Y) + 0.0);
        }
    }
}
