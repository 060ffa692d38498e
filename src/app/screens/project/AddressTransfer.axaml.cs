using Avalonia.Controls;

namespace Pelvora.Screens;

/// <summary>Shows an address that was found, before it is taken over.</summary>
internal sealed partial class AddressTransfer : Grid
{
    public AddressTransfer() => InitializeComponent();

    public void SetAddress(LocalizationData address)
    {
        Strasse.Text = address.Strasse;
        Hausnr.Text = address.Hausnr;
        PLZ.Text = address.PLZ;
        Stadt.Text = address.Stadt;
        Stadtteil.Text = address.Stadtteil;
        Land.Text = address.Land;
    }
}
