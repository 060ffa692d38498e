/*
 * Hosts the data page of one record of a drawn house in a narrow test window. The constructor
 * loads the house, puts an empty root screen on the navigation and shows the house; Open then
 * replaces the page above that root. Find, Pick, Enter and Answer act on the page now open, while
 * Closed and Selected keep what it reports through its events.
 */
using Avalonia.Controls;
using Pelvora.Editor;
using Pelvora.Model;
using Pelvora.Screens;
using Pelvora.Tests.Model;
using Pelvora.Tests.Ui;
using Pelvora.Ui;

namespace Pelvora.Tests.Screens;

/// <summary>A new drawn house, and the place for its pages.</summary>
internal sealed class PageWindow : IDisposable
{
    private readonly TestProjekt m_projekt = new();
    private readonly ContainerController m_container = new();

    public PageWindow()
    {
        Haus = DataManager.Instance.LoadTervanaHaus();
        m_container.Initialize();
        Window = new TestWindow(m_container, 360, 1200);
        Navigation.Push(new ViewController(), NavigationController.NavAnimation.None);
        RoomManager.Instance.Show(Haus);
    }

    public TestWindow Window { get; }

    public Haus Haus { get; private set; }

    /// <summary>
    /// Adds up over the pages opened, since Open does not reset it.
    /// </summary>
    public int Closed { get; private set; }

    /// <summary>What the page has asked for last.</summary>
    public Record? Selected { get; private set; }

    private NavigationController Navigation => m_container.NavigationController;

    /// <summary>Opens the page of a record, in place of the former one.</summary>
    public void Open(Record record)
    {
        // A room stands for itself, an element for the room of its first wall; other records, or
        // an element without walls, give null. Set before the page is created.
        RoomManager.Instance.SelektierterRaum = record as Raum ?? (record as Element)?.Waende.FirstOrDefault()?.ParentRaum;
        var page = DataViews.Create(record)!;
        page.OnClosed += () => Closed++;
        page.OnSelected += chosen => Selected = chosen;
        Navigation.ReturnToRoot();
        page.Initialize(Navigation);
        Navigation.Push(page, NavigationController.NavAnimation.None);
        Window.Settle();
    }

    /// <summary>
    /// Throws unless exactly one control has the name.
    /// </summary>
    public T Find<T>(string name)
        where T : Control => Window.All<T>().Single(control => control.Name == name);

    public bool Shows(string text) => Window.All<TextBlock>().Any(label => label.Text == text);

    public void Pick(string field, object value) => Window.Pick(Find<SelectionField>(field), value);

    public void Enter(string field, double value)
    {
        Find<CustomInput>(field).ChangeValue(value);
        Window.Settle();
    }

    public void Answer(string button) => Window.Click(Window.Button(button));

    public void Dispose()
    {
        Navigation.ReturnToRoot();
        Window.Dispose();
        m_projekt.Dispose();
    }
}
