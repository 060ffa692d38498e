/*
 * Tests that PanelBindings keeps controls and the values of MessageHandler in step. Each test ties
 * an event and its setter to controls through Add and In, calls SetBindings, then acts as the
 * model through a setter of the hub or as the user through a control. Where the number of messages
 * matters, a handler writes "sender value" into m_sent. The hub is one shared instance, so its
 * handlers are removed before and after each test.
 */
using Avalonia.Controls;
using Avalonia.Headless.XUnit;
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Storage;
using Pelvora.Tests.Ui.Controls;
using Pelvora.Ui;
using Xunit;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Tests.Ui;

public sealed class PanelBindingsTests : IDisposable
{
    private readonly MessageHandler m_hub = MessageHandler.Instance;
    private readonly PanelBindings m_panel = new();
    private readonly List<string> m_sent = [];

    public PanelBindingsTests() => m_hub.RemoveAllHandlers();

    public void Dispose() => m_hub.RemoveAllHandlers();

    [AvaloniaFact]
    public void AValueIsShownSilentlyInAllItsControlsAndSentOnceByTheUser()
    {
        var (first, second, slider) = (new CustomInput(), new CustomInput(), new Slider { Maximum = 100 });
        using var window = new ControlWindow(first, second, slider);
        m_panel.Add(m_hub.setKellerImErdreich, m_hub.SetKellerImErdreich).In(first, second).In(slider);
        m_panel.SetBindings();
        // Binding a second time must not attach the handlers again, or the user's changes below
        // would be sent twice.
        m_panel.SetBindings();
        m_hub.setKellerImErdreich.Add((sender, value, _) => m_sent.Add($"{sender} {value}"));

        m_hub.SetKellerImErdreich(Sender.Model, 33.5);
        Assert.Equal((33.5, 33.5, 33.5), (first.Value, second.Value, slider.Value));

        second.ChangeValue(40);
        Assert.Equal((40, 40, 40), (first.Value, second.Value, slider.Value));

        slider.Value = 41;
        Assert.Equal((41, 41), (first.Value, second.Value));
        // Three changes give three messages although each one reached three controls, so showing a
        // value sends nothing back. The text "33,5" needs a culture with a decimal comma.
        Assert.Equal(["Model 33,5", "GUI 40", "GUI 41"], m_sent);
    }

    [AvaloniaFact]
    public void OneOfTwoOptionsIsSentOnce()
    {
        var (whole, partly, wanted) = (new RadioButton(), new RadioButton(), new ToggleSwitch());
        var isFollowed = false;
        using var window = new ControlWindow(whole, partly, wanted);
        m_panel.Add(m_hub.setDachBeheiztKomplett, m_hub.SetDachBeheiztKomplett).In(whole, true).In(partly, false);
        m_panel.Add(m_hub.setDachBeheizt, m_hub.SetDachBeheizt).In(wanted).Follow(value => isFollowed = value);
        m_panel.SetBindings();
        // Sent before the recording handler is added, so m_sent holds only what the click below
        // causes.
        m_hub.SetDachBeheiztKomplett(Sender.Model, true);
        m_hub.setDachBeheiztKomplett.Add((sender, value, _) => m_sent.Add($"{sender} {value}"));

        // Checking one radio button unchecks the other. Two controls change, yet one message may
        // go out, with the False that partly was bound to.
        partly.IsChecked = true;
        wanted.IsChecked = true;

        Assert.Equal((false, true, true), (whole.IsChecked, partly.IsChecked, isFollowed));
        Assert.Equal(["GUI False"], m_sent);
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void NoFieldShowsWhatIsNotStored(bool isRecordFirst)
    {
        var stored = 5.0;
        var record = new MessageBindings();
        // The setter behaves like a database with limits: it stores at most 7, and above 100 it
        // throws and leaves stored as it was.
        record.Add(m_hub.setWandlaenge_A, m_hub.SetWandlaenge_A, () => stored,
            value => stored = value > 100 ? throw new SqliteException("full") : Math.Min(value, 7));
        var input = new CustomInput();
        using var window = new ControlWindow(input);
        m_panel.Add(m_hub.setWandlaenge_A, m_hub.SetWandlaenge_A).In(input).Check(value => value == 3 ? 4 : value);
        if (isRecordFirst)
            record.SetBindings();
        m_panel.SetBindings();
        if (!isRecordFirst)
            record.SetBindings();

        input.ChangeValue(9);
        Assert.Equal((7, 7), (input.Value, stored));
        input.ChangeValue(101);
        Assert.Equal((7, 7), (input.Value, stored));
        // Check turns the 3 into 4 before it is stored, and the field must show the 4 as well.
        input.ChangeValue(3);
        Assert.Equal((4, 4), (input.Value, stored));

        // Changed without a message, so the field can only learn of the 6 when TellChanges reads
        // the getter again.
        stored = 6;
        record.TellChanges();
        Assert.Equal(6, input.Value);
    }
}
