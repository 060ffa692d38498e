using Avalonia;
using Pelvora.Core;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>All projects as tiles or rows, with the buttons above them and the hints below.</summary>
public sealed partial class StartView : ContentView
{
    /// <summary>Left and right of the projects together.</summary>
    public const double Margins = 32;

    private const double SlideStep = 0.1;

    private static readonly Vector s_infoButtonBelow = new(0, -50);

    private readonly HeightChange m_descriptionSlide;
    private readonly ControlMove m_infoSlide;
    private bool m_descriptionVisible = true;

    public StartView()
    {
        InitializeComponent();
        QuickPresses = new QuickPresses(this);
        Text.i18n_text = new I18n_String(
            "Ein neues Projekt können Sie über [+] anlegen.\nZum Löschen von Projekten halten Sie ein Projekt gedrückt.\n" +
            "Den Cloud-Upload starten Sie durch das Runterziehen dieses Fensters.",
            "Press [+] to create a new project.\nPress and hold a project to delete projects.\n" +
            "Start the cloud upload by dragging this view down.");
        SpokenName.Set(InfoButton, new I18n_String("Info"));
        SpokenName.Set(AddButton, new I18n_String("Projekt anlegen", "Create project"));
        SpokenName.Set(DeleteButton, new I18n_String("Projekte löschen", "Delete projects"));
        SpokenName.Set(DescriptionPanel, new I18n_String("Hinweise ausblenden", "Hide hints"));
        Pull.Pulled += OnPulled;
        ScrollIndicatorUp.Reset(Pull);
        ScrollIndicatorDown.Reset(Pull);

        m_descriptionSlide = new HeightChange(DescriptionPanel);
        m_infoSlide = new ControlMove(InfoButton) { StepPercentage = SlideStep };
        m_descriptionSlide.OnChangeFinished += ShowOneOfBoth;
        DescriptionPanel.Click += (_, _) => HideDescriptionPanel();
        InfoButton.Click += (_, _) => ShowDescriptionPanel();
    }

    public QuickPresses QuickPresses { get; }

    public void HideDescriptionPanel() => Slide(false, DescriptionPanel.Bounds.Height, 0);

    public void ShowDescriptionPanel()
    {
        DescriptionPanel.IsVisible = true;
        DescriptionPanel.Height = double.NaN;
        DescriptionPanel.Measure(Bounds.Size);
        Slide(true, 0, DescriptionPanel.DesiredSize.Height);
    }

    /// <summary>The place for the upload stays in the middle of the gap that the pull opens.</summary>
    private void OnPulled(double depth, bool isHeld)
    {
        ControlRect.SetPosition(SyncPanel, new Vector(0, depth / 2));
        SyncPanel.Pull(depth, isHeld);
    }

    private void Slide(bool showDescription, double from, double to)
    {
        m_descriptionVisible = showDescription;
        DescriptionPanel.Height = from;
        InfoButton.IsVisible = true;
        ControlRect.SetPosition(InfoButton, showDescription ? default : s_infoButtonBelow);
        m_infoSlide.Initialize(showDescription ? s_infoButtonBelow : default);
        m_descriptionSlide.Initialize(to, SlideStep);
    }

    /// <summary>The button and the hints stand in for each other; the keys go on from the one that is there.</summary>
    private void ShowOneOfBoth()
    {
        var hadFocus = DescriptionPanel.IsFocused || InfoButton.IsFocused;
        DescriptionPanel.Height = double.NaN; // follows the width of the window
        DescriptionPanel.IsVisible = m_descriptionVisible;
        InfoButton.IsVisible = !m_descriptionVisible;
        if (hadFocus)
            KeyboardFocus.Give(m_descriptionVisible ? DescriptionPanel : InfoButton);
    }
}
