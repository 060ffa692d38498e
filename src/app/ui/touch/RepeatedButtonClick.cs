using Avalonia.Controls;

namespace Pelvora.Ui;

/// <summary>Reports in each fixed step while a button is held.</summary>
public sealed class RepeatedButtonClick
{
    public RepeatedButtonClick(Button button) => _ = new HeldButton(button, () => OnButtonPress?.Invoke());

    public event Action? OnButtonPress;
}
