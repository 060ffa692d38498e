using Pelvora.Core;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Model;

// New heating surfaces. A cell is only written where the value is not that of an empty one.
public sealed partial class Heizung
{
    private const string VentilHersteller = "Danfoss";
    private const string VentilTyp = "RA-DV(mit RA 2000 Fühler)";

    /// <summary>A new one at a wall, like the template of the house.</summary>
    /// <param name="heizkreis">None: it belongs to no circuit yet.</param>
    internal Heizung(RaumWand wand, decimal mitte, Heizkreis? heizkreis, Heizung vorlage)
        : base(Table)
    {
        var number = wand.ParentRaum.Heizkoerper.Count + 1;
        Insert(nameof(Wand_UUID), wand.UUID);
        Attach([wand]);
        SetTogether(() =>
        {
            CopyValues(vorlage);
            (Bezeichnung, Kurzbezeichnung) = GetNames(RadiatorTyp, number);
            (Entfernung, Flaeche) = (HeizkoerperDistanceToPump.mittel, FindFlaeche());
            Join(heizkreis);
            Place(mitte);
        });
    }

    /// <summary>A new one of a room captured by forms.</summary>
    internal Heizung(AssistentRaum raum, Heizkreis heizkreis, int number)
        : base(Table)
    {
        m_assistentRaum = raum;
        Insert(nameof(Raum_CAD_UUID), raum.UUID, () =>
        {
            SetStandard(heizkreis.Fussbodenheizkreis);
            Bezeichnung = GetName(RadiatorTyp, number);
        });
        SetHeizkreis(heizkreis);
    }

    /// <summary>A new template of a house.</summary>
    internal Heizung(Guid haus, bool fussbodenheizung)
        : base(Table) => Insert(nameof(Vorlage_Haus_UUID), haus, () =>
    {
        IsVorlage = true;
        SetStandard(fussbodenheizung);
        Bezeichnung = fussbodenheizung ? "Fussbodenheizung Vorlage" : "Heizkörper Vorlage";
    });

    /// <summary>The names of one placed in the plan: they follow the language.</summary>
    internal static (string Lang, string Kurz) GetNames(Radiatortyp typ, int number)
    {
        var (art, kurz) = GetArt(typ);
        return (art.Current + number, kurz + number);
    }

    /// <summary>Takes the first number that these surfaces leave free. What the user called it stays.</summary>
    internal void Renumber(IEnumerable<Heizung> others)
    {
        var (art, kurz) = GetArt(RadiatorTyp);
        // It may have got its name in the other language.
        var name = new[] { art.de, art.en }.FirstOrDefault(name => Bezeichnung.StartsWith(name) && int.TryParse(Bezeichnung[name.Length..], out _));
        if (name is null)
            return;

        var names = others.Select(other => other.Bezeichnung).ToHashSet();
        var number = Enumerable.Range(1, names.Count + 1).First(number => !names.Contains(name + number));
        SetTogether(() => (Bezeichnung, Kurzbezeichnung) = (name + number, kurz + number));
    }

    // The forms and a change of kind have German names only, as the forms have for rooms and circuits.
    private static string GetName(Radiatortyp typ, int number) => GetArt(typ).Art.de + number;

    private static (I18n_String Art, string Kurz) GetArt(Radiatortyp typ) =>
        typ == Radiatortyp.Fussbodenheizung ? (new("Fußbodenheizung ", "Floor heating "), "FBH ") : (new("Heizkörper ", "Heater "), "HK ");

    private void SetStandard(bool fussbodenheizung)
    {
        if (fussbodenheizung)
            RadiatorTyp = Radiatortyp.Fussbodenheizung;
        (Hoehe, Laenge, Tiefe, Gliederzahl, HKTyp) = (400, 280, 250, 1, 10);
        // Programs that read the file know the exponent as a single-precision number.
        (Exponent, Leistung) = (1.3f, 75);
        (Estrichueberdeckung, Innendurchmesser, Verlegeabstand, Flaeche) = (45, 12, 5, 1);
        (Vorlaufventil_Hersteller, Vorlaufventil_Typ) = (VentilHersteller, VentilTyp);
        (Vorlaufventil_Groesse, Vorlaufventil_Bauform) = (VentilGroesse.DN_15_1_2, VentilBauform.Durchgang);
        (Ruecklaufventil_Hersteller, Ruecklaufventil_Typ) = (VentilHersteller, VentilTyp);
        (Ruecklaufventil_Groesse, Ruecklaufventil_Bauform) = (VentilGroesse.DN_15_1_2, VentilBauform.Durchgang);
        Austauschbar = true;
    }
}
