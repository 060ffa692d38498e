/*
 * Offers the room types as toggles in a Raumwahl, whose title starts with the first type and then
 * follows the choice. The constructor hands over copies with German names, so the shared list
 * keeps both languages for ToolboxViewController.
 */
using Avalonia.Controls;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Screens;

/// <summary>Room types, of which the title names the one that was chosen last.</summary>
public sealed class RaumtypSettings : UserControl
{
    public RaumtypSettings()
    {
        // It speaks German only.
        var panel = new Raumwahl([.. Raumtypen.Select(typ => typ with { Name = new(typ.Name.de) })]) { Title = { i18n_text = new(Raumtypen[0].Name.de) } };
        // Switching off the last toggle reports null, and the title then keeps the name it had.
        panel.OnChanged += wahl => panel.Title.i18n_text = wahl?.Name ?? panel.Title.i18n_text;
        Content = panel;
    }

    /// <summary>
    /// The first entry supplies the starting title. Several entries share an icon, so only Name and
    /// Wert tell those apart.
    /// </summary>
    internal static IReadOnlyList<Wahl> Raumtypen { get; } =
    [
        new("Wohnzimmer", new("Wohn-/Schlafzimmer", "living room/bedroom"), RaumNutzungsArt.Wohnraum),
        new("Kueche", new("Küche", "kitchen"), RaumNutzungsArt.Kueche),
        new("Bad", new("Bad/Dusche/Umkleideraum", "bathroom/changing room"), RaumNutzungsArt.Bad_Dusche_Umkleide),
        new("WC", new("WC-Raum", "rest room"), RaumNutzungsArt.WC),
        new("RaumEigenschaft", new("Beheizter Nebenraum", "heated adjoining room"), RaumNutzungsArt.beheizter_Nebenraum),
        new("RaumEigenschaft", new("Unbeheizter Nebenraum", "unheated adjoining room"), RaumNutzungsArt.unbeheizter_Nebenraum),
        new("RaumEigenschaft", new("Unbeheizter Vorratsraum", "unheated store room"), RaumNutzungsArt.unbeheizter_Vorratsraum),
        new("RaumEigenschaft", new("Benutzerdefiniert", "user-defined"), RaumNutzungsArt.benutzerdefiniert),
    ];
}
