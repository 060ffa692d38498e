using Avalonia.Controls;

namespace Pelvora.Ui;

/// <summary>Keeps touches and keys from everything below the pop-ups, until as many callers allow them again as forbade them.</summary>
public static class InputDisabler
{
    private static int s_disableCount;
    private static Cover? s_cover;

    public static void Disable()
    {
        if (++s_disableCount > 1 || TopLayer.Current is not { } layer)
            return;
        s_cover = new Cover();
        s_cover.ShowIn(layer);
    }

    public static void Enable()
    {
        if (s_disableCount == 0 || --s_disableCount > 0)
            return;
        if (s_cover?.Parent is Panel layer)
            layer.Children.Remove(s_cover);
        s_cover = null;
    }

    private sealed class Cover : ModalLayer
    {
        public Cover()
        {
            ZIndex = TopLayer.Locked;
            Focusable = true;
            FocusAdorner = null;
            // Takes the back key, too.
            _ = new HardwareButton(this, BackKeyLevel.Overlay);
        }

        protected override Control Resting => this;
    }
}
