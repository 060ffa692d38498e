using Avalonia.Controls;
using Avalonia.Media.Immutable;
using Pelvora.Core;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>Whose address is shown, in its colour, with the two ways to fill it from outside.</summary>
internal sealed partial class AdressTitel : DockPanel
{
    public AdressTitel()
    {
        InitializeComponent();
        SpokenName.Set(ButtonLocation, new I18n_String("Adresse vom Standort übernehmen", "Take the address from this place"));
        SpokenName.Set(ButtonContact, new I18n_String("Kontakt übernehmen", "Take over a contact"));
    }

    public void Show(AdressRolle rolle)
    {
        var color = new ImmutableSolidColorBrush(rolle.Color);
        TextRolle.i18n_text = rolle.Text;
        TextRolle.Foreground = ButtonLocation.Foreground = ButtonContact.Foreground = color;
    }
}
