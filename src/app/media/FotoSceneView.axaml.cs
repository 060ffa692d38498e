using Pelvora.Model;
using Pelvora.Ui;

namespace Pelvora.Photos;

/// <summary>The photo of a capture page over the whole window.</summary>
public sealed partial class FotoSceneView : ContentView
{
    public FotoSceneView() => InitializeComponent();

    public void Show(Media image)
    {
        Foto.KontextName.IsVisible = true;
        Foto.Mask.SelectedIndexChanged += _ => Foto.Show(0, 1, KontextZeichen.Of(image.OwnerType));
        Foto.Mask.Initialize([() => image.Content], 0);
        Foto.SetActive(true);
    }
}
