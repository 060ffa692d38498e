using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;
using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>
/// Scales a root canvas so that one canvas unit has the same physical size on every screen; the user's display size
/// chooses one of five steps. All canvases follow at once.
/// </summary>
public sealed class DpCanvasScaler : LayoutTransformControl
{
    private const double FallbackScreenDpi = 96;

    // Target densities of the five display sizes: shares of the screen's own on a desktop, fixed ones elsewhere.
    private static readonly double[] DesktopShares = [1.3, 1.15, 1, 0.85, 0.7];
    private static readonly double[] DeviceTargets = [240, 200, 180, 160, 120];

    private static double s_targetDpi = 180;

    private static event Action? Changed;

    public static int TargetDPIIndex
    {
        set
        {
            var isStep = value is >= 0 and < 5;
            TargetDPI = Device.Current.IsDesktop
                ? ScreenDpi * (isStep ? DesktopShares[value] : 1)
                : isStep ? DeviceTargets[value] : 180;
        }
    }

    public static double TargetDPI
    {
        set
        {
            s_targetDpi = value;
            Changed?.Invoke();
        }
    }

    /// <summary>Screen units per canvas unit, rounded to one decimal.</summary>
    public static double ScaleFactor => Math.Round(ScreenDpi / s_targetDpi, 1, MidpointRounding.ToEven);

    /// <summary>Screen units that a finger may slip before a tap becomes a drag.</summary>
    public static double DragThreshold => Math.Round(15 * ScaleFactor, MidpointRounding.ToEven);

    private static double ScreenDpi => Device.Current.ScreenDpi > 0 ? Device.Current.ScreenDpi : FallbackScreenDpi;

    protected override void OnAttachedToVisualTree(VisualTreeAttachmentEventArgs e)
    {
        base.OnAttachedToVisualTree(e);
        Changed += Handle;
        Handle();
    }

    protected override void OnDetachedFromVisualTree(VisualTreeAttachmentEventArgs e)
    {
        Changed -= Handle;
        base.OnDetachedFromVisualTree(e);
    }

    private void Handle()
    {
        var scale = ScaleFactor;
        if (LayoutTransform is not ScaleTransform current || current.ScaleX != scale)
            LayoutTransform = scale == 1 ? null : new ScaleTransform(scale, scale);
    }
}
