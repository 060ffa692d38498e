using Avalonia.Controls;
using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>
/// Tells that a long operation runs, and keeps everything below from being used. One is up at a time; whoever asks
/// meanwhile leaves the first one, with its message, in place.
/// </summary>
public static class LoadingScreen
{
    private static Shown? s_shown;

    public static bool IsActive => s_shown is not null;

    /// <summary>Dispose the result to hide what this call has shown, also when the operation fails:
    /// <c>using var loading = LoadingScreen.Show(…);</c></summary>
    public static IDisposable Show(string message = "", string title = "") =>
        Show(TopLayer.Current, new LoadingIndicator(message, title, isSlim: false), MainManager.Instance.LockScene());

    /// <summary>Covers one panel only, and leaves the 3D scene free.</summary>
    /// <param name="slim">Without the card around the ring.</param>
    public static IDisposable ShowCustom(Panel parent, bool slim = false, string message = "") =>
        Show(parent, new LoadingIndicator(message, "", slim), null);

    public static void UpdateMessage(string message) => s_shown?.Indicator.ShowMessage(message);

    public static void Hide() => s_shown?.Dispose();

    private static IDisposable Show(Panel? parent, LoadingIndicator indicator, IDisposable? sceneLock)
    {
        var shown = new Shown(indicator, sceneLock);
        if (IsActive)
        {
            shown.Dispose();
            return shown;
        }

        s_shown = shown;
        if (parent is not null)
            indicator.ShowIn(parent);
        return shown;
    }

    private sealed class Shown(LoadingIndicator indicator, IDisposable? sceneLock) : IDisposable
    {
        public LoadingIndicator Indicator => indicator;

        public void Dispose()
        {
            sceneLock?.Dispose();
            (indicator.Parent as Panel)?.Children.Remove(indicator);
            if (s_shown == this)
                s_shown = null;
        }
    }
}
