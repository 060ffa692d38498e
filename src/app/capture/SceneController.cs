using System.Numerics;
using Avalonia;
using Avalonia.Controls;
using Pelvora.Core;
using Pelvora.Energy;
using Pelvora.Engine;
using Pelvora.KVARONativeLib;
using Pelvora.Model;
using Pelvora.Scene;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Capture;

/// <summary>The capture of a project's building: its house in the garden with all that lies over it, or the pages alone.</summary>
public sealed partial class SceneController : Panel, ISceneSide
{
    private const double BarHeight = 40;
    private const double StatusHeight = 30;

    private readonly SceneStage m_stage;
    private readonly Panel m_statusPlace = new();
    private readonly AnchorPanel m_contentRect = new() { Name = "Content" };
    private readonly AnchorPanel m_modeRect = new();
    private readonly SceneControlPanel m_controlPanel = new();
    private readonly Beschriftung m_beschriftung = new();
    private readonly PictureShift m_pictureShift = new();
    private Control? m_page;
    private Projekt? m_project;
    private Haus? m_haus;
    private bool m_showsHouse;
    private bool m_orientationChanged;
    private bool m_hasToldWhy;

    public SceneController(SceneStage stage)
    {
        m_stage = stage;
        IsVisible = false;
        Children.AddRange([m_statusPlace, m_contentRect]);
        AddGUICompontent(m_beschriftung);
        AddGUICompontent(m_controlPanel);
        AddGUICompontent(m_modeRect);
        m_controlPanel.OnBackClicked += OnBackButtonClicked;
        m_controlPanel.OnResetClicked += () => ActiveController?.ResetCamera();
        m_navigation.Next.Click += (_, _) => ActiveController?.OnNextErfassungButtonClicked();
        m_navigation.Previous.Click += (_, _) => ActiveController?.OnPreviousErfassungButtonClicked();
        m_navigation.Finish.Click += (_, _) => GUIController.ShowProjectView(true);
        new HardwareButton(this, BackKeyLevel.Screen).OnHardwareBackButtonClicked += OnBackButtonClicked;
        SceneInput.Listen(stage.View);
        stage.View.Failed += _ => GlobalMonobehaviour.Instance.Start("going on without the house", GoOnWithoutHouse);
        m_construction = Construct().GetEnumerator();
        ConstructInSteps();
    }

    /// <summary>The window was turned while the scene is shown, or had been turned when it is shown again.</summary>
    public event Action? OnOrientationChanged;

    public bool IsActive => IsVisible;

    public async Task Prepare()
    {
        // A guided tour shows the house whatever the setting says.
        var isTour = MainManager.Instance.TutorialActive;
        var isWanted = SettingsManager.Instance.Erfassung3D || isTour;
        MainManager.Instance.ShowsHouse = isWanted && await m_stage.Prepare();
        if (!isWanted || isTour || MainManager.Instance.ShowsHouse || m_hasToldWhy)
            return;
        m_hasToldWhy = true;
        MessageManager.ShowMessageBox(
            new I18n_String("Keine 3D-Ansicht", "No 3D view"),
            new I18n_String("Dieses Gerät kann das Haus nicht in 3D zeigen. Sie erfassen das Gebäude auf denselben Seiten ohne das Haus.",
                "This device cannot show the house in 3D. You capture the building on the same pages without the house."),
            MessageBox.Type.OK);
    }

    public void ShowView(Projekt projekt)
    {
        FinishConstruction();
        IsVisible = true;
        m_controlPanel.ShowName(projekt.Bezeichnung);
        ShowHouseOrPages(MainManager.Instance.ShowsHouse);
        Statusbar.Instance.SetParent(m_statusPlace);
        if (m_orientationChanged)
            RegisterOrientationChange();
        m_orientationChanged = false;

        // Another project may have been opened meanwhile, and closed the house of this one.
        if (projekt == m_project && DataManager.Instance.IsOpen(m_haus) && m_showsHouse == MainManager.Instance.ShowsHouse)
        {
            projekt.Status.SetBindings();
            EnterMode();
            return;
        }

        if (projekt != m_project)
            CurrentMode = SceneMode.Geometrie;
        (m_project, m_haus, m_showsHouse) = (projekt, null, MainManager.Instance.ShowsHouse);
        GlobalMonobehaviour.Instance.Start("opening a house", cancel => ResetCompleteView(projekt, cancel));
    }

    public void HideView()
    {
        ActiveController?.SetActive(false);
        CameraAnimation.Instance.StopAnimation(); // nobody would see where it leads
        IsVisible = false;
        m_stage.View.IsVisible = false;
        SceneInput.Clear();
        AppGlobal.ApplicationState.Instance.GUIState3D = AppGlobal.GUIState3D.None;
    }

    /// <summary>The views of the modes lie below the bar. Any other control without anchors of its own covers everything.</summary>
    public void AddGUICompontent(Control element) => (element is ContentView ? m_modeRect : m_contentRect).Take(element);

    /// <summary>The house stands in the middle of what the open page leaves free, whatever size the window takes; of the whole view when there
    /// is none. So do the buttons of the modes beside a side panel.</summary>
    internal void ShiftPicture(Control? page, bool animated)
    {
        m_page?.SizeChanged -= OnPageResized;
        m_page = page;
        m_page?.SizeChanged += OnPageResized;
        ShiftPicture(animated);
    }

    protected override void OnAttachedToVisualTree(VisualTreeAttachmentEventArgs e)
    {
        base.OnAttachedToVisualTree(e);
        GUIController.OnOrientationChanged += OnTurned;
        GUIController.OnSizeChanged += OnWindowResized;
    }

    protected override void OnDetachedFromVisualTree(VisualTreeAttachmentEventArgs e)
    {
        GUIController.OnOrientationChanged -= OnTurned;
        GUIController.OnSizeChanged -= OnWindowResized;
        base.OnDetachedFromVisualTree(e);
    }

    /// <summary>The device could not draw the house after all: the same pages without it take its place. A guided tour goes on as it is.</summary>
    private async Task GoOnWithoutHouse(CancellationToken cancel)
    {
        while (IsActive && MainManager.Instance.InitPhase)
            await FrameClock.Main.NextFrame(cancel); // the house is still being opened
        if (!IsActive || !m_showsHouse || m_isLeaving || MainManager.Instance.TutorialActive || m_project is not { } projekt)
            return;
        HideView();
        await Prepare();
        ShowView(projekt);
    }

    /// <summary>Without the house the pages fill the window, between the tabs and the status line.</summary>
    private void ShowHouseOrPages(bool hasHouse)
    {
        m_controlPanel.IsVisible = m_beschriftung.IsVisible = hasHouse;
        m_tabBarController.SetActive(!hasHouse);
        PlaceModes();
        if (!hasHouse)
            return;
        MainManager.Instance.ShowPelvoraApp();
        MainManager.Instance.ChangeRendering(true);
        m_stage.View.IsVisible = true;
        GUIController.SetCameraViewport(1, false);
    }

    // Beside the house the side panel reaches down to the edge of the window; below it, down to the status line.
    private void PlaceModes()
    {
        var hasHouse = MainManager.Instance.ShowsHouse;
        m_modeRect.Margin = new Thickness(0, hasHouse ? BarHeight : 0, 0, hasHouse && GUIController.IsLandscape ? 0 : StatusHeight);
    }

    /// <summary>Another project: its house, its values and the state of its capture, while the project side waits.</summary>
    private async Task ResetCompleteView(Projekt projekt, CancellationToken cancel)
    {
        using var init = MainManager.Instance.BeginInitPhase();
        try
        {
            if (m_showsHouse)
                await m_stage.Build();
            CameraAnimation.Instance.SetPortraitModus(!GUIController.IsLandscape);
            CameraAnimation.Instance.Forget();
            MessageHandler.Instance.RemoveAllHandlers();
            await OpenHaus(cancel);
            projekt.Status.SetBindings();
            projekt.Status.SetValues();
            EnterMode();
        }
        catch (Exception ex) when (ex is not OperationCanceledException)
        {
            Logger.Instance.Log_Error($"Fehler in ResetCompleteView ({projekt.UUID}): {ex}");
            m_project = null;
            HideView();
            MessageManager.ShowMessageBox(
                new I18n_String("Gebäude nicht geöffnet", "Building not opened"),
                new I18n_String(
                    "Das Gebäude des Projekts ließ sich nicht laden. Versuchen Sie es noch einmal; der Grund steht im Protokoll.",
                    "The building of the project could not be loaded. Please try again; the log tells the reason."),
                MessageBox.Type.OK);
        }
    }

    private async Task OpenHaus(CancellationToken cancel)
    {
        m_haus = DataManager.Instance.LoadHaus();
        if (m_showsHouse && MainManager.Instance.PelvoraApp is { } scene)
        {
            HouseManager.Instance.Open(scene, m_haus);
            HouseManager.Instance.onClickObject -= OnSceneObjectClicked;
            HouseManager.Instance.onClickObject += OnSceneObjectClicked;
        }

        m_modes.ForEach(mode => mode.ResetViewController());
        await m_haus.SetValues(cancel);
        DataManager.Instance.Current_Anlagentechnik?.SetValues();
        await FrameClock.Main.NextFrame(cancel);
        DataManager.Instance.Current_Bauteile?.SetValues();
        MessageHandler.Instance.SetHausGeschosse(Sender.Object, m_haus.Geschosse.Count);
        KvaroCalc.Start();
    }

    private void ShiftPicture(bool animated)
    {
        if (!m_showsHouse)
            return;
        var (window, covered) = (GUIController.CanvasSize, m_page?.Bounds.Size ?? default);
        var isBeside = GUIController.IsLandscape;
        var shift = m_page is null || window == default ? Vector2.Zero
            : (isBeside
                ? new Vector2((float)(-covered.Width / window.Width), 0)
                : new Vector2(0, (float)((covered.Height + StatusHeight - BarHeight) / window.Height)))
            - CameraAnimation.Instance.HousePlace;
        m_pictureShift.MoveTo(shift, animated);
        m_beschriftung.CoveredWidth = isBeside ? covered.Width : 0;
        m_controlPanel.ShiftModes(isBeside && m_page is SidePanel ? covered.Width : 0, animated);
    }

    private void OnPageResized(object? sender, SizeChangedEventArgs e) => ShiftPicture(animated: false);

    private void OnWindowResized() => ShiftPicture(animated: false);

    private void OnTurned()
    {
        CameraAnimation.Instance.SetPortraitModus(!GUIController.IsLandscape);
        PlaceModes();
        RegisterOrientationChange();
    }

    private void RegisterOrientationChange()
    {
        if (IsActive)
            OnOrientationChanged?.Invoke();
        else
            m_orientationChanged = !m_orientationChanged;
    }
}
