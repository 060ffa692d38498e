using Pelvora.Engine;

namespace Pelvora.Core;

/// <summary>The flags of the run, and the two roots of the 3D world.</summary>
public sealed class MainManager
{
    private const int LowMemoryMb = 512;

    private readonly List<Hold> m_sceneLocks = [];
    private readonly List<Hold> m_cameraLocks = [];
    private readonly List<Hold> m_initPhases = [];
    private bool m_initPhase;
    private bool m_lockRaycast;
    private bool m_lockRotation;
    private int m_cullingMask;

    public static MainManager Instance { get; } = new();

    public string Version { get; private set; } = "";

    public bool LowMemoryDevice { get; private set; }

    /// <summary>A project is being loaded: writing a value then leaves the project's edit stamp alone.
    /// True while set here or while anybody holds a <see cref="BeginInitPhase"/>.</summary>
    public bool InitPhase
    {
        get => m_initPhase || m_initPhases.Count > 0;
        set => m_initPhase = value;
    }

    /// <summary>Touches must not turn the 3D camera. True while set here or while anybody holds a <see cref="LockCamera"/>.</summary>
    public bool LockRotation
    {
        get => m_lockRotation || m_cameraLocks.Count > 0;
        set => m_lockRotation = value;
    }

    /// <summary>Taps must not pick objects of the 3D scene. True while set here or while anybody holds a <see cref="LockScene"/>.</summary>
    public bool LockRaycast
    {
        get => m_lockRaycast || m_sceneLocks.Count > 0;
        set => m_lockRaycast = value;
    }

    public bool TutorialActive { get; set; }

    /// <summary>The building is captured beside its house in 3D. Otherwise, with 3D switched off or on a device that cannot draw it,
    /// the pages fill the window. Decided whenever a building is entered.</summary>
    public bool ShowsHouse { get; set; } = true;

    public AppGlobal.ApplicationState ApplicationState => AppGlobal.ApplicationState.Instance;

    /// <summary>The root of the parametric house with its camera, light and garden; none before the scene is built.</summary>
    public SceneObject? PelvoraApp { get; private set; }

    /// <summary>The root of the floor-plan editor.</summary>
    public SceneObject? Raumerfassung { get; private set; }

    private static Camera? MainCamera => Camera.Main;

    public void InitManager()
    {
        Version = typeof(MainManager).Assembly.GetName().Version!.ToString();
        LowMemoryDevice = Device.Current.SystemMemoryMb < LowMemoryMb;
        ApplicationState.AppVersion = AppGlobal.AppVersion.PelvoraApp;
        TutorialActive = false;
    }

    /// <summary>Called when the scene has been built; it is drawn only once the 3D view is entered.</summary>
    public void TakeScene(World world)
    {
        PelvoraApp = world.Find("PelvoraApp");
        Raumerfassung = world.Find("Raumerfassung");
        if (MainCamera is { } camera)
            m_cullingMask = camera.CullingMask;
        SetRoots();
    }

    public void ShowPelvoraApp()
    {
        ApplicationState.AppState = AppGlobal.AppState.Geometrie3D;
        if (PelvoraApp?.GetInChildren<Camera>() is { } camera)
            camera.Enabled = true;
        SetRoots();
    }

    /// <summary>The project screens cost no 3D drawing: the camera then sees nothing.</summary>
    public void ChangeRendering(bool active)
    {
        if (MainCamera is { } camera)
            camera.CullingMask = active ? m_cullingMask : 0;
    }

    public void Vibrate()
    {
        if (SettingsManager.Instance.Vibration)
            Device.Current.Vibrate();
    }

    /// <summary>Keeps taps from the 3D scene until the holder lets go, however many others hold it too.</summary>
    public IDisposable LockScene() => new Hold(m_sceneLocks);

    /// <summary>Keeps the 3D camera from being turned until the holder lets go, however many others hold it too.</summary>
    public IDisposable LockCamera() => new Hold(m_cameraLocks);

    /// <summary>What is written until the holder lets go is no edit of the open project.</summary>
    public IDisposable BeginInitPhase() => new Hold(m_initPhases);

    private void SetRoots()
    {
        if (Raumerfassung is not null)
            Raumerfassung.IsActive = false;
        if (PelvoraApp is not null)
            PelvoraApp.IsActive = true;
    }

    private sealed class Hold : IDisposable
    {
        private readonly List<Hold> m_holds;

        public Hold(List<Hold> holds)
        {
            m_holds = holds;
            holds.Add(this);
        }

        public void Dispose() => m_holds.Remove(this);
    }
}
