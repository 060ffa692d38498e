using Avalonia.Controls;
using Avalonia.Layout;

namespace Pelvora.Ui;

/// <summary>A scroll view whose content begins at the top and takes the full width.</summary>
public class ScrollPanel : ScrollViewer
{
    protected override Type StyleKeyOverride => typeof(ScrollViewer);

    public void SetContentPanel(Control innerPanel)
    {
        innerPanel.VerticalAlignment = VerticalAlignment.Top;
        Content = innerPanel;
        ScrollToHome();
    }
}
