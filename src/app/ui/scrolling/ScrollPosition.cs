using Avalonia.Controls;

namespace Pelvora.Ui;

/// <summary>Scrolls to either end, also of what has just been added.</summary>
public static class ScrollPosition
{
    public static void ScrollToTop(this ScrollViewer? scroll) => scroll?.ScrollToHome();

    public static void ScrollToBottom(this ScrollViewer? scroll)
    {
        scroll?.UpdateLayout();
        scroll?.ScrollToEnd();
    }
}
