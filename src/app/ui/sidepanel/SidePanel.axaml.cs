using Avalonia.Controls;
using Avalonia.LogicalTree;
using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>
/// The data-entry area beside the 3D view: a column of page buttons at the right edge, and the chosen page that slides in
/// with it. Without the 3D view it covers everything and stays open.
/// </summary>
public sealed partial class SidePanel : UserControl
{
    private const double ColumnWidth = 60;

    private readonly AnchorPanel m_canvasRect;
    private readonly List<(SidePanelContent Content, SidePanelButton Button)> m_pages = [];
    private (SidePanelContent Content, SidePanelButton Button)? m_active;

    // For the XAML preview.
    public SidePanel()
        : this(new AnchorPanel(), 320, "")
    {
    }

    public SidePanel(AnchorPanel parent, double contentWidth, string name)
    {
        InitializeComponent();
        (m_canvasRect, ContentWidth, Name) = (parent, contentWidth, "SidePanel" + name);
        m_slideIn = new ControlFadeIn(this);
        m_slideIn.OnFinished += OnOpened;
        m_slideOut = new ControlFadeOut(this);
        m_slideOut.OnFinished += OnClosed;
        m_spacing = new GridSpacingChange(ButtonPanel);
        m_column = new ColorTransition(ButtonPanelImage, Border.BackgroundProperty) { StepPercentage = Speed };
        m_backKey = new HardwareButton(this, BackKeyLevel.Panel) { IsEnabled = false };
        m_backKey.OnHardwareBackButtonClicked += () => HidePanel(true);
        parent.Children.Add(this);
        OnOrientationChanged();
    }

    /// <summary>A page became the visible one.</summary>
    public event Action<EnumClasses.ProgrammKontext>? OnPanelActivated;

    /// <summary>A page stopped being the visible one.</summary>
    public event Action<EnumClasses.ProgrammKontext>? OnPanelDeactivated;

    public event Action? OnStatusChanged;

    public double ContentWidth { get; }

    public EnumClasses.ProgrammKontext ActiveProgrammKontextTyp =>
        m_active?.Content.ProgrammKontextTyp ?? EnumClasses.ProgrammKontext.None;

    /// <summary>Adds a page and its button. A page stays as long as the panel.</summary>
    public void AddSidePanelContent(SidePanelContent page)
    {
        var button = new SidePanelButton(ButtonPanel, page.ButtonIcon, page.ButtonIconColor, page.Title, page.ProgrammKontextTyp);
        button.SetStatus(EnumClasses.Status.Teilweise);
        button.OnClicked += OnSidePanelButtonClicked;
        page.OnCloseButtonClicked += OnSidePanelCloseButtonClicked;
        InactiveContainer.Children.Add(page.Content);
        m_pages.Add((page, button));
    }

    /// <summary>Shows the page of the context; opens the panel when it is closed.</summary>
    public void ActivateContent(EnumClasses.ProgrammKontext context)
    {
        if (m_active?.Button.ProgrammKontextTyp == context && !m_slideOut.IsRunning)
            return;
        if (FindPage(context) is { } page)
            ShowPage(page);
        else
            m_active?.Button.SetSelected(false);
    }

    /// <summary>Makes the first page the visible one again, without a word to anybody.</summary>
    public void ResetProgrammKontext()
    {
        if (m_active is null)
            return;
        ParkActivePage();
        PlacePage(m_pages[0], false);
    }

    public void SetVisible(bool visible)
    {
        foreach (var (_, button) in m_pages)
            button.SetVisible(visible);
    }

    public void SetStatus(EnumClasses.Status status, EnumClasses.ProgrammKontext context)
    {
        if (FindPage(context)?.Button.SetStatus(status) == true)
            OnStatusChanged?.Invoke();
    }

    /// <summary>Critical as soon as one page is, complete only when all are.</summary>
    public EnumClasses.Status CheckTotalStatus()
    {
        if (m_pages.Exists(page => page.Button.CurrentStatus == EnumClasses.Status.Kritisch))
            return EnumClasses.Status.Kritisch;
        return m_pages.TrueForAll(page => page.Button.CurrentStatus == EnumClasses.Status.Vollständig)
            ? EnumClasses.Status.Vollständig
            : EnumClasses.Status.Teilweise;
    }

    public void SetButtonImage(EnumClasses.ProgrammKontext context, Sprite? sprite) => FindPage(context)?.Button.SetImage(sprite);

    /// <summary>The first control of that type in the pages, in their order.</summary>
    public T? FindScript<T>()
        where T : Control =>
        m_pages.SelectMany(page => page.Content.Content.GetSelfAndLogicalDescendants()).OfType<T>().FirstOrDefault();

    /// <summary>Pages drop notes and photos that the open project no longer holds.</summary>
    public void CheckNoteAndImage()
    {
        foreach (var (content, _) in m_pages)
        {
            content.CheckFoto();
            content.CheckNotiz();
        }
    }

    /// <summary>Pages take over the notes and photos of a newly opened project.</summary>
    public void ResetNotesAndImages()
    {
        foreach (var (content, _) in m_pages)
            content.ResetNoteAndImage();
    }

    /// <summary>Takes the buttons that lead through the pages into the strip below them.</summary>
    public void AddNavigationButtons(params ReadOnlySpan<Control> buttons)
    {
        foreach (var button in buttons)
        {
            (button.Parent as Panel)?.Children.Remove(button);
            NavigationPanel.Children.Add(button);
        }
    }
}
