using Avalonia.Controls;
using Avalonia.Media;
using Avalonia.Media.Immutable;
using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>The entry of a page in the side panel's column: its icon, and a strip with the status of the page.</summary>
public sealed class SidePanelButton : RadioButton
{
    private readonly I18n_String m_title;
    private readonly SpriteIcon m_icon = new() { Width = 40, Height = 40 };

    public SidePanelButton(Panel parent, Sprite? icon, Color? iconColor, I18n_String title, EnumClasses.ProgrammKontext context)
    {
        m_title = title;
        ProgrammKontextTyp = context;
        Name = "ButtonPanel" + context;
        Content = m_icon;
        Classes.Add("page");
        SetImage(icon);
        if (iconColor is { } color && color != Colors.White)
            Foreground = new ImmutableSolidColorBrush(color);
        ShowStatus();
        SetActive(false);
        Click += (_, _) => OnClicked?.Invoke(this);
        parent.Children.Add(this);
    }

    public event Action<SidePanelButton>? OnClicked;

    public EnumClasses.ProgrammKontext ProgrammKontextTyp { get; }

    public EnumClasses.Status CurrentStatus { get; private set; } = EnumClasses.Status.None;

    protected override Type StyleKeyOverride => typeof(RadioButton);

    /// <summary>True when the status changed to one that counts.</summary>
    public bool SetStatus(EnumClasses.Status status)
    {
        if (status == CurrentStatus)
            return false;
        CurrentStatus = status;
        ShowStatus();
        return status != EnumClasses.Status.None;
    }

    /// <summary>The look while the panel is open, or closed.</summary>
    public void SetActive(bool active)
    {
        Classes.Set("closed", !active);
        if (!active)
            IsChecked = false;
    }

    public void SetSelected(bool selected) => IsChecked = selected;

    public void SetVisible(bool visible) => IsVisible = visible;

    public void SetImage(Sprite? icon) => m_icon.Sprite = icon?.Name;

    // The panel decides what is selected, not the tap.
    protected override void Toggle()
    {
    }

    private void ShowStatus() => StatusLook.Show(this, m_title, CurrentStatus);
}
