using Avalonia.Controls;
using Pelvora.Model;

namespace Pelvora.Photos;

/// <summary>A photo as a tile. A tap opens it, or chooses it while photos are being chosen.</summary>
public sealed partial class FotoButton : Button
{
    public FotoButton() => InitializeComponent();

    public event Action<Media>? OnFotoButtonClicked;

    protected override Type StyleKeyOverride => typeof(Button);

    protected override void OnClick()
    {
        base.OnClick();
        if (DataContext is not FotoItem item)
            return;
        if (item.SelectionMode)
            item.Selected = !item.Selected;
        else
            OnFotoButtonClicked?.Invoke(item.Foto);
    }
}
