/*
 * Queues notices and shows them one after another. Show enqueues, cuts short the stay of the
 * current notice and starts ShowAll unless it already runs; ShowAll then empties the queue through
 * TryShow, which logs failures so that one failing notice does not stop the rest. The queue and
 * the flags are static and unlocked, so Show has to be called on the user-interface thread.
 */
using Avalonia;
using Avalonia.Animation;
using Avalonia.Automation;
using Avalonia.Controls;
using Avalonia.Layout;
using Avalonia.Media;
using Pelvora.Core;
using Pelvora.Engine;
using Pelvora.KVARONativeLib;

namespace Pelvora.Ui;

/// <summary>Short notices near the lower edge of the window, one at a time; a waiting one shortens the one before it.</summary>
public static class Toast
{
    /// <summary>
    /// Length of the opacity transition and of the waits for it; if they differed, a notice would
    /// be removed before its fade ends or linger after it.
    /// </summary>
    private const double FadeSeconds = 0.5;
    private const double SHORT_DURATION = 2;
    private const double LONG_DURATION = 4;
    private const double RoomBeside = 100;

    private static readonly Queue<ToastMessage> s_waiting = new();
    private static CancellationTokenSource? s_staying;
    private static bool s_isShowing;

    /// <summary>Of the next notice.</summary>
    public static int DistanceFromBottom { private get; set; } = 100;

    public static void Show(string message, bool shortDuration = true)
    {
        s_waiting.Enqueue(new ToastMessage(message, shortDuration));
        // Null unless a notice is in its full stay; one still fading in finds the queue filled
        // afterwards and skips its stay.
        s_staying?.Cancel();
        if (!s_isShowing)
            GlobalMonobehaviour.Instance.Start("showing a notice", ShowAll);
    }

    private static async Task ShowAll(CancellationToken cancel)
    {
        s_isShowing = true;
        try
        {
            while (s_waiting.TryDequeue(out var toast))
                await TryShow(toast, cancel);
        }
        finally
        {
            // Also after a cancellation, so that the next Show can start the loop again; notices
            // still queued are shown then.
            s_isShowing = false;
        }
    }

    private static async Task TryShow(ToastMessage toast, CancellationToken cancel)
    {
        try
        {
            await Show(toast, cancel);
        }
        catch (Exception ex) when (ex is not OperationCanceledException)
        {
            // Only into the log: other errors are told by a notice, and this one would ask for the next without end.
            Logger.Instance.Log_Error("Fehler in showing a notice: " + ex);
        }
    }

    private static async Task Show(ToastMessage toast, CancellationToken cancel)
    {
        // The notice has left the queue by now, so without a layer it is dropped.
        if (TopLayer.Current is not { } layer)
            return;

        var notice = Create(toast.Message);
        try
        {
            layer.Children.Add(notice);
            notice.Opacity = 1;
            await FrameClock.Main.Delay(FadeSeconds, cancel);
            // A short notice on its own takes 0.5 + 2 + 0.5 = 3 seconds, a long one 5, and one
            // with another already waiting 1.
            if (s_waiting.Count == 0)
                await Stay(toast.ShortDuration ? SHORT_DURATION : LONG_DURATION, cancel);
            notice.Opacity = 0;
            await FrameClock.Main.Delay(FadeSeconds, cancel);
        }
        finally
        {
            layer.Children.Remove(notice);
        }
    }

    // Ends early when the next notice arrives.
    private static async Task Stay(double seconds, CancellationToken cancel)
    {
        using var staying = s_staying = CancellationTokenSource.CreateLinkedTokenSource(cancel);
        try
        {
            await FrameClock.Main.Delay(seconds, staying.Token);
        }
        catch (OperationCanceledException) when (!cancel.IsCancellationRequested)
        {
            // The next notice waits.
        }
        finally
        {
            // Runs before the using disposes the source, so Show does not cancel a disposed one.
            s_staying = null;
        }
    }

    private static Border Create(string message)
    {
        var text = new TextBlock { Text = message, TextWrapping = TextWrapping.Wrap };
        AutomationProperties.SetLiveSetting(text, AutomationLiveSetting.Polite);
        // DistanceFromBottom is read here, when the notice's turn comes, so a change also reaches
        // notices that are already queued.
        return new Border
        {
            Classes = { "toast" },
            Child = text,
            ZIndex = TopLayer.Toasts,
            Opacity = 0,
            IsHitTestVisible = false,
            HorizontalAlignment = HorizontalAlignment.Center,
            VerticalAlignment = VerticalAlignment.Bottom,
            Margin = new Thickness(RoomBeside / 2, 0, RoomBeside / 2, DistanceFromBottom),
            Transitions = [new DoubleTransition { Property = Visual.OpacityProperty, Duration = TimeSpan.FromSeconds(FadeSeconds) }],
        };
    }

    private readonly record struct ToastMessage(string Message, bool ShortDuration);
}
