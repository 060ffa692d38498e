using Avalonia.Threading;
using Pelvora.Core;
using Pelvora.Scene;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Capture;

// The modes of the capture, the bar or tabs that choose one, and the buttons that lead through their pages.
public sealed partial class SceneController
{
    private readonly List<SceneBaseController> m_modes = [];
    private readonly List<SceneModeButton> m_modeButtons = [];
    private readonly TabBarController m_tabBarController = new();
    private readonly CaptureNavigation m_navigation = new();
    private readonly IEnumerator<CapturePage> m_construction;

    public SceneMode CurrentMode { get; private set; } = SceneMode.Geometrie;

    /// <summary>The mode entered last; it stays while the scene is hidden.</summary>
    public SceneBaseController? ActiveController { get; private set; }

    /// <summary>Enters a mode as a tap on its button does.</summary>
    public void ChangeSceneMode(SceneMode mode)
    {
        if (m_modeButtons.Find(button => button.Mode == mode) is not { } chosen)
            return;
        foreach (var button in m_modeButtons)
        {
            if (button == chosen)
                button.Activate();
            else
                button.Deactivate();
        }

        m_tabBarController.SetValueWithoutEvent(mode);
        SetSceneMode(mode);
    }

    public void SetSceneMode(SceneMode mode)
    {
        if (ActiveController is { } old && old.SceneMode != mode)
            old.SetActive(false);
        CurrentMode = mode;
        if (m_modes.Find(controller => controller.SceneMode == mode) is not { } chosen)
            return;
        ActiveController = chosen;
        chosen.m_SidePanel.AddNavigationButtons(m_navigation.Next, m_navigation.Previous, m_navigation.Finish);
        chosen.SetActive(true);
    }

    /// <summary>A guided tour begins, and enters modes itself.</summary>
    public void DeactivateAllModes()
    {
        m_modeButtons.ForEach(button => button.Deactivate());
        ActiveController?.SetActive(false);
    }

    public void SetModeStatus(SceneMode mode, Status status)
    {
        m_modeButtons.Find(button => button.Mode == mode)?.SetStatus(status);
        m_tabBarController.SetStatus(mode, ModusZeichen.NameOf(mode), status);
    }

    /// <summary>Slides the buttons that turn the camera down out of view, or back.</summary>
    public void HideResetButton(bool hide) => m_controlPanel.HideResetButton(hide);

    /// <summary>Slides the bar of modes up out of view, or back.</summary>
    public void HideProgramtypePanel(bool hide) => m_controlPanel.HideModes(hide);

    public void HideErfassungNavigationButtons(bool pNextActive, bool pPreviousActive, bool pFinishActive) =>
        m_navigation.Show(pNextActive, pPreviousActive, pFinishActive);

    /// <summary>The mode before or behind another, if there is one.</summary>
    internal SceneBaseController? Neighbour(SceneBaseController mode, int step) => m_modes.ElementAtOrDefault(m_modes.IndexOf(mode) + step);

    /// <summary>Enters the mode before or behind another, on the page next to it.</summary>
    internal void EnterNeighbour(SceneBaseController mode, int step)
    {
        if (Neighbour(mode, step) is not { } neighbour)
            return;
        ChangeSceneMode(neighbour.SceneMode);
        neighbour.ActivateEnd(first: step > 0);
    }

    /// <summary>The modes in the order of their buttons, each made when its turn comes.</summary>
    private IEnumerable<SceneBaseController> CreateModes()
    {
        yield return new GeometrieViewController();
        yield return new BauteileViewController();
        yield return new AnlagenViewController();
        yield return new KameraViewController(() => m_stage.View.FrameCount);
    }

    /// <summary>Everything there is to build for the capture, in steps so short that no click has to wait for one.</summary>
    private IEnumerable<CapturePage> Construct()
    {
        foreach (var mode in CreateModes())
        {
            m_modes.Add(mode);
            mode.Initialize(this);
            OnOrientationChanged += mode.OnOrientationChanged;
            var button = new SceneModeButton(mode.SceneMode);
            button.OnButtonClicked += TypButtonClicked;
            m_modeButtons.Add(button);
            m_controlPanel.TypButtonPanel.Children.Add(button);
            foreach (var page in mode.BuildPages())
                yield return page;
        }

        m_tabBarController.Initialize(m_modeRect, [.. m_modes.Select(mode => ModusZeichen.TabOf(mode.SceneMode))]);
        // The tabs themselves know only one language.
        foreach (var mode in m_modes.Select(mode => mode.SceneMode))
            m_tabBarController.SetStatus(mode, ModusZeichen.NameOf(mode), mode == SceneMode.Kamera ? Status.None : Status.Teilweise);
        m_tabBarController.OnCurrentButtonChanged += tab => ChangeSceneMode((SceneMode)tab.value!);
    }

    private void EnterMode()
    {
        // A guided tour enters them one by one.
        if (MainManager.Instance.TutorialActive)
            HideResetButton(false);
        else
            ChangeSceneMode(CurrentMode);
    }

    private void ConstructInSteps()
    {
        if (m_construction.MoveNext())
            Dispatcher.UIThread.Post(ConstructInSteps, DispatcherPriority.Background);
    }

    private void FinishConstruction()
    {
        while (m_construction.MoveNext())
        {
        }
    }

    private void OnSceneObjectClicked(HausTeil teil) => ActiveController?.CheckObjectClick(teil);

    private void TypButtonClicked(SceneModeButton button)
    {
        if (button.IsChecked != true)
            ChangeSceneMode(button.Mode);
    }
}
