using Avalonia;
using Avalonia.Controls;
using Pelvora.Ui;

namespace Pelvora.Photos;

/// <summary>The note of a capture page, on a sheet beside the page.</summary>
public sealed partial class NotizEditSceneView : ContentView
{
    private const double SceneBarHeight = 40;

    private readonly SidePanel? m_panel;

    // For the XAML preview.
    public NotizEditSceneView()
        : this(null)
    {
    }

    /// <param name="panel">The panel of the page, which stays in view where it stands beside the house.</param>
    public NotizEditSceneView(SidePanel? panel)
    {
        InitializeComponent();
        m_panel = panel;
    }

    protected override void OnAttachedToVisualTree(VisualTreeAttachmentEventArgs e)
    {
        base.OnAttachedToVisualTree(e);
        m_panel?.SizeChanged += OnPanelSizeChanged;
        LeavePanelFree();
    }

    protected override void OnDetachedFromVisualTree(VisualTreeAttachmentEventArgs e)
    {
        m_panel?.SizeChanged -= OnPanelSizeChanged;
        base.OnDetachedFromVisualTree(e);
    }

    private void OnPanelSizeChanged(object? sender, SizeChangedEventArgs e) => LeavePanelFree();

    private void LeavePanelFree() =>
        Sheet.Margin = new Thickness(0, SceneBarHeight, m_panel is { Bounds: { X: > 0, Width: var width } } ? width : 0, 0);
}
