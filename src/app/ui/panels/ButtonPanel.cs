using Avalonia.Controls.Primitives;

namespace Pelvora.Ui;

/// <summary>A row of pictures of which one is chosen.</summary>
public class ButtonPanel : UniformGrid
{
    private readonly List<PanelButton> m_buttons = [];
    private PanelButton? m_activeButton;

    public ButtonPanel() => (Rows, ColumnSpacing) = (1, 4);

    /// <summary>The user chose another picture; with its value.</summary>
    public event Action<object>? OnActiveButtonChanged;

    /// <summary>Builds the pictures anew. None is chosen afterwards.</summary>
    public void Initialize(IReadOnlyList<PanelButtonProperties>? properties)
    {
        if (properties is null)
            return;
        Children.Clear();
        m_buttons.Clear();
        m_activeButton = null;
        foreach (var entry in properties)
        {
            var button = new PanelButton(this, entry);
            button.OnPanelButtonClicked += PanelButtonClicked;
            m_buttons.Add(button);
        }
    }

    /// <summary>Chooses the picture of that value and tells nobody; none when no picture stands for it.</summary>
    public void SetValue(object? value) => Choose(m_buttons.Find(button => Equals(button.Value, value)));

    private void PanelButtonClicked(PanelButton button)
    {
        if (button == m_activeButton)
            return;
        Choose(button);
        OnActiveButtonChanged?.Invoke(button.Value);
    }

    private void Choose(PanelButton? button)
    {
        m_activeButton?.SetActive(false);
        m_activeButton = button;
        button?.SetActive(true);
    }
}
