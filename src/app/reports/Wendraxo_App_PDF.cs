using Pelvora.Core;
using static Pelvora.Core.EnumClasses;

// What a results report tells, free of the project's records: those belong to the window's thread.
namespace Pelvora.Reports.Wendraxo_App_PDF;

public sealed class IAdresse
{
    public string Nachname { get; set; } = "";
    public string Strasse { get; set; } = "";
    public string Vorname { get; set; } = "";
    public string Telefon { get; set; } = "";
    public string Telefon2 { get; set; } = "";
    public string Mobil { get; set; } = "";
    public string Email { get; set; } = "";
    public string Plz { get; set; } = "";
    public string Ortsteil { get; set; } = "";
    public string Ort { get; set; } = "";
    public string Hausnr { get; set; } = "";
    public string Fax { get; set; } = "";
    public string Anrede { get; set; } = "";
    public string Titel { get; set; } = "";
    public string Namenszusatz1 { get; set; } = "";
    public string Namenszusatz2 { get; set; } = "";
    public string Land { get; set; } = "";
    public string Homepage { get; set; } = "";
}

public sealed class IGeschoss
{
    public string Name { get; set; } = "";

    /// <summary>1 is the ground storey, cellars are below.</summary>
    public int SortNum { get; set; }

    public Guid UUID { get; set; }
}

public sealed class IMedia
{
    /// <summary>Reads the encoded picture, or null when that fails. Called when its page is drawn: all photos together would fill the memory.</summary>
    public Func<byte[]?> Image { get; set; } = () => null;
}

public sealed class IProjectNote
{
    public string Body { get; set; } = "";
    public string Header { get; set; } = "";
    public ProgrammKontext OwnerType { get; set; }
    public DateTime StampCreate { get; set; }
}

public sealed class IRaum
{
    public SerializableGuid Geschoss_UUID { get; set; }
    public double Luftwechselrate { get; set; }
    public string Name { get; set; } = "";
    public RaumNutzungsArt Nutzungsart { get; set; }
    public decimal Raumflaeche { get; set; }
    public double Raumhoehe { get; set; }
    public int RaumId { get; set; }
    public int Temperatur { get; set; }

    /// <summary>In watts; none until it was calculated.</summary>
    public double? RaumHeizlast { get; set; }
}

public sealed class IZusatzData
{
    public string Bezeichnung { get; set; } = "";
    public string Kennung { get; set; } = "";
    public DateTime StampEdit { get; set; }
    public Typologie_GebaeudeTyp Typologie_GebaeudeTyp { get; set; }
    public int Baujahr { get; set; }
    public double Bemassung_Breite { get; set; }
    public double Bemassung_Laenge { get; set; }

    /// <summary>Round the ground storey, measured outside like width and length.</summary>
    public decimal Umfang { get; set; }

    public decimal Grundflaeche { get; set; }

    public int AnzahlGeschosse { get; set; }
    public string Baualter { get; set; } = "";
}
