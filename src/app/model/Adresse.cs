using Avalonia.Media;
using Pelvora.Storage;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Model;

/// <summary>One of the four addresses of a project, or the user's own. A text is null until something was recorded.</summary>
public sealed class Adresse : Record
{
    private const string Table = "Adresse";

    /// <summary>A new address of a project. The user's own is given a Guid that no project has.</summary>
    public Adresse(Guid pProjektUUID, AdressTyp pTyp)
        : base(Table) => Insert(nameof(Projekt_UUID), pProjektUUID, () => AdressTyp = pTyp);

    public Adresse(DbRow pDataRow)
        : base(Table) => Load(pDataRow);

    [Column] public Guid Projekt_UUID { get; private set; }
    [Column] public AdressTyp AdressTyp { get; private set => Set(ref field, value); }
    [Column] public string? Anrede { get; set => Set(ref field, value, isChoice: true); }
    [Column] public string? Titel { get; set => Set(ref field, value); }
    [Column] public string? Vorname { get; set => Set(ref field, value); }
    [Column] public string? Nachname { get; set => Set(ref field, value); }
    [Column] public string? Namenszusatz1 { get; set => Set(ref field, value); }
    [Column] public string? Namenszusatz2 { get; set => Set(ref field, value); }
    [Column] public string? Strasse { get; set => Set(ref field, value); }
    [Column] public string? Hausnr { get; set => Set(ref field, value); }
    [Column] public string? Plz { get; set => Set(ref field, value); }
    [Column] public string? Ort { get; set => Set(ref field, value); }
    [Column] public string? Ortsteil { get; set => Set(ref field, value); }
    [Column] public string? Bundesland { get; set => Set(ref field, value); }
    [Column] public string? Land { get; set => Set(ref field, value); }
    [Column] public string? Telefon { get; set => Set(ref field, value); }
    [Column] public string? Mobil { get; set => Set(ref field, value); }
    [Column] public string? Telefon2 { get; set => Set(ref field, value); }
    [Column] public string? Fax { get; set => Set(ref field, value); }
    [Column] public string? Email { get; set => Set(ref field, value); }
    [Column] public string? Homepage { get; set => Set(ref field, value); }

    /// <summary>Complete enough to write to and to call.</summary>
    public bool IsValid =>
        new[] { Vorname, Nachname, Strasse, Hausnr, Plz, Ort, Telefon }.All(text => !string.IsNullOrEmpty(text));

    /// <summary>A letter could not tell whom it is from.</summary>
    public bool IsEmpty => new[] { Namenszusatz1, Vorname, Nachname, Strasse, Hausnr, Plz, Ort }.All(string.IsNullOrWhiteSpace);

    private protected override bool IsOfProjekt => AdressTyp != AdressTyp.User;

    /// <summary>The colour of the label over an address, by the name of its choice on the project form.</summary>
    public static Color GetAdresstypColor(string? pIdentifier) => pIdentifier switch
    {
        "Projektadresse" => Color.FromRgb(130, 0, 50),
        "Bauherr" => Color.FromRgb(175, 100, 25),
        "Planer" => Color.FromRgb(10, 100, 160),
        "Sachbearbeiter" => Color.FromRgb(0, 100, 0),
        _ => Colors.White,
    };

    protected override void SetDefaultValues()
    {
        Anrede = "Herr";
        Titel = Vorname = Nachname = Namenszusatz1 = Namenszusatz2 = "";
        Strasse = Hausnr = Plz = Ort = Ortsteil = Land = "";
        Telefon = Mobil = Telefon2 = Fax = Email = Homepage = "";
    }
}
