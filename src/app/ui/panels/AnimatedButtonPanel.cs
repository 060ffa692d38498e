using Avalonia;
using Avalonia.Controls;
using Avalonia.Layout;
using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>An animated panel with a row of pictures to choose from; its tab shows the chosen one.</summary>
public sealed class AnimatedButtonPanel : AnimatedPanel
{
    private const double ButtonSize = 50;
    private const double Gap = 5;
    private const double Height = 110;

    private readonly IReadOnlyList<PanelButtonProperties> m_buttonProps;
    private readonly Control? m_extraPanel;

    /// <param name="position">Only its y counts: the panel stands at the right edge.</param>
    /// <param name="extraPanel">Shown below the row while the panel is open.</param>
    public AnimatedButtonPanel(AnchorPanel parent, EnumClasses.ProgrammKontext programmKontext, IReadOnlyList<PanelButtonProperties> properties,
        Vector position, string name, I18n_String title, bool withNoteAndPhoto, Control? extraPanel = null)
        : base(parent, programmKontext)
    {
        (m_buttonProps, m_extraPanel) = (properties, extraPanel);
        var row = new StackPanel { Name = "PanelButtons", Orientation = Orientation.Horizontal, Spacing = Gap, Margin = new Thickness(Gap) };
        foreach (var entry in properties)
        {
            var button = new AnimatedPanelButton(row, entry.name, entry.image, entry.value);
            button.OnPanelButtonClicked += SetValue;
            if (entry.SpokenName is { } spokenName)
                SpokenName.Set(button, spokenName);
        }

        Panel.Area.Children.Add(row);
        var width = properties.Count * (ButtonSize + Gap) + Gap + TabWidth;
        Build(name, title, new Size(width, Height), position.Y, withNoteAndPhoto);
        if (extraPanel is not null)
            Panel.PlaceBelow(extraPanel);
    }

    public event Action<AnimatedPanel, object>? OnValueChanged;

    public object? SelectedValue { get; private set; }

    /// <summary>With the extra panel; its own height is fixed.</summary>
    public override double PanelHeight
    {
        get => Height + (m_extraPanel is null ? 0 : ControlRect.GetHeight(m_extraPanel));
        set { }
    }

    /// <summary>Chooses the picture of that value, as a tap does. A value that none stands for changes nothing.</summary>
    public void SetValue(object value)
    {
        var index = m_buttonProps.ToList().FindIndex(entry => Equals(entry.value, value));
        if (index < 0 || Equals(value, SelectedValue))
            return;
        SelectedValue = value;
        Panel.Image.Sprite = m_buttonProps[index].image?.Name;
        OnValueChanged?.Invoke(this, value);
    }

    public override void ActivatePanel()
    {
        if (m_extraPanel is not null)
            m_extraPanel.IsVisible = true;
        base.ActivatePanel();
    }

    public override void OnFadeFinished()
    {
        base.OnFadeFinished();
        if (m_extraPanel is not null)
            m_extraPanel.IsVisible = Opened;
    }
}
