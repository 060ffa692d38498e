/*
 * Opens the sample project on its screen in a test window and lets tests work it by mouse and
 * keyboard. A database filled from an embedded resource comes first, then the projects are loaded
 * into DataManager, then the window is built. Tests type through Fill, Type and Press, and compare
 * Stored or a new dump with Before.
 */
using Avalonia.Controls;
using Avalonia.Headless;
using Avalonia.Input;
using Avalonia.Threading;
using Avalonia.VisualTree;
using Pelvora.Model;
using Pelvora.Screens;
using Pelvora.Storage;
using Pelvora.Tests.Storage;
using Pelvora.Tests.Ui;
using Pelvora.Ui;

namespace Pelvora.Tests.Screens;

/// <summary>A window with the sample project opened on its screen.</summary>
internal sealed class ProjectWindow : IDisposable
{
    private readonly TestDatabase m_database = new(() => typeof(DbManager).Assembly.GetManifestResourceStream("Xm.sdb"));
    private readonly ContainerController m_container = new();

    public ProjectWindow(double width = 1280, double height = 800)
    {
        DataManager.Instance.Projekte = DbManager.Instance.LoadProjects();
        DataManager.Instance.Current_Projekt = DataManager.Instance.Projekte[0];
        m_container.Initialize();
        Window = new TestWindow(m_container, width, height);
        Push(new ViewController());
        // Taken between the root screen and the project screen, so that anything written by merely
        // opening the project shows up as a difference.
        Before = TestDatabase.Dump();
        Push(new ProjektViewController());
    }

    public TestWindow Window { get; }

    /// <summary>The whole database before the project was opened.</summary>
    public string Before { get; }

    /// <summary>The project as a new start of the program would find it.</summary>
    public static Projekt Stored => DbManager.Instance.LoadProjects()[0];

    public NavigationController Navigation => m_container.NavigationController;

    public Control? Focused => TopLevel.FocusManager?.GetFocusedElement() as Control;

    private TopLevel TopLevel => TopLevel.GetTopLevel(m_container)!;

    public void Push(ViewController screen)
    {
        screen.Initialize(Navigation);
        Navigation.Push(screen, NavigationController.NavAnimation.None);
        Dispatcher.UIThread.RunJobs();
    }

    /// <summary>The shown control of this name.</summary>
    public T Find<T>(string name)
        where T : Control
    {
        Dispatcher.UIThread.RunJobs();
        // Hidden controls may share the name, so visibility is part of the match; none or two
        // visible ones throw.
        return m_container.GetVisualDescendants().OfType<T>().Single(control => control.Name == name && control.IsEffectivelyVisible);
    }

    public void Type(string text)
    {
        // Goes to whatever has the focus, one char at a time.
        foreach (var letter in text)
            TopLevel.KeyTextInput(letter.ToString());
        Dispatcher.UIThread.RunJobs();
    }

    /// <summary>Puts the text in place of what the field holds.</summary>
    public void Fill(string field, string text)
    {
        Window.Click(Find<TextField>(field));
        // Selects the old text, so the first letter typed replaces it. An empty text types nothing
        // and leaves the old one selected; a Delete must follow to clear the field.
        Press(PhysicalKey.A, RawInputModifiers.Control);
        Type(text);
    }

    public void Press(PhysicalKey key, RawInputModifiers modifiers)
    {
        TopLevel.KeyPressQwerty(key, modifiers);
        TopLevel.KeyReleaseQwerty(key, modifiers);
        Dispatcher.UIThread.RunJobs();
    }

    public void Dispose()
    {
        Navigation.ReturnToRoot();
        Window.Dispose();
        // DataManager outlives the window, so its projects are dropped before the database goes.
        DataManager.Instance.Current_Projekt = null;
        DataManager.Instance.Projekte = [];
        m_database.Dispose();
    }
}
