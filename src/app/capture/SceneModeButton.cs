using Avalonia.Controls;
using Avalonia.Input;
using Pelvora.Core;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Capture;

/// <summary>Enters a mode; its ring tells how far the mode's pages are.</summary>
internal sealed class SceneModeButton : RadioButton
{
    private const double IconSize = 34;

    private readonly I18n_String m_name;

    public SceneModeButton(SceneMode mode)
    {
        (Mode, m_name) = (mode, ModusZeichen.NameOf(mode));
        Name = "TypButton" + mode;
        Classes.Add("mode");
        Content = new SpriteIcon { Sprite = ModusZeichen.IconOf(mode), Width = IconSize, Height = IconSize };
        Click += (_, _) => OnButtonClicked?.Invoke(this);
        SetStatus(mode == SceneMode.Kamera ? Status.None : Status.Teilweise);
    }

    public event Action<SceneModeButton>? OnButtonClicked;

    public SceneMode Mode { get; }

    protected override Type StyleKeyOverride => typeof(RadioButton);

    public void Activate() => IsChecked = true;

    public void Deactivate() => IsChecked = false;

    public void SetStatus(Status status) => StatusLook.Show(this, m_name, status);

    /// <summary>The row of modes moves as pages come and go: the second press of a double click would meet another button.</summary>
    protected override void OnPointerPressed(PointerPressedEventArgs e)
    {
        if (e.ClickCount == 1)
            base.OnPointerPressed(e);
        else
            e.Handled = true;
    }

    // The scene decides which mode is on, not the tap.
    protected override void Toggle()
    {
    }
}
