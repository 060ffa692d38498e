using Avalonia.Controls;
using Avalonia.Headless.XUnit;
using Pelvora.Catalogues;
using Pelvora.Model;
using Pelvora.Screens;
using Pelvora.Tests.Ui;
using Xunit;

namespace Pelvora.Tests.Screens;

public sealed class PumpenFilterTests
{
    [AvaloniaFact]
    public void AnotherFilterBeginsAtTheTopAndKeepsTheChoice()
    {
        var chosen = Heizkreispumpe.PumpList.Last(pumpe => pumpe.Hersteller == "Grundfos");
        var filter = new PumpenFilter(chosen);
        using var window = new TestWindow(filter);
        window.Pick(filter.Hersteller, "Wilo");
        filter.Pumpen.ScrollIntoView(filter.Pumpen.ItemCount - 1);
        window.Settle();
        Assert.NotEqual(0, filter.Pumpen.Scroll!.Offset.Y);

        window.Pick(filter.Hersteller, "Grundfos");
        Assert.Equal((0, chosen), (filter.Pumpen.Scroll.Offset.Y, filter.Pumpen.SelectedItem));
        Assert.Contains(window.All<ListBoxItem>(), row => ((Pump_Data)row.DataContext!).Equals(filter.Pumpen.Items[0]));
    }
}
