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

/// <summary>The 3D view of a project: the house in its garden, and everything that lies over it.</summary>
public sealed partial class SceneController : Panel, ISceneSide
{
    private readonly SceneStage m_stage;
    private readonly AnchorPanel m_contentRect = new() { Name = "Content" };
    private readonly SceneControlPanel m_controlPanel = new();
    private Projekt? m_project;
    private Haus? m_haus;
    private bool m_orientationChanged;

    public SceneController(SceneStage stage)
    {
        m_stage = stage;
        IsVisible = false;
        Children.Add(m_contentRect);
        AddGUICompontent(m_controlPanel);
        m_controlPanel.OnBackClicked += OnBackButtonClicked;
        m_controlPanel.OnResetClicked += OnResetButtonClicked;
        new HardwareButton(this, BackKeyLevel.Screen).OnHardwareBackButtonClicked += OnBackButtonClicked;
        SceneInput.Listen(stage.View);
    }

    /// <summary>The window was turned while the scene is shown, or had been turned when it is shown again.</summary>
    public event Action? OnOrientationChanged;

    public bool IsActive => IsVisible;

    public async Task<I18n_String?> FindHindrance()
    {
        if (!SettingsManager.Instance.Erfassung3D)
        {
            return new I18n_String("Die 3D-Erfassung ist ausgeschaltet. Sie können sie in den Einstellungen einschalten.",
                "3D capture is switched off. You can switch it on in the settings.");
        }

        return await m_stage.Prepare() ? null : new I18n_String(
            "Dieses Gerät kann keine 3D-Ansicht zeigen. Projektdaten, Fotos und Notizen können Sie weiter bearbeiten.",
            "This device cannot show a 3D view. You can go on editing project data, photos and notes.");
    }

    public void ShowView(Projekt projekt)
    {
        IsVisible = true;
        m_controlPanel.ShowName(projekt.Bezeichnung);
        MainManager.Instance.ShowPelvoraApp();
        MainManager.Instance.ChangeRendering(true);
        m_stage.View.IsVisible = true;
        GUIController.SetCameraViewport(1, false);
        Statusbar.Instance.SetParent(m_controlPanel.StatusPlace);
        if (m_orientationChanged)
            RegisterOrientationChange();
        m_orientationChanged = false;

        // Another project may have been opened meanwhile, and closed the house of this one.
        if (projekt == m_project && m_haus == DataManager.Instance.Current_Haus)
        {
            projekt.Status.SetBindings();
            return;
        }

        (m_project, m_haus) = (projekt, null);
        GlobalMonobehaviour.Instance.Start("opening a house", cancel => ResetCompleteView(projekt, cancel));
    }

    public void HideView()
    {
        IsVisible = false;
        m_stage.View.IsVisible = false;
        SceneInput.Clear();
        AppGlobal.ApplicationState.Instance.GUIState3D = AppGlobal.GUIState3D.None;
    }

    /// <summary>A control without anchors of its own covers the whole view.</summary>
    public void AddGUICompontent(Control element)
    {
        (element.Parent as Panel)?.Children.Remove(element);
        if (!element.IsSet(AnchorPanel.AnchorMinProperty))
            AnchorPanel.Fill(element);
        m_contentRect.Children.Add(element);
    }

    protected override void OnAttachedToVisualTree(VisualTreeAttachmentEventArgs e)
    {
        base.OnAttachedToVisualTree(e);
        GUIController.OnOrientationChanged += OnTurned;
    }

    protected override void OnDetachedFromVisualTree(VisualTreeAttachmentEventArgs e)
    {
        GUIController.OnOrientationChanged -= OnTurned;
        base.OnDetachedFromVisualTree(e);
    }

    /// <summary>Another project: its house, its values and the state of its capture, while the project side waits.</summary>
    private async Task ResetCompleteView(Projekt projekt, CancellationToken cancel)
    {
        using var init = MainManager.Instance.BeginInitPhase();
        try
        {
            await m_stage.Build();
            CameraAnimation.Instance.SetPortraitModus(!GUIController.IsLandscape);
            CameraAnimation.Instance.Forget();
            MessageHandler.Instance.RemoveAllHandlers();
            await OpenHaus(cancel);
            projekt.Status.SetBindings();
            projekt.Status.SetValues();
            CameraAnimation.Instance.StartGeometrieCam();
            // The values have left their own lines there.
            Statusbar.Instance.Log(new I18n_String("Gebäude geladen", "Building loaded").Current, StatusType.Info);
        }
        catch (Exception ex) when (ex is not OperationCanceledException)
        {
            Logger.Instance.Log_Error($"Fehler in ResetCompleteView ({projekt.UUID}): {ex}");
            m_project = null;
            HideView();
            MessageManager.ShowMessageBox(
                new I18n_String("Gebäude nicht geöffnet", "Building not opened"),
                new I18n_String("Das Gebäude des Projekts ließ sich nicht laden. Versuchen Sie es noch einmal; der Grund steht im Protokoll.",
                    "The building of the project could not be loaded. Please try again; the log tells the reason."),
                MessageBox.Type.OK);
        }
    }

    private async Task OpenHaus(CancellationToken cancel)
    {
        m_haus = DataManager.Instance.LoadHaus();
        if (MainManager.Instance.PelvoraApp is { } scene)
            HouseManager.Instance.Open(scene, m_haus);
        await m_haus.SetValues(cancel);
        DataManager.Instance.Current_Anlagentechnik?.SetValues();
        await FrameClock.Main.NextFrame(cancel);
        DataManager.Instance.Current_Bauteile?.SetValues();
        MessageHandler.Instance.SetHausGeschosse(Sender.Object, m_haus.Geschosse.Count);
        KvaroCalc.Start();
    }

    private void OnResetButtonClicked() => CameraAnimation.Instance.StartGeometrieCam();

    private void OnTurned()
    {
        CameraAnimation.Instance.SetPortraitModus(!GUIController.IsLandscape);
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
