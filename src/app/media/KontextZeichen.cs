using Pelvora.Core;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Photos;

/// <summary>The sign and the name of the capture step that a photo belongs to, as on its panel. The whole project has none.</summary>
internal sealed record KontextZeichen(string Icon, I18n_String Name)
{
    public static KontextZeichen? Of(ProgrammKontext kontext) => kontext switch
    {
        ProgrammKontext.GebaeudeArt => new("picto_einfamilien", new("Gebäudeart", "Building type")),
        ProgrammKontext.GebaeudeForm => new("lhaus", new("Gebäudeform", "Building shape")),
        ProgrammKontext.Dach => new("satteldach", new("Dach", "Roof")),
        ProgrammKontext.KorpusKeller => new("geschosse", new("Korpus & Keller", "Corpus & cellar")),
        ProgrammKontext.Fenster => new("fenster", new("Fenster", "Windows")),
        ProgrammKontext.Bauteile => new("Bauteile_active", new("Bauteile", "Components")),
        ProgrammKontext.Heizung => new("heizung", new("Heizung", "Heating")),
        ProgrammKontext.Warmwasser => new("warmwasser", new("Warmwasser", "Hot water")),
        ProgrammKontext.Verbauchswerte => new("zaehler", new("Verbrauchswerte", "Consumption")),
        ProgrammKontext.Zusammenfassung => new("summary", new("Zusammenfassung", "Summary")),
        _ => null,
    };
}
