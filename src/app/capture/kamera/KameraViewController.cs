using Avalonia.Controls;
using Pelvora.Core;
using Pelvora.Scene;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Capture;

/// <summary>Shows the captured house with its summary, lets the user fly around it, or turns it by itself. Nothing is entered here.</summary>
public sealed class KameraViewController : SceneBaseController
{
    private readonly KameraBar m_bar = new();
    private readonly SummaryPanel m_summaryPanel = new();
    private readonly CameraControl m_cameraControl = new();
    private readonly FPS m_fps;
    private readonly SummarySettings m_SumSettings = new();
    private KameraViewMode m_activeMode = KameraViewMode.Summary;

    /// <param name="countFrames">The pictures of the house drawn so far.</param>
    public KameraViewController(Func<int> countFrames)
        : base(SceneMode.Kamera, AppGlobal.AppState.Kamera3D, new("In den Kamera-Modus gewechselt", "Changed to camera-mode"), 320)
    {
        m_fps = new FPS(countFrames);
        m_summaryPanel.IsVisible = false;
        m_summaryPanel.ChangeLayout();
        foreach (var control in (Control[])[m_cameraControl, m_fps, m_bar])
            AnchorPanel.Fill(control);
        Area.Children.AddRange([m_summaryPanel, m_cameraControl, m_fps, m_bar]);

        Area.SizeChanged += (_, size) => m_bar.Place(size.NewSize.Width);
        m_bar.OnValueChanged += ChangeKameramode;
        HideAll();
    }

    public enum KameraViewMode
    {
        None = 0,
        Summary = 1,
        FreeRide = 2,
        Presentation = 3,
    }

    private static CameraAnimation Rides => CameraAnimation.Instance;

    public override void SetActive(bool active)
    {
        base.SetActive(active);
        // The user's fingers would turn the camera on its rides.
        MainManager.Instance.LockRotation = active;
        var hasHouse = MainManager.Instance.ShowsHouse;
        m_SidePanel.SetVisible(!hasHouse);
        m_bar.IsVisible = hasHouse;
        HideAll();
        if (active && hasHouse)
            ActivateMode(m_activeMode);
        else if (active)
        {
            // There is no camera. What was said of the mode before is no longer true either.
            Statusbar.Instance.Log("", StatusType.None);
            m_SumSettings.ResetContent();
        }
    }

    /// <summary>Shows the house in another way, as the bar does.</summary>
    public void ChangeKameramode(KameraViewMode mode)
    {
        m_activeMode = mode;
        HideAll();
        ActivateMode(mode);
    }

    public override void ChangeLayout()
    {
        base.ChangeLayout();
        m_summaryPanel.ChangeLayout();
        if (!MainManager.Instance.ShowsHouse)
            return;
        Rides.CamActionDone -= camAction_ready;
        Rides.StartInfoCam();
    }

    public override void ResetCamera()
    {
    }

    public override void CheckObjectClick(HausTeil teil)
    {
    }

    /// <summary>Beside the house the summary lies over it, and there is no page to open.</summary>
    internal override void ActivateEnd(bool first)
    {
        if (!MainManager.Instance.ShowsHouse)
            base.ActivateEnd(first);
    }

    protected override IEnumerable<CapturePage> CreatePages() => [m_SumSettings];

    private void ActivateMode(KameraViewMode mode)
    {
        m_bar.SetValue(mode);
        switch (mode)
        {
            case KameraViewMode.Summary:
                m_summaryPanel.SetActive(true);
                m_parentSceneController.ShiftPicture(m_summaryPanel.Sheet, animated: true);
                Rides.StartInfoCam();
                Tell(AppGlobal.GUIState3D.Cam_Summary, new("In den Zusammenfassungs-Modus gewechselt (Zusammenfassung ist scrollbar)",
                    "Changed to summary-mode (summary is scrollable)"));
                break;
            case KameraViewMode.FreeRide:
                m_cameraControl.IsVisible = true;
                Rides.StartFreeRideMode();
                Tell(AppGlobal.GUIState3D.Cam_FreeRide, new("In den Freifahrts-Modus gewechselt", "Changed to freeride-mode"));
                break;
            case KameraViewMode.Presentation:
                m_fps.SetActive(true);
                Rides.CamActionDone += camAction_ready;
                Rides.StartGeometrieCam();
                Tell(AppGlobal.GUIState3D.Cam_Presentation, new("In den Präsentations-Modus gewechselt", "Changed to presentation-mode"));
                break;
        }
    }

    private static void Tell(AppGlobal.GUIState3D state, I18n_String message)
    {
        AppGlobal.ApplicationState.Instance.GUIState3D = state;
        Statusbar.Instance.Log(message.Current, StatusType.Info);
    }

    /// <summary>What belongs to one of the three ways, and the rotation that one of them still waits for.</summary>
    private void HideAll()
    {
        Rides.CamActionDone -= camAction_ready;
        if (m_summaryPanel.IsVisible)
            m_parentSceneController.ShiftPicture(null, animated: true);
        m_summaryPanel.SetActive(false);
        m_cameraControl.IsVisible = false;
        m_fps.SetActive(false);
    }

    // The house is in view: from now on it turns.
    private void camAction_ready(object? sender, EventArgs e)
    {
        Rides.CamActionDone -= camAction_ready;
        Rides.StartAutoRotate();
    }
}
