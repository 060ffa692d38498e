/*
 * Puts the controls of a test into a 300 wide column, shows them in a TestWindow and gives the
 * test fresh settings. Tests find controls by type, visible text or automation name and act on the
 * centre of what they found. Time moves through Wait.
 */
using Avalonia;
using Avalonia.Automation;
using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Layout;
using Pelvora.Core;
using Pelvora.Engine;

namespace Pelvora.Tests.Ui.Controls;

/// <summary>A window with some controls one below the other, and settings of its own.</summary>
internal sealed class ControlWindow : TestWindow
{
    public ControlWindow(params Control[] controls)
        : this(1280, 800, controls)
    {
    }

    public ControlWindow(double width, double height, params Control[] controls)
        : base(Column(controls), width, height)
    {
    }

    /// <summary>Lets time pass on the program's clock.</summary>
    public void Wait(double seconds)
    {
        // Rounded up so that at least the wanted time passes; with a step of 0.02, for example,
        // 0.05 seconds take three steps.
        TestClock.Steps((int)Math.Ceiling(seconds / FrameClock.FixedStep));
        Settle();
    }

    /// <summary>
    /// Without a condition the first control of the type is taken, because null is not false; First
    /// throws if there is none.
    /// </summary>
    public T Find<T>(Func<T, bool>? which = null)
        where T : Control => All<T>().First(control => which?.Invoke(control) != false);

    public bool Shows(string text) => All<TextBlock>().Any(label => label.Text == text);

    /// <summary>Taps what bears this text or, for icons, this name.</summary>
    public void Tap(string text) => Tap(All<Control>().Last(control =>
        control is TextBlock label && label.Text == text || AutomationProperties.GetName(control) == text));

    public void Tap(Visual control) => Click(PlaceOf(control).Center);

    public void Drag(Visual control, double down) => Drag(PlaceOf(control).Center, PlaceOf(control).Center + new Point(0, down));

    public void Press(params PhysicalKey[] keys)
    {
        // The base prefix matters: a plain Press(key) would choose this params method again and
        // never return.
        foreach (var key in keys)
            base.Press(key);
    }

    /// <summary>
    /// Runs before the base constructor, but after the caller has created the controls. Preferences
    /// must point to a new folder before InitManager is called, so that tests do not share a
    /// settings file.
    /// </summary>
    private static StackPanel Column(Control[] controls)
    {
        SettingsManager.Reset();
        SettingsManager.Instance.Preferences = new Preferences(Path.Combine(TestApp.MakeFolder(), "settings.json"));
        SettingsManager.Instance.InitManager();

        var column = new StackPanel { Width = 300, Spacing = 12, HorizontalAlignment = HorizontalAlignment.Left };
        column.Children.AddRange(controls);
        return column;
    }
}
