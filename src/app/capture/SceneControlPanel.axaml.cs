using Avalonia;
using Avalonia.Controls;
using Pelvora.Core;
using Pelvora.Scene;
using Pelvora.Ui;

namespace Pelvora.Capture;

/// <summary>What lies over the house in every mode: the bar with the project's name, and the buttons that turn the camera.</summary>
internal sealed partial class SceneControlPanel : UserControl
{
    /// <summary>Below this width the bar keeps the name and the sign for the way back.</summary>
    private const double WidthOfAllTexts = 560;

    private const double SideWidth = 120;
    private const double NarrowSideWidth = 52;
    private const float TurnStep = 0.7f;

    // The buttons slide by their height and their distance from the edge of the view.
    private const double WayOfReset = 80;
    private const double WayOfModes = 120;
    private const double SlideSpeed = 0.1;

    /// <summary>Where less is free for the modes, they move together.</summary>
    private const double WidthOfModes = 290;
    private const double GapOfModes = 7.5;

    private readonly ControlMove m_resetSlide;
    private readonly ControlMove m_modesSlide;
    private Vector m_modesPlace;

    public SceneControlPanel()
    {
        InitializeComponent();
        BackText.i18n_text = new I18n_String("Projekt", "Project");
        SpokenName.Set(CloudButton, new I18n_String("Zurück zum Projekt", "Back to the project"));
        SpokenName.Set(ResetArrow, new I18n_String("Ansicht zurücksetzen", "Reset the view"));
        SpokenName.Set(ButtonTurnLeft, new I18n_String("Nach links drehen", "Turn left"));
        SpokenName.Set(ButtonTurnRight, new I18n_String("Nach rechts drehen", "Turn right"));
        CloudButton.Click += (_, _) => OnBackClicked?.Invoke();
        ResetArrow.Click += (_, _) => OnResetClicked?.Invoke();
        m_resetSlide = new ControlMove(ButtonReset) { StepPercentage = SlideSpeed };
        m_modesSlide = new ControlMove(TypButtonPanel) { StepPercentage = SlideSpeed };
        new RepeatedButtonClick(ButtonTurnLeft).OnButtonPress += () => TurnAroundTerrain.RotateCamera(TurnStep);
        new RepeatedButtonClick(ButtonTurnRight).OnButtonPress += () => TurnAroundTerrain.RotateCamera(-TurnStep);
    }

    public event Action? OnBackClicked;

    public event Action? OnResetClicked;

    public void ShowName(string name) => Projectname.Text = name;

    public void HideResetButton(bool hide)
    {
        // Out of view they are nothing for the keyboard.
        ButtonReset.IsEnabled = !hide;
        m_resetSlide.Initialize(new Vector(0, hide ? -WayOfReset : 0));
    }

    public void HideModes(bool hide)
    {
        TypButtonPanel.IsEnabled = !hide;
        m_modesSlide.Initialize(m_modesPlace = m_modesPlace.WithY(hide ? WayOfModes : 0));
    }

    /// <summary>The modes stand in the middle of what a page at the right leaves free.</summary>
    public void ShiftModes(double covered, bool animated)
    {
        TypButtonPanel.Spacing = GUIController.CanvasSize.Width - covered < WidthOfModes ? 0 : GapOfModes;
        m_modesSlide.Initialize(m_modesPlace = m_modesPlace.WithX(-covered / 2));
        if (!animated)
            m_modesSlide.Finish();
    }

    protected override Size MeasureOverride(Size availableSize)
    {
        var isNarrow = availableSize.Width < WidthOfAllTexts;
        BackText.IsVisible = !isNarrow;
        AppIcon.IsVisible = !isNarrow;
        var side = new GridLength(isNarrow ? NarrowSideWidth : SideWidth);
        if (SceneBar.ColumnDefinitions[0].Width != side)
            SceneBar.ColumnDefinitions[0].Width = SceneBar.ColumnDefinitions[2].Width = side;
        Projectname.MaxWidth = Math.Max(0, availableSize.Width - 2 * side.Value - (isNarrow ? 0 : 40));
        return base.MeasureOverride(availableSize);
    }
}
