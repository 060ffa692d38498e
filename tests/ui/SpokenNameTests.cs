/*
 * Stacks three named buttons at the right edge of a window, at the top or at the bottom, and opens
 * the tip of each in turn. While a tip is open, every button of the column is clicked, its own
 * included. The tip must stay clear of its button, and every click must arrive.
 */
using Avalonia.Controls;
using Avalonia.Headless;
using Avalonia.Headless.XUnit;
using Avalonia.Layout;
using Pelvora.Core;
using Pelvora.Ui;
using Xunit;

namespace Pelvora.Tests.Ui;

public sealed class SpokenNameTests
{
    [AvaloniaTheory]
    [InlineData(VerticalAlignment.Top)]
    [InlineData(VerticalAlignment.Bottom)]
    public void ATipTakesNoPressFromTheButtonsBelowIt(VerticalAlignment edge)
    {
        var pressed = new List<string>();
        var column = new StackPanel { VerticalAlignment = edge, HorizontalAlignment = HorizontalAlignment.Right };
        foreach (var name in (string[])["Gebäudeform", "Dach", "Fenster"])
        {
            var button = new Button { Width = 60, Height = 50 };
            SpokenName.Set(button, new I18n_String(name));
            button.Click += (_, _) => pressed.Add(name);
            column.Children.Add(button);
        }

        using var window = new TestWindow(column);
        foreach (var button in column.Children)
        {
            foreach (var neighbour in column.Children)
            {
                ToolTip.SetIsOpen(button, true);
                // A tip finds its place while the window is drawn.
                window.Settle();
                AvaloniaHeadlessPlatform.ForceRenderTimerTick();
                // The tip is made one unit smaller on each side, so edges that merely touch don't
                // count as overlapping.
                Assert.False(window.PlaceOf(window.Find<ToolTip>()).Deflate(1).Intersects(window.PlaceOf(button)));
                window.Click(neighbour);
            }

            ToolTip.SetIsOpen(button, false);
        }

        // Three tips times three clicked buttons; a click caught by a tip would be missing here.
        Assert.Equal(9, pressed.Count);
    }
}
