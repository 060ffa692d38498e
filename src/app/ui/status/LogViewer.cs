/*
 * Shows the text of Logger.GetLog, read once at opening, in a centred popup that follows the
 * window's size. s_open allows one popup at a time, and OnDestroyed clears it, ends the size
 * subscription and releases the camera lock.
 */
using Avalonia.Automation;
using Avalonia.Controls;
using Pelvora.Core;
using Pelvora.KVARONativeLib;
using static Pelvora.Ui.PopUpManager;

namespace Pelvora.Ui;

/// <summary>The error log of the day, over most of the window.</summary>
internal static class LogViewer
{
    private const double ShareOfWindow = 0.8;

    private static PopUp? s_open;

    /// <summary>The 3D camera stands still as long as the log is open.</summary>
    public static void Open()
    {
        if (s_open is not null)
            return;

        var text = new SelectableTextBlock { Text = Logger.Instance.GetLog(), Classes = { "log" } };
        AutomationProperties.SetName(text, "Log");
        var cameraLock = MainManager.Instance.LockCamera();
        GUIController.OnSizeChanged += Resize;
        s_open = ShowCustomPanel(text, PopUpPosition.Center, PopUpStyle.OK, ButtonPosition.Bottom, new I18n_String("Log"));
        s_open.OnDestroyed += () =>
        {
            s_open = null;
            GUIController.OnSizeChanged -= Resize;
            cameraLock.Dispose();
        };
        // OnSizeChanged tells only of later changes, so the first size is set by hand.
        Resize();

        void Resize()
        {
            text.Width = GUIController.CanvasSize.Width * ShareOfWindow;
            // The frame counts towards the share: on a canvas 1000 high, text and frame together
            // take at least 800.
            text.MinHeight = GUIController.CanvasSize.Height * ShareOfWindow - PopUpFrame.HeightBesideContent;
        }
    }
}
