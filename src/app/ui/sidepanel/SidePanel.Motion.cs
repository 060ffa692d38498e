/*
 * Slides the panel in and out, swaps its pages and works out its place for landscape, portrait and
 * fullscreen. A button click leads to ShowPage, which exchanges the page of a panel in use or
 * makes the page active and calls ShowPanel. Closing goes through HidePanel and ends in OnClosed,
 * which parks the page and clears m_active. OnOrientationChanged derives the place from Opened and
 * m_fullscreenMode, so both must be up to date before it is called.
 */
using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;
using Pelvora.Core;

namespace Pelvora.Ui;

// How the panel opens, closes and finds its place.
public sealed partial class SidePanel
{
    private const double Speed = 0.06;
    private const double OpenSpacing = 1;
    private const double ClosedSpacing = 5;
    private const double TabBarHeight = 50;

    /// <summary>Of an upright window, the most that a page takes: house or plan stay in view above it.</summary>
    public const double PortraitShare = 0.57;

    private static readonly Color ColumnOpen = StandardColor.StandardAppColor;
    /// <summary>
    /// The same colour with alpha 0, so that the transition changes only the opacity.
    /// </summary>
    private static readonly Color ColumnClosed = new(0, ColumnOpen.R, ColumnOpen.G, ColumnOpen.B);

    // Only one panel of the program slides open at a time.
    private static ControlFadeIn? s_opening;

    private readonly ControlFadeIn m_slideIn;
    private readonly ControlFadeOut m_slideOut;
    private readonly GridSpacingChange m_spacing;
    private readonly ColorTransition m_column;
    private readonly HardwareButton m_backKey;
    private bool m_fullscreenMode;

    /// <summary>
    /// Still false while the panel slides in, and still true while it slides out, until OnClosed.
    /// </summary>
    public bool Opened { get; private set; }

    /// <summary>
    /// s_opening keeps its last value after the slide, hence the test for IsRunning.
    /// </summary>
    private static bool IsPanelOpening => s_opening is { IsRunning: true };

    private double PanelWidth => GUIController.IsLandscape ? ContentWidth + ColumnWidth : m_canvasRect.Bounds.Width;

    /// <summary>Slides the panel in with the active page.</summary>
    public void ShowPanel()
    {
        // During a slide-out Opened is still true and this returns; ShowPage therefore finishes
        // that slide first.
        if (IsPanelOpening || Opened || m_active is not { } page)
            return;

        PlacePage(page, true);
        OnPanelActivated?.Invoke(page.Content.ProgrammKontextTyp);
        SetButtonsActive(true);
        page.Button.SetSelected(true);
        SetPageVisible(true);
        m_spacing.Initialize(OpenSpacing, Speed);
        m_column.Initialize(ColumnOpen);
        s_opening = m_slideIn;
        // The way to go is the present anchored X, since the open panel stands at 0. If no slide
        // begins, the panel counts as open at once.
        if (!m_slideIn.Initialize(FadeDirection.left, AnchorPanel.GetAnchoredPosition(this).X, Speed))
            OnOpened();
    }

    public void HidePanel(bool withAnimation)
    {
        // A second animated close is ignored while the first runs, but an immediate one gets
        // through and cuts it short. In fullscreen neither does anything.
        if (m_fullscreenMode || m_active is not { } page || withAnimation && m_slideOut.IsRunning)
            return;

        m_slideIn.Finish();
        SetButtonsActive(false);
        page.Content.Deactivate(withAnimation);
        m_spacing.Initialize(ClosedSpacing, Speed);
        m_column.Initialize(ColumnClosed);
        if (withAnimation)
            OnPanelDeactivated?.Invoke(page.Content.ProgrammKontextTyp);
        // Only the part beside the button column slides out. If a slide begins, the immediate
        // ending below is skipped.
        if (withAnimation && m_slideOut.Initialize(FadeDirection.right, PanelWidth - ColumnWidth, Speed))
            return;

        m_slideOut.Remove();
        m_spacing.Finish();
        m_column.Finish();
        OnClosed();
    }

    /// <summary>Covers the whole view and cannot be closed, or stands beside the 3D view again.</summary>
    public void SetFullscreenMode(bool fullscreen)
    {
        // Without this, switching fullscreen off twice would close a docked panel the user has
        // opened since.
        if (fullscreen == m_fullscreenMode)
            return;
        // Has to change before HidePanel, which refuses in fullscreen, and before SetPageVisible,
        // which reads it for the back key.
        m_fullscreenMode = fullscreen;
        foreach (var (content, _) in m_pages)
            content.SetFullscreenMode(fullscreen);

        if (!fullscreen)
        {
            HidePanel(false);
            return;
        }

        m_slideIn.Remove();
        m_slideOut.Remove();
        SetButtonsActive(true);
        // Fullscreen needs a page on show, so the first one steps in if none is active.
        if (m_pages.Count > 0)
            PlacePage(m_active ?? m_pages[0], false);
        SetPageVisible(true);
        m_spacing.Initialize(OpenSpacing, 1);
        m_column.Initialize(ColumnOpen);
        m_column.Finish();
        Opened = true;
        OnOrientationChanged();
    }

    /// <summary>Finds its place anew after the view has turned or changed its size.</summary>
    public void OnOrientationChanged()
    {
        // Slides end first, so that the place set below is worked out from a settled state.
        m_slideIn.Finish();
        m_slideOut.Finish();

        var isWide = GUIController.IsLandscape;
        var isDocked = !m_fullscreenMode;
        // Docked in landscape, both X anchors are 1 and the width comes from PanelWidth; docked in
        // portrait, it spans the full width and 0.57 of the height. Fullscreen spans everything
        // less 50 units of height, and the shift by 25 leaves those 50 at one end instead of 25 at
        // each.
        AnchorPanel.SetAnchorMin(this, new Vector(isDocked && isWide ? 1 : 0, 0));
        AnchorPanel.SetAnchorMax(this, new Vector(1, isDocked && !isWide ? PortraitShare : 1));
        AnchorPanel.SetPivot(this, new Vector(1, 0.5));
        AnchorPanel.SetSizeDelta(this, new Vector(isDocked && isWide ? PanelWidth : 0, isDocked ? 0 : -TabBarHeight));
        // A closed panel is pushed out until only the button column remains: with a width of 340
        // and a column of 40 it moves by 300.
        AnchorPanel.SetAnchoredPosition(this, new Vector(Opened ? 0 : PanelWidth - ColumnWidth, isDocked ? 0 : TabBarHeight / 2));
        Page.Classes.Set("solid", !isWide || !isDocked);
        m_active?.Content.ResetScrollIndicator();
    }

    protected override void OnAttachedToVisualTree(VisualTreeAttachmentEventArgs e)
    {
        base.OnAttachedToVisualTree(e);
        GUIController.OnSizeChanged += OnOrientationChanged;
        m_canvasRect.SizeChanged += OnCanvasSizeChanged;
        // Size changes while detached went unheard, so the place is worked out anew.
        OnOrientationChanged();
    }

    protected override void OnDetachedFromVisualTree(VisualTreeAttachmentEventArgs e)
    {
        // The event belongs to the type and would otherwise keep a removed panel alive and called.
        GUIController.OnSizeChanged -= OnOrientationChanged;
        m_canvasRect.SizeChanged -= OnCanvasSizeChanged;
        base.OnDetachedFromVisualTree(e);
    }

    private void OnCanvasSizeChanged(object? sender, SizeChangedEventArgs e) => OnOrientationChanged();

    private void OnSidePanelButtonClicked(SidePanelButton button)
    {
        if (button != m_active?.Button)
            ShowPage(m_pages.Find(page => page.Button == button));
        else if (Opened && MainManager.Instance.ShowsHouse)
            HidePanel(true);
    }

    private void OnSidePanelCloseButtonClicked()
    {
        if (MainManager.Instance.ShowsHouse)
            HidePanel(true);
        else
            GUIController.ShowProjectView(false);
    }

    /// <summary>
    /// The pages are value tuples, for which Find would return an empty tuple instead of null when
    /// nothing matches.
    /// </summary>
    private (SidePanelContent Content, SidePanelButton Button)? FindPage(EnumClasses.ProgrammKontext context) =>
        m_pages.FindIndex(page => page.Button.ProgrammKontextTyp == context) is >= 0 and var i ? m_pages[i] : null;

    private void ShowPage((SidePanelContent Content, SidePanelButton Button) page)
    {
        // A page chosen while the panel still closes opens it again.
        m_slideOut.Finish();
        if (m_active is { } old)
        {
            ParkActivePage();
            OnPanelDeactivated?.Invoke(old.Content.ProgrammKontextTyp);
            PlacePage(page, false);
            OnPanelActivated?.Invoke(page.Content.ProgrammKontextTyp);
        }
        else if (!IsPanelOpening)
        {
            m_active = page;
            ShowPanel();
        }
    }

    /// <summary>
    /// A control can have only one parent, so the content leaves InactiveContainer before it joins
    /// ContentPanel. A page that is already in place is only reset and activated again.
    /// </summary>
    private void PlacePage((SidePanelContent Content, SidePanelButton Button) page, bool withTransition)
    {
        m_active = page;
        page.Button.SetSelected(true);
        if (page.Content.Content.Parent != ContentPanel)
        {
            InactiveContainer.Children.Remove(page.Content.Content);
            ContentPanel.Children.Add(page.Content.Content);
        }

        page.Content.ResetPosition();
        page.Content.ResetScrollIndicator();
        page.Content.Activate(withTransition);
    }

    /// <summary>
    /// Leaves m_active set: the caller must replace or clear it afterwards.
    /// </summary>
    private void ParkActivePage()
    {
        if (m_active is not { } page)
            return;
        page.Button.SetSelected(false);
        ContentPanel.Children.Remove(page.Content.Content);
        InactiveContainer.Children.Add(page.Content.Content);
    }

    private void SetButtonsActive(bool active)
    {
        foreach (var (_, button) in m_pages)
            button.SetActive(active);
    }

    // While the panel is closed its page is nothing for the keyboard or a screen reader.
    private void SetPageVisible(bool visible)
    {
        Shadow.IsVisible = Page.IsVisible = visible;
        // HidePanel does nothing in fullscreen, so the back key is not claimed there.
        m_backKey.IsEnabled = visible && !m_fullscreenMode;
    }

    private void OnOpened()
    {
        // Set first, or OnOrientationChanged would place the panel as closed.
        Opened = true;
        OnOrientationChanged();
    }

    private void OnClosed()
    {
        // The keys go on from the button that brings the page back.
        if (Page.IsKeyboardFocusWithin)
            m_active?.Button.Focus();
        // Needs m_active, so it comes before the clearing; the new place comes last because it
        // depends on Opened.
        ParkActivePage();
        m_active = null;
        Opened = false;
        SetPageVisible(false);
        OnOrientationChanged();
    }
}
