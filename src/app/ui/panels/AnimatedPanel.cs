using Avalonia;
using Avalonia.Controls;
using Avalonia.LogicalTree;
using Avalonia.Media.Immutable;
using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>
/// A panel at the right edge of the 3D view. Closed, only its tab with the status light shows; a tap slides it in and out.
/// The scene stacks its panels and hides them all with its other controls.
/// </summary>
public abstract partial class AnimatedPanel
{
    private readonly AnchorPanel m_canvasRect;
    private readonly PanelRecords m_records;
    private readonly PanelMove m_move;
    private bool m_hasRecordButtons;

    protected AnimatedPanel(AnchorPanel parent, EnumClasses.ProgrammKontext programmKontext)
    {
        (m_canvasRect, ProgrammKontext) = (parent, programmKontext);
        m_records = new PanelRecords(programmKontext);
        m_records.Changed += ShowRecords;
        m_move = new PanelMove(Panel);
        m_fade = new ControlFadeIn(Panel);
        m_fade.OnFinished += () => OnFadeFinished();
        m_minimalFade = new ControlFadeOut(Panel);
        Panel.ButtonSelected.Click += (_, _) => SelectButtonClicked();
        Panel.ButtonNotiz.Click += (_, _) => NotizButtonClicked();
        Panel.ButtonFoto.Click += (_, _) => OnFotoButtonClicked?.Invoke(this, m_records.Foto);
    }

    public event Action<AnimatedPanel>? OnPanelActivated;

    public event Action<AnimatedPanel>? OnPanelDeactivated;

    public event Action<AnimatedPanel, object?>? OnNotizButtonClicked;

    public event Action<AnimatedPanel, object?>? OnFotoButtonClicked;

    public event Action<AnimatedPanel>? OnStatusChanged;

    public EnumClasses.ProgrammKontext ProgrammKontext { get; }

    public EnumClasses.Status CurrentStatus { get; private set; } = EnumClasses.Status.None;

    /// <summary>What the panel takes up when the scene stacks its panels.</summary>
    public abstract double PanelHeight { get; set; }

    protected AnimatedPanelFrame Panel { get; } = new();

    public void SetActive(bool active) => Panel.IsVisible = active;

    public void SetStatus(EnumClasses.Status status)
    {
        if (status == CurrentStatus)
            return;
        CurrentStatus = status;
        Panel.ImageStatus.Background = new ImmutableSolidColorBrush(StatusLook.ColorOf(status));
        NameTab();
        if (status != EnumClasses.Status.None)
            OnStatusChanged?.Invoke(this);
    }

    public void SetTitle(I18n_String title)
    {
        Panel.Title.i18n_text = title;
        SpokenName.Set(Panel, title);
        NameTab();
    }

    /// <summary>Slides the whole panel up or down. While it still moves, a new target is ignored.</summary>
    public void MovePanel(double targetY)
    {
        if (!m_move.IsRunning)
            m_move.Initialize(targetY);
    }

    public void CheckNotiz() => m_records.CheckNotiz();

    public void CheckFoto() => m_records.CheckFoto();

    public void DeleteNotiz(object notiz) => m_records.DeleteNotiz(notiz);

    public void DeleteFoto(object foto) => m_records.DeleteFoto(foto);

    public void SetFoto(object? foto) => m_records.SetFoto(foto);

    /// <summary>A panel without a note button holds no note.</summary>
    public void SetNotiz(object? notiz)
    {
        if (m_hasRecordButtons)
            m_records.SetNotiz(notiz);
    }

    public void ResetNoteAndImage(object? notiz, object? foto)
    {
        SetFoto(foto);
        SetNotiz(notiz);
    }

    /// <summary>The first control of that type on the panel.</summary>
    public T? FindScript<T>()
        where T : Control => Panel.GetSelfAndLogicalDescendants().OfType<T>().FirstOrDefault();

    /// <summary>Puts the finished panel at the edge, closed.</summary>
    protected void Build(string name, I18n_String title, Size size, double y, bool withNoteAndPhoto)
    {
        m_hasRecordButtons = withNoteAndPhoto;
        Panel.ButtonNotiz.IsVisible = Panel.ButtonFoto.IsVisible = withNoteAndPhoto;
        Panel.Name = "Panel" + name;
        AnchorPanel.SetAnchorMin(Panel, Vector.One);
        AnchorPanel.SetAnchorMax(Panel, Vector.One);
        AnchorPanel.SetPivot(Panel, new Vector(0, 1));
        AnchorPanel.SetSizeDelta(Panel, new Vector(size.Width, size.Height));
        AnchorPanel.SetAnchoredPosition(Panel, new Vector(-TabWidth, y));
        m_canvasRect.Children.Add(Panel);
        ShowRecords();
        SetTitle(title);
        SetStatus(EnumClasses.Status.Kritisch);
    }

    private void NotizButtonClicked()
    {
        // Without anybody to open it a new note would stay empty.
        if (OnNotizButtonClicked is { } listeners)
            listeners(this, m_records.TakeNotiz(Panel.Title.i18n_text));
    }

    private void ShowRecords()
    {
        var hasNote = m_records.Notiz is not null;
        Panel.NotizIcon.Data = SpriteManager.Instance.GetIcon(hasNote ? "notiz_only" : "notiz_only_deaktiv");
        SpokenName.Set(Panel.ButtonNotiz, hasNote ? new I18n_String("Notiz öffnen", "Open note") : new I18n_String("Notiz anlegen", "Add note"));
        SpokenName.Set(Panel.ButtonFoto, new I18n_String("Foto", "Photo"));
    }

    private void NameTab() => SpokenName.Set(Panel.ButtonSelected, StatusLook.Describe(Panel.Title.i18n_text, CurrentStatus));
}
