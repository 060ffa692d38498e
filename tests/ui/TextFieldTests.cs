using Avalonia.Automation;
using Avalonia.Controls;
using Avalonia.Headless.XUnit;
using Avalonia.Input;
using Avalonia.VisualTree;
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
        using var window = new ControlWindow(m_field, new Button());
        window.Tap(m_field);
        window.Type("Straße der Deutsch-Französischen Freundschaft 128");
        var scroll = m_field.GetVisualDescendants().OfType<ScrollViewer>().Single();
        Assert.InRange(scroll.Offset.X, 50, 1000);
        window.Press(PhysicalKey.Tab);
        Assert.Equal(0, scroll.Offset.X);
    }

    [AvaloniaFact]
    public void TheRightButtonOffersWhatCanBeDoneWithTheText()
    {
        using var window = new ControlWindow(m_field);
        window.Tap(m_field);
        window.Type("Am Mühlhang");
        Assert.False(Offer("Kopieren").IsEffectivelyEnabled); // nothing is selected
        window.Press(PhysicalKey.Escape);

        m_field.SelectAll();
        Offer("Ausschneiden");
        window.Tap("Ausschneiden");
        Assert.Equal("", m_field.Text);

        MenuItem Offer(string text)
        {
            m_field.RaiseEvent(new ContextRequestedEventArgs());
            window.Settle();
            return window.All<MenuItem>().Single(item => item.Header is TextBlock label && label.Text == text && AutomationProperties.GetName(item) == text);
        }
    }
}
