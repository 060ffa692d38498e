/*
 * Lists the four addresses of a project once, each with its text, sign and a function that picks
 * it out of a Projekt. AdressTypBar builds its items from All, and Identifier leads back to the
 * role through Find.
 */
using Avalonia.Media;
using Pelvora.Core;
using Pelvora.Model;

namespace Pelvora.Screens;

/// <summary>One of the four addresses of a project, as the form offers it.</summary>
internal sealed record AdressRolle(string Identifier, I18n_String Text, string Icon, Func<Projekt, Adresse> Of)
{
    public static IReadOnlyList<AdressRolle> All { get; } =
    [
        new("Projektadresse", new I18n_String("Projektadresse", "Project address"), "home-map-marker", projekt => projekt.Projektadresse),
        new("Bauherr", new I18n_String("Bauherr", "Client"), "account", projekt => projekt.Bauherr),
        new("Planer", new I18n_String("Planer", "Engineer"), "account-hard-hat", projekt => projekt.Planer),
        new("Sachbearbeiter", new I18n_String("Sachbearbeiter", "Assessor"), "account-tie", projekt => projekt.Sachbearbeiter),
    ];

    /// <summary>
    /// The colour hangs on Identifier, so renaming one affects it too.
    /// </summary>
    public Color Color => Adresse.GetAdresstypColor(Identifier);

    /// <summary>
    /// Matches exactly, including case, and gives null for an unknown identifier.
    /// </summary>
    public static AdressRolle? Find(string identifier) => All.FirstOrDefault(rolle => rolle.Identifier == identifier);
}
