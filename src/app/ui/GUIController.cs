using Avalonia;
using Avalonia.Controls;
using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>One side of the program: the project screens, the 3D view with its controls, or the floor-plan editor.</summary>
public interface IGuiCanvas
{
    bool IsActive { get; }

    /// <summary>Shows a control above the side's screens until it is taken away again.</summary>
    void AddGUICompontent(Control element);
}

/// <summary>
/// The root of the user interface: it knows the size and orientation of the window, in canvas units, and which side of
/// the program is on show.
/// </summary>
public static partial class GUIController
{
    private static readonly List<Action> s_orientationHandlers = [];

    /// <summary>Wider than high. A square window counts as portrait.</summary>
    public static bool IsLandscape { get; private set; }

    public static Size CanvasSize { get; private set; }

    public static double ScaleFactor => DpCanvasScaler.ScaleFactor;

    /// <summary>Portrait and landscape have swapped. Handlers of something destroyed are dropped, never called.</summary>
    public static event Action OnOrientationChanged
    {
        add => s_orientationHandlers.Add(value);
        remove => s_orientationHandlers.Remove(value);
    }

    /// <summary>Any change of the canvas size, also without a turn.</summary>
    public static event Action? OnSizeChanged;

    /// <summary>Somebody wants back to the project screens; with true to the list of all projects.</summary>
    public static event Action<bool>? OnProjectViewRequested;

    /// <summary>The side on show gets the control; the projects go last.</summary>
    public static IGuiCanvas? ActiveCanvas => new[] { SceneCanvas, RaumCanvas, ProjectCanvas }.FirstOrDefault(canvas => canvas is { IsActive: true });

    public static IGuiCanvas? SceneCanvas { get; set; }

    /// <summary>The floor-plan editor.</summary>
    public static IGuiCanvas? RaumCanvas { get; set; }

    public static IGuiCanvas? ProjectCanvas { get; set; }

    /// <summary>The project side, on whose <see cref="ContainerController.NavigationController"/> every screen stands.</summary>
    public static ContainerController? ProjectController => ProjectCanvas as ContainerController;

    /// <summary>Leaves the 3D view for the open project, or for the list of all.</summary>
    public static void ShowProjectView(bool returnToRoot) => OnProjectViewRequested?.Invoke(returnToRoot);

    public static void AddGUIComponent(Control element) => ActiveCanvas?.AddGUICompontent(element);

    /// <summary>The window tells its size in canvas units, once at the start and at every change.</summary>
    public static void Resize(Size canvas)
    {
        if (canvas == CanvasSize)
            return;

        var isFirst = CanvasSize == default;
        var wasLandscape = IsLandscape;
        CanvasSize = canvas;
        IsLandscape = canvas.Width > canvas.Height;
        OnSizeChanged?.Invoke();
        if (!isFirst && wasLandscape != IsLandscape)
            RaiseOrientationChanged();
    }

    private static void RaiseOrientationChanged()
    {
        s_orientationHandlers.RemoveAll(IsDead);
        foreach (var handler in s_orientationHandlers.ToArray())
        {
            // A handler may destroy those behind it.
            if (!IsDead(handler))
                handler();
        }
    }

    private static bool IsDead(Action handler) => handler.Target is ILifetime { IsDestroyed: true } or Engine.Component { Object: null or { IsDestroyed: true } };
}
