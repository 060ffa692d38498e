using Avalonia;
using Avalonia.Controls;
using Avalonia.Headless;
using Avalonia.Input;
using Avalonia.Threading;
using Avalonia.VisualTree;
using Pelvora.Core;
using Pelvora.Engine;
using Pelvora.Ui;

namespace Pelvora.Tests.Ui.Controls;

/// <summary>A window with some controls, and a user who looks at them, taps and types.</summary>
internal sealed class ControlWindow : IDisposable
{
    private readonly Window m_window;

    public ControlWindow(params Control[] controls)
        : this(1280, 800, controls)
    {
    }

    public ControlWindow(double width, double height, params Control[] controls)
    {
        var folder = Directory.CreateTempSubdirectory("pelvora").FullName;
        SettingsManager.Reset();
        SettingsManager.Instance.Preferences = new Preferences(Path.Combine(folder, "settings.json"));
        SettingsManager.Instance.InitManager();

        var column = new StackPanel { Width = 300, Spacing = 12, HorizontalAlignment = Avalonia.Layout.HorizontalAlignment.Left };
        column.Children.AddRange(controls);
        var root = new Panel { Children = { column, new TopLayer() } };
        root.SizeChanged += (_, e) => GUIController.Resize(e.NewSize);
        m_window = new Window { Width = width, Height = height, Content = root };
        m_window.Show();
        Settle();
    }

    public void Resize(double width, double height)
    {
        (m_window.Width, m_window.Height) = (width, height);
        Settle();
    }

    public void Settle()
    {
        Dispatcher.UIThread.RunJobs();
        m_window.UpdateLayout();
        Dispatcher.UIThread.RunJobs();
    }

    /// <summary>Lets time pass on the program's clock.</summary>
    public void Wait(double seconds)
    {
        for (var time = 0.0; time < seconds; time += FrameClock.FixedStep)
            FrameClock.Main.Advance(FrameClock.FixedStep);
        Settle();
    }

    public T Find<T>(Func<T, bool>? which = null)
        where T : Control => All<T>().First(control => which?.Invoke(control) != false);

    public IEnumerable<T> All<T>()
        where T : Control => m_window.GetVisualDescendants().OfType<T>().Where(control => control.IsEffectivelyVisible);

    public bool Shows(string text) => All<TextBlock>().Any(label => label.Text == text);

    /// <summary>Taps what bears this text or, for icons, this name.</summary>
    public void Tap(string text) => Tap(All<Control>().Last(control =>
        control is TextBlock label && label.Text == text || Avalonia.Automation.AutomationProperties.GetName(control) == text));

    public void Tap(Visual control)
    {
        var place = control.TranslatePoint(new Point(control.Bounds.Width / 2, control.Bounds.Height / 2), m_window)!.Value;
        m_window.MouseDown(place, MouseButton.Left);
        m_window.MouseUp(place, MouseButton.Left);
        Settle();
    }

    public void Drag(Visual control, double down)
    {
        var place = control.TranslatePoint(new Point(control.Bounds.Width / 2, control.Bounds.Height / 2), m_window)!.Value;
        m_window.MouseDown(place, MouseButton.Left);
        m_window.MouseMove(place + new Point(0, down));
        m_window.MouseUp(place + new Point(0, down), MouseButton.Left);
    }

    public void Type(string text)
    {
        foreach (var letter in text)
            m_window.KeyTextInput(letter.ToString());
        Settle();
    }

    public void Press(params PhysicalKey[] keys)
    {
        foreach (var key in keys)
        {
            m_window.KeyPressQwerty(key, RawInputModifiers.None);
            m_window.KeyReleaseQwerty(key, RawInputModifiers.None);
        }

        Settle();
    }

    public void Dispose()
    {
        PopUpManager.ActivePopUp?.ForceDelete();
        Wait(2);
        m_window.Close();
        I18n.Language = 0;
    }
}
