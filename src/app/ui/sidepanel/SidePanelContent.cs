/*
 * Builds one page of the side panel by putting a data-entry control into a SidePanelContentView
 * and wiring the buttons of its title strip. A PanelRecords holds the note and the photo: the
 * setters, checks and deletions here only pass on to it, and its Changed event runs ShowRecords,
 * which redraws both buttons. Clicks leave as events; SidePanel takes Content into its own tree
 * and listens to OnCloseButtonClicked, so the page does not close the panel by itself.
 */
using Avalonia;
using Avalonia.Controls;
using Avalonia.Controls.Primitives;
using Avalonia.Media;
using Avalonia.Media.Immutable;
using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>
/// A page of the side panel: a data-entry area under a title strip that opens the page's note and photo and closes the
/// panel.
/// </summary>
public sealed class SidePanelContent
{
    private const double FadeSpeed = 0.06;
    private const double ExtraHeight = 60;

    private static readonly IBrush PhotoTaken = new ImmutableSolidColorBrush(Color.FromRgb(255, 235, 130));

    private readonly SidePanelContentView m_sidePanelContent = new();
    private readonly PanelRecords m_records;
    private readonly ColorTransition m_closeFade;
    /// <summary>
    /// Read only by ResetPosition, so the padding it decides on is not in place until that has run
    /// once.
    /// </summary>
    private readonly bool m_AutoHeight;

    /// <param name="buttonIconColor">A tint: none or white lets the icon follow the state of its button.</param>
    /// <param name="autoHeight">The area is as high as it needs; otherwise it gets some room below.</param>
    public SidePanelContent(EnumClasses.ProgrammKontext context, Sprite? buttonIcon, Color? buttonIconColor, Control content,
        bool autoHeight, I18n_String title, string name)
    {
        (ProgrammKontextTyp, ButtonIcon, ButtonIconColor, Title, m_AutoHeight) = (context, buttonIcon, buttonIconColor, title, autoHeight);
        m_records = new PanelRecords(context);
        m_records.Changed += ShowRecords;

        var view = m_sidePanelContent;
        m_closeFade = new ColorTransition(view.ButtonClose, Button.ForegroundProperty) { StepPercentage = FadeSpeed };
        view.Name = "SidePanelContent" + name;
        view.Title.i18n_text = title;
        SpokenName.Set(view, title);
        view.Area.Child = content;
        view.ButtonNotiz.Click += (_, _) => NotizButtonClicked();
        view.ButtonFoto.Click += (_, _) => FotoButtonClicked();
        view.ButtonClose.Click += (_, _) => OnCloseButtonClicked?.Invoke();
        // Changed reports only what happens after the subscription above, so the first look of
        // both buttons is drawn by hand.
        ShowRecords();
        SetFullscreenMode(false);
    }

    public event Action<SidePanelContent, object?>? OnNotizButtonClicked;

    /// <summary>With the page's photo, or none when the user gave up taking one.</summary>
    public event Action<SidePanelContent, object?>? OnFotoButtonClicked;

    public event Action? OnCloseButtonClicked;

    public Control Content => m_sidePanelContent;

    public EnumClasses.ProgrammKontext ProgrammKontextTyp { get; }

    public I18n_String Title { get; }

    public Sprite? ButtonIcon { get; }

    public Color? ButtonIconColor { get; }

    /// <summary>
    /// Disabled keeps the content to the height of the viewport; any other setting, Hidden
    /// included, reads as scrollable.
    /// </summary>
    public bool ContentViewIsScrollable
    {
        get => m_sidePanelContent.Scroll.VerticalScrollBarVisibility != ScrollBarVisibility.Disabled;
        set => m_sidePanelContent.Scroll.VerticalScrollBarVisibility = value ? ScrollBarVisibility.Auto : ScrollBarVisibility.Disabled;
    }

    /// <summary>Shows the top of the area.</summary>
    public void ResetPosition()
    {
        m_sidePanelContent.Scroll.ScrollToHome();
        // Verbrauchswerte-style exceptions go by context: ProgrammKontext.Verbauchswerte counts as
        // fitting whatever autoHeight said, while another page built with autoHeight false gets 60
        // below its content.
        var fits = m_AutoHeight || ProgrammKontextTyp == EnumClasses.ProgrammKontext.Verbauchswerte;
        m_sidePanelContent.Area.Padding = new Thickness(0, 0, 0, fits ? 0 : ExtraHeight);
    }

    public void ResetScrollIndicator()
    {
        m_sidePanelContent.ScrollIndicatorUp.Reset(m_sidePanelContent.Scroll);
        m_sidePanelContent.ScrollIndicatorDown.Reset(m_sidePanelContent.Scroll);
    }

    public void Activate(bool withTransition) => FadeCloseButton(Colors.White, withTransition);

    /// <summary>
    /// The same white as in Activate with alpha 0, so the two ends of the fade differ in opacity
    /// alone.
    /// </summary>
    public void Deactivate(bool withTransition) => FadeCloseButton(Color.FromArgb(0, 255, 255, 255), withTransition);

    /// <summary>Over the whole view the close button leads back to the project.</summary>
    public void SetFullscreenMode(bool fullscreen)
    {
        m_sidePanelContent.CloseIcon.Data = SpriteManager.Instance.GetIcon(fullscreen ? "back" : "cancel");
        SpokenName.Set(m_sidePanelContent.ButtonClose,
            fullscreen ? new I18n_String("Zurück zum Projekt", "Back to the project") : new I18n_String("Seite schließen", "Close page"));
    }

    public void SetFoto(object? foto) => m_records.SetFoto(foto);

    public void SetNotiz(object? notiz) => m_records.SetNotiz(notiz);

    public void ResetNoteAndImage() => m_records.Reset();

    public void CheckFoto() => m_records.CheckFoto();

    public void CheckNotiz() => m_records.CheckNotiz();

    public void DeleteFoto(object foto) => m_records.DeleteFoto(foto);

    public void DeleteNotiz(object notiz) => m_records.DeleteNotiz(notiz);

    /// <summary>
    /// ShowRecords sets icon, colour and spoken name but not visibility, so a button hidden here
    /// stays hidden when the records change.
    /// </summary>
    public void HideFotoButton() => m_sidePanelContent.ButtonFoto.IsVisible = false;

    public void HideNotizButton() => m_sidePanelContent.ButtonNotiz.IsVisible = false;

    private void NotizButtonClicked()
    {
        // Without anybody to open it a new note would stay empty.
        if (OnNotizButtonClicked is { } listeners)
            listeners(this, m_records.TakeNotiz(Title));
    }

    /// <summary>
    /// Unlike the note, this does not look for a listener first; the event is raised from the
    /// callback, whenever TakeFoto calls it.
    /// </summary>
    private void FotoButtonClicked() => m_records.TakeFoto(foto => OnFotoButtonClicked?.Invoke(this, foto));

    /// <summary>
    /// Reads both records afresh, so it can run at any time. With a note and no photo, for example,
    /// the note button gets the icon notiz_only and the name "Open note", while the photo button is
    /// white and is called "Take photo".
    /// </summary>
    private void ShowRecords()
    {
        var (hasNote, hasPhoto) = (m_records.Notiz is not null, m_records.Foto is not null);
        m_sidePanelContent.NotizIcon.Data = SpriteManager.Instance.GetIcon(hasNote ? "notiz_only" : "notiz_only_deaktiv");
        m_sidePanelContent.ButtonFoto.Foreground = hasPhoto ? PhotoTaken : Brushes.White;
        SpokenName.Set(m_sidePanelContent.ButtonNotiz,
            hasNote ? new I18n_String("Notiz öffnen", "Open note") : new I18n_String("Notiz anlegen", "Add note"));
        SpokenName.Set(m_sidePanelContent.ButtonFoto,
            hasPhoto ? new I18n_String("Foto zeigen", "Show photo") : new I18n_String("Foto aufnehmen", "Take photo"));
    }

    /// <summary>
    /// Initialize gives the transition its target and has to come first; without a transition,
    /// Finish then takes the colour there at once.
    /// </summary>
    private void FadeCloseButton(Color color, bool withTransition)
    {
        m_closeFade.Initialize(color);
        if (!withTransition)
            m_closeFade.Finish();
    }
}
