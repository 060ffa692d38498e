/*
 * Creates one instance of each concrete IGalleryPage class in this assembly, through its
 * parameterless constructor, and lists them by title. Choosing a page calls its Create and puts
 * the result into Page. So page objects live as long as the window, while their controls are built
 * anew at each change of selection.
 */
using Avalonia.Controls;
using Pelvora.Engine;
using Pelvora.Ui;

namespace Pelvora.Bench.Gallery;

internal sealed partial class GalleryWindow : Window
{
    private readonly ClockPump m_pump;
    private IGalleryPage? m_shown;

    public GalleryWindow(string? firstPage, int displaySize)
    {
        InitializeComponent();
        DpCanvasScaler.TargetDPIIndex = displaySize;
        GuiRoot.SizeChanged += (_, e) => GUIController.Resize(e.NewSize);
        m_pump = new ClockPump(this, FrameClock.Main);

        var pages = typeof(GalleryWindow).Assembly.GetTypes()
            .Where(type => type is { IsClass: true, IsAbstract: false } && type.IsAssignableTo(typeof(IGalleryPage)))
            .Select(type => (IGalleryPage)Activator.CreateInstance(type, nonPublic: true)!)
            .OrderBy(page => page.Title, StringComparer.CurrentCulture)
            .ToList();
        Pages.ItemsSource = pages;
        Pages.SelectionChanged += (_, _) => Open();
        Pages.SelectedItem = pages.Find(page => page.Title.Equals(firstPage, StringComparison.CurrentCultureIgnoreCase)) ?? pages.FirstOrDefault();
        Open();
    }

    public Control? Shown => Page.Child;

    private void Open()
    {
        // Setting the selection in the constructor can already run Open through the event; this
        // test makes the direct call after it harmless, and also covers an empty list, where both
        // sides are null.
        if (Pages.SelectedItem == m_shown)
            return;
        m_shown = Pages.SelectedItem as IGalleryPage;
        Page.Child = m_shown?.Create();
    }

    protected override void OnClosed(EventArgs e)
    {
        m_pump.Dispose();
        base.OnClosed(e);
    }
}
