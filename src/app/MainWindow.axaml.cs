using Avalonia.Controls;
using Pelvora.Core;
using Pelvora.Engine;
using Pelvora.Model;
using Pelvora.Screens;
using Pelvora.Ui;

namespace Pelvora;

/// <summary>The one window: the 3D view behind, the scaled canvas of all controls before it.</summary>
public sealed partial class MainWindow : Window
{
    private readonly ClockPump m_pump;

    public MainWindow()
    {
        InitializeComponent();
        GuiRoot.SizeChanged += (_, e) => GUIController.Resize(e.NewSize);
        m_pump = new ClockPump(this, FrameClock.Main);
    }

    /// <summary>Shows the projects, or what keeps the program from reaching them.</summary>
    public void Open()
    {
        GuiRoot.Children.Clear();
        if (!Initializer.OpenDatabase())
        {
            GuiRoot.Children.Add(new DatabaseProblemView(Open));
            return;
        }

        DataManager.Instance.InitManager();
        var projects = new ProjectController();
        GuiRoot.Children.Add(projects);
        GUIController.ProjectCanvas = projects;
        projects.Initialize(tutorial: false);
        SettingsManager.Instance.FirstAppStart = false;
    }

    protected override void OnClosed(EventArgs e)
    {
        m_pump.Dispose();
        Scaler.Release();
        base.OnClosed(e);
    }
}
