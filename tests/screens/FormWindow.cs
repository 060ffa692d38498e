using Avalonia.Controls;
using Pelvora.Model;
using Pelvora.Screens;
using Pelvora.Tests.Model;
using Pelvora.Tests.Ui;
using Pelvora.Ui;

namespace Pelvora.Tests.Screens;

/// <summary>A new project that is captured by forms, on the first of its tabs.</summary>
internal sealed class FormWindow : IDisposable
{
    private readonly TestProjekt m_projekt = new();
    private readonly ContainerController m_container = new();

    public FormWindow(double width = 1280, double height = 800)
    {
        Haus = DataManager.Instance.LoadTervanaHausErfassungsbogen();
        m_container.Initialize();
        Window = new TestWindow(m_container, width, height);
        Push(new ViewController());
        Push(new VC_MainAssistent(Haus));
    }

    public TestWindow Window { get; }

    public Haus Haus { get; }

    public Heizkreis Heizkreis => Haus.Heizkreise.Values.First();

    public NavigationController Navigation => m_container.NavigationController;

    /// <summary>The title in the bar.</summary>
    public string Title => Navigation.CurrentViewController!.Title.Current;

    /// <summary>The titles of the tiles on show.</summary>
    public IEnumerable<string> Tiles => Window.All<AssistentButton>().Select(tile => tile.Title);

    /// <summary>The rows of the lists on show.</summary>
    public IEnumerable<string> Rows => Window.All<AssistentTableButton>().Select(row => $"{row.Bezeichnung}: {row.Info}");

    /// <summary>Presses the visible button with this text and lets a screen slide in or out.</summary>
    public void Click(string text)
    {
        Window.Click(Window.Button(text));
        Arrive();
    }

    /// <summary>Presses the button behind the entry of a form or tile.</summary>
    public void Click(Control control)
    {
        Window.Click(control);
        Arrive();
    }

    public void Hold(Control control)
    {
        var place = Window.PlaceOf(control).Center;
        Window.Drag(place, place, () => TestClock.Steps(100));
        Arrive();
    }

    public bool Shows(string text) => Window.All<TextBlock>().Any(label => label.Text == text);

    public T Find<T>(string name)
        where T : Control => Window.All<T>().Single(control => control.Name == name);

    public AssistentButton Tile(string title) => Window.All<AssistentButton>().Single(tile => tile.Title == title);

    public void Pick(string field, object value) => Window.Pick(Find<SelectionField>(field), value);

    public void Enter(string field, double value)
    {
        Find<CustomInput>(field).ChangeValue(value);
        Window.Settle();
    }

    /// <summary>Goes back by the bar, as Escape does.</summary>
    public void Back()
    {
        Navigation.OnBackNavButtonClicked();
        Arrive();
    }

    public void Arrive()
    {
        Window.Settle();
        TestClock.Steps(100);
        Window.Settle();
    }

    public void Dispose()
    {
        Navigation.ReturnToRoot();
        Window.Dispose();
        m_projekt.Dispose();
    }

    public void Push(ViewController screen)
    {
        screen.Initialize(Navigation);
        Navigation.Push(screen, NavigationController.NavAnimation.None);
        Window.Settle();
    }
}
