using Pelvora.Core;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Photos;

/// <summary>The sign and the name of the capture step that a photo belongs to, as on its panel. The whole project has none.</summary>
internal sealed record KontextZeichen(string Icon, I18n_String Name)
{
    public static KontextZeichen? Of(ProgrammKontext kontext) => IconOf(kontext) is { } icon ? new(icon, NameOf(kontext)) : null;

    private static string? IconOf(ProgrammKontext kontext) => kontext switch
    {
        ProgrammKontext.GebaeudeArt => "picto_einfamilien",
        ProgrammKontext.GebaeudeForm => "lhaus",
        ProgrammKontext.Dach => "satteldach",
        ProgrammKontext.KorpusKeller => "geschosse",
        ProgrammKontext.Fenster => "fenster",
        ProgrammKontext.Bauteile => "Bauteile_active",
        ProgrammKontext.Heizung => "heizung",
        ProgrammKontext.Warmwasser => "warmwasser",
        ProgrammKontext.Verbauchswerte => "zaehler",
        ProgrammKontext.Zusammenfassung => "summary",
        _ => null,
    };
}
