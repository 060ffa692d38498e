using Avalonia;
using Avalonia.Automation;
using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.VisualTree;
using Pelvora.Core;
using Pelvora.Engine;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>
/// All that a guided tour lays over the window: the light on a control with its words, the ring of a touch, the cards, and the buttons
/// that end or stop the tour. Nothing below it can be used.
/// </summary>
internal sealed partial class TutorialOverlay : ModalLayer
{
    private const double SecondsOfButtons = 2;
    private const double SecondsOfSlide = 20 * FrameClock.FixedStep;

    private static readonly I18n_String s_pause = new("Anhalten", "Pause");
    private static readonly I18n_String s_play = new("Fortsetzen", "Continue");

    private readonly TaskHost m_tasks;
    private string[] m_names = [];
    private Control?[] m_controls = [];
    private (Size Window, Rect[] Places) m_shown = (default, []);
    private Control? m_touched;
    private TaskCompletionSource? m_next;

    /// <param name="tasks">Those of the tour: they end with it.</param>
    public TutorialOverlay(TaskHost tasks)
    {
        m_tasks = tasks;
        InitializeComponent();
        ZIndex = TopLayer.Tour;
        AutomationProperties.SetName(OverlayButton, new I18n_String("Geführte Tour", "Guided tour").Current);
        SpokenName.Set(CancelButton, new I18n_String("Tour beenden", "End the tour"));
        ShowPausePlay();
        OverlayButton.Click += (_, _) => OverlayClicked();
        CancelButton.Click += (_, _) => OnCancel?.Invoke();
        PausPlayButton.Click += (_, _) => PausePlayButtonClicked();
        NextButton.Click += (_, _) => m_next?.TrySetResult();
        new HardwareButton(this, BackKeyLevel.Tour).OnHardwareBackButtonClicked += () => OnCancel?.Invoke();
        LayoutUpdated += (_, _) => Follow();
    }

    /// <summary>The user wants to end the tour.</summary>
    public event Action? OnCancel;

    protected override Control Resting => OverlayButton.IsVisible ? OverlayButton : NextButton;

    public void Close() => (Parent as Panel)?.Children.Remove(this);

    /// <summary>Puts controls into the light, found by their names or, without one, by their kind: first the one that the words are about.</summary>
    public void Explain(I18n_String words, string[] names)
    {
        (m_names, m_controls, m_shown) = (names, new Control?[names.Length], (default, []));
        WordsText.i18n_text = words;
        FrameClock.Main.Frame -= Follow;
        FrameClock.Main.Frame += Follow;
        Follow();
    }

    /// <summary>Only the shade stays.</summary>
    public void ExplainNothing()
    {
        (m_names, m_controls) = ([], []);
        FrameClock.Main.Frame -= Follow;
        Light.Show([], default);
        Words.IsVisible = false;
    }

    /// <summary>Shows a touch on what the words are about. The ring stays there also when they go on to something else.</summary>
    public void Simulate()
    {
        m_touched = m_controls.FirstOrDefault();
        Follow();
        Touch.Simulate();
    }

    /// <summary>A card slides in, waits until the user has read it and presses its button, and slides out again.</summary>
    public async Task ShowCard(string icon, I18n_String title, I18n_String text, I18n_String button, CancellationToken cancel)
    {
        ExplainNothing();
        (CardIcon.Sprite, CardTitle.i18n_text, CardText.i18n_text, NextText.i18n_text) = (icon, title, text, button);
        SpokenName.Set(Card, new I18n_String($"{title.de}. {text.de}", $"{title.en}. {text.en}"));
        CardShade.Opacity = 1;
        TutorialPanel.IsVisible = true;
        UpdateLayout();
        new ViewFadeIn(TutorialPanel).Initialize(FadeDirection.right);
        OverlayButton.IsVisible = false;
        NextButton.Focus();
        // The second click of a double click on the card before answers nothing.
        await FrameClock.Main.Delay(SecondsOfSlide, cancel);
        await NextPressed(cancel);

        OverlayButton.IsVisible = true;
        OverlayButton.Focus();
        CardShade.Opacity = 0;
        new ViewFadeOut(TutorialPanel).Initialize(FadeDirection.left);
        await FrameClock.Main.Delay(SecondsOfSlide, cancel);
        TutorialPanel.IsVisible = false;
    }

    protected override void OnDetachedFromVisualTree(VisualTreeAttachmentEventArgs e)
    {
        FrameClock.Main.Frame -= Follow;
        base.OnDetachedFromVisualTree(e);
    }

    protected override void OnKeyDown(KeyEventArgs e)
    {
        base.OnKeyDown(e);
        // The buttons come before the key looks for the next one.
        if (e.Key == Key.Tab && OverlayButton.IsVisible)
            OverlayClicked();
    }

    private async Task NextPressed(CancellationToken cancel)
    {
        var next = m_next = new TaskCompletionSource();
        using (cancel.Register(() => next.TrySetCanceled(cancel)))
            await next.Task;
        m_next = null;
    }

    private void OverlayClicked()
    {
        if (ButtonPanel.IsVisible)
            return;
        ButtonPanel.IsVisible = true;
        m_tasks.Start("hiding the buttons of the tour", async cancel => await FrameClock.Main.Delay(SecondsOfButtons, cancel), HideButtons);
    }

    private void HideButtons()
    {
        if (ButtonPanel.IsKeyboardFocusWithin)
            Resting.Focus();
        ButtonPanel.IsVisible = false;
    }

    private void PausePlayButtonClicked()
    {
        FrameClock.Main.IsPaused = !FrameClock.Main.IsPaused;
        ShowPausePlay();
    }

    private void ShowPausePlay()
    {
        var isPaused = FrameClock.Main.IsPaused;
        PausPlayIcon.Data = SpriteManager.Instance.GetIcon(isPaused ? "play" : "pause");
        SpokenName.Set(PausPlayButton, isPaused ? s_play : s_pause);
    }

    private void Follow(double delta) => Follow();

    /// <summary>The light stays on its controls while they slide or the window changes.</summary>
    private void Follow()
    {
        if (m_touched is { IsEffectivelyVisible: true } && PlaceOf(m_touched) is { } touched)
            Touch.Centre = touched.Center;
        if (m_names.Length == 0)
            return;

        // Another window may show other controls of these names, or have scrolled them away.
        if (m_shown.Window != Bounds.Size)
            Array.Clear(m_controls);
        var places = Enumerable.Range(0, m_names.Length).Select(PlaceOf).OfType<Rect>().ToArray();
        if (m_shown.Window == Bounds.Size && m_shown.Places.SequenceEqual(places))
            return;
        m_shown = (Bounds.Size, places);
        Words.IsVisible = places.Length > 0;
        Words.InvalidateMeasure(); // another text has another size
        Words.Measure(Size.Infinity);
        var words = Light.Show(places, Words.DesiredSize);
        Canvas.SetLeft(Words, words.X);
        Canvas.SetTop(Words, words.Y);
    }

    /// <summary>None while there is no such control to be seen.</summary>
    private Rect? PlaceOf(int index)
    {
        if (m_controls[index] is not { IsEffectivelyVisible: true } control || !control.IsAttachedToVisualTree())
        {
            var found = TopLevel.GetTopLevel(this)?.GetVisualDescendants().OfType<Control>()
                .FirstOrDefault(control => (control.Name ?? control.GetType().Name) == m_names[index] && control.IsEffectivelyVisible);
            m_controls[index] = found;
            found?.BringIntoView();
            if (found is null)
                return null;
            control = found;
        }

        return PlaceOf(control);
    }

    private Rect? PlaceOf(Control control) => control.TransformToVisual(this) is { } way
        ? new Rect(control.Bounds.Size).TransformToAABB(way).Intersect(new Rect(Bounds.Size))
        : null;
}
