namespace Pelvora.Ui;

// Opening, closing, and leaving the view with the scene's other controls.
public abstract partial class AnimatedPanel
{
    protected const double TabWidth = 50;

    private const double OpeningSpeed = 0.06;
    private const double MinimalSpeed = 0.1;

    // Only one panel slides open at a time.
    private static ControlFade? s_opening;

    private readonly ControlFadeIn m_fade;
    private readonly ControlFadeOut m_minimalFade;
    private bool m_opening;
    private bool m_minimalMode;
    private bool m_minimalClosed = true;

    public bool Opened { get; private set; }

    private static bool IsPanelOpening => s_opening is { IsRunning: true };

    // Places of the left edge, seen from the right edge of the view.
    private double OpenX => -AnchorPanel.GetSizeDelta(Panel).X;

    private double ClosedX => m_minimalMode ? 0 : -TabWidth;

    /// <summary>Shows what the panel holds and tells that it opens.</summary>
    public virtual void ActivatePanel()
    {
        Panel.PanelItems.IsVisible = true;
        OnPanelActivated?.Invoke(this);
    }

    public virtual void DeactivatePanel() => Deactivate(this);

    public void Deactivate(AnimatedPanel panel) => OnPanelDeactivated?.Invoke(panel);

    /// <summary>The panel has opened or closed.</summary>
    public virtual void OnFadeFinished()
    {
        Opened = m_opening;
        if (!Opened && Panel.PanelItems.IsKeyboardFocusWithin)
            Panel.ButtonSelected.Focus();
        Panel.PanelItems.IsVisible = Opened;
    }

    /// <summary>Opens the panel above the others. While one slides open, no other starts.</summary>
    public void ShowPanel(bool withAnimation)
    {
        if (IsPanelOpening)
            return;

        EndSlides();
        m_canvasRect.Children.Move(m_canvasRect.Children.IndexOf(Panel), m_canvasRect.Children.Count - 1);
        ActivatePanel();
        m_opening = true;
        s_opening = m_fade;
        Slide(m_fade, OpenX, withAnimation ? OpeningSpeed : 1);
        if (!withAnimation)
            m_fade.Finish();
    }

    public void HidePanel()
    {
        if (m_fade.IsRunning && !m_opening)
            return;

        EndSlides();
        DeactivatePanel();
        m_opening = false;
        s_opening = s_opening == m_fade ? null : s_opening;
        Slide(m_fade, ClosedX, OpeningSpeed);
        if (m_minimalMode && m_minimalClosed)
            m_fade.Finish();
    }

    /// <summary>Moves the panel out of view; only its status light still shows, and brings it back.</summary>
    public void ActivateMinimal()
    {
        EndSlides();
        m_minimalMode = m_minimalClosed = true;
        Slide(m_minimalFade, 0, MinimalSpeed);
    }

    /// <summary>Brings the panel back as it was, open or closed.</summary>
    public void DeactivateMinimal()
    {
        EndSlides();
        m_minimalMode = false;
        Slide(m_minimalFade, Opened ? OpenX : ClosedX, MinimalSpeed);
    }

    /// <summary>After a turn or a resize: what still slides is at its end. The right edge holds the panel by itself.</summary>
    public void OnOrientationChanged() => EndSlides();

    public void SelectButtonClicked()
    {
        if (!m_minimalMode)
        {
            if (Opened)
                HidePanel();
            else
                ShowPanel(true);
        }
        else if (!m_minimalClosed)
        {
            ActivateMinimal();
        }
        else if (Opened)
        {
            m_minimalClosed = false;
            Slide(m_minimalFade, OpenX, OpeningSpeed);
        }
        else if (!IsPanelOpening)
        {
            m_minimalClosed = false;
            ShowPanel(true);
        }
    }

    private void EndSlides()
    {
        m_fade.Finish();
        m_minimalFade.Finish();
    }

    private void Slide(ControlFade slide, double x, double speed)
    {
        var position = AnchorPanel.GetAnchoredPosition(Panel);
        if (slide.Initialize(FadeDirection.right, x - position.X, speed))
            return;

        // Hidden panels do not slide; they are there.
        AnchorPanel.SetAnchoredPosition(Panel, position.WithX(x));
        if (slide == m_fade)
            OnFadeFinished();
    }
}
