using Avalonia;
using Avalonia.Automation;
using Avalonia.Controls;
using Avalonia.Controls.Primitives;
using Avalonia.Headless;
using Avalonia.Input;
using Avalonia.Threading;
using Avalonia.VisualTree;
using Pelvora.Core;
using Pelvora.Editor;
using Pelvora.Engine;
using Pelvora.Scene;
using Pelvora.Ui;

namespace Pelvora.Tests.Ui;

/// <summary>A window with the layers of the program's own, used by keyboard and mouse.</summary>
internal class TestWindow : IDisposable
{
    /// <summary>No machine is that slow: what has not happened by then never will.</summary>
    public static readonly TimeSpan Patience = TimeSpan.FromMinutes(2);

    private readonly Window m_window;

    public TestWindow(Control content, double width = 1280, double height = 800)
        : this(Wrap(content, width, height))
    {
    }

    public TestWindow(Window window)
    {
        m_window = window;
        DrawNothing(m_window);
        m_window.Show();
        Settle();
    }

    /// <summary>Lets everything happen that waits for the window.</summary>
    public void Settle()
    {
        Dispatcher.UIThread.RunJobs();
        m_window.UpdateLayout();
        Dispatcher.UIThread.RunJobs();
    }

    /// <summary>Pixels that the device has for each unit of length.</summary>
    public void Scale(double scaling)
    {
        m_window.SetRenderScaling(scaling);
        Settle();
    }

    public void Resize(double width, double height)
    {
        (m_window.Width, m_window.Height) = (width, height);
        Settle();
    }

    public void Press(PhysicalKey key, int times = 1, RawInputModifiers modifiers = RawInputModifiers.None)
    {
        for (var i = 0; i < times; i++)
        {
            m_window.KeyPressQwerty(key, modifiers);
            m_window.KeyReleaseQwerty(key, modifiers);
        }

        Settle();
    }

    /// <summary>The key goes down again without having been released.</summary>
    public void Hold(PhysicalKey key, int repeats)
    {
        for (var i = 0; i < repeats; i++)
            m_window.KeyPressQwerty(key, RawInputModifiers.None);
        m_window.KeyReleaseQwerty(key, RawInputModifiers.None);
        Settle();
    }

    public void Click(Point place)
    {
        m_window.MouseDown(place, MouseButton.Left);
        m_window.MouseUp(place, MouseButton.Left);
        Settle();
    }

    public void Click(Control control) => Click(PlaceOf(control).Center);

    /// <summary>A tap with a finger.</summary>
    public void Touch(Point place)
    {
        m_window.TouchEnd(m_window.TouchBegin(place), place);
        Settle();
    }

    /// <summary>Picks an item as a tap in the list does.</summary>
    public void Pick(SelectionField field, object value)
    {
        field.SetProperty(field.Properties!.Single(item => item.value.Equals(value)));
        Settle();
    }

    /// <summary>Time enough for a ride, or for another side of the program to come.</summary>
    public void Run()
    {
        for (var i = 0; i < 200; i++)
        {
            TestClock.Steps(1);
            Settle();
        }
    }

    public void Type(string text)
    {
        foreach (var letter in text)
            m_window.KeyTextInput(letter.ToString());
        Settle();
    }

    /// <param name="held">What happens before the button is released.</param>
    public void Drag(Point from, Point to, Action? held = null)
    {
        m_window.MouseDown(from, MouseButton.Left);
        m_window.MouseMove(to);
        held?.Invoke();
        m_window.MouseUp(to, MouseButton.Left);
        Settle();
    }

    /// <summary>Turns the mouse wheel by one notch.</summary>
    public void Wheel(Point place, int down)
    {
        m_window.MouseWheel(place, new Vector(0, -down));
        Settle();
    }

    /// <summary>The visible button with this text.</summary>
    public Button Button(string text)
    {
        Settle();
        return All<Button>()
            .Last(button => button.GetVisualDescendants().OfType<TextBlock>().Any(label => label.Text == text));
    }

    public Rect PlaceOf(Visual control) => new Rect(control.Bounds.Size).TransformToAABB(control.TransformToVisual(m_window)!.Value);

    public T Find<T>(string? name = null)
        where T : Control => m_window.GetVisualDescendants().OfType<T>().First(control => name is null || control.Name == name);

    /// <summary>Everything of a kind that can be seen.</summary>
    public IEnumerable<T> All<T>()
        where T : Control => m_window.GetVisualDescendants().OfType<T>().Where(control => control.IsEffectivelyVisible);

    /// <summary>Buttons that are shown and cannot be pressed all over: something lies above them, or they reach out of the window.</summary>
    public IReadOnlyList<string> OutOfReach()
    {
        var found = new List<string>();
        foreach (var button in All<Button>().Where(button => button is not (RepeatButton or StatusLine) && button.IsEffectivelyEnabled).ToList())
        {
            button.BringIntoView();
            Settle();
            AvaloniaHeadlessPlatform.ForceRenderTimerTick(4); // what lies where is known since the last frame
            var (width, height) = button.Bounds.Size;
            if (!((double[])[0.1, 0.5, 0.9]).All(share => Hits(button, new Point(width * share, height / 2))))
                found.Add($"{AutomationProperties.GetName(button) ?? button.Name} {PlaceOf(button)}");
        }

        return found;
    }

    /// <summary>Buttons that cut off the frame which they have while the keyboard is on them, or something round them does.</summary>
    public IReadOnlyList<string> CutFrames()
    {
        var found = new List<string>();
        foreach (var button in All<Button>().Where(button => button.IsEffectivelyEnabled).ToList())
        {
            if (!button.Focus(NavigationMethod.Tab) || AdornerLayer.GetAdornerLayer(button)!.Children.OfType<Border>().FirstOrDefault() is not { } frame)
                continue;
            Settle();
            var place = new Rect(button.Bounds.Size).Deflate(frame.Margin);
            if (button.GetSelfAndVisualAncestors().Any(part => part.ClipToBounds
                && !new Rect(part.Bounds.Size).Contains(place.TransformToAABB(button.TransformToVisual(part)!.Value))))
                found.Add($"{AutomationProperties.GetName(button) ?? button.Name} {PlaceOf(button)}");
        }

        return found;
    }

    /// <summary>Texts below a control that are not whole to read, for want of room.</summary>
    public IEnumerable<string?> CutTexts(Visual within)
    {
        Settle();
        return All<TextBlock>().Where(label => within.IsVisualAncestorOf(label)
            && (label.TextLayout.TextLines.Any(line => line.HasCollapsed || line.Width > label.Bounds.Width + 1)
                || label.TextLayout.TextLines.Sum(line => line.Length) < label.Text?.Length))
            .Select(label => label.Text);
    }

    /// <summary>What stands in the borders of a class.</summary>
    public IEnumerable<string?> Texts(string borderClass) => m_window.GetVisualDescendants().OfType<Border>()
        .Where(border => border.Classes.Contains(borderClass)).Select(border => (border.Child as TextBlock)?.Text);

    private bool Hits(Button button, Point place) =>
        m_window.InputHitTest(button.TranslatePoint(place, m_window)!.Value) is Visual hit && (hit == button || button.IsVisualAncestorOf(hit));

    private static Window Wrap(Control content, double width, double height)
    {
        var root = new Panel { Children = { content, new TopLayer() } };
        root.SizeChanged += (_, e) => GUIController.Resize(e.NewSize);
        return new Window { Content = root, Width = width, Height = height };
    }

    /// <summary>Nobody looks at a test's window, and drawing it after every key would take most of the time. Layout, text and
    /// touches are as ever.</summary>
    private static void DrawNothing(Window window)
    {
        var platform = typeof(TopLevel).GetProperty("PlatformImpl")!.GetValue(window)!;
        Array.Clear((Array)platform.GetType().GetProperty("Surfaces")!.GetValue(platform)!);
    }

    public void Dispose()
    {
        while (PopUpManager.ActivePopUp is { } popUp)
            popUp.ForceDelete();
        LoadingScreen.Hide();
        m_window.Close();
        TestClock.Steps(300);
        BeginAnew();
    }

    /// <summary>The single instances of the program outlive the test: the next one, whichever it is, finds them as a new run does.</summary>
    private static void BeginAnew()
    {
        (GUIController.SceneCanvas, GUIController.RaumCanvas, GUIController.ProjectCanvas) = (null, null, null);
        GUIController.Resize(default);
        SettingsManager.Reset();
        I18n.Language = 0;
        MainManager.Instance.ShowsHouse = true;
        MainManager.Instance.LockRotation = false;
        CameraAnimation.Instance.SetPortraitModus(false);
        CameraAnimation.Instance.Forget();
        RoomManager.Instance.Show(null);
        World.Main.Clear();
    }
}
